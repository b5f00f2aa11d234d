// The shop of ingredients.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/player/blocks/storage.h"
#include "protocol/message.h"

namespace game {

struct PomMatshopItemBean;

// Asks for the material shop.
struct X10601Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10601;
  X10601Request() { msgType = TYPE_NUMBER; }
};

// The shop level and its item slots.
struct X10601Response : Response {
  static constexpr int TYPE_NUMBER = 0x10601;
  int shopLevel = 0;
  List<Ref<PomMatshopItemBean>> matshopItems;
  X10601Response() { msgType = TYPE_NUMBER; }
};

// Buys the material in the slot of item `itemId`.
struct X10602Request : Request {
  static constexpr int TYPE_NUMBER = 0x10602;
  int itemId = 0;
  int agreedLevel = -1;  // level of the shop whose amounts the player saw; -1 = any
  X10602Request() { msgType = TYPE_NUMBER; }
};

// The slots and the storage afterwards, and the cost.
struct X10602Response : Response {
  static constexpr int TYPE_NUMBER = 0x10602;
  static constexpr int ERROR_COOLDOWN_NOT_OVER = 100;  // the slot is cooling down
  static constexpr int ERROR_ITEM_ISLOCK = 101;        // the slot is locked
  List<Ref<PomMatshopItemBean>> matshopItems;
  Ref<GameDataStorageBlock> storageBlock;
  int currencyType = 0;
  int price = 0;
  X10602Response() { msgType = TYPE_NUMBER; }
};

// Raises the material shop's level.
struct X10603Request : Request {
  static constexpr int TYPE_NUMBER = 0x10603;
  X10603Request() { msgType = TYPE_NUMBER; }
};

// The new level, the slots and the cost.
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

// Restocks the slot of item `itemId` before its cooldown is over.
struct X10604Request : Request {
  static constexpr int TYPE_NUMBER = 0x10604;
  int itemId = 0;
  X10604Request() { msgType = TYPE_NUMBER; }
};

// The slots afterwards and the cost.
struct X10604Response : Response {
  static constexpr int TYPE_NUMBER = 0x10604;
  static constexpr int ERROR_COOLDOWN_IS_OVER = 100;
  static constexpr int ERROR_ITEM_ISLOCK = 101;  // the slot is locked
  List<Ref<PomMatshopItemBean>> matshopItems;
  int currencyType = 0;
  int price = 0;
  X10604Response() { msgType = TYPE_NUMBER; }
};

// Buys every slot that can be bought.
struct X10605Request : Request {
  static constexpr int TYPE_NUMBER = 0x10605;
  int agreedLevel = -1;  // as in `X10602Request`
  // When the player saw the price. Slots restocked since aren't in it, so they aren't bought. -1 = now.
  int64_t agreedAt = -1;
  X10605Request() { msgType = TYPE_NUMBER; }
};

// The slots afterwards, an outcome kind (`type`, 1 or 2, each reported to the player), the storage, the slots bought
// (`buyList`) and the cost.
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

// Gathers the materials that the next shop upgrade needs.
struct X10606Request : Request {
  static constexpr int TYPE_NUMBER = 0x10606;
  int agreedCrystals = -1;  // as in `X10805Request`
  X10606Request() { msgType = TYPE_NUMBER; }
};

// The price paid and the items spent.
struct X10606Response : Response {
  static constexpr int TYPE_NUMBER = 0x10606;
  Ref<PomPrice> costPrice = make<PomPrice>();
  List<Ref<PomItem>> costItems;
};

}  // namespace game
