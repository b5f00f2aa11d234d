// What outlives all scenes.
#pragma once
#include <string>

namespace game {

// Scripts mend this version of the game while it runs: "mylua/hotfix/" + version code + `suffix` + ".lua", if there is
// one and it is trusted. What an earlier run of it replaced is taken back first. False without one.
bool runPatchScript(const std::string& suffix);

namespace UILauncher {
void printLuaState();
}

// A new visitor gets a picture with the name of his account, for the day he needs help with it.
void saveVisitorPicture(const std::string& account);

}  // namespace game
