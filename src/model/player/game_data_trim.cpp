// A server may be newer than these tables. Rows are found by their place, so what lies beyond the last one must go.
#include "defs/costumes.h"
#include "defs/furniture.h"
#include "defs/item_types.h"
#include "defs/kitchen.h"
#include "defs/shops.h"
#include "defs/tasks.h"
#include "engine/core/log.h"
#include "model/beans/jobs.h"
#include "model/beans/records.h"
#include "model/player/blocks.h"
#include "model/player/furniture_sets.h"
#include "model/player/game_data.h"
#include "model/player/user_staff.h"

namespace game {

template <class Entry, class Unknown>
static void dropUnknown(List<Ref<Entry>>& entries, Unknown unknown) {
  for (int i = entries.size() - 1; i >= 0; --i)
    if (unknown(*entries[i])) entries.removeAt(i);
}

template <class Entry, class Owner, class Row>
static void dropBeyond(List<Ref<Entry>>& entries, int Owner::*id, const Rows<Row>& table) {
  dropUnknown(entries, [&](const Entry& entry) { return entry.*id >= table.size(); });
}

// It leaves a gap in the room, so the log says why.
static bool isUnknownFurniture(const StorageFurniture& piece) {
  if (GameData::getFurnitureDef(piece.type, piece.id)) return false;
  Log::write(Log::warning,
             "unknown furniture: type " + std::to_string(piece.type) + ", design " + std::to_string(piece.id));
  return true;
}

static bool isUnknownCostume(const StorageCostume& costume) {
  const Rows<DressDefBean> table = GameData::getCostomeDefList(costume.type);
  return !table.isNull() && costume.id >= table.size();
}

static bool isUnknownItem(const StorageItem& item) {
  switch (item.type) {
    case Statics::TYPE_GIFT: return item.id >= GiftDef::datas.size();
    case Statics::TYPE_STAFF_PIECE: return item.id >= StaffDef::datas.size();
    case Statics::TYPE_DISH_MATERIAL: return item.id >= M_MainIngreDef::datas.size();
    case Statics::TYPE_GAME_PACKAGE: return item.id >= P_PackDef::datas.size();
    case Statics::TYPE_POTION:
    case Statics::TYPE_EXP_BOOK: return item.id >= P_Article::datas.size();
    default: return false;
  }
}

void GameData::trim() {
  dropUnknown(storageFurnitureList, isUnknownFurniture);
  for (const auto& piece : storageFurnitureList) furnitureSets->fillFurnitureSet(piece);

  dropBeyond(staffList, &UserStaff::id, StaffDef::datas);
  dropBeyond(collectionList, &StaffCollectionInfo::id, StaffDef::datas);
  dropBeyond(foundSpCustomers, &SpCustomerRecord::customerId, StaffDef::datas);
  dropBeyond(menuList, &Menu::id, MenuDef::datas);
  dropBeyond(cookSequenceList, &CookingSequence::dishId, MenuDef::datas);
  dropBeyond(dishUpgradeSequenceList, &DishUpgradeSequence::dishId, MenuDef::datas);
  dropBeyond(exploreSequenceList, &ExploreSequence::placeId, Explore::datas);
  dropBeyond(gifts, &GiftBean::id, GiftDef::datas);

  GameDataStorageBlock& storage = *storageBlock;
  dropUnknown(storage.storageCostumeList, isUnknownCostume);
  dropUnknown(storage.storageItemList, isUnknownItem);
  // The shelves are listed by looking up each stack's row: one unknown stack would hide all the others.
  dropBeyond(storage.container, &StorageDish::id, MenuDef::datas);
  for (const auto& category : storage.dishCategories) dropBeyond(category->items, &StorageDish::id, MenuDef::datas);
}

}  // namespace game
