// Storage, items, shops and the players' market.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/items.h"
#include "model/beans/people/staff.h"
#include "model/girls/user_staff.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct GameDataStorageBlock;
struct GiftBean;
struct PomBaseBean;
struct PomMarket;
struct PomMarketBuy;
struct PomMarketItem;
struct PomMysticShopItem;
struct PomRewardList;
struct StorageFurniture;

// ---- shops

// Buys furniture: row, type and count of each.
struct BuyFurnitureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_FURNITURE;
  List<int> furnitureIds;
  List<int> types;
  List<int> numList;
  bool isFamilyFurniture = false;
  BuyFurnitureRequest() { msgType = TYPE_NUMBER; }
};

// The pieces bought.
struct BuyFurnitureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_FURNITURE;
  List<Ref<StorageFurniture>> newFurnitureList;
};

// Buys a pack of coins with crystals.
struct BuyCurrencyRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_CURRENCY;
  int currencyId = 0;
  std::string orderId;
  BuyCurrencyRequest() { msgType = TYPE_NUMBER; }
};

// `sum`: the coins received.
struct BuyCurrencyResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_CURRENCY;
  int sum = 0;
};

// Enlarges the restaurant: the expansion row and the current shop and staff-room sizes in tiles.
struct BuyExpandRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_EXPAND;
  int expandId = 0;
  int shopTileXSum = 0;
  int shopTileYSum = 0;
  int staffRoomTileXSum = 0;
  int staffRoomTileYSum = 0;
  BuyExpandRequest() { msgType = TYPE_NUMBER; }
};

// The new sizes in tiles and the furniture that comes with them.
struct BuyExpandResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_EXPAND;
  static constexpr int ERROR_SKIP_LEVEL = 101;
  static constexpr int ERROR_LEVEL = 102;
  static constexpr int ERROR_GP = 103;
  static constexpr int ERROR_NOT_OPEN = 104;
  static constexpr int ERROR_NO_FURNITURE = 105;
  int tileXSum = 0;
  int tileYSum = 0;
  int staffRoomTileXSum = 0;
  int staffRoomTileYSum = 0;
  List<Ref<StorageFurniture>> newAddFurnitures;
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
};

struct BuyItemsResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_ITEMS;
  static constexpr int ERROR_NO_PRICE = 101;  // the price is wrong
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

// Opens a gift package.
struct OpenGiftPackageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_OPEN_GIFT_PACKAGE;
  int packageId = 0;
  OpenGiftPackageRequest() { msgType = TYPE_NUMBER; }
};

// The gifts received.
struct OpenGiftPackageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_OPEN_GIFT_PACKAGE;
  List<Ref<GiftBean>> gifts;
};

// Opens `num` packages of one kind from the warehouse.
struct OpenGamePackageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_OPEN_GAME_PACKAGE;
  int packageId = 0;
  int packageIndex = 0;
  int num = 1;
  OpenGamePackageRequest() { msgType = TYPE_NUMBER; }
};

// What the packages gave.
struct OpenGamePackageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_OPEN_GAME_PACKAGE;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int rewardLength = 0;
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

// Vending sale of `vendingId`.
struct VendingSellRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_VENDING_SELL;
  int vendingId = 0;
  VendingSellRequest() { msgType = TYPE_NUMBER; }
};

// `coins`: the coins received.
struct VendingSellResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_VENDING_SELL;
  int coins = 0;
};

// ---- storage

struct UpdateFurnituresRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_UPDATE_FURNITURES;
  List<Ref<StorageFurniture>> list;
  int type = 0;
  int blueprintId = 0;
  UpdateFurnituresRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateFurnituresResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_UPDATE_FURNITURES;
  static constexpr int ERROR_KITCHEN_OUT_OF_LIMIT = 0;
};

struct DropItemRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_DROP_ITEM;
  int itemType = 0;
  int itemId = 0;
  int sum = 0;
  DropItemRequest() { msgType = TYPE_NUMBER; }
};

struct DropItemResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_DROP_ITEM;
};

// Sells costumes by their uids.
struct SellCostumeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_SELL_STORAGECOSTUME;
  List<int64_t> costumeUidList;
  SellCostumeRequest() { msgType = TYPE_NUMBER; }
};

// `sellPrice`: the coins received.
struct SellCostumeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_SELL_STORAGECOSTUME;
  int sellPrice = 0;
};

