// What a button sounds like when a finger comes down on it. It has one sound: the one that it was given last.
#pragma once
#include "engine/scene/node.h"

namespace game {

class PressSound : public Component {
 public:
  void onCreate() override;

  const std::string* name = nullptr;  // read at the press, since a script may change it; none in a copy

 private:
  void heard(Node* node, bool down);
};

}  // namespace game
