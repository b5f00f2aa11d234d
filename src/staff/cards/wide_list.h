// The list beside a girl, on the screens that show all girls.
#pragma once
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// On a wide screen her half moves outwards. The list grows by as much on both sides, so the halves stay together and in
// the middle.
void widenStaffList(Node* contentGroup, GridAdapter* list);

}  // namespace game
