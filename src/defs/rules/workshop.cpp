#include "defs/rules/workshop.h"

#include <climits>

#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"

namespace game {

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
