// Two ways to send a node somewhere: straight at a target, and along a curve.
#pragma once
#include "api/callback.h"
#include "engine/scene/node.h"

namespace game {

// Flies to a node of the same parent, wherever that goes meanwhile.
class BaseBullet : public Component {
 public:
  static constexpr int STATE_READY = 0, STATE_MOVE = 1, STATE_DEAD = 2;

  virtual void init() { setState(STATE_READY); }
  virtual void attackTarget(Node* goal);
  virtual void moveBullet();
  virtual void hitedTarget();
  virtual void logic();
  virtual void setState(int value) { state = value; }
  virtual void setCallInt_HitTarget(callbackInt callInt) { callInt_HitTarget = std::move(callInt); }

  void onCreate() override { init(); }
  void onFrame() override { logic(); }

  int state = STATE_READY;
  float lineSpeed = 0;  // a frame
  Ptr<Node> goalTransform;
  callbackInt callInt_HitTarget;
};

// A cubic curve from `startPostion`; the other three points count from there. Its owner steps it.
class BezierBy : public Component {
 public:
  void logic();             // one frame
  void update(float time);  // 0 to 1
  static float bezierat(float a, float b, float c, float d, float time);

  Vec3 startPostion, endPosition, controlPoint_1, controlPoint_2;
  float _elapsed = 0, _duration = 0;
  bool overflag = false;
};

}  // namespace game
