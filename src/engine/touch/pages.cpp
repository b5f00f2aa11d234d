#include "engine/touch/pages.h"

#include "engine/motion/spring.h"
#include "engine/touch/scroll_view.h"

namespace game {

namespace {
// The scroll view around a node of pages, and the direction in which they follow each other.
struct Strip {
  ScrollView& view;
  Vec2 axis;

  explicit Strip(const Node& pages)
      : view(*Ptr<ScrollView>(pages.nearest<ScrollView>())),
        axis(view.canMoveHorizontally() ? Vec2{1, 0} : Vec2{0, -1}) {}
  float along(Vec2 point) const { return point.x * axis.x + point.y * axis.y; }
  Vec2 middle() const { return view.panel()->clipRect().centre(); }

  std::vector<Node*> inOrder(const Node& pages) const {
    std::vector<Node*> shown = pages.children();
    std::erase_if(shown, [](const Node* page) { return !page->active(); });
    std::ranges::stable_sort(shown, {}, [this](const Node* page) { return along(page->position()); });
    return shown;
  }
};
}  // namespace

// ---- CentreOnChild

void CentreOnChild::onStart() {
  ScrollView& view = Strip(*node).view;
  view.dragFinished.add(this, &CentreOnChild::settle);
  view.wheelTurned.add(this, [this](int steps) { turn(steps > 0 ? -1 : 1); });
  recentre();
}

std::vector<Node*> CentreOnChild::pages() const { return Strip(*node).inOrder(*node); }

// Returns how far a page is from the middle of the window, in the view's units.
Vec2 CentreOnChild::offset(const Node* page) const {
  const Strip strip(*node);
  return strip.axis * strip.along(strip.view.node->toLocal(page->worldPosition()) - strip.middle());
}

Node* CentreOnChild::nearest(Vec2 shift) const {
  if (auto* ring = node->get<WrapContent>()) ring->wrap();
  const std::vector<Node*> all = pages();
  const auto found = std::ranges::min_element(all, {}, [&](const Node* one) { return (offset(one) + shift).length(); });
  return found == all.end() ? nullptr : *found;
}

void CentreOnChild::centreOn(Node* page) {
  if (!page) return;
  ScrollView& view = Strip(*node).view;
  view.halt();
  view.node->ensure<Spring>()->begin(view.node->position() - Vec3(offset(page)));
  if (page_ != page) {
    page_ = page;
    centred(page);
  }
}

void CentreOnChild::recentre() { centreOn(nearest({})); }

// After a drag, moves the page to the middle at which the view would come to rest. Even after a hard fling this is at
// most the next page.
void CentreOnChild::settle() {
  const ScrollView& view = Strip(*node).view;
  const Vec2 way = view.flingWay();
  const Vec2 most = view.panel()->viewSize() * 0.5f;
  centreOn(nearest({std::clamp(way.x, -most.x, most.x), std::clamp(way.y, -most.y, most.y)}));
}

void CentreOnChild::turn(int count) {
  const Node* seen = nearest({});
  const std::vector<Node*> all = pages();
  const auto now = std::ranges::find(all, seen);
  if (now == all.end()) return;
  const long wanted = now - all.begin() + count, size = long(all.size());
  auto* ring = node->get<WrapContent>();
  if (!ring || size < 2) return centreOn(all[size_t(std::clamp(wanted, 0L, size - 1))]);
  // In a ring the wanted page may still be on the other side, so it is first moved beside the current one.
  Node* page = all[size_t((wanted % size + size) % size)];
  page->setPosition((*now)->position() + Vec3(Strip(*node).axis * (ring->itemSize * float(count))));
  centreOn(page);
}

// ---- WrapContent

void WrapContent::layout() {
  const Strip strip(*node);
  laidOut_ = true;
  strip.view.restrict = false;
  float place = 0;
  for (Node* page : strip.inOrder(*node)) {
    page->setPosition(page->position() + Vec3(strip.axis * (place - strip.along(page->position()))));
    place += itemSize;
  }
}

void WrapContent::wrap() {
  if (!laidOut_) layout();
  const Strip strip(*node);
  const std::vector<Node*> pages = strip.inOrder(*node);
  const float round = itemSize * float(pages.size());
  if (round <= 0) return;
  const Vec2 middle = node->toLocal(strip.view.node->toWorld(strip.middle()));
  for (Node* page : pages) {
    const float away = strip.along(Vec2(page->position()) - middle);
    // More than half a round, so that a page exactly opposite doesn't jump to and fro.
    if (std::abs(away) > round / 2 + 1)
      page->setPosition(page->position() - Vec3(strip.axis * (std::round(away / round) * round)));
  }
}

}  // namespace game
