#include "model/booking/meals.h"

#include "defs/numbers/monitors.h"
#include "model/beans/records.h"
#include "model/player/game_data.h"

namespace game {

void bookDishSale(Player& player, int dishId, int portions, int coins) {
  player.reportAction({Monitor::guests, portions, dishId});
  player.reportAction({Monitor::dishesSold, portions, dishId});
  player.reportAction({Monitor::mealCoins, coins, dishId});
  player.record().addRevenue(Revenue::R_DISH, coins);
}

void bookCombo(Player& player, int helping, int coins) {
  player.reportAction({Monitor::combos});
  player.reportAction({Monitor::firstCombo + helping - 2});
  player.record().addRevenue(Revenue::R_DISH, coins);
}

}  // namespace game
