// Take-out, exploration and the material shop.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/beans/deeds/jobs.h"
#include "model/player/blocks.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomMatshopItemBean;
struct PomTakeoutFriendOrderItemBean;
struct PomTakeoutOrderBean;
struct PomTakeoutOrderItemBean;
struct PomTakeoutOrderRide;
struct RewardBean;
struct StorageFurniture;
struct UserStaff;

// ---- exploration

// Starts an exploration run with its staff, borrowed staff and area.
struct X10201Request : Request {
  static constexpr int TYPE_NUMBER = 0x10201;
  Ref<ExploreSequence> exploreSequence;
  X10201Request() { msgType = TYPE_NUMBER; }
};

// The uid the server gave the run.
struct X10201Response : Response {
  static constexpr int TYPE_NUMBER = 0x10201;
  static constexpr int ERROR_EXPLORE_UNLOCK = 101;    // the area is not unlocked
  static constexpr int ERROR_HAS_SAME_EXPLORE = 102;  // the same exploration is already running
  static constexpr int ERROR_NOT_ENOUGH_ENERGY = 103;
  static constexpr int ERROR_NOT_ENOUGH_LOVE = 10201100;  // not enough charm
  int64_t sequenceUid = 0;
  X10201Response() { msgType = TYPE_NUMBER; }
};

// Asks whether the exploration run `exploreSequenceUid` is complete.
struct X10202Request : Request {
  static constexpr int TYPE_NUMBER = 0x10202;
  int64_t exploreSequenceUid = 0;
  X10202Request() { msgType = TYPE_NUMBER; }
};

// With the code `ERROR_EXPLORE_UNDONE`, the milliseconds the run still needs.
struct X10202Response : Response {
  static constexpr int TYPE_NUMBER = 0x10202;
  static constexpr int ERROR_EXPLORE_NOT_EXIST = 1;  // the run does not exist
  static constexpr int ERROR_EXPLORE_UNDONE = 2;     // the run is not complete yet
  int64_t timeDifference = 0;
  X10202Response() { msgType = TYPE_NUMBER; }
};

// Collects the rewards of the exploration run `exploreSequenceUid`.
struct X10203Request : Request {
  static constexpr int TYPE_NUMBER = 0x10203;
  int64_t exploreSequenceUid = 0;
  X10203Request() { msgType = TYPE_NUMBER; }
};

// The rewards, furniture, costumes and staff gained, the time left, the area (`placeId`) and a special customer
// unlocked by the run (`newSpCustomerId`, -1 when none).
struct X10203Response : Response {
  static constexpr int TYPE_NUMBER = 0x10203;
  static constexpr int ERROR_NOT_COMPLETE = 0;            // the run is not complete (the code is 0)
  static constexpr int ERROR_NOT_EXIST = 1;               // the run does not exist
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;  // furniture storage is full
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;       // item storage is full
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;      // the staff limit is reached
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int64_t timeDifference = 0;
  int placeId = 0;
  int newSpCustomerId = 0;
  X10203Response() { msgType = TYPE_NUMBER; }
};

// Completes the exploration run `exploreSequenceUid` at once.
struct X10204Request : Request {
  static constexpr int TYPE_NUMBER = 0x10204;
  int64_t exploreSequenceUid = 0;
  X10204Request() { msgType = TYPE_NUMBER; }
};

// The crystals paid.
struct X10204Response : Response {
  static constexpr int TYPE_NUMBER = 0x10204;
  int price = 0;
  X10204Response() { msgType = TYPE_NUMBER; }
};

// ---- take-out

// Asks for the player's take-out orders.
struct X10501Request : Request {
  static constexpr int TYPE_NUMBER = 0x10501;
  X10501Request() { msgType = TYPE_NUMBER; }
};

// All take-out orders.
struct X10501Response : Response {
  static constexpr int TYPE_NUMBER = 0x10501;
  List<Ref<PomTakeoutOrderBean>> takeoutOrders;
  X10501Response() { msgType = TYPE_NUMBER; }
};

