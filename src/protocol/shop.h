// Messages of the shops.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomMysticShopItem;
struct PomRewardList;
struct StorageFurniture;

// Buys furniture. The three lists have the id, type and number of each piece, in the same order.
struct BuyFurnitureRequest : FormRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_FURNITURE;
  List<int> furnitureIds;
  List<int> types;
  List<int> numList;
  bool isFamilyFurniture = false;
  List<Ref<PomPrice>> agreedPrices;  // the total in each currency that the player has agreed to; empty = any
  BuyFurnitureRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
  const List<Ref<PomPrice>>& pricesPaid(const struct BuyFurnitureResponse& reply) const;
};

// The reply contains the furniture that the player has bought, and the prices paid, one for each currency; none from
// servers that don't send them.
struct BuyFurnitureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_FURNITURE;
  List<Ref<StorageFurniture>> newFurnitureList;
  List<Ref<PomPrice>> priceList;
};

// Buys a pack of coins with crystals.
struct BuyCurrencyRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_CURRENCY;
  int currencyId = 0;
  std::string orderId;
  BuyCurrencyRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
  void blankVolatileFields() override { orderId.clear(); }
};

// `sum` is the number of coins received.
struct BuyCurrencyResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_CURRENCY;
  int sum = 0;
};

struct BuyCostumeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_COSTUME;
  int costumeId = 0;
  int type = 0;
  int64_t staffUid = 0;
  bool discount = false;
  BuyCostumeRequest() { msgType = TYPE_NUMBER; }
};

struct BuyCostumeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_COSTUME;
  int64_t uid = 0;
};

struct BuyItemsRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_ITEMS;
  int itemType = 0;
  int itemId = 0;
  int placeId = 0;
  int num = 0;
  BuyItemsRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct BuyItemsResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_ITEMS;
  static constexpr int ERROR_NO_PRICE = 101;  // the item has no price
  int64_t uid = 0;
  BuyItemsResponse() { msgType = TYPE_NUMBER; }
};

struct BuyGiftPackageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_GIFT_PACKAGE;
  int packageId = 0;
  BuyGiftPackageRequest() { msgType = TYPE_NUMBER; }
};

struct BuyGiftPackageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_GIFT_PACKAGE;
};

struct RefreshMysticShopRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_REFRESH_MYSTIC_SHOP;
  bool useFortuneCat = false;
  RefreshMysticShopRequest() { msgType = TYPE_NUMBER; }
};

struct RefreshMysticShopResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_REFRESH_MYSTIC_SHOP;
};

struct BuyMysticShopItemRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_MYSTIC_ITEM;
  int itemId = 0;
  BuyMysticShopItemRequest() { msgType = TYPE_NUMBER; }
};

struct BuyMysticShopItemResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_MYSTIC_ITEM;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

struct CallMysticShopRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_CALL_MYSTIC_SHOP;
  CallMysticShopRequest() { msgType = TYPE_NUMBER; }
};

struct CallMysticShopResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_CALL_MYSTIC_SHOP;
  int64_t mysticShopRefreshTime = 0;
};

// Sells something at the take-out counter `vendingId`.
struct VendingSellRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_VENDING_SELL;
  int vendingId = 0;
  VendingSellRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// `coins` is the number of coins received.
struct VendingSellResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_VENDING_SELL;
  int coins = 0;
};

// Sells `num` pieces of an item from the warehouse.
struct X11101Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x11101;
  int itemId = 0;
  int itemType = 0;
  int num = 0;
  X11101Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the currency and the amount that the player has received for the item.
struct X11101Response : Response {
  static constexpr int TYPE_NUMBER = 0x11101;
  // The player doesn't have enough of the item; the game only logs this.
  static constexpr int ERROR_NOT_ENOUGH_ITEM = 101;
  int currencyType = 0;
  int price = 0;
  X11101Response() { msgType = TYPE_NUMBER; }
};

// Buys clothes for a girl.
struct X11102Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x11102;
  int64_t staffUid = 0;
  List<Ref<PomItem>> buyItems;
  List<Ref<PomPrice>> agreedPrices;  // the total in each currency that the player has agreed to; empty = any
  X11102Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the prices paid for the clothes, one for each currency.
