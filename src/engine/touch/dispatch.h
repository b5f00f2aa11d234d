// From fingers to nodes: who is hit, who hears of it. Fingers come from Input only.
#pragma once
#include <vector>

#include "engine/scene/values.h"

namespace game {

class Node;

class TouchDispatch {
 public:
  static void start();  // takes its turns in the loop
  static void down(int finger, Vec2 pixels);
  static void move(int finger, Vec2 pixels, Vec2 way);
  static void up(int finger, Vec2 pixels);
  static void wheel(Vec2 pixels, float steps);

  struct Target {
    Node* node;
    Vec2 pixels;
  };
  static std::vector<Target> withinReach();  // all that a finger on its middle would hit
};

}  // namespace game
