#include "model/booking/research.h"

#include "defs/numbers/monitors.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/lists.h"
#include "model/player/game_data.h"

namespace game {

// A star above the fifth counts as another fifth one.
void countNewStar(Player& player, const Menu& dish) {
  using Monitor::starsOfAnyDish, Monitor::starsOfDish;
  const size_t reached = std::min(size_t(dish.star - 2), starsOfDish.size() - 1);
  player.reportTotal({starsOfDish[reached], 1, dish.id});
  player.reportTotal({starsOfAnyDish[reached]});
  countDishesKnown(player);
}

void countDishesKnown(Player& player) {
  const GameData& data = player.record();
  const int level = data.getRestaurantLevel();
  player.reportTotal(
      {Monitor::dishesKnown, countWith(data.menuList, [=](Menu& dish) { return dish.isUnlocked(level); })});
}

}  // namespace game
