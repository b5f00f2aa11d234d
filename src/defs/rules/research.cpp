#include "defs/rules/research.h"

#include <climits>

#include "defs/numbers/monitors.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"

namespace game {

std::vector<StarReport> reportsOfNewStar(int dishId, int star, int dishesKnown) {
  using Monitor::starsOfAnyDish, Monitor::starsOfDish;
  const int reached = std::min(star - 2, int(starsOfDish.size()) - 1);
  std::vector<StarReport> reports;
  if (reached >= 0) reports.push_back({starsOfDish.at(size_t(reached)), dishId, 1});
  for (const int monitor : starsOfAnyDish)
    reports.push_back({monitor, -1, monitor - starsOfAnyDish.front() == reached});
  reports.push_back({Monitor::dishesKnown, -1, dishesKnown});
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
