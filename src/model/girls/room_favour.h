// A furnished room makes its girl fonder of the player, hour by hour. Game and server calculate it alike.
#pragma once
#include "defs/rows/costumes.h"
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"

namespace game {

// Returns the player's things that stand in her room, in the order of `owned`, without those that the table doesn't
// know.
Rows<RoomDefBean> furnishingsOf(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned);

float favourADay(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned);
// Copies of one girl share their favour for the player. So this adds up what has gathered in all their rooms.
int favourWaiting(const List<Ref<UserStaff>>& namesakes, const List<Ref<StorageStaffRoomItem>>& owned, int64_t now);
int favourWaitingInRoom(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned, int64_t now);

}  // namespace game
