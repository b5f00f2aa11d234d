// What screens need of the driver, which lives as long as the game runs (app/driver.h).
#pragma once
#include "anim/playerr.h"
#include "engine/scene/handlers.h"
#include "engine/scene/node.h"

namespace game::UIPellixDrive {

inline Ptr<Node> driveObject;
inline Ptr<Node> topUIRoot;  // kept when the scene changes

// ---- called on the main thread only
inline Handlers<> OnPasue, OnResume;      // the game goes into the background; it comes back
inline Handlers<int> ScreenOrientChange;  // the device was turned: see Window::orientation()

// ---- files of icons, read in advance so that lists open quickly. Null if the file is missing
inline Ref<Playerr> animUI, icon_Skill, dressIcon, mainMaterialIcon, vehicleIcon, menuIcon, giftIcon, icon_Pack,
    icon_Type, articleIcon, icon_Staff, icon_StaffPiece, p_Crown, headRect, icon_Achieve, icon_Currency;
// Types of furniture.
inline constexpr std::array<int, 16> type = {6, 7, 9, 8, 10, 17, 11, 12, 13, 18, 14, 15, 55, 70, 76, 83};
inline std::array<Ref<Playerr>, 100> furnitureIcon;  // indexed by that type

void loadResource();
void loadPlayer(int giveTime);  // reads missing files for about `giveTime` ms; below 1: reads all
void loadPrefab();              // reads the largest dialogs, which would otherwise open slowly

}  // namespace game::UIPellixDrive
