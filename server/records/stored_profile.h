#pragma once
#include "model/beans/people/user_info.h"

namespace game::server {

// What others may see of a player, and what the lists go by besides.
struct StoredProfile : UserInfo {
  bool isKnown = true;  // (standing.h); whoever is in an older record has long been
};

}  // namespace game::server
