// A player's record: dishes, ingredients, items, clothes.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomCollect;

struct GameDataStorageBlock : GameDataBaseBlock {
  List<Ref<PomStorageCategoryDishBean>> dishCategories;  // dishes in the store, by kind of food
  Ref<PomStorageCategoryMaterialBean> materialCategory = make<PomStorageCategoryMaterialBean>();
  int addStorageLengthTimes = 1;                 // how often the store of dishes was enlarged
  bool addStorageLengthRoundUp = false;          // whether the materials for enlarging it again are already handed in
  int itemStorageLevel = 1;                      // how often the warehouse was enlarged, counted from 1
  bool itemStorageRoundUp = false;               // whether the materials for enlarging it again are already handed in
  List<Ref<StorageItem>> storageItemList;        // items that take room in the warehouse
  List<Ref<StorageItem>> noLengthItemList;       // items that take no room in the warehouse
  List<Ref<StorageCostume>> storageCostumeList;  // clothes, and things for the head and the face
  List<Ref<StorageStaffRoomItem>> storageStaffRoomItemList;  // furnishings for the girls' rooms
  List<Ref<PomCollect>> collect;                             // pieces of the collection that the player has found
  List<Ref<StorageDish>> container;                          // dishes in the cabinets of the restaurant, for guests

  // ---- freshly cooked dishes. Those that don't fit into the cabinets go to the store, and the other way round.
  void addDish(const Ref<StorageDish>& dish);   // puts it into the cabinets first
  void addDish2(const Ref<StorageDish>& dish);  // puts it into the store first
  // Puts `shelved` portions into the cabinets, and the rest into the store.
  void addDishSplit(const Ref<StorageDish>& dish, int shelved);

  // ---- dishes in the store
  Ref<PomStorageCategoryDishBean> getDishCategory(int foodType) const;
  Ref<StorageDish> getStorageDish(int dishId) const;
  void addStorageDish(const Ref<StorageDish>& dish);
  // `isFirstUseSkin`: takes shining dishes first, else last.
  void subStorageDish(int dishId, int sum, bool isFirstUseSkin);

  // ---- dishes in the cabinets
  int getShelfCapacity() const { return sumOf(container); }  // how many dishes are in the cabinets, not how many fit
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
