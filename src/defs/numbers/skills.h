// The girls' skills that rules know by number: rows of the two design tables.
#pragma once

namespace game {

// Of the table Skill_work: what she can do at work.
namespace WorkSkill {

// ---- always at work
inline constexpr int moreExploreExp = 6, moreExploreRewards = 52, moreShelfRoom = 20;
inline constexpr int moreEnergy = 38;  // nor does she ever doze
inline constexpr int allPerLevel = 16, charmPerLevel = 60;

// ---- at the stove
inline constexpr int savesIngredients = 2, needsNoIngredients = 15;
inline constexpr int multipliesBatch = 23, addsPortions = 59, addsPortionsToo = 66;
inline constexpr int sharesEnergy = 7, addsPortionsByHeat = 56;  // when the heat is set
inline constexpr int fasterDishExp = 54;

// ---- while she hands out a leaflet
inline constexpr int leafletCoins = 24, leafletFriendship = 46, charmsWomen = 51, charmsMen = 53;

// ---- while she serves or clears
inline constexpr int dishFromAfar = 26, greedyGuest = 62, sureCombo = 36, sureComboToo = 50;
inline constexpr int servingFever = 3, servingFriendship = 5, servingPraise = 32, servingTip = 39, clearingCoins = 43;

// ---- as she walks
inline constexpr int leavesTrail = 11, sprints = 13, teleports = 64, teleportsToo = 68;

// ---- those that last
inline constexpr int timedBoost = 34, instantCooking = 14;
inline constexpr int hurriesMeals = 10, luresPassersBy = 29, charmsTheStreet = 48;

// ---- those that happen at once
inline constexpr int finishesCooking = 17, refreshesCooks = 8, refreshesCooksToo = 67;
inline constexpr int restocksIngredients = 1, hurriesDeliveries = 18, endsExplorations = 37;
inline constexpr int suppliesAnOrder = 44;  // the take-out screen pays for it
inline constexpr int callsACrowd = 40, summonsGuest = 57, fillsSeats = 25, fillsSeatsToo = 69, invitesTheStreet = 41;
inline constexpr int offersCombos = 4, clearsTables = 63, ringsTheBell = 30, findsPresents = 27;
inline constexpr int stocksTheLimitShop = 47, opensTheTownStall = 58;

constexpr bool needsNoPause(int skill) { return skill == servingPraise || skill == servingTip; }
constexpr bool bringsPresents(int skill) {
  return skill == 21 || skill == 22 || skill == findsPresents || skill == 49 || skill == 65;
}

}  // namespace WorkSkill

// Of the table Staff_Skill: what works by chance.
namespace ChanceSkill {

inline constexpr int trainsCooking = 0, trainsSpeed = 6, trainsCharm = 11;
inline constexpr int hurries = 7, blinks = 19;
inline constexpr int callsOneGuest = 13, callsFourGuests = 23, leafletFriendship = 14, luresAll = 22;
inline constexpr int pleases = 2, paysMore = 5, multipliesPay = 17, returnsIngredients = 18;
inline constexpr int praise = 8, praiseOfAll = 20, greed = 10, greedOfAll = 21;  // of the guest whom she serves

}  // namespace ChanceSkill

}  // namespace game
