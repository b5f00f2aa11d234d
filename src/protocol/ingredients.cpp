// How purchases in the ingredient shop count for the player's goals.
#include "protocol/ingredients.h"

#include "defs/numbers/monitors.h"
#include "model/beans/belongings/shops.h"
#include "model/player/blocks/material_shop.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

static void countPurchase(Player& player, const PomMatshopItemBean& lot) {
  player.reportAction({Monitor::ingredientsBought, lot.num, lot.itemId});
}

void X10602Request::countFor(Player& player, const Response&) const {
  countPurchase(player, *player.record().getMatshopBlock()->getMatShopItem_ById(itemId));
}

void X10605Request::countFor(Player& player, const Response& reply) const {
  for (const auto& lot : reply.as<X10605Response>().buyList) countPurchase(player, *lot);
}

}  // namespace game
