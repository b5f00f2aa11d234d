#include "community/friends/board/message_board.h"

#include "api/chat.h"
#include "api/mail.h"
#include "api/main_screen.h"
#include "api/progress.h"
#include "api/staff_work.h"
#include "community/friends/friend_requests.h"
#include "defs/date.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rules/friends.h"
#include "device/sound_eventer.h"
#include "engine/values/texts.h"
#include "requests/writing.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- the board

LeaveDialogInterface* UIHelp::showLevelWord(const Ref<UserMessageBean>& messageBean, bool isSelfWord) {
  NetSender::reportAction(Monitor::boardsRead);
  auto* board = open<LeaveDialogInterface>("Set/LeaveWord");
  if (board) board->initWord(messageBean, isSelfWord);
  return board;
}

void LeaveDialogInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(518, 372);
}

void LeaveDialogInterface::onStart() {
  const int permission = UserBean::own()->gameData->messageAuthType;
  const int last = tooglePremissions.size() - 1;
  tooglePremissions[permission >= 0 && permission < last ? permission : last]->setValue(true);
  obj_Premission->setActive(!isVisiting());
}

void LeaveDialogInterface::onEvent_Premission(Node* pressed, bool) { pressed->get<Toggle>()->setValue(true); }

void LeaveDialogInterface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  instance = nullptr;
}

void LeaveDialogInterface::saveChanges() {
  const auto chosen = std::ranges::find_if(tooglePremissions.raw(), [](auto& toggle) { return toggle->value(); });
  const int permission = int(chosen - tooglePremissions.raw().begin());
  if (permission < tooglePremissions.size() && permission != UserBean::own()->gameData->messageAuthType)
    NetSender::send_LevelWordPremission(permission);
}

Ref<GridItem_Data> LeaveDialogInterface::rowOf(const Ref<Message>& message, bool isReply) const {
  const auto row = make<LeaveDialogItem_Data>();
  row->message = message;
  row->isReply = isReply;
  row->isSelf = isSelfWord;
  return row;
}

void LeaveDialogInterface::initWord(const Ref<UserMessageBean>& messageBean, bool isOwn) {
  isSelfWord = isOwn;
  showLines(*messageBean, /*keepsPlace=*/false);
  grid->refillOnChange([=, this] { showLines(*messageBean, /*keepsPlace=*/true); }, messageBean->messageList);
}

void LeaveDialogInterface::showLines(UserMessageBean& board, bool keepsPlace) {
  // Saves the messages as seen, so that they don't count as new any more.
  if (isSelfWord) board.checkCouldScrollMessage(board.messageList);
  MainScreen::refresh_Tip_LeaveWord(false, -1);
  const int ownId = UserBean::own()->getUserId();
  GridAdapter::Entries rows;
  for (int i = board.messageList.size() - 1; i >= 0; --i) {
    const Ref<Message> line = board.messageList[i];
    const bool mayRead = isSelfWord || !line->isPrivate || line->fromUserId == ownId;
    if (!mayRead || Chat::hidesWordsOf(line->fromUserId)) continue;
    rows.add(rowOf(line, false));
    if (!line->reply.empty()) rows.add(rowOf(line, true));
  }
  refill(*grid, rows, item, GRID_TYPE_READLOAD, keepsPlace);
}

static const Message& lineIn(const GridItem_Data& row) {
  return *dynamic_cast<const LeaveDialogItem_Data&>(row).message;
}

void LeaveDialogInterface::insertReply(const Ref<Message>& message) {
  const int index = firstIndexWith(grid->getDataList(), [&](auto& row) { return lineIn(row).uuid == message->uuid; });
  if (index < 0) return;
  if (const Ptr<GridItem> row = grid->getTransList()[index]) row->node->get<LeaveDialogItem>()->setInfo(message, false);
  grid->InsertItemListNode(index + 1, rowOf(message, true));
}

void Friends::insertReply(const Ref<Message>& message) {
  if (LeaveDialogInterface::instance) LeaveDialogInterface::instance->insertReply(message);
}

void LeaveDialogInterface::removeRows(const std::function<bool(const Message&)>& isMeant) {
  for (const Ref<GridItem_Data>& row : grid->getDataList().copy())
    if (isMeant(lineIn(*row))) grid->removeItem(row);
}

void LeaveDialogInterface::removeNode(const std::string& uuid) {
  removeRows([&](const Message& line) { return line.uuid == uuid; });
}

void LeaveDialogInterface::removeNode(int userID) {
  removeRows([=](const Message& line) { return line.fromUserId == userID; });
}

// ---- one row

