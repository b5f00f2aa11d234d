// Activities for a time.
#pragma once
#include "model/beans/counters.h"
#include "wire/pom_base_bean.h"

namespace game {

struct PomItem;
struct PomTask;
struct RewardBean;

// What earns score in an activity.
struct PomActiveMonitor : PomBaseBean {
  int monitorType = 0;
  int monitorItemId = 0;
  int multiple = 0;
  int dailyScoreMax = 0;  // 0 for no limit
  Ref<PomDailyTimes> dailyScoreCount = make<PomDailyTimes>();
};

// A place in an activity's ranking.
struct PomActiveRank : PomBaseBean {
  int rankCount = 0;
  int userId = 0;
  std::string userNickname;
  int integral = 0;  // points
  int64_t last_modify_avatar_time = 0;
  int64_t cafeExp2 = 0;
  int avatar_frame = 0;
};

// One reward of an activity and what it takes.
struct PomActiveReward : PomBaseBean {
  static constexpr int REWARD_TYPE_MONITOR = 1;  // for reaching goals
  static constexpr int REWARD_TYPE_COST_ITEM = 2;
  static constexpr int REWARD_TYPE_RANK = 3;
  static constexpr int REWARD_TYPE_COST_SCORE = 4;

  std::string uid;                            // the row's id within the activity
  int reward_type = 1;                        // `REWARD_TYPE_` code
  List<Ref<PomItem>> reward_type_cost_items;  // items paid per claim (type 2)
  int reward_type_cost_times = 0;             // how many times the row may be claimed
  int residue_cost_times = 0;                 // claims left
  int reward_type_min_rank_count = 0;         // lower rank bound of a rank row (type 3)
  int reward_type_max_rank_count = 0;         // upper rank bound of a rank row (type 3)
  List<Ref<PomTask>> monitors;                // progress tasks that must be complete (type 1)
  std::string reward_script;
  std::string reward_desc;             // description of the row, shown with its monitor
  List<Ref<RewardBean>> reward_items;  // what the row pays
  bool rewarded = false;               // a type 1 row has been claimed
  int64_t reward_start = 0;            // start of the row's own claim window
  int64_t reward_end = 0;              // end of the row's own claim window
  int reward_type_cost_score = 0;      // score paid per claim (type 4)
};

// An activity as the player sees it.
struct PomActive : PomBaseBean {
  static constexpr int ACTIVE_TYPE_1 = 1;    // list of rewards
  static constexpr int ACTIVE_TYPE_2 = 2;    // wheel
  static constexpr int ACTIVE_TYPE_3 = 3;    // ranking
  static constexpr int ACTIVE_TYPE_4 = 4;    // exchange for score
  static constexpr int ACTIVE_TYPE_5 = 5;    // check-in
  static constexpr int ACTIVE_TYPE_6 = 6;    // for new players
  static constexpr int ACTIVE_TYPE_7 = 7;    // link or jump
  static constexpr int ACTIVE_TYPE_8 = 8;    // as 7
  static constexpr int ACTIVE_TYPE_9 = 9;    // no page
  static constexpr int ACTIVE_TYPE_10 = 10;  // exchange with counts
  static constexpr int ACTIVE_TYPE_11 = 11;  // list for players who come back
  static constexpr int ACTIVE_CHECK = 98;    // the window's own entries
  static constexpr int ACTIVE_WHEEL = 99;
  static constexpr int ACTIVE_CATTTT = 100;
  static constexpr int ACTIVE_AD = 101;
  static constexpr int ACTIVE_STAGE_APPEAR = 1;
  static constexpr int ACTIVE_STAGE_START = 2;
  static constexpr int ACTIVE_STAGE_END = 3;
  static constexpr int ACTIVE_STAGE_DISAPPEAR = 4;

