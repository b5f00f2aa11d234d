/*
 * Opens the dish research screens (研发) and the alchemy screens (炼金) through showUnwritten. The
 * showMenuUpgrade overloads open nothing, and the upgrade requests and Research calls have empty
 * bodies, so no upgrade state changes here.
 */
#include "api/research.h"

#include "unbuilt/unwritten.h"

namespace game {

MenuStudyInteface* UIHelp::showMenuStudy(JiaJu*) { return showUnwritten("Menu/MenuStudy", "研发", "icon_book"); }
MenuUpgradingDialog* UIHelp::showMenuUpgradingDialog(JiaJu*) {
  return showUnwritten("Menu/MenuUpgradingDialog", "研发", "icon_book");
}
void UIHelp::showMenuUpgrade(const Ref<Menu>&) {}
// Null for any data, so a caller must test the result; the overload taking a Menu returns nothing
// at all.
MenuUpgradeInteface* UIHelp::showMenuUpgrade(const Ref<MenuPoolDat>&) { return nullptr; }
void UIHelp::showMagicDialog() { showUnwritten("MagicDialog/MagicDialog", "炼金", "icon_sparkle"); }
void UIHelp::showMagicRecipeDialog() { showUnwritten("MagicDialog/MagicRecipeDialog", "炼金", "icon_sparkle"); }
void UIHelp::showMagicRecipeSelectDialog(const Ref<RecipeDefBean>&) {
  showUnwritten("MagicDialog/MagicRecipeSelectDialog", "炼金", "icon_sparkle");
}
// Reads neither the callback nor the array, so no chosen piece is handed back through the
// callback.
MagicPieceDialog* UIHelp::showMagicPieceDialog(callbackObj, const Array<Ref<PomItem>>&) {
  return showUnwritten("MagicDialog/MagicPieceDialog", "炼金", "icon_sparkle");
}

// None of the five upgrade requests runs its callback or alters the sequence or task it is given,
// so starting, finishing, removing and cancelling look alike to the caller.
void NetSender::sendDishUpgrade(Ptr<JiaJu>, const Ref<StaffBean>&, const Ref<DishUpgradeSequence>&, callbackInt) {}
void NetSender::sendDishUpgradeIsComplete(const Ref<DishUpgradeTask>&, callbackInt) {}
void NetSender::sendRemoveDishUpgradeSequence(Ptr<JiaJu>, const Ref<DishUpgradeSequence>&, callbackInt) {}
void NetSender::sendCancelDishUpgrade(Ptr<JiaJu>, const Ref<DishUpgradeSequence>&, callbackInt) {}
void NetSender::sendImmediatelyCompleteDishUpgrade(const Ref<DishUpgradeSequence>&, callbackInt) {}

void Research::showFoodType(int) {}
void Research::refreshKitchen() {}
void Research::closeScreen() {}
void Research::dropKeptScreen() {}

}  // namespace game
