// How take-out orders count for the player's goals. Deliveries are counted when they end, in model/booking/sales.h.
#include "protocol/takeout.h"

#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "model/booking/sales.h"
#include "model/girls/user_staff.h"

namespace game {

void X10506Request::countFor(Player& player, const Response&) const { player.reportAction({Monitor::ordersCancelled}); }

void X10514Request::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::ordersHelpedWith});
}

// The goods and the girl come from the reply, because the request has only ids and its `staffId`
// is the girl's uid, not her `id`. The reply must hold the order, and also the girl if the order
// has a dish.
void X10520Request::countFor(Player& player, const Response& reply) const {
  const auto& sent = reply.as<X10520Response>();
  for (const auto& item : sent.takeoutOrders->items) {
    // Goods of each type count as sold. Dishes are also reported with the girl and vehicle, once
    // per entry: a `sum` of 5 gives one report with amount 5.
    countGoodsSold(player, *item);
    if (item->type == Statics::TYPE_STORAGE_DISH)
      player.reportAction({.monitorType = Monitor::dishesDeliveredBy,
                           .amount = item->sum,
                           .id = item->id,
                           .staffId = sent.staff->id,
                           .vehicle = rideId});
  }
}

}  // namespace game