// Sells furniture pieces by their uids.
struct SellFurnitureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_SELL_STORAGEFURNITURE;
  List<int64_t> furnitureUidList;
  SellFurnitureRequest() { msgType = TYPE_NUMBER; }
};

// `sellPrice`: the coins received.
struct SellFurnitureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_SELL_STORAGEFURNITURE;
  int sellPrice = 0;
};

// Gives a staff member an energy potion; `energy` is the staff member's current energy.
struct UsePotionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_POTION;
  int64_t staffUid = 0;
  float energy = 0;
  int potionId = 0;
  UsePotionRequest() { msgType = TYPE_NUMBER; }
};

// The staff members concerned and their new energy, index by index.
struct UsePotionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_POTION;
  static constexpr int ERROR_ENERGY_IS_FULL = 1;
  List<int64_t> staffUids;
  List<float> staffEnergy;
};

// Enlarges the item storage; `expansionSum` is the number of expansions made so far.
struct ExpandItemStorageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXPAND_ITEM_STORAGE;
  int expansionSum = 0;
  ExpandItemStorageRequest() { msgType = TYPE_NUMBER; }
};

struct ExpandItemStorageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXPAND_ITEM_STORAGE;
};

struct ExpandStaffStorageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXPAND_STAFF_STORAGE;
  int expansionSum = 0;
  ExpandStaffStorageRequest() { msgType = TYPE_NUMBER; }
};

struct ExpandStaffStorageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXPAND_STAFF_STORAGE;
};

struct ExpandFurnitureStorageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXPAND_FURNITURE_STORAGE;
  int currentExpandId = 0;
  ExpandFurnitureStorageRequest() { msgType = TYPE_NUMBER; }
};

struct ExpandFurnitureStorageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXPAND_FURNITURE_STORAGE;
};

// Asks for `sum` of the item `type`/`id` to be added to the player.
struct GetItemRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_GET_ITEMS;
  int type = 0;
  int id = 0;
  int sum = 0;
  GetItemRequest() { msgType = TYPE_NUMBER; }
};

struct GetItemResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_GET_ITEMS;
};

// Uses `sum` of the item `type`/`id`.
struct UseItemRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_ITEM;
  int type = 0;
  int id = 0;
  int sum = 0;
  UseItemRequest() { msgType = TYPE_NUMBER; }
};

struct UseItemResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_ITEM;
};

struct UseExpBookRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_EXP_BOOK;
  int type = 0;
  int id = 0;
  int sum = 0;
  int64_t staffUid = 0;
  UseExpBookRequest() { msgType = TYPE_NUMBER; }
};

struct UseExpBookResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_EXP_BOOK;
  static constexpr int ERROR_ENERGY_IS_FULL = 1;
  int exp = 0;
  int speed = 0;
  int cook = 0;
  int charm = 0;
};

struct ExchangeStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXCHANGE_STAFF;
  int staffId = 0;
  int star = 0;
  ExchangeStaffRequest() { msgType = TYPE_NUMBER; }
};

struct ExchangeStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXCHANGE_STAFF;
  static constexpr int ERROR_NEED_MORE_PIECE = 1;
  Ref<UserStaff> staff = make<UserStaff>();
  Ref<StaffPieceBean> piece = make<StaffPieceBean>();
  int pieceCatSum = 0;
};

struct GetRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_GET_REWARD;
  Ref<RewardBean> bean = make<RewardBean>();
  GetRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_GET_REWARD;
  List<Ref<PomBaseBean>> beans;
};

// ---- room in storage

// Enlarges the storage of one dish category.
struct X10801Request : Request {
  static constexpr int TYPE_NUMBER = 0x10801;
  int foodType = 0;
  X10801Request() { msgType = TYPE_NUMBER; }
};

// `max` and the price paid.
struct X10801Response : Response {
  static constexpr int TYPE_NUMBER = 0x10801;
  static constexpr int ERROR_NOT_FOUND = 100;
  int max = 0;
  int currencyType = 0;
  int price = 0;
  X10801Response() { msgType = TYPE_NUMBER; }
};

// Enlarges the storage.
struct X10802Request : Request {
  static constexpr int TYPE_NUMBER = 0x10802;
  X10802Request() { msgType = TYPE_NUMBER; }
};

