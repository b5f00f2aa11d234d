// Buttons, toggles and sliders.
#pragma once
#include "engine/draw/picture.h"
#include "engine/scene/node.h"

namespace game {

// Shows its three looks on the sprite of the same node. Handlers for clicks and presses are added to touch(node).
class Button : public Component {
 public:
  std::string normal;
  std::string pressed;
  std::string disabled;

  // A disabled button gets no clicks and presses, and has the disabled look. This also works while it is hidden.
  void setEnabled(bool enabled);
  void setSprite(const std::string& sprite);  // also sets `normal`

  void onCreate() override;
  void onShow() override;

 private:
  void showSwitch();
  void showPressed(Node* node, bool down);
  void showSprite(const std::string& wanted);
};

class Toggle : public Component {
 public:
  int group = 0;   // of all toggles with the same number only one is on; 0 for no group
  Ptr<Node> mark;  // shown while on
  Handlers<> change;

  bool value() const { return value_; }
  void setValue(bool on);    // before its start, this doesn't call `change`
  static Toggle* current();  // the toggle whose handlers are running, or null

  void onCreate() override;
  void onStart() override;
  ~Toggle();
  void copyFrom(const Component& source) override;

 private:
  void tapped(Node* node);
  void report();
  void showMark();
  bool value_ = false;
  bool begun_ = false;
};

class Slider : public Component {
 public:
  Ptr<Sprite> fill;
  Handlers<> change;  // called once at the start, then at every change

  float value() const { return value_; }
  void setValue(float value);

  void onCreate() override;
  void onStart() override;
  void copyFrom(const Component& source) override;

 private:
  void follow(Node* node, Vec2 way);
  void press(Node* node, bool down);
  void showFill();
  float value_ = 0;
  bool begun_ = false;
};

// Arranges the children in lines, to the right and then down, without gaps for hidden ones.
class Grid : public Component {
 public:
  float cellWidth = 100;
  float cellHeight = 100;
  int perLine = 0;  // 0 for a single line
  bool centred = false;
  void layout();
  void onStart() override { layout(); }
};

}  // namespace game
