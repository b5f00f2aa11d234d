// The requests of take-out that only its own screens send. The others are in api/dispatch.h.
#pragma once
#include "api/dispatch.h"

namespace game {

struct OrderBean;
struct TakeoutOrderBean;

namespace NetSender {

// ---- the player's orders
void sendTakeOut_SyncOrder(callbackInt callInt);
void sendTakeOut_SendOrder(const Ref<PomTakeoutOrderBean>& bean, const Ref<OrderBean>& def, callbackInt callInt);
void sendTakeOut_CancelOrder(const Ref<PomTakeoutOrderBean>& bean);
void sendTakeOut_IMCenterOrderCD(const Ref<PomTakeoutOrderBean>& bean, callbackInt callInt);  // ends the cool-down

// ---- the goods of an order
void sendTakeOut_RequestHelp(int64_t orderItemId, callbackObj callObj);
// `isCrystal`: for crystals; otherwise from the player's stock.
void sendTakeOut_ConfigByCrystal(const Ref<PomTakeoutOrderBean>& curBean, const Ref<PomTakeoutOrderItemBean>& bean,
                                 bool isCrystal, callbackInt callInt);
void sendTakeOut_ConfigBySkill(const Ref<PomTakeoutOrderBean>& curBean, const Ref<PomTakeoutOrderItemBean>& bean,
                               bool isCrystal, callbackInt callInt);

// ---- the player's vehicles
void sendTakeOut_VichieOutTime(callbackInt callInt);  // asks the server which vehicles have expired

// ---- friends' orders
void sendTakeOut_CheckHelpList(int pageNum, int pageCount);
void sendTakeOut_HelpRequest(bool visit, int targetUserId, const Ref<PomTakeoutOrderItemBean>& bean,
                             callbackInt callInt);
void sendTakeOut_GiveUpHelp(int targetUserId, const Ref<PomTakeoutOrderItemBean>& bean, callbackInt callInt);
void sendGetFriendsTakeoutOrders(int friendId, callbackInt callInt,
                                 std::function<void(const List<Ref<TakeoutOrderBean>>&)> callObj);  // for scripts

}  // namespace NetSender

}  // namespace game
