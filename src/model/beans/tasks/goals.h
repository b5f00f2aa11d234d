// Tasks, achievements and contests.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct RewardBean;

// A goal that counts what the player does.
struct PomTask : PomBaseBean {
  static constexpr int NOT_FINISH = 0;
  static constexpr int FINISHED = 1;
  static constexpr int REWARDED = 2;

  int64_t createTime = 0;
  int templateId = -1;   // row in the table for this kind of task
  int monitorType = 0;   // the kind of action that counts, see defs/numbers/monitors.h
  int nowValue = 0;      // how much has been done
  int monitorValue = 0;  // how much must be done
  int itemType = -1;     // only actions with items of this type count; -1 for all
  int itemId = -1;       // only actions with this item count; -1 for all
  int status = 0;
  int statisticsType = 0;

  bool isNotFinish() const { return status == NOT_FINISH; }
  bool isFinish() const { return status == FINISHED; }
  bool isRewarded() const { return status == REWARDED; }

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getMonitorType() const { return monitorType; }
  void setMonitorType(int value) { monitorType = value; }
  int getNowValue() const { return nowValue; }
  void setNowValue(int value) { nowValue = value; }
  int getMonitorValue() const { return monitorValue; }
  void setMonitorValue(int value) { monitorValue = value; }
  int getItemType() const { return itemType; }
  void setItemType(int value) { itemType = value; }
  int getItemId() const { return itemId; }
  void setItemId(int value) { itemId = value; }
  int getStatus() const { return status; }
  void setStatus(int value) { status = value; }
  int getStatisticsType() const { return statisticsType; }
  void setStatisticsType(int value) { statisticsType = value; }
};

// One step of a chapter.
struct PomTaskChild : PomTask {
  bool skipType = false;  // whether the player can skip the step for `price`
  int currencyType = 0;
  float price = 0;
  std::string desc;

  bool isSkipType() const { return skipType; }
  void setSkipType(bool value) { skipType = value; }
  int getCurrencyType() const { return currencyType; }
  void setCurrencyType(int value) { currencyType = value; }
  float getPrice() const { return price; }
  void setPrice(float value) { price = value; }
  std::string getDesc() const { return desc; }
  void setDesc(const std::string& value) { desc = value; }
};

// The chapter that the player has reached in the main line.
struct PomTaskMainline : PomBaseBean {
  int templateId = 0;  // row in the table of chapters
  std::string name;
  std::string desc;
  List<Ref<RewardBean>> rewards;
  std::string script;  // the file of the chapter's story; stored, no effect
  int icon = 0;
  List<Ref<PomTaskChild>> childs;  // the steps of the chapter, all of which must be done
  int status = 0;

  bool isNotFinish() const { return status == PomTask::NOT_FINISH; }
  bool isFinish() const { return status == PomTask::FINISHED; }
  bool isRewarded() const { return status == PomTask::REWARDED; }
  bool isChildsFinish() const;

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
  std::string getDesc() const { return desc; }
  void setDesc(const std::string& value) { desc = value; }
  List<Ref<RewardBean>> getRewards() const { return rewards; }
  void setRewards(const List<Ref<RewardBean>>& value) { rewards = value; }
  std::string getScript() const { return script; }
  void setScript(const std::string& value) { script = value; }
  int getIcon() const { return icon; }
  void setIcon(int value) { icon = value; }
  List<Ref<PomTaskChild>> getChilds() const { return childs; }
  void setChilds(const List<Ref<PomTaskChild>>& value) { childs = value; }
  int getStatus() const { return status; }
  void setStatus(int value) { status = value; }
};

// An achievement.
struct PomTaskAchievement : PomTask {
  std::string name;
  std::string desc;
  std::string desc2;
  int group = 0;
  int icon = 0;

  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
  std::string getDesc() const { return desc; }
  void setDesc(const std::string& value) { desc = value; }
  std::string getDesc2() const { return desc2; }
  void setDesc2(const std::string& value) { desc2 = value; }
  int getGroup() const { return group; }
  void setGroup(int value) { group = value; }
  int getIcon() const { return icon; }
  void setIcon(int value) { icon = value; }
};

// A task of the cooking contest. The player can do it again and again.
struct PomTaskContest : PomTask {
  int score = 0;        // points for each completion
  int total_score = 0;  // points that the task has brought so far
  std::string desc;
  // Type and id of the girl, clothes or vehicle that earn a bonus of `effect` times the score.
  int type = 0;
  int typeId = 0;
  float effect = 0;
  std::string effectDesc;

