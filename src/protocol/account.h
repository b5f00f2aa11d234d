// Accounts, servers, resources and what the server pushes.
#pragma once
#include "model/beans/extra_info.h"
#include "model/beans/server.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct ActivityPromoteBean;
struct DailyEventBean;
struct FacilityRecordBean;
struct GameData;
struct HandleActionSet;
struct Mail;
struct PomActiveData;
struct PomAdjustHelp;
struct PomMarketItem;
struct PomWork;
struct RateRecord;
struct RewardBean;
struct UserExtraInfo;
struct UserIdListBean;
struct VisitorListBean;

// ---- accounts

// Registers an account or a device account.
struct X10101Request : Request {
  static constexpr int TYPE_NUMBER = 0x10101;
  int source = 0;
  std::string phone;
  std::string password;
  std::string activationCode;
  std::string email;
  std::string promoCode;
  std::string bindMode;
  Ref<UserExtraInfo> extraInfo;
  std::string securityCode;
  int clientVersion = 0;
  X10101Request() { msgType = TYPE_NUMBER; }
};

// The new player's record.
struct X10101Response : Response {
  static constexpr int TYPE_NUMBER = 0x10101;
  Ref<GameData> bean;
  bool firstRegisterWithFacebook = false;
  bool firstRegisterWithGoogle = false;
  bool firstRegister = false;
  X10101Response() { msgType = TYPE_NUMBER; }
};

// Logs in.
struct X10102Request : Request {
  static constexpr int TYPE_NUMBER = 0x10102;
  std::string account;
  std::string password;
  int source = 0;
  int64_t loginTime = 0;
  bool force = false;
  bool reLogin = false;
  int versionCode = 0;
  int deviceType = 0;
  int timeZone = 0;
  std::string loginType;
  std::string packageName;
  std::string countryCode;
  bool testLogin = false;
  int lan = 0;
  bool needUpdateLogoutTime = false;
  std::string idfa;
  std::string idfv;
  X10102Request() { msgType = TYPE_NUMBER; }
};

// The player's record and all that comes with a login. Code 101: blocked, see `blockReason`; 103: the game is too old.
struct X10102Response : Response {
  static constexpr int TYPE_NUMBER = 0x10102;
  Ref<GameData> bean;
  Ref<VisitorListBean> visitor;
  Ref<HandleActionSet> myActions;
  Ref<HandleActionSet> actions;
  Ref<RateRecord> rateRecord;
  List<Ref<Mail>> requestRecord;
  std::string publicKey;
  List<Ref<QQGroupBean>> groups;
  List<std::string> tutorials;
  Ref<ServerSettingBean> settings;
  std::string blockReason;
  std::string upgradeUrl;
  Ref<UserIdListBean> newFans;
  int latestVersion = 0;
  List<Ref<PomMarketItem>> myMarketGoods;
  List<std::string> serverParamName;
  List<std::string> serverParamValue;
  List<int> blockList;
  List<int> familyList;
  List<Ref<ActivityPromoteBean>> promote;
  List<int> settingFuncs;
  List<Ref<FacilityRecordBean>> facilityRecords;
  int64_t regTime = 0;
  int startUserId = 0;
  bool enableAds = false;
  int minShowAdsVipExp = 0;
  double expMultiRate = 0;
  int offlineOperateSellNum = 0;
  bool needRealname = false;
  int64_t offlineTotalTime = 0;
  int offlineOperateCoins = 0;
  List<Ref<PomWork>> works;
  List<Ref<PomWork>> workRequests;
  List<Ref<PomAdjustHelp>> adjustHelpList;
  Ref<ServerDefBean> login_server = make<ServerDefBean>();
  List<Ref<RewardBean>> rewards;
  bool hiddenChangeAwatar = false;
  bool hiddenQRCode = false;
  bool isAdult = true;
  bool atCanLoginTime = true;
  bool isRealnamed = false;
  bool needDeleteUserMod = false;
  X10102Response() { msgType = TYPE_NUMBER; }
};

// Changes the password.
struct X10103Request : Request {
  static constexpr int TYPE_NUMBER = 0x10103;
  std::string account;
  std::string old_password;
  std::string new_password;
  std::string new_password_2;
  X10103Request() { msgType = TYPE_NUMBER; }
};

struct X10103Response : Response {
  static constexpr int TYPE_NUMBER = 0x10103;
  static constexpr int ERROR_NO_USER = 100, ERROR_OLD_PASSWORD = 101, ERROR_NEW_PASSWORD = 102;
  X10103Response() { msgType = TYPE_NUMBER; }
};

// What a code by text message is for.
struct SmsType {
  static constexpr int registering = 0, newPassword = 1, binding = 2;
};

