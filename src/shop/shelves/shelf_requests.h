// Requests about cooked dishes and the room for them. The "shelf" is all cabinets together (one of them: a chugui), the
// "store" the warehouse. A callback hears only of success unless it says otherwise. Two more are in api/shelves.h.
#pragma once
#include "api/shelves.h"
#include "defs/reading/cells.h"

namespace game {

struct GameDataStorageBlock;

namespace NetSender {

// ---- moving
void sendStoreMove_Shelf(int dishId, int sum, callbackInt callInt);
void sendShelfMove_Store(int dishId, int sum, callbackInt callInt);
void sendMenu_MoveToShelf(Ptr<JiaJu> chugui, int dishId, int sum);  // for scripts

// ---- throwing away
void sendDropFormShelf(int dishId, int sum, callbackInt callInt);
void sendMenu_RemoveByStore(int itemId, int itemType, int subSum);  // a type of `X10803Request`
// for scripts; also of failure
void sendRemoveStorageDish(Ptr<JiaJu> container, const Ref<StorageDish>& data, callbackInt callInt);

// ---- selling and buying
void send_AdjustMenuPrice(float percent);
void sendImmediatelySellStorageDish(Ptr<JiaJu> container, const Ref<StorageDish>& storageBean);  // for scripts
void sendDish_UnlockByBuy(int menuId, callbackInt callInt);                                      // for scripts

// ---- upgrades. "PullMat" hands their materials in beforehand
void sendStorageMenuExpand(const RewardList& materials, int menuKind, callbackInt callInt);
void sendShelf_UpgradePullMat(callbackInt callInt, int agreedCrystals = -1);
void sendMaterial_UpgradePullMat(callbackInt callInt, int agreedCrystals = -1);

// ---- for replies
void takeFood(GameDataStorageBlock& stores);  // dishes and ingredients: clothes may have changed here since
void useUpMaterials(const RewardList& materials, bool& wereHandedIn);  // for an upgrade that is done

}  // namespace NetSender

}  // namespace game
