// What a family builds, and what its kitchen cooks.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct PomItem;

// The family's buildings and kitchen places.
struct PomFamilyBuilding : PomBaseBean {
  static constexpr int FAMILY_BUILDING_TYPE_CHAMBER = 1;
  static constexpr int FAMILY_BUILDING_TYPE_CONTRIBUTION = 2;
  static constexpr int FAMILY_BUILDING_TYPE_SHOP = 3;
  static constexpr int FAMILY_BUILDING_TYPE_STORE = 4;
  static constexpr int FAMILY_BUILDING_TYPE_KITCHEN = 5;
  static constexpr int FAMILY_BUILDING_TYPE_WISH = 6;
  static constexpr int FAMILY_BUILDING_TYPE_PEOPLE = 10;
  static constexpr int FAMILY_KITCHEN_TYPE_CAKE = 1;
  static constexpr int FAMILY_KITCHEN_TYPE_BREAD = 2;
  static constexpr int FAMILY_KITCHEN_TYPE_DESSERT = 3;
  static constexpr int FAMILY_KITCHEN_TYPE_DRINKS = 4;

  int familyId = -1;
  int upgradeType = -1;            // type of the building that is being built or upgraded; -1 for none
  int64_t upgradeOverTime = -1;    // when this work ends
  int contributionLevel = 1;       // level of the bank (type 2)
  int shopLevel = 1;               // level of the shop (type 3)
  int storeLevel = 1;              // level of the warehouse (type 4)
  int kitchenLevel = 0;            // level of the kitchen (type 5)
  int wishLevel = 0;               // level of the wish pool (type 6)
  int residentLevel = 1;           // level of the members' houses (type 10)
  int64_t shopNextUpdateTime = 0;  // when the shop gets new goods
  int kitchen1Type = -1;           // type of the kitchen's first place, which decides what can be cooked there
  int kitchen2Type = -1;
  int kitchen3Type = -1;
  int kitchen4Type = -1;
  int64_t kitchenUpdateOverTime = -1;  // when the rebuilding of a kitchen place ends
  int kitchenUpdateIndex = -1;         // the kitchen place that is being rebuilt, 1 to 4
  int kitchenUpdateType = -1;          // the type that this place gets
  int kitchenNextType = -1;            // the type of the place that the upgrade under way opens, if it opens one

  int getKitchenLevel(int kitchenIndex) const;  // level of kitchen place 1 to 4; 0 while the place is closed
  static constexpr auto workbenchTypes() {
    using Building = PomFamilyBuilding;
    return std::array{&Building::kitchen1Type, &Building::kitchen2Type, &Building::kitchen3Type,
                      &Building::kitchen4Type};
  }
  bool havekitchentype(int i) const;
  int getselectkitchenbuildtype() const;  // the first type that no place has; 0 if all are taken
  void startRebuilding(int kitchenIndex, int type, int64_t overTime);
  void finishRebuilding();   // does nothing if no place is being rebuilt
  void openNextWorkbench();  // opens the kitchen place that the finished upgrade brings, if it brings one

  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getUpgradeType() const { return upgradeType; }
  void setUpgradeType(int value) { upgradeType = value; }
  int64_t getUpgradeOverTime() const { return upgradeOverTime; }
  void setUpgradeOverTime(int64_t value) { upgradeOverTime = value; }
  int getContributionLevel() const { return contributionLevel; }
  void setContributionLevel(int value) { contributionLevel = value; }
  int getShopLevel() const { return shopLevel; }
  void setShopLevel(int value) { shopLevel = value; }
  int getStoreLevel() const { return storeLevel; }
  void setStoreLevel(int value) { storeLevel = value; }
  int getKitchenLevel() const { return kitchenLevel; }
  void setKitchenLevel(int value) { kitchenLevel = value; }
  int getWishLevel() const { return wishLevel; }
  void setWishLevel(int value) { wishLevel = value; }
};

// What an upgrade costs and when it ends. The game doesn't use this record.
struct PomFamilyBuildingLevelUp : Record {
  int getType() const { return type; }
  void setType(int value) { type = value; }
  List<Ref<PomItem>> getCostItems() const { return costItems; }
  void setCostItems(const List<Ref<PomItem>>& value) { costItems = value; }
  int64_t getOvertime() const { return overtime; }
  void setOvertime(int64_t value) { overtime = value; }

 private:
  int type = 0;
  List<Ref<PomItem>> costItems;
  int64_t overtime = 0;
};

// A batch in the family's kitchen.
struct PomFamilyCookingSequence : PomBaseBean {
  int64_t uid = 0;
  int familyId = 0;      // the family in whose kitchen the dish is cooked
  int64_t staffUid = 0;  // the girl who cooks
  int cook = 0;          // the girl's cooking when the job began
  int speed = 0;         // the girl's speed when the job began; stored, no effect
  int charm = 0;         // the girl's charm when the job began; stored, no effect
  int kitchenIndex = 0;  // the kitchen place, 1 to 4
  int kitchenType = 0;   // type of this place, 1 to 4
  int kitchenLevel = 0;  // level of this place when the job began; stored, no effect
  int menuId = 0;        // the dish's row in the table of dishes
  int64_t overTime = 0;  // when the dishes are ready
  int dishSum = 0;       // how many portions the job yields

  PomFamilyCookingSequence() = default;
  PomFamilyCookingSequence(int64_t uid, int familyId, int64_t staffUid, int cook, int speed, int charm,
                           int kitchenIndex, int kitchenType, int kitchenLevel, int menuId, int64_t overTime)
      : uid(uid),
        familyId(familyId),
        staffUid(staffUid),
        cook(cook),
        speed(speed),
        charm(charm),
        kitchenIndex(kitchenIndex),
        kitchenType(kitchenType),
        kitchenLevel(kitchenLevel),
        menuId(menuId),
        overTime(overTime) {}

  int64_t getUid() const { return uid; }
  void setUid(int64_t value) { uid = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int64_t getStaffUid() const { return staffUid; }
  void setStaffUid(int64_t value) { staffUid = value; }
  int getCook() const { return cook; }
  void setCook(int value) { cook = value; }
  int getSpeed() const { return speed; }
  void setSpeed(int value) { speed = value; }
  int getCharm() const { return charm; }
  void setCharm(int value) { charm = value; }
  int getKitchenIndex() const { return kitchenIndex; }
  void setKitchenIndex(int value) { kitchenIndex = value; }
  int getKitchenType() const { return kitchenType; }
  void setKitchenType(int value) { kitchenType = value; }
  int getKitchenLevel() const { return kitchenLevel; }
  void setKitchenLevel(int value) { kitchenLevel = value; }
  int getMenuId() const { return menuId; }
  void setMenuId(int value) { menuId = value; }
  int64_t getOverTime() const { return overTime; }
  void setOverTime(int64_t value) { overTime = value; }
};

}  // namespace game
