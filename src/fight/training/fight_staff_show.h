// A girl's large card on the screens for fights, "FightStaff/FightStaffShow". She has her weapon, and it shows her
// fight level and her power.
#pragma once
#include "staff/cards/staff_show.h"

namespace game {

class FightStaffShow : public StaffShow {
 public:
  void setStaffBean(const Ref<StaffBean>& staff, int layer) override;
  void setdao2();  // "dao": knife; puts her weapon into her hands
  void setExp() override;
  void showStarAnim(int star) override { dropIntoPlace(starList[star - 1].get()); }

  void onEvent_Rename(Node* obj) override { onEvent_buttonReviseName(obj); }
  void onEvent_buttonReviseName(Node* obj) { StaffShow::onEvent_Rename(obj); }

  Ptr<Label> zhanli;  // "fight power"; set by the template

 private:
  APaintNodeSkel* makeFigure() override;
};

}  // namespace game
