#include "community/chat/private_panel.h"

#include "api/feedback.h"
#include "api/friends.h"
#include "common/logger.h"
#include "community/chat/chat_dialog.h"
#include "community/chat/chat_row.h"
#include "community/chat/conversations.h"
#include "community/chat/send_bar.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "text/names/general.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

static Ref<UserInfoBean> profileAmong(const ProfileList& profiles, int userId) {
  return firstRow(profiles, [=](auto& profile) { return profile.getUserId() == userId; });
}

static Ref<UserInfoBean> partnerIn(const Ref<GridItem_Data>& head) {
  return head.as<PrivateAvatarItem_Data>()->userInfo;
}

static Ptr<Chat_Panel_Private> privateTab() { return ChatDialogInterface::instance->obj_Private; }

// ---- a partner's avatar

void PrivateAvatarItem::initWidget() {
  for (Node* part : {node.get(), button_Add.get(), button_Reduce.get()}) SoundEventer::add_But_ClickSound(part);
}

void PrivateAvatarItem::initItem(const Ref<GridItem_Data>& data) { setUserInfoBean(partnerIn(data)); }

void PrivateAvatarItem::setUserInfoBean(const Ref<UserInfoBean>& partner) {
  userInfo = partner;
  node->name = userInfo ? "Head" + std::to_string(userInfo->getUserId()) : "NewHead";
  imgNode->node->setActive(bool(userInfo));
  button_Reduce->setActive(bool(userInfo));
  button_Add->setActive(!userInfo);
  uiUpdate();
}

void PrivateAvatarItem::uiUpdate() {
  flag_New->setActive(userInfo && userInfo->isNewMsged());
  if (userInfo && userInfo->getAvatar()) imgNode->setImageNodeData(userInfo->getAvatar()->getImage());
}

void PrivateAvatarItem::onEvent_Click(Node*) { privateTab()->showPrivateChatContent(userInfo, true); }

void PrivateAvatarItem::onEvent_Add(Node*) {
  Friends::pickFriend(UserBean::own()->friends.follow, Chat_Panel_Private::users,
                      [tab = privateTab()](const Ref<Record>& picked) {
                        const Ref<UserInfoBean> partner = picked.as<UserInfoBean>();
                        const auto mayTurn = Chat_SendBar::mayTurnLater();
                        NetSender::sendAddChatSession(partner->getUserId(), false, [=](int) {
                          if (tab) tab->addFriendChat(partner, mayTurn());
                        });
                      });
}

void PrivateAvatarItem::onEvent_Reduce(Node*) {
  const auto mayTurn = Chat_SendBar::mayTurnLater();
  NetSender::sendDeleteChatSession(userInfo, [=, tab = privateTab(), partner = userInfo](int) {
    if (tab) tab->removeHead(partner, mayTurn());
  });
}

// ---- the partners

// Returns the followed players with whom the player has conversations.
static ProfileList knownPartners() {
  ProfileList partners;
  for (const int id : UserBean::own()->gameData->chatList)
    if (const auto followed = profileAmong(UserBean::own()->friends.follow, id)) partners.add(followed);
  return partners;
}

void Chat_Panel_Private::initUser() {
  if (isInitUser) return;
  isInitUser = true;
  users.clear();
  for (const Ref<UserInfoBean>& partner : knownPartners()) addUser(partner);
  refreshTipPoint();
}

bool Chat_Panel_Private::addUser(const Ref<UserInfoBean>& bean) {
  if (!bean) Logger::LogE("找不到此用户的UserInfoBean");
  if (!bean || profileAmong(users, bean->getUserId())) return false;
  users.add(bean);
  return true;
}

// Marks a partner's lines as unread or as read. The profiles are new after each login, so the id is stored, too.
static void setUnread(const Ref<UserInfoBean>& partner, bool isUnread) {
  List<int>& stored = MessageManager::unreadPartners;
  stored.remove(partner->getUserId());
  if (isUnread) stored.add(partner->getUserId());
  partner->setIsNewMsg(isUnread);
  Chat_Panel_Private::refreshTipPoint();
}

