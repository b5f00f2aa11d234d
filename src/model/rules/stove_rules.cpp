#include "model/rules/stove_rules.h"

#include "model/beans/deeds/jobs.h"
#include "model/player/game_data.h"

namespace game {

OnTheFire losesWithout(const GameData& data, int64_t cookUid, int64_t now) {
  const auto batch = data.getCookingSequenceByStaff(cookUid);
  if (batch && !batch->isStateFinish() && !batch->isFinished(now)) return OnTheFire::batch;
  const auto study = data.getDishUpgradeSequencebyStaff(cookUid);
  return study && !study->isFinished(now) ? OnTheFire::research : OnTheFire::nothing;
}

void takeOffTheFire(GameData& data, int64_t cookUid, int64_t now) {
  switch (losesWithout(data, cookUid, now)) {
    case OnTheFire::nothing: return;
    case OnTheFire::batch: return void(data.removeCookSequence(data.getCookingSequenceByStaff(cookUid)->uid));
    case OnTheFire::research:
      return void(data.removeDishUpgradeSequence(data.getDishUpgradeSequencebyStaff(cookUid)->uid));
  }
}

}  // namespace game
