// The player: names, pictures, check-in, rewards, settings.
#pragma once
#include "model/beans/people/user.h"
#include "model/player/game_data.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

// Declares the messages about the player's account and progress: registering, names and pictures,
// check-in, claims, settings and scripts. A request writes its TYPE_NUMBER into `msgType` when it
// is constructed, and a reply repeats the number of its request, which is what pairs the two. The
// replies here have no constructor of their own, so `msgType` stays as the base class leaves it.
// Error codes belong to their reply: the same number can mean different things in two structs. The
// structs hold data, and `copySwitches` moves the settings between a request and the player's
// record.
struct PomPrice;
// The reward types are declared here without their definitions, because this header just holds
// them in `Ref` and `List`. Code that reads their fields has to include the headers that define
// them.
struct RewardBean;
struct StorageCostume;
struct StorageFurniture;
struct UserStaff;

struct LoginRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_LOGIN;
  std::string userName;
  std::string password;
  int source = 0;
  int64_t loginTime = 0;
  bool force = false;
  bool reLogin = false;
  int versionCode = 0;
  int deviceType = 0;
  // An offset of 0 is a real time zone, UTC, so the default is another number. A login that never
  // set this field can thus be told from one made in UTC.
  int timeZone = -100;
  std::string signature;
  std::string loginType;
  std::string packageName;
  int lan = 0;
  LoginRequest() { msgType = TYPE_NUMBER; }
};

struct RegisterRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_REGISTER;
  int source = 0;
  std::string account;
  std::string password;
  std::string activationCode;
  std::string email;
  std::string promoCode;
  std::string bindMode;
  // The initializer runs for each request constructed, so every new request starts with a fresh
  // object of its own, and the caller can fill its fields at once.
  Ref<UserExtraInfo> extraInfo = make<UserExtraInfo>();
  RegisterRequest() { msgType = TYPE_NUMBER; }
};

// These codes start at 100 but are not unique among the messages: 100 is USER_DUPLICATE here and
// NICKNAME_DUPLICATE in `FillUserInfoResponse`. Read a code together with the type of its reply.
struct RegisterResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_REGISTER;
  static constexpr int USER_DUPLICATE = 100;
  static constexpr int ACTIVATION_CODE_ILLEGAL = 101;
  static constexpr int CONTAINS_SENSITIVE_WORDS = 102;
  static constexpr int TOO_MANY_ACCOUNTS = 103;
  Ref<GameData> bean = make<GameData>();
  bool firstRegisterWithFacebook = false;
};

// Carries the same two values as `SetNickNameRequest`, but under another number and with another
// reply: this one has no price, and it reports a taken name as 100.
struct FillUserInfoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FILL_USERINFO;
  std::string nickName;
  int gender = 0;
  FillUserInfoRequest() { msgType = TYPE_NUMBER; }
};

struct FillUserInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FILL_USERINFO;
  static constexpr int NICKNAME_DUPLICATE = 100;
};

struct UpdateUserDataRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPATE_USER_DATA;
  // What happened, in `type`. QTE: a tap in time.
  enum : int {
    // Counting starts at 0, and each group begins at a fixed number. The party codes fill 0 to 9
    // completely, so one more entry after R_PARTY_MOTOU_HAPPY would become 10, the same as
    // R_COINS_CLICK, and the compiler accepts equal enumerators. Inserting an entry in the middle
    // shifts the later ones of its group, and with them the meaning of the `type` that is sent.
    R_PARTY_SELL_DISH,
    R_PARTY_LOWER_ANGER,
    R_PARTY_SPEED_EAT,
    R_PARTY_QTE_DAI,
    R_PARTY_COMBO2,
    R_PARTY_COMBO3,
    R_PARTY_COMBO4,
    R_PARTY_COMBO5,
    R_PARTY_COMBO6,
    R_PARTY_MOTOU_HAPPY,  // motou: a pat on the head
    R_COINS_CLICK = 10,
    R_COINS_CLEAR_TABLE,
    R_COINS_COMBO2,
    R_COINS_COMBO3,
    R_COINS_COMBO4,
    R_COINS_COMBO5,
    R_COINS_COMBO6,
    R_COINS_PARTY,
    R_COINS_VENDING,
    // The coin codes end at 18, so 19 is free before this group starts. The gaps let a group grow
    // without renumbering the next one.
    R_FRIEND_CLICK = 20,
    R_FRIEND_RATE,
    R_EXP_EATING = 30,
    R_EXP_PROMOTE,
    R_EXP_CLICK,
    R_EXP_RARTY,
    R_EXP_TEST = 39,
    R_GP_RATE = 40,
    R_GP_RARTY,
    R_GP_LEAVE_WITH_ANGER
  };
  // What it earns, by `type`.
  static const Array<int> partyPt, friendPt, coinsPt, gpPt, expPt;

  // The message names an event and carries no amount. The default 0 equals R_PARTY_SELL_DISH, so a
  // request whose `type` was forgotten looks like a genuine party event.
  int type = 0;
  UpdateUserDataRequest() { msgType = TYPE_NUMBER; }
};

