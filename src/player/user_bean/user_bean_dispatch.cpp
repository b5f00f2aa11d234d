// Girls who are away: exploring, or delivering an order.
#include "defs/rows/tasks.h"
#include "defs/server_time.h"
#include "model/beans/deeds/jobs.h"
#include "model/beans/deeds/takeout.h"
#include "model/player/blocks/takeout.h"
#include "model/player/user_bean.h"

namespace game {

// ---- the maps

Ref<ExploreMap> UserBean::getExploreMap(int id) {
  if (const auto known = firstRow(gameData->exploreMapExp, [=](auto& map) { return map.mapId == id; })) return known;
  gameData->exploreMapExp.add(make<ExploreMap>(id, 0));
  return gameData->exploreMapExp.last();
}

int UserBean::getExploreMapExp(int mapId) {
  const auto known = firstRow(gameData->exploreMapExp, [=](auto& map) { return map.mapId == mapId; });
  return known ? known->mapExp : 0;  // adds no record, because the player may only be looking at the area
}

// ---- the runs

Ref<ExploreSequence> UserBean::getExploreSequence(int placeId) const {
  return firstRow(gameData->exploreSequenceList, [=](auto& run) { return run.placeId == placeId; });
}

Ref<ExploreSequence> UserBean::getExploreSequence(int64_t staffUid) const {
  return firstRow(gameData->exploreSequenceList, [=](auto& run) { return run.hasStaff(staffUid); });
}

bool UserBean::isExploreFinished(const Ref<ExploreSequence>& run) {
  return run->status == ExploreSequence::EXPLORE_DONE ||
         run->startTime + getExploreTime(run->placeId) < ServerTime::now();
}

int64_t UserBean::getExploreTime(int placeId) { return Explore::getExploreTimeMM(placeId); }

// ---- take-out

Ref<PomTakeoutOrderBean> UserBean::getTakeoutOrdersByStaffUId(int64_t staff_uid) const {
  return firstRow(gameData->takeoutBlock->orders,
                  [=](auto& order) { return order.staff && order.staff->uid == staff_uid; });
}

Ref<PomTakeoutOrderBean> UserBean::getTakeoutOrdersByVechiel(int vehicleId) const {
  return firstRow(gameData->takeoutBlock->orders, [=](auto& order) { return order.order_template_id == vehicleId; });
}

}  // namespace game
