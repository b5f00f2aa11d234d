#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

// One player follows another.
struct Follow : PomBaseBean {
  int id = 0;  // later follows have higher ids
  int followerId = 0, followedId = 0;
  int64_t since = 0;
  int group = 0;     // one of the follower's five groups
  int intimacy = 0;  // grows with what the follower does for the other
};

}  // namespace game::server
