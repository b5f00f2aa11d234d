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
void showFishBoxHelp(int i);

}  // namespace UIHelp

namespace NetSender {

void sendGetWishTree(callbackInt callInt);
void sendGetMonthCardReward(const Ref<StorageFurniture>& furniture, callbackInt callInt);  // the diamond tree's
void sendMonthCardSta(callbackInt callInt);                                                // no callback on a refusal
void sendGetFishBox(std::function<void(const List<Ref<PomCatBoxLog>>&)> callObj);
void sendFishBoxFish(int friendid, int sum, callbackInt callInt);

}  // namespace NetSender

}  // namespace game
