// Commissions are tasks that girls ask of the player. A few offers always wait in a pool. Now and then the game asks to
// have one shown.
#include "defs/numbers/pellix_static.h"
#include "model/beans/lists.h"
#include "model/girls/girl_care.h"
#include "model/girls/removed_girls.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/tasks.h"
#include "protocol/tasks.h"
#include "server/tasks/lines.h"

namespace game::server {

static constexpr int kOffersInPool = 3, kTasksOfAnOffer = 2, kAnyJob = -1;

// ---- the pool

static Ref<PomTaskStaff> offerOf(Account& account, int staffId) {
  return firstRow(tasksOf(account).staffTaskPool, [=](auto& offer) { return offer.staffId == staffId; });
}

// Makes an offer. The pool is filled even before the player's level allows commissions, because the game seldom fetches
// it.
static Ref<PomTaskStaff> makeOffer(Account& account, const UserStaff& girl) {
  const auto suitable = rowsWith(Task_StaffsDef::datas,
                                 [&](auto& row) { return row.JobType == kAnyJob || row.JobType == girl.workType; });
  auto rows = oneOfEachGroup(suitable, std::max(account.level(), GoalRules::kCommissionLevel));
  while (rows.size() > kTasksOfAnOffer) rows.remove(randomRow(rows));
  const auto offer = make<PomTaskStaff>();
  offer->bean_id = account.nextUid();
  offer->staffId = girl.id;
  for (const auto& row : rows) offer->tasks.add(goalFrom(*row, row->ID));
  return offer;
}

// Returns the new offers. A girl has only one commission at a time.
static List<Ref<PomTaskStaff>> fillPool(Account& account, int exceptStaffId = -1) {
  GameDataTaskBlock& tasks = tasksOf(account);
  const auto isFree = [&](const UserStaff& girl) {
    return girl.id != exceptStaffId && canOfferCommission(*account.data, girl.id) && !offerOf(account, girl.id) &&
           !tasks.getClaimStaffTaskbyId(girl.id);
  };
  List<Ref<PomTaskStaff>> added;
  while (tasks.staffTaskPool.size() < kOffersInPool) {
    const auto girl = randomRow(rowsWith(account.data->staffList, isFree));
    if (!girl) break;
    added.add(makeOffer(account, *girl));
    tasks.staffTaskPool.add(added.last());
  }
  return added;
}

// Offers of girls who can't ask the player any more make room for others.
void renewCommissions(Account& account) {
  removeAllWith(tasksOf(account).staffTaskPool,
                [&](auto& one) { return !canOfferCommission(*account.data, one.staffId); });
  dropCommissionsOfRemovedGirls(*account.data);
  fillPool(account);
}

// ---- showing, accepting and refusing an offer

static Ref<PomTaskStaff> needOffer(Account& account, int staffId) {
  const auto offer = offerOf(account, staffId);
  need(offer && account.level() >= GoalRules::kCommissionLevel, X11212Response::ERROR_NO_TASK);
  return offer;
}

static bool hasHandsFree(Account& account) {
  return tasksOf(account).claimStaffTaskList.size() < GoalRules::kMostCommissions;
}

static void showOffer(Account& account, X11212Request& request, X11212Response& reply) {
  GameDataTaskBlock& tasks = tasksOf(account);
  reply.shown = tasks.showStaffTaskNum;
  const auto offer = needOffer(account, request.staffId);
  need(!offer->isShow, X11212Response::ERROR_IS_SHOW);
  need(hasHandsFree(account), X11212Response::ERROR_CANT_GET_MORE);
  need(usesOf(*tasks.claimStaffTaskNum) < PellixStatic::dailyReviceTaskStaffCount, X11212Response::ERROR_NO_GET_NUM);
  useUp(*tasks.showStaffTaskNum, PellixStatic::dailyShowTaskCount, X11212Response::ERROR_NO_SHOW_NUM);
  offer->isShow = true;
}

static void acceptOffer(Account& account, X11213Request& request, X11213Response& reply) {
  const auto offer = needOffer(account, request.staffId);
  need(offer->isShow, X11213Response::ERROR_NO_TASK);
  need(hasHandsFree(account), X11213Response::ERROR_CANT_GET_MORE);
  useUp(*tasksOf(account).claimStaffTaskNum, PellixStatic::dailyReviceTaskStaffCount, X11213Response::ERROR_NO_GET_NUM);
  tasksOf(account).takeCommission(offer, Clock::now());
  reply.staffTasks = fillPool(account);
}

static void refuseOffer(Account& account, X11214Request& request, X11214Response& reply) {
  const auto offer = needOffer(account, request.staffId);
  need(offer->isShow, X11214Response::ERROR_NO_TASK);
  tasksOf(account).staffTaskPool.remove(offer);
  useUp(*tasksOf(account).removeStaffTaskNum, INT32_MAX);
  reply.staffTasks = fillPool(account, request.staffId);
}

// ---- claiming the reward

static void claimCommission(Account& account, X11215Request& request, X11215Response& reply) {
  const int id = request.staffId;
  const auto commission = tasksOf(account).getClaimStaffTaskbyId(id);
  need(commission, X11215Response::ERROR_NO_TASK);
  need(commission->isFinish(), X11215Response::ERROR_TASK_NOT_FINISH);
  tasksOf(account).claimStaffTaskList.remove(commission);
  if (const auto girl = account.data->getStaffById(id)) addFavour(account, *girl, float(commission->getFavor()));
  countBirthdayCommission(*account.data, *commission);
  reply.rewards = grant(account, commission->getAllRewards()).rewards;
}

static const Answers commissions = {
    serve(showOffer),
    serve(acceptOffer),
    serve(refuseOffer),
    serve(claimCommission),
    when(Moment::fetched, [](Account& account) { GoalRules::dropLapsedCommissions(tasksOf(account)); }),
    when(Moment::entered, renewCommissions),
};

}  // namespace game::server
