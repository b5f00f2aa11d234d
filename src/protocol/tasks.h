// Tasks, stories, and the contract: a season of tasks whose levels bring rewards.
#pragma once
#include "model/beans/belongings/items.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct GameDataTaskBlock;
struct PomAddRewardResult;
struct PomContract;
struct PomDailyTimes;
struct PomSecretOrder;
struct PomTask;
struct PomTaskContract;
struct PomTaskCustomer;
struct PomTaskMainline;
struct PomTaskStaff;
struct RewardBean;
struct StorageFurniture;
struct UserStaff;

// An older form of `X11534Request`, which claims a reward of the contract.
struct X11530Request : Request {
  static constexpr int TYPE_NUMBER = 0x11530;
  static constexpr int REWARD_TYPE_NORMAL = 0;      // rewards for everybody
  static constexpr int REWARD_TYPE_CONTRACT = 1;    // rewards for those who have bought the first contract
  static constexpr int REWARD_TYPE_CONTRACT_2 = 2;  // rewards for those who have bought the second contract
  int rewardId = 0;
  int type = 0;
  X11530Request() { msgType = TYPE_NUMBER; }
};

struct X11530Response : Response {
  static constexpr int TYPE_NUMBER = 0x11530;
  static constexpr int ERROR_100 = 11530100;
  static constexpr int ERROR_101 = 11530101;
  static constexpr int ERROR_102 = 11530102;
  Ref<PomContract> contract;
  List<Ref<RewardBean>> rewards = nullptr;
  X11530Response() { msgType = TYPE_NUMBER; }
};

// Asks for the contract tasks.
struct X11531Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11531;
  X11531Request() { msgType = TYPE_NUMBER; }
};

struct X11531Response : Response {
  static constexpr int TYPE_NUMBER = 0x11531;
  List<Ref<PomTaskContract>> tasks = nullptr;
  Ref<PomDailyTimes> expWeekLimit;
  List<Ref<PomContract>> contracts = nullptr;
  X11531Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of a contract task.
struct X11532Request : Request {
  static constexpr int TYPE_NUMBER = 0x11532;
  int taskId = 0;
  X11532Request() { msgType = TYPE_NUMBER; }
};

struct X11532Response : Response {
  static constexpr int TYPE_NUMBER = 0x11532;
  static constexpr int ERROR_100 = 11532100;  // the task does not exist
  static constexpr int ERROR_101 = 11532101;  // the task is not finished
  List<Ref<RewardBean>> rewards = nullptr;
  List<Ref<PomTaskContract>> tasks = nullptr;
  Ref<PomDailyTimes> expWeekLimit;
  X11532Response() { msgType = TYPE_NUMBER; }
};

// Buys `levelCount` contract levels.
struct X11533Request : Request {
  static constexpr int TYPE_NUMBER = 0x11533;
  int levelCount = 0;
  int agreedLevel = -1;  // the level that the player saw when agreeing to pay; -1 = any
  X11533Request() { msgType = TYPE_NUMBER; }
};

struct X11533Response : Response {
  static constexpr int TYPE_NUMBER = 0x11533;
  static constexpr int ERROR_100 = 11533100;
  List<Ref<RewardBean>> rewards = nullptr;
  X11533Response() { msgType = TYPE_NUMBER; }
};

// Claims the contract's reward `rewardId`.
struct X11534Request : Request {
  static constexpr int TYPE_NUMBER = 0x11534;
  static constexpr int REWARD_TYPE_NORMAL = 0;      // rewards for everybody
  static constexpr int REWARD_TYPE_CONTRACT_1 = 1;  // rewards for those who have bought the first contract
  static constexpr int REWARD_TYPE_CONTRACT_2 = 2;  // rewards for those who have bought the second contract
  int rewardId = 0;
  int type = 0;
  X11534Request() { msgType = TYPE_NUMBER; }
};

struct X11534Response : Response {
  static constexpr int TYPE_NUMBER = 0x11534;
  static constexpr int ERROR_100 = 11534100;  // the reward was already taken
  static constexpr int ERROR_101 = 11534101;  // the contract level is too low
  static constexpr int ERROR_102 = 11534102;
  Ref<PomContract> contract;
  Ref<PomAddRewardResult> rewardResult;
  X11534Response() { msgType = TYPE_NUMBER; }
};

struct CheckAchievementRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_ACHIEVEMENT;
  int id = 0;
  CheckAchievementRequest() { msgType = TYPE_NUMBER; }
};

