#include "defs/rules/trees.h"

#include "defs/rows/global.h"
#include "engine/values/numbers.h"

namespace game {

static int numberedValue(const std::string& before, int number, const std::string& after) {
  return GlobalDef::getValue(before + std::to_string(number) + after + "_VALUE");
}

Array<int> Trees::forEachLevel(int (*value)(int level)) {
  Array<int> values(topLevel);
  for (int level = 1; level <= topLevel; ++level) values[level - 1] = value(level);
  return values;
}

Array<int> Trees::levelEnds(int (*expFor)(int level)) {
  Array<int> ends = forEachLevel(expFor);
  ends.raw().push_back(std::numeric_limits<int>::max());
  return ends;
}

int Trees::levelIn(const Array<int>& ends, int exp) {
  int level = 0;
  while (level < topLevel && exp >= ends[level]) ++level;
  return level;
}

int Trees::wishLevel(int exp) { return levelIn(levelEnds(wishExpFor), exp); }
int Trees::wishExpFor(int level) { return numberedValue("WISHTREE_LV", level, "_WATER"); }
int Trees::wishSlotLevel(int slot) { return numberedValue("WISHTREE_WISH", slot + 1, "_UNLOCKLV"); }
int Trees::wishLevelPrice(int level) { return numberedValue("WISHTREE_LV", level, "_GOLD"); }
int Trees::dewLimit(int level) { return numberedValue("WISHTREE_LV", level, "_WATERLIMIT"); }
int Trees::blessingLimit(int level) { return numberedValue("WISHTREE_LV", level, "_WATEREDMAX"); }

int Trees::dewForFinishing(int needWish) {
  return toInt(GlobalDef::getValueF("WISHTREE_RETURNWATER_COE_VALUE") * float(needWish));
}

int Trees::diamondLevel(int exp) { return levelIn(levelEnds(diamondExpFor), exp); }
int Trees::diamondExpFor(int level) { return numberedValue("DIAMONDTREE_LEVELUP", level, "_EXP"); }
int Trees::diamondsADay(int level) { return numberedValue("DIAMONDTREE_LEVEL", level, "_DIAMOND"); }
int Trees::pointsForBonus() { return GlobalDef::getValue("DIAMONDTREE_POINT_MAX_VALUE"); }

int Trees::fishADay() { return GlobalDef::getValue("CATBOX_FEEDED_DAILYLIMIT_VALUE"); }

}  // namespace game
