// The limits of `PellixStatic` that follow from the tables, worked out after every load. They bear the driver's name,
// and lie here because the server needs them too.
#pragma once

namespace game::UIPellixDrive {

void initGameValue();    // all of them
void caleStaticValue();  // "cale": calculate; the sizes of both rooms, over the steps that are open

// These only grow: a player may stand on a level that an update has taken away.
void caleMaxStaffQulity();
void caleMaxLevel_Explore();
void caleMaxLevel_MaterialShop();
void caleMaxLevel_Market();
void caleMAXLevel_StorageLimit();

}  // namespace game::UIPellixDrive
