// Fading a widget in or out.
#pragma once
#include "engine/motion/tween.h"

namespace game {

struct Fade {
  static constexpr float kUsualDelay = 0.1f;

  float from = 0, to = 1;
  float duration = 1;
  float delay = kUsualDelay;
};

// Begins a fade, which replaces any other fade of the node.
AlphaTween* fade(Node* node, Fade how, std::function<void()> then = {});
void stopTweens(Node* node);  // leaves the node as it is now, and calls no handlers

}  // namespace game