// The player's new coins, gp and experience.
struct UpdateUserDataResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPATE_USER_DATA;
  int coins = 0;
  int gp = 0;
  int exp = 0;
};

struct SetNickNameRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_NICKNAME;
  std::string newNickName;
  int gender = 0;
  SetNickNameRequest() { msgType = TYPE_NUMBER; }
};

// The price of the change, in coins when `currencyType` is 1 and in crystals when it is 2.
struct SetNickNameResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_NICKNAME;
  static constexpr int ERROR_NEED_MORE_CAT = 1;
  static constexpr int ERROR_ILLEGAL_WORDS = 2;
  // The default 0 is neither coins nor crystals. Check for 1 and 2 explicitly, as treating
  // everything but 1 as crystals would also catch a reply in which no currency was set.
  int currencyType = 0;
  int price = 0;
};

// Chooses the profile picture slot `location`.
struct ChangeAvatarRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_AVATAR;
  int location = 0;
  ChangeAvatarRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeAvatarResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_AVATAR;
};

// The signature: `type` 0 is a text, 1 a voice.
struct ChangeSignRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_SIGN;
  // Selects which of the two fields below counts, so set it together with the matching one. With
  // the default 0 the text is meant, even if `newVoiceSign` is filled.
  int type = 0;
  std::string newSign;
  Array<byte> newVoiceSign = {0};
  ChangeSignRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeSignResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_SIGN;
};

// Fetches the profile picture `position` of player `friendId` at `size`, unless its checksum equals `md5`.
struct GetAvatarRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_AVATAR;
  static constexpr int TYPE_USER = 0;
  static constexpr int TYPE_FAMILY = 1;
  // The default is TYPE_USER, so a family picture needs this field set explicitly.
  int type = 0;
  int friendId = 0;
  int position = 0;
  int size = 0;
  std::string md5;
  bool isGif = false;
  GetAvatarRequest() { msgType = TYPE_NUMBER; }
};

struct GetAvatarResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_AVATAR;
  // Zero is a meaningful code in this reply: the checksum sent in `md5` still matches, and the
  // caller goes on using the picture it has. A test for nonzero codes alone would miss this case
  // and catch just NO_AVATAR.
  static constexpr int NO_NEW_AVATAR = 0;
  static constexpr int NO_AVATAR = 1;
  Array<byte> avatar = {0};
  bool isJpgButHaveGif = false;
};

// The picture bytes for slot `location`.
struct UploadAvatarRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPLOAD_AVATAR;
  Array<byte> avatar = {0};
  // Has to be the same slot number that `ChangeAvatarRequest` and `DeleteAvatarRequest` use, since
  // all three address a picture by its `location`.
  int location = 0;
  bool isGif = false;
  UploadAvatarRequest() { msgType = TYPE_NUMBER; }
};

struct UploadAvatarResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPLOAD_AVATAR;
  Array<byte> avatar = {0};
};

// Claims the reward of a VIP level.
struct GetVipRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_VIP_REWARD;
  int vipLevel = 0;
  GetVipRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetVipRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_VIP_REWARD;
  // Codes 2, 3 and 4 have the same meaning in the replies for VIP rewards, check-in, made-up
  // check-in, activities, achievements and missions. Keep them equal there, so that one piece of
  // code can handle them.
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_REWARDED = 12;
  List<Ref<RewardBean>> rewards;
  // Furniture, costumes and staff arrive in lists of their own. Code that goes through `rewards`
  // alone would not see what these three contain.
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  Ref<PomPrice> price;
};

