// Lets failed expectations print a vector, rectangle or colour by its numbers, e.g. "{ 20, 0 }". It is precompiled for
// all tests, because a test without it would print bytes.
#pragma once
#include <gtest/gtest.h>

#include <bit>

#include "engine/scene/values.h"

namespace game {

template <class T, class... Others>
concept OneOf = (std::same_as<T, Others> || ...);

void PrintTo(const OneOf<Vec2, Vec3, Vec4, Rect, Colour> auto& value, std::ostream* out) {
  *out << testing::PrintToString(std::bit_cast<std::array<float, sizeof value / sizeof(float)>>(value));
}

}  // namespace game
