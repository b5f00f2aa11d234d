#include "defs/rules/research.h"

#include <climits>

#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"

namespace game {

// Each kind has a monitor for two, three, four, and five or more stars.
std::vector<StarReport> reportsOfNewStar(int dishId, int star, int dishesKnown) {
  constexpr int ofThisDish = 15, ofAnyDish = 282, known = 119, grades = 4;
  const int reached = std::min(star - 2, grades - 1);
  std::vector<StarReport> reports;
  if (reached >= 0) reports.push_back({ofThisDish + reached, dishId, 1});
  for (int grade = 0; grade < grades; ++grade) reports.push_back({ofAnyDish + grade, -1, grade == reached});
  reports.push_back({known, -1, dishesKnown});
  return reports;
}

int usesLeft(const RecipeDefBean& recipe, int timesMade) {
  return recipe.UseTime < 1 ? INT_MAX : recipe.UseTime - timesMade;
}

bool isOnOffer(const RecipeDefBean& recipe) {
  return FurnitureDefBean::isShow(recipe.StartTime, recipe.EndTime, recipe.Display);
}

int combiningPrice(int quality) {
  switch (quality) {
    case StaffRareDef::STAFF_RARE_R: return GlobalDef::getValue(GlobalDef::SMELT_R_GOLD_VALUE);
    case StaffRareDef::STAFF_RARE_SR: return GlobalDef::getValue(GlobalDef::SMELT_SR_GOLD_VALUE);
    case StaffRareDef::STAFF_RARE_SSR: return GlobalDef::getValue(GlobalDef::SMELT_SSR_GOLD_VALUE);
    case StaffRareDef::STAFF_RARE_UR: return GlobalDef::getValue(GlobalDef::SMELT_UR_GOLD_VALUE);
    default: return 0;
  }
}

}  // namespace game
