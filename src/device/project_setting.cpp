#include "device/project_setting.h"

#include "engine/scene/clock.h"

namespace game::ProjectSetting {

void setQualityLevel(int) { Clock::setFps(kFramesPerSecond); }

}  // namespace game::ProjectSetting
