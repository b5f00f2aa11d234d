// Decides which touches count as taps: `mayBegin` when the finger comes down, `isTap` when it lifts.
//
// After a tap, the same button can be tapped again at once, and so can the way back of the next screen. Anything else
// that comes under the finger can be tapped half a second later, and so can rows that have taken the place of others,
// e.g. because one was removed. A new window can be tapped a quarter of a second after it has opened, because the
// player has to see it first. If anything has changed since the first tap of a double tap, e.g. by the server's reply,
// the second one does nothing.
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

  // From these calls `mayBegin` knows the last tap. Each window has its own `TouchStop::openedAt`.
  static void watchLastPlace();                               // in each frame
  static void willClick(const Ptr<Node>& node, Vec2 pixels);  // before the node's handlers are called
  static void wasAnswered();                                  // when the busy sign that followed the tap closes
};

}  // namespace game
