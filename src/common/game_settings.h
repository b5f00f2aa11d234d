// The settings of the game. `build/client --help` explains them to players.
#pragma once
#include "engine/host/setting_table.h"

namespace game {

extern const SettingTable gameSettings;

}  // namespace game
