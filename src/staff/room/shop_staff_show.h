// The girl's card in her clothes shop, "Staff/ShopStaffShow". Unlike its base it has no lock and no button for
// renaming.
#pragma once
#include "staff/cards/staff_show.h"

namespace game {

class ShopStaffShow : public StaffShow {
 public:
  ShopStaffShow() { rosetteDepth = 100; }

  void showStarAnim(int star) override { dropIntoPlace(starList[star - 1].get()); }  // `star`: 1 to 6
};

}  // namespace game
