/*
 * Opens the market, stall and wanted-goods screens through showUnwritten, and points some of the
 * NetSender and Market calls at them. Nothing is sent: a market check leads straight to the panel
 * or to a null answer. Callbacks given to the screen functions are dropped, so a choice or
 * purchase is not reported back through them.
 */
#include "api/market.h"

#include "unbuilt/unwritten.h"

namespace game {

void UIHelp::showMarketPanel() { showUnwritten("market/Market", "市场", "icon_market"); }
FriendMarketInterface* UIHelp::showFriendMarketInteface(int, const std::string&, const List<Ref<PomMarket>>&,
                                                        callbackInt) {
  return showUnwritten("market/FriendMarket", "市场", "icon_market");
}
MarketBuyDialog* UIHelp::showMarketBuyDialog(const Ref<PomMarketItem>&, callbackInt) {
  return showUnwritten("market/MarketBuyDialog", "市场", "icon_market");
}
// Asks for the same path as showMyMarketIntefaceNoNet, but drops the callback and returns nothing.
void UIHelp::showMyMarketInteface(callbackInt) { showUnwritten("market/MyMarket", "市场", "icon_market"); }
MyMarketInterface* UIHelp::showMyMarketIntefaceNoNet() {
  return showUnwritten("market/MyMarket", "市场", "icon_market");
}
MyMarketTip* UIHelp::showMyMarketTip(const Ref<PomMarketItem>&) {
  return showUnwritten("market/MyMarketTip", "市场", "icon_market");
}
GoodListInteface* UIHelp::showGoodList(int) { return showUnwritten("market/GoodList", "市场", "icon_market"); }
MarketSelectDialog* UIHelp::showMarketSelectDialog(int, const Ref<StorageMaterial>&, const Ref<StorageDish>&,
                                                   const Ref<StorageItem>&, int, callbackInt) {
  return showUnwritten("market/MarketSelectDialog", "市场", "icon_market");
}
MarketSelledDialog* UIHelp::showMarketSellDialog(const Ref<PomMarketItem>&, MyMarketItem*, const Ref<Record>&) {
  return showUnwritten("market/MarketSelled", "市场", "icon_market");
}
MarketUpgrade* UIHelp::showMarketUpgrade() { return showUnwritten("market/MarketUpgrade", "市场", "icon_market"); }
MyWantInterface* UIHelp::showMyWantIntefaceNoNet() { return showUnwritten("market/MyWant", "市场", "icon_market"); }
WantGoodListInterface* UIHelp::showWantGoodList(int) {
  return showUnwritten("market/WantGoodList", "市场", "icon_market");
}
WantSelectDialog* UIHelp::showWantSelectDialog(int, const Ref<StorageMaterial>&, const Ref<StorageDish>&,
                                               const Ref<StorageItem>&, int, callbackInt) {
  return showUnwritten("market/WantSelectDialog", "市场", "icon_market");
}

// The check itself opens the panel, whatever the flag, so calling it has a visible effect and
// should not be used as a silent query.
void NetSender::sendMarket_CheckRandomMarket(bool) { UIHelp::showMarketPanel(); }
void NetSender::sendMarket_CheckSelfMarket(callbackObj callObj) {
  // The callback may be empty here. If set, it gets null before the function returns, whereas
  // sendMarket_CheckWants leaves its callback unrun.
  if (callObj) callObj(nullptr);
}
void NetSender::sendMarket_CheckWants(callbackObj) {}
// The second number is dropped here and placeId is ignored by UIHelp::showGoodList, so places 1
// and 2 lead to the same screen.
void Market::showGoodList(int placeId, int) { UIHelp::showGoodList(placeId); }
void Market::closeGoodList() {}
// The list goes no further, because showMyMarketIntefaceNoNet takes no arguments; an empty stall
// and a full one open the same screen.
void Market::showOwnStall(const List<Ref<PomMarketItem>>&) { UIHelp::showMyMarketIntefaceNoNet(); }
void Market::forgetStalls() {}

}  // namespace game
