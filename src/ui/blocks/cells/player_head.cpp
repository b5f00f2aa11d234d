/*
 * Keeps one picture and offers it to the widget in each frame, so that an image that arrives late
 * still appears. All changes go through hold(), which also releases borrowed pictures.
 */
#include "ui/blocks/cells/player_head.h"

#include "player/user_bean.h"

namespace game {

void PlayerHead::show(int userId, int64_t lastChange, int size, int frame) {
  hold(Avatar::getAvatar(userId, Avatar::TYPE_USER, lastChange, 0, size, true), true, frame);
}

void PlayerHead::showOwn(int slot, int frame) { hold(UserBean::own()->getAvatar(slot), false, frame); }

void PlayerHead::showPlayer(int userId, int frame, int size) {
  const Ref<UserBean> own = UserBean::own();
  if (userId == own->getUserId()) return showOwn(0, frame);
  show(userId, own->friends.tryGetModifyAvatarTime(userId), size, frame);
}

void PlayerHead::hold(const Ref<Avatar>& picture, bool isBorrowed, int frame) {
  // The flag still describes the old picture here, so this has to come before both members are
  // replaced.
  if (isBorrowed_) avatar->clear();
  avatar = picture;
  isBorrowed_ = isBorrowed;
  frame_ = frame;
  onFrame();
}

void PlayerHead::onFrame() {
  if (!avatar) return;
  if (auto* framed = node->get<HeadIcon>()) return framed->setImgNode(avatar->getImage(), frame_);
  node->get<ImgNode>()->setImageNodeData(avatar->getImage());
}

}  // namespace game
