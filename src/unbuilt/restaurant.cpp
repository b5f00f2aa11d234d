/*
 * Opens the special-customer screen (特殊顾客) and answers restaurant queries with empty, false or
 * zero results, while the actions change nothing.
 */
#include "api/restaurant.h"

#include "unbuilt/unwritten.h"

namespace game {

CustomInterface* UIHelp::showCustomInterface(int) {
  return showUnwritten("Prefabs/uis/custom/CustomInterface", "特殊顾客", "icon_smile");
}

void RestaurantScene::forgetSelectedCar() {}
// A fresh empty list, so a loop over the jobs runs zero times.
List<Ref<Task>> RestaurantScene::jobsOnStoves() { return {}; }
void RestaurantScene::placeTakeoutCounter(const Ref<StorageFurniture>&) {}
bool MapEffects::standsOverhead(int) { return false; }
int RestaurantScene::flyingCoins() { return 0; }
int RestaurantScene::flyingFriendship() { return 0; }

void StaffFigures::showLevelUp(int64_t) {}

}  // namespace game
