// From the list of servers to the heartbeat of a player in his restaurant.
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "model/beans/activity.h"
#include "model/beans/chat.h"
#include "model/beans/user.h"
#include "protocol/account.h"
#include "protocol/user.h"
#include "server/answers.h"
#include "server/new_player.h"

namespace game::server {

static Ref<ServerDefBean> ourselves(const Session& session) {
  auto server = make<ServerDefBean>();
  server->Name = "绒铃纪事";
  server->Host = server->server_url = session.host;
  server->logic_port = Server::running()->gamePort;
  server->info_port = Server::running()->infoPort;
  server->min_version = parseInt(setting("min_version", "0"));  // older games are turned away
  server->max_version = parseInt(setting("max_version", "0"));  // older ones are offered the update
  server->new_version_android_own = setting("update_address");
  return server;
}

static void listServers(Session& session, PomServerListRequest&, PomServerListResponse& reply) {
  reply.servers.add(ourselves(session));
}

// Names of device and service accounts are made by the game itself: it registers them at every login.
static bool isMadeByTheGame(const std::string& name) { return name.find('#') != std::string::npos; }

static void registerPlayer(Session&, X10101Request& request, X10101Response& reply) {
  constexpr int nameTaken = 100, unreadable = 102;
  if (request.phone.empty() || request.password.empty()) return refuse(reply, unreadable);
  Store& store = Server::running()->store;
  Account* account = store.find(request.phone);
  const bool hisOwn = account && isMadeByTheGame(request.phone) && store.hasPassword(*account, request.password);
  if (account && !hisOwn) return refuse(reply, nameTaken);
  reply.firstRegister = !account;
  if (!account) account = store.create(request.phone, request.password, newPlayer);
  reply.bean = account->data;
}

static int dayNumber(const Account& account) {
  constexpr int64_t hour = 3'600'000;
  return int((Clock::now() + account.user().timeZone * hour) / (24 * hour));
}

static void logIn(Session& session, X10102Request& request, X10102Response& reply) {
  constexpr int wrong = 100;
  Server& server = *Server::running();
  Account* account = server.store.find(request.account);
  if (!account || !server.store.knows(*account, request.password, request.loginTime)) return refuse(reply, wrong);
  server.logIn(session, *account);
  account->user().timeZone = request.timeZone;
  account->user().last_login_time = account->data->loginTime = Clock::now();
  reply.bean = account->data;
  reply.regTime = account->notes["registered"];
  reply.expMultiRate = 1;
  reply.login_server = ourselves(session);
}

static void heartbeat(Session& session, GetServerTimeRequest&, GetServerTimeResponse& reply) {
  reply.serverTime = Clock::now();
  if (!session.account) return;
  reply.dayNum = dayNumber(*session.account);
  reply.wheelItems = session.account->data->wheesItem;
  reply.dailyEvent = session.account->data->dailyEvent;
}

static void logOut(Account& account, LogoutRequest&, LogoutResponse&) {
  account.user().last_logout_time = Clock::now();
}

static const Answers logins = {
    serve(listServers), serve(registerPlayer), serve(logIn), serve(heartbeat), serve(logOut),
};

}  // namespace game::server
