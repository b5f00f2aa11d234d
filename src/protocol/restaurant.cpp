// What events in the restaurant earn, and how they count for the player's goals and revenue.
#include "protocol/restaurant.h"

#include "defs/numbers/monitors.h"
#include "defs/numbers/outcomes.h"
#include "model/beans/records.h"
#include "model/booking/sales.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

// Returns a table of earnings, indexed by the code of the event. `amounts` are for the codes from `first` on; the
// others earn nothing.
static Array<int> earnings(int length, int first, std::initializer_list<int> amounts) {
  Array<int> table(length);
  for (int amount : amounts) table[first++] = amount;
  return table;
}

const Array<int> UpdateUserDataRequest::partyPt = {1, 2, 2, 10, 2, 4, 8, 16, 32, 3};
const Array<int> UpdateUserDataRequest::friendPt = earnings(30, R_FRIEND_CLICK, {1, 1});
const Array<int> UpdateUserDataRequest::coinsPt = earnings(49, R_COINS_CLICK, {1, 1, 10, 20, 100, 500, 5, 1, 0});
const Array<int> UpdateUserDataRequest::gpPt = earnings(50, R_GP_RATE, {1, 1, -1});
const Array<int> UpdateUserDataRequest::expPt = earnings(50, R_EXP_EATING, {1, 1, 1, 1, 0, 0, 0, 0, 0, 20'000});

// ---- meals

static void countCombo(Player& player, int helping, int coins) {
  player.reportAction({Monitor::combos});
  player.reportAction({Monitor::firstCombo + helping - 2});
  player.record().addRevenue(Revenue::R_DISH, coins);
}

void X11501Request::countFor(Player& player, const Response& reply) const {
  const auto& outcome = reply.as<X11501Response>();
  if (type == NetSender::mealEaten) countDishSale(player, dishId, 1, outcome.coins);
  if (type == NetSender::comboServed) countCombo(player, combo, outcome.coins);
}

// ---- the rest

void ResetFeverRequest::countFor(Player& player, const Response&) const { player.reportAction({Monitor::parties}); }

// The game reports the sales made during the player's absence. Goals only count their coins: the guests themselves only
// count while the player is in the restaurant.
void X10109Request::countFor(Player& player, const Response& reply) const {
  const int coins = reply.as<X10109Response>().coins;
  if (coins > 0) player.reportAction({Monitor::mealCoins, coins});
}

}  // namespace game
