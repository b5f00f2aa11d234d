#include "restaurant/scene/map_layer/map_fingers.h"

#include "api/decoration.h"
#include "api/main_screen.h"
#include "api/teaching.h"
#include "engine/core/log.h"
#include "engine/draw/window.h"
#include "engine/scene/clock.h"
#include "engine/touch/input.h"
#include "engine/touch/taps.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/lin_node.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void MapFingers::listen() {
  TouchEvents& events = touch(map.node.get());
  events.press.add(&map, [this](Node*, bool pressed) { onPress(pressed); });
  events.drag.add(&map, [this](Node*, Vec2) { onDrag(); });
  events.wheel.add(&map, [this](Node*, float steps) { onWheel(steps); });
}

static std::vector<Vec2> fingersOnScreen() {
  std::vector<Vec2> pixels;
  for (const Finger& finger : Input::fingers())
    if (finger.phase != Finger::ended) pixels.push_back(finger.position);
  return pixels;
}

void MapFingers::onPress(bool pressed) {
  if (!map.initover) return;
  mapscale = std::min(PMap::mapscale, 1.f);
  if (pressed && fingersOnScreen().size() >= 2 && !Teaching::teachflag) return secondFingerDown();
  map.camera.nowche = nullptr;
  const Vec2 pixel = Input::pointer();
  if (const JiaJu* piece = map.arranging.configflag ? Decoration::nowjj() : nullptr)
    if (pressed ? piece->containspoint2(Touch::toWorld(pixel)) : Decoration::isMovingPiece())
      return Decoration::presstest(pressed);
  pressed ? fingerDown(pixel) : fingerUp(pixel);
}

void MapFingers::onDrag() {
  if (!map.initover || (map.arranging.configflag && Decoration::dragtest()) || Teaching::teachflag) return;
  if (!dragflag) return shoushipanduan();
  map.camera.automoveflag = false;
  const Vec2 point = map.camera.pointAt(Input::pointer());
  if (!linflag) return map.camera.placeMap(mapbeginposition + point - beginposition, PMap::mapscale);
  if (const Ptr<LinNode>& copy = map.lifting.linnode) copy->node->setPosition(point);
}

void MapFingers::onWheel(float steps) {
  static constexpr float perStep = 1.12f;
  if (!map.initover || Teaching::teachflag) return;
  const float from = map.camera.suofangflag ? map.camera.targetPinchZoom : PMap::mapscale;
  map.camera.zoomTo(from * std::pow(perStep, steps), Input::lastTouch());
}

// ---- one finger

void MapFingers::holdMap(Vec2 pixel) {
  beginposition = map.camera.pointAt(pixel);
  mapbeginposition = map.pmap->node->position();
}

bool MapFingers::isWhereItCameDown(Vec2 point) const {
  static constexpr float tapTolerance = 30;
  return (point - beginposition).length() < tapTolerance;
}

// Whether the usual buttons are hidden, and the point lies in their strip. A tap there is for buttons, and hits nobody
// who walks behind them.
static bool isOnHiddenButtons(Vec2 pixel) {
  constexpr float heightOfRow = 130;
  return !MainScreen::areIconsShown() && pixel.y < heightOfRow * Window::pixelsPerUnit();
}

void MapFingers::fingerDown(Vec2 pixel) {
  isForHiddenButtons = !map.arranging.configflag && !map.partyflag && map.isOwnRestaurant() && isOnHiddenButtons(pixel);
  if (map.lifting.linnode) map.lifting.putLiftedBack();
  beginposition1 = pixel;
  touchmidposback = Touch::toWorld(pixel);
  holdMap(pixel);
  dragflag = Teaching::teachshitubackkind == 0;
  oldPosition1 = oldPosition2 = {};
  linflag = changanflag = pinchflag = false;
  pressdelay = 0;
  if (!Teaching::teachflag) return;
  map.order.paixu1();
  for (const Finger& finger : Input::fingers())
    if (onPressInTeach(Touch::toWorld(finger.position))) return;
}

