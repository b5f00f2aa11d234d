// What the server says unasked.
#pragma once
#include "requests/net_sender.h"

namespace game {

struct X11309Response;

namespace NetSender {

void handleFreeResponse(const Ref<Response>& backResponse);  // also gets replies that came too late, and drops them
void addPushResponse(const Ref<X11309Response>& pushResponse);

}  // namespace NetSender

}  // namespace game
