#include "protocol/friends.h"

namespace game {

const Ref<FollowResponse> FollowResponse::template_ = make<FollowResponse>();

Ref<FollowResponse> FollowResponse::newObject(int msgId, int code, int followCount) {
  template_->msgType = TYPE_NUMBER;
  template_->msgId = msgId;
  template_->code = code;
  template_->followCount = followCount;
  return template_;
}

}  // namespace game
