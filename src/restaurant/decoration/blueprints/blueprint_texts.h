// Texts that several screens of blueprints show.
#pragma once
#include "defs/date.h"
#include "model/beans/belongings/blueprint.h"
#include "text/names/restaurant.h"

namespace game::BlueprintTexts {

inline std::string designerOf(const PomBlueprint& blueprint) {
  return textOf(BlueprintText::designer) + ":" +
         (blueprint.isAnonymity ? textOf(BlueprintText::anonymous) : blueprint.userNickname);
}

inline std::string dateOf(const PomBlueprint& blueprint) { return Date(blueprint.createTime, true).toJustYearToDay(); }

}  // namespace game::BlueprintTexts
