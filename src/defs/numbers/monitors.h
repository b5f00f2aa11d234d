// What goals can watch. The numbers stand in the tables and in the server's goals; these are the ones that the player's
// model reports by itself.
#pragma once
#include "defs/numbers/monitor_numbers.h"

namespace game::Statics {

inline constexpr int MTYPE_DOTYPE_ADD = 1;       // the value is an amount, perhaps below 0
inline constexpr int MTYPE_DOTYPE_MAXVALUE = 2;  // the value is how it stands now

// How a goal's row counts what it is told.
inline constexpr int MONITOR_STATISTICS_TYPE_ADD = 1, MONITOR_STATISTICS_TYPE_MONDIFY = 2,
                     MONITOR_STATISTICS_TYPE_ALL = 3;

}  // namespace game::Statics

namespace game::Monitor {

inline constexpr int nothing = -1;  // no goal watches it: only the red dots are counted anew

// ---- wallet and name
inline constexpr int coinsSpent = 10, coinsGained = 66, coinsHeld = 275;
inline constexpr int crystalPayments = 2, crystalsInOnePayment = 12;
inline constexpr int friendshipGained = 67, friendshipHeld = 276, friendshipReached = 145;
inline constexpr int popularity = 68, popularityHeld = 277, popularityLimit = 69;
inline constexpr int restaurantLevel = 82, flowers = 104, blockedPlayers = 242, dishesKnown = 119;

// ---- belongings
inline constexpr int dresses = 84, headwear = 85, facewear = 86, costumes = 248;
inline constexpr int roomItems = 250, expBooks = 253, potions = 254;
inline constexpr int itemsHeld = 209;  // of one item in the warehouse
inline constexpr int furnitureDesigns = 225, outerWallDesigns = 249, tableDesigns = 266, chairDesigns = 267,
                     stoveDesigns = 268, cabinetDesigns = 269, floorDesigns = 270, wallDesigns = 271, decoDesigns = 272,
                     wallDecoDesigns = 273;
inline constexpr int popularThemes = 226, designsOfTheme = 295, completeThemes = 297;

// ---- in a girl's room
inline constexpr int costumesBought = 31, dressesBought = 32, headwearBought = 33, facewearBought = 34;
inline constexpr int costumesPutOn = 35, dressesPutOn = 36, headwearPutOn = 37, facewearPutOn = 38;
inline constexpr int roomItemsBought = 206, roomFurnished = 210;
inline constexpr int dates = 208, datesAtPlace = 291, perfectDates = 257;

// ---- one girl; the item is her row
inline constexpr int girlExp = 88, girlLevel = 109, girlStar = 219, girlQuality = 220, girlHearts = 221,
                     girlAwake = 222, girlBirthday = 234;
inline constexpr int potionsDrunk = 25;

// ---- the settings
inline constexpr int picturesShared = 56, vipExperience = 183;

// ---- the family
inline constexpr int familiesFounded = 306;
inline constexpr int pats = 90, welcomePats = 91, unwelcomePats = 92;
inline constexpr int jobsChanged = 19;
inline constexpr int jobsChangedTo[] = {24, 20, 21, 22, nothing, nothing, nothing, 23};  // by the new work type
inline constexpr int sentToWork = 59, tablesClearedByHand = 89;  // these two name her as the one who did it

// ---- training
inline constexpr int levelMaterials = 278, qualityMaterials = 361, fightBooks = 316, skillsUsed = 211;
inline constexpr int girlsAwake = 233, weaponsRaised = 315;
inline constexpr int skillsFromLevel2 = 212;                    // those for levels 3 to 5 follow
inline constexpr int fightSkillRaised[] = {nothing, 318, 317};  // by its slot
// How many girls have reached level 10; those for 20 to 100 follow.
inline constexpr int fightersFromLevel10 = 320, weaponsFromLevel10 = 330;
inline constexpr int fightSkillsFromLevel10[] = {nothing, 350, 340};

// ---- fights
inline constexpr int stagesCleared = 311, stagesWon = 312;  // the item is the stage; the second counts each win
inline constexpr int stageWithStar = 319;

// ---- mail and the message board
inline constexpr int socialPoints = 83, loansAskedFor = 106, loansGranted = 105, loansOfGirl = 216, workGranted = 108;
inline constexpr int invitationsAnswered = 54, applicationsAccepted = 60, linesWritten = 246, linesLeftOnVisits = 103;

// ---- chat
inline constexpr int publicLines = 152;

// ---- friends and the own profile
inline constexpr int follows = 274, fans = 107, inviteCodesUsed = 151, randomVisits = 244, boardsRead = 51;
inline constexpr int picturesChosen = 63, movingPicturesUploaded = 255, signsWritten = 64;

// ---- visits
inline constexpr int visits = 55, visitsToTheGuide = 243, visitsNearby = 245, girlsHelped = 57, stovesHelped = 58;
inline constexpr int flowersSent = 61, flowersSentInAll = 247, giftsSent = 136, likesGiven = 217;
inline constexpr int duels = 180, duelsWon = 181, duelsLost = 186;

// ---- draws
inline constexpr int freeDraws = 4, drawsForCoins = 5, drawsForCrystals = 6, tenDrawsForCoins = 7,
                     tenDrawsForCrystals = 8;
inline constexpr int drawsFromPool = 307, drawsFromCrystalPools = 310;  // however paid; the item is the pool's group
inline constexpr int girlsAfterDraw = 87, copiesOfGirl = 205;

// ---- any girl
inline constexpr int charm = 110, cook = 111, speed = 112, energyLimit = 201, bestCook = 202, bestSpeed = 203,
                     bestCharm = 204;

// ---- all of them
inline constexpr int girls = 118, girlsOfTopQuality = 113, girlsWithAllStories = 235;
inline constexpr int girlsFromStar1[] = {146, 147, 148, 149, 150, 231};
inline constexpr int girlsFromQuality2[] = {114, 115, 116, 117, 232};
inline constexpr int girlsFromRarity2[] = {227, 228, 229, 230};

}  // namespace game::Monitor
