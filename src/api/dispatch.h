// Work outside the restaurant: take-out and exploration.
#pragma once
#include "api/callback.h"

namespace game {

class Node;
class PublicityReadyInteface;
class TakeHelpInteface;
class TakeOutAllcGoods;
class TakeOutCarDialog;
class TakeOut_MenuItem;
struct ExploreBean;
struct ExploreSequence;
struct ExploreTask;
struct GridItem_Data;
struct PomTakeoutFriendOrderItemBean;
struct PomTakeoutOrderBean;
struct PomTakeoutOrderItemBean;
struct PomTakeoutOrderRide;
struct TakeoutOrderTask;
struct UserBean;

namespace UIHelp {

// ---- take-out
void showTakeOut();
TakeOutCarDialog* showTakeOutCarDialog();
TakeOutAllcGoods* showTakeOutAllocateGood(TakeOut_MenuItem* bean, Node* obj);
TakeHelpInteface* showTakeOutHelpList(const List<Ref<PomTakeoutFriendOrderItemBean>>& takeoutOrderItems);
void showVechielOutTime(const Ref<PomTakeoutOrderRide>& ride);

// ---- exploration
void showPublicity();
PublicityReadyInteface* showPublicityReadyDialog(const Ref<ExploreSequence>& run, const Ref<ExploreBean>& def);

}  // namespace UIHelp

namespace NetSender {

void sendTakeOut_BuyVchieve(int rideTemplateId, bool useItem, callbackInt callInt, bool autouse);  // buys a vehicle
void sendExploreIsComplete(const Ref<ExploreSequence>& sequence, callbackInt callInt);
void sendImmediatelyCompleteExplore(const Ref<ExploreSequence>& run, callbackInt callInt);  // for crystals
void sendGetExploreReward(const Ref<ExploreSequence>& run, const Ref<ExploreBean>& def, callbackInt callInt,
                          callbackObj callObj);
void sendTakeOut_FinishOrder(const Ref<PomTakeoutOrderBean>& bean, callbackInt callInt);
void sendTakeOut_CheckVisitOrder(int targetUserId);  // fetches the orders of a visited player, and shows them
void fetchHelpWithOrders();                          // fetches what friends have supplied for the player's own orders

// ---- jobs that end when the girls are back
Ref<TakeoutOrderTask> addTakeoutOrderTask(const Ref<PomTakeoutOrderBean>& bean);
// the caller has to add the job
Ref<ExploreTask> addExploreTask(const Ref<ExploreSequence>& sequence, callbackInt callInt);

}  // namespace NetSender

// Rows of the take-out screen, for the orders of a visited player.
namespace TakeOutRows {

// Fills a row made from the template "TakeOut/OrderItem".
void showOrder(Node* row, const Ref<PomTakeoutOrderBean>& order, int index, callbackInt chosen);
Ref<GridItem_Data> entryOf(const Ref<UserBean>& owner, const Ref<PomTakeoutOrderBean>& order,
                           const Ref<PomTakeoutOrderItemBean>& item);  // data for "TakeOut/ScrollView_MenuItem"

}  // namespace TakeOutRows

}  // namespace game
