#include "dispatch/errands.h"

#include "api/staff.h"
#include "defs/rows/label_styles.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"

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

void askForOldPost(const Ref<StaffBean>& girl, callbackInt callInt) {
  MapLayer* map = MapLayer::getInstance();
  const int last = girl->getLastWorkType();
  const int slot = map->getworktypetransindex(Posts::hasRoomFor(last) ? last : UserStaff::TYPE_REST);
  map->zhuanhangone(girl, slot, false, callInt);
  girl->setWorkTypeOnShow(MapLayer::worktypetrans.at(size_t(slot)));  // the next of her team finds the place taken
}

}  // namespace game::Errands
