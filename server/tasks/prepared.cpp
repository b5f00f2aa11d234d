// Prepared players have something to claim in each list of tasks, and something still to do.
#include "defs/rows/stories.h"
#include "model/beans/records.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "server/tasks/lines.h"

namespace game::server {

// Finishes the first goals, and does half of the next one.
template <class Goal>
static void workOn(const List<Ref<Goal>>& goals, int finished) {
  for (int i = 0; i < std::min(finished, goals.size()); ++i) finishGoal(*goals[i]);
  if (finished < goals.size() && goals[finished]->isNotFinish())
    goals[finished]->nowValue = goals[finished]->monitorValue / 2;
}

static void prepareGuest(Account& account, int customerId, int finished) {
  const auto guest = make<PomCustomer>();
  guest->resId = customerId;
  guest->likeSweetTimes = Staff_CustomerDef::datas[customerId]->UnlockTimes;
  if (!account.data->baseBlock->getpomcustom(customerId, true)) account.data->baseBlock->customerList.add(guest);
  addGuestWishes(account, customerId);
  workOn(tasksOf(account).getCustomerTask(customerId)->tasks, finished);
}

static void prepareCommission(Account& account, int finished) {
  renewCommissions(account);
  const auto offer = tasksOf(account).staffTaskPool.first();
  offer->isShow = true;
  tasksOf(account).takeCommission(offer, Clock::now());
  workOn(offer->tasks, finished);
}

static void prepareGoals(Account& account) {
  if (account.isOfTheTown()) return;
  constexpr int all = 99, threadOfSettled = 16, contractExp = 1'240, pointsBeforeToday = 130;
  GameDataTaskBlock& tasks = tasksOf(account);
  beginThread(account,
              *(account.role() == Role::rich ? Task_ThreadDef::datas.last() : Task_ThreadDef::datas[threadOfSettled]));
  workOn(tasks.mainline->childs, all);
  workOn(tasks.dailies, 3);
  tasks.activeNum = pointsBeforeToday;
  workOn(tasks.branchTaskList, 1);
  workOn(tasks.achievementTasks, 3);
  prepareCommission(account, all);
  prepareCommission(account, 0);
  prepareGuest(account, 0, all);
  prepareGuest(account, 1, 0);
  account.data->contractBlock->contractList.first()->exp = contractExp;
  workOn(account.data->contractBlock->taskList, 2);
}

static const Answers preparedGoals = {prepare("tasks", prepareGoals)};

}  // namespace game::server
