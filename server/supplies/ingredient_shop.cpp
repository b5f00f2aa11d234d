// The ingredient shop has a slot for each ingredient. The amount that a slot sells at once and the pause after it both
// grow with the shop's level.
#include "defs/numbers/pellix_static.h"
#include "defs/rows/shops.h"
#include "defs/rules/formulas.h"
#include "defs/rules/supplies.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/lists.h"
#include "model/player/blocks/material_shop.h"
#include "protocol/ingredients.h"
#include "server/supplies/upgrades.h"

namespace game::server {

static GameDataMatshopBlock& shopOf(Account& account) { return *account.data->getMatshopBlock(); }

// Also updates the slots if the table has changed. What is sold out stays so.
static void stockShop(Account& account) {
  GameDataMatshopBlock& shop = shopOf(account);
  // The new slots are built beside the old ones, which are still needed for their pauses. As the
  // slots are new objects, a slot fetched before this call no longer belongs to the shop
  // afterwards.
  List<Ref<PomMatshopItemBean>> slots;
  for (const auto& row : MainIngreShopDef::datas) {
    const auto slot = make<PomMatshopItemBean>();
    slot->itemId = row->ID;
    // A slot opens as soon as the shop's level equals UnlockLv.
    slot->isLock = shop.shopLevel < row->UnlockLv;
    // Level 1 gives the plain Number. With Number 10 and Increase 5, a shop of level 3 sells 10 +
    // 5 * 2 = 20 at once.
    slot->num = row->Number + row->Increase * (shop.shopLevel - 1);
    slot->currencyType = row->CurrencyType1;
    // The price of the whole lot, without the VIP's discount: 20 pieces at 2 each make 40.
    slot->price = slot->num * row->Price1;
    // Without this, an upgrade or a new login would end the pause of what is sold out.
    if (const auto before = shop.getMatShopItem_ById(row->ID)) slot->cooldownTime = before->cooldownTime;
    slots.add(slot);
  }
  shop.items = slots;
}

static void showShop(Account& account, X10601Request&, X10601Response& reply) {
  reply.shopLevel = shopOf(account).shopLevel;
  reply.matshopItems = shopOf(account).items;
}

// ---- buying

static PomMatshopItemBean& needOpenSlot(Account& account, int itemId) {
  // The slot is returned by reference, so what the callers change in it is changed in the player's
  // shop.
  PomMatshopItemBean& slot = need(shopOf(account).getMatShopItem_ById(itemId));
  need(!slot.isLock, X10602Response::ERROR_ITEM_ISLOCK);
  return slot;
}

// A pause that ends at this very moment is over. restockIngredient relies on that when it sets the
// end to now.
static bool isOnSale(const PomMatshopItemBean& slot) { return !slot.isLock && slot.cooldownTime <= Clock::now(); }

static int priceOfLot(const Account& account, const PomMatshopItemBean& slot) {
  // Worked out at each sale rather than stored in the slot, so a new VIP level counts at once
  // without restocking the shop.
  return Supplies::priceForVip(slot.price, account.data->getVipLevel());
}

static void markSoldOut(Account& account, PomMatshopItemBean& slot) {
  // Slots are made from this same table in stockShop, which also runs when an account is loaded,
  // so the row is there.
  const MainIngreShopBean& row = *MainIngreShopDef::datas[slot.itemId];
  // With Time 30 and increaseTime 10, level 3 gives a pause of 30 + 10 * 2 = 50 minutes. It is
  // fixed at the sale: a later upgrade leaves it as it is, since stockShop copies the end.
  slot.cooldownTime = Clock::now() + (row.Time + row.increaseTime * (shopOf(account).shopLevel - 1)) * kMinute;
}

// Returns the price that was paid.
static int sellLot(Account& account, PomMatshopItemBean& slot) {
  const int price = payPrice(account, slot.currencyType, priceOfLot(account, slot))->price;
  // buyIngredient doesn't check for room itself and depends on this refusal. buyAllIngredients
  // asks shortageFor beforehand, so that it can stop and keep what it has bought.
  grant(account, Item{Statics::TYPE_DISH_MATERIAL, slot.itemId, slot.num}, IfFull::refuse);
  markSoldOut(account, slot);
  return price;
}

static constexpr const char* kLotsHaveChanged = "食材店刚刚升级了，每份的量和价钱也变了，再看看吧。";

static void buyIngredient(Account& account, X10602Request& request, X10602Response& reply) {
  PomMatshopItemBean& slot = needOpenSlot(account, request.itemId);
  need(isOnSale(slot), X10602Response::ERROR_COOLDOWN_NOT_OVER);
  // The lot and its price depend on the shop's level, so the level that the player saw is compared
  // with the present one.
  needAsRead(request.agreedLevel, shopOf(account).shopLevel, kLotsHaveChanged);
  reply.currencyType = slot.currencyType;
  reply.price = sellLot(account, slot);
  reply.matshopItems = shopOf(account).items;
  reply.storageBlock = account.data->storageBlock;
}

static Supplies::Shortage shortageFor(Account& account, const PomMatshopItemBean& slot) {
  // Uses the same price as sellLot, with the VIP's discount. Coins are checked first, so a player
  // short of both is told about coins. It fits slots sold for coins only, and buyAllIngredients
  // skips the others beforehand.
  if (held(account, Statics::TYPE_COINS) < priceOfLot(account, slot)) return Supplies::ofCoins;
  return roomFor(account, Statics::TYPE_DISH_MATERIAL) < slot.num ? Supplies::ofRoom : Supplies::nothing;
}

// Buys in the shop's order, as long as there are coins and room. Ingredients that cost anything but coins are left out.
static void buyAllIngredients(Account& account, X10605Request& request, X10605Response& reply) {
  needAsRead(request.agreedLevel, shopOf(account).shopLevel, kLotsHaveChanged);
  reply.currencyType = Statics::TYPE_COINS;
  for (const auto& slot : shopOf(account).items) {
    // Leaves out slots that came back on sale after the player saw the total. With agreedAt 1000,
    // a slot whose pause ended at 1005 is skipped even though it can be bought by now. -1 sets no
    // such limit.
    const bool wasInPrice = request.agreedAt == -1 || slot->cooldownTime <= request.agreedAt;
    if (!wasInPrice || !isOnSale(*slot) || slot->currencyType != reply.currencyType) continue;
    reply.type = shortageFor(account, *slot);
    // The first lot that can't be bought ends the round, even if a cheaper or smaller one comes
    // later. `reply.type` then keeps the reason; after a full round it doesn't name a shortage.
    if (reply.type != Supplies::nothing) break;
    reply.price += sellLot(account, *slot);
    reply.buyList.add(slot);
  }
  reply.matshopItems = shopOf(account).items;
  reply.storageBlock = account.data->storageBlock;
}

static void restockIngredient(Account& account, X10604Request& request, X10604Response& reply) {
  PomMatshopItemBean& slot = needOpenSlot(account, request.itemId);
  // A slot on sale has no pause left to buy off, and the price below is worked out from the time
  // that remains.
  need(!isOnSale(slot), X10604Response::ERROR_COOLDOWN_IS_OVER);
  reply.currencyType = Statics::TYPE_CRYSTALS;
  reply.price = FormulaHandle::get_NeedCrystal_ImMaterialBuy(slot.cooldownTime - Clock::now());
  payPrice(account, reply.currencyType, reply.price);
  slot.cooldownTime = Clock::now();
  reply.matshopItems = shopOf(account).items;
}

// ---- the next level

static void handInForShop(Account& account, X10606Request& request, X10606Response& reply) {
  GameDataMatshopBlock& shop = shopOf(account);
  // The row of the present level describes the step to the next one, so the last level has no row
  // and is refused.
  const auto& step = needRow(MainIngreCommodityDef::datas, shop.shopLevel, Response::ERROR_OUT_OF_LIMIT);
  // levelUpRoundUp remembers that the materials are in; upgradeShop reads and clears it.
  reply.costPrice = handIn(account, step.rewards, shop.levelUpRoundUp, reply.costItems, request.agreedCrystals);
}

static void upgradeShop(Account& account, X10603Request&, X10603Response& reply) {
  GameDataMatshopBlock& shop = shopOf(account);
  const auto& step = needRow(MainIngreCommodityDef::datas, shop.shopLevel, X10603Response::ERROR_NO_NEXT_LEVEL);
  need(account.level() >= step.UnlockLv, X10603Response::ERROR_LOW_LEVEL);
  reply.currencyType = Statics::TYPE_COINS;
  reply.price = payPrice(account, reply.currencyType, step.Gold)->price;
  // Takes the materials now unless handInForShop has already done so.
  useUpMaterials(account, step.rewards, shop.levelUpRoundUp);
  reply.shopLevel = ++shop.shopLevel;
  // Must follow the new level, which decides the lots, prices and locks. The reply's items are
  // read after it, because it replaces the list.
  stockShop(account);
  reply.matshopItems = shop.items;
}

// ---- prepared players: the largest shop for their level. `settled` has one step left, and waits for eggs

static void prepareShop(Account& account) {
  constexpr int eggs = 1;
  // Ordinary players keep the shop that they have.
  if (account.role() == Role::ordinary) return;
  const bool isSettled = account.role() == Role::settled;
  const int reached =
      countWith(MainIngreCommodityDef::datas, [&](auto& step) { return step.UnlockLv <= account.level(); });
  // If two steps are within the player's level, the shop gets level 2, or level 1 for a settled
  // player. std::max keeps it from falling below 1, where lots would shrink below the table's
  // Number.
  shopOf(account).shopLevel = std::max(reached - int(isSettled), 1);
  stockShop(account);
  // Comes after stockShop, so that the pause goes into the new slot and is as long as the new
  // level makes it.
  if (isSettled) markSoldOut(account, needOpenSlot(account, eggs));
}

static const Answers ingredientShop = {
    when(Moment::loaded, stockShop), serve(showShop),      serve(buyIngredient), serve(buyAllIngredients),
    serve(restockIngredient),        serve(handInForShop), serve(upgradeShop),   prepare("ingredients", prepareShop),
};

}  // namespace game::server
