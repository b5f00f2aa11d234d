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
  static constexpr int ONLINE = 1;  // for scripts

  int userId = 0;
  int64_t refresh_time = 0;
  int send_free_flower_available_sum = 0;
  int handle_staff_available_sum = 0;
  int borrow_staff_available_sum = 0;
  int request_work_available_sum = 0;
  int online_status = OFFLINE;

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
  void resetDailyData();                  // for scripts
  void clear() { userStatus = nullptr; }
  Ref<UserStatistics> getStatistics();
  Ref<UserInfo> getUserInfo() const;  // as others see him
  int getRestaurantLevel() const;
  std::string getVipRewardStr() const;  // for scripts; a "1" for each VIP level whose reward he took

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
  int getHairColor() const { return 0; }             // for scripts
  bool isUsing(const Ref<DressDefBean>& row) const;  // for scripts
  void changeAvatar(int type, int id);               // for scripts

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

}  // namespace game
