// Lets a clipping panel be dragged. Sits on the panel's node, the content lies below it. Scrolling by d moves the panel
// by d and its clip window back, so the window stays where it is.
#pragma once
#include "engine/draw/panel.h"
#include "engine/scene/node.h"

namespace game {

class Slider;

class ScrollView : public Component {
 public:
  enum Movement { none, horizontal, vertical, both };
  // How it goes on when let go: stops, flings, flings and springs back, or the lists' own way.
  enum DragEffect { Stop, Momentum, MomentumAndSpring, BRACKWELL };

  Movement movement = vertical;
  DragEffect dragEffect = MomentumAndSpring;
  bool fixedWhenFits = false;
  Vec2 contentPivot{0, 1};       // fractions of the view from the lower left: where short content and the start line up
  bool centredWhenFits = false;  // sideways: content that a wider screen doesn't fill stands in the middle
  bool restrict = true;          // keep the content inside
  float scrollStep = 100;
  Ptr<Slider> bar;            // 1 = end
  Handlers<> dragFinished;    // at release, not with BRACKWELL
  Handlers<int> wheelTurned;  // whole steps, up positive. Who listens moves the view instead: page by page

  bool canMoveHorizontally() const { return movement == horizontal || movement == both; }
  bool canMoveVertically() const { return movement == vertical || movement == both; }
  Panel* panel() const;
  Rect bounds() const;      // box round all active widgets below, in the panel's units, measured now
  Vec2 correction() const;  // the way the panel must go so that the content leaves no gap
  void moveBy(Vec2 way);
  Vec2 flingWay() const;     // about how far it will still go by itself
  void halt();               // no further, and no spring back: somebody else takes over
  void reset();              // lines content and view up at the pivot, on the axes it moves
  void scroll(float steps);  // a tiny step only brings the content inside
  bool restrictWithinBounds(bool atOnce = false);
  void RestrictBrackwellWithinBounds();  // eases to the corrected position, in whole units

  // ---- the finger, from the touch system; pixels
  bool pressBegan(Vec2 pixels);                  // false: it already follows another one
  bool wasFlying() const { return wasFlying_; }  // the finger only stops it: nobody can aim at rows that fast
  void dragged(Vec2 pixels);
  Vec2 fingerWay() const { return along(finger_ - pressedAt_); }  // none for content that doesn't move
  void pressEnded();
  void wheel(float steps);

  void onMotion() override;

 private:
  Vec2 along(Vec2 way) const;  // only on the axes it moves
  Rect restingArea() const;    // the window without its soft edges, where the content would look erased
  bool inside() const;
  void setWay(Vec2 way);  // from where the panel stood at the press
  void fling();
  void drift();
  void showBar();

  // At the press: finger, panel and clip window.
  Vec2 pressedAt_, pressPosition_, pressOffset_;
  double pressTime_ = 0, dragTime_ = 0;
  Vec2 finger_;
  Vec2 kept_;  // the last way on which the content lay inside
  Vec2 speed_;
  float wheelSteps_ = 0;  // a touch pad gives fractions
  bool pressed_ = false;
  bool wasFlying_ = false;  // as it was pressed
  bool armed_ = false;      // one check of the bounds is due when it comes to rest
};

}  // namespace game
