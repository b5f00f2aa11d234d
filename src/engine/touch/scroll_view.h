// Lets the player drag the content of a clipping panel. It belongs on the panel's node, and the content is below that.
// Scrolling by d moves the panel by d and its clip window back, so the window stays where it is.
#pragma once
#include "engine/draw/panel.h"
#include "engine/scene/node.h"

namespace game {

class Slider;

class ScrollView : public Component {
 public:
  enum Movement { none, horizontal, vertical, both };
  // What happens when the finger is lifted: the view stops, flings on, flings on and springs back, or does what lists
  // need.
  enum DragEffect { Stop, Momentum, MomentumAndSpring, BRACKWELL };

  Movement movement = vertical;
  DragEffect dragEffect = MomentumAndSpring;
  bool fixedWhenFits = false;
  // The point at which content and view are aligned by reset(), as fractions of the view from the lower left.
  Vec2 contentPivot{0, 1};
  bool centredWhenFits = false;  // whether content that is narrower than the view is centred horizontally
  bool restrict = true;          // whether the content is kept inside
  float scrollStep = 100;
  Ptr<Slider> bar;          // its value is 1 at the end
  Handlers<> dragFinished;  // called when the finger is lifted, but not with BRACKWELL
  // Gets whole steps of the wheel, up positive. If there is a handler, it moves the view instead, e.g. page by page.
  Handlers<int> wheelTurned;

  bool canMoveHorizontally() const { return movement == horizontal || movement == both; }
  bool canMoveVertically() const { return movement == vertical || movement == both; }
  Panel* panel() const;
  Rect bounds() const;      // rectangle around all active widgets below, in the panel's units; measured at each call
  Vec2 correction() const;  // how far the panel has to move so that the content leaves no gap
  void moveBy(Vec2 way);
  Vec2 flingWay() const;     // about how far a fling will still move it
  void halt();               // stops it without springing back, so that other code can move it
  void reset();              // aligns content and view at `contentPivot`, on the axes on which it can move
  void scroll(float steps);  // a tiny step only brings the content inside
  bool restrictWithinBounds(bool atOnce = false);
  void RestrictBrackwellWithinBounds();  // moves gradually to the corrected position, in whole units

  // ---- events of the finger, from the touch system. Positions are in pixels.
  bool pressBegan(Vec2 pixels);  // false if the view already follows another finger
  bool isPressed() const { return pressed_; }
  // Whether the content moved too fast for anybody to hit a row, so that the finger only stops it.
  bool wasFlying() const { return wasFlying_; }
  void dragged(Vec2 pixels);
  Vec2 fingerWay() const { return along(finger_ - pressedAt_); }  // zero if the content doesn't move
  void pressEnded();
  void wheel(float steps);

  void onMotion() override;

 private:
  Vec2 along(Vec2 way) const;  // the part of `way` on the axes on which it can move
  Rect restingArea() const;    // the window without its soft edges, where the content is faded
  bool inside() const;
  void setWay(Vec2 way);  // moves the panel by `way` from where it was at the press
  void fling();
  void drift();
  void showBar();

  // Positions of the finger, the panel and the clip window when the finger came down.
  Vec2 pressedAt_, pressPosition_, pressOffset_;
  double pressTime_ = 0, dragTime_ = 0;
  Vec2 finger_;
  Vec2 kept_;  // the last `way` with which the content was inside
  Vec2 speed_;
  float wheelSteps_ = 0;  // fractions of a step, which touch pads send
  bool pressed_ = false;
  bool wasFlying_ = false;  // at the last press
  bool armed_ = false;      // whether the bounds still have to be checked once, when it comes to rest
};

}  // namespace game
