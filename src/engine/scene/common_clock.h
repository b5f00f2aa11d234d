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

  // Each participant locks a byte of the file: a game the one at its index, the server the one behind them. The system
  // unlocks it when the process ends, even if it was killed, so nobody waits for it.
  bool take(int place) const;     // false if another process has this place
  bool isTaken(int place) const;  // whether another process has it

  int file_;
  SharedState* shared_;
  int own_ = -1;  // index of this game; -1 for the server, and before the game takes part
};

}  // namespace game