// As `X10520Request`.
struct X10504Request : Request {
  static constexpr int TYPE_NUMBER = 0x10504;
  int64_t orderId = 0;
  int64_t staffId = 0;
  int rideId = 0;
  X10504Request() { msgType = TYPE_NUMBER; }
};

// The storage, the staff record and the orders afterwards.
struct X10504Response : Response {
  static constexpr int TYPE_NUMBER = 0x10504;
  static constexpr int ERROR_ORDER_NOT_FOUND = 1;
  static constexpr int ERROR_STAFF_NOT_FOUND = 2;
  static constexpr int ERROR_VEHICLE_NOT_FOUND = 3;
  static constexpr int ERROR_NOT_ALL_IN_READINESS = 4;  // not every item of the order is ready
  static constexpr int ERROR_STAFF_NO_ENERGY = 5;
  static constexpr int ERROR_VEHICLE_IS_OVERDUE = 6;  // the vehicle has expired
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

// The orders afterwards, the delivering staff member's record and the rewards.
struct X10505Response : Response {
  static constexpr int TYPE_NUMBER = 0x10505;
  static constexpr int ERROR_ORDER_NOT_FOUND = 1;
  static constexpr int ERROR_ORDER_NOT_COMPLETE = 2;
  static constexpr int ERROR_ORDER_NO_COMPLETE_COUNT = 3;
  static constexpr int ERROR_ORDER_NOT_SEND = 4;  // the order was not sent out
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
};

// The orders afterwards and the rewards.
struct X10506Response : Response {
  static constexpr int TYPE_NUMBER = 0x10506;
  static constexpr int ERROR_ORDER_NOT_FOUND = 1;
  List<Ref<PomTakeoutOrderBean>> takeoutOrders;
  List<Ref<RewardBean>> rewards;
  X10506Response() { msgType = TYPE_NUMBER; }
};

// Buys the delivery vehicle `rideTemplateId`, with a vehicle item when `useItem` is true.
struct X10510Request : Request {
  static constexpr int TYPE_NUMBER = 0x10510;
  int rideTemplateId = 0;
  bool useItem = false;
  X10510Request() { msgType = TYPE_NUMBER; }
};

// The cost, whether an item was used instead, and the new vehicle.
struct X10510Response : Response {
  static constexpr int TYPE_NUMBER = 0x10510;
  static constexpr int ERROR_NOT_FOUND = 1;   // no such vehicle
  static constexpr int ERROR_HAS_THIS = 2;    // the player already has this vehicle
  static constexpr int ERROR_TOO_MUCH = 103;  // too many vehicles (103, after 1 and 2)
  int currencyType = 0;
  bool useItem = false;
  int price = 0;
  Ref<PomTakeoutOrderRide> ride;
  X10510Response() { msgType = TYPE_NUMBER; }
};

// Asks friends for help with the order item `orderItemId`.
struct X10511Request : Request {
  static constexpr int TYPE_NUMBER = 0x10511;
  int64_t orderItemId = 0;
  X10511Request() { msgType = TYPE_NUMBER; }
};

// The order item afterwards.
struct X10511Response : Response {
  static constexpr int TYPE_NUMBER = 0x10511;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  static constexpr int ERROR_ALREADY_SEEK_HELP = 102;    // help was already asked for
  static constexpr int ERROR_HAS_ENOUGH_ITEM = 103;      // the order item is already fulfilled
  static constexpr int ERROR_TODAY_MAX_SEEK_HELP = 104;  // no help requests left today
  static constexpr int ERROR_IS_CLEAR = 105;             // the order item is already cleared
  Ref<PomTakeoutOrderItemBean> orderItem;
  X10511Response() { msgType = TYPE_NUMBER; }
};

// Asks for the take-out orders of the visited player `targetUserId`.
struct X10512Request : Request {
  static constexpr int TYPE_NUMBER = 0x10512;
  int targetUserId = 0;
  X10512Request() { msgType = TYPE_NUMBER; }
};

// That player's orders.
struct X10512Response : Response {
  static constexpr int TYPE_NUMBER = 0x10512;
  static constexpr int ERROR_USER_NOT_FOUND = 101;  // the player does not exist
  static constexpr int ERROR_NOT_FAN = 102;         // not a follower of that player
  List<Ref<PomTakeoutOrderBean>> takeoutOrders;
  X10512Response() { msgType = TYPE_NUMBER; }
};

// Asks for one page of friends' help requests: page number and entries per page.
struct X10513Request : Request {
  static constexpr int TYPE_NUMBER = 0x10513;
  int pageNum = 0;
  int pageCount = 0;
  X10513Request() { msgType = TYPE_NUMBER; }
};

// The friends' order items that need help.
struct X10513Response : Response {
  static constexpr int TYPE_NUMBER = 0x10513;
  List<Ref<PomTakeoutFriendOrderItemBean>> friendOrderItems;
  X10513Response() { msgType = TYPE_NUMBER; }
};

// Helps the player `targetUserId` with the order item `orderItemId`.
struct X10514Request : Request {
  static constexpr int TYPE_NUMBER = 0x10514;
  int targetUserId = 0;
  int64_t orderItemId = 0;
  X10514Request() { msgType = TYPE_NUMBER; }
};

// The order item afterwards and the helping player's rewards.
struct X10514Response : Response {
  static constexpr int TYPE_NUMBER = 0x10514;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  static constexpr int ERROR_NO_ENOUGH_ITEMS = 202;  // the helping player lacks the items (202, not 102)
  static constexpr int ERROR_TODAY_MAX_HELP = 103;   // no help left today
  Ref<PomTakeoutOrderItemBean> orderItem;
  List<Ref<RewardBean>> rewards;
  X10514Response() { msgType = TYPE_NUMBER; }
};

// Gives up helping the player `targetUserId` with the order item `orderItemId`.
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

// Fills the order item `orderItemId` at once.
struct X10516Request : Request {
  static constexpr int TYPE_NUMBER = 0x10516;
  int64_t orderItemId = 0;
  X10516Request() { msgType = TYPE_NUMBER; }
};

// The order item afterwards and the price that the server charged.
struct X10516Response : Response {
  static constexpr int TYPE_NUMBER = 0x10516;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  static constexpr int ERROR_ORDER_ITEM_ENOUGH = 102;  // the order item is already fulfilled
  static constexpr int ERROR_IS_CLEAR = 103;           // the order item is already cleared
  Ref<PomTakeoutOrderItemBean> orderItem;
  Ref<PomPrice> price;
  X10516Response() { msgType = TYPE_NUMBER; }
};

// Asks which of the player's vehicles have expired.
struct X10517Request : Request {
  static constexpr int TYPE_NUMBER = 0x10517;
  X10517Request() { msgType = TYPE_NUMBER; }
};

// The expired vehicles.
struct X10517Response : Response {
  static constexpr int TYPE_NUMBER = 0x10517;
  List<Ref<PomTakeoutOrderRide>> invalidRideList;
  X10517Response() { msgType = TYPE_NUMBER; }
};

// Ends the cooldown of the order `orderUid` at once.
struct X10518Request : Request {
  static constexpr int TYPE_NUMBER = 0x10518;
  int64_t orderUid = 0;
  X10518Request() { msgType = TYPE_NUMBER; }
};

// The order afterwards and the price paid.
struct X10518Response : Response {
  static constexpr int TYPE_NUMBER = 0x10518;
  static constexpr int ERROR_ORDER_NOT_FOUND = 101;
  static constexpr int ERROR_ORDER_NOT_CANCEL = 102;
  Ref<PomTakeoutOrderBean> takeoutOrder;
  Ref<PomPrice> price;
  X10518Response() { msgType = TYPE_NUMBER; }
};

// Clears the order item `orderItemId` with a staff skill.
struct X10519Request : Request {
  static constexpr int TYPE_NUMBER = 0x10519;
  int64_t orderItemId = 0;
  X10519Request() { msgType = TYPE_NUMBER; }
};

// The order item afterwards and the end of the skill's cooldown.
struct X10519Response : Response {
  static constexpr int TYPE_NUMBER = 0x10519;
  static constexpr int ERROR_ORDER_ITEM_NOT_FOUND = 101;
  static constexpr int ERROR_ORDER_ITEM_ENOUGH = 102;  // the order item is already fulfilled
  static constexpr int ERROR_IS_CLEAR = 103;           // the order item is already cleared
  static constexpr int ERROR_100 = 10519100;           // skill not found
  static constexpr int ERROR_101 = 10519101;           // the skill is still cooling down
  Ref<PomTakeoutOrderItemBean> orderItem;
  int64_t nextCDOverTime = 0;
  X10519Response() { msgType = TYPE_NUMBER; }
};

// Sends out the order `orderId` with a staff member (`staffId` holds the staff member's uid) and the vehicle `rideId`.
struct X10520Request : Request {
  static constexpr int TYPE_NUMBER = 0x10520;
  int64_t orderId = 0;
  int64_t staffId = 0;
  int rideId = 0;
  X10520Request() { msgType = TYPE_NUMBER; }
};

// The delivering staff member's record and the order afterwards; `takeoutOrders` holds one order, not a list.
struct X10520Response : Response {
  static constexpr int TYPE_NUMBER = 0x10520;
  static constexpr int ERROR_ORDER_NOT_FOUND = 1;
  static constexpr int ERROR_STAFF_NOT_FOUND = 2;
  static constexpr int ERROR_VEHICLE_NOT_FOUND = 3;
  static constexpr int ERROR_NOT_ALL_IN_READINESS = 4;  // not every item of the order is ready
  static constexpr int ERROR_STAFF_NO_ENERGY = 5;
  static constexpr int ERROR_VEHICLE_IS_OVERDUE = 6;  // the vehicle has expired
  Ref<UserStaff> staff;
  Ref<PomTakeoutOrderBean> takeoutOrders;
  X10520Response() { msgType = TYPE_NUMBER; }
};

// ---- material shop

// Asks for the material shop.
struct X10601Request : Request {
  static constexpr int TYPE_NUMBER = 0x10601;
  X10601Request() { msgType = TYPE_NUMBER; }
};

// The shop level and its item slots.
struct X10601Response : Response {
  static constexpr int TYPE_NUMBER = 0x10601;
  int shopLevel = 0;
  List<Ref<PomMatshopItemBean>> matshopItems;
  X10601Response() { msgType = TYPE_NUMBER; }
};

// Buys the material in the slot of item `itemId`.
struct X10602Request : Request {
  static constexpr int TYPE_NUMBER = 0x10602;
  int itemId = 0;
  X10602Request() { msgType = TYPE_NUMBER; }
};

// The slots and the storage afterwards, and the cost.
struct X10602Response : Response {
  static constexpr int TYPE_NUMBER = 0x10602;
  static constexpr int ERROR_COOLDOWN_NOT_OVER = 100;  // the slot is cooling down
  static constexpr int ERROR_ITEM_ISLOCK = 101;        // the slot is locked
  List<Ref<PomMatshopItemBean>> matshopItems;
  Ref<GameDataStorageBlock> storageBlock;
  int currencyType = 0;
  int price = 0;
  X10602Response() { msgType = TYPE_NUMBER; }
};

// Raises the material shop's level.
struct X10603Request : Request {
  static constexpr int TYPE_NUMBER = 0x10603;
  X10603Request() { msgType = TYPE_NUMBER; }
};

// The new level, the slots and the cost.
struct X10603Response : Response {
  static constexpr int TYPE_NUMBER = 0x10603;
  static constexpr int ERROR_LOW_LEVEL = 100;
  static constexpr int ERROR_NO_NEXT_LEVEL = 101;  // the shop is at its highest level
  int shopLevel = 0;
  List<Ref<PomMatshopItemBean>> matshopItems;
  int currencyType = 0;
  int price = 0;
  X10603Response() { msgType = TYPE_NUMBER; }
};

// Restocks the slot of item `itemId` before its cooldown is over.
struct X10604Request : Request {
  static constexpr int TYPE_NUMBER = 0x10604;
  int itemId = 0;
  X10604Request() { msgType = TYPE_NUMBER; }
};

// The slots afterwards and the cost.
struct X10604Response : Response {
  static constexpr int TYPE_NUMBER = 0x10604;
  static constexpr int ERROR_COOLDOWN_IS_OVER = 100;
  static constexpr int ERROR_ITEM_ISLOCK = 101;  // the slot is locked
  List<Ref<PomMatshopItemBean>> matshopItems;
  int currencyType = 0;
  int price = 0;
  X10604Response() { msgType = TYPE_NUMBER; }
};

// Buys every slot that can be bought.
struct X10605Request : Request {
  static constexpr int TYPE_NUMBER = 0x10605;
  X10605Request() { msgType = TYPE_NUMBER; }
};

// The slots afterwards, an outcome kind (`type`, 1 or 2, each reported to the player), the storage, the slots bought
// (`buyList`) and the cost.
struct X10605Response : Response {
  static constexpr int TYPE_NUMBER = 0x10605;
  List<Ref<PomMatshopItemBean>> matshopItems;
  int type = 0;
  Ref<GameDataStorageBlock> storageBlock = make<GameDataStorageBlock>();
  List<Ref<PomMatshopItemBean>> buyList;
  int currencyType = 0;
  int price = 0;
  X10605Response() { msgType = TYPE_NUMBER; }
};

// Gathers the materials that the next shop upgrade needs.
struct X10606Request : Request {
  static constexpr int TYPE_NUMBER = 0x10606;
  X10606Request() { msgType = TYPE_NUMBER; }
};

// The price paid and the items spent.
struct X10606Response : Response {
  static constexpr int TYPE_NUMBER = 0x10606;
  Ref<PomPrice> costPrice = make<PomPrice>();
  List<Ref<PomItem>> costItems;
};

// ---- exploration in its first form

// As `X10201Request`, and the next three as their numbered twins.
struct ExploreRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_START;
  Ref<ExploreSequence> exploreSequence = make<ExploreSequence>();
  ExploreRequest() { msgType = TYPE_NUMBER; }
};

