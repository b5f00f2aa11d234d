// Numbers of the game's rules that stand in no table of their own.
#pragma once
#include <array>

namespace game::PellixStatic {

inline constexpr std::array<float, 5> FAVOR_TOTLE_HEART = {50, 250, 750, 1600, 3000};  // all favour that a heart takes
inline constexpr int STAFF_TRAIN_REMIAN_TIMES = 100;                                   // trainings of a new girl

inline int MAX_RESTAURANT_TILE_SUMX = 14;  // the widest that the table of expansions offers

}  // namespace game::PellixStatic
