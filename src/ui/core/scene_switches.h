// Switches between the cover, the restaurant, the family's village and a fight. A scene changes at the end of a frame.
#pragma once
#include "api/callback.h"

namespace game {

namespace UIUntils {

inline constexpr int SCENE_COVER = 0, SCENE_GAME = 1, SCENE_Family = 2;  // a fight counts as the family
inline int scene_State = SCENE_COVER;  // the present scene, or the one that is being loaded
inline bool isCovering() { return scene_State == SCENE_COVER; }
inline bool isMapScene() { return scene_State == SCENE_GAME; }  // for scripts
inline bool isFamily() { return scene_State == SCENE_Family; }
// Whether the player is returning home from the family, or from a fight.
inline bool isGoBack = false, isGoBackFight = false;

// Names of the scenes, as in `sceneName`. zhende: "the real one"; canting: "restaurant", although it is the scene of
// battles.
inline constexpr const char *kRestaurantScene = "zhende", *kBattleScene = "canting", *kVillageScene = "Family";

// Closes the connection and shows the cover. If the cover is shown already, only the connection is closed, and
// `callInt` isn't called.
void enterCover(int closeCode, callbackInt callInt);

void enterGame(bool isUseLoading, bool isFromLogin);
void enterGameLoading(bool isUseLoading);

// ---- to the family or a fight, and back
// This takes three steps. enterFamily() starts in the next frame. enterFamilyLoading() shows the loading screen
// (`isGoB`: on the way home). Once that covers the old scene, it calls enterFamilyScene().
void enterFamily();
void enterFamilyLoading(bool isGoB);
void enterFamilyScene();
void enterFight();
void enterFightLoading(bool isGoB);
void enterFightScene();

// Closes all dialogs. After a login it also forgets what the last player saw.
void clearUp(bool isFromLogin);

}  // namespace UIUntils

}  // namespace game