  std::string toUrl;              // web address opened by the link page and by the jump page
  int jumpMonitor = -1;           // feature that the jump page jumps to (an id for the feature jumper `MonitorJumper`)
  std::string uid;                // the activity's id
  std::string activeTitle;        // title shown in the list
  int64_t activeAppearTime = -1;  // from when the activity is shown before it starts
  int64_t activeStartTime = 0;
  int64_t activeEndTime = 0;
  int64_t activeDisappearTime = -1;             // until when the activity stays shown after its end
  int64_t activeImgUpdateTime = 0;              // time of the last change of the activity's two pictures
  std::string activeExplain;                    // short introduction shown on the page
  std::string activeExplainPro;                 // long description
  int activeType = 0;                           // page kind
  List<Ref<PomActiveReward>> rewardList;        // reward rows, in display order
  List<Ref<PomActiveMonitor>> rankMonitorList;  // the rank monitors of a ranking activity
  List<Ref<PomItem>> exchangeItemList;          // the activity's exchange currency items
  int activeLevel = 0;                          // lowest restaurant level that may take part
  int activeLevelMax = 0;                       // highest restaurant level
  Ref<PomActiveRank> selfRank;                  // the player's own line in the ranking
  bool isOverWithNoGift = false;
  bool isShow = true;  // false
  List<int> rewardWeightList;
  int activeOrder = 0;         // display order
  bool isNotShowTime = false;  // true hides the time line of the page
  bool isDaily = false;
  List<Ref<PomActiveMonitor>> scoreMonitorList;  // progress kinds that earn score
  int score = 0;                                 // the player's activity score
  int dailyScore = 0;
  int scoreId = 0;    // id of the score item of this activity
  bool isNew = true;  // the new mark of the activity list
  int dailyScoreMax = 0;
  std::string qqNo;  // chat-group number that the jump page's button joins when the first monitor type is 305
  int minVipLevel = 0;
  int64_t lastChangeStageTime = 0;
  int stageType = 1;  // stage code
  int discountThemeId = -1;
  double discountThemeNum = 1;  // that theme's price factor
  bool hasExPool = false;       // the activity opens an extra card pool of the recruitment draw
  int exPoolId = -1;            // id of that card pool
  std::string exPoolGlobal;     // description text of that card pool
};

// An activity's two pictures, as files.
struct PomActiveImg : PomBaseBean {
  Array<byte> activeTitleImg;
  Array<byte> activeExplainImg;
};

// A reward as the operators write it; lists are texts.
struct PomActiveRewardData : PomBaseBean {
  std::string uid;      // row id
  int reward_type = 0;  // `REWARD_TYPE_` code of `PomActiveReward`
  std::string reward_type_cost_items;
  int reward_type_cost_times = 0;  // claim limit
  std::string reward_type_monitor_type;
  int reward_type_min_rank_count = 0;  // lower rank bound
  int reward_type_max_rank_count = 0;  // upper rank bound
  std::string reward_script;           // row script
  std::string reward_desc;             // description
  std::string reward_items;            // what the row pays, as one text
  std::string reward_start;            // row window start as text
  std::string reward_end;              // row window end as text
  int reward_type_cost_score = 0;      // score price
};

// An activity as the operators write it.
struct PomActiveData : PomBaseBean {
  std::string uid;  // activity id
  std::string activeName;
  std::string activeDesc;  // description
  std::string activeTitle;
  std::string activeTitleImg;       // title picture, as text
  std::string activeExplainImg;     // explanation picture, as text
  int64_t activeImgUpdateTime = 0;  // time of the last picture change
  std::string activeAppearTime;
  int64_t activeAppearTimeLong = 0;
  std::string activeStartTime;
  int64_t activeStartTimeLong = 0;
  std::string activeEndTime;
  int64_t activeEndTimeLong = 0;
  std::string activeDisappearTime;
  int64_t activeDisappearTimeLong = 0;
  bool isOverWithNoGift = false;
  bool daily = false;                         // as `isDaily` in `PomActive`
  std::string activeExplain;                  // short introduction
  std::string activeExplainPro;               // long description
  int activeType = 0;                         // page kind
  int activeLevel = 0;                        // lowest restaurant level
  int activeLevelMax = 0;                     // highest restaurant level
  List<Ref<PomActiveRewardData>> rewardList;  // reward rows
  std::string rankMonitors;
  std::string exchangeItemList;
  std::string rewardWeights;
  int activeOrder = 0;         // display order
  bool isNotShowTime = false;  // hide the time line
  std::string score2Monitors;  // score monitors as one text (paired with `dailyScoreMax2`)
  std::string score4Monitors;  // score monitors as one text (paired with `dailyScoreMax4`)
  std::string scoreMonitorsProb;
  std::string pushParams;
  int dailyScoreMax2 = 0;  // daily score cap belonging to `score2Monitors`
  int dailyScoreMax4 = 0;  // daily score cap belonging to `score4Monitors`
  std::string qqNo;        // chat-group number
  int minVipLevel = 0;     // lowest VIP level
};

// A short entry of an activity.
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
};

// A paragraph with a title.
struct PomActiveDesc : PomBaseBean {
  std::string title;
  std::string content;
};

// What earns points in a ranking.
struct PomActiveRankMonitor : PomBaseBean {
  int monitorType = 0;
  int multiple = 0;
};

// An advert for an activity.
struct ActivityPromoteBean : PomBaseBean {
  int id = 0;           // entry id
  int activity_id = 0;  // promoted activity
  std::string url;      // link
  int64_t startTime = 0;
  int64_t endTime = 0;
  int state = -1;
};

// A line of the operators' activity log.
struct ActivityLogBean : PomBaseBean {
  int user_id = 0;
  std::string user_name;
  int child_id = 0;  // sub-activity id
  std::string desc;  // description
  int64_t time = 0;
};

}  // namespace game
