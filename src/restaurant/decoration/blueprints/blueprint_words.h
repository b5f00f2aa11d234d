// The texts of `Lan::bluePrintInfo` by name, and the lines that the screens of blueprints share.
#pragma once
#include "defs/date.h"
#include "model/beans/belongings/blueprint.h"
#include "text/lan.h"

namespace game::BlueprintWords {

enum Word {
  designer = 0,
  anonymous = 1,
  freeSlot = 3,
  removeIt = 4,
  wasDeleted = 6,
  unlockForFree = 7,
  unlockForOne = 8,
  unlockForEither = 9,
  expanded = 10,
  loading = 11,
  doesNotExist = 12,
  serverHasRating = 13,
  collected = 14,
  hasRated = 15,
  roomSize = 16,
  buyAll = 17,
  furnish = 18,
  pieceIsLocked = 19,
  holdsLockedPieces = 20,
  holdsThemePieces = 21,
  giveUp = 22,
  slotsAreFull = 23,
};

inline const std::string& text(Word word) { return Lan::bluePrintInfo[word]; }

inline std::string designerOf(const PomBlueprint& blueprint) {
  return text(designer) + ":" + (blueprint.isAnonymity ? text(anonymous) : blueprint.userNickname);
}

inline std::string dateOf(const PomBlueprint& blueprint) { return Date(blueprint.createTime, true).toJustYearToDay(); }

}  // namespace game::BlueprintWords
