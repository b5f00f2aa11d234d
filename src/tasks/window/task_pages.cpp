/*
 * Runs the pages of the task window and the strips on which their rewards are claimed. A strip is
 * given its task by a setter, then checks in every frame whether the reward can be claimed and
 * sets its button accordingly. A claim goes to the server, and the reply moves the window on to
 * the next task or removes the icon of the page. Replies can arrive after the window has closed or
 * changed its page, so the callbacks look up the window again and carry copies of the ids.
 */
#include "tasks/window/task_pages.h"

#include "api/story.h"
#include "defs/server_time.h"
#include "model/beans/tasks/goals.h"
#include "tasks/requests/task_requests.h"
#include "tasks/window/task_rows.h"
#include "tasks/window/task_window.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

using namespace GoalScreens;

// ---- what all strips share

void TaskRewardStrip::addCellsAndButton(int firstX, int buttonY) {
  constexpr int cells = 5, gap = 125;
  // The number of cells is fixed. With a first x of -275 they stand at -275, -150, -25, 100 and
  // 225, left of the button at 380.
  for (int i = 0; i < cells; ++i) obj_RewardList.add(addRewardCell(node.get(), firstX + gap * i, 0));
  but_Reward = compact(PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_getRewards,
                                               380, buttonY, clickOf(this, &TaskRewardStrip::onEvent_GetReward)));
  but_Reward->node->name = "doBuy";
}

void TaskRewardStrip::showRewards(const RewardList& rewards) {
  rewardList = rewards;
  for (int i = 0; i < obj_RewardList.size(); ++i) {
    // A null entry hides its cell but keeps its place. Rewards beyond the last cell are not shown.
    const bool isUsed = i < rewards.size() && rewards[i];
    obj_RewardList[i]->node->setActive(isUsed);
    if (isUsed) obj_RewardList[i]->setReward(rewards[i], {});
  }
}

void TaskRewardStrip::showClaimable(bool claimable) {
  if (claimable)
    ButtonState::of(but_Reward).claim();
  else
    ButtonState::of(but_Reward).flat(textOf(TaskText::finishItFirst));
}

static void removeIconOfPage(int taskType, int taskId) {
  if (TaskInteface* window = TaskInteface::getInstance()) window->removeTaskIcon(taskType, taskId);
}

// ---- the strip of the main line or of a commission

void MainTaskRewards::onCreate() {
  addCellsAndButton(-275, 6);
  label_Time = node->child<Label>("LabelTime");
  // This label is optional here, but setStaffTask writes to it, so a strip for commissions needs
  // one in its template.
  if (const auto favour = node->find("FavorLabel")) label_Favor = favour->get<Label>();
}

void MainTaskRewards::setMissionDef(const Ref<PomTaskMainline>& line, const Ref<Task_ThreadBean>& thread) {
  mainLine = line;
  def = thread;
  label_Time->node->setActive(false);
  // The row of the thread has priority over the rewards stored with the line. Without either, the
  // empty list hides all cells.
  if (def)
    showRewards(def->rewardList);
  else
    showRewards(line ? RewardList(line->rewards) : RewardList());
}

void MainTaskRewards::setStaffTask(const Ref<PomTaskStaff>& commission, int kind, int id) {
  taskStaff = commission;
  taskType = kind;
  taskId = id;
  // Lets the new commission run out in its turn, after an earlier one has set the flag.
  isRemoved = false;
  RewardList rewards = taskStaff->getAllRewards();
  rewards.insert(0, nullptr);  // the first cell shows the girl's favour instead
  showRewards(rewards);
  label_Favor->setText(textOf(TaskText::favourPlus) + std::to_string(taskStaff->getFavor()));
}

void MainTaskRewards::onFrame() {
  // A strip serves either a commission or the main line, not both: this method asks for the
  // commission first, but a tap asks for the main line first.
  if (taskStaff) {
    showClaimable(taskStaff->isFinish());
    label_Time->node->setActive(!taskStaff->isFinish());
    if (!taskStaff->isFinish()) showTimeLeft();
  } else if (mainLine) {
    showClaimable(isMainLineClaimable());
  }
}

void MainTaskRewards::showTimeLeft() {
  const int64_t left = taskStaff->overtime - ServerTime::now();
  label_Time->setText(UIUntils::timeText(std::max<int64_t>(left, 0)));
  // The time shown stops at 0, while the real rest may be negative. The flag is set so that the
  // icon is removed once and not in every following frame.
  if (left < 1 && !isRemoved) {
    isRemoved = true;
    removeIconOfPage(taskType, taskId);
  }
}

void MainTaskRewards::onEvent_GetReward(Node*) {
  if (mainLine) return claimMainLine();
  // The button's state, which onFrame keeps up to date, decides whether the tap counts.
  if (!taskStaff || ButtonState::of(but_Reward).refuses()) return;
  // The kind and the id are copied because the strip may show another commission when the reply
  // arrives.
  NetSender::entrust_getReward(taskStaff, [kind = taskType, id = taskId](int) { removeIconOfPage(kind, id); });
}

// Tells the story at once if the player is still in the window of the tasks, else when the player is back in the
// restaurant with nothing open.
static void playStoryOfThread(const std::string& thread, const RequestOrigin& claimed) {
  // A name of up to three characters counts as no story. A longer one may come with or without its
  // ending: "intro" and "intro.lua" both load "intro.lua".
  if (thread.size() <= 3) return;
  const std::string script = thread.ends_with(".lua") ? thread : thread + ".lua";
  if (claimed.isStale()) return Story::loadAtHome(script);
  if (TaskInteface* window = TaskInteface::getInstance()) UIHelp::removeNotification(window);
  Story::loadluajq(script);
}

