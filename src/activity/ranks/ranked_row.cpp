#include "activity/ranks/ranked_row.h"

#include "player/user_bean.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kMedals = 3;

void RankedRow::onCreate() {
  label_UserName = node->child<Label>("userName");
  imgNode = node->child<HeadIcon>("headIcon");
  head = &PlayerHead::in(*imgNode);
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
