// Things for a girl's room belong to her and her namesakes.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"
#include "server/footing/account.h"

namespace game::server {

Ref<StorageStaffRoomItem> roomItemOf(Account& account, const UserStaff& girl, int id);
void addRoomItemFor(Account& account, const UserStaff& girl, int id, int64_t placedWith);  // a uid, or -1

// The hearts in the room of a girl who is about to be given away are his: her namesakes are so much fonder of him.
int bringHeartsOver(Account& account, const UserStaff& girl);

}  // namespace game::server
