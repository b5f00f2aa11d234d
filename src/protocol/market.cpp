// How the requests of the market count for the player's goals. Goods that others buy from the player are counted in
// model/booking/sales.h.
#include "protocol/market.h"

#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "model/player/player.h"

namespace game {

void X11001Request::countFor(Player& player, const Response&) const { player.reportAction({Monitor::lotsListed}); }

void X11006Request::countFor(Player& player, const Response& reply) const {
  const auto& bought = reply.as<X11006Response>();
  if (bought.currencyType == Statics::TYPE_COINS) player.reportAction({Monitor::coinsSpentAtStalls, bought.price});
  player.reportAction({Monitor::lotsBought});
}

// Counts each order that has brought goods as one purchase. Coins among the rewards are no purchase: the order hasn't
// spent them.
static void countOrders(Player& player, const List<Ref<RewardBean>>& brought) {
  for (const auto& reward : brought)
    if (reward->type != Statics::TYPE_COINS) player.reportAction({Monitor::lotsBought});
}

void X11012Request::countFor(Player& player, const Response& reply) const {
  countOrders(player, reply.as<X11012Response>().rewards);
}

void X11013Request::countFor(Player& player, const Response& reply) const {
  countOrders(player, reply.as<X11013Response>().rewards);
}

}  // namespace game
