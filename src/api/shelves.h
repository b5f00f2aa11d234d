// Cabinets and the store of dishes, and the shop for ingredients.
#pragma once
#include "api/callback.h"

namespace game {

class GoodShelfInteface;
class GoodShelfUpgradeDialog;
class GoodShelf_DropDialog;
class GoodShelf_Handle;
class GoodShelf_SellDialog;
class JiaJu;
class MaterialBuyDialog;
class MaterialUpgrade;
class Node;
struct ItemDefBean;
struct MenuDefBean;
struct PomMatshopItemBean;
struct StorageDish;
struct StorageMaterial;

namespace UIHelp {

// ---- cabinets
GoodShelfInteface* showGoodShelf();
GoodShelf_Handle* showGoodShelf_Handle(int type, Node* transform, const Ref<StorageMaterial>& stoItem,
                                       const Ref<ItemDefBean>& itemBean);
GoodShelf_Handle* showGoodShelf_Handle(int type, Node* transform, const Ref<StorageDish>& stoItem,
                                       const Ref<MenuDefBean>& defBean);
GoodShelf_SellDialog* showGoodShelf_SellDialog(int formType, const Ref<StorageDish>& stoItem,
                                               const Ref<MenuDefBean>& def);
GoodShelf_DropDialog* showGoodShelf_DropDialog(int type, const Ref<StorageMaterial>& stoItem,
                                               const Ref<ItemDefBean>& def);
GoodShelf_DropDialog* showGoodShelf_DropDialog(int type, const Ref<StorageDish>& dishBean,
                                               const Ref<MenuDefBean>& defBean);
GoodShelfUpgradeDialog* showGoodShelfUpgradeDialog(int menuKind, callbackInt callInt);

// ---- ingredients
void showMaterialShop();
MaterialBuyDialog* showMaterialBuyDialog(const Ref<ItemDefBean>& itemDef, const Ref<PomMatshopItemBean>& itemBean);
MaterialUpgrade* showMaterialUpgrade();

}  // namespace UIHelp

namespace NetSender {

// Empties all cabinets (chugui), because they share their dishes.
void sendMenu_RemoveAll(Ptr<JiaJu> chugui, callbackInt callInt);
// Hands in the materials for the next size of the item store.
void sendStore_UpgradePullMat(callbackInt callInt, int agreedCrystals = -1);

}  // namespace NetSender

namespace Shelves {

bool isOpen();
void showDishStore();  // shows the store of dishes in the open screen for cabinets
void renewStock();     // fetches the dishes in the cabinets and in the store

}  // namespace Shelves

}  // namespace game
