// Scripts that mend this version of the game while it runs.
#pragma once
#include <string>

namespace game {

// "mylua/hotfix/" + version code + `suffix` + ".lua", if there is one and it is trusted. What an earlier run of it
// replaced is taken back first.
void runPatchScript(const std::string& suffix);

bool isPackagedScript(const std::string& path, const std::string& bytes);  // the rule of trust: nothing is downloaded

}  // namespace game
