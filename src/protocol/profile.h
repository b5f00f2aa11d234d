// The player: profile, notices, month card, vehicles.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/items.h"
#include "model/beans/people/staff.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/beans/server.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct StorageFurniture;
struct UserStaff;

// Fetches a notice; -1 for the latest.
struct GetNoticeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_NOTICE;
  int noticeId = 0;
  GetNoticeRequest() { msgType = TYPE_NUMBER; }
};

// The notice and a list of notice ids.
struct GetNoticeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_NOTICE;
  Ref<NoticeBean> notice = make<NoticeBean>();
  List<int> noticeIds;
};

struct UploadPictureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPLOAD_PICTURE;
  Array<byte> data = {0};
  Ref<StaffSnapshotBean> bean = make<StaffSnapshotBean>();
  UploadPictureRequest() { msgType = TYPE_NUMBER; }
};

struct UploadPictureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPLOAD_PICTURE;
};

// `action` is `ACTION_UPDATE` 0 or `ACTION_DELETE` 1.
struct ChangePictureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_PICTURE;
  static constexpr int ACTION_UPDATE = 0;
  static constexpr int ACTION_DELETE = 1;
  Ref<StaffSnapshotBean> bean = make<StaffSnapshotBean>();
  int action = 0;
  ChangePictureRequest() { msgType = TYPE_NUMBER; }
};

struct ChangePictureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_PICTURE;
};

struct OfflineRevnueRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_OFFLINE_REVNUE;
  int64_t from = 0;
  int64_t to = 0;
  OfflineRevnueRequest() { msgType = TYPE_NUMBER; }
};

struct OfflineRevnueResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_OFFLINE_REVNUE;
};

// Resets the party bar.
struct ResetFeverRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RESET_FEVER;
  ResetFeverRequest() { msgType = TYPE_NUMBER; }
};

struct ResetFeverResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RESET_FEVER;
};

// One turn of the roll wheel.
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

// `visible`: "1" or "0" for gender, age, phone, QQ and e-mail.
struct SetProfileRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_PROFILE;
  static constexpr int VISIBLE_ALL = 0;
  static constexpr int VISIBLE_FRIENDS = 1;
  static constexpr int VISIBLE_NONE = 2;
  int gender = 0;
  int age = 0;
  std::string phoneNumber;
  std::string qq;
  std::string email;
  std::string visible;
  SetProfileRequest() { msgType = TYPE_NUMBER; }
};

struct SetProfileResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_PROFILE;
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

struct SetManagerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_MANAGER;
  Ref<ManagerSettings> settings = make<ManagerSettings>();
  std::string nickname;
  int gender = 0;
  SetManagerRequest() { msgType = TYPE_NUMBER; }
};

struct SetManagerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_MANAGER;
};

struct GetRevenueRecRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_REVENUE_REC;
  GetRevenueRecRequest() { msgType = TYPE_NUMBER; }
};

struct GetRevenueRecResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_REVENUE_REC;
  Ref<RevenueRecBean> rec = make<RevenueRecBean>();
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

struct ManagerChangeDressRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_MANAGER_CHANGE_DRESS;
  int type = 0;
  int id = 0;
  bool needBuy = false;
  ManagerChangeDressRequest() { msgType = TYPE_NUMBER; }
};

struct ManagerChangeDressResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_MANAGER_CHANGE_DRESS;
  Ref<StorageCostume> c = make<StorageCostume>();
};

struct BindPhoneNumberRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_BIND_PHONE_NUMBER;
  std::string phone;
  std::string verifyCode;
  BindPhoneNumberRequest() { msgType = TYPE_NUMBER; }
};

struct BindPhoneNumberResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_BIND_PHONE_NUMBER;
};

struct VerifyPhoneNumberRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_VERIFY_PHONE_NUMBER;
  std::string phone;
  VerifyPhoneNumberRequest() { msgType = TYPE_NUMBER; }
};

struct VerifyPhoneNumberResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_VERIFY_PHONE_NUMBER;
};

struct SyncUserDataRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SYNC_DATA;
  int type = 0;
  SyncUserDataRequest() { msgType = TYPE_NUMBER; }
};

struct SyncUserDataResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SYNC_DATA;
  int sum = 0;
};

struct LinkSocialAccountRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_LINK_SOCIAL_ACCOUNT;
  std::string socialAccount;
  std::string account;
  std::string password;
  bool force = false;
  LinkSocialAccountRequest() { msgType = TYPE_NUMBER; }
};

struct LinkSocialAccountResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_LINK_SOCIAL_ACCOUNT;
  static constexpr int ERROR_ALREADY_LINKED = 1;
  std::string account;
  bool couldForceUnlink = false;
};

