// Plays the game by a script: taps, waits, looks, expects. tests/play/README.md lists the words.
#pragma once
#include "engine/scene/node.h"
#include "engine/script/script.h"

namespace game {

class PlayScript : public Component {
 public:
  using MoreWords = void (*)(ScriptState& script);
  static PlayScript* begin(Node* home, const std::string& file, MoreWords more = nullptr);
  // Where this player's last script ended; else always the same morning, so that no test meets midnight by chance.
  static int64_t timeToBegin();

  // 0 only when the script came to its end, every expectation held and nothing went wrong that it didn't announce.
  int status() const;
  bool finished() const { return finished_; }
  static inline bool isActing = false;  // asks by itself, not by a finger

  void onFrame() override;

 private:
  void end(const std::string& problem);

  Ref<ScriptState> state_;
  Ref<ScriptThread> thread_;
  std::string folder_;  // pictures go beside the player's files
  double wake_ = 0;     // game time of the next step
  bool finished_ = false;
};

}  // namespace game
