// What the girls wear, and the things for their rooms.
#include "api/restaurant.h"
#include "defs/rows/costumes.h"
#include "engine/core/log.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/girls/room_favour.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"

namespace game {

// Groups the player's stored costumes and room items into sets of one design and moves clothes
// between girls. The storage lists hold the single pieces, and the sets are a second view of the
// same objects, so an added piece must go into both: searches for a free or owned piece read
// storage, while counts read the sets. listWardrobe fills the sets once from the record, and later
// additions take the same path through fillWearSet. What a girl wears is noted on the piece, in
// her slot and in her saved bean, and swapWear keeps these in step.
static constexpr int kWornTypes[] = {Statics::TYPE_DRESS, Statics::TYPE_HEADWEAR, Statics::TYPE_FACEWEAR};

template <class Set>
static Ref<Set> wearSetOf(const List<Ref<Set>>& sets, int id) {
  return firstRow(sets, [=](auto& set) { return set.getId() == id; });
}

template <class Set, class Item>
static void fillWearSet(List<Ref<Set>>& sets, const Ref<Item>& item) {
  // Pieces with ids 5, 7, 5 give two sets, the third piece joining the first one's set.
  if (const auto set = wearSetOf(sets, item->id)) return set->dresses.add(item);
  sets.add(make<Set>(item));
}

// ---- adding clothes

void PlayerWardrobe::listWardrobe() {
  // Nothing is emptied beforehand, so the sets must be empty here, or pieces would be listed
  // again.
  for (const auto& item : getStorageStaffRoomItemList()) fillRoomItemSet(roomitem, item);
  for (const auto& costume : user.storage().storageCostumeList) listCostume(costume);
  sortCostumeSets();
}

void PlayerWardrobe::addCostumes(const List<Ref<StorageCostume>>& costumes) {
  user.storage().storageCostumeList.addAll(costumes);
  for (const auto& costume : costumes) listCostume(costume);
  sortCostumeSets();
}

// Doesn't sort, unlike addCostumes: a new design stays at the end of its list until the sets are
// next sorted.
void PlayerWardrobe::addDressToStorage(const Ref<StorageCostume>& costume) {
  user.storage().storageCostumeList.add(costume);
  listCostume(costume);
}

// The unnamed third argument is ignored. The piece is tied to the girl through ownerStaffId, which
// the getCostume with an ownid searches; nobody is dressed in it here.
Ref<StorageCostume> PlayerWardrobe::addDressToStorage(int type, int id, int64_t, int64_t staffid) {
  auto costume = make<StorageCostume>(id, type, -1);
  costume->ownerStaffId = staffid;
  user.storage().storageCostumeList.add(costume);
  listCostume(costume);
  return costume;
}

void PlayerWardrobe::listCostume(const Ref<StorageCostume>& costume) {
  // A type that isn't worn has no set list, so such a piece is kept in storage alone.
  if (const auto sets = getCostumeSetList(costume->type); !sets.isNull()) fillCostumeSet(sets, costume);
}

// The list is a handle to shared elements, so what is added through this parameter appears in
// cloth, headwear or facewear.
void PlayerWardrobe::fillCostumeSet(CostumeSetList set, const Ref<StorageCostume>& dress) { fillWearSet(set, dress); }

void PlayerWardrobe::sortCostumeSets() {
  for (const int type : kWornTypes) sortCostumeSet(getCostumeSetList(type));
}

void PlayerWardrobe::sortCostumeSet(CostumeSetList set) {
  exchangeSort(set, [](auto& a, auto& b) { return a->getId() < b->getId(); });
}

// ---- putting clothes on

// Takes off what the girl wears of this type and puts on `other`, which can be null.
static void swapWear(StaffBean& girl, int type, const Ref<StorageCostume>& other) {
  // The old piece is released before putOn replaces the slot that led to it. The saved uid is
  // reset here just when nothing follows; with a new piece, putOn gets that piece instead.
  const auto change = [&](Ref<StorageCostume> worn, void (UserStaff::*setUid)(int64_t), auto putOn) {
    if (worn) worn->staffUid = -1;
    if (!other) (*girl.bean.*setUid)(-1);
    (girl.*putOn)(other, false);
  };
  if (type == Statics::TYPE_DRESS) change(girl.clothes, &UserStaff::setClothUid, &StaffBean::setClothes);
  if (type == Statics::TYPE_HEADWEAR) change(girl.headwear, &UserStaff::setHeadwearUid, &StaffBean::setHeadWear);
  if (type == Statics::TYPE_FACEWEAR) change(girl.facewear, &UserStaff::setFacewearUid, &StaffBean::setFaceWear);
}

void PlayerWardrobe::changeClothes(const Ref<StaffBean>& staffBean, const Ref<StorageCostume>& costume) {
  // A copy, because `costume` can refer to a slot that is emptied below.
  const Ref<StorageCostume> piece = costume;
  if (!staffBean) {
    piece->staffUid = -1;
    return;
  }
  // The old wearer is found through the piece's staffUid, so this must come before the piece
  // changes hands. If she is staffBean herself, the piece is taken off and put on again.
  if (const auto wearer = user.girls.getStaff(piece->staffUid)) {
    swapWear(*wearer, piece->type, nullptr);
    StaffFigures::redraw(wearer->getUid());
  }
  swapWear(*staffBean, piece->type, piece);
  Log::write(Log::normal, "穿上" + std::to_string(piece->type) + " " + std::to_string(piece->id));
  StaffFigures::redraw(staffBean->getUid());
}

void PlayerWardrobe::removeClothes(const Ref<StaffBean>& staffBean) {
  // With null as the new piece, each slot is emptied and its saved uid becomes -1; one redraw
  // after the loop covers all three.
  for (const int type : kWornTypes) swapWear(*staffBean, type, nullptr);
  StaffFigures::redraw(staffBean->getUid());
}

// ---- finding clothes

Ref<DressDefBean> PlayerWardrobe::getClothes(const Ref<StorageCostume>& costume) {
  const Rows<DressDefBean> table = GameData::getCostomeDefList(costume->type);
  return table.isNull() ? nullptr : table[costume->id];
}

Ref<StorageCostume> PlayerWardrobe::getCostume(int type, int id) const {
  return firstRow(user.storage().storageCostumeList,
                  [=](auto& piece) { return piece.type == type && piece.id == id && piece.staffUid == -1; });
}

// Ignores staffUid, so the piece found may be worn at the moment.
Ref<StorageCostume> PlayerWardrobe::getCostume(int type, int id, int64_t ownid) const {
  return firstRow(user.storage().storageCostumeList,
                  [=](auto& piece) { return piece.type == type && piece.id == id && piece.ownerStaffId == ownid; });
}

CostumeSetList PlayerWardrobe::getCostumeSetList(int type) const {
  switch (type) {
    case Statics::TYPE_DRESS: return cloth;
    case Statics::TYPE_HEADWEAR: return headwear;
    case Statics::TYPE_FACEWEAR: return facewear;
    default: return nullptr;
  }
}

Ref<StorageCostumeSet> PlayerWardrobe::getCostumeSet(int type, int id) const {
  return wearSetOf(getCostumeSetList(type), id);
}

int PlayerWardrobe::getCostumeSum(int type, int id) const {
  const auto set = getCostumeSet(type, id);
  // A design without a set gives 0, the same as one whose pieces are all taken.
  return set ? set->getAvailableSum() : 0;
}

// ---- things for the girls' rooms

void PlayerWardrobe::addStaffRoomItem(const List<Ref<StorageStaffRoomItem>>& buyItems) {
  for (const auto& item : buyItems) {
    // Relies on the getter returning a handle to the record's own list; with a copy, the item
    // would reach the set but not the record.
    getStorageStaffRoomItemList().add(item);
    fillRoomItemSet(roomitem, item);
  }
}

List<Ref<StorageStaffRoomItem>> PlayerWardrobe::getStorageStaffRoomItemList() const {
  return user.storage().getStorageStaffRoomItemList();
}

void PlayerWardrobe::fillRoomItemSet(List<Ref<StorageStaffRoomItemSet>> set, const Ref<StorageStaffRoomItem>& dress) {
  fillWearSet(set, dress);
}

Ref<StorageStaffRoomItemSet> PlayerWardrobe::getStorageStaffRoomItemSet(int id) const {
  return wearSetOf(roomitem, id);
}

Ref<StorageStaffRoomItem> PlayerWardrobe::getRoomItem(int id, int staffid) const {
  return furnitureOf(staffid, id, getStorageStaffRoomItemList());
}

bool PlayerWardrobe::haveRoomItem(const Ref<StaffBean>& staffBean, const Ref<RoomDefBean>& dressDef) const {
  // Asks ownPlayer() and not `user`, so the answer is the same when this wardrobe belongs to
  // someone else. An item of the same design that belongs to another girl doesn't count.
  return anyWith(user.ownPlayer().wardrobe.getStorageStaffRoomItemList(), [&](auto& item) {
    if (item.ownerStaffId != staffBean->getId()) return false;
    const RoomDefBean& row = *C_RoomDef::datas[item.id];
    return row.Group == dressDef->Group && row.Id == dressDef->Id;
  });
}

}  // namespace game
