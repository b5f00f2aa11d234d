// A girl sets about a work skill.
#pragma once
#include "engine/core/core.h"

namespace game {

class People;

// One that is known to work now, for chance is drawn each time it is asked. She begins once the server agrees.
void beginSkill(Ptr<People> girl, int skillId, bool byHand);

}  // namespace game
