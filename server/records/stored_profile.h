#pragma once
#include "model/beans/people/user_info.h"

namespace game::server {

// What others may see of a player, and what lists of players are sorted by.
struct StoredProfile : UserInfo {
  bool isKnown = true;  // whether the player has played enough, see new_accounts.h
};

}  // namespace game::server
