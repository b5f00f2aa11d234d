// Activities and the cooking contest.
#pragma once
#include "model/beans/belongings/items.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct GameDataContestBlock;
struct PomActive;
struct PomActiveImg;
struct PomActiveRank;
struct PomContestRank;
struct PomFortuneCatRec;
struct PomTaskContest;
struct RewardBean;
struct StorageFurniture;
struct UserStaff;

struct CheckActivityRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_ACTIVITY;
  int mainId = 0;
  int childId = 0;
  CheckActivityRequest() { msgType = TYPE_NUMBER; }
};

struct CheckActivityResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_ACTIVITY;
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

// Asks for the current activities.
struct X11701Request : Request {
  static constexpr int TYPE_NUMBER = 0x11701;
  X11701Request() { msgType = TYPE_NUMBER; }
};

struct X11701Response : Response {
  static constexpr int TYPE_NUMBER = 0x11701;
  List<Ref<PomActive>> actives;
  X11701Response() { msgType = TYPE_NUMBER; }
};

// Asks for one activity by its uid.
struct X11702Request : Request {
  static constexpr int TYPE_NUMBER = 0x11702;
  std::string uid;
  X11702Request() { msgType = TYPE_NUMBER; }
};

struct X11702Response : Response {
  static constexpr int TYPE_NUMBER = 0x11702;
  Ref<PomActive> active;
  X11702Response() { msgType = TYPE_NUMBER; }
};

// Asks for the title and explanation images of an activity.
struct X11703Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11703;
  std::string uid;
  X11703Request() { msgType = TYPE_NUMBER; }
};

struct X11703Response : Response {
  static constexpr int TYPE_NUMBER = 0x11703;
  Ref<PomActiveImg> activeImg;
  X11703Response() { msgType = TYPE_NUMBER; }
};

// Claims a reward of an activity `sum` times. `rewardUid` is "0" if the activity doesn't list the reward.
struct X11704Request : Request {
  static constexpr int TYPE_NUMBER = 0x11704;
  std::string activeUid;
  std::string rewardUid;
  int sum = 1;
  X11704Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards of the activity that the player has claimed.
struct X11704Response : Response {
  static constexpr int TYPE_NUMBER = 0x11704;
  static constexpr int ERROR_CANT_GET = 101;
  static constexpr int ERROR_NOT_FOUND = 102;
  static constexpr int ERROR_LEVEL = 103;
  static constexpr int ERROR_NO_REWARD_TIMES = 104;
  static constexpr int ERROR_ACTIVE_TASK = 105;
  List<Ref<RewardBean>> rewards;
  List<Ref<UserStaff>> staffs;
  List<Ref<StorageCostume>> costumes;
  List<Ref<StorageFurniture>> furnitures;
};

// Asks for one page of an activity's ranking.
struct X11705Request : Request {
  static constexpr int TYPE_NUMBER = 0x11705;
  std::string activeUid;
  int pageNum = 0;
  int pageCount = 0;
  X11705Request() { msgType = TYPE_NUMBER; }
};

struct X11705Response : Response {
  static constexpr int TYPE_NUMBER = 0x11705;
  static constexpr int ERROR_NOT_FOUND = 101;
  List<Ref<PomActiveRank>> rankList;
  X11705Response() { msgType = TYPE_NUMBER; }
};

// Reports that the player has seen a new activity.
struct X11706Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11706;
  std::string uid;
  X11706Request() { msgType = TYPE_NUMBER; }
};

struct X11706Response : Response {
  static constexpr int TYPE_NUMBER = 0x11706;
  X11706Response() { msgType = TYPE_NUMBER; }
};

// Makes one fortune-cat draw.
struct X11707Request : Request {
  static constexpr int TYPE_NUMBER = 0x11707;
  X11707Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid for a fortune-cat draw, and the rewards won.
struct X11707Response : Response {
  static constexpr int TYPE_NUMBER = 0x11707;
  static constexpr int ERROR_100 = 11707100;  // the VIP level is too low
  Ref<PomPrice> costPrice;
  List<Ref<RewardBean>> rewards;
  X11707Response() { msgType = TYPE_NUMBER; }
};

// Asks for the records of fortune-cat draws.
struct X11708Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11708;
  X11708Request() { msgType = TYPE_NUMBER; }
};

struct X11708Response : Response {
  static constexpr int TYPE_NUMBER = 0x11708;
  List<Ref<PomFortuneCatRec>> fortuneCatRecList;
  X11708Response() { msgType = TYPE_NUMBER; }
};

// Reports that the player has followed the call of the activity `uid` to rate the game in the store.
struct X11709Request : Request {
  static constexpr int TYPE_NUMBER = 0x11709;
  std::string uid;
  X11709Request() { msgType = TYPE_NUMBER; }
};

struct X11709Response : Response {
  static constexpr int TYPE_NUMBER = 0x11709;
  X11709Response() { msgType = TYPE_NUMBER; }
};

// Asks for the player's cooking contest.
struct X11801Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11801;
  X11801Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the part of the player's record that belongs to the cooking contest.
struct X11801Response : Response {
  static constexpr int TYPE_NUMBER = 0x11801;
  Ref<GameDataContestBlock> contestBlock;
  X11801Response() { msgType = TYPE_NUMBER; }
};

// Asks for the contest tasks.
struct X11802Request : Request {
  static constexpr int TYPE_NUMBER = 0x11802;
  X11802Request() { msgType = TYPE_NUMBER; }
};

struct X11802Response : Response {
  static constexpr int TYPE_NUMBER = 0x11802;
  List<Ref<PomTaskContest>> taskList = nullptr;
  X11802Response() { msgType = TYPE_NUMBER; }
};

// Asks for the contest ranking.
struct X11803Request : Request {
  static constexpr int TYPE_NUMBER = 0x11803;
  X11803Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the ranking of the cooking contest, and how often the player has won each of the four tiers.
struct X11803Response : Response {
  static constexpr int TYPE_NUMBER = 0x11803;
  int countFirst = 0;
  int countAu = 0;
  int countAg = 0;
  int countCu = 0;
  List<Ref<PomContestRank>> rankList = nullptr;
  X11803Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
