// Statistics about players, for the operators.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

// The log of what a player has done.
struct UserLogBean : PomBaseBean {
  List<std::string> logContent;
  List<int64_t> logTime;

  void addLog(int userId, const std::string& text);
  void trim();  // keeps the newest 10,000 entries
};

// On which days after the registration a player has come back. The game doesn't use this record.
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

// One player in the operators' statistics. The game doesn't use this record.
struct UserAnalyseData : PomBaseBean {
  int user_id = 0;
  int game_day = 0;  // days since the registration
  int64_t online_time = 0;
  int cafe_level = 0;
  int vip_level = 0;
  int pop = 0;
  int friendship = 0;
  int coins = 0;
  int crystals = 0;
  int expand_times = 0;       // how often the restaurant was enlarged
  int main_mission_id = 0;    // the player's chapter of the main line
  int sub_mission_sum = 0;    // side tasks completed
  int staff_sum = 0;          // how many girls the player has
  int staff_top_level = 0;    // highest level of a girl
  int staff_top_quality = 0;  // highest quality of a girl
  int sp_unlock_sum = 0;      // how many special guests are unlocked
  int sp_exchange_sum = 0;    // exchanges with special guests
  int staff_top_fav = 0;      // highest favour of a girl
  int sp_top_fav = 0;         // highest favour of a special guest
  int explore_map1_lv = 0;    // how well the first area is explored
  int explore_map2_lv = 0;    // how well the second area is explored
  int friends_sum = 0;
  int invite_sum = 0;       // how many friends the player has invited
  int dish_unlock_sum = 0;  // how many dishes are unlocked
  int dish_top_star = 0;    // most stars of a dish
  int cafe_rate = 0;
  int staff_rate = 0;       // rating of the girls
  int dish_rate = 0;        // rating of the dishes
  int first_pay_day = 0;    // day of the first payment, counted from the registration
  int first_pay_level = 0;  // level of the restaurant at the first payment
};

}  // namespace game
