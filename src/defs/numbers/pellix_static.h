// Numbers of the game's rules that aren't in a table, or that are computed from one. Times are in milliseconds.
#pragma once
#include <array>

#include "defs/numbers/unlock_levels.h"

namespace game::PellixStatic {

// ---- computed each time the tables are loaded (limits.h)
inline int MIN_RESTAURANT_TILE_SUMX = 7, MAX_RESTAURANT_TILE_SUMX = 14;
inline int MIN_RESTAURANT_TILE_SUMY = 7, MAX_RESTAURANT_TILE_SUMY = 14;
inline int MIN_STAFFROOM_TILE_SUMX = 4, MAX_STAFFROOM_TILE_SUMX = 11;
inline int MIN_STAFFROOM_TILE_SUMY = 4, MAX_STAFFROOM_TILE_SUMY = 11;
inline int MAX_STAFF_QUALITY = 0;
inline int MAXLevel_Explore = 0, MAXLevel_MaterialShop = 0, MAXLevel_StorageLimit = 0, MAXLevel_Market = 0;

// ---- girls
// Favour that each heart takes in all.
inline constexpr std::array<float, 5> FAVOR_TOTLE_HEART = {50, 250, 750, 1600, 3000};
inline constexpr float FAVOR_MAX = FAVOR_TOTLE_HEART.back();
inline constexpr int STAFF_TRAIN_REMIAN_TIMES = 100;  // how often a new girl can be trained
// The sprite behind a girl, by quality: plain, silver, green, blue, purple, gold.
inline const std::array<std::string, 6> qulityBG = {"chengjiu_tongyongkuang", "yin", "lv", "lan", "zi", "jin"};

inline int entrust_OverTime = 86'400'000;  // after this time a girl's commissions expire
// Commissions a day: how many can be taken, and how many are offered.
inline int dailyReviceTaskStaffCount = 5, dailyShowTaskCount = 10;

// Free recruitments a day, and the time between two of them.
inline constexpr int FREE_COINS_ROLL_ONE_TIMES = 5, FREE_COINS_ROLL_ONE_CD = 600'000;
inline int roll_crystallFreeTime = 79'200'000;

// ---- work at a friend's: how long a request is valid, and how long the work takes
inline constexpr int64_t WORK_OVER_TIME_REQUEST = 86'400'000, WORK_ING_TIME = 7'200'000;
inline constexpr int MAIL_MAX_LENGTH = 100;

// ---- the restaurant
inline int order_CdTime = 600'000, market_refreshTime = 60'000;
inline int Shelf_Expand_BaseSpace = 500, Shelf_Expand_Space = 500;

// ---- prices in crystals
inline int reviseNick_crystal = 300, reviseCafeNick_crystal = 300;
inline constexpr int FAMILY_CREATEPRICE = 300, FAMILY_RevisePRICE = 300;
inline constexpr int MAX_VIP_LEVEL = 20;

// Kinds of tasks: main story, a girl's errand, daily, side story, family, guest, contract.
inline constexpr int TYPE_MAIN = 0, TYPE_ROLE = 1, TYPE_DAILY = 2, TYPE_FEEDER = 3, TYPE_FAMILY = 4, TYPE_CUSTOMER = 5,
                     TYPE_CONTRACT = 6;

// ---- articles that the rules use by their id; all but the last two are consumables
inline constexpr int TYPE_RESET_FREEPOINT = 63, ID_RESET_FREEPOINT = 52;
inline constexpr int TYPE_RECURIT = 63, ID_RECURIT_THEME = 53;
inline constexpr int TYPE_PERPROTY_PROPS = 63, ID_PERPROTY_COOK = 48, ID_PERPROTY_SPEED = 49, ID_PERPROTY_CHARM = 50,
                     ID_PERPROTY_OMNIP = 51;
inline constexpr int ID_CARD_CHECKUP = 45, ID_MAGICSTORE = 54;
inline int FREE_FLOWER_ID = 5;

}  // namespace game::PellixStatic