void LeaveDialogItem::onCreate() {
  but_Handle =
      PellixButton::addButton(obj_Normal.get(), BUTTON_SIZE::SMALL104, BUTTON_COLOR::NEW, textOf(SettingText::handle),
                              242, -12, [this](Node* button) { onEvent_but_Handle(button); });
  but_Reply =
      PellixButton::addButton(obj_Normal.get(), BUTTON_SIZE::SMALL104, BUTTON_COLOR::YELLOR, textOf(SettingText::reply),
                              406, -12, [this](Node* button) { onEvent_but_Reply(button); });
  SoundEventer::add_But_ClickSound(imgNode->node->parent());
  but_Handle->node->name = "Handle";
  but_Reply->node->name = "Reply";
}

void LeaveDialogItem::initItem(const Ref<GridItem_Data>& data) {
  const auto row = data.as<LeaveDialogItem_Data>();
  setInfo(row->message, row->isReply);
  but_Handle->node->setActive(row->isSelf);
  but_Reply->node->setActive(row->isSelf);
}

// Shows what another player has typed as one paragraph, and not more of it than the input allows.
static void showTyped(Label& label, const std::string& text) {
  const std::string plain = UIUntils::removeUiSymbolsEffect(text, false);
  label.setText(length16(plain) > kLongestTypedLine ? cut16(plain, 0, kLongestTypedLine) + "…" : plain);
}

void LeaveDialogItem::setInfo(const Ref<Message>& line, bool isReply) {
  message = line;
  reply = isReply;
  obj_reply->setActive(isReply);
  obj_Normal->setActive(!isReply);
  (isReply ? bg_rp_Private : bg_ly_Private)->setActive(line->isPrivate);
  (isReply ? bg_rp_Normal : bg_ly_Normal)->setActive(!line->isPrivate);
  if (isReply) return showTyped(*label_Reply, line->reply);
  PlayerHead::in(*imgNode).showPlayer(line->fromUserId, 0, Avatar::SIZE_MEDIUM);
  showTyped(*label_Message, line->content);
  showTyped(*label_Name, line->fromUserName);
  label_Time->setText(Date(line->time, true).toJustTimeData());
}

void LeaveDialogItem::uiUpdate() {
  if (!message || reply) return;
  if (!message->reply.empty()) ButtonState::of(but_Reply).over("已回复");
}

void LeaveDialogItem::onEvent_ClickHead(Node*) { UIHelp::showPlayerInfo(message->fromUserId); }
void LeaveDialogItem::onEvent_but_Handle(Node* obj) { UIHelp::showLeaveDialogHandler(obj, message, {}); }

void LeaveDialogItem::onEvent_but_Reply(Node*) {
  if (!message->reply.empty()) return;
  askToWrite("answer " + message->uuid, "", kLongestTypedLine, [line = message](const std::string& typed) {
    if (typed.empty()) return;
    NetSender::answerLine(line, SensitiveWords::replaceIllegalWord2Level(typed));
  });
}

// ---- the owner's actions for a message

LeaveDialogHandler* UIHelp::showLeaveDialogHandler(Node* trans, const Ref<Message>& message, callbackInt callInt) {
  auto* panel = open<LeaveDialogHandler>("Set/LeaveWordHandle");
  if (panel) panel->setMessageData(trans, message, std::move(callInt));
  return panel;
}

void LeaveDialogHandler::setMessageData(Node* trans, const Ref<Message>& line, callbackInt call) {
  message = line;
  callInt = std::move(call);
  node->setWorldPosition(trans->worldPosition());
}

template <class Key>
static callbackInt thenRemoveFromBoard(Key key) {
  return [key](int) {
    if (LeaveDialogInterface::instance) LeaveDialogInterface::instance->removeNode(key);
  };
}

void LeaveDialogHandler::onEvent_but_Del(Node* obj) {
  closeDialog(obj);
  NetSender::sendRemoveMessage(message->uuid, thenRemoveFromBoard(message->uuid));
}

void LeaveDialogHandler::onEvent_but_Block(Node* obj) {
  const int writer = message->fromUserId;
  if (UserBean::own()->friends.isBlockUser(writer)) return UIHelp::showToast(textOf(SettingText::notAFriend));
  closeDialog(obj);
  UIHelp::showTip_NoTitle(textOf(SettingText::reallyBlock), Lan::but_yes, Lan::but_no, ifConfirmed([writer] {
                            NetSender::sendAddToBlockList(writer, thenRemoveFromBoard(writer));
                          }));
}

void LeaveDialogHandler::onEvent_but_Jubao(Node* obj) {
  closeDialog(obj);
  Friends::askToReport(message->fromUserId);
}

}  // namespace game
