// Handles presses on the map, and selects people and furniture.
#include "api/decoration.h"
#include "api/main_screen.h"
#include "api/teaching.h"
#include "engine/draw/window.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "player/user_bean.h"
#include "restaurant/actors/mao.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

std::vector<Vec2> MapLayer::fingersOnScreen() {
  std::vector<Vec2> pixels;
  for (const Finger& finger : Input::fingers())
    if (finger.phase != Finger::ended) pixels.push_back(finger.position);
  return pixels;
}

bool MapLayer::isOwnRestaurant() const { return gameData == UserBean::own()->gameData; }
bool MapLayer::isWhereItCameDown(Vec2 point) const { return (point - beginposition).length() < tapTolerance; }

// ---- presses

void MapLayer::onPress(Node*, bool pressed) {
  if (!initover) return;
  mapscale = std::min(PMap::mapscale, 1.f);
  if (Input::fingers().size() >= 2 && !Teaching::teachflag) return pressWithTwo(pressed);
  nowche = nullptr;
  const Vec2 pixel = Input::pointer();
  if (const JiaJu* piece = configflag ? Decoration::nowjj() : nullptr)
    if (pressed ? piece->containspoint2(Touch::toWorld(pixel)) : Decoration::isMovingPiece())
      return Decoration::presstest(pressed);
  pressed ? fingerDown(pixel) : fingerUp(pixel);
}

// Handles a pinch. Nobody lifts two fingers at exactly the same time, so the finger that is left afterwards neither
// moves the map nor taps.
void MapLayer::pressWithTwo(bool pressed) {
  const std::vector<Vec2> fingers = fingersOnScreen();
  if (linnode) putLiftedBack();
  dragflag = linflag = false;
  pinchflag = true;
  if (!pressed) suofangflag = false;
  if (!pressed || fingers.size() < 2) return;
  oldPosition1 = fingers[0];
  oldPosition2 = fingers[1];
  startScale = PMap::mapscale;
}

// Whether the point lies where the hidden buttons were. A tap there only brings the buttons back, and hits nobody who
// walks behind them.
static bool isOnHiddenButtons(Vec2 pixel) {
  constexpr float heightOfRow = 130;
  return !MainScreen::areIconsShown() && pixel.y < heightOfRow * Window::pixelsPerUnit();
}

void MapLayer::fingerDown(Vec2 pixel) {
  isForHiddenButtons = !configflag && !partyflag && isOwnRestaurant() && isOnHiddenButtons(pixel);
  if (linnode) putLiftedBack();
  beginposition1 = pixel;
  touchmidposback = Touch::toWorld(pixel);
  holdMap(pixel);
  dragflag = Teaching::teachshitubackkind == 0;
  linflag = changanflag = pinchflag = false;
  pressdelay = 0;
  if (!Teaching::teachflag) return;
  paixu1();
  for (const Finger& finger : Input::fingers())
    if (onPressInTeach(Touch::toWorld(finger.position))) return;
}

void MapLayer::fingerUp(Vec2 pixel) {
  dragflag = false;
  if (MainScreen::isTakingPhoto() || Teaching::teachflag) return;
  endposition1 = pixel;
  endposition = pointAt(pixel);
  if (linflag) return isWhereItCameDown(endposition) ? putLiftedBack() : linovertest(Touch::toWorld(pixel));
  if (isWhereItCameDown(endposition) && !pinchflag && !isForHiddenButtons) return tap(Touch::toWorld(pixel));
  if (configflag || partyflag) return;
  setSelectJJ(nullptr);
  setSelectPP(nullptr);
  resetMainScreen();
}

void MapLayer::tap(Vec3 world) {
  paixu1();
  if (partyflag) return onPressWhenParty(world);
  if (configflag) return onPressWhenConfig(world);
  setSelect(false);
  if (!isOwnRestaurant())
    onPressInOther(world);
  else if (!onPressInOwn(world))
    resetMainScreen();
}

void MapLayer::resetMainScreen() {
  MainScreen::doHideFixup();
  MainScreen::doShowNormal();
  nowchuguiorchufang = nullptr;
}

// ---- selection. `selectpp` and `selectmm` keep who was selected last, for a move or a drop

void MapLayer::setSelect(bool) {
  setSelectJJ(nullptr);
  setSelectPP(nullptr);
  setSelectMM(nullptr);
}

// Selects `chosen` and deselects the others. A girl who was put down stays selected until the server has replied,
// because a selected girl does nothing by herself while she is hidden.
template <class T>
static void markOnly(const List<Ptr<T>>& actors, Ptr<T> chosen) {
  for (const Ptr<T>& actor : actors)
    if (!actor->ppbean || !actor->maplayer->isInHand(*actor->ppbean)) actor->setSelect(false);
  if (chosen) chosen->setSelect(true);
}

void MapLayer::setSelectJJ(Ptr<JiaJu> piece) { markOnly(jjlist, piece); }

void MapLayer::setSelectPP(Ptr<People> person) {
  markOnly(pplist, person);
  if (!person) return;
  selectpp = person;
  selectmm = nullptr;
}

void MapLayer::setSelectMM(Ptr<Mao> cat) {
  markOnly(maolist, cat);
  if (!cat) return;
  selectmm = cat;
  selectpp = nullptr;
}

}  // namespace game
