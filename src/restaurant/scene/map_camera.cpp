// There is no camera: the map is moved and scaled under the screen, by fingers, by the wheel, or gliding by itself.
#include <algorithm>

#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"

namespace game {

// ---- placing the map

Vec2 MapLayer::screenMiddle() const { return {float(width / 2), float(height / 2)}; }
Vec2 MapLayer::pointAt(Vec2 pixel) const { return node->toLocal(Touch::toWorld(pixel)); }

void MapLayer::placeMap(Vec2 position, float scale) {
  const auto covering = [&](float at, int screen, int map) {
    return std::max(std::min(at, 0.f), float(screen) - scale * float(map));
  };
  PMap::mapscale = scale;
  pmap->node->setScale({scale, scale, 1});
  pmap->node->setPosition(
      {covering(position.x, width, PMap::mappixwidth), covering(position.y, height, PMap::mappixheight)});
}

void MapLayer::centreOn(Vec2 mapPoint) { placeMap(screenMiddle() - mapPoint * PMap::mapscale, PMap::mapscale); }

// What is under this point of the screen stays there.
void MapLayer::zoomAbout(Vec2 point, float scale) {
  const Vec2 fromCorner = point - pmap->node->position();
  placeMap(point - fromCorner * (scale / PMap::mapscale), scale);
}

// On a very wide screen the map would not reach from side to side at the usual least scale.
float MapLayer::allowedZoom(float scale) const {
  const float covers = std::max(float(width) / PMap::mappixwidth, float(height) / PMap::mappixheight);
  return std::max(std::clamp(scale, minPinchZoom, maxPinchZoom), covers);
}

static float easedZoom(float target, float share) {
  return std::abs(target - PMap::mapscale) > 0.01f ? std::lerp(PMap::mapscale, target, share) : target;
}

// ---- gliding

// Walls rise over a floor, so what looks like its middle lies higher than the middle of its cells.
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

void MapLayer::movePMapTo(float mx, float my, float scale) {
  automovex = mx;
  automovey = my;
  automovescale = scale;
  automoveflag = true;
  suofangflag = false;
}

// A sixth of what is left, in every frame. Where the map's edge is in the way, nothing is left.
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
}

// ---- fingers

void MapLayer::holdMap(Vec2 pixel) {
  beginposition = pointAt(pixel);
  mapbeginposition = pmap->node->position();
}

void MapLayer::onDrag(Node*, Vec2) {
  if (!initover) return;
  const std::vector<Vec2> fingers = fingersOnScreen();
  automoveflag = false;
  if (fingers.size() >= 2)
    shoushipanduan();
  else if (dragflag)
    placeMap(mapbeginposition + pointAt(fingers.at(0)) - beginposition, PMap::mapscale);
}

void MapLayer::shoushipanduan() {
  const std::vector<Vec2> fingers = fingersOnScreen();
  if (fingers.size() < 2) return;
  const float began = (oldPosition1 - oldPosition2).length();
  if (began > 0) zoomTo(startScale * (fingers[0] - fingers[1]).length() / began, (oldPosition1 + oldPosition2) * 0.5f);
}

// ---- zooming, by two fingers or the wheel

void MapLayer::onWheel(Node*, float steps) {
  static constexpr float perStep = 1.12f;
  if (initover) zoomTo((suofangflag ? targetPinchZoom : PMap::mapscale) * std::pow(perStep, steps), Input::lastTouch());
}

void MapLayer::zoomTo(float scale, Vec2 pixel) {
  targetPinchZoom = allowedZoom(scale);
  zoomposition = pointAt(pixel);
  suofangflag = true;
  automoveflag = false;
}

void MapLayer::followZoom() {
  if (!suofangflag) return;
  zoomAbout(zoomposition, easedZoom(targetPinchZoom, 0.4f));
  suofangflag = PMap::mapscale != targetPinchZoom;
  if (dragflag) holdMap(Input::pointer());
}

}  // namespace game
