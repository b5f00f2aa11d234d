// The settings of a server, with their default values.
#pragma once
#include "engine/host/setting_table.h"

namespace game::server {

extern const SettingTable hostSettings;

// Return the value that was given, or else the default.
std::string hostSetting(const std::string& name);
int hostNumber(const std::string& name);

}  // namespace game::server