// The uid of the new run.
struct ExploreResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_START;
  int64_t uid = 0;
};

struct ExploreIsCompleteRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_IS_COMPLETE;
  int64_t exploreSequenceUid = 0;
  ExploreIsCompleteRequest() { msgType = TYPE_NUMBER; }
};

// The milliseconds the run still needs.
struct ExploreIsCompleteResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_IS_COMPLETE;
  static constexpr int ERROR_EXPLORE_NOT_EXIST = 1;  // the run does not exist
  static constexpr int ERROR_EXPLORE_UNDONE = 2;     // the run is not complete yet
  int64_t timeDifference = 0;
};

struct GetExploreRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_GET_REWARD;
  int64_t exploreUid = 0;
  GetExploreRewardRequest() { msgType = TYPE_NUMBER; }
};

// As `X10203Response`.
struct GetExploreRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_GET_REWARD;
  static constexpr int ERROR_NOT_COMPLETE = 0;            // the run is not complete (the code is 0)
  static constexpr int ERROR_NOT_EXIST = 1;               // the run does not exist
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;  // furniture storage is full
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;       // item storage is full
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;      // the staff limit is reached
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int64_t timeDifference = 0;
  int placeId = 0;
  int newSpCustomerId = -1;
};

struct ImmediatelyCompleteExploreRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_IMMEDIATELY_COMPLETE;
  int64_t sequenceUid = 0;
  ImmediatelyCompleteExploreRequest() { msgType = TYPE_NUMBER; }
};

// The crystals paid.
struct ImmediatelyCompleteExploreResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_IMMEDIATELY_COMPLETE;
  int price = 0;
};

}  // namespace game