// Deletes the picture of slot `location`.
struct DeleteAvatarRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_DELETE_AVATAR;
  int location = 0;
  DeleteAvatarRequest() { msgType = TYPE_NUMBER; }
};

struct DeleteAvatarResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_DELETE_AVATAR;
};

// Fills the party bar.
struct AddFeverProgressRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_ADD_FEVER_PROGRESS;
  // Valid values are 0 to 9. From 10 on the codes belong to coins, friends, experience and gp,
  // which are not party codes.
  int type = 0;  // one of the R_PARTY codes of `UpdateUserDataRequest`, worth its `partyPt`
  AddFeverProgressRequest() { msgType = TYPE_NUMBER; }
};

struct AddFeverProgressResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_ADD_FEVER_PROGRESS;
};

// The restaurant reached a level.
struct RestaurantLevelUpRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RESTAURANT_LVUP;
  // This is 64 bits wide, while `exp` in `UpdateUserDataResponse` is an int, so a value taken from
  // here and stored there is narrowed.
  int64_t exp = 0;
  // Both levels are sent, so a single message can describe a rise over several levels, for example
  // from 4 to 6.
  int lastLevel = 0;
  int thisLevel = 0;
  RestaurantLevelUpRequest() { msgType = TYPE_NUMBER; }
};

struct RestaurantLevelUpResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RESTAURANT_LVUP;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

// Renames the restaurant, free of charge when `free`.
struct SetCafeNameRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_CAFE_NAME;
  std::string cafeName;
  bool free = false;
  SetCafeNameRequest() { msgType = TYPE_NUMBER; }
};

struct SetCafeNameResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_CAFE_NAME;
  static constexpr int ERROR_NEED_MORE_CAT = 1;
  static constexpr int ERROR_ILLEGAL_WORDS = 2;
  Array<byte> data = {0};
};

// Fetches the sign board of player `visitId` unless its checksum equals `md5`.
struct GetSignBoardRequest : Request {
  // The sign board travels under the number named for the cafe's name. Look for USER_GET_CAFE_NAME
  // when tracing this message.
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_CAFE_NAME;
  int visitId = 0;
  std::string md5;
  GetSignBoardRequest() { msgType = TYPE_NUMBER; }
};

struct GetSignBoardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_CAFE_NAME;
  // As with NO_NEW_AVATAR, zero means that the caller's copy is still current, so `data` is not to
  // replace it.
  static constexpr int NO_NEW_SIGNBOARD = 0;
  Array<byte> data = {0};
};

// The daily check-in.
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
  // `ReCheckInResponse` returns this status too, so both replies have to update the same copy of
  // it on the player's side.
  std::string checkinStatus;
};

// Makes up a missed check-in day, paid as `type` says (`TYPE_CAT` 0 or `TYPE_CRYSTALS` 1).
struct ReCheckInRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RE_CHECKIN;
  // These numbers are not those of `currencyType` in `SetNickNameResponse`: crystals are 1 here
  // and 2 there. Passing one for the other would choose the wrong payment.
  static constexpr int TYPE_CAT = 0;
  static constexpr int TYPE_CRYSTALS = 1;
  int type = 0;
  ReCheckInRequest() { msgType = TYPE_NUMBER; }
};

// `subCatSum` and `subCrystals` are the amounts taken.
struct ReCheckInResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RE_CHECKIN;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  // 11 and 12 differ from the claim replies below, where they stand for ERROR_NOT_FINISH and
  // ERROR_REWARDED. A handler shared with those replies must treat 11 to 13 separately.
  static constexpr int ERROR_NO_TIME_CAT = 11;
  static constexpr int ERROR_NO_DAY_TO_RECHECK = 12;
  static constexpr int ERROR_NO_CRYSTALST = 13;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  // The two amounts correspond to the two payment types, TYPE_CAT and TYPE_CRYSTALS. Both start at
  // 0, so the one that wasn't used can be subtracted without effect.
  int subCatSum = 0;
  int subCrystals = 0;
  std::string checkinStatus;
};

