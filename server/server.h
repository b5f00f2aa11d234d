// The game's own server. It speaks the game's own messages and lives wherever someone steps it: inside the game, or
// in a program of its own.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "net/link.h"
#include "net/memory_link.h"
#include "protocol/message.h"
#include "server/store.h"

namespace game::server {

// Somebody who is connected.
struct Session {
  std::unique_ptr<Link> link;
  std::string host;            // the address under which this player reaches us
  Account* account = nullptr;  // once logged in
};

class Server {
 public:
  explicit Server(const std::string& folder);  // keeps its accounts there
  ~Server();
  static Server* running();  // the one that answers are given for

  Store store;
  std::string resources;  // folder with files that players may fetch
  int gamePort = 6000, infoPort = 6002;

  void accept(std::unique_ptr<Link> link, const std::string& host = "127.0.0.1");
  void step();                                                        // reads what came and answers it
  std::optional<std::string> page(const std::string& address) const;  // its status, over http
  int online() const { return int(sessions_.size()); }

  void logIn(Session& session, Account& account);             // others on this account are sent away
  void push(Account& account, const Ref<Response>& message);  // to the player, if he is here

  // ---- for tests
  int delay = 0;        // ms until a reply leaves
  int refusals = 0;     // this many of the next requests are refused
  int lost = 0;         // this many of the next replies never leave
  int cutAt = 0;        // the next request of this number gets no answer: its link is cut
  void dropEveryone();  // as if the server's cable was pulled

 private:
  struct Late {
    int64_t time;
    std::weak_ptr<Session> session;
    std::string message;
  };
  void answer(const std::shared_ptr<Session>& session, const std::string& message);
  void send(const std::shared_ptr<Session>& session, const Ref<Response>& reply);

  std::vector<std::shared_ptr<Session>> sessions_;
  std::vector<Late> late_;
};

// The server inside the game: every connection to this machine ends here, without ports, on the game's clock.
Server& runInside(const std::string& folder);
std::shared_ptr<Weather> weatherInside();  // of the newest link to it

}  // namespace game::server
