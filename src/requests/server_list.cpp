// The list of servers: where it comes from, which of the servers can be reached, and which one is best.
#include "api/account.h"
#include "api/connection.h"
#include "api/feedback.h"
#include "common/installation.h"
#include "common/logger.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "net/http_get.h"
#include "protocol/servers.h"
#include "requests/client_helper.h"
#include "text/names/general.h"

namespace game {

static std::string placeOf(const ServerDefBean& server) {
  return server.Name + "\t[" + server.getServerUrl(ClientHelper::shouldUseUrl()) + ":" +
         std::to_string(server.logic_port) + "]";
}

template <class ListRequest>
static Ref<ListRequest> listRequest(const NettyCallback& callback) {
  auto request = make<ListRequest>();
  request->msgId = callback.callbackId;
  request->version = NetSender::getVersionCode();
  request->source = NetSender::getUserSource();
  return request;
}

bool ClientHelper::shouldUseUrl() {
#ifdef __APPLE__
  return true;
#else
  return false;
#endif
}

bool ClientHelper::isServerReady() {
  if (!serverList.empty()) return true;
  constexpr double pause = 3;
  // Number of requests for the list without a reply, after which the other server is tried. A server can accept
  // connections although it can't reply.
  constexpr int patience = 3;
  if (pendingStatusPages_ > 0 || (askedForList_ && Clock::time() - *askedForList_ <= pause)) return false;
  askedForList_ = Clock::time();
  if (linkTarget_ == LinkTarget::toList && tcpClient.isConnecting()) return false;
  const bool isSilent = unansweredListRequests_ >= patience;
  if (linkTarget_ == LinkTarget::toList && tcpClient.Connected() && !isSilent) {
    sendRequestServer();
    return false;
  }
  if (isSilent) reportNoServer();
  initLinkLogin();
  return false;
}

void ClientHelper::initLinkLogin() {
  linkLoginTimes_ = !linkLoginTimes_;
  unansweredListRequests_ = 0;
  listHost_ = linkLoginTimes_ ? PellixStatic::ServserHost : PellixStatic::backupServerHost;
  connect(listHost_, linkLoginTimes_ ? PellixStatic::ServerPort : PellixStatic::backupServerPort);
  linkTarget_ = LinkTarget::toList;
}

void ClientHelper::reportNoServer() const {
  const bool isOnePlace = PellixStatic::ServserHost == PellixStatic::backupServerHost;
  if (!linkLoginTimes_ || isOnePlace) UIHelp::showToast(textOf(GeneralText::noServer));
}

void ClientHelper::sendRequestServer() {
  ++unansweredListRequests_;
  const auto callback = NettyCallback::create([this](const Ref<Response>& response) {
    if (linkTarget_ == LinkTarget::toList)
      takeList(response.as<PomServerListResponse>()->servers);  // otherwise it comes too late
  });
  sendGetServerMessage(listRequest<PomServerListRequest>(*callback), callback);
}

void ClientHelper::takeList(const List<Ref<ServerDefBean>>& servers) {
  Logger::LogNet("获取服务器列表  消息返回");
  unansweredListRequests_ = 0;
  if (servers.empty()) return Logger::LogNet("该地区没有可用的服务器");  // requested again over this connection
  setServers(servers);
  closeLink(CLOSE_LIST_IS_HERE);
}

void ClientHelper::setServers(const List<Ref<ServerDefBean>>& servers) {
  if (!serverList.empty()) return;
  for (const auto& server : servers) Logger::LogNet("可用服务器：" + placeOf(*server));
  Logger::LogNet("----------------------------------------");
  pendingStatusPages_ += servers.size();
  for (const auto& server : servers) probe(server, 3);
}

static Ref<ServerDefBean> movedTo(const std::string& host, const ServerDefBean& server) {
  const auto moved = make<ServerDefBean>(server);
  moved->Host = moved->server_url = host;
  return moved;
}

// Adds a listed server to `serverList` if it can be reached. A server behind a router only knows its address in the
// local network. From outside it may be found at the address that has sent the list, so the second try goes there.
void ClientHelper::probe(const Ref<ServerDefBean>& listed, int triesLeft) {
  const bool turnsToListHost = triesLeft == 2 && serverList.empty() && !listHost_.empty();
  const Ref<ServerDefBean> server = turnsToListHost ? movedTo(listHost_, *listed) : listed;
  pingIp(server, [=, this](bool isReachable) {
    if (!isReachable) Logger::LogNet("ping exception ");
    if (!isReachable && triesLeft > 1) return probe(listed, triesLeft - 1);
    if (isReachable) serverList.add(server);
    if (--pendingStatusPages_ == 0 && serverList.empty())
      UIHelp::showToast(filled("服务器“{0}”没有回应，请稍后再试。", listed->Name));
  });
}

// The page reads "online=3;limit=500;".
static void takeStatus(ServerDefBean& server, const Page& page) {
  for (const std::string& part : split(page.text, ";")) {
    const auto pair = split(part, "=");
    if (pair.size() == 2 && pair[0] == "online") server.onlines = parseInt(pair[1]);
    if (pair.size() == 2 && pair[0] == "limit") server.limit = parseInt(pair[1]);
  }
  server.ping = page.time;
  Logger::LogNet("HTTP测试，连接服务器" + placeOf(server) + "成功：" + page.text +
                 "ping=" + std::to_string(server.ping) + ";");
}

std::string ClientHelper::pagesOf(const Ref<ServerDefBean>& server) {
  const std::string host = server->getServerUrl(shouldUseUrl());
  return (host.starts_with("http") ? host : "http://" + host) + ":" + std::to_string(server->info_port);
}

void ClientHelper::pingIp(const Ref<ServerDefBean>& server, std::function<void(bool isReachable)> done) {
  const std::string address = pagesOf(server) + "/info";
  callWithoutProxy(pagesOf(server) + "/");  // because the game's own connection doesn't use one, either
  Logger::LogNet("尝试连接" + address);
  httpGet(address, [=](const std::optional<Page>& page) {
    done(page && guarded(address, [&] { takeStatus(*server, *page); }));
  });
}

Ref<ServerDefBean> ClientHelper::getBestServer() {
  if (bestServer) return bestServer;
  int quickest = INT32_MAX;
  for (const auto& server : serverList) quickest = std::min(quickest, server->ping);
  if (quickest >= 12'000) return nullptr;
  Ref<ServerDefBean> best;
  int bestExcess = 0;
  // Servers with room for the player come first, then those with the fewest players over the limit, in steps of ten.
  // Among equals the quickest is chosen.
  for (const auto& server : serverList) {
    const int64_t over = int64_t(server->onlines) - server->limit;
    const int excess = over < 0 ? 0 : int(over / 10 + 1);
    const bool better = !best || excess < bestExcess || (excess == bestExcess && server->ping < best->ping);
    if (!better) continue;
    best = server;
    bestExcess = excess;
  }
  Logger::LogNet("best server=" + best->Host);
  return bestServer = best;
}

void ClientHelper::removeServer(const Ref<ServerDefBean>& server) {
  if (serverList.size() > 1) serverList.remove(server);
  bestServer = lastConnectServer = nullptr;
}

// ---- for testers

void ClientHelper::sendRequestAllTestServer(std::function<void(const List<Ref<ServerDefBean>>&)> callObj) {
  const auto callback = NettyCallback::create([callObj](const Ref<Response>& response) {
    const auto servers = response.as<PomAllServerListResponse>()->servers;
    if (!servers.empty()) return callObj(servers);
    UIHelp::showToast("没有获取到服务器列表。");
  });
  sendGetServerMessage(listRequest<PomAllServerListRequest>(*callback), callback);
}

void ClientHelper::testConnection() {
  sendRequestAllTestServer([this](const List<Ref<ServerDefBean>>& servers) {
    for (const auto& server : servers) {
      if (!server->Name.ends_with("N10")) continue;
      setServers(servers);
      bestServer = server;
      closeLink(CLOSE_LIST_IS_HERE);
      Cover::serverChosen();
      return;
    }
  });
}

}  // namespace game
