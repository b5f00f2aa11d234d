#include "tasks/window/task_window.h"

#include "api/dispatch.h"
#include "api/kitchen.h"
#include "api/story.h"
#include "api/teaching.h"
#include "api/visits.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/touch/buttons.h"
#include "requests/at_logout.h"
#include "tasks/requests/task_requests.h"
#include "tasks/window/task_chests.h"
#include "tasks/window/task_rows.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/ui_pellix_drive.h"

namespace game {

using namespace GoalScreens;
using PellixStatic::TYPE_MAIN, PellixStatic::TYPE_ROLE, PellixStatic::TYPE_DAILY, PellixStatic::TYPE_FEEDER,
    PellixStatic::TYPE_CUSTOMER;

void UIHelp::showTask(std::function<void(TaskInteface*)> callObj) {
  const auto openWindow = [callObj](int) {
    auto* window = open<TaskInteface>("Task/Task");
    if (!window) return;
    clickTaskTime = ServerTime::now();
    TutoriaInteface::object_TaskDialog = window->node;
    callBack(callObj, window);
  };
  if (Teaching::teachflag) return openWindow(Callback::SUCCESS);  // the server doesn't know the tutorial's task
  Visits::sendWaitingHelp();  // first, so that the reply's lists already count this help
  NetSender::sendTask_Common2(openWindow);
}

void Tasks::try_ShowCustomerTask(TaskInteface* tasks, int customerId) { tasks->try_ShowCustomerTask(customerId); }
void Tasks::setHaveNewMainThread() { TaskInteface::haveNewMainThread = true; }
void Tasks::showFirstTabNext() { TaskInteface::showTaskIndex = 0; }
int Tasks::getTipCount() { return TaskInteface::getTipCount(); }

static const AtLogout forgetNewTasks([] {
  TaskInteface::haveNewMainThread = TaskInteface::haveNewDailyThread = false;
});

// ---- set-up

void TaskInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(612, 379);
  grid = node->child<GridAdapter>("ScrollViewLeft/Grid");
  taskIconItem = node->child("IconItem");
  taskIconItem->setActive(false);
  bindPages(node->child("TaskContent"));
  bindWaysToALevel();
  if (UserBean::own()) updataTaskIcon();  // else `--show` displays the template alone
}

void TaskInteface::bindPages(const Node* content) {
  iconGroup = content->child<IconGroup>("IconGroup");
  item_Main = content->child("TaskScrollItemMain");
  item_Other = content->child("TaskScrollItemOther");

  obj_MainTask = content->child("TaskMain");
  label_TaskTitle = obj_MainTask->child<Label>("Title");
  obj_HWL = obj_MainTask->child("Title/L");
  obj_HWR = obj_MainTask->child("Title/R");
  obj_lockBg = obj_MainTask->child("lockBg");
  mailTask_Rewards = obj_MainTask->child<MainTaskRewards>("taskReward");
  grid_MainTask = obj_MainTask->child<GridAdapter>("TaskScrollView_Main/GridList");

  obj_RoleTask = content->child("TaskRole");
  grid_RoleTask = obj_RoleTask->child<GridAdapter>("TaskScrollView_Role/GridList");
  roleTask_Rewards = obj_RoleTask->child<MainTaskRewards>("taskReward");
  obj_DailyTask = content->child("TaskDaily");
  grid_DailyTask = obj_DailyTask->child<GridAdapter>("TaskScrollView_Daily/GridList");
  taskFeeder = content->child<TaskFeeders>("TaskFeeders");
  taskCustomer = content->child<TaskCustomer>("TaskCustomer");
}

void TaskInteface::bindWaysToALevel() {
  const auto leadsTo = [this](const char* button, void (*opener)()) {
    touch(obj_lockBg->child(button)).click.add(this, [this, opener](Node* clicked) {
      opener();
      closeDialog(clicked);
    });
  };
  leadsTo("Panel/order", [] { Visits::atHome([] { UIHelp::showTakeOut(); }); });
  leadsTo("Panel/Menu", [] { Kitchen::open(); });
  leadsTo("Panel/publicity", [] { UIHelp::showPublicity(); });
}

static void showOpenWays(Node& ways) {
  const int level = UserBean::own()->getRestaurantLevel();
  ways.child("publicity")->setActive(level >= PellixStatic::LOCK_LV_EXPULISH);
  ways.child("order")->setActive(level >= PellixStatic::LOCK_LV_ORDER);
  ways.get<Grid>()->layout();
}

void TaskInteface::closeDialog(Node*) {
  if (!isHideType) instance = nullptr;
  UIHelp::removeNotification(this);
}

// ---- the icons

static Ref<TaskKindIcon_Data> iconData(int itemId, int taskType, int taskId, const std::string& title = "") {
  const auto data = make<TaskKindIcon_Data>();
  data->itemId = itemId;
  data->extraInt0 = taskId;
  data->extraInt1 = taskType;
  data->itemTitle = title;
  return data;
}

// Whether the table has this id. A newer server can send ids that it doesn't have.
template <class Row>
static bool isKnown(int id, const Rows<Row>& table) {
  return id >= 0 && id < table.size();
}

