// A player's data as the server keeps it.
#pragma once
#include "model/beans/people/user_extra_info.h"
#include "wire/pom_base_bean.h"

namespace game {

struct UserInfo;

// How often the player can still do things for other players today.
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

  void reset() {}  // does nothing: the server renews the allowances
};

// How long the player has played.
struct UserStatistics : PomBaseBean {
  int versionCode = 0;
  int us_today_login_time = 0;
  int64_t us_today_active_time = 0;
  int64_t us_total_active_time = 0;
};

// The player's profile and balances.
struct UserData : PomBaseBean {
  static constexpr int SIGN_TYPE_TEXT = 0;
  static constexpr int SIGN_TYPE_VOICE = 1;
  static constexpr int MALE = 0;
  static constexpr int FEMALE = 1;
  static constexpr int BOTH = 2;

  int userId = 0;
  int source = 0;  // the store that the game was installed from
  std::string nick_name;
  std::string cafe_name;
  std::string sign;     // text, or name of a voice clip
  int signType = 0;     // `SIGN_TYPE_TEXT` or `SIGN_TYPE_VOICE`
  int avatar = 0;       // slot of the player's present profile picture
  int gender = FEMALE;  // `MALE`, `FEMALE` or `BOTH`
  int64_t coinsPro = 0;
  int reward_crystals = 0;  // crystals that were earned and not bought
  int bought_crystals = 0;
  int flower = 0;
  int gp = 0;  // popularity
  int friendship = 0;
  int cafeScore = 0;  // rating of the restaurant
  int socialPt = 0;
  int64_t exp2 = 0;  // experience of the restaurant
  int vip_exp = 0;
  int vip_start_day = 0;
  Array<bool> vip_reward = Array<bool>(31);  // whether the reward of each VIP level was claimed
  int64_t last_login_time = 0;
  int64_t last_logout_time = 0;
  int fans_count = 0;
  int follow_count = 0;
  int visitor_count = 0;
  Ref<UserStatus> userStatus = make<UserStatus>();           // what the player can still do today
  Ref<UserExtraInfo> userExtraInfo = make<UserExtraInfo>();  // device and place
  int like_sum = 0;                                          // good ratings; the next field has the bad ones
  int dislike_sum = 0;
  int flower_week = 0;  // this field and the next three are counted anew each week
  int like_week = 0;
  int dislike_week = 0;
  int social_week = 0;
  std::string checkin_status;   // "1" or "0" for each day of the month: whether the player has checked in
  int recheck_time = 0;         // how often the player has made up for a missed check-in
  int promo_times = 0;          // how many players have entered this player's invite code
  int vending_sum = 0;          // how many take-out counters the player has
  std::string used_promo_code;  // the invite code that the player has entered
  int age = 0;
  std::string phone_no;
  bool phone_bind = false;  // whether a phone number is bound to the account
  std::string qq;           // the player's QQ number, shown in the profile
  std::string email;
  std::string profile_visible;  // "1" or "0" for each `ProfileDetail`: whether others can see this detail
  int timeZone = 8;             // hours ahead of UTC
  std::string wishesStr;        // the wish list; stored, no effect
  std::string managerStr;       // looks of the manager, see `ManagerSettings`
  std::string favStaffStr;      // the girl who is the player's favourite, see `girlOfProfile`
  std::string social_type;      // the service of the player's account; the next field has the id there
  std::string social_id;
  // When the player last changed the profile picture. It tells the cache of pictures whether its copy is out of date.
  int64_t last_modify_avatar_time = 0;
  int lan = 1;           // language of the game
  int avatar_frame = 0;  // frame of the player's picture
  Ref<UserStatistics> statistics = make<UserStatistics>();
  int contribution = 0;  // what the player has contributed to the family
  int familyId = 0;
  std::string familyName;
  int64_t quit_family_time = 0;
  int64_t join_family_time = 0;
  int black_magic_num = 0;
  int storageFish = 0;  // fish that the player has for feeding boxes
  int subFish = 0;
  // Whether the player feeds friends in return: when a friend puts fish into the player's box, some of the player's
  // fish go into the friend's box.
  bool autoRefish = false;

  Ref<UserData> init(int id);  // resets all fields to the values of a new player
  Ref<UserData> setNickName(const std::string& name);
  void load(const Ref<UserData>& other);  // takes over the fields that the server may have changed
  void resetDailyData();                  // for scripts
  void clear() { userStatus = nullptr; }
  Ref<UserStatistics> getStatistics();
  Ref<UserInfo> getUserInfo() const;  // what other players may see
  int getRestaurantLevel() const;
  // for scripts; "1" for each VIP level whose reward has been claimed, "0" for the others
  std::string getVipRewardStr() const;

  int64_t getRegTime() const { return regTime; }
  void setRegTime(int64_t time) { regTime = time; }

 private:
  int64_t regTime = 0;
};

}  // namespace game
