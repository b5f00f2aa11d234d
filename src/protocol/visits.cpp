// How visits to other players count for the player's goals and friendships.
#include "protocol/visits.h"

#include "defs/numbers/monitors.h"
#include "defs/numbers/statics.h"
#include "defs/rows/items.h"
#include "defs/rules/friends.h"
#include "model/girls/girl_care.h"
#include "model/player/game_data.h"
#include "model/player/player.h"
#include "model/rules/visit_rules.h"

namespace game {

// Turns finished requests into progress: each `countFor` reports actions to the player's goals,
// and some also add intimacy with the other player. What counts is taken from the request, the
// reply or the player's record. The reply must be the one belonging to the request, as it is cast
// to that type.
void VisitRequest::countFor(Player& player, const Response& reply) const {
  const auto& visit = reply.as<VisitResponse>();
  const int hostId = visit.bean->getUserId();
  // Stands before the `shouldRec` test, so repeated visits to this host on one day count here but
  // not as `visits`.
  if (hostId == Statics::DEVELOPER_USER_ID) player.reportAction({Monitor::visitsToTheGuide});
  if (!visit.shouldRec) return;  // the player has already visited this restaurant today
  player.reportAction({Monitor::visits});
  player.addIntimacy(hostId, VisitRules::kIntimacyOfVisit);
}

// ---- help

bool UploadHandleRequest::isHelp(const HandleAction& action) const {
  return action.beHandledUserId == beHandledUserId &&
         (action.type == HandleAction::HANDLE_KITCHEN || action.type == HandleAction::HANDLE_STAFF);
}

void UploadHandleRequest::countFor(Player& player, const Response& reply) const {
  const List<int64_t>& refused = reply.as<UploadHandleResponse>().refusedUids;
  // Actions are judged one by one: of three stoves helped with one uid refused, two count.
  for (const auto& help : actions)
    if (isHelp(*help) && !refused.contains(help->uid))
      player.reportAction({help->type == HandleAction::HANDLE_STAFF ? Monitor::girlsHelped : Monitor::stovesHelped});
}

// ---- gestures

void RateUserRequest::countFor(Player& player, const Response&) const {
  // A bad rating earns neither progress nor intimacy.
  if (!like) return;
  player.reportAction({Monitor::likesGiven});
  player.addIntimacy(friendId, VisitRules::kIntimacyOfLike);
}

void PKRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::duels});
  // Each duel thus advances two goals.
  player.reportAction({win ? Monitor::duelsWon : Monitor::duelsLost});
}

void SendFlowerRequest::countFor(Player& player, const Response&) const {
  // One article can stand for several flowers: with an EffectNumber of 10, both goals grow by 10
  // and the intimacy is ten times that of one flower. `id` must exist in the table.
  const int flowers = P_Article::datas[id]->EffectNumber;
  player.reportAction({Monitor::flowersSent, flowers});
  player.reportAction({Monitor::flowersSentInAll, flowers});
  player.addIntimacy(friendId, VisitRules::kIntimacyOfFlower * flowers);
}

// ---- the rest

void CafeContestRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::ratings});
  // Uses the level in the player's record, not the request's `score`.
  player.reportAction({Monitor::ratingScore, player.record().getCafeRateLevel()});
}

void X11601Request::countFor(Player& player, const Response&) const {
  // The goal receives the girl's id, looked up from her uid.
  player.reportAction({Monitor::sentToWork, 1, -1, idOfGirl(player, staffUid)});
  player.addIntimacy(toUserId, kIntimacyOfAFavour);
}

}  // namespace game
