// What the requests of the market count for. Lots that were sold, and orders, are in model/booking/sales.h.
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

}  // namespace game
