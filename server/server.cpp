#include "server/server.h"

#include <algorithm>
#include <random>

#include "common/installation.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/values/numbers.h"
#include "model/beans/people/user.h"
#include "net/frame.h"
#include "net/http_get.h"
#include "net/message_process.h"
#include "net/tcp_client.h"
#include "protocol/pushes.h"
#include "server/answers.h"
#include "server/core/clock_correction.h"
#include "server/core/disk.h"
#include "server/core/limits.h"
#include "server/core/replies.h"
#include "server/core/transaction.h"
#include "server/service/absence.h"
#include "server/weather.h"
#include "wire/wire_format.h"

namespace game::server {

// One connection.
struct Session : Caller {
  struct Leaving {
    int64_t time;
    std::string message;
  };
  std::unique_ptr<Link> link;
  std::deque<Link::Event> waiting;
  std::deque<Leaving> leaving;
  int64_t loggedOutSince = Clock::now(), lastMessageAt = Clock::now();
  int64_t lastTurn = 0;        // number of the last turn in which it was served
  size_t bytesHeldByPeer = 0;  // bytes that stay here until the peer reads them or sends the rest
  size_t sent = 0;             // bytes in this step
  int64_t putOffUntil = 0;     // when the first waiting request is tried again; 0 for at once
  int brokenRequests = 0;
  bool ended = false;
};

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
  dropEveryone();
  if (runningServer == this) runningServer = nullptr;
}

void Server::step() {
  for (const auto& session : sessions_) guarded("server", [&] { read(*session); });
  takeTurns();
  limitMemory();
  for (const auto& session : sessions_) guarded("server", [&] { lookAfter(*session); });
  removeEnded();
  backgroundWork_.use(*this);
  sendPushes();
  store.forgetUnused();
  store.file.emptyLongLog();
}

void Server::transact(const std::function<void()>& work) {
  runningServer = this;
  correctSavedTimes(store);
  Transaction transaction(store);
  transaction.atCommit([&] {
    if (transaction.hasBooked()) noteClock();
  });
  work();
  transaction.commit();
  for (auto& push : transaction.pushes) pushes_.emplace_back(push.userId, std::move(push.message));
}

// ---- connections

void Server::accept(std::unique_ptr<Link> link, const Caller& caller) {
  sessions_.push_back(std::make_unique<Session>(Session{caller, std::move(link)}));
  makeRoomFor(*sessions_.back());
}

// If there are too many links, closes one at the address that has the most: the one that has been silent for longest.
void Server::makeRoomFor(const Session& newcomer) {
  std::string crowded = newcomer.address;
  if (std::ranges::count(sessions_, crowded, &Session::address) <= Limits::linksOfAnAddress()) {
    if (sessions_.size() <= Limits::links) return;
    std::map<std::string, int> links;
    for (const auto& session : sessions_) ++links[session->address];
    crowded = std::ranges::max_element(links, {}, [](const auto& one) { return one.second; })->first;
  }
  const auto whenSilent = [&](const auto& session) {
    return session->address == crowded ? session->lastMessageAt : INT64_MAX;
  };
  expel(**std::ranges::min_element(sessions_, {}, whenSilent), "too many connections");
  removeEnded();
}

int Server::online() const { return int(sessions_.size()) - int(std::ranges::count(sessions_, 0, &Session::userId)); }

bool Server::isOnline(int userId) const {
  return userId > 0 && std::ranges::count(sessions_, userId, &Session::userId) > 0;
}

std::optional<std::string> Server::page(const std::string& address) const {
  // Inside the game this is called for every address, also for those of other weather services.
  const bool isOurs =
      address.starts_with("GET /") || address.find(":" + std::to_string(infoPort) + "/") != address.npos;
  if (isOurs && address.find("/data/2.5/weather?") != address.npos) return weatherReport(Clock::now());
  if (!address.ends_with("/info")) return std::nullopt;
  return "online=" + std::to_string(online()) + ";limit=500;";
}

static std::string playsElsewhere() {
  const auto push = make<PlayerOfflineResponse>();
  push->pushOfflineType = PlayerOfflineResponse::PLAYS_ELSEWHERE;
  return pushBytes(push);
}

void Server::changedPlayer(Session& session, int before) {
  session.loggedOutSince = Clock::now();
  for (const auto& other : sessions_) {
    if (!session.userId || other->userId != session.userId || other.get() == &session) continue;
    other->userId = 0;
    other->loggedOutSince = Clock::now();
    send(*other, playsElsewhere());
  }
  playerLeft(before);
}

void Server::playerLeft(int userId) {
  if (userId) guarded("leaving", [&] { change(userId, [](Account& account) { runSteps(Moment::left, account); }); });
}

void Server::expel(Session& session, const std::string& why) {
  constexpr Budget linesInTheLog{.atOnce = 20, .refill = kMinute / 6};
  session.ended = true;
  if (!budgets.spend({"log", session.address}, linesInTheLog)) return;
  const std::string who = session.userId ? "player " + std::to_string(session.userId) : "a stranger";
  Log::write(Log::warning, "server: closed the connection of " + who + " at " + session.address + ": " + why);
}

