#include "activity/ranks/ranked_row.h"

#include "model/player/user_bean.h"
#include "ui/core/ui_untils.h"

namespace game {

void PlayerHead::show(int userId, int64_t lastChange, int size, int frame) {
  hold(Avatar::getAvatar(userId, Avatar::TYPE_USER, lastChange, 0, size, true), true, frame);
}

void PlayerHead::showOwn(int slot, int frame) { hold(UserBean::own()->getAvatar(slot), false, frame); }

void PlayerHead::hold(const Ref<Avatar>& picture, bool isBorrowed, int frame) {
  if (isBorrowed_) avatar->clear();
  avatar = picture;
  isBorrowed_ = isBorrowed;
  frame_ = frame;
  onFrame();
}

void PlayerHead::onFrame() {
  if (avatar) node->get<HeadIcon>()->setImgNode(avatar->getImage(), frame_);
}

static constexpr int kMedals = 3;

void RankedRow::onCreate() {
  label_UserName = node->child<Label>("userName");
  imgNode = node->child<HeadIcon>("headIcon");
  head = imgNode->node->ensure<PlayerHead>();
  for (int badge = 0; badge <= kMedals; ++badge) rankShow.add(node->child("Rank/rankIcon" + std::to_string(badge)));
}

void RankedRow::showRankNum(int rank) {
  const int shown = rank >= 1 && rank <= kMedals ? rank - 1 : kMedals;
  for (int badge = 0; badge <= kMedals; ++badge) rankShow[badge]->setActive(badge == shown);
  auto* number = rankShow[kMedals]->get<Label>();
  number->setText(std::to_string(rank));
  UIUntils::setLabelEffect(number, 24, 60);
}

}  // namespace game
