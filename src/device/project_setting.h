// How hard the device works at drawing.
#pragma once

namespace game::ProjectSetting {

void setQualityLevel(int lv);  // every level draws alike, at the game's own rate

}  // namespace game::ProjectSetting
