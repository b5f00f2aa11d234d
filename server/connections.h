// The links of all games to the server. It reads their requests, has them answered in turn, and sends the replies.
// Links that exceed a limit (core/limits.h) are closed.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/clock.h"
#include "net/link.h"

namespace game::server {

class Server;
struct Caller;
struct Session;

class Connections {
 public:
  explicit Connections(Server& server);
  ~Connections();

  void accept(std::unique_ptr<Link> link, const Caller& caller);
  void step();         // reads requests and answers them
  int online() const;  // players who are logged in
  bool isOnline(int userId) const;
  void sendPush(int userId, const std::string& message);  // also to `Push::everybody`

  // ---- for tests
  void cutLink(int userId);
  void dropEveryone();                        // closes all links, as if the cable was pulled
  double (*stopwatch)() = Clock::sinceStart;  // measures the time that each address uses
  int delay = 0;                              // ms that each message is held back
  int lost = 0;                               // so many of the next messages aren't sent
  int cutAt = 0;                              // the next request of this number gets no reply: its link is closed

 private:
  void makeRoomFor(const Session& newcomer);
  void changedPlayer(Session& session, int before);
  void playerLeft(int userId);
  void expel(Session& session, const std::string& why);
  void removeEnded();

  void read(Session& session);
  void takeTurns();
  void limitMemory();
  void answerNext(Session& session);
  void answer(Session& session, const std::string& message);
  bool forgivesBroken(Session& session);
  void deliver(Session& session, std::string reply, int before);  // `before`: the userId before the request
  void lookAfter(Session& session);
  void send(Session& session, std::string message);

  Server& server_;
  std::vector<std::unique_ptr<Session>> sessions_;
  int64_t turns_ = 0;
  std::map<std::string, double> seconds_;  // time used for each address, less its share of each step
};

}  // namespace game::server
