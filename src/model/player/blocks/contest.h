// A player's record: the cooking contest.
#pragma once
#include "model/player/blocks/base.h"

namespace game {

struct PomTaskContest;
struct RewardBean;

struct GameDataContestBlock : GameDataBaseBlock {
  int64_t createTime = 0;  // when this contest began
  int contestId = -1;
  int interval = 0;
  int group = -1;
  List<Ref<PomTaskContest>> taskList;  // what the player can do for points
  List<Ref<RewardBean>> rewardFirst;   // what the winner gets
  List<Ref<RewardBean>> rewardAu;      // what the gold tier gets
  List<Ref<RewardBean>> rewardAg;      // what the silver tier gets
  List<Ref<RewardBean>> rewardCu;      // what the bronze tier gets
  int countFirst = 0;                  // how often the player has won
  int countAu = 0;                     // how often the player came into the gold tier
  int countAg = 0;                     // how often the player came into the silver tier
  int countCu = 0;                     // how often the player came into the bronze tier
  int64_t start_time = 0;
  int64_t end_time = 0;
  int64_t next_time = 0;  // when the next contest begins

  int getContestId() const { return contestId; }
  void setContestId(int value) { contestId = value; }
  int getInterval() const { return interval; }
  void setInterval(int value) { interval = value; }
  int getGroup() const { return group; }
  void setGroup(int value) { group = value; }
  List<Ref<PomTaskContest>> getTaskList() const { return taskList; }
  void setTaskList(const List<Ref<PomTaskContest>>& value) { taskList = value; }
  List<Ref<RewardBean>> getRewardFirst() const { return rewardFirst; }
  void setRewardFirst(const List<Ref<RewardBean>>& value) { rewardFirst = value; }
  List<Ref<RewardBean>> getRewardAu() const { return rewardAu; }
  void setRewardAu(const List<Ref<RewardBean>>& value) { rewardAu = value; }
  List<Ref<RewardBean>> getRewardAg() const { return rewardAg; }
  void setRewardAg(const List<Ref<RewardBean>>& value) { rewardAg = value; }
  List<Ref<RewardBean>> getRewardCu() const { return rewardCu; }
  void setRewardCu(const List<Ref<RewardBean>>& value) { rewardCu = value; }
  int getCountFirst() const { return countFirst; }
  void setCountFirst(int value) { countFirst = value; }
  int getCountAu() const { return countAu; }
  void setCountAu(int value) { countAu = value; }
  int getCountAg() const { return countAg; }
  void setCountAg(int value) { countAg = value; }
  int getCountCu() const { return countCu; }
  void setCountCu(int value) { countCu = value; }
  int64_t getStart_time() const { return start_time; }
  void setStart_time(int64_t value) { start_time = value; }
  int64_t getEnd_time() const { return end_time; }
  void setEnd_time(int64_t value) { end_time = value; }
  int64_t getNext_time() const { return next_time; }
  void setNext_time(int64_t value) { next_time = value; }
};

}  // namespace game