void TaskInteface::updataTaskIcon() {
  const bool hasBranches = UserBean::own()->getRestaurantLevel() >= GoalRules::kBranchLevel;
  GridAdapter::Entries icons;
  int slot = 0;
  for (const int kind : {TYPE_MAIN, TYPE_FEEDER, TYPE_DAILY}) {
    const auto data = iconData(slot, kind, 0);
    data->icon = iconGroup->mSprite[slot++];
    if (kind != TYPE_FEEDER || hasBranches) icons.add(data);
  }
  for (const auto& commission : UserBean::own()->getMissionStaffType())
    if (isKnown(commission->staffId, StaffDef::datas))
      icons.add(iconData(slot++, TYPE_ROLE, commission->staffId, StaffDef::datas[commission->staffId]->Name));
  for (const auto& wishes : ownTasks().customerTaskList)
    if (isKnown(wishes->resId, Task_CustomerDef::datas))
      icons.add(iconData(slot++, TYPE_CUSTOMER, wishes->customerId, Task_CustomerDef::datas[wishes->resId]->Name));

  refill(*grid, icons, taskIconItem);
  try_ShowFirstTask(showTaskIndex);
  refreshTaskIconTip();
}

int TaskInteface::placeOfIcon(int taskType, int taskId) const {
  return firstIndexWith(grid->getDataList(), [=](const GridItem_Data& entry) {
    const auto& icon = dynamic_cast<const TaskKindIcon_Data&>(entry);
    return icon.extraInt1 == taskType && icon.extraInt0 == taskId;
  });
}

void TaskInteface::removeTaskIcon(int taskType, int taskId) {
  const int place = placeOfIcon(taskType, taskId);
  if (place < 0) return try_ShowFirstTask(grid->getDataList().size() - 1);
  grid->removeItem(Ref(grid->getDataList()[place]));
  try_ShowFirstTask(place - 1);
}

// ---- red dots

// Whether the whole main line is done. Its last thread stays in the record after it was claimed, and must not show a
// red dot for ever.
static bool isMainLineOver() { return ownTasks().mainline && ownTasks().mainline->isRewarded(); }

template <class Group>
static int dotOfGroup(const Ref<Group>& group, const char* whenGone) {
  if (!group) Log::write(Log::normal, whenGone);
  return group && (group->isFinish() || group->getIsNew());
}

static int dotOf(int taskType, int taskId) {
  switch (taskType) {
    case TYPE_MAIN:
      return TaskInteface::haveNewMainThread ||
             (UserBean::own()->isTaskChildAllFinish(TYPE_MAIN, -1) && !isMainLineOver());
    case TYPE_ROLE: return dotOfGroup(ownTasks().getClaimStaffTaskbyId(taskId), "没有找到该店员任务？？？");
    case TYPE_CUSTOMER: return dotOfGroup(ownTasks().getCustomerTask(taskId), "没有找到该顾客任务？？？");
    case TYPE_DAILY:
      return TaskDailyReward::isCouldGetReward() + TaskWeekReward::isCouldGetReward() > 0 ||
             TaskInteface::haveNewDailyThread;
    case TYPE_FEEDER:
      return UserBean::branchTaskFinishCount =
                 countWith(ownTasks().branchTaskList, [](auto& task) { return task.isFinish(); });
    default: return 0;
  }
}

void TaskInteface::refreshTaskIconTip() {
  for (TaskKindIcon* icon : grid->node->all<TaskKindIcon>(true)) icon->setShowTip(dotOf(icon->taskType, icon->taskiId));
}

int TaskInteface::getTipCount() {
  const bool mainLineCalls = haveNewMainThread || (UserBean::mainTaskFinishCount > 0 && !isMainLineOver());
  const int newCommissions = countWith(ownTasks().claimStaffTaskList, [](auto& one) { return one.getIsNew(); });
  return mainLineCalls + newCommissions + std::max<int>(UserBean::deilyTaskFinishCount, haveNewDailyThread) +
         UserBean::staffTaskFinishCount + UserBean::branchTaskFinishCount + UserBean::customerFinishCount;
}

// ---- choosing

void TaskInteface::try_ShowFirstTask(int itemId) {
  const GridAdapter::Entries& icons = grid->getDataList();
  if (icons.empty()) return;
  const auto icon = icons[itemId >= 0 && itemId < icons.size() ? itemId : 0].as<TaskKindIcon_Data>();
  start(UIPellixDrive::driveObject.get(), updataTaskItem(icon->extraInt1, icon->extraInt0));
}

void TaskInteface::try_ShowCustomerTask(int customerId) {
  if (const int place = placeOfIcon(TYPE_CUSTOMER, customerId); place >= 0) try_ShowFirstTask(place);
}

