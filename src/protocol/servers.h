// The lists of servers, their clock and notices; files to download, logs and feedback.
#pragma once
#include "defs/reading/resource_check.h"
#include "model/beans/server.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct DailyEventBean;

// Fetches the notice with this id; -1 for the newest one.
struct GetNoticeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_NOTICE;
  int noticeId = 0;
  GetNoticeRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the notice, and the ids of all notices.
struct GetNoticeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_NOTICE;
  Ref<NoticeBean> notice = make<NoticeBean>();
  List<int> noticeIds;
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

// Counts an event for the statistics, by its name.
struct UpdateAnalyseRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_ANALYSE;
  std::string name;
  UpdateAnalyseRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateAnalyseResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_ANALYSE;
};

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

// Keeps the connection alive and the game's clock right. The game sends it at regular intervals.
struct GetServerTimeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_SERVER_TIME;
  bool beat = false;
  bool isAppRunning = true;
  // `msgId` of the oldest request that has no reply yet. The server can delete its copies of all earlier replies.
  int firstUnanswered = 0;
  GetServerTimeRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the server's time and the events of the day.
struct GetServerTimeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_SERVER_TIME;
  int64_t serverTime = 0;
  List<int> wheelItems;
  List<Ref<DailyEventBean>> dailyEvent;
  List<Ref<DailyEventBean>> dailyFamilyEvent;
  bool addSakura = false;
  bool addFirework = false;
  int dayNum = 0;  // number of the day, as `dayOf` counts it
};

// Asks a login server for the list of game servers. `version` is the version code of the game, `source` the store that
// it was installed from.
struct PomServerListRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_POM_SERVER_LIST;
  int lan = 0;
  int version = 0;
  int source = -1;
  PomServerListRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the game servers.
struct PomServerListResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::UTIL_POM_SERVER_LIST;
  List<Ref<ServerDefBean>> servers;
  PomServerListResponse() { msgType = TYPE_NUMBER; }
};

// Asks a login server for the list of game servers, including those that are being tested.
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

// Reports which files the game has, to find out which ones are out of date.
struct CheckResRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_CHECK_FILE;
  int mainVersion = 0;
  List<Ref<ResCheckBean>> resList;
  bool checkMd5 = false;
  int lan = 0;
  int userSource = 0;
  std::string versionMd5;
  CheckResRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the files of the game that are out of date.
struct CheckResResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_CHECK_FILE;
  static constexpr int TOO_OLD = 1;
  List<Ref<ResCheckBean>> expiredRes;
  std::string versionInfo;
  std::string newVersionUrl;
};

// Downloads `length` bytes of the resource file `path` from offset `from`.
struct DownloadResRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_DOWNLOAD_RES;
  std::string path;
  int type = 0;
  int from = 0;
  int length = 0;
  DownloadResRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the requested bytes of the file.
struct DownloadResResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_DOWNLOAD_RES;
  Array<byte> data = {0};
};

// Asks for the list of the server's files.
struct GetCheckListRequest : BackgroundRequest {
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

// Asks for the complete index of the server's files.
struct ResIndexRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_RES_INDEX;
  int gameVersion = 0;
  int source = 0;
  ResIndexRequest() { msgType = TYPE_NUMBER; }
};

struct ResIndexResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::COMMON_RES_INDEX;
  List<Ref<ResCheckBean>> expiredRes;
  std::string tables;  // identifies the server and its design tables; the game sends it with each login
  int serverId = 0;    // replaces the one in the list of servers, where a server that has moved can't know it
  ResIndexResponse() { msgType = TYPE_NUMBER; }
};

}  // namespace game
