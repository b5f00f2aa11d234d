// The server's ports: TCP for players, HTTP for the status page.
#pragma once
#include <map>
#include <vector>

#include "net/tcp_link.h"
#include "server/server.h"

namespace game::server {

class Doors {
 public:
  // Port 0 means any free one; the server tells players which ones it got.
  Doors(Server& server, int loginPort, int gamePort, int infoPort, const std::string& listenAt = "127.0.0.1");
  ~Doors();

  int loginPort() const { return login_.port(); }
  void step();

 private:
  struct Visitor {
    int socket;
    int64_t since;
    std::string asked;
  };
  void letIn(TcpDoor& door);
  std::shared_ptr<SharedRoom> roomOf(const std::string& address);
  void letVisitorsIn();
  bool served(Visitor& visitor) const;

  Server& server_;
  TcpDoor login_, game_, info_;
  std::vector<Visitor> visitors_;  // connected to the status page
  std::map<std::string, std::weak_ptr<SharedRoom>> rooms_;
};

}  // namespace game::server
