// The shops: furniture, themes, currencies, packages.
#pragma once
#include "api/callback.h"

namespace game {

class DialogBehaviour;
class FurnitureRobot;
class GongShiDialog;
class PackShowDialog;
class PackageBuyCrystalDialog;
class PackageBuyDialog;
class ShopCartInteface;
class ShopFurniturePicker;
class ShopInteface;
class ShopRecharge;
class VipDialog;
struct DiscountPackageDefBean;
struct FurnitureDefBean;
struct P_PackDefBean;
struct ThemePoolCardBean;

namespace UIHelp {

// ---- furniture
ShopInteface* showShop();
ShopCartInteface* showShopCart();
ShopFurniturePicker* showShopFurniturePicker(const Array<Ref<FurnitureDefBean>>& beans);
FurnitureRobot* showFurnitureRobot(int themeType);
GongShiDialog* showGongShi(const List<Ref<ThemePoolCardBean>>& themeType);  // "public notice": the odds

// ---- currencies and packages
ShopRecharge* showShopRecharge();
PackageBuyDialog* showPackageBuyDialog(const Ref<DiscountPackageDefBean>& bean, callbackInt callInt);
PackageBuyCrystalDialog* showPackageBuyCrystalDialog(const Ref<DiscountPackageDefBean>& bean, callbackInt callInt);
PackShowDialog* showPackShowDialog(const Ref<P_PackDefBean>& bean);
VipDialog* showVipDialog();
void showLimitShop();

}  // namespace UIHelp

namespace Shops {

bool isShopScreen(const DialogBehaviour* dialog);  // the map is hidden while that one is open
bool isShopScreenShown();
void showCart(const List<Ref<FurnitureDefBean>>& beans, const Array<int>& counts, bool isUpdateFurniture);
void refreshGrid(int tab, int grid);                 // if the shop is open
void showList(int tab, int grid, callbackInt left);  // opens the shop there; `left` becomes its `dialogCallInt`

}  // namespace Shops

}  // namespace game
