// Plays the game by a Lua script, which taps, waits and checks the screen. tests/play/README.md lists its functions.
#pragma once
#include "engine/scene/node.h"
#include "engine/script/script.h"

namespace game {

class PlayScript : public Component {
 public:
  using MoreFunctions = void (*)(ScriptState& script);
  static PlayScript* begin(Node* home, const std::string& file, MoreFunctions more = nullptr);
  // Returns the time at which this player's last script ended. For a new player this is always the same morning, so
  // that no test meets midnight by chance.
  static int64_t timeToBegin();

  // Returns 0 only if the script came to its end, all its expectations held, and there were no errors but those that it
  // expected.
  int status() const;
  bool finished() const { return finished_; }
  // Whether the script is running, so that requests come from it and not from a tap.
  static inline bool isActing = false;

  void onFrame() override;

 private:
  void end(const std::string& problem);

  Ref<ScriptState> state_;
  Ref<ScriptThread> thread_;
  std::string folder_;  // for pictures, beside the player's files
  double wake_ = 0;     // game time of the next step
  bool finished_ = false;
};

}  // namespace game