void Chat_Panel_Private::clearUser(const Ref<UserInfoBean>& bean) {
  users.remove(profileAmong(users, bean->getUserId()));
  setUnread(bean, false);
}

void Chat_Panel_Private::clearUser() {
  users.clear();
  isInitUser = false;
  refreshTipPoint();
}

void Chat_Panel_Private::addNewMsg(int userId) {
  initUser();
  if (!profileAmong(users, userId) && !addUser(UserBean::own()->friends.getUserInfoBean(userId))) return;
  setUnread(profileAmong(users, userId), true);
}

void Chat_Panel_Private::restoreNews() {
  for (const Ref<UserInfoBean>& partner : knownPartners())
    if (MessageManager::unreadPartners.contains(partner->getUserId())) addNewMsg(partner->getUserId());
}

void Chat_Panel_Private::refreshTipPoint() {
  tip_Point_Count = countWith(users, [](auto& partner) { return partner.isNewMsged(); });
}

void Chat_Panel_Private::followBlockList() {
  for (const Ref<UserInfoBean>& partner : users)
    if (UserBean::own()->friends.isBlockUser(partner->getUserId())) setUnread(partner, false);
  if (!ChatDialogInterface::instance) return;
  if (const auto shown = privateTab()->privateShowbean) privateTab()->refresh(shown->getUserId());
}

// ---- their avatars

void Chat_Panel_Private::onCreate() {
  setAniReadyFlag(true);
  AdaptiveUI::adjustAdapter(privateObject.get(), AdaptiveType::TYPE_TOP);
  AdaptiveUI::adjustAdapter(node->child("ScrollView_1"), AdaptiveType::TYPE_PANELCLIP);
  // With a lower limit, a row that was removed would be added again as a new line.
  table_Private->setLimitCount(2 * ChatSessionBean::maxRecords);
  isInitUser = false;
  initUser();
  initHeadList();
  const auto addMissing = [this] {
    for (const Ref<UserInfoBean>& partner : knownPartners()) addFriendChat(partner, false);
  };
  headGrid->refillOnChange(addMissing, UserBean::own()->friends.follow);
}

void Chat_Panel_Private::initHeadList() {
  GridAdapter::Entries heads;
  for (const Ref<UserInfoBean>& partner : users) heads.add(make<PrivateAvatarItem_Data>(partner));
  heads.add(make<PrivateAvatarItem_Data>(nullptr));
  headGrid->clear();
  headGrid->setListData(heads, privateAvatarItem.get(), GRID_TYPE_NONE, false);
  showFirstPartner();
}

Ref<GridItem_Data> Chat_Panel_Private::headOf(int userId) const {
  for (const Ref<GridItem_Data>& head : headGrid->getDataList())
    if (partnerIn(head) && partnerIn(head)->getUserId() == userId) return head;
  return nullptr;
}

void Chat_Panel_Private::addHead(const Ref<UserInfoBean>& bean) {
  if (isHadHead(bean->getUserId())) return;
  if (!headGrid->isLoadFinish) return initHeadList();
  headGrid->InsertItemListNode(std::max(headGrid->getDataList().size() - 1, 0), make<PrivateAvatarItem_Data>(bean));
}

void Chat_Panel_Private::removeHead(const Ref<UserInfoBean>& userInfo, bool mayTurn) {
  const bool isShown = privateShowbean && privateShowbean->getUserId() == userInfo->getUserId();
  const bool isOnScreen = isShown && ChatDialogInterface::selectedChannel == ChatRecordBean::CHANNEL_PRIVATE;
  if (isOnScreen && Chat_SendBar::isWritingOrSpeaking()) return reopen(userInfo->getUserId());
  clearUser(userInfo);
  if (const auto head = headOf(userInfo->getUserId())) headGrid->removeItem(head);
  if (isShown && mayTurn) ChatDialogInterface::instance->setToggle(ChatDialogInterface::TAB_PRIVATE);
  if (isShown) privateShowbean = nullptr;
  if (isShown || mayTurn) showFirstPartner();
}

