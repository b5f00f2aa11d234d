#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

// One player's latest report of another, for whoever runs the server.
struct Complaint : PomBaseBean {
  int byUserId = 0, ofUserId = 0;
  int64_t time = 0;
  std::string reason;
};

}  // namespace game::server
