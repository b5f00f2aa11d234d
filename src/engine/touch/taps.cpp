#include "engine/touch/taps.h"

#include <algorithm>

#include "engine/scene/clock.h"
#include "engine/text/label.h"
#include "engine/touch/dispatch.h"
#include "engine/touch/one_by_one.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/touch.h"
#include "engine/touch/way_back.h"

namespace game {

// ---- when the finger comes down

namespace {
// The last tap, and what has happened at its place since.
struct {
  Vec2 pixels;
  Ptr<Node> node;     // null if it is gone, or if a tap on it now does something else
  int window = 0;     // `TouchStop::windowOf` the node
  std::string words;  // on the node
  bool isWayBack = false, isOneByOne = false;
  bool hasHiddenItself = false;  // whether the node was hidden by its own click
  double answered = -1;          // time of the tap; if a busy sign has followed, the time when that closed
  Ptr<Node> lyingThere;          // what a finger would touch there now
  int lyingWindow = 0;           // the window of that
  double lyingSince = -1;        // time of the last change there
} last;

// How long the player needs to see what has just come under the finger, in seconds.
constexpr double kGlance = 0.5;

std::string wordsOn(const Node* node) {
  std::string words;
  for (const Label* label : node->all<Label>()) words += label->text();
  return words;
}

Node* lowestReceiver(Vec2 pixels) {
  const std::vector<Node*> all = Touch::receivers(pixels);
  return all.empty() ? nullptr : all.back();
}

// Whether `node` is the next state of the button that was tapped last, e.g. there is a button for each of three views.
// The click itself has put it there. What the server's reply puts there is something else, and so is the map behind the
// button.
bool isNextState(const Node* node) { return last.hasHiddenItself && !TouchEvents::followsFinger(node); }

bool isNextOfMany(const Node* node) { return last.isOneByOne && node->get<OneByOne>() && wordsOn(node) == last.words; }

bool isNextWayBack(const Node* node) {
  const bool isOlder = TouchStop::windowOf(node) < last.window;  // than the window that was closed
  return last.isWayBack && isOlder && node->get<WayBack>();
}

// Notices changes until half a second after the tap or its reply. So where something always moves, e.g. in a battle, a
// tap counts again after a second at most.
void lookAtLastPlace() {
  const double now = Clock::time();
  if (TouchDispatch::isBusy()) last.answered = now;
  if (TouchDispatch::isBusy() || now - last.answered >= kGlance) return;
  Node* lying = lowestReceiver(last.pixels);
  const int window = lying ? TouchStop::windowOf(lying) : 0;
  // A window grows while it opens, and its parts move under the finger. The player sees it from the beginning.
  const bool isOpening = window != last.window && window == last.lyingWindow;
  if (last.lyingThere != lying && !isOpening) last.lyingSince = now;
  last.lyingThere = lying;
  last.lyingWindow = window;
}
}  // namespace

void Taps::watchLastPlace() {
  constexpr double pause = 0.1;  // a look goes through all areas on the screen, which takes too long for every frame
  static double lastLook = -1;
  if (Clock::time() - lastLook < pause) return;
  lastLook = Clock::time();
  lookAtLastPlace();
}

bool Taps::mayBegin(Vec2 pixels) {
  constexpr float nearby = 100, samePlace = 40;
  const float way = Touch::distance(pixels - last.pixels);
  if (way >= nearby || TouchDispatch::isBusy()) return true;
  lookAtLastPlace();
  const Node* node = lowestReceiver(pixels);
  if (!node || node == last.node) return true;

  // What is behind a closing window can be seen as soon as that begins to fade.
  const int window = TouchStop::windowOf(node);
  const double seenSince = window < last.window ? last.answered : last.lyingSince;
  if (Clock::time() - seenSince >= kGlance) return true;

  // Another window is new everywhere. But quick taps may close one window after the other.
  if (window != last.window) return isNextWayBack(node);

  // In the same window, another row of a list may lie there now.
  const bool hasChanged = !last.node || last.lyingThere != last.node;
  return !hasChanged || way >= samePlace || isNextState(node) || isNextOfMany(node);
}

void Taps::willClick(const Ptr<Node>& node, Vec2 pixels) {
  if (TouchDispatch::isBusy()) return;  // only the busy sign gets this tap; the player sees the window behind it
  const double now = Clock::time();
  last = {.pixels = pixels,
          .node = node,
          .window = TouchStop::windowOf(node.get()),
          .words = wordsOn(node.get()),
          .isWayBack = node->get<WayBack>() != nullptr,
          .isOneByOne = node->get<OneByOne>() != nullptr,
          .answered = now,
          .lyingThere = node,
          .lyingWindow = TouchStop::windowOf(node.get()),
          .lyingSince = now};
}

void Taps::hasClicked(const Ptr<Node>& node) {
  if (node && node == last.node) last.hasHiddenItself = !node->activeInScene();
}

void Taps::hasNewMeaning(const Node* button) {
  if (!last.node || !last.node->isUnder(button)) return;
  last.node = nullptr;
  last.lyingSince = Clock::time();
}

// ---- when the finger lifts

// If the finger touches several nodes, such as a lesson's hole and the button beneath it, either all of them get the
// tap or none.
bool Taps::isTap(const std::vector<Press>& presses, Vec2 pixels) {
  constexpr float tapEnds = 100;  // 7 mm on a phone: a thumb rolls as it lifts
  const std::vector<Node*> touched = Touch::receivers(pixels);
  return std::ranges::all_of(presses, [&](const Press& press) {
    if (!press.node) return true;  // disabled or gone: the others decide
    const bool isStillTouched = std::ranges::count(touched, press.node.get()) > 0;
    const bool hasMovedAway = press.moved > (TouchEvents::followsFinger(press.node.get()) ? dragBegins : tapEnds);
    const bool hasFlungList = press.scroll && press.scroll->flingWay() != Vec2{};
    return isStillTouched && !hasMovedAway && !hasFlungList;
  });
}

}  // namespace game