// An activity is named by two ids, unlike achievements and missions, which
// `CheckAchievementRequest` and `CheckMissionRequest` name by one. The reply can carry rewards, so
// this is a claim rather than a mere query.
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
  // Separates a claim that came too early from one that came twice: 11 can succeed later, while 12
  // means that the reward has been given.
  static constexpr int ERROR_NOT_FINISH = 11;
  static constexpr int ERROR_REWARDED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

struct CheckAchievementRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_ACHIEVEMENT;
  int id = 0;
  CheckAchievementRequest() { msgType = TYPE_NUMBER; }
};

// Has the same codes and lists as `CheckActivityResponse` and `CheckMissionResponse`, yet the
// three are unrelated types. A new code or list has to be added to each of them.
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

// Takes a main and a child id, whereas `CheckMissionRequest` takes a single `id`. Its reply
// carries no rewards; those come with `CheckMissionResponse`.
struct FinishMissionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FINISH_MISSION;
  int mainId = 0;
  int childId = 0;
  FinishMissionRequest() { msgType = TYPE_NUMBER; }
};

struct FinishMissionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FINISH_MISSION;
};

// Holds one type, one id and one sum, so several counters need several messages.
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

// The player's switches.
struct UpdateSettingsRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_SETTINGS;
  // All ten switches are sent each time and start as false. Fill the request from the player's
  // record with `copySwitches` before changing one; otherwise setting just `pushAPOn` would also
  // send `fireworksOn` as false for a player who had it on.
  bool danmuOn = false;
  bool pushAPOn = false;
  bool pushCookOn = false;
  bool pushExploreOn = false;
  bool pushSellOutOn = false;
  bool autoOfflineSellOn = false;
  bool dishToContainerOn = false;
  bool fireworksOn = false;
  bool showIncodeOn = false;
  bool showFamilyOn = false;
  UpdateSettingsRequest() { msgType = TYPE_NUMBER; }
};

// Between the request and the player's record, in either direction.
template <class From, class To>
void copySwitches(const From& from, To& to) {
  // Works for any two types that have these ten members, and overwrites all ten in `to`. A new
  // switch needs a line here as well as a field on both sides: if the line is forgotten, the code
  // still compiles and the target silently keeps its old value.
  to.danmuOn = from.danmuOn;
  to.pushAPOn = from.pushAPOn;
  to.pushCookOn = from.pushCookOn;
  to.pushExploreOn = from.pushExploreOn;
  to.pushSellOutOn = from.pushSellOutOn;
  to.autoOfflineSellOn = from.autoOfflineSellOn;
  to.dishToContainerOn = from.dishToContainerOn;
  to.fireworksOn = from.fireworksOn;
  to.showIncodeOn = from.showIncodeOn;
  to.showFamilyOn = from.showFamilyOn;
}

struct UpdateSettingsResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_SETTINGS;
};

// Redeems a code typed by the player.
struct CheckRedeemCodeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_REDEEM_CODE;
  std::string code;
  CheckRedeemCodeRequest() { msgType = TYPE_NUMBER; }
};

struct CheckRedeemCodeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHECK_REDEEM_CODE;
  // Here 1 and 2 are about the code itself, so 2 must not be read as the furniture limit that it
  // means in the check-in and claim replies.
  static constexpr int ERROR_NOT_EXIST = 1;
  static constexpr int ERROR_USED = 2;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

struct LogoutRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_LOGOUT;
  LogoutRequest() { msgType = TYPE_NUMBER; }
};

struct LogoutResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_LOGOUT;
};

struct UpdateUserExtraInfoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_EXTRA_INFO;
  // The whole object is sent. Fields that the caller leaves alone go out with the defaults of a
  // new `UserExtraInfo`, not with the player's present values.
  Ref<UserExtraInfo> extraInfo = make<UserExtraInfo>();
  UpdateUserExtraInfoRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateUserExtraInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_EXTRA_INFO;
};

// A step of a story or tutorial was reached.
struct ExecuteScriptRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_EXECUTE_SCRIPT;
  std::string scriptName;
  int64_t cookUid = 0;
  // Starts at 0, so a script's step 0 can't be told from a step that was never set.
  int step = 0;
  ExecuteScriptRequest() { msgType = TYPE_NUMBER; }
};

struct ExecuteScriptResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_EXECUTE_SCRIPT;
  // This is the sole list in the reply; furniture, costumes and staff have no lists here, unlike
  // in the claim replies.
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

}  // namespace game
