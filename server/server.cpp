#include "server/server.h"

#include <algorithm>
#include <random>

#include "common/installation.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/values/numbers.h"
#include "model/beans/people/user.h"
#include "net/http_get.h"
#include "net/message_process.h"
#include "net/tcp_client.h"
#include "server/answers.h"
#include "server/core/clock_correction.h"
#include "server/core/disk.h"
#include "server/core/replies.h"
#include "server/core/transaction.h"
#include "server/service/absence.h"
#include "server/settings.h"
#include "server/weather.h"
#include "wire/wire_format.h"

namespace game::server {

// ---- the list of answers

static std::multimap<int, Answer>& allAnswers() {
  static std::multimap<int, Answer> answers;  // each file adds its own before main()
  return answers;
}

Registered addAnswer(int number, Answer answer) {
  allAnswers().emplace(number, std::move(answer));
  return {};
}

const Answer* answerFor(int number) {
  const auto found = allAnswers().find(number);
  return found == allAnswers().end() ? nullptr : &found->second;
}

// ---- starting and stopping

static Server* runningServer = nullptr;
Server* Server::running() { return runningServer; }

Server::Server(const std::string& folder) : folder(folder), store(folder), published(folder) {
  for (const auto& [number, answer] : allAnswers())
    if (allAnswers().count(number) > 1)
      fail(std::string("two functions reply with a ") + classOf(*MessageProcess::responseFor(number)).name);
  takeId();
  transact(renewProfileLists);
  foundTown(*this);
}

// The id is kept with the accounts. It is also written into a file, where the game that uses this folder finds it.
void Server::takeId() {
  transact([this] {
    const Key key{"the server's id"};
    std::random_device chance;
    if (!counted(key)) countUp(key, std::uniform_int_distribution(2, INT32_MAX)(chance));
    id = int(counted(key));
  });
  Files::writePrivate(folder + PellixStatic::serverIdFile, std::to_string(id));
}

Server::~Server() {
  connections.dropEveryone();
  if (runningServer == this) runningServer = nullptr;
}

void Server::step() {
  if (std::exchange(mustDropEveryone_, false)) connections.dropEveryone();
  connections.step();
  backgroundWork_.use(*this);
  sendPushes();
  store.forgetUnused();
  store.file.emptyLongLog();
}

void Server::transact(const std::function<void()>& work) {
  runningServer = this;
  mustDropEveryone_ |= correctSavedTimes(store);
  Transaction transaction(store);
  transaction.atCommit([&] {
    if (transaction.hasBooked()) noteClock();
  });
  work();
  transaction.commit();
  for (auto& push : transaction.pushes) pushes_.emplace_back(push.userId, std::move(push.message));
}

void Server::change(int userId, const std::function<void(Account&)>& work) {
  transact([&] {
    Account* account = player(userId);
    if (!account) fail("there is no player " + std::to_string(userId));
    work(*account);
  });
}

std::string Server::tables() { return std::to_string(id) + " " + published.tables(); }

std::optional<std::string> Server::page(const std::string& address) const {
  // Inside the game this is called for every address, also for those of other weather services.
  const bool isOurs =
      address.starts_with("GET /") || address.find(":" + std::to_string(infoPort) + "/") != address.npos;
  if (isOurs && address.find("/data/2.5/weather?") != address.npos) return weatherReport(Clock::now());
  // After a move no game may take this server for the new one, whose page may be at the same port.
  if (!address.ends_with("/info") || !hostSetting("move_to").empty()) return std::nullopt;
  return "online=" + std::to_string(connections.online()) + ";limit=500;";
}

// ---- one request

// Returns why the request is refused without calling its answer. None if the answer decides.
std::optional<Reason> Server::refusalOf(const Caller& caller, const Request& request) {
  const int number = request.msgType;
  if (const auto ordered = refusals_.lower_bound(number); ordered != refusals_.end() && ordered->first == number)
    return Reason(refusals_.extract(ordered).mapped(), "测试中的拒绝");
  if (const Answer* answer = answerFor(number)) {
    if (answer->needsPlayer && !caller.userId) return Response::ERROR_NEED_RELOGIN;
    if (answer->needsPlayer && caller.lacksCertification) return Response::ERROR_NO_PERMISSION;
    return std::nullopt;
  }
  if (std::ranges::count(unanswered_, number) == 0) {
    unanswered_.push_back(number);
    Log::write(Log::warning, std::string("server: nothing answers ") + classOf(request).name);
  }
  return Response::ERROR_NOT_AVAILABLE;
}

static void fillInMoney(Response& reply, const Account* account) {
  constexpr int unknown = -1;
  reply.gd_coins_pro = account ? account->user().coinsPro : unknown;
  reply.gd_crystals = account ? account->user().reward_crystals : unknown;
  reply.gd_bought_crystals = account ? account->user().bought_crystals : unknown;
  reply.gd_friendship = account ? account->user().friendship : unknown;
  reply.gd_exp2 = account ? account->user().exp2 : 0;
}

static Ref<Response> blankReply(const Request& request, const Reason& why) {
  const Ref<Response> reply = MessageProcess::responseFor(request.msgType);
  reply->msgId = request.msgId;
  reply->code = why.code;
  reply->codeInfo = why.words;
  // The game takes this as the start of what the request has begun, even if the reply arrives late.
  reply->cms = Clock::now();
  fillInMoney(*reply, nullptr);
  return reply;
}

static const char* textFor(const std::exception& failure) {
  if (dynamic_cast<const DiskIsFull*>(&failure)) return "服务器的硬盘满了，什么都记不下来。请告诉开服的朋友。";
  return "服务器出了点问题，请稍后再试。";
}

std::string Server::replyTo(Caller& caller, Request& request, bool isReadable) {
  const auto refusal = isReadable ? refusalOf(caller, request) : Reason(Response::ERROR_WRONG_PARAM);
  if (refusal) return MessageProcess::toBytes(blankReply(request, *refusal));
  const Answer& answer = *answerFor(request.msgType);
  if (answer.isKept && caller.userId)
    if (auto given = keptReply(store.file, caller.userId, request.msgId)) return *std::move(given);
  const int before = caller.userId;
  const std::string name = classOf(request).name;
  Ref<Response> reply = blankReply(request, Response::SUCCESS);
  try {
    return carryOut(answer, caller, request, *reply);
  } catch (const Refusal& refused) {  // keeps what the answer has written: some refusals explain themselves
    if (caller.isInside) Log::write(Log::normal, "server: " + name + " " + refused.what());
    reply->code = refused.code;
    if (!refused.words.empty()) reply->codeInfo = refused.words;
  } catch (const Postponed&) {
    throw;
  } catch (const std::exception& failure) {
    report(name, failure);
    reply = blankReply(request, {Response::ERROR_UNKNOWN, textFor(failure)});
  }
  caller.userId = before;
  return MessageProcess::toBytes(reply);
}

// The reply is encoded before the commit. So if it can't be sent, the request changes nothing.
std::string Server::carryOut(const Answer& answer, Caller& caller, Request& request, Response& reply) {
  std::string message;
  const int before = caller.userId;
  transact([&] {
    if (Account* account = caller.userId ? player(caller.userId) : nullptr) countSilenceAsAbsence(*account);
    if (sameLuck) Random::seed(uint64_t(request.msgType));
    answer.call(caller, request, reply);
    Account* account = caller.userId ? player(caller.userId) : nullptr;
    if (account && Clock::now() - account->lastSeen() >= kMinute) account->notes["seen"] = Clock::now();
    fillInMoney(reply, account);
    message = MessageProcess::toBytes(Ref<Response>(&reply));
    if (answer.isKept && account && account->id == before)
      Transaction::current().atCommit([&, account] { keepReply(*account, request.msgId, message); });
  });
  return message;
}

// ---- pushes

std::string pushBytes(const Ref<Response>& push) {
  push->msgType = MessageProcess::numberOf(*push);
  if (push->code == Response::UNCERTAIN) push->code = Response::SUCCESS;
  fillInMoney(*push, nullptr);
  return MessageProcess::toBytes(push);
}

// If a player has just got the same push, it waits for some seconds. However often it is repeated meanwhile, it is sent
// only once.
void Server::sendPushes() {
  constexpr Budget sameNews{.atOnce = 1, .refill = 5 * kSecond};
  for (auto& push : std::exchange(pushes_, {})) {
    const auto& [userId, message] = push;
    const bool isForOne = userId != Transaction::Push::everybody;
    if (isForOne && !connections.isOnline(userId)) continue;
    if (isForOne && !budgets.spend({"news", userId, message}, sameNews)) {
      if (std::ranges::count(pushes_, push) == 0) pushes_.push_back(std::move(push));
      continue;
    }
    connections.sendPush(userId, message);
  }
}

// ---- for tests

Ref<GameData> Server::dataOf(int userId) {
  Ref<GameData> data;
  change(userId, [&](Account& account) { data = copyOf(*account.data); });
  return data;
}

// Both messages are encoded and decoded, so that the test shares no record with the server.
Ref<Response> Server::answerAs(int userId, const Ref<Request>& request) {
  JavaReader stream;
  stream.setBinaryReader(std::make_unique<ByteSource>(MessageProcess::toBytes(request)));
  const Ref<Request> asked = MessageProcess::arrayToRequest(stream);
  Caller caller{.host = "127.0.0.1", .userId = userId, .isInside = true};
  stream.setBinaryReader(std::make_unique<ByteSource>(replyTo(caller, *asked)));
  return MessageProcess::arrayToResponse(stream);
}

// ---- inside the game

static std::shared_ptr<NetworkFaults>& newestFaults() {
  static std::shared_ptr<NetworkFaults> newest;
  return newest;
}
std::shared_ptr<NetworkFaults> faultsOfNewestLink() { return newestFaults(); }

Server& runInside(const std::string& folder) {
  static auto* server = new Server(folder);
  PellixSyncTcpClient::linkInside = [](const std::string&, int) {
    LinkPair link = makeMemoryLink();
    newestFaults() = link.faults;
    server->connections.accept(std::move(link.server), {.host = "127.0.0.1", .isInside = true});
    return std::move(link.client);
  };
  findLocalPage = [](const std::string& address) { return server->page(address); };
  Loop::at(Loop::input, [] { server->step(); });
  return *server;
}

}  // namespace game::server
