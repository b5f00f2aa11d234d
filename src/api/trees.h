// The wish tree, the diamond tree and the feeding box.
#pragma once
#include "api/callback.h"

namespace game {

class WishTreeHelpDialog;
class WishTreeInterface;
class WishTreeInterfaceFriend;
class WishTreeLevelupDialog;
class WishTreeRecordInterface;
class WishTreeSelectInterface;
struct PomCatBoxLog;
struct PomWishTreeItem;
struct StorageFurniture;
struct X11517Response;

namespace UIHelp {

WishTreeInterface* showWishTreeInterface();
WishTreeInterfaceFriend* showWishTreeInterfaceFriend();
WishTreeSelectInterface* showWishTreeSelectInterface(int index);
WishTreeHelpDialog* showWishTreeHelpDialog(const Ref<PomWishTreeItem>& bean, int index);
WishTreeRecordInterface* showWishTreeRecordInterface(const Ref<X11517Response>& wishTreeLog);
WishTreeLevelupDialog* showWishTreeLevelupDialog();
void showTreeDialog();
void showFishBox(const List<Ref<PomCatBoxLog>>& loglist);
void showFishBoxHelp(int index);

}  // namespace UIHelp

namespace NetSender {

// Requests that the map sends. They call back only on success, except for the blessing, the harvests and the feeding,
// which also report failures.
void sendGetWishTree(callbackInt callInt);
void sendWishTreeFriendWish(int friendid, callbackInt callInt);

// Fetches the state of the diamond tree, which comes with the month card.
void sendMonthCardSta(callbackInt callInt);
// Harvests the diamond tree that is shown.
void sendGetMonthCardReward(const Ref<StorageFurniture>& furniture, callbackInt callInt);
void sendGetFriendMonthCardReward(const Ref<StorageFurniture>& furniture, callbackInt callInt);

void sendUseFishBox(int resid, callbackInt callInt);
// Without a callback, the game only updates what it knows about the player's box and fish.
void sendGetFishBox(std::function<void(const List<Ref<PomCatBoxLog>>&)> callObj);
void sendFishBoxFish(int friendid, int sum, callbackInt callInt);

}  // namespace NetSender

}  // namespace game
