#include "restaurant/scene/map_layer/map_camera.h"

#include "engine/motion/tween.h"
#include "engine/touch/touch.h"
#include "restaurant/actors/che.h"
#include "restaurant/grid/pmap.h"
#include "ui/blocks/scene/mu_scene.h"

namespace game {

// ---- where the view is

Vec2 MapCamera::screenMiddle() const { return {float(screen.width / 2), float(screen.height / 2)}; }
Vec2 MapCamera::middle() const { return (screenMiddle() - Vec2(map->node->position())) * (1 / PMap::mapscale); }
Vec2 MapCamera::pointAt(Vec2 pixel) const { return screen.node->toLocal(Touch::toWorld(pixel)); }

bool MapCamera::inscreenbyjj(Vec3 pos) const {
  const Vec2 at = Vec2(map->node->position()) + Vec2(pos) * PMap::mapscale;
  return at.x > 0 && at.x < float(screen.width) && at.y > 0 && at.y < float(screen.height);
}

// Returns the point that looks like the middle of a floor. Because of the walls that rise behind the floor, it lies
// higher than the middle of the cells.
Vec2 MapCamera::middleOfFloor(bool upper) {
  using C = CellData;
  static constexpr float overGroundFloor = 120, overUpperFloor = 70;
  const Vec2 back = upper ? PMap::getpos45by90(C::uproomnowbeginx, C::uproomnowendy)
                          : PMap::getpos45by90(C::roomnowbeginx, C::roomnowendy);
  const Vec2 front = upper ? PMap::getpos45by90(C::uproomnowendxex, C::uproomnowbeginyex)
                           : PMap::getpos45by90(C::roomnowendx, C::roomnowbeginy);
  return (back + front) * 0.5f + Vec2{0, upper ? overUpperFloor : overGroundFloor};
}

// ---- at once

// Returns the position nearest to this one at which the map covers the whole screen.
Vec2 MapCamera::allowedPlace(Vec2 position, float scale) const {
  const auto covering = [&](float at, int screen, int map) {
    return std::max(std::min(at, 0.f), float(screen) - scale * float(map));
  };
  return {covering(position.x, screen.width, PMap::mappixwidth),
          covering(position.y, screen.height, PMap::mappixheight)};
}

void MapCamera::placeMap(Vec2 position, float scale) {
  PMap::mapscale = scale;
  map->node->setScale({scale, scale, 1});
  map->node->setPosition(allowedPlace(position, scale));
}

void MapCamera::centreOn(Vec2 mapPoint) { placeMap(screenMiddle() - mapPoint * PMap::mapscale, PMap::mapscale); }

// Scales the map, while the part of it under this point of the screen stays in place.
void MapCamera::zoomAbout(Vec2 point, float scale) {
  const Vec2 fromCorner = point - map->node->position();
  placeMap(point - fromCorner * (scale / PMap::mapscale), scale);
}

// Returns the nearest scale that is allowed. On a very wide screen the usual minimum is too small for the map to reach
// from side to side.
float MapCamera::allowedZoom(float scale) const {
  const float covers = std::max(float(screen.width) / PMap::mappixwidth, float(screen.height) / PMap::mappixheight);
  return std::max(std::clamp(scale, minPinchZoom, maxPinchZoom), covers);
}

void MapCamera::setsuofang(int result) {
  static constexpr float step = 0.03f;
  zoomAbout(screenMiddle(), allowedZoom(PMap::mapscale + (std::abs(result) == 1 ? float(result) * step : 0)));
}

// ---- gliding

void MapCamera::movescreentomid(bool tflag) {
  const Vec2 middle = middleOfFloor(tflag);
  movePMapTo(middle.x, middle.y, PMap::mapscale);
}

void MapCamera::movePMapTo(Vec3 worldpos, float scale, automovecallback whenThere) {
  const Vec2 target = map->node->toLocal(worldpos);
  movePMapTo(target.x, target.y, scale);
  mautomovecallback = std::move(whenThere);
}

// If this replaces a glide that is still under way, the callback of that one is called at the end of this one.
void MapCamera::movePMapTo(float x, float y, float scale) {
  automovex = x;
  automovey = y;
  automovescale = scale;
  automoveflag = true;
  suofangflag = false;
}

static float easedZoom(float target, float share) {
  return std::abs(target - PMap::mapscale) > 0.01f ? std::lerp(PMap::mapscale, target, share) : target;
}

// Moves the map by a sixth of the remaining way in every frame. If the edge of the map is in the way, the glide ends
// there.
void MapCamera::automove() {
  static constexpr float share = 1.f / 6;
  if (!automoveflag) return;
  const float scale = easedZoom(automovescale, share);
  const Vec2 from = map->node->position();
  const Vec2 way = screenMiddle() - Vec2{automovex, automovey} * scale - from;
  const Vec2 wanted = from + way * share;
  placeMap(wanted, scale);
  const Vec2 reached = map->node->position();
  const Vec2 left{reached.x == wanted.x ? way.x : 0, reached.y == wanted.y ? way.y : 0};
  automoveflag = left.length() >= 1 || scale != automovescale;
  if (!automoveflag && mautomovecallback) std::exchange(mautomovecallback, nullptr)();
}

void MapCamera::followVehicle() {
  if (!nowche || nowche->over) return;
  movePMapTo(nowche->node->worldPosition(), PMap::mapscale, nullptr);
  if (map->node->position().x == 0) nowche = nullptr;
}

void MapCamera::setscreenbyjj(Vec3 pos) {
  static constexpr float wait = 0.1f, duration = 0.3f;
  const Vec3 target = allowedPlace(screenMiddle() - Vec2(pos) * PMap::mapscale, PMap::mapscale);
  tween<PositionTween>(map->node.get(), duration, target)->delay = wait;
}

// ---- zooming

void MapCamera::zoomTo(float scale, Vec2 pixel) {
  targetPinchZoom = allowedZoom(scale);
  zoomposition = pointAt(pixel);
  suofangflag = true;
  automoveflag = false;
}

// Moves the scale towards its target: evenly under two fingers, and eased after the jumps of the wheel.
void MapCamera::stepZoom(bool evenly) {
  const float step = pinchSpeed * std::max(PMap::mapscale, minPinchZoom);
  const float paced = std::clamp(targetPinchZoom, PMap::mapscale - step, PMap::mapscale + step);
  zoomAbout(zoomposition, evenly ? paced : easedZoom(targetPinchZoom, 0.4f));
  suofangflag = PMap::mapscale != targetPinchZoom;
}

}  // namespace game
