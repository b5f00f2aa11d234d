// What the player owns piece by piece: furniture, clothes, things for the girls' rooms.
#include "defs/costumes.h"
#include "model/player/user_bean.h"

namespace game {

// ---- furniture

Ref<FurnitureDefBean> UserBean::getFurnitureDefBean(const Ref<StorageFurniture>& piece) {
  return GameData::getFurnitureDefBean(piece->type, piece->id);
}

void UserBean::addFurnitures(const List<Ref<StorageFurniture>>& pieces, bool isNew) {
  for (const auto& piece : pieces) {
    if (isNew) piece->setNew(true);
    if (const auto held = getStorageFurniture(piece->uid)) {
      if (held->type == Statics::TYPE_MONTHCARD) held->monthCard = piece->monthCard;  // the card was renewed
      continue;
    }
    gameData->addFurniture(piece);
    fillFurnitureSet(piece);
  }
  sortFurnitureSets();
}

void UserBean::removeStorageFurniture(int64_t uid) {
  const auto piece = getStorageFurniture(uid);
  if (!piece) return;
  removeFromSet(piece);
  gameData->removeFurniture(piece);
}

FurnitureRows UserBean::getUnlockedFurnituresBetween(int fromLevel, int toLevel) const {
  const auto comesThen = [=](auto& row) {
    return row.salesType && fromLevel < row.UnlockLv && row.UnlockLv <= toLevel;
  };
  FurnitureRows unlocked;
  for (const FurnitureRows& table :
       {F_KitchenDef::datas, F_ContainerDef::datas, F_TableDef::datas, F_ChairDef::datas, F_VendingDef::datas,
        F_FloorDef::datas, F_WallDef::datas, F_WallDecoDef::datas, F_DecoDef::datas, F_SecondFloor::datas})
    unlocked.addAll(rowsWith(table, comesThen));
  return unlocked;
}

// ---- clothes

template <class Set, class Item>
static void fillWearSet(List<Ref<Set>> sets, const Ref<Item>& item) {
  const auto set = firstRow(sets, [&](auto& held) { return held.getId() == item->id; });
  if (set) return set->dresses.add(item);
  sets.add(make<Set>(item));
}

CostumeSetList UserBean::getCostumeSetList(int type) const {
  switch (type) {
    case Statics::TYPE_DRESS: return cloth;
    case Statics::TYPE_HEADWEAR: return headwear;
    case Statics::TYPE_FACEWEAR: return facewear;
    default: return nullptr;
  }
}

void UserBean::fillCostumeSet(const Ref<StorageCostume>& costume) {
  if (const CostumeSetList sets = getCostumeSetList(costume->type); !sets.isNull()) fillWearSet(sets, costume);
}

void UserBean::sortCostumeSets() {
  for (const CostumeSetList& sets : {cloth, headwear, facewear})
    exchangeSort(sets, [](auto& a, auto& b) { return a->getId() < b->getId(); });
}

void UserBean::addCostumes(const List<Ref<StorageCostume>>& costumes) {
  for (const auto& costume : costumes) {
    fillCostumeSet(costume);
    storage().storageCostumeList.add(costume);
  }
  sortCostumeSets();
}

// Frees what she wears of this type and puts the other piece on, or nothing.
static void swapWear(StaffBean& girl, int type, const Ref<StorageCostume>& other) {
  const auto change = [&](Ref<StorageCostume> worn, int64_t& wornUid, auto putOn) {
    if (worn) worn->staffUid = -1;
    if (!other) wornUid = -1;
    (girl.*putOn)(other, false);
  };
  if (type == Statics::TYPE_DRESS) change(girl.clothes, girl.bean->clothUid, &StaffBean::setClothes);
  if (type == Statics::TYPE_HEADWEAR) change(girl.headwear, girl.bean->headwearUid, &StaffBean::setHeadWear);
  if (type == Statics::TYPE_FACEWEAR) change(girl.facewear, girl.bean->facewearUid, &StaffBean::setFaceWear);
}

void UserBean::changeClothes(const Ref<StaffBean>& staff, const Ref<StorageCostume>& costume) {
  const auto wearer = getStaff(costume->staffUid);
  if (wearer && wearer != staff) swapWear(*wearer, costume->type, nullptr);
  costume->staffUid = -1;
  if (staff) swapWear(*staff, costume->type, costume);
}

void UserBean::removeClothes(const Ref<StaffBean>& staff) {
  for (int type : {Statics::TYPE_DRESS, Statics::TYPE_HEADWEAR, Statics::TYPE_FACEWEAR})
    swapWear(*staff, type, nullptr);
}

// ---- the girls' rooms

void UserBean::fillRoomItemSet(const Ref<StorageStaffRoomItem>& item) { fillWearSet(roomitem, item); }

void UserBean::addStaffRoomItem(const List<Ref<StorageStaffRoomItem>>& items) {
  for (const auto& item : items) {
    storage().storageStaffRoomItemList.add(item);
    fillRoomItemSet(item);
  }
}

}  // namespace game
