// Activities: events with pages and rewards of their own that run for a limited time.
#pragma once
#include "model/beans/counters.h"
#include "wire/pom_base_bean.h"

namespace game {

struct ActiveImage;
struct PomActive;
struct PomItem;
struct PomTask;
struct RewardBean;

// An action that earns score in an activity.
struct PomActiveMonitor : PomBaseBean {
  int monitorType = 0;
  int monitorItemId = 0;
  int multiple = 0;
  int dailyScoreMax = 0;  // 0 for no limit
  Ref<PomDailyTimes> dailyScoreCount = make<PomDailyTimes>();

  int getMonitorType() const { return monitorType; }
  void setMonitorType(int value) { monitorType = value; }
  int getMonitorItemId() const { return monitorItemId; }
  void setMonitorItemId(int value) { monitorItemId = value; }
  int getMultiple() const { return multiple; }
  void setMultiple(int value) { multiple = value; }
  int getDailyScoreMax() const { return dailyScoreMax; }
  void setDailyScoreMax(int value) { dailyScoreMax = value; }
  Ref<PomDailyTimes> getDailyScoreCount() const { return dailyScoreCount; }
  void setDailyScoreCount(const Ref<PomDailyTimes>& value) { dailyScoreCount = value; }
};

// A player's place in the ranking of an activity.
struct PomActiveRank : PomBaseBean {
  int rankCount = 0;
  int userId = 0;
  std::string userNickname;
  int integral = 0;  // points
  int64_t last_modify_avatar_time = 0;
  int64_t cafeExp2 = 0;
  int avatar_frame = 0;

  int getRankCount() const { return rankCount; }
  void setRankCount(int value) { rankCount = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  std::string getUserNickname() const { return userNickname; }
  void setUserNickname(const std::string& value) { userNickname = value; }
  int getIntegral() const { return integral; }
  void setIntegral(int value) { integral = value; }
  std::string getActiveUid() const { return activeUid; }
  void setActiveUid(const std::string& value) { activeUid = value; }

 private:
  std::string activeUid;  // uid of the activity; stored, no effect
};

// One reward of an activity, and the conditions for claiming it.
struct PomActiveReward : PomBaseBean {
  static constexpr int REWARD_TYPE_MONITOR = 1;  // for reaching goals
  static constexpr int REWARD_TYPE_COST_ITEM = 2;
  static constexpr int REWARD_TYPE_RANK = 3;
  static constexpr int REWARD_TYPE_COST_SCORE = 4;

  std::string uid;                            // id of the reward within its activity
  int reward_type = 1;                        // one of the `REWARD_TYPE_` constants
  List<Ref<PomItem>> reward_type_cost_items;  // for type 2: what each claim costs
  int reward_type_cost_times = 0;             // how often the reward can be claimed
  int residue_cost_times = 0;                 // how often the player can still claim the reward
  int reward_type_min_rank_count = 0;         // for type 3: the best rank that gets the reward
  int reward_type_max_rank_count = 0;         // for type 3: the worst rank that gets the reward
  List<Ref<PomTask>> monitors;                // for type 1: the goals that must be reached
  std::string reward_script;
  std::string reward_desc;             // a text about the reward, shown beside its goal
  List<Ref<RewardBean>> reward_items;  // what the player gets
  bool rewarded = false;               // for type 1: whether the player has claimed the reward
  int64_t reward_start = 0;            // from when the reward can be claimed
  int64_t reward_end = 0;              // until when the reward can be claimed
  int reward_type_cost_score = 0;      // for type 4: the score that each claim costs

  // ---- claiming; `activity` is the activity that the row belongs to
  // Whether progress counts now. It never does if the claim window has a start but no end.
  bool isInActiveTime() const;
  bool isHavaRemainTime() const { return reward_type_cost_times < 1 || residue_cost_times > 0; }
  bool isReward() const;  // whether nothing is left to claim
  bool isCouldGetReward(const Ref<PomActive>& activity) const;
  void doGetActiveReward(const Ref<PomActive>& activity);  // records a claim that the server has granted

  // ---- its goals; null if there is none of that kind
  Ref<PomTask> getMonitorDefalut() const;
  Ref<PomTask> getPayMonitor() const;      // the goal of paying with crystals
  Ref<PomTask> getMonitorDayType() const;  // the goal of checking in on a number of days
  int getMonitorDefalutValue() const;      // for scripts; -1 without a goal

