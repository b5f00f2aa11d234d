// The player's furniture: single pieces in the record, and sets of one design for the warehouse.
#include <map>

#include "defs/rows/shops.h"
#include "defs/rules/furniture_traits.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/theme_ids.h"
#include "player/user_bean.h"

namespace game {

// ---- adding and removing furniture

void UserBean::addFurnitures(bool isFamilyFurniture, const FurnitureList& list, bool isNew) {
  if (isFamilyFurniture) return;
  for (const auto& piece : list) {
    if (isNew) piece->setNew(true);
    // A uid that is already held isn't listed again, so sending the same piece twice doesn't raise
    // the counts.
    if (const auto held = getStorageFurniture(piece->uid)) {
      if (held->type == Statics::TYPE_MONTHCARD) held->monthCard = piece->monthCard;  // the card was renewed
      continue;
    }
    listFurniture(piece);
  }
  // Runs once after the loop, since sorting and the theme count both go through everything the
  // player has. The sort also returns the number of designs to report.
  reportTotal({Monitor::furnitureDesigns, sortFurnitureSets()});
  caleThemePoolType();
}

void UserBean::listFurniture(const Ref<StorageFurniture>& piece) {
  gameData->addFurniture(piece);
  // The total is the number of designs of this type, not of pieces, and is read after the piece
  // was added, so it includes a new design. Types without traits, or with Monitor::nothing, report
  // nothing here.
  const FurnitureTraits* traits = traitsOf(piece->type);
  if (traits && traits->owned != Monitor::nothing)
    reportTotal({traits->owned, getFurnitureSetList(piece->type).size()});
}

// For pieces that the player only tries out. They aren't added to the sets.
void UserBean::addFurnitures1(const FurnitureList& list) {
  for (const auto& piece : list)
    if (!getStorageFurniture(piece->uid)) gameData->addStorageFurnitures({piece});
}

void UserBean::removeStorageFurniture(int64_t uid) {
  // This reference keeps the piece alive after its removal, because its type and id are still
  // needed to find the set.
  const auto piece = getStorageFurniture(uid);
  if (!piece) return;
  gameData->removeFurniture(piece);
  const auto set = getFurnitureSet(piece->type, piece->id);
  // The sum is read after the removal, so 0 means that this was the last piece. An empty set left
  // in the list would still count as a design in the totals.
  if (set && set->getSum() == 0) getFurnitureSetList(piece->type).remove(set);
}

// The counterpart of addFurnitures1: it skips the clean-up of sets, which those pieces never
// joined.
void UserBean::removeStorageFurniture1(int64_t uid) { gameData->removeStorageFurniture(uid); }

void UserBean::setAllStatus(int type, byte fromUseType, byte toUseType) {
  for (const auto& set : getFurnitureSetList(type))
    for (const auto& piece : set->furnitures)
      if (piece->useType == fromUseType) piece->setUseType(toUseType);
}

// ---- finding and counting furniture

Ref<StorageFurniture> UserBean::getFurnitureFrom(const FurnitureList& list, int64_t uid) {
  return firstRow(list, [=](auto& piece) { return piece.uid == uid; });
}

Ref<StorageFurniture> UserBean::getMonthCardFurniture(int monthID) const {
  return firstRow(gameData->storageFurnitureList, [=](auto& piece) {
    // A card piece can lack its card data, so monthCard is checked before its id.
    return piece.type == Statics::TYPE_MONTHCARD && piece.monthCard && piece.monthCard->id == monthID;
  });
}

FurnitureSetList UserBean::getFurnitureSetList(int type) const { return gameData->getFurnitureSetList(type); }
Ref<StorageFurnitureSet> UserBean::getFurnitureSet(int type, int id) const {
  return gameData->getFurnitureSet(type, id);
}

FurnitureList UserBean::getFurnitures(int type, int id) const {
  const auto set = getFurnitureSet(type, id);
  // A design without a set gives a null list, not an empty one, so callers must check for it.
  return set ? set->furnitures : nullptr;
}

int UserBean::getFurnitureSum(int type, int id) const {
  const auto set = getFurnitureSet(type, id);
  return set ? set->getAvailableSum() : 0;
}

// Takes the whole sum of the set, where getFurnitureSum takes just what is available.
int UserBean::getFurnitureSumShop(int type, int id) const {
  const auto set = getFurnitureSet(type, id);
  return set ? set->getSum() : 0;
}

int UserBean::getFurnitureAllSum(int type, int id, int bluePrintType) const {
  constexpr int ofRestaurant = 0, ofStaffRoom = 1;
  const auto set = gameData->getFurnitureSetByList(type, id);
  if (!set) return 0;
  // A piece is at hand if it is spare or already stands where the blueprint applies. With 2 spare,
  // 2 in the cafe and 1 in a staff room, bluePrintType 0 gives 4 and 1 gives 3. Pieces for the
  // outer wall count wherever they are used.
  const auto isAtHand = [=](auto& piece) {
    return type == Statics::TYPE_F_OUTWALL || piece.isSpare() ||
           (piece.useType == StorageFurniture::USE_IN_CAFE && bluePrintType == ofRestaurant) ||
           (piece.useType == StorageFurniture::USE_IN_STAFFROOM && bluePrintType == ofStaffRoom);
  };
  return countWith(set->furnitures, isAtHand);
}

int UserBean::getStorageFurnitureSum() const {
  const auto isStored = [](auto& piece) { return piece.useType == StorageFurniture::NOT_IN_USE; };
  return countWith(gameData->storageFurnitureList, isStored);
}

int UserBean::getFurnitureSetSum() const {
  int designs = 0;
  for (const FurnitureSetList& sets :
       {tables, chairs, containers, decos, floors, kitchens, vendings, walls, wallDecos, secondfloor, f_out_wall}) {
    // The first design is the bare floor or wall, which isn't counted.
    const bool firstIsBare = sets.isSameList(floors) || sets.isSameList(walls);
    // Adds 1 for a design with at least one available piece, however many there are. Id 0 is left
    // out for floors and walls alone; a table with id 0 counts.
    for (const auto& set : sets) designs += set->getAvailableSum() > 0 && !(firstIsBare && set->id == 0);
  }
  return designs;
}

// ---- the sets

// Sorts all sets but those of trees and functional pieces, which keep the order in which they were added.
int UserBean::sortFurnitureSets() {
  int designs = 0;
  for (const FurnitureSetList& sets : {tables, chairs, kitchens, containers, vendings, floors, walls, decos, wallDecos,
                                       secondfloor, shelfs, f_out_wall, rails, f_Carpet}) {
    sortFurnitureSet(sets);
    designs += sets.size();
  }
  // Sets count here even when none of their pieces is available, unlike in getFurnitureSetSum.
  return designs;
}

void UserBean::sortFurnitureSet(FurnitureSetList set) {
  // Brings the new sets to the front; the next pass orders by sequenceId within the new and within
  // the old ones. New 9, old 2, new 4 becomes new 4, new 9, old 2. The second comparison never
  // moves a set between the groups, so it needs this pass first.
  exchangeSort(set, [](auto& a, auto& b) { return a->isNewed() && !b->isNewed(); });
  exchangeSort(set, [](auto& a, auto& b) { return a->isNewed() == b->isNewed() && a->sequenceId < b->sequenceId; });
}

// ---- themes

static Ref<ThemeIdsInt3> themeOf(const List<Ref<ThemeIdsInt3>>& themes, int id) {
  return firstRow(themes, [=](auto& theme) { return theme.themeId == id; });
}

void UserBean::caleThemePoolType() {
  // Summed over pieces and not designs: two pieces of one design with GP 300 add 600 to their
  // theme.
  std::map<int, int> popularityOfTheme;
  for (const auto& piece : gameData->storageFurnitureList) {
    const auto row = GameData::getFurnitureDef(piece->type, piece->id);
    // Pieces without a row, or with -1 as their theme, belong to no theme and are left out.
    if (!row || row->zhutiid == -1) continue;
    // A negative uid: the player only tries the piece out.
    if (piece->uid >= 0) popularityOfTheme[row->zhutiid] += row->GP;
    if (!themeOf(themesIds, row->zhutiid)) themesIds.add(make<ThemeIdsInt3>(row->zhutiid));
    themeOf(themesIds, row->zhutiid)->addIds(piece->type, piece->id);
  }
  for (const int enough : {2000, 5000}) {
    const auto isPopular = [=](auto& theme) { return theme.second >= enough; };
    reportTotal({Monitor::popularThemes, int(std::ranges::count_if(popularityOfTheme, isPopular))});
  }
  int complete = 0;
  for (const auto& theme : themesIds) {
    reportTotal({Monitor::designsOfTheme, theme->getIds(), theme->themeId});
    const auto row = ThemePoolTypeDef::getPoolTypeBean(theme->themeId);
    // Adds 1 when the theme has at least ModuleNumbers designs: with 8 needed, 7 add nothing. A
    // theme without a row can't be complete.
    complete += row && theme->getIds() >= row->ModuleNumbers;
  }
  reportTotal({Monitor::completeThemes, complete});
}

int UserBean::getThemeModules(int id) {
  // Fills the list on first use. That calculation also reports totals, so this lookup can trigger
  // reports, and it runs again on each call while no piece has a theme.
  if (themesIds.empty()) caleThemePoolType();
  const auto theme = themeOf(themesIds, id);
  return theme ? theme->getIds() : 0;
}

// ---- furniture that the player needn't own

Ref<FurnitureDefBean> UserBean::getFurnitureDefBean(const Ref<StorageFurniture>& storageBean) {
  return GameData::getFurnitureDefBean(storageBean->type, storageBean->id);
}

Ref<FurnitureDefBean> UserBean::getFurnitureDefBean(int type, int id) {
  return GameData::getFurnitureDefBean(type, id);
}

bool UserBean::isFurnitureUnlocked(const Ref<FurnitureDefBean>& bean) const {
  return getRestaurantLevel() >= bean->UnlockLv;
}

template <class Wanted>
static FurnitureRows onSaleIn(std::initializer_list<FurnitureRows> tables, Wanted wanted) {
  // Rows keep the order of the tables given, and a row with salesType 0 is dropped before `wanted`
  // is asked.
  FurnitureRows rows;
  for (const FurnitureRows& table : tables)
    rows.addAll(rowsWith(table, [&](auto& row) { return row.salesType && wanted(row); }));
  return rows;
}

// The lower level is excluded and the upper included: from 5 to 7 gives rows of levels 6 and 7.
// Consecutive ranges therefore never repeat a row, and equal levels give none.
FurnitureRows UserBean::getUnlockedFurnituresBetween(int fromLevel, int toLevel) {
  return onSaleIn(
      {F_KitchenDef::datas, F_ContainerDef::datas, F_TableDef::datas, F_ChairDef::datas, F_VendingDef::datas,
       F_FloorDef::datas, F_WallDef::datas, F_WallDecoDef::datas, F_DecoDef::datas, F_SecondFloor::datas},
      [=](auto& row) { return fromLevel < row.UnlockLv && row.UnlockLv <= toLevel; });
}

FurnitureRows UserBean::getNewFurnitureData(int type) {
  const auto isNew = [](auto& row) { return row.New; };
  switch (type) {
    case 0:
      return onSaleIn(
          {F_TableDef::datas, F_ChairDef::datas, F_ContainerDef::datas, F_KitchenDef::datas, F_VendingDef::datas},
          isNew);
    case 1: return onSaleIn({F_SecondFloor::datas}, isNew);
    case 2: return onSaleIn({F_FloorDef::datas, F_DecoDef::datas, F_WallDef::datas, F_WallDecoDef::datas}, isNew);
    default: return {};
  }
}

// The piece goes into neither the record nor the sets, so counts and searches don't see it. The
// type is narrowed to a byte and must fit in one.
static Ref<StorageFurniture> unownedPiece(int type, int id) {
  return make<StorageFurniture>(id, -1, byte(type), StorageFurniture::NOT_IN_USE, 0, 0, 0);
}

Ref<StorageFurniture> UserBean::createTempFurniture(const Ref<FurnitureDefBean>& bean) {
  return unownedPiece(bean->type, bean->Id);
}
// Design 0 is the bare floor, which getFurnitureSetSum leaves out of its count.
Ref<StorageFurniture> UserBean::createDefaultFloorStorageBean() { return unownedPiece(Statics::TYPE_FLOOR, 0); }
Ref<StorageFurniture> UserBean::createDefaultWallStorageBean() { return unownedPiece(Statics::TYPE_WALL, 0); }
Ref<StorageFurniture> UserBean::createDefaultWallDecoStorageBean() { return unownedPiece(Statics::TYPE_WALLDECO, 0); }

}  // namespace game
