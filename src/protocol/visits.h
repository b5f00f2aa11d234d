// Visits: what a player does in another player's restaurant, and girls who work there.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/items.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user_block_status.h"
#include "model/beans/records.h"
#include "model/player/game_data.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomWork;
struct StorageFurniture;
struct UserStaff;

// Gives player `friendId` the flowers `id`. With `free` this costs nothing.
struct SendFlowerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_FLOWER;
  int friendId = 0;
  int id = 0;
  bool free = false;
  int agreedPrice = -1;  // what the player has agreed to pay; 0 for flowers that the player has; -1 = any
  SendFlowerRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply tells how the player has paid for the flowers.
struct SendFlowerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_FLOWER;
  static constexpr int ERROR_SEND_TO_SELF = 300100;
  static constexpr int ERROR_SEND_BY_DI = 300101;
  static constexpr int SEND_TYPE_CURRENCY = 0;
  static constexpr int SEND_TYPE_ITEM = 1;
  int currencyType = 0;
  int price = 0;
  int sendType = 0;
  int socialPt = 0;
};

// Reports help that the player has given in the restaurant of player `beHandledUserId`.
struct UploadHandleRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SOCIAL_REC_HANDLE;
  int beHandledUserId = 0;
  List<Ref<HandleAction>> actions;
  int kitchenLimit = 0;
  int staffLimit = 0;
  UploadHandleRequest() { msgType = TYPE_NUMBER; }
  // Whether the action is help that was given in this restaurant. The game's list also contains borrowed girls and
  // applications for work.
  bool isHelp(const HandleAction& action) const;
  void countFor(Player& player, const Response& reply) const override;
};

struct UploadHandleResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SOCIAL_REC_HANDLE;
  int socialPt = 0;
  int staffHandleAvailable = 0;
  int coins = 0;
  int friendship = 0;
  int collectId = -1;
  List<Ref<RewardBean>> rewards;
  List<int64_t> refusedUids;  // `uid` of each action that wasn't accepted
  UploadHandleResponse() { msgType = TYPE_NUMBER; }
};

// Starts a visit to another player's restaurant.
struct VisitRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_VISIT_FRIEND;
  int toUserId = 0;
  bool isRandom = false;
  VisitRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the record of the visited player, and all else that the game shows during the visit. If the
// visitor has got a present, `codeInfo` names it.
struct VisitResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_VISIT_FRIEND;
  Ref<GameData> bean = make<GameData>();
  Ref<VisitorListBean> visitor = make<VisitorListBean>();
  List<Ref<Mail>> borrowMail;
  List<Ref<Mail>> requestMail;
  Ref<UserBlockStatusBean> block = make<UserBlockStatusBean>();
  bool shouldRec = false;
  bool isBlocked = false;
  bool isFan = false;
  bool canReapMonthCard = false;
  int64_t nextReapMonthCardTimeTree = 0;
  int64_t nextReapMonthCardTimeUser = 0;
  int64_t monthCardOverTime = 0;
  List<Ref<PomWork>> works;
  List<Ref<PomAdjustHelp>> adjustHelpList;
  bool isOnline = false;
  Ref<PomMonthCardFriend> monthCard = make<PomMonthCardFriend>();
  VisitResponse() { msgType = TYPE_NUMBER; }
};

// Asks for the recent visitors of the player's restaurant.
struct GetRecentVisitRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_RECENT_VISIT;
  GetRecentVisitRequest() { msgType = TYPE_NUMBER; }
};

struct GetRecentVisitResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_RECENT_VISIT;
  Ref<VisitorListBean> userList = make<VisitorListBean>();
  int visitorCount = 0;  // how many visits the restaurant has had; each player counts once a day
  Ref<HandleActionSet> actions = make<HandleActionSet>();  // the help that these visitors have given
  List<Ref<PomAdjustHelp>> adjustHelpList;
};

// Rates the restaurant of player `friendId`: `like` is true for a good rating, false for a bad one.
struct RateUserRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_RATE_USER;
  int friendId = 0;
  bool like = false;
  RateUserRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct RateUserResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_RATE_USER;
  int remainTime = 0;
};

struct CancelRequestWorkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CANCEL_REQUEST_WORK;
  int to_user_id = 0;
  int64_t staff_uid = 0;
  int device_type = 0;
  std::string mail_uuid;
  CancelRequestWorkRequest() { msgType = TYPE_NUMBER; }
};

struct CancelRequestWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CANCEL_REQUEST_WORK;
  static constexpr int ERROR_FRIEND_DECIDING = 1;
  int64_t startWorkTime = 0;
};

struct SendRequestWorkMailRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_REQUEST_MAIL;
  Ref<Mail> mail = make<Mail>();
  int device_type = 0;
  bool isBlocked = false;
  SendRequestWorkMailRequest() { msgType = TYPE_NUMBER; }
};

