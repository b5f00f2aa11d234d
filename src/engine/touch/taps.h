// Decides which touches count as taps: `mayBegin` when the finger comes down, `isTap` when it lifts.
//
// What has come under the finger can be tapped once the player has had time to see it: a window after a quarter of a
// second, anything else after half a second. Windows and rows know when they have come (`countAsNew`); anything
// else counts as new only near the last tap. The button just tapped needs no wait, nor does the next one of its series
// (`TouchEvents::series`), unless it has moved up by itself, too, e.g. because somebody else has answered.
//
// If anything has changed since the last tap, another one near it can be the second half of a double tap. So it does
// nothing within 0.35 seconds, and nothing to another button, such as one of a new window, within half a second.
#pragma once
#include <vector>

#include "engine/scene/node.h"

namespace game {

class DragItem;
class ScrollView;

// One of the nodes that a finger touches, from when it comes down until it lifts.
struct Press {
  Ptr<Node> node;  // null once the press has ended early, e.g. because the finger scrolls a list or the node was hidden
  Vec2 began;      // in pixels
  double beganAt = 0;
  bool isBeneath = false;   // under a widget that lets touches through: it gets taps, but can't be dragged
  bool isTooEarly = false;  // for a tap, see `Taps::mayBegin`. The finger can drag, but until then presses nothing
  bool isHold = false;      // holding the node has already had an effect, so lifting the finger is no tap
  float moved = 0;          // the finger's furthest distance from `began`, as `Touch::distance`
  Ptr<ScrollView> scroll;
  Ptr<DragItem> carried;
};

class Taps {
 public:
  // As `Touch::distance`. A finger that moves further than this drags what can be dragged, e.g. a list.
  static constexpr float dragBegins = 30;

  static bool mayBegin(Vec2 pixels);
  static bool isTap(const std::vector<Press>& presses, Vec2 pixels);
  static inline bool hasTapped = false;  // for handlers of `TouchEvents::press`: whether the finger lifts after a tap

  static inline Handlers<const Node&> clicked;  // called before the node's own handlers

  // How long players need to see a new row or button, and a new window, in seconds. The first is a little less than
  // half a second, because a change only comes when the finger has lifted.
  static constexpr double toSee = 0.45, toSeeWindow = 0.25;
  static void countAsNew(Node* node, double secondsToSee);  // for windows that open, and rows that come or move

  // From these `mayBegin` knows the last tap.
  static inline double fingerCameAt = -1;                     // when a finger last came down, as `Clock::time`
  static void willClick(const Ptr<Node>& node, Vec2 pixels);  // before the node's handlers are called
  static void screenChanged();  // later than the tap, but because of it, e.g. when its busy sign closes
};

}  // namespace game
