#include "tasks/window/task_rows.h"

#include "api/help.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "tasks/requests/task_requests.h"
#include "tasks/window/task_window.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_feedback.h"

namespace game {

using namespace GoalScreens;
using PellixStatic::TYPE_MAIN, PellixStatic::TYPE_ROLE, PellixStatic::TYPE_DAILY, PellixStatic::TYPE_CUSTOMER;

bool TaskRow::bindOnce() {
  if (label_Title) return false;
  label_Title = node->child<Label>("Title");
  bgBarProgress = node->child<UIProgressNormal>("bgBar");
  obj_Finished = node->child("Finished");
  return true;
}

PellixButton* TaskRow::addButton(BUTTON_SIZE size, BUTTON_COLOR colour, const std::string& text, int x, int y,
                                 ClickCallback click) {
  return compact(PellixButton::addButton(node.get(), size, colour, text, x, y, std::move(click)));
}

PellixButtonCurrency* TaskRow::addBuyOffButton(int x, ClickCallback click) {
  return compact(PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS,
                                                 Lan::but_Finish, x, 0, std::move(click)));
}

// ---- a step of the main line

void TaskChild_MainItem::initWidget() {
  if (!bindOnce()) return;
  obj_Go = addButton(BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, Lan::toGo, 425, 0,
                     clickOf(this, &TaskChild_MainItem::onEvent_but_Go));
  obj_ImFinish = addBuyOffButton(103, clickOf(this, &TaskChild_MainItem::onEvent_but_IMFinish));
  obj_Look = addButton(BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, Lan::toStudy, 283, 0,
                       clickOf(this, &TaskChild_MainItem::onEvent_but_Look));
}

void TaskChild_MainItem::setTaskBean(Ref<PomTaskChild> task) {
  if (task != bean) def = Task_Thread_ChildsDef::getTask_ThreadDef(task->templateId);
  bean = task;
  const bool isOpen = bean->isNotFinish();
  label_Title->setText(bean->desc);
  obj_Finished->setActive(!isOpen);
  obj_Go->node->setActive(isOpen);
  obj_Look->node->setActive(isOpen && hasGuide());
  obj_ImFinish->node->setActive(isOpen && bean->skipType);
  obj_ImFinish->setPrice(bean->price);
  showProgress(*bgBarProgress, *bean);
}

void TaskChild_MainItem::onEvent_but_Go(Node*) {
  if (isMainLineOpenOrExplain()) MonitorJumper::jumpByMonitor(def->jumpId, true);
}

void TaskChild_MainItem::onEvent_but_IMFinish(Node*) {
  if (isMainLineOpenOrExplain())
    askToFinishAtOnce(bean->skipType, bean->price, [task = bean] { NetSender::sendTask_ImFinishMissionTask(task); });
}

void TaskChild_MainItem::onEvent_but_Look(Node*) {
  if (isMainLineOpenOrExplain() && hasGuide()) startGuide(def->GuideScript);
}

// ---- a task of the day, of a girl or of a guest

void TaskChild_OtherItem::fillList(GridAdapter& list, Node* row, const List<Ref<PomTask>>& tasks,
                                   const std::function<void(TaskOtherItem_Data&)>& describe) {
  const GridAdapter::Entries entries = entriesOf<TaskOtherItem_Data>(tasks);
  for (const auto& entry : entries) describe(*entry.as<TaskOtherItem_Data>());
  refill(list, entries, row, GRID_TYPE_READLOAD);
}

void TaskChild_OtherItem::initWidget() {
  if (!bindOnce()) return;
  obj_Active = node->child("Active");
  label_Active = node->child<Label>("Active/Label");
  obj_Look = addButton(BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, Lan::see, 392, 5,
                       clickOf(this, &TaskChild_OtherItem::onEvent_but_Look));
  obj_getReward = addButton(BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, Lan::but_getReward, 392, 5,
                            clickOf(this, &TaskChild_OtherItem::onEvent_but_getReward));
  ButtonState::of(obj_getReward).claim();
  items = {node->child<ItemRewardItem>("Item0"), node->child<ItemRewardItem>("Item1")};
  for (const auto& item : items) item->node->setActive(false);
}

void TaskChild_OtherItem::initItem(const Ref<GridItem_Data>& data) {
  item_Data = data.as<TaskOtherItem_Data>();
  isStaffTask_Unlock = item_Data->isStaffTaskLock;
  staffDef = item_Data->taskDef_staff;
  customerDef = item_Data->taskDef_Customer;
  setTaskBean(item_Data->taskBean, item_Data->taskType);
}

void TaskChild_OtherItem::setTaskBean(Ref<PomTask> task, int kind) {
  static constexpr const char* whoAsks = "[#1]";
  bean = task;
  taskType = kind;
  obj_Active->setActive(kind == TYPE_DAILY);
  if (kind == TYPE_MAIN) return Log::write(Log::error, "类型使用错误");
  if (kind == TYPE_DAILY) {
    dailyDef = Task_DailyDef::datas[bean->templateId];
    label_Title->setText(dailyDef->Desc);
    label_Active->setText(textOf(LabelText::activity) + "+" + std::to_string(dailyDef->Vitality));
  } else if (kind == TYPE_ROLE) {
    if (!isStaffTask_Unlock) staffDef = Task_StaffsDef::datas[bean->templateId];
    const int girl = item_Data->staffId;
    label_Title->setText(replaced(staffDef->Desc, whoAsks, girl < 0 ? whoAsks : StaffDef::datas[girl]->Name));
  } else if (kind == TYPE_CUSTOMER) {
    const int guest = item_Data->customerId;
    label_Title->setText(
        replaced(customerDef->Desc, whoAsks, guest < 0 ? whoAsks : Staff_CustomerDef::datas[guest]->StaffName));
  }
  refreshStatus();
}

