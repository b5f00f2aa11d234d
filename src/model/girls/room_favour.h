// A furnished room makes its girl fonder of the player, hour by hour. The game and the server count alike.
#pragma once
#include "defs/rows/costumes.h"
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"

namespace game {

// Those of the player's things that stand in her room, in their order. One that the table doesn't know is left out.
Rows<RoomDefBean> furnishingsOf(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned);

float favourADay(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned);
// She and her namesakes share their fondness of him, and so what waits for him in their rooms.
int favourWaiting(const List<Ref<UserStaff>>& namesakes, const List<Ref<StorageStaffRoomItem>>& owned, int64_t now);
int favourWaitingInRoom(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned, int64_t now);

}  // namespace game
