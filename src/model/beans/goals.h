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
};

// One step of a chapter.
struct PomTaskChild : PomTask {
  bool skipType = false;  // can be bought off for `price`
  int currencyType = 0;
  float price = 0;
  std::string desc;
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
};

// An achievement.
struct PomTaskAchievement : PomTask {
  std::string name;
  std::string desc;
  std::string desc2;
  int group = 0;
  int icon = 0;
};

// A task of the cooking contest; it can be done again and again.
struct PomTaskContest : PomTask {
  int score = 0;        // for each time
  int total_score = 0;  // so far
  std::string desc;
  int type = 0;  // what earns a bonus of `effect` times the score
  int typeId = 0;
  float effect = 0;
  std::string effectDesc;
};

// A task of the contract.
struct PomTaskContract : PomTask {
  static constexpr byte TASK_CONTRACT_TYPE_DAY = 1;
  static constexpr byte TASK_CONTRACT_TYPE_WEEK = 2;

  int phase = 0;
  byte type = TASK_CONTRACT_TYPE_DAY;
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

 private:
  bool isNew = false;  // not yet looked at
};

// Something a girl asks for.
struct PomTaskStaff : PomBaseBean {
  int64_t bean_id = 0;       // the server's id of this group
  List<Ref<PomTask>> tasks;  // the commission's tasks (rows of the staff-commission table)
  bool isShow = false;       // the commission is on offer in the restaurant
  int status = 0;            // status code of the group
  int staffId = -1;          // the staff girl who offers it
  int64_t overtime = -1;     // at which an accepted, unfinished commission expires

  bool isFinish() const;
  bool getIsNew() const { return isNew; }
  void setNew(bool value) { isNew = value; }

 private:
  bool isNew = false;
};

// The highest crown whose reward was taken.
struct PomAchievementHistory : PomBaseBean {
  int templateId = 0;
  int level = 0;
};

// An achievement's level.
struct PomAchievement : PomBaseBean {
  int templateId = 0;
  int level = 0;
};

// A line of achievements.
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
};

// A mission's goal.
struct PomMission : PomBaseBean {
  int templateId = 0;
  int monitorType = 0;
  int monitorValue = 0;
};

// Several of them.
struct PomSuperMission : PomBaseBean {
  List<Ref<PomMission>> childs;
};

// The mystery visitor's order.
struct PomSecretOrder : PomBaseBean {
  int resId = -1;           // the order's row in the mystery-order design table `MysticThreadDef`
  bool show = false;        // an order is on offer
  int64_t refreshTime = 0;  // while `show`: when the offer ends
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

  bool getNormalRewarded(int row) const { return normalRewardedList.contains(row); }
  bool getContractRewarded(int row) const { return contractRewarded1List.contains(row); }
  bool getContractRewarded2(int row) const { return contractRewarded2List.contains(row); }
};

// A place in the cooking contest.
struct PomContestRank : PomBaseBean {
  int64_t updateTime = 0;  // when the score last changed
  int id = 0;              // id of the line
  int contest_id = 0;
  int user_id = 0;
  int group = 0;                        // the group of the contest she competes in
  int score = 0;                        // her contest score
  std::string user_nickname;            // her nickname
  int user_avatar_frame = 0;            // her profile-picture frame
  int64_t last_modify_avatar_time = 0;  // when she last changed her profile picture (keys the picture cache)
  int rank = 0;                         // place in the group's ranking, 1 = best
};

}  // namespace game
