#include "community/chat/send_bar.h"

#include "api/feedback.h"
#include "common/durations.h"
#include "common/logger.h"
#include "community/chat/channel_panels.h"
#include "community/chat/chat_dialog.h"
#include "community/chat/chat_requests.h"
#include "community/chat/conversations.h"
#include "community/chat/private_panel.h"
#include "defs/rows/sensitive_words.h"
#include "defs/server_time.h"
#include "device/jni_handler.h"
#include "device/pellix_vexa_input.h"
#include "engine/scene/clock.h"
#include "engine/sound/microphone.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/player/blocks/family.h"
#include "player/user_bean.h"
#include "requests/at_logout.h"
#include "requests/writing.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int64_t kTimeBetweenOffers = kMinute;

void Chat_SendBar::setType(int type) {
  struct Layout {
    int ground, words;
    float emoji;
  };
  constexpr Layout wide{442, 330, 177}, besideButton{327, 218, 55};
  constexpr float touchHeight = 70;
  if (selLType == type) return;
  selLType = type;
  const Layout& layout = type == TYPE_NORMAL ? wide : besideButton;
  obj_At->setActive(type != TYPE_NORMAL && type != TYPE_HONGB);
  obj_HongBao->setActive(type == TYPE_HONGB);
  spriteInput->setWidth(layout.ground);
  label_Input->setWidth(layout.words);
  emojiBut->setPosition({layout.emoji, emojiBut->position().y});
  inputBox->size = {float(layout.words), touchHeight, 0};
  inputBox->centre = {float(layout.words) / 2, 0, 0};
  showAction();
}

// ---- writing

std::string Chat_SendBar::input() const {
  const std::string& text = label_Input->emojiText;
  return text.starts_with(colorDefulat) ? text.substr(colorDefulat.size()) : text;
}

namespace {

// Who can read a line. All fixed public channels have the same readers, and so have all channels of a family.
struct Readers {
  int channel = ChatRecordBean::CHANNEL_PUBLIC;
  int ofPlayers = 0;  // id of a channel that players created; otherwise 0
  int familyId = 0;
  int friendId = 0;
  bool operator==(const Readers&) const = default;
};

Readers readersOf(const ChatRecordBean& line) {
  const bool isOfPlayers = line.channel == ChatRecordBean::CHANNEL_PUBLIC && !line.isPublicSystemChannel();
  const int familyId = line.channel == ChatRecordBean::CHANNEL_FAMILY ? UserBean::own()->getFamilyId() : 0;
  return {line.channel, isOfPlayers ? line.subChannel : 0, familyId, line.to_user_id};
}

// Text that the player has typed but not sent. It is kept when the send bar is destroyed with its scene, and is shown
// again only for the same readers.
struct Draft {
  std::string text;
  Readers readers;
  Ref<UserInfoBean> partner;  // null unless the chat is private
  bool operator==(const Draft&) const = default;
};
std::vector<Draft> drafts;  // at most one for each `readers`; the latest last
const AtLogout forgetDrafts([] { drafts.clear(); });

Draft draftHere(const std::string& text) {
  const ChatDialogInterface& chat = *ChatDialogInterface::instance;
  const auto line = make<ChatRecordBean>();
  chat.sendBar->address(*line);
  const bool isPrivate = line->channel == ChatRecordBean::CHANNEL_PRIVATE;
  return {text, readersOf(*line), isPrivate ? chat.obj_Private->privateShowbean : nullptr};
}

auto draftFor(const Readers& readers) { return std::ranges::find(drafts, readers, &Draft::readers); }

// What the player is writing to those whom the chat shows.
Draft shownDraft() {
  if (!ChatDialogInterface::instance) return {};
  const Draft empty = draftHere("");
  const auto draft = draftFor(empty.readers);
  return draft == drafts.end() ? empty : *draft;
}

// Stores the draft and shows it if a chat is open. The send bar in which it was typed may be gone.
void keep(const Draft& draft) {
  if (const auto earlier = draftFor(draft.readers); earlier != drafts.end()) drafts.erase(earlier);
  if (!draft.text.empty()) drafts.push_back(draft);
  if (const auto chat = ChatDialogInterface::instance) chat->sendBar->showDraft();
}

void takeBack(const Draft& refused) {
  // If there is a draft, the player has begun another line meanwhile.
  if (draftFor(refused.readers) == drafts.end()) keep(refused);
}

bool mayStillWrite(const Draft& draft) {
  const UserBean& player = *UserBean::own();
  if (draft.readers.ofPlayers) return player.gameData->isInChennelList(draft.readers.ofPlayers);
  if (draft.partner) return !player.friends.isBlockUser(draft.partner->getUserId());
  return draft.readers.familyId > 0 && draft.readers.familyId == player.getFamilyId();
}

void showReadersOf(const Draft& draft) {
  ChatDialogInterface& chat = *ChatDialogInterface::instance;
  if (draft.readers.ofPlayers) return chat.obj_Public->showChannelOfPlayers(draft.readers.ofPlayers);
  chat.setToggle(draft.partner ? ChatDialogInterface::TAB_PRIVATE : ChatDialogInterface::TAB_FAMILY);
  if (draft.partner) chat.obj_Private->addFriendChat(draft.partner, true);
}

}  // namespace