void MapFingers::fingerUp(Vec2 pixel) {
  dragflag = false;
  if (!fingersOnScreen().empty()) map.camera.suofangflag = false;
  if (MainScreen::isTakingPhoto() || Teaching::teachflag) return;
  endposition1 = pixel;
  endposition = map.camera.pointAt(pixel);
  if (linflag)
    return isWhereItCameDown(endposition) ? map.lifting.putLiftedBack()
                                          : map.lifting.linovertest(Touch::toWorld(pixel));
  const bool isTap = Taps::hasTapped && !pinchflag;
  if (isTap && !isForHiddenButtons) return tap(Touch::toWorld(pixel));
  if (map.arranging.configflag || map.partyflag) return;
  // Not `isTap`: the touch has brought idle buttons back, so one of them may lie over the map by now.
  const bool isForButton =
      isForHiddenButtons && !pinchflag && Touch::distance(pixel - beginposition1) <= Taps::dragBegins;
  if (isForButton && MainScreen::isOtherRowShown()) return;  // the finger has missed the buttons of that row
  map.setSelectJJ(nullptr);
  map.setSelectPP(nullptr);
  map.resetMainScreen();
  if (isForButton) MainScreen::tapButtonAt(pixel);
}

void MapFingers::tap(Vec3 world) {
  map.order.paixu1();
  if (map.partyflag) return onPressWhenParty(world);
  if (map.arranging.configflag) return onPressWhenConfig(world);
  map.setSelect(false);
  if (!map.isOwnRestaurant())
    onPressInOther(world);
  else if (!onPressInOwn(world))
    map.resetMainScreen();
}

void MapFingers::lintest() {
  static constexpr float secondsToHold = 1;
  if (map.arranging.configflag || map.partyflag || !dragflag || changanflag) return;
  pressdelay += Clock::frameTime();
  if (pressdelay <= secondsToHold) return;
  const Vec2 point = map.camera.pointAt(Input::pointer());
  changanflag = isWhereItCameDown(point);
  if (!changanflag || !map.isOwnRestaurant()) return;
  map.order.paixu1();
  linflag = map.lifting.onPressInOwnLin(map.node->toWorld(point), point);
}

// ---- two fingers

void MapFingers::secondFingerDown() {
  const std::vector<Vec2> fingers = fingersOnScreen();
  if (map.lifting.linnode) map.lifting.putLiftedBack();
  pinchflag |= linflag;
  dragflag = linflag = false;
  oldPosition1 = fingers[0];
  oldPosition2 = fingers[1];
  startScale = PMap::mapscale;
}

void MapFingers::shoushipanduan() {
  const std::vector<Vec2> fingers = fingersOnScreen();
  const float began = (oldPosition1 - oldPosition2).length();
  if (Teaching::teachflag || fingers.size() < 2 || began == 0) return;
  const float now = (fingers[0] - fingers[1]).length();
  pinchflag |= Touch::distance({now - began, 0}) > Taps::dragBegins;
  zoom(began, now);
  if (isEnlarge(oldPosition1, oldPosition2, fingers[0], fingers[1]) != 0)
    map.camera.zoomTo(map.camera.targetPinchZoom, (oldPosition1 + oldPosition2) * 0.5f);
}

void MapFingers::zoom(float initialDistance, float distance) {
  if (initialDistance == 0) return;
  map.camera.targetPinchZoom = map.camera.allowedZoom(startScale * distance / initialDistance);
}

int MapFingers::isEnlarge(Vec2 oldFirst, Vec2 oldSecond, Vec2 newFirst, Vec2 newSecond) {
  const float before = (oldFirst - oldSecond).length();
  const float now = (newFirst - newSecond).length();
  return (now > before) - (now < before);
}

// A finger that holds the map meanwhile goes on with the point that is under it now.
void MapFingers::followZoom() {
  if (!map.camera.suofangflag) return;
  map.camera.stepZoom(fingersOnScreen().size() > 1);
  if (dragflag) holdMap(Input::pointer());
}

void MapFingers::testbutda() {
  static constexpr float step = 0.03f, least = 0.65f;
  map.camera.zoomAbout(map.node->toLocal(touchmidposback), std::max(PMap::mapscale - step, least));
  const Vec2 reached = map.pmap->node->position();
  Log::write(Log::normal, "temppos= " + general(reached.x) + ", " + general(reached.y));
}

}  // namespace game
