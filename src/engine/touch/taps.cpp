#include "engine/touch/taps.h"

#include <algorithm>

#include "engine/scene/clock.h"
#include "engine/touch/collider.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/touch.h"

namespace game {

// ---- when the finger comes down

namespace {
// The last tap.
struct {
  Vec2 pixels;
  Ptr<Node> node;
  std::string series;
  double beganAt = -1;      // when the finger came down
  double changedAt = -1;    // when the screen changed because of the tap: at once or later, e.g. with the reply
  bool hasChanged = false;  // whether it changed later
} last;

// The second tap of a double tap begins sooner than this after the first one, in seconds.
constexpr double kDoubleTap = 0.35;

Node* lowestReceiver(Vec2 pixels) {
  const std::vector<Node*> touched = Touch::receivers(pixels);
  return touched.empty() ? nullptr : touched.back();
}

// Returns the latest of these times of the node and those around it, or -1 if nothing says when they have come.
double latest(double TouchStop::* time, const Node* node) {
  double found = -1;
  for (; node; node = node->parent())
    if (const TouchStop* comer = node->get<TouchStop>()) found = std::max(found, comer->*time);
  return found;
}

std::string seriesOf(const Node* node) {
  for (; node; node = node->parent())
    if (const TouchEvents* events = node->get<TouchEvents>(); events && !events->series.empty()) return events->series;
  return "";
}
}  // namespace

bool Taps::mayBegin(Vec2 pixels) {
  constexpr float nearby = 100;
  const Node* touched = lowestReceiver(pixels);
  const double now = Clock::time(), until = latest(&TouchStop::newUntil, touched);
  const bool isNextTap = now - last.changedAt < toSee && Touch::distance(pixels - last.pixels) < nearby;
  if (!isNextTap) return now >= until;

  const bool isSameButton = lowestReceiver(last.pixels) == last.node;
  const bool isExpected = now >= latest(&TouchStop::unexpectedUntil, touched);
  const bool isInSeries = !last.series.empty() && last.series == seriesOf(touched) && isExpected;
  const bool hasChanged = last.hasChanged || !isSameButton;
  if (hasChanged && now - last.beganAt < (isSameButton || isInSeries ? kDoubleTap : toSee)) return false;
  return isInSeries || (now >= until && (isSameButton || until > last.beganAt));
}

void Taps::countAsNew(Node* node, double secondsToSee) {
  auto* comer = node->ensure<TouchStop>();
  comer->newUntil = Clock::time() + secondsToSee;
  if (Clock::time() != last.changedAt) comer->unexpectedUntil = comer->newUntil;
}

void Taps::willClick(const Ptr<Node>& node, Vec2 pixels) {
  last = {pixels, node, seriesOf(node.get()), fingerCameAt, Clock::time()};
  clicked(*node);
}

void Taps::screenChanged() {
  last.beganAt = fingerCameAt;  // later than the tap if the player has gone on tapping while nothing happened
  last.changedAt = Clock::time();
  last.hasChanged = true;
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
