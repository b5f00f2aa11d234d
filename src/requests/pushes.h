// What the server says unasked. It all comes in through `handleFreeResponse`.
#pragma once
#include "protocol/pushes.h"
#include "requests/net_sender.h"

namespace game::NetSender {

// ---- small news of all kinds. Some only say that there is something to fetch: these wait for the heartbeat, so that a
// burst of them costs one request
void addPushResponse(const Ref<X11309Response>& pushResponse);
inline List<Ref<X11309Response>> pushResponseList;
void executePushResponse();

// His first device hears so at once, or as it mends its lost link. There it waits for him on the cover: he holds the
// other device, and may look here much later.
void tellThatHePlaysElsewhere();

void leaveFamily();   // it is no longer his; the server knows
void renewVillage();  // fetches the family if he is there: whoever comes there fetches it anyway

// What may have been said while the link was away. The record that the re-login brought knows the family.
void makeUpForMissedNews(const GameData& record);

}  // namespace game::NetSender
