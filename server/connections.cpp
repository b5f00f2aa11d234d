#include "server/connections.h"

#include <algorithm>

#include "engine/core/log.h"
#include "net/frame.h"
#include "net/message_process.h"
#include "protocol/pushes.h"
#include "server/answers.h"
#include "server/core/limits.h"
#include "server/core/replies.h"
#include "server/core/transaction.h"
#include "server/server.h"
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

Connections::Connections(Server& server) : server_(server) {}
Connections::~Connections() = default;

void Connections::step() {
  for (const auto& session : sessions_) guarded("server", [&] { read(*session); });
  takeTurns();
  limitMemory();
  for (const auto& session : sessions_) guarded("server", [&] { lookAfter(*session); });
  removeEnded();
}

// ---- opening and closing

void Connections::accept(std::unique_ptr<Link> link, const Caller& caller) {
  sessions_.push_back(std::make_unique<Session>(Session{caller, std::move(link)}));
  makeRoomFor(*sessions_.back());
}

// If there are too many links, closes one at the address that has the most: the one that has been silent for longest.
void Connections::makeRoomFor(const Session& newcomer) {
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

int Connections::online() const {
  return int(sessions_.size()) - int(std::ranges::count(sessions_, 0, &Session::userId));
}

bool Connections::isOnline(int userId) const {
  return userId > 0 && std::ranges::count(sessions_, userId, &Session::userId) > 0;
}

static std::string playsElsewhere() {
  const auto push = make<PlayerOfflineResponse>();
  push->pushOfflineType = PlayerOfflineResponse::PLAYS_ELSEWHERE;
  return pushBytes(push);
}

void Connections::changedPlayer(Session& session, int before) {
  session.loggedOutSince = Clock::now();
  for (const auto& other : sessions_) {
    if (!session.userId || other->userId != session.userId || other.get() == &session) continue;
    other->userId = 0;
    other->loggedOutSince = Clock::now();
    send(*other, playsElsewhere());
  }
  playerLeft(before);
}

void Connections::playerLeft(int userId) {
  if (userId)
    guarded("leaving", [&] { server_.change(userId, [](Account& account) { runSteps(Moment::left, account); }); });
}

void Connections::expel(Session& session, const std::string& why) {
  constexpr Budget linesInTheLog{.atOnce = 20, .refill = kMinute / 6};
  session.ended = true;
  if (!server_.budgets.spend({"log", session.address}, linesInTheLog)) return;
  const std::string who = session.userId ? "player " + std::to_string(session.userId) : "a stranger";
  Log::write(Log::warning, "server: closed the connection of " + who + " at " + session.address + ": " + why);
}

void Connections::removeEnded() {
  std::vector<int> gone;
  std::erase_if(sessions_, [&](const auto& session) {
    if (session->ended) gone.push_back(session->userId);
    return session->ended;
  });
  for (int userId : gone) playerLeft(userId);
}

// ---- answering

// If a link still has requests waiting, nothing more is read from it. So a flood of requests holds up only its sender.
void Connections::read(Session& session) {
  // The link closed while its request was postponed, so nobody would get the reply.
  if (session.putOffUntil && !session.link->isOpen()) session.ended = true;
  if (!session.waiting.empty()) return;
  for (Link::Event& event : session.link->events())
    if (event.kind != Link::Event::opened && event.kind != Link::Event::written)
      session.waiting.push_back(std::move(event));
}

// Answers one request from each link in turn, beginning with the link that has waited for longest. All links from one
// address share its time, however many they are. If they use more than their share, they get less in the next steps.
void Connections::takeTurns() {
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
void Connections::limitMemory() {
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

void Connections::answerNext(Session& session) {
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

void Connections::lookAfter(Session& session) {
  for (; !session.leaving.empty() && session.leaving.front().time <= Clock::now(); session.leaving.pop_front())
    session.link->send(std::move(session.leaving.front().message));

  if (session.ended || session.isInside) return;
  // Both times can lie in the future if the clock has been set back since.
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

bool Connections::forgivesBroken(Session& session) {
  constexpr Budget ofAnAddress{.atOnce = 300, .refill = 10 * kSecond};  // each leaves a line in the log
  return ++session.brokenRequests < Limits::brokenRequests &&
         server_.budgets.spend({"broken requests", session.address}, ofAnAddress);
}

void Connections::answer(Session& session, const std::string& message) {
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
    reply = server_.replyTo(session, *request, isReadable);
  } catch (const Postponed& late) {
    session.putOffUntil = late.until;
    return;
  }
  deliver(session, std::move(reply), before);
  if (session.wrongPasswords >= Limits::wrongPasswordsInARow && !session.isInside)
    expel(session, "too many wrong passwords");
}

// Sends the reply, and what must come before and after it.
void Connections::deliver(Session& session, std::string reply, int before) {
  const bool isSomebodyElse = session.userId != before;
  if (session.hasLoggedInElsewhere) send(session, playsElsewhere());
  session.hasLoggedInElsewhere = false;
  // Replies that were lost with the last link come before the login's own reply, because its record already includes
  // their changes.
  if (isSomebodyElse)
    for (std::string& lost : keptReplies(server_.store.file, session.userId)) send(session, std::move(lost));
  send(session, std::move(reply));
  if (isSomebodyElse) changedPlayer(session, before);
  server_.sendPushes();
}

// ---- sending

void Connections::send(Session& session, std::string message) {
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

void Connections::sendPush(int userId, const std::string& message) {
  for (const auto& session : sessions_)
    if (session->userId && (session->userId == userId || userId == Transaction::Push::everybody))
      send(*session, message);
}

// ---- for tests

void Connections::cutLink(int userId) {
  for (const auto& session : sessions_) session->ended |= session->userId == userId;
  removeEnded();
}

void Connections::dropEveryone() {
  for (const auto& session : sessions_) session->ended = true;
  removeEnded();
}

}  // namespace game::server
