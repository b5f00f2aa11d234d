// Settings for the quality and the speed of drawing.
#pragma once

namespace game::ProjectSetting {

inline constexpr int usualFps = 31;
inline constexpr int qualityLevels = 3;

void setQualityLevel(int lv);  // 0 to 2; all levels look the same and have the game's own frame rate
void setFps(int fps);          // higher during animations; the restaurant behind them keeps its speed
void setAutiAliasing(int lv);  // for scripts; 0 to 3

inline int antiAliasing = 0;  // samples; only stored, because the pictures have soft edges already

}  // namespace game::ProjectSetting
