// Cooking, dishes in the cabinets, the magic workshop.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/beans/tasks/jobs.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct RewardBean;
struct StorageFurniture;
struct UserStaffSkillTouch;

// ---- magic workshop

// Starts smelting in the magic workshop: recipe `recipeId`, `num` times.
struct X10401Request : Request {
  static constexpr int TYPE_NUMBER = 0x10401;
  int recipeId = 0;
  int num = 0;
  X10401Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the items used, and the time at which the smelting ends.
struct X10401Response : Response {
  static constexpr int TYPE_NUMBER = 0x10401;
  static constexpr int ERROR_100 = 10401100;  // a smelting is already running
  static constexpr int ERROR_101 = 10401101;  // the recipe can't be used more often
  List<Ref<PomItem>> costItems;
  int64_t recipeOverTime = 0;
  X10401Response() { msgType = TYPE_NUMBER; }
};

// Collects what was smelted in the magic workshop.
struct X10402Request : Request {
  static constexpr int TYPE_NUMBER = 0x10402;
  X10402Request() { msgType = TYPE_NUMBER; }
};

struct X10402Response : Response {
  static constexpr int TYPE_NUMBER = 0x10402;
  static constexpr int ERROR_100 = 10402100;  // nothing is being smelted
  static constexpr int ERROR_101 = 10402101;  // the smelting has not ended
  List<Ref<RewardBean>> rewards;
  X10402Response() { msgType = TYPE_NUMBER; }
};

// Combines several pieces into a new one.
struct X10403Request : Request {
  static constexpr int TYPE_NUMBER = 0x10403;
  List<Ref<PomItem>> costItems;
  X10403Request() { msgType = TYPE_NUMBER; }
};

struct X10403Response : Response {
  static constexpr int TYPE_NUMBER = 0x10403;
  static constexpr int ERROR_100 = 10403100;  // wrong number of pieces
  static constexpr int ERROR_101 = 10403101;  // wrong kind of piece
  static constexpr int ERROR_102 = 10403102;  // wrong rarity
  List<Ref<RewardBean>> rewards = nullptr;
  X10403Response() { msgType = TYPE_NUMBER; }
};

// Finishes the smelting at once, for a price, and collects the result.
struct X10404Request : Request {
  static constexpr int TYPE_NUMBER = 0x10404;
  X10404Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price of finishing the smelting at once, and what was smelted.
struct X10404Response : Response {
  static constexpr int TYPE_NUMBER = 0x10404;
  static constexpr int ERROR_100 = 10404100;  // nothing is being smelted
  static constexpr int ERROR_101 = 10404101;  // the smelting has not ended
  Ref<PomPrice> costPrice;
  List<Ref<RewardBean>> rewards;
  X10404Response() { msgType = TYPE_NUMBER; }
};

// ---- cabinets and stoves

// Throws away all dishes in the cabinets. All cabinets share their dishes, so `furnitureUid` can be any of them.
struct X10901Request : Request {
  static constexpr int TYPE_NUMBER = 0x10901;
  int64_t furnitureUid = 0;
  X10901Request() { msgType = TYPE_NUMBER; }
};

struct X10901Response : Response {
  static constexpr int TYPE_NUMBER = 0x10901;
  static constexpr int ERROR_NOT_FOUND = 100;
  X10901Response() { msgType = TYPE_NUMBER; }
};

// Moves `sum` portions of dish `dishId` from the store into the empty cabinet `furnitureUid`.
struct X10902Request : Request {
  static constexpr int TYPE_NUMBER = 0x10902;
  int64_t furnitureUid = 0;
  int dishId = 0;
  int sum = 0;
  X10902Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the cabinet, and the dishes left in the store.
struct X10902Response : Response {
  static constexpr int TYPE_NUMBER = 0x10902;
  static constexpr int ERROR_NOT_FOUND = 100;
  static constexpr int ERROR_NOT_EMPTY_FURNITURE = 101;
  static constexpr int ERROR_NOT_ENOUGH = 102;
  Ref<StorageFurniture> furniture;
  List<Ref<PomStorageCategoryDishBean>> category;
  X10902Response() { msgType = TYPE_NUMBER; }
};

// Moves `sum` portions of dish `dishId` from the store into the cabinets.
struct X10903Request : Request {
  static constexpr int TYPE_NUMBER = 0x10903;
  int dishId = 0;
  int sum = 0;
  X10903Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the dishes in all cabinets after the move.
struct X10903Response : Response {
  static constexpr int TYPE_NUMBER = 0x10903;
  static constexpr int ERROR_NOT_ENOUGH = 100;  // not enough of the dish
  List<Ref<StorageDish>> container;
  X10903Response() { msgType = TYPE_NUMBER; }
};

// Moves `sum` portions of dish `dishId` from the cabinets back to the store.
struct X10904Request : Request {
  static constexpr int TYPE_NUMBER = 0x10904;
  int dishId = 0;
  int sum = 0;
  X10904Request() { msgType = TYPE_NUMBER; }
};

struct X10904Response : Response {
  static constexpr int TYPE_NUMBER = 0x10904;
  static constexpr int ERROR_NOT_ENOUGH = 100;  // not enough of the dish
  List<Ref<PomStorageCategoryDishBean>> category;
};

// Throws away `sum` portions of dish `dishId` from the cabinets.
struct X10905Request : Request {
  static constexpr int TYPE_NUMBER = 0x10905;
  int dishId = 0;
  int sum = 0;
  X10905Request() { msgType = TYPE_NUMBER; }
};

struct X10905Response : Response {
  static constexpr int TYPE_NUMBER = 0x10905;
  X10905Response() { msgType = TYPE_NUMBER; }
};

// Sets the heat for the cooking job `seqUid`.
struct X10906Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10906;
  int64_t seqUid = 0;
  X10906Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the cooking job, and the skills of girls that took effect when the heat was set.
struct X10906Response : Response {
  static constexpr int TYPE_NUMBER = 0x10906;
  static constexpr int ERROR_100 = 10906100;  // no such cooking job
  static constexpr int ERROR_101 = 10906101;  // the job is already finished
  static constexpr int ERROR_102 = 10906102;  // the heat can't be set again yet
  Ref<CookingSequence> seq;
  List<Ref<UserStaffSkillTouch>> skillTouchList = nullptr;
  X10906Response() { msgType = TYPE_NUMBER; }
};

// Asks whether the cooking job `seqUid` is done.
struct X10907Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10907;
  int64_t seqUid = 0;
  X10907Request() { msgType = TYPE_NUMBER; }
};

// If the cooking job isn't done yet (`ERROR_101`), `timeLeft` is the time until then, in ms.
struct X10907Response : Response {
  static constexpr int TYPE_NUMBER = 0x10907;
  static constexpr int ERROR_100 = 10907100;
  static constexpr int ERROR_101 = 10907101;  // not done yet, see `timeLeft`
  int64_t timeLeft = 0;
  X10907Response() { msgType = TYPE_NUMBER; }
};

// Collects the finished cooking job `seqUid`.
struct X10908Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10908;
  int64_t seqUid = 0;
  X10908Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the dish that was collected, and its new experience (-1 if unchanged). `dishToContainer` is the
// player's setting that new dishes go into the cabinets.
struct X10908Response : Response {
  static constexpr int TYPE_NUMBER = 0x10908;
  Ref<CookingSequence> seq;
  Ref<StorageDish> dish;
  int menuExp = 0;
  bool dishToContainer = false;
  int shelved = -1;  // how many portions the server has put into the cabinets; -1 from servers that don't send it
  X10908Response() { msgType = TYPE_NUMBER; }
};

// Sets the heat for the cooking job `seqUid` of the friend `friendUserId`.
struct X10909Request : Request {
  static constexpr int TYPE_NUMBER = 0x10909;
  int friendUserId = 0;
  int64_t seqUid = 0;
  X10909Request() { msgType = TYPE_NUMBER; }
};

struct X10909Response : Response {
  static constexpr int TYPE_NUMBER = 0x10909;
  static constexpr int ERROR_100 = 10909100;  // somebody has already helped with this job
  static constexpr int ERROR_101 = 10909101;  // the player has already helped this friend
  List<Ref<RewardBean>> rewardList = nullptr;
  X10909Response() { msgType = TYPE_NUMBER; }
};

// Sets the price of all dishes, as a factor for their usual price.
struct X10910Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10910;
  float percent = 0;
  X10910Request() { msgType = TYPE_NUMBER; }
};

struct X10910Response : Response {
  static constexpr int TYPE_NUMBER = 0x10910;
  X10910Response() { msgType = TYPE_NUMBER; }
};

// Asks what is being cooked and researched.
struct X10911Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10911;
  X10911Request() { msgType = TYPE_NUMBER; }
};

// The reply contains all cooking jobs and all research jobs.
struct X10911Response : Response {
  static constexpr int TYPE_NUMBER = 0x10911;
  List<Ref<CookingSequence>> c_seqList;
  List<Ref<DishUpgradeSequence>> du_seqList;
  X10911Response() { msgType = TYPE_NUMBER; }
};

// ---- cooking and research

// Starts a cooking job.
struct CookingRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_COOKING;
  Ref<CookingSequence> sequence = make<CookingSequence>();
  CookingRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
  void blankVolatileFields() override { sequence->startTime = 0; }
};

