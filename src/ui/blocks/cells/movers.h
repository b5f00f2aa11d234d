// Two components that move a node: straight to a target, and along a curve.
#pragma once
#include "api/callback.h"
#include "engine/scene/node.h"

namespace game {

// Flies to another child of the same parent, even if that moves.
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
  float lineSpeed = 0;  // per frame
  Ptr<Node> goalTransform;
  callbackInt callInt_HitTarget;
};

// A cubic curve from `startPostion`; the other three points are relative to it. The owner has to call logic().
class BezierBy : public Component {
 public:
  void logic();             // moves the node; call it once in each frame
  void update(float time);  // 0 to 1
  static float bezierat(float a, float b, float c, float d, float time);

  Vec3 startPostion, endPosition, controlPoint_1, controlPoint_2;
  float _elapsed = 0, _duration = 0;
  bool overflag = false;
};

}  // namespace game
