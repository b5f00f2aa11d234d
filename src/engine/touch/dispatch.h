// From fingers to nodes: who is hit, who hears of it. Called by Input only.
#pragma once
#include "engine/scene/values.h"

namespace game {

class TouchDispatch {
 public:
  static void start();  // takes its turns in the loop
  static void down(int finger, Vec2 pixels);
  static void move(int finger, Vec2 pixels, Vec2 way);
  static void up(int finger, Vec2 pixels);
  static void wheel(Vec2 pixels, float steps);
};

}  // namespace game
