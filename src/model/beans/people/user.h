// Players, as the server knows them.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct DressDefBean;
struct GameData;
struct StorageCostume;
struct UserInfo;

// What a player may still do for others today.
struct UserStatus : PomBaseBean {
  static constexpr int OFFLINE = 0;
  static constexpr int ONLINE = 1;

  int userId = 0;
  int64_t refresh_time = 0;
  int send_free_flower_available_sum = 0;
  int handle_staff_available_sum = 0;
  int borrow_staff_available_sum = 0;
  int request_work_available_sum = 0;
  int online_status = OFFLINE;

  UserStatus() = default;
  explicit UserStatus(int userId) : userId(userId) {}
  void reset() {}  // the server renews the allowances
};

// Device and place, sent at registration.
struct UserExtraInfo : PomBaseBean {
  std::string phone_no;
  std::string device_id;
  std::string imei;
  double latitude = 0;
  double lontitude = 0;
  std::string loc_desc;
  int64_t last_free_coin_roll = 0;
  int64_t last_free_crystal_roll = 0;
  int64_t last_active_time = 0;
  std::string advertise_id;
  std::string cityCode = "28760741";
  std::string ip;

  void reform();  // makes it fit for a registration
};

// How long the player plays.
struct UserStatistics : PomBaseBean {
  int versionCode = 0;
  int us_today_login_time = 0;
  int64_t us_today_active_time = 0;
  int64_t us_total_active_time = 0;
};

// The player's own data.
struct UserData : PomBaseBean {
  static constexpr int SIGN_TYPE_TEXT = 0;
  static constexpr int SIGN_TYPE_VOICE = 1;
  static constexpr int MALE = 0;
  static constexpr int FEMALE = 1;
  static constexpr int BOTH = 2;

  int userId = 0;
  int source = 0;  // account source (registration channel)
  std::string nick_name;
  std::string cafe_name;  // restaurant name
  std::string sign;       // signature text
  int signType = 0;       // `SIGN_TYPE_TEXT` 0 or `SIGN_TYPE_VOICE` 1
  int avatar = 0;         // profile picture id
  int gender = FEMALE;    // `MALE` 0, `FEMALE` 1, `BOTH` 2
  int64_t coinsPro = 0;
  int reward_crystals = 0;  // crystals earned in play
  int bought_crystals = 0;
  int flower = 0;
  int gp = 0;                                // popularity points
  int friendship = 0;                        // friendship points
  int cafeScore = 0;                         // restaurant score
  int socialPt = 0;                          // social points
  int64_t exp2 = 0;                          // restaurant experience
  int vip_exp = 0;                           // VIP experience
  int vip_start_day = 0;                     // day the VIP period started
  Array<bool> vip_reward = Array<bool>(31);  // VIP level rewards taken, by level
  int64_t last_login_time = 0;
  int64_t last_logout_time = 0;
  int fans_count = 0;
  int follow_count = 0;
  int visitor_count = 0;
  Ref<UserStatus> userStatus = make<UserStatus>();           // daily allowances and online state
  Ref<UserExtraInfo> userExtraInfo = make<UserExtraInfo>();  // device and location information
  int like_sum = 0;                                          // ratings received
  int dislike_sum = 0;
  int flower_week = 0;  // this week's counters
  int like_week = 0;
  int dislike_week = 0;
  int social_week = 0;
  std::string checkin_status;   // daily check-in marks, one character "0" or "1" per day
  int recheck_time = 0;         // make-up check-ins used
  int promo_times = 0;          // promotion codes used
  int vending_sum = 0;          // vending machines owned
  std::string used_promo_code;  // promotion code used
  int age = 0;
  std::string phone_no;
  bool phone_bind = false;  // phone number bound
  std::string qq;           // instant-messaging account shown on the profile
  std::string email;
  std::string profile_visible;  // visibility switches of the profile
  int timeZone = 8;             // time-zone hours
  std::string wishesStr;        // wish list
  std::string managerStr;       // manager avatar settings string
  std::string favStaffStr;      // favourite staff girl string
  std::string social_type;      // account-service login kind and id
  std::string social_id;
  int64_t last_modify_avatar_time = 0;  // when the profile picture last changed
  int lan = 1;                          // language code
  int avatar_frame = 0;                 // picture frame id
  Ref<UserStatistics> statistics = make<UserStatistics>();
  int contribution = 0;  // family contribution
  int familyId = 0;
  std::string familyName;
  int64_t quit_family_time = 0;
  int64_t join_family_time = 0;
  int black_magic_num = 0;
  int storageFish = 0;  // fish-box counters
  int subFish = 0;
  bool autoRefish = false;  // fish box refills automatically

