// The restaurant level at which a feature opens.
#pragma once

namespace game::PellixStatic {

inline constexpr int LOCK_LV_EXPULISH = 5;  // publicity
inline constexpr int LOCK_LV_DOWORK = 10;   // working at a friend's
inline constexpr int LOCK_LV_ORDER = 12;    // take-out
inline constexpr int LOCK_LV_MARKET = 13;
inline constexpr int LOCK_LV_XIAOFASHI = 14, Magic_UnlockLv = 14;  // "the little magician"
inline constexpr int LOCK_LV_LIMITSHOP = 15;
inline constexpr int LOCK_LV_WISHTREE = 16;
inline constexpr int LOCK_LV_FIGHT = 18;
inline constexpr int LOCK_LV_MATCH = 20;  // contests
inline constexpr int FAMILY_JOIN_UNLOCK = 15, FAMILY_CREAT_UNLOCKLV = 30;
inline constexpr int VISITCODE_LIMIT = 20;  // above this level no invite code can be used

}  // namespace game::PellixStatic