void TaskChild_OtherItem::refreshStatus() {
  const bool paysElsewhere = taskType == TYPE_ROLE || taskType == TYPE_DAILY || taskType == TYPE_CUSTOMER;
  const bool isOpen = !bean || bean->isNotFinish();
  const bool isClaimable = bean && bean->isFinish() && !paysElsewhere;
  obj_Look->node->setActive(!isStaffTask_Unlock && isOpen);
  obj_getReward->node->setActive(!isStaffTask_Unlock && isClaimable);
  obj_Finished->setActive(!isStaffTask_Unlock && !isOpen && !isClaimable);
  if (bean) return showCount(*bgBarProgress, *bean);
  bgBarProgress->showCount(0, 0);
}

void TaskChild_OtherItem::onEvent_but_getReward(Node*) {
  if (taskType == TYPE_ROLE || taskType == TYPE_CUSTOMER) return;
  if (taskType != TYPE_DAILY) return Log::write(Log::normal, "错误的类型  无实现的按钮事件");
  NetSender::sendTask_getDailyTaskReward(bean, [row = Ptr(this)](int) {
    if (row) row->setTaskBean(row->bean, row->taskType);
  });
}

void TaskChild_OtherItem::onEvent_but_Look(Node*) {
  if (!bean) return UIHelp::showToast(textOf(TaskText::isLocked));
  if (taskType == TYPE_CUSTOMER) return MonitorJumper::jumpByMonitor(item_Data->taskDef_Customer->jumpId, true);
  if (taskType != TYPE_ROLE) return leadToDaily();
  MonitorJumper::jumpByMonitor(item_Data->taskDef_staff->jumpId, true,
                               UserBean::own()->girls.getStaff(item_Data->staffId));
}

void TaskChild_OtherItem::leadToDaily() const {
  const int row = bean->templateId;
  if (const std::string guide = Task_DailyDef::getTask_DailyBeanDaily(row); guide.size() > 2) return startGuide(guide);
  if (row >= 0 && row < Task_DailyDef::datas.size())
    MonitorJumper::jumpByMonitor(Task_DailyDef::datas[row]->jumpId, true);
}

// ---- a branch

// The two buttons of an open task stand side by side.
void TaskChild_Feeder::initWidget() {
  if (!bindOnce()) return;
  obj_Go = addButton(BUTTON_SIZE::BIG, BUTTON_COLOR::NEW, Lan::toGo, 394, 0,
                     clickOf(this, &TaskChild_Feeder::onEvent_but_Go));
  obj_ImFinish = addBuyOffButton(206, clickOf(this, &TaskChild_Feeder::onEvent_but_IMFinish));
  obj_getReward = addButton(BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_getReward, 394, 0,
                            clickOf(this, &TaskChild_Feeder::onEvent_GetReward));
  ButtonState::of(obj_getReward).claim();
}

void TaskChild_Feeder::setTaskBean(Ref<PomTask> task) {
  if (task != bean) def = Task_BranchDef::getTask_ThreadDef(task->templateId);
  bean = task;
  label_Title->setText(def->Desc);
  if (!obj_Reward && !def->rewards.empty()) {
    RewardItem_Count* cell = addRewardCell(node.get(), 62, 0);
    cell->setReward(def->rewards.first(), {});
    obj_Reward = cell->node;
  }
  obj_Finished->setActive(bean->isRewarded());
  obj_getReward->node->setActive(bean->isFinish());
  obj_Go->node->setActive(bean->isNotFinish() && def->state != -1);
  obj_ImFinish->node->setActive(bean->isNotFinish() && def->skipType);
  obj_ImFinish->setPrice(def->price);
  showProgress(*bgBarProgress, *bean);
}

void TaskChild_Feeder::onEvent_but_Go(Node*) {
  if (def->state != -1) MonitorJumper::jumpByMonitor(def->state, true);
}

void TaskChild_Feeder::onEvent_but_IMFinish(Node*) {
  askToFinishAtOnce(def->skipType, def->price, [row = Ptr(this), task = bean] {
    NetSender::sendTask_ImFinishBranchTask(task, [row, task](int) {
      if (row) row->setTaskBean(task);
    });
  });
}

void TaskChild_Feeder::onEvent_GetReward(Node*) {
  if (isVisiting()) return offerWayHomeToClaim();
  NetSender::sendTask_getBranchTaskReward(bean, [](const List<Ref<PomTask>>&) {
    if (TaskFeeders::instance) TaskFeeders::instance->initList(true);
    if (TaskInteface* window = TaskInteface::getInstance()) window->refreshTaskIconTip();
  });
}

}  // namespace game