  // ---- its price, as pages show it
  Ref<PomItem> getRewardUseItem(const Ref<PomActive>& activity) const;
  int getRewardUseInfosNum(const Ref<PomActive>& activity) const;              // for scripts
  Array<std::string> getRewardUseInfos(const Ref<PomActive>& activity) const;  // for scripts; "面粉3个 " for each item
  std::string getRewardUseInfo(const Ref<PomActive>& activity) const;          // for scripts; all in one line
  std::string getRewardHadeInfo(const Ref<PomActive>& activity) const;         // how much the player has of each item
  std::string getRewardUseValue(const Ref<PomActive>& activity) const;         // "3/5 " for each item: held and needed

  std::string getUid() const { return uid; }
  void setUid(const std::string& value) { uid = value; }
  int getReward_type() const { return reward_type; }
  void setReward_type(int value) { reward_type = value; }
  List<Ref<PomItem>> getReward_type_cost_items() const { return reward_type_cost_items; }
  void setReward_type_cost_items(const List<Ref<PomItem>>& value) { reward_type_cost_items = value; }
  int getReward_type_cost_times() const { return reward_type_cost_times; }
  void setReward_type_cost_times(int value) { reward_type_cost_times = value; }
  int getResidue_cost_times() const { return residue_cost_times; }
  void setResidue_cost_times(int value) { residue_cost_times = value; }
  int getReward_type_min_rank_count() const { return reward_type_min_rank_count; }
  void setReward_type_min_rank_count(int value) { reward_type_min_rank_count = value; }
  int getReward_type_max_rank_count() const { return reward_type_max_rank_count; }
  void setReward_type_max_rank_count(int value) { reward_type_max_rank_count = value; }
  List<Ref<PomTask>> getMonitors() const { return monitors; }
  void setMonitors(const List<Ref<PomTask>>& value) { monitors = value; }
  std::string getReward_script() const { return reward_script; }
  void setReward_script(const std::string& value) { reward_script = value; }
  std::string getReward_desc() const { return reward_desc; }
  void setReward_desc(const std::string& value) { reward_desc = value; }
  List<Ref<RewardBean>> getReward_items() const { return reward_items; }
  void setReward_items(const List<Ref<RewardBean>>& value) { reward_items = value; }
  void setRewarded(bool value) { rewarded = value; }

 private:
  bool isExchange() const { return reward_type == REWARD_TYPE_COST_ITEM || reward_type == REWARD_TYPE_COST_SCORE; }
  bool isClaimWindowOpen() const;
  List<Ref<PomItem>> wantedItems() const;  // the items that an exchange costs, or the items that the goals count
};

// An activity as the player sees it.
struct PomActive : PomBaseBean {
  static constexpr int ACTIVE_TYPE_1 = 1;    // list of rewards
  static constexpr int ACTIVE_TYPE_2 = 2;    // a wheel of fortune
  static constexpr int ACTIVE_TYPE_3 = 3;    // ranking
  static constexpr int ACTIVE_TYPE_4 = 4;    // exchange for score
  static constexpr int ACTIVE_TYPE_5 = 5;    // check-in
  static constexpr int ACTIVE_TYPE_6 = 6;    // a list of rewards for new players
  static constexpr int ACTIVE_TYPE_7 = 7;    // a link to a web page, or a jump to another screen
  static constexpr int ACTIVE_TYPE_8 = 8;    // like type 7
  static constexpr int ACTIVE_TYPE_9 = 9;    // has no page
  static constexpr int ACTIVE_TYPE_10 = 10;  // exchange with counts
  static constexpr int ACTIVE_TYPE_11 = 11;  // list for players who come back
  static constexpr int ACTIVE_CHECK = 98;    // from here on: entries that the activity window adds by itself
  static constexpr int ACTIVE_WHEEL = 99;
  static constexpr int ACTIVE_CATTTT = 100;
  static constexpr int ACTIVE_AD = 101;
  static constexpr int ACTIVE_STAGE_APPEAR = 1;
  static constexpr int ACTIVE_STAGE_START = 2;
  static constexpr int ACTIVE_STAGE_END = 3;
  static constexpr int ACTIVE_STAGE_DISAPPEAR = 4;

