// What take-out and exploration share: girls who leave the restaurant for a while.
#pragma once
#include "server/service/posts.h"

namespace game::server {

// One of his own who is at home, or a friend's, whose loan is used up by this. Else it refuses with the code.
Ref<UserStaff> needGirlAtHome(Account& account, int64_t uid, int code);
Ref<UserStaff> useBorrowedGirl(Account& account, int64_t uid, int code);

// His own girl leaves her post and pays with her energy.
void sendAway(Account& account, UserStaff& girl, int workType, int energy, int codeIfTired);

}  // namespace game::server
