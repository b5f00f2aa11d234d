// Frames and ticks.
#include "api/main_screen.h"
#include "engine/touch/input.h"
#include "restaurant/actors/mao.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/ui_help.h"

namespace game {

void MapLayer::onFrame() {
  if (!initover) return;
  logic();
  repaintskel();
  paixu();
  automove();
  followZoom();
  hideIdleButtons();
}

void MapLayer::onLateFrame() {
  if (initover) SimpleGame::updatetp();
}

// Whoever only watches gets the bottom edge free; a touch of the map brings the buttons back.
void MapLayer::hideIdleButtons() {
  static constexpr int idleFrames = 300;
  if (Input::down()) hideuidelay = 0;
  if (UIHelp::isJustShowDefaultUI() && ++hideuidelay == idleFrames) MainScreen::doHideNormal();
}

void MapLayer::logic() {
  for (const Ptr<People>& person : pplist) person->logic();
  for (const Ptr<People>& person : pplist) person->move();
}

void MapLayer::repaintskel() {
  for (const Ptr<People>& person : pplist) person->checkrect();
}

void MapLayer::setpeoplestop1(bool v, bool setpaoflag) {
  if (configflag) return;
  pauseflag = v;
  for (const Ptr<People>& person : pplist) person->pauseflag = v;
  for (const Ptr<Mao>& cat : maolist) cat->pauseflag = v;
  if (setpaoflag) pmap->nomaltemp2layer->setActive(!v);
}

}  // namespace game
