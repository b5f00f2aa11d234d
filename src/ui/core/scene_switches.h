// From the cover into the restaurant and back. Each call holds at once; the scene itself changes at the end of the
// frame.
#pragma once
#include "api/callback.h"
#include "engine/scene/handlers.h"

namespace game {

// Why the link was closed. The numbers stand in the log.
enum CloseCode {
  CLOSE_GAVE_UP = 1,  // on logging in again
  CLOSE_RELOGIN_REFUSED = 2,
  CLOSE_LONG_PAUSE = 3,
  CLOSE_NO_HEARTBEAT = 4,
  CLOSE_KICKED = 5,
  CLOSE_LOGOUT = 6,
  CLOSE_ALL_KICKED = 7,
  CLOSE_QUIT = 8,
  CLOSE_REDIRECTED = 11,
  CLOSE_SERVER_MOVE = 122,
  CLOSE_MOVE_FAILED = 123
};

namespace UIUntils {

inline constexpr int SCENE_COVER = 0, SCENE_GAME = 1;
inline int scene_State = SCENE_COVER;  // where the game is, or is about to be
inline bool isCovering() { return scene_State == SCENE_COVER; }
inline bool isMapScene() { return scene_State == SCENE_GAME; }

// Ends the link. On the cover that is all, and `callInt` is not called.
void enterCover(int closeCode, callbackInt callInt);
inline Handlers<> leavingForCover;  // while the old scene still stands

void enterGame(bool isUseLoading, bool isFromLogin);
void enterGameLoading(bool isUseLoading);

void clearUp(bool isFromLogin);  // closes all dialogs

}  // namespace UIUntils

}  // namespace game