void MainTaskRewards::claimMainLine() {
  // The order decides what the player is told: first that the line is locked, then that claiming
  // needs a way home, and only then that the task isn't finished.
  if (!isMainLineOpenOrExplain()) return;
  if (isVisiting()) return offerWayHomeToClaim();
  if (!isMainLineClaimable()) return ToastMessage::showToast(textOf(TaskText::finishItFirst));
  const auto showNextThread = [](int) {
    TaskInteface* window = TaskInteface::getInstance();
    if (window) start(window, window->updataTaskItem(PellixStatic::TYPE_MAIN, 0));
  };
  // Called when the player has confirmed the reward, which is after the reply: `ReplyScope` no longer knows whether it
  // was late.
  const auto playStory = [script = def ? def->Script : "", claimed = RequestOrigin()](int) {
    playStoryOfThread(script, claimed);
  };
  NetSender::sendTask_getMainTaskReward(mainLine, showNextThread, playStory);
}

// ---- the strip and the page of a guest

void CustomerTaskReward::setMissionDef(const Ref<PomTaskCustomer>& group, const Ref<Task_CustomerBean>& row) {
  customerTask = group;
  def = row;
  showRewards(def->rewardList);
}

void CustomerTaskReward::setTaskTypeId(int kind, int id) {
  taskType = kind;
  taskId = id;
}

void CustomerTaskReward::onFrame() {
  // A group that has been rewarded still counts as finished, so both have to be asked.
  if (customerTask) showClaimable(!customerTask->isRewarded() && customerTask->isChildsFinish());
}

void CustomerTaskReward::onEvent_GetReward(Node*) {
  if (!customerTask) return;
  // The strip may be gone when the reply arrives, so the callback holds a pointer that it can
  // check.
  NetSender::sendTask_CustomerReward(customerTask, [strip = Ptr(this), guest = customerTask->customerId](int) {
    if (strip) strip->showNextWishes(guest);
  });
}

void CustomerTaskReward::showNextWishes(int customerId) const {
  TaskInteface* window = TaskInteface::getInstance();
  if (!window) return;
  const auto next = ownTasks().getCustomerTask(customerId);
  // Without a further group, or with one whose id is negative, this guest has no wishes left and
  // loses the icon.
  if (!next || next->resId < 0) return window->removeTaskIcon(taskType, customerId);
  // Only if the player hasn't chosen another page meanwhile.
  if (taskId == customerId) window->taskCustomer->setPomTask(next, taskType, taskId);
}

void TaskCustomer::onCreate() {
  grid_CustomerTask = node->child<GridAdapter>("TaskScrollView_Customer/GridList");
  CustomerTask_Rewards = node->child<CustomerTaskReward>("taskReward");
  label_TaskTitle = node->child<Label>("Title");
  obj_HWL = node->child("Title/L");
  obj_HWR = node->child("Title/R");
  // The template of the rows lies beside this page, not inside it.
  item_Other = node->parent()->child("TaskScrollItemOther");
}

void TaskCustomer::setPomTask(const Ref<PomTaskCustomer>& group, int taskType, int taskId) {
  TaskChild_OtherItem::fillList(*grid_CustomerTask, item_Other.get(), group->tasks, [&](TaskOtherItem_Data& row) {
    row.taskType = PellixStatic::TYPE_CUSTOMER;
    row.taskDef_Customer = Task_Customer_ChildsDef::datas[row.taskBean->templateId];
    row.customerId = group->customerId;
  });
  // The group's id must have a row in the table, because the rewards and the title are read from
  // it. showNextWishes sorts out negative ids before it calls this.
  const auto def = Task_CustomerDef::getTask_CustomerDef(group->resId);
  CustomerTask_Rewards->setMissionDef(group, def);
  CustomerTask_Rewards->setTaskTypeId(taskType, taskId);
  showHeading(*label_TaskTitle, def->Name);
  if (TaskInteface* window = TaskInteface::getInstance()) window->refreshTaskIconTip();
}

// ---- the page of branches

void TaskFeeders::initList(bool isKeepPosition) {
  instance = this;
  obj_Item = node->child("TaskScrollItemFeeders");
  grid_FeederTask = node->child<GridAdapter>("TaskScrollView_Feeders/GridList");
  showHeading(*node->child<Label>("Title"), textOf(TaskText::sideLine));
  const auto open = rowsWith(ownTasks().branchTaskList, [](auto& task) {
    // Leaves out branches that are already over and those without a row in the table.
    return !ownTasks().isOverBranch(task.templateId) && Task_BranchDef::getTask_ThreadDef(task.templateId);
  });
  grid_FeederTask->clear(isKeepPosition);
  grid_FeederTask->setListData(entriesOf<TaskChild_Feeder_Data>(open), obj_Item.get(), GRID_TYPE_READLOAD, true);
}

void TaskFeeders::addItem(const List<Ref<PomTask>>& tasks) {
  // The grid is looked up in initList, which must have run before tasks are added. New entries go
  // to the existing list, and the rest isn't built again.
  if (!tasks.empty()) grid_FeederTask->addListData(entriesOf<TaskChild_Feeder_Data>(tasks));
}

}  // namespace game
