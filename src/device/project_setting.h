// How hard the device works at drawing.
#pragma once

namespace game::ProjectSetting {

inline constexpr int usualFps = 31;
inline constexpr int qualityLevels = 3;

void setQualityLevel(int lv);  // 0 to 2; every level draws alike, at the game's own rate
void setFps(int fps);          // higher for shows; the restaurant behind them keeps its pace
void setAutiAliasing(int lv);  // for scripts; 0 to 3

inline int antiAliasing = 0;  // samples; kept only, for the pictures have soft edges of their own

}  // namespace game::ProjectSetting
