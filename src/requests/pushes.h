// Messages that the server sends without a request. They all arrive in `handleFreeResponse`.
#pragma once
#include "protocol/pushes.h"
#include "requests/net_sender.h"

namespace game::NetSender {

// ---- small news of all kinds
// News that only says that there is something to fetch waits for executePushResponse(), so that many of them need a
// single request.
void addPushResponse(const Ref<X11309Response>& pushResponse);
inline List<Ref<X11309Response>> pushResponseList;
void executePushResponse();

// Tells the player that the account is used on another device. This device learns it at once, or when it restores a
// lost connection. The message stays on the cover, because the player is using the other device and may look here much
// later.
void showLoggedInElsewhere();

void leaveFamily();  // updates the game when the player is no longer a member; the server knows it already
// Fetches the family if the player is in the village. Elsewhere this isn't needed: entering the village fetches it
// anyway.
void renewVillage();

// Repeats the effects of news that may have come while the connection was lost. `record` is the player's record from
// the re-login, which tells whether the family has changed.
void makeUpForMissedNews(const GameData& record);

}  // namespace game::NetSender
