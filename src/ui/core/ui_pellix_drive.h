// What screens have of the driver, which lives from the start to the end of the run (app/driver.h).
#pragma once
#include "anim/playerr.h"
#include "engine/scene/handlers.h"
#include "engine/scene/node.h"

namespace game::UIPellixDrive {

inline Ptr<Node> driveObject;
inline Ptr<Node> topUIRoot;  // survives scene changes

// ---- main thread only
inline Handlers<> OnPasue, OnResume;      // into the background, and back
inline Handlers<int> ScreenOrientChange;  // the device was turned over: Window::orientation()

// ---- one player of each file of icons, so that lists find them read already. None for a file that isn't there
inline Ref<Playerr> animUI, icon_Skill, dressIcon, mainMaterialIcon, vehicleIcon, menuIcon, giftIcon, icon_Pack,
    icon_Type, articleIcon, icon_Staff, icon_StaffPiece, p_Crown, headRect, icon_Achieve, icon_Currency;
inline constexpr std::array<int, 16> type = {6,  7,  9,  8,  10, 17, 11, 12,
                                             13, 18, 14, 15, 55, 70, 76, 83};  // of furniture
inline std::array<Ref<Playerr>, 100> furnitureIcon;                            // by that type

void loadResource();
void loadPlayer(int giveTime);  // those that are missing, for about so many ms; below 1: all
void loadPrefab();              // the largest dialogs, which would open with a pause

}  // namespace game::UIPellixDrive