struct X10802Response : Response {
  static constexpr int TYPE_NUMBER = 0x10802;
  int max = 0;
  int currencyType = 0;
  int price = 0;
  X10802Response() { msgType = TYPE_NUMBER; }
};

// Removes `subSum` of a dish or material from storage; `itemType` is `ITEM_TYPE_DISH` 0 or `ITEM_TYPE_MATERIAL` 1.
struct X10803Request : Request {
  static constexpr int TYPE_NUMBER = 0x10803;
  static constexpr int ITEM_TYPE_DISH = 0;
  static constexpr int ITEM_TYPE_MATERIAL = 1;
  int itemId = 0;
  int itemType = 0;
  int subSum = 0;
  X10803Request() { msgType = TYPE_NUMBER; }
};

// The whole updated storage part of the player record.
struct X10803Response : Response {
  static constexpr int TYPE_NUMBER = 0x10803;
  static constexpr int ERROR_NOT_ENOUGH_DISH = 100;
  static constexpr int ERROR_NOT_ENOUGH_MATERIAL = 101;
  Ref<GameDataStorageBlock> storageBlock;
  X10803Response() { msgType = TYPE_NUMBER; }
};

// Raises the item-storage level.
struct X10804Request : Request {
  static constexpr int TYPE_NUMBER = 0x10804;
  X10804Request() { msgType = TYPE_NUMBER; }
};

// The new level.
struct X10804Response : Response {
  static constexpr int TYPE_NUMBER = 0x10804;
  int nowLevel = 0;
  X10804Response() { msgType = TYPE_NUMBER; }
};

// Pays for the materials of the next dish-storage enlargement in one step.
struct X10805Request : Request {
  static constexpr int TYPE_NUMBER = 0x10805;
  X10805Request() { msgType = TYPE_NUMBER; }
};

// The price paid and the materials consumed.
struct X10805Response : Response {
  static constexpr int TYPE_NUMBER = 0x10805;
  Ref<PomPrice> costPrice = make<PomPrice>();
  List<Ref<PomItem>> costItems;
};

// Pays for the materials of the next item-storage level in one step.
struct X10806Request : Request {
  static constexpr int TYPE_NUMBER = 0x10806;
  X10806Request() { msgType = TYPE_NUMBER; }
};

// The price paid and the materials consumed.
struct X10806Response : Response {
  static constexpr int TYPE_NUMBER = 0x10806;
  Ref<PomPrice> costPrice = make<PomPrice>();
  List<Ref<PomItem>> costItems;
};

// ---- players' market

// Puts goods on one of the player's market stalls: item, kind, count, price, an optional stall password, the advert
// flag, the stall index and the friend lock.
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
};

// The player's stall goods and the time of the next allowed advert.
struct X11001Response : Response {
  static constexpr int TYPE_NUMBER = 0x11001;
  static constexpr int ERROR_NO_ENOUGH_ITEM = 101;  // not enough goods to put on the stall
  static constexpr int ERROR_MARKET_IS_FULL = 102;  // the market has no free space
  static constexpr int ERROR_PASSWD = 103;          // the stall password has a wrong form
  static constexpr int ERROR_AD_CD = 104;           // the advert is still cooling down
  static constexpr int ERROR_100 = 11001100;        // visitor accounts cannot sell until the account is bound
  static constexpr int ERROR_101 = 11001101;        // the chosen stall already holds goods
  static constexpr int ERROR_102 = 11001102;        // the count is invalid
  List<Ref<PomMarketItem>> marketItems;
  int64_t nextAdTime = 0;
  X11001Response() { msgType = TYPE_NUMBER; }
};

// Asks for the goods on the player's own stalls.
struct X11002Request : Request {
  static constexpr int TYPE_NUMBER = 0x11002;
  X11002Request() { msgType = TYPE_NUMBER; }
};

struct X11002Response : Response {
  static constexpr int TYPE_NUMBER = 0x11002;
  List<Ref<PomMarketItem>> marketItems;
  X11002Response() { msgType = TYPE_NUMBER; }
};

// Asks for another player's market.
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

// Asks for some players' markets.
struct X11004Request : Request {
  static constexpr int TYPE_NUMBER = 0x11004;
  static constexpr int GET_COUNT_MAX = 10;  // how many we ask for
  int getCount = 0;
  X11004Request() { msgType = TYPE_NUMBER; }
};

