/*
 * Holds the longer methods of the item records: carrying fractions into counts, building dish
 * stacks, summing categories and turning totals by currency into prices.
 */
#include "model/beans/belongings/items.h"

#include "defs/numbers/item_types.h"
#include "defs/rows/kitchen.h"

namespace game {

// With sum 4 and adjust 2.75, sum becomes 6 and 0.75 stays for later. Negative fractions are left
// alone.
void PomItem::Adjust() {
  if (adjust <= 1) return;
  const int whole = int(adjust);
  sum += whole;
  adjust -= float(whole);
}

std::string StorageMaterial::getName() const { return M_MainIngreDef::datas[id]->Name; }

// The two constructors order their arguments differently: count comes second here and fourth
// there. The -1 means that the stack is in no cabinet.
StorageDish::StorageDish(int dishId, int count, int64_t ownUid)
    : StorageDish(dishId, ownUid, -1, count, 0.5f, 100, 0, 0, false) {}

StorageDish::StorageDish(int id, int64_t uid, int64_t furnitureUid, int count, float baseRate, float cook,
                         int shinningDishSum, float comboRate, bool doubleDish)
    : PomItem(Statics::TYPE_STORAGE_DISH, id, count),
      uid(uid),
      furnitureUid(furnitureUid),
      baseRate(baseRate),
      cook(cook),
      shinningDishSum(shinningDishSum),
      comboRate(comboRate),
      doubleDish(doubleDish) {}

std::string StorageCostume::toString() const { return "StorageCostume [staffUid=" + std::to_string(staffUid) + "]"; }

std::string StorageStaffRoomItem::toString() const {
  return "店员房间家具 [staffUid=" + std::to_string(staffUid) + ", id=" + std::to_string(id) +
         ", sum=" + std::to_string(sum) + ", type=" + std::to_string(type) + "]";
}

int PomStorageCategoryDishBean::getSum() const { return sumOf(items); }

// Stores the new empty list in the record, so this getter can't be const.
List<Ref<StorageDish>> PomStorageCategoryDishBean::getItems() {
  if (items.isNull()) items = List<Ref<StorageDish>>();
  return items;
}

int PomStorageCategoryMaterialBean::getSum() const { return sumOf(materials); }

List<Ref<StorageMaterial>> PomStorageCategoryMaterialBean::getMaterials() {
  if (materials.isNull()) materials = List<Ref<StorageMaterial>>();
  return materials;
}

// The map is sorted, so prices come out by ascending currency type, one for each currency.
List<Ref<PomPrice>> pricesOf(const std::map<int, int64_t>& totals) {
  List<Ref<PomPrice>> prices;
  for (const auto [currency, total] : totals) {
    prices.add(make<PomPrice>());
    prices.last()->currencyType = currency;
    // Caps instead of wrapping: a total of 3,000,000,000 becomes 2,147,483,647.
    prices.last()->price = int(std::min<int64_t>(total, INT_MAX));
  }
  return prices;
}

}  // namespace game
