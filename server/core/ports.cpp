#include "server/core/ports.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/scene/clock.h"
#include "server/answers.h"
#include "server/core/limits.h"

namespace game::server {

static constexpr int kMostAtOnce = 100;  // new links accepted in one step, and open connections to the status page

Ports::Ports(Server& server, int loginPort, int gamePort, int infoPort, const std::string& listenAt)
    : server_(server), login_(loginPort, listenAt), game_(gamePort, listenAt), info_(infoPort, listenAt) {
  server.gamePort = game_.port();
  server.infoPort = info_.port();
}

Ports::~Ports() {
  for (const StatusClient& client : statusClients_) close(client.socket);
}

// Returns the address of one end of a link: with `getpeername` the peer's, with `getsockname` our own, as the peer sees
// it.
static std::string addressOf(int socket, int (*ask)(int, sockaddr*, socklen_t*)) {
  sockaddr_in address{};
  socklen_t size = sizeof address;
  ask(socket, reinterpret_cast<sockaddr*>(&address), &size);
  char text[INET_ADDRSTRLEN] = "";
  inet_ntop(AF_INET, &address.sin_addr, text, sizeof text);
  return text;
}

std::shared_ptr<ReceiveLimit> Ports::limitOf(const std::string& address) {
  std::erase_if(limits_, [](const auto& one) { return one.second.expired(); });
  auto limit = limits_[address].lock();
  if (!limit) limits_[address] = limit = std::make_shared<ReceiveLimit>(int64_t(Limits::bytesOfAnAddress()));
  return limit;
}

// An address that connects too often is refused before a link is made for it, so that others in the queue needn't wait.
void Ports::acceptPlayers(TcpListener& listener) {
  constexpr int mostTurnedAway = 1000;
  for (int turn = 0, accepted = 0; turn < mostTurnedAway && accepted < kMostAtOnce; ++turn) {
    const int socket = listener.accept();
    if (socket < 0) return;
    const std::string address = addressOf(socket, getpeername);
    const std::string host = addressOf(socket, getsockname);
    if (!server_.budgets.spend({"links", address}, Limits::newLinks())) {
      close(socket);
      continue;
    }
    server_.connections.accept(linkOver(socket, Limits::longestRequest, limitOf(address)),
                               {.address = address, .host = host});
    ++accepted;
  }
}

// The status page is read at once. If too many are connected to it, the one connected for longest is dropped.
void Ports::acceptStatusClients() {
  for (int turn = 0; turn < kMostAtOnce; ++turn) {
    const int socket = info_.accept();
    if (socket < 0) return;
    statusClients_.push_back({socket, Clock::now(), ""});
    if (statusClients_.size() <= kMostAtOnce) continue;
    close(statusClients_.front().socket);
    statusClients_.erase(statusClients_.begin());
  }
}

void Ports::step() {
  acceptPlayers(login_);
  acceptPlayers(game_);
  acceptStatusClients();
  std::erase_if(statusClients_, [&](StatusClient& client) {
    if (!served(client)) return false;
    close(client.socket);
    return true;
  });
}

bool Ports::served(StatusClient& client) const {
  char piece[2048];
  const ssize_t count = recv(client.socket, piece, sizeof piece, MSG_DONTWAIT);
  if (count > 0) client.asked.append(piece, size_t(count));
  constexpr int64_t patience = 10'000;
  constexpr size_t longest = 8192;
  if (count == 0 || client.asked.size() > longest || Clock::now() - client.since > patience) return true;
  if (client.asked.find("\r\n\r\n") == std::string::npos) return false;
  const std::string path = client.asked.substr(0, client.asked.find(" HTTP"));
  const auto page = path.starts_with("GET ") ? server_.page(path) : std::nullopt;
  const std::string text = page.value_or("");
  const std::string answer = std::string("HTTP/1.0 ") + (page ? "200 OK" : "404 Not Found") +
                             "\r\nContent-Type: text/plain\r\nContent-Length: " + std::to_string(text.size()) +
                             "\r\n\r\n" + text;
  send(client.socket, answer.data(), answer.size(), MSG_NOSIGNAL | MSG_DONTWAIT);
  return true;
}

}  // namespace game::server
