// A player's data as the server keeps it.
#pragma once
#include "model/beans/people/user_extra_info.h"
#include "wire/pom_base_bean.h"

namespace game {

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

  void reset() {}  // does nothing: the server renews the allowances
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
  // The player's cats automatically feed those of every friend who feeds them.
  bool autoRefish = false;

  Ref<UserData> init(int id);  // resets all fields to those of a new player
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
