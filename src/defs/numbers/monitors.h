// Everything that goals can count. The tables contain these numbers; game and server report what a player does under
// the names here. Two more lists are elsewhere: furniture of each type (model/rules/furniture_actions.h), and the
// pieces of four outfits (model/rules/goal_rules.h). A new action gets the number after the highest of all.
#pragma once
#include <array>

#include "defs/numbers/monitor_numbers.h"

namespace game::Statics {

inline constexpr int MTYPE_DOTYPE_ADD = 1;       // the value is added; it may be negative
inline constexpr int MTYPE_DOTYPE_MAXVALUE = 2;  // the value is the present total

// How a goal counts the values that are reported.
inline constexpr int MONITOR_STATISTICS_TYPE_ADD = 1;  // for scripts
inline constexpr int MONITOR_STATISTICS_TYPE_MONDIFY = 2, MONITOR_STATISTICS_TYPE_ALL = 3;

}  // namespace game::Statics

namespace game::Monitor {

// No action. No goal counts it, but reporting it updates the red dots.
inline constexpr int nothing = -1;

// ---- wallet and name
inline constexpr int coinsSpent = 10, coinsGained = 66, coinsHeld = 275;
inline constexpr int crystalPayments = 2, crystalsInOnePayment = 12;
inline constexpr int friendshipGained = 67, friendshipHeld = 276, friendshipReached = 145;
inline constexpr int popularity = 68, popularityHeld = 277, popularityLimit = 69;
inline constexpr int restaurantLevel = 82, flowers = 104, vipExperience = 183;

// ---- belongings
inline constexpr int dresses = 84, headwear = 85, facewear = 86, costumes = 248;
inline constexpr int roomItems = 250, expBooks = 253, potions = 254;
inline constexpr int itemsHeld = 209;  // pieces held of one item in the warehouse
inline constexpr int furnitureDesigns = 225, outerWallDesigns = 249, tableDesigns = 266, chairDesigns = 267,
                     stoveDesigns = 268, cabinetDesigns = 269, floorDesigns = 270, wallDesigns = 271, decoDesigns = 272,
                     wallDecoDesigns = 273;
inline constexpr int wallDecosPutUp = 77;
inline constexpr int popularThemes = 226, designsOfTheme = 295, completeThemes = 297;

// ---- the house
inline constexpr int expansions = 39, pastimesBought = 190;

// ---- shops
inline constexpr int itemsBought = 174, itemsSold = 175, coinsSpentInShops = 251;
inline constexpr int mysticPurchases = 134, themeDraws = 296;
inline constexpr int ingredientsBought = 198, ingredientShopLevel = 240, dishStoreSteps = 280;

// ---- the kitchen
inline constexpr int batchesBegun = 13, batchesHurried = 14;
inline constexpr int batchesStored = 200;  // taken off the stove, or put into a cabinet
inline constexpr int portionsCooked = 286, largestBatch = 287, heatings = 288, hourglasses = 289;
inline constexpr int dishesKnown = 119;
// The numbers for a dish that gets its second, third, fourth and fifth star.
inline constexpr std::array starsOfDish = {15, 16, 17, 18}, starsOfAnyDish = {282, 283, 284, 285};

// ---- guests
inline constexpr int guests = 131, mealCoins = 132, guestHearts = 308;
inline constexpr int combos = 96, firstCombo = 121;  // combos 2 to 5 have the next numbers
inline constexpr int parties = 133, ratings = 182, ratingScore = 187;

// ---- goods sold to guests, by take-out or at the stall. Reported with the id of the dish or the ingredient
inline constexpr int dishesSold = 184, ingredientsSold = 185;

// ---- the stall
inline constexpr int lotsListed = 362, lotsBought = 237, coinsSpentAtStalls = 239, marketLevel = 241;
inline constexpr int lotsSold = 218, coinsFromStall = 238;

// ---- take-out and exploration
inline constexpr int deliveries = 170, deliveriesOfDifficulty = 199, ordersCancelled = 236, ordersHelpedWith = 169;
inline constexpr std::array deliveriesFromDifficulty1 = {259, 260, 261, 262, 263};
inline constexpr int dishesDeliveredBy = 290, vehiclesOwned = 258;
inline constexpr int explorationsBegun = 52, explorationsCollected = 126, specialGuestsFound = 120;
inline constexpr std::array explorationsOfArea = {129, 130, 195, 196, 197}, levelOfArea = {127, 128, 192, 193, 194};

// ---- one girl. Reported with her id
inline constexpr int girlExp = 88, girlLevel = 109, girlStar = 219, girlQuality = 220, girlHearts = 221,
                     girlAwake = 222;
inline constexpr int potionsDrunk = 25, presentsGiven = 95, likedPresentsGiven = 252;
inline constexpr int commissionsClaimed = 234;  // a girl's birthday story requires some of them

// ---- any girl
inline constexpr int charm = 110, cook = 111, speed = 112, energyLimit = 201, bestCook = 202, bestSpeed = 203,
                     bestCharm = 204;

// ---- all girls
inline constexpr int girls = 118, girlsOfTopQuality = 113, girlsWithAllStories = 235;
inline constexpr int girlsFromStar1[] = {146, 147, 148, 149, 150, 231};
inline constexpr int girlsFromQuality2[] = {114, 115, 116, 117, 232};
inline constexpr int girlsFromRarity2[] = {227, 228, 229, 230};
struct HeartCount {
  int type, hearts;  // counts the girls with at least so many hearts
};
inline constexpr HeartCount girlsByHearts[] = {{97, 5}, {102, 5}, {101, 4}, {100, 3}, {99, 2}, {98, 1}};

// ---- the girls' work
inline constexpr int pats = 90, welcomePats = 91, unwelcomePats = 92;
inline constexpr int jobsChanged = 19;
inline constexpr int jobsChangedTo[] = {24, 20, 21, 22, nothing, nothing, nothing, 23};  // index: the new work type
inline constexpr int sentToWork = 59, tablesClearedByHand = 89;  // these two are reported with the girl who did it

// ---- the girls' training
inline constexpr int cookTrained = 27, speedTrained = 28, charmTrained = 29, energyTrained = 30;
inline constexpr int levelMaterials = 278, qualityMaterials = 361, fightBooks = 316;
inline constexpr int skillsUsed = 211;  // skills of any kind
inline constexpr int girlsAwake = 233, weaponsRaised = 315;
inline constexpr int skillsFromLevel2 = 212;                    // levels 3 to 5 have the next numbers
inline constexpr int fightSkillRaised[] = {nothing, 318, 317};  // index: the skill's slot
// How many girls have reached level 10; levels 20 to 100 have the next numbers.
inline constexpr int fightersFromLevel10 = 320, weaponsFromLevel10 = 330;
inline constexpr int fightSkillsFromLevel10[] = {nothing, 350, 340};

// ---- in a girl's room
inline constexpr int costumesBought = 31, dressesBought = 32, headwearBought = 33, facewearBought = 34;
inline constexpr int costumesPutOn = 35, dressesPutOn = 36, headwearPutOn = 37, facewearPutOn = 38;
inline constexpr int roomItemsBought = 206, roomFurnished = 210;
inline constexpr int dates = 208, datesAtPlace = 291, perfectDates = 257;

// ---- draws
inline constexpr int freeDraws = 4, drawsForCoins = 5, drawsForCrystals = 6, tenDrawsForCoins = 7,
                     tenDrawsForCrystals = 8;
// Draws that were paid for in any way. Reported with the pool's group.
inline constexpr int drawsFromPool = 307, drawsFromCrystalPools = 310;
inline constexpr int girlsAfterDraw = 87, copiesOfGirl = 205;

// ---- fights
// Reported with the id of the stage; `stagesWon` counts every win.
inline constexpr int stagesCleared = 311, stagesWon = 312;
inline constexpr int stageWithStar = 319;

// ---- goals themselves
inline constexpr int dayPoints = 188, weekPoints = 293, threadsClaimed = 207, achievementsClaimed = 281;

// ---- activities
inline constexpr int daysCome = 3, rankingsSeen = 62, contestsWon = 292;
// Things that are done outside the game.
inline constexpr int groupJoined = 154, gameRated = 171, followedInChat = 301, followedOnBlog = 302, supportAdded = 305,
                     phoneBound = 309;
inline constexpr int linkedLevel = 360;  // of the player's account in another game

// ---- friends and the own profile
inline constexpr int follows = 274, fans = 107, blockedPlayers = 242, randomVisits = 244, boardsRead = 51;
inline constexpr int inviteCodesUsed = 151, friendsInvited = 153;
inline constexpr int picturesChosen = 63, movingPicturesUploaded = 255, signsWritten = 64, picturesShared = 56;

// ---- visits
inline constexpr int visits = 55, visitsToTheGuide = 243, visitsNearby = 245, girlsHelped = 57, stovesHelped = 58;
inline constexpr int flowersSent = 61, flowersSentInAll = 247, giftsSent = 136, likesGiven = 217;
inline constexpr int duels = 180, duelsWon = 181, duelsLost = 186;

// ---- mail, the message board, chat
inline constexpr int socialPoints = 83, loansAskedFor = 106, loansGranted = 105, loansOfGirl = 216, workGranted = 108;
inline constexpr int invitationsAnswered = 54, applicationsAccepted = 60, linesWritten = 246, linesLeftOnVisits = 103;
inline constexpr int publicLines = 152;

// ---- the family
inline constexpr int familiesFounded = 306;

}  // namespace game::Monitor
