// The player's girls as fighters, outside a battle.
#pragma once
#include "fight/battle/fighters/fight_attr.h"
#include "model/girls/staff_bean.h"

namespace game::Fighters {

// Leaves out those who never fight, for whom the table of girls has two rows.
StaffList among(const StaffList& girls);
// Updates the fight power that each girl remembers and that cards show. Her work changes it, too.
void renewPowers();

// Her present attributes.
Ref<FightAttr> attributesOf(const Ref<StaffBean>& girl);
int powerOf(const Ref<StaffBean>& girl);

}  // namespace game::Fighters
