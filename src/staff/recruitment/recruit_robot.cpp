/*
 * Simulates a capsule machine: balls that fall, spin and collide inside a round wall, and the
 * sequence that shakes them and brings one out. Each CapsuleBody moves itself once per frame,
 * while RecruitRobot only gives pushes and switches the chosen ball on. A run goes from
 * doExcateBall() through readyDown() to the callback, and resetBallPosition() makes the machine
 * ready again.
 */
#include "staff/recruitment/recruit_robot.h"

#include <cmath>

#include "common/tool.h"
#include "engine/scene/clock.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- capsules

static constexpr float kCapsuleBounce = 0.5f;  // the share of the speed that a collision gives back

// The part of the speed that points along `direction`, which must have length 1. It is negative
// for movement the other way.
static float speedAlong(Vec2 speed, Vec2 direction) { return speed.x * direction.x + speed.y * direction.y; }

void CapsuleBody::addForce(Vec2 force) {
  constexpr float kSpeedOfAForce = 6;
  speed_ = speed_ + force * kSpeedOfAForce;
}

void CapsuleBody::addTorque(float torque) {
  constexpr float kSpinOfATorque = 300;
  spin_ += torque * kSpinOfATorque;
}

void CapsuleBody::rest() {
  speed_ = {};
  spin_ = 0;
}

void CapsuleBody::onFrame() {
  constexpr float kGravity = 1200, kFriction = 1.5f;
  const float step = Clock::frameTime();
  // An exponential makes friction independent of the frame rate: two steps of 0.01 s slow a ball
  // as much as one of 0.02 s.
  const float kept = std::exp(-kFriction * step);
  speed_ = (speed_ + Vec2{0, -kGravity * step}) * kept;
  spin_ *= kept;
  node->setPosition(node->position() + Vec3(speed_ * step));
  node->setRotation(node->rotation() + Vec3{0, 0, spin_ * step});
  for (Node* brother : node->parent()->children())
    if (auto* other = brother->get<CapsuleBody>(); other && other != this) bounceOff(*other);
  stayInside();
}

void CapsuleBody::bounceOff(CapsuleBody& other) {
  const Vec2 apart = Vec2(node->position()) - Vec2(other.node->position());
  const float distance = apart.length();
  const float overlap = radius + other.radius - distance;
  // Two balls at the same place have no direction to part in, and dividing by the distance would
  // fail.
  if (overlap <= 0 || distance == 0) return;
  const Vec2 away = apart * (1 / distance);
  node->setPosition(node->position() + Vec3(away * overlap));
  // Only balls that approach each other exchange speed; min() ignores those already parting. At a
  // closing speed of 100 each changes by 75, so they part at 50.
  const Vec2 blow = away * (std::min(speedAlong(speed_ - other.speed_, away), 0.0f) * (1 + kCapsuleBounce) / 2);
  speed_ = speed_ - blow;
  other.speed_ = other.speed_ + blow;
}

void CapsuleBody::stayInside() {
  const Vec2 place = node->position();
  // With the default radii the centre may be up to 120 from the origin. An outward speed of 100
  // becomes an inward one of 50.
  if (place.length() <= wallRadius - radius) return;
  const Vec2 outwards = place * (1 / place.length());
  node->setPosition(outwards * (wallRadius - radius));
  speed_ = speed_ - outwards * (std::max(speedAlong(speed_, outwards), 0.0f) * (1 + kCapsuleBounce));
}

// ---- the machine

void RecruitRobot::onCreate() {
  switchTween = node->child<RotationTween>("Switch");
  ball = node->child<CapsuleBody>("Ball");
  labelTitle = node->child<Label>("Title/FontTitle");
  LabelTip = node->child<Label>("LabelTip");
  resetBallPosition();
  for (CapsuleBody* capsule : node->child("Sark")->all<CapsuleBody>()) body2d.add(capsule);
}

void RecruitRobot::onStart() {
  UIUntils::setLabelEffect(labelTitle.get(), 11);
  UIUntils::setLabelEffect(LabelTip.get(), 6);
}

void RecruitRobot::setLabelTip(const std::string& title, const std::string& dest) {
  labelTitle->setText(title);
  LabelTip->setText(dest);
}

void RecruitRobot::doExcateBall(callbackInt whenDone) {
  switchTween->reset();
  switchTween->play();
  // Stored before the routine starts, which reads it 3 seconds later.
  callInt = std::move(whenDone);
  for (const Ptr<CapsuleBody>& capsule : body2d) {
    capsule->addForce({float(Tool::getRandomInt(-40, 40)), float(Tool::getRandomInt(50, 200))});
    capsule->addTorque(float(Tool::getRandomInt(-2, 2)));
  }
  start(this, readyDown());
}

Routine RecruitRobot::readyDown() {
  constexpr double kPause = 1.5;
  isIng = true;
  co_await seconds(kPause);
  ball->node->setActive(true);
  co_await seconds(kPause);
  // Calls a copy, so the callback may start another run and replace callInt.
  if (const callbackInt call = callInt) call(Callback::SUCCESS);
}

void RecruitRobot::resetBallPosition() {
  isIng = false;
  ball->node->setActive(false);
  ball->node->setPosition({57, -129});
  // Without this the ball would reappear with the speed of its last fall.
  ball->rest();
}

}  // namespace game
