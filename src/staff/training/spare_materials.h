// What the player could spend on a training, unit by unit, in the order in which it is offered.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/girls/staff_bean.h"

namespace game::Spare {

using Units = List<Ref<PomItem>>;

// ---- for a level
Units stones();
Units books();
Units commonGirls();  // those who idle and aren't protected
Units secondGirls();  // of these, all but the last of each name

// ---- for her next star
Units itemsForStar(const StaffBean& girl);
Units girlsForStar(const StaffBean& girl);  // of those who idle, aren't protected, and have a namesake

}  // namespace game::Spare
