#include "player/own_formulas.h"

#include "common/durations.h"
#include "defs/rules/trade.h"
#include "defs/server_time.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/market.h"
#include "model/player/blocks/storage.h"
#include "model/rules/goal_rules.h"
#include "player/user_bean.h"

namespace game::FormulaHandle {

int getShelf_TotleLenght() {
  const int steps = UserBean::own()->gameData->storageBlock->addStorageLengthTimes;
  return PellixStatic::Shelf_Expand_BaseSpace + steps * PellixStatic::Shelf_Expand_Space;
}

float getShowShui(int sellPlayerId) { return Trade::taxRate(UserBean::own()->getVipLevel(), sellPlayerId); }

int getMarketBuyPrice(int sellPlayerId, int basePrice, int num) {
  return Trade::withTax(getShowShui(sellPlayerId), basePrice, num);
}

int getUnlockPositionPrice() { return Trade::priceOfNextPlace(UserBean::own()->gameData->marketBlock->getMax()); }

static bool hasRoomForCommission(const GameData& data) {
  const GameDataTaskBlock& tasks = *data.taskBlock;
  const int offered =
      countWith(tasks.staffTaskPool, [&](auto& task) { return task.isShow && canOfferCommission(data, task.staffId); });
  const int running = tasks.claimStaffTaskList.size();
  const int taken = std::max(running, tasks.claimStaffTaskNum->getTimes());
  return running < GoalRules::kMostCommissions && taken + offered < PellixStatic::dailyReviceTaskStaffCount &&
         tasks.showStaffTaskNum->getTimes() < PellixStatic::dailyShowTaskCount;
}

bool isCouldEntrust() {
  constexpr int64_t pause = 5 * kMinute;
  const int64_t now = ServerTime::now();
  if (NetSender::entrustTime < 1 || now - NetSender::entrustTime < pause) return false;
  if (!hasRoomForCommission(*UserBean::own()->gameData)) return false;
  NetSender::entrustTime = now;
  return true;
}

}  // namespace game::FormulaHandle
