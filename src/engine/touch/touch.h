// What a node hears of fingers. `touch(node)` gives the lists to add to.
#pragma once
#include "engine/scene/node.h"

namespace game {

class TouchEvents : public Component {
 public:
  Handlers<Node*, bool> press;  // true at touch-down; exactly one false follows, whatever happens meanwhile
  Handlers<Node*, bool> look;   // the same for its looks, which may outlast the finger (`Touch::keepPressed`)
  Handlers<Node*> click;        // lifted over the same node, without having dragged anything
  Handlers<Node*, Vec2> drag;   // every movement of the finger until it lifts
  Handlers<Node*, float> wheel;
  Handlers<Node*> tapped;  // before `click`: toggles flip here
  bool deaf = false;       // a disabled button takes click and press away

  void showPressed(bool down);

 private:
  bool looksPressed_ = false;
};
TouchEvents& touch(Node* node);

// Another node looks pressed with this one: the touch area of standard buttons lies outside their tint.
class PressTo : public Component {
 public:
  Ptr<Node> target;
  void onCreate() override;

 private:
  void pass(Node* node, bool down);
};

// On what comes and goes, such as a window. While it is deaf, nothing at or below its node hears of fingers; what lies
// beneath stays covered all the same.
class TouchStop : public Component {
 public:
  bool isDeaf = false;
  static bool stops(const Node* node);
  static int windowOf(const Node* node);  // the number of the one that it stands in; 0 in the scene itself

 private:
  static inline int made_ = 0;
  const int number_ = ++made_;
};

class Touch {
 public:
  static Node* at(Vec2 pixels, const Node* except = nullptr);  // the topmost one that can be touched there
  static std::vector<Node*> receivers(Vec2 pixels);            // that one, and those that it lets the touch through to
  static Node* current();                                      // whose handlers run
  // A tap means what he saw: the second of two quick ones at one place isn't heard in another window than the first, be
  // it one that has opened there or one that has come to light.
  static bool isHeardAt(Vec2 pixels);
  static void keepPressed();  // that one looks pressed until `letUp`, finger or not
  static void letUp();
  static void release(Node* node);  // it hides, ends or becomes deaf: its press ends now

  // Of a movement of `pixels`, how long it is in a window 900 pixels high.
  static float distance(Vec2 pixels);
  static Vec2 toWorld(Vec2 pixels, const Node* near = nullptr);  // on that node's stage, else in the main view
};

}  // namespace game
