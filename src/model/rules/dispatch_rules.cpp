/*
 * Works out times, prices and crystal costs for take-out, and levels, teams and yields for
 * exploration. An area's level is not stored but derived from the experience in
 * `data.exploreMapExp`: `levelOf` reads it, and `finishRun` adds to it through `mapOf`. What a
 * team finds depends on that level and on the bonus of its girls, by one formula that `countOf`
 * and `chanceOf` share.
 */
#include "model/rules/dispatch_rules.h"

#include <array>
#include <cmath>

#include "defs/numbers/item_types.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/tasks.h"
#include "defs/rules/formulas.h"
#include "model/beans/tasks/jobs.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/game_data.h"
#include "model/rules/player_formulas.h"

namespace game {

// ---- take-out

int64_t TakeOutRules::deliveryTime(float cutTime) {
  const int seconds = GlobalDef::getValue("ORDER_DELIVERY_CD_VALUE");
  // A cut of 0.25 turns 600 seconds into 450,000 ms. Without a cut the result stays in whole
  // numbers, with no rounding by floats.
  return cutTime > 0 ? toInt<int64_t>((1 - cutTime) * float(seconds) * 1000) : seconds * 1000LL;
}

int TakeOutRules::withBonus(int amount, float share) { return toInt((1 + share) * float(amount)); }

int TakeOutRules::priceOfOne(int type, int id) {
  return type == Statics::TYPE_DISH_MATERIAL ? M_MainIngreDef::datas[id]->Price : MenuDef::datas[id]->Price[0];
}

// Returns the crystals that replace missing goods. Dishes that score in the contest are priced by their score.
int TakeOutRules::crystalsToFill(const GameData& data, int type, int id, int sum) {
  constexpr float pointsACrystal = 5;
  // A score of -1 means that the dish is not in the contest. The rounding up comes after the
  // multiplication: 3 dishes of 12 points cost 7.2, so 8 crystals.
  if (const int score = data.contestContainDish(id); score != -1)
    return toInt(std::ceil(float(score) / pointsACrystal * float(sum)));
  return FormulaHandle::takeoutItemCrystalFill(priceOfOne(type, id), sum);
}

// ---- exploration

int ExploreRules::levelAt(int area, int exp) {
  const int last = Explore_AreaLv::datas.size();
  // Each row holds the experience at which its level ends. If the first row says 100, 99 is still
  // level 1 and 100 is level 2. The last level has no end, so its row is not read.
  for (int level = 1; level < last; ++level)
    if (exp < Explore_AreaLv::datas[level - 1]->AreaEXP[area]) return level;
  return last;
}

int ExploreRules::levelOf(const GameData& data, int area) {
  const auto known = firstRow(data.exploreMapExp, [=](auto& map) { return map.mapId == area; });
  // An area without an entry counts as 0 experience, and none is added here, unlike in `mapOf`.
  return levelAt(area, known ? known->mapExp : 0);
}

Ref<ExploreMap> ExploreRules::mapOf(GameData& data, int area) {
  if (const auto known = firstRow(data.exploreMapExp, [=](auto& map) { return map.mapId == area; })) return known;
  data.exploreMapExp.add(make<ExploreMap>(area, 0));
  return data.exploreMapExp.last();
}

bool ExploreRules::isOpen(const GameData& data, const ExploreBean& area) {
  // An `UnlockSpace` of -1 means that the area depends on no other.
  return area.UnlockSpace == -1 || levelOf(data, area.UnlockSpace) >= area.unlockLevel;
}

int ExploreRules::levelForSlot(const ExploreBean& area, int slot) {
  return std::array{0, area.Slot1, area.Slot2}.at(size_t(slot));
}
int ExploreRules::charmForSlot(const ExploreBean& area, int slot) {
  return std::array{area.UnlockCharm, area.UnlockCharm2, 0}.at(size_t(slot));
}

List<Ref<UserStaff>> ExploreRules::teamOf(const ExploreSequence& run) {
  // The copy keeps `addAll` from putting the borrowed girls into the run's own list.
  List<Ref<UserStaff>> team = run.staffList.copy();
  team.addAll(run.borrowedStaffList);
  return team;
}

void ExploreRules::finishRun(GameData& data, const ExploreSequence& run) {
  mapOf(data, run.placeId)->addExp(FormulaHandle::get_ExploreAddExp(teamOf(run)));
  data.removeExplore(run.uid);
}

// The float divisor matters, as 5 / 7 in whole numbers is 0 and would make every result 1. A charm
// of 128 gives 32.
float ExploreRules::expOfCharm(int charm) { return std::pow(float(charm), 5 / 7.0f); }
float ExploreRules::bonusOfCharm(int charm) { return float(charm) / 600; }

// Level and team raise the number of coins, and the chance of anything else.
static double exploreYield(const RewardBean& reward, int level, float bonus) {
  // Level 25 and a bonus of 0.5 give 1.5 * 1.5, so 100 coins become 225.
  const float team = bonus + 1, zone = float(level) / 50 + 1;
  if (reward.type == Statics::TYPE_COINS) return zone * (team * float(reward.finalSum));
  return reward.baseProb * team * zone;
}

int ExploreRules::countOf(const RewardBean& reward, int level, float bonus) {
  // The amount in the reward's row is the lower limit, so things other than coins keep it while
  // their chance is the smaller number.
  return std::max(toInt(exploreYield(reward, level, bonus)), reward.finalSum);
}
float ExploreRules::chanceOf(const RewardBean& reward, int level, float bonus) {
  return float(std::max(exploreYield(reward, level, bonus), reward.baseProb));
}

}  // namespace game
