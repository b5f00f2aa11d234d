/*
 * Puts an energy price on a button, marked if it is too much, and removes a borrowed girl from
 * both the player's data and the staff screen's list.
 */
#include "dispatch/errands.h"

#include "api/staff.h"
#include "ui/blocks/buttons/price_tag.h"

namespace game::Errands {

void showEnergyPrice(PellixButtonCurrency& button, int energy, bool isTooMuch) {
  button.setPrice(float(energy));
  PriceTag::of(&button).setTooDear(isTooMuch);
}

void dismissBorrowedGirl(const Ref<UserStaff>& girl) {
  UserBean::own()->girls.removeBorrowedStaff(girl);
  StaffScreen::removeStaffFormList(girl->uid);
}

}  // namespace game::Errands
