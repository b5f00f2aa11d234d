// Random numbers for battles, free cells and questions. Scripts and patches can replace them here.
#pragma once
#include <limits>

#include "engine/values/numbers.h"

namespace game::CTTools {

struct Generator {
  int Next() const { return Next(0, std::numeric_limits<int>::max()); }
  int Next(int maxValue) const { return Next(0, maxValue); }
  int Next(int minValue, int maxValue) const { return Random::range(minValue, maxValue); }  // less than `maxValue`
};
inline Generator rd;

}  // namespace game::CTTools
