// Small records of what the player has done and holds.
#pragma once
#include "model/beans/counters.h"
#include "wire/pom_base_bean.h"

namespace game {

struct RewardBean;

// One day's income, by source.
struct Revenue : PomBaseBean {
  static constexpr int R_DISH = 0;
  static constexpr int R_EXPLORE = 1;
  static constexpr int R_VENDING = 2;
  static constexpr int R_STORAGE = 3;
  static constexpr int R_ORDER = 4;
  static constexpr int R_EXCHANGE = 5;
  static constexpr int R_MISSION = 6;
  static constexpr int R_ACHIEVEMENT = 7;
  static constexpr int R_ACTIVITY = 8;
  static constexpr int R_OTHER = 9;

  int day = 0;  // whole days since 1970 in the player's time zone
  Array<int> revenue = {0, 0, 0, 0, 0, 0, 0, 0, 0, 0};

  Revenue() = default;
  explicit Revenue(int day) : day(day) {}
  void addRevenue(int type, int sum);  // an unknown source is ignored
  void addRevenue(const Ref<Revenue>& other);
  int getTotalRevenue() const { return sumFrom(R_DISH); }      // for scripts
  int getOtherRevenue() const { return sumFrom(R_EXCHANGE); }  // for scripts

  int getMonth() const { return month; }
  void setMonth(int value) { month = value; }

 private:
  int sumFrom(int firstSource) const;

  int month = 0;
};

// The income of the last year, day by day.
struct RevenueRecBean : PomBaseBean {
  List<Ref<Revenue>> revenues;

  Ref<Revenue> getRevenue(int64_t time, int timeZone);  // adds a record for this day if there is none
  void addRevenue(int64_t time, int timeZone, int type, int sum);
  List<Ref<Revenue>> getRevenues(int fromDay, int toDay) const;  // `fromDay` and `toDay` are included
};

// An event of the day.
struct DailyEventBean : PomBaseBean {
  static constexpr int STATUS_NOT_FINISH = 0;
  static constexpr int STATUS_FINISHED = 1;
  static constexpr int STATUS_REWARDED = 2;

  int id = 0;
  int value = 0;
  int finishValue = 0;
  int status = STATUS_NOT_FINISH;

  bool isFinished() const { return status != STATUS_NOT_FINISH; }

  bool isNewFinishedEvent() const { return newFinishedEvent; }
  void setNewFinishedEvent(bool newValue) { newFinishedEvent = newValue; }

 private:
  bool newFinishedEvent = false;  // whether the player must still be told; stored, no effect
};

// Gifts for the girls.
struct GiftBean : PomBaseBean {
  int id = 0;
  int sum = 0;
};

// When a piece of furniture was last used.
struct FurnitureCDBean : PomBaseBean {
  int64_t uid = 0;
  int64_t time = 0;
};

// Points of one kind. The game doesn't use this record.
struct PointsBean : PomBaseBean {
  static constexpr int PTS_POM_COINS = 0;  // for scripts

  int id = 0;
  int sum = 0;
};

// How often something was exchanged.
struct ExchangeRecBean : PomBaseBean {
  int id = 0;
  int sum = 0;
};

// A piece of clothing, named by its type and id. The game doesn't use this record.
struct Costume : PomBaseBean {
  int type = 0;
  int id = 0;
};

// A verification code that was sent to a phone. The game doesn't use this record.
struct PhoneVerifyBean : PomBaseBean {
  std::string phoneNumber;
  std::string code;
  int64_t expireTime = 0;
};

// A code that gives rewards. The game doesn't use this record.
struct RedeemCode : PomBaseBean {
  static constexpr int STATUS_UNUSED = 0;
  static constexpr int STATUS_USED = 1;

