// The girls' clothes, and the things for their rooms. A set is all pieces of one design.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

struct DressDefBean;
struct RoomDefBean;
struct StaffBean;
struct StorageCostume;
struct StorageCostumeSet;
struct StorageStaffRoomItem;
struct StorageStaffRoomItemSet;
struct UserBean;

using CostumeSetList = List<Ref<StorageCostumeSet>>;

struct PlayerWardrobe : Part {
  explicit PlayerWardrobe(UserBean& user) : user(user) {}

  void listWardrobe();  // fills the sets from the player's record

  // ---- clothes
  void addCostumes(const List<Ref<StorageCostume>>& costumes);
  void addDressToStorage(const Ref<StorageCostume>& costume);
  Ref<StorageCostume> addDressToStorage(int type, int id, int64_t uid, int64_t staffid);
  // Takes the piece off whoever wore it.
  void changeClothes(const Ref<StaffBean>& staffBean, const Ref<StorageCostume>& costume);
  void removeClothes(const Ref<StaffBean>& staffBean);
  static Ref<DressDefBean> getClothes(const Ref<StorageCostume>& costume);  // for scripts
  Ref<StorageCostume> getCostume(int type, int id) const;                   // one that nobody wears
  Ref<StorageCostume> getCostume(int type, int id, int64_t ownid) const;    // one that was made for this girl
  CostumeSetList getCostumeSetList(int type) const;                         // null for types that aren't worn
  Ref<StorageCostumeSet> getCostumeSet(int type, int id) const;
  int getCostumeSum(int type, int id) const;  // for scripts; how many nobody wears
  static void fillCostumeSet(CostumeSetList set, const Ref<StorageCostume>& dress);
  static void sortCostumeSet(CostumeSetList set);
  CostumeSetList cloth, headwear, facewear;

  // ---- things for the girls' rooms
  void addStaffRoomItem(const List<Ref<StorageStaffRoomItem>>& buyItems);
  List<Ref<StorageStaffRoomItem>> getStorageStaffRoomItemList() const;
  Ref<StorageStaffRoomItemSet> getStorageStaffRoomItemSet(int id) const;
  Ref<StorageStaffRoomItem> getRoomItem(int id, int staffid) const;
  // Whether this device's player has it.
  bool haveRoomItem(const Ref<StaffBean>& staffBean, const Ref<RoomDefBean>& dressDef) const;
  static void fillRoomItemSet(List<Ref<StorageStaffRoomItemSet>> set, const Ref<StorageStaffRoomItem>& dress);
  List<Ref<StorageStaffRoomItemSet>> roomitem;

 private:
  void listCostume(const Ref<StorageCostume>& costume);
  void sortCostumeSets();

  UserBean& user;
};

}  // namespace game
