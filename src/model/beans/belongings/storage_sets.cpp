// The player's belongings, grouped by their design.
#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/girls/staff_bean.h"
#include "model/player/game_data.h"

namespace game {

// ---- furniture

static bool isSpare(const StorageFurniture& piece) { return piece.isSpare(); }

// The first piece supplies id, type and position for the whole set, so its type and id must have a
// row in the furniture tables.
StorageFurnitureSet::StorageFurnitureSet(const Ref<StorageFurniture>& first)
    : id(first->id), sequenceId(GameData::getFurnitureDefList(first->type)[first->id]->Sequence), type(first->type) {
  addItem(first);
}

// Compares ids only. An id is a row within the table of one type, so `sets` should hold sets of a
// single type, or pieces of different types with equal ids would be mixed.
void StorageFurnitureSet::addTo(List<Ref<StorageFurnitureSet>> sets, const Ref<StorageFurniture>& piece) {
  if (const auto same = firstRow(sets, [&](auto& set) { return set.id == piece->id; })) return same->addItem(piece);
  sets.add(make<StorageFurnitureSet>(piece));
}

void StorageFurnitureSet::addItem(const Ref<StorageFurniture>& piece) {
  furnitures.add(piece);
  // One new piece marks the whole set. Removing that piece doesn't clear the mark; only `setNew`
  // does.
  if (piece->isNewed()) isNew = true;
}

void StorageFurnitureSet::removeItem(const Ref<StorageFurniture>& piece) {
  // The id is the same throughout the set, so only the uid tells the pieces apart. A set that
  // loses its last piece remains, with a sum of 0.
  removeFirstWith(furnitures, [&](auto& member) { return member.uid == piece->uid; });
}

int StorageFurnitureSet::getAvailableSum() const { return countWith(furnitures, isSpare); }

// Takes the first spare piece in list order, skipping those in a room or being sold.
Ref<StorageFurniture> StorageFurnitureSet::getAvailableStorageFurnitureBean() const {
  return firstRow(furnitures, isSpare);
}

// ---- clothes

constexpr auto isUnused = [](const auto& item) { return item.staffUid == -1; };

StorageCostumeSet::StorageCostumeSet(const Ref<StorageCostume>& first)
    : StorageWearSet(*first, GameData::getCostomeDefList(first->type)[first->id]->Order), dresses{first} {}

// Counts worn and unworn dresses alike.
int StorageCostumeSet::getSumByStaffid(int staffId) const {
  return countWith(dresses, [=](auto& dress) { return dress.ownerStaffId == staffId; });
}

int StorageCostumeSet::getAvailableSum() const { return countWith(dresses, isUnused); }

// Two different numbers of the girl are used: her id for whom the dress is made, her uid for who
// wears it. Of three dresses made for her, one worn by her, one by somebody else and one by
// nobody, this counts 2 and `getAvailableSum2` counts 1.
int StorageCostumeSet::getAvailableSum(const Ref<StaffBean>& staff) const {
  return countWith(
      dresses, [&](auto& dress) { return dress.ownerStaffId == staff->getId() && dress.staffUid != staff->getUid(); });
}

int StorageCostumeSet::getAvailableSum2(const Ref<StaffBean>& staff) const {
  return countWith(dresses, [&](auto& dress) { return dress.ownerStaffId == staff->getId() && isUnused(dress); });
}

// Doesn't check which girl the dress is made for.
Ref<StorageCostume> StorageCostumeSet::getAvailableStorageCostumeBean() const { return firstRow(dresses, isUnused); }

// The type selects the table, the id the row in it.
std::string StorageCostumeSet::tostring() const { return GameData::getCostomeDefList(getType())[getId()]->Name; }

// ---- things for the girls' rooms

int StorageStaffRoomItemSet::getSum(int ownerid) const {
  return countWith(dresses, [=](auto& item) { return item.ownerStaffId == ownerid; });
}

int StorageStaffRoomItemSet::getAvailableSum(int ownerid) const {
  return countWith(dresses, [=](auto& item) { return item.ownerStaffId == ownerid && isUnused(item); });
}

// Ignores the owner, unlike `getAvailableSum`, so the item may be made for any girl.
Ref<StorageStaffRoomItem> StorageStaffRoomItemSet::getAvailableStorageCostumeBean() const {
  return firstRow(dresses, isUnused);
}

}  // namespace game
