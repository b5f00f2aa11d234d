/*
 * Leads the warehouse, sale and package openers to notices from showUnwritten, and answers queries
 * as if there were nothing new to show. Items, definitions and callbacks passed in are ignored.
 * Nothing is sold, opened or used up on this path.
 */
#include "api/warehouse.h"

#include "unbuilt/unwritten.h"

namespace game {

StoreInteface* UIHelp::showStore() { return showUnwritten("Store/Store", "道具仓库", "icon_bag"); }
StoreSellDialog* UIHelp::showStoreSellDialog(const Ref<StorageItem>&, const Ref<P_ArticleBean>&,
                                             const Ref<DressDefBean>&, const Ref<RoomDefBean>&, callbackInt) {
  return showUnwritten("Store/StoreSellDialog", "道具仓库", "icon_bag");
}
// Takes furniture where the overload above takes items, yet opens the same template with the same
// title.
StoreSellDialog* UIHelp::showStoreSellDialog(const Ref<StorageFurnitureSet>&, const Ref<FurnitureDefBean>&,
                                             callbackInt) {
  return showUnwritten("Store/StoreSellDialog", "道具仓库", "icon_bag");
}
StoreItemLimitDialog* UIHelp::showStoreItemLimitDialog(callbackInt) {
  return showUnwritten("Store/StoreItemLimit", "扩建道具仓库", "icon_up");
}
StoreUserDialog* UIHelp::showStoreUserDialog(const Ref<P_PackDefBean>&, const Ref<StorageItem>&, callbackInt) {
  return showUnwritten("Store/StoreUserDialog", "道具仓库", "icon_bag");
}
MutiBaoDialog* UIHelp::showMutiBaoDialog(const Ref<StorageItem>&, callbackInt) {
  return showUnwritten("Activity/MutiBaoDialog", "道具仓库", "icon_bag");
}
// The amount is ignored and the callback isn't called, so the caller must not count the packages
// as opened.
void UIHelp::openGift(const Ref<StorageItem>&, callbackInt, int) { showUnwritten("GiftOpen", "道具仓库", "icon_bag"); }
void UIHelp::openGiftStaffPiece(const Ref<StorageItem>&, callbackInt) {
  showUnwritten("GiftStaffPiece", "道具仓库", "icon_bag");
}
void UIHelp::showFireWorksCreate(callbackInt) { showUnwritten("Store/FireWorksCreateDialog", "道具仓库", "icon_bag"); }
// Silent, unlike showFireWorksCreate, which puts up a notice.
void UIHelp::showFireWorks() {}
void UIHelp::showFireWorkShodowDialog() {}

int Warehouse::getFurnitureTipCount(int) { return 0; }
// Neither number reaches the window, since showStore takes no arguments.
void Warehouse::showList(int, int) { UIHelp::showStore(); }
void Warehouse::refreshPackages() {}
// Stays false even while the notice from showStore is open.
bool Warehouse::isShown() { return false; }

}  // namespace game
