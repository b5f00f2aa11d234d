// Scrolls a panel smoothly to `target`, while its clip window stays in place on the screen.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Spring : public Component {
 public:
  Vec3 target;
  float strength = 8;
  Handlers<> finished;

  void begin(Vec3 wanted, float howStrong = 8);
  void advance(bool atOnce);  // one step, or the whole way

  void onMotion() override { advance(false); }
  static void stop(Node* panelNode);
};

// Moves the panel by `way`, and its clip window back by as much.
void scrollPanel(Node* panelNode, Vec2 way);

}  // namespace game
