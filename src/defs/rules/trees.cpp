#include "defs/rules/trees.h"

#include "defs/rows/global.h"
#include "engine/values/numbers.h"

namespace game {

static int numberedValue(const std::string& before, int number, const std::string& after) {
  return GlobalDef::getValue(before + std::to_string(number) + after + "_VALUE");
}

static int levelReached(int exp, int (*expFor)(int level)) {
  int level = 0;
  while (level < Trees::topLevel && exp >= expFor(level + 1)) ++level;
  return level;
}

int Trees::wishLevel(int exp) { return levelReached(exp, wishExpFor); }
int Trees::wishExpFor(int level) { return numberedValue("WISHTREE_LV", level, "_WATER"); }
int Trees::wishSlotLevel(int slot) { return numberedValue("WISHTREE_WISH", slot + 1, "_UNLOCKLV"); }
int Trees::wishLevelPrice(int level) { return numberedValue("WISHTREE_LV", level, "_GOLD"); }
int Trees::dewLimit(int level) { return numberedValue("WISHTREE_LV", level, "_WATERLIMIT"); }
int Trees::blessingLimit(int level) { return numberedValue("WISHTREE_LV", level, "_WATEREDMAX"); }

int Trees::dewForFinishing(int needWish) {
  return toInt(GlobalDef::getValueF("WISHTREE_RETURNWATER_COE_VALUE") * float(needWish));
}

int Trees::diamondLevel(int exp) { return levelReached(exp, diamondExpFor); }
int Trees::diamondExpFor(int level) { return numberedValue("DIAMONDTREE_LEVELUP", level, "_EXP"); }
int Trees::diamondsADay(int level) { return numberedValue("DIAMONDTREE_LEVEL", level, "_DIAMOND"); }
int Trees::pointsForBonus() { return GlobalDef::getValue("DIAMONDTREE_POINT_MAX_VALUE"); }

int Trees::fishADay() { return GlobalDef::getValue("CATBOX_FEEDED_DAILYLIMIT_VALUE"); }

}  // namespace game
