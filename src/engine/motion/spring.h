// Eases a panel towards a target; the clip window stays where it is.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Spring : public Component {
 public:
  Vec3 target;
  float strength = 8;
  Handlers<> finished;

  void begin(Vec3 wanted, float howStrong = 8);
  void advance(bool atOnce);  // one step, or all of the way in one call

  void onMotion() override { advance(false); }
  static void stop(Node* panelNode);
};

// Moves the panel that way and its clip window back by the same.
void scrollPanel(Node* panelNode, Vec2 way);

}  // namespace game
