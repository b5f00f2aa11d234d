#include "server/server.h"

#include <algorithm>
#include <unordered_map>

#include "engine/core/log.h"
#include "engine/scene/scene.h"
#include "net/http_get.h"
#include "net/message_process.h"
#include "net/tcp_client.h"
#include "protocol/account.h"
#include "server/answers.h"

namespace game::server {

// ---- what is answered

static std::unordered_map<int, Answer>& allAnswers() {
  static auto* answers = new std::unordered_map<int, Answer>;  // files register theirs before main()
  return *answers;
}
void addAnswer(int number, Answer answer) { allAnswers()[number] = std::move(answer); }
const Answer* answerFor(int number) {
  const auto found = allAnswers().find(number);
  return found == allAnswers().end() ? nullptr : &found->second;
}

// ---- who is here

static Server* current = nullptr;
Server* Server::running() { return current; }

Server::Server(const std::string& folder) : store(folder), resources(folder + "resources/") { current = this; }
Server::~Server() {
  if (current == this) current = nullptr;
}

void Server::accept(std::unique_ptr<Link> link, const std::string& host) {
  sessions_.push_back(std::make_shared<Session>(Session{std::move(link), host}));
}

void Server::dropEveryone() { sessions_.clear(); }

void Server::logIn(Session& session, Account& account) {
  for (const auto& other : sessions_) {
    if (other->account != &account || other.get() == &session) continue;
    other->account = nullptr;
    auto farewell = make<PlayerOfflineResponse>();
    send(other, farewell);
  }
  session.account = &account;
}

void Server::push(Account& account, const Ref<Response>& message) {
  for (const auto& session : sessions_)
    if (session->account == &account) send(session, message);
}

// ---- messages

void Server::step() {
  current = this;
  const auto present = sessions_;  // answering may change them
  for (const auto& session : present) {
    bool left = false;
    for (Link::Event& event : session->link->events()) {
      if (event.kind == Link::Event::message) guarded("answer", [&] { answer(session, event.text); });
      left = left || event.isEnd();
    }
    if (left) std::erase(sessions_, session);
  }
  const auto due = std::partition(late_.begin(), late_.end(), [](const Late& one) { return one.time > Clock::now(); });
  for (auto one = due; one != late_.end(); ++one)
    if (const auto session = one->session.lock()) session->link->send(std::move(one->message));
  late_.erase(due, late_.end());
}

static void showPurse(Response& reply, const Account* account) {
  constexpr int unchanged = -1;
  reply.gd_coins_pro = account ? account->user().coinsPro : unchanged;
  reply.gd_crystals = account ? int(account->user().reward_crystals) : unchanged;
  reply.gd_bought_crystals = account ? int(account->user().bought_crystals) : unchanged;
  reply.gd_friendship = account ? int(account->user().friendship) : unchanged;
  reply.gd_exp2 = account ? account->user().exp2 : 0;
}

void Server::answer(const std::shared_ptr<Session>& session, const std::string& message) {
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(message));
  const Ref<Request> request = MessageProcess::arrayToRequest(stream);
  if (!request) fail("no request has the number " + std::to_string(fromBigEndian<int>(message.data())));
  if (request->msgType == cutAt) {
    cutAt = 0;
    return void(std::erase(sessions_, session));
  }
  const Ref<Response> reply = MessageProcess::responseFor(request->msgType);
  if (!reply) fail(std::string(classOf(*request).name) + " has no reply");
  reply->msgId = request->msgId;
  reply->code = Response::SUCCESS;

  const Answer* answer = answerFor(request->msgType);
  if (!answer || refusals > 0) {
    refusals = std::max(refusals - 1, 0);
    reply->code = Response::ERROR_NOT_AVAILABLE;
    if (!answer) Log::write(Log::normal, std::string("server: no answer yet for ") + classOf(*request).name);
  } else if (answer->needsPlayer && !session->account) {
    reply->code = Response::ERROR_NEED_RELOGIN;
  } else if (!guarded(classOf(*request).name, [&] { answer->call(*session, *request, *reply); })) {
    if (session->account) store.restore(*session->account);
    reply->code = Response::ERROR_UNKNOWN;
  }
  showPurse(*reply, session->account);
  if (session->account) store.save(*session->account);
  send(session, reply);
}

void Server::send(const std::shared_ptr<Session>& session, const Ref<Response>& reply) {
  if (!reply->msgType) reply->msgType = MessageProcess::numberOf(*reply);
  if (lost > 0 && lost--) return;
  late_.push_back({Clock::now() + delay, session, MessageProcess::toBytes(reply)});
}

// ---- its status

std::optional<std::string> Server::page(const std::string& address) const {
  if (!address.ends_with("/info")) return std::nullopt;
  return "online=" + std::to_string(online()) + ";limit=500;";
}

// ---- inside the game

static std::shared_ptr<Weather>& weather() {
  static std::shared_ptr<Weather> newest;
  return newest;
}
std::shared_ptr<Weather> weatherInside() { return weather(); }

Server& runInside(const std::string& folder) {
  static auto* server = new Server(folder);
  PellixSyncTcpClient::linkInside = [](const std::string&, int) {
    LinkPair link = makeMemoryLink();
    weather() = link.weather;
    server->accept(std::move(link.server));
    return std::move(link.client);
  };
  pageInside = [](const std::string& address) { return server->page(address); };
  Loop::at(Loop::input, [] { server->step(); });
  return *server;
}

}  // namespace game::server
