// What the server says unasked.
#pragma once
#include "requests/net_sender.h"

namespace game {

struct X11309Response;

namespace NetSender {

void addPushResponse(const Ref<X11309Response>& pushResponse);

}  // namespace NetSender

}  // namespace game
