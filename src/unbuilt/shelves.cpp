/*
 * Sends the shelf and ingredient shop openers to showUnwritten, each with its template, the
 * feature's name for the player and an icon. The goods, slot numbers and callbacks passed in are
 * ignored, so the notice is the same for whichever item was tapped. The dialog pointers that come
 * back are null.
 */
#include "api/shelves.h"

#include "unbuilt/unwritten.h"

namespace game {

GoodShelf_Handle* UIHelp::showGoodShelf_Handle(int, Node*, const Ref<StorageMaterial>&, const Ref<ItemDefBean>&) {
  return showUnwritten("Shelf/GoodShelf_Handle", "整理货品", "icon_cake");
}
// The dish and the ingredient overloads share one template and one title; only the parameter types
// tell them apart.
GoodShelf_Handle* UIHelp::showGoodShelf_Handle(int, Node*, const Ref<StorageDish>&, const Ref<MenuDefBean>&) {
  return showUnwritten("Shelf/GoodShelf_Handle", "整理货品", "icon_cake");
}
GoodShelf_SellDialog* UIHelp::showGoodShelf_SellDialog(int, const Ref<StorageDish>&, const Ref<MenuDefBean>&) {
  return showUnwritten("Shelf/GoodShelf_SellDialog", "整理货品", "icon_cake");
}
GoodShelf_DropDialog* UIHelp::showGoodShelf_DropDialog(int, const Ref<StorageMaterial>&, const Ref<ItemDefBean>&) {
  return showUnwritten("Shelf/GoodShelf_DropDialog", "整理货品", "icon_cake");
}
GoodShelf_DropDialog* UIHelp::showGoodShelf_DropDialog(int, const Ref<StorageDish>&, const Ref<MenuDefBean>&) {
  return showUnwritten("Shelf/GoodShelf_DropDialog", "整理货品", "icon_cake");
}
// The callback isn't called, so nothing that should follow an upgrade is set off from here.
GoodShelfUpgradeDialog* UIHelp::showGoodShelfUpgradeDialog(int, callbackInt) {
  return showUnwritten("Shelf/GoodShelfUpgradeDialog", "扩建仓库", "icon_up");
}
void UIHelp::showMaterialShop() { showUnwritten("MaterialShop/MaterialShop", "食材商店", "icon_basket"); }
MaterialBuyDialog* UIHelp::showMaterialBuyDialog(const Ref<ItemDefBean>&, const Ref<PomMatshopItemBean>&) {
  return showUnwritten("MaterialShop/MaterialBuyDialog", "食材商店", "icon_basket");
}
MaterialUpgrade* UIHelp::showMaterialUpgrade() {
  return showUnwritten("MaterialShop/MaterialUpgrade", "食材商店", "icon_basket");
}

// Sends nothing and leaves its callback uncalled.
void NetSender::sendMenu_RemoveAll(Ptr<JiaJu>, callbackInt) {}

}  // namespace game
