/*
 * Splits a removal between the shelves and the storage, shelves first.
 */
#include "model/rules/dish_stock.h"

#include "model/player/blocks/storage.h"

namespace game {

void takeDish(GameDataStorageBlock& storage, int dishId, int sum, bool isFirstUseSkin) {
  const auto onShelves = storage.getShelfDish(dishId);
  // Of 5 dishes with 3 on the shelves, 3 go from there and 2 from the storage.
  const int shelved = onShelves ? std::min(onShelves->getSum(), sum) : 0;
  if (shelved > 0) storage.subShelfDish(dishId, shelved);
  if (sum > shelved) storage.subStorageDish(dishId, sum - shelved, isFirstUseSkin);
}

}  // namespace game
