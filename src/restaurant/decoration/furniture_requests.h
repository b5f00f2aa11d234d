// Copies of the furniture from before the room was rearranged. Only pieces that differ from their copies are sent. The
// requests that other features use are in api/decoration.h.
#pragma once
#include "api/decoration.h"
#include "player/user_bean.h"

namespace game::NetSender {

inline FurnitureList pre_furniture;  // copies; empty once a change has been saved

void prepareDataBeforeCafeArrangement();
// Called when the room has grown: moves the copies to the pieces' present cells.
void reprepareDataBeforeCafeArrangement();
bool needUpdateArrangement();
bool isArrangementSaved();  // true if nothing has changed since the room was last saved
// Returns new copies of the pieces that have changed, in their state from before.
FurnitureList piecesBeforeTheirChange();
void restoreArrangement();  // puts every piece back to where it was, on the server, too

// for scripts
void sendUseFurniture(const Ref<StorageFurniture>& furniture, const Ref<StaffBean>& staff, callbackInt callInt);
void sendVendingSell(int vendingId);  // for scripts

}  // namespace game::NetSender