// Asks for an SMS verification code.
struct X10104Request : Request {
  static constexpr int TYPE_NUMBER = 0x10104;
  std::string phone;
  int smsType = 0;
  X10104Request() { msgType = TYPE_NUMBER; }
};

struct X10104Response : Response {
  static constexpr int TYPE_NUMBER = 0x10104;
  static constexpr int ERROR_TAKEN = 100, ERROR_TOO_SOON = 101, ERROR_NO_PHONE = 102;
  X10104Response() { msgType = TYPE_NUMBER; }
};

// Sets a new password with an SMS code.
struct X10105Request : Request {
  static constexpr int TYPE_NUMBER = 0x10105;
  std::string phone;
  std::string security_code;
  std::string new_password;
  std::string new_password_2;
  X10105Request() { msgType = TYPE_NUMBER; }
};

struct X10105Response : Response {
  static constexpr int TYPE_NUMBER = 0x10105;
  static constexpr int ERROR_WRONG_CODE = 100, ERROR_OLD_CODE = 101, ERROR_NEW_PASSWORD = 102;
  X10105Response() { msgType = TYPE_NUMBER; }
};

// Binds a phone number.
struct X10106Request : Request {
  static constexpr int TYPE_NUMBER = 0x10106;
  std::string phone;
  std::string security_code;
  std::string new_password;
  X10106Request() { msgType = TYPE_NUMBER; }
};

struct X10106Response : Response {
  static constexpr int TYPE_NUMBER = 0x10106;
  static constexpr int ERROR_WRONG_CODE = 100, ERROR_OLD_CODE = 101, ERROR_TAKEN = 102, ERROR_BOUND = 103;
  X10106Response() { msgType = TYPE_NUMBER; }
};

// Binds an outside account.
struct X10107Request : Request {
  static constexpr int TYPE_NUMBER = 0x10107;
  std::string socialType;
  std::string socialId;
  X10107Request() { msgType = TYPE_NUMBER; }
};

struct X10107Response : Response {
  static constexpr int TYPE_NUMBER = 0x10107;
  static constexpr int ERROR_NO_LOGIN = 101, ERROR_TAKEN = 102;
  X10107Response() { msgType = TYPE_NUMBER; }
};

// Gets a WeChat user's identity for `sid`.
struct X10108Request : Request {
  static constexpr int TYPE_NUMBER = 0x10108;
  std::string sid;
  X10108Request() { msgType = TYPE_NUMBER; }
};

struct X10108Response : Response {
  static constexpr int TYPE_NUMBER = 0x10108;
  static constexpr int ERROR_NO_ID = 101;
  std::string openId;
  std::string nick;
  std::string headimgurl;
  int gender = 0;
  X10108Response() { msgType = TYPE_NUMBER; }
};

// Sets who may leave messages for the player.
struct X10110Request : Request {
  static constexpr int TYPE_NUMBER = 0x10110;
  int messageAuthType = 0;
  X10110Request() { msgType = TYPE_NUMBER; }
};

struct X10110Response : Response {
  static constexpr int TYPE_NUMBER = 0x10110;
  X10110Response() { msgType = TYPE_NUMBER; }
};

// Sets account and password.
struct X10112Request : Request {
  static constexpr int TYPE_NUMBER = 0x10112;
  std::string account;
  std::string new_password;
  X10112Request() { msgType = TYPE_NUMBER; }
};

struct X10112Response : Response {
  static constexpr int TYPE_NUMBER = 0x10112;
  static constexpr int ERROR_TAKEN = 10112100, ERROR_BOUND = 10112101;
  X10112Response() { msgType = TYPE_NUMBER; }
};

// Reports the adult status.
struct X10113Request : Request {
  static constexpr int TYPE_NUMBER = 0x10113;
  bool adult = false;
  X10113Request() { msgType = TYPE_NUMBER; }
};

struct X10113Response : Response {
  static constexpr int TYPE_NUMBER = 0x10113;
  X10113Response() { msgType = TYPE_NUMBER; }
};

// Binds an invitation code.
struct X10114Request : Request {
  static constexpr int TYPE_NUMBER = 0x10114;
  std::string pomvaleInvite;
  X10114Request() { msgType = TYPE_NUMBER; }
};

// Nickname and level of the account behind the code.
struct X10114Response : Response {
  static constexpr int TYPE_NUMBER = 0x10114;
  static constexpr int ERROR_LINKED = 10114100, ERROR_CODE_TAKEN = 10114101, ERROR_NO_SUCH_CODE = 10114102,
                       ERROR_NOT_VERIFIED = 10114103;
  std::string pvNickname;
  int level = 0;
  X10114Response() { msgType = TYPE_NUMBER; }
};

// Asks for the bound invitation.
struct X10115Request : Request {
  static constexpr int TYPE_NUMBER = 0x10115;
  X10115Request() { msgType = TYPE_NUMBER; }
};

