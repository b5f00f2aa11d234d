// Girls who are away: exploring, or delivering an order.
#include "defs/rows/tasks.h"
#include "defs/server_time.h"
#include "model/beans/tasks/jobs.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/takeout.h"
#include "model/rules/dispatch_rules.h"
#include "player/user_bean.h"

namespace game {

// ---- the maps

Ref<ExploreMap> UserBean::getExploreMap(int id) { return ExploreRules::mapOf(*gameData, id); }

int UserBean::getExploreMapExp(int mapId) {
  const auto known = firstRow(gameData->exploreMapExp, [=](auto& map) { return map.mapId == mapId; });
  return known ? known->mapExp : 0;  // adds no record, because the player may only be looking at the area
}

// Level indexes start at 0, and the level before the first ends at 0 points, so level 0 runs from
// 0 to its own AreaEXP.
static int endOfMapLevel(int mapId, int level) { return level < 0 ? 0 : Explore_AreaLv::datas[level]->AreaEXP[mapId]; }

// Takes one off to get the zero-based index that endOfMapLevel expects.
int UserBean::getExploreMapLevelFromExp(int mapId, int exp) { return ExploreRules::levelAt(mapId, exp) - 1; }

int UserBean::getExploreMapPercent(int mapId, int exp) {
  const int level = getExploreMapLevelFromExp(mapId, exp);
  const int low = endOfMapLevel(mapId, level - 1);
  const int high = endOfMapLevel(mapId, level);
  // With low 100, high 300 and exp 150 this gives 50 * 100 / 200 = 25. The product is 64 bits wide
  // so that large values don't overflow, and a level without width gives 0 instead of a division
  // by zero.
  return high == low ? 0 : int(int64_t(exp - low) * 100 / (high - low));
}

Array<int> UserBean::getExploreMapExp_Numerator(int mapId, int exp) {
  if (Explore_AreaLv::datas.empty()) return {1, 1};
  const int level = getExploreMapLevelFromExp(mapId, exp);
  const int low = endOfMapLevel(mapId, level - 1);
  const int high = endOfMapLevel(mapId, level);
  // From the end of the level on, both numbers are the total, a full bar: for a level from 100 to
  // 300, exp 150 gives 50 of 200 and exp 300 gives 300 of 300.
  if (exp >= high) return {high, high};
  return {exp - low, high - low};
}

// ---- the runs

Ref<ExploreSequence> UserBean::getExploreSequence(int placeId) const {
  return firstRow(gameData->exploreSequenceList, [=](auto& run) { return run.placeId == placeId; });
}

// The argument's type picks the overload: a girl's uid passed as int would be taken for a place.
Ref<ExploreSequence> UserBean::getExploreSequence(int64_t staffUid) const {
  return firstRow(gameData->exploreSequenceList, [=](auto& run) { return run.hasStaff(staffUid); });
}

bool UserBean::isExploreFinished(const Ref<ExploreSequence>& run) {
  // The comparison is strict: a run with start 1000 and length 600 is finished from 1601 on,
  // unless its status says so earlier.
  return run->status == ExploreSequence::EXPLORE_DONE ||
         run->startTime + getExploreTime(run->placeId) < ServerTime::now();
}

int64_t UserBean::getExploreTime(int placeId) { return Explore::getExploreTimeMM(placeId); }

// ---- take-out

Ref<PomTakeoutOrderBean> UserBean::getTakeoutOrdersByStaffUId(int64_t staff_uid) const {
  // An order can be without a girl, so staff is checked before its uid is read.
  return firstRow(gameData->takeoutBlock->orders,
                  [=](auto& order) { return order.staff && order.staff->uid == staff_uid; });
}

Ref<PomTakeoutOrderBean> UserBean::getTakeoutOrdersByVechiel(int vehicleId) const {
  return firstRow(gameData->takeoutBlock->orders, [=](auto& order) { return order.order_template_id == vehicleId; });
}

}  // namespace game
