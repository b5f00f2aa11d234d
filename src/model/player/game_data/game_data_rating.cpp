// How good a restaurant is: its dishes, its girls and its furniture each give a score.
#include <cmath>

#include "defs/numbers/pellix_static.h"
#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "defs/rows/restaurant.h"
#include "defs/rules/formulas.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/user_staff.h"
#include "model/player/game_data.h"

namespace game {

// A part may score above the total's limit, so a strong part can make up for a weak one: 200, 60
// and 40 average to 100.
static constexpr int bestPartScore = 200, bestTotalScore = 100;
static constexpr int ratedGirls = 20, ratedCostumes = 20;  // only the best ones count

// Each further point needs much more worth than the one before.
static int partScore(int64_t worth, double factor, double exponent) {
  // A negative worth is raised to 0, since a root of it would not be a number. With factor 15 and
  // exponent 0.25, a worth of 10000 gives 15 times 10, so 150. The cap is applied before the value
  // is narrowed to int.
  return int(
      std::min<int64_t>(roundEven(factor * std::pow(double(std::max<int64_t>(worth, 0)), exponent)), bestPartScore));
}

template <class Row>
static int worthInCrystals(const Ref<Row>& row) {
  // A missing row, or a price in a currency other than coins and crystals, is worth nothing.
  if (!row) return 0;
  if (row->CurrencyType == Statics::TYPE_COINS) return FormulaHandle::coinsToCrystal(row->Price);
  return row->CurrencyType == Statics::TYPE_CRYSTALS ? row->Price : 0;
}

// ---- the three parts

int GameData::getDishScore() const {
  // The stars count squared, so one dish with 3 stars adds as much as nine with 1. If ten dishes
  // are unlocked, all with 3 stars, the worth is 100 + 90 = 190 and the score 56.
  int worth = 10 * getUnlockedMenuSum();
  for (const auto& menu : unlockedMenus()) worth += menu->star * menu->star;
  return partScore(worth, 15, 0.25);
}

static int scoreOfGirl(const UserStaff& girl) {
  const int speed = girl.getSpeed(true);
  const int cook = girl.getCook(true);
  const int charm = girl.getCharm(true);
  const int grades = girl.getQuality() + girl.getFavorabilityHeartSum();
  const int growth = girl.getPropLimit() + GameData::staffBaseScore[girl.getStarIndex()] * grades + 5 * girl.getLevel();
  // The sum less the greatest leaves the two weaker talents: 30, 20 and 10 give 30, which adds 150
  // to the score.
  const int sideTalents = speed + cook + charm - std::max({speed, cook, charm});
  return 10 * growth + 5 * sideTalents;
}

static int64_t worthOfGirls(const List<Ref<UserStaff>>& staffList) {
  // Sorting a copy keeps the player's own order of girls. The girls themselves are shared, so the
  // scores are written to the real ones, and all must be set before the sort compares them.
  auto girls = staffList.copy();
  for (const auto& girl : girls) girl->setStaffScore(scoreOfGirl(*girl));
  exchangeSort(girls, [](auto& a, auto& b) { return a->getStaffScore() > b->getStaffScore(); });
  int64_t worth = 0;
  for (int i = 0; i < std::min(girls.size(), ratedGirls); ++i) worth += girls[i]->getStaffScore();
  return worth;
}

// An expensive costume that nobody wears adds nothing, but still takes one of the counted places.
static int64_t worthOfCostumes(const List<Ref<StorageCostume>>& owned) {
  const auto worthOf = [](auto& costume) {
    return worthInCrystals(GameData::getCostumeDef(costume->type, costume->id));
  };
  auto costumes = owned.copy();
  exchangeSort(costumes, [&](auto& a, auto& b) { return worthOf(a) > worthOf(b); });
  int64_t worth = 0;
  for (int i = 0; i < std::min(costumes.size(), ratedCostumes); ++i)
    if (costumes[i]->staffUid != -1) worth += worthOf(costumes[i]);
  return worth;
}

int GameData::getStaffScore() const {
  return partScore(worthOfGirls(staffList) + worthOfCostumes(getStorageCostumeList()), 3.5, 0.25);
}

int GameData::getFurnitureScore() const {
  constexpr int stepsACell = 2;
  const Rows<Expand_RestaurantBean>& steps = Expand_Restaurant::datas;
  // Each cell still missing on either side stands for two steps not yet taken. If the largest side
  // were 20, sides of 18 and 17 would leave 5 cells, so the last 10 steps are not counted. This
  // relies on the steps being listed in the order in which they are taken.
  const int cellsToGo = 2 * PellixStatic::MAX_RESTAURANT_TILE_SUMX - restaurantXTileSum - restaurantYTileSum;
  // The restaurant can be larger than the tables know.
  const int stepsTaken = steps.size() - stepsACell * std::max(cellsToGo, 0);
  int64_t worth = 0;
  for (int i = 0; i < stepsTaken; ++i) worth += steps[i]->Price;
  for (const auto& piece : storageFurnitureList)
    if (piece->isPutUp()) worth += worthInCrystals(getFurnitureDef(piece->type, piece->id));
  return partScore(worth, 5, 0.244);
}

// ---- ratings

int GameData::getCafeTotalScore() const {
  return std::min((getDishScore() + getStaffScore() + getFurnitureScore()) / 3, bestTotalScore);
}

int GameData::getCafeRateLevel() const {
  const int total = getCafeTotalScore();
  // Both limits belong to the rating. A total that falls between two rows gives 0.
  const auto rating =
      firstRow(RestaurantScoreDef::datas, [=](auto& row) { return row.MinLimit <= total && total <= row.Maxlimit; });
  return rating ? rating->ID : 0;
}

// Gives the index of the last row whose lower limit is reached, so the rows must rise. With limits
// 0, 30 and 60, a score of 45 gives 1; 150 is first cut to 100 and gives 2. A score below the
// first limit gives -1.
static int ratingOfPart(int score) {
  const Rows<RestaurantScoreBean>& ratings = RestaurantScoreDef::datas;
  int reached = 0;
  while (reached < ratings.size() && ratings[reached]->MinLimit <= std::min(score, bestTotalScore)) ++reached;
  return reached - 1;
}

int GameData::getDishRateLevel() const { return ratingOfPart(getDishScore()); }
int GameData::getStaffRateLevel() const { return ratingOfPart(getStaffScore()); }
int GameData::getCafeFurnitureRateLevel() const { return ratingOfPart(getFurnitureScore()); }

}  // namespace game
