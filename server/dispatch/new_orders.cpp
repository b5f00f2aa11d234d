// Makes take-out orders. An order is a row of the table, filled with goods that the player can get.
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/tasks.h"
#include "model/player/blocks/takeout.h"
#include "model/rules/dispatch_rules.h"
#include "server/dispatch/errands.h"
#include "server/dispatch/orders.h"

namespace game::server {

static int levelsPastOpening(const Account& account) {
  return std::max(account.level() - PellixStatic::LOCK_LV_ORDER, 0);
}

// Chooses a row that isn't in the player's list yet, and for which at least one of the player's girls is fast enough.
static Ref<OrderBean> chooseOrderRow(const Account& account) {
  constexpr int levelsADifficulty = 3;
  int fastest = 0;
  for (const auto& girl : account.data->staffList) fastest = std::max(fastest, girl->getSpeed(true));
  const auto& orders = takeOutOf(account).orders;
  const auto suitable = rowsWith(Order::datas, [&](auto& row) {
    return row.Difficult <= 1 + levelsPastOpening(account) / levelsADifficulty && row.UnlockService <= fastest &&
           (row.Default || !orders.empty()) &&
           !firstRow(orders, [&](auto& order) { return order.order_template_id == row.Id; });
  });
  return suitable.empty() ? Order::datas.first() : randomRow(suitable);
}

// ---- the goods

static Items dishesKnownBy(const Account& account, int foodType = -1) {
  Items dishes;
  for (const auto& dish : account.data->menuList) {
    const bool isKnown = dish->star > 0 || Menu::isDishUnlockLv(dish->id, account.level());
    const bool isOfType = foodType == -1 || MenuDef::datas[dish->id]->FoodType == foodType;
    if (isKnown && isOfType) dishes.push_back({Statics::TYPE_STORAGE_DISH, dish->id});
  }
  return dishes;
}

static Items ingredientsUpTo(int quality) {
  Items ingredients;
  for (const int id : idsOf(Statics::TYPE_DISH_MATERIAL))
    if (RewardBean::getItemQuality(Statics::TYPE_DISH_MATERIAL, id) <= quality)
      ingredients.push_back({Statics::TYPE_DISH_MATERIAL, id});
  return ingredients;
}

// Adds an item that isn't in the order yet, because the game compares each item with the whole stock. If the player
// can't cook any dish of the wanted kind, another dish takes its place.
static void addOrderItem(Account& account, PomTakeoutOrderBean& order, int foodType, int count) {
  constexpr int anIngredient = 0;
  const Items wanted = foodType == anIngredient ? ingredientsUpTo(Order::datas[order.order_template_id]->Difficult)
                                                : dishesKnownBy(account, foodType);
  for (Items choice : {wanted, dishesKnownBy(account)}) {
    std::erase_if(choice, [&](const Item& goods) {
      return bool(firstRow(order.items, [&](auto& item) { return item.type == goods.type && item.id == goods.id; }));
    });
    if (choice.empty()) continue;
    const Item& goods = choice[size_t(Random::range(0, int(choice.size())))];
    const auto item = make<PomTakeoutOrderItemBean>();
    item->bean_id = account.nextUid();
    item->type = goods.type;
    item->id = item->templateId = goods.id;
    item->sum = count;
    return order.items.add(item);
  }
}

// ---- the payment

static RewardList rewardsOfOrder(const PomTakeoutOrderBean& order) {
  int worth = 0;
  for (const auto& item : order.items) worth += item->sum * TakeOutRules::priceOfOne(item->type, item->id);
  const auto share = [=](const char* key) { return std::max(toInt(float(worth) * GlobalDef::getValueF(key)), 1); };
  RewardList rewards = {rewardOf(coins(share("SERVER_ORDER_COINS_VALUE"))),
                        rewardOf(experience(share("SERVER_ORDER_EXP_VALUE")))};

  constexpr int twoSurprisesFrom = 4;
  const OrderBean& row = *Order::datas[order.order_template_id];
  if (!row.RandomReward) return rewards;
  RewardList surprises = RewardBean::decodeList(
      GlobalDef::getValueString("SERVER_ORDER_SURPRISES" + std::to_string(row.Difficult) + "_VALUE"));
  const int count = row.Difficult >= twoSurprisesFrom ? 2 : 1;
  for (int i = 0; i < count; ++i) {
    rewards.add(randomRow(surprises));
    surprises.remove(rewards.last());
  }
  return rewards;
}

Ref<PomTakeoutOrderBean> newOrder(Account& account) {
  const Ref<OrderBean> row = chooseOrderRow(account);
  const auto order = make<PomTakeoutOrderBean>();
  order->bean_id = account.nextUid();
  order->user_id = account.id;
  order->order_template_id = row->Id;
  order->staff = make<UserStaff>();  // never null, because a saved null is read back as a blank record
  order->staff->id = UserStaff::NO_DESIGN;
  if (const auto ride = takeOutOf(account).getNewestRide()) order->vehicle_uid = ride->template_id;
  const List<int> kinds = wholeNumbers(row->FoodType);
  const List<int> counts = wholeNumbers(row->FoodNumber);
  for (int i = 0; i < kinds.size(); ++i) addOrderItem(account, *order, kinds[i], counts[i]);
  order->rewards = rewardsOfOrder(*order);
  return order;
}

void fillOrderList(Account& account) {
  constexpr int atFirst = 3, levelsAnOrder = 3;
  if (account.level() < PellixStatic::LOCK_LV_ORDER && !account.isOfTheTown()) return;
  const int wanted = std::min(atFirst + levelsPastOpening(account) / levelsAnOrder, Statics::TAKEOUT_ORDER_MAX_SUM);
  while (takeOutOf(account).orders.size() < wanted) takeOutOf(account).orders.add(newOrder(account));
}

}  // namespace game::server