  std::string toUrl;     // the address that the page of a link opens
  int jumpMonitor = -1;  // the jump of a page of type 7 or 8; an id for `MonitorJumper`
  std::string uid;       // the activity's id
  std::string activeTitle;
  int64_t activeAppearTime = -1;  // when the activity appears, before it starts
  int64_t activeStartTime = 0;
  int64_t activeEndTime = 0;
  int64_t activeDisappearTime = -1;             // when the activity disappears, after it has ended
  int64_t activeImgUpdateTime = 0;              // when the activity's two pictures were last changed
  std::string activeExplain;                    // short introduction shown on the page
  std::string activeExplainPro;                 // long description
  int activeType = 0;                           // the kind of the activity's page, one of the `ACTIVE_TYPE_` constants
  List<Ref<PomActiveReward>> rewardList;        // the rewards, as the page lists them
  List<Ref<PomActiveMonitor>> rankMonitorList;  // the actions that count for the ranking
  List<Ref<PomItem>> exchangeItemList;          // items that the player can exchange
  int activeLevel = 0;                          // the lowest restaurant level that can take part
  int activeLevelMax = 0;                       // the highest restaurant level that can take part; stored, no effect
  Ref<PomActiveRank> selfRank;                  // the player's own place in the ranking
  bool isOverWithNoGift = false;
  bool isShow = true;  // whether lists, red dots and discounts include the activity
  List<int> rewardWeightList;
  int activeOrder = 0;         // position in the list of activities; stored, no effect
  bool isNotShowTime = false;  // whether the page hides the activity's dates
  bool isDaily = false;
  List<Ref<PomActiveMonitor>> scoreMonitorList;  // actions that earn score
  int score = 0;                                 // the player's score
  int dailyScore = 0;
  int scoreId = 0;    // id of the item that stands for the score
  bool isNew = true;  // whether the list marks the activity as new
  int dailyScoreMax = 0;
  std::string qqNo;  // number of the chat group that the button of the page opens, if the first goal is to join one
  int minVipLevel = 0;
  int64_t lastChangeStageTime = 0;
  int stageType = 1;
  int discountThemeId = -1;
  double discountThemeNum = 1;  // factor for the prices of the discounted theme
  bool hasExPool = false;       // whether the activity opens a pool for recruitment
  int exPoolId = -1;            // id of the pool for recruitment
  std::string exPoolGlobal;     // a text about the pool for recruitment

  // ---- its phases. They don't share their limits: at the exact ms of a limit, both functions return false.
  bool isInPreShowTime() const;         // shown, but not started
  bool isInActiveTime() const;          // has started and not ended
  bool isInCouldGetRewardTime() const;  // whether the activity has started; also true after its end
  bool isInShowTime() const;            // shown in the list
  bool isLimitTimeActive() const { return activeEndTime > 0; }  // for scripts
  bool isNewActive() const { return isNew; }
  bool isCouldJoin() const;  // whether the player's level is high enough

  // ---- its rewards
  bool isRewarded() const;  // whether nothing is left to claim
  bool isCouldGetReward();  // whether all can be claimed now
  bool isHaveReward();      // whether any can be claimed now
  Ref<PomTask> getFirstMonitor() const;
  int getFirstMonitType() const;  // -1 if there is no goal

  // ---- its pictures
  Ref<ActiveImage> getActiveImage();  // starts loading the pictures at the first call
  void initImage();
  void destoryActiveImage();

  std::string getUid() const { return uid; }
  void setUid(const std::string& value) { uid = value; }
  std::string getActiveTitle() const { return activeTitle; }
  void setActiveTitle(const std::string& value) { activeTitle = value; }
  int64_t getActiveStartTime() const { return activeStartTime; }
  void setActiveStartTime(int64_t value) { activeStartTime = value; }
  int64_t getActiveEndTime() const { return activeEndTime; }
  void setActiveEndTime(int64_t value) { activeEndTime = value; }
  int64_t getActiveImgUpdateTime() const { return activeImgUpdateTime; }
  void setActiveImgUpdateTime(int64_t value) { activeImgUpdateTime = value; }
  std::string getActiveExplain() const { return activeExplain; }
  void setActiveExplain(const std::string& value) { activeExplain = value; }
  std::string getActiveExplainPro() const { return activeExplainPro; }
  void setActiveExplainPro(const std::string& value) { activeExplainPro = value; }
  int getActiveType() const { return activeType; }
  void setActiveType(int value) { activeType = value; }
  List<Ref<PomActiveReward>> getRewardList() const { return rewardList; }
  void setRewardList(const List<Ref<PomActiveReward>>& value) { rewardList = value; }
  List<Ref<PomActiveMonitor>> getRankMonitorList() const { return rankMonitorList; }
  void setRankMonitorList(const List<Ref<PomActiveMonitor>>& value) { rankMonitorList = value; }
  List<Ref<PomItem>> getExchangeItemList() const { return exchangeItemList; }
  void setExchangeItemList(const List<Ref<PomItem>>& value) { exchangeItemList = value; }
  int getActiveLevel() const { return activeLevel; }
  void setActiveLevel(int value) { activeLevel = value; }
  Ref<PomActiveRank> getSelfRank() const { return selfRank; }
  void setSelfRank(const Ref<PomActiveRank>& value) { selfRank = value; }
  bool isOverWithNoGifted() const { return isOverWithNoGift; }
  void setOverWithNoGift(bool value) { isOverWithNoGift = value; }
  bool isShowed() const { return isShow; }
  void setShow(bool value) { isShow = value; }
  List<int> getRewardWeightList() const { return rewardWeightList; }
  void setRewardWeightList(const List<int>& value) { rewardWeightList = value; }
  int getActiveOrder() const { return activeOrder; }
  void setActiveOrder(int value) { activeOrder = value; }
  bool isNotShowTimeed() const { return isNotShowTime; }
  void setNotShowTime(bool value) { isNotShowTime = value; }
  List<Ref<PomActiveMonitor>> getScoreMonitorList() const { return scoreMonitorList; }
  void setScoreMonitorList(const List<Ref<PomActiveMonitor>>& value) { scoreMonitorList = value; }
  int getScore() const { return score; }
  void setScore(int value) { score = value; }

