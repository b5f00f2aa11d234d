// The game's own server. It uses the same messages as the game, and runs wherever step() is called: inside the game, or
// in a program of its own.
#pragma once
#include <deque>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/scene/clock.h"
#include "net/link.h"
#include "net/memory_link.h"
#include "protocol/message.h"
#include "server/core/background_work.h"
#include "server/core/budgets.h"
#include "server/core/published.h"
#include "server/core/refusal.h"
#include "server/core/store.h"

namespace game::server {

struct Answer;
struct Caller;
struct Session;

class Server {
 public:
  explicit Server(const std::string& folder);  // the folder for its accounts; the tables must be loaded
  ~Server();
  static Server* running();  // the server whose transaction ran last

  const std::string folder;
  Store store;
  Published published;
  Budgets budgets;
  int gamePort = 6000, infoPort = 6002;
  int id = 0;  // by which devices tell it from other servers

  void accept(std::unique_ptr<Link> link, const Caller& caller);
  void step();  // reads requests and answers them
  // Status or weather over HTTP; none for other pages.
  std::optional<std::string> page(const std::string& address) const;
  int online() const;  // players who are logged in
  bool isOnline(int userId) const;

  // Does work that no request asked for, in a transaction like that of an answer. Refusals and failures are passed on
  // to the caller.
  void transact(const std::function<void()>& work);

  // ---- for tests
  Ref<GameData> dataOf(int userId);  // a copy of the current record
  void change(int userId, const std::function<void(Account&)>& work);
  Ref<Response> answerAs(int userId, const Ref<Request>& request);  // works for offline players, too; pushes are sent
  void refuseNext(int msgType, int code) { refusals_.emplace(msgType, code); }
  void cutLink(int userId);
  void dropEveryone();                        // closes all links, as if the cable was pulled
  double (*stopwatch)() = Clock::sinceStart;  // measures the time that each address uses
  int delay = 0;                              // ms that each message is held back
  bool sameLuck = false;                      // equal requests get equal random numbers
  int lost = 0;                               // so many of the next messages aren't sent
  int cutAt = 0;                              // the next request of this number gets no reply: its link is closed

 private:
  void takeId();
  void makeRoomFor(const Session& newcomer);
  void read(Session& session);
  void takeTurns();
  void limitMemory();
  void answerNext(Session& session);
  void answer(Session& session, const std::string& message);
  bool forgivesBroken(Session& session);
  void deliver(Session& session, std::string reply, int before);  // `before`: the userId before the request
  void lookAfter(Session& session);
  std::string replyTo(Caller& caller, Request& request, const std::optional<Reason>& refusal);
  std::string carryOut(const Answer& answer, Caller& caller, Request& request, Response& reply);
  std::optional<Reason> refusalOf(const Caller& caller, const Request& request);
  void changedPlayer(Session& session, int before);
  void playerLeft(int userId);

  void send(Session& session, std::string message);
  void sendPushes();
  void expel(Session& session, const std::string& why);
  void removeEnded();

  std::vector<std::unique_ptr<Session>> sessions_;
  std::vector<std::pair<int, std::string>> pushes_;  // not sent yet, each with its receiver
  BackgroundWork backgroundWork_;
  int64_t turns_ = 0;
  std::map<std::string, double> seconds_;  // time used for each address, less its share of each step
  std::multimap<int, int> refusals_;
  std::vector<int> unanswered_;  // requests without an answer that the log has already named
};

std::string pushBytes(const Ref<Response>& push);  // encodes it with its number, but without the player's money

// Starts the server inside the game. All connections that the game opens end here, without ports, and the server uses
// the game's clock.
Server& runInside(const std::string& folder);
std::shared_ptr<NetworkFaults> faultsOfNewestLink();  // the simulated faults of the newest link

}  // namespace game::server
