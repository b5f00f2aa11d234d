// Take-out orders, and the help that friends give with them.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/beans/tasks/takeout.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct GameDataStorageBlock;
struct RewardBean;
struct StorageFurniture;
struct UserStaff;

struct SendOrderHelpRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_TAKEOUT_ORDER_HELP;
  List<Ref<TakeoutOrderRequestBean>> beans;
  SendOrderHelpRequest() { msgType = TYPE_NUMBER; }
};

struct SendOrderHelpResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_TAKEOUT_ORDER_HELP;
};

// Supplies goods for a friend's order.
struct HelpFriendOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_FRIEND_TAKEOUT_ORDER;
  int friendId = 0;
  int orderId = 0;
  int itemId = 0;
  int requestId = 0;
  HelpFriendOrderRequest() { msgType = TYPE_NUMBER; }
};

struct HelpFriendOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_FRIEND_TAKEOUT_ORDER;
  List<Ref<RewardBean>> rewards;
};

struct CreateTakeoutOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CREATE_TAKEOUT_ORDER;
  int placeId = 0;
  CreateTakeoutOrderRequest() { msgType = TYPE_NUMBER; }
};

struct CreateTakeoutOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CREATE_TAKEOUT_ORDER;
  Ref<TakeoutOrderBean> bean = make<TakeoutOrderBean>();
};

struct FillTakeoutOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FILL_TAKEOUT_ORDER;
  int orderId = 0;
  int itemId = 0;
  bool useCrystals = false;
  FillTakeoutOrderRequest() { msgType = TYPE_NUMBER; }
};

struct FillTakeoutOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FILL_TAKEOUT_ORDER;
  List<Ref<RewardBean>> rewards;
  int costCrystals = 0;
  int newStatus = 0;
};

struct SendTakeoutOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_TAKEOUT_ORDER;
  int orderId = 0;
  int64_t vehicleUid = 0;
  int64_t staffUid = 0;
  SendTakeoutOrderRequest() { msgType = TYPE_NUMBER; }
};

struct SendTakeoutOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_TAKEOUT_ORDER;
  int64_t finishTime = 0;
  Ref<TakeoutOrderBean> order = make<TakeoutOrderBean>();
};

struct GetTakeoutOrderRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_TAKEOUT_ORDER_REWARD;
  int orderId = 0;
  GetTakeoutOrderRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetTakeoutOrderRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_TAKEOUT_ORDER_REWARD;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int totalStatus = 0;
  int64_t finishTime = 0;
};

struct RemoveFriendTakeoutOrderHelpRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_FRIEND_TAKEOUT_ORDER_HELP;
  int orderId = 0;
  RemoveFriendTakeoutOrderHelpRequest() { msgType = TYPE_NUMBER; }
};

struct RemoveFriendTakeoutOrderHelpResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_FRIEND_TAKEOUT_ORDER_HELP;
};

struct RefreshTakeoutOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REFRESH_TAKEOUT_ORDER;
  int placeId = 0;
  bool useCrystals = false;
  RefreshTakeoutOrderRequest() { msgType = TYPE_NUMBER; }
};

struct RefreshTakeoutOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REFRESH_TAKEOUT_ORDER;
  Ref<TakeoutOrderBean> order = make<TakeoutOrderBean>();
  int cost = 0;
};

struct UpdateAllTakeoutOrdersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_UPDATE_ALL_TAKEOUT_ORDER;
  List<int> follow;
  UpdateAllTakeoutOrdersRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateAllTakeoutOrdersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_UPDATE_ALL_TAKEOUT_ORDER;
  List<Ref<TakeoutOrderBean>> orders;
  List<Ref<TakeoutOrderBean>> requests;
};

struct FinishTakeoutOrdersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FINISH_TAKEOUT_ORDER;
  int orderId = 0;
  FinishTakeoutOrdersRequest() { msgType = TYPE_NUMBER; }
};

struct FinishTakeoutOrdersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FINISH_TAKEOUT_ORDER;
  int costCrystals = 0;
};

