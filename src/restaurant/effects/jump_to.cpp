/*
 * Moves a node along parabolas laid over the straight line to its target. `creat` comes first, and
 * again for each further leg; `logic` turns the elapsed time into a share of the way, and `hop`
 * places the node.
 */
#include "restaurant/effects/jump_to.h"

#include <cmath>

#include "engine/scene/clock.h"

namespace game {

void JumpTo::creat(Vec3 target, float height, int hops, float time, bool lowers, bool startsSlowly) {
  _previousPos = _startPosition = node->position();
  _delta = target;
  _deltacha = target - _startPosition;
  _height = _heightback = height;
  _jumps = hops;
  _duration = time;
  _elapsed = lastRise = riseBefore = 0;
  shuijianflag = lowers;
  jiasuflag = startsSlowly;
  initleflag = true;
  overflag = false;
}

void JumpTo::logic() {
  constexpr float easing = 2.5f;
  if (!initleflag) return;
  _elapsed += Clock::frameTime();
  // With a slow start, half the time covers only 0.5^2.5, about 0.18 of the way.
  if (_elapsed < _duration) return hop(std::pow(_elapsed / _duration, jiasuflag ? easing : 1));
  node->setPosition(_delta);
  overflag = true;
  if (!mycallback) return;
  destroy(node.get());  // only takes effect at the end of the frame, even if the callback fails
  const auto landed = std::exchange(mycallback, nullptr);
  landed(0);
}

void JumpTo::hop(float share) {
  const float phase = std::fmod(float(_jumps) * share, 1.f);
  const float rise = _deltacha.y * share + 4 * _height * phase * (1 - phase);
  // True in the frame after the lowest one. Three hops of 60 thus become about 60, 40 and 20 high.
  const bool bounces = shuijianflag && riseBefore > lastRise && rise > lastRise;
  riseBefore = lastRise;
  lastRise = rise;
  if (bounces) {
    lastRise = riseBefore = 0;
    _height = _heightback * (1 - share);
  }
  _startPosition = node->position() - _previousPos + _startPosition;
  _previousPos = _startPosition + Vec3{_deltacha.x * share, rise, 0};
  node->setPosition(_previousPos);
}

void JumpTo::onFrame() {
  if (mycallback) logic();
}

}  // namespace game
