/*
 * Carries fractional amounts into whole counts, sets up stored dishes and totals storage
 * categories.
 */
#include "model/beans/items.h"

#include "defs/item_types.h"

namespace game {

void PomItem::Adjust() {
  // From 2.75, `sum` gains 2 and 0.75 stays; exactly 1 is left alone.
  if (adjust <= 1) return;
  const int whole = int(adjust);
  sum += whole;
  adjust -= float(whole);
}

StorageDish::StorageDish(int dishId, int count, int64_t ownUid) : uid(ownUid), baseRate(0.5f), cook(100) {
  type = Statics::TYPE_STORAGE_DISH;
  id = dishId;
  sum = count;
}

int PomStorageCategoryDishBean::getSum() const { return sumOf(items); }
int PomStorageCategoryMaterialBean::getSum() const { return sumOf(materials); }

}  // namespace game
