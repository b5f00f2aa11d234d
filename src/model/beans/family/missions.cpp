#include "model/beans/family/missions.h"

namespace game {

void PomFamilyMissionNotice::copyfrom(const Ref<PomFamilyMissionNotice>& newMission) {
  const int64_t created = createTime;
  *this = *newMission;
  createTime = created;
}

}  // namespace game
