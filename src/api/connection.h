// What the layers below requests/ ask of the connection to the server.
#pragma once
#include "api/callback.h"

namespace game {

struct Response;

// Why a connection was closed. The log shows these numbers.
enum CloseCode {
  CLOSE_LIST_IS_HERE = 0,  // the list of servers has come
  CLOSE_GAVE_UP = 1,       // gave up logging in again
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
  CLOSE_FOR_LIST = 123  // the list of the server's files is fetched over a new connection
};

namespace NetSender {

// ---- who sends the requests
int getUserId();
int getVersionCode();
int getUserSource();         // the store that the game was installed from
inline int networkType = 0;  // the last result of `JniHandler::getNetworkType`

// ---- the link and its requests
void closeLink(int closeCode);
void dropRequests();   // drops all pending requests without calling their handlers
void forgetServers();  // so that the next login chooses among all servers again
bool isLinkLost();     // false also while the game logs in again to restore it
// Whether a request with a lower number has no reply yet. Requests that can wait, e.g. for pictures, don't count.
bool isAnyPending(int before);
void handleFreeResponse(const Ref<Response>& backResponse);  // handles a push; drops replies that came too late

// ---- a lost link
extern bool isAppRunning;  // whether the game is in the foreground
extern bool isReLogining;  // logging in again, after a lost link or on the way to another server
bool isColudReLogin();     // whether a player is logged in and isn't just logging in again
void reLogin();            // tries every two seconds, until the server answers or the player gives up
void linkBreak(int closeCode, callbackInt callInt);  // closes the connection for good and returns to the cover

}  // namespace NetSender

}  // namespace game
