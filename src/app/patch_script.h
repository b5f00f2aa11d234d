// Patch scripts, which correct this version of the game while it runs.
#pragma once
#include "api/application.h"

namespace game {

// Whether a script can be trusted: it came with the game, or the server has listed a file with exactly these bytes.
bool isTrustedScript(const std::string& path, const std::string& bytes);

}  // namespace game
