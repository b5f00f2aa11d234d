#include "model/rules/player_formulas.h"

#include "common/durations.h"
#include "defs/numbers/skills.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rules/trade.h"
#include "model/beans/deeds/jobs.h"
#include "model/girls/girl_care.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/market.h"
#include "model/player/blocks/storage.h"
#include "model/player/user_bean.h"
#include "model/rules/dispatch_rules.h"
#include "model/rules/goal_rules.h"

namespace game::FormulaHandle {

// ---- dishes

int takeMenu_caleFinalMenuCount(const Ref<CookingSequence>& seq, int tempCount, int dishId, int dishStar, float cook,
                                float server) {
  const int portions =
      takeMenu_caleFinalMenuCount(seq->randomSum + seq->addDish, tempCount, dishId, dishStar, cook, server);
  return toInt(seq->addDishMultiple * float(portions));
}

int getImmediatelySellStorageDishesCost(const Ref<StorageDish>& dish) {
  return std::max(1, MenuDef::datas[dish->getId()]->Price[0] * dish->getSum() / 1500);
}

int getShelf_TotleLenght() {
  const int steps = UserBean::own()->gameData->storageBlock->addStorageLengthTimes;
  return PellixStatic::Shelf_Expand_BaseSpace + steps * PellixStatic::Shelf_Expand_Space;
}

// ---- the market

float getShowShui(int sellPlayerId) { return Trade::taxRate(UserBean::own()->getVipLevel(), sellPlayerId); }

int getMarketBuyPrice(int sellPlayerId, int basePrice, int num) {
  return Trade::withTax(getShowShui(sellPlayerId), basePrice, num);
}

int getUnlockPositionPrice() { return Trade::priceOfNextPlace(UserBean::own()->gameData->marketBlock->getMax()); }

// ---- exploration

int get_ExploreAddExp(const List<Ref<UserStaff>>& staffs) {
  float exp = 0;
  for (const auto& staff : staffs) {
    if (!staff) continue;
    exp += ExploreRules::expOfCharm(staff->getCharm(true));
    if (const auto girl = ownGirlWithSkill(staff, WorkSkill::moreExploreExp))
      exp += float(girl->getnewskillcanusenum(WorkSkill::moreExploreExp, 0));
  }
  return int(roundEven(exp));
}

float get_ExploreStaffCharmAdd(const Array<Ref<StaffBean>>& staffs) {
  float bonus = 0;
  for (const auto& girl : staffs) {
    if (!girl) continue;
    bonus += ExploreRules::bonusOfCharm(girl->getCharm(true));
    if (girl->havenewskillcanuse(WorkSkill::moreExploreRewards))
      bonus += girl->getnewskillcanusenumF(WorkSkill::moreExploreRewards, 0);
  }
  return bonus;
}

int get_ExploreRewardCount(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs) {
  return ExploreRules::countOf(*bean, zoneLv, get_ExploreStaffCharmAdd(staffs));
}

float get_ExploreStaffTotlePrecent(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs) {
  return ExploreRules::chanceOf(*bean, zoneLv, get_ExploreStaffCharmAdd(staffs));
}

// ---- commissions

static bool hasRoomForCommission(const GameData& data) {
  const GameDataTaskBlock& tasks = *data.taskBlock;
  const int offered =
      countWith(tasks.staffTaskPool, [&](auto& task) { return task.isShow && mayAskFavours(data, task.staffId); });
  const int running = tasks.claimStaffTaskList.size();
  const int taken = std::max(running, tasks.claimStaffTaskNum->getTimes());
  return running < GoalRules::kMostCommissions && taken + offered < PellixStatic::dailyReviceTaskStaffCount &&
         tasks.showStaffTaskNum->getTimes() < PellixStatic::dailyShowTaskCount;
}

bool isCouldEntrust() {
  constexpr int64_t pause = 5 * kMinute;
  const int64_t now = UserBean::getCurrTimeMM();
  if (NetSender::entrustTime < 1 || now - NetSender::entrustTime < pause) return false;
  if (!hasRoomForCommission(*UserBean::own()->gameData)) return false;
  NetSender::entrustTime = now;
  return true;
}

}  // namespace game::FormulaHandle
