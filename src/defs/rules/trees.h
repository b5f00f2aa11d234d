// The numbers of the wish tree, the diamond tree and the feeding box, as game and server both read them.
#pragma once
#include "engine/core/core.h"

namespace game {

namespace Trees {

inline constexpr int topLevel = 5, wishSlots = 5;
inline constexpr int dewId = 124, fishId = 125;  // articles
inline constexpr int autoRefishVip = 7;

Array<int> forEachLevel(int (*value)(int level));  // from the first to the highest
Array<int> levelEnds(int (*expFor)(int level));    // the points that end each, from 0 on; the highest has no end
int levelIn(const Array<int>& ends, int exp);

// ---- the wish tree. Its level follows from the wish points that it has ever had.
int wishLevel(int exp);
int wishExpFor(int level);
int wishSlotLevel(int slot);  // that opens it
int wishLevelPrice(int level);
int dewLimit(int level);
int blessingLimit(int level);  // points a day from friends
int dewForFinishing(int needWish);

// ---- the diamond tree
int diamondLevel(int exp);
int diamondExpFor(int level);
int diamondsADay(int level);
int pointsForBonus();

int fishADay();  // that a box takes

}  // namespace Trees

}  // namespace game
