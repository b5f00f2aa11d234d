#include "engine/touch/dispatch.h"

#include <limits>
#include <map>

#include "engine/draw/camera.h"
#include "engine/draw/panel.h"
#include "engine/draw/widget.h"
#include "engine/draw/window.h"
#include "engine/scene/scene.h"
#include "engine/scene/tree.h"
#include "engine/text/label.h"
#include "engine/touch/collider.h"
#include "engine/touch/drag_item.h"
#include "engine/touch/input.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/touch.h"
#include "engine/touch/way_back.h"

namespace game {

// How far a finger moves, in units of a window 900 units high: on a phone, 14 units are a millimetre.
static constexpr float kDragBegins = 30;  // where something can be dragged, e.g. a list; on the map, too, taps end here
static constexpr float kTapEnds = 100;    // elsewhere: a thumb rolls as it lifts

// ---- positions

float Touch::distance(Vec2 pixels) { return pixels.length() * 900 / float(std::max(Window::pixelHeight(), 1)); }
Vec2 Touch::toWorld(Vec2 pixels, const Node* near) {
  if (const Camera* stage = Camera::stageOf(near)) return stage->toWorld(pixels);
  const float perUnit = Window::pixelsPerUnit();
  return {pixels.x / perUnit - Window::units().x / 2, pixels.y / perUnit - Window::units().y / 2};
}

bool Collider::contains(Vec2 worldPoint) const {
  const Vec2 p = node->toLocal(worldPoint);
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
  return {least.x, least.y, most.x - least.x, most.y - least.y};
}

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
  SceneTree::get().forAll([&](Component* component) {
    const auto* collider = dynamic_cast<Collider*>(component);
    if (!collider || !collider->shown() || !collider->node->activeInScene()) return;
    if (const Camera* stage = Camera::stageOf(collider->node.get()); !stage || stage->onScreen())
      shown.push_back(collider);
  });
  return shown;
}

static bool liesUnder(const Collider* collider, Vec2 pixels) {
  const Vec2 world = Touch::toWorld(pixels, collider->node.get());
  return collider->contains(world) && insideClipWindows(collider->node.get(), world);
}

static bool isAt(const Node* node, Vec2 pixels) {
  const Collider* area = node && node->activeInScene() ? node->get<Collider>() : nullptr;
  return area && liesUnder(area, pixels);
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
    if (!window->clipping() || (behind && !window->isAbove(*behind)) || (nearest && !window->isAbove(*nearest))) return;
    if (insideClipWindows(window->node.get(), world)) nearest = window;
  });
  return nearest ? nearest->node->get<ScrollView>() : nullptr;
}

