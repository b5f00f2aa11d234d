// A link over TCP. It has a thread, which sends and receives the bytes, and packs and unpacks them.
#pragma once
#include <atomic>
#include <memory>
#include <string>

#include "net/link.h"

namespace game {

std::unique_ptr<Link> connectTcp(const std::string& host, int port);

// Accepts connections on a port.
class TcpListener {
 public:
  // Port 0 means any free one. Throws if the port is taken. With "127.0.0.1" only this machine can connect, with
  // "0.0.0.0" anyone.
  explicit TcpListener(int port, const std::string& listenAt = "127.0.0.1");
  ~TcpListener();
  int port() const { return port_; }
  int accept();  // returns a socket, -1 if nobody is waiting

 private:
  int socket_;
  int port_;
};
// A limit for the received bytes that several links may hold together. When it is reached, the other sides have to
// wait.
struct ReceiveLimit {
  const int64_t bytes;
  std::atomic<int64_t> used = 0;
  bool isFull() const { return used >= bytes; }
};

// Makes a link of an accepted socket, and takes over the socket. Its events have packed frames, so that the server
// decides how much it unpacks, and when. Closing this link doesn't wait: what the socket doesn't take at once is lost.
std::unique_ptr<Link> linkOver(int socket, size_t longestMessage, std::shared_ptr<ReceiveLimit> limit);

// The most bytes that are sent at once. Tests make this small, so that frames arrive in pieces.
extern size_t mostBytesAtOnce;
// A game's link that has received nothing for this many ms counts as lost, even if it has sent something. The server
// replies to a heartbeat every half minute.
extern int longestSilence;

}  // namespace game