  int id = 0;
  std::string code;
  List<Ref<RewardBean>> Reward;
  int status = 0;
  int user_id = 0;
  int type = 0;
};

// A mission's texts and goal. The game doesn't use this record.
struct Mission : PomBaseBean {
  int id = 0;
  std::string name;
  std::string detail;
  int goalType = 0;
  int goalValue = 0;
  std::string reward;
};

// How far the player has got with a mission. The game doesn't use this record.
struct MissionBean : PomBaseBean {
  int id = 0;
  bool rewarded = false;
  List<int> childMissionValue;
  List<int> childMissionStatus;

  bool isNewFinishedMission() const { return newFinishedMission; }
  void setNewFinishedMission(bool value) { newFinishedMission = value; }
  bool isNewOpened() const { return newOpened; }
  void setNewOpened(bool value) { newOpened = value; }

 private:
  bool newFinishedMission = false;
  bool newOpened = false;
};

// A friend who helps the player with research. The game doesn't use this record.
struct ResearchHelpBean : PomBaseBean {
  int friendId = 0;
  std::string friendName;
  int64_t uid = 0;
};

// A special guest whom the player has met.
struct SpCustomerRecord : PomBaseBean {
  int placeId = 0;                          // where the player met the guest
  int customerId = 0;                       // row in the table of special guests
  float favorability = 0;                   // the guest's favour
  Array<bool> unlockStar = Array<bool>(5);  // for each star, whether the player has unlocked the guest at this star
  int64_t lastSendGiftTime = 0;             // when the guest last got a gift, by the server's clock
  int sendGiftTimeToday = 0;                // gifts on the day of `lastSendGiftTime`; stored, no effect

  bool isUnlocked() const { return unlockStar.contains(true); }
  bool isAllUnlocked() const { return !unlockStar.contains(false); }  // for scripts
  void sendGift(int64_t time);
  // Copies all fields, but both records share the list `unlockStar`.
  void loadFrom(const Ref<SpCustomerRecord>& rec) { *this = *rec; }
};

// A special guest whom the player has met.
struct PomCustomer : PomBaseBean {
  int resId = -1;          // row in the table of special guests
  int likeSweetTimes = 0;  // how often the guest has eaten her favourite dessert
  int favorability = 0;    // the guest's favour
  // How often the guest has eaten her favourite dessert today.
  Ref<PomDailyTimes> likeSweetDailyTimes = make<PomDailyTimes>();
  Ref<PomDailyTimes> rewardTimes = make<PomDailyTimes>();
  bool unlock = false;    // whether the guest is a friend of the player, and so gives tasks
  List<int> overTaskIds;  // ids of the tasks that the player has completed for the guest

  // Copies all fields, but both records share counters and list.
  void copyfrom(const Ref<PomCustomer>& other) { *this = *other; }

  int getResId() const { return resId; }
  void setResId(int value) { resId = value; }
  int getLikeSweetTimes() const { return likeSweetTimes; }
  void setLikeSweetTimes(int value) { likeSweetTimes = value; }
  int getFavorability() const { return favorability; }
  void setFavorability(int value) { favorability = value; }
  Ref<PomDailyTimes> getLikeSweetDailyTimes() const { return likeSweetDailyTimes; }
  void setLikeSweetDailyTimes(const Ref<PomDailyTimes>& value) { likeSweetDailyTimes = value; }
  Ref<PomDailyTimes> getRewardTimes() const { return rewardTimes; }
  void setRewardTimes(const Ref<PomDailyTimes>& value) { rewardTimes = value; }
  bool isUnlock() const { return unlock; }
  void setUnlock(bool value) { unlock = value; }
  List<int> getOverTaskIds() const { return overTaskIds; }
  void setOverTaskIds(const List<int>& value) { overTaskIds = value; }
};

// A painting in the player's collection.
struct PomCollect : PomBaseBean {
  int collectId = -1;     // row in the table of the collection
  bool rewarded = false;  // whether the player has claimed the reward for the painting

  int getCollectId() const { return collectId; }
  void setCollectId(int value) { collectId = value; }
  bool isRewarded() const { return rewarded; }
  void setRewarded(bool value) { rewarded = value; }
};

// How often the player has drawn one piece of furniture of a theme. The game doesn't use this record.
struct PomThemeHistory : PomBaseBean {
  int themeType = -1;  // the theme
  int cardId = -1;     // row of the furniture drawn
  int times = 0;       // how often this furniture was drawn