// Asks for a friend's take-out orders.
struct GetFriendsTakeoutOrdersRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_FRIENDS_TAKEOUT_ORDERS;
  int friendId = 0;
  GetFriendsTakeoutOrdersRequest() { msgType = TYPE_NUMBER; }
};

struct GetFriendsTakeoutOrdersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_FRIENDS_TAKEOUT_ORDERS;
  List<Ref<TakeoutOrderBean>> orders;
};

// Asks for the player's take-out orders.
struct X10501Request : Request {
  static constexpr int TYPE_NUMBER = 0x10501;
  X10501Request() { msgType = TYPE_NUMBER; }
};

// The reply contains all take-out orders of the player.
struct X10501Response : Response {
  static constexpr int TYPE_NUMBER = 0x10501;
  List<Ref<PomTakeoutOrderBean>> takeoutOrders;
  X10501Response() { msgType = TYPE_NUMBER; }
};

// An older form of `X10520Request`, which sends a girl to deliver an order.
struct X10504Request : Request {
  static constexpr int TYPE_NUMBER = 0x10504;
  int64_t orderId = 0;
  int64_t staffId = 0;
  int rideId = 0;
  X10504Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the player's stores, the girl who delivers, and all orders afterwards.
struct X10504Response : Response {
  static constexpr int TYPE_NUMBER = 0x10504;
  static constexpr int ERROR_ORDER_NOT_FOUND = 1;
  static constexpr int ERROR_STAFF_NOT_FOUND = 2;
  static constexpr int ERROR_VEHICLE_NOT_FOUND = 3;
  static constexpr int ERROR_NOT_ALL_IN_READINESS = 4;  // the player hasn't packed all goods of the order yet
  static constexpr int ERROR_STAFF_NO_ENERGY = 5;
  static constexpr int ERROR_VEHICLE_IS_OVERDUE = 6;  // the rent of the vehicle has run out
  Ref<GameDataStorageBlock> storageBlock;
  Ref<UserStaff> staff;
  List<Ref<PomTakeoutOrderBean>> takeoutOrders;
  X10504Response() { msgType = TYPE_NUMBER; }
};

// Finishes the delivered order `orderId`.
struct X10505Request : Request {
  static constexpr int TYPE_NUMBER = 0x10505;
  int64_t orderId = 0;
  X10505Request() { msgType = TYPE_NUMBER; }
};

// The reply contains all orders afterwards, the girl who has delivered this one, and its rewards.
struct X10505Response : Response {
  static constexpr int TYPE_NUMBER = 0x10505;
  static constexpr int ERROR_ORDER_NOT_FOUND = 1;
  static constexpr int ERROR_ORDER_NOT_COMPLETE = 2;
  static constexpr int ERROR_ORDER_NO_COMPLETE_COUNT = 3;
  static constexpr int ERROR_ORDER_NOT_SEND = 4;
  List<Ref<PomTakeoutOrderBean>> takeoutOrders;
  Ref<UserStaff> staff;
  List<Ref<RewardBean>> rewards;
  X10505Response() { msgType = TYPE_NUMBER; }
};

// Cancels the order `orderId`.
struct X10506Request : Request {
  static constexpr int TYPE_NUMBER = 0x10506;
  int64_t orderId = 0;
  X10506Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains all orders afterwards, and the goods that the player gets back.
struct X10506Response : Response {
  static constexpr int TYPE_NUMBER = 0x10506;
  static constexpr int ERROR_ORDER_NOT_FOUND = 1;
  List<Ref<PomTakeoutOrderBean>> takeoutOrders;
  List<Ref<RewardBean>> rewards;
  X10506Response() { msgType = TYPE_NUMBER; }
};

// Buys the vehicle `rideTemplateId`. With `useItem`, an item pays for it.
struct X10510Request : Request {
  static constexpr int TYPE_NUMBER = 0x10510;
  int rideTemplateId = 0;
  bool useItem = false;
  X10510Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new vehicle and the price paid. `useItem` tells whether an item has paid for it.
struct X10510Response : Response {
  static constexpr int TYPE_NUMBER = 0x10510;
  static constexpr int ERROR_NOT_FOUND = 1;   // no such vehicle
  static constexpr int ERROR_HAS_THIS = 2;    // the player already has this vehicle
  static constexpr int ERROR_TOO_MUCH = 103;  // the player can't have more vehicles
  int currencyType = 0;
  bool useItem = false;
  int price = 0;
  Ref<PomTakeoutOrderRide> ride;
  X10510Response() { msgType = TYPE_NUMBER; }
};

// Asks friends to supply the goods `orderItemId` of an order.
struct X10511Request : Request {
  static constexpr int TYPE_NUMBER = 0x10511;
  int64_t orderItemId = 0;
  X10511Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the changed entry of the order.
struct X10511Response : Response {
  static constexpr int TYPE_NUMBER = 0x10511;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  static constexpr int ERROR_ALREADY_SEEK_HELP = 102;    // the player has already asked for help
  static constexpr int ERROR_HAS_ENOUGH_ITEM = 103;      // the player has enough of these goods
  static constexpr int ERROR_TODAY_MAX_SEEK_HELP = 104;  // the player can't ask for help again today
  static constexpr int ERROR_IS_CLEAR = 105;             // the goods are already packed
  Ref<PomTakeoutOrderItemBean> orderItem;
  X10511Response() { msgType = TYPE_NUMBER; }
};

// Asks for the take-out orders of the visited player `targetUserId`.
struct X10512Request : Request {
  static constexpr int TYPE_NUMBER = 0x10512;
  int targetUserId = 0;
  X10512Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the take-out orders of player `targetUserId`.
struct X10512Response : Response {
  static constexpr int TYPE_NUMBER = 0x10512;
  static constexpr int ERROR_USER_NOT_FOUND = 101;  // the player does not exist
  static constexpr int ERROR_NOT_FAN = 102;         // the player doesn't follow that player
  List<Ref<PomTakeoutOrderBean>> takeoutOrders;
  X10512Response() { msgType = TYPE_NUMBER; }
};

// Asks for one page of the goods that friends need.
struct X10513Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10513;
  int pageNum = 0;
  int pageCount = 0;
  X10513Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the goods that friends need for their orders.
struct X10513Response : Response {
  static constexpr int TYPE_NUMBER = 0x10513;
  List<Ref<PomTakeoutFriendOrderItemBean>> friendOrderItems;
  X10513Response() { msgType = TYPE_NUMBER; }
};

// Supplies the goods `orderItemId` for an order of player `targetUserId`.
struct X10514Request : Request {
  static constexpr int TYPE_NUMBER = 0x10514;
  int targetUserId = 0;
  int64_t orderItemId = 0;
  X10514Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the changed entry of the friend's order, and the player's rewards for helping.
struct X10514Response : Response {
  static constexpr int TYPE_NUMBER = 0x10514;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  static constexpr int ERROR_NO_ENOUGH_ITEMS = 202;  // the player doesn't have enough of the goods
  static constexpr int ERROR_TODAY_MAX_HELP = 103;   // the player can't help more often today
  Ref<PomTakeoutOrderItemBean> orderItem;
  List<Ref<RewardBean>> rewards;
  X10514Response() { msgType = TYPE_NUMBER; }
};

// Ignores the request of player `targetUserId` for the goods `orderItemId`.
struct X10515Request : Request {
  static constexpr int TYPE_NUMBER = 0x10515;
  int targetUserId = 0;
  int64_t orderItemId = 0;
  X10515Request() { msgType = TYPE_NUMBER; }
};

struct X10515Response : Response {
  static constexpr int TYPE_NUMBER = 0x10515;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  X10515Response() { msgType = TYPE_NUMBER; }
};

// Packs the goods `orderItemId`. They come from the player's stores. If these have too few, the player pays crystals,
// unless `onlyFromStock` is set.
struct X10516Request : Request {
  static constexpr int TYPE_NUMBER = 0x10516;
  int64_t orderItemId = 0;
  // True if the player hasn't agreed to pay crystals, because the stores had enough. A guest may have bought the goods
  // since.
  bool onlyFromStock = false;
  X10516Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the changed entry of the order, and the price paid.
struct X10516Response : Response {
  static constexpr int TYPE_NUMBER = 0x10516;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  static constexpr int ERROR_ORDER_ITEM_ENOUGH = 102;  // the player has enough of these goods
  static constexpr int ERROR_IS_CLEAR = 103;           // the goods are already packed
  Ref<PomTakeoutOrderItemBean> orderItem;
  Ref<PomPrice> price;
  X10516Response() { msgType = TYPE_NUMBER; }
};

// Asks which of the player's vehicles have a rent that has run out.
struct X10517Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10517;
  X10517Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the vehicles whose rent has run out.
struct X10517Response : Response {
  static constexpr int TYPE_NUMBER = 0x10517;
  List<Ref<PomTakeoutOrderRide>> invalidRideList;
  X10517Response() { msgType = TYPE_NUMBER; }
};

// Makes the next order appear at once, for crystals. It replaces the order `orderUid`.
struct X10518Request : Request {
  static constexpr int TYPE_NUMBER = 0x10518;
  int64_t orderUid = 0;
  X10518Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new order and the price paid.
struct X10518Response : Response {
  static constexpr int TYPE_NUMBER = 0x10518;
  static constexpr int ERROR_ORDER_NOT_FOUND = 101;
  static constexpr int ERROR_ORDER_NOT_CANCEL = 102;
  Ref<PomTakeoutOrderBean> takeoutOrder;
  Ref<PomPrice> price;
  X10518Response() { msgType = TYPE_NUMBER; }
};

// Packs the goods `orderItemId` by a girl's skill, so that the player needs none of them.
struct X10519Request : Request {
  static constexpr int TYPE_NUMBER = 0x10519;
  int64_t orderItemId = 0;
  X10519Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the changed entry of the order, and the time from which the skill can be used again.
struct X10519Response : Response {
  static constexpr int TYPE_NUMBER = 0x10519;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  static constexpr int ERROR_ORDER_ITEM_ENOUGH = 102;  // the player has enough of these goods
  static constexpr int ERROR_IS_CLEAR = 103;           // the goods are already packed
  static constexpr int ERROR_100 = 10519100;           // the skill was not found
  static constexpr int ERROR_101 = 10519101;           // the skill can't be used again yet
  Ref<PomTakeoutOrderItemBean> orderItem;
  int64_t nextCDOverTime = 0;
  X10519Response() { msgType = TYPE_NUMBER; }
};

// Sends a girl with the vehicle `rideId` to deliver the order `orderId`. `staffId` is the girl's uid.
struct X10520Request : Request {
  static constexpr int TYPE_NUMBER = 0x10520;
  int64_t orderId = 0;
  int64_t staffId = 0;
  int rideId = 0;
  X10520Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the girl who delivers, and the order: in spite of its name, `takeoutOrders` is a single one.
struct X10520Response : Response {
  static constexpr int TYPE_NUMBER = 0x10520;
  static constexpr int ERROR_ORDER_NOT_FOUND = 1;
  static constexpr int ERROR_STAFF_NOT_FOUND = 2;
  static constexpr int ERROR_VEHICLE_NOT_FOUND = 3;
  static constexpr int ERROR_NOT_ALL_IN_READINESS = 4;  // the player hasn't packed all goods of the order yet
  static constexpr int ERROR_STAFF_NO_ENERGY = 5;
  static constexpr int ERROR_VEHICLE_IS_OVERDUE = 6;  // the rent of the vehicle has run out
  static constexpr int ERROR_NO_DELIVERIES_LEFT = 7;  // the player can't send more orders today
  Ref<UserStaff> staff;
  Ref<PomTakeoutOrderBean> takeoutOrders;
  X10520Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
