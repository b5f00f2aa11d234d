// The player's furniture: single pieces in the record, and sets of one design for the warehouse.
#include "defs/rows/furniture.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/theme_ids.h"
#include "player/user_bean.h"

namespace game {

// ---- adding and removing furniture

void PlayerFurniture::addFurnitures(bool isFamilyFurniture, const FurnitureList& list, bool isNew) {
  // Family furniture ends the call before anything changes: no piece is added, and neither the
  // order of the sets nor the themes are refreshed.
  if (isFamilyFurniture) return;
  for (const auto& piece : list) {
    // This marks only the incoming object. If the record has the uid already, the piece held there
    // keeps its own mark, because the loop goes on without taking this object over.
    if (isNew) piece->setNew(true);
    if (const auto held = getStorageFurniture(piece->uid)) {
      if (held->type == Statics::TYPE_MONTHCARD) held->monthCard = piece->monthCard;  // the card was renewed
      continue;
    }
    user.gameData->addFurniture(piece);
  }
  // New pieces can change which designs count as new, so the order is made again, once for the
  // whole list.
  sortFurnitureSets();
  caleThemePoolType();
}

// For pieces that the player only tries out. They aren't added to the sets.
void PlayerFurniture::addFurnitures1(const FurnitureList& list) {
  // A uid that the record has already is skipped. Unlike in addFurnitures, a month card that the
  // player holds isn't renewed here.
  for (const auto& piece : list)
    if (!getStorageFurniture(piece->uid)) user.gameData->addStorageFurnitures({piece});
}

// An unknown uid is ignored. Themes noted earlier stay as they are, since nothing here takes a
// design out of themesIds.
void PlayerFurniture::removeStorageFurniture(int64_t uid) {
  const auto piece = getStorageFurniture(uid);
  if (!piece) return;
  user.gameData->removeFurniture(piece);
  // The set is checked only after the removal, so that its sum no longer includes the piece.
  // `piece` still holds the object, which is why its type and id can be read here. A design
  // without pieces is then dropped from the list, so that the screens don't show an empty entry.
  const auto set = getFurnitureSet(piece->type, piece->id);
  if (set && set->getSum() == 0) getFurnitureSetList(piece->type).remove(set);
}

// This fits pieces that came through addFurnitures1: they never got into a set, so there is no set
// to tidy up.
void PlayerFurniture::removeStorageFurniture1(int64_t uid) { user.gameData->removeStorageFurniture(uid); }

// Goes through the sets, not the record, so pieces that were added by addFurnitures1 aren't
// reached. Pieces with any use other than `fromUseType` keep it.
void PlayerFurniture::setAllStatus(int type, byte fromUseType, byte toUseType) {
  for (const auto& set : getFurnitureSetList(type))
    for (const auto& piece : set->furnitures)
      if (piece->useType == fromUseType) piece->setUseType(toUseType);
}

// ---- finding and counting furniture

Ref<StorageFurniture> PlayerFurniture::getStorageFurniture(int64_t uid) const {
  return user.gameData->getStorageFurniture(uid);
}

// Searches the given list alone, so it also works for pieces that aren't in the player's record.
Ref<StorageFurniture> PlayerFurniture::getFurnitureFrom(const FurnitureList& list, int64_t uid) {
  return firstRow(list, [=](auto& piece) { return piece.uid == uid; });
}

Ref<StorageFurniture> PlayerFurniture::getMonthCardFurniture(int monthID) const {
  return firstRow(user.gameData->storageFurnitureList, [=](auto& piece) {
    // The check of `monthCard` comes before its id is read, because a piece of this type may carry
    // no card data.
    return piece.type == Statics::TYPE_MONTHCARD && piece.monthCard && piece.monthCard->id == monthID;
  });
}

FurnitureSetList PlayerFurniture::getFurnitureSetList(int type) const {
  return user.gameData->getFurnitureSetList(type);
}
Ref<StorageFurnitureSet> PlayerFurniture::getFurnitureSet(int type, int id) const {
  return user.gameData->getFurnitureSet(type, id);
}

// The list returned is the set's own, so a caller who changes it changes the set.
FurnitureList PlayerFurniture::getFurnitures(int type, int id) const {
  const auto set = getFurnitureSet(type, id);
  return set ? set->furnitures : nullptr;
}

int PlayerFurniture::getFurnitureSum(int type, int id) const {
  const auto set = getFurnitureSet(type, id);
  return set ? set->getAvailableSum() : 0;
}

int PlayerFurniture::getFurnitureSumShop(int type, int id) const {
  const auto set = getFurnitureSet(type, id);
  return set ? set->getSum() : 0;
}

// Example: of one table design, 2 pieces are spare, 3 stand in the restaurant and 1 in the staff
// room. A restaurant layout can use 2 + 3 = 5, a staff room layout 2 + 1 = 3, and any other
// `bluePrintType` just the 2 spare ones. Outer walls count wherever they are in use.
int PlayerFurniture::getFurnitureAllSum(int type, int id, int bluePrintType) const {
  constexpr int ofRestaurant = 0, ofStaffRoom = 1;
  const auto set = user.gameData->getFurnitureSetByList(type, id);
  if (!set) return 0;
  const auto isAtHand = [=](auto& piece) {
    if (type == Statics::TYPE_F_OUTWALL || piece.isSpare()) return true;
    if (bluePrintType == ofRestaurant) return piece.useType == StorageFurniture::USE_IN_CAFE;
    return bluePrintType == ofStaffRoom && piece.useType == StorageFurniture::USE_IN_STAFFROOM;
  };
  return countWith(set->furnitures, isAtHand);
}

// Counts single pieces in the record, not sets, so pieces that were added by addFurnitures1 are
// included.
int PlayerFurniture::getStorageFurnitureSum() const {
  const auto isStored = [](auto& piece) { return !piece.isPutUp(); };
  return countWith(user.gameData->storageFurnitureList, isStored);
}

int PlayerFurniture::getFurnitureSetSum() const {
  int designs = 0;
  for (const FurnitureSetList& sets :
       {tables, chairs, containers, decos, floors, kitchens, vendings, walls, wallDecos, secondfloor, f_out_wall}) {
    // The first design is the bare floor or wall, which isn't counted.
    const bool firstIsBare = sets.isSameList(floors) || sets.isSameList(walls);
    // Adds 1 for a design with at least one available piece, however many there are. Example:
    // floors 0 and 3 and table 0 are available. Floor 0 is skipped and the others count, which
    // makes 2; id 0 is special only for floors and walls.
    for (const auto& set : sets) designs += set->getAvailableSum() > 0 && !(firstIsBare && set->id == 0);
  }
  return designs;
}

// ---- the sets

// Gives the sets in the record the names that the screens use.
void PlayerFurniture::listFurnitureSets() {
  // The pairs hold references to the members, so the loop below can assign to them although it
  // sees the pairs as const. The lists are shared with the record rather than copied.
  const std::pair<int, FurnitureSetList&> names[] = {
      {Statics::TYPE_TABLE, tables},         {Statics::TYPE_CHAIR, chairs},
      {Statics::TYPE_KITCHEN, kitchens},     {Statics::TYPE_CONTAINER, containers},
      {Statics::TYPE_VENDING, vendings},     {Statics::TYPE_FLOOR, floors},
      {Statics::TYPE_WALL, walls},           {Statics::TYPE_DECO, decos},
      {Statics::TYPE_WALLDECO, wallDecos},   {Statics::TYPE_F_SECONDFLOOR, secondfloor},
      {Statics::TYPE_SHELF, shelfs},         {Statics::TYPE_MONTHCARD, monthcards},
      {Statics::TYPE_F_OUTWALL, f_out_wall}, {Statics::TYPE_F_RAIL, rails},
      {Statics::TYPE_F_CARPET, f_Carpet},    {Statics::TYPE_FUNCTION, functions},
  };
  for (const auto& [type, sets] : names) sets = getFurnitureSetList(type);
  sortFurnitureSets();
}

// Sorts all sets but those of trees and functional pieces, which keep the order in which they were added.
void PlayerFurniture::sortFurnitureSets() {
  // The braces copy only the handles of the lists. Sorting through them reorders the lists that
  // the members and the record share.
  for (const FurnitureSetList& sets : {tables, chairs, kitchens, containers, vendings, floors, walls, decos, wallDecos,
                                       secondfloor, shelfs, f_out_wall, rails, f_Carpet})
    sortFurnitureSet(sets);
}

// The first pass moves new designs to the front. The second compares only designs that are both
// new or both old; for a mixed pair its rule is false either way, so the two groups stay apart.
void PlayerFurniture::sortFurnitureSet(FurnitureSetList set) {
  exchangeSort(set, [](auto& a, auto& b) { return a->isNewed() && !b->isNewed(); });
  exchangeSort(set, [](auto& a, auto& b) { return a->isNewed() == b->isNewed() && a->sequenceId < b->sequenceId; });
}

// ---- themes

static Ref<ThemeIdsInt3> themeOf(const List<Ref<ThemeIdsInt3>>& themes, int id) {
  return firstRow(themes, [=](auto& theme) { return theme.themeId == id; });
}

// Walks the whole record on each call and only adds to themesIds. A design is therefore still
// noted after its last piece has gone.
void PlayerFurniture::caleThemePoolType() {
  for (const auto& piece : user.gameData->storageFurnitureList) {
    const auto row = GameData::getFurnitureDef(piece->type, piece->id);
    // A piece without a row in the tables, or whose row has -1 as its theme, belongs to no theme.
    if (!row || row->zhutiid == -1) continue;
    if (!themeOf(themesIds, row->zhutiid)) themesIds.add(make<ThemeIdsInt3>(row->zhutiid));
    themeOf(themesIds, row->zhutiid)->addIds(piece->type, piece->id);
  }
}

int PlayerFurniture::getThemeModules(int id) {
  // Fills the list on first use, in case no furniture has been added through addFurnitures yet. A
  // theme of which nothing was noted gives 0.
  if (themesIds.empty()) caleThemePoolType();
  const auto theme = themeOf(themesIds, id);
  return theme ? theme->getIds() : 0;
}

// ---- furniture that the player needn't own

Ref<FurnitureDefBean> PlayerFurniture::getFurnitureDefBean(const Ref<StorageFurniture>& storageBean) {
  return GameData::getFurnitureDefBean(storageBean->type, storageBean->id);
}

Ref<FurnitureDefBean> PlayerFurniture::getFurnitureDefBean(int type, int id) {
  return GameData::getFurnitureDefBean(type, id);
}

// The unlocking level itself is enough: a row with UnlockLv 5 is unlocked at level 5.
bool PlayerFurniture::isFurnitureUnlocked(const Ref<FurnitureDefBean>& bean) const {
  return user.getRestaurantLevel() >= bean->UnlockLv;
}

// Collects the matching rows table by table, in the order in which the tables are given. Rows
// without a salesType are left out, whatever `wanted` says.
template <class Wanted>
static FurnitureRows onSaleIn(std::initializer_list<FurnitureRows> tables, Wanted wanted) {
  FurnitureRows rows;
  for (const FurnitureRows& table : tables)
    rows.addAll(rowsWith(table, [&](auto& row) { return row.salesType && wanted(row); }));
  return rows;
}

// Example: from 3 to 5 gives the rows of levels 4 and 5. A following call from 5 to 6 doesn't
// repeat those of level 5.
FurnitureRows PlayerFurniture::getUnlockedFurnituresBetween(int fromLevel, int toLevel) {
  return onSaleIn(
      {F_KitchenDef::datas, F_ContainerDef::datas, F_TableDef::datas, F_ChairDef::datas, F_VendingDef::datas,
       F_FloorDef::datas, F_WallDef::datas, F_WallDecoDef::datas, F_DecoDef::datas, F_SecondFloor::datas},
      [=](auto& row) { return fromLevel < row.UnlockLv && row.UnlockLv <= toLevel; });
}

// A `type` outside Novelties gives an empty list.
FurnitureRows PlayerFurniture::getNewFurnitureData(int type) {
  const auto isNew = [](auto& row) { return row.New; };
  switch (type) {
    case forRestaurant:
      return onSaleIn(
          {F_TableDef::datas, F_ChairDef::datas, F_ContainerDef::datas, F_KitchenDef::datas, F_VendingDef::datas},
          isNew);
    case forUpperFloor: return onSaleIn({F_SecondFloor::datas}, isNew);
    case forDecoration:
      return onSaleIn({F_FloorDef::datas, F_DecoDef::datas, F_WallDef::datas, F_WallDecoDef::datas}, isNew);
    default: return {};
  }
}

// Only builds the object. It gets into neither the record nor a set, so the functions that search
// those don't find it.
static Ref<StorageFurniture> unownedPiece(int type, int id) {
  return make<StorageFurniture>(id, -1, byte(type), StorageFurniture::NOT_IN_USE, 0, 0, 0);
}

Ref<StorageFurniture> PlayerFurniture::createTempFurniture(const Ref<FurnitureDefBean>& bean) {
  return unownedPiece(bean->type, bean->Id);
}
// Design 0 is the bare floor, which getFurnitureSetSum leaves out of its count.
Ref<StorageFurniture> PlayerFurniture::createDefaultFloorStorageBean() { return unownedPiece(Statics::TYPE_FLOOR, 0); }
Ref<StorageFurniture> PlayerFurniture::createDefaultWallStorageBean() { return unownedPiece(Statics::TYPE_WALL, 0); }
Ref<StorageFurniture> PlayerFurniture::createDefaultWallDecoStorageBean() {
  return unownedPiece(Statics::TYPE_WALLDECO, 0);
}

}  // namespace game