static ScrollView* listAt(const Node* node, Vec2 pixels) {
  ScrollView* around = node->above<ScrollView>();
  const TouchEvents* events = node->get<TouchEvents>();
  return around || (events && !events->drag.empty()) ? around : listInFrontOf(node, pixels);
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
struct Held {
  Ptr<Node> node;
  Vec2 began;
  bool isBeneath = false;  // under a widget that lets touches through: gets taps, but can't be dragged
  float moved = 0;         // the finger's furthest distance from `began`
  Ptr<ScrollView> scroll;
  Ptr<DragItem> carried;
};
// The nodes that each finger touches, from the top. They are chosen when the finger comes down, and stay the same until
// it is lifted.
std::map<int, std::vector<Held>>& heldNodes() {
  static std::map<int, std::vector<Held>> all;
  return all;
}
Ptr<Node> currentNode;
Ptr<Node> keptPressed;  // keeps looking pressed after the finger has lifted, e.g. while its request is pending

std::string wordsOn(const Node* node) {
  std::string words;
  for (const Label* label : node->all<Label>()) words += label->text();
  return words;
}

// Longest pause between two quick taps, in seconds; a player who has seen a new window takes longer.
constexpr double kQuick = 0.5;

// The quick taps that the player has made at one place since the last pause, by window.
struct {
  struct Tap {
    Ptr<Node> node;
    std::string words;
    Vec2 pixels;
  };
  std::map<int, Tap> taps;
  Vec2 pixels;
  double heard = -1, touched = -1;
  int window = 0;
  bool wentBack = false;

  bool goesOn() const { return Clock::time() - touched < kQuick; }
  void note(Vec2 at, const Ptr<Node>& node) {
    if (!goesOn()) taps.clear();
    pixels = at, heard = touched = Clock::time();
    if (keptPressed) return;  // the busy sign got this tap, not the window behind it
    window = TouchStop::windowOf(node.get());
    wentBack = node->get<WayBack>();
    taps[window] = {node, wordsOn(node.get()), at};
  }
  // A button that is hidden by its own click makes way for its next state (e.g. there is one for each of three views),
  // and the next quick tap is meant for that. What replaces a button later, with the server's reply, is something else.
  void acceptNextStateOf(const Ptr<Node>& clicked) {
    if (!clicked || clicked->activeInScene()) return;
    std::erase_if(taps, [&](const auto& tap) { return tap.second.node == clicked; });
  }
  // Another row of a list may lie there now, because the tapped one was removed or the list has scrolled. One with the
  // same words is meant all the same: a player may delete one letter after the other.
  bool isReplacedBy(const Node* hit, float way) const {
    constexpr float samePlace = 40;
    const auto before = taps.find(TouchStop::windowOf(hit));
    if (before == taps.end() || way >= samePlace) return false;
    const Tap& tap = before->second;
    if (tap.node == hit || isAt(tap.node.get(), tap.pixels)) return false;
    const std::string says = wordsOn(hit);  // empty for the next line of a story, which quick taps may skip
    return !says.empty() && says != tap.words;
  }
  bool means(const Node* hit, float way) const {
    if (isReplacedBy(hit, way)) return false;
    const int other = TouchStop::windowOf(hit);
    const bool wasThereBefore = other < window;  // else the player hasn't read that window yet
    return Clock::time() - heard >= kQuick || other == window || (wentBack && wasThereBefore && hit->get<WayBack>());
  }
} drumming;

template <class Call>
void tell(Node* node, Call call) {
  TouchEvents* events = node->get<TouchEvents>();
  if (!events || events->deaf || TouchStop::stops(node)) return;
  const Ptr<Node> before = std::exchange(currentNode, node);
  Camera::setCurrent(Camera::stageOf(node));
  call(*events);
  currentNode = before;
  Camera::setCurrent(Camera::stageOf(before.get()));
}

void letGo(Held& held) {
  const Ptr<Node> node = std::exchange(held.node, nullptr);
  if (!node) return;
  if (TouchEvents* events = node->get<TouchEvents>()) events->press(node.get(), false);
}

void showLifted(const Ptr<Node>& node) {
  TouchEvents* events = node && node != keptPressed ? node->get<TouchEvents>() : nullptr;
  if (events) events->showPressed(false);
}

void giveUpPress(Held& held) {
  const Ptr<Node> node = held.node;
  letGo(held);
  showLifted(node);
}

bool crossesList(const ScrollView* list, Vec2 way) {
  if (!list) return true;
  return std::abs(way.x) > std::abs(way.y) ? !list->canMoveHorizontally() : !list->canMoveVertically();
}

// Lets the finger drag the item that it touches, if this is possible. Called at the first real movement.
void tryToLift(Held& held, Vec2 way) {
  DragItem* item = held.node ? held.node->get<DragItem>() : nullptr;
  if (!item || !item->enabled() || !crossesList(held.scroll.get(), way)) return;
  guarded([&] { return placeOfCall("lifting", AnyPtr(item)); }, [&] { held.carried = item->startDragging(); });
  if (!held.carried) return;
  if (const Ptr<ScrollView> list = std::exchange(held.scroll, nullptr)) list->pressEnded();
  giveUpPress(held);
}

void carry(const Held& held, Vec2 from, Vec2 to) {
  if (!held.carried || !held.carried->dragging()) return;
  const Node* node = held.carried->node.get();
  held.carried->follow(Touch::toWorld(to, node) - Touch::toWorld(from, node));
}

void drop(const Ptr<DragItem>& carried, Vec2 pixels) {
  if (!carried || !carried->dragging()) return;
  guarded([&] { return placeOfCall("dropping", carried); },
          [&] { carried->droppedOn(Touch::at(pixels, carried->node.get())); });
}

// Moves the list with the finger. The node under the finger is no longer pressed then, because the player didn't mean
// it.
void scroll(Held& held, Vec2 pixels) {
  guarded("scroll view", [&] {
    held.scroll->dragged(pixels);
    if (Touch::distance(held.scroll->fingerWay()) > kDragBegins) giveUpPress(held);
  });
}

bool hearsDrags(const Node* node) {
  const TouchEvents* events = node->get<TouchEvents>();
  return events && !events->drag.empty();
}

void beginPress(Held& held, Vec2 pixels) {
  Node* node = held.node.get();
  if (!node) return;
  TouchEvents* events = node->get<TouchEvents>();
  ScrollView* around = held.isBeneath || hearsDrags(node) ? nullptr : listAt(node, pixels);
  if (around) guarded("scroll view", [&] { held.scroll = around->pressBegan(pixels) ? around : nullptr; });
  if ((events && events->deaf) || TouchStop::stops(node)) held.node = nullptr;
  if (around && around->wasFlying()) return void(held.node = nullptr);
  tell(node, [&](TouchEvents& heard) {
    heard.press(node, true);
    heard.showPressed(true);
  });
}

void followFinger(Held& held, Vec2 pixels, Vec2 way) {
  const float before = held.moved;
  held.moved = std::max(before, Touch::distance(pixels - held.began));
  if (held.isBeneath) return;
  carry(held, pixels - way, pixels);
  if (before <= kDragBegins && held.moved > kDragBegins) {
    tryToLift(held, pixels - held.began);
    carry(held, held.began, pixels);
  }
  if (held.scroll) scroll(held, pixels);
  if (!held.node) return;
  const Vec2 units = way * (1 / Window::pixelsPerUnit());
  tell(held.node.get(), [&](TouchEvents& heard) { heard.drag(held.node.get(), units); });
}

// Whether the touch is a tap. If it hits several nodes, such as a lesson's hole and what lies beneath it, either all of
// them get the tap or none.
bool isTap(const std::vector<Held>& all, Vec2 pixels) {
  const std::vector<Node*> hit = Touch::receivers(pixels);
  return std::ranges::all_of(all, [&](const Held& held) {
    if (!held.node) return true;  // disabled, or gone since: the others decide
    const float tapEnds = hearsDrags(held.node.get()) ? kDragBegins : kTapEnds;
    return held.moved <= tapEnds && std::ranges::count(hit, held.node.get()) > 0;
  });
}

void endPress(const Held& held, Vec2 pixels, bool isTapped) {
  drop(held.carried, pixels);
  if (held.scroll) guarded("scroll view", [&] { held.scroll->pressEnded(); });
  const bool isFlung = held.scroll && held.scroll->flingWay() != Vec2{};
  if (!isTapped || isFlung || !held.node || !held.node->activeInScene()) return;
  if (std::ranges::count(Touch::receivers(pixels), held.node.get()) == 0) return;
  tell(held.node.get(), [&](TouchEvents& heard) { heard.tapped(held.node.get()); });
  if (held.node) tell(held.node.get(), [&](TouchEvents& heard) { heard.click(held.node.get()); });
}
}  // namespace

