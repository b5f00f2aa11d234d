// From the list of servers to the heartbeat of a player in his restaurant.
#include "engine/host/settings.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/activity.h"
#include "protocol/account.h"
#include "protocol/user.h"
#include "server/answers.h"
#include "server/server.h"
#include "server/town/new_player.h"

namespace game::server {

static Ref<ServerDefBean> ourselves(const Caller& caller) {
  auto server = make<ServerDefBean>();
  server->Name = "绒铃纪事";
  server->Host = server->server_url = caller.host;
  server->logic_port = Server::running()->gamePort;
  server->info_port = Server::running()->infoPort;
  server->min_version = numberSetting("min_version", 0);  // older games are turned away
  server->max_version = numberSetting("max_version", 0);  // older ones are offered the update
  server->new_version_android_own = setting("update_address");
  return server;
}

static void listServers(Caller& caller, PomServerListRequest&, PomServerListResponse& reply) {
  reply.servers.add(ourselves(caller));
}

// ---- registering

// Names of device and service accounts are made by the game itself: it registers them at every login.
static bool isMadeByTheGame(const std::string& name) { return name.find('#') != std::string::npos; }

static void needSoundNameAndPassword(const X10101Request& request) {
  constexpr int unreadable = 102, wrongName = 104, wrongPassword = 105;
  const auto needLength = [](const std::string& text, int shortest, int longest, int code) {
    need(length16(text) >= shortest && length16(text) <= longest, code);
  };
  if (isMadeByTheGame(request.phone)) {
    needLength(request.phone, 1, 128, unreadable);
    needLength(request.password, 1, 128, unreadable);
  } else {
    needLength(request.phone, 6, 18, wrongName);
    needLength(request.password, 6, 18, wrongPassword);
  }
  need(std::ranges::none_of(request.phone, [](unsigned char letter) { return letter <= ' '; }), unreadable);
}

static void registerPlayer(Caller& caller, X10101Request& request, X10101Response& reply) {
  constexpr int nameTaken = 100;
  needSoundNameAndPassword(request);
  Account* account = playerNamed(request.phone);
  if (!account) {
    account = &createPlayer(request.phone, newPlayer);
    setPassword(*account, request.password);
    reply.firstRegister = true;
  } else if (!isMadeByTheGame(request.phone)) {
    refuse(nameTaken);
  } else if (!hasPassword(*account, request.password)) {
    ++caller.wrongPasswords;
    refuse(nameTaken);
  }
  reply.bean = account->data;
}

// ---- coming and going

static void needNewEnough(const ServerDefBean& server, const X10102Request& request, X10102Response& reply) {
  constexpr int tooOld = 103;
  reply.latestVersion = std::max(server.max_version, server.min_version);
  reply.upgradeUrl = server.new_version_android_own;
  need(request.versionCode >= server.min_version, tooOld);
}

// A proof counts once, so that whoever overhears it has nothing.
static Account& needProof(Caller& caller, const X10102Request& request) {
  constexpr int wrong = 100;
  Account* account = playerNamed(request.account);
  const bool isProven = account && isProofOfPassword(*account, request.password, request.loginTime) &&
                        (caller.isInside || firstTime({"proof", account->id, request.loginTime}));
  caller.wrongPasswords = isProven ? 0 : caller.wrongPasswords + 1;
  need(isProven, wrong);
  return *account;
}

static void logIn(Caller& caller, X10102Request& request, X10102Response& reply) {
  reply.login_server = ourselves(caller);
  needNewEnough(*reply.login_server, request, reply);
  Account& account = needProof(caller, request);
  caller.userId = account.id;
  UserData& user = account.user();
  user.timeZone = kTownZone;
  user.last_logout_time = std::max(user.last_logout_time, account.lastSeen());  // the server may not have seen him go
  if (request.reLogin) user.last_logout_time = Clock::now();  // only his link was away: the game went on
  user.last_login_time = account.data->loginTime = Clock::now();
  reply.bean = account.data;
  reply.regTime = account.note("registered");
  reply.expMultiRate = 1;
  runLoginSteps(account, reply);
}

static void heartbeat(Caller& caller, GetServerTimeRequest&, GetServerTimeResponse& reply) {
  reply.serverTime = Clock::now();
  if (!caller.userId) return;
  const Account& account = *player(caller.userId);
  reply.dayNum = lastDayOf(account);
  reply.wheelItems = account.data->wheesItem;
  reply.dailyEvent = account.data->dailyEvent;
}

static const Answers logins = {
    serve(listServers),
    serve(registerPlayer),
    serve(logIn),
    serve(heartbeat),
    serve([](Caller& caller, LogoutRequest&, LogoutResponse&) { caller.userId = 0; }),
    when(Moment::left, [](Account& account) { account.user().last_logout_time = Clock::now(); }),
};

}  // namespace game::server
