/*
 * Refreshes a mission notice from a newer one and then restores its creation time.
 */
#include "model/beans/family/missions.h"

namespace game {

void PomFamilyMissionNotice::copyfrom(const Ref<PomFamilyMissionNotice>& newMission) {
  const int64_t created = createTime;
  takeOver(*newMission);
  createTime = created;
}

}  // namespace game
