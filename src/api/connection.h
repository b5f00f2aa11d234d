// What the connection asks of those who use it. The bodies are in requests/.
#pragma once
#include "api/callback.h"

namespace game {

struct Response;

// Why a link was closed. The numbers stand in the log.
enum CloseCode {
  CLOSE_LIST_IS_HERE = 0,  // that of the servers
  CLOSE_GAVE_UP = 1,       // on logging in again
  CLOSE_RELOGIN_REFUSED = 2,
  CLOSE_TOO_OLD = 2,
  CLOSE_LONG_PAUSE = 3,
  CLOSE_NO_HEARTBEAT = 4,
  CLOSE_KICKED = 5,
  CLOSE_LOGOUT = 6,
  CLOSE_ALL_KICKED = 7,
  CLOSE_QUIT = 8,
  CLOSE_REDIRECTED = 11,
  CLOSE_SERVER_MOVE = 122,
  CLOSE_MOVE_FAILED = 123,
  CLOSE_FOR_LIST = 123  // of the server's files, which is asked for over a new link
};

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
