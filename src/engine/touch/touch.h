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

// For nodes that open and close, such as windows. While `isBlocking` is set, neither its node nor those below it get
// touch events. They still cover what is behind them.
class TouchStop : public Component {
 public:
  bool isBlocking = false;
  static bool stops(const Node* node);
  static int windowOf(const Node* node);  // the number of the `TouchStop` around the node; 0 if there is none

 private:
  static inline int made_ = 0;
  const int number_ = ++made_;
};

class Touch {
 public:
  static Node* at(Vec2 pixels, const Node* except = nullptr);  // the topmost node that can be touched there
  static std::vector<Node*> receivers(Vec2 pixels);  // that node, and those to which it lets the touch through
  static Node* current();                            // the node whose handlers are running
  static void keepPressed();  // the current node looks pressed until releaseLook(), even without a finger
  static void releaseLook();
  static void release(Node* node);  // ends the node's press, because it is hidden, destroyed or disabled

  // Returns the length of a movement, converted to a window that is 900 pixels high.
  static float distance(Vec2 pixels);
  static Vec2 toWorld(Vec2 pixels, const Node* near = nullptr);  // on that node's stage, else in the main view
};

}  // namespace game
