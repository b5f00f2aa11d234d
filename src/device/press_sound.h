// Plays a button's sound when the button is pressed. Each button has one sound, the one that was set last.
#pragma once
#include "engine/scene/node.h"

namespace game {

class PressSound : public Component {
 public:
  void onCreate() override;

  const std::string* name = nullptr;  // read at each press, because a script may change the name; null in a copy

 private:
  void heard(Node* node, bool down);
};

}  // namespace game
