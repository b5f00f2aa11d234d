#include "model/player/blocks/contract.h"

#include "defs/rows/global.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/goals.h"

namespace game {

int GameDataContractBlock::getnowindex() const {
  const int64_t now = ServerTime::now();
  return firstIndexWith(contractList, [=](auto& season) { return season.startTime < now && now < season.endTime; });
}

bool GameDataContractBlock::isWeekFull() const {
  return expWeekLimit->getTimes() >= GlobalDef::getValue("CONTRACT_TASKEXPLIMIT_WEEKLY_VALUE");
}

}  // namespace game
