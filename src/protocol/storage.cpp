// What the requests of the stores count for.
#include "protocol/storage.h"

#include "defs/numbers/monitors.h"
#include "model/player/blocks/storage.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

void X10801Request::countFor(Player& player, const Response&) const {
  player.reportTotal({Monitor::dishStoreSteps, player.record().storageBlock->addStorageLengthTimes});
}

}  // namespace game
