#include "community/friends/lists/invite_panel.h"

#include "api/main_screen.h"
#include "api/visits.h"
#include "common/installation.h"
#include "community/friends/friend_requests.h"
#include "defs/rules/friends.h"
#include "defs/rules/uids.h"
#include "defs/server_time.h"
#include "device/jni_handler.h"
#include "model/beans/people/user.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/promo_code.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr const char *kInviteFirst = "先邀请好友", *kLevelTooLow = "未达到领取等级";

template <class Owner>
static PellixButton* addNamedButton(Owner* owner, Node* parent, const char* name, BUTTON_SIZE size,
                                    const std::string& text, int x, int y, void (Owner::*onClick)(Node*)) {
  auto* button = PellixButton::addButton(parent, size, BUTTON_COLOR::YELLOR, text, x, y,
                                         [owner, onClick](Node* clicked) { (owner->*onClick)(clicked); });
  button->node->name = name;
  return button;
}

// ---- the player's own code and the inviter's

static const std::string& usedInviteCode() { return UserBean::own()->getUserData()->used_promo_code; }

static bool showIfTooLateForCode() {
  const bool isTooLate = UserBean::own()->getRestaurantLevel() > PellixStatic::VISITCODE_LIMIT;
  if (isTooLate) UIHelp::showToast(filled(textOf(FriendText::levelIsAbove), PellixStatic::VISITCODE_LIMIT));
  return isTooLate;
}

// Explains why a code was refused. A code from the other kind of server never works.
static void showWhyCodeFailed(const std::string& code) {
  const bool isOfficial = PromoCodeGenV2::getUserIdFromInviteCode(code) < Uids::firstPlayerOfTheStores;
  if (isOfficial == (UserBean::own()->getUserId() < Uids::firstPlayerOfTheStores))
    return UIHelp::showToast("验证码验证失败，请检查~");
  UIHelp::showTip_NoTitle(filled("好友验证码验证失败，请重新输入，邀请您填写的好友目前在{0}"
                                 "，官服（官方渠道下载）和渠道服（其他各大应用商店下载）不互通，请知悉。",
                                 isOfficial ? "官服" : "渠道服"),
                          Lan::but_yes, {}, {});
}

void Friend_Panel_Visit::onCreate() {
  using Page = Friend_Panel_Visit;
  FriendPage::onCreate();
  AdaptiveUI::adjustAdapter(node->child("Sprite"), AdaptiveType::TYPE_LEFT);
  friendItem = PrefabLoader::getPrefab("Friend/InvitFriendItem");
  shareBut =
      addNamedButton(this, obj_mycode.get(), "Share", BUTTON_SIZE::NORMAL, "分享", 0, 77, &Page::onEvent_but_Share);
  getVivide = addNamedButton(this, obj_othercode.get(), "Use", BUTTON_SIZE::NORMAL, Lan::but_getReward, 0, -133,
                             &Page::onEvent_but_UseVivide);
  init_inviteCode();
}

void Friend_Panel_Visit::onStart() {
  FriendPage::onStart();
  label_MyCode->setText(UserBean::own()->getPromoCode());
}

void Friend_Panel_Visit::init_inviteCode() {
  label_FriendCode->setText(usedInviteCode());
  sendGetPromoName(usedInviteCode());
}

void Friend_Panel_Visit::sendGetPromoName(const std::string& code) {
  const int userId = PromoCodeGenV2::getUserIdFromInviteCode(code);
  if (userId < 1) return;
  NetSender::sendGetUserInfos(userId, [page = Ptr(this)](const UserInfoList& found) {
    if (page && !found.empty()) page->showInviter(found.first());
  });
}

void Friend_Panel_Visit::showInviter(const Ref<UserInfo>& inviter) {
  userInfo = inviter;
  label_FriendName->node->setActive(true);
  label_FriendName->setText(inviter->nick_name);
  getVivide->node->setActive(usedInviteCode().empty());
  getVivide->node->setPosition({0, -166});
}

void Friend_Panel_Visit::onEvent_enterFriendCode(Node*) {
  constexpr int longest = 10;
  if (!usedInviteCode().empty() || showIfTooLateForCode()) return;
  JniHandler::getInstance()->editField("", longest, [page = Ptr(this)](const std::string& code) {
    if (!page) return;
    page->userInfo = nullptr;  // it held the owner of the previous code
    page->label_FriendName->node->setActive(false);
    page->label_FriendCode->setText(code);
    page->sendGetPromoName(code);
  });
}

