// The settings of the game. docs/options.md explains them to players.
#pragma once
#include "engine/host/setting_table.h"

namespace game {

extern const SettingTable gameSettings;

}  // namespace game