  Ref<UserData> init(int id);  // as somebody who owns nothing yet
  Ref<UserData> setNickName(const std::string& name);
  void load(const Ref<UserData>& other);  // takes over what the server may have changed meanwhile
  void resetDailyData();
  void clear() { userStatus = nullptr; }
  Ref<UserStatistics> getStatistics();
  Ref<UserInfo> getUserInfo() const;  // as others see him
  int getRestaurantLevel() const;
  std::string getVipRewardStr() const;  // a "1" for each VIP level whose reward he took

  int64_t getRegTime() const { return regTime; }
  void setRegTime(int64_t time) { regTime = time; }

 private:
  int64_t regTime = 0;
};

// What others may see of a player. `account` to `imei` stay unread: never log a whole record.
struct UserInfo : PomBaseBean {
  static constexpr int SIGN_TYPE_TEXT = 0;
  static constexpr int SIGN_TYPE_VOICE = 1;

  int userId = 0;
  int source = 0;  // account source
  std::string nick_name;
  std::string sign;
  int signType = 0;  // `SIGN_TYPE_TEXT` 0, `SIGN_TYPE_VOICE` 1
  std::string cafe_name;
  int gender = 0;
  int vipExp = 0;                      // VIP experience
  int64_t exp2 = 0;                    // restaurant experience
  int vending_sum = 0;                 // vending machines
  int64_t vending_available_time = 0;  // when the player's vending machines were last worked
  int flower_score = 0;
  int like_sum = 0;
  int dislike_sum = 0;
  int rate_score = 0;
  int social_score = 0;
  int cafe_score = 0;
  int rank_count = 0;
  std::string account;
  std::string password;
  std::string reg_email;
  std::string imei;
  int64_t reg_time = 0;
  std::string reg_phone_num;
  int followSum = 0;
  int fansSum = 0;
  int visitorSum = 0;
  std::string wishesStr;
  std::string managerStr;
  std::string favStaffStr;
  int friendship = 0;       // friendship with the own player
  std::string social_type;  // account-service kind and id
  std::string social_id;
  int64_t last_modify_avatar_time = 0;
  int64_t last_login_time = 0;
  Array<bool> monthCardAvailable = Array<bool>(4);  // month cards held
  int lan = 1;                                      // language code
  bool online = false;
  int contribution = 0;  // family contribution counters
  int contri_max = 0;
  int contri_week = 0;
  int familyId = 0;
  std::string familyName;
  int age = 0;
  std::string phoneNumber;
  std::string qq;
  std::string email;
  std::string visible;  // profile visibility switches
  int avatar_frame = 0;
  int fanGroup = 0;
  bool showIncodeOn = true;  // show the invite code
  bool showFamilyOn = true;

  int getRestaurantLevel() const;
  void addFriendship(int n) { friendship += n; }

  void setWishesStr(const std::string& value) { wishesStr = value; }
  int getFriendship() const { return friendship; }
  void setFriendship(int value) { friendship = value; }
  bool isOnline() const { return online; }
  void setOnline(bool value) { online = value; }
  int getDistance() const { return distance; }
  void setDistance(int value) { distance = value; }
  int getRank() const { return rank; }
  void setRank(int value) { rank = value; }
  int getTitleLevel() const { return titleLevel; }
  void setTitleLevel(int value) { titleLevel = value; }
  bool isRequestedByOthers() const { return requestedByOthers; }
  void setRequestedByOthers(bool value) { requestedByOthers = value; }
  bool isAllBorrowed() const { return allBorrowed; }
  void setAllBorrowed(bool value) { allBorrowed = value; }

