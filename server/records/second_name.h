#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

// A phone number or a service's id that leads to an account as its own name does.
struct SecondName : PomBaseBean {
  std::string name;
  int userId = 0;
};

}  // namespace game::server
