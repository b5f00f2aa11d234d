#include "ui/core/toast_place.h"

#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

static constexpr float kStep = 13;  // it gives way by this a frame, and faster while it is far off

void ToastPlace::onCreate() {
  plate_ = node->get<Widget>();
  AdaptiveUI::adjustAdapter(node.get(), AdaptiveType::TYPE_DOWN);
  atEdge_ = node->position().y;
  all.add(this);
}

void ToastPlace::onDestroy() { all.remove(this); }

void ToastPlace::onFrame() {
  constexpr int kOpening = 3;  // so long it may jump: what is opened with it is still unseen
  constexpr float kNext = 52;
  const int newer = all.size() - 1 - all.indexOf(this);
  if (newer > 1) return plate_->setAlpha(0);
  if (glances_.isDue()) needed_ = neededRise(newer == 0 ? 0 : all.last()->rise_ + kNext);
  const float way = needed_ - rise_;
  const float step = std::max(kStep, std::abs(way) / 3);
  rise_ += ++frames_ <= kOpening ? way : std::clamp(way, -step, step);
  node->setPosition({0, atEdge_ + rise_});
}

float ToastPlace::neededRise(float least) const {
  constexpr float kHighest = 700, kMargin = 6;
  const Node* toast = node->parent();
  const Vec2 size{float(plate_->width()), float(plate_->height()) + 2 * kMargin};
  std::vector<Rect> places;
  for (float rise = least; rise <= least + kHighest; rise += kStep)
    places.push_back({-size.x / 2, toast->position().y + atEdge_ + rise - size.y / 2, size.x, size.y});
  return least + kStep * float(Sight().clearest(places, toast));
}

}  // namespace game