struct BindAccountRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_BIND_ACCOUNT;
  std::string account;
  std::string password;
  std::string socialAccount;
  int source = 0;
  BindAccountRequest() { msgType = TYPE_NUMBER; }
};

struct BindAccountResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_BIND_ACCOUNT;
  static constexpr int ERROR_ACCOUNT_DUPLICATE = 1;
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

struct SendFeedbackRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SEND_FEEDBACK;
  std::string name;
  std::string content;
  std::string model;
  std::string versionName;
  SendFeedbackRequest() { msgType = TYPE_NUMBER; }
};

struct SendFeedbackResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SEND_FEEDBACK;
};

// Staff member `staffUid` uses furniture `furnitureUid`.
struct UseFurnitureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_USE_FURNITURE;
  int64_t furnitureUid = 0;
  int64_t staffUid = 0;
  UseFurnitureRequest() { msgType = TYPE_NUMBER; }
};

struct UseFurnitureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_USE_FURNITURE;
  int64_t time = 0;
};

struct FoundSpecialCustomerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FOUND_SPECIAL_CUSTOMER;
  int custumerId = 0;
  FoundSpecialCustomerRequest() { msgType = TYPE_NUMBER; }
};

struct FoundSpecialCustomerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FOUND_SPECIAL_CUSTOMER;
  Ref<SpCustomerRecord> rec = make<SpCustomerRecord>();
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

struct ExchangeItemRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_EXCHANGE_ITEMS;
  int exchangeId = 0;
  ExchangeItemRequest() { msgType = TYPE_NUMBER; }
};

struct ExchangeItemResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_EXCHANGE_ITEMS;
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

struct GetUCAccountRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_UC_ACCOUNT;
  std::string sid;
  GetUCAccountRequest() { msgType = TYPE_NUMBER; }
};

struct GetUCAccountResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_UC_ACCOUNT;
  std::string account;
  std::string pwd;
  std::string nick;
};

// `sid` is the token of an account-service login.
struct GetWXAccountRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_WX_ACCOUNT;
  std::string sid;
  GetWXAccountRequest() { msgType = TYPE_NUMBER; }
};

// `headimgurl` is the web address of the account's picture.
struct GetWXAccountResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_WX_ACCOUNT;
  std::string account;
  std::string pwd;
  std::string nick;
  int gender = 0;
  std::string headimgurl;
};

struct Get360AccountRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_360_ACCOUNT;
  std::string sid;
  Get360AccountRequest() { msgType = TYPE_NUMBER; }
};

struct Get360AccountResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_360_ACCOUNT;
  std::string account;
  std::string pwd;
  std::string nick;
  int gender = 0;
};

// A named statistics mark.
struct UpdateAnalyseRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_ANALYSE;
  std::string name;
  UpdateAnalyseRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateAnalyseResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_ANALYSE;
};

struct ChangeAssistantRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_ASSISTANT;
  int id = 0;
  ChangeAssistantRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeAssistantResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_ASSISTANT;
};

// The player's own month card; friends' have a request of their own.
struct GetMonthCardRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_MONTH_CARD_REWARD;
  GetMonthCardRewardRequest() { msgType = TYPE_NUMBER; }
};

// The reward, the furniture's new month-card state and the player's month-card waiting time.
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

struct SearchAccountInfosRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SEARCH_ACCOUNT_INFOS;
  std::string account;
  SearchAccountInfosRequest() { msgType = TYPE_NUMBER; }
};

struct SearchAccountInfosResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SEARCH_ACCOUNT_INFOS;
  static constexpr int ALREADY_BIND = 1;
  std::string account;
  std::string nickName;
  std::string cafeName;
  int level = 0;
};

struct UnlockParkingPlaceRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UNLOCK_PARKING_PLACE;
  UnlockParkingPlaceRequest() { msgType = TYPE_NUMBER; }
};

struct UnlockParkingPlaceResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UNLOCK_PARKING_PLACE;
  static constexpr int ERROR_ALL_UNLOCKED = 1;
  int price = 0;
  Array<bool> parkingPlace = Array<bool>(10);
};

struct UseVehicleRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_USE_VEHICLE;
  int64_t uid = 0;
  int placeId = 0;
  UseVehicleRequest() { msgType = TYPE_NUMBER; }
};

struct UseVehicleResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_USE_VEHICLE;
  static constexpr int ERROR_PLACE_TAKEN = 1;
  static constexpr int VEHICLE_NOT_EXISTS = 2;
  static constexpr int PLACE_UNLOCK = 3;
};

// Allows or forbids business while the player is offline.
struct ChangeOfflineRulesRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_OFFLINE_RULES;
  bool allow = false;
  ChangeOfflineRulesRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeOfflineRulesResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_OFFLINE_RULES;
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

}  // namespace game
