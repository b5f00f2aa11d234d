// Buying for a girl, and going out with her. What she wears and what stands in her room is asked in api/staff_room.h.
#pragma once
#include "api/staff_room.h"
#include "model/beans/belongings/items.h"
#include "model/beans/people/staff.h"

namespace game::NetSender {

// The items are the very records that the player gets: `StorageStaffRoomItem`s and `StorageCostume`s.
void sendBuyRoomItems(const List<Ref<PomItem>>& buyItems, int64_t staffuid, callbackInt callInt);
void sendBuyCloths(const List<Ref<PomItem>>& buyItems, int64_t staffuid, int staffid, callbackInt callInt);
void sendSellCostume(const List<int64_t>& uids, callbackInt callInt);  // for scripts

// "Shopping": a date. `callObj` gets its stages.
void sendShopping(const Ref<StaffBean>& staff, int whereid, callbackInt callInt,
                  std::function<void(const List<Ref<PomStaffShoppingBranch>>&)> callObj);
void sendGetShoppingState(callbackInt callInt);

}  // namespace game::NetSender
