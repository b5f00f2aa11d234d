// What following others, the message boards and invite codes count for.
#include "protocol/friends.h"

#include "defs/numbers/monitors.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

const Ref<FollowResponse> FollowResponse::template_ = make<FollowResponse>();

Ref<FollowResponse> FollowResponse::newObject(int msgId, int code, int followCount) {
  template_->msgType = TYPE_NUMBER;
  template_->msgId = msgId;
  template_->code = code;
  template_->followCount = followCount;
  return template_;
}

void FollowRequest::countFor(Player& player, const Response& reply) const {
  player.reportTotal({Monitor::follows, reply.as<FollowResponse>().followCount});
}

// ---- fans come and go without a request of the player. They count with the replies that have their number

void AllFansRequest::countFor(Player& player, const Response& reply) const {
  player.reportTotal({Monitor::fans, reply.as<AllFansResponse>().fansCount});
}

void GetDetailedUserInfoRequest::countFor(Player& player, const Response& reply) const {
  const DetailedUserInfo& profile = *reply.as<GetDetailedUserInfoResponse>().info;
  if (profile.userId == player.record().getUserId()) player.reportTotal({Monitor::fans, profile.fansSum});
}

// ---- the rest

void SendMessageRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::linesWritten});
}

void UsePromoCodeRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::inviteCodesUsed});
}

}  // namespace game
