// The list of servers, registration, login, heartbeat and logout.
#include "defs/rules/chat.h"
#include "engine/host/settings.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/activity.h"
#include "net/checksum.h"
#include "net/login_proof.h"
#include "protocol/account.h"
#include "protocol/servers.h"
#include "server/accounts/certification.h"
#include "server/accounts/newcomers.h"
#include "server/accounts/passwords.h"
#include "server/core/disk.h"
#include "server/core/limits.h"
#include "server/core/new_accounts.h"
#include "server/core/profiles.h"
#include "server/core/replies.h"
#include "server/server.h"
#include "server/service/absence.h"
#include "server/settings.h"
#include "server/town/new_player.h"

namespace game::server {

static void addNotice(ServerDefBean& server, const std::string& text) {
  const auto notice = make<NoticeBean>();
  notice->title = "店长请看";
  notice->content = replaced(text, "\\n", "\n");
  notice->team = kGuideName;
  notice->date = Clock::now();
  server.noticeList.add(notice);
}

static bool hasMoved() { return !hostSetting("move_to").empty(); }

// Returns the server where the caller can play: this one, or the one to which it has moved. The game learns that one's
// id when it fetches its list of files.
static Ref<ServerDefBean> serverFor(const Caller& caller) {
  auto server = make<ServerDefBean>();
  server->Id = Server::running()->id;
  server->Name = "绒铃纪事";
  const std::string address = hostSetting("public_address");
  server->Host = server->server_url = address.empty() ? caller.host : address;
  server->logic_port = Server::running()->gamePort;
  server->info_port = Server::running()->infoPort;
  if (hasMoved()) {
    const auto place = split(hostSetting("move_to"), ":");
    server->Host = server->server_url = place[0];
    server->logic_port = parseInt(place[1]);
    server->info_port = parseInt(place[2]);
  }
  server->min_version = hostNumber("min_version");  // older games are turned away
  server->max_version = hostNumber("max_version");  // older ones are offered the update
  server->new_version_android_own = server->new_version_ios = hostSetting("update_address");
  server->dynamic_update = 1;  // with 0 the game wouldn't ask for files at its start
  server->isOpenShare = true;
  server->isQQServiceEnable = hostSetting("group_chat") == "on";
  server->qqServiceAvailableMaxVersion = INT32_MAX;
  if (const std::string text = hostSetting("notice"); !text.empty()) addNotice(*server, text);
  return server;
}

static void listServers(Caller& caller, PomServerListRequest&, PomServerListResponse& reply) {
  reply.servers.add(serverFor(caller));
}

// Refuses a game that has loaded other tables than this server's, because it would show wrong prices. A game that has
// loaded them from another server, which was at this address before, would also save the login for that one. Only the
// cover loads tables, so a game that is reconnecting has to log in again.
static void needSameTables(const std::string& tables) {
  need(tables.empty() || tables == Server::running()->tables(),
       {X10102Response::ERROR_OTHER_TABLES, "小镇的内容有更新，请重新登录。"});
}

// ---- registering

static bool isVisitor(const std::string& name) { return name.starts_with("DI#"); }
static bool isOfAService(const std::string& name) { return isMadeByTheGame(name) && !isVisitor(name); }

// A service's name has a password of its own, which its first registration sets. The account's password can't be used:
// the name may be bound to an account that already has one, or gets one later.
static std::string credentialOf(const std::string& serviceName) {
  return "server service " + replaced(checksumOf(serviceName), "/", "_");
}

static bool admitsService(const std::string& name, const std::string& password) {
  if (const auto known = Credentials::get(credentialOf(name))) return known == password;
  return Credentials::put(credentialOf(name), password);
}

static void needSoundNameAndPassword(const X10101Request& request) {
  using Reply = X10101Response;
  const auto needLength = [](const std::string& text, int shortest, int longest, int code) {
    need(length16(text) >= shortest && length16(text) <= longest, code);
  };
  if (isMadeByTheGame(request.phone)) {
    needLength(request.phone, 1, 128, Reply::ERROR_UNREADABLE);
    needLength(request.password, 1, 128, Reply::ERROR_UNREADABLE);
  } else {
    needLength(request.phone, 6, 18, Reply::ERROR_WRONG_NAME);
    needLength(request.password, 6, 18, Reply::ERROR_WRONG_PASSWORD);
  }
  need(std::ranges::none_of(request.phone, [](unsigned char letter) { return letter <= ' '; }),
       Reply::ERROR_UNREADABLE);
}

static void needItsPassword(Caller& caller, const Account& account, const X10101Request& request,
                            const std::string& device) {
  const auto isRight = [&] {
    if (isOfAService(request.phone)) return admitsService(request.phone, request.password);
    return hasPassword(account, request.password);
  };
  need(knowsPassword(caller, account, device, isRight), X10101Response::ERROR_NAME_TAKEN);
}

static Account& openAccount(const X10101Request& request) {
  need(!isOfAService(request.phone) || admitsService(request.phone, request.password),
       X10101Response::ERROR_NAME_TAKEN);
  Account& account = createPlayer(request.phone, newPlayer);
  setPassword(account, request.password);
  std::string& name = account.user().nick_name;
  while (isNameOfAnother(name, account.id)) name = "新" + name;  // another player may have chosen the default name
  deleteIfNeverEntered(account);
  return account;
}

static void needRoomForNewcomers(const Caller& caller) {
  if (caller.isInside) return;
  const Budget accounts = Limits::newAccounts();
  need(accounts.atOnce > 0, "这家服务器暂时不接待新店长。");
  need(spend({"new accounts", caller.address}, accounts), X10101Response::ERROR_TOO_MANY_ACCOUNTS);
}

static void registerPlayer(Caller& caller, X10101Request& request, X10101Response& reply) {
  using Reply = X10101Response;
  needSoundNameAndPassword(request);
  const bool isTyped = !isMadeByTheGame(request.phone);
  if (hasMoved()) return need(!isTyped, "小镇搬到了新的服务器，请重新打开游戏。");  // the login is sent on there
  needSameTables(request.tables);
  const std::string device = request.extraInfo ? request.extraInfo->device_id : "";
  Account* account = playerNamed(request.phone);
  const bool isNew = !account && !request.isReturning;
  // A player who types a name must be told whether it is taken. So each attempt costs as much as a new account, or
  // somebody could try out many names.
  if (isNew || isTyped) needRoomForNewcomers(caller);
  if (account) {
    // A returning visitor only asks whether the account still exists, and then proves the password by logging in.
    if (request.isReturning && isVisitor(request.phone)) return;
    // If nobody has logged in yet, the reply to the registration may have been lost, so it may be repeated.
    need(!isTyped || !hasLoggedIn(*account), Reply::ERROR_NAME_TAKEN);
    needItsPassword(caller, *account, request, device);
  } else {
    need(isNew, Reply::ERROR_GONE);
    if (!caller.isInside) needFreeDisk();
    account = &openAccount(request);
  }
  reply.firstRegister = !hasLoggedIn(*account);
  reply.bean = account->data;
}

// ---- logging in and out

static void needNewEnough(const ServerDefBean& server, const X10102Request& request, X10102Response& reply) {
  reply.latestVersion = std::max(server.max_version, server.min_version);
  reply.upgradeUrl = server.new_version_android_own;
  need(request.versionCode >= server.min_version, X10102Response::ERROR_TOO_OLD);
}

static void needNoMaintenance(X10102Response& reply) {
  reply.codeInfo = hostSetting("maintenance");
  need(reply.codeInfo.empty(), X10102Response::ERROR_MAINTENANCE);
}

// Sends on the games that knew this server before it has moved. `force` says that the other one doesn't answer.
static void needToBeHere(const X10102Request& request) {
  if (!hasMoved()) return;
  need(!request.force, "小镇搬到了新的服务器，但是它没有回应，请稍后再试。");
  refuse(X10102Response::ERROR_OTHER_SERVER);
}

static bool provesPassword(const Account& account, const X10102Request& request) {
  if (!isOfAService(request.account))
    return isProofOfPassword(account, request.password, request.loginTime, request.account);
  const auto password = Credentials::get(credentialOf(request.account));
  return password && request.password == loginProof(*password, request.loginTime);
}

// Checks the login's proof of the password. Each proof is accepted only once, even if the login is refused after that,
// so that it is useless to whoever intercepts it.
static Account& needProof(Caller& caller, const X10102Request& request) {
  Account* account = playerNamed(request.account);
  if (!account) countUnknownName(caller, request.account);
  need(account, X10102Response::ERROR_WRONG_PASSWORD);
  const auto isNewProof = [&] {
    if (!provesPassword(*account, request)) return false;
    return caller.isInside || firstTimeForGood({"proof", account->id, request.loginTime});
  };
  need(knowsPassword(caller, *account, request.idfv, isNewProof), X10102Response::ERROR_WRONG_PASSWORD);
  return *account;
}

static const std::string kBegan = "began";  // name of a note: time of the latest login that was no reconnection

// Whether this game logged in last. The device alone doesn't tell: if the game's folder was copied, both copies have
// the same one. The last login is 0 from games that don't send it.
static bool isLatestLogin(const Account& account, const X10102Request& request) {
  return playedLastOn(account, request.idfv) && (!request.lastLogin || request.lastLogin >= account.note(kBegan));
}

// Only the game that logged in last may reconnect. After a login on another device the first game's state is stale, so
// it has to log in again. The same holds for a game whose last login the server doesn't know, because a backup was
// restored or the clock was corrected.
static void beginOrGoOn(Caller& caller, Account& account, const X10102Request& request) {
  if (request.reLogin) {
    caller.hasLoggedInElsewhere = !isLatestLogin(account, request);
    need(!caller.hasLoggedInElsewhere, Response::ERROR_NEED_RELOGIN);
    need(request.lastLogin <= account.data->loginTime, "服务器的记录有变动，请重新登录。");
    account.notes[kBegan] = std::min(account.note(kBegan), Clock::now());  // the clock may have been set back a little
    return;
  }
  account.notes[kBegan] = Clock::now();
  rememberDevice(account, request.idfv);
  forgetReplies(account.id);  // a new start begins to number its requests again
  runSteps(Moment::entered, account);
}

// Sets the time by which the game names this login when it reconnects. If this reply gets lost, the game names the
// login before it. So a reconnection never lowers the time, even if the clock was set back meanwhile.
static void noteLogin(GameData& data, bool isReconnection) {
  data.loginTime = isReconnection ? std::max(data.loginTime, Clock::now()) : Clock::now();
}

static void needNoBan(const Account& account, X10102Response& reply) {
  reply.blockReason = reasonOfBan(account.id);
  need(reply.blockReason.empty(), X10102Response::ERROR_BANNED);
}

static void fillInSwitches(X10102Response& reply) {
  reply.startUserId = 100'000;
  reply.enableAds = true;
  reply.minShowAdsVipExp = 1'000'000;
  reply.expMultiRate = 1;
  reply.hiddenQRCode = true;  // there is no page that the code could lead to
  reply.needDeleteUserMod = true;
}

static void nameBannedPlayers(X10102Response& reply) {
  for (const int id : bannedPlayers()) {
    reply.serverParamName.add(ChatRules::banOf(id));
    reply.serverParamValue.add("true");
  }
}

static void logIn(Caller& caller, X10102Request& request, X10102Response& reply) {
  reply.login_server = serverFor(caller);
  needNewEnough(*reply.login_server, request, reply);
  needNoMaintenance(reply);
  needToBeHere(request);
  Account& account = needProof(caller, request);
  needNoBan(account, reply);
  const bool lacksCertification = !certifyAtLogin(account, reply);
  // Only the login screen can show the reason.
  need(!lacksCertification || !request.reLogin, Response::ERROR_NO_PERMISSION);
  beginOrGoOn(caller, account, request);
  needSameTables(request.tables);
  caller.userId = account.id;
  caller.lacksCertification = lacksCertification;
  account.notes[kCameThroughService] = isOfAService(request.account);
  noteAddress(account, caller.address);
  UserData& user = account.user();
  user.timeZone = townZone;
  if (request.reLogin) countSilenceAsAbsence(account);  // ignores a short silence, when only the link was lost
  user.last_logout_time = request.reLogin ? Clock::now() : takeStartOfAbsence(account);
  user.last_login_time = Clock::now();
  noteLogin(*account.data, request.reLogin);
  reply.bean = account.data;
  reply.regTime = account.note("registered");
  fillInSwitches(reply);
  nameBannedPlayers(reply);
  runLoginSteps(account, reply);
}

// Returns the number of the oldest request whose reply the game may still lack; a guess for games that don't send it.
// In a busy restaurant a game sends 180 requests before it notices that its link is dead, so 300 are enough.
static int firstUnanswered(const GetServerTimeRequest& beat) {
  constexpr int mostPending = 300;
  return beat.firstUnanswered > 0 ? beat.firstUnanswered : beat.msgId - mostPending;
}

static void heartbeat(Caller& caller, GetServerTimeRequest& request, GetServerTimeResponse& reply) {
  reply.serverTime = Clock::now();
  if (!caller.userId) return;
  Account& account = *player(caller.userId);
  forgetReplies(account.id, firstUnanswered(request));
  confirmSales(account);
  reply.dayNum = lastDayOf(account);
  reply.wheelItems = account.data->wheesItem;
  reply.dailyEvent = account.data->dailyEvent;
}

static const Answers logins = {
    serve(listServers),
    serve(registerPlayer),
    serveWithoutKeeping(logIn),
    serveWithoutKeeping(heartbeat),
    serve([](Caller& caller, LogoutRequest&, LogoutResponse&) { caller.userId = 0; }),
    when(Moment::left, [](Account& account) { account.user().last_logout_time = Clock::now(); }),
};

}  // namespace game::server
