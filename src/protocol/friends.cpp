// How messages left in restaurants and invite codes count for the player's goals.
#include "protocol/friends.h"

#include "defs/numbers/monitors.h"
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

void SendMessageRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::linesWritten});
}

void UsePromoCodeRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::inviteCodesUsed});
}

}  // namespace game
