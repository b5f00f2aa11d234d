// A capsule machine, for scripts that want one: "Staff/RecruitRobot".
#pragma once
#include "api/callback.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"

namespace game {

// A ball that falls and bounces, off its brothers and inside a round wall about its parent's origin.
class CapsuleBody : public Component {
 public:
  float radius = 30, wallRadius = 150;

  void addForce(Vec2 force);  // a push
  void addTorque(float torque);
  void rest();

  void onFrame() override;

 private:
  void bounceOff(CapsuleBody& other);
  void stayInside();

  Vec2 speed_;
  float spin_ = 0;  // degrees a second
};

class RecruitRobot : public Component {
 public:
  void setLabelTip(const std::string& title, const std::string& dest);
  void doExcateBall(callbackInt whenDone);  // runs it once
  Routine readyDown();
  bool isInging() const { return isIng; }
  void resetBallPosition();

  void onCreate() override;
  void onStart() override;

  Ptr<RotationTween> switchTween;
  Ptr<CapsuleBody> ball;  // the one that comes out
  List<Ptr<CapsuleBody>> body2d;
  Ptr<Label> labelTitle, LabelTip;
  callbackInt callInt;
  bool isIng = false;  // from a run until the next reset
};

}  // namespace game
