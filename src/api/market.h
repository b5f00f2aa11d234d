// Trade between players.
#pragma once
#include "api/callback.h"

namespace game {

class FriendMarketInterface;
class GoodListInteface;
class MarketBuyDialog;
class MarketSelectDialog;
class MarketSelledDialog;
class MarketUpgrade;
class MyMarketInterface;
class MyMarketItem;
class MyMarketTip;
class MyWantInterface;
class Node;
class WantGoodListInterface;
class WantSelectDialog;
struct PomMarket;
struct PomMarketBuy;
struct PomMarketItem;
struct StorageDish;
struct StorageItem;
struct StorageMaterial;

using callbackLots = std::function<void(const List<Ref<PomMarketItem>>& lots)>;
using callbackWants = std::function<void(const List<Ref<PomMarketBuy>>& wants)>;

namespace UIHelp {

// ---- buying
void showMarketPanel();
FriendMarketInterface* showFriendMarketInteface(int playerId, const std::string& name,
                                                const List<Ref<PomMarket>>& markets, callbackInt callInt);
MarketBuyDialog* showMarketBuyDialog(const Ref<PomMarketItem>& pomMarketItem, callbackInt callInt);

// ---- own stalls
void showMyMarketInteface(callbackInt callInt);
MyMarketInterface* showMyMarketIntefaceNoNet();
MyMarketTip* showMyMarketTip(const Ref<PomMarketItem>& bean);
GoodListInteface* showGoodList(int placeId);
MarketSelectDialog* showMarketSelectDialog(int type, const Ref<StorageMaterial>& selectStorageMaterial,
                                           const Ref<StorageDish>& selectDishBean, const Ref<StorageItem>& selectItem,
                                           int placeId, callbackInt callInt);
MarketSelledDialog* showMarketSellDialog(const Ref<PomMarketItem>& marketItem, MyMarketItem* myMarketItem,
                                         Node* showObj);
MarketUpgrade* showMarketUpgrade();

// ---- buy orders
MyWantInterface* showMyWantIntefaceNoNet();
WantGoodListInterface* showWantGoodList(int placeId);
WantSelectDialog* showWantSelectDialog(int type, const Ref<StorageMaterial>& selectStorageMaterial,
                                       const Ref<StorageDish>& selectDishBean, const Ref<StorageItem>& selectItem,
                                       int placeId, callbackInt callInt);

}  // namespace UIHelp

namespace NetSender {

inline int64_t lastRandomMarketTime = 0;          // when the stalls of strangers were last fetched
void sendMarket_CheckRandomMarket(bool isForce);  // also opens the market, or refreshes it
void sendMarket_CheckSelfMarket(callbackLots callObj);
void sendMarket_CheckWants(callbackWants callObj);
inline List<int> pwdErrorTarget;  // the seller's id, once for each wrong password since the login

}  // namespace NetSender

namespace Market {

// ---- for screens that sell goods from elsewhere
// Opens the picker of goods at this tab, or at the one where the player left it.
void showGoodList(int placeId, int tab);
void placeIsFilled(int placeId);  // closes that picker if it is open for this place, which has goods now
// Shows the player's stall with these goods, without asking the server.
void showOwnStall(const List<Ref<PomMarketItem>>& lots);

void clearStalls();  // drops the stalls that the market has shown last

}  // namespace Market

}  // namespace game