struct CheckAchievementResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_ACHIEVEMENT;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_NOT_FINISH = 11;
  static constexpr int ERROR_REWARDED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

struct CheckMissionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_MISSION;
  int id = 0;
  CheckMissionRequest() { msgType = TYPE_NUMBER; }
};

struct CheckMissionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_MISSION;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_NOT_FINISH = 11;
  static constexpr int ERROR_REWARDED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

struct FinishMissionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FINISH_MISSION;
  int mainId = 0;
  int childId = 0;
  FinishMissionRequest() { msgType = TYPE_NUMBER; }
};

struct FinishMissionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FINISH_MISSION;
};

struct MonitorRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SYNC_MONITOR;
  int monitorType = 0;
  int monitorId = 0;
  int monitorSum = 0;
  MonitorRequest() { msgType = TYPE_NUMBER; }
};

struct MonitorResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SYNC_MONITOR;
};

// Reports that a step of a story or tutorial was reached.
struct ExecuteScriptRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_EXECUTE_SCRIPT;
  std::string scriptName;
  int64_t cookUid = 0;
  int step = 0;
  ExecuteScriptRequest() { msgType = TYPE_NUMBER; }
};

struct ExecuteScriptResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_EXECUTE_SCRIPT;
  List<Ref<RewardBean>> rewards;
};

struct AcceptMissionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_ACCEPT_MISSION;
  int missionId = 0;
  AcceptMissionRequest() { msgType = TYPE_NUMBER; }
};

struct AcceptMissionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_ACCEPT_MISSION;
  static constexpr int MISSION_ALREADY_TAKEN = 1;
};

// Claims the reward of the group `groupId`.
struct X10701Request : Request {
  static constexpr int TYPE_NUMBER = 0x10701;
  int groupId = 0;
  X10701Request() { msgType = TYPE_NUMBER; }
};

struct X10701Response : Response {
  static constexpr int TYPE_NUMBER = 0x10701;
  static constexpr int ERROR_NOT_FINISH = 100;
  static constexpr int ERROR_REWARDED = 101;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  X10701Response() { msgType = TYPE_NUMBER; }
};

// Reports something that the player did and that tasks count.
struct X11201Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11201;
  int type = 0;
  int value = 0;
  int statisticsType = 0;
  int itemType = 0;
  int itemId = 0;
  int staffId = 0;
  X11201Request() { msgType = TYPE_NUMBER; }
  // Whether the action is a combo. This game doesn't report combos, but others may. They are ignored here, because they
  // count when they are paid.
  bool isCombo() const;
  void countFor(Player& player, const Response& reply) const override;
};

struct X11201Response : Response {
  static constexpr int TYPE_NUMBER = 0x11201;
  X11201Response() { msgType = TYPE_NUMBER; }
};

// Asks for the part of the player's record that has the tasks.
struct X11202Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11202;
  X11202Request() { msgType = TYPE_NUMBER; }
};

