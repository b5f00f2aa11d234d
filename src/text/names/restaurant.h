// Texts about the player's restaurant.
#pragma once
#include "text/names/text_of.h"

namespace game {

// Questions and notices. In each row the texts of the buttons follow.
enum class RestaurantText {
  // The hundreds give the row and the rest the place in it, so a question with its own row takes a
  // multiple of 100.
  borrowedGirlLeft = 0,
  noCabinet = 100,
  noFreeStove = 300,
  saveOrNot = 500,
  interruptsGirl = 600,
  noCrystals = 1000,
  hurryCooking = 1100,
  hurryResearch = 1200,
  skipStory = 1300,
  dishWouldBeLost = 1400,
  askToGo = 1500,
  hasCommission = 1600,
  // Shares row 16 with hasCommission: 1601 / 100 is 16 and 1601 % 100 is 1. rowOf() returns the
  // same row for both names, and only textOf() tells them apart.
  noCommission = 1601,
  goForGuideAndCoins = 1800,
  needsGuide = 1900,
  goForGuide = 2000,
  noHourglasses = 2200,
  uploaded = 2400,
  furnished = 2600,
  wrongSize = 2700,
  breaksOffWork = 2800,
  breaksOffCooking = 2900,
  opensAfterThreeHearts = 3000,
  askToBuy = 3300
};
// The parameter has no name because only its type counts: it selects the table for textOf() and
// rowOf().
inline const TextRows& listOf(RestaurantText) { return Lan::zhongwen; }

enum class BlueprintText {
  designer,
  anonymous,
  freeSlot = 3,
  removeIt,
  // removeIt is 4, so index 5 is passed over here. Without the explicit value, each later name
  // would read the text before its own.
  wasDeleted = 6,
  unlockForFree,
  unlockForOne,
  unlockForEither,
  expanded,
  loading,
  doesNotExist,
  serverHasRating,
  collected,
  hasRated,
  roomSize,
  buyAll,
  furnish,
  pieceIsLocked,
  holdsLockedPieces,
  holdsThemePieces,
  giveUp,
  slotsAreFull
};
inline const Texts& listOf(BlueprintText) { return Lan::bluePrintInfo; }

// Why the restaurant can't grow.
enum class ExpansionText { skipsAStep, levelTooLow, popularityTooLow, noStepLeft, tooManyStoves };
inline const Texts& listOf(ExpansionText) { return Lan::expendZone; }

}  // namespace game
