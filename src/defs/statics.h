// Limits and waits of the game's rules; times in milliseconds.
#pragma once
#include <cstdint>

namespace game::Statics {

inline constexpr int DEVELOPER_USER_ID = 3;  // keeps the town's own stall

inline constexpr int MAX_DAILY_PK_TIME = 5;             // duels
inline constexpr int CURR_AVAILABLE_LEVEL_REWAWRD = 5;  // levels with a reward of their own

inline constexpr int64_t BORROW_SAME_STAFF_REFRESH_TIME = 14'400'000;  // until a girl can be lent again
inline constexpr int64_t BORROW_STAFF_REFRESH_TIME = 79'200'000;       // until the same friend can be asked again
inline constexpr int64_t BORROW_STAFF_REMAIN_TIME = 86'400'000;        // that a borrowed girl stays

inline int MIN_ALARM_INTEVAL = 3'600'000;  // the device calls the player back no sooner

}  // namespace game::Statics
