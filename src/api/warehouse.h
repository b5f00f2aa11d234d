// The warehouse for items and furniture: using, opening, selling.
#pragma once
#include "api/callback.h"

namespace game {

class MutiBaoDialog;
class StoreInteface;
class StoreItemLimitDialog;
class StoreSellDialog;
class StoreUserDialog;
struct DressDefBean;
struct FurnitureDefBean;
struct P_ArticleBean;
struct P_PackDefBean;
struct RoomDefBean;
struct StorageFurnitureSet;
struct StorageItem;

namespace UIHelp {

// ---- the warehouse
StoreInteface* showStore();
StoreSellDialog* showStoreSellDialog(const Ref<StorageItem>& propsBean, const Ref<P_ArticleBean>& propsDef,
                                     const Ref<DressDefBean>& dressDef, const Ref<RoomDefBean>& roomDef,
                                     callbackInt callInt);
StoreSellDialog* showStoreSellDialog(const Ref<StorageFurnitureSet>& furnBean, const Ref<FurnitureDefBean>& furnDef,
                                     callbackInt callInt);
StoreItemLimitDialog* showStoreItemLimitDialog(callbackInt callInt);

// ---- packages
StoreUserDialog* showStoreUserDialog(const Ref<P_PackDefBean>& packBean, const Ref<StorageItem>& storeItem,
                                     callbackInt callInt);
// bao: packages; here several at once
MutiBaoDialog* showMutiBaoDialog(const Ref<StorageItem>& item, callbackInt callInt);
void openGift(const Ref<StorageItem>& item, callbackInt callInt, int sum);
void openGiftStaffPiece(const Ref<StorageItem>& item, callbackInt callInt);

// ---- fireworks
void showFireWorksCreate(callbackInt callIn);
void showFireWorks();
void showFireWorkShodowDialog();

}  // namespace UIHelp

namespace Warehouse {

int getFurnitureTipCount(int kind);  // how many new pieces of this type the red dot counts
void showList(int icon, int tab);    // opens the warehouse at this list
bool hasPackages();                  // whether the player has packages, which the warehouse lists with clothes
void refreshPackages();              // refreshes the list of packages, if it is shown
void refreshList();                  // refreshes the list that is shown
bool isShown();                      // whether the warehouse is open

}  // namespace Warehouse

}  // namespace game
