// The server's ports: TCP for players, HTTP for the status page.
#pragma once
#include <map>
#include <vector>

#include "net/tcp_link.h"
#include "server/server.h"

namespace game::server {

class Ports {
 public:
  // Port 0 means any free one; the server tells players which ones it got.
  Ports(Server& server, int loginPort, int gamePort, int infoPort, const std::string& listenAt = "127.0.0.1");
  ~Ports();

  int loginPort() const { return login_.port(); }
  void step();

 private:
  struct StatusClient {
    int socket;
    int64_t since;
    std::string asked;
  };
  void acceptPlayers(TcpListener& listener);
  std::shared_ptr<ReceiveLimit> limitOf(const std::string& address);
  void acceptStatusClients();
  bool served(StatusClient& client) const;

  Server& server_;
  TcpListener login_, game_, info_;
  std::vector<StatusClient> statusClients_;  // connected to the status page
  std::map<std::string, std::weak_ptr<ReceiveLimit>> limits_;
};

}  // namespace game::server
