// Opens the game, lets it run and closes it.
#pragma once
#include "app/options.h"
#include "devtools/played/play_script.h"
#include "engine/host/setting_table.h"

namespace game {

// Prepares everything up to the first scene: folders, clock, window, tables. `ofServers` lists the settings of a
// server. They are checked, too, if the game starts its own.
void openGame(const Options& options, const SettingTable& ofServers);
// Logs in as soon as the cover is ready, without a tap.
void logInAtStart(const std::string& account, const std::string& password);
bool isServerElsewhere(const Options& options);  // whether the game joins another server instead of starting its own
// Runs the game until it ends. Returns the program's exit status.
int playGame(const Options& options, PlayScript::MoreFunctions more);

}  // namespace game
