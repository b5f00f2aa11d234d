#include "community/chat/chat_row.h"

#include "api/friends.h"
#include "community/chat/chat_blocks.h"
#include "community/chat/chat_dialog.h"
#include "community/chat/chat_requests.h"
#include "community/chat/send_bar.h"
#include "engine/scene/clock.h"
#include "engine/touch/input.h"
#include "player/user_bean.h"
#include "text/names/community.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace {

constexpr float kChatRowWidth = 573;

// The template that is shown below the text of some types of lines, and by how much it lengthens the row.
struct BlockOfLine {
  int type;
  const char* file;
  int length;
};
constexpr BlockOfLine kBlocksOfLines[] = {
    {ChatRecordBean::TYPE_SELL, "Chat/T_Sell", 110},
    {ChatRecordBean::TYPE_WORK, "Chat/T_Work", 110},
    {ChatRecordBean::TYPE_FAMILY_STAFF_CHIP, "Chat/T_Request", 110},
    {ChatRecordBean::TYPE_FAMILY_AD, "Chat/T_Family", 280},
    {ChatRecordBean::TYPE_USER_HONGBAO, "Chat/T_HB", 160},
};

const BlockOfLine* blockOf(const ChatRecordBean& line) {
  const auto found = std::ranges::find(kBlocksOfLines, line.type, &BlockOfLine::type);
  return found == std::end(kBlocksOfLines) ? nullptr : found;
}

bool hasText(const ChatRecordBean& line) {
  if (line.type == ChatRecordBean::TYPE_USER_HONGBAO) return false;
  return line.type == ChatRecordBean::TYPE_USER_TEXT || line.type == ChatRecordBean::TYPE_SYSTEM || blockOf(line);
}

bool isNotice(const ChatRecordBean& line) {
  return line.type == ChatRecordBean::TYPE_ADD_CHANNEL || line.type == ChatRecordBean::TYPE_SYSTEM_MESSAGE;
}

}  // namespace

List<Ref<GridItem_Data>> ChatItem_Data::rowsOf(const ChatLines& lines) {
  List<Ref<GridItem_Data>> rows;
  for (int index = 0; index < lines.size(); ++index) {
    const bool onlyCarriesData = lines[index]->type == ChatRecordBean::TYPE_FAMILY_STAFF_CHIP_UPDATE;
    if (onlyCarriesData || !NetSender::couldShowChatRec(lines[index])) continue;
    const auto row = make<ChatItem_Data>();
    row->id = index;
    row->bean = lines[index];
    rows.add(row);
  }
  return rows;
}

void ChatItem_Data::addTo(TableAdapter& table, const Ref<ChatRecordBean>& line) {
  const auto& shown = table.getTranData();
  const bool hasNumber = line->id > 0;  // a line that only the player sees has none
  const int later = firstIndexWith(
      shown, [&](GridItem_Data& row) { return hasNumber && dynamic_cast<ChatItem_Data&>(row).bean->id > line->id; });
  table.insertListData(later < 0 ? shown.size() : later, rowsOf({line}), true);
}

// ---- showing a line

void ChatItem_Normal::setRecordBean(const Ref<ChatRecordBean>& bean) {
  recordBean = bean;
  PlayerHead::in(*imgNode).show(bean->from_user_id, bean->avatar_update_time, Avatar::SIZE_MEDIUM, bean->avatar_frame);
  headIcon->setActive(!isNotice(*bean));
  label_Title->node->setActive(!isNotice(*bean));
  label_NoticeTip->node->setActive(isNotice(*bean));
  wordRect->node->setActive(hasText(*bean));
  voiceRect->node->setActive(bean->type == ChatRecordBean::TYPE_USER_VOICE);

  const bool showsTime = hasText(*bean) && !bean->isPublicSystemChannel();
  const std::string title = bean->from_user_nick + (showsTime ? " [BBBBBB]" + bean->getTimeStr() : "");
  label_Title->setText("[91605c]" + UIUntils::removeUiSymbolsEffect(title, false));
  label_VoiceTime->setText("[1c4115]" + std::to_string(bean->voice_sec) + "''");
  showText();
  if (bean->type == ChatRecordBean::TYPE_ADD_CHANNEL) showNotice(bean->from_user_nick + textOf(ChatText::hasJoined));
  if (bean->type == ChatRecordBean::TYPE_SYSTEM_MESSAGE) showNotice(bean->content);
  addBlock();
  fitTouchArea();
  touch(node.get()).press.set(this, &ChatItem_Normal::onEvent_Press);
}

