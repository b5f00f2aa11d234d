#include "ui/core/toast_place.h"

#include "api/staff_room.h"
#include "api/story.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

Node* parentForNotice(Node* otherwise) {
  Node* parent = StaffRoom::dialogRoot();
  if (!parent) parent = Story::dialogRoot();
  return parent ? parent : otherwise;
}

static constexpr float kToastsAt = 200;  // y of a new toast; it rises from there while it fades

void ToastPlace::onCreate() {
  plate_ = node->get<Widget>();
  AdaptiveUI::adjustAdapter(node.get(), AdaptiveType::TYPE_DOWN);
  atEdge_ = node->position().y;
  all.add(this);
}

void ToastPlace::onDestroy() { all.remove(this); }

void ToastPlace::onFrame() {
  constexpr float kNext = 52, kFadesIn = 4;
  Node* toast = node->parent();
  if (Node* opened = parentForNotice(toast->parent()); opened != toast->parent()) toast->setParent(opened);
  const int newer = all.size() - 1 - all.indexOf(this);
  if (newer > 1) return plate_->setAlpha(0);
  // A moving toast would slide across texts that are being read. So it doesn't move, but fades in at the new place.
  const float before = rise_;
  if (lookTimer_.isDue()) {
    if (window_ != lookTimer_.window()) {
      window_ = lookTimer_.window();
      rise_ = 0;
    }
    rise_ = neededRise(newer == 0 ? 0 : all.last()->rise_ + kNext);
  }
  if (rise_ != before) frames_ = 0;
  plate_->setAlpha(std::min(float(++frames_) / kFadesIn, 1.0f));
  const float lifted = toast->position().y - kToastsAt;
  node->setPosition({0, atEdge_ + rise_ - lifted});
}

float ToastPlace::neededRise(float least) const {
  constexpr float kHighest = 700, kStep = 13, kMargin = 6;
  const Vec2 size{float(plate_->width()), float(plate_->height()) + 2 * kMargin};
  std::vector<float> rises;
  if (rise_ >= least) rises.push_back(rise_);  // over the same window the present place is preferred
  for (float rise = least; rise <= least + kHighest; rise += kStep) rises.push_back(rise);
  std::vector<Rect> places;
  for (const float rise : rises)
    places.push_back({-size.x / 2, kToastsAt + atEdge_ + rise - size.y / 2, size.x, size.y});
  return rises[Sight().clearest(places, node->parent())];
}

}  // namespace game
