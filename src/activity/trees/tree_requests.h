// The requests that only the screens of the trees and the feeding box send; those of the map are in api/trees.h.
#pragma once
#include "api/trees.h"
#include "protocol/trees.h"

namespace game {

struct GameDataBlock;

GameDataBlock& ownTrees();  // the block of the player's record with both trees and the box
int dewInStock();
int fishInStock();

namespace NetSender {

// ---- requests that call back only on success
void sendWishTreeItem(int treeIndex, int resid, callbackInt callInt);
void sendWishTreeWater(int treeIndex, callbackInt callInt);
void sendWishTreeGet(int treeIndex, callbackInt callInt);
void sendWishTreeLevelUp(callbackInt callInt);
void sendWishTreeLog(std::function<void(const Ref<X11517Response>&)> callObj);
void sendWishTreeFriendFinishWish(int friendId, int treeIndex, callbackInt callInt, int resId = -1);  // -1: any wish
void sendGetMonthCardRewardEX(callbackInt callInt);  // claims the diamond tree's bonus
void sendFishBoxReward(callbackInt callInt);

// ---- requests that call back in any case
void sendFishAuto(bool flag, callbackInt callInt);
void sendFishUpdata(callbackInt callInt);  // refreshes the fish in stock: friends may have been fed back

}  // namespace NetSender

}  // namespace game