  int getScore() const { return score; }
  void setScore(int value) { score = value; }
  int getTotal_score() const { return total_score; }
  void setTotal_score(int value) { total_score = value; }
  std::string getDesc() const { return desc; }
  void setDesc(const std::string& value) { desc = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getTypeId() const { return typeId; }
  void setTypeId(int value) { typeId = value; }
  float getEffect() const { return effect; }
  void setEffect(float value) { effect = value; }
  std::string getEffectDesc() const { return effectDesc; }
  void setEffectDesc(const std::string& value) { effectDesc = value; }
};

// A task of the contract.
struct PomTaskContract : PomTask {
  static constexpr byte TASK_CONTRACT_TYPE_DAY = 1;
  static constexpr byte TASK_CONTRACT_TYPE_WEEK = 2;

  int phase = 0;
  byte type = TASK_CONTRACT_TYPE_DAY;

  int getPhase() const { return phase; }
  void setPhase(int value) { phase = value; }
  byte getType() const { return type; }
  void setType(byte value) { type = value; }
};

// Tasks that a special guest gives to the player.
struct PomTaskCustomer : PomBaseBean {
  int64_t bean_id = 0;       // id of these tasks on the server; stored, no effect
  int resId = -1;            // row in the table of guests' tasks
  List<Ref<PomTask>> tasks;  // the single tasks
  int status = 0;
  int customerId = -1;  // the special guest

  bool isNotFinish() const { return status == PomTask::NOT_FINISH; }
  bool isFinish() const { return status == PomTask::FINISHED; }
  bool isRewarded() const { return status == PomTask::REWARDED; }
  bool isChildsFinish() const;
  bool getIsNew() const { return isNew; }
  void setNew(bool value) { isNew = value; }

  int getResId() const { return resId; }
  void setResId(int value) { resId = value; }
  List<Ref<PomTask>> getTasks() const { return tasks; }
  void setTasks(const List<Ref<PomTask>>& value) { tasks = value; }
  int getStatus() const { return status; }
  void setStatus(int value) { status = value; }
  int getCustomerId() const { return customerId; }
  void setCustomerId(int value) { customerId = value; }

 private:
  bool isNew = false;  // whether the player hasn't looked at the tasks yet
};

// Tasks that a girl asks the player to do (a "commission").
struct PomTaskStaff : PomBaseBean {
  int64_t bean_id = 0;       // id of this commission on the server; stored, no effect
  List<Ref<PomTask>> tasks;  // the single tasks
  bool isShow = false;       // whether the girl shows a bubble with the commission
  int status = 0;
  int staffId = -1;       // table id of the girl who asks
  int64_t overtime = -1;  // when the commission ends, unless the player has finished it

  bool isFinish() const;
  // Returns the rewards of all tasks in the commission, and a ticket for an outing.
  List<Ref<RewardBean>> getAllRewards() const;
  int getFavor() const;
  bool getIsNew() const { return isNew; }
  void setNew(bool value) { isNew = value; }

  List<Ref<PomTask>> getTasks() const { return tasks; }
  void setTasks(const List<Ref<PomTask>>& value) { tasks = value; }
  bool isShowed() const { return isShow; }
  void setShow(bool value) { isShow = value; }
  int getStatus() const { return status; }
  void setStatus(int value) { status = value; }
  int getStaffId() const { return staffId; }
  void setStaffId(int value) { staffId = value; }

 private:
  bool isNew = false;
};

// The highest crown whose reward the player has claimed in a group of achievements.
struct PomAchievementHistory : PomBaseBean {
  int templateId = 0;
  int level = 0;

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
};

// An achievement's level. The game doesn't use this record.
struct PomAchievement : PomBaseBean {
  int templateId = 0;
  int level = 0;

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
};

// Achievements of one group, which follow each other. The game doesn't use this record.
struct PomAchievementGroupBean : PomBaseBean {
  static constexpr int STATUS_NOT_FINISH = 0;
  static constexpr int STATUS_FINISHED = 1;
  static constexpr int STATUS_REWARDED = 2;

  int groupId = 0;
  int value = 0;
  int status = STATUS_NOT_FINISH;
  int finishStep = 0;
  int64_t finishTime = 0;
  std::string lastReward;

  int getGroupId() const { return groupId; }
  void setGroupId(int newValue) { groupId = newValue; }
  int getValue() const { return value; }
  void setValue(int newValue) { value = newValue; }
  int getStatus() const { return status; }
  void setStatus(int newValue) { status = newValue; }
  int getFinishStep() const { return finishStep; }
  void setFinishStep(int newValue) { finishStep = newValue; }
  int64_t getFinishTime() const { return finishTime; }
  void setFinishTime(int64_t newValue) { finishTime = newValue; }
  std::string getLastReward() const { return lastReward; }
  void setLastReward(const std::string& newValue) { lastReward = newValue; }
};

// A mission's goal. The game doesn't use this record.
struct PomMission : PomBaseBean {
  int templateId = 0;
  int monitorType = 0;
  int monitorValue = 0;

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getMonitorType() const { return monitorType; }
  void setMonitorType(int value) { monitorType = value; }
  int getMonitorValue() const { return monitorValue; }
  void setMonitorValue(int value) { monitorValue = value; }
};

// Several missions that belong together. The game doesn't use this record.
struct PomSuperMission : PomBaseBean {
  List<Ref<PomMission>> childs;