void Chat_SendBar::showDraft() {
  const std::string text = shownDraft().text;
  label_Input->setText(colorDefulat + text, /*emojiEnable=*/true, /*currencyEnable=*/false);
  const auto line = make<ChatRecordBean>();
  address(*line);
  const Ptr<Label> hint = node->child<Label>("Input/Hint");
  hint->setText(NetSender::mayPost(*line) ? "说点什么吧……"
                                          : filled("餐厅{0}级后可以发言", ChatRules::levelForPublicLines));
  hint->node->setActive(text.empty());
}

bool Chat_SendBar::isWritingOrSpeaking() { return PellixVexaInput::Instance->isStatusShow || Microphone::recording(); }

std::function<bool()> Chat_SendBar::mayTurnLater() {
  return [origin = RequestOrigin(), before = shownDraft()] {
    return !origin.isStale() && !isWritingOrSpeaking() && shownDraft() == before;
  };
}

// A new chat dialog opens on the public tab. If the latest draft is for other readers, it switches to them, unless the
// dialog was opened to show somebody else.
void Chat_SendBar::onStart() {
  const Draft latest = drafts.empty() ? Draft() : drafts.back();
  const bool isInPublic = ChatDialogInterface::selectedChannel == ChatRecordBean::CHANNEL_PUBLIC;
  if (isInPublic && latest.readers != Readers() && mayStillWrite(latest)) showReadersOf(latest);
  showDraft();
}

void Chat_SendBar::setInput(const std::string& text) { keep(draftHere(text)); }

void Chat_SendBar::addInput(const std::string& str) { setInput(input() + str); }

Ref<ChatRecordBean> Chat_SendBar::newLine(int type, const std::string& content) const {
  const auto line = NetSender::newChatLine(type, content);
  return address(*line) && NetSender::mayPostOrExplain(*line) ? line : nullptr;
}

bool Chat_SendBar::mayWriteHere() const { return bool(newLine(ChatRecordBean::TYPE_USER_TEXT, "")); }

void Chat_SendBar::onEvent_input_click(Node*) {
  if (!mayWriteHere()) return;
  constexpr int longestInput = 100;
  JniHandler::getInstance()->editField(input(), longestInput, [typed = draftHere("")](const std::string& text) {
    keep({SensitiveWords::replaceIllegalWord2Level(text), typed.readers, typed.partner});
  });
}

void Chat_SendBar::onEvent_clickEmoji(Node*) {
  if (!mayWriteHere()) return;
  UIHelp::showEmojiDialog([bar = Ptr(this)](const std::string& code) {
    if (bar) bar->addInput(code);
  });
}

