#include "model/rules/stove_rules.h"

#include "model/beans/deeds/jobs.h"
#include "model/player/game_data.h"

namespace game {

void takeOffTheFire(GameData& data, int64_t cookUid, int64_t now) {
  if (const auto batch = data.getCookingSequenceByStaff(cookUid);
      batch && !batch->isStateFinish() && !batch->isFinished(now))
    data.removeCookSequence(batch->uid);
  if (const auto study = data.getDishUpgradeSequencebyStaff(cookUid); study && !study->isFinished(now))
    data.removeDishUpgradeSequence(study->uid);
}

}  // namespace game
