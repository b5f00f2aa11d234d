#include "engine/layered/puppeteers.h"

#include <algorithm>

#include "engine/values/numbers.h"

namespace game {

static float shareOf(float time, float whole) { return whole > 0 ? std::clamp(time / whole, 0.f, 1.f) : time > 0; }

// ---- motions

bool MotionQueue::reserve(int priority) {
  if (priority != force && (priority <= reserved_ || priority <= current_)) return false;
  reserved_ = priority;
  return true;
}

void MotionQueue::start(const Ref<LayeredMotion>& motion, int priority) {
  for (Playing& old : playing_) old.end = std::min(old.end, old.time + old.motion->fadeOut);
  playing_.push_back({motion, 0, motion->time});
  current_ = priority;
  release();
}

bool MotionQueue::advance(Puppet& puppet, float seconds) {
  if (finished()) return false;
  puppet.returnToRest();  // so that nothing remains of an interrupted motion
  for (Playing& playing : playing_) {
    const LayeredMotion& motion = *playing.motion;
    const float time = playing.time += seconds;
    const float weight = shareOf(time, motion.fadeIn) * shareOf(playing.end - time, motion.fadeOut);
    for (const LayeredCurve& curve : motion.curves)
      puppet.setParam(curve.target, curve.at(time, puppet.restingParam(curve.target)), weight);
    for (const LayeredCurve& curve : motion.parts)
      puppet.setPartOpacity(curve.target, curve.at(time, puppet.restingOpacity(curve.target)), weight);
  }
  std::erase_if(playing_, [](const Playing& playing) { return playing.time >= playing.end; });
  if (finished()) current_ = none;
  return true;
}

// ---- the face

void ExpressionQueue::advance(Puppet& puppet, float seconds) {
  constexpr float kFadeSeconds = 0.3f;
  for (Shown& shown : shown_) {
    const float change = (&shown == &shown_.back() ? seconds : -seconds) / kFadeSeconds;
    const float weight = shown.weight = std::clamp(shown.weight + change, 0.f, 1.f);
    for (const auto& [name, value] : shown.expression->add) puppet.addToParam(name, value, weight);
    for (const auto& [name, value] : shown.expression->times) puppet.setParam(name, puppet.param(name) * value, weight);
    for (const auto& [name, value] : shown.expression->set) puppet.setParam(name, value, weight);
  }
  while (shown_.size() > 1 && shown_.front().weight == 0) shown_.erase(shown_.begin());
}

void EyeBlink::advance(Puppet& puppet, float seconds) {
  constexpr float kClosing = 0.08f, kShut = 0.05f, kOpening = 0.14f, kShortestPause = 1.5f, kLongestPause = 5;
  time_ += seconds;
  const float closed = shareOf(time_, kClosing) - shareOf(time_ - kClosing - kShut, kOpening);
  for (const char* eye : {"PARAM_EYE_L_OPEN", "PARAM_EYE_R_OPEN"})
    puppet.setParam(eye, puppet.restingParam(eye) * (1 - closed));
  if (time_ > kClosing + kShut + kOpening) time_ = -Random::range(kShortestPause, kLongestPause);
}

// ---- hair, cloth and hands

void swing(Puppet& puppet, LayeredPhysics& physics, float seconds) {
  for (LayeredSpring& spring : physics.springs) {
    const float pull = puppet.param(spring.from);
    // Solved for the end of the step: so a stiff spring stays stable even in a long frame.
    spring.speed = (spring.speed + spring.stiff * (pull - spring.place) * seconds) /
                   (1 + spring.damp * seconds + spring.stiff * seconds * seconds);
    spring.place += spring.speed * seconds;
    puppet.addToParam(spring.to, spring.place - pull, spring.scale);
  }
}

void showOneOfEach(Puppet& puppet, const LayeredPose& pose) {
  for (const auto& group : pose.groups) {
    const auto chosen = std::ranges::max_element(group, {}, [&](const auto& id) { return puppet.partOpacity(id); });
    for (const std::string& id : group) puppet.setPartOpacity(id, &id == &*chosen);
  }
}

}  // namespace game
