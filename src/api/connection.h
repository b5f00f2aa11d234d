// What the connection asks of those who use it. The bodies are in requests/.
#pragma once
#include "api/callback.h"

namespace game {

struct Response;

namespace NetSender {

// ---- who is speaking
int getUserId();
int getVersionCode();
int getUserSource();         // where the game was installed from
inline int networkType = 0;  // as `JniHandler::getNetworkType` said last

void handleFreeResponse(const Ref<Response>& backResponse);  // a push; replies that came too late are dropped here

// ---- a lost link
extern bool isAppRunning;  // in the foreground
extern bool isReLogining;  // after a lost link, or on the way to another server
bool isColudReLogin();     // a player is logged in and isn't just logging in again
void reLogin();            // every two seconds, until the server answers or the player gives up
void linkBreak(int closeCode, callbackInt callInt);  // for good: back to the cover

}  // namespace NetSender

}  // namespace game
