// Functions of the application, which don't depend on a scene.
#pragma once
#include <string>

namespace game {

// Runs the patch script for this version of the game, if there is one and it is trusted: "mylua/hotfix/" + version code
// + `suffix` + ".lua". First undoes what an earlier run of the same script has replaced. Returns false if there is no
// script.
bool runPatchScript(const std::string& suffix);

namespace UILauncher {
void printLuaState();
}

// Saves a picture with the name of a new visitor's account. The player may need it one day to get help with the
// account.
void saveVisitorPicture(const std::string& account);

}  // namespace game
