#include "staff/screen/state_panels.h"

#include <charconv>

#include "api/dispatch.h"
#include "api/family.h"
#include "api/staff.h"
#include "api/staff_work.h"
#include "api/visits.h"
#include "common/durations.h"
#include "defs/numbers/statics.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "model/beans/family/family.h"
#include "model/beans/tasks/jobs.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/family.h"
#include "player/timed_jobs.h"
#include "player/user_bean.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/scene/map_layer.h"
#include "staff/screen/staff_inteface.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/staff.h"
#include "text/names/trade.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

static void redrawStaffScreen(int) { StaffInteface::refreshShowStaff(); }

template <class Panel>
static Node* panelButton(Panel* panel, const std::string& path, void (Panel::*tapped)(Node*)) {
  Node* button = panel->node->child(path);
  touch(button).click.set(panel, tapped);
  SoundEventer::add_But_ClickSound(button);
  return button;
}

// ---- work at home

void lightJobFlag(const Node& flag, bool isCurrentJob) {
  flag.child<Sprite>("Ground")->setSprite(isCurrentJob ? "row_chosen" : "row_grey");
  auto* icon = flag.child<Sprite>("Icon");
  const std::string job = replaced(icon->sprite(), "_off", "");
  icon->setSprite(isCurrentJob ? job : job + "_off");
}

void Staff_State_Job::onCreate() {
  for (const char* name : {"Job_Cook0", "Job_Server1", "Job_Promo2", "Job_Rest3"}) {
    jobFlag.add(panelButton(this, name, &Staff_State_Job::onEvent_buttonChangeWorkType));
    UIUntils::setLabelEffect(jobFlag.last()->child<Label>("Label"), 4, 22);
  }
  obj_SelectRect = node->child("SelectRect");
}

void Staff_State_Job::setStaffFlag(const Ref<StaffBean>& staffBean, int workType) {
  if (!staffBean) return;
  obj_SelectRect->setActive(false);
  for (int i = 0; i < jobFlag.size(); ++i) {
    const bool isCurrentJob = targetWork[i] == workType;
    lightJobFlag(*jobFlag[i], isCurrentJob);
    if (isCurrentJob) targetWorkType = workType;
    if (workType != UserStaff::TYPE_REST || targetWork[i] != staffBean->getLastWorkType()) continue;
    obj_SelectRect->setActive(true);
    obj_SelectRect->setPosition({jobFlag[i]->position().x, 14.5f});
  }
}

// Returns the question to ask before the girl leaves her work; none if she can go at once. If she is cooking, `Posts`
// asks later whether to abandon the dish.
static std::optional<WorkText> questionBeforeLeaving(const StaffBean& girl) {
  if (UserBean::own()->girls.isTrainingStaff(girl.getUid())) return WorkText::stopTraining;
  if (std::ranges::count(MapLayer::worktypetrans, girl.getWorkTypeOnShow()) == 0) return WorkText::stopWork;
  return {};
}

void Staff_State_Job::onEvent_buttonChangeWorkType(Node* obj) {
  const int flag = jobFlag.indexOf(obj);
  if (flag < 0 || !StaffInteface::instance->seleStaff) return;
  const std::optional<WorkText> question = questionBeforeLeaving(*StaffInteface::instance->seleStaff);
  if (!question) return changeWork(flag);
  UIHelp::showTip_NoTitle(textOf(*question), Lan::but_yes, Lan::but_no,
                          ifConfirmed(this, [this, flag] { changeWork(flag); }));
}

void Staff_State_Job::changeWork(int i) {
  StaffInteface::changeWorkType(Ref<StaffBean>(StaffInteface::instance->seleStaff), targetWork[i]);
}

// ---- the countdown

void AwayPanel::onCreate() { label_RemainTime = node->child<Label>("PregressBg/Label"); }

void AwayPanel::showTimeUntil(int64_t end) {
  label_RemainTime->setText(UIUntils::timeText(std::max<int64_t>(end - ServerTime::now(), 0)));
}

void AwayPanel::showFinished() { label_RemainTime->setText(Lan::but_Finished); }

void Staff_State_Trail::uiUpdate() {
  if (StaffInteface::instance && StaffInteface::instance->seleStaff)
    label_RemainTime->setText(textOf(LabelText::yetToCome));
}

// ---- errands that bring something back

void ErrandPanel::onCreate() {
  AwayPanel::onCreate();
  player = node->child<UIDovPlayer>("Sprite/player");
  player->setShowRectLimit(78);
  but_Finish = panelButton(this, "But_Finish", &ErrandPanel::onEvent_but_Finish);
}

void ErrandPanel::showIcon(int type, int id) {
  UIUntils::initPlayerNode(player, type, id);
  player->setDepth(200);
}

void ErrandPanel::showErrand(Node* whileItLasts, std::optional<int64_t> end) {
  whileItLasts->setActive(bool(end));
  but_Finish->setActive(!end);
  if (end)
    showTimeUntil(*end);
  else
    showFinished();
}

