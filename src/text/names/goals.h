// Texts about the player's goals: tasks, achievements, activities.
#pragma once
#include "text/names/text_of.h"

namespace game {

// Values are positions in a flat list whose indexes scripts use too, so a name may change but its
// number may not.
enum class TaskText {
  noSuchTask,
  isNotFinished,
  isRewarded,
  // Entry 3 has no name here; counting goes on from 4, which gives `mainLine` 8.
  noSuchStoreTab = 4,
  lacksDishes,
  lacksIngredients,
  isLocked,
  mainLine,
  dailies = 10,
  finishItFirst = 13,
  commissionOf,
  moreActivity,
  opensAtLevel,
  sideLine,
  favourPlus
};
inline const Texts& listOf(TaskText) { return Lan::taskInfo; }

// Row times 100 plus entry: `nextCrown` is row 2, entry 4.
enum class AchievementText {
  notReached = 1,
  claim = 100,
  notFinished = 200,
  isRewarded = 201,
  isLocked = 202,
  noSuchOne = 203,
  nextCrown = 204
};
inline const TextRows& listOf(AchievementText) { return Lan::pomAchieve; }

enum class CheckInText { doneToday, monthIsFull, noCardLeft, checkIn, makeUp };
inline const Texts& listOf(CheckInText) { return Lan::checkInfo; }

// Starting at 2 makes `opensWithVip` 6; without the start value all five names would pick texts
// two entries too early.
enum class VipText { doublesReward = 2, extraEveryDay, payToMakeUp, buyPackage, opensWithVip };
inline const Texts& listOf(VipText) { return Lan::vipInfo; }

enum class ActivityText {
  notToBeHad,
  isNotRunning,
  levelTooLow,
  noTimesLeft,
  notEarnedYet,
  isGone,
  details,
  runs,
  about,
  dayNumber,
  claimedBefore,
  claimed,
  itemsUsed,
  tooFewItems,
  // Skips 14 and 15, so that `forEverybody` lands on 24.
  notBegun = 16,
  isOver,
  timeLeft,
  nextTurnIn,
  seenToday,
  watch,
  advertRules,
  fromLevel,
  forEverybody
};
inline const Texts& listOf(ActivityText) { return Lan::activeInfo; }

enum class WheelText { noTurnLeft = 0, understood = 1, turnsLeft = 100 };
inline const TextRows& listOf(WheelText) { return Lan::wheel; }

// The names of rankings, and of their tabs.
enum class RankText { groups = 100, firstTabs = 200, rewardTips = 600, aPlace = 700, places = 701 };
inline const TextRows& listOf(RankText) { return Lan::rank; }

// Entry 0 has no name here; `claimAll` follows as 2.
enum class ContractText { buyLevels = 1, claimAll };
inline const Texts& listOf(ContractText) { return Lan::qiyue1; }

}  // namespace game
