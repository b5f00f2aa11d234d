// Messages of the tool with which operators run a server.
#pragma once
#include "model/beans/messages/mail.h"
#include "model/beans/people/statistics.h"
#include "model/beans/people/user.h"
#include "model/player/game_data.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

// Defines the messages of the operators' tool as plain data: a request and its reply share one
// `TYPE_NUMBER`, and nothing here does any work. The activity messages, with X names, follow a
// login that returns a `loginSign`, while the GM requests each carry an account and a password of
// their own. All requests derive directly from `Request` and override neither of its hooks, so
// they add nothing to a player's goals, and a duplicate is recognised by all their fields. A reply
// without fields of its own tells its result through the inherited `code`.
struct ActivityLogBean;
// Both beans are used below only inside `Ref`, so a declaration is enough here; code that reads
// their fields needs their full definitions.
struct PomActiveData;

// Logs an operator in.
struct X11301Request : Request {
  static constexpr int TYPE_NUMBER = 0x11301;
  std::string userName;
  std::string password;
  // `TYPE_NUMBER` is static and can't be read through a `Request` reference, so the constructor
  // copies it to `msgType`. Without this line the message would keep the number 0.
  X11301Request() { msgType = TYPE_NUMBER; }
};

struct X11301Response : Response {
  static constexpr int TYPE_NUMBER = 0x11301;
  // This field is separate from the `user_id` that every reply inherits; setting one leaves the
  // other as it was.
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

// Has no data of its own. `code` starts as `UNCERTAIN` (1015), so whoever makes the reply has to
// set `SUCCESS` (1000) as well.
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
  // Kept apart from the size of `actives`, because the request asks for a page and the list can be
  // shorter than the total.
  int totalCount = 0;
  List<Ref<PomActiveData>> actives;
  X11303Response() { msgType = TYPE_NUMBER; }
};

// Fetches one activity.
struct X11304Request : Request {
  static constexpr int TYPE_NUMBER = 0x11304;
  // A text that identifies the activity, not to be confused with the numeric `userId` that each
  // request inherits.
  std::string uid;
  X11304Request() { msgType = TYPE_NUMBER; }
};

struct X11304Response : Response {
  static constexpr int TYPE_NUMBER = 0x11304;
  Ref<PomActiveData> active;
  X11304Response() { msgType = TYPE_NUMBER; }
};

// Creates the redeem code `code`.
struct GMCreateRedeemRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_CREATE_REDEEM_CODE;
  std::string account;
  std::string password;
  // The text of the redeem code. In replies, the inherited `code` is a number and means the
  // result.
  std::string code;
  std::string reward;
  std::string info;
  int type = 0;
  GMCreateRedeemRequest() { msgType = TYPE_NUMBER; }
};

// Like the other GM replies, this one has no constructor that sets `msgType`, which stays 0 until
// the reply is sent. Before that, tell such replies apart by their class.
struct GMCreateRedeemResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_CREATE_REDEEM_CODE;
};

// Broadcasts the text `content`.
struct GMBroadCastRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_BROADCAST;
  std::string account;
  std::string password;
  std::string content;
  // Counts when `NetSender::ask` looks for duplicates: while a broadcast with `repeat` 1 is
  // pending, the same text with `repeat` 1 isn't sent again, but with `repeat` 2 it is a different
  // request.
  int repeat = 0;
  GMBroadCastRequest() { msgType = TYPE_NUMBER; }
};

struct GMBroadCastResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_BROADCAST;
};

