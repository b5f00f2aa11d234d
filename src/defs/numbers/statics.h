// Limits, waiting times and switches of the game's rules. Times are in milliseconds.
#pragma once
#include <array>
#include <cstdint>
#include <string>

#include "common/tool.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"

namespace game::Statics {

// ---- the server
inline int SERVER_TIMEZONE = 0;    // hours
inline int DEVELOPER_USER_ID = 3;  // owns the town's own stall

// ---- set by the server at every login
inline int START_USER_ID = 100'000;
inline bool ENABLE_ADS = true;
inline int MIN_SHOW_ADS_VIP_EXP = 1'000'000;
inline double EXP_MULTI_RATE = 1;
inline bool ENABLE_CHANGENAME = true, ENABLE_DELUSER = false;
inline bool ENABLE_ERWEIMA = false;  // erweima: the QR code on shared pictures

// ---- time
inline constexpr int INTEVAL = 31;         // length of a frame by the rules
inline int MIN_ALARM_INTEVAL = 3'600'000;  // the device reminds the player to come back after this time at the earliest

// ---- limits for a day
inline constexpr int MAX_DAILY_CLICK_COINS = 10'000, MAX_DAILY_CLICK_GP = 500, MAX_DAILY_CLICK_EXP = 1000;
inline constexpr int MAX_GRAB_CRYSTALS_SUM = 20, MAX_GRAB_GASHAPON_SUM = 5;
inline constexpr int MAX_DAILY_PK_TIME = 5;  // duels
inline constexpr int MAX_DAILY_ACCEPT_FAMILY_TIME = 10;
inline constexpr int TAKEOUT_HELP_MAX = 20;

// ---- borrowed girls
inline constexpr int64_t BORROW_SAME_STAFF_REFRESH_TIME = 14'400'000;  // until the same girl can be lent again
inline constexpr int64_t BORROW_STAFF_REFRESH_TIME = 79'200'000;       // until the same friend can be asked again
inline constexpr int64_t BORROW_STAFF_REMAIN_TIME = 86'400'000;        // how long a borrowed girl stays
inline constexpr int64_t BORROWED_WAITER_WORK_TIME = 3'600'000;

// ---- the rest
inline constexpr int CURR_AVAILABLE_LEVEL_REWAWRD = 5;  // how many levels have a reward of their own
inline constexpr int TAKEOUT_ORDER_MAX_SUM = 6;
inline constexpr int MAX_SEND_FRIEND_GIFT_SUM = 8;  // in one pack
inline constexpr int REFRESH_MARKET_TIME = 14'400'000;

}  // namespace game::Statics
