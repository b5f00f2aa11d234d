// What the player can cook, and the stock of cooked dishes and ingredients.
#pragma once
#include "defs/reading/cells.h"
#include "engine/core/part.h"

namespace game {

struct DishBean;
struct PomStorageCategoryDishBean;
struct StorageDish;
struct StorageMaterial;
struct UserBean;

using DishList = List<Ref<DishBean>>;

struct PlayerKitchen : Part {
  explicit PlayerKitchen(UserBean& user) : user(user) {}

  // ---- the menu
  void listDishes();                       // fills the lists below from the player's record
  DishList getDishesList(int type) const;  // null for an unknown type of food
  Ref<DishBean> getDish(int id) const;
  bool isMenuUnlocked(int id) const;
  float getMinMenuEnergyCost() const;  // for scripts
  int getRandomAvailableDish() const;  // for scripts; -1 if the player's level allows none
  Ref<DishBean> getRandomAvailableDishBean() const;
  DishList getUnlockedDishesBetween(int fromLevel, int toLevel) const;
  DishList dishesList;  // in the order of the menu; the next five lists have the same dishes, by kind
  DishList dishesListJapan, dishesListEuro, dishesListDessert, dishesListDrink, spListDrink;

  // ---- cooked dishes in the cabinets and in the store, and ingredients
  List<Ref<StorageDish>> getShelfDishKind(int foodType) const;
  Ref<StorageDish> getShelfDishItem(int id) const;
  int getStorageDishOnContainerSum() const;  // how many dishes are in the cabinets of this device's player
  int getStorageDishInContainerConst() const { return getStorageDishOnContainerSum(); }  // for scripts
  int getShelfCapacity() const;  // how many dishes the cabinets can hold, with what girls' skills add
  Ref<PomStorageCategoryDishBean> getStorageDishKind(int foodType) const;
  Ref<StorageDish> getStorageDishItem(int id) const;
  int getStorageDishCount(int id) const;
  int getStorageAllDish() const;
  List<Ref<StorageMaterial>> getStorageMaterials() const;  // without those that are used up
  Ref<StorageMaterial> getStorageMaterialItem(int id) const;
  int getStorageMaterialCount(int id) const;
  int getStorageAllMaterial() const;
  int getStorageSheflAllCount() const { return getStorageAllDish() + getStorageAllMaterial(); }  // both share the store
  int getShelfStoreCapacity() const;
  void addStorageDish(const Ref<StorageDish>& dish);
  void addStorageMaterial(const Ref<StorageMaterial>& item);
  void subDish(int id, int sum, bool isFirstUseShin);  // from the cabinets first
  void subMaterial(int itemType, int itemId, int sum);
  void subMaterials(const RewardList& costs, float savedShare = 0);  // `savedShare` of the ingredients isn't taken
  void removeStorageMaterial(const Ref<StorageMaterial>& item);
  void removeStorageDish(const Ref<StorageDish>& dish);
  bool removeStorageDish(int64_t dishUid);
  bool removeStorageDish(int64_t dishId, int sum);  // false if there are too few; none are removed then

  // ---- ingredients that a dish needs
  // "Lass": those of which the player has too few, with the full amount needed. "fm": in the family's kitchen.
  bool isEnoughStudyMaterials(const Ref<DishBean>& dish) const { return getLassStudyMaterials(dish).empty(); }
  RewardList getLassStudyMaterials(const Ref<DishBean>& dish) const;
  bool isEnoughMakeMaterials(int menuId) const;
  bool isEnoughMakeMaterialsfm(int menuId) const;
  RewardList getLassMakeMaterials(int menuId) const;  // null for an unknown dish
  RewardList getLassMakeMaterialsfm(int menuId) const;

 private:
  UserBean& user;
};

}  // namespace game