 private:
  int distance = 0;  // in the search for players nearby
  int rank = 0;
  int titleLevel = 0;
  bool requestedByOthers = false;
  bool allBorrowed = false;  // none of his girls is left to borrow
};

// The same, asked for one player.
struct DetailedUserInfo : UserInfo {};

// How the restaurant's manager looks. -1 for nothing worn.
struct ManagerSettings : PomBaseBean {
  bool inited = false;
  int hair = 0;
  int color = 0;  // of the hair
  int face = 0;
  int dress = -1;
  int facewear = -1;
  int headwear = -1;

  // As text: "ha=1;c=0;f=2;d=-1;fw=-1;hw=-1". What can't be read is skipped.
  void parse(const std::string& managerStr);
  std::string getSettingStr() const;

  int getClothesAnim() const;  // the skin that shows it; -1 for nothing
  int getHeadwearAnim() const;
  int getFacewearAnim() const;
  int getHairColor() const { return 0; }
  bool isUsing(const Ref<DressDefBean>& row) const;
  void changeAvatar(int type, int id);

  // The manager keeps no wardrobe of her own.
  bool isOwned(const Ref<GameData>& gameData, int type, int id) const { return false; }
  Ref<StorageCostume> addAvatar(const Ref<GameData>& gameData, int type, int id, int64_t uid) const;
};

// What a player is barred from, one character of `type` for each feature.
struct UserBlockStatusBean : PomBaseBean {
  static constexpr int TYPE_LOGIN = 0;
  static constexpr int TYPE_PUBLIC_CHAT = 1;
  static constexpr int TYPE_VISIT = 2;
  static constexpr int TYPE_MESSAGE = 3;
  static constexpr int TYPE_PRIVATE_CHAT = 4;
  static constexpr int TYPE_SEND_FLOWER = 5;
  static constexpr int TYPE_RATE = 6;
  static constexpr int TYPE_RANK = 7;

  int userId = 0;
  int64_t block_time = 0;
  int64_t active_time = 0;  // the bar ends then
  std::string reason;
  std::string type = std::string(26, '0');

  bool isLoginBlocked() const { return isLoginBlocked(type, active_time, now()); }
  bool isPublicChatBlocked() const { return isPublicChatBlocked(type, active_time, now()); }
  bool isVisitBlocked() const { return isVisitBlocked(type, active_time, now()); }
  bool isMessageBlocked() const { return isMessageBlocked(type, active_time, now()); }
  bool isPrivateChatBlocked() const { return isPrivateChatBlocked(type, active_time, now()); }
  bool isSendFlowerBlocked() const { return isSendFlowerBlocked(type, active_time, now()); }
  bool isRateBlocked() const { return isRateBlocked(type, active_time, now()); }
  bool isRankBlocked() const { return isRankBlocked(type, active_time, now()); }  // also for one who may not log in

  // The same for any bar at any time.
  static bool isLoginBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isPublicChatBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isVisitBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isMessageBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isPrivateChatBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isSendFlowerBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isRateBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isRankBlocked(const std::string& type, int64_t active_time, int64_t time);
  static char CharAt(const std::string& text, int index) { return text.at(size_t(index)); }

 private:
  static int64_t now();
  static bool isBarred(int feature, const std::string& type, int64_t active_time, int64_t time);
};

// Players, each with the friendship between them and this one.
struct UserIdListBean : PomBaseBean {
  List<int> userDatas;
  List<int> userFreindship;
};

// Who visited a restaurant and when, the newest first.
struct VisitorListBean : PomBaseBean {
  List<int> userDatas;
  List<int64_t> visitTime;

  void add(int userId, int64_t time);  // one who was here before moves to the front
  bool RemoveAt(int userId);           // whether he was listed
  bool isVisitedToday(int userId, int64_t fromTime, int64_t toTime) const;
  void cut(int64_t startTime);  // earlier visits go
  void cut(int remain);         // all but so many go
};

// Whom the player rated and when.
struct RateRecord : PomBaseBean {
  List<int> users;
  List<int64_t> time;

  void add(int user);
  bool rated(int userId) const { return users.contains(userId); }
  bool cutByDay(int daySum);  // keeps today and so many days before; whether anything went
  void clear() {
    users.clear();
    time.clear();
  }
};

