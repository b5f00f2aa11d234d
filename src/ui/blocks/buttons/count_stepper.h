// Widgets to choose a number or a price with a minus and a plus button: by tapping, holding or typing.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

// Repeats a button's tap in every frame while it is held down. Lifting the finger is no further tap then.
class HoldToRepeat : public Component {
 public:
  // If there are handlers, they are called instead of the tap, with the ms since the press. They have to call
  // `Touch::countAsHold` themselves.
  Handlers<int> repeat;

  void onCreate() override;
  void onFrame() override;

 private:
  int64_t pressTime_ = 0;
  bool isHeld_ = false;
};

// Draws a small minus or plus button; grey if the value can't go further.
void showStep(Sprite& button, bool goes);

// "Unit/CountStepper" is a complete one. On a dialog's own nodes, only `add` and `reduce` are required.
class CountStepper : public Component {
 public:
  // ---- called by the screen; these don't call `changed`
  void setRange(int newLeast, int newMost);  // if the range is empty, the buttons do nothing
  void setValue(int value);                  // doesn't limit the value to the range
  int value() const { return value_; }

  // ---- called when the player taps or types
  void stepUp();
  void stepDown();
  void toLeast() { choose(least); }
  void toMost() { choose(most); }
  void askForCount();                       // opens the keyboard
  void takeTyped(const std::string& text);  // accepts 0, whatever `least` is

  void onCreate() override;

  Handlers<int> changed;  // called after each of those, even if the value is the same
  Handlers<> overMost;    // called if a tap would have exceeded `most`

  // Replace the usual steps, in dialogs with handlers of their own.
  std::function<void(Node*)> addTapped, reduceTapped, maxTapped;

  Ptr<Node> add, reduce;
  Ptr<Node> min, max;  // set the smallest and the largest value
  Ptr<Node> field;     // a tap on it opens the keyboard
  Ptr<Label> label;
  std::string prefix;      // text before the number, as in "x3"
  bool showsMost = false;  // whether to show `most`, too: "3/30"
  int least = 1, most = 1;
  int step = 1;
  bool speedsUp = false;  // for prices: the longer a button is held, the larger the steps

 private:
  void bind(const Ptr<Node>& button, void (CountStepper::*tap)(), const std::function<void(Node*)>* instead = nullptr);
  void hold(int direction, int heldMs);
  void moveBy(int64_t way);
  void choose(int value);
  void show();

  int value_ = 1;
};

}  // namespace game
