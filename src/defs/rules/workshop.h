// The rules of the magic workshop that game and server share.
#pragma once

namespace game {

struct RecipeDefBean;

// ---- smelting
int usesLeft(const RecipeDefBean& recipe, int timesMade);  // INT_MAX if there is no limit
bool isOnOffer(const RecipeDefBean& recipe);               // whether the recipe can be used now

// ---- combining
inline constexpr int kPiecesToCombine = 3;
int combiningPrice(int quality);  // coins

}  // namespace game
