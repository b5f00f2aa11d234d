// The rules of research and of the magic workshop that game and server share.
#pragma once
#include <vector>

namespace game {

struct RecipeDefBean;

// ---- what to report to goals when a dish has gained a star
struct StarReport {
  int monitorType, id, value;
};
std::vector<StarReport> reportsOfNewStar(int dishId, int star, int dishesKnown);

// ---- smelting
int usesLeft(const RecipeDefBean& recipe, int timesMade);  // INT_MAX if there is no limit
bool isOnOffer(const RecipeDefBean& recipe);               // whether the recipe can be used now

// ---- combining
inline constexpr int kPiecesToCombine = 3;
int combiningPrice(int quality);  // coins

}  // namespace game
