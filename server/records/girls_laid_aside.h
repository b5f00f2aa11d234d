#pragma once
#include "model/girls/user_staff.h"

namespace game::server {

// A player's, whom the host's tables have lost.
struct GirlsLaidAside : PomBaseBean {
  List<Ref<UserStaff>> girls;
};

}  // namespace game::server