// The reply contains the id of the new cooking job (`uid`), the job as the server has stored it (`sequence`), and the
// skills of girls that took effect.
struct CookingResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_COOKING;
  static constexpr int ERROR_MENU_LOCK = 2;
  static constexpr int ERROR_NO_STAFF = 3;
  static constexpr int ERROR_NOT_COOK = 4;
  static constexpr int ERROR_NO_AP = 5;
  static constexpr int ERROR_NO_MATERIAL = 6;
  static constexpr int ERROR_LOW_COOK_ATTR = 7;
  static constexpr int ERROR_108 = 700108;
  int64_t uid = 0;
  float energy = 0;
  int speed = 0;
  int cook = 0;
  int charm = 0;
  Ref<PomStorageCategoryMaterialBean> categorey;
  Ref<CookingSequence> sequence = make<CookingSequence>();
  List<Ref<UserStaffSkillTouch>> skillTouchList;
};

// Starts researching a dish.
struct DishUpgradeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_UPGRADE;
  Ref<DishUpgradeSequence> sequence = make<DishUpgradeSequence>();
  DishUpgradeRequest() { msgType = TYPE_NUMBER; }
  void blankVolatileFields() override { sequence->startTime = 0; }
};

// The reply contains the id of the new research job.
struct DishUpgradeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_UPGRADE;
  static constexpr int ERROR_NOT_UNLOCK = 0;
  static constexpr int ERROR_NO_EXP = 1;
  static constexpr int ERROR_WRONG_LEVEL = 2;
  static constexpr int ERROR_STAFF_UNAVAILABLE = 3;
  static constexpr int ERROR_STAFF_NO_AP = 4;
  static constexpr int ERROR_NO_MATERIALS = 5;
  static constexpr int ERROR_LOW_COOK_ATTR = 6;
  int64_t uid = 0;
  DishUpgradeResponse() { msgType = TYPE_NUMBER; }
};

