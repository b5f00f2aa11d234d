// Lets time pass for the scene.
#pragma once
#include "engine/scene/scene.h"

namespace game {

inline void pass(int frames) {
  for (int i = 0; i < frames; ++i) Loop::frame();
}

}  // namespace game
