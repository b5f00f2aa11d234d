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
struct ItemDefBean;
struct Item_LimitBean;
struct P_PackDefBean;
struct StaffBean;
struct StorageItem;
struct ThemePoolCardBean;

namespace UIHelp {

// ---- furniture
ShopInteface* showShop();
ShopCartInteface* showShopCart();
ShopFurniturePicker* showShopFurniturePicker(const Array<Ref<FurnitureDefBean>>& beans);
FurnitureRobot* showFurnitureRobot(int themeType);
GongShiDialog* showGongShi(const List<Ref<ThemePoolCardBean>>& themeType);  // gongshi: public notice; shows the chances

// ---- currencies and packages
ShopRecharge* showShopRecharge();
PackageBuyDialog* showPackageBuyDialog(const Ref<DiscountPackageDefBean>& bean, callbackInt callInt);
PackageBuyCrystalDialog* showPackageBuyCrystalDialog(const Ref<DiscountPackageDefBean>& bean, callbackInt callInt);
PackShowDialog* showPackShowDialog(const Ref<P_PackDefBean>& bean);
VipDialog* showVipDialog();
void showLimitShop();

}  // namespace UIHelp

namespace Shops {

// Whether the dialog is the shop; the map is hidden while that is open.
bool isShopScreen(const DialogBehaviour* dialog);
bool isShopScreenShown();
void showCart(const List<Ref<FurnitureDefBean>>& beans, const Array<int>& counts, bool isUpdateFurniture);
void refreshGrid(int tab, int grid);  // refreshes this list, if the shop is open and shows it
// Opens the shop at this list; `left` is called when the player leaves the shop.
void showList(int tab, int grid, callbackInt left);

}  // namespace Shops

// None of these checks first whether there is room or enough money. They call back only on success, unless a comment
// says otherwise.
namespace NetSender {

// ---- items
void sendBuyItems(const Ref<ItemDefBean>& bean, int sum);  // its `Price` is the total for all of them
void sendSellItem(const Ref<StorageItem>& item, int num, callbackInt callInt);
void sendOpenGamePackage(int giftId, int packageIndex, callbackInt callInt, int openSum);
void send_UseFireWorks(const std::string& content, callbackInt callInt);
void sendUseItem(int type, int id, int sum, callbackInt callInt);  // for scripts; also calls back with FAILED
void sendStorageItemExpand(const Ref<Item_LimitBean>& def, callbackInt callInt);

// ---- for scripts: older requests with the same effect
void sendGetItem(int itemType, int itemId, int sum);
void sendOpenGiftPackage(const Ref<StaffBean>& staffBean, int giftId, int extraEffect);
void sendExpandItemStorage();

// ---- advertisements: one has begun, or has been watched to its end
void sendLookAD(callbackInt callInt);
void sendLookADReward(callbackInt callInt);

}  // namespace NetSender

}  // namespace game
