// What the screens of the family's kitchen share. They number the four workbenches from 0, while records number them
// from 1.
#pragma once
#include "api/staff_cards.h"
#include "defs/rows/family.h"
#include "family/family_parts.h"

namespace game::workbench {

int typeAt(int index);  // less than 1 if the workbench isn't open yet
const std::string& nameOf(int type);
// Draws the workbench and what stands on it. Draws nothing if it isn't open yet.
void draw(const Array<Ptr<UIDovPlayer>>& layers, int type);

// Lets the player pick one of the girls who are at home and for whom `wanted` is true.
void pickCook(const std::function<bool(const Ref<StaffBean>&)>& wanted, SHOW_TYPE shown,
              std::function<void(const Ref<StaffBean>&)> picked);

}  // namespace game::workbench
