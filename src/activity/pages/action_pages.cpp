#include "activity/pages/action_pages.h"

#include "activity/trees/tree_parts.h"
#include "activity/window/activity_requests.h"
#include "activity/window/activity_window.h"
#include "api/feedback.h"
#include "api/help.h"
#include "api/pop_ups.h"
#include "api/progress.h"
#include "api/settings.h"
#include "common/loom.h"
#include "defs/numbers/monitors.h"
#include "device/jni_handler.h"
#include "engine/host/host_app.h"
#include "engine/host/settings.h"
#include "engine/touch/touch.h"
#include "model/beans/people/user.h"
#include "model/beans/server.h"
#include "player/user_bean.h"
#include "protocol/account.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- the page for one action

static std::pair<std::string, BUTTON_COLOR> buttonFor(int monitorType) {
  using namespace Monitor;
  switch (monitorType) {
    case inviteCodesUsed:
    case friendsInvited:
    case drawsFromPool: return {Lan::toGo, BUTTON_COLOR::NEW};
    case groupJoined: return {Lan::addGrounp, BUTTON_COLOR::YELLOR};
    case gameRated: return {Lan::rate, BUTTON_COLOR::YELLOR};
    case followedInChat: return {Lan::toCopyFollow, BUTTON_COLOR::YELLOR};
    case followedOnBlog: return {Lan::toFollow, BUTTON_COLOR::YELLOR};
    case supportAdded: return {Lan::addQQ, BUTTON_COLOR::YELLOR};
    case phoneBound: return {textOf(PhoneText::bind), BUTTON_COLOR::YELLOR};
    default: return {Lan::but_getReward, BUTTON_COLOR::GRAY};
  }
}

void Mode_FristRechage::onCreate() {
  ActivityPage::onCreate();
  label_HavedTitle = node->child<Label>("HavedTitle");
  havedGrid = raiseList("Scroll View/HavedGrid");
  rewardItem = PrefabLoader::getPrefab("Tip/RewardItem_Count");
  obj_LockReward = node->child("Rewared");
}

void Mode_FristRechage::setData(const Ref<PomActive>& activity) {
  ActivityPage::setData(activity);
  if (!isAddBut) {
    isAddBut = true;
    addButtons();
  }
  refreshShow();
}

void Mode_FristRechage::addButtons() {
  const auto add = [this](const std::string& caption, BUTTON_COLOR colour, int x, int y, auto tap) {
    return PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, colour, caption, x, y,
                                   [this, tap](Node* clicked) { (this->*tap)(clicked); });
  };
  const bool onlyLeadsOn = pomActive->activeType == PomActive::ACTIVE_TYPE_8;
  const bool hidesRewards = onlyLeadsOn || pomActive->getFirstMonitType() == Monitor::supportAdded;
  obj_LockReward->setActive(false);
  if (onlyLeadsOn) {
    but_Rechange = add(Lan::toGo, BUTTON_COLOR::NEW, 268, -309, &Mode_FristRechage::onEvent_but_ToGo);
  } else {
    const auto [caption, colour] = buttonFor(pomActive->getFirstMonitType());
    const int y = hidesRewards ? -309 : -180;
    but_Rechange = add(caption, colour, 270, y, &Mode_FristRechage::onEvent_but_rechange);
    but_getReward = add(Lan::but_getReward, BUTTON_COLOR::YELLOR, 270, y, &Mode_FristRechage::onEvent_but_getReward);
    ButtonState::of(but_getReward).claim();
    initActivePropsList();
  }
  if (hidesRewards) havedGrid->getScrollPanel()->setActive(false);
}

void Mode_FristRechage::initActivePropsList() {
  havedGrid->node->setActive(bool(firstRow()));
  if (firstRow()) label_HavedTitle->setText(firstRow()->reward_desc);
  listRewardCells(*havedGrid, allRewards(), rewardItem, true);
  refreshShow();
}

void Mode_FristRechage::showStage() {
  const bool isClaimed = pomActive->isRewarded();
  const bool isDone = !isClaimed && pomActive->isCouldGetReward();
  but_Rechange->node->setActive(!isClaimed && !isDone);
  if (but_getReward) but_getReward->node->setActive(isDone);
  obj_LockReward->setActive(isClaimed);
}

void Mode_FristRechage::refreshShow() {
  if (pomActive->activeType == PomActive::ACTIVE_TYPE_7) showStage();
  if (ActivityInterface::isInActivePreTime(pomActive, false)) {
    for (const Ptr<PellixButton>& button : {but_Rechange, but_getReward})
      if (button) showNotBegun(*button);
  } else if (pomActive->getFirstMonitType() == Monitor::phoneBound) {
    showStage();
  }
}

void Mode_FristRechage::onFrame() {
  ActivityPage::onFrame();
  if (pomActive && isRefreshDue(itemDelay, itemMaxLoop)) refreshShow();
}

void Mode_FristRechage::onEvent_but_rechange(Node*) {
  using namespace Monitor;
  constexpr int toInvitations = 172, toPhoneBinding = 193, toEventsPool = 23;
  if (isAnnounced()) return;
  JniHandler& host = *JniHandler::getInstance();
  switch (pomActive->getFirstMonitType()) {
    case inviteCodesUsed:
    case friendsInvited: return MonitorJumper::jump_ToID(toInvitations);
    case phoneBound: return MonitorJumper::jump_ToID(toPhoneBinding);
    case drawsFromPool: return MonitorJumper::jump_ToID(toEventsPool);
    case groupJoined: return joinAnyGroup();
    case supportAdded: return host.joinQQServer(pomActive->qqNo);
    case gameRated: exceteMonitor(); return host.openStoreForRating();
    case followedInChat: exceteMonitor(); return host.followOfficialWeixin(setting("official_chat_name", "绒铃纪事"));
    case followedOnBlog: exceteMonitor(); return host.followOfficialWeibo(setting("official_blog_id"));
  }
}