Node* Touch::current() { return currentNode.get(); }

bool Touch::isHeardAt(Vec2 pixels) {
  constexpr float near = 100;
  const float way = distance(pixels - drumming.pixels);
  if (!drumming.goesOn() || way >= near || keptPressed) return true;
  const std::vector<Node*> hit = receivers(pixels);
  return hit.empty() || drumming.means(hit.back(), way);
}

void Touch::keepPressed() {
  letUp();
  keptPressed = currentNode;
  if (keptPressed) touch(keptPressed.get()).showPressed(true);
}

void Touch::letUp() { showLifted(std::exchange(keptPressed, nullptr)); }

void Touch::release(Node* node) {
  if (node == keptPressed) letUp();
  for (auto& [finger, all] : heldNodes())
    for (Held& held : all)
      if (held.node == node) giveUpPress(held);
}

void TouchDispatch::down(int finger, Vec2 pixels) {
  std::vector<Held>& all = heldNodes()[finger] = {};
  if (!Touch::isHeardAt(pixels)) return void(drumming.touched = Clock::time());
  for (Node* node : Touch::receivers(pixels)) all.push_back({node, pixels, !all.empty()});
  for (Held& held : all) beginPress(held, pixels);
}

void TouchDispatch::move(int finger, Vec2 pixels, Vec2 way) {
  for (Held& held : heldNodes()[finger]) followFinger(held, pixels, way);
}

void TouchDispatch::up(int finger, Vec2 pixels) {
  const std::vector<Held> all = heldNodes()[finger];
  const bool isTapped = isTap(all, pixels);
  for (const Held& held : all)
    if (isTapped && held.node) drumming.note(pixels, held.node);
  for (Held& held : heldNodes()[finger]) letGo(held);
  heldNodes().erase(finger);
  for (const Held& held : all) endPress(held, pixels, isTapped);
  for (const Held& held : all) {
    drumming.acceptNextStateOf(held.node);
    showLifted(held.node);
  }
}

void TouchDispatch::wheel(Vec2 pixels, float steps) {
  Node* node = Touch::at(pixels);
  if (!node) return;
  if (ScrollView* list = listAt(node, pixels)) return list->wheel(steps);
  tell(node, [&](TouchEvents& heard) { heard.wheel(node, steps); });
}

void TouchDispatch::start() {
  SceneTree::get().leaving = [](Node* node) { Touch::release(node); };
  Loop::at(Loop::input, [] { Input::readWindow(); });
  Loop::at(Loop::last, [] { Input::nextFrame(); });
}

// ---- components

TouchEvents& touch(Node* node) { return *node->ensure<TouchEvents>(); }

int TouchStop::windowOf(const Node* node) {
  const TouchStop* stop = node->above<TouchStop>();
  return stop ? stop->number_ : 0;
}

bool TouchStop::stops(const Node* node) {
  for (; node; node = node->parent())
    if (const TouchStop* stop = node->get<TouchStop>(); stop && stop->isDeaf) return true;
  return false;
}

void TouchEvents::showPressed(bool down) {
  if (std::exchange(looksPressed_, down) != down) look(node.get(), down);
}

void PressTo::onCreate() { touch(node.get()).look.add(this, &PressTo::pass); }
void PressTo::pass(Node*, bool down) {
  if (target) touch(target.get()).showPressed(down);
}

}  // namespace game
