#include "community/friends/lists/friend_item.h"

#include "common/durations.h"
#include "common/installation.h"
#include "community/friends/friend_requests.h"
#include "community/friends/lists/follow_panel.h"
#include "community/friends/lists/friend_screen.h"
#include "defs/numbers/statics.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/rules/visit_rules.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/ui_untils.h"

namespace game {

Colour levelOutline(bool isVip) { return parseColour(isVip ? "#CE6B6B" : "#546A94"); }

void showNameOnCard(Label& label, const std::string& name) {
  constexpr float widest = 160, squeezed = 154;
  label.setText(UIUntils::removeUiSymbolsEffect(name, false));
  const float width = float(label.width());
  label.node->setScale({width > widest ? squeezed / width : 1, 1, 1});
}

std::string distanceText(int metres) {
  if (metres < 1000) return filled("{0}米", std::max(100, metres / 100 * 100));
  if (metres >= 1'000'000) return filled("{0}km", metres / 1000);
  return general(parseFloat(fixed(metres / 1000.0, metres < 100'000 ? 2 : 1))) + "km";
}

// ---- showing

void FriendItem::initWidget() {
  if (touch(node.get()).click.empty()) SoundEventer::add_Item_SelectSound(node.get());
  touch(node.get()).click.set(this, &FriendItem::onEvent_but_ClickItem);
}

void FriendItem::onStart() {
  constexpr int style = 17, size = 24;
  GridItem::onStart();
  UIUntils::setLabelEffect(label_Vip.get(), style, size);
}

void FriendItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<FriendItem_Data>();
  setCallInt(temp->callInt);
  setCallObj(temp->callObj);
  setUserInfoBean(temp->userInfoBean, temp->type);
}

void FriendItem::setUserInfoBean(const Ref<UserInfoBean>& player, int list) {
  userInfoBean = player;
  type = list;
  if (!player) return showEmptySlot();
  showNameOnCard(*label_Name, player->getUserInfo()->nick_name);
  label_Lv->setText(UIUntils::levelText(player->getUserInfo()->getRestaurantLevel()));
  showLastSeen();
  showVip(player->getVipLevel() >= 1);
  uiUpdate();
}

void FriendItem::showEmptySlot() {
  showNameOnCard(*label_Name, textOf(FriendText::freeSlot));
  imgNode->setImgNode(ImgNodeData::defaultHead(), 0);
  showVip(false);
  label_Lv->setText(PellixStatic::isSarftVerstion ? "等级.?" : "Lv.?");
  label_Lv->setEffectColour(levelOutline(true));
  for (const Ptr<Node>& part : {label_State->node, obj_Flag_HF, obj_FlagZZS}) part->setActive(false);
}

void FriendItem::showLastSeen() {
  constexpr int64_t justNow = 12 * kHour, longAgo = 14 * kDay;
  constexpr int onlineStyle = 14, longAgoStyle = 16, justNowStyle = 13, size = 20;
  const auto show = [this](const std::string& text, int style) {
    label_State->node->setActive(true);
    label_State->setText(text);
    UIUntils::setLabelEffect(label_State.get(), style, size);
  };
  label_State->node->setActive(false);
  const UserInfo& info = *userInfoBean->getUserInfo();
  if (type != FriendList::follows || PlayerFriends::isDeveloperAccount(info.userId)) return;
  const int64_t since = ServerTime::now() - info.last_login_time;
  if (info.isOnline() && since < justNow) return show(textOf(FriendText::online), onlineStyle);
  if (info.last_login_time > 0 && since > longAgo) return show(textOf(FriendText::seenLongAgo), longAgoStyle);
  if (since >= justNow) return;
  show("[ff3399]" + textOf(FriendText::seenJustNow), justNowStyle);
  label_State->setColour({});
}

void FriendItem::showVip(bool isVip) {
  bg_Normal->setActive(!isVip);
  bg_Vip->setActive(isVip);
  label_Vip->node->setActive(isVip);
  label_Vip->setText(PellixStatic::isSarftVerstion ? "会员" : "VIP");
  label_Lv->setEffectColour(levelOutline(isVip));
}

// Returns the icon for the first thing that can still be done at this player's restaurant today; null if there is none.
Node* FriendItem::hintToShow() const {
  const UserBean& own = *UserBean::own();
  const int helpsADay = VisitRules::helpsADay(*own.gameData);
  const int userId = userInfoBean->getUserId();
  if (own.gameData->handleStaffDailyTimes->getTimes() < helpsADay && own.help.staffHandledTime(userId) == 0)
    return obj_Handle_Heart.get();
  if (own.gameData->handleKitchenDailyTimes->getTimes() < helpsADay && own.help.kitchenHandledTime(userId) == 0)
    return obj_Handle_Coins.get();
  if (userInfoBean->couldRequestWorkk()) return obj_Handle_Work.get();
  return userInfoBean->couldBorrowStafff() ? obj_Handle_Borrow.get() : nullptr;
}

void FriendItem::refreshFlag() {
  const UserInfo& info = *userInfoBean->getUserInfo();
  obj_Flag_HF->setActive(userInfoBean->isFriend());
  obj_FlagZZS->setActive(!info.monthCardAvailable.empty() && info.monthCardAvailable[0]);
  obj_Follow->setActive(type != FriendList::nearby);
  obj_Distance->setActive(type == FriendList::nearby);
  if (type == FriendList::nearby) label_Distance->setText(distanceText(info.getDistance()));
  const Node* hint = type == FriendList::follows ? hintToShow() : nullptr;
  obj_HandleFlag->setActive(hint);
  for (const Ptr<Node>& sign : {obj_Handle_Heart, obj_Handle_Coins, obj_Handle_Work, obj_Handle_Borrow})
    sign->setActive(sign.get() == hint);
}

void FriendItem::uiUpdate() {
  if (!userInfoBean) return;  // null: an empty slot
  refreshFlag();
  imgNode->setImgNode(userInfoBean->getAvatar()->getImage(), userInfoBean->getUserInfo()->avatar_frame);
  const FriendInterface* screen = FriendInterface::getInstance();
  if (screen && screen->panelFollow->node->active())
    setEditorMode(temp && temp->isRefreshEditState && screen->panelFollow->isEditor);
}

// ---- taps

void FriendItem::setEditorMode(bool goalSwitch) {
  obj_DelFlag->setActive(goalSwitch);
  // The next card moves up, and the player wants to remove that one, too.
  touch(node.get()).series = goalSwitch ? "remove" : "";
}

void FriendItem::onEvent_but_ClickItem(Node* obj) {
  if (obj_DelFlag->active()) return onEvent_but_Del(obj);
  callBack(callInt, TAPPED);
  callBack(callObj, userInfoBean);
}

void FriendItem::onEvent_but_Del(Node*) { callBack(callInt, DELETED); }

}  // namespace game
