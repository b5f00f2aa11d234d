// Tasks, achievements, contracts, exploration, deliveries, help.
#pragma once
#include "common/durations.h"
#include "defs/reading/cells.h"

namespace game {

// ---- the main line and the lines of single guests
struct Task_ThreadBean : Record {
  int ID = 0, Icon = 0, UnlockLv = 0;
  std::string ChildIDs, Name, Desc, Rewards, Script;
  RewardList rewardList;

  void onRead();
};
using Task_CustomerBean = Task_ThreadBean;

struct Task_ThreadDef {
  static inline Rows<Task_ThreadBean> datas;
  static Ref<Task_ThreadBean> getTask_ThreadDef(int templateId) { return rowById(datas, templateId); }
  static Ref<Task_ThreadBean> getBean(int tempId) { return rowById(datas, tempId); }
  static std::string getMainInStory(int threadId);  // the chapter that a thread belongs to
};
struct Task_CustomerDef {
  static inline Rows<Task_CustomerBean> datas;
  static Ref<Task_CustomerBean> getTask_CustomerDef(int templateId) { return rowById(datas, templateId); }
  static Ref<Task_CustomerBean> getBean(int tempId) { return rowById(datas, tempId); }
};

struct Task_Thread_ChildsBean : Record {
  int ID = 0, MonitorType = 0, StatisticsType = 0, MonitorItemID = 0, MonitorItemType = 0, MonitorValue = 0, Icon = 0,
      CurrencyType = 0, jumpId = 0;
  std::string Desc, GuideScript;
  bool SkipType = false;
  float Price = 0;
};
using Task_Customer_ChildsBean = Task_Thread_ChildsBean;

struct Task_Thread_ChildsDef {
  static inline Rows<Task_Thread_ChildsBean> datas;
  static Ref<Task_Thread_ChildsBean> getTask_ThreadDef(int templateId) { return rowById(datas, templateId); }
};
struct Task_Customer_ChildsDef {
  static inline Rows<Task_Customer_ChildsBean> datas;
  static Ref<Task_Customer_ChildsBean> getTask_ThreadDef(int templateId) { return rowById(datas, templateId); }
};

struct Task_BranchDefBean : Record {
  int ID = 0, MonitorType = 0, MonitorItemID = 0, MonitorValue = 0, Icon = 0, UnlockID = 0, currency = 0, state = 0;
  std::string Name, Desc, Reward;
  bool skipType = false;
  float price = 0;
  RewardList rewards;

  void onRead() { rewards = RewardBean::decodeList(Reward); }
};
struct Task_BranchDef {
  static inline Rows<Task_BranchDefBean> datas;
  static Ref<Task_BranchDefBean> getTask_ThreadDef(int templateId) { return rowById(datas, templateId); }
};

// ---- daily tasks, and errands of the girls
struct Task_DailyBean : Record {
  int ID = 0, Group = 0, LowerLevel = 0, UpperLevel = 0, MonitorType = 0, StatisticsType = 0, MonitorItemID = 0,
      MonitorItemType = 0, MonitorValue = 0, Vitality = 0, Icon = 0, jumpId = 0;
  std::string Name, Desc, Rewards, script = "-1";
  RewardList rewardList;

  void onRead();
};
struct Task_DailyDef {
  static inline Rows<Task_DailyBean> datas;
  static TextOrNone getTask_DailyBeanDaily(int templateId);  // the script that shows the player how to do the task
};

struct Task_StaffsBean : Record {
  int ID = 0, Group = 0, LowerLevel = 0, UpperLevel = 0, MonitorType = 0, StatisticsType = 0, MonitorItemID = 0,
      MonitorItemType = 0, MonitorValue = 0, Favor = 0, jumpId = 0, JobType = 0;
  std::string Name, Desc, Rewards;
  RewardList rewardList;

  void onRead();
};
struct Task_StaffsDef {
  static inline Rows<Task_StaffsBean> datas;
};

struct Task_Daily_VitalityBean : Record {
  int ID = 0, MonitorType = 0, MonitorValue = 0;
  std::string Name, Desc, Rewards;
  RewardList rewardList;

  void onRead();
};
struct Task_Daily_VitalityDef {
  static inline Rows<Task_Daily_VitalityBean> datas, dailyDatas, weekDatas;
  static void onLoaded();
};

// ---- stories that the player can watch again
struct Task_StoryBean : Record {
  int ID = 0, ThreadID = 0;
  std::string Script, Desc;
};
struct Task_StoryDef {
  static inline Rows<Task_StoryBean> datas;
};

struct Task_Story_ChapterBean : Record {
  int ID = 0, monitorID = 0;
  std::string Name, Desc, StoryID;
  List<int> ids;

  void onRead();
};
struct Task_Story_Chapter {
  static inline Rows<Task_Story_ChapterBean> datas;
  static Ref<Task_Story_ChapterBean> getStoryInChapter(int storyId);
};

struct Task_ScriptPicBean : Record {
  int ID = 0;
  std::string GuideScript, ScriptPIC;
};
struct Task_ScriptPic {
  static inline Rows<Task_ScriptPicBean> datas;
  static TextOrNone getpicbyscriptname(const std::string& name);  // the picture shown after a guide
};

// ---- achievements
struct AchievementDefBean : Record {
  int ID = 0, Group = 0, MonitorType = 0, StatisticsType = 0, MonitorItemID = 0, MonitorItemType = 0, MonitorValue = 0,
      Icon = 0, UnlockID = 0;
  std::string Name, Desc, Reward;
  RewardList finishReward;

