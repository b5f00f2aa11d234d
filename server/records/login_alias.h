#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

// Another name that a player can log in with: a phone number, or the id at an account service.
struct LoginAlias : PomBaseBean {
  std::string name;
  int userId = 0;
};

}  // namespace game::server
