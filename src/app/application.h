// Opens the game, lets it run and closes it.
#pragma once
#include "app/options.h"
#include "devtools/played/play_script.h"
#include "engine/host/setting_table.h"

namespace game {

// Folders, clock, window. The server inside takes settings of its own.
void openGame(const Options& options, const SettingTable& ofServerInside);
void logInAtStart(const std::string& account, const std::string& password);  // without a question or a tap
bool isServerElsewhere(const Options& options);                              // or shall the game bring its own?
int playGame(const Options& options, PlayScript::MoreWords more);  // until it ends; gives the program's exit status

}  // namespace game
