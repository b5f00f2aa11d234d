// Choosing a count or a price between a minus and a plus: by taps, by holding, by typing.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

// Makes a button go on while it is held. The tap itself counts at its click, not here.
class HoldToRepeat : public Component {
 public:
  static constexpr int kPatience = 300;  // ms

  Handlers<int> repeat;  // in every frame after that, with the ms since the press

  void onCreate() override;
  void onFrame() override;

 private:
  int64_t pressTime_ = 0;
  bool isHeld_ = false;
};

// A small minus or plus; flat where the range ends.
void showStep(Sprite& button, bool goes);

// "Unit/CountStepper" is a ready one; on a dialog's own nodes it needs only `add` and `reduce`.
class CountStepper : public Component {
 public:
  // ---- for the screen; nobody is told
  void setRange(int newLeast, int newMost);  // with nothing in it, the buttons do nothing
  void setValue(int value);                  // taken as it is
  int value() const { return value_; }

  // ---- what the player does
  void stepUp();
  void stepDown();
  void toLeast() { choose(least); }
  void toMost() { choose(most); }
  void askForCount();                       // on the keyboard
  void takeTyped(const std::string& text);  // may be 0, whatever `least` is

  void onCreate() override;

  Handlers<int> changed;  // after each of those, also where the value stayed
  Handlers<> overMost;    // a tap wanted more than the most

  std::function<void(Node*)> addTapped, reduceTapped, maxTapped;  // of a dialog with handlers of its own: they step

  Ptr<Node> add, reduce;
  Ptr<Node> min, max;  // buttons to the ends
  Ptr<Node> field;     // a tap on it opens the keyboard
  Ptr<Label> label;
  std::string prefix;      // of the label: "x3"
  bool showsMost = false;  // "3/30"
  int least = 1, most = 1;
  int step = 1;
  bool speedsUp = false;  // for prices: the longer a button is held, the larger the step

 private:
  void bind(const Ptr<Node>& button, void (CountStepper::*tap)(), const std::function<void(Node*)>* instead = nullptr);
  void hold(int direction, int heldMs);
  void moveBy(int64_t way);
  void choose(int value);
  void show();

  int value_ = 1;
};

}  // namespace game
