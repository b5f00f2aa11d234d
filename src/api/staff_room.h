// A girl's own room: her large figure, clothes, furnishings and dates.
#pragma once
#include "engine/core/core.h"

namespace game {

class Node;
struct StaffBean;

namespace StaffRoom {

// Where it starts. From 0 up these are the pages of one girl's room.
inline constexpr int CHOOSE_GIRL = -1, CHOOSE_ALBUM = -2;

void startwu(Node* parent, int startsta, const Ref<StaffBean>& ppbean);  // "wu": room; nothing if it is open
Node* dialogRoot();                                                      // where dialogs go while it is open; else none

}  // namespace StaffRoom

}  // namespace game
