// Finds the nodes that fingers touch, and calls their handlers. Only `Input` calls this.
#pragma once
#include <vector>

#include "engine/scene/values.h"

namespace game {

class Node;

class TouchDispatch {
 public:
  static void start();  // adds its steps to the loop
  static void down(int finger, Vec2 pixels);
  static void move(int finger, Vec2 pixels, Vec2 way);
  static void up(int finger, Vec2 pixels);
  static void cancel(int finger, Vec2 pixels);  // lifts the finger without a tap
  static void wheel(Vec2 pixels, float steps);

  struct Target {
    Node* node;
    Vec2 pixels;
  };
  static std::vector<Target> withinReach();  // all nodes that a finger would hit at their middle
};

}  // namespace game
