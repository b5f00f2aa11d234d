// A player's record: activity missions.
#pragma once
#include "model/player/blocks/base.h"

namespace game {

// The game doesn't use this record.
struct GameDataMissionBlock : GameDataBaseBlock {
  int64_t lastClearActiveMissionTime = 0;
  List<int> clearActiveMissionIds;
  int activeNum = 0;

  int64_t getLastClearActiveMissionTime() const { return lastClearActiveMissionTime; }
  void setLastClearActiveMissionTime(int64_t value) { lastClearActiveMissionTime = value; }
  List<int> getClearActiveMissionIds() const { return clearActiveMissionIds; }
  void setClearActiveMissionIds(const List<int>& value) { clearActiveMissionIds = value; }
  int getActiveNum() const { return activeNum; }
  void setActiveNum(int value) { activeNum = value; }
};

}  // namespace game