Routine TaskInteface::updataTaskItem(int taskType, int taskId) {
  const Ptr<TaskInteface> window = this;  // the routine's owner can outlive the window
  do co_await frameDrawn();
  while (window && !window->node->activeInScene());  // while the window is hidden, its pages have no widgets
  if (!window) co_return;
  selectTaskType = taskType;
  selectTaskID = taskId;
  if (const int place = placeOfIcon(taskType, taskId); place >= 0) showTaskIndex = place;
  for (TaskKindIcon* icon : grid->node->all<TaskKindIcon>(true)) {
    const bool isChosen = icon->taskType == taskType && icon->taskiId == taskId;
    icon->setSelected(isChosen);
    if (isChosen) PlatformTools::correctScrollView_Item(icon->node.get());
  }
  showPage();
  refreshTaskIconTip();
}

// ---- the pages

void TaskInteface::showPage() {
  const auto commission = selectTaskType == TYPE_ROLE ? ownTasks().getClaimStaffTaskbyId(selectTaskID) : nullptr;
  const auto wishes = selectTaskType == TYPE_CUSTOMER ? ownTasks().getCustomerTask(selectTaskID) : nullptr;
  obj_MainTask->setActive(selectTaskType == TYPE_MAIN);
  obj_DailyTask->setActive(selectTaskType == TYPE_DAILY);
  taskFeeder->node->setActive(selectTaskType == TYPE_FEEDER);
  obj_RoleTask->setActive(bool(commission));
  taskCustomer->node->setActive(bool(wishes));

  if (selectTaskType == TYPE_MAIN) return showMainLine();
  if (selectTaskType == TYPE_DAILY) return showDailies();
  if (selectTaskType == TYPE_FEEDER) return taskFeeder->initList(false);
  if (commission) return showCommission(commission);
  if (wishes) {
    wishes->setNew(false);
    return taskCustomer->setPomTask(wishes, selectTaskType, selectTaskID);
  }
  // A reply has removed this record since the icons were made, so remove its icon, too.
  if (placeOfIcon(selectTaskType, selectTaskID) >= 0) removeTaskIcon(selectTaskType, selectTaskID);
}

void TaskInteface::showMainLine() {
  haveNewMainThread = false;
  grid_MainTask->clear();
  grid_MainTask->setListData(entriesOf<TaskMainItem_Data>(UserBean::own()->getMissionMainType()), item_Main.get(),
                             GRID_TYPE_READLOAD, true);
  const Ref<PomTaskMainline> line = ownTasks().mainline;
  const auto thread = line ? Task_ThreadDef::getTask_ThreadDef(line->templateId) : nullptr;
  mailTask_Rewards->setMissionDef(line, thread);
  const bool isOver = isMainLineOver();
  mailTask_Rewards->node->setActive(!isOver);
  obj_MainTask->child("AllDone")->setActive(isOver);
  if (thread) {
    const std::string chapter = Task_ThreadDef::getMainInStory(thread->ID);  // empty between two stories
    setTitle(chapter.empty() ? thread->Name : chapter + " " + thread->Name, thread->Desc);
  } else if (Teaching::teachflag) {  // the tutorial's task has no row in the table
    setTitle("序章 第一份甜品", "烤炉热起来了，店就算开张了。");
  } else {
    Log::write(Log::normal, "the main line has no row in its table");
    setTitle("未配置", "");
  }
  uiUpdate();
}

void TaskInteface::showCommission(const Ref<PomTaskStaff>& commission) {
  commission->setNew(false);
  TaskChild_OtherItem::fillList(*grid_RoleTask, item_Other.get(), commission->tasks, [&](TaskOtherItem_Data& row) {
    row.taskType = TYPE_ROLE;
    row.taskDef_staff = Task_StaffsDef::datas[row.taskBean->templateId];
    row.staffId = commission->staffId;
  });
  roleTask_Rewards->setStaffTask(commission, selectTaskType, selectTaskID);
  setTitle(StaffDef::datas[commission->staffId]->Name + textOf(TaskText::commissionOf), "");
}

void TaskInteface::showDailies() {
  haveNewDailyThread = false;
  sortByProgress(ownTasks().dailies, PomTask::FINISHED);
  TaskChild_OtherItem::fillList(*grid_DailyTask, item_Other.get(), ownTasks().dailies,
                                [](TaskOtherItem_Data& row) { row.taskType = TYPE_DAILY; });
  setTitle(textOf(TaskText::dailies), "");
}

// Sets the headings of two pages. The one of the main line is hidden with its page, so the page of commissions has its
// own.
void TaskInteface::setTitle(const std::string& title, const std::string&) {
  showHeading(*label_TaskTitle, title);
  showHeading(*obj_RoleTask->child<Label>("Title"), title);
}

void TaskInteface::uiUpdate() {
  const int calls = getTipCount();
  if (shownTipCount_ != calls) {
    shownTipCount_ = calls;
    refreshTaskIconTip();
  }
  if (selectTaskType != TYPE_MAIN) return;
  const bool isOpen = UserBean::own()->isThreadTaskUnlock();
  obj_lockBg->setActive(!isOpen);
  grid_MainTask->getScrollPanel()->setActive(isOpen);
  if (isOpen) return;
  const int level = UserBean::own()->getThreadTaskUnlockLv();
  obj_lockBg->child<Label>("Level")->setText(filled(textOf(TaskText::opensAtLevel), level));
  showOpenWays(*obj_lockBg->child("Panel"));
}

}  // namespace game
