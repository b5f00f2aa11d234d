#include "dispatch/errands.h"

#include "api/staff.h"
#include "defs/rows/label_styles.h"

namespace game::Errands {

void showEnergyPrice(PellixButtonCurrency& button, int energy, bool isTooMuch) {
  constexpr int usualStyle = 36;
  button.setPrice(float(energy));
  button.setPriceColor(isTooMuch ? Colour{1, 0, 0, 1} : FontEffectDef::typeList[usualStyle - 1]->base_Color);
  // Dark figures would drown in the dark outline of other prices.
  button.label_Price->setEffectColour({1, 1, 1, 1});
}

void dismissBorrowedGirl(const Ref<UserStaff>& girl) {
  UserBean::own()->removeBorrowedStaff(girl);
  StaffScreen::removeStaffFormList(girl->uid);
}

}  // namespace game::Errands
