// Computes the limits in `PellixStatic` from the tables, each time these are loaded. The functions belong to
// UIPellixDrive by name, but the server needs them, too, so they are here.
#pragma once

namespace game::UIPellixDrive {

void initGameValue();    // computes all limits
void caleStaticValue();  // cale: calculate. The sizes of both rooms, from all steps that are open

// These limits only grow: a player may have reached a level that an update has removed.
void caleMaxStaffQulity();
void caleMaxLevel_Explore();
void caleMaxLevel_MaterialShop();
void caleMaxLevel_Market();
void caleMAXLevel_StorageLimit();

}  // namespace game::UIPellixDrive
