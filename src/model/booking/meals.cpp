#include "model/booking/meals.h"

#include "defs/numbers/monitors.h"
#include "model/beans/records.h"
#include "model/player/game_data.h"

namespace game {

void countDishSale(Player& player, int dishId, int portions, int coins) {
  player.reportAction({Monitor::guests, portions, dishId});
  player.reportAction({Monitor::dishesSold, portions, dishId});
  player.reportAction({Monitor::mealCoins, coins, dishId});
  player.record().addRevenue(Revenue::R_DISH, coins);
}

}  // namespace game
