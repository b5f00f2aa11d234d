/*
 * Works out what the rows of a pool give at a certain time, and writes their odds as text from
 * each row's share of the pool's total weight.
 */
#include "defs/rows/draws.h"

#include <cstdio>

#include "common/durations.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/staff.h"

namespace game {

RewardList PoolPrizeBean::prizesAt(int64_t time) const {
  constexpr int64_t firstMonday = 1'704'038'400'000, fortnight = 2 * kWeek;  // 2024-01-01 in the town
  if (!InTurn) return prizes;
  // With three prizes, five weeks after the first Monday is turn 2, the third prize. Earlier times
  // count as turn 0. The list must not be empty, since its size is the divisor.
  return {prizes[int(std::max<int64_t>(time - firstMonday, 0) / fortnight % prizes.size())]};
}

bool PoolPrizeBean::holdsGirlsFrom(int rare) const {
  // Searches for a prize that breaks the rule, so an empty list passes.
  return !firstRow(prizes,
                   [=](auto& one) { return one.type != Statics::TYPE_STAFF || StaffDef::getRare(one.id) < rare; });
}

Rows<PoolPrizeBean> PoolPrizeDef::ofPool(int group) {
  return rowsWith(datas, [=](auto& row) { return row.grounp == group; });
}

int PoolPrizeDef::weightOf(const Rows<PoolPrizeBean>& rows) {
  int sum = 0;
  for (const auto& row : rows) sum += row->Weight;
  return sum;
}

static std::string shareInPercent(int weight, int whole) {
  char text[16];
  // Four significant digits: 1 of 3 becomes "33.33%", 1 of 2 just "50%".
  std::snprintf(text, sizeof text, "%.4g%%", 100.0 * weight / whole);
  return text;
}

static std::string namesOfPrizes(const RewardList& prizes) {
  std::string names;
  for (const auto& prize : prizes) {
    if (!names.empty()) names += "、";
    names += prize->getItemName();
    if (prize->finalSum > 1) names += "×" + std::to_string(prize->finalSum);
  }
  return names;
}

std::string PoolPrizeDef::describeOdds(int group, int64_t time) {
  const auto rows = ofPool(group);
  std::string lines;
  for (const auto& row : rows)
    lines += "\n[cb5670]" + row->Name + " " + shareInPercent(row->Weight, weightOf(rows)) + "[-]  " +
             namesOfPrizes(row->prizesAt(time));
  return lines;
}

}  // namespace game
