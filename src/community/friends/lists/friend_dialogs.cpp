#include "community/friends/lists/friend_dialogs.h"

#include "api/chat.h"
#include "api/visits.h"
#include "common/logger.h"
#include "community/friends/friend_requests.h"
#include "community/friends/lists/follow_panel.h"
#include "community/friends/lists/friend_screen.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "model/player/blocks/various.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// Opens the dialog above the list without darkening it. Returns null if one is open already.
template <class Dialog>
static Dialog* popUpOnce(const std::string& templateName) {
  if (!Dialog::instance) return UIHelp::open<Dialog>(templateName, true, 0.01f);
  Logger::Log("已经弹出框了");
  return nullptr;
}

void showFollowed(const Ref<UserInfo>& followed) {
  const Ref<UserBean> host = BeanInstance::getInstance()->visitBean;
  if (isVisiting() && host && host->getUserId() == followed->userId) {
    host->friends.setMyFollow(true);
    Visits::refreshFollowState();
    if (MapLayer* map = MapLayer::shown()) map->maopao();
  }
  UIHelp::showFriendGroupDialog(followed);
}

// ---- actions for a player

static const std::string kOnlyFriendsChat = "只有互相关注的好友才能发起私聊哦~";

FriendHandleDialog* UIHelp::showFriendHandleDialog(Node* transform, const Ref<UserInfoBean>& userInfoBean, int type) {
  auto* dialog = popUpOnce<FriendHandleDialog>("Friend/FriendHandleDialog");
  if (dialog) dialog->setUserInfoBean(transform, userInfoBean, type);
  return dialog;
}

List<Ptr<Node>> FriendHandleDialog::allButtons() const {
  return {visitObject, ViewDetails, SendPrivateMsg, FansGroup, CancelFans, TakeBlockList};
}

void FriendHandleDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  for (const Ptr<Node>& button : allButtons()) SoundEventer::add_But_ClickSound(button.get());
}

void FriendHandleDialog::setUserInfoBean(Node* row, const Ref<UserInfoBean>& player, int type) {
  userInfo = player;
  visitType = type;
  const bool isFollowed = UserBean::own()->friends.isMyFollowbyUserId(player->getUserId());
  const bool isBlocked = UserBean::own()->friends.isBlockUser(player->getUserId());
  label_Fans->setText(textOf(isFollowed ? FriendText::unfollow : FriendText::follow));
  label_FansGroup->setText(textOf(FriendText::changeGroup));
  label_BlockList->setText(textOf(isBlocked ? FriendText::unblock : FriendText::block));
  CancelFans->child<Sprite>("Background")->setSprite(isFollowed ? "button_paper" : "button_yellow");
  TakeBlockList->child<Sprite>("Background")->setSprite(isBlocked ? "button_paper" : "button_red");
  if (!player->isFriend()) ButtonState::of(SendPrivateMsg).flat(kOnlyFriendsChat);
  layOutButtons(isFollowed);
  standBeside(row);
}

void FriendHandleDialog::layOutButtons(bool isFollowed) {
  constexpr int apart = 100, rim = 26;
  FansGroup->setActive(isFollowed);
  List<Ptr<Node>> buttons = allButtons();
  if (!isFollowed) buttons.remove(FansGroup);
  for (int i = 0; i < buttons.size(); ++i)
    buttons[i]->setPosition({0, float((buttons.size() - 1 - 2 * i) * apart / 2)});
  arrow->setHeight(buttons.size() * apart + rim);
}

void FriendHandleDialog::standBeside(Node* row) {
  constexpr float aside = 150, leftmost = -650, rightmost = 655, lowest = -127, pointer = 4;
  const Vec3 card = node->parent()->toLocal(row->worldPosition());
  const bool isOnTheLeft = card.x + aside > rightmost;
  arrow->node->setScale({isOnTheLeft ? -1.0f : 1.0f, 1, 1});
  arrow->node->setPosition({isOnTheLeft ? pointer : -pointer, 0});
  node->setPosition({isOnTheLeft ? card.x - aside : std::max(card.x + aside, leftmost), std::max(card.y, lowest)});
}

