// The list beside a girl's cards, on the screens that show all girls.
#pragma once
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// On a wide screen the half with the selected girl moves outwards. The list grows by the same amount on both sides, so
// that the two halves stay together and in the middle.
void widenStaffList(Node* contentGroup, GridAdapter* list);

}  // namespace game
