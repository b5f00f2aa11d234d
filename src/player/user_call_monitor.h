// Four outfits have goals of their own. These functions report to the server how many pieces of each the player owns.
#pragma once
#include "model/rules/goal_rules.h"

namespace game::UserCallMonitor {

void check_MTYPE298();
void takeFlag(int itemType, int itemId);

// For each of `kOutfitPieces`: 1 if the player owns it.
inline Array<int> callMots = Array<int>(int(std::size(GoalRules::kOutfitPieces)));

}  // namespace game::UserCallMonitor