void FriendHandleDialog::onEvnet_but_Visit(Node* obj) {
  NetSender::sendVisit(userInfo->getUserId(), visitType, 0, {}, false);
  closeDialog(obj);
}

void FriendHandleDialog::onEvnet_but_Details(Node* obj) {
  closeDialog(obj);
  UIHelp::showPlayerInfo(userInfo);
}

void FriendHandleDialog::onEvnet_but_Chat(Node* obj) {
  if (!userInfo->isFriend()) return UIHelp::showToast(kOnlyFriendsChat);
  closeDialog(obj);
  Chat::openPrivateChat(userInfo);
}

void FriendHandleDialog::onEvnet_but_FansGroup(Node* obj) {
  closeDialog(obj);
  UIHelp::showFriendGroupDialog(userInfo->getUserInfo());
}

callbackInt FriendHandleDialog::thenClose() {
  return [dialog = Ptr(this)](int) {
    if (dialog) dialog->closeDialog(nullptr);
  };
}

void FriendHandleDialog::onEvnet_but_CancelFollow(Node*) {
  if (UserBean::own()->friends.isMyFollowbyUserId(userInfo->getUserId()))
    return NetSender::sendCancelFollow(userInfo, thenClose());
  const auto followed = [close = thenClose(), player = userInfo](int code) {
    close(code);
    if (code == Callback::SUCCESS) showFollowed(player->getUserInfo());
  };
  NetSender::sendFollow(userInfo, followed, nullptr);
}

void FriendHandleDialog::onEvnet_but_TakeInBlockList(Node*) {
  const int userId = userInfo->getUserId();
  if (UserBean::own()->friends.isBlockUser(userId))
    NetSender::sendDeleteBlackList({userId}, thenClose());
  else
    NetSender::sendAddToBlockList(userInfo->getUserInfo(), thenClose(), {});
}

// ---- groups

FriendGroupDialog* UIHelp::showFriendGroupDialog(const Ref<UserInfo>& userInfoBean) {
  auto* dialog = popUpOnce<FriendGroupDialog>("Friend/FriendGroupDialog");
  if (dialog) dialog->setUserInfoBean(userInfoBean);
  return dialog;
}

void FriendGroupDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  for (const Ptr<Node>& button : groupbuts) SoundEventer::add_But_ClickSound(button.get());
  for (int group = 1; group < groupbuts.size(); ++group)
    groupbuts[group]->child<Label>("Label")->setText(UserBean::own()->gameData->baseBlock->fanGroupName[group]);
}

void FriendGroupDialog::setUserInfoBean(const Ref<UserInfo>& player) {
  userInfo = player;
  for (int group = 1; group < groupbuts.size(); ++group)
    groupbuts[group]->child<Sprite>("Background")->setSprite(diname[group == player->fanGroup ? 0 : group]);
}

void FriendGroupDialog::onEvnet_but(Node* obj) {
  NetSender::sendFriendGroup(userInfo, groupbuts.indexOf(obj), [](int code) {
    const FriendInterface* screen = FriendInterface::getInstance();
    if (code == Callback::SUCCESS && screen) screen->panelFollow->initData(true);
  });
  closeDialog(obj);
}

// ---- picking a friend

FriendSelectDialog* UIHelp::showFriendSelectDialog() { return open<FriendSelectDialog>("Chat/FriendSelectDialog"); }

void Friends::pickFriend(const ProfileList& userList, const ProfileList& exceptList, callbackObj callObj) {
  FriendSelectDialog* dialog = UIHelp::showFriendSelectDialog();
  if (!dialog) return;
  dialog->setExcept(exceptList);
  dialog->setShowList(userList, std::move(callObj));
}

void FriendSelectDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(540, 336);
  item = PrefabLoader::getPrefab("Friend/FriendItem");
}

void FriendSelectDialog::setShowList(const ProfileList& userList, callbackObj callObj) {
  const auto show = [=, this] { showFriendsIn(userList, callObj); };
  show();
  gridAttach->refillOnChange(show, userList, UserBean::own()->friends.fans);
}

