// Removes from a record what the tables don't know, as the server can be newer. Rows are found by their index, so only
// ids beyond the last row must go.
#include "defs/numbers/item_types.h"
#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "engine/core/log.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "model/player/game_data.h"

namespace game {

template <class Entry, class Owner, class Row>
static void dropBeyond(List<Ref<Entry>>& entries, int Owner::* id, const Rows<Row>& table) {
  removeAllWith(entries, [&](const Entry& entry) { return entry.*id >= table.size(); });
}

// Also removes ids below `lowest`. For lists whose rows are all looked up at once, where a single negative id would
// make the login fail or hide the other entries.
template <class Entry, class Owner, class Row>
static void dropOutside(List<Ref<Entry>>& entries, int Owner::* id, const Rows<Row>& table, int lowest = 0) {
  removeAllWith(entries, [&](const Entry& entry) { return entry.*id < lowest || entry.*id >= table.size(); });
}

template <class Dish>
static void limitStars(const List<Ref<Dish>>& dishes) {
  for (const auto& dish : dishes) dish->star = std::min(dish->star, Menu::MAX_STAR);
}

template <class Row>
static void limitStep(int& step, const Rows<Row>& table) {
  step = std::min(step, std::max(table.size() - 1, 0));
}

// Logged, because the missing piece leaves a gap in the room.
static bool isUnknownFurniture(const StorageFurniture& piece) {
  if (GameData::getFurnitureDef(piece.type, piece.id)) return false;
  Log::write(Log::warning,
             "unknown furniture: type " + std::to_string(piece.type) + ", design " + std::to_string(piece.id));
  return true;
}

// The rows of most types of furniture are found by their index, too.
static bool isBeyondFurnitureTable(const StorageFurniture& piece) {
  switch (piece.type) {
    case Statics::TYPE_MONTHCARD:
    case Statics::TYPE_THEME_ROBOT:
    case Statics::TYPE_F_CARPET:
    case Statics::TYPE_FUNCTION: return false;
    default: return piece.id >= GameData::getFurnitureDefList(piece.type).size();
  }
}

// Of the table in which such items are found by their place. -1: there is none.
static int rowsFor(int type) {
  switch (type) {
    case Statics::TYPE_GIFT: return GiftDef::datas.size();
    case Statics::TYPE_STAFF_PIECE: return StaffDef::datas.size();
    case Statics::TYPE_DISH_MATERIAL: return M_MainIngreDef::datas.size();
    case Statics::TYPE_GAME_PACKAGE: return P_PackDef::datas.size();
    case Statics::TYPE_POTION:
    case Statics::TYPE_EXP_BOOK: return P_Article::datas.size();
    case Statics::TYPE_STAFF_ROOM_ITEM: return C_RoomDef::datas.size();
    case Statics::TYPE_DRESS:
    case Statics::TYPE_HEADWEAR:
    case Statics::TYPE_FACEWEAR: return GameData::getCostomeDefList(type).size();
    default: return -1;
  }
}

static bool isUnknownItem(const PomItem& item) {
  const int rows = rowsFor(item.type);
  return rows >= 0 && (item.id < 0 || item.id >= rows);
}

static bool isUnknownPainting(const PomCollect& painting) { return !P_Collection::getCollection(painting.collectId); }

void GameData::trim() {
  preLoad();
  dropOutside(staffList, &UserStaff::id, StaffDef::datas, UserStaff::NO_DESIGN);
  dropBeyond(collectionList, &StaffCollectionInfo::id, StaffDef::datas);
  dropBeyond(foundSpCustomers, &SpCustomerRecord::customerId, StaffDef::datas);
  dropOutside(menuList, &Menu::id, MenuDef::datas);
  dropOutside(cookSequenceList, &CookingSequence::dishId, MenuDef::datas);
  dropOutside(dishUpgradeSequenceList, &DishUpgradeSequence::dishId, MenuDef::datas);
  limitStars(menuList);
  limitStars(cookSequenceList);
  dropOutside(exploreSequenceList, &ExploreSequence::placeId, Explore::datas);
  dropBeyond(gifts, &GiftBean::id, GiftDef::datas);

  GameDataStorageBlock& storage = *getStorageBlock();
  removeAllWith(storage.storageCostumeList, isUnknownItem);
  removeAllWith(storage.storageStaffRoomItemList, isUnknownItem);
  removeAllWith(storage.collect, isUnknownPainting);
  removeAllWith(storage.storageItemList, isUnknownItem);
  removeAllWith(storage.noLengthItemList, isUnknownItem);
  dropOutside(storage.container, &StorageDish::id, MenuDef::datas);
  limitStep(storage.itemStorageLevel, Item_LimitDef::datas);
  limitStep(storage.addStorageLengthTimes, F_ShelfLimitDef::datas);
  limitStars(storage.container);
  for (const auto& category : storage.dishCategories) {
    dropOutside(category->items, &StorageDish::id, MenuDef::datas);
    limitStars(category->items);
  }
}

void GameData::preLoad() {
  removeAllWith(storageFurnitureList, isUnknownFurniture);
  removeAllWith(storageFurnitureList, isBeyondFurnitureTable);
  setFurnitures(storageFurnitureList);
}

void GameData::clear() {
  staffList.clear();
  menuList.clear();
  collectionList.clear();
  storageFurnitureList.clear();
  getStorageItemList().clear();
  gifts.clear();
  cookSequenceList.clear();
  dishUpgradeSequenceList.clear();
  exploreSequenceList.clear();
  exploreMapExp.clear();
  foundSpCustomers.clear();
  userData->clear();
}

}  // namespace game
