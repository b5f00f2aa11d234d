// The game's own server. It uses the same messages as the game, and runs wherever step() is called: inside the game, or
// in a program of its own.
#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "net/memory_link.h"
#include "protocol/message.h"
#include "server/connections.h"
#include "server/core/background_work.h"
#include "server/core/budgets.h"
#include "server/core/published.h"
#include "server/core/refusal.h"
#include "server/core/store.h"

namespace game::server {

struct Answer;
struct Caller;

class Server {
 public:
  explicit Server(const std::string& folder);  // the folder for its accounts; the tables must be loaded
  ~Server();
  static Server* running();  // the server whose transaction ran last

  const std::string folder;
  Store store;
  Published published;
  Budgets budgets;
  Connections connections{*this};
  int gamePort = 6000, infoPort = 6002;
  int id = 0;            // by which devices tell it from other servers
  std::string tables();  // identifies this server and the contents of its design tables

  void step();  // answers requests, and does what nobody waits for
  // Status or weather over HTTP; none for other pages.
  std::optional<std::string> page(const std::string& address) const;

  // Does work that no request asked for, in a transaction like that of an answer. Refusals and failures are passed on
  // to the caller.
  void transact(const std::function<void()>& work);
  void change(int userId, const std::function<void(Account&)>& work);  // the same with a player's account

  // ---- for its connections
  // Answers the request, and returns the encoded reply. One that can't be read completely is refused.
  std::string replyTo(Caller& caller, Request& request, bool isReadable = true);
  void sendPushes();

  // ---- for tests
  Ref<GameData> dataOf(int userId);                                 // a copy of the current record
  Ref<Response> answerAs(int userId, const Ref<Request>& request);  // works for offline players, too; pushes are sent
  void refuseNext(int msgType, int code) { refusals_.emplace(msgType, code); }
  bool sameLuck = false;  // equal requests get equal random numbers

 private:
  void takeId();
  std::string carryOut(const Answer& answer, Caller& caller, Request& request, Response& reply);
  std::optional<Reason> refusalOf(const Caller& caller, const Request& request);

  std::vector<std::pair<int, std::string>> pushes_;  // not sent yet, each with its receiver
  bool mustDropEveryone_ = false;                    // at the next step, because all stored times have been corrected
  BackgroundWork backgroundWork_;
  std::multimap<int, int> refusals_;
  std::vector<int> unanswered_;  // requests without an answer that the log has already named
};

std::string pushBytes(const Ref<Response>& push);  // encodes it with its number, but without the player's money

// Starts the server inside the game. All connections that the game opens end here, without ports, and the server uses
// the game's clock.
Server& runInside(const std::string& folder);
std::shared_ptr<NetworkFaults> faultsOfNewestLink();  // the simulated faults of the newest link

}  // namespace game::server