bool Chat_SendBar::address(ChatRecordBean& line) const {
  line.channel = ChatDialogInterface::selectedChannel;
  if (line.channel == ChatRecordBean::CHANNEL_PUBLIC) line.subChannel = Chat_Panel_World::selectSubChannelID;
  if (line.channel == ChatRecordBean::CHANNEL_FAMILY) line.subChannel = Chat_Panel_Family::selectSubChannelID;
  if (line.channel != ChatRecordBean::CHANNEL_PRIVATE) return true;
  const Ref<UserInfoBean> partner = ChatDialogInterface::instance->obj_Private->privateShowbean;
  if (!partner) return false;
  line.to_user_id = partner->getUserId();
  line.to_user_nick = partner->getUserInfo()->nick_name;
  return true;
}

void Chat_SendBar::onEvent_but_Send(Node*) {
  const auto line =
      newLine(ChatRecordBean::TYPE_USER_TEXT, "[444444]" + SensitiveWords::replaceIllegalWord2Level(input()));
  if (!line || !hasWrittenOrExplain(input())) return;
  line->reformTypes(UserBean::own()->gameData, line->channel, line->subChannel);
  if (!mayOfferNow(*line)) return UIHelp::showToast("请休息一下吧再发吧~");
  line->parseAttachInfo();
  const auto refused = [typed = draftHere(input())] { takeBack(typed); };
  setInput("");
  post(line, refused);
}

int64_t& Chat_SendBar::lastOffer(int channel, int offerType) {
  const bool sells = offerType == ChatRecordBean::TYPE_SELL;
  if (channel == ChatRecordBean::CHANNEL_FAMILY) return sells ? familylastSendSellChat : familylastSendWorkChat;
  return sells ? lastSendSellChat : lastSendWorkChat;
}

// Whether the player may post this now. In channels for goods or work every line counts as an offer, and offers need a
// pause of `kTimeBetweenOffers`.
bool Chat_SendBar::mayOfferNow(const ChatRecordBean& line) {
  const int offerType = ChatRecordBean::offerTypeOf(line.channel, line.subChannel);
  if (offerType == ChatRecordBean::TYPE_USER_TEXT) return true;
  int64_t& last = lastOffer(line.channel, offerType);
  if (line.time - last < kTimeBetweenOffers) return false;
  last = line.time;
  return true;
}

// Sends the line, unless it is long and repeats a recent one to the same readers: then only the player sees it. The
// lengths include the colour code at the beginning.
void Chat_SendBar::post(const Ref<ChatRecordBean>& line, const std::function<void()>& refused) {
  constexpr int longestRepeatable = 19, shortestRemembered = 10, linesRemembered = 10;
  constexpr int64_t rememberedFor = 300'000;
  const int length = length16(line->content);
  const auto isSame = [&](auto& sent) {
    return sent.content == line->content && readersOf(sent) == readersOf(*line) &&
           line->time - sent.time < rememberedFor;
  };
  if (length > longestRepeatable && anyWith(outSendmsg, isSame)) {
    if (line->channel == ChatRecordBean::CHANNEL_PRIVATE) Conversations::addOwnLine(line);
    ChatDialogInterface::instance->addRecord(line);
    return Logger::Log("不发送此条信息====  忽略");
  }
  NetSender::sendAddChatRec(line, [=, bar = Ptr(this)](int code) {
    if (code == Callback::SUCCESS) return;
    if (bar) bar->outSendmsg.remove(line);
    refused();
  });
  if (length >= shortestRemembered) outSendmsg.add(line);
  if (outSendmsg.size() > linesRemembered) outSendmsg.removeAt(0);
}

// ---- recording spoken lines

