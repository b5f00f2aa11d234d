// Friends' girls who wait at the player's tables. The server doesn't keep them; a file of this device does.
#pragma once
#include "defs/numbers/statics.h"
#include "model/girls/user_staff.h"

namespace game {

struct BorrowedStaffs : PomBaseBean {
  static constexpr int64_t SHIFT = Statics::BORROWED_WAITER_WORK_TIME;  // from when her work began

  List<Ref<UserStaff>> staffs;

  void removeStaff(const Ref<UserStaff>& staff) { staffs.remove(staff); }
  bool removeExpiredStaffs(int64_t now);  // whether any has gone

  // ---- the own player's file
  static std::string getBorrowPath();  // the record's name is still to be added
  static Ref<BorrowedStaffs> load();   // empty without a file; a damaged one throws
  void store();
};

}  // namespace game
