#include "model/beans/items.h"

namespace game {

namespace {

template <class Items>
int sumOf(const Items& items) {
  int sum = 0;
  for (const auto& item : items) sum += item->getSum();
  return sum;
}

}  // namespace

void PomItem::Adjust() {
  if (adjust <= 1) return;
  const int whole = int(adjust);
  sum += whole;
  adjust -= float(whole);
}

int PomStorageCategoryDishBean::getSum() const { return sumOf(items); }
int PomStorageCategoryMaterialBean::getSum() const { return sumOf(materials); }

}  // namespace game
