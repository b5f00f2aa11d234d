// The settings of a server, with their default values.
#pragma once
#include <vector>

#include "engine/host/setting_table.h"

namespace game::server {

extern const SettingTable hostSettings;

// Return the value that was given, or else the default.
std::string hostSetting(const std::string& name);
int hostNumber(const std::string& name);

// Players whom the host has banned with --banned_ID. They can't log in, and nobody sees what they wrote for all, nor
// finds them in lists from which players choose others. What they shared stays, e.g. goods and families.
std::string reasonOfBan(int userId);  // empty if the player isn't banned
inline bool isBanned(int userId) { return !reasonOfBan(userId).empty(); }
std::vector<int> bannedPlayers();

}  // namespace game::server