struct X11202Response : Response {
  static constexpr int TYPE_NUMBER = 0x11202;
  Ref<GameDataTaskBlock> taskBlock;
  X11202Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of the current main-line task.
struct X11203Request : Request {
  static constexpr int TYPE_NUMBER = 0x11203;
  X11203Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards, including girls, and the next main-line task.
struct X11203Response : Response {
  static constexpr int TYPE_NUMBER = 0x11203;
  static constexpr int ERROR_TASK_NOT_FINISH = 101;
  static constexpr int ERROR_NO_TASK_TEMPLATE = 102;
  static constexpr int ERROR_IS_REWARDED = 103;  // the reward was already claimed
  List<Ref<RewardBean>> rewards;
  List<Ref<UserStaff>> staffs;
  Ref<PomTaskMainline> nextMainline;
  X11203Response() { msgType = TYPE_NUMBER; }
};

// Claims a reward for the activity points of the day or the week.
struct X11204Request : Request {
  static constexpr int TYPE_NUMBER = 0x11204;
  int taskId = 0;
  X11204Request() { msgType = TYPE_NUMBER; }
};

struct X11204Response : Response {
  static constexpr int TYPE_NUMBER = 0x11204;
  static constexpr int ERROR_LOW_LIVENESS = 101;  // not enough activity points
  static constexpr int ERROR_NO_TASK = 102;       // no such reward
  static constexpr int ERROR_IS_REWARDED = 103;   // the reward was already claimed
  List<Ref<RewardBean>> rewards = nullptr;
  X11204Response() { msgType = TYPE_NUMBER; }
};

// Asks for the daily tasks. They are new on each day.
struct X11205Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11205;
  X11205Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the daily tasks, the player's activity points, and the ids of the rewards that the player has
// claimed for these points.
struct X11205Response : Response {
  static constexpr int TYPE_NUMBER = 0x11205;
  int64_t lastSyncDailyTaskTime = 0;
  List<Ref<PomTask>> dailies = nullptr;
  List<int> clearActiveTaskIds;
  int activeNum = 0;
  X11205Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of the daily task with the table id `taskId`.
struct X11206Request : Request {
  static constexpr int TYPE_NUMBER = 0x11206;
  int taskId = 0;
  X11206Request() { msgType = TYPE_NUMBER; }
};

struct X11206Response : Response {
  static constexpr int TYPE_NUMBER = 0x11206;
  static constexpr int ERROR_NO_TASK = 101;  // no such daily task
  static constexpr int ERROR_TASK_NOT_FINISH = 102;
  static constexpr int ERROR_NO_TASK_TEMPLATE = 103;
  List<Ref<RewardBean>> rewards = nullptr;
  X11206Response() { msgType = TYPE_NUMBER; }
};

// Asks for the girls' tasks.
struct X11207Request : Request {
  static constexpr int TYPE_NUMBER = 0x11207;
  int taskId = 0;
  X11207Request() { msgType = TYPE_NUMBER; }
};

struct X11207Response : Response {
  static constexpr int TYPE_NUMBER = 0x11207;
  static constexpr int ERROR_NO_TASK = 101;
  static constexpr int ERROR_NO_STAFF = 102;
  static constexpr int ERROR_IS_REWARDED = 103;
  static constexpr int ERROR_IS_LOCK = 104;
  List<Ref<PomTask>> staffTasks = nullptr;
  X11207Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of a girl's task.
struct X11208Request : Request {
  static constexpr int TYPE_NUMBER = 0x11208;
  int taskId = 0;
  X11208Request() { msgType = TYPE_NUMBER; }
};

struct X11208Response : Response {
  static constexpr int TYPE_NUMBER = 0x11208;
  static constexpr int ERROR_NO_TASK = 101;
  static constexpr int ERROR_TASK_NOT_FINISH = 102;
  static constexpr int ERROR_NO_TASK_TEMPLATE = 103;
  static constexpr int ERROR_NO_STAFF = 104;
  static constexpr int ERROR_IS_REWARDED = 105;
  static constexpr int ERROR_IS_LOCK = 106;
  List<Ref<RewardBean>> rewards = nullptr;
  X11208Response() { msgType = TYPE_NUMBER; }
};

// Finishes the task with the table id `taskId` at once, for a price.
struct X11209Request : Request {
  static constexpr int TYPE_NUMBER = 0x11209;
  int taskId = 0;
  X11209Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price of finishing the task at once.
struct X11209Response : Response {
  static constexpr int TYPE_NUMBER = 0x11209;
  static constexpr int ERROR_NO_TASK = 101;
  static constexpr int ERROR_TASK_IS_FINISH = 102;
  static constexpr int ERROR_NO_TASK_TEMPLATE = 103;
  static constexpr int ERROR_CANT_SKIP = 104;
  int currencyType = 0;
  int price = 0;
  X11209Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of the achievement with the table id `achiTaskId`.
struct X11210Request : Request {
  static constexpr int TYPE_NUMBER = 0x11210;
  int achiTaskId = 0;
  X11210Request() { msgType = TYPE_NUMBER; }
};

struct X11210Response : Response {
  static constexpr int TYPE_NUMBER = 0x11210;
  static constexpr int ERROR_NO_TASK = 101;
  static constexpr int ERROR_TASK_NOT_FINISH = 102;
  static constexpr int ERROR_IS_REWARDED = 103;
  static constexpr int ERROR_IS_LOCK = 104;
  List<Ref<RewardBean>> rewards = nullptr;
  X11210Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of an achievement group.
struct X11211Request : Request {
  static constexpr int TYPE_NUMBER = 0x11211;
  int achiGroupId = 0;
  X11211Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards, the furniture that has changed, and the new level of the group.
struct X11211Response : Response {
  static constexpr int TYPE_NUMBER = 0x11211;
  static constexpr int ERROR_NO_TASK = 101;
  static constexpr int ERROR_TASK_NOT_FINISH = 102;
  static constexpr int ERROR_IS_REWARDED = 103;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> modifyFurnitures;
  int achiGroupLevel = 0;
  X11211Response() { msgType = TYPE_NUMBER; }
};

// Reports that the bubble with a girl's commission is to be shown.
struct X11212Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11212;
  int staffId = 0;
  X11212Request() { msgType = TYPE_NUMBER; }
};

struct X11212Response : Response {
  static constexpr int TYPE_NUMBER = 0x11212;
  static constexpr int ERROR_NO_TASK = 101;        // the girl has no commission
  static constexpr int ERROR_IS_SHOW = 102;        // the bubble is already shown; the game treats this as a success
  static constexpr int ERROR_CANT_GET_MORE = 103;  // the game ignores this error
  static constexpr int ERROR_NO_SHOW_NUM = 104;    // the game ignores this error
  static constexpr int ERROR_NO_GET_NUM = 105;     // the player can't take more commissions today
  Ref<PomDailyTimes> shown;  // how many commissions were shown today; null from servers that don't send it
  X11212Response() { msgType = TYPE_NUMBER; }
};

// Accepts the commission that a girl offers.
struct X11213Request : Request {
  static constexpr int TYPE_NUMBER = 0x11213;
  int staffId = 0;
  X11213Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the commissions that girls can offer next.
struct X11213Response : Response {
  static constexpr int TYPE_NUMBER = 0x11213;
  static constexpr int ERROR_NO_TASK = 101;        // the girl has no commission
  static constexpr int ERROR_CANT_GET_MORE = 102;  // the player has too many commissions
  static constexpr int ERROR_NO_GET_NUM = 103;     // the player can't take more commissions today
  List<Ref<PomTaskStaff>> staffTasks = nullptr;
  X11213Response() { msgType = TYPE_NUMBER; }
};

// Refuses the commission that a girl offers.
struct X11214Request : Request {
  static constexpr int TYPE_NUMBER = 0x11214;
  int staffId = 0;
  X11214Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the commissions that girls can offer next.
struct X11214Response : Response {
  static constexpr int TYPE_NUMBER = 0x11214;
  static constexpr int ERROR_NO_TASK = 101;  // the girl has no commission
  List<Ref<PomTaskStaff>> staffTasks = nullptr;
  X11214Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward for a girl's commission.
struct X11215Request : Request {
  static constexpr int TYPE_NUMBER = 0x11215;
  int staffId = 0;
  X11215Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct X11215Response : Response {
  static constexpr int TYPE_NUMBER = 0x11215;
  static constexpr int ERROR_NO_TASK = 101;          // the girl has no commission
  static constexpr int ERROR_TASK_NOT_FINISH = 102;  // the commission is not finished
  static constexpr int ERROR_IS_REWARDED = 103;      // the reward was already claimed
  List<Ref<RewardBean>> rewards = nullptr;
  X11215Response() { msgType = TYPE_NUMBER; }
};

// Finishes the side task with the table id `taskId` at once, for a price.
struct X11216Request : Request {
  static constexpr int TYPE_NUMBER = 0x11216;
  int taskId = 0;
  X11216Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price of finishing the task at once.
struct X11216Response : Response {
  static constexpr int TYPE_NUMBER = 0x11216;
  static constexpr int ERROR_100 = 11216100;  // no such task
  static constexpr int ERROR_101 = 11216101;  // the task is already finished
  static constexpr int ERROR_102 = 11216102;  // the task cannot be skipped
  Ref<PomPrice> costPrice = make<PomPrice>();
};

// Claims the reward of the side task with the table id `taskId`.
struct X11217Request : Request {
  static constexpr int TYPE_NUMBER = 0x11217;
  int taskId = 0;
  X11217Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards, and the side tasks that follow.
struct X11217Response : Response {
  static constexpr int TYPE_NUMBER = 0x11217;
  static constexpr int ERROR_100 = 11217100;  // the task is not finished
  List<Ref<RewardBean>> rewards;
  List<Ref<PomTask>> newBranchTaskList;
};

// Makes the special guest `customerId` a friend. From then on she gives the player tasks.
struct X11218Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11218;
  int customerId = 0;
  X11218Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the tasks of all special guests.
struct X11218Response : Response {
  static constexpr int TYPE_NUMBER = 0x11218;
  static constexpr int ERROR_100 = 11218100;  // the guest hasn't come often enough
  static constexpr int ERROR_101 = 11218101;  // the player already has a task of this guest
  List<Ref<PomTaskCustomer>> customerTaskList;
  X11218Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward for the task `customerTaskId` of a special guest.
struct X11219Request : Request {
  static constexpr int TYPE_NUMBER = 0x11219;
  int customerTaskId = 0;
  X11219Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards, and the tasks of all special guests.
struct X11219Response : Response {
  static constexpr int TYPE_NUMBER = 0x11219;
  static constexpr int ERROR_100 = 11219100;  // the task is not finished
  static constexpr int ERROR_101 = 11219101;  // the task was not found
  static constexpr int ERROR_102 = 11219102;  // the reward was already claimed
  List<Ref<RewardBean>> rewards;
  List<Ref<PomTaskCustomer>> customerTaskList;
  X11219Response() { msgType = TYPE_NUMBER; }
};

// Asks what the mystery visitor wants.
struct X11220Request : Request {
  static constexpr int TYPE_NUMBER = 0x11220;
  X11220Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the mystery visitor's order.
struct X11220Response : Response {
  static constexpr int TYPE_NUMBER = 0x11220;
  Ref<PomSecretOrder> secretOrder;
};

// Refuses the mystery visitor's order.
struct X11221Request : Request {
  static constexpr int TYPE_NUMBER = 0x11221;
  X11221Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the time at which the mystery visitor comes back with another order.
struct X11221Response : Response {
  static constexpr int TYPE_NUMBER = 0x11221;
  Ref<PomSecretOrder> secretOrder;
};

// Hands over what the mystery visitor has ordered. `resId` is the order's id.
struct X11222Request : Request {
  static constexpr int TYPE_NUMBER = 0x11222;
  int resId = 0;
  X11222Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the items handed over, the rewards, and the time at which the mystery visitor comes back with
// another order.
struct X11222Response : Response {
  static constexpr int TYPE_NUMBER = 0x11222;
  static constexpr int ERROR_100 = 11222100;  // the visitor has another order by now
  static constexpr int ERROR_101 = 11222101;  // the visitor is away
  Ref<PomSecretOrder> secretOrder;
  List<Ref<PomItem>> costItems;
  List<Ref<RewardBean>> rewards;
};

// Brings the mystery visitor back at once, for a price.
struct X11223Request : Request {
  static constexpr int TYPE_NUMBER = 0x11223;
  X11223Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the mystery visitor's order, and the price paid.
struct X11223Response : Response {
  static constexpr int TYPE_NUMBER = 0x11223;
  static constexpr int ERROR_100 = 11223100;  // the visitor is already in the restaurant
  Ref<PomSecretOrder> secretOrder;
  Ref<PomPrice> costPrice;
};

// Asks for all tasks.
struct X11224Request : Request {
  static constexpr int TYPE_NUMBER = 0x11224;
  X11224Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the tasks of the main line, side tasks, daily tasks, and those of girls and special guests.
struct X11224Response : Response {
  static constexpr int TYPE_NUMBER = 0x11224;
  Ref<PomTaskMainline> mainline;
  List<Ref<PomTask>> branchTaskList;
  List<Ref<PomTask>> dailies;
  List<Ref<PomTaskStaff>> claimStaffTaskList;
  List<Ref<PomTaskCustomer>> customerTaskList;
  X11224Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
