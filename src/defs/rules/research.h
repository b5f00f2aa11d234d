// Rules of research and of the magic workshop that the game and the server must both know.
#pragma once
#include <vector>

namespace game {

struct RecipeDefBean;

// ---- what goals hear when a dish has gained a star
struct StarReport {
  int monitorType, id, value;
};
std::vector<StarReport> reportsOfNewStar(int dishId, int star, int dishesKnown);

// ---- smelting
int usesLeft(const RecipeDefBean& recipe, int timesMade);  // the largest int if it has no limit
bool isOnOffer(const RecipeDefBean& recipe);               // at this time

// ---- combining
inline constexpr int kPiecesToCombine = 3;
int combiningPrice(int quality);  // coins

}  // namespace game