void Server::removeEnded() {
  std::vector<int> gone;
  std::erase_if(sessions_, [&](const auto& session) {
    if (session->ended) gone.push_back(session->userId);
    return session->ended;
  });
  for (int userId : gone) playerLeft(userId);
}

// ---- a step

// If a link still has requests waiting, nothing more is read from it. So a flood of requests holds up only its sender.
void Server::read(Session& session) {
  // The link closed while its request was postponed, so nobody would get the reply.
  if (session.putOffUntil && !session.link->isOpen()) session.ended = true;
  if (!session.waiting.empty()) return;
  for (Link::Event& event : session.link->events())
    if (event.kind != Link::Event::opened && event.kind != Link::Event::written)
      session.waiting.push_back(std::move(event));
}

// Answers one request from each link in turn, beginning with the link that has waited for longest. All links from one
// address share its time, however many they are. If they use more than their share, they get less in the next steps.
void Server::takeTurns() {
  constexpr size_t enoughBytes = 64 << 10;  // the game that runs this server reads that much in the same frame
  for (const auto& session : sessions_) session->sent = 0;
  std::vector<Session*> links;
  for (const auto& session : sessions_)
    if (!session->waiting.empty() && session->putOffUntil <= Clock::now()) links.push_back(session.get());
  std::ranges::sort(links, {}, &Session::lastTurn);

  for (auto& [address, seconds] : seconds_) seconds -= Limits::secondsInAStep;
  std::erase_if(seconds_, [](const auto& one) { return one.second <= 0; });
  for (int round = 0; round < Limits::requestsInAStep; ++round)
    for (Session* session : links) {
      double& used = seconds_[session->address];
      const bool isSlowReader = round > 0 && session->link->unsent() > Limits::unsentBytes / 4;
      const bool hasEnoughToRead = isSlowReader || session->sent > enoughBytes;
      if (hasEnoughToRead || (used > Limits::secondsInAStep && !session->isInside)) continue;
      const double start = stopwatch();
      guarded("server", [&] { answerNext(*session); });
      used += stopwatch() - start;
    }
}

// Closes links when their address has filled its share of memory, with replies that it doesn't read or messages that it
// doesn't finish. Those that hold the most are closed.
void Server::limitMemory() {
  std::vector<Session*> links;
  for (const auto& session : sessions_) {
    session->bytesHeldByPeer = session->link->unsent();
    if (!seconds_.contains(session->address)) session->bytesHeldByPeer += session->link->unread();
    if (session->bytesHeldByPeer && !session->isInside) links.push_back(session.get());
  }
  std::ranges::sort(links, {}, &Session::bytesHeldByPeer);
  std::map<std::string, size_t> bytes;  // by address
  for (Session* session : links) {
    size_t& ofAddress = bytes[session->address];
    ofAddress += session->bytesHeldByPeer;
    if (ofAddress >= Limits::bytesOfAnAddress()) expel(*session, "too much data waits for this address");
  }
}

static Link::Event unpacked(const Link::Event& event) {
  if (event.kind != Link::Event::frame) return event;
  try {
    return {Link::Event::message, unpackFrame(event.text, Limits::longestRequest)};
  } catch (const Failure& failure) {
    return {Link::Event::damaged, failure.what()};
  }
}

void Server::answerNext(Session& session) {
  if (session.waiting.empty() || session.ended || session.putOffUntil > Clock::now()) return;
  session.lastTurn = ++turns_;
  session.putOffUntil = 0;
  Link::Event came = std::move(session.waiting.front());
  session.waiting.pop_front();
  const Link::Event event = unpacked(came);
  if (event.kind == Link::Event::message) answer(session, event.text);
  if (session.putOffUntil) session.waiting.push_front(std::move(came));
  if (event.kind == Link::Event::damaged) expel(session, event.text);
  if (event.isEnd()) session.ended = true;
  freeUnusedRecords();
}

void Server::lookAfter(Session& session) {
  for (; !session.leaving.empty() && session.leaving.front().time <= Clock::now(); session.leaving.pop_front())
    session.link->send(std::move(session.leaving.front().message));

  if (session.ended || session.isInside) return;
  // These can lie in the future if the clock has been set back since.
  for (int64_t* time : {&session.loggedOutSince, &session.lastMessageAt}) *time = std::min(*time, Clock::now());
  if (session.link->unsent() > Limits::unsentBytes) return expel(session, "the game doesn't read its replies");
  if (!session.userId && Clock::now() - session.loggedOutSince > Limits::timeToLogIn)
    return expel(session, "no login in time");
  if (Clock::now() - session.lastMessageAt > Limits::silence) expel(session, "no request for too long");
}

namespace {
struct Asked {
  Ref<Request> request;     // null if nothing answers it
  bool isReadable = false;  // otherwise it is refused
  bool isEndless = false;
};
}  // namespace