// Searches for players. `searchType` says by what: id, account, name, or the conditions in the other fields.
struct GMSearchUsersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_SEARCH_USERS;
  static constexpr int TYPE_ID = 0, TYPE_ACCOUNT = 1, TYPE_NAME = 2, TYPE_CONDITIONS = 3;  // values of `searchType`
  std::string account;
  std::string password;
  int searchUserId = 0;
  // The account to search for; `account` above belongs with `password`.
  std::string userAccount;
  std::string userName;
  // Each pair of Low and High starts as 0 and 0, and no flag marks a range as unused.
  int levelLow = 0;
  int levelHigh = 0;
  int coinLow = 0;
  int coinHigh = 0;
  int rewardCrystalsLow = 0;
  int rewardCrystalsHigh = 0;
  int boughtCrystalsLow = 0;
  int boughtCrystalsHigh = 0;
  int vipExpLow = 0;
  int vipExpHigh = 0;
  int64_t lastLoginTime = 0;
  int64_t registerTime = 0;
  // Starts as 0, which is `TYPE_ID`. A search by name therefore has to set this to `TYPE_NAME` (2)
  // besides filling `userName`.
  int searchType = 0;
  GMSearchUsersRequest() { msgType = TYPE_NUMBER; }
};

struct GMSearchUsersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_SEARCH_USERS;
  List<Ref<UserData>> userDatas;
  // The entries carry no user id, so only their position can link them to the players in
  // `userDatas`.
  List<int64_t> registerTimes;
};

// Sends `mail` to the players whose user ids are in `sendUsers`.
struct GMSendMailsRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_SEND_MAILS;
  std::string account;
  std::string password;
  List<int> sendUsers;
  // Made together with the request, so the sender can fill in its fields directly. One mail serves
  // all ids in `sendUsers`.
  Ref<Mail> mail = make<Mail>();
  GMSendMailsRequest() { msgType = TYPE_NUMBER; }
};

struct GMSendMailsResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_SEND_MAILS;
};

// Kicks all players, with the text `content`.
struct GMKickAllPlayerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_KICK_ALL_PLAYERS;
  std::string account;
  std::string password;
  std::string content;
  // Off by default: a caller who wants more than the kick has to set it.
  bool shutdown = false;
  GMKickAllPlayerRequest() { msgType = TYPE_NUMBER; }
};

struct GMKickAllPlayerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_KICK_ALL_PLAYERS;
};

// Closes the server for maintenance.
struct GMMaintainServerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_MAINTAIN_SERVER;
  std::string account;
  std::string password;
  int64_t time = 0;
  GMMaintainServerRequest() { msgType = TYPE_NUMBER; }
};

struct GMMaintainServerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_MAINTAIN_SERVER;
};

// Downloads the data of player `userToDownload`; `year`, `month` and `day` give a date.
struct GMDownloadUserDataRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_DOWNLOAD_USER_DATA;
  std::string account;
  std::string password;
  int userToDownload = 0;
  int year = 0;
  int month = 0;
  int day = 0;
  GMDownloadUserDataRequest() { msgType = TYPE_NUMBER; }
};

struct GMDownloadUserDataResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_DOWNLOAD_USER_DATA;
  // These three objects exist from the start, even in a refused reply. Look at `code` to see
  // whether the download worked; a test for null doesn't show it.
  Ref<GameData> gameData = make<GameData>();
  Ref<UserData> userData = make<UserData>();
  Ref<UserLogBean> log = make<UserLogBean>();
  bool online = false;
};

// Updates the files that the server offers, after `delayTime`.
struct GMUpdateResRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_UPDATE_RES;
  std::string account;
  std::string password;
  int64_t delayTime = 0;
  GMUpdateResRequest() { msgType = TYPE_NUMBER; }
};

struct GMUpdateResResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_UPDATE_RES;
};

// Blocks player `blockUserId`; `type`, `reason` and `time` describe the block.
struct GMBlockUserRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_BLOCK_USER;
  std::string account;
  std::string password;
  // The player concerned; the inherited `userId` is another field.
  int blockUserId = 0;
  std::string type;
  std::string reason;
  int64_t time = 0;
  GMBlockUserRequest() { msgType = TYPE_NUMBER; }
};

struct GMBlockUserResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_BLOCK_USER;
};

// Kicks player `kickUserId` with the text `content`.
struct GMKickUserRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_KICK_USER;
  std::string account;
  std::string password;
  std::string content;
  int kickUserId = 0;
  GMKickUserRequest() { msgType = TYPE_NUMBER; }
};

