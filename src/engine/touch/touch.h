// The touch events of a node. Handlers are added to those of `touch(node)`.
#pragma once
#include "engine/scene/node.h"

namespace game {

class TouchEvents : public Component {
 public:
  Handlers<Node*, bool> press;  // true at touch-down; exactly one false follows, whatever happens meanwhile
  Handlers<Node*, bool> look;   // the same for the pressed look, which may outlast the finger (`Touch::keepPressed`)
  Handlers<Node*> click;        // lifted over the same node, without having dragged anything
  Handlers<Node*, Vec2> drag;   // every movement of the finger until it lifts
  Handlers<Node*, float> wheel;
  Handlers<Node*> tapped;       // called before `click`; toggles change here
  bool ignoresTouches = false;  // whether the node gets no events; set by a disabled button
  // Players tap nodes with the same text here one after the other, e.g. to decline letters. It concerns the node and
  // those below it, see taps.h.
  std::string series;

  void showPressed(bool down);
  static bool followsFinger(const Node* node);  // whether the node has handlers for `drag`

 private:
  bool looksPressed_ = false;
};
TouchEvents& touch(Node* node);

// Makes another node look pressed together with this one. Standard buttons need it, because the node that is touched
// isn't above the one that changes its colour.
class PressTo : public Component {
 public:
  Ptr<Node> target;
  void onCreate() override;

 private:
  void pass(Node* node, bool down);
};

// For nodes that come and go, such as windows and rows. It concerns the node and those below it.
class TouchStop : public Component {
 public:
  double newUntil = -1;                 // as `Clock::time`. Until then a finger can't tap them, see taps.h
  double unexpectedUntil = -1;          // the same if they have come by themselves, not because of the last tap
  bool isLeaving = false;               // whether a finger touches what is behind them
  static bool stops(const Node* node);  // whether the node is leaving, alone or with one around it
};

class Touch {
 public:
  static Node* at(Vec2 pixels, const Node* except = nullptr);  // the topmost node that can be touched there
  static std::vector<Node*> receivers(Vec2 pixels);  // that node, and those to which it lets the touch through
  static Node* current();                            // the node whose handlers are running
  static void keepPressed();  // the current node looks pressed until releaseLook(), even without a finger
  static void releaseLook();
  static void release(Node* node);  // ends the node's press, because it is hidden, destroyed or disabled
  // Makes a press at or below the node a hold: it has had its effect, e.g. a description, and doesn't become a tap.
  static void countAsHold(const Node* node);

  // Returns the length of a movement, converted to a window that is 900 pixels high.
  static float distance(Vec2 pixels);
  static Vec2 toWorld(Vec2 pixels, const Node* near = nullptr);  // on that node's stage, else in the main view
};

}  // namespace game