 private:
  Ref<ActiveImage> activeImage;
};

// The files of an activity's two pictures.
struct PomActiveImg : PomBaseBean {
  Array<byte> activeTitleImg;
  Array<byte> activeExplainImg;

  Array<byte> getActiveTitleImg() const { return activeTitleImg; }
  void setActiveTitleImg(const Array<byte>& value) { activeTitleImg = value; }
  Array<byte> getActiveExplainImg() const { return activeExplainImg; }
  void setActiveExplainImg(const Array<byte>& value) { activeExplainImg = value; }
};

// One reward of an activity as the operators write it. Lists are written as texts. The game doesn't use this record.
struct PomActiveRewardData : PomBaseBean {
  std::string uid;      // id of the reward within its activity
  int reward_type = 0;  // `REWARD_TYPE_` code of `PomActiveReward`
  std::string reward_type_cost_items;
  int reward_type_cost_times = 0;  // how often it can be claimed
  std::string reward_type_monitor_type;
  int reward_type_min_rank_count = 0;  // the best rank that gets the reward
  int reward_type_max_rank_count = 0;  // the worst rank that gets the reward
  std::string reward_script;
  std::string reward_desc;         // a text about the reward
  std::string reward_items;        // what the player gets
  std::string reward_start;        // from when it can be claimed, as text
  std::string reward_end;          // until when it can be claimed, as text
  int reward_type_cost_score = 0;  // the score that each claim costs

