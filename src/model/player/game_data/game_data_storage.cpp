// The size of the rooms, and what is in the warehouse.
#include "defs/rows/costumes.h"
#include "defs/rows/restaurant.h"
#include "model/beans/lists.h"
#include "model/player/blocks/storage.h"
#include "model/player/game_data.h"

namespace game {

// ---- the rooms

int GameData::countSet(const Array<bool>& flags) {
  int count = 0;
  for (bool flag : flags) count += flag ? 1 : 0;
  return count;
}

Ref<Expand_RestaurantBean> GameData::getCurrExpandRestaurantBean() const {
  const auto step = firstRow(Expand_Restaurant::datas, [&](auto& row) {
    return row.AreaXTileSum == restaurantXTileSum && row.AreaYTileSum == restaurantYTileSum;
  });
  return step ? step : Expand_Restaurant::datas.first();
}

int GameData::getMaxWorkStaffSum() const { return getCurrExpandRestaurantBean()->WorkStaff; }
int GameData::getMaxRestStaffSum() const { return getCurrExpandRestaurantBean()->RestStaff; }
int GameData::getMaxKitchenSum() const { return getCurrExpandRestaurantBean()->Kitchen; }
int GameData::getMaxContainerSum() const { return getCurrExpandRestaurantBean()->Container; }

// ---- items

List<Ref<StorageItem>> GameData::getStorageItemList() { return getStorageBlock()->storageItemList; }

List<Ref<StorageItem>> GameData::getStorageItemList(int type) {
  return rowsWith(getStorageItemList(), [=](auto& item) { return item.type == type; });
}

int GameData::getMainIngredientSum(int id) {
  const auto stack =
      firstRow(getStorageItemList(Statics::TYPE_DISH_MATERIAL), [=](auto& item) { return item.id == id; });
  return stack ? stack->getSum() : 0;
}

// ---- clothes

Rows<DressDefBean> GameData::getCostomeDefList(int type) {
  switch (type) {
    case C_DressDef::type: return C_DressDef::datas;
    case C_HeadwearDef::type: return C_HeadwearDef::datas;
    case C_FacewearDef::type: return C_FacewearDef::datas;
    default: return nullptr;
  }
}

Ref<DressDefBean> GameData::getCostumeDef(int type, int id) {
  const Rows<DressDefBean> rows = getCostomeDefList(type);
  return !rows.isNull() && id >= 0 && id < rows.size() ? rows[id] : nullptr;
}

List<Ref<StorageCostume>> GameData::getStorageCostumeList() const { return storageBlock->storageCostumeList; }

Ref<StorageCostume> GameData::getStorageCostume(int type, int id) const {
  return firstRow(getStorageCostumeList(), [=](auto& costume) { return costume.type == type && costume.id == id; });
}

int GameData::getStorageCostumeSum(int type) const {
  return countWith(getStorageCostumeList(), [=](auto& costume) { return costume.type == type; });
}

int GameData::getStorageCostumeSum(int type, int id) const {
  return countWith(getStorageCostumeList(), [=](auto& costume) { return costume.type == type && costume.id == id; });
}

static Ref<StorageCostume> costumeWornBy(const GameData& data, int type, int64_t staffUid) {
  return firstRow(data.getStorageCostumeList(),
                  [=](auto& costume) { return costume.type == type && costume.staffUid == staffUid; });
}

Ref<StorageCostume> GameData::getDressFor(int64_t staffUid) const {
  return costumeWornBy(*this, Statics::TYPE_DRESS, staffUid);
}
Ref<StorageCostume> GameData::getHeadFor(int64_t staffUid) const {
  return costumeWornBy(*this, Statics::TYPE_HEADWEAR, staffUid);
}
Ref<StorageCostume> GameData::getFaceFor(int64_t staffUid) const {
  return costumeWornBy(*this, Statics::TYPE_FACEWEAR, staffUid);
}

}  // namespace game
