/*
 * Leads the ways into the shop to a notice from showUnwritten. The Shops functions sit on top of
 * the UIHelp openers: showCart and showList pass control on to them and drop their own arguments.
 * The queries about the shop screen answer false even while such a notice is open.
 */
#include "api/shop.h"

#include "unbuilt/unwritten.h"

namespace game {

ShopInteface* UIHelp::showShop() { return showUnwritten("Shop/Shop", "商店", "icon_cart"); }
ShopCartInteface* UIHelp::showShopCart() { return showUnwritten("ShopCart", "商店", "icon_cart"); }
ShopFurniturePicker* UIHelp::showShopFurniturePicker(const Array<Ref<FurnitureDefBean>>&) {
  return showUnwritten("Shop/ShopFurniturePicker", "商店", "icon_cart");
}
FurnitureRobot* UIHelp::showFurnitureRobot(int) {
  return showUnwritten("Furniture/FurnitureRobot", "商店", "icon_cart");
}
GongShiDialog* UIHelp::showGongShi(const List<Ref<ThemePoolCardBean>>&) {
  return showUnwritten("Furniture/GongShiDialog", "商店", "icon_cart");
}
// Has its own title and icon, since the player knows this as a shop apart from the furniture one.
ShopRecharge* UIHelp::showShopRecharge() { return showUnwritten("ShopRecharge", "兑换商店", "icon_crystal"); }
PackageBuyDialog* UIHelp::showPackageBuyDialog(const Ref<DiscountPackageDefBean>&, callbackInt) {
  return showUnwritten("PackageBuyDialog", "商店", "icon_cart");
}
PackageBuyCrystalDialog* UIHelp::showPackageBuyCrystalDialog(const Ref<DiscountPackageDefBean>&, callbackInt) {
  return showUnwritten("PackageBuyCrystalDialog", "商店", "icon_cart");
}
PackShowDialog* UIHelp::showPackShowDialog(const Ref<P_PackDefBean>&) {
  return showUnwritten("PackShowDialog", "商店", "icon_cart");
}
VipDialog* UIHelp::showVipDialog() { return showUnwritten("Set/VipDialog", "会员", "icon_crown"); }
void UIHelp::showLimitShop() { showUnwritten("LimitShop/LimitShop", "商店", "icon_cart"); }

bool Shops::isShopScreen(const DialogBehaviour*) { return false; }
bool Shops::isShopScreenShown() { return false; }
// The furniture list and the amounts don't reach the cart window, because showShopCart takes no
// arguments.
void Shops::showCart(const List<Ref<FurnitureDefBean>>&, const Array<int>&, bool) { UIHelp::showShopCart(); }
void Shops::refreshGrid(int, int) {}
// Neither number selects a tab or page, and the callback isn't called.
void Shops::showList(int, int, callbackInt) { UIHelp::showShop(); }

}  // namespace game
