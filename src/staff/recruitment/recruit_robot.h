// A capsule machine, "Staff/RecruitRobot", for scripts.
#pragma once
#include "api/callback.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"

namespace game {

// A ball that falls and bounces off its siblings and a round wall. The wall's centre is the origin of the parent node.
class CapsuleBody : public Component {
 public:
  float radius = 30, wallRadius = 150;

  void addForce(Vec2 force);  // gives the ball a push
  void addTorque(float torque);
  void rest();

  void onFrame() override;

 private:
  void bounceOff(CapsuleBody& other);
  void stayInside();

  Vec2 speed_;
  float spin_ = 0;  // degrees per second
};

class RecruitRobot : public Component {
 public:
  void setLabelTip(const std::string& title, const std::string& dest);
  void doExcateBall(callbackInt whenDone);  // shakes the machine and drops one capsule
  Routine readyDown();
  bool isInging() const { return isIng; }
  void resetBallPosition();

  void onCreate() override;
  void onStart() override;

  Ptr<RotationTween> switchTween;
  Ptr<CapsuleBody> ball;  // the capsule that comes out
  List<Ptr<CapsuleBody>> body2d;
  Ptr<Label> labelTitle, LabelTip;
  callbackInt callInt;
  bool isIng = false;  // true from doExcateBall() until resetBallPosition()
};

}  // namespace game
