// A player's record: dishes, materials, items, clothes.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomCollect;

struct GameDataStorageBlock : GameDataBaseBlock {
  List<Ref<PomStorageCategoryDishBean>> dishCategories;  // dishes in storage
  Ref<PomStorageCategoryMaterialBean> materialCategory = make<PomStorageCategoryMaterialBean>();
  int addStorageLengthTimes = 1;            // storage expansions done
  bool addStorageLengthRoundUp = false;     // the materials of the next storage expansion have already been handed in
  int itemStorageLevel = 1;                 // warehouse level
  bool itemStorageRoundUp = false;          // the materials of the next warehouse upgrade have already been handed in
  List<Ref<StorageItem>> storageItemList;   // general items that count against the warehouse limit
  List<Ref<StorageItem>> noLengthItemList;  // general items kept without limit
  List<Ref<StorageCostume>> storageCostumeList;              // owned costumes (clothes, head wear, face wear)
  List<Ref<StorageStaffRoomItem>> storageStaffRoomItemList;  // owned staff-room items
  List<Ref<PomCollect>> collect;                             // collection entries: `collectId`, `rewarded`
  List<Ref<StorageDish>> container;  // dishes standing in the restaurant's serving containers, for sale

  // ---- freshly cooked dishes. Those that don't fit on the shelves go to the store, and the other way round.
  void addDish(const Ref<StorageDish>& dish);   // to the shelves first
  void addDish2(const Ref<StorageDish>& dish);  // to the store first
  // Puts `shelved` dishes on the shelves, the rest into the store.
  void addDishParted(const Ref<StorageDish>& dish, int shelved);

  // ---- dishes in the store
  Ref<PomStorageCategoryDishBean> getDishCategory(int foodType) const;
  Ref<StorageDish> getStorageDish(int dishId) const;
  void addStorageDish(const Ref<StorageDish>& dish);
  // `isFirstUseSkin`: takes shining dishes first, else last.
  void subStorageDish(int dishId, int sum, bool isFirstUseSkin);

  // ---- dishes on the shelves
  int getShelfCapacity() const { return sumOf(container); }  // how many dishes are on the shelves, not how many fit
  Ref<StorageDish> getShelfDish(int dishId) const;
  void addShelfDish(const Ref<StorageDish>& storageBean);
  void addShelfDish(int dishId, int sum);  // does nothing if there is no stack of this dish
  void subShelfDish(int dishId, int sum);

  // ---- ingredients. A stack that is used up stays in the list.
  int getAllMaterialCount() const { return materialCategory->getSum(); }
  Ref<StorageMaterial> getMaterial(int id) const;
  void addMaterialCategories(const Ref<StorageMaterial>& item);
  void subStorageMaterial(int id, int sum);

  // ---- other items. Their type decides in which of the two lists they are.
  static bool isUnlimited(int type, int id);  // whether it takes no room in the warehouse
  Ref<StorageItem> getItem(int type, int id) const;
  void addItem(const Ref<StorageItem>& item);
  bool subItem(int type, int id, int sum);

  // ---- items that take room in the warehouse. If there are too few, none are removed.
  void addStorageItem(const Ref<StorageItem>& item) { addItemTo(storageItemList, item); }
  bool subStorageItem(int itemType, int itemId, int sum);
  Ref<StorageItem> getStorageItem(int type, int id) const;
  Ref<StorageItem> getStorageItem(const Ref<StorageItem>& item) const { return getStorageItem(item->type, item->id); }
  List<Ref<StorageItem>> getStorageList(int itemType) const;
  int getStorageItemSum() const;       // the room they take
  int getStorageItemLimitSum() const;  // the room there is

  // ---- the same for items that take none
  void addnoLengthItemList(const Ref<StorageItem>& item) { addItemTo(noLengthItemList, item); }
  bool subNoLengthItem(int itemType, int itemId, int sum);
  Ref<StorageItem> getnoLengthItem(int type, int id) const;
  Ref<StorageItem> getnoLengthItem(const Ref<StorageItem>& item) const { return getnoLengthItem(item->type, item->id); }
  List<Ref<StorageItem>> getNoLengthItemList(int itemType) const;

  List<Ref<PomStorageCategoryDishBean>> getDishCategories() const { return dishCategories; }
  void setDishCategories(const List<Ref<PomStorageCategoryDishBean>>& value) { dishCategories = value; }
  Ref<PomStorageCategoryMaterialBean> getMaterialCategory() const { return materialCategory; }
  void setMaterialCategory(const Ref<PomStorageCategoryMaterialBean>& value) { materialCategory = value; }
  int getAddStorageLengthTimes() const { return addStorageLengthTimes; }
  void setAddStorageLengthTimes(int value) { addStorageLengthTimes = value; }
  int getItemStorageLevel() const { return itemStorageLevel; }
  void setItemStorageLevel(int value) { itemStorageLevel = value; }
  List<Ref<StorageItem>> getStorageItemList() const { return storageItemList; }
  void setStorageItemList(const List<Ref<StorageItem>>& value) { storageItemList = value; }
  List<Ref<StorageItem>> getnoLengthItemList() const { return noLengthItemList; }
  void setnoLengthItemList(const List<Ref<StorageItem>>& value) { noLengthItemList = value; }
  List<Ref<StorageCostume>> getStorageCostumeList() const { return storageCostumeList; }
  List<Ref<StorageStaffRoomItem>> getStorageStaffRoomItemList() const { return storageStaffRoomItemList; }
  void setStorageStaffRoomItemList(const List<Ref<StorageStaffRoomItem>>& value) { storageStaffRoomItemList = value; }
  List<Ref<StorageDish>> getStorageDishList() const { return container; }

 private:
  void addItemTo(List<Ref<StorageItem>> items, const Ref<StorageItem>& item);
};

}  // namespace game