struct X10115Response : Response {
  static constexpr int TYPE_NUMBER = 0x10115;
  static constexpr int ERROR_NOT_LINKED = 10115100;
  std::string pomvaleInvite;
  std::string pvNickname;
  int level = 0;
  X10115Response() { msgType = TYPE_NUMBER; }
};

// Deletes the account.
struct X10116Request : Request {
  static constexpr int TYPE_NUMBER = 0x10116;
  X10116Request() { msgType = TYPE_NUMBER; }
};

struct X10116Response : Response {
  static constexpr int TYPE_NUMBER = 0x10116;
  X10116Response() { msgType = TYPE_NUMBER; }
};

// ---- operators and the push

// An operator logs in.
struct X11301Request : Request {
  static constexpr int TYPE_NUMBER = 0x11301;
  std::string userName;
  std::string password;
  X11301Request() { msgType = TYPE_NUMBER; }
};

struct X11301Response : Response {
  static constexpr int TYPE_NUMBER = 0x11301;
  int userId = 0;
  std::string loginSign;
  X11301Response() { msgType = TYPE_NUMBER; }
};

// Adds an activity.
struct X11302Request : Request {
  static constexpr int TYPE_NUMBER = 0x11302;
  Ref<PomActiveData> active;
  X11302Request() { msgType = TYPE_NUMBER; }
};

struct X11302Response : Response {
  static constexpr int TYPE_NUMBER = 0x11302;
  X11302Response() { msgType = TYPE_NUMBER; }
};

// Lists activities.
struct X11303Request : Request {
  static constexpr int TYPE_NUMBER = 0x11303;
  int pageNum = 0;
  int pageCount = 0;
  X11303Request() { msgType = TYPE_NUMBER; }
};

struct X11303Response : Response {
  static constexpr int TYPE_NUMBER = 0x11303;
  int totalCount = 0;
  List<Ref<PomActiveData>> actives;
  X11303Response() { msgType = TYPE_NUMBER; }
};

// Fetches one activity.
struct X11304Request : Request {
  static constexpr int TYPE_NUMBER = 0x11304;
  std::string uid;
  X11304Request() { msgType = TYPE_NUMBER; }
};

struct X11304Response : Response {
  static constexpr int TYPE_NUMBER = 0x11304;
  Ref<PomActiveData> active;
  X11304Response() { msgType = TYPE_NUMBER; }
};

// Sends a push to a player.
struct X11309Request : Request {
  static constexpr int TYPE_NUMBER = 0x11309;
  int userId = 0;
  int type = 0;
  std::string excontent;
  X11309Request() { msgType = TYPE_NUMBER; }
};

// A push: `type` says what it is about, `excontent` is a text, rewards or "key=value;" pairs.
struct X11309Response : Response {
  static constexpr int TYPE_NUMBER = 0x11309;
  // Something waits to be fetched.
  static constexpr int MAIL = 1, INVITATION = 2, FOLLOWER = 3, MARKET = 4, FAMILY_MAIL = 7, BOARD_MESSAGE = 14;
  // The push says it all.
  static constexpr int BROADCAST = 5, DIALOG = 6, TOAST = 8, BANNER = 9, FAMILY_JOINED = 10, FAMILY_EXPELLED = 11,
                       REWARDS = 12;
  int type = 0;
  std::string excontent;
  int actionId = 0;
  int frameId = 0;
  std::string playerBin;
  X11309Response() { msgType = TYPE_NUMBER; }

  std::string getExtraInfo(const std::string& key, const std::string& otherwise) const {
    return extraInfoOf(excontent, key, otherwise);
  }
};

// ---- servers

struct KickPlayerFromAllServerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::INTERNAL_KICK_PLAYER_FROM_ALL_SERVER;
  KickPlayerFromAllServerRequest() { msgType = TYPE_NUMBER; }
};

struct KickPlayerFromAllServerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::INTERNAL_KICK_PLAYER_FROM_ALL_SERVER;
};

struct KickPlayerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::INTERNAL_KICK_PLAYER;
  KickPlayerRequest() { msgType = TYPE_NUMBER; }
};

struct KickPlayerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::INTERNAL_KICK_PLAYER;
};

// The heartbeat.
struct GetServerTimeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_SERVER_TIME;
  bool beat = false;
  bool isAppRunning = true;
  GetServerTimeRequest() { msgType = TYPE_NUMBER; }
};

// Server time and the day's events.
struct GetServerTimeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_SERVER_TIME;
  int64_t serverTime = 0;
  List<int> wheelItems;
  List<Ref<DailyEventBean>> dailyEvent;
  List<Ref<DailyEventBean>> dailyFamilyEvent;
  bool addSakura = false;
  bool addFirework = false;
  int dayNum = 0;
};

