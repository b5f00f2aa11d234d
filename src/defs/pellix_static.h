// Numbers of the game's rules that stand in no table of their own.
#pragma once
#include <array>

namespace game::PellixStatic {

inline constexpr std::array<float, 5> FAVOR_LEVEL_HEART = {50, 200, 500, 850, 1400};   // from one heart to the next
inline constexpr std::array<float, 5> FAVOR_TOTLE_HEART = {50, 250, 750, 1600, 3000};  // all favour that a heart takes
inline constexpr float FAVOR_MAX = FAVOR_TOTLE_HEART.back();
inline constexpr int STAFF_TRAIN_REMIAN_TIMES = 100;  // trainings of a new girl

inline int MAX_RESTAURANT_TILE_SUMX = 14;  // the widest that the table of expansions offers
inline int MAX_STAFF_QUALITY = 0;          // the best in the table of qualities

inline constexpr int FREE_COINS_ROLL_ONE_TIMES = 5, FREE_COINS_ROLL_ONE_CD = 600'000;  // a day; ms between two

// Kinds of tasks: the main line, a girl's errand, of the day, a side line, the family's, a guest's, the contract's.
inline constexpr int TYPE_MAIN = 0, TYPE_ROLE = 1, TYPE_DAILY = 2, TYPE_FEEDER = 3, TYPE_FAMILY = 4, TYPE_CUSTOMER = 5,
                     TYPE_CONTRACT = 6;

// Articles that rules know by number.
inline constexpr int ID_PERPROTY_COOK = 48, ID_PERPROTY_SPEED = 49, ID_PERPROTY_CHARM = 50, ID_RESET_FREEPOINT = 52,
                     ID_MAGICSTORE = 54;

}  // namespace game::PellixStatic
