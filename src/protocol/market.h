// The players' market.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/items.h"
#include "protocol/message.h"

namespace game {

struct PomMarket;
struct PomMarketBuy;
struct PomMarketItem;

// Puts goods on a place of the player's stall. The player can set a password for them, advertise them, or sell them to
// friends only.
struct X11001Request : Request {
  static constexpr int TYPE_NUMBER = 0x11001;
  int itemId = 0;
  int type = 0;
  int sum = 0;
  int marketPrice = 0;
  std::string passwd;
  bool isAd = false;
  int marketIndex = 0;
  bool friendLock = false;
  X11001Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains all goods on the player's stall, and the time from which the player can advertise again.
struct X11001Response : Response {
  static constexpr int TYPE_NUMBER = 0x11001;
  static constexpr int ERROR_NO_ENOUGH_ITEM = 101;  // the player doesn't have enough of the goods
  static constexpr int ERROR_MARKET_IS_FULL = 102;  // the player's stall doesn't have this place yet
  static constexpr int ERROR_PASSWD = 103;          // the password for the goods has a wrong form
  static constexpr int ERROR_AD_CD = 104;           // the player can't advertise again yet
  static constexpr int ERROR_100 = 11001100;        // a visitor's account can't sell; the player has to bind it first
  static constexpr int ERROR_101 = 11001101;        // this place of the stall already holds goods
  static constexpr int ERROR_102 = 11001102;        // the number of goods is invalid
  List<Ref<PomMarketItem>> marketItems;
  int64_t nextAdTime = 0;
  X11001Response() { msgType = TYPE_NUMBER; }
};

// Asks for the goods on the player's own stall.
struct X11002Request : Request {
  static constexpr int TYPE_NUMBER = 0x11002;
  X11002Request() { msgType = TYPE_NUMBER; }
};

struct X11002Response : Response {
  static constexpr int TYPE_NUMBER = 0x11002;
  List<Ref<PomMarketItem>> marketItems;
  X11002Response() { msgType = TYPE_NUMBER; }
};

// Asks for the goods on another player's stall.
struct X11003Request : Request {
  static constexpr int TYPE_NUMBER = 0x11003;
  int targetUserId = 0;
  X11003Request() { msgType = TYPE_NUMBER; }
};

struct X11003Response : Response {
  static constexpr int TYPE_NUMBER = 0x11003;
  static constexpr int ERROR_NO_USER = 101;
  List<Ref<PomMarketItem>> marketItems;
  X11003Response() { msgType = TYPE_NUMBER; }
};

// Asks for the stalls of `getCount` other players.
struct X11004Request : Request {
  static constexpr int TYPE_NUMBER = 0x11004;
  static constexpr int GET_COUNT_MAX = 10;  // how many stalls the game asks for
  int getCount = 0;
  X11004Request() { msgType = TYPE_NUMBER; }
};

struct X11004Response : Response {
  static constexpr int TYPE_NUMBER = 0x11004;
  List<Ref<PomMarket>> markets;
  X11004Response() { msgType = TYPE_NUMBER; }
};

// Adds a place to the player's stall.
struct X11005Request : Request {
  static constexpr int TYPE_NUMBER = 0x11005;
  X11005Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid for the place, and the new number of places.
struct X11005Response : Response {
  static constexpr int TYPE_NUMBER = 0x11005;
  static constexpr int ERROR_MAX = 101;  // the stall can't have more places
  int currencyType = 0;
  int price = 0;
  int marketLength = 0;
  X11005Response() { msgType = TYPE_NUMBER; }
};

// Buys goods from another player's stall. `passwd` is the password for these goods, as the player has typed it.
struct X11006Request : Request {
  static constexpr int TYPE_NUMBER = 0x11006;
  int targetUserId = 0;
  int64_t marketItemId = 0;
  std::string passwd;
  X11006Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the goods bought and the price paid.
struct X11006Response : Response {
  static constexpr int TYPE_NUMBER = 0x11006;
  static constexpr int ERROR_MARKET_ITEM_NOT_FOUND = 100;
  static constexpr int ERROR_MARKET_ITEM_IS_SOLD = 101;
  static constexpr int ERROR_CANT_BUY_SELF_MARKET_ITEM = 102;
  static constexpr int ERROR_PASSWD = 103;    // wrong password for the goods
  static constexpr int ERROR_100 = 11006100;  // a visitor's account can't buy; the player has to bind it first
  static constexpr int ERROR_101 = 11006101;  // the goods are only for friends: players who follow each other
  Ref<PomMarketItem> marketItem;
  int currencyType = 0;
  int price = 0;
  X11006Response() { msgType = TYPE_NUMBER; }
};

// Collects the coins for the sold goods `marketItemId`.
struct X11007Request : Request {
  static constexpr int TYPE_NUMBER = 0x11007;
  int64_t marketItemId = 0;
  X11007Request() { msgType = TYPE_NUMBER; }
};

struct X11007Response : Response {
  static constexpr int TYPE_NUMBER = 0x11007;
  static constexpr int ERROR_MARKET_ITEM_NOT_FOUND = 100;
  static constexpr int ERROR_MARKET_ITEM_NOT_SOLD = 101;
  static constexpr int ERROR_NOT_SELF_MARKET_ITEM = 102;  // the goods belong to another player
  List<Ref<RewardBean>> rewards;
  X11007Response() { msgType = TYPE_NUMBER; }
};

// Takes the goods `marketItemId` off the player's stall.
struct X11008Request : Request {
  static constexpr int TYPE_NUMBER = 0x11008;
  int64_t marketItemId = 0;
  X11008Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price for taking the goods off the stall, and the goods.
struct X11008Response : Response {
  static constexpr int TYPE_NUMBER = 0x11008;
  static constexpr int ERROR_MARKET_ITEM_NOT_FOUND = 100;
  static constexpr int ERROR_MARKET_ITEM_IS_SOLD = 101;
  static constexpr int ERROR_NOT_SELF_MARKET_ITEM = 102;  // the goods belong to another player
  Ref<PomPrice> price;
  Ref<PomMarketItem> marketItem;
  X11008Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of the player's stall.
struct X11009Request : Request {
  static constexpr int TYPE_NUMBER = 0x11009;
  X11009Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid, and the new level of the player's stall.
struct X11009Response : Response {
  static constexpr int TYPE_NUMBER = 0x11009;
  static constexpr int ERROR_NO_NEXT_LEVEL = 101;     // the stall is at its highest level
  static constexpr int ERROR_RESTAURANT_LEVEL = 102;  // the restaurant level is too low
  Ref<PomPrice> price;
  int nowLevel = 0;
  X11009Response() { msgType = TYPE_NUMBER; }
};

// Places a buy order: the player looks for goods at a certain price. `buyIndex` is its index among the player's orders.
struct X11010Request : Request {
  static constexpr int TYPE_NUMBER = 0x11010;
  int buyIndex = 0;
  int itemType = 0;
  int itemId = 0;
  int itemSum = 0;
  int purchasingPrice = 0;
  bool isAnonymity = false;
  X11010Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid, the new buy order, and all buy orders of the player.
struct X11010Response : Response {
  static constexpr int TYPE_NUMBER = 0x11010;
  static constexpr int ERROR_100 = 11010100;  // the player can't place more buy orders
  static constexpr int ERROR_101 = 11010101;  // the price is invalid
  static constexpr int ERROR_102 = 11010102;
  Ref<PomPrice> price;
  Ref<PomMarketBuy> buyObj;
  List<Ref<PomMarketBuy>> buyList;
  X11010Response() { msgType = TYPE_NUMBER; }
};

// Asks for the player's buy orders.
struct X11011Request : Request {
  static constexpr int TYPE_NUMBER = 0x11011;
  X11011Request() { msgType = TYPE_NUMBER; }
};

struct X11011Response : Response {
  static constexpr int TYPE_NUMBER = 0x11011;
  List<Ref<PomMarketBuy>> buyList;
  X11011Response() { msgType = TYPE_NUMBER; }
};

// Closes the buy order `id`, and collects the goods bought and the coins left.
struct X11012Request : Request {
  static constexpr int TYPE_NUMBER = 0x11012;
  int id = 0;
  X11012Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the goods bought, the coins left, and the player's other buy orders.
struct X11012Response : Response {
  static constexpr int TYPE_NUMBER = 0x11012;
  static constexpr int ERROR_100 = 11012100;  // a buy order can't be closed in its first minute
  // Somebody is selling to this order right now; the player can try again later.
  static constexpr int ERROR_101 = 11012101;
  static constexpr int ERROR_102 = 11012102;  // the order was not found
  List<Ref<RewardBean>> rewards;
  List<Ref<PomMarketBuy>> buyList;
  X11012Response() { msgType = TYPE_NUMBER; }
};

// Collects the goods and coins of all buy orders that are over.
struct X11013Request : Request {
  static constexpr int TYPE_NUMBER = 0x11013;
  X11013Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the goods bought, the coins left, and the buy orders that still run.
struct X11013Response : Response {
  static constexpr int TYPE_NUMBER = 0x11013;
  List<Ref<RewardBean>> rewards;
  List<Ref<PomMarketBuy>> buyList;
  X11013Response() { msgType = TYPE_NUMBER; }
};

// Asks for the usual prices of all goods, which help the player to place a buy order.
struct X11014Request : Request {
  static constexpr int TYPE_NUMBER = 0x11014;
  X11014Request() { msgType = TYPE_NUMBER; }
};

// The reply contains one price for each kind of goods.
struct X11014Response : Response {
  static constexpr int TYPE_NUMBER = 0x11014;
  List<Ref<PomItem>> priceList;
  X11014Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