  int getThemeType() const { return themeType; }
  void setThemeType(int value) { themeType = value; }
  int getCardId() const { return cardId; }
  void setCardId(int value) { cardId = value; }
  int getTimes() const { return times; }
  void setTimes(int value) { times = value; }
};

// How far the player has got in a tutorial or story.
struct PomTutorBean : PomBaseBean {
  std::string tutor_name;  // name of the script's file
  int step = 0;            // the last step reached

  std::string getTutor_name() const { return tutor_name; }
  void setTutor_name(const std::string& value) { tutor_name = value; }
  int getStep() const { return step; }
  void setStep(int value) { step = value; }
};

// A draw at the fortune cat, which all players can see.
struct PomFortuneCatRec : PomBaseBean {
  int id = 0;
  int userId = 0;
  std::string nickName;
  int costSum = 0;    // what the player has paid; stored, no effect
  int rewardSum = 0;  // what the player has won

  std::string getXXXName() const;  // the nickname as "王***"

  int getId() const { return id; }
  void setId(int value) { id = value; }
  std::string getNickName() const { return nickName; }
  void setNickName(const std::string& value) { nickName = value; }
  int getCostSum() const { return costSum; }
  void setCostSum(int value) { costSum = value; }
  int getRewardSum() const { return rewardSum; }
  void setRewardSum(int value) { rewardSum = value; }
};

// A player's session on the server. The game doesn't use this record.
struct PomSessionInfo : PomBaseBean {
  int userId = 0;
  std::string incode;
  int ctxHashcode = 0;
  bool open = false;
  bool active = false;

  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  std::string getIncode() const { return incode; }
  void setIncode(const std::string& value) { incode = value; }
  int getCtxHashcode() const { return ctxHashcode; }
  void setCtxHashcode(int value) { ctxHashcode = value; }
  bool isOpen() const { return open; }
  void setOpen(bool value) { open = value; }
  bool isActive() const { return active; }
  void setActive(bool value) { active = value; }
};

// A player's id and names on the server. The game doesn't use this record.
struct PomGameDataInfo : PomBaseBean {
  int userId = 0;
  std::string incode;
  std::string nickname;

  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  std::string getIncode() const { return incode; }
  void setIncode(const std::string& value) { incode = value; }
  std::string getNickname() const { return nickname; }
  void setNickname(const std::string& value) { nickname = value; }
};

// The cherry-blossom activity: what was collected today and where.
struct ActivitySakuraBean : PomBaseBean {
  static constexpr int MAX_COOK_DAILY_GET = 20;
  static constexpr int MAX_EXPLORE_DAILY_GET = 10;
  static constexpr int MAX_ONLINE_DAILY_GET = 10;
  static constexpr int MAX_VISIT_DAILY_GET = 20;

  bool activityOn = false;  // whether the activity runs; stored, no effect
  int totalGetSum = 0;      // how many blossoms the player has found; stored, no effect
  int cook = 0;             // found today by cooking
  int explore = 0;          // found today by exploring
  int online = 0;           // found today by being online
  int visit = 0;            // found today on visits
  int64_t onlineTime = 0;   // time online today that was counted

  void refreshDaily() { onlineTime = cook = explore = online = visit = 0; }   // for scripts
  bool couldGetByCook() const { return cook < MAX_COOK_DAILY_GET; }           // for scripts
  bool couldGetByExplore() const { return explore < MAX_EXPLORE_DAILY_GET; }  // for scripts
  bool couldGetByOnline() const { return online < MAX_ONLINE_DAILY_GET; }     // for scripts
  bool couldGetByVisit() const { return visit < MAX_VISIT_DAILY_GET; }        // for scripts
  void addActiveTime(int64_t time) { onlineTime += time; }                    // for scripts
};

}  // namespace game
