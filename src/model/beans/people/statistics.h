// Statistics about players, for the operators.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

// The player's log.
struct UserLogBean : PomBaseBean {
  List<std::string> logContent;
  List<int64_t> logTime;

  void addLog(int userId, const std::string& text);
  void trim();  // keeps the newest 10,000 entries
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

}  // namespace game
