// Accounts: registering, logging in and out, binding phones and services.
#pragma once
#include "model/beans/people/friends.h"
#include "model/beans/people/user_extra_info.h"
#include "model/beans/server.h"
#include "model/player/game_data.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct ActivityPromoteBean;
struct FacilityRecordBean;
struct Mail;
struct PomMarketItem;
struct PomWork;
struct RewardBean;

// Proves who the player is, by the real name and the number of the identity card.
struct X11504Request : Request {
  static constexpr int TYPE_NUMBER = 0x11504;
  std::string realname;
  std::string identity_card;
  X11504Request() { msgType = TYPE_NUMBER; }
};

// The reply tells whether the certified player is an adult.
struct X11504Response : Response {
  static constexpr int TYPE_NUMBER = 0x11504;
  bool isAdult = false;
  X11504Response() { msgType = TYPE_NUMBER; }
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

// Asks for the player's account by the token `sid` of a WeChat login.
struct GetWXAccountRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_WX_ACCOUNT;
  std::string sid;
  GetWXAccountRequest() { msgType = TYPE_NUMBER; }
};

// `headimgurl` is the address of the account's profile picture.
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

struct SearchAccountInfosRequest : BackgroundRequest {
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
  Ref<UserExtraInfo> extraInfo = make<UserExtraInfo>();
  RegisterRequest() { msgType = TYPE_NUMBER; }
};

struct RegisterResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_REGISTER;
  static constexpr int USER_DUPLICATE = 100;
  static constexpr int ACTIVATION_CODE_ILLEGAL = 101;
  static constexpr int CONTAINS_SENSITIVE_WORDS = 102;
  static constexpr int TOO_MANY_ACCOUNTS = 103;
  Ref<GameData> bean = make<GameData>();
  bool firstRegisterWithFacebook = false;
};

struct LogoutRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_LOGOUT;
  LogoutRequest() { msgType = TYPE_NUMBER; }
};

struct LogoutResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_LOGOUT;
};

// Registers an account. The player chooses its name and password; for a visitor's account, the game makes up both.
struct X10101Request : BackgroundRequest {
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
  // True if the game knows that this account was opened before. Then the server may not open a new one. A visitor's
  // request then has a random password.
  bool isReturning = false;
  // As in X10102Request, and refused with the same code. Empty if the player has typed the account.
  std::string tables;
  X10101Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new player's record.
struct X10101Response : Response {
  static constexpr int TYPE_NUMBER = 0x10101;
  static constexpr int ERROR_NAME_TAKEN = 100, ERROR_UNREADABLE = 102, ERROR_TOO_MANY_ACCOUNTS = 103;
  // The name or the password is too short or too long.
  static constexpr int ERROR_WRONG_NAME = 104, ERROR_WRONG_PASSWORD = 105;
  static constexpr int ERROR_GONE = 120;  // the restaurant of a returning player no longer exists
  Ref<GameData> bean;
  bool firstRegisterWithFacebook = false;
  bool firstRegisterWithGoogle = false;
  bool firstRegister = false;
  X10101Response() { msgType = TYPE_NUMBER; }
};

// Logs in.
struct X10102Request : BackgroundRequest {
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
  // When this device last logged in, by the server's clock. Only set when the game reconnects; 0 otherwise, and from
  // games that don't send it.
  int64_t lastLogin = 0;
  // Design tables that the game uses, and their server (see `ResIndexResponse`); empty from games that don't send it.
  std::string tables;
  X10102Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the player's record, and all else that the game needs to start.
struct X10102Response : Response {
  static constexpr int TYPE_NUMBER = 0x10102;
  static constexpr int ERROR_WRONG_PASSWORD = 100, ERROR_NO_ACCOUNT = 102;
  static constexpr int ERROR_BANNED = 101;   // the player is banned; `blockReason` says why
  static constexpr int ERROR_TOO_OLD = 103;  // the version of the game is too old; `upgradeUrl` has a newer one
  static constexpr int ERROR_MAINTENANCE = 106;
  static constexpr int ERROR_OTHER_SERVER = 10102107;  // the player has to log in at another server, `login_server`
  static constexpr int ERROR_OTHER_VERSION = 10102108;
  static constexpr int ERROR_OTHER_TABLES = 10102109;  // the game has to load the server's tables first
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

// Changes the password of an account.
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

// What an SMS verification code is for.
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

// Binds a phone number to a visitor's account. Then the player logs in with this number and the new password.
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

// Binds the player's account with another service, such as WeChat, to the account in the game.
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

// Exchanges the code `sid` of a WeChat login for the player's id there.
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
struct X10110Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10110;
  int messageAuthType = 0;
  X10110Request() { msgType = TYPE_NUMBER; }
};

struct X10110Response : Response {
  static constexpr int TYPE_NUMBER = 0x10110;
  X10110Response() { msgType = TYPE_NUMBER; }
};

// Gives a visitor's account a name and a password that the player has chosen.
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

// Reports whether the player is an adult, as the player's account service says.
struct X10113Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10113;
  bool adult = false;
  X10113Request() { msgType = TYPE_NUMBER; }
};

struct X10113Response : Response {
  static constexpr int TYPE_NUMBER = 0x10113;
  X10113Response() { msgType = TYPE_NUMBER; }
};

// Links the player's account in another game, which the player names by its invitation code.
struct X10114Request : Request {
  static constexpr int TYPE_NUMBER = 0x10114;
  std::string pomvaleInvite;
  X10114Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the player's name and level in the other game.
struct X10114Response : Response {
  static constexpr int TYPE_NUMBER = 0x10114;
  static constexpr int ERROR_LINKED = 10114100, ERROR_CODE_TAKEN = 10114101, ERROR_NO_SUCH_CODE = 10114102,
                       ERROR_NOT_VERIFIED = 10114103;
  std::string pvNickname;
  int level = 0;
  X10114Response() { msgType = TYPE_NUMBER; }
};

// Asks which account in another game the player has linked.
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

// Deletes the player's account.
struct X10116Request : Request {
  static constexpr int TYPE_NUMBER = 0x10116;
  X10116Request() { msgType = TYPE_NUMBER; }
};

struct X10116Response : Response {
  static constexpr int TYPE_NUMBER = 0x10116;
  X10116Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
