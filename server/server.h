// The game's own server. It speaks the game's own messages and lives wherever someone steps it: inside the game, or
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
#include "server/footing/budgets.h"
#include "server/footing/published.h"
#include "server/footing/refusal.h"
#include "server/footing/spare_time.h"
#include "server/footing/store.h"

namespace game::server {

struct Answer;
struct Caller;
struct Session;

class Server {
 public:
  explicit Server(const std::string& folder);  // keeps its accounts there; the tables must be loaded
  ~Server();
  static Server* running();  // the one that answers are given for

  const std::string folder;
  Store store;
  Published published;
  Budgets budgets;
  int gamePort = 6000, infoPort = 6002;
  int id = 0;  // by which a device tells it from other servers

  void accept(std::unique_ptr<Link> link, const Caller& caller);
  void step();                                                        // reads what came and answers it
  std::optional<std::string> page(const std::string& address) const;  // its status and the weather, over http
  int online() const;                                                 // players who are logged in
  bool isOnline(int userId) const;

  // Work that no request asked for, on the same terms as an answer. Refusals and failures are thrown on.
  void transact(const std::function<void()>& work);

  // ---- for tests
  Ref<GameData> dataOf(int userId);  // a copy, up to date
  void change(int userId, const std::function<void(Account&)>& work);
  Ref<Response> answerAs(int userId, const Ref<Request>& request);  // he needn't be here; pushes leave as ever
  void refuseNext(int msgType, int code) { refusals_.emplace(msgType, code); }
  void cutLink(int userId);
  void dropEveryone();                        // as if the server's cable was pulled
  double (*stopwatch)() = Clock::sinceStart;  // by which an address's time is measured
  int delay = 0;                              // ms until a message leaves
  bool sameLuck = false;                      // whenever a question is asked, its chances fall alike
  int lost = 0;                               // this many of the next messages never leave
  int cutAt = 0;                              // the next request of this number gets no answer: its link is cut

 private:
  void takeId();
  void makeRoomFor(const Session& newcomer);
  void read(Session& session);
  void takeTurns();
  void boundMemory();
  void answerNext(Session& session);
  void answer(Session& session, const std::string& message);
  bool forgivesBroken(Session& session);
  void deliver(Session& session, std::string reply, int before);  // `before`: who he was when he asked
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
  std::vector<std::pair<int, std::string>> pushes_;  // of committed transactions, by player
  SpareTime spareTime_;
  int64_t turns_ = 0;
  std::map<std::string, double> seconds_;  // that each address has had in this step
  std::multimap<int, int> refusals_;
  std::vector<int> unanswered_;  // numbers that the log has named
};

std::string pushBytes(const Ref<Response>& push);  // numbered, and silent about the purse

// The server inside the game: every connection to this machine ends here, without ports, on the game's clock.
Server& runInside(const std::string& folder);
std::shared_ptr<Weather> weatherInside();  // of the newest link to it

}  // namespace game::server
