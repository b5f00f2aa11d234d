// A tween changes one value of its node over time. A node has at most one tween of each kind.
// value = from + (to - from) x curve(progress), computed anew in each step, so `from` and `to` may change meanwhile.
#pragma once
#include "engine/scene/node.h"

namespace game {

// A smooth curve through all keys. Its values may exceed 1.
struct Curve {
  std::vector<Vec2> keys{{0, 0}, {1, 1}};  // (time, value)
  float at(float time) const;
  static Curve dialog() { return {{{0, 0}, {0.8f, 1.05f}, {1, 1}}}; }  // for the opening of every dialog
};

enum class Repeat { once, loop, pingPong };

class Tween : public Component {
 public:
  float duration = 1;
  float delay = 0;  // seconds before a run that starts from rest, also backwards
  Curve curve;
  Repeat repeat = Repeat::once;
  bool whileHidden = false;  // whether it goes on while the node is hidden
  Handlers<> finished;       // called once at the end of a run in either direction; never with loop or pingPong

  void reset();  // puts the node at `from` at once
  void play();   // continues from the present progress
  void playBack();
  float progress() const { return progress_; }

  void onMotion() override;
  bool movesWhileHidden() const override { return whileHidden; }
  void copyFrom(const Component& source) override;

 protected:
  virtual void apply(float factor) = 0;      // 0 = from, 1 = to
  virtual bool changedSinceEnd() const = 0;  // `from` or `to` differ from those of the last run

 private:
  void run(int direction);
  float progress_ = 0;
  float waited_ = 0;
  int direction_ = 1;
  bool resting_ = true;
};

// The base of all tweens of one type of value. Subclasses say how the node's value is read and written.
template <class Value>
class ValueTween : public Tween {
 public:
  Value from{};
  Value to{};
  virtual Value value() const = 0;
  virtual void setValue(Value value) = 0;

 protected:
  void apply(float factor) override;
  bool changedSinceEnd() const override { return !(from == lastFrom_ && to == lastTo_); }

 private:
  Value lastFrom_{};
  Value lastTo_{};
};

class PositionTween : public ValueTween<Vec3> {
 public:
  Vec3 value() const override;
  void setValue(Vec3 value) override;
};
class ScaleTween : public ValueTween<Vec3> {
 public:
  ScaleTween() { from = to = {1, 1, 1}; }
  Vec3 value() const override;
  void setValue(Vec3 value) override;
};
class RotationTween : public ValueTween<Vec3> {  // absolute degrees, may pass 360
 public:
  Vec3 value() const override;
  void setValue(Vec3 value) override;
};
class AlphaTween : public ValueTween<float> {  // of the node's panel if it has one, else of its widget
 public:
  AlphaTween() { from = to = 1; }
  float value() const override;
  void setValue(float value) override;
};
class ColourTween : public ValueTween<Colour> {
 public:
  Colour value() const override;
  void setValue(Colour value) override;
};
class WidthTween : public ValueTween<int> {
 public:
  int value() const override;
  void setValue(int value) override;
};

// Starts a tween of kind T on the node, from the present value to `to`. Adds the component if the node has none.
template <class T, class Value>
T* tween(Node* node, float duration, Value to) {
  T* one = node->ensure<T>();
  one->from = one->value();
  one->to = to;
  one->duration = duration;
  one->delay = 0;
  one->reset();
  one->play();
  return one;
}

}  // namespace game