// The player's log.
struct UserLogBean : PomBaseBean {
  List<std::string> logContent;
  List<int64_t> logTime;

  void addLog(int userId, const std::string& text);
  void trim();  // to the newest 10,000
};

// On which days after registration the player came back.
struct UserRetentionData : PomBaseBean {
  int user_id = 0;
  bool day1 = false;
  bool day2 = false;
  bool day3 = false;
  bool day4 = false;
  bool day5 = false;
  bool day6 = false;
  bool day7 = false;
  bool day14 = false;
  bool day30 = false;
  bool active = false;
};

// One player in the operators' statistics.
struct UserAnalyseData : PomBaseBean {
  int user_id = 0;
  int game_day = 0;         // days played
  int64_t online_time = 0;  // total time online
  int cafe_level = 0;       // restaurant level
  int vip_level = 0;
  int pop = 0;         // popularity
  int friendship = 0;  // friendship points
  int coins = 0;
  int crystals = 0;
  int expand_times = 0;       // restaurant expansions
  int main_mission_id = 0;    // current main-line mission id
  int sub_mission_sum = 0;    // side missions done
  int staff_sum = 0;          // staff owned
  int staff_top_level = 0;    // highest staff level
  int staff_top_quality = 0;  // highest staff quality
  int sp_unlock_sum = 0;      // special customers unlocked
  int sp_exchange_sum = 0;    // special-customer exchanges
  int staff_top_fav = 0;      // highest staff favour
  int sp_top_fav = 0;         // highest special-customer favour
  int explore_map1_lv = 0;    // level of exploration map 1
  int explore_map2_lv = 0;    // level of exploration map 2
  int friends_sum = 0;
  int invite_sum = 0;       // invitations
  int dish_unlock_sum = 0;  // dishes unlocked
  int dish_top_star = 0;    // highest dish star
  int cafe_rate = 0;        // restaurant rating
  int staff_rate = 0;       // staff rating
  int dish_rate = 0;        // dish rating
  int first_pay_day = 0;    // game day of the first payment
  int first_pay_level = 0;  // restaurant level at the first payment
};

// Somebody helped with a dish on the stove.
struct PomAdjustHelp : PomBaseBean {
  int64_t createTime = 0;  // time of the help (server time, ms)
  int id = 0;              // record id
  int user_id = 0;         // the player who was helped
  int helper_id = 0;       // the player who helped
  int64_t seq_uid = 0;     // uid of the cooking sequence (the stove's timed cooking job) that was helped
  bool adjusted = false;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getUser_id() const { return user_id; }
  void setUser_id(int value) { user_id = value; }
  int getHelper_id() const { return helper_id; }
  void setHelper_id(int value) { helper_id = value; }
  int64_t getSeq_uid() const { return seq_uid; }
  void setSeq_uid(int64_t value) { seq_uid = value; }
  bool isAdjusted() const { return adjusted; }
  void setAdjusted(bool value) { adjusted = value; }
};

// Help given in somebody's restaurant.
struct HandleAction : PomBaseBean {
  static constexpr int HANDLE_KITCHEN = 0;
  static constexpr int HANDLE_STAFF = 1;
  static constexpr int HANDLE_BORROW = 2;
  static constexpr int HANDLE_REQUEST = 3;
  static constexpr int HANDLE_KITCHEN_RESEARCH = 4;

  int type = 0;             // kind of help
  int64_t time = 0;         // server time of the help
  int64_t uid = 0;          // what was helped
  int beHandledUserId = 0;  // the player whose restaurant was helped
  int actionUserId = 0;     // the player who helped
  bool crit = false;        // the help was a critical one (set by the restaurant scene for a doubled help)
};

// All of it, by kind.
struct HandleActionSet : PomBaseBean {
  List<Ref<HandleAction>> kitchenActions;
  List<Ref<HandleAction>> staffActions;
  List<Ref<HandleAction>> borrowActions;
  List<Ref<HandleAction>> requestActions;

  void addRec(const Ref<HandleAction>& action);
  // Help that others gave here. In a full list it takes a place of whoever helped most.
  void addBeHandledAction(const Ref<HandleAction>& action, int kitchenLimit, int staffLimit);

