// What the requests of the stores earn and count for.
#include "protocol/storage.h"

#include "defs/numbers/monitors.h"
#include "model/beans/records.h"
#include "model/player/blocks/storage.h"
#include "model/player/game_data.h"
#include "model/player/player.h"
#include "model/rules/furniture_actions.h"

namespace game {

// ---- furniture

// What was moved is counted by `FurnitureActions::countArranged`.
void UpdateFurnituresRequest::countFor(Player& player, const Response&) const {
  player.reportTotal({Monitor::popularityLimit, player.record().getGpLimit()});
  for (const FurnitureActions::Total& total : FurnitureActions::totals)
    player.reportTotal({total.monitor, total.of(player.record())});
}

void SellFurnitureRequest::countFor(Player& player, const Response& reply) const {
  player.record().addRevenue(Revenue::R_STORAGE, reply.as<SellFurnitureResponse>().sellPrice);
}

// ---- dishes

void X10801Request::countFor(Player& player, const Response&) const {
  player.reportTotal({Monitor::dishStoreSteps, player.record().storageBlock->addStorageLengthTimes});
}

}  // namespace game