struct CookingIsCompleteRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_COOKING_IS_COMPLETE;
  int64_t cookSequenceUid = 0;
  int64_t kitchenUid = 0;
  CookingIsCompleteRequest() { msgType = TYPE_NUMBER; }
};

struct CookingIsCompleteResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_COOKING_IS_COMPLETE;
  static constexpr int ERROR_DISH_UNDONE = 0;
  int64_t differenceTime = 0;
  Ref<StorageDish> storageDish = make<StorageDish>();
};

struct DishUpgradeIsCompleteRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_UPGRADE_IS_COMPLETE;
  int64_t sequenceUid = 0;
  DishUpgradeIsCompleteRequest() { msgType = TYPE_NUMBER; }
};

// `status` tells whether the research is complete. If it isn't, `timeDifference` is the time left, in ms.
struct DishUpgradeIsCompleteResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_UPGRADE_IS_COMPLETE;
  static constexpr int DISH_UPGRADING = 0;
  static constexpr int DISH_UPGRADE_COMPLETE = 1;
  int status = 0;
  int star = 0;
  int exp = 0;
  int64_t timeDifference = 0;
};

// Takes the finished dish `dishUid` from the stove `furnitureUid`.
struct MoveDishRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_MOVE_DISH;
  int64_t dishUid = 0;
  int64_t furnitureUid = 0;
  MoveDishRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// `menuExp` is the dish's new experience; -1 if it hasn't changed.
