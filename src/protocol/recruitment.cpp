// How draws of girls count for the player's goals.
#include "protocol/recruitment.h"

#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/shops.h"
#include "model/player/player.h"
#include "model/rules/draw_kind.h"

namespace game {

// Counts a draw that the player has paid for. Draws with tickets don't count, except from pools for coins. Neither do
// ten draws at once from the pool of the second event.
static void countPaidDraw(Player& player, DrawKind kind, bool byTicket) {
  if (kind.type == DrawKind::EVENT2_10 || (byTicket && !kind.costsCoins())) return;
  player.reportAction({kind.costsCoins() ? Monitor::drawsForCoins : Monitor::drawsForCrystals, kind.draws()});
  if (kind.isTen()) player.reportAction({kind.costsCoins() ? Monitor::tenDrawsForCoins : Monitor::tenDrawsForCrystals});
}

void RecruitRequest::countFor(Player& player, const Response& reply) const {
  const auto& drawn = reply.as<RecruitResponse>();
  const DrawKind kind{type};
  const PoolTypeBean& pool = *PoolTypeDef::datas[type];
  if (pool.CurrencyType == Statics::TYPE_CRYSTALS) player.reportAction({Monitor::drawsFromCrystalPools, kind.draws()});
  player.reportAction({Monitor::drawsFromPool, kind.draws(), pool.grounp});
  if (drawn.isFree)
    player.reportAction({Monitor::freeDraws});
  else
    countPaidDraw(player, kind, drawn.subItem);
}

}  // namespace game