// Asks the server only once for each girl: its reply shows the girl again, and she may still have no errand.
void ErrandPanel::requestWorkOnce() {
  if (askedAbout_ != staffBean->getUid()) {
    askedAbout_ = staffBean->getUid();
    NetSender::sendSyncStaffWork();
  }
}

// ---- exploring

static int priceOfHurrying(const ExploreSequence& run) {
  return FormulaHandle::get_NeedCrystal_ImPublity(run.getFinishTime() - ServerTime::now());
}

void Staff_State_Explore::onCreate() {
  ErrandPanel::onCreate();
  but_AddSpeed = panelButton(this, "Button", &Staff_State_Explore::onEvent_but_AddSpeed);
  label_NeedPrice = but_AddSpeed->child<Label>("Price");
}

void Staff_State_Explore::setStaffBean(const Ref<StaffBean>& staff) {
  staffBean = staff;
  showIcon(Statics::TYPE_STAFF, staff->def->Id);
  uiUpdate();
}

void Staff_State_Explore::uiUpdate() {
  if (!staffBean) return;
  const Ref<ExploreTask> job = UserBean::own()->jobs.getExploreTaskByStaffUid(staffBean->getUid());
  if (!job || job->isFinished()) return showErrand(but_AddSpeed.get(), {});
  showErrand(but_AddSpeed.get(), job->sequence->getFinishTime());
  label_NeedPrice->setText(std::to_string(priceOfHurrying(*job->sequence)));
}

void Staff_State_Explore::onEvent_but_AddSpeed(Node*) {
  const Ref<ExploreTask> job = UserBean::own()->jobs.getExploreTaskByStaffUid(staffBean->getUid());
  if (!job) return;
  const int price = priceOfHurrying(*job->sequence);
  if (UserBean::own()->getCrystals() < price) return UIHelp::showCrystalLassTip();
  const auto hurried = [panel = Ptr(this), girl = staffBean](int) {
    StaffInteface::refreshShowStaff();
    if (panel && panel->staffBean == girl) panel->onEvent_but_Finish(nullptr);
  };
  UIHelp::showTip_NoTitle(
      replaced(textOf(AreaText::finishAtOnce), "{0}", std::to_string(price)), Lan::but_yes, Lan::but_no,
      ifConfirmed([job, hurried] { NetSender::sendImmediatelyCompleteExplore(job->sequence, hurried); }));
}

void Staff_State_Explore::onEvent_but_Finish(Node*) {
  const Ref<ExploreSequence> run = UserBean::own()->getExploreSequence(staffBean->getUid());
  if (!run) {
    UIHelp::showToast(textOf(AreaText::catchingUp));
    return NetSender::sendSyncStaffWork();
  }
  const auto collected = [](int code) {
    if (code == Callback::SUCCESS) StaffInteface::refreshShowStaff();
  };
  NetSender::sendGetExploreReward(run, Explore::datas[run->placeId], collected, [](const Ref<Record>&) {});
}

// ---- take-out, and the family's kitchen

static void showWhyNotFinished(bool isUnderWay) {
  UIHelp::showToast(textOf(isUnderWay ? OrderText::isUnderWay : OrderText::isNotOnOrder));
}

static Ref<PomTakeoutOrderBean> deliveryOf(const StaffBean& girl) {
  return UserBean::own()->getTakeoutOrdersByStaffUId(girl.getUid());
}

void Staff_State_Order::onCreate() {
  ErrandPanel::onCreate();
  label_OrderSending = node->child<Label>("Label");
}

void Staff_State_Order::setStaffBean(const Ref<StaffBean>& staff) {
  staffBean = staff;
  showIcon(Statics::TYPE_STAFF, staff->getId());
  if (!deliveryOf(*staff)) requestWorkOnce();
  uiUpdate();
}

void Staff_State_Order::uiUpdate() {
  if (!staffBean) return;
  const Ref<PomTakeoutOrderBean> order = deliveryOf(*staffBean);
  showErrand(label_OrderSending->node.get(),
             order && !order->isFinish() ? std::optional(order->send_over) : std::nullopt);
}

void Staff_State_Order::onEvent_but_Finish(Node*) {
  const Ref<PomTakeoutOrderBean> order = deliveryOf(*staffBean);
  if (!order || !order->isFinish()) return showWhyNotFinished(bool(order));
  NetSender::sendTakeOut_FinishOrder(order, redrawStaffScreen);
}

static Ref<PomFamilyCookingSequence> familyBatchOf(const StaffBean& girl) {
  return UserBean::own()->gameData->familyBlock->getCookSeq(girl.getUid());
}

