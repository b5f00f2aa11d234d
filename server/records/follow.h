#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

// One player follows another.
struct Follow : PomBaseBean {
  int id = 0;  // rises with time
  int followerId = 0, followedId = 0;
  int64_t since = 0;
  int group = 0;     // of the follower's five
  int intimacy = 0;  // grows with what the follower does for the other
};

}  // namespace game::server