  void onRead() { finishReward = RewardBean::decodeList(Reward); }
};
struct AchievementDef {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<AchievementDefBean> datas;
};

struct AchievementGroupBean : Record {
  int ID = 0;
  std::string Name;
  Array<int> CrownNumber;
  Array<std::string> Reward;
  Array<Ref<RewardBean>> rewardBean;

  void onRead();
};
struct AchievementGroupDef {
  static inline Rows<AchievementGroupBean> datas;
};

// ---- contracts: levels with rewards for a season
inline constexpr int kContractExp = 139, kContractSignature = 140;  // items of TYPE_MIC, but never in the warehouse

struct Contract_MainBean : Record {
  int Id = 0, Phase = 0;
  std::string Name, DESC, Descnormal, DescBuy1, DescBuy2, DescBuy1Pack, DescBuy2Pack, StartTime, EndTime;

  std::string getDayStr() const;
};
struct Contract_MainDef {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<Contract_MainBean> datas;
  static Ref<Contract_MainBean> getnow();  // the season of the player's present contract; null if there is none
};

struct Contract_RewardBean : Record {
  int Id = 0, Phase = 0, Lv = 0;
  std::string NormalReward, ContractReward1, ContractReward2;
  bool ShowReward = false;
};
struct Contract_RewardDef {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<Contract_RewardBean> datas;
};

struct Contract_TaskBean : Record {
  int Id = 0, Type = 0, MonitorType = 0, MonitorItemID = 0, MonitorValue = 0, State = 0, Contract = 0, UnlockID = 0;
  std::string Desc;
  bool Refresh = false;
};
struct Contract_TaskDef {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<Contract_TaskBean> datas;
  static Ref<Contract_TaskBean> getTaskDef(int templateId) { return rowById(datas, templateId); }
};

// ---- exploration: girls are sent out to advertise
struct ExploreBean : Record {
  int Id = 0, UnlockSpace = 0, unlockLevel = 0, Popularity = 0;
  int time = 0;  // minutes
  int Slot1 = 0, Slot2 = 0, APCost = 0, UnlockCharm = 0, UnlockCharm2 = 0;
  std::string Name, Reward, Reward1, Reward2, Reward3, Reward4, Reward5;
  Ref<RewardBean> reward_Sp;
  RewardList reward_Normal, reward_Procent;

  void onRead();
};
struct Explore {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<ExploreBean> datas;
  static int64_t getExploreTimeMM(int placeId) { return datas[placeId]->time * kMinute; }
  // for scripts; reads "type_id_chance"; null if it isn't that
  static Ref<RewardBean> parseRewardBean(const std::string& content);
};

struct Explore_AreaLvBean : Record {
  int ID = 0;
  Array<int> AreaEXP;
};
struct Explore_AreaLv {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<Explore_AreaLvBean> datas;
};

// ---- deliveries
struct OrderBean : Record {
  int Id = 0, MonitorID = 0, Area = 0, Appoint = 0, Difficult = 0, BaseDeliveryTime = 0, APCost = 0, UnlockService = 0;
  std::string Name, FoodType, FoodNumber, AssistReward;
  bool Default = false, RandomReward = false;
};
struct Order {
  static inline Rows<OrderBean> datas;
};
namespace DefHandler {
inline Ref<OrderBean> getOrderBean(int id) { return rowById(Order::datas, id); }
}  // namespace DefHandler

struct OrderRideBean : Record {  // vehicles
  int Id = 0, CurrencyType = 0, Price = 0, Sequence = 0, Quality = 0;
  int RentTime = 0;  // days, -1 for good
  std::string Name, Desc, effectKinds, effectValues;
  float CutTime = 0, GoldEffect = 0, EXPEffect = 0;

  void onRead();
};
struct Order_Ride {
  static inline Rows<OrderRideBean> datas;
};

// ---- help
struct HelpGroupBean : Record {
  int ID = 0, MonitorID = 0;
  std::string Name, HelpID;
  List<int> ids;

  void onRead() { ids = wholeNumbers(HelpID); }
};
struct HelpGroupDef {
  static inline Rows<HelpGroupBean> datas;
};

struct HelpBean : Record {
  int ID = 0;
  std::string Name;
  Array<std::string> paragraphs;
  List<std::string> Desc;

  void onRead();
};
struct HelpDef {
  static inline Rows<HelpBean> datas;
  static Ref<HelpBean> getHelpBean(int id) { return rowById(datas, id); }
};

struct HelpJumpBean : Record {
  int ID = 0, JumpID = 0;
  std::string Name, Name22;
};
struct HelpJumpDef {
  static inline Rows<HelpJumpBean> datas;
};

struct TipsBean : Record {
  int ID = 0;
  std::string Tips;
};
struct Tips {
  static inline Rows<TipsBean> datas;
};

}  // namespace game