struct X11102Response : Response {
  static constexpr int TYPE_NUMBER = 0x11102;
  List<Ref<PomPrice>> priceList = nullptr;
  X11102Response() { msgType = TYPE_NUMBER; }
};

// Unlocks a dish by buying it.
struct X11103Request : Request {
  static constexpr int TYPE_NUMBER = 0x11103;
  int menuId = 0;
  X11103Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid for the dish.
struct X11103Response : Response {
  static constexpr int TYPE_NUMBER = 0x11103;
  Ref<PomPrice> price;
  X11103Response() { msgType = TYPE_NUMBER; }
};

// Buys furnishings for a girl's room.
struct X11104Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x11104;
  int64_t staffUid = 0;
  List<Ref<PomItem>> buyItems;
  X11104Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the prices paid for the furnishings, one for each currency.
struct X11104Response : Response {
  static constexpr int TYPE_NUMBER = 0x11104;
  List<Ref<PomPrice>> priceList = nullptr;
  X11104Response() { msgType = TYPE_NUMBER; }
};

// Asks for the goods of the mystic shop.
struct X11105Request : Request {
  static constexpr int TYPE_NUMBER = 0x11105;
  X11105Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the goods of the mystic shop, and the time at which it gets new ones.
struct X11105Response : Response {
  static constexpr int TYPE_NUMBER = 0x11105;
  List<Ref<PomMysticShopItem>> itemList = nullptr;
  int64_t nextRefreshTime = 0;
  X11105Response() { msgType = TYPE_NUMBER; }
};

// Buys one item of the mystic shop.
struct X11106Request : Request {
  static constexpr int TYPE_NUMBER = 0x11106;
  int itemId = 0;
  X11106Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the price paid for the item.
struct X11106Response : Response {
  static constexpr int TYPE_NUMBER = 0x11106;
  static constexpr int ERROR_NO_ITEM = 101;  // the shop has got new goods, and no longer offers this item
  Ref<PomPrice> price;
  X11106Response() { msgType = TYPE_NUMBER; }
};

// Gets new goods for the mystic shop at once, for a price.
struct X11107Request : Request {
  static constexpr int TYPE_NUMBER = 0x11107;
  X11107Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new goods of the mystic shop, and the price paid for them.
struct X11107Response : Response {
  static constexpr int TYPE_NUMBER = 0x11107;
  List<Ref<PomMysticShopItem>> itemList = nullptr;
  Ref<PomPrice> price;
  X11107Response() { msgType = TYPE_NUMBER; }
};

// Draws furniture of the theme `themeType`, once or ten times. With `useItem`, tickets pay for it.
struct X11108Request : Request {
  static constexpr int TYPE_NUMBER = 0x11108;
  int themeType = 0;
  int numType = 0;
  bool useItem = false;
  int agreedPrice = -1;  // what the player has agreed to pay; 0 for tickets; -1 = any
  X11108Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the furniture drawn and the price paid.
struct X11108Response : Response {
  static constexpr int TYPE_NUMBER = 0x11108;
  static constexpr int ERROR_THEME_TYPE = 101;  // there is no such theme
  static constexpr int ERROR_NUM_TYPE = 102;
  Ref<PomRewardList> rewardList;
  Ref<PomPrice> price;
  X11108Response() { msgType = TYPE_NUMBER; }
};

// Buys the package `dpId` `sum` times, for a currency of the game.
struct X11109Request : Request {
  static constexpr int TYPE_NUMBER = 0x11109;
  int dpId = 0;
  int sum = 0;
  X11109Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the contents of the package and the price paid.
struct X11109Response : Response {
  static constexpr int TYPE_NUMBER = 0x11109;
  static constexpr int ERROR_100 = 11109100;  // the player can't buy this package more often
  static constexpr int ERROR_101 = 11109101;  // the package cannot be bought with a currency
  Ref<PomRewardList> rewardList;
  Ref<PomPrice> price;
  X11109Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