  // Help at stoves and with girls counts for its day, a loan for 22 hours, a request for 24.
  void cutRec(int64_t now, int timeZone);
  void cutRecFromServer(int64_t now);  // by UTC days, and yesterday's help stays

 private:
  static constexpr int64_t time24hr = 86'400'000;
  static constexpr int64_t time22hr = 79'200'000;

  void cut(int64_t now, int64_t zoneOffset, int firstDayKept);
};

// A request for a friend's girl. They travel as mails.
struct BorrowRequest : PomBaseBean {
  int from_user_id = 0;
  int to_user_id = 0;
  int64_t staff_uid = 0;
  int64_t time = 0;
};

// When the player did what with friends.
struct SocialActivityRecord : PomBaseBean {
  static constexpr int ACT_GET_LOVE_PT = 0;
  static constexpr int ACT_GET_KITCHEN_PT = 1;
  static constexpr int ACT_BORROW_FRIENDS_STAFF = 2;
  static constexpr int ACT_AGREE_BORROW_MY_STAFF = 3;
  static constexpr int ACT_REQUEST_WORK = 4;
  static constexpr int ACT_AGREE_REQUEST_WORK = 5;
  static inline const Array<int> addPt = {3, 1, 20, 5, 20, 10};          // points for one, by kind
  static inline const Array<int> maxTime = {150, 600, 10, 120, 10, 12};  // the most that the log takes of each

  List<int> activity;
  List<int64_t> time;

  bool add(int activityType);  // false: an unknown kind, or too many of it
  bool cutByDay(int daySum);   // keeps today and so many days before; whether anything went
};

// A chat channel made by players.
struct PomPublicChannel : PomBaseBean {
  int id = -1;
  std::string name = "未知频道";
  std::string pwd;  // the join password the channel's creator chose
  int load = 0;
  int user_id = 0;  // the creator's user id

  int getId() const { return id; }
  void setId(int value) { id = value; }
  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
  std::string getPwd() const { return pwd; }
  void setPwd(const std::string& value) { pwd = value; }
  int getLoad() const { return load; }
  void setLoad(int value) { load = value; }
  int getUser_id() const { return user_id; }
  void setUser_id(int value) { user_id = value; }
};

// A friend whom the player invited.
struct PomInvite : PomBaseBean {
  int64_t createTime = 0;               // when the invitation was made
  int userId = 0;                       // the inviting player
  int inviteUserId = 0;                 // the invited friend's user id
  bool rewarded1 = false;               // the first reward of the slot has been claimed
  bool rewarded2 = false;               // the second reward of the slot has been claimed
  std::string nick_name;                // the invited friend's nickname
  int64_t last_modify_avatar_time = 0;  // when the friend last changed the profile picture
  int64_t exp2 = 0;                     // the friend's restaurant experience
  bool isOnline = false;                // the friend is online

  bool& rewarded(int index) { return index == 0 ? rewarded1 : rewarded2; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getInviteUserId() const { return inviteUserId; }
  void setInviteUserId(int value) { inviteUserId = value; }
  bool isRewarded1() const { return rewarded1; }
  void setRewarded1(bool value) { rewarded1 = value; }
  bool isRewarded2() const { return rewarded2; }
  void setRewarded2(bool value) { rewarded2 = value; }
  std::string getNick_name() const { return nick_name; }
  void setNick_name(const std::string& value) { nick_name = value; }
  int64_t getLast_modify_avatar_time() const { return last_modify_avatar_time; }
  void setLast_modify_avatar_time(int64_t value) { last_modify_avatar_time = value; }
  int64_t getExp() const { return exp2; }
  void setExp(int64_t value) { exp2 = value; }
  bool isOnlined() const { return isOnline; }
  void setOnline(bool value) { isOnline = value; }
};

// A visit.
struct PomVisitFriendHistory : PomBaseBean {
  int64_t visitTime = 0;
  int friendId = 0;  // the friend visited

  int64_t getVisitTime() const { return visitTime; }
  void setVisitTime(int64_t value) { visitTime = value; }
  int getFriendId() const { return friendId; }
  void setFriendId(int value) { friendId = value; }
};

}  // namespace game
