// What the player's fingers do on the map. One finger moves the map or taps; held down for a second, it lifts a girl.
// Two fingers zoom, and so does the wheel. Points are in the coordinates of the layer, pixels in those of the window.
#pragma once
#include <vector>

#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/values.h"

namespace game {

class MapLayer;

class MapFingers : public Part {
 public:
  explicit MapFingers(MapLayer& map) : map(map) {}
  void listen();      // called when the layer is created
  void followZoom();  // goes on with a zoom; called in every frame
  void lintest();     // lin, "to lift": lifts a girl after a long press; called in every frame

  // The map's scale at the last press, but at most 1. Distances to bubbles are measured with it, because bubbles don't
  // shrink with the map.
  float mapscale = 1;
  static inline bool pressswitch = true;  // this frame has had no tap yet

  void testbutda();  // for scripts: reduces the map around the last press

 private:
  void onPress(bool pressed);
  void onDrag();
  void onWheel(float steps);

  // ---- one finger
  void fingerDown(Vec2 pixel);
  void fingerUp(Vec2 pixel);
  void holdMap(Vec2 pixel);
  bool isWhereItCameDown(Vec2 point) const;
  bool dragflag = false;              // the finger holds the map
  Vec2 beginposition, endposition;    // where the finger came down and went up
  Vec2 beginposition1, endposition1;  // the same in pixels
  Vec2 touchmidposback;               // where the finger came down, in the world's coordinates
  Vec2 mapbeginposition;              // the position of the map at that moment
  float pressdelay = 0;               // seconds for which the finger has been held down
  // chang'an, "long press": the finger was held down for long enough. linflag: the player carries somebody.
  bool changanflag = false, linflag = false;
  bool isForHiddenButtons = false;  // the finger came down where the hidden buttons were

  // ---- two fingers
  void secondFingerDown();
  void shoushipanduan();  // "reads the gesture"
  void zoom(float initialDistance, float distance);
  static int isEnlarge(Vec2 oldFirst, Vec2 oldSecond, Vec2 newFirst, Vec2 newSecond);
  Vec2 oldPosition1, oldPosition2;  // where they came down; equal while there was only one
  float startScale = 1;
  // The fingers have pinched, so neither of them taps as it lifts. Two thumbs that tap in turn are often down together
  // for a moment, too, but hardly move.
  bool pinchflag = false;

  // ---- a tap, in the world's coordinates. Those that return a `bool` return whether something was hit
  void tap(Vec3 world);
  bool onPressInOwn(Vec3 position1);  // map_taps.cpp
  bool onPressInTeach(Vec3 position1);
  void onPressWhenParty(Vec3 position1);
  bool onPressInOther(Vec3 position1);     // community/visits/map_visiting.cpp
  void onPressWhenConfig(Vec3 position1);  // decoration/map_arranging.cpp

  MapLayer& map;
};

}  // namespace game