  List<Ref<PomMission>> getChilds() const { return childs; }
  void setChilds(const List<Ref<PomMission>>& value) { childs = value; }
};

// The order of the mystery visitor, who comes with one order at a time.
struct PomSecretOrder : PomBaseBean {
  int resId = -1;           // row in `MysticThreadDef`
  bool show = false;        // whether the visitor is in the restaurant with an order
  int64_t refreshTime = 0;  // when the visitor leaves; while the visitor is away, when the next order comes

  int getResId() const { return resId; }
  void setResId(int value) { resId = value; }
  bool isShow() const { return show; }
  void setShow(bool value) { show = value; }
  int64_t getRefreshTime() const { return refreshTime; }
  void setRefreshTime(int64_t value) { refreshTime = value; }
};

// One season of the contract.
struct PomContract : PomBaseBean {
  static constexpr byte SIGN_TYPE_FREE = 0;
  static constexpr byte SIGN_TYPE_SACRED = 1;
  static constexpr byte SIGN_TYPE_SUPER_SACRED = 2;

  int phase = 0;                    // the season's phase
  byte signType = 0;                // one of the `SIGN_TYPE_` constants: which contract the player has bought
  int exp = 0;                      // experience for the levels of the contract
  int64_t startTime = 0;            // start of the season
  int64_t endTime = 0;              // end of the season
  List<int> normalRewardedList;     // levels whose reward for everybody was claimed
  List<int> contractRewarded1List;  // levels whose reward of the first contract was claimed
  List<int> contractRewarded2List;  // levels whose reward of the second contract was claimed

  int getLevel() const;
  bool getNormalRewarded(int row) const { return normalRewardedList.contains(row); }        // for scripts
  bool getContractRewarded(int row) const { return contractRewarded1List.contains(row); }   // for scripts
  bool getContractRewarded2(int row) const { return contractRewarded2List.contains(row); }  // for scripts

  int getPhase() const { return phase; }
  void setPhase(int value) { phase = value; }
  byte getSignType() const { return signType; }
  void setSignType(byte value) { signType = value; }
  int getExp() const { return exp; }
  void setExp(int value) { exp = value; }
  int64_t getStartTime() const { return startTime; }
  void setStartTime(int64_t value) { startTime = value; }
  int64_t getEndTime() const { return endTime; }
  void setEndTime(int64_t value) { endTime = value; }
  List<int> getNormalRewardedList() const { return normalRewardedList; }
  void setNormalRewardedList(const List<int>& value) { normalRewardedList = value; }
  List<int> getContractRewardedList() const { return contractRewarded1List; }
  void setContractRewardedList(const List<int>& value) { contractRewarded1List = value; }
};

// A player's place in the ranking of the cooking contest.
struct PomContestRank : PomBaseBean {
  int64_t updateTime = 0;  // when the score last changed; stored, no effect
  int id = 0;              // id of the entry; stored, no effect
  int contest_id = 0;
  int user_id = 0;
  int group = 0;  // the group of players with whom this one competes; stored, no effect
  int score = 0;
  std::string user_nickname;
  int user_avatar_frame = 0;  // frame of the player's picture
  // When the player last changed the profile picture; stored, no effect.
  int64_t last_modify_avatar_time = 0;
  int rank = 0;  // place in the group, from 1

  PomContestRank() = default;
  PomContestRank(int id, int contest_id, int user_id, int group, int score, const std::string& user_nickname,
                 int64_t last_modify_avatar_time, int rank)
      : id(id),
        contest_id(contest_id),
        user_id(user_id),
        group(group),
        score(score),
        user_nickname(user_nickname),
        last_modify_avatar_time(last_modify_avatar_time),
        rank(rank) {}

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getContest_id() const { return contest_id; }
  void setContest_id(int value) { contest_id = value; }
  int getUser_id() const { return user_id; }
  void setUser_id(int value) { user_id = value; }
  int getGroup() const { return group; }
  void setGroup(int value) { group = value; }
  int getScore() const { return score; }
  void setScore(int value) { score = value; }
  std::string getUser_nickname() const { return user_nickname; }
  void setUser_nickname(const std::string& value) { user_nickname = value; }
  int64_t getLast_modify_avatar_time() const { return last_modify_avatar_time; }
  void setLast_modify_avatar_time(int64_t value) { last_modify_avatar_time = value; }
  int getRank() const { return rank; }
  void setRank(int value) { rank = value; }
  int getAddScore() const { return addScore; }
  void setAddScore(int value) { addScore = value; }

 private:
  int addScore = 0;
};

}  // namespace game
