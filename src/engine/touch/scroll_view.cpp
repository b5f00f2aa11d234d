/*
 * Moves the content of a clipping panel with the finger, the wheel or its own speed, and brings it
 * back when it leaves a gap. A press records where finger, panel and clip window are; dragging
 * places the panel relative to that record, and lifting the finger can turn the stroke into a
 * speed. onMotion() then moves the panel by that speed and slows it, and once it rests, a last
 * check may start a Spring back to the edge. Corrections come from comparing bounds(), measured
 * afresh, with the window inside its soft edges.
 */
#include "engine/touch/scroll_view.h"

#include "engine/draw/widget.h"
#include "engine/draw/window.h"
#include "engine/motion/spring.h"
#include "engine/scene/clock.h"
#include "engine/touch/buttons.h"
#include "engine/touch/scrolled_list.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"

namespace game {

static constexpr float kInside = 0.1f;  // squared units; a smaller correction counts as none
static constexpr float kGlide = 0.9f;   // the part of a fling's speed that is left after each frame
static constexpr float kAimable = 10;   // units per frame; up to this speed a player can still hit a row
static float squared(Vec2 v) { return v.x * v.x + v.y * v.y; }

Panel* ScrollView::panel() const {
  Panel* found = node->get<Panel>();
  if (!found) nullUsed(typeid(Panel));
  return found;
}

Vec2 ScrollView::along(Vec2 way) const { return {canMoveHorizontally() ? way.x : 0, canMoveVertically() ? way.y : 0}; }

// ---- measuring

namespace {
struct Box {
  // Starts inside out, so the first corner sets both ends, and a box that got no widget can be
  // told by least being above most.
  Vec2 least{1e9f, 1e9f}, most{-1e9f, -1e9f};

