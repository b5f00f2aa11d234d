// The restaurant's level at which a feature opens.
#pragma once

namespace game::PellixStatic {

inline constexpr int LOCK_LV_EXPULISH = 5;  // publicity
inline constexpr int LOCK_LV_ORDER = 12;    // take-out
inline constexpr int LOCK_LV_MARKET = 13;
inline constexpr int LOCK_LV_MATCH = 20;  // contests

}  // namespace game::PellixStatic
