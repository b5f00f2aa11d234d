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
  int templateId = -1;   // row index of the task in the design table of its kind
  int monitorType = 0;   // kind of action that advances it
  int nowValue = 0;      // progress so far
  int monitorValue = 0;  // target
  int itemType = -1;     // only actions on this item type count
  int itemId = -1;       // only actions on this item id count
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
  bool skipType = false;  // can be skipped for `price`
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

// The story's current chapter.
struct PomTaskMainline : PomBaseBean {
  int templateId = 0;             // row of the chapter design table
  std::string name;               // chapter title
  std::string desc;               // chapter text
  List<Ref<RewardBean>> rewards;  // the chapter's reward
  std::string script;             // story script of the chapter
  int icon = 0;
  List<Ref<PomTaskChild>> childs;  // the chapter's steps
  int status = 0;                  // status code of the chapter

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

// A task of the cooking contest; it can be done again and again.
struct PomTaskContest : PomTask {
  int score = 0;        // for each completion
  int total_score = 0;  // so far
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

// The wishes of one special guest.
struct PomTaskCustomer : PomBaseBean {
  int64_t bean_id = 0;       // the server's id of this group
  int resId = -1;            // design row of the group
  List<Ref<PomTask>> tasks;  // the requests (rows of the customer-request table)
  int status = 0;            // status code of the group
  int customerId = -1;       // the special customer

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
  bool isNew = false;  // the player hasn't looked at it yet
};

// Tasks that a girl asks the player to do (a "commission").
struct PomTaskStaff : PomBaseBean {
  int64_t bean_id = 0;       // the server's id of this group
  List<Ref<PomTask>> tasks;  // the commission's tasks (rows of the staff-commission table)
  bool isShow = false;       // the commission is on offer in the restaurant
  int status = 0;            // status code of the group
  int staffId = -1;          // the staff girl who offers it
  int64_t overtime = -1;     // when an accepted, unfinished commission expires

  bool isFinish() const;
  List<Ref<RewardBean>> getAllRewards() const;  // the rewards of all its tasks, and a ticket for an outing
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

// The highest crown of a group of achievements whose reward has been claimed.
struct PomAchievementHistory : PomBaseBean {
  int templateId = 0;
  int level = 0;

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
};

// An achievement's level.
struct PomAchievement : PomBaseBean {
  int templateId = 0;
  int level = 0;

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
};

// A group of achievements that follow each other.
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

// A mission's goal.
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

// Several missions that belong together.
struct PomSuperMission : PomBaseBean {
  List<Ref<PomMission>> childs;

  List<Ref<PomMission>> getChilds() const { return childs; }
  void setChilds(const List<Ref<PomMission>>& value) { childs = value; }
};

// The mystery visitor's order.
struct PomSecretOrder : PomBaseBean {
  int resId = -1;           // the order's row in the mystery-order design table `MysticThreadDef`
  bool show = false;        // an order is on offer
  int64_t refreshTime = 0;  // while `show`: when the offer ends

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
  byte signType = 0;                // one of the `SIGN_TYPE_` constants
  int exp = 0;                      // contract experience earned
  int64_t startTime = 0;            // start of the season
  int64_t endTime = 0;              // end of the season
  List<int> normalRewardedList;     // ids of the level reward rows whose free reward was collected
  List<int> contractRewarded1List;  // ids of the level reward rows whose first signed reward was collected
  List<int> contractRewarded2List;  // ids of the level reward rows whose second signed reward was collected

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

// A place in the cooking contest.
struct PomContestRank : PomBaseBean {
  int64_t updateTime = 0;  // when the score last changed
  int id = 0;              // id of the line
  int contest_id = 0;
  int user_id = 0;
  int group = 0;                        // the player's group in the contest
  int score = 0;                        // the player's contest score
  std::string user_nickname;            // the player's nickname
  int user_avatar_frame = 0;            // the player's profile-picture frame
  int64_t last_modify_avatar_time = 0;  // when the player last changed the profile picture (key of the picture cache)
  int rank = 0;                         // place in the group's ranking, 1 = best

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
