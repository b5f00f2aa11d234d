/*
 * Maps a league and a place to one counter, three per league: (2, 1) gives index 7, `dan_2_2`.
 */
#include "model/beans/family/contest.h"

namespace game {

int& PomFamilyAnalysis::timesAt(int danLevel, int place) {
  const std::array counts = {&dan_0_1, &dan_0_2, &dan_0_3, &dan_1_1, &dan_1_2, &dan_1_3, &dan_2_1, &dan_2_2,
                             &dan_2_3, &dan_3_1, &dan_3_2, &dan_3_3, &dan_4_1, &dan_4_2, &dan_4_3};
  return *counts.at(danLevel * honouredPlaces + place);
}

}  // namespace game