// The server-list request to a login endpoint: `version` the app's version code, `source` the install channel.
struct PomServerListRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_POM_SERVER_LIST;
  int lan = 0;
  int version = 0;
  int source = -1;
  PomServerListRequest() { msgType = TYPE_NUMBER; }
};

// The game servers.
struct PomServerListResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_POM_SERVER_LIST;
  List<Ref<ServerDefBean>> servers;
  PomServerListResponse() { msgType = TYPE_NUMBER; }
};

// The same with servers under test.
struct PomAllServerListRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_POM_ALL_SERVER_LIST;
  int lan = 0;
  int version = 0;
  int source = -1;
  PomAllServerListRequest() { msgType = TYPE_NUMBER; }
};

struct PomAllServerListResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_POM_ALL_SERVER_LIST;
  List<Ref<ServerDefBean>> servers;
  PomAllServerListResponse() { msgType = TYPE_NUMBER; }
};

// ---- files and logs

// Tells which files the game has.
struct CheckResRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_CHECK_FILE;
  int mainVersion = 0;
  List<Ref<ResCheckBean>> resList;
  bool checkMd5 = false;
  int lan = 0;
  int userSource = 0;
  std::string versionMd5;
  CheckResRequest() { msgType = TYPE_NUMBER; }
};

// The resources to renew.
struct CheckResResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_CHECK_FILE;
  static constexpr int TOO_OLD = 1;
  List<Ref<ResCheckBean>> expiredRes;
  std::string versionInfo;
  std::string newVersionUrl;
};

// Downloads `length` bytes of the resource file `path` from offset `from`.
struct DownloadResRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_DOWNLOAD_RES;
  std::string path;
  int type = 0;
  int from = 0;
  int length = 0;
  DownloadResRequest() { msgType = TYPE_NUMBER; }
};

// The bytes.
struct DownloadResResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_DOWNLOAD_RES;
  Array<byte> data = {0};
};

// Asks for the server's resource list.
struct GetCheckListRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_GET_CHECKLIST;
  GetCheckListRequest() { msgType = TYPE_NUMBER; }
};

struct GetCheckListResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_GET_CHECKLIST;
  List<Ref<ResCheckBean>> datas;
};

struct UploadLogRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_UPLOAD_LOG;
  std::string log;
  std::string model;
  std::string versionName;
  UploadLogRequest() { msgType = TYPE_NUMBER; }
};

struct UploadLogResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_UPLOAD_LOG;
};

struct UploadFeedbackRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_UPLOAD_FEEDBACK;
  std::string log;
  std::string model;
  std::string versionName;
  UploadFeedbackRequest() { msgType = TYPE_NUMBER; }
};

struct UploadFeedbackResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_UPLOAD_FEEDBACK;
};

struct RecordEventRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_REC_EVENT;
  int eventType = 0;
  std::string eventName;
  std::string param;
  std::string imei;
  RecordEventRequest() { msgType = TYPE_NUMBER; }
};

struct RecordEventResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_REC_EVENT;
};

// Asks for the full resource index.
struct ResIndexRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_RES_INDEX;
  int gameVersion = 0;
  int source = 0;
  ResIndexRequest() { msgType = TYPE_NUMBER; }
};

struct ResIndexResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_RES_INDEX;
  List<Ref<ResCheckBean>> expiredRes;
  ResIndexResponse() { msgType = TYPE_NUMBER; }
};

// ---- pushes

// The server ends the session.
struct PlayerOfflineResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_OFFLINE;
  int pushOfflineType = 0;
};

// A line for the notice ticker.
struct ServerBroadcastResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_SERVER_BROADCAST;
  std::string notice;
  int cycleTime = 0;
};

struct PlayerDisconnectedResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_DISCONNECTED;
};

// Crystals came from an advert.
struct GetTapjoyCurrencyResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_GET_TAPJOY_CURRENCY;
};

struct ServerErrorResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_SERVER_ERROR;
  ServerErrorResponse() {
    msgType = TYPE_NUMBER;
    code = SUCCESS;
  }
};

// A dialog with one button.
struct PushDialogResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_DIALOG;
  std::string content;
  std::string btnText;
};

// The same for fireworks; players can switch these off.
struct ServerBroadcastFireworksResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_SERVER_BROADCAST_FIREWORKS;
  std::string notice;
  int cycleTime = 0;
};

// The game goes on at another server.
struct MoveToTargetServerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_SERVER_MOVE_TO_TARGET_SERVER;
  Ref<ServerDefBean> targetServer;
  MoveToTargetServerResponse() { msgType = TYPE_NUMBER; }
};

}  // namespace game
