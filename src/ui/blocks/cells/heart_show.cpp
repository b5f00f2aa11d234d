/*
 * Spreads one progress value over a row of five heart sprites.
 */
#include "ui/blocks/cells/heart_show.h"

#include "model/girls/staff_bean.h"

namespace game {

static constexpr int kHearts = 5;

void HeartShow1::setShowValue(float favorProgress) {
  // A progress of 0.5 gives the amounts 2.5, 1.5, 0.5, -0.5 and -1.5; they are passed on
  // unclamped.
  for (int i = 0; i < kHearts; ++i) favorList[i]->setAmount(favorProgress * kHearts - float(i));
}

void HeartShow::setShowValue(float favorProgress) {
  // The value may be set before onCreate().
  findHearts();
  HeartShow1::setShowValue(favorProgress);
}
void HeartShow::setShowValue(const Ref<StaffBean>& bean) { setShowValue(bean->getFavorablityProgress()); }

void HeartShow::findHearts() {
  while (favorList.size() < kHearts) favorList.add(node->child<Sprite>("star" + std::to_string(favorList.size() + 1)));
}

}  // namespace game