  void add(const Widget* widget, const Placing& placing) {
    const Rect area = widget->area();
    for (const Vec2 corner :
         {Vec2{area.x, area.y}, Vec2{area.right(), area.y}, Vec2{area.x, area.top()}, Vec2{area.right(), area.top()}}) {
      const Vec2 p = placing(corner);
      least = {std::min(least.x, p.x), std::min(least.y, p.y)};
      most = {std::max(most.x, p.x), std::max(most.y, p.y)};
    }
  }
  // Adds a row that isn't shown, as if it were shown at its place.
  void add(const ScrolledList::Row& row, const Placing& list) {
    // Undoes the model node's own placing and puts the row's place with the model's scale there
    // instead, so the model's widgets are measured as if they stood at the hidden row.
    const Placing there = list * Placing::of(row.place, 0, row.like->scale()) * row.like->placing().inverse();
    if (const Widget* own = row.like->get<Widget>()) add(own, there * row.like->placing());
    for (const Node* part : row.like->children())
      for (const Widget* widget : part->all<Widget>()) add(widget, there * widget->node->placing());
  }
};
}  // namespace

Rect ScrollView::bounds() const {
  const Placing toPanel = node->placing().inverse();
  Box box;
  for (const Widget* widget : node->all<Widget>())
    if (widget->node != node) box.add(widget, toPanel * widget->node->placing());
  for (const ScrolledList* list : node->all<ScrolledList>())
    for (const ScrolledList::Row& row : list->hiddenEnds()) box.add(row, toPanel * list->node->placing());
  // Without widgets the content is a point in the middle of the window, which needs no correction.
  if (box.least.x > box.most.x) return {panel()->clipRect().centre().x, panel()->clipRect().centre().y, 0, 0};
  return {box.least.x, box.least.y, box.most.x - box.least.x, box.most.y - box.least.y};
}

Rect ScrollView::restingArea() const {
  const Rect window = panel()->clipRect();
  const Vec2 soft = panel()->softness();
  return {window.x + soft.x, window.y + soft.y, window.width - 2 * soft.x, window.height - 2 * soft.y};
}

// Returns how far the content has to move along one axis. Long content mustn't leave a gap at either end, short content
// has to be completely inside.
static float correctionAlong(float from, float to, float viewFrom, float viewTo) {
  // With a view from 0 to 100, content from -50 to 80 is longer and has a gap at its end, so it
  // moves by 20. Content from 70 to 110 is shorter and sticks out, so it moves by -10.
  const bool longer = to - from > viewTo - viewFrom;
  if (longer ? from > viewFrom : from < viewFrom) return viewFrom - from;
  if (longer ? to < viewTo : to > viewTo) return viewTo - to;
  return 0;
}

Vec2 ScrollView::correction() const {
  const Rect content = bounds(), view = restingArea();
  return along({correctionAlong(content.x, content.right(), view.x, view.right()),
                correctionAlong(content.y, content.top(), view.y, view.top())});
}

bool ScrollView::inside() const { return !restrict || squared(correction()) <= kInside; }

// ---- moving

void ScrollView::moveBy(Vec2 way) {
  scrollPanel(node.get(), way);
  showBar();
}

void ScrollView::halt() {
  speed_ = {};
  armed_ = false;
}

// Also ends a drag, because the list has been filled anew.
void ScrollView::reset() {
  Spring::stop(node.get());
  speed_ = {};
  pressed_ = false;
  const Rect content = bounds(), view = restingArea();
  const bool centred = centredWhenFits && content.width <= view.width;
  // With the pivot's y at 1 the tops are aligned: content from 0 to 300 in a view from 0 to 100
  // moves by -200.
  const Vec2 p{centred ? 0.5f : contentPivot.x, contentPivot.y};
  moveBy(along({view.x + p.x * view.width - content.x - p.x * content.width,
                view.y + p.y * view.height - content.y - p.y * content.height}));
}

void ScrollView::scroll(float steps) {
  speed_ = {};
  Spring::stop(node.get());
  const Vec2 d = along({steps * scrollStep, canMoveVertically() ? -steps * scrollStep : 0});
  moveBy(canMoveVertically() ? Vec2{0, d.y} : d);
  if (restrict) restrictWithinBounds(true);
}

void ScrollView::wheel(float steps) {
  if (wheelTurned.empty()) return scroll(steps);
  float whole = 0;
  // The fraction is kept with its sign: three events of 0.4 add up to 1.2, which turns one step
  // and leaves 0.2.
  wheelSteps_ = std::modf(wheelSteps_ + steps, &whole);
  if (whole != 0) wheelTurned(int(whole));
}

bool ScrollView::restrictWithinBounds(bool atOnce) {
  const Vec2 needed = correction();
  if (squared(needed) <= kInside) return false;
  if (atOnce) {
    moveBy(needed);
  } else {
    node->ensure<Spring>()->begin(node->position() + Vec3(needed));
  }
  return true;
}

void ScrollView::RestrictBrackwellWithinBounds() {
  const Vec2 needed = correction();
  if (squared(needed) <= kInside) return;
  // The target is rounded, not the way to it, so the panel ends on whole units even if it began
  // between them. This can leave up to half a unit uncorrected on each axis.
  const Vec2 target = Vec2(node->position()) + needed;
  node->ensure<Spring>()->begin({float(roundEven(target.x)), float(roundEven(target.y)), node->position().z});
}

void ScrollView::showBar() {
  if (!bar) return;
  const Rect content = bounds(), view = restingArea();
  const bool upright = canMoveVertically();
  const float hidden = upright ? content.height - view.height : content.width - view.width;
  // Content that fits leaves the bar as it was, and the division below never gets zero. With 300
  // units of content in a view of 100, 200 are hidden; 50 of them above the top give 0.25.
  if (hidden <= 0) return;
  bar->setValue((upright ? content.top() - view.top() : view.x - content.x) / hidden);
}

// ---- the finger

bool ScrollView::pressBegan(Vec2 pixels) {
  if (pressed_) return false;
  Spring::stop(node.get());
  pressed_ = armed_ = true;
  // Has to be read before the speed is cleared.
  wasFlying_ = speed_.length() > kAimable;
  speed_ = kept_ = {};
  pressedAt_ = finger_ = pixels;
  pressPosition_ = node->position();
  pressOffset_ = panel()->clipOffset();
  pressTime_ = dragTime_ = Clock::time();
  return true;
}

// Counts from the press and not from the last move, so repeated calls don't add up.
void ScrollView::setWay(Vec2 way) {
  node->setPosition({pressPosition_.x + way.x, pressPosition_.y + way.y, node->position().z});
  panel()->setClipOffset(pressOffset_ - way);
  showBar();
}

void ScrollView::dragged(Vec2 pixels) {
  if (!pressed_) return;
  const Rect content = bounds(), view = restingArea();
  const bool fits = (!canMoveHorizontally() || content.width <= view.width + 0.5f) &&
                    (!canMoveVertically() || content.height <= view.height + 0.5f);
  // Leaves before finger_ is updated, so fingerWay() stays zero and lifting the finger gives no
  // fling.
  if (fixedWhenFits && fits) return;
  finger_ = pixels;
  dragTime_ = Clock::time();
  const Vec3 scale = node->parent()->worldScale();
  const Vec2 units = (pixels - pressedAt_) * (1 / Window::pixelsPerUnit());
  const Vec2 way = along({units.x / scale.x, units.y / scale.y});
  // The full way is applied first because inside() measures the content where it is now. If that
  // is beyond the end, the panel is placed again below.
  setWay(way);
  if (inside()) {
    kept_ = way;
    return;
  }
  // Beyond the end the content moves less than the finger.
  const Vec2 screen = Window::units();
  const Vec2 size = panel()->viewSize();
  // Only the part beyond kept_ is reduced. With 100 kept, a way of 180 and a view half as wide as
  // the screen, the content moves 100 + 80 / 2 * 0.5 = 120.
  setWay({kept_.x + (way.x - kept_.x) / 2 * size.x / screen.x, kept_.y + (way.y - kept_.y) / 2 * size.y / screen.y});
}

void ScrollView::pressEnded() {
  if (!pressed_) return;
  pressed_ = false;
  // Comes before dragFinished, whose handlers may ask flingWay() where the view would come to
  // rest.
  if (dragEffect != Stop) fling();
  if (dragEffect != BRACKWELL) dragFinished();
}

// Returns the speed after a quick stroke of the finger, given its length in pixels and its time in ms.
static float flingSpeed(float pixels, int milliseconds) {
  const bool quick =
      std::abs(pixels) > 15 && milliseconds <= 1799 && std::abs(pixels) / float(std::max(milliseconds, 1)) > 0.8f;
  // 140 pixels in 99 ms give 2 * 5 * 10 = 100 units per frame.
  return quick ? 2 * (pixels / 28) * float(1000 / (milliseconds + 1)) : 0;
}

void ScrollView::fling() {
  const int ms = std::max(toInt((Clock::time() - pressTime_) * 1000), 1000 / kFramesPerSecond);
  // A finger that has rested before lifting flings nothing; the speed stays zero from the press.
  if (Clock::time() - dragTime_ >= 0.2) return;
  const Vec2 way = fingerWay();
  speed_ = {flingSpeed(way.x, ms), flingSpeed(way.y, ms)};
}

static float slower(float speed) {
  speed *= std::abs(speed) > 3 ? kGlide : 0.8f;
  // Multiplying alone wouldn't soon reach zero, but drift() checks the bounds only at a speed of
  // exactly zero.
  return std::abs(speed) < 0.3f ? 0 : speed;
}

// The sum of all later steps at kGlide, 0.9 + 0.81 + ..., is 9 times the speed, so 10 gives 90.
// The stronger braking at low speed and beyond the ends isn't counted.
Vec2 ScrollView::flingWay() const { return speed_ * (kGlide / (1 - kGlide)); }

void ScrollView::onMotion() {
  if (!pressed_) drift();
}

void ScrollView::drift() {
  if (speed_ == Vec2{}) {
    const Spring* spring = node->get<Spring>();
    // A running spring is left to finish first; armed_ stays set, so the check comes afterwards.
    if (!armed_ || (spring && spring->enabled())) return;
    const bool springsBack = restrict && dragEffect != Momentum && dragEffect != Stop;
    // While moving back, a list may show more rows, so that another correction is needed.
    armed_ = springsBack && squared(correction()) > 1;
    if (springsBack) RestrictBrackwellWithinBounds();
    return;
  }
  speed_ = {slower(speed_.x), slower(speed_.y)};
  // Beyond an end the speed falls faster: 50 becomes 45, then 27.
  if (!inside()) speed_ = speed_ * 0.6f;
  moveBy(speed_);
}

}  // namespace game
