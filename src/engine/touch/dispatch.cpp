#include "engine/touch/dispatch.h"

#include <limits>
#include <map>

#include "engine/draw/camera.h"
#include "engine/draw/panel.h"
#include "engine/draw/widget.h"
#include "engine/draw/window.h"
#include "engine/motion/tween.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"
#include "engine/scene/tree.h"
#include "engine/touch/collider.h"
#include "engine/touch/drag_item.h"
#include "engine/touch/input.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/taps.h"
#include "engine/touch/touch.h"

namespace game {

// ---- positions

float Touch::distance(Vec2 pixels) { return pixels.length() * 900 / float(std::max(Window::pixelHeight(), 1)); }
Vec2 Touch::toWorld(Vec2 pixels, const Node* near) {
  if (const Camera* stage = Camera::stageOf(near)) return stage->toWorld(pixels);
  const float perUnit = Window::pixelsPerUnit();
  return {pixels.x / perUnit - Window::units().x / 2, pixels.y / perUnit - Window::units().y / 2};
}

Vec2 Collider::wayAhead() const {
  const Node* around = node->parent();
  return slide ? around->toWorld(Vec2(slide->to)) - around->toWorld(Vec2(node->position())) : Vec2{};
}

bool Collider::contains(Vec2 worldPoint) const {
  const Vec2 p = node->toLocal(worldPoint - wayAhead());
  return std::abs(p.x - centre.x) <= size.x / 2 && std::abs(p.y - centre.y) <= size.y / 2;
}

Rect Collider::worldBounds() const {
  Vec2 least{1e9f, 1e9f}, most{-1e9f, -1e9f};
  for (const float x : {-0.5f, 0.5f})
    for (const float y : {-0.5f, 0.5f}) {
      const Vec2 corner = node->toWorld({centre.x + x * size.x, centre.y + y * size.y});
      least = {std::min(least.x, corner.x), std::min(least.y, corner.y)};
      most = {std::max(most.x, corner.x), std::max(most.y, corner.y)};
    }
  const Vec2 corner = least + wayAhead();
  return {corner.x, corner.y, most.x - least.x, most.y - least.y};
}

static std::vector<Collider*>& everyCollider() {
  static auto* colliders = new std::vector<Collider*>;
  return *colliders;
}

const std::vector<Collider*>& Collider::all() { return everyCollider(); }
void Collider::onCreate() { everyCollider().push_back(this); }
Collider::~Collider() { std::erase(everyCollider(), this); }

// ---- which node is touched

static bool insideClipWindows(const Node* node, Vec2 world) {
  for (; node; node = node->parent()) {
    const Panel* panel = node->get<Panel>();
    if (panel && panel->clipping() && !panel->clipRect().contains(node->toLocal(world))) return false;
  }
  return true;
}

static int lowestWidgetDepth(const Node* node) {
  if (const Widget* own = node->get<Widget>()) return own->depth();
  int lowest = std::numeric_limits<int>::max();
  for (const Widget* widget : node->all<Widget>()) lowest = std::min(lowest, widget->depth());
  return lowest == std::numeric_limits<int>::max() ? 0 : lowest;
}

static int depthInTree(const Node* node) {
  int depth = 0;
  for (; node; node = node->parent()) ++depth;
  return depth;
}

static int stageDepth(const Node* node) {
  const Camera* stage = Camera::stageOf(node);
  return stage ? stage->depth : 0;
}

// Whether `node` is in front of `other`. Compares stage, panel and depth. If these are equal, the one deeper in the
// tree is in front, and then the later one.
static bool isNearer(const Node* node, const Node* other) {
  if (stageDepth(node) != stageDepth(other)) return stageDepth(node) > stageDepth(other);
  const Panel *panel = Panel::of(node), *otherPanel = Panel::of(other);
  if (panel != otherPanel) return !otherPanel || (panel && panel->isAbove(*otherPanel));
  const int depth = lowestWidgetDepth(node), otherDepth = lowestWidgetDepth(other);
  return depth != otherDepth ? depth > otherDepth : depthInTree(node) >= depthInTree(other);
}

static std::vector<const Collider*> shownColliders() {
  std::vector<const Collider*> shown;
  for (const Collider* collider : Collider::all()) {
    if (!collider->shown() || !collider->node->activeInScene()) continue;
    if (const Camera* stage = Camera::stageOf(collider->node.get()); !stage || stage->onScreen())
      shown.push_back(collider);
  }
  return shown;
}

static bool liesUnder(const Collider* collider, Vec2 pixels) {
  const Vec2 world = Touch::toWorld(pixels, collider->node.get());
  const Node* node = collider->node.get();
  return collider->contains(world) && insideClipWindows(node, world) && !TouchStop::stops(node);
}

template <class Skipped>
static Node* topmostAt(Vec2 pixels, Skipped isSkipped) {
  Node* hit = nullptr;
  for (const Collider* collider : shownColliders()) {
    Node* node = collider->node.get();
    if (!isSkipped(node) && liesUnder(collider, pixels) && (!hit || isNearer(node, hit))) hit = node;
  }
  return hit;
}

Node* Touch::at(Vec2 pixels, const Node* except) {
  return topmostAt(pixels, [except](const Node* node) { return except && node->isUnder(except); });
}

std::vector<Node*> Touch::receivers(Vec2 pixels) {
  std::vector<Node*> hit;
  while (Node* next = topmostAt(pixels, [&hit](const Node* node) { return std::ranges::count(hit, node) > 0; })) {
    hit.push_back(next);
    const Widget* widget = next->get<Widget>();
    if (!widget || !widget->isTouchContinue()) break;
  }
  return hit;
}

// Returns the list whose window is in front of the node at this point. A finger that comes down between two rows
// touches what is behind the list, but has to move the list all the same.
static ScrollView* listInFrontOf(const Node* node, Vec2 pixels) {
  const Panel* behind = Panel::of(node);
  const Camera* stage = Camera::stageOf(node);
  const Vec2 world = Touch::toWorld(pixels, node);
  Panel* nearest = nullptr;
  SceneTree::get().forAll([&](Component* component) {
    const auto* list = dynamic_cast<ScrollView*>(component);
    if (!list || !list->shown() || Camera::stageOf(list->node.get()) != stage) return;
    Panel* window = list->panel();
    if (!window->clipping()) return;
    if (behind && !window->isAbove(*behind)) return;
    if (nearest && !window->isAbove(*nearest)) return;
    if (insideClipWindows(window->node.get(), world)) nearest = window;
  });
  return nearest ? nearest->node->get<ScrollView>() : nullptr;
}

static ScrollView* listAt(const Node* node, Vec2 pixels) {
  ScrollView* around = node->nearest<ScrollView>();
  return around || TouchEvents::followsFinger(node) ? around : listInFrontOf(node, pixels);
}

static Vec2 middleOf(const Collider& collider) {
  const Vec2 middle = collider.worldBounds().centre();
  const Camera* stage = Camera::stageOf(collider.node.get());
  return stage ? stage->toScreen(middle) : (middle + Window::units() * 0.5f) * Window::pixelsPerUnit();
}

std::vector<TouchDispatch::Target> TouchDispatch::withinReach() {
  std::vector<Target> reached;
  std::vector<const Collider*> shown = shownColliders();
  std::ranges::reverse(shown);  // later ones first, because they are most likely to cover others
  const Rect screen{0, 0, float(Window::pixelWidth()), float(Window::pixelHeight())};
  for (const Collider* collider : shown) {
    const Vec2 middle = middleOf(*collider);
    const auto covers = [&](const Collider* other) {
      return other != collider && liesUnder(other, middle) && isNearer(other->node.get(), collider->node.get());
    };
    if (screen.contains(middle) && liesUnder(collider, middle) && std::ranges::none_of(shown, covers))
      reached.push_back({collider->node.get(), middle});
  }
  return reached;
}

// ---- what each finger does

namespace {
// The nodes that each finger touches, from the top. They are chosen when the finger comes down, and stay the same until
// it is lifted.
std::map<int, std::vector<Press>>& presses() {
  static std::map<int, std::vector<Press>> all;
  return all;
}
Ptr<Node> currentNode;
Ptr<Node> staysPressed;  // keeps looking pressed after the finger has lifted, e.g. while its request is pending

template <class Call>
void notify(Node* node, Call call) {
  TouchEvents* events = node->get<TouchEvents>();
  if (!events || events->ignoresTouches || TouchStop::stops(node)) return;
  const Ptr<Node> before = std::exchange(currentNode, node);
  Camera::setCurrent(Camera::stageOf(node));
  call(*events);
  currentNode = before;
  Camera::setCurrent(Camera::stageOf(before.get()));
}

void tellPressed(Node* node) {
  notify(node, [&](TouchEvents& heard) {
    heard.press(node, true);
    heard.showPressed(true);
  });
}

void letGo(Press& press) {
  const Ptr<Node> node = std::exchange(press.node, nullptr);
  if (!node || press.isTooEarly) return;
  if (TouchEvents* events = node->get<TouchEvents>()) events->press(node.get(), false);
}

void showLifted(const Ptr<Node>& node) {
  TouchEvents* events = node && node != staysPressed ? node->get<TouchEvents>() : nullptr;
  if (events) events->showPressed(false);
}

void cancelPress(Press& press) {
  const Ptr<Node> node = press.node;
  letGo(press);
  showLifted(node);
}

bool crossesList(const ScrollView* list, Vec2 way) {
  if (!list) return true;
  return std::abs(way.x) > std::abs(way.y) ? !list->canMoveHorizontally() : !list->canMoveVertically();
}

// Lets the finger drag the item that it touches, if this is possible. Called at the first real movement.
void tryToLift(Press& press, Vec2 way) {
  DragItem* item = press.node ? press.node->get<DragItem>() : nullptr;
  if (!item || !item->enabled() || !crossesList(press.scroll.get(), way)) return;
  guarded([&] { return placeOfCall("lifting", AnyPtr(item)); }, [&] { press.carried = item->startDragging(); });
  if (!press.carried) return;
  const Ptr<ScrollView> list = std::exchange(press.scroll, nullptr);
  if (list) list->pressEnded();
  cancelPress(press);
}

void carry(const Press& press, Vec2 from, Vec2 to) {
  if (!press.carried || !press.carried->dragging()) return;
  const Node* node = press.carried->node.get();
  press.carried->follow(Touch::toWorld(to, node) - Touch::toWorld(from, node));
}

// Moves the list with the finger. The node under the finger is no longer pressed then, because the player didn't mean
// it.
void scroll(Press& press, Vec2 pixels) {
  guarded("scroll view", [&] {
    press.scroll->dragged(pixels);
    if (Touch::distance(press.scroll->fingerWay()) > Taps::dragBegins) cancelPress(press);
  });
}

void beginPress(Press& press, Vec2 pixels) {
  Node* node = press.node.get();
  if (!node) return;
  TouchEvents* events = node->get<TouchEvents>();
  ScrollView* around = press.isBeneath || TouchEvents::followsFinger(node) ? nullptr : listAt(node, pixels);
  if (around) guarded("scroll view", [&] { press.scroll = around->pressBegan(pixels) ? around : nullptr; });
  const bool ignoresTouches = (events && events->ignoresTouches) || TouchStop::stops(node);
  const bool haltsList = around && around->wasFlying();
  if (ignoresTouches || haltsList)
    press.node = nullptr;
  else if (!press.isTooEarly)
    tellPressed(node);
}

void followFinger(Press& press, Vec2 pixels, Vec2 way) {
  const float before = press.moved;
  press.moved = std::max(before, Touch::distance(pixels - press.began));
  if (press.isBeneath) return;
  carry(press, pixels - way, pixels);
  if (before <= Taps::dragBegins && press.moved > Taps::dragBegins) {
    tryToLift(press, pixels - press.began);
    carry(press, press.began, pixels);
    if (press.isTooEarly && press.node && TouchEvents::followsFinger(press.node.get())) {
      press.isTooEarly = false;
      tellPressed(press.node.get());
    }
  }
  if (press.scroll) scroll(press, pixels);
  if (!press.node || press.isTooEarly) return;
  const Vec2 units = way * (1 / Window::pixelsPerUnit());
  notify(press.node.get(), [&](TouchEvents& heard) { heard.drag(press.node.get(), units); });
}

void endDrag(const Press& press, Vec2 pixels) {
  const Ptr<DragItem> item = press.carried;
  if (item && item->dragging())
    guarded([&] { return placeOfCall("dropping", item); },
            [&] { item->droppedOn(Touch::at(pixels, item->node.get())); });
  if (press.scroll) guarded("scroll view", [&] { press.scroll->pressEnded(); });
}

void click(const Ptr<Node>& node) {
  if (node && node->activeInScene()) notify(node.get(), [&](TouchEvents& heard) { heard.tapped(node.get()); });
  if (node && node->activeInScene()) notify(node.get(), [&](TouchEvents& heard) { heard.click(node.get()); });
  showLifted(node);
}
}  // namespace

Node* Touch::current() { return currentNode.get(); }

void Touch::keepPressed() {
  releaseLook();
  staysPressed = currentNode;
  if (staysPressed) touch(staysPressed.get()).showPressed(true);
}

void Touch::releaseLook() {
  const Ptr<Node> lifted = std::exchange(staysPressed, nullptr);
  showLifted(lifted);
}

void Touch::release(Node* node) {
  if (node == staysPressed) releaseLook();
  for (auto& [finger, all] : presses())
    for (Press& press : all)
      if (press.node == node) cancelPress(press);
}

void Touch::countAsHold(const Node* node) {
  for (auto& [finger, all] : presses())
    for (Press& press : all) press.isHold |= press.node && press.node->isUnder(node);
}

void TouchDispatch::down(int finger, Vec2 pixels) {
  std::vector<Press>& all = presses()[finger] = {};
  const bool isTooEarly = !Taps::mayBegin(pixels);
  Taps::fingerCameAt = Clock::time();
  for (Node* node : Touch::receivers(pixels)) all.push_back({node, pixels, Clock::time(), !all.empty(), isTooEarly});
  for (Press& press : all) beginPress(press, pixels);
}

void TouchDispatch::move(int finger, Vec2 pixels, Vec2 way) {
  for (Press& press : presses()[finger]) followFinger(press, pixels, way);
}

void TouchDispatch::up(int finger, Vec2 pixels) {
  std::vector<Press>& all = presses()[finger];
  for (const Press& press : all) endDrag(press, pixels);
  Taps::hasTapped = Taps::isTap(all, pixels);
  if (!Taps::hasTapped)
    for (Press& press : all) cancelPress(press);

  std::vector<Ptr<Node>> tapped;
  for (const Press& press : all)
    if (press.node) tapped.push_back(press.node);
  for (const Ptr<Node>& node : tapped) Taps::willClick(node, pixels);
  for (Press& press : all) letGo(press);
  Taps::hasTapped = false;
  presses().erase(finger);
  for (const Ptr<Node>& node : tapped) click(node);
}

void TouchDispatch::cancel(int finger, Vec2 pixels) {
  std::vector<Press>& all = presses()[finger];
  for (const Press& press : all) endDrag(press, pixels);
  for (Press& press : all) cancelPress(press);
  presses().erase(finger);
}

void TouchDispatch::wheel(Vec2 pixels, float steps) {
  Node* node = Touch::at(pixels);
  if (!node) return;
  if (ScrollView* list = listAt(node, pixels)) return list->wheel(steps);
  notify(node, [&](TouchEvents& heard) { heard.wheel(node, steps); });
}

void TouchDispatch::start() {
  SceneTree::get().onLeave = [](Node* node) { Touch::release(node); };
  Loop::at(Loop::input, [] { Input::readWindow(); });
  Loop::at(Loop::last, [] { Input::nextFrame(); });
}

// ---- components

TouchEvents& touch(Node* node) { return *node->ensure<TouchEvents>(); }

bool TouchStop::stops(const Node* node) {
  for (; node; node = node->parent())
    if (const TouchStop* stop = node->get<TouchStop>(); stop && stop->isLeaving) return true;
  return false;
}

bool TouchEvents::followsFinger(const Node* node) {
  const TouchEvents* events = node->get<TouchEvents>();
  return events && !events->drag.empty();
}

void TouchEvents::showPressed(bool down) {
  if (looksPressed_ != down) {
    looksPressed_ = down;
    look(node.get(), down);
  }
}

void PressTo::onCreate() { touch(node.get()).look.add(this, &PressTo::pass); }
void PressTo::pass(Node*, bool down) {
  if (target) touch(target.get()).showPressed(down);
}

}  // namespace game
