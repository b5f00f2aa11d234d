// Requests for buying clothes and furniture for a girl, and for dates. The requests that change what she wears and what
// stands in her room are in api/staff_room.h.
#pragma once
#include "api/staff_room.h"
#include "model/beans/belongings/items.h"
#include "model/beans/people/staff.h"

namespace game::NetSender {

// `buyItems` are `StorageStaffRoomItem`s or `StorageCostume`s. After success the same objects are added to the player's
// records.
void sendBuyRoomItems(const List<Ref<PomItem>>& buyItems, int64_t staffuid, callbackInt callInt);
void sendBuyCloths(const List<Ref<PomItem>>& buyItems, int64_t staffuid, int staffid, callbackInt callInt);
void sendSellCostume(const List<int64_t>& uids, callbackInt callInt);  // for scripts

// "Shopping" means a date. `callObj` gets its scenes.
void sendShopping(const Ref<StaffBean>& staff, int whereid, callbackInt callInt,
                  std::function<void(const List<Ref<PomStaffShoppingBranch>>&)> callObj);
void sendGetShoppingState(callbackInt callInt);

}  // namespace game::NetSender
