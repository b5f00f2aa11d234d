// There is no camera: the map is moved and scaled under the screen, by fingers, by the wheel, or gliding by itself.
#include <algorithm>

#include "api/decoration.h"
#include "api/feedback.h"
#include "api/teaching.h"
#include "engine/core/log.h"
#include "engine/motion/tween.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/lin_node.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"

namespace game {

// ---- placing the map

Vec2 MapLayer::screenMiddle() const { return {float(width / 2), float(height / 2)}; }
Vec2 MapLayer::pointAt(Vec2 pixel) const { return node->toLocal(Touch::toWorld(pixel)); }

// Returns the position nearest to this one at which the map covers the whole screen.
Vec2 MapLayer::allowedPlace(Vec2 position, float scale) const {
  const auto covering = [&](float at, int screen, int map) {
    return std::max(std::min(at, 0.f), float(screen) - scale * float(map));
  };
  return {covering(position.x, width, PMap::mappixwidth), covering(position.y, height, PMap::mappixheight)};
}

void MapLayer::placeMap(Vec2 position, float scale) {
  PMap::mapscale = scale;
  pmap->node->setScale({scale, scale, 1});
  pmap->node->setPosition(allowedPlace(position, scale));
}

bool MapLayer::inscreenbyjj(Vec3 pos) const {
  const Vec2 at = Vec2(pmap->node->position()) + Vec2(pos) * PMap::mapscale;
  return at.x > 0 && at.x < float(width) && at.y > 0 && at.y < float(height);
}

void MapLayer::centreOn(Vec2 mapPoint) { placeMap(screenMiddle() - mapPoint * PMap::mapscale, PMap::mapscale); }

// Scales the map, while the part of it under this point of the screen stays in place.
void MapLayer::zoomAbout(Vec2 point, float scale) {
  const Vec2 fromCorner = point - pmap->node->position();
  placeMap(point - fromCorner * (scale / PMap::mapscale), scale);
}

// Returns the nearest scale that is allowed. On a very wide screen the usual minimum is too small for the map to reach
// from side to side.
float MapLayer::allowedZoom(float scale) const {
  const float covers = std::max(float(width) / PMap::mappixwidth, float(height) / PMap::mappixheight);
  return std::max(std::clamp(scale, minPinchZoom, maxPinchZoom), covers);
}

static float easedZoom(float target, float share) {
  return std::abs(target - PMap::mapscale) > 0.01f ? std::lerp(PMap::mapscale, target, share) : target;
}

// ---- gliding

// Returns the point that looks like the middle of a floor. Because of the walls that rise behind the floor, it lies
// higher than the middle of the cells.
Vec2 MapLayer::middleOfFloor(bool upper) {
  using C = CellData;
  static constexpr float overGroundFloor = 120, overUpperFloor = 70;
  const Vec2 back = upper ? PMap::getpos45by90(C::uproomnowbeginx, C::uproomnowendy)
                          : PMap::getpos45by90(C::roomnowbeginx, C::roomnowendy);
  const Vec2 front = upper ? PMap::getpos45by90(C::uproomnowendxex, C::uproomnowbeginyex)
                           : PMap::getpos45by90(C::roomnowendx, C::roomnowbeginy);
  return (back + front) * 0.5f + Vec2{0, upper ? overUpperFloor : overGroundFloor};
}

void MapLayer::movescreentomid(bool tflag) {
  const Vec2 middle = middleOfFloor(tflag);
  movePMapTo(middle.x, middle.y, PMap::mapscale);
}

void MapLayer::movescreentowm() {
  const JiaJu* counter = getOneWaiMai();
  if (!counter) return UIHelp::showToast("该玩家暂时没有打工位");
  movePMapTo(counter->node->worldPosition(), PMap::mapscale, nullptr);
}

void MapLayer::movePMapTo(Vec3 worldpos, float scale, automovecallback whenThere) {
  const Vec2 target = pmap->node->toLocal(worldpos);
  movePMapTo(target.x, target.y, scale);
  mautomovecallback = std::move(whenThere);
}

// If this replaces a glide that is still under way, the callback of that one is called at the end of this one.
void MapLayer::movePMapTo(float x, float y, float scale) {
  automovex = x;
  automovey = y;
  automovescale = scale;
  automoveflag = true;
  suofangflag = false;
}

// Moves the map by a sixth of the remaining way in every frame. If the edge of the map is in the way, the glide ends
// there.
void MapLayer::automove() {
  static constexpr float share = 1.f / 6;
  if (!automoveflag) return;
  const float scale = easedZoom(automovescale, share);
  const Vec2 from = pmap->node->position();
  const Vec2 way = screenMiddle() - Vec2{automovex, automovey} * scale - from;
  const Vec2 wanted = from + way * share;
  placeMap(wanted, scale);
  const Vec2 reached = pmap->node->position();
  const Vec2 left{reached.x == wanted.x ? way.x : 0, reached.y == wanted.y ? way.y : 0};
  automoveflag = left.length() >= 1 || scale != automovescale;
  if (!automoveflag && mautomovecallback) std::exchange(mautomovecallback, nullptr)();
}

void MapLayer::setscreenbyjj(Vec3 pos) {
  static constexpr float wait = 0.1f, duration = 0.3f;
  const Vec3 target = allowedPlace(screenMiddle() - Vec2(pos) * PMap::mapscale, PMap::mapscale);
  tween<PositionTween>(pmap->node.get(), duration, target)->delay = wait;
}

// ---- fingers

void MapLayer::holdMap(Vec2 pixel) {
  beginposition = pointAt(pixel);
  mapbeginposition = pmap->node->position();
}

void MapLayer::onDrag(Node*, Vec2) {
  if (!initover || (configflag && Decoration::dragtest()) || Teaching::teachflag) return;
  const std::vector<Vec2> fingers = fingersOnScreen();
  if (!dragflag || fingers.size() > 1) return shoushipanduan();
  automoveflag = false;
  const Vec2 point = pointAt(Input::pointer());
  if (!linflag) return placeMap(mapbeginposition + point - beginposition, PMap::mapscale);
  if (linnode) linnode->node->setPosition(point);
}

void MapLayer::shoushipanduan() {
  const std::vector<Vec2> fingers = fingersOnScreen();
  if (Teaching::teachflag || fingers.size() < 2) return;
  const float began = (oldPosition1 - oldPosition2).length();
  zoom(began, (fingers[0] - fingers[1]).length());
  if (began > 0 && isEnlarge(oldPosition1, oldPosition2, fingers[0], fingers[1]) != 0)
    zoomTo(targetPinchZoom, (oldPosition1 + oldPosition2) * 0.5f);
}

void MapLayer::zoom(float initialDistance, float distance) {
  if (initialDistance != 0) targetPinchZoom = allowedZoom(startScale * distance / initialDistance);
}

int MapLayer::isEnlarge(Vec2 oldFirst, Vec2 oldSecond, Vec2 newFirst, Vec2 newSecond) {
  const float before = (oldFirst - oldSecond).length(), now = (newFirst - newSecond).length();
  return (now > before) - (now < before);
}

// ---- zooming, by two fingers, the wheel or a button

void MapLayer::onWheel(Node*, float steps) {
  static constexpr float perStep = 1.12f;
  if (!initover || Teaching::teachflag) return;
  zoomTo((suofangflag ? targetPinchZoom : PMap::mapscale) * std::pow(perStep, steps), Input::lastTouch());
}

void MapLayer::zoomTo(float scale, Vec2 pixel) {
  targetPinchZoom = allowedZoom(scale);
  zoomposition = pointAt(pixel);
  suofangflag = true;
  automoveflag = false;
}

// Moves the scale towards its target: evenly under two fingers, and eased after the jumps of the wheel.
void MapLayer::followZoom() {
  if (!suofangflag) return;
  const float step = pinchSpeed * std::max(PMap::mapscale, minPinchZoom);
  const float paced = std::clamp(targetPinchZoom, PMap::mapscale - step, PMap::mapscale + step);
  zoomAbout(zoomposition, fingersOnScreen().size() > 1 ? paced : easedZoom(targetPinchZoom, 0.4f));
  suofangflag = PMap::mapscale != targetPinchZoom;
  if (dragflag) holdMap(Input::pointer());
}

static constexpr float kZoomButtonStep = 0.03f;

void MapLayer::setsuofang(int result) {
  const float step = std::abs(result) == 1 ? float(result) * kZoomButtonStep : 0;
  zoomAbout(screenMiddle(), allowedZoom(PMap::mapscale + step));
}

void MapLayer::testbutda() {
  static constexpr float least = 0.65f;
  zoomAbout(node->toLocal(touchmidposback), std::max(PMap::mapscale - kZoomButtonStep, least));
  const Vec2 reached = pmap->node->position();
  Log::write(Log::normal, "temppos= " + general(reached.x) + ", " + general(reached.y));
}

}  // namespace game