void FriendSelectDialog::showFriendsIn(const ProfileList& userList, const callbackObj& callObj) {
  const ProfileList friends = rowsWith(userList, [this](auto& player) {
    return player.isMyFanss() && player.isMyFolloww() && !PlayerFriends::containsUser(exceptList, player.getUserId());
  });
  const auto rows = entriesFor<FriendItem_Data>(friends, [&](auto& row, const auto& player) {
    row.userInfoBean = player;
    row.callObj = [this, callObj](const Ref<Record>& picked) {
      callBack(callObj, picked);
      closeDialog(nullptr);
    };
  });
  refill(*gridAttach, rows, item, GRID_TYPE_READLOAD, /*keepsPlace=*/true);
}

// ---- new fans

void UIHelp::showFansTipDialog() {
  if (!UserBean::own()->friends.newFans.empty() && !FansTipDialog::instance)
    open<FansTipDialog>("Friend/FansTipDialog");
}

void FansTipDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(441, 298);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 312, -260,
                          [this](Node* button) { onEvent_but_Confirm(button); })
      ->node->name = "Confirm";
}

void FansTipDialog::onStart() {
  // Called after the toggle's own handler.
  touch(toggleAll->node.get()).click.add(this, &FansTipDialog::onEvent_ToggleAll);
  initList();
}

void FansTipDialog::initList() {
  grid->clear();
  const auto rows = entriesHolding(UserBean::own()->friends.newFans, &FansTipItem_Data::userInfo);
  grid->setListData(rows, objItem.get(), GRID_TYPE_NONE, true);
  showWhetherAll();
}

void FansTipDialog::showWhetherAll() {
  toggleAll->setValue(std::ranges::all_of(grid->node->all<FansTipItem>(true), &FansTipItem::isSelected));
}

void FansTipDialog::onEvent_ToggleAll(Node*) {
  for (FansTipItem* row : grid->node->all<FansTipItem>(true)) row->setSelected(toggleAll->value());
}

void FansTipDialog::onEvent_but_Confirm(Node* obj) {
  closeDialog(obj);
  for (const FansTipItem* row : grid->node->all<FansTipItem>(true))
    if (row->isSelected) NetSender::sendFollow(row->userInfo, {}, nullptr);
}

void FansTipDialog::closeDialog(Node* obj) {
  instance = nullptr;
  // Those who have begun to follow since the window opened stay new.
  PlayerFriends& friends = UserBean::own()->friends;
  ProfileList unseen = friends.newFans.copy();
  for (const FansTipItem* row : grid->node->all<FansTipItem>(true)) unseen.remove(row->userInfo);
  friends.clearNewFans();
  friends.newFans.addAll(unseen);
  NetSender::sendGetNewFollow();  // the server names only some at a time
  DialogBehaviour::closeDialog(obj);
  FriendInterface::refreshTipPoint();
}

void FansTipItem::initItem(const Ref<GridItem_Data>& data) {
  userInfo = data.as<FansTipItem_Data>()->userInfo;
  const bool isVip = userInfo->getVipLevel() >= 1;
  showNameOnCard(*label_Title, userInfo->getUserInfo()->nick_name);
  label_Lv->setText(UIUntils::levelText(userInfo->getUserInfo()->getRestaurantLevel()));
  label_Lv->setEffectColour(levelOutline(isVip));
  bg_Normal->setActive(!isVip);
  bg_Vip->setActive(isVip);
  setSelected(true);
}

void FansTipItem::uiUpdate() {
  if (userInfo) imgNode->setImgNode(userInfo->getAvatar()->getImage(), userInfo->getUserInfo()->avatar_frame);
}

void FansTipItem::setSelected(bool flag) {
  isSelected = flag;
  obj_Selected->setActive(flag);
}

void FansTipItem::onEvent_Selected(Node*) {
  setSelected(!isSelected);
  if (FansTipDialog* dialog = FansTipDialog::getInstance()) dialog->showWhetherAll();
}

void FansTipItem::onEvent_ClickItem(Node*) { UIHelp::showPlayerInfo(userInfo); }

}  // namespace game
