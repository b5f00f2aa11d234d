// The girls' skills that the rules use by their id. They are rows of two design tables.
#pragma once

namespace game {

// What a girl can do at work, from the table Skill_work.
namespace WorkSkill {

// ---- always in effect
inline constexpr int moreExploreExp = 6, moreExploreRewards = 52, moreShelfRoom = 20;
inline constexpr int moreEnergy = 38;  // the girl also never dozes off
inline constexpr int allPerLevel = 16, charmPerLevel = 60;

// ---- at the stove
inline constexpr int savesIngredients = 2, needsNoIngredients = 15;
inline constexpr int multipliesBatch = 23, addsPortions = 59, addsPortionsToo = 66;
inline constexpr int sharesEnergy = 7, addsPortionsByHeat = 56;  // these two work when the heat is set
inline constexpr int fasterDishExp = 54;

// ---- while a girl hands out a leaflet
inline constexpr int leafletCoins = 24, leafletFriendship = 46, charmsWomen = 51, charmsMen = 53;

// ---- while a girl serves or clears
inline constexpr int dishFromAfar = 26, greedyGuest = 62, sureCombo = 36, sureComboToo = 50;
inline constexpr int servingFever = 3, servingFriendship = 5, servingPraise = 32, servingTip = 39, clearingCoins = 43;

// ---- while a girl walks
inline constexpr int leavesTrail = 11, sprints = 13, teleports = 64, teleportsToo = 68;

// ---- whose effect lasts for a while
inline constexpr int timedBoost = 34, instantCooking = 14;
inline constexpr int hurriesMeals = 10, luresPassersBy = 29, charmsTheStreet = 48;

// ---- whose effect comes at once
inline constexpr int finishesCooking = 17, refreshesCooks = 8, refreshesCooksToo = 67;
inline constexpr int restocksIngredients = 1, hurriesDeliveries = 18, endsExplorations = 37;
inline constexpr int suppliesAnOrder = 44;  // supplies goods for a take-out order; the take-out screen starts it
inline constexpr int callsACrowd = 40, summonsGuest = 57, fillsSeats = 25, fillsSeatsToo = 69, invitesTheStreet = 41;
inline constexpr int offersCombos = 4, clearsTables = 63, ringsTheBell = 30, findsPresents = 27;
inline constexpr int stocksTheLimitShop = 47, opensTheTownStall = 58;

constexpr bool needsNoPause(int skill) { return skill == servingPraise || skill == servingTip; }
constexpr bool bringsPresents(int skill) {
  return skill == 21 || skill == 22 || skill == findsPresents || skill == 49 || skill == 65;
}

}  // namespace WorkSkill

// What takes effect by chance, from the table Staff_Skill.
namespace ChanceSkill {

inline constexpr int trainsCooking = 0, trainsSpeed = 6, trainsCharm = 11;
inline constexpr int hurries = 7, blinks = 19;
inline constexpr int callsOneGuest = 13, callsFourGuests = 23, leafletFriendship = 14, luresAll = 22;
inline constexpr int pleases = 2, paysMore = 5, multipliesPay = 17, returnsIngredients = 18;
inline constexpr int praise = 8, praiseOfAll = 20, greed = 10, greedOfAll = 21;  // of the guest that the girl serves

}  // namespace ChanceSkill

}  // namespace game
