// Changes a puppet's parameters from frame to frame.
#pragma once
#include "engine/layered/puppet.h"

namespace game {

// Plays one motion, while the previous one fades out.
class MotionQueue {
 public:
  enum Priority { none, idle, normal, force };

  // False while a motion of this or a higher priority plays or is reserved; `force` always succeeds.
  bool reserve(int priority);
  void release() { reserved_ = none; }
  void start(const Ref<LayeredMotion>& motion, int priority);
  bool finished() const { return playing_.empty(); }
  bool advance(Puppet& puppet, float seconds);  // false if there was nothing to play

 private:
  struct Playing {
    Ref<LayeredMotion> motion;
    float time, end;
  };
  std::vector<Playing> playing_;
  int current_ = none, reserved_ = none;
};

// An expression stays until the next one has faded in over it.
class ExpressionQueue {
 public:
  void start(const Ref<LayeredExpression>& expression) { shown_.push_back({expression, 0}); }
  void advance(Puppet& puppet, float seconds);

 private:
  struct Shown {
    Ref<LayeredExpression> expression;
    float weight;
  };
  std::vector<Shown> shown_;
};

class EyeBlink {
 public:
  void advance(Puppet& puppet, float seconds);

 private:
  float time_ = -2;  // seconds since the lids began to close; negative before that
};

void swing(Puppet& puppet, LayeredPhysics& physics, float seconds);
void showOneOfEach(Puppet& puppet, const LayeredPose& pose);  // of each group, shows only the part that is most opaque

}  // namespace game
