// Tasks that follow one another: the main line, its branches, and the wishes of special guests.
#include "server/tasks/lines.h"

#include "defs/numbers/monitors.h"
#include "defs/rows/stories.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "protocol/tasks.h"

namespace game::server {

// ---- fetching

static void sendTaskBlock(Account& account, X11202Request&, X11202Response& reply) {
  renewCommissions(account);
  reply.taskBlock = account.data->taskBlock;
}

static void sendTaskLists(Account& account, X11224Request&, X11224Response& reply) {
  const GameDataTaskBlock& tasks = tasksOf(account);
  reply.mainline = tasks.mainline;
  reply.branchTaskList = tasks.branchTaskList;
  reply.dailies = tasks.dailies;
  reply.claimStaffTaskList = tasks.claimStaffTaskList;
  reply.customerTaskList = tasks.customerTaskList;
}

// ---- the main line

void beginThread(Account& account, const Task_ThreadBean& thread) {
  const auto line = tasksOf(account).mainline = make<PomTaskMainline>();
  line->templateId = thread.ID;
  line->name = thread.Name;
  line->desc = thread.Desc;
  line->script = thread.Script;
  line->icon = thread.Icon;
  for (const auto& reward : thread.rewardList) line->rewards.add(reward->copy());
  for (const int id : wholeNumbers(thread.ChildIDs)) {
    const Task_Thread_ChildsBean& row = *Task_Thread_ChildsDef::datas[id];
    const auto step = goalFrom<PomTaskChild>(row, id);
    step->desc = row.Desc;
    step->skipType = row.SkipType;
    step->currencyType = row.CurrencyType;
    step->price = row.Price;
    line->childs.add(step);
  }
}

// After the last thread the line stays as it is, until the table has another one.
static void goOnWithMainLine(Account& account) {
  const auto& line = tasksOf(account).mainline;
  const bool hasBegun = line && !line->childs.empty();
  if (hasBegun && !line->isRewarded()) return;
  if (const auto next = Task_ThreadDef::getBean(hasBegun ? line->templateId + 1 : 0)) beginThread(account, *next);
}

static void claimThread(Account& account, X11203Request&, X11203Response& reply) {
  const Ref<PomTaskMainline> line = tasksOf(account).mainline;
  const Task_ThreadBean& thread =
      need(line ? Task_ThreadDef::getBean(line->templateId) : nullptr, X11203Response::ERROR_NO_TASK_TEMPLATE);
  need(!line->isRewarded(), X11203Response::ERROR_IS_REWARDED);
  need(GoalRules::isMainLineOpen(*account.data) && line->isChildsFinish(), X11203Response::ERROR_TASK_NOT_FINISH);
  line->status = PomTask::REWARDED;
  const Granted granted = grant(account, thread.rewardList);
  goOnWithMainLine(account);
  reply.rewards = granted.rewards;
  reply.staffs = granted.staffs;
  reply.nextMainline = tasksOf(account).mainline;
}

static void buyOffStep(Account& account, X11209Request& request, X11209Response& reply) {
  need(GoalRules::isMainLineOpen(*account.data), X11209Response::ERROR_NO_TASK);
  PomTask& step = need(goalIn(tasksOf(account).mainline->childs, request.taskId), X11209Response::ERROR_NO_TASK);
  need(step.isNotFinish(), X11209Response::ERROR_TASK_IS_FINISH);
  const auto& row = needRow(Task_Thread_ChildsDef::datas, request.taskId, X11209Response::ERROR_NO_TASK_TEMPLATE);
  need(row.SkipType, X11209Response::ERROR_CANT_SKIP);
  reply.currencyType = row.CurrencyType;
  reply.price = payPrice(account, row.CurrencyType, toInt(row.Price))->price;
  finishGoal(step);
}

// ---- branches

static Ref<PomTask> branchFrom(const Task_BranchDefBean& row) {
  const auto branch = goalFrom(row, row.ID);
  branch->statisticsType = Statics::MONITOR_STATISTICS_TYPE_ALL;
  return branch;
}

// Returns the branches that are new.
static List<Ref<PomTask>> openBranches(Account& account) {
  List<Ref<PomTask>> opened;
  if (account.level() < GoalRules::kBranchLevel) return opened;
  GameDataTaskBlock& tasks = tasksOf(account);
  for (const auto& row : Task_BranchDef::datas) {
    if (tasks.isOverBranch(row->ID) || goalIn(tasks.branchTaskList, row->ID)) continue;
    if (row->UnlockID == -1 || tasks.isOverBranch(row->UnlockID)) opened.add(branchFrom(*row));
  }
  tasks.branchTaskList.addAll(opened);
  return opened;
}

// If the table has changed a branch, it begins again, with everything that the player has done.
static void renewBranches(Account& account) {
  removeAllWith(tasksOf(account).branchTaskList, [](auto& branch) {
    const auto row = Task_BranchDef::getTask_ThreadDef(branch.templateId);
    return branch.isNotFinish() && row && row->MonitorValue != branch.monitorValue;
  });
  openBranches(account);
}

static void openFirstBranches(Account& account) {
  if (tasksOf(account).branchTaskList.empty()) openBranches(account);
}

static void buyOffBranch(Account& account, X11216Request& request, X11216Response& reply) {
  PomTask& branch = need(goalIn(tasksOf(account).branchTaskList, request.taskId), X11216Response::ERROR_100);
  need(branch.isNotFinish(), X11216Response::ERROR_101);
  const Task_BranchDefBean& row = needRow(Task_BranchDef::datas, request.taskId, X11216Response::ERROR_100);
  need(row.skipType, X11216Response::ERROR_102);
  reply.costPrice = payPrice(account, row.currency, toInt(row.price));
  finishGoal(branch);
}

static void claimBranch(Account& account, X11217Request& request, X11217Response& reply) {
  const auto branch = goalIn(tasksOf(account).branchTaskList, request.taskId);
  need(branch && branch->isFinish(), X11217Response::ERROR_100);
  tasksOf(account).finishBranchTask(branch);
  reply.rewards = grant(account, needRow(Task_BranchDef::datas, request.taskId, Response::ERROR_RES).rewards).rewards;
  reply.newBranchTaskList = openBranches(account);
}

// ---- special guests

static Ref<Task_CustomerBean> nextWishesOf(const PomCustomer& guest) {
  for (const int id : wholeNumbers(Staff_CustomerDef::datas[guest.resId]->TaskID))
    if (!guest.overTaskIds.contains(id)) return Task_CustomerDef::getBean(id);
  return nullptr;
}

void addGuestWishes(Account& account, int customerId) {
  PomCustomer& guest = *account.data->baseBlock->getpomcustom(customerId, true);
  guest.unlock = true;
  const auto row = nextWishesOf(guest);
  if (!row) return;
  const auto wishes = make<PomTaskCustomer>();
  wishes->bean_id = account.nextUid();
  wishes->resId = row->ID;
  wishes->customerId = customerId;
  for (const int id : wholeNumbers(row->ChildIDs)) wishes->tasks.add(goalFrom(*Task_Customer_ChildsDef::datas[id], id));
  tasksOf(account).customerTaskList.add(wishes);
}

// The game counts only the meals of one day. Here all of them count, so that nothing is lost if midnight falls between
// the guest's story and her tasks.
static void unlockGuest(Account& account, X11218Request& request, X11218Response& reply) {
  const int id = request.customerId;
  const Staff_CustomerBean& row = needRow(Staff_CustomerDef::datas, id, X11218Response::ERROR_100);
  const PomCustomer& guest = need(account.data->baseBlock->getpomcustom(id, true), X11218Response::ERROR_100);
  need(!tasksOf(account).getCustomerTask(id), X11218Response::ERROR_101);
  need(!guest.unlock && guest.likeSweetTimes >= row.UnlockTimes, X11218Response::ERROR_100);
  addGuestWishes(account, id);
  reply.customerTaskList = tasksOf(account).customerTaskList;
}

static void claimWishes(Account& account, X11219Request& request, X11219Response& reply) {
  const int id = request.customerTaskId;
  need(!anyWith(account.data->baseBlock->customerList, [=](auto& guest) { return guest.overTaskIds.contains(id); }),
       X11219Response::ERROR_102);
  List<Ref<PomTaskCustomer>> all = tasksOf(account).customerTaskList;
  const auto wishes = firstRow(all, [=](auto& one) { return one.resId == id; });
  need(need(wishes, X11219Response::ERROR_101).isFinish(), X11219Response::ERROR_100);

  all.remove(wishes);
  account.data->baseBlock->getpomcustom(wishes->customerId, true)->overTaskIds.add(id);
  reply.rewards = grant(account, needRow(Task_CustomerDef::datas, id, Response::ERROR_RES).rewardList).rewards;
  addGuestWishes(account, wishes->customerId);
  reply.customerTaskList = all;
}

static const Answers lines = {
    serve(sendTaskBlock),
    serve(sendTaskLists),
    serve(claimThread),
    serve(buyOffStep),
    serve(buyOffBranch),
    serve(claimBranch),
    serve(unlockGuest),
    serve(claimWishes),
    when(Moment::loaded, forPlayers(goOnWithMainLine)),
    when(Moment::loaded, forPlayers(renewBranches)),
    when(Moment::fetched, forPlayers(openFirstBranches)),
};

}  // namespace game::server
