// Four outfits have goals of their own. These functions report to the server how many pieces of each the player owns.
#pragma once
#include "engine/core/core.h"

namespace game::UserCallMonitor {

void check_MTYPE298();
void takeFlag(int itemType, int itemId);
int piecesOfOutfit(int monitorType);  // 0 if this monitor counts no outfit
int goalOfPiece(int piece);           // by its place in `callMots`

inline Array<int> callMots = Array<int>(13);  // 1 for each piece that the player owns

}  // namespace game::UserCallMonitor
