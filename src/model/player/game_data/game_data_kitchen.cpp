// The dishes in a player's record, and the running jobs.
#include "defs/numbers/monitors.h"
#include "defs/rows/kitchen.h"
#include "defs/server_time.h"
#include "model/beans/tasks/goals.h"
#include "model/beans/tasks/jobs.h"
#include "model/player/blocks/contest.h"
#include "model/player/game_data.h"

namespace game {

// ---- dishes

Ref<Menu> GameData::getMenu(int id) const {
  return firstRow(menuList, [=](auto& menu) { return menu.id == id; });
}

// A dish that is not in the list counts as unlocked; only a listed one is tested against the
// restaurant's level.
bool GameData::isMenuUnlocked(int id) const {
  const auto menu = getMenu(id);
  return !menu || menu->isUnlocked(getRestaurantLevel());
}

List<Ref<Menu>> GameData::unlockedMenus() const {
  // The level is worked out once in the capture, not again for each dish.
  return rowsWith(menuList, [level = getRestaurantLevel()](auto& menu) { return menu.isUnlocked(level); });
}

// The dish must be in menuList, as the result of the search is used unchecked.
void GameData::unlockMenu(int id) { getMenu(id)->unlock(); }

// More stars win whatever the price. Between equals the price at that star decides, but only from
// one star up: two dishes without stars are never better than each other, so the one found first
// stays.
static bool isBetterDish(const Menu& dish, const Menu& than) {
  const auto price = [](const Menu& menu) { return MenuDef::datas[menu.id]->Price[menu.getStarIndex()]; };
  return dish.star > than.star || (dish.star == than.star && dish.star > 0 && price(dish) > price(than));
}

Ref<Menu> GameData::getBestMenu() const {
  const int level = getRestaurantLevel();
  Ref<Menu> best;
  for (const auto& menu : menuList)
    if (!best || (best->isUnlocked(level) && isBetterDish(*menu, *best))) best = menu;
  return best;
}

// The contest is over at end_time itself, not just after it. -1 means no contest, an ended one or
// no delivery goal for this dish, which keeps it apart from a goal with a score of 0.
int GameData::contestContainDish(int dishId) const {
  if (!contestBlock || ServerTime::now() >= contestBlock->end_time) return -1;
  const auto task = firstRow(contestBlock->taskList, [=](auto& goal) {
    return goal.monitorType == Monitor::dishesDeliveredBy && goal.itemId == dishId;
  });
  return task ? task->score : -1;
}

// ---- jobs

Ref<CookingSequence> GameData::getCookingSequence(int64_t uid) const {
  return firstRow(cookSequenceList, [=](auto& job) { return job.uid == uid; });
}

// A kitchen is a piece of furniture, so its uid is compared with the job's furnitureUid. Null
// means that no job runs on it.
Ref<CookingSequence> GameData::getCookingSequenceByKitchen(int64_t kitchenUid) const {
  return firstRow(cookSequenceList, [=](auto& job) { return job.furnitureUid == kitchenUid; });
}

Ref<CookingSequence> GameData::getCookingSequenceByStaff(int64_t staffUid) const {
  return firstRow(cookSequenceList, [=](auto& job) { return job.staffUid == staffUid; });
}

Ref<DishUpgradeSequence> GameData::getDishUpgradeSequence(int dishId) const {
  return firstRow(dishUpgradeSequenceList, [=](auto& job) { return job.dishId == dishId; });
}

// The argument's type picks between this and the overload above: an int64_t is matched against the
// job's uid, an int against the dish. A uid kept in an int would search for a dish.
Ref<DishUpgradeSequence> GameData::getDishUpgradeSequence(int64_t uid) const {
  return firstRow(dishUpgradeSequenceList, [=](auto& job) { return job.uid == uid; });
}

Ref<DishUpgradeSequence> GameData::getDishUpgradeSequencebyStaff(int64_t staffUid) const {
  return firstRow(dishUpgradeSequenceList, [=](auto& job) { return job.staffUid == staffUid; });
}

Ref<ExploreSequence> GameData::getExploreSequence(int64_t uid) const {
  return firstRow(exploreSequenceList, [=](auto& run) { return run.uid == uid; });
}

}  // namespace game
