// Methods as the tables know them.
#pragma once
#include "engine/tables/class.h"

namespace game {

struct Method {
  const char* name;
};

}  // namespace game
