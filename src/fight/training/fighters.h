// The player's girls as fighters, outside a battle.
#pragma once
#include "fight/battle/fighters/fight_attr.h"
#include "model/girls/staff_bean.h"

namespace game::Fighters {

StaffList among(const StaffList& girls);  // two rows of the table of girls are kept for those who never fight
void renewPowers();                       // cards show the one that a girl remembers, and work changes it too

// As she is now.
Ref<FightAttr> attributesOf(const Ref<StaffBean>& girl);
int powerOf(const Ref<StaffBean>& girl);

}  // namespace game::Fighters
