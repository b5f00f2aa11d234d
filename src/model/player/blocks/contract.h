// A player's record: the contract.
#pragma once
#include "model/beans/counters.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomContract;
struct PomTaskContract;

struct GameDataContractBlock : GameDataBaseBlock {
  Ref<PomDailyTimes> expWeekLimit = make<PomDailyTimes>(PomDailyTimes::RECOVER_TYPE_WEEK, 5);
  List<Ref<PomContract>> contractList;  // one entry for each season
  List<Ref<PomTaskContract>> taskList;  // tasks that give experience for the contract
  int64_t lastTaskUpdateTime = 0;

  int getnowindex() const;  // index of the running season; -1 between two seasons
  bool isWeekFull() const;  // whether this week's tasks give no more experience; finished ones can't be claimed then

  Ref<PomDailyTimes> getExpWeekLimit() const { return expWeekLimit; }
  void setExpWeekLimit(const Ref<PomDailyTimes>& value) { expWeekLimit = value; }
  List<Ref<PomContract>> getContractList() const { return contractList; }
  void setContractList(const List<Ref<PomContract>>& value) { contractList = value; }
  List<Ref<PomTaskContract>> getTaskList() const { return taskList; }
  void setTaskList(const List<Ref<PomTaskContract>>& value) { taskList = value; }
  int64_t getLastTaskUpdateTime() const { return lastTaskUpdateTime; }
  void setLastTaskUpdateTime(int64_t value) { lastTaskUpdateTime = value; }
};

}  // namespace game
