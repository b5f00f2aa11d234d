#include "model/booking/sales.h"

#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/tasks.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/records.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/game_data.h"
#include "model/rules/dispatch_rules.h"

namespace game {

void countDishSale(Player& player, int dishId, int portions, int coins) {
  player.reportAction({Monitor::guests, portions, dishId});
  player.reportAction({Monitor::dishesSold, portions, dishId});
  player.reportAction({Monitor::mealCoins, coins, dishId});
  player.record().addRevenue(Revenue::R_DISH, coins);
}

void countGoodsSold(Player& player, const PomItem& goods) {
  if (goods.type == Statics::TYPE_STORAGE_DISH) player.reportAction({Monitor::dishesSold, goods.sum, goods.id});
  if (goods.type == Statics::TYPE_DISH_MATERIAL) player.reportAction({Monitor::ingredientsSold, goods.sum, goods.id});
}

void countDelivery(Player& player, const PomTakeoutOrderBean& order, int staffId) {
  const int difficulty = Order::datas[order.order_template_id]->Difficult;
  player.reportAction({Monitor::deliveries});
  player.reportAction({Monitor::deliveriesOfDifficulty, 1, difficulty, staffId});
  if (difficulty > TakeOutRules::hardestOrder) return;
  for (int step = 0; step < difficulty; ++step)
    player.reportAction({Monitor::deliveriesFromDifficulty1[size_t(step)], 1, -1, staffId});
}

void countSoldLot(Player& player, const PomMarketItem& lot) {
  countGoodsSold(player, lot);
  player.reportAction({Monitor::lotsSold});
  player.reportAction({Monitor::coinsFromStall, int64_t(lot.marketPrice) * lot.sum});
}

}  // namespace game