struct GMKickUserResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_KICK_USER;
};

// Carries one pair of texts, a redeem name and a redeem code.
struct GMAddRedeemLinkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_ADD_REDEEM_LINK;
  std::string account;
  std::string password;
  std::string redeemName;
  std::string redeemCode;
  GMAddRedeemLinkRequest() { msgType = TYPE_NUMBER; }
};

struct GMAddRedeemLinkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_ADD_REDEEM_LINK;
};

// Has no filter and no page number, unlike `X11303Request`, so the reply brings its texts in a
// single list.
struct GMGetRedeemLinkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_GET_REDEEM_LINK;
  std::string account;
  std::string password;
  GMGetRedeemLinkRequest() { msgType = TYPE_NUMBER; }
};

struct GMGetRedeemLinkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_GET_REDEEM_LINK;
  List<std::string> codes;
};

// Fetches the log of the activity part `child_id` between the two times.
struct GMGetAcitivityLogRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_GET_ACTIVITY_LOG;
  std::string account;
  std::string password;
  int child_id = 0;
  int64_t start_time = 0;
  int64_t end_time = 0;
  GMGetAcitivityLogRequest() { msgType = TYPE_NUMBER; }
};

// Answers `GMGetAcitivityLogRequest`, whose name is spelled differently; the shared `TYPE_NUMBER`
// connects the two.
struct GMGetActivityLogResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_GET_ACTIVITY_LOG;
  List<Ref<ActivityLogBean>> logs;
};

// Rewrites the data of player `userToDownload`; the date fields and the five reset flags select what.
struct GMRewriteUserDataRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_REWRITE_USER_DATA;
  std::string account;
  std::string password;
  // Here this is the player whose data is rewritten, although the field has the same name as in
  // `GMDownloadUserDataRequest`.
  int userToDownload = 0;
  int year = 0;
  int month = 0;
  int day = 0;
  // All five flags start as false, so each reset has to be chosen explicitly.
  bool resetCoins = false;
  bool resetCrystals = false;
  bool resetVip = false;
  bool resetFlower = false;
  bool resetSocial = false;
  GMRewriteUserDataRequest() { msgType = TYPE_NUMBER; }
};

struct GMRewriteUserDataResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_REWRITE_USER_DATA;
};

// Sends the system mail `mail`; `level`, `vipExp`, `effectTime` and `source` qualify it.
struct GMSendSysMailsRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_SEND_SYS_MAILS;
  std::string account;
  std::string password;
  Ref<Mail> mail = make<Mail>();
  // Unlike `GMSendMailsRequest`, this message has no list of recipients.
  int level = 0;
  int vipExp = 0;
  int64_t effectTime = 0;
  int source = 0;
  GMSendSysMailsRequest() { msgType = TYPE_NUMBER; }
};

struct GMSendSysMailsResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_SEND_SYS_MAILS;
};

// Fetches player statistics between `start` and `end`.
struct GMGetAnalyseDataRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_GET_ANALYSE_DATA;
  std::string account;
  std::string password;
  int64_t start = 0;
  int64_t end = 0;
  GMGetAnalyseDataRequest() { msgType = TYPE_NUMBER; }
};

struct GMGetAnalyseDataResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_GET_ANALYSE_DATA;
  List<Ref<UserAnalyseData>> datas;
  // A list of lists: the inner borders group the rows, so joining them into one list would lose
  // that grouping.
  List<List<Ref<UserRetentionData>>> retentions;
};

// Publishes the news of a version, in four languages.
struct GMSendUpdateInfoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_SEND_UPDATE_INFO;
  std::string account;
  std::string password;
  int versionId = 0;
  // All four texts travel in one message. A language that the operator leaves out stays an empty
  // text.
  std::string content_cn;
  std::string content_tw;
  std::string content_en;
  std::string content_ja;
  GMSendUpdateInfoRequest() { msgType = TYPE_NUMBER; }
};

struct GMSendUpdateInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::GM_SEND_UPDATE_INFO;
};

}  // namespace game
