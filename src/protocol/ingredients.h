// The shop of ingredients.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/player/blocks/storage.h"
#include "protocol/message.h"

namespace game {

struct PomMatshopItemBean;

// Asks for the goods of the ingredient shop.
struct X10601Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10601;
  X10601Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the level of the ingredient shop, and its goods.
struct X10601Response : Response {
  static constexpr int TYPE_NUMBER = 0x10601;
  int shopLevel = 0;
  List<Ref<PomMatshopItemBean>> matshopItems;
  X10601Response() { msgType = TYPE_NUMBER; }
};

// Buys the whole stock of the ingredient `itemId`.
struct X10602Request : Request {
  static constexpr int TYPE_NUMBER = 0x10602;
  int itemId = 0;
  int agreedLevel = -1;  // the shop's level when the player saw the price, which decides the amounts; -1 = any
  X10602Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the shop's goods and the player's stores after the purchase, and the price paid.
struct X10602Response : Response {
  static constexpr int TYPE_NUMBER = 0x10602;
  static constexpr int ERROR_COOLDOWN_NOT_OVER = 100;  // the ingredient is sold out until the shop restocks it
  static constexpr int ERROR_ITEM_ISLOCK = 101;        // the ingredient is not unlocked yet
  List<Ref<PomMatshopItemBean>> matshopItems;
  Ref<GameDataStorageBlock> storageBlock;
  int currencyType = 0;
  int price = 0;
  X10602Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of the ingredient shop.
struct X10603Request : Request {
  static constexpr int TYPE_NUMBER = 0x10603;
  X10603Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new level of the ingredient shop, its goods, and the price paid.
struct X10603Response : Response {
  static constexpr int TYPE_NUMBER = 0x10603;
  static constexpr int ERROR_LOW_LEVEL = 100;
  static constexpr int ERROR_NO_NEXT_LEVEL = 101;  // the shop is at its highest level
  int shopLevel = 0;
  List<Ref<PomMatshopItemBean>> matshopItems;
  int currencyType = 0;
  int price = 0;
  X10603Response() { msgType = TYPE_NUMBER; }
};

// Restocks the ingredient `itemId` before its time, for a price.
struct X10604Request : Request {
  static constexpr int TYPE_NUMBER = 0x10604;
  int itemId = 0;
  X10604Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the shop's goods after restocking, and the price paid.
struct X10604Response : Response {
  static constexpr int TYPE_NUMBER = 0x10604;
  static constexpr int ERROR_COOLDOWN_IS_OVER = 100;
  static constexpr int ERROR_ITEM_ISLOCK = 101;  // the ingredient is not unlocked yet
  List<Ref<PomMatshopItemBean>> matshopItems;
  int currencyType = 0;
  int price = 0;
  X10604Response() { msgType = TYPE_NUMBER; }
};

// Buys all ingredients that the shop has in stock.
struct X10605Request : Request {
  static constexpr int TYPE_NUMBER = 0x10605;
  int agreedLevel = -1;  // the shop's level when the player saw the price, which decides the amounts; -1 = any
  // When the player saw the price; -1 = now. Ingredients that were restocked later aren't part of this price, so they
  // aren't bought.
  int64_t agreedAt = -1;
  X10605Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the shop's goods and the player's stores after the purchase, the goods bought (`buyList`) and the
// price paid. If the purchase has stopped early, `type` is the reason, a `Supplies::Shortage`.
struct X10605Response : Response {
  static constexpr int TYPE_NUMBER = 0x10605;
  List<Ref<PomMatshopItemBean>> matshopItems;
  int type = 0;
  Ref<GameDataStorageBlock> storageBlock = make<GameDataStorageBlock>();
  List<Ref<PomMatshopItemBean>> buyList;
  int currencyType = 0;
  int price = 0;
  X10605Response() { msgType = TYPE_NUMBER; }
};

// Hands in the materials for the next level of the ingredient shop.
struct X10606Request : Request {
  static constexpr int TYPE_NUMBER = 0x10606;
  int agreedCrystals = -1;  // the most crystals that the player agrees to pay for missing materials; -1 = any
  X10606Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid for missing materials, and the materials used.
struct X10606Response : Response {
  static constexpr int TYPE_NUMBER = 0x10606;
  Ref<PomPrice> costPrice = make<PomPrice>();
  List<Ref<PomItem>> costItems;
};

}  // namespace game
