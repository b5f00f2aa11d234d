/*
 * Puts up notices for the wish tree, the diamond tree and the feeding box, and answers their
 * requests on the spot without a server. Callbacks that are called run before the request returns,
 * so a caller must have its state ready beforehand.
 */
#include "api/trees.h"

#include "unbuilt/unwritten.h"

namespace game {

WishTreeInterface* UIHelp::showWishTreeInterface() {
  return showUnwritten("WishTree/WishTreeInterface", "许愿树", "icon_star");
}
WishTreeInterfaceFriend* UIHelp::showWishTreeInterfaceFriend() {
  return showUnwritten("WishTree/WishTreeInterfaceFriend", "许愿树", "icon_star");
}
WishTreeSelectInterface* UIHelp::showWishTreeSelectInterface(int) {
  return showUnwritten("WishTree/WishTreeSelectInterface", "许愿树", "icon_star");
}
WishTreeHelpDialog* UIHelp::showWishTreeHelpDialog(const Ref<PomWishTreeItem>&, int) {
  return showUnwritten("WishTree/WishTreeHelpDialog", "许愿树", "icon_star");
}
WishTreeRecordInterface* UIHelp::showWishTreeRecordInterface(const Ref<X11517Response>&) {
  return showUnwritten("WishTree/WishTreeRecordInterface", "许愿树", "icon_star");
}
WishTreeLevelupDialog* UIHelp::showWishTreeLevelupDialog() {
  return showUnwritten("WishTree/WishLevelup", "许愿树", "icon_star");
}
void UIHelp::showTreeDialog() { showUnwritten("Tree/TreeDialog", "钻石树", "icon_crystal"); }
void UIHelp::showFishBox(const List<Ref<PomCatBoxLog>>&) {
  showUnwritten("FishBox/FishBoxInterface", "喂食盒", "icon_cake");
}
void UIHelp::showFishBoxHelp(int) { showUnwritten("FishBox/FishBoxHelpInterface", "喂食盒", "icon_cake"); }

// Reports success so that a caller which opens its window on the reply gets as far as the notice.
void NetSender::sendGetWishTree(callbackInt callInt) { callInt(Callback::SUCCESS); }
// Opens the tree notice in place of a reply; its callback isn't called.
void NetSender::sendGetMonthCardReward(const Ref<StorageFurniture>&, callbackInt) { UIHelp::showTreeDialog(); }
void NetSender::sendMonthCardSta(callbackInt callInt) { callInt(Callback::SUCCESS); }
// Hands over an empty list at once. callObj must hold a function, since calling an empty
// std::function throws.
void NetSender::sendGetFishBox(std::function<void(const List<Ref<PomCatBoxLog>>&)> callObj) { callObj({}); }
// Reports failure, so that the caller doesn't count a fish as given.
void NetSender::sendFishBoxFish(int, int, callbackInt callInt) { callInt(Callback::FAILED); }

}  // namespace game
