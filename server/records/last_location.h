#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

// Where a player was at the last search for others nearby.
struct LastLocation : PomBaseBean {
  int userId = 0;
  double latitude = 0, longitude = 0;
};

}  // namespace game::server
