// The rules of `UserBean` that need no player, so that the server can use them. All other bodies are in `player/`.
#include "model/player/user_bean.h"

#include <cmath>
#include <numbers>

#include "defs/rows/tasks.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/server.h"

namespace game {

Ref<ServerSettingBean> UserBean::settings = make<ServerSettingBean>();

bool UserBean::isInShopWork(int work) {
  return work == UserStaff::TYPE_COOK || work == UserStaff::TYPE_WAITER || work == UserStaff::TYPE_PROMOTER;
}

void UserBean::fillFurnitureSet(FurnitureSetList set, const Ref<StorageFurniture>& furniture) {
  if (const auto same = firstRow(set, [&](auto& held) { return held.id == furniture->id; }))
    return same->addItem(furniture);
  set.add(make<StorageFurnitureSet>(furniture));
}

static int endOfMapLevel(int mapId, int level) { return level < 0 ? 0 : Explore_AreaLv::datas[level]->AreaEXP[mapId]; }

int UserBean::getExploreMapLevelFromExp(int mapId, int exp) {
  const int last = Explore_AreaLv::datas.size() - 1;
  for (int level = 0; level < last; ++level)
    if (exp < endOfMapLevel(mapId, level)) return level;
  return last;
}

int UserBean::getExploreMapPercent(int mapId, int exp) {
  const int level = getExploreMapLevelFromExp(mapId, exp);
  const int low = endOfMapLevel(mapId, level - 1), high = endOfMapLevel(mapId, level);
  return high == low ? 0 : int(int64_t(exp - low) * 100 / (high - low));
}

Array<int> UserBean::getExploreMapExp_Numerator(int mapId, int exp) {
  if (Explore_AreaLv::datas.empty()) return {1, 1};
  const int level = getExploreMapLevelFromExp(mapId, exp);
  const int low = endOfMapLevel(mapId, level - 1), high = endOfMapLevel(mapId, level);
  if (exp >= high) return {high, high};
  return {exp - low, high - low};
}

double UserBean::rad(double degrees) { return degrees * std::numbers::pi / 180; }

double UserBean::getDistance(double lat1, double lng1, double lat2, double lng2) {
  constexpr double earthRadius = 6378.137, toTenthsOfMetres = 10'000;
  const auto haversine = [](double angle) { return std::pow(std::sin(angle / 2), 2); };
  const double share =
      haversine(rad(lat1) - rad(lat2)) + std::cos(rad(lat1)) * std::cos(rad(lat2)) * haversine(rad(lng1) - rad(lng2));
  const double kilometres = 2 * std::asin(std::sqrt(std::min(share, 1.0))) * earthRadius;
  return double(roundEven(kilometres * toTenthsOfMetres)) / toTenthsOfMetres;
}

}  // namespace game
