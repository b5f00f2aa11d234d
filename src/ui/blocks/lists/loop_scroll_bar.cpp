#include "ui/blocks/lists/loop_scroll_bar.h"

#include "ui/blocks/lists/loop_scroll_view.h"

namespace game {

void LoopScrollBar::onCreate() {
  const Widget* bar = back->get<Widget>();
  const Vec3 at = back->position();
  leftRightRect = {at.x - float(bar->width()) / 2, at.x + float(bar->width()) / 2};
  topDownRect = {at.y + float(bar->height()) / 2, at.y - float(bar->height()) / 2};
}

void LoopScrollBar::updataBar(const ScrollView& view, float cellLength, int itemCount, float offset, float zoneLength) {
  const float hidden = float(itemCount) * cellLength - zoneLength;
  if (hidden == 0) return;
  if (view.canMoveHorizontally())
    setHorProgress(offset / hidden);
  else if (view.canMoveVertically())
    setVerticalProgress(-offset / hidden);
}

// Assumes that all rows are as long as the first.
void LoopScrollBar::updataBar(const List<Ref<LoopItemData>>& datasList, const Ref<LoopItemObject>& firstItem,
                              const LoopScrollView* list) {
  const float hidden = list->lengthOf(*firstItem) * float(datasList.size()) - list->totlePanelWidth;
  if (hidden == 0) return;
  const Vec3 at = list->node->position();
  if (list->isVertical())
    setVerticalProgress((at.y - list->initLocalY) / hidden);
  else
    setHorProgress((list->initLocalX - at.x) / hidden);
}

void LoopScrollBar::setHorProgress(float value) {
  const float x = leftRightRect.x + (leftRightRect.y - leftRightRect.x) * value;
  fore->setPosition({std::clamp(x, leftRightRect.x, leftRightRect.y), fore->position().y, fore->position().z});
}
void LoopScrollBar::setVerticalProgress(float value) {
  const float y = topDownRect.x - (topDownRect.x - topDownRect.y) * value;
  fore->setPosition({fore->position().x, std::clamp(y, topDownRect.y, topDownRect.x), fore->position().z});
}

}  // namespace game
