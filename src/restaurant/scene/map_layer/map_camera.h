// Moves and scales the map under the screen, which the map always covers. Points of the screen are in the coordinates
// of the layer, points of the map in pixels of its picture.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/values.h"

namespace game {

class Che;
class MuLayer;
class PMap;

class MapCamera : public Part {
 public:
  using automovecallback = std::function<void()>;
  static constexpr float minPinchZoom = 0.5f, maxPinchZoom = 1.45f, pinchSpeed = 0.025f;

  MapCamera(const MuLayer& screen, const Ptr<PMap>& map) : screen(screen), map(map) {}

  // ---- where the view is
  Vec2 screenMiddle() const;
  Vec2 middle() const;                // the point of the map that is in the middle of the screen
  Vec2 pointAt(Vec2 pixel) const;     // the point of the screen at this pixel of the window
  bool inscreenbyjj(Vec3 pos) const;  // whether this point of the map can be seen
  static Vec2 middleOfFloor(bool upper);

  // ---- at once. All of these keep the screen covered
  void centreOn(Vec2 mapPoint);
  void placeMap(Vec2 position, float scale);
  void zoomAbout(Vec2 point, float scale);  // this point of the screen stays in place
  void setsuofang(int result);              // suofang, "zoom": 1 enlarges by one step, -1 reduces

  // ---- gliding until a point of the map is in the middle of the screen
  void movePMapTo(float x, float y, float scale);
  void movePMapTo(Vec3 worldpos, float scale, automovecallback whenThere);
  void movescreentomid(bool tflag);  // true: to the middle of the upper floor; false: to that of the ground floor
  void setscreenbyjj(Vec3 pos);
  void automove();            // called in every frame
  bool automoveflag = false;  // the map is still gliding
  void followVehicle();       // called in every tick
  Ptr<Che> nowche;            // the vehicle that the view follows until it reaches the edge of the map, or null

  // ---- zooming towards a scale, while the point of the map under this pixel stays in place
  void zoomTo(float scale, Vec2 pixel);
  void stepZoom(bool evenly);  // called in every frame of the zoom
  bool suofangflag = false;    // the scale is still changing towards `targetPinchZoom`
  float targetPinchZoom = 1;
  float allowedZoom(float scale) const;  // the nearest scale that is allowed

 private:
  Vec2 allowedPlace(Vec2 position, float scale) const;

  const MuLayer& screen;
  const Ptr<PMap>& map;
  float automovex = 0, automovey = 0, automovescale = 1;
  automovecallback mautomovecallback;
  Vec2 zoomposition;  // the point of the screen that stays in place while zooming
};

}  // namespace game
