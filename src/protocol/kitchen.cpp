// How cooking counts for the player's goals.
#include "protocol/kitchen.h"

#include "defs/numbers/monitors.h"
#include "model/girls/girl_care.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

void CookingRequest::countFor(Player& player, const Response& reply) const {
  const int cook = idOfGirl(player, sequence->staffUid);
  const int skills = reply.as<CookingResponse>().skillTouchList.size();
  player.reportAction({Monitor::batchesBegun, 1, sequence->dishId, cook});
  if (skills > 0) player.reportAction({Monitor::skillsUsed, skills, 1, cook});
}

void X10906Request::countFor(Player& player, const Response&) const { player.reportAction({Monitor::heatings}); }

void ImmediatelyCompleteCookingRequest::countFor(Player& player, const Response& reply) const {
  const CookingSequence& batch = *player.record().getCookingSequence(sequenceUid);
  const int hourglasses = reply.as<ImmediatelyCompleteCookingResponse>().costItem->sum;
  player.reportAction({Monitor::batchesHurried, 1, batch.dishId});
  player.reportAction({Monitor::hourglasses, hourglasses, batch.dishId, idOfGirl(player, batch.staffUid)});
}

static void countBatch(Player& player, const StorageDish& dishes) {
  player.reportAction({Monitor::portionsCooked, dishes.sum, dishes.id});
  player.reportTotal({Monitor::largestBatch, dishes.sum, dishes.id});
  player.reportAction({Monitor::batchesStored, 1, dishes.id});
}

void X10908Request::countFor(Player& player, const Response& reply) const {
  countBatch(player, *reply.as<X10908Response>().dish);
}

void MoveDishRequest::countFor(Player& player, const Response& reply) const {
  countBatch(player, *reply.as<MoveDishResponse>().dish);
}

// ---- the cabinets

void X10902Request::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::batchesStored, 1, dishId});
}

void X10903Request::countFor(Player& player, const Response&) const {
  if (sum > 0) player.reportAction({Monitor::batchesStored, 1, dishId});
}

}  // namespace game
