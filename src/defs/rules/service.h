// Numbers of the restaurant's service that the game and the server must both know.
#pragma once
#include <array>

namespace game {

inline constexpr std::array kComboCoins = {0, 10, 50, 100, 500, 1000};  // by the number of the combo
inline constexpr std::array kComboChances = {30, 20, 15, 10, 5};        // of another, in percent, by combos so far
inline constexpr int kRenameCard = 24;  // the article that pays for a new name over the door

// Rows of the table of work skills.
namespace ServiceSkill {

// ---- while she hands out a leaflet
inline constexpr int leafletCoins = 24, leafletFriendship = 46, charmsWomen = 51, charmsMen = 53;
// ---- while she serves or clears
inline constexpr int dishFromAfar = 26, greedyGuest = 62, sureCombo = 36, sureComboToo = 50;
inline constexpr int servingFever = 3, servingFriendship = 5, servingPraise = 32, servingTip = 39, clearingCoins = 43;
// ---- those that last
inline constexpr int hurriesMeals = 10, luresPassersBy = 29, charmsTheStreet = 48;
// ---- those that happen at once
inline constexpr int restocksIngredients = 1, hurriesDeliveries = 18, endsExplorations = 37, suppliesAnOrder = 44;
inline constexpr int callsACrowd = 40, stocksTheLimitShop = 47, opensTheTownStall = 58, extraDishes = 59;
inline constexpr int finishesCooking = 17, refreshesCooks = 8, refreshesCooksToo = 67, ringsTheBell = 30;

constexpr bool needsNoPause(int skill) { return skill == servingPraise || skill == servingTip; }
constexpr bool bringsPresents(int skill) {
  return skill == 21 || skill == 22 || skill == 27 || skill == 49 || skill == 65;
}

}  // namespace ServiceSkill

// Rows of the table of skills that work by chance.
namespace ServiceLuck {

inline constexpr int trainsSpeed = 6, trainsCharm = 11, leafletFriendship = 14;
inline constexpr int praise = 8, praiseOfAll = 20, greed = 10, greedOfAll = 21;

}  // namespace ServiceLuck

}  // namespace game
