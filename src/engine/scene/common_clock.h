// The clock of a server and its games that play a test together. It runs as fast as the slowest of them.
#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace game {

class CommonClock {
 public:
  // They share a file of 4096 bytes. The first eight say when it begins (epoch ms), the others are 0.
  explicit CommonClock(const std::string& file);
  ~CommonClock();

  int64_t now() const;  // what the server has reached

  // A game has come so far, by a frame or a leap. It waits for the server, which waits for all games.
  void reach(int64_t moment);
  // The server has done what was due, and goes on to where its last game is. Without games time stands still.
  void follow();

 private:
  struct Board;
  struct Seat;
  Board* board_;
  Seat* seat_ = nullptr;  // of a game
};

}  // namespace game