struct MoveDishResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_MOVE_DISH;
  List<Ref<RewardBean>> rewards;
  int menuExp = 0;
  List<Ref<StorageDish>> container;
  Ref<StorageDish> dish;
  int shelved = 0;  // how many portions the server has put into the cabinets; the others are in the store
};

// Takes dishes out of the store.
struct SubDishRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_SUB_STORAGE_DISH;
  static constexpr int ACTION_BUSINESS = 0;
  static constexpr int ACTION_SPLIT_SUB = 1;
  static constexpr int ACTION_SPLIT_ADD = 2;
  static constexpr int ACTION_REMOVE = 3;
  int64_t dishUid = 0;
  int sum = 0;
  int actionType = 0;
  SubDishRequest() { msgType = TYPE_NUMBER; }
};

// The reply to a `SubDishRequest`.
struct UpdateDishResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_SUB_STORAGE_DISH;
  int sum = 0;
};

struct CancelCookingRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_CANCEL_COOKING;
  int64_t sequenceUid = 0;
  CancelCookingRequest() { msgType = TYPE_NUMBER; }
};

struct CancelCookingResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_CANCEL_COOKING;
  static constexpr int ERROR_NO_SEQUENCE = 101;
};

struct CancelDishUpgradeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_CANCEL_DISH_GPGRADE;
  int64_t sequenceUid = 0;
  CancelDishUpgradeRequest() { msgType = TYPE_NUMBER; }
};

struct CancelDishUpgradeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_CANCEL_DISH_GPGRADE;
  static constexpr int ERROR_NO_SEQUENCE = 101;
};

// Finishes a cooking job at once, for hourglasses.
struct ImmediatelyCompleteCookingRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_IMMEDIATELY_COMPLETE_COOKING;
  int64_t sequenceUid = 0;
  ImmediatelyCompleteCookingRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the hourglasses paid.
struct ImmediatelyCompleteCookingResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_IMMEDIATELY_COMPLETE_COOKING;
  Ref<PomItem> costItem = make<PomItem>();
};

// Finishes a research job at once, for crystals.
struct ImmediatelyCompleteDishUpgradeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_IMMEDIATELY_COMPLETE_UPGRADE;
  int64_t sequenceUid = 0;
  ImmediatelyCompleteDishUpgradeRequest() { msgType = TYPE_NUMBER; }
};

// `price` is the number of crystals paid.
struct ImmediatelyCompleteDishUpgradeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_IMMEDIATELY_COMPLETE_UPGRADE;
  int price = 0;
  bool success = false;
};

// Throws away all portions of a dish in the store.
struct RemoveStorageDishRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_REMOVE_STORAGE_DISH;
  int dishId = 0;
  int sum = 0;
  RemoveStorageDishRequest() { msgType = TYPE_NUMBER; }
};

struct RemoveStorageDishResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_REMOVE_STORAGE_DISH;
};

struct ImmediatelySellStorageDishRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_IMMEDIATELY_SELL_STORAGE_DISH;
  List<int64_t> dishUids;
  ImmediatelySellStorageDishRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the coins received for the dishes, and the crystals paid for selling them at once.
struct ImmediatelySellStorageDishResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_IMMEDIATELY_SELL_STORAGE_DISH;
  int sellPrice = 0;
  int sellCost = 0;
};

struct SellDishRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_SELL_DISH;
  int64_t dishUid = 0;
  int dishId = 0;
  int sum = 0;
  bool goodRate = false;
  bool offline = false;
  SellDishRequest() { msgType = TYPE_NUMBER; }
};

struct SellDishResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_SELL_DISH;
  int currCoins = 0;
  int sellPrice = 0;
};

// Removes a research job.
struct RemoveDishUpgradeSequenceRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_REMOVE_UPGRADE;
  int64_t sequenceUid = 0;
  RemoveDishUpgradeSequenceRequest() { msgType = TYPE_NUMBER; }
};

struct RemoveDishUpgradeSequenceResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DISH_REMOVE_UPGRADE;
};

}  // namespace game
