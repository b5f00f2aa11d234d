// A player's record: work at friends' restaurants.
#pragma once
#include "model/beans/counters.h"
#include "model/player/blocks/base.h"

namespace game {

struct GameDataWorkBlock : GameDataBaseBlock {
  // How often the player's girls have worked at friends' restaurants today.
  Ref<PomDailyTimes> times = make<PomDailyTimes>();

  int getWrokTimes() const;  // how often the VIP level of this device's player allows it in a day
  int getTimess() const { return getWrokTimes() - times->getTimes(); }  // how often it is still possible today
  void subTimes() { times->addOneTime(); }

  void setTimes(const Ref<PomDailyTimes>& value) { times = value; }
};

}  // namespace game
