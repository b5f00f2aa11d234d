// A furnished room makes its girl fonder of the player, hour by hour. Game and server calculate it alike.
#pragma once
#include "defs/rows/costumes.h"
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"

namespace game {

// Returns the player's things that stand in her room, in the order of `owned`, without those that the table doesn't
// know.
Rows<RoomDefBean> furnishingsOf(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned);

// Returns the piece that was bought for the girls with this id; null if there is none.
Ref<StorageStaffRoomItem> furnitureOf(int staffId, int id, const List<Ref<StorageStaffRoomItem>>& owned);
// Puts these pieces into her room, in place of all that stood there. The player must own them.
void furnishRoom(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& pieces,
                 const List<Ref<StorageStaffRoomItem>>& owned);

float favourADay(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned);
// Copies of one girl share their favour for the player. So this adds up what has gathered in all their rooms.
int favourWaiting(const List<Ref<UserStaff>>& namesakes, const List<Ref<StorageStaffRoomItem>>& owned, int64_t now);
int favourWaitingInRoom(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned, int64_t now);
void emptyRooms(const List<Ref<UserStaff>>& namesakes, int64_t now);  // called once the player has collected the favour

}  // namespace game
