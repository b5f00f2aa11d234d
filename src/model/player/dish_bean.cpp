/*
 * Joins a dish's record with its table row and works out prices from both.
 */
#include "model/player/dish_bean.h"

#include <cmath>

#include "engine/values/numbers.h"
#include "model/player/user_bean.h"

namespace game {

void DishBean::setMenu(const Ref<Menu>& known) {
  menu = known;
  def = MenuDef::datas[known->id];
}

int DishBean::getPrice() const {
  // An index outside the price list falls back to the first price; with three prices, both -1 and
  // 3 give Price[0].
  const int index = menu->getStarIndex();
  return def->Price[index >= 0 && index < def->Price.size() ? index : 0];
}

int DishBean::getPrice1() const {
  // Fractions round up: a price of 25 at a factor of 0.5 becomes 13.
  return toInt(std::ceil(UserBean::own()->gameData->dishPricePercent * float(getPrice())));
}

bool DishBean::isUnlocked() const { return menu->isUnlocked(UserBean::own()->getRestaurantLevel()); }

}  // namespace game
