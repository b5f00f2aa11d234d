/*
 * Shows the chests that activity points open, claims them, and lists their contents in a dialog.
 * Each panel compares the current points with those of its last refresh and sets up its chests
 * again only if they differ or the refresh is forced. A chest keeps a copy of the points, from
 * which it derives its picture, its light and what a tap does. Opened chests are known by their
 * ids in the player's task block, so after a claim the panel must be forced: the points alone
 * don't show the change.
 */
#include "tasks/window/task_chests.h"

#include "tasks/requests/task_requests.h"
#include "tasks/window/task_window.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

using namespace GoalScreens;
using Chests = Task_Daily_VitalityDef;

static bool isChestOpened(const Task_Daily_VitalityBean& chest) {
  // The ids of opened daily and weekly chests are in this one list.
  return ownTasks().clearActiveTaskIds.contains(chest.ID);
}

// The points come as a function, so that they are read only after the check for a player. With
// chests at 20, 50 and 100, 60 points and the first one opened, the result is 1.
static int chestsReady(const Rows<Task_Daily_VitalityBean>& chests, int (*points)(const GameDataTaskBlock&)) {
  if (!UserBean::own()) return 0;
  const int reached = points(ownTasks());
  return countWith(chests, [=](auto& chest) { return chest.MonitorValue <= reached && !isChestOpened(chest); });
}

int TaskDailyReward::isCouldGetReward() { return chestsReady(Chests::dailyDatas, GoalRules::pointsOfTheDay); }
int TaskWeekReward::isCouldGetReward() { return chestsReady(Chests::weekDatas, GoalRules::pointsOfTheWeek); }
int Tasks::countDailyChests() { return TaskDailyReward::isCouldGetReward(); }

// ---- one chest

void TaskChestItem::onCreate() {
  catPlayer = node->child<UIDovPlayer>("player");
  light = node->child("Light");
  touch(node.get()).click.add(this, &TaskChestItem::onEvent_clickItem);
}

void TaskChestItem::showChest(const Ref<Task_Daily_VitalityBean>& chest) {
  def = chest;
  catPlayer->setText("Null");
  catPlayer->setShowRectLimit(70);
  refreshState();
}

void TaskChestItem::refreshState() {
  constexpr int dailyChests = 1, weeklyChests = 2, opened = 3;  // two actions of the picture, and a frame of both
  if (!catPlayer) return;
  light->setActive(isReached() && !isChestOpened(*def));
  // The action tells daily from weekly chests. The frame is the chest's place in its list while it
  // is closed, and 3 once it is opened.
  catPlayer->setActionFrame(isWeekly() ? weeklyChests : dailyChests,
                            isReached() && isChestOpened(*def) ? opened : index);
  catPlayer->setDepth(110);
}

// Refreshes a panel, or lets it do so when its page is shown again: new chests can't be filled while it is hidden.
static void refreshPanel(TaskPointsPanel* panel) {
  // A panel that was never created has nothing to refresh. For a hidden one, -1 differs from any
  // count of points from 0 up, so takesChange lets its next refresh through.
  if (!panel) return;
  if (panel->node->activeInScene())
    panel->refreshProgress(true);
  else
    panel->lastCurActiveNum = -1;
}

static void refreshChests(bool weekly) {
  if (weekly)
    refreshPanel(TaskWeekReward::instance.get());
  else
    refreshPanel(TaskDailyReward::instance.get());
}

void TaskChestItem::onEvent_clickItem(Node*) {
  if (isReached() && !isChestOpened(*def))
    return NetSender::sendTask_getActiveReward(def->ID, [weekly = isWeekly()](int) {
      refreshChests(weekly);
      if (TaskInteface* window = TaskInteface::getInstance()) window->refreshTaskIconTip();
    });
  showReward();
  if (isReached()) refreshChests(isWeekly());  // last, because a new chest replaces this one
}

void TaskChestItem::showReward() const {
  UIHelp::showTaskRewardDialog(isWeekly() ? TaskRewardDialog::WEEKLY : TaskRewardDialog::DAILY);
}

void TaskDailyRewardItem::setNowActive(int value, int place) {
  // The points and the index must be set before the chest is shown, because refreshState reads
  // both.
  curActiveNum = value;
  index = place;
  setRewardBean(Chests::dailyDatas[index]);
}

void TaskWeekRewardItem::setNowActive(int value) {
  curActiveNum = value;
  const auto& chests = Chests::weekDatas;
  // Picks the first chest that is out of reach or still closed. With chests at 100, 200 and 300,
  // the first one opened and 150 points, it is the one at 200. If all are reached and opened, the
  // last one stays. The list must not be empty, which refreshProgress checks beforehand.
  const int next = firstIndexWith(chests, [=](auto& one) { return value < one.MonitorValue || !isChestOpened(one); });
  const int shown = next < 0 ? chests.size() - 1 : next;
  setRewardBean(chests[shown], shown);
}

void TaskWeekRewardItem::setRewardBean(const Ref<Task_Daily_VitalityBean>& chest, int place) {
  index = place;
  showChest(chest);
}

// ---- the panels

