#include "engine/touch/taps.h"

#include <algorithm>

#include "engine/scene/clock.h"
#include "engine/touch/collider.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/touch.h"

namespace game {

// ---- when the finger comes down

namespace {
// The last tap, and what has happened at its place since.
struct {
  Vec2 pixels;
  Ptr<Node> node;
  bool isWayBack = false;
  double at = -1;
  double answeredAt = -1;  // when the busy sign that followed has closed
  Ptr<Node> lyingThere;    // what a finger would touch there now
  double changedAt = -1;   // when something else last came to lie there, or the reply came; -1 for never
} last;

// How long the player needs to see what has just come under the finger, and to react to a new window, in seconds.
constexpr double kGlance = 0.5, kReaction = 0.25;

// The second tap of a double tap comes sooner than this after the finger has lifted, in seconds. Longer times would
// lose taps of a player who goes on with the same button, e.g. to give a girl several cans.
constexpr double kDoubleTap = 0.35;

// A tap that comes sooner than this after a reply was begun before it, in seconds.
constexpr double kReply = 0.08;

// How long after a tap or its reply changes matter, in seconds. Some buttons take half a second to slide under the
// finger. Longer than this, taps would be lost where something always moves, e.g. in a battle.
constexpr double kWatched = 1;

bool isWatched() { return Clock::time() - std::max(last.at, last.answeredAt) < kWatched; }

Node* lowestReceiver(Vec2 pixels) {
  const std::vector<Node*> touched = Touch::receivers(pixels);
  return touched.empty() ? nullptr : touched.back();
}

// Whether a window or row came to this place less than `pause` seconds ago.
bool hasJustCome(Vec2 pixels, double TouchStop::* when, double pause) {
  for (const Node* node = lowestReceiver(pixels); node; node = node->parent())
    if (const TouchStop* comer = node->get<TouchStop>(); comer && Clock::time() - comer->*when < pause) return true;
  return false;
}

// Whether the touch was meant for what a new window covers now. It can be far from the last tap, e.g. if two thumbs
// collect coins all over the map.
bool isInNewWindow(Vec2 pixels) { return hasJustCome(pixels, &TouchStop::openedAt, kReaction); }

// Whether the touch was meant for another row, e.g. because the last tap has used up a present, and the next ones have
// moved up.
bool isOnNewRow(Vec2 pixels) { return hasJustCome(pixels, &TouchStop::movedInAt, kGlance); }

bool isSliding(const Node* node) {
  const Collider* area = node ? node->get<Collider>() : nullptr;
  return area && area->wayAhead() != Vec2{};
}

bool isWayBack(const Node& node) {
  const TouchEvents* events = node.get<TouchEvents>();
  return events && events->isWayBack;
}

bool isSameButton() {
  const Ptr<Node>& lying = last.lyingThere;
  return lying && (lying == last.node || (last.isWayBack && isWayBack(*lying)));
}

void lookAtLastPlace() {
  Node* lying = lowestReceiver(last.pixels);
  if (lying != last.lyingThere || isSliding(lying)) last.changedAt = Clock::time();
  last.lyingThere = lying;
}
}  // namespace

void Taps::watchLastPlace() {
  if (isWatched()) lookAtLastPlace();
}

bool Taps::mayBegin(Vec2 pixels) {
  constexpr float nearby = 100;
  if (isInNewWindow(pixels)) return false;
  if (!isWatched()) return true;
  if (Touch::distance(pixels - last.pixels) >= nearby) return !isOnNewRow(pixels);
  lookAtLastPlace();
  const double now = Clock::time();
  if (last.changedAt < 0 || now - last.changedAt >= kGlance) return true;
  return isSameButton() && now - last.at >= kDoubleTap && now - last.answeredAt >= kReply;
}

void Taps::willClick(const Ptr<Node>& node, Vec2 pixels) {
  last = {.pixels = pixels, .node = node, .isWayBack = isWayBack(*node), .at = Clock::time(), .lyingThere = node};
  clicked(*node);
}

void Taps::wasAnswered() {
  last.answeredAt = last.changedAt = Clock::time();
  last.lyingThere = last.node;
}

// ---- when the finger lifts

// If the finger touches several nodes, such as a lesson's hole and the button beneath it, either all of them get the
// tap or none.
bool Taps::isTap(const std::vector<Press>& presses, Vec2 pixels) {
  constexpr float tapEnds = 100;       // 7 mm on a phone: a thumb rolls as it lifts
  constexpr float slowestFlick = 500;  // units a second; a thumb rolls more slowly
  const std::vector<Node*> touched = Touch::receivers(pixels);
  return std::ranges::all_of(presses, [&](const Press& press) {
    if (press.isTooEarly || press.isHold) return false;
    if (!press.node) return true;  // disabled or gone: the others decide
    const bool isStillTouched = std::ranges::count(touched, press.node.get()) > 0;
    const bool hasMovedAway = press.moved > (TouchEvents::followsFinger(press.node.get()) ? dragBegins : tapEnds);
    const float way = Touch::distance(pixels - press.began);
    const bool hasFlicked = way > dragBegins && way > slowestFlick * float(Clock::time() - press.beganAt);
    const bool hasFlungList = press.scroll && press.scroll->flingWay() != Vec2{};
    return isStillTouched && !hasMovedAway && !hasFlicked && !hasFlungList;
  });
}

}  // namespace game
