// What the screens of the family's kitchen have in common. They count its four workbenches from 0, records from 1.
#pragma once
#include "api/staff_cards.h"
#include "defs/rows/family.h"
#include "family/family_parts.h"

namespace game::workbench {

int typeAt(int index);  // below 1 while it is closed
const std::string& nameOf(int type);
void draw(const Array<Ptr<UIDovPlayer>>& layers, int type);  // the bench, and what stands on it; none for a closed one

// Of the girls who are at home, those that are `wanted`.
void pickCook(const std::function<bool(const Ref<StaffBean>&)>& wanted, SHOW_TYPE shown,
              std::function<void(const Ref<StaffBean>&)> picked);

}  // namespace game::workbench
