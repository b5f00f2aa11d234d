#include "common/durations.h"
#include "defs/rows/kitchen.h"
#include "engine/values/numbers.h"
#include "model/beans/tasks/jobs.h"

namespace game {

// Calculates with `float`, like the server, so that both get the same result.
int64_t CookingSequence::getFinishTime() const {
  const float minutes = MenuDef::datas[dishId]->Time[star - 1];
  return startTime + toInt<int64_t>(minutes * float(kMinute));
}

}  // namespace game
