// The furniture in a player's record: its rows in the tables, its pieces and their sets, and who uses it.
#include "common/durations.h"
#include "common/logger.h"
#include "defs/rules/furniture_traits.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"
#include "model/girls/user_staff.h"
#include "model/player/game_data.h"

namespace game {

using FurnitureSets = List<Ref<StorageFurnitureSet>>;

// Ties each furniture type to the list that holds its sets. Both setFurnitures and
// getFurnitureSetList go by this table, so a type missing here is neither cleared nor found, and
// its pieces get no set. Each type should stand here once, as the lookup takes the first match.
static constexpr std::pair<int, FurnitureSets GameDataLocal::*> setsByType[] = {
    {F_TableDef::type, &GameData::tables},       {F_ChairDef::type, &GameData::chairs},
    {F_KitchenDef::type, &GameData::kitchens},   {F_ContainerDef::type, &GameData::containers},
    {F_VendingDef::type, &GameData::vendings},   {F_FloorDef::type, &GameData::floors},
    {F_WallDef::type, &GameData::walls},         {F_DecoDef::type, &GameData::decos},
    {F_WallDecoDef::type, &GameData::wallDecos}, {F_SecondFloor::type, &GameData::f_second_floor},
    {F_ShelfDef::type, &GameData::shelfs},       {F_MonthCardDef::type, &GameData::monthcards},
    {F_OutDeco::type, &GameData::f_out_wall},    {F_RailDef::type, &GameData::f_rails},
    {F_CarpetDef::type, &GameData::f_carpet},    {F_FunctionDef::type, &GameData::functions},
};

// ---- rows

FurnitureRows GameData::getFurnitureDefList(int type) {
  // An unknown type is only logged, and the caller gets null rows instead of a failure.
  if (const FurnitureTraits* traits = traitsOf(type)) return traits->designs;
  Logger::Log("错误的类型：" + std::to_string(type));
  return nullptr;
}

// The index of most designs equals their id, so try that one first.
Ref<FurnitureDefBean> GameData::getFurnitureDef(int type, int id) {
  const FurnitureRows rows = getFurnitureDefList(type);
  // The range is tested before the row is read, and the Id must match before the shortcut counts.
  // With the Ids 0, 1 and 3, id 1 is found at once, while id 3 lies past the end and needs the
  // search by rowById.
  return id >= 0 && id < rows.size() && rows[id]->Id == id ? rows[id] : rowById(rows, id);
}

// Here the id is used as the index and is not compared with the row's Id, so for a design whose
// number differs from its place getFurnitureDef is the one to use. The result starts as null and
// stays so if the type is unknown or the guarded lookup fails.
Ref<FurnitureDefBean> GameData::getFurnitureDefBean(int type, int id) {
  const FurnitureRows rows = getFurnitureDefList(type);
  Ref<FurnitureDefBean> row;
  if (!rows.isNull()) guarded("GameData::getFurnitureDefBean", [&] { row = rows[id]; });
  return row;
}

Ref<FurnitureDefBean> GameData::getFurnitureDefBean(const Ref<StorageFurniture>& piece) const {
  return getFurnitureDefBean(piece->type, piece->id);
}

// ---- pieces

List<Ref<StorageFurniture>> GameData::getStorageFurnitureList(int type, int id) const {
  return rowsWith(storageFurnitureList, [=](auto& piece) { return piece.type == type && piece.id == id; });
}

Ref<StorageFurniture> GameData::getStorageFurniture(int type, int id) const {
  return firstRow(storageFurnitureList, [=](auto& piece) { return piece.type == type && piece.id == id; });
}

Ref<StorageFurniture> GameData::getStorageFurniture(int64_t uid) const {
  return firstRow(storageFurnitureList, [=](auto& piece) { return piece.uid == uid; });
}

// The design is checked before anything changes. A piece then goes into two places, the sets by
// type and the flat list, and the two must be kept in step: some methods here read one and some
// the other.
void GameData::addFurniture(const Ref<StorageFurniture>& piece) {
  if (!getFurnitureDef(piece->type, piece->id))
    fail("no furniture of type " + std::to_string(piece->type) + " has the number " + std::to_string(piece->id));
  fillFurnitureSet(getFurnitureSetList(piece->type), piece);
  storageFurnitureList.add(piece);
}

void GameData::removeFurniture(const Ref<StorageFurniture>& piece) {
  // There may be no set for the piece, and then only the flat list changes. An emptied set is not
  // taken out of its list here, which is why getFurnitureSetSum asks for the available number.
  if (const auto set = getFurnitureSet(piece->type, piece->id)) set->removeItem(piece);
  storageFurnitureList.remove(piece);
}

// ---- sets

void GameData::setFurnitures(const List<Ref<StorageFurniture>>& pieces) {
  // Old sets are cleared first, or pieces would be counted again on a second call. Only the sets
  // are rebuilt; storageFurnitureList is left alone.
  for (const auto& [type, sets] : setsByType) (this->*sets).clear();
  for (const auto& piece : pieces) fillFurnitureSet(getFurnitureSetList(piece->type), piece);
}

// The list comes by value, yet the additions reach the player's own sets, because a List is a
// handle to shared contents. Null stands for a type without sets, and such a piece is skipped.
void GameData::fillFurnitureSet(List<Ref<StorageFurnitureSet>> sets, const Ref<StorageFurniture>& piece) {
  if (!sets.isNull()) StorageFurnitureSet::addTo(sets, piece);
}

List<Ref<StorageFurnitureSet>> GameData::getFurnitureSetList(int type) const {
  for (const auto& [ofType, sets] : setsByType)
    if (ofType == type) return this->*sets;
  return nullptr;
}

Ref<StorageFurnitureSet> GameData::getFurnitureSet(int type, int id) const {
  return firstRow(getFurnitureSetList(type), [=](auto& set) { return set.id == id; });
}

// Builds a new set from the flat list instead of looking among the kept ones, so adding to the
// result does not change those. The first piece goes in through the constructor, hence the loop
// from 1. Null means that he owns none.
Ref<StorageFurnitureSet> GameData::getFurnitureSetByList(int type, int id) const {
  const auto pieces = getStorageFurnitureList(type, id);
  if (pieces.empty()) return nullptr;
  auto set = make<StorageFurnitureSet>(pieces.first());
  for (int i = 1; i < pieces.size(); ++i) set->addItem(pieces[i]);
  return set;
}

// Counts designs, not pieces: three available chairs of one design take one slot. Shelves, month
// cards, rails and functions are not counted.
int GameData::getFurnitureSetSum() const {
  int sum = 0;
  for (const auto& sets :
       {tables, chairs, containers, decos, kitchens, vendings, wallDecos, f_second_floor, f_carpet, f_out_wall})
    sum += countWith(sets, [](auto& set) { return set.getAvailableSum() > 0; });
  for (const auto& sets : {floors, walls})  // the bare floor and the bare wall take no slot
    sum += countWith(sets, [](auto& set) { return set.id != 0 && set.getAvailableSum() > 0; });
  return sum;
}

// ---- in use

static bool standsInRestaurant(const StorageFurniture& piece, int type) {
  return piece.type == type && piece.useType == StorageFurniture::USE_IN_CAFE;
}

int GameData::getVendingId() const {
  const auto counter =
      firstRow(storageFurnitureList, [](auto& piece) { return standsInRestaurant(piece, Statics::TYPE_VENDING); });
  return counter ? counter->id : -1;
}

// Tells whether the number changed, so that a caller can act on a real change only.
bool GameData::setVendingSum(int sum) {
  const bool isNew = vendingSum != sum;
  vendingSum = sum;
  return isNew;
}

Ref<StorageFurniture> GameData::getFreeKitchen() const {
  const auto stoves = getFreeKitchen(List<int64_t>());
  return stoves.empty() ? nullptr : stoves.first();
}

// Which stove is taken is recorded on the girls, not on the furniture, so the cooks are gone
// through first. A cook in exceptStaffUids does not block hers: with stoves 1, 2 and 3, cooks at 1
// and 2 and the second excepted, 2 and 3 are free.
List<Ref<StorageFurniture>> GameData::getFreeKitchen(const List<int64_t>& exceptStaffUids) const {
  List<int64_t> taken;
  for (const auto& girl : staffList)
    if (girl->isCooker() && !exceptStaffUids.contains(girl->getUid())) taken.add(girl->getFurnitureUid());
  return rowsWith(storageFurnitureList, [&](auto& piece) {
    return standsInRestaurant(piece, Statics::TYPE_KITCHEN) && !taken.contains(piece.uid);
  });
}

static Ref<FurnitureCDBean> lastUseOf(const GameData& data, int64_t uid) {
  return firstRow(data.furnitureCds, [=](auto& use) { return use.uid == uid; });
}

// A piece with no recorded use is free at once. Otherwise its CD, in seconds, must have passed: if
// kSecond is 1000, a use at 10000 with a CD of 60 frees it at exactly 70000. The girl plays no
// part in the answer.
bool GameData::couldUseFurniture(const Ref<StorageFurniture>& piece, const Ref<UserStaff>& staff, int64_t time) const {
  const auto use = lastUseOf(*this, piece->uid);
  if (!use) return true;
  const auto row = getFurnitureDef(piece->type, piece->id);
  return row && time >= use->time + row->CD * kSecond;
}

bool GameData::useFurniture(const Ref<StorageFurniture>& piece, const Ref<UserStaff>& staff, int64_t time,
                            bool fromClient) {
  const auto row = getFurnitureDef(piece->type, piece->id);
  // fromClient skips the waiting time but not the need for a row. After this line the use counts
  // and its time is noted, even if the piece has neither of the two effects below.
  if (!row || !(fromClient || couldUseFurniture(piece, staff, time))) return false;
  useFurniture(piece->uid, time);
  if (row->EffectType == FurnitureDefBean::EFF_AP) staff->addEnergy(float(row->EffectSum));
  if (row->EffectType == FurnitureDefBean::EFF_FAV) staff->addFavorabilityPoint(float(row->EffectSum));
  return true;
}

// Notes the time without any check, so the waiting time must be tested beforehand. Each piece
// keeps one entry, which the next use overwrites.
void GameData::useFurniture(int64_t uid, int64_t time) {
  auto use = lastUseOf(*this, uid);
  if (!use) {
    use = make<FurnitureCDBean>();
    furnitureCds.add(use);
  }
  use->uid = uid;
  use->time = time;
}

int64_t GameData::getLastUseTime(int64_t uid) const {
  const auto use = lastUseOf(*this, uid);
  return use ? use->time : 0;
}

}  // namespace game
