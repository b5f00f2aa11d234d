// Free rewards: check-in, month card, VIP, the wheel of fortune, codes, advertisements.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/items.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomAddRewardResult;
struct PomChargeValue;
struct PomDailyTimes;
struct PomMonthCardFriend;
struct StorageFurniture;
struct UserInfo;
struct UserStaff;

// Asks for the state of the player's diamond tree, which comes with the month card.
struct X11509Request : Request {
  static constexpr int TYPE_NUMBER = 0x11509;
  X11509Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the state of the player's diamond tree, and the friends who harvested it on the day before.
struct X11509Response : Response {
  static constexpr int TYPE_NUMBER = 0x11509;
  List<Ref<UserInfo>> reapUserInfoList;
  Ref<PomMonthCardFriend> selfMonthCard;
  X11509Response() { msgType = TYPE_NUMBER; }
};

// Claims the extra crystals that the player gets once friends have harvested the player's tree often enough.
struct X11510Request : Request {
  static constexpr int TYPE_NUMBER = 0x11510;
  X11510Request() { msgType = TYPE_NUMBER; }
};

struct X11510Response : Response {
  static constexpr int TYPE_NUMBER = 0x11510;
  static constexpr int ERROR_100 = 11510100;  // friends haven't harvested often enough
  List<Ref<RewardBean>> rewards;
  Ref<PomMonthCardFriend> selfMonthCard;
  X11510Response() { msgType = TYPE_NUMBER; }
};

// Reports that the player has begun to watch an advertisement for a reward.
struct X11523Request : Request {
  static constexpr int TYPE_NUMBER = 0x11523;
  X11523Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the number of advertisements that the player can still watch.
struct X11523Response : Response {
  static constexpr int TYPE_NUMBER = 0x11523;
  static constexpr int ERROR_100 = 11523100;  // no advertisement left
  Ref<PomChargeValue> adCharge;
  X11523Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward for an advertisement that the player has watched to its end.
struct X11524Request : Request {
  static constexpr int TYPE_NUMBER = 0x11524;
  X11524Request() { msgType = TYPE_NUMBER; }
};

struct X11524Response : Response {
  static constexpr int TYPE_NUMBER = 0x11524;
  static constexpr int ERROR_100 = 11524100;  // no advertisement left
  Ref<PomAddRewardResult> rewardResult;
  Ref<PomDailyTimes> adClearDailyTimes;
  X11524Response() { msgType = TYPE_NUMBER; }
};

// Spins the wheel of fortune once.
struct RollWheelRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_ROLL_WHEEL;
  RollWheelRequest() { msgType = TYPE_NUMBER; }
};

struct RollWheelResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_ROLL_WHEEL;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

struct GetLevelRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_LEVEL_REWARD;
  int rewardId = 0;
  GetLevelRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetLevelRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_LEVEL_REWARD;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_REWARDED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

struct GetDailyActiveRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_DAILY_ACTIVE_REWARD;
  int rewardId = 0;
  GetDailyActiveRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetDailyActiveRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_DAILY_ACTIVE_REWARD;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_REWARDED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

struct StartAdsRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_START_ADS;
  int adsId = 0;
  int level = 0;
  StartAdsRequest() { msgType = TYPE_NUMBER; }
};

struct StartAdsResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_START_ADS;
  int64_t finishTime = 0;
};

// Harvests the player's own diamond tree. `GetFriendMonthCardRewardRequest` harvests that of a friend.
struct GetMonthCardRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_MONTH_CARD_REWARD;
  GetMonthCardRewardRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the reward of the harvest, and the time from which the player can harvest again.
struct GetMonthCardRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_MONTH_CARD_REWARD;
  static constexpr int ERROR_NO_TREE = 101;
  static constexpr int ERROR_NO_REAP_TIME = 102;
  static constexpr int ERROR_CDING = 103;
  Ref<RewardBean> reward = make<RewardBean>();
  Ref<PomMonthCard> mc;
  int64_t mccd = 0;
  GetMonthCardRewardResponse() { msgType = TYPE_NUMBER; }
};

struct GetFriendMonthCardRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_FRIEND_MONTH_CARD_REWARD;
  int friendId = 0;
  GetFriendMonthCardRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetFriendMonthCardRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_FRIEND_MONTH_CARD_REWARD;
  static constexpr int ERROR_NO_TREE = 101;
  static constexpr int ERROR_NO_REAP_TIME = 102;
  static constexpr int ERROR_CDING = 103;
  static constexpr int ERROR_NOT_FRIEND = 104;
  static constexpr int ERROR_TIMEOUT_MONTH_CARD = 105;
  static constexpr int ERROR_NO_FRIEND_REAP_TIME = 106;
  Ref<RewardBean> reward = make<RewardBean>();
  Ref<PomMonthCard> mc;
  GetFriendMonthCardRewardResponse() { msgType = TYPE_NUMBER; }
};

// Claims the reward of a VIP level.
struct GetVipRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_VIP_REWARD;
  int vipLevel = 0;
  GetVipRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetVipRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_VIP_REWARD;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_REWARDED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  Ref<PomPrice> price;
};

// Checks the player in for today.
struct CheckInRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECKIN;
  CheckInRequest() { msgType = TYPE_NUMBER; }
};

struct CheckInResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECKIN;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_SIGN_IN = 101;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  std::string checkinStatus;
};

// Makes up for a missed check-in. `type` says what pays for it: a make-up card (`TYPE_CAT`) or crystals
// (`TYPE_CRYSTALS`).
struct ReCheckInRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RE_CHECKIN;
  static constexpr int TYPE_CAT = 0;
  static constexpr int TYPE_CRYSTALS = 1;
  int type = 0;
  ReCheckInRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards. `subCatSum` and `subCrystals` are the make-up cards and crystals paid.
struct ReCheckInResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RE_CHECKIN;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_NO_TIME_CAT = 11;
  static constexpr int ERROR_NO_DAY_TO_RECHECK = 12;
  static constexpr int ERROR_NO_CRYSTALST = 13;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int subCatSum = 0;
  int subCrystals = 0;
  std::string checkinStatus;
};

// Redeems a code typed by the player.
struct CheckRedeemCodeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_REDEEM_CODE;
  std::string code;
  CheckRedeemCodeRequest() { msgType = TYPE_NUMBER; }
};

struct CheckRedeemCodeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_REDEEM_CODE;
  static constexpr int ERROR_NOT_EXIST = 1;
  static constexpr int ERROR_USED = 2;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

}  // namespace game
