// Numbers of the wish tree, the diamond tree and the feeding box that game and server share.
#pragma once
#include "engine/core/core.h"

namespace game {

namespace Trees {

inline constexpr int topLevel = 5, wishSlots = 5;
inline constexpr int dewId = 124, fishId = 125;  // articles
inline constexpr int autoRefishVip = 7;

Array<int> forEachLevel(int (*value)(int level));  // for level 1 to `topLevel`
// The points at which each level ends, from level 0 on; the highest has no end.
Array<int> levelEnds(int (*expFor)(int level));
int levelIn(const Array<int>& ends, int exp);

// ---- the wish tree. Its level follows from the wish points that it has ever had.
int wishLevel(int exp);
int wishExpFor(int level);
int wishSlotLevel(int slot);  // the tree's level that opens this slot
int wishLevelPrice(int level);
int dewLimit(int level);
int blessingLimit(int level);  // points a day from friends
int dewForFinishing(int needWish);

// ---- the diamond tree
int diamondLevel(int exp);
int diamondExpFor(int level);
int diamondsADay(int level);
int pointsForBonus();

int fishADay();  // how many a box takes in a day

}  // namespace Trees

}  // namespace game
