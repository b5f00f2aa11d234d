/*
 * Moves nodes frame by frame: a bullet steps towards its target's present position and then
 * reports the hit, while a curve is followed by elapsed time until `overflag` is set.
 */
#include "ui/blocks/cells/movers.h"

#include <algorithm>

#include "common/tool.h"
#include "engine/scene/clock.h"

namespace game {

// ---- straight to a target

void BaseBullet::attackTarget(Node* goal) {
  goalTransform = goal;
  setState(STATE_MOVE);
}

void BaseBullet::logic() {
  if (state == STATE_MOVE) moveBullet();
}

// The node is shown at its target for one frame before it hits.
void BaseBullet::moveBullet() {
  const Vec3 at = node->position(), goal = goalTransform->position();
  // An exact comparison works because the last step below copies the target's position.
  if (at == goal) return hitedTarget();
  if (Vec2(goal - at).length() < lineSpeed) return node->setPosition(goal);
  const Array<float> step = Tool::calcSpeed(at.x, at.y, goal.x, goal.y, lineSpeed);
  node->setPosition(at + Vec3(step[0], step[1]));
}

void BaseBullet::hitedTarget() {
  setState(STATE_DEAD);
  // Calls a copy, so the callback may replace the member.
  if (const callbackInt call = callInt_HitTarget) call(0);
}

// ---- along a curve

void BezierBy::logic() {
  _elapsed += Clock::frameTime();
  // With a _duration of 0 the first call ends the curve, and nothing is divided by zero.
  if (_duration > _elapsed)
    update(std::clamp(_elapsed / _duration, 0.0f, 1.0f));
  else
    overflag = true;
}

void BezierBy::update(float time) {
  node->setPosition(startPostion + Vec3(bezierat(0, controlPoint_1.x, controlPoint_2.x, endPosition.x, time),
                                        bezierat(0, controlPoint_1.y, controlPoint_2.y, endPosition.y, time)));
}

float BezierBy::bezierat(float a, float b, float c, float d, float time) {
  const double t = time, rest = 1 - t;
  return float(rest * rest * rest * a + 3 * t * rest * rest * b + 3 * t * t * rest * c + t * t * t * d);
}

}  // namespace game
