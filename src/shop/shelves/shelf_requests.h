// Requests about cooked dishes and the room for them. "Shelf" means all cabinets together, "chugui" one of them, and
// "store" where those wait that don't fit into the cabinets. Callbacks are called only on success unless noted. Two
// more requests are in api/shelves.h.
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
void sendMenu_RemoveByStore(int itemId, int itemType, int subSum);  // itemType: one of `X10803Request`
// for scripts; the callback is called on failure, too
void sendRemoveStorageDish(Ptr<JiaJu> container, const Ref<StorageDish>& data, callbackInt callInt);

// ---- selling and buying
void send_AdjustMenuPrice(float percent);
void sendImmediatelySellStorageDish(Ptr<JiaJu> container, const Ref<StorageDish>& storageBean);  // for scripts
void sendDish_UnlockByBuy(int menuId, callbackInt callInt);                                      // for scripts

// ---- upgrades. "PullMat" requests hand in their materials beforehand.
void sendStorageMenuExpand(const RewardList& materials, int menuKind, callbackInt callInt);
void sendShelf_UpgradePullMat(callbackInt callInt, int agreedCrystals = -1);
void sendMaterial_UpgradePullMat(callbackInt callInt, int agreedCrystals = -1);

// ---- for processing replies
// Takes over only dishes and ingredients, because clothes can have changed here since the reply.
void takeFood(GameDataStorageBlock& stores);
void useUpMaterials(const RewardList& materials, bool& wereHandedIn);  // removes what a finished upgrade has used up

}  // namespace NetSender

}  // namespace game
