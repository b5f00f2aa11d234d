// A link over TCP. One thread of its own moves, packs and cuts the bytes.
#pragma once
#include <atomic>
#include <memory>
#include <string>

#include "net/link.h"

namespace game {

std::unique_ptr<Link> connectTcp(const std::string& host, int port);

// Waits for callers on a port.
class TcpDoor {
 public:
  // Port 0 = any free one; throws when it is taken. At "127.0.0.1" only this machine can call, at "0.0.0.0" anyone.
  explicit TcpDoor(int port, const std::string& listenAt = "127.0.0.1");
  ~TcpDoor();
  int port() const { return port_; }
  int accept();  // a socket, -1 when nobody waits

 private:
  int socket_;
  int port_;
};
// What links hold together of all that came in. When it is full, they let the other side wait.
struct SharedRoom {
  const int64_t bytes;
  std::atomic<int64_t> used = 0;
  bool isFull() const { return used >= bytes; }
};

// Takes the socket over. Its events bring frames: whoever called mustn't choose how much is unpacked, and when.
// Closing this link waits for nobody: what the socket doesn't take at once is lost.
std::unique_ptr<Link> linkOver(int socket, size_t longestMessage, std::shared_ptr<SharedRoom> room);

// How many bytes leave at once at most. Tests make it small, so that frames arrive in pieces.
extern size_t mostBytesAtOnce;
// A game's link that has heard nothing for this many ms is lost, however much it has sent: each half minute the server
// answers a heartbeat.
extern int longestSilence;

}  // namespace game
