// Plays the game by a script: taps, waits, looks, expects. See tests/play for examples.
//   tap("GameUI/Menu/Dishes")      waitFor("DishDialog", 5)      expect(UserBean.instance.level == 1, "level")
#pragma once
#include "engine/scene/node.h"
#include "engine/script/script.h"

namespace game {

class PlayScript : public Component {
 public:
  static PlayScript* begin(Node* home, const std::string& file);

  // 0 only when the script came to its end, every expectation held and no error was logged that it didn't announce.
  int status() const;

  void onFrame() override;

 private:
  void openWords();
  void end(const std::string& problem);

  Ref<ScriptState> state_;
  Ref<ScriptThread> thread_;
  std::string folder_;  // pictures go beside the player's files
  double wake_ = 0;     // game time of the next step
  bool finished_ = false;
};

}  // namespace game
