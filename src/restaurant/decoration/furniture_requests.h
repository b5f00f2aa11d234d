// The furniture as it was before the room was rearranged: only what differs from it is sent. The requests that other
// features make are in api/decoration.h.
#pragma once
#include "api/decoration.h"
#include "model/player/user_bean.h"

namespace game::NetSender {

inline FurnitureList pre_furniture;  // copies; empty once a change has been saved

void prepareDataBeforeCafeArrangement();
void reprepareDataBeforeCafeArrangement();  // the room has grown: the copies take the pieces' present cells
bool needUpdateArrangement();
bool isArrangementSaved();                // and not changed since it was sent
FurnitureList piecesBeforeTheirChange();  // further copies, of those that differ by now
void restoreArrangement();                // every piece is where it was, for the server, too

// for scripts
void sendUseFurniture(const Ref<StorageFurniture>& furniture, const Ref<StaffBean>& staff, callbackInt callInt);
void sendVendingSell(int vendingId);  // for scripts

}  // namespace game::NetSender
