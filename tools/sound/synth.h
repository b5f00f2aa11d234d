// Turns a recipe into sound.
#pragma once

#include "recipe.h"

namespace game::sound {

constexpr int sampleRate = 44100;

// Two sides of equal length, between -1 and 1.
struct Sound {
  std::vector<float> left, right;
};

Sound play(const Recipe& recipe);

}  // namespace game::sound
