// What the parts of a player's record have in common.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct GameDataBaseBlock : PomBaseBean {};

}  // namespace game