struct X11004Response : Response {
  static constexpr int TYPE_NUMBER = 0x11004;
  List<Ref<PomMarket>> markets;
  X11004Response() { msgType = TYPE_NUMBER; }
};

// Adds a stall to the player's market.
struct X11005Request : Request {
  static constexpr int TYPE_NUMBER = 0x11005;
  X11005Request() { msgType = TYPE_NUMBER; }
};

// The price paid and the new number of stalls.
struct X11005Response : Response {
  static constexpr int TYPE_NUMBER = 0x11005;
  static constexpr int ERROR_MAX = 101;  // the market already has the most stalls
  int currencyType = 0;
  int price = 0;
  int marketLength = 0;
  X11005Response() { msgType = TYPE_NUMBER; }
};

// Buys goods from another player's stall; `passwd` is the stall password the buyer typed.
struct X11006Request : Request {
  static constexpr int TYPE_NUMBER = 0x11006;
  int targetUserId = 0;
  int64_t marketItemId = 0;
  std::string passwd;
  X11006Request() { msgType = TYPE_NUMBER; }
};

// The goods bought and the price paid.
struct X11006Response : Response {
  static constexpr int TYPE_NUMBER = 0x11006;
  static constexpr int ERROR_MARKET_ITEM_NOT_FOUND = 100;  // the goods were not found
  static constexpr int ERROR_MARKET_ITEM_IS_SOLD = 101;    // the goods are already sold
  static constexpr int ERROR_CANT_BUY_SELF_MARKET_ITEM = 102;
  static constexpr int ERROR_PASSWD = 103;    // wrong stall password
  static constexpr int ERROR_100 = 11006100;  // visitor accounts cannot buy until the account is registered or bound
  static constexpr int ERROR_101 = 11006101;  // only players who follow each other may buy these goods
  Ref<PomMarketItem> marketItem;
  int currencyType = 0;
  int price = 0;
  X11006Response() { msgType = TYPE_NUMBER; }
};

// Collects the income of a sold stall item; `marketItemId` is the item's record id.
struct X11007Request : Request {
  static constexpr int TYPE_NUMBER = 0x11007;
  int64_t marketItemId = 0;
  X11007Request() { msgType = TYPE_NUMBER; }
};

struct X11007Response : Response {
  static constexpr int TYPE_NUMBER = 0x11007;
  static constexpr int ERROR_MARKET_ITEM_NOT_FOUND = 100;  // the goods were not found
  static constexpr int ERROR_MARKET_ITEM_NOT_SOLD = 101;   // the goods are not sold yet
  static constexpr int ERROR_NOT_SELF_MARKET_ITEM = 102;   // not the player's own goods
  List<Ref<RewardBean>> rewards;
  X11007Response() { msgType = TYPE_NUMBER; }
};

// Takes goods off a stall; `marketItemId` is the item's record id.
struct X11008Request : Request {
  static constexpr int TYPE_NUMBER = 0x11008;
  int64_t marketItemId = 0;
  X11008Request() { msgType = TYPE_NUMBER; }
};

// The price paid for taking them off and the item.
struct X11008Response : Response {
  static constexpr int TYPE_NUMBER = 0x11008;
  static constexpr int ERROR_MARKET_ITEM_NOT_FOUND = 100;  // the goods were not found
  static constexpr int ERROR_MARKET_ITEM_IS_SOLD = 101;    // the goods are already sold
  static constexpr int ERROR_NOT_SELF_MARKET_ITEM = 102;   // not the player's own goods
  Ref<PomPrice> price;
  Ref<PomMarketItem> marketItem;
  X11008Response() { msgType = TYPE_NUMBER; }
};

// Raises the market level.
struct X11009Request : Request {
  static constexpr int TYPE_NUMBER = 0x11009;
  X11009Request() { msgType = TYPE_NUMBER; }
};

// The price paid and the new level.
struct X11009Response : Response {
  static constexpr int TYPE_NUMBER = 0x11009;
  static constexpr int ERROR_NO_NEXT_LEVEL = 101;     // the market is at its highest level
  static constexpr int ERROR_RESTAURANT_LEVEL = 102;  // the restaurant level is too low
  Ref<PomPrice> price;
  int nowLevel = 0;
  X11009Response() { msgType = TYPE_NUMBER; }
};

// Places a buy order for goods: order slot, item kind and id, count, offered price and whether the buyer stays
// anonymous.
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

