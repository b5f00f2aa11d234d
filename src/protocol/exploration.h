// Explorations, on which the player sends girls.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/beans/tasks/jobs.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct RewardBean;
struct StorageFurniture;
struct UserStaff;

// Sends girls, including borrowed ones, to explore an area.
struct X10201Request : Request {
  static constexpr int TYPE_NUMBER = 0x10201;
  Ref<ExploreSequence> exploreSequence;
  X10201Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
  void blankVolatileFields() override;  // keeps only the girls' uids, because their energy changes all the time
};

// The reply contains the uid of the new exploration.
struct X10201Response : Response {
  static constexpr int TYPE_NUMBER = 0x10201;
  static constexpr int ERROR_EXPLORE_UNLOCK = 101;    // the area is not unlocked
  static constexpr int ERROR_HAS_SAME_EXPLORE = 102;  // the same exploration is already running
  static constexpr int ERROR_NOT_ENOUGH_ENERGY = 103;
  static constexpr int ERROR_NOT_ENOUGH_LOVE = 10201100;  // the girls don't have enough charm
  int64_t sequenceUid = 0;
  X10201Response() { msgType = TYPE_NUMBER; }
};

// Asks whether the exploration `exploreSequenceUid` is complete.
struct X10202Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10202;
  int64_t exploreSequenceUid = 0;
  X10202Request() { msgType = TYPE_NUMBER; }
};

// If the exploration isn't complete yet (`ERROR_EXPLORE_UNDONE`), `timeDifference` is the time until then, in ms.
struct X10202Response : Response {
  static constexpr int TYPE_NUMBER = 0x10202;
  static constexpr int ERROR_EXPLORE_NOT_EXIST = 1;
  static constexpr int ERROR_EXPLORE_UNDONE = 2;  // see `timeDifference`
  int64_t timeDifference = 0;
  X10202Response() { msgType = TYPE_NUMBER; }
};

// Collects the rewards of the exploration `exploreSequenceUid`.
struct X10203Request : Request {
  static constexpr int TYPE_NUMBER = 0x10203;
  int64_t exploreSequenceUid = 0;
  X10203Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the rewards of the exploration, including furniture, costumes and girls.
struct X10203Response : Response {
  static constexpr int TYPE_NUMBER = 0x10203;
  static constexpr int ERROR_NOT_COMPLETE = 0;
  static constexpr int ERROR_NOT_EXIST = 1;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;  // the warehouse has no room for the furniture
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;       // the warehouse has no room for the items
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;      // the player can't have more girls
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int64_t timeDifference = 0;
  int placeId = 0;
  int newSpCustomerId = 0;
  X10203Response() { msgType = TYPE_NUMBER; }
};

// Completes the exploration `exploreSequenceUid` at once, for crystals.
struct X10204Request : Request {
  static constexpr int TYPE_NUMBER = 0x10204;
  int64_t exploreSequenceUid = 0;
  X10204Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price of completing the exploration, in crystals.
struct X10204Response : Response {
  static constexpr int TYPE_NUMBER = 0x10204;
  int price = 0;
  X10204Response() { msgType = TYPE_NUMBER; }
};

// An older form of `X10201Request`. The next three requests are older forms of `X10202Request`, `X10203Request` and
// `X10204Request`.
struct ExploreRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_START;
  Ref<ExploreSequence> exploreSequence = make<ExploreSequence>();
  ExploreRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the uid of the new exploration.
struct ExploreResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_START;
  int64_t uid = 0;
};

struct ExploreIsCompleteRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_IS_COMPLETE;
  int64_t exploreSequenceUid = 0;
  ExploreIsCompleteRequest() { msgType = TYPE_NUMBER; }
};

// `timeDifference` is the time until the exploration is complete, in ms.
struct ExploreIsCompleteResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_IS_COMPLETE;
  static constexpr int ERROR_EXPLORE_NOT_EXIST = 1;
  static constexpr int ERROR_EXPLORE_UNDONE = 2;  // see `timeDifference`
  int64_t timeDifference = 0;
};

struct GetExploreRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_GET_REWARD;
  int64_t exploreUid = 0;
  GetExploreRewardRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards of the exploration, including furniture, costumes and girls.
struct GetExploreRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_GET_REWARD;
  static constexpr int ERROR_NOT_COMPLETE = 0;
  static constexpr int ERROR_NOT_EXIST = 1;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;  // the warehouse has no room for the furniture
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;       // the warehouse has no room for the items
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;      // the player can't have more girls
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

// The reply contains the price of completing the exploration, in crystals.
struct ImmediatelyCompleteExploreResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::EXPLORE_IMMEDIATELY_COMPLETE;
  int price = 0;
};

}  // namespace game
