// Weapons are parts of a figure's model that are put into its hands by name.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"

namespace game {

// `location` and `names` as a fighter's row has them: `WeaponLocation`, and the first of its `Weapons`.
void mountWeapons(APaintNodeSkel& figure, int location, const std::string& names);
// 0 right hand, 1 left hand, 2 to 5 the arms.
void mountWeapon(APaintNodeSkel& figure, int place, const std::string& name);

}  // namespace game