void ChatItem_Normal::showText() {
  constexpr int rims = 30, margins = 52, narrowest = 84;
  label_Word->setText(hasText(*recordBean) ? "[1c4115]" + recordBean->getAtAfterContent("[535353]") : " ",
                      /*emojiEnable=*/true, /*currencyEnable=*/false);
  wordRect->setSprite(isOwnLine(*recordBean) ? "chat_bubble_own" : "chat_bubble");
  wordRect->setSize(std::max(int(label_Word->printedSize().x) + margins, narrowest),
                    label_Word->height() + rectHeight - rims);
}

void ChatItem_Normal::showNotice(const std::string& text) {
  constexpr int margins = 30;
  label_NoticeTip->setText(text);
  sprite_Notice->setWidth(label_NoticeTip->width() + margins);
}

void ChatItem_Normal::addBlock() {
  constexpr Vec2 ofPacket{-98, -153}, belowText{54, -130};
  if (block_) destroyNow(block_.get());
  const BlockOfLine* kind = blockOf(*recordBean);
  if (!kind || (kind->type == ChatRecordBean::TYPE_SELL && recordBean->getGoods().empty())) return;
  const Vec2 place = hasText(*recordBean) ? belowText - Vec2{0, float(label_Word->height())} : ofPacket;
  block_ = PrefabLoader::addCopy(node.get(), kind->file, int(place.x), int(place.y));
  block_->get<ChatBlock>()->setBean(recordBean);
}

void ChatItem_Normal::fitTouchArea() {
  constexpr int oneLine = 28, aroundText = 84;
  constexpr float middleOfOneLine = -52.3f, noticeHeight = 40, noticeMiddle = -14;
  const BlockOfLine* kind = blockOf(*recordBean);
  const int height = label_Word->height() + (kind ? kind->length : 0);
  const bool isShort = recordBean->type == ChatRecordBean::TYPE_ADD_CHANNEL;
  Collider& area = *node->get<Collider>();
  area.size = {kChatRowWidth, isShort ? noticeHeight : float(height + aroundText), 0};
  area.centre = {0, isShort ? noticeMiddle : middleOfOneLine - float((height - oneLine) / 2), 0};
}

void ChatItem_Normal::uiUpdate() {
  if (!recordBean) return;
  if (isPress) followPress();
  if (recordBean->isAtmeMsgg() && isInView()) {
    recordBean->setAtMeFlag(false);
    MessageManager::refreshNewCount();
  }
}

bool ChatItem_Normal::isInView() const {
  constexpr float toText = 60;
  const Panel* list = Panel::of(node.get());
  if (!list || !list->clipping()) return true;
  const float y = node->position().y + node->parent()->position().y - toText - list->clipOffset().y;
  return std::abs(y) <= list->viewSize().y / 2;
}

// ---- touches

void ChatItem_Normal::onEvent_but_click(Node*) {
  if (!isOwnLine(*recordBean)) UIHelp::showPlayerInfo(recordBean->from_user_id);
}

void ChatItem_Normal::onEvent_but_Voice(Node*) { NetSender::sendDownloadVoiceChat(recordBean, {}); }

void ChatItem_Normal::onEvent_Press(Node*, bool state) {
  isPress = state;
  pressTime = Clock::now();
  pressVector = Input::pointer();
}

// Checks the pointer itself instead of registering for drags: if the row received them, the list around it couldn't be
// scrolled.
void ChatItem_Normal::followPress() {
  constexpr float restingFinger = 20;
  constexpr int64_t longPress = 1000;
  if (Touch::distance({0, Input::pointer().y - pressVector.y}) > restingFinger) isPress = false;
  if (!isPress || Clock::now() - pressTime <= longPress) return;
  isPress = false;
  ChatDialogInterface::instance->sendBar->addInput(" @" + recordBean->from_user_nick + UIEmojiLabel::endOfMention);
}

}  // namespace game