struct SendRequestWorkMailResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_REQUEST_MAIL;
  static constexpr int ERROR_ALREADY_REQUESTED = 1;
  static constexpr int ERROR_REQUEST_TIME_FULL = 2;
  int socialPt = 0;
};

struct FinishWorkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FINISH_WORK;
  int record_id = 0;
  FinishWorkRequest() { msgType = TYPE_NUMBER; }
};

struct FinishWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FINISH_WORK;
  static constexpr int ERROR_NOT_FINISHED = 1;
  List<Ref<RewardBean>> rewards;
};

// Clears the list of help that visitors gave.
struct ClearHandleRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CLEAR_HANDLE;
  ClearHandleRequest() { msgType = TYPE_NUMBER; }
};

struct ClearHandleResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CLEAR_HANDLE;
};

// Reports how a duel with the restaurant of player `friendUserId` has ended. `rateLevel` is the rating of the player's
// own restaurant.
struct PKRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_PK;
  int friendUserId = 0;
  int rateLevel = 0;
  bool win = false;
  PKRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct PKResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_PK;
};

// Claims today's reward for the rating of the player's restaurant.
struct CafeContestRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CAFE_CONTEST;
  int score = 0;
  CafeContestRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct CafeContestResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CAFE_CONTEST;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int rewardLevel = 0;
};

// Asks a friend to let a girl work at a piece of the friend's furniture.
struct X11601Request : Request {
  static constexpr int TYPE_NUMBER = 0x11601;
  int toUserId = 0;
  Ref<StorageFurniture> targetFurniture;
  int64_t staffUid = 0;
  X11601Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the record of this work. The game adds it to the player's record.
struct X11601Response : Response {
  static constexpr int TYPE_NUMBER = 0x11601;
  static constexpr int ERROR_PLACE_TAKEN = 101, ERROR_APPLIED_ALREADY = 102, ERROR_NO_TIMES = 103,
                       ERROR_NOT_FOLLOWED = 104, ERROR_STAFF_BUSY = 105, ERROR_SHOWROOM = 106;
  Ref<PomWork> work;
  X11601Response() { msgType = TYPE_NUMBER; }
};

// Withdraws the request to let this girl work at a friend's.
struct X11602Request : Request {
  static constexpr int TYPE_NUMBER = 0x11602;
  int64_t staffUid = 0;
  int toUserId = 0;
  X11602Request() { msgType = TYPE_NUMBER; }
};

struct X11602Response : Response {
  static constexpr int TYPE_NUMBER = 0x11602;
  static constexpr int ERROR_NOT_APPLIED = 101, ERROR_AGREED = 102;
  Ref<UserStaff> staff;
  X11602Response() { msgType = TYPE_NUMBER; }
};

// Ends a girl's work at a friend's and brings her back.
struct X11603Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11603;
  int64_t staffUid = 0;
  X11603Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the girl's record afterwards.
struct X11603Response : Response {
  static constexpr int TYPE_NUMBER = 0x11603;
  static constexpr int ERROR_NO_WORK = 101;
  Ref<UserStaff> staff;
  X11603Response() { msgType = TYPE_NUMBER; }
};

// Ends the work of a friend's girl at the player's own furniture, and collects its rewards.
struct X11604Request : Request {
  static constexpr int TYPE_NUMBER = 0x11604;
  int64_t furnitureUid = 0;
  X11604Request() { msgType = TYPE_NUMBER; }
};

struct X11604Response : Response {
  static constexpr int TYPE_NUMBER = 0x11604;
  static constexpr int ERROR_NO_WORK = 101;
  List<Ref<RewardBean>> rewards;
  X11604Response() { msgType = TYPE_NUMBER; }
};

// Asks for all records of work at friends'.
struct X11630Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11630;
  X11630Request() { msgType = TYPE_NUMBER; }
};

struct X11630Response : Response {
  static constexpr int TYPE_NUMBER = 0x11630;
  List<Ref<PomWork>> workList = nullptr;
  X11630Response() { msgType = TYPE_NUMBER; }
};

struct HelpWithResearchRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_WITH_RESEARCH;
  int64_t staffUid = 0;
  int friendId = 0;
  std::string friendName;
  int64_t researchUid = 0;
  HelpWithResearchRequest() { msgType = TYPE_NUMBER; }
};

struct HelpWithResearchResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_WITH_RESEARCH;
};

struct GetSnapshotRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_SNAPSHOT;
  std::string path;
  GetSnapshotRequest() { msgType = TYPE_NUMBER; }
};

struct GetSnapshotResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_SNAPSHOT;
  Array<byte> data = {0};
};

struct FengNaRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FENG_NA;
  int id = 0;
  FengNaRequest() { msgType = TYPE_NUMBER; }
};

struct FengNaResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FENG_NA;
  Ref<SpCustomerRecord> rec = make<SpCustomerRecord>();
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

}  // namespace game