static Asked requestIn(const std::string& message) {
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(message));
  stream.recordsLeft = Limits::recordsInARequest;
  Asked asked;
  if (message.size() >= sizeof(int)) asked.request = MessageProcess::arrayToRequest(stream);
  if (asked.request && !MessageProcess::responseFor(asked.request->msgType)) asked.request = nullptr;
  asked.isReadable = asked.request && stream.wasReadWhole();
  asked.isEndless = stream.recordsLeft < 0;
  return asked;
}

// Newer games send requests that this server doesn't know, and wait for a reply. Returns the refusal, or an empty text
// if the message is no such request.
static std::string refusalOfTheUnknown(const std::string& message) {
  constexpr int firstNewNumber = 0x13001;  // see protocol/message.h
  if (message.size() < sizeof(int) || !message.ends_with(wire::kEnd)) return "";
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(message));
  const int number = stream.readInt();
  const auto request = make<Request>();
  request->read(stream);
  if (number < firstNewNumber || !stream.wasReadWhole()) return "";
  const auto reply = make<Response>();
  reply->msgType = number;
  reply->msgId = request->msgId;
  reply->code = Response::ERROR_NOT_AVAILABLE;
  return MessageProcess::toBytes(reply);
}

bool Server::forgivesBroken(Session& session) {
  constexpr Budget ofAnAddress{.atOnce = 300, .refill = 10 * kSecond};  // each leaves a line in the log
  return ++session.brokenRequests < Limits::brokenRequests &&
         budgets.spend({"broken requests", session.address}, ofAnAddress);
}

void Server::answer(Session& session, const std::string& message) {
  session.lastMessageAt = Clock::now();
  const auto [request, isReadable, isEndless] = requestIn(message);
  if (isEndless) return expel(session, "too many records in a request");
  if (!request)
    if (std::string refusal = refusalOfTheUnknown(message); !refusal.empty()) return send(session, std::move(refusal));
  if (!isReadable && !forgivesBroken(session)) return expel(session, "too many damaged requests");
  if (!request) return Log::write(Log::warning, "server: ignored a message that isn't a request");
  if (request->msgType == cutAt) {
    cutAt = 0;
    session.ended = true;
    return;
  }
  const int before = session.userId;
  std::string reply;
  try {
    reply = replyTo(session, *request, isReadable ? refusalOf(session, *request) : Reason(Response::ERROR_WRONG_PARAM));
  } catch (const Postponed& late) {
    session.putOffUntil = late.until;
    return;
  }
  deliver(session, std::move(reply), before);
  if (session.wrongPasswords >= Limits::wrongPasswordsInARow && !session.isInside)
    expel(session, "too many wrong passwords");
}

// Sends the reply, and what must come before and after it.
void Server::deliver(Session& session, std::string reply, int before) {
  const bool isSomebodyElse = session.userId != before;
  if (session.hasLoggedInElsewhere) send(session, playsElsewhere());
  session.hasLoggedInElsewhere = false;
  // Replies that were lost with the last link come before the login's own reply, because its record already includes
  // their changes.
  if (isSomebodyElse)
    for (std::string& lost : keptReplies(store.file, session.userId)) send(session, std::move(lost));
  send(session, std::move(reply));
  if (isSomebodyElse) changedPlayer(session, before);
  sendPushes();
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

std::string Server::replyTo(Caller& caller, Request& request, const std::optional<Reason>& refusal) {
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

// ---- sending

void Server::send(Session& session, std::string message) {
  if (lost > 0) {
    --lost;
    return;
  }
  session.sent += message.size();
  if (delay > 0 || !session.leaving.empty())
    session.leaving.push_back({Clock::now() + delay, std::move(message)});
  else
    session.link->send(std::move(message));
}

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
    if (isForOne && !isOnline(userId)) continue;
    if (isForOne && !budgets.spend({"news", userId, message}, sameNews)) {
      if (std::ranges::count(pushes_, push) == 0) pushes_.push_back(std::move(push));
      continue;
    }
    for (const auto& session : sessions_)
      if (session->userId && (session->userId == userId || !isForOne)) send(*session, message);
  }
}

// ---- for tests

void Server::change(int userId, const std::function<void(Account&)>& work) {
  transact([&] {
    Account* account = player(userId);
    if (!account) fail("there is no player " + std::to_string(userId));
    work(*account);
  });
}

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
  stream.setBinaryReader(std::make_unique<ByteSource>(replyTo(caller, *asked, refusalOf(caller, *asked))));
  return MessageProcess::arrayToResponse(stream);
}

void Server::cutLink(int userId) {
  for (const auto& session : sessions_) session->ended |= session->userId == userId;
  removeEnded();
}

void Server::dropEveryone() {
  for (const auto& session : sessions_) session->ended = true;
  removeEnded();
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
    server->accept(std::move(link.server), {.host = "127.0.0.1", .isInside = true});
    return std::move(link.client);
  };
  findLocalPage = [](const std::string& address) { return server->page(address); };
  Loop::at(Loop::input, [] { server->step(); });
  return *server;
}

}  // namespace game::server
