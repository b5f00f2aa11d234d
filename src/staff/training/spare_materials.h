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

// ---- for her next star
Units itemsForStar(const StaffBean& girl);
Units girlsForStar(const StaffBean& girl);  // of those who idle, aren't protected, and have a namesake

// For him to keep the best of each name. The least of them come first.
Units withoutTheBest(const Units& girls);

}  // namespace game::Spare
