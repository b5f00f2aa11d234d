// Outings with a girl. Chance decides how many scenes an outing has. The highest number at a place so far is the number
// of her hearts there.
#include "defs/rows/stories.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "model/beans/people/staff.h"
#include "model/girls/girl_care.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/staff.h"
#include "protocol/staff_care.h"
#include "server/answers.h"
#include "server/core/chance.h"

namespace game::server {

static constexpr int kMostHearts = 3;
static constexpr int kOpeningOrder[] = {0, 4, 3, 1, 5, 2};  // each opens with three hearts at the one before it

static bool isOpen(const GameDataStaffBlock& block, int girlId, int spot) {
  const int* place = std::ranges::find(kOpeningOrder, spot);
  return place == kOpeningOrder || block.getshoppingstar(girlId, place[-1]) >= kMostHearts;
}

static Ref<PomStaffShopping> recordOf(GameDataStaffBlock& block, int girlId, int spot) {
  block.setshoppingstar(girlId, spot, 0);
  return firstRow(block.shoppingList, [&](auto& one) { return one.staffId == girlId && one.shoppingId == spot; });
}

// Returns the row of the next scene, or a number below 0 if the outing ends. The tables count scenes from 1, and name
// first the scene that follows if all goes well.
static int sceneAfter(const Staff_ShoppingBranchDefBean& scene, bool goesWell) {
  const int place = goesWell ? 0 : indexByWeight(wholeNumbers(scene.NextBranchWeights));
  return wholeNumbers(scene.NextBranchIds)[place] - 1;
}

static Ref<PomStaffShoppingBranch> spendScene(Account& account, UserStaff& girl, const Staff_ShoppingDefBean& spot,
                                              const Staff_ShoppingBranchDefBean& scene) {
  const auto told = make<PomStaffShoppingBranch>();
  told->shoppingBranchId = scene.Id + 1;
  told->favorabilityPoint = scene.FavorabilityPoint;
  told->staffExp = scene.StaffExp;
  girl.addExp(scene.StaffExp);
  addFavour(account, girl, float(scene.FavorabilityPoint));
  if (!scene.timesClear) return told;
  const RewardList keepsakes = RewardBean::decodeList(spot.RareReward);
  told->rewards = grant(account, RewardList{keepsakes[Random::range(0, keepsakes.size())]}).rewards;
  return told;
}

static void goOut(Account& account, X12001Request& request, X12001Response& reply) {
  constexpr int kSureOuting = 3;  // from the third on, outings go well until the next place is open
  UserStaff& girl = needGirl(account, request.staffUid);
  const Staff_ShoppingDefBean& spot = needRow(Staff_ShoppingDef::datas, request.shoppingId);
  GameDataStaffBlock& block = *account.data->staffBlock;
  need(isOpen(block, girl.id, spot.Id));
  const Item guides{Statics::TYPE_CONSUMABLE, Staff_ShoppingDef::DATE_GUIDE, spot.DailyTimes};
  need(held(account, guides.type, guides.id) >= guides.count, X12001Response::ERROR_NO_SHOPPING_ITEMS);
  pay(account, guides);

  reply.shopping = recordOf(block, girl.id, spot.Id);
  PomStaffShopping& record = *reply.shopping;
  record.lastShoppingTime = Clock::now();
  const bool goesWell = ++record.times >= kSureOuting && record.shoppingStar < kMostHearts;
  for (int row = spot.firstBranch(); row >= 0 && reply.branchList.size() < kMostHearts;) {
    const Staff_ShoppingBranchDefBean& scene = needRow(Staff_ShoppingBranchDef::datas, row);
    reply.branchList.add(spendScene(account, girl, spot, scene));
    reply.allClear = scene.timesClear;
    row = sceneAfter(scene, goesWell);
  }
  block.setshoppingstar(girl.id, spot.Id, reply.branchList.size());
}

static void listDates(Account& account, X12002Request&, X12002Response& reply) {
  reply.shoppingList = account.data->staffBlock->shoppingList;
}

// For prepared players: the sleepy girl has been to two places. With the role `rich` she has seen the whole town.
static void rememberOutings(Account& account) {
  constexpr int kSleepyGirl = 1;
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  GameDataStaffBlock& block = *account.data->staffBlock;
  block.setshoppingstar(kSleepyGirl, kOpeningOrder[0], kMostHearts);
  block.setshoppingstar(kSleepyGirl, kOpeningOrder[1], 2);
  if (account.role() != Role::rich) return;
  for (const int spot : kOpeningOrder) block.setshoppingstar(kSleepyGirl, spot, kMostHearts);
}

static const Answers dates = {serve(goOut), serve(listDates), prepare("outings", rememberOutings)};

}  // namespace game::server
