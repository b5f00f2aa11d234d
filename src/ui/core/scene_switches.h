// Between the cover, the restaurant, the family's village and a fight. A scene changes at the end of a frame.
#pragma once
#include "api/callback.h"

namespace game {

namespace UIUntils {

inline constexpr int SCENE_COVER = 0, SCENE_GAME = 1, SCENE_Family = 2;  // a fight counts as the family
inline int scene_State = SCENE_COVER;                                    // where the game is, or is about to be
inline bool isCovering() { return scene_State == SCENE_COVER; }
inline bool isMapScene() { return scene_State == SCENE_GAME; }  // for scripts
inline bool isFamily() { return scene_State == SCENE_Family; }
inline bool isGoBack = false, isGoBackFight = false;  // on the way home from the family; from a fight

// The scenes as `sceneName` tells them. zhende: "the real one"; canting: "restaurant", though a battle is fought there.
inline constexpr const char *kRestaurantScene = "zhende", *kBattleScene = "canting", *kVillageScene = "Family";

// Ends the link. On the cover that is all, and `callInt` is not called.
void enterCover(int closeCode, callbackInt callInt);

void enterGame(bool isUseLoading, bool isFromLogin);
void enterGameLoading(bool isUseLoading);

// ---- there and back, in three steps: the wish, which waits for the next frame; the loading screen (`isGoB`: it leads
// home); and the scene, which that screen asks for once it covers the old one
void enterFamily();
void enterFamilyLoading(bool isGoB);
void enterFamilyScene();
void enterFight();
void enterFightLoading(bool isGoB);
void enterFightScene();

void clearUp(bool isFromLogin);  // closes all dialogs; after a login it also forgets what the last player saw

}  // namespace UIUntils

}  // namespace game
