// For a window that closes once its request has succeeded:
//
//   NetSender::sendMarket_PullOff(lot, closeAfterSuccess(this));
//
// Over a slow connection the player may open the window again before the reply, and confirm the same once more. If the
// first request has succeeded by then, the second one isn't sent, and a toast says why (see `net_sender.cpp`).
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// Returns the callback for the request. On success it closes the window and calls `then`, which is also called if the
// player has closed the window before.
callbackInt closeAfterSuccess(DialogBehaviour* window, std::function<void()> then = {});

// Marks the root of such a window. `closeAfterSuccess` adds it.
struct ClosesAfterSuccess : Component {};

}  // namespace game
