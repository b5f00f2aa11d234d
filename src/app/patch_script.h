// Scripts that mend this version of the game while it runs.
#pragma once
#include "api/application.h"

namespace game {

bool isPackagedScript(const std::string& path, const std::string& bytes);  // the rule of trust: nothing is downloaded

}  // namespace game
