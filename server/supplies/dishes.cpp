// Cooked dishes: moving them between cabinets and store, throwing them away, their price, and selling them.
#include "defs/rows/kitchen.h"
#include "defs/rules/supplies.h"
#include "defs/rules/trade.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"
#include "model/booking/sales.h"
#include "model/player/blocks/storage.h"
#include "model/rules/player_formulas.h"
#include "protocol/kitchen.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "server/service/service.h"

namespace game::server {

// A missing stack counts as 0 portions: asking for 0 of it passes, asking for 1 is refused with
// `why`. So after this check the stack may still be null if `count` is 0, and callers must not
// dereference it then. A negative count is refused first, since it would pass the second test.
static void needPortions(const Ref<PomItem>& stack, int count, const Reason& why, Here here = Here::current()) {
  need(count >= 0, Response::FAILED, here);
  need(count <= (stack ? stack->sum : 0), why, here);
}

// ---- moving. Moving none is no error

static Ref<StorageDish> partOf(Account& account, const StorageDish& stack, int count, int shining) {
  // The part is a new stack with a uid of its own and the rates of the old one. Callers may pass
  // any number as `shining`; it is cut to 0..count, so 5 shining for a part of 3 gives 3, and -1
  // gives 0.
  const auto part = make<StorageDish>(stack.id, account.nextUid(), -1, count, stack.baseRate, stack.cook,
                                      std::clamp(shining, 0, count), stack.comboRate, stack.doubleDish);
  // The stars aren't among the constructor's arguments, so without this line the part would not
  // take them over.
  part->star = stack.star;
  return part;
}

// Shining dishes leave the store last.
static void putInCabinets(Account& account, int dishId, int count, int codeWhenShort, int64_t cabinetUid = -1) {
  // The store and the cabinets hold separate stacks of the same dish. This one is the store's, and
  // may be null.
  const Ref<StorageDish> stack = account.storage().getStorageDish(dishId);
  needPortions(stack, count, codeWhenShort);
  // A portion that is being served has left the game's cabinets, but not the server's. This can be one for each table.
  const int room = capacityOfCabinets(account) + tablesOf(account) - account.storage().getShelfCapacity();
  // With more in the cabinets than they hold, `room` is negative, and without std::max even moving
  // 0 would be refused. For example, a capacity of 20, 4 tables and 22 portions leave room for 2,
  // but 25 portions give -1, which counts as 0.
  need(count <= std::max(room, 0), Response::ERROR_NO_CONTAINER_SPACE);
  // This must come before the stack is used: it may be null when nothing is moved.
  if (count == 0) return;
  // Shining dishes go only as far as the plain ones don't suffice. From 10 portions with 4
  // shining, moving 7 leaves 3, so 4 - 3 = 1 shining one goes along; moving 5 gives 4 - 5 = -1,
  // which partOf turns into 0. The part is made before the store is reduced, because the sum reads
  // the stack as it was.
  const auto moved = partOf(account, *stack, count, stack->shinningDishSum - (stack->sum - count));
  // Stays -1 when the request names no particular cabinet.
  moved->furnitureUid = cabinetUid;
  account.storage().subStorageDish(dishId, count, false);
  account.storage().addShelfDish(moved);
}

static void moveToCabinets(Account& account, X10903Request& request, X10903Response& reply) {
  putInCabinets(account, request.dishId, request.sum, X10903Response::ERROR_NOT_ENOUGH);
  reply.container = account.storage().container;
}

static void fillOneCabinet(Account& account, X10902Request& request, X10902Response& reply) {
  const int64_t uid = request.furnitureUid;
  StorageFurniture& cabinet = needPlaced(account, uid, Statics::TYPE_CONTAINER, X10902Response::ERROR_NOT_FOUND);
  // A cabinet is filled only while no stack carries its uid, so this never tops up one that
  // already has dishes.
  need(!anyWith(account.storage().container, [=](auto& stack) { return stack.furnitureUid == uid; }),
       X10902Response::ERROR_NOT_EMPTY_FURNITURE);
  // putInCabinets accepts 0 and does nothing, which would report success here for a cabinet left
  // empty.
  need(request.sum > 0);
  putInCabinets(account, request.dishId, request.sum, X10902Response::ERROR_NOT_ENOUGH, uid);
  reply.furniture = Ref<StorageFurniture>(&cabinet);
  reply.category = account.storage().dishCategories;
}

static void moveToStore(Account& account, X10904Request& request, X10904Response& reply) {
  GameDataStorageBlock& storage = account.storage();
  const Ref<StorageDish> stack = storage.getShelfDish(request.dishId);
  needPortions(stack, request.sum, X10903Response::ERROR_NOT_ENOUGH);
  need(request.sum <= roomFor(account, Statics::TYPE_STORAGE_DISH), Response::ERROR_NO_STORAGE_SPACE);
  // With a sum of 0 the stack may be null, so it is not touched.
  if (request.sum > 0) {
    // The whole number of shining dishes is passed, so they go back first: moving 3 out of 10 with
    // 4 shining takes 3 shining ones. This is the reverse of putInCabinets. The part is copied
    // before the shelf's stack is reduced.
    storage.addStorageDish(partOf(account, *stack, request.sum, stack->shinningDishSum));
    storage.subShelfDish(request.dishId, request.sum);
  }
  reply.category = storage.dishCategories;
}

// ---- throwing away

static void dropFromCabinets(Account& account, X10905Request& request, X10905Response&) {
  needPortions(account.storage().getShelfDish(request.dishId), request.sum, "橱柜里已经没有这么多甜品了。");
  account.storage().subShelfDish(request.dishId, request.sum);
}

static void clearCabinets(Account& account, X10901Request& request, X10901Response&) {
  // The cabinet in the request only has to be a placed one. What is emptied is the whole list of
  // dishes in cabinets.
  needPlaced(account, request.furnitureUid, Statics::TYPE_CONTAINER, X10901Response::ERROR_NOT_FOUND);
  account.storage().container.clear();
}

static void dropFromStore(Account& account, X10803Request& request, X10803Response& reply) {
  GameDataStorageBlock& storage = account.storage();
  // Refusing 0 here also means that needPortions below passes only if the stack exists.
  need(request.subSum > 0);
  if (request.itemType == X10803Request::ITEM_TYPE_DISH) {
    needPortions(storage.getStorageDish(request.itemId), request.subSum, X10803Response::ERROR_NOT_ENOUGH_DISH);
    storage.subStorageDish(request.itemId, request.subSum, false);
  } else {
    // Any type besides dishes and materials is refused.
    need(request.itemType == X10803Request::ITEM_TYPE_MATERIAL);
    needPortions(storage.getMaterial(request.itemId), request.subSum, X10803Response::ERROR_NOT_ENOUGH_MATERIAL);
    storage.subStorageMaterial(request.itemId, request.subSum);
  }
  reply.storageBlock = account.data->storageBlock;
}

static void dropStoredStack(Account& account, RemoveStorageDishRequest& request, RemoveStorageDishResponse&) {
  // need refuses when there is no stack, so `sum` is read from an existing one.
  const int all = need(account.storage().getStorageDish(request.dishId), "仓库里已经没有这道甜品了。").sum;
  account.storage().subStorageDish(request.dishId, all, false);
}

// ---- selling and buying

static void setDishPrice(Account& account, X10910Request& request, X10910Response&) {
  using namespace Supplies;
  // The price arrives as a fraction of the usual one, so the limits are turned into such fractions
  // for the comparison. Both ends are allowed.
  need(request.percent >= float(kLowestPrice) / kUsualPrice && request.percent <= float(kHighestPrice) / kUsualPrice);
  // The fraction is rebuilt from tenthsOf instead of being stored as it came, so the price goes by
  // steps of 1 / kUsualPrice.
  account.data->dishPricePercent = float(tenthsOf(request.percent)) / kUsualPrice;
}

// Sales name stacks by uid, not by dish, so the categories are searched in turn. Null if none has
// it.
static Ref<StorageDish> storedStack(const Account& account, int64_t uid) {
  for (const auto& category : account.storage().dishCategories)
    if (const auto stack = firstRow(category->items, [=](auto& one) { return one.uid == uid; })) return stack;
  return nullptr;
}

// Sells at the market's usual price. Guests would pay more for a dish with stars, but the player may have bought it
// cheaply on the market.
static void sellAtOnce(Account& account, ImmediatelySellStorageDishRequest& request,
                       ImmediatelySellStorageDishResponse& reply) {
  // Each stack leaves the store before the next uid is looked up, so a uid that is listed twice
  // can't sell the same portions again.
  for (const int64_t uid : request.dishUids) {
    const Ref<StorageDish> stack = storedStack(account, uid);
    // Kept as a number of its own, because the stack is reduced below while the sale is still to
    // be counted.
    const int portions = need(stack, "仓库里已经没有这道甜品了。").sum;
    // For example, 12 portions at a base price of 30 bring 360. The price set in setDishPrice
    // plays no part.
    const int takings = portions * Trade::basePrice(Statics::TYPE_STORAGE_DISH, stack->id);
    // Worked out while the stack still has its portions.
    reply.sellCost += FormulaHandle::getImmediatelySellStorageDishesCost(stack);
    reply.sellPrice += takings;
    account.storage().subStorageDish(stack->id, portions, false);
    countDishSale(account, stack->id, portions, takings);
  }
  // The fee and the takings of all stacks are added up first and settled here together, the fee in
  // crystals and the takings in coins.
  pay(account, crystals(reply.sellCost));
  grant(account, coins(reply.sellPrice));
}

// If a recipe can be bought, its price is in `UnlockId`.
static void buyRecipe(Account& account, X11103Request& request, X11103Response& reply) {
  const MenuDefBean& dish = needRow(MenuDef::datas, request.menuId);
  const bool forCoins = dish.UnlockType == MenuDef::UNLOCK_TYPE_BuyBYCoins;
  // For other ways of unlocking, `UnlockId` can't be taken as a price, so just these two types are
  // let through, and a price of 0 or less is refused.
  need((forCoins || dish.UnlockType == MenuDef::UNLOCK_TYPE_BuyBYCrystal) && dish.UnlockId > 0, Response::FAILED);
  Menu& menu = need(account.data->getMenu(dish.Id));
  // Checked before paying, so that a recipe isn't paid for twice.
  need(!menu.unlocked, "这道甜品已经解锁了。");
  reply.price = payPrice(account, forCoins ? Statics::TYPE_COINS : Statics::TYPE_CRYSTALS, dish.UnlockId);
  menu.unlock();
}

// Handlers take effect by being listed here; nothing else in the file calls them.
static const Answers stockOfDishes = {
    serve(moveToCabinets), serve(fillOneCabinet),  serve(moveToStore),  serve(dropFromCabinets), serve(clearCabinets),
    serve(dropFromStore),  serve(dropStoredStack), serve(setDishPrice), serve(sellAtOnce),       serve(buyRecipe),
};

}  // namespace game::server
