// The requests that only the screens of the trees and the feeding box send; the map's are in api/trees.h.
#pragma once
#include "api/trees.h"
#include "protocol/trees.h"

namespace game {

struct GameDataBlock;

GameDataBlock& ownTrees();  // the block of his record that holds both trees and the box
int dewInStock();
int fishInStock();

namespace NetSender {

// ---- they call back on success only
void sendWishTreeItem(int treeIndex, int resid, callbackInt callInt);
void sendWishTreeWater(int treeIndex, callbackInt callInt);
void sendWishTreeGet(int treeIndex, callbackInt callInt);
void sendWishTreeLevelUp(callbackInt callInt);
void sendWishTreeLog(std::function<void(const Ref<X11517Response>&)> callObj);
void sendWishTreeFriendFinishWish(int friendId, int treeIndex, callbackInt callInt, int resId = -1);  // -1: any wish
void sendGetMonthCardRewardEX(callbackInt callInt);  // the diamond tree's bonus
void sendFishBoxReward(callbackInt callInt);

// ---- these in any case
void sendFishAuto(bool flag, callbackInt callInt);
void sendFishUpdata(callbackInt callInt);  // how many fish he has: the box may have fed some back

}  // namespace NetSender

}  // namespace game