void Friend_Panel_Visit::onEvent_but_UseVivide(Node*) {
  const std::string code = label_FriendCode->text();
  if (showIfTooLateForCode()) return;
  if (code.empty()) return UIHelp::showToast(textOf(FriendText::enterCode));
  NetSender::sendUsePromoCode(code, [page = Ptr(this), code](int outcome) {
    if (outcome != Callback::SUCCESS) return showWhyCodeFailed(code);
    if (!page) return;
    page->getVivide->node->setActive(false);
    if (page->userInfo) UserBean::own()->friends.addFollow(page->userInfo);
  });
}

void Friend_Panel_Visit::onEvent_but_Share(Node*) {
  MainScreen::setInviteCode(label_MyCode->text());
  UIHelp::removeAllNotification(true);
  UIHelp::showTakePhoto();
}

void Friend_Panel_Visit::onEvent_but_getReward(Node*) { UIHelp::showInviteDialog(); }

// The slots are always the same, so their rows stay and only show what is new.
void Friend_Panel_Visit::initData() {
  Label_VisitCount->setText(filled(textOf(FriendText::invitedSoFar), UserBean::own()->getUserData()->promo_times));
  if (!grid->getDataList().empty()) return grid->refreshItemsData();
  const auto slots = entriesFor<Friend_Panel_VisitItem_Data>(Invite::datas, [](auto&, auto&) {});
  grid->setListData(slots, friendItem.get(), GRID_TYPE_READLOAD, true);
}

// ---- one slot

void Friend_Panel_VisitItem::onCreate() {
  using Slot = Friend_Panel_VisitItem;
  constexpr int aside = 65, rewards = -136, buttons = -240;
  constexpr float rewardScale = 0.9f;
  obj_FriendItem = PrefabLoader::add<FriendItem>(node.get(), "Friend/FriendItem", 0, 85);
  obj_FriendItem->initWidget();
  rewardItem1 = PrefabLoader::add<RewardItem_Count>(node.get(), "Tip/RewardItem_Count", -aside, rewards);
  rewardItem2 = PrefabLoader::add<RewardItem_Count>(node.get(), "Tip/RewardItem_Count", aside, rewards);
  for (const Ptr<RewardItem_Count>& reward : {rewardItem1, rewardItem2}) reward->node->setScale(rewardScale);
  const auto add = [this](const char* name, const std::string& text, int x, void (Slot::*onClick)(Node*)) {
    return addNamedButton(this, node.get(), name, BUTTON_SIZE::SMALL104, text, x, buttons, onClick);
  };
  button_Reward0 = add("Claim0", Lan::but_getReward, -aside, &Slot::onEvent_getReward0);
  button_Reward1 = add("Claim1", Lan::but_getReward, aside, &Slot::onEvent_getReward1);
  button_Del = add("Clear", Lan::delect, 0, &Slot::onEvent_Del);
}

void Friend_Panel_VisitItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<Friend_Panel_VisitItem_Data>();
  index = temp->id;
  const List<Ref<PomInvite>> taken = UserBean::own()->friends.pomInvites;
  invitBean = temp->pomInvite = index < taken.size() ? taken[index] : nullptr;
  setInvitBean();
  setRewardShow();
}

void Friend_Panel_VisitItem::setInvitBean() {
  obj_FriendItem->setCallInt({});
  if (!isTaken()) return obj_FriendItem->setUserInfoBean(nullptr, FriendList::invited);
  const auto info = make<UserInfo>();
  info->userId = invitBean->inviteUserId;
  NetSender::takeNews(*info, *invitBean);
  obj_FriendItem->setUserInfoBean(UserBean::own()->friends.takeProfile(NetSender::bestKnown(info)),
                                  FriendList::invited);
  obj_FriendItem->setCallInt([id = info->userId](int) { NetSender::sendVisit(id, FriendList::invited, 0, {}, false); });
}

bool Friend_Panel_VisitItem::hasLevelFor(int rewardIndex) const {
  return UserBean::getRestaurantLevel(invitBean->exp2) >= invitDef->levelFor(rewardIndex);
}