void Chat_SendBar::onEvent_but_Voice(Node*, bool state) {
  if (!state) {
    const bool isLifted = node->activeInScene();  // otherwise the bar was hidden while the player was speaking
    if (Voice::stopRecord() && isLifted) sendVoice();
    return;
  }
  const auto line = newLine(ChatRecordBean::TYPE_USER_VOICE, textOf(ChatText::voiceMessage));
  if (!line) return;
  if (!JniHandler::getInstance()->HasRecordPermission()) {
    JniHandler::getInstance()->checkPermission(JniHandler::PERMISSION_MICROPHONE);
    return UIHelp::showToast("录音权限未开启");
  }
  recordStartTime = Clock::now();
  spokenLine = line;
  Voice::startRecord([bar = Ptr(this)](int) {
    if (bar) bar->sendVoice();
  });
}

void Chat_SendBar::sendVoice() {
  const Array<byte> clip = Voice::clipData();
  if (clip.isNull()) return;
  if (clip.size() < ChatRules::clipBytesASecond) return UIHelp::showToast(textOf(ChatText::tooShort));
  const auto line = std::exchange(spokenLine, nullptr);
  line->time = ServerTime::now();
  line->voice = clip;
  line->voice_sec = Voice::recordedSeconds();
  Logger::Log("voice data len=" + std::to_string(clip.size()));
  NetSender::sendVoice(line);
}

// ---- the button that depends on the channel

void Chat_SendBar::onEvent_ClickAt(Node* obj) {
  if (ButtonState::of(obj).refuses()) return;
  if (selLType == TYPE_HELP) return onEvent_Help(obj);
  if (selLType != TYPE_SELL && selLType != TYPE_WORK) return;
  setInput(selLType == TYPE_SELL ? Lan::toSell : Lan::toWork);
  onEvent_but_Send(obj);
}

void Chat_SendBar::onEvent_Hongbao(Node*) { UIHelp::showHongBaoDialog(); }

// Returns ms until the player may ask for pieces again; none if today's requests are used up.
static std::optional<int64_t> waitForNextRequest() {
  const GameDataFamilyBlock& family = *UserBean::own()->gameData->familyBlock;
  if (family.staffChipSeekHelpDailyTime->getTimes() >= ChatRules::requestsADay()) return std::nullopt;
  return family.lastStaffChipSeekHelpTime + ChatRules::timeBetweenRequests() - ServerTime::now();
}

static std::string helpCaption() {
  const std::optional<int64_t> wait = waitForNextRequest();
  if (!wait) return textOf(LabelText::askedForHelp);
  return *wait > 0 ? UIUntils::timeText(*wait) : Lan::requestHelp;
}

void Chat_SendBar::onEvent_Help(Node*) {
  if (const auto wait = waitForNextRequest(); wait && *wait <= 0) UIHelp::showChatRequestPieceDialog();
}

std::string Chat_SendBar::offerCaption(int offerType, const std::string& whenFree) {
  const int64_t last = lastOffer(ChatDialogInterface::selectedChannel, offerType);
  const int64_t wait = last + kTimeBetweenOffers - ServerTime::now();
  return wait > 0 ? UIUntils::timeText(wait) : whenFree;
}

// If the caption isn't the button's name, it tells why the player has to wait, and the button is disabled.
void Chat_SendBar::showOffer(const std::string& caption, const std::string& name) {
  ButtonState& state = ButtonState::of(labelAt->node->parent());
  const bool counts = caption.find(':') != caption.npos;
  state.readyIf(caption == name, counts ? caption + "后可以再发" : caption);
  labelAt->setText(caption);
}

void Chat_SendBar::showAction() {
  switch (selLType) {
    case TYPE_SELL: return showOffer(offerCaption(ChatRecordBean::TYPE_SELL, Lan::toSell), Lan::toSell);
    case TYPE_WORK: return showOffer(offerCaption(ChatRecordBean::TYPE_WORK, Lan::toWork), Lan::toWork);
    case TYPE_HONGB: return labelAt->setText(Lan::toHongBao);
    case TYPE_HELP: return showOffer(helpCaption(), Lan::requestHelp);
  }
}

}  // namespace game