// The price paid, the new order and all of the player's orders.
struct X11010Response : Response {
  static constexpr int TYPE_NUMBER = 0x11010;
  static constexpr int ERROR_100 = 11010100;  // no free buy-order slot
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

// Closes one buy order and collects what it yielded; `id` is the order's id.
struct X11012Request : Request {
  static constexpr int TYPE_NUMBER = 0x11012;
  int id = 0;
  X11012Request() { msgType = TYPE_NUMBER; }
};

// What the order yielded and the remaining orders.
struct X11012Response : Response {
  static constexpr int TYPE_NUMBER = 0x11012;
  static constexpr int ERROR_100 = 11012100;  // an order cannot be withdrawn within one minute of placing it
  static constexpr int ERROR_101 = 11012101;  // the order is being traded; try again later
  static constexpr int ERROR_102 = 11012102;  // the order was not found
  List<Ref<RewardBean>> rewards;
  List<Ref<PomMarketBuy>> buyList;
  X11012Response() { msgType = TYPE_NUMBER; }
};

// Collects what all buy orders yielded.
struct X11013Request : Request {
  static constexpr int TYPE_NUMBER = 0x11013;
  X11013Request() { msgType = TYPE_NUMBER; }
};

// What the orders yielded and the remaining orders.
struct X11013Response : Response {
  static constexpr int TYPE_NUMBER = 0x11013;
  List<Ref<RewardBean>> rewards;
  List<Ref<PomMarketBuy>> buyList;
  X11013Response() { msgType = TYPE_NUMBER; }
};

// Asks for the reference prices of buy orders.
struct X11014Request : Request {
  static constexpr int TYPE_NUMBER = 0x11014;
  X11014Request() { msgType = TYPE_NUMBER; }
};

// One entry per item.
struct X11014Response : Response {
  static constexpr int TYPE_NUMBER = 0x11014;
  List<Ref<PomItem>> priceList;
  X11014Response() { msgType = TYPE_NUMBER; }
};

// ---- shops, continued

// Sells `num` of a warehouse item to the shop.
struct X11101Request : Request {
  static constexpr int TYPE_NUMBER = 0x11101;
  int itemId = 0;
  int itemType = 0;
  int num = 0;
  X11101Request() { msgType = TYPE_NUMBER; }
};

// The currency and amount received.
struct X11101Response : Response {
  static constexpr int TYPE_NUMBER = 0x11101;
  static constexpr int ERROR_NOT_ENOUGH_ITEM = 101;  // not enough of the item; logged only
  int currencyType = 0;
  int price = 0;
  X11101Response() { msgType = TYPE_NUMBER; }
};

// Buys clothes for a staff member.
struct X11102Request : Request {
  static constexpr int TYPE_NUMBER = 0x11102;
  int64_t staffUid = 0;
  List<Ref<PomItem>> buyItems;
  X11102Request() { msgType = TYPE_NUMBER; }
};

// The prices paid.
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

// The price paid.
struct X11103Response : Response {
  static constexpr int TYPE_NUMBER = 0x11103;
  Ref<PomPrice> price;
  X11103Response() { msgType = TYPE_NUMBER; }
};

// Buys staff-room items for a staff member.
struct X11104Request : Request {
  static constexpr int TYPE_NUMBER = 0x11104;
  int64_t staffUid = 0;
  List<Ref<PomItem>> buyItems;
  X11104Request() { msgType = TYPE_NUMBER; }
};

// The prices paid.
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

// The goods and the time of the next refresh.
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
};

// The price paid.
struct X11106Response : Response {
  static constexpr int TYPE_NUMBER = 0x11106;
  static constexpr int ERROR_NO_ITEM = 101;  // the shop has been refreshed since
  Ref<PomPrice> price;
  X11106Response() { msgType = TYPE_NUMBER; }
};

// Refreshes the mystic shop for a price.
struct X11107Request : Request {
  static constexpr int TYPE_NUMBER = 0x11107;
  X11107Request() { msgType = TYPE_NUMBER; }
};

// The new goods and the price paid.
struct X11107Response : Response {
  static constexpr int TYPE_NUMBER = 0x11107;
  List<Ref<PomMysticShopItem>> itemList = nullptr;
  Ref<PomPrice> price;
  X11107Response() { msgType = TYPE_NUMBER; }
};

