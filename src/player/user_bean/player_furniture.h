// The player's furniture, and the questions of screens about furniture that the player needn't own.
// A set is all pieces of one design. Functions that end in 1 don't update the sets.
#pragma once
#include "engine/core/part.h"
#include "model/beans/belongings/storage_furniture.h"

namespace game {

struct FurnitureDefBean;
struct ThemeIdsInt3;
struct UserBean;

using FurnitureList = List<Ref<StorageFurniture>>;
using FurnitureRows = List<Ref<FurnitureDefBean>>;
using FurnitureSetList = List<Ref<StorageFurnitureSet>>;

struct PlayerFurniture : Part {
  explicit PlayerFurniture(UserBean& user) : user(user) {}

  void listFurnitureSets();  // fills the sets from the player's record
  void addFurnitures(const FurnitureList& list, bool isNew = false) { addFurnitures(false, list, isNew); }
  // Skips pieces that the player has already.
  void addFurnitures(bool isFamilyFurniture, const FurnitureList& list, bool isNew);
  void addFurnitures1(const FurnitureList& list);
  void removeStorageFurniture(int64_t uid);
  void removeStorageFurniture1(int64_t uid);
  void setAllStatus(int type, byte fromUseType, byte toUseType);  // for scripts
  Ref<StorageFurniture> getStorageFurniture(int64_t uid) const;
  static Ref<StorageFurniture> getFurnitureFrom(const FurnitureList& list, int64_t uid);
  Ref<StorageFurniture> getMonthCardFurniture(int monthID) const;  // for scripts
  FurnitureSetList getMonthFurniture() const { return monthcards; }
  FurnitureSetList getFurnitureSetList(int type) const;  // null for a type without sets
  Ref<StorageFurnitureSet> getFurnitureSet(int type, int id) const;
  FurnitureList getFurnitures(int type, int id) const;                   // for scripts; null if there are none
  int getFurnitureSum(int type, int id) const;                           // for scripts; how many are in the warehouse
  int getFurnitureSumShop(int type, int id) const;                       // how many there are, in the warehouse or not
  int getFurnitureAllSum(int type, int id, int bluePrintType) const;     // how many a layout of this floor can use
  int getStorageFurnitureSum() const;                                    // for scripts; pieces in the warehouse
  int getFurnitureSetSum() const;                                        // for scripts; designs in the warehouse
  static constexpr auto& fillFurnitureSet = StorageFurnitureSet::addTo;  // for scripts
  static void sortFurnitureSet(FurnitureSetList set);  // new designs first, the others in the order of the shop
  void caleThemePoolType();                            // notes the designs that the player owns of each theme
  int getThemeModules(int id);                         // how many designs of the theme the player has ever owned
  FurnitureSetList kitchens, containers, tables, chairs, vendings, shelfs, floors, walls, wallDecos, decos, monthcards,
      functions, secondfloor, rails, f_Carpet, f_out_wall;

  // ---- furniture that the player needn't own. `fromLevel` is excluded, `toLevel` included
  static Ref<FurnitureDefBean> getFurnitureDefBean(const Ref<StorageFurniture>& storageBean);
  static Ref<FurnitureDefBean> getFurnitureDefBean(int type, int id);
  // for scripts
  bool isFurnitureUnlocked(const Ref<FurnitureDefBean>& bean) const;
  static FurnitureRows getUnlockedFurnituresBetween(int fromLevel, int toLevel);
  enum Novelties { forRestaurant, forUpperFloor, forDecoration };  // values of `type` below
  static FurnitureRows getNewFurnitureData(int type);
  static Ref<StorageFurniture> createTempFurniture(const Ref<FurnitureDefBean>& bean);  // for scripts
  static Ref<StorageFurniture> createDefaultFloorStorageBean();                         // for scripts
  static Ref<StorageFurniture> createDefaultWallStorageBean();                          // for scripts
  static Ref<StorageFurniture> createDefaultWallDecoStorageBean();                      // for scripts
  static bool contains(const List<int>& list, int id) { return list.contains(id); }

 private:
  void sortFurnitureSets();

  UserBean& user;
  List<Ref<ThemeIdsInt3>> themesIds;
};

}  // namespace game
