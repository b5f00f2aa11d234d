#include "model/booking/money.h"

#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "model/player/player.h"

namespace game {

void countMoney(Player& player, int type, int64_t amount) {
  const int64_t spent = -amount;
  if (type == Statics::TYPE_COINS) player.reportAction({Monitor::coinsGained, amount});
  if (type == Statics::TYPE_COINS && spent > 0) player.reportAction({Monitor::coinsSpent, spent});
  if (type == Statics::TYPE_CRYSTALS && spent > 0) {
    player.reportAction({Monitor::crystalPayments});
    player.reportTotal({Monitor::crystalsInOnePayment, spent});
  }
  if (type == Statics::TYPE_FRIENDSHIP && amount > 0) player.reportAction({Monitor::friendshipGained, amount});
  if (type == Statics::TYPE_POPULARITY) player.reportAction({Monitor::popularity, amount});
}

}  // namespace game
