// Lists of girls of this device's player, for the screens that show or pick some. Each result is a new list.
#pragma once
#include "model/girls/staff_bean.h"

namespace game {

// Filters and sorts girls, the best first. With `idleToForg` girls without work come before all others.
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

StaffList initAllStaff(bool isContainsBorrow);  // sorted by id; borrowed girls are left out a day after the loan began
// Filters by the work that screens show; includes borrowed girls.
StaffList getListFilter(int orderType, int filter, bool idleToForg);
StaffList getListFilter2(int orderType, int filter, bool idleToForg);  // filters by the row in a fight
// Ignores `orderType` and `minEnergy`: the result is sorted by id and includes tired girls.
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

// Finds girls who could do a job. First add the kinds of work that they may leave for it, then call `getStaffList`, as
// often as needed.
struct StaffPickList : Record {
  List<int> staffTypes;  // kinds of work or filters; a girl who matches two of them is listed twice
  int minEnergy = 0;
  StaffList exceptStaffs;
  StaffList staffList;  // the last result

  void addType(int type);
  void clearType() { staffTypes.clear(); }  // for scripts
  void setMinEnergy(int energy) { minEnergy = energy; }
  void setExcept(const StaffList& girls);
  void setExcept(const Array<Ref<StaffBean>>& girls);
  void addExcept(const Ref<StaffBean>& bean);
  void clearExcept() { exceptStaffs.clear(); }
  StaffList getStaffList();  // sorted by id
};

}  // namespace game
