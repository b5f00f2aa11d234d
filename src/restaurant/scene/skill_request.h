// Lets a girl use a work skill.
#pragma once
#include "engine/core/core.h"

namespace game {

class People;

// Asks the server, and lets the girl begin once it agrees. Only call this for a skill that has just been found to work:
// each check draws the chance anew.
void requestSkill(Ptr<People> girl, int skillId, bool byHand);

}  // namespace game
