// Friends' girls who work as waitresses for the player. They are stored in a file on this device, not on the server.
#pragma once
#include "defs/numbers/statics.h"
#include "model/girls/user_staff.h"

namespace game {

struct BorrowedStaffs : PomBaseBean {
  // How long a girl stays, from the time when her work began.
  static constexpr int64_t SHIFT = Statics::BORROWED_WAITER_WORK_TIME;

  List<Ref<UserStaff>> staffs;

  void removeStaff(const Ref<UserStaff>& staff) { staffs.remove(staff); }
  bool removeExpiredStaffs(int64_t now);  // returns whether any was removed

  // ---- the file, which belongs to the player of this device
  static std::string getBorrowPath();  // only the beginning of the file's name: callers append the rest
  static Ref<BorrowedStaffs> load();   // empty if there is no file; throws if it is damaged
  void store();
};

}  // namespace game
