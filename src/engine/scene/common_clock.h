// The clock that a server and its games share in a test. It runs as fast as the slowest of them.
#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace game {

class CommonClock {
 public:
  // `file` is shared by all. It has 4096 bytes: the first eight are the starting time (epoch ms), the others 0.
  explicit CommonClock(const std::string& file);
  ~CommonClock();

  int64_t now() const;  // the time that the server has reached

  // For a game, which has reached `moment` by a frame or a jump. Waits for the server, which waits for all games.
  void waitForServer(int64_t moment);
  // For the server, when it has done what was due. Goes on to the time of the slowest game. Without games time stands
  // still.
  void advance();

 private:
  struct SharedState;
  struct Participant;
  SharedState* shared_;
  Participant* own_ = nullptr;  // null for the server
};

}  // namespace game
