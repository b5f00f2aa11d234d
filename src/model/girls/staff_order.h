// Lists of the own player's girls for the screens that show or pick some. Each result is a new list.
#pragma once
#include "model/girls/staff_bean.h"

namespace game {

// Filtered, and sorted with the best first. With `idleToForg` those who have nothing to do come before all others.
namespace StaffListOrder {

inline constexpr int STAFF_ORDER_STAR_DESC = 1;
inline constexpr int STAFF_ORDER_LEVEL_DESC = 2;
inline constexpr int STAFF_ORDER_QUALITY_DESC = 3;
inline constexpr int STAFF_ORDER_Rare_DESC = 4;
inline constexpr int STAFF_ORDER_CHARM_DESC = 5;
inline constexpr int STAFF_ORDER_Power_DESC = 6;  // energy
inline constexpr int STAFF_ORDER_Heart_DESC = 7;  // favour
inline constexpr int STAFF_ORDER_Speed_DESC = 8;
inline constexpr int STAFF_ORDER_Cook_DESC = 9;
inline constexpr int STAFF_ORDER_FightPower_DESC = 10;
inline constexpr int STAFF_ORDER_FightLv_DESC = 11;
inline constexpr int STAFF_ORDER_Rare_ID = 12;  // for scripts; leaves a list as it is

StaffList initAllStaff(bool isContainsBorrow);                         // by id; borrowed girls stay for a day
StaffList getListFilter(int orderType, int filter, bool idleToForg);   // by shown work, borrowed girls too
StaffList getListFilter2(int orderType, int filter, bool idleToForg);  // by their row in a fight
// Always by id, and however tired they are.
StaffList getExploreOrderStaffList(int orderType, int minEnergy, const StaffList& exceptStaffs,
                                   const Array<int>& staffTypes);
StaffList orderStaffList(const StaffList& sourceStaffList, int orderType, bool idleToForg);

StaffList starOrderDesc(const StaffList& girls, bool idleToForg);
StaffList levelOrderDesc(const StaffList& girls, bool idleToForg);
StaffList qualityOrderDesc(const StaffList& girls, bool idleToForg);
StaffList rareOrderDesc(const StaffList& girls, bool idleToForg);
StaffList charmOrderDesc(const StaffList& girls, bool idleToForg);
StaffList powerOrderDesc(const StaffList& girls, bool idleToForg);
StaffList heartOrderDesc(const StaffList& girls, bool idleToForg);
StaffList speedOrderDesc(const StaffList& girls, bool idleToForg);
StaffList cookOrderDesc(const StaffList& girls, bool idleToForg);
StaffList fightpowerOrderDesc(const StaffList& girls, bool idleToForg);
StaffList fightlvOrderDesc(const StaffList& girls, bool idleToForg);
StaffList idleToForgOrder(const StaffList& girls);

}  // namespace StaffListOrder

// Who could do a job: name the kinds of work she may come from, then ask. It can be asked again.
struct StaffPickList : Record {
  List<int> staffTypes;  // kinds of work or filters; a girl whom two of them cover is listed twice
  int minEnergy = 0;
  StaffList exceptStaffs;
  StaffList staffList;  // the last answer

  void addType(int type);
  void clearType() { staffTypes.clear(); }  // for scripts
  void setMinEnergy(int energy) { minEnergy = energy; }
  void setExcept(const StaffList& girls);
  void setExcept(const Array<Ref<StaffBean>>& girls);
  void addExcept(const Ref<StaffBean>& bean);
  void clearExcept() { exceptStaffs.clear(); }
  StaffList getStaffList();  // by id
};

}  // namespace game
