// Texts about the girls.
#pragma once
#include "text/names/text_of.h"

namespace game {

// The list of girls, the places for them, and pieces of girls.
enum class StaffText {
  title = 2,
  staffRoomIsFull,
  throwsAwayBatch,
  cancelsResearch,
  restaurantIsFull = 7,
  stovesAreTaken,
  noFreeStove,
  stovesAreTakenByOthers = 11,
  buyMorePlaces,
  tooManyForLevel,
  tooManyAtWork,
  becomesPieces,
  tooManyGirls,
  tooManyForStar
};
inline const Texts& listOf(StaffText) { return Lan::staffInfo; }

// Jobs, part-time work at a friend's, and rest.
enum class WorkText {
  jobsWereChanged,
  noSuchGirl,
  girlIsLocked,
  tooManyCooks,
  noLoansToBeHad = 5,
  applicationTitle,
  application,
  applied,
  counterIsTaken,
  calledOff = 14,
  girlHasNotApplied,
  noSuchWork,
  goAndRest,
  restIsFaster = 19,
  refilled,
  stopTraining,
  stopWork = 23,
  changeJob,
  tooLateToCallOff = 26,
  refillTitle
};
inline const Texts& listOf(WorkText) { return Lan::switchWorkType; }

// Training, for work and for fights.
enum class TrainText {
  nobodyToImprove,
  tooFewPiecesToJoin,
  advance,
  notOpen,
  skillNotOpen,
  raise,
  tooFewPieces = 8,
  awaken = 11,
  awakened,
  skillOnAwakening,
  cannotAwaken,
  tooLittleFavour,
  addAll,
  spareGirlIsBusy,
  rebirth,
  skillStillClosed,
  normalSkill,
  awakeningSkill,
  title = 23,
  anotherGirl,
  partWithGirls,
  nobodyToAwaken,
  qualityTooLow,
  spareGirlHasStars = 31,
  atTopStar,
  addGirls,
  addGirlsOrItem
};
inline const Texts& listOf(TrainText) { return Lan::stafTrain; }

// A girl's room, and the facts on her card.
enum class RoomText {
  showGirl,
  hideGirl,
  showButtons,
  hideButtons,
  voice,
  breed,
  character,
  likes,
  height,
  birthday,
  roomOf,
  needsEarlierStory,
  watch,
  watchAgain,
  inUse,
  inPreview,
  worn,
  triedOn
};
inline const Texts& listOf(RoomText) { return Lan::xxstrings; }

enum class RecruitText {
  calls = 0,
  title = 200,
  nextFreeDrawIn = 300,
  noFreeDrawLeft = 304,
  freeDraws = 305,
  rareDrawIn = 400,
  rareDrawNow = 401
};
inline const TextRows& listOf(RecruitText) { return Lan::roll; }

enum class RoomItemText { noSuchTemplate, noSuchItem };
inline const Texts& listOf(RoomItemText) { return Lan::staffroom; }

// The buttons on the main screen that change a girl's form, and who receives the guests.
enum class FormText { girl, cat };
inline const Texts& listOf(FormText) { return Lan::tranCatPerson; }
enum class ReceptionText { receives, letReceive };
inline const Texts& listOf(ReceptionText) { return Lan::xinaiPerson; }

enum class WorkStateText { atWork, waiting };
inline const Texts& listOf(WorkStateText) { return Lan::staffState; }

}  // namespace game