bool TaskPointsPanel::takesChange(int points, bool isForced) {
  // The current points are stored even if nothing changed, since the callers print them
  // afterwards.
  curActiveNum = points;
  if (lastCurActiveNum == points && !isForced) return false;
  lastCurActiveNum = points;
  return true;
}

void TaskDailyReward::onCreate() {
  instance = this;
  label_Avtive = node->child<Label>("Active/Value");
  progress = node->child<UIProgressNormal>("ExpBar");
  obj_DailyRewards = node->child("DailyRewards");
  dailyItem = node->child("TaskDailyItem");
  dailyItem->setActive(false);
}

void TaskDailyReward::refreshProgress(bool isForceUpdate) {
  if (Chests::dailyDatas.empty()) return node->setActive(false);
  // The last chest sets the full length of the bar, so the rows must be in ascending order of
  // points.
  maxActive = Chests::dailyDatas.last()->MonitorValue;
  if (takesChange(GoalRules::pointsOfTheDay(ownTasks()), isForceUpdate)) initRewards(curActiveNum);
  progress->setValue(float(curActiveNum) / float(maxActive));
  progress->showText("0");
  label_Avtive->setText(std::to_string(curActiveNum));
}

void TaskDailyReward::initRewards(int points) {
  constexpr float barWidth = 580;
  const auto& chests = Chests::dailyDatas;
  // The old chests go first, otherwise each change of the points would add another set on top of
  // them.
  PlatformTools::clearChildImmediate(obj_DailyRewards.get(), true);
  for (int i = 0; i < chests.size(); ++i) {
    auto* item = addChild(obj_DailyRewards.get(), dailyItem.get())->get<TaskDailyRewardItem>();
    item->node->setActive(true);
    item->setNowActive(points, i);
    item->setValueShow(std::to_string(chests[i]->MonitorValue));
    // A chest stands where the bar will be when its points are reached: 50 of 125 gives 0.4 * 580
    // = 232.
    item->node->setPosition({float(chests[i]->MonitorValue) / float(chests.last()->MonitorValue) * barWidth, 0});
  }
}

void TaskWeekReward::onCreate() {
  instance = this;
  label_Tip = node->child<Label>("Tip");
  rewardItem = node->child<TaskWeekRewardItem>("TaskWeekItem");
}

void TaskWeekReward::refreshProgress(bool isForceUpdate) {
  if (Chests::weekDatas.empty()) return node->setActive(false);
  // The target is that of the first closed chest, even if it is already reached, so the text can
  // read "250/200" until that chest is claimed. It is worked out before takesChange because it
  // also depends on which chests are opened.
  const auto next = firstRow(Chests::weekDatas, [](auto& chest) { return !isChestOpened(chest); });
  maxActive = (next ? next : Chests::weekDatas.last())->MonitorValue;
  if (takesChange(GoalRules::pointsOfTheWeek(ownTasks()), isForceUpdate)) rewardItem->setNowActive(curActiveNum);
  label_Tip->setText(std::to_string(curActiveNum) + "/" + std::to_string(maxActive));
}

// ---- the dialog with the contents of all chests

TaskRewardDialog* UIHelp::showTaskRewardDialog(int type) {
  auto* dialog = open<TaskRewardDialog>("Task/TaskRewardDialog");
  // setType fills the grid that onCreate looks up, so it can only follow the opening.
  if (dialog) dialog->setType(type);
  return dialog;
}

void TaskRewardDialog::onCreate() {
  setShowAnim(true);
  scrollView = node->child<ScrollView>("Scroll View");
  grid = node->child<Grid>("Scroll View/Grid");
  obj_Item = node->child("Item");
  obj_Item->setActive(false);
  const ClickCallback close = clickOf(this, &TaskRewardDialog::closeDialog);
  PellixButtonClose::addButton(node.get(), 290, 325, close);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -292, close);
}

void TaskRewardDialog::setType(int type) {
  // Any other type leaves the dialog without rows.
  if (type != DAILY && type != WEEKLY) return;
  for (const auto& chest : type == DAILY ? Chests::dailyDatas : Chests::weekDatas) {
    Node* row = addChild(grid->node.get(), obj_Item.get());
    row->setActive(true);
    row->get<TaskRewardDialogItem>()->setDef(type, chest);
  }
  // The rows get their places before the scroll view is reset, so that it starts from the finished
  // list.
  grid->layout();
  scrollView->reset();
}

void TaskRewardDialogItem::onStart() { CTUTools::tofan(node.get()); }

void TaskRewardDialogItem::setDef(int type, const Ref<Task_Daily_VitalityBean>& defBean) {
  const std::string when = type == TaskRewardDialog::DAILY ? "[434343]日活跃度达到" : "[434343]周活跃度达到";
  label_Title->setText(when + std::to_string(defBean->MonitorValue) + "领取奖励");
  // Cells run to the right in steps of 136, so the third one is at -206 + 272 = 66.
  for (int i = 0; i < defBean->rewardList.size(); ++i)
    addRewardCell(node.get(), -206 + 136 * i, -15)->setReward(defBean->rewardList[i], {});
}

}  // namespace game
