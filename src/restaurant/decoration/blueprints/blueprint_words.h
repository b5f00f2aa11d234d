// Texts that several screens of blueprints show.
#pragma once
#include "defs/date.h"
#include "model/beans/belongings/blueprint.h"
#include "text/names/restaurant.h"

namespace game::BlueprintWords {

inline std::string designerOf(const PomBlueprint& blueprint) {
  return wordsOf(BlueprintText::designer) + ":" +
         (blueprint.isAnonymity ? wordsOf(BlueprintText::anonymous) : blueprint.userNickname);
}

inline std::string dateOf(const PomBlueprint& blueprint) { return Date(blueprint.createTime, true).toJustYearToDay(); }

}  // namespace game::BlueprintWords
