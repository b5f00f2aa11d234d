// What sales count for if the goods are gone from the records by the time of the reply, so that the request itself
// can't count them (`Request::countFor`). Game and server call these functions with the goods.
#pragma once
#include "model/player/player.h"

namespace game {

struct PomItem;
struct PomMarketItem;
struct PomTakeoutOrderBean;

void countDishSale(Player& player, int dishId, int portions, int coins);  // to a guest, or a whole stack at once
void countGoodsSold(Player& player, const PomItem& goods);                // by take-out or at the stall

void countDelivery(Player& player, const PomTakeoutOrderBean& order, int staffId);  // `staffId`: -1 for a borrowed girl
void countSoldLot(Player& player, const PomMarketItem& lot);

}  // namespace game