// Adds a conversation to the player's list again. This is for a slow connection: the player has deleted the
// conversation, but is already writing to the same partner again when the reply arrives.
void Chat_Panel_Private::reopen(int partnerId) {
  NetSender::sendAddChatSession(partnerId, true, [tab = Ptr(this), partnerId](int) {
    if (tab) tab->refresh(partnerId);
  });
}

// ---- the conversation

void Chat_Panel_Private::showFirstPartner() {
  showPrivateChatContent(partnerIn(headGrid->getDataList().first()), false);
}

void Chat_Panel_Private::addFriendChat(const Ref<UserInfoBean>& bean, bool showNew) {
  addUser(bean);
  if (!bean) return;
  addHead(bean);
  if (showNew || !privateShowbean) showPrivateChatContent(bean, true);
}

void Chat_Panel_Private::refrePrivateMsg(int userId, bool) {
  if (privateShowbean && privateShowbean->getUserId() == userId) return showPrivateChatContent(privateShowbean, true);
  addFriendChat(UserBean::own()->friends.getUserInfoBean(userId), false);
}

void Chat_Panel_Private::showName(const UserInfoBean& partner) {
  label_PrivateTip->setText(textOf(LabelText::chattingWith) + partner.getUserInfo()->nick_name +
                            textOf(LabelText::chattingNow));
}

void Chat_Panel_Private::showPrivateChatContent(const Ref<UserInfoBean>& bean, bool showNullToast) {
  label_PrivateTip->node->setActive(bool(bean));
  node->child("Nobody")->setActive(!bean);
  if (!bean) {
    table_Private->clear();
    if (showNullToast) UIHelp::showToast("没有找到该用户信息");
    return;
  }
  showName(*bean);
  if (!privateObject->active()) return;
  showLinesWith(bean);
  privateShowbean = bean;
  ChatDialogInterface::instance->sendBar->showDraft();
  Conversations::catchUp(bean->getUserId());
}

void Chat_Panel_Private::refresh(int userId) {
  if (!privateShowbean || privateShowbean->getUserId() != userId) return;
  table_Private->clear();
  showLinesWith(privateShowbean);
}

void Chat_Panel_Private::showLinesWith(const Ref<UserInfoBean>& partner) {
  const Ref<ChatSessionBean> session = ChatSessionBean::getChatRecordsBy(partner);
  if (!session || partner != privateShowbean) table_Private->clear();
  if (!session) return;
  session->sortById();
  ChatLines fresh = session->records.copy();
  for (const Ref<GridItem_Data>& row : table_Private->getTranData()) fresh.remove(row.as<ChatItem_Data>()->bean);

  const bool follows = table_Private->isEndPosition();
  if (table_Private->getTranData().empty())
    table_Private->setListData(ChatItem_Data::rowsOf(fresh), ChatDialogInterface::item_Normal.get());
  else
    for (const Ref<ChatRecordBean>& line : fresh) ChatItem_Data::addTo(*table_Private, line);
  if (follows) table_Private->toEnd();
}

void Chat_Panel_Private::onShow() {
  if (privateShowbean) refrePrivateMsg(privateShowbean->getUserId(), false);
}

void Chat_Panel_Private::uiUpdate() {
  ChatDialogInterface::instance->sendBar->node->setActive(label_PrivateTip->node->active());
  if (privateShowbean) showName(*privateShowbean);  // the partner may have been renamed
  if (privateShowbean && privateShowbean->isNewMsged()) setUnread(privateShowbean, false);
}

}  // namespace game
