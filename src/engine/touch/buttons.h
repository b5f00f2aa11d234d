// Buttons, toggles and sliders.
#pragma once
#include "engine/draw/picture.h"
#include "engine/scene/node.h"

namespace game {

// Shows its three looks on the sprite beside it; clicks and presses are heard through touch(node).
class Button : public Component {
 public:
  std::string normal;
  std::string pressed;
  std::string disabled;

  void setEnabled(bool enabled);  // off: no click, no press, the disabled look, even if it is out of sight just now
  void setSprite(const std::string& sprite);  // also the normal one

  void onCreate() override;
  void onShow() override;

 private:
  void showSwitch();
  void showPressed(Node* node, bool down);
  void showSprite(const std::string& wanted);
};

class Toggle : public Component {
 public:
  int group = 0;   // of those of one number only one is on; 0 = none
  Ptr<Node> mark;  // shown while on
  Handlers<> change;

  bool value() const { return value_; }
  void setValue(bool on);    // before its start it only keeps the value
  static Toggle* current();  // the one whose handlers run

  void onCreate() override;
  void onStart() override;
  void onDestroy() override;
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
  Handlers<> change;  // once at its start, then at every difference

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

// Lines children up: to the right, then down, no gaps for hidden ones.
class Grid : public Component {
 public:
  float cellWidth = 100;
  float cellHeight = 100;
  int perLine = 0;  // 0 = one line
  bool centred = false;
  void layout();
  void onStart() override { layout(); }
};

}  // namespace game