// Draws furniture from a theme pool: the pool, the kind of draw and whether a draw item pays for it.
struct X11108Request : Request {
  static constexpr int TYPE_NUMBER = 0x11108;
  int themeType = 0;
  int numType = 0;
  bool useItem = false;
  X11108Request() { msgType = TYPE_NUMBER; }
};

// What the draw gave and the price paid.
struct X11108Response : Response {
  static constexpr int TYPE_NUMBER = 0x11108;
  static constexpr int ERROR_THEME_TYPE = 101;  // invalid theme pool
  static constexpr int ERROR_NUM_TYPE = 102;
  Ref<PomRewardList> rewardList;
  Ref<PomPrice> price;
  X11108Response() { msgType = TYPE_NUMBER; }
};

// Buys `sum` of a discount package priced in game currency; `dpId` is the package's row.
struct X11109Request : Request {
  static constexpr int TYPE_NUMBER = 0x11109;
  int dpId = 0;
  int sum = 0;
  X11109Request() { msgType = TYPE_NUMBER; }
};

// What the package gave and the price paid.
struct X11109Response : Response {
  static constexpr int TYPE_NUMBER = 0x11109;
  static constexpr int ERROR_100 = 11109100;  // no purchases of the package left
  static constexpr int ERROR_101 = 11109101;  // the package cannot be bought with a currency
  Ref<PomRewardList> rewardList;
  Ref<PomPrice> price;
  X11109Response() { msgType = TYPE_NUMBER; }
};

// ---- items and the collection

// Claims the items that a story script grants; `desc` and `items` are the message text and the item text that the
// script passes.
struct X11401Request : Request {
  static constexpr int TYPE_NUMBER = 0x11401;
  std::string desc;
  std::string items;
  X11401Request() { msgType = TYPE_NUMBER; }
};

// The rewards granted.
struct X11401Response : Response {
  static constexpr int TYPE_NUMBER = 0x11401;
  static constexpr int ERROR_ITEMS = 101;
  static constexpr int ERROR_GET = 102;
  List<Ref<RewardBean>> rewards = nullptr;
  X11401Response() { msgType = TYPE_NUMBER; }
};

// Gives a warehouse item to a staff member; `cType` and `cId` are the item's kind and id.
struct X11402Request : Request {
  static constexpr int TYPE_NUMBER = 0x11402;
  int64_t staffUid = 0;
  int cType = 0;
  int cId = 0;
  X11402Request() { msgType = TYPE_NUMBER; }
};

struct X11402Response : Response {
  static constexpr int TYPE_NUMBER = 0x11402;
  static constexpr int ERROR_STAFF = 101;
  static constexpr int ERROR_ITEM = 102;
  static constexpr int ERROR_RARE_N = 103;    // the item cannot be given to a staff member of the lowest rank (N)
  static constexpr int ERROR_HAS_ITEM = 104;  // the staff member already has the item
  X11402Response() { msgType = TYPE_NUMBER; }
};

// Sets off fireworks with a message `content`.
struct X11404Request : Request {
  static constexpr int TYPE_NUMBER = 0x11404;
  std::string content;
  X11404Request() { msgType = TYPE_NUMBER; }
};

struct X11404Response : Response {
  static constexpr int TYPE_NUMBER = 0x11404;
  X11404Response() { msgType = TYPE_NUMBER; }
};

// Takes the collection entry `collectId` when a collection item drops in the restaurant.
struct X11405Request : Request {
  static constexpr int TYPE_NUMBER = 0x11405;
  int collectId = 0;
  X11405Request() { msgType = TYPE_NUMBER; }
};

// `isNewCollect` tells whether the entry is new to the player's collection.
struct X11405Response : Response {
  static constexpr int TYPE_NUMBER = 0x11405;
  static constexpr int ERROR_100 = 11405100;  // no tries left today
  bool isNewCollect = false;
  List<Ref<RewardBean>> rewards;
  X11405Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of a collection entry.
struct X11406Request : Request {
  static constexpr int TYPE_NUMBER = 0x11406;
  int collectId = 0;
  X11406Request() { msgType = TYPE_NUMBER; }
};

struct X11406Response : Response {
  static constexpr int TYPE_NUMBER = 0x11406;
  static constexpr int ERROR_100 = 11406100;  // the collection entry has not been obtained
  static constexpr int ERROR_101 = 11406101;  // the reward was already claimed
  List<Ref<RewardBean>> rewards;
  X11406Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