static bool hasChatNumber() { return UserBean::own()->getUserData()->qq.size() > 4; }

void Mode_FristRechage::joinAnyGroup() {
  const Ref<QQGroupBean> group = randomRow(UserBean::own()->groups);
  if (!group) return UIHelp::showToast("无可用的qq群");
  if (hasChatNumber()) return joinQQGroup(group);
  UIHelp::showToast(Lan::qqTip);
  Settings::editProfile([page = Ptr(this), group](int) {
    if (!hasChatNumber()) return UIHelp::showToast(Lan::qqTip2);
    if (page) page->joinQQGroup(group);
  });
}

void Mode_FristRechage::joinQQGroup(const Ref<QQGroupBean>& group) {
  if (isAnnounced()) return;
  exceteMonitor();
  JniHandler::getInstance()->joinQQGroup(group->number, group->groupKeyAndroid);
}

void Mode_FristRechage::exceteMonitor() {
  using namespace Monitor;
  constexpr int timeToDoIt = 30'000;
  UIHelp::hideLoading();
  const int action = pomActive->getFirstMonitType();
  if (action != groupJoined && action != gameRated && action != followedInChat && action != followedOnBlog) return;
  PellixRunnable::postRunnableDelay(
      [action, player = UserBean::own()] {
        if (player == UserBean::own()) NetSender::reportAction(action);
      },
      timeToDoIt);
}

void Mode_FristRechage::onEvent_but_getReward(Node*) {
  static constexpr int happyMoments[] = {1, 143, 144};  // actions after which the player may be asked for a rating
  if (isAnnounced()) return;
  const auto refresh = [page = Ptr(this)](int) {
    if (page) page->setData(page->pomActive);
  };
  const auto askForRating = [action = pomActive->getFirstMonitType()](int) {
    if (std::ranges::count(happyMoments, action) > 0) JniHandler::getInstance()->rateTo5Star();
  };
  const auto announce = [=](const RewardList& rewards) { UIHelp::showReward(rewards, askForRating, ""); };
  NetSender::send_Activity_GetActiveReward(pomActive, firstRow(), refresh, announce, 1);
}

void Mode_FristRechage::onEvent_but_ToGo(Node*) {
  if (isAnnounced()) return;
  const Ref<PomActive> activity = pomActive;  // the page is destroyed with its window
  if (activity->jumpMonitor == -1 || activity->toUrl.size() > 1) {
    openBrowser(activity->toUrl);
    return;
  }
  UIHelp::removeAllNotification(true);
  MonitorJumper::jump_ToID(activity->jumpMonitor, activity);
}

// ---- the page for an account in another game

void Mode_Link::onStart() {
  touch(gobut.get()).click.add(this, &Mode_Link::onclickgo);
  touch(bangbut.get()).click.add(this, &Mode_Link::onclickbang);
  lingbut0->addEventMethod([this](Node* clicked) { onclickling0(clicked); });
  lingbut1->addEventMethod([this](Node* clicked) { onclickling1(clicked); });
}

void Mode_Link::setData(const Ref<PomActive>& activity) {
  ActivityPage::setData(activity);
  label_Time->setText(activityTimeText(*pomActive));
  showLink(false, "~", "~");
  NetSender::sendGetLink([page = Ptr(this)](const Ref<X10115Response>& link) {
    if (page) page->showLink(true, link->pomvaleInvite, std::to_string(link->level));
  });
  showClaim(*lingbut0, 0);
  showClaim(*lingbut1, 1);
}

void Mode_Link::showLink(bool isLinked, const std::string& name, const std::string& level) {
  malabel->setText(name);
  lvlabel->setText(level);
  gobut->setActive(!isLinked);
  bangbut->setActive(!isLinked);
  banglenode->setActive(isLinked);
}

void Mode_Link::showClaim(PellixButton& button, int row) {
  const auto reward = row < pomActive->rewardList.size() ? pomActive->rewardList[row] : nullptr;
  button.node->setActive(reward && !reward->rewarded);
  const bool isReached = reward && reward->isCouldGetReward(pomActive);
  button.setText(isReached ? Lan::but_getReward : Lan::lvLass2);
  if (isReached)
    ButtonState::of(button.node).claim();
  else
    ButtonState::of(button.node).flat(Lan::lvLass2);
}

callbackInt Mode_Link::thenRefresh() {
  return [page = Ptr(this)](int) {
    if (page) page->setData(page->pomActive);
  };
}

void Mode_Link::onclickgo(Node*) { openBrowser(pomActive->toUrl); }

void Mode_Link::onclickbang(Node*) {
  JniHandler::getInstance()->showInput("", "", 10, [page = Ptr(this)](const std::string& code) {
    if (page) page->bind(code);
  });
}

void Mode_Link::bind(const std::string& code) {
  NetSender::sendBindLink(code, pomActive, thenRefresh(), [page = Ptr(this)](const Ref<X10114Response>& link) {
    if (page) page->showLink(true, link->pvNickname, std::to_string(link->level));
  });
}

void Mode_Link::claim(int row) {
  if (!pomActive->rewardList[row]->isCouldGetReward(pomActive)) return UIHelp::showToast(Lan::lvLass2);
  NetSender::send_Activity_GetActiveReward(pomActive, pomActive->rewardList[row], thenRefresh(), {}, 1);
}

}  // namespace game
