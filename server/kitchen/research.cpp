// Research raises a dish to its next star: a cook works on it at her stove, then the player takes the result.
#include "defs/rows/kitchen.h"
#include "defs/rules/formulas.h"
#include "model/beans/lists.h"
#include "protocol/kitchen.h"
#include "server/kitchen/cooking.h"
#include "server/service/service.h"

namespace game::server {

static DishUpgradeSequence& needResearch(Account& account, int64_t uid) {
  return need(account.data->getDishUpgradeSequence(uid), "这次研发已经结束了。");
}

static int64_t researchLeft(const DishUpgradeSequence& job) {
  return job.isStateFinish() ? 0 : std::max<int64_t>(job.getFinishTime() - Clock::now(), 0);
}

static DishUpgradeSequence& putToResearch(Account& account, const Menu& dish, const UserStaff& cook, int64_t stoveUid) {
  const auto job =
      make<DishUpgradeSequence>(account.nextUid(), dish.id, cook.uid, stoveUid, dish.star, nullptr, Clock::now());
  account.data->addDishUpgradeSequence(job);
  return *job;
}

// Moves the start back, too, because the end is computed from it elsewhere.
static void endResearchNow(DishUpgradeSequence& job) {
  job.status = DishUpgradeIsCompleteResponse::DISH_UPGRADE_COMPLETE;
  job.startTime -= job.getFinishTime() - Clock::now() + 1;
}

// ---- the answers

static void beginResearch(Account& account, DishUpgradeRequest& request, DishUpgradeResponse& reply) {
  using Reply = DishUpgradeResponse;
  const DishUpgradeSequence& wish = need(request.sequence);
  Menu& dish = need(account.data->getMenu(wish.dishId), Reply::ERROR_NOT_UNLOCK);
  need(dish.isUnlocked(account.level()), Reply::ERROR_NOT_UNLOCK);
  need(wish.star == dish.star && dish.star < Menu::MAX_STAR && !account.data->getDishUpgradeSequence(dish.id),
       Reply::ERROR_WRONG_LEVEL);
  need(dish.isExpFull(), Reply::ERROR_NO_EXP);
  UserStaff& cook = need(account.data->getStaff(wish.staffUid), Reply::ERROR_STAFF_UNAVAILABLE);
  needPlaced(account, wish.kitchenUid, Statics::TYPE_KITCHEN, Reply::ERROR_STAFF_UNAVAILABLE);
  need(cook.isCooker() && isKitchenFree(*account.data, cook, wish.kitchenUid), Reply::ERROR_STAFF_UNAVAILABLE);
  need(cook.getEnergyLimit() >= dish.getResearchApCost(), Reply::ERROR_STAFF_NO_AP);
  need(cook.getCook(true) >= dish.getStudyNeedCook(), Reply::ERROR_LOW_COOK_ATTR);
  for (const Item& item : costsOf(MenuDef::datas[dish.id]->getStudyMaterial(dish.star))) {
    need(held(account, item.type, item.id) >= item.count, Reply::ERROR_NO_MATERIALS);
    pay(account, item);
  }
  reply.uid = putToResearch(account, dish, cook, wish.kitchenUid).uid;
}

static void confirmResearch(Account& account, DishUpgradeIsCompleteRequest& request,
                            DishUpgradeIsCompleteResponse& reply) {
  DishUpgradeSequence& job = needResearch(account, request.sequenceUid);
  const Menu& dish = need(account.data->getMenu(job.dishId));
  reply.timeDifference = researchLeft(job);
  if (reply.timeDifference == 0) job.status = DishUpgradeIsCompleteResponse::DISH_UPGRADE_COMPLETE;
  reply.status = job.status;
  reply.star = dish.star;
  reply.exp = dish.exp;
}

static void hurryResearch(Account& account, ImmediatelyCompleteDishUpgradeRequest& request,
                          ImmediatelyCompleteDishUpgradeResponse& reply) {
  DishUpgradeSequence& job = needResearch(account, request.sequenceUid);
  need(researchLeft(job) > 0, "研发已经完成了。");
  reply.price = FormulaHandle::get_NeedCrystal_ImStudyMenu(researchLeft(job));
  need(held(account, Statics::TYPE_CRYSTALS) >= reply.price, Response::ERROR_NO_CRYSTALS);
  payPrice(account, Statics::TYPE_CRYSTALS, reply.price);
  endResearchNow(job);
  reply.success = true;
}

static void giveUpResearch(Account& account, CancelDishUpgradeRequest& request, CancelDishUpgradeResponse&) {
  need(account.data->removeDishUpgradeSequence(request.sequenceUid), "这次研发已经结束了。");
}

// Refuses unless confirmResearch() has told the game that the research is finished: some games would otherwise remove
// the research without raising the star.
static void takeResearch(Account& account, RemoveDishUpgradeSequenceRequest& request,
                         RemoveDishUpgradeSequenceResponse&) {
  const DishUpgradeSequence& job = needResearch(account, request.sequenceUid);
  need(job.isStateFinish(), "研发还没有完成。");
  Menu& dish = need(account.data->getMenu(job.dishId));
  dish.addStar(1);
  account.data->removeDishUpgradeSequence(job.uid);
}

// ---- the role `settled` has three dishes ready for their next star, and has just finished the research for one

static void prepareResearch(Account& account) {
  constexpr int ripeDishes[] = {3, 4, 6};
  if (account.role() != Role::settled) return;
  for (const int id : ripeDishes) {
    Menu& dish = *account.data->getMenu(id);
    dish.unlock();
    dish.exp = dish.getExpLimit();
  }
  const auto cooks = rowsWith(account.data->staffList, [](auto& girl) { return girl.isCooker(); });
  if (const UserStaff& cook = *cooks.last(); isKitchenFree(*account.data, cook, cook.furnitureUid))
    endResearchNow(putToResearch(account, *account.data->getMenu(ripeDishes[0]), cook, cook.furnitureUid));
}

static const Answers researchAnswers = {
    serve(beginResearch),  serve(confirmResearch), serve(hurryResearch),
    serve(giveUpResearch), serve(takeResearch),    prepare("research", prepareResearch),
};

}  // namespace game::server
