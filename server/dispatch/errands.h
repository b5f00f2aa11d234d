// What take-out and exploration share: girls leave the restaurant for a while.
#pragma once
#include "server/service/posts.h"

namespace game::server {

Ref<UserStaff> needGirlAtHome(Account& account, int64_t uid, const Reason& why);  // one of the player's own
Ref<UserStaff> useBorrowedGirl(Account& account, int64_t uid);                    // a friend's girl; this ends her loan

// The player's own girl leaves her post, and pays with her energy.
void sendAway(Account& account, UserStaff& girl, int workType, int energy, int codeIfTired);

}  // namespace game::server
