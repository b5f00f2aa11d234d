#include "engine/touch/taps.h"

#include <algorithm>
#include <map>

#include "engine/scene/clock.h"
#include "engine/text/label.h"
#include "engine/touch/dispatch.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/touch.h"
#include "engine/touch/way_back.h"

namespace game {

// ---- when the finger comes down

namespace {
struct Tap {
  Ptr<Node> node;
  std::string words;  // on the node
  Vec2 pixels;
};

// The quick taps at one place since the last pause.
struct {
  std::map<int, Tap> inWindow;  // the last tap in each window, by `TouchStop::windowOf`
  Vec2 pixels;                  // of the last tap
  int window = 0;
  bool wasWayBack = false;
  double tapped = -1;   // time of the last tap
  double touched = -1;  // time of the last touch, whether it was a tap or not
} series;

// Longest pause between two quick taps, in seconds. A player who has seen a new window takes longer.
constexpr double kQuick = 0.5;

std::string wordsOn(const Node* node) {
  std::string words;
  for (const Label* label : node->all<Label>()) words += label->text();
  return words;
}

Node* lowestReceiver(Vec2 pixels) {
  const std::vector<Node*> all = Touch::receivers(pixels);
  return all.empty() ? nullptr : all.back();
}

// Whether `node` has taken the place of what was tapped in its window, e.g. because the tapped row of a list was
// removed or the list has scrolled. One with the same words is meant all the same, e.g. to delete one letter after the
// other. One without words is the next line of a story, which quick taps may skip.
bool hasTakenPlace(const Node* node) {
  const auto found = series.inWindow.find(TouchStop::windowOf(node));
  if (found == series.inWindow.end()) return false;
  const Tap& tap = found->second;
  if (node == tap.node || (tap.node && lowestReceiver(tap.pixels) == tap.node)) return false;
  const std::string words = wordsOn(node);
  return !words.empty() && words != tap.words;
}
}  // namespace

// The second of two quick taps at one place may hit something that the player hasn't seen yet.
bool Taps::mayBegin(Vec2 pixels) {
  constexpr float nearby = 100, samePlace = 40;
  const float way = Touch::distance(pixels - series.pixels);
  const bool isSecond = Clock::time() - series.touched < kQuick && way < nearby;
  const Node* node = isSecond ? lowestReceiver(pixels) : nullptr;
  if (!node || TouchDispatch::isBusy()) return true;

  // In the same window, another row of a list may lie there now.
  if (way < samePlace && hasTakenPlace(node)) return false;

  // In another window, the player first has to see it.
  const int window = TouchStop::windowOf(node);
  if (window == series.window || Clock::time() - series.tapped >= kQuick) return true;

  // But quick taps may close one window after the other, except one that has opened after the first tap.
  const bool isOlder = window < series.window;
  return isOlder && series.wasWayBack && node->get<WayBack>();
}

void Taps::ignored() { series.touched = Clock::time(); }

void Taps::willClick(const Ptr<Node>& node, Vec2 pixels) {
  if (Clock::time() - series.touched >= kQuick) series.inWindow.clear();
  series.pixels = pixels;
  series.tapped = series.touched = Clock::time();
  if (TouchDispatch::isBusy()) return;  // only the busy sign gets this tap; the player sees the window behind it
  series.window = TouchStop::windowOf(node.get());
  series.wasWayBack = node->get<WayBack>();
  series.inWindow[series.window] = {node, wordsOn(node.get()), pixels};
}

// A button that is hidden by its own click makes way for its next state (e.g. there is one for each of three views),
// and the next quick tap is meant for that. What replaces a button later, with the server's reply, is something else.
void Taps::hasClicked(const Ptr<Node>& node) {
  if (node && !node->activeInScene())
    std::erase_if(series.inWindow, [&](const auto& tap) { return tap.second.node == node; });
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