  std::string getUid() const { return uid; }
  void setUid(const std::string& value) { uid = value; }
  int getReward_type() const { return reward_type; }
  void setReward_type(int value) { reward_type = value; }
  std::string getReward_type_cost_items() const { return reward_type_cost_items; }
  void setReward_type_cost_items(const std::string& value) { reward_type_cost_items = value; }
  int getReward_type_cost_times() const { return reward_type_cost_times; }
  void setReward_type_cost_times(int value) { reward_type_cost_times = value; }
  std::string getReward_type_monitor_type() const { return reward_type_monitor_type; }
  void setReward_type_monitor_type(const std::string& value) { reward_type_monitor_type = value; }
  int getReward_type_min_rank_count() const { return reward_type_min_rank_count; }
  void setReward_type_min_rank_count(int value) { reward_type_min_rank_count = value; }
  int getReward_type_max_rank_count() const { return reward_type_max_rank_count; }
  void setReward_type_max_rank_count(int value) { reward_type_max_rank_count = value; }
  std::string getReward_script() const { return reward_script; }
  void setReward_script(const std::string& value) { reward_script = value; }
  std::string getReward_desc() const { return reward_desc; }
  void setReward_desc(const std::string& value) { reward_desc = value; }
  std::string getReward_items() const { return reward_items; }
  void setReward_items(const std::string& value) { reward_items = value; }
  std::string getReward_start() const { return reward_start; }
  void setReward_start(const std::string& value) { reward_start = value; }
  std::string getReward_end() const { return reward_end; }
  void setReward_end(const std::string& value) { reward_end = value; }
};

// An activity as the operators write it. The game doesn't use this record.
struct PomActiveData : PomBaseBean {
  std::string uid;
  std::string activeName;
  std::string activeDesc;
  std::string activeTitle;
  std::string activeTitleImg;       // the picture of the title, as text
  std::string activeExplainImg;     // the picture with the explanation, as text
  int64_t activeImgUpdateTime = 0;  // when the pictures were last changed
  std::string activeAppearTime;
  int64_t activeAppearTimeLong = 0;
  std::string activeStartTime;
  int64_t activeStartTimeLong = 0;
  std::string activeEndTime;
  int64_t activeEndTimeLong = 0;
  std::string activeDisappearTime;
  int64_t activeDisappearTimeLong = 0;
  bool isOverWithNoGift = false;
  bool daily = false;            // the same as `isDaily` in `PomActive`
  std::string activeExplain;     // a short text about the activity
  std::string activeExplainPro;  // a long text about the activity
  int activeType = 0;            // the kind of the activity's page
  int activeLevel = 0;           // the lowest restaurant level that can take part
  int activeLevelMax = 0;        // the highest restaurant level that can take part
  List<Ref<PomActiveRewardData>> rewardList;
  std::string rankMonitors;
  std::string exchangeItemList;
  std::string rewardWeights;
  int activeOrder = 0;         // position in the list of activities
  bool isNotShowTime = false;  // whether the page hides the activity's dates
  std::string score2Monitors;  // actions that earn score, at most `dailyScoreMax2` a day
  std::string score4Monitors;  // actions that earn score, at most `dailyScoreMax4` a day
  std::string scoreMonitorsProb;
  std::string pushParams;
  int dailyScoreMax2 = 0;
  int dailyScoreMax4 = 0;
  std::string qqNo;  // number of the chat group
  int minVipLevel = 0;

  std::string getUid() const { return uid; }
  void setUid(const std::string& value) { uid = value; }
  std::string getActiveName() const { return activeName; }
  void setActiveName(const std::string& value) { activeName = value; }
  std::string getActiveDesc() const { return activeDesc; }
  void setActiveDesc(const std::string& value) { activeDesc = value; }
  std::string getActiveTitle() const { return activeTitle; }
  void setActiveTitle(const std::string& value) { activeTitle = value; }
  std::string getActiveTitleImg() const { return activeTitleImg; }
  void setActiveTitleImg(const std::string& value) { activeTitleImg = value; }
  std::string getActiveExplainImg() const { return activeExplainImg; }
  void setActiveExplainImg(const std::string& value) { activeExplainImg = value; }
  int64_t getActiveImgUpdateTime() const { return activeImgUpdateTime; }
  void setActiveImgUpdateTime(int64_t value) { activeImgUpdateTime = value; }
  std::string getActiveStartTime() const { return activeStartTime; }
  void setActiveStartTime(const std::string& value) { activeStartTime = value; }
  int64_t getActiveStartTimeLong() const { return activeStartTimeLong; }
  void setActiveStartTimeLong(int64_t value) { activeStartTimeLong = value; }
  std::string getActiveEndTime() const { return activeEndTime; }
  void setActiveEndTime(const std::string& value) { activeEndTime = value; }
  int64_t getActiveEndTimeLong() const { return activeEndTimeLong; }
  void setActiveEndTimeLong(int64_t value) { activeEndTimeLong = value; }
  bool isOverWithNoGifted() const { return isOverWithNoGift; }
  void setOverWithNoGift(bool value) { isOverWithNoGift = value; }
  std::string getActiveExplain() const { return activeExplain; }
  void setActiveExplain(const std::string& value) { activeExplain = value; }
  std::string getActiveExplainPro() const { return activeExplainPro; }
  void setActiveExplainPro(const std::string& value) { activeExplainPro = value; }
  int getActiveType() const { return activeType; }
  void setActiveType(int value) { activeType = value; }
  int getActiveLevel() const { return activeLevel; }
  void setActiveLevel(int value) { activeLevel = value; }
  List<Ref<PomActiveRewardData>> getRewardList() const { return rewardList; }
  void setRewardList(const List<Ref<PomActiveRewardData>>& value) { rewardList = value; }
  std::string getRankMonitors() const { return rankMonitors; }
  void setRankMonitors(const std::string& value) { rankMonitors = value; }
  std::string getExchangeItemList() const { return exchangeItemList; }
  void setExchangeItemList(const std::string& value) { exchangeItemList = value; }
  std::string getRewardWeights() const { return rewardWeights; }
  void setRewardWeights(const std::string& value) { rewardWeights = value; }
  int getActiveOrder() const { return activeOrder; }
  void setActiveOrder(int value) { activeOrder = value; }
  bool isNotShowTimeed() const { return isNotShowTime; }
  void setNotShowTime(bool value) { isNotShowTime = value; }
  std::string getScore2Monitors() const { return score2Monitors; }
  void setScore2Monitors(const std::string& value) { score2Monitors = value; }
  std::string getScore4Monitors() const { return score4Monitors; }
  void setScore4Monitors(const std::string& value) { score4Monitors = value; }
};

// An activity in a short list. The game doesn't use this record.
struct PomActiveListItem : PomBaseBean {
  std::string uid;
  std::string activeTitle;
  std::string activeTitleImg;
  std::string activeDescImg;
  int64_t activeStartTime = 0;
  int64_t activeTimeLength = 0;
  std::string activeDesc;
  int activeType = 0;
  List<Ref<PomActiveRewardData>> rewardList = nullptr;

