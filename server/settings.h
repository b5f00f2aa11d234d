// What a host can set, and its usual values.
#pragma once
#include "engine/host/setting_table.h"

namespace game::server {

extern const SettingTable hostSettings;
int hostNumber(const std::string& name);  // its usual value, if none is given

}  // namespace game::server
