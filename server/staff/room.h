// Things for a girl's room belong to all girls with the same id.
#pragma once
#include "model/girls/user_staff.h"
#include "server/core/account.h"

namespace game::server {

void addRoomItemFor(Account& account, const UserStaff& girl, int id, int64_t placedWith);  // a girl's uid, or -1

// For a girl who is about to be given away: the hearts in her room raise the favour of the other girls with the same
// id. Returns their number.
int bringHeartsOver(Account& account, const UserStaff& girl);

}  // namespace game::server
