#pragma once
#include "model/girls/user_staff.h"

namespace game::server {

// A player's girls who are no longer in the server's tables.
struct UnknownGirls : PomBaseBean {
  List<Ref<UserStaff>> girls;
};

}  // namespace game::server
