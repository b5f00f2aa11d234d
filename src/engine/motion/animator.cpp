#include "engine/motion/animator.h"

#include <map>

#include "engine/motion/tween.h"
#include "engine/scene/clock.h"

namespace game {

namespace {
struct Scaling {
  float duration;
  Curve scale;  // for times from 0 to 1
};
const Scaling* scalingOf(const std::string& controller) {
  static const std::map<std::string, Scaling> all = {
      {"AnimatorController/ButtonPressController", {0.08f, {{{0, 1}, {1, 0.93f}}}}},
      {"AnimatorController/ButtonReleaseController", {0.26f, {{{0, 0.93f}, {0.45f, 1.06f}, {0.75f, 0.985f}, {1, 1}}}}},
      {"AnimatorController/TabPressController", {0.08f, {{{0, 1}, {1, 0.96f}}}}},
      {"AnimatorController/TabReleaseController", {0.2f, {{{0, 0.96f}, {0.5f, 1.03f}, {1, 1}}}}},
  };
  const auto found = all.find(controller);
  return found == all.end() ? nullptr : &found->second;
}
}  // namespace

void Animator::setController(const std::string& name) {
  controller_ = name;
  time_ = 0;
}

void Animator::onMotion() {
  const Scaling* scaling = scalingOf(controller_);
  if (!scaling || time_ >= scaling->duration) return;
  time_ += Clock::frameTime();
  const float factor = scaling->scale.at(time_ / scaling->duration);
  node->setScale({factor, factor, 1});
}

}  // namespace game
