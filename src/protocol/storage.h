// Items in the stores: using, selling and dropping them, and enlarging the stores.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct GameDataStorageBlock;
struct GiftBean;
struct StorageFurniture;

// Opens a gift package.
struct OpenGiftPackageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_OPEN_GIFT_PACKAGE;
  int packageId = 0;
  OpenGiftPackageRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the gifts in the package.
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

// The reply contains the contents of the opened packages.
struct OpenGamePackageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_OPEN_GAME_PACKAGE;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int rewardLength = 0;
};

struct UpdateFurnituresRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_UPDATE_FURNITURES;
  List<Ref<StorageFurniture>> list;
  int type = 0;
  int blueprintId = 0;
  UpdateFurnituresRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the cooks who have lost their stoves by the change, with their new work.
struct UpdateFurnituresResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_UPDATE_FURNITURES;
  static constexpr int ERROR_KITCHEN_OUT_OF_LIMIT = 0;
  List<Ref<UserStaff>> changedStaffs;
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

// `sellPrice` is the number of coins received.
struct SellCostumeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_SELL_STORAGECOSTUME;
  int sellPrice = 0;
};

// Sells furniture pieces by their uids.
struct SellFurnitureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_SELL_STORAGEFURNITURE;
  List<int64_t> furnitureUidList;
  SellFurnitureRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// `sellPrice` is the number of coins received.
struct SellFurnitureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_SELL_STORAGEFURNITURE;
  int sellPrice = 0;
};

// Enlarges the warehouse. `expansionSum` is how often the player has done this before.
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

// Asks the server to give the player `sum` pieces of an item.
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

// Uses `sum` pieces of an item.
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

struct GetRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_GET_REWARD;
  Ref<RewardBean> bean = make<RewardBean>();
  GetRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_GET_REWARD;
  List<Ref<PomBaseBean>> beans;
};

// Enlarges the store of dishes.
struct X10801Request : Request {
  static constexpr int TYPE_NUMBER = 0x10801;
  int foodType = 0;
  X10801Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new size of the store of dishes, and the price paid.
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

// Throws away `subSum` portions of a dish or pieces of an ingredient, as `itemType` says.
struct X10803Request : Request {
  static constexpr int TYPE_NUMBER = 0x10803;
  static constexpr int ITEM_TYPE_DISH = 0;
  static constexpr int ITEM_TYPE_MATERIAL = 1;
  int itemId = 0;
  int itemType = 0;
  int subSum = 0;
  X10803Request() { msgType = TYPE_NUMBER; }
};

// The reply contains all of the player's stores afterwards.
struct X10803Response : Response {
  static constexpr int TYPE_NUMBER = 0x10803;
  static constexpr int ERROR_NOT_ENOUGH_DISH = 100;
  static constexpr int ERROR_NOT_ENOUGH_MATERIAL = 101;
  Ref<GameDataStorageBlock> storageBlock;
  X10803Response() { msgType = TYPE_NUMBER; }
};

// Enlarges the warehouse.
struct X10804Request : Request {
  static constexpr int TYPE_NUMBER = 0x10804;
  X10804Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new level of the warehouse.
struct X10804Response : Response {
  static constexpr int TYPE_NUMBER = 0x10804;
  int nowLevel = 0;
  X10804Response() { msgType = TYPE_NUMBER; }
};

// Hands in the materials for enlarging the store of dishes.
struct X10805Request : Request {
  static constexpr int TYPE_NUMBER = 0x10805;
  int agreedCrystals = -1;  // the most crystals that the player agrees to pay for missing materials; -1 = any
  X10805Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid for missing materials, and the materials used.
struct X10805Response : Response {
  static constexpr int TYPE_NUMBER = 0x10805;
  Ref<PomPrice> costPrice = make<PomPrice>();
  List<Ref<PomItem>> costItems;
};

// Hands in the materials for enlarging the warehouse.
struct X10806Request : Request {
  static constexpr int TYPE_NUMBER = 0x10806;
  int agreedCrystals = -1;  // the most crystals that the player agrees to pay for missing materials; -1 = any
  X10806Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid for missing materials, and the materials used.
struct X10806Response : Response {
  static constexpr int TYPE_NUMBER = 0x10806;
  Ref<PomPrice> costPrice = make<PomPrice>();
  List<Ref<PomItem>> costItems;
};

// Claims the items that a story gives to the player. `desc` and `items` are texts from its script.
struct X11401Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11401;
  std::string desc;
  std::string items;
  X11401Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the items that the story gives to the player.
struct X11401Response : Response {
  static constexpr int TYPE_NUMBER = 0x11401;
  static constexpr int ERROR_ITEMS = 101;
  static constexpr int ERROR_GET = 102;
  List<Ref<RewardBean>> rewards = nullptr;
  X11401Response() { msgType = TYPE_NUMBER; }
};

// Sets off fireworks with the message `content`.
struct X11404Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x11404;
  std::string content;
  X11404Request() { msgType = TYPE_NUMBER; }
};

struct X11404Response : Response {
  static constexpr int TYPE_NUMBER = 0x11404;
  X11404Response() { msgType = TYPE_NUMBER; }
};

// Adds the painting `collectId` to the player's collection. The player has found it in the restaurant.
struct X11405Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11405;
  int collectId = 0;
  X11405Request() { msgType = TYPE_NUMBER; }
};

// `isNewCollect` tells whether the painting is new in the collection.
struct X11405Response : Response {
  static constexpr int TYPE_NUMBER = 0x11405;
  static constexpr int ERROR_100 = 11405100;  // the player can't find more paintings today
  bool isNewCollect = false;
  List<Ref<RewardBean>> rewards;
  X11405Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward for a painting of the collection.
struct X11406Request : Request {
  static constexpr int TYPE_NUMBER = 0x11406;
  int collectId = 0;
  X11406Request() { msgType = TYPE_NUMBER; }
};

struct X11406Response : Response {
  static constexpr int TYPE_NUMBER = 0x11406;
  static constexpr int ERROR_100 = 11406100;  // the player doesn't have the painting
  static constexpr int ERROR_101 = 11406101;  // the reward was already claimed
  List<Ref<RewardBean>> rewards;
  X11406Response() { msgType = TYPE_NUMBER; }
};

struct ExchangeItemRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_EXCHANGE_ITEMS;
  int exchangeId = 0;
  ExchangeItemRequest() { msgType = TYPE_NUMBER; }
};

struct ExchangeItemResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_EXCHANGE_ITEMS;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int ERROR_NOT_FINISH = 11;
  static constexpr int ERROR_REWARDED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

}  // namespace game
