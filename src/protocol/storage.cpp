// How the sale of furniture counts for the player's revenue.
#include "protocol/storage.h"

#include "model/beans/records.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

void SellFurnitureRequest::countFor(Player& player, const Response& reply) const {
  player.record().addRevenue(Revenue::R_STORAGE, reply.as<SellFurnitureResponse>().sellPrice);
}

}  // namespace game
