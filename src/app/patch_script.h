// Scripts that mend this version of the game while it runs.
#pragma once
#include "api/application.h"

namespace game {

// The rule of trust: it came with the game, or it is the very one that the server has listed.
bool isTrustedScript(const std::string& path, const std::string& bytes);

}  // namespace game
