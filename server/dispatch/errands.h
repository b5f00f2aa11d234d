// What take-out and exploration share: girls who leave the restaurant for a while.
#pragma once
#include "server/service/posts.h"

namespace game::server {

Ref<UserStaff> needGirlAtHome(Account& account, int64_t uid, const Reason& why);  // one of his own
Ref<UserStaff> useBorrowedGirl(Account& account, int64_t uid);                    // a friend's; her loan ends by this

// His own girl leaves her post and pays with her energy.
void sendAway(Account& account, UserStaff& girl, int workType, int energy, int codeIfTired);

}  // namespace game::server
