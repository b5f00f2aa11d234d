// Lists what the player can spend on a training, unit by unit, in the order in which it is offered.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/girls/staff_bean.h"

namespace game::Spare {

using Units = List<Ref<PomItem>>;

// ---- for a level
Units stones();
Units books();
Units commonGirls();  // idle girls who aren't protected

// ---- for a girl's next star
Units itemsForStar(const StaffBean& girl);
// Idle girls who aren't protected and have a namesake.
Units girlsForStar(const StaffBean& girl);

// Removes the best girl of each name and those in a fight team from the list, so that the player keeps them. The others
// are sorted, the least developed first.
Units withoutTheBest(const Units& girls);

}  // namespace game::Spare