  std::string getUid() const { return uid; }
  void setUid(const std::string& value) { uid = value; }
  std::string getActiveTitle() const { return activeTitle; }
  void setActiveTitle(const std::string& value) { activeTitle = value; }
  std::string getActiveTitleImg() const { return activeTitleImg; }
  void setActiveTitleImg(const std::string& value) { activeTitleImg = value; }
  std::string getActiveDescImg() const { return activeDescImg; }
  void setActiveDescImg(const std::string& value) { activeDescImg = value; }
  int64_t getActiveStartTime() const { return activeStartTime; }
  void setActiveStartTime(int64_t value) { activeStartTime = value; }
  int64_t getActiveTimeLength() const { return activeTimeLength; }
  void setActiveTimeLength(int64_t value) { activeTimeLength = value; }
  std::string getActiveDesc() const { return activeDesc; }
  void setActiveDesc(const std::string& value) { activeDesc = value; }
  int getActiveType() const { return activeType; }
  void setActiveType(int value) { activeType = value; }
  List<Ref<PomActiveRewardData>> getRewardList() const { return rewardList; }
  void setRewardList(const List<Ref<PomActiveRewardData>>& value) { rewardList = value; }
};

// A paragraph of an activity's description. The game doesn't use this record.
struct PomActiveDesc : PomBaseBean {
  std::string title;
  std::string content;

  std::string getTitle() const { return title; }
  void setTitle(const std::string& value) { title = value; }
  std::string getContent() const { return content; }
  void setContent(const std::string& value) { content = value; }
};

// An action that earns points in a ranking. The game doesn't use this record.
struct PomActiveRankMonitor : PomBaseBean {
  int monitorType = 0;
  int multiple = 0;

  int getMonitorType() const { return monitorType; }
  void setMonitorType(int value) { monitorType = value; }
  int getMultiple() const { return multiple; }
  void setMultiple(int value) { multiple = value; }
};

// An advertisement for an activity. The game doesn't use this record.
struct ActivityPromoteBean : PomBaseBean {
  int id = 0;
  int activity_id = 0;
  std::string url;
  int64_t startTime = 0;
  int64_t endTime = 0;
  int state = -1;
};

// How far a player has got in an activity of several parts.
struct ActivityBean : PomBaseBean {
  static constexpr int UNFINISHED = 0, UNREWARDED = 1;

  int id = 0;
  int64_t startTime = 0;
  int64_t endTime = 0;
  List<int> childIdStatus;
  List<int> childValue;  // the value of each part; empty if all parts share `value`
  int value = 0;
  bool newFinishedActivity = false;

  bool isNewFinishedActivity() const { return newFinishedActivity; }
  void setNewFinishedActivity(bool finished) { newFinishedActivity = finished; }
  bool containsUnRewardedActivity() const { return childIdStatus.contains(UNREWARDED); }  // for scripts
  bool containsUnFinishedActivity() const { return childIdStatus.contains(UNFINISHED); }  // for scripts
  int getChildValue(int i) const { return childValue.empty() ? value : childValue[i]; }   // for scripts
  // for scripts
  void setChildValue(int index, int newValue) {
    value = newValue;
    if (!childValue.empty()) childValue[index] = newValue;
  }
};

// A line of the operators' activity log. The game doesn't use this record.
struct ActivityLogBean : PomBaseBean {
  int user_id = 0;
  std::string user_name;
  int child_id = 0;  // id of the part of the activity
  std::string desc;
  int64_t time = 0;
};

}  // namespace game