bool Friend_Panel_VisitItem::showReward(int rewardIndex, RewardItem_Count& cell, PellixButton& button) {
  const bool isClaimed = invitBean && invitBean->rewarded(rewardIndex);
  const bool isDue = isTaken() && !isClaimed && hasLevelFor(rewardIndex);
  const Ref<RewardBean> reward = opensMarketPlace(index, rewardIndex)
                                     ? make<RewardBean>(RewardItem_Count::TYPE_ANYTHING, 0, 1)
                                     : invitDef->reward(rewardIndex);
  cell.node->setActive(bool(reward));
  if (reward) {
    cell.setReward(reward, {});
    cell.setGray(!isDue);
  }
  button.setText(isDue ? Lan::but_getReward : Lan::but_noFinish);
  ButtonState& claim = ButtonState::of(button.node);
  if (isDue)
    claim.claim();
  else if (isClaimed)
    claim.taken(Lan::but_getRewarded);
  else
    claim.flat(isTaken() ? kLevelTooLow : kInviteFirst);
  return isDue;
}

void Friend_Panel_VisitItem::setRewardShow() {
  invitDef = Invite::datas[index];
  label_Reward0Desc->setText(textOf(FriendText::firstReward));
  label_Reward1Desc->setText(std::to_string(invitDef->FriendLv2) + textOf(FriendText::levelReward));
  isCouldgetReward0 = showReward(0, *rewardItem1, *button_Reward0);
  isCouldgetReward1 = showReward(1, *rewardItem2, *button_Reward1);
  refreshButton();
}

bool Friend_Panel_VisitItem::isCouldDelect() const {
  return isTaken() && !isCouldgetReward0 && !isCouldgetReward1 &&
         ServerTime::now() - invitBean->createTime >= kInvitationKeepsItsSlot;
}

void Friend_Panel_VisitItem::refreshButton() {
  const bool mayClear = isCouldDelect();
  button_Del->node->setActive(mayClear);
  button_Reward0->node->setActive(!mayClear);
  button_Reward1->node->setActive(!mayClear);
}

void Friend_Panel_VisitItem::onEvent_getReward0(Node*) { sendGetReward(0); }

void Friend_Panel_VisitItem::onEvent_getReward1(Node*) { sendGetReward(1); }

void Friend_Panel_VisitItem::sendGetReward(int rewardIndex) {
  if (!isTaken()) return UIHelp::showToast(kInviteFirst);
  if (invitBean->rewarded(rewardIndex)) return UIHelp::showToast("该奖励已经领取过了");
  if (!hasLevelFor(rewardIndex)) return UIHelp::showToast(kLevelTooLow);
  NetSender::sendFriend_InvitGetReward(invitBean, index, rewardIndex, {});
}

void Friend_Panel_VisitItem::onEvent_Del(Node*) {
  if (!isTaken()) return;
  UIHelp::showTip_NoTitle("重新邀请的好友将从第一个空位开始填充，已经领取的奖励无法再次领取。", Lan::but_confirm,
                          Lan::but_contle,
                          ifConfirmed([id = invitBean->inviteUserId] { NetSender::sendFriend_DelVisior(id, {}); }));
}

// ---- the rewards of all slots

InviteDialogInterface* UIHelp::showInviteDialog() { return open<InviteDialogInterface>("Friend/InviteDialog"); }

void InviteDialogInterface::onCreate() {
  setShowAnim(true);
  addCloseButton(432, 332);
}

void InviteDialogInterface::initList() {
  grid->clear();
  for (const Ref<InviteBean>& slot : Invite::datas) {
    Node* row = addChild(grid->node.get(), item.get());
    row->setActive(true);
    row->get<InviteDialogItem>()->setInviteBean(slot);
  }
  grid->repositionNow();
}

void InviteDialogItem::setInviteBean(const Ref<InviteBean>& bean) {
  constexpr int first = 190, apart = 100;
  label_Tip->setText(bean->Description);
  int shown = 0;
  for (const Ref<RewardBean>& reward : {bean->reward1, bean->reward2}) {
    if (!reward) continue;
    auto* cell = PrefabLoader::add<RewardItem_Count>(node.get(), "Tip/RewardItem_Count", first + apart * shown++, 0);
    cell->node->setScale(0.7f);
    cell->setReward(reward, {});
  }
}

}  // namespace game