void Staff_State_FamilyCook::setStaffBean(const Ref<StaffBean>& staff) {
  staffBean = staff;
  const Ref<PomFamilyCookingSequence> batch = familyBatchOf(*staff);
  if (batch)
    showIcon(Statics::TYPE_STORAGE_DISH, batch->menuId);
  else
    requestWorkOnce();
  uiUpdate();
}

void Staff_State_FamilyCook::uiUpdate() {
  if (!staffBean) return;
  const Ref<PomFamilyCookingSequence> batch = familyBatchOf(*staffBean);
  const bool cooks = batch && ServerTime::now() < batch->overTime;
  showErrand(label_OrderSending->node.get(), cooks ? std::optional(batch->overTime) : std::nullopt);
}

void Staff_State_FamilyCook::onEvent_but_Finish(Node*) {
  const Ref<PomFamilyCookingSequence> batch = familyBatchOf(*staffBean);
  if (!batch || batch->overTime >= ServerTime::now()) return showWhyNotFinished(bool(batch));
  FamilyNetSender::send_Family_CookFinish(batch->familyId, batch, redrawStaffScreen);
}

// ---- girls who are with a friend, or come from one

void FriendPanel::onCreate() {
  AwayPanel::onCreate();
  imgNode = panelButton(this, "Sprite/HeadIcon", &FriendPanel::onEvent_ClickHead)->get<ImgNode>();
  panelButton(this, "Button", &FriendPanel::onEvent_but_Event);
}

void FriendPanel::showFriend(int userId, int64_t pictureTime, int size) {
  friendId = userId;
  PlayerHead::in(*imgNode).show(userId, pictureTime, size);
}

void FriendPanel::uiUpdate() { imgNode->node->setActive(friendId != 0); }

void FriendPanel::onEvent_ClickHead(Node*) {
  if (friendId != 0) NetSender::sendVisit(friendId, NetSender::VISIT_FOLLOW, 0, {}, false);
}

// ---- a girl who is borrowed from a friend

void Staff_State_Borrow::setStaffBean(const Ref<StaffBean>& staff) {
  staffBean = staff;
  friendId = 0;
  const std::string noted = staff->bean->getExtraInfo("userid");
  if (int lender = 0; std::from_chars(noted.data(), noted.data() + noted.size(), lender).ec == std::errc())
    showFriend(lender, UserBean::own()->friends.tryGetModifyAvatarTime(lender), Avatar::SIZE_SMALL);
  uiUpdate();
}

void Staff_State_Borrow::uiUpdate() {
  constexpr int64_t kLoan = kDay;
  FriendPanel::uiUpdate();
  if (staffBean) showTimeUntil(staffBean->bean->getBorrowTime() + kLoan);
}

void Staff_State_Borrow::onEvent_but_Event(Node*) { UIHelp::showStaffAssign(staffBean); }

// ---- a girl who works in a friend's restaurant

void PartTimePanel::setStaffBean(const Ref<StaffBean>& staff) {
  staffBean = staff;
  goalWork = nullptr;
  friendId = 0;
  label_RemainTime->setText("");
  for (const Ref<PomWork>& work : UserBean::own()->help.getWorkRequests())
    if (work->staff_uid == staff->getUid()) goalWork = work;
  if (goalWork)
    showFriend(goalWork->to_user_id, 0, Avatar::SIZE_MEDIUM);
  else
    UIHelp::showToast("没有找到打工数据");
  uiUpdate();
}

void Staff_State_RequestWork::onCreate() {
  FriendPanel::onCreate();
  but_Center = node->child("Button");
}

void Staff_State_RequestWork::uiUpdate() {
  FriendPanel::uiUpdate();
  if (!goalWork) return;
  const int64_t end = goalWork->createTime + PellixStatic::WORK_OVER_TIME_REQUEST;
  const bool hasLapsed = end <= ServerTime::now();
  label_RemainTime->node->setActive(!hasLapsed);
  showTimeUntil(end);
  if (hasLapsed && !isAutoFinish) {
    isAutoFinish = true;
    onEvent_but_Event(nullptr);
  }
}

void Staff_State_RequestWork::onEvent_but_Event(Node*) {
  const int64_t uid = staffBean->getUid();
  const Ref<PomWork> work = UserBean::own()->help.getWorkBeansByStaffUid(uid);
  if (!work) return;
  NetSender::send_doWork_Centle(uid, work->to_user_id, [](int) { StaffInteface::refreshShowStaff(); });
}

void Staff_State_Working::onCreate() {
  FriendPanel::onCreate();
  label_Working = node->child<Label>("Label");
  but_Finish = node->child("Button");
  but_Finish->setActive(false);
}

void Staff_State_Working::uiUpdate() {
  FriendPanel::uiUpdate();
  if (!goalWork) return;
  const int64_t end = goalWork->agree_time + PellixStatic::WORK_ING_TIME;
  const bool works = ServerTime::now() < end;
  label_Working->node->setActive(works);
  if (works)
    showTimeUntil(end);
  else
    showFinished();
}

}  // namespace game
