#include "device/project_setting.h"

#include "common/installation.h"
#include "common/logger.h"
#include "engine/scene/clock.h"

namespace game::ProjectSetting {

void setQualityLevel(int lv) {
  constexpr const char* names[qualityLevels] = {"Low", "Medium", "High"};
  if (lv < 0 || lv >= std::ssize(names)) return;
  Logger::Log(std::string("设置品质===============") + names[lv] + "      " + std::to_string(lv));
  setFps(PellixStatic::FPS);
}

void setFps(int fps) { Clock::setFps(fps > 0 ? fps : PellixStatic::FPS); }

void setAutiAliasing(int lv) {
  constexpr int samples[] = {0, 2, 4, 8};
  if (lv >= 0 && lv < std::ssize(samples)) antiAliasing = samples[lv];
}

}  // namespace game::ProjectSetting
