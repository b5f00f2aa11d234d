/*
 * Moves a vehicle between two uses: standing in a parking bay, and driving down a lane with an
 * order. iinit() builds the figure and has to come before gohome() or gogogo(), which place it and
 * choose its look. Both store `smallkind`, from which wantedAction() derives the animation
 * together with `sta`. On each tick exMove() keeps animation and speech bubble up to date, while
 * logic() recognises the end of a trip by a standing vehicle whose `gogogoflag` is still set.
 */
#include "restaurant/actors/che.h"

#include "anim/particles/particle_2d.h"
#include "anim/skeleton/spaint_node.h"
#include "defs/rows/stories.h"
#include "engine/scene/clock.h"
#include "model/girls/staff_bean.h"
#include "resources/ct_global.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/people.h"
#include "restaurant/actors/talk.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/uniforms.h"
#include "ui/core/staff_figure.h"

namespace game {

static constexpr int kParkingRow = 49, kFirstBay = 9, kLane = 5, kEndOfLane = 2;  // cells

// ---- creation and appearance

void Che::create(int id, MapLayer* mapLayer, Node* target) {
  Role::create(id, mapLayer, target);
  if (CTGlobal::addpanel) node->ensure<Panel>();
  cellkind = car;
  xgroot = agroot;
}

void Che::iinit(int kind, int subKind, int otherKind) {
  bigkind = kind;
  smallkind = subKind;
  otherkind = otherKind;
  v = 8;
  node->name = "che" + std::to_string(otherKind);
  spaintnode = newPrefab<SPaintNode>("spaintnode");
  // The figure has to exist before setCloth() below, which passes the skin straight to it.
  spaintnode->create1(agroot.get());
  spaintnode->playAction(0, true, 0);
  sta = STA_STAND;
  putOnCell(0, 0);
  setCloth(0, 0);
  lizi->initwithplist("Effect/xingxing.plist");
  lizi->node->setActive(false);
  paintnodeex = Bubble::addPicture(yingzi.get(), "shadow.bin", smallkind, 0, {});
  paintnodeex->setdepth(Step::figure - 1);
  creatdhnode(agroot.get());
}

// The layer is ignored: this replaces the figure's own skin, while addCloth() puts a skin on a
// given layer.
void Che::setCloth(int, int id) { spaintnode->setSkin(id, 0); }
void Che::setCloth(int layer, const Ref<StaffBean>& girl) { setCloth(layer, Uniforms::skinOf(*maplayer, *girl)); }
void Che::addCloth(int layer, int id) { spaintnode->addSkin(layer, id); }

// Reads `ppbean` without a test, so it may only be called with a girl on board; gogogo() checks
// this.
void Che::dressRider() {
  setCloth(1, ppbean);
  for (const auto& [layer, skin] : UIUntils::wornBy(*ppbean)) addCloth(layer, skin);
}

void Che::setdepth(int depth) {
  Role::setdepth(depth);
  if (CTGlobal::addpanel) {
    lizi->node->ensure<Panel>()->setDepth(depth + Step::figure + 1);
    // Relies on the panel that create() adds under the same flag. Without panels, `depth` goes
    // into the parts themselves.
    node->get<Panel>()->setDepth(depth);
    depth = 0;  // the parts are sorted within the panel
  }
  putAt(depth + Step::figure, spaintnode, duihuapaopaintnode, duihualabel);
}

// ---- parking and leaving

// Parks the vehicle in the middle of its bay, which is two cells wide and two cells long.
void Che::gohome(int vehicle, bool) {
  // at() throws for a template id outside 0 to 5.
  smallkind = cheduiying.at(size_t(vehicle));
  // Bay 3 starts at column 9 + 2 * 3 = 15, and the vehicle's position is then 15.5 by 48.5 cells.
  const int bay = kFirstBay + 2 * otherkind;
  setPosition1(Vec2{float(bay) + 0.5f, kParkingRow - 0.5f} * CellData::CELLW);
  cellx = bay;
  celly = kParkingRow;
  setdepth(MapDepth::narrow * cellx);
  paintnodeex->setFrameSpr(smallkind, 0);
  setAction();
}

void Che::gogogo(const Ref<StaffBean>& girl, int vehicle) {
  constexpr int chanceOfLine = 33;
  constexpr float heightOfStars = 200;
  this->ppbean = girl;
  smallkind = cheduiying.at(size_t(vehicle));
  constexpr int vanWithCupcake = 2, vanWithPudding = 4;
  // Compares picture numbers, not template ids: `cheduiying` maps the ids 3 and 4 to them.
  const bool isGrand = smallkind == vanWithCupcake || smallkind == vanWithPudding;
  duihuapaopaintnode->node->setPosition({0, isGrand ? 300.f : 240.f});
  v = 6;
  putOnCell(kLane, kParkingRow);
  // One target is enough, since the lane is straight: column 5, from row 49 to row 2.
  path.add({kLane, kEndOfLane});
  sta = STA_WALK;
  gogogoflag = true;
  // Comes after `ppbean` and `smallkind` are set, because the line is chosen from this object.
  if (Random::range(0, 100) < chanceOfLine) speak();
  if (girl) dressRider();
  yingzi->setActive(true);
  lizi->node->setActive(isGrand);
  if (isGrand) lizi->node->setPosition({lizi->node->position().x, heightOfStars});
  paintnodeex->setFrameSpr(smallkind, 0);
  setAction();
}

std::string Che::getdhtext() const {
  const Ref<StaffChatDefBean> line = talk::lineOnDelivery(*this);
  return line ? line->Lines : "lalala";
}

void Che::speak() {
  duihuapaovisible = true;
  duihuapaopaintnode->node->setActive(true);
  duihuapaodelay = talk::lineTicks;
  Bubble::write(*duihuapaopaintnode, *duihualabel, getdhtext());
}

// ---- each tick

int Che::wantedAction() const {
  // `smallkind` runs from 0 to 4, so driving uses the actions 73 to 77 and parking 78 to 82. A
  // sixth picture would make the two ranges overlap.
  constexpr int firstDriving = 73, firstParked = 78;
  switch (sta) {
    case STA_WALK: return firstDriving + smallkind;
    case STA_STAND: return firstParked + smallkind;
    default: return sta + fxduiying.at(size_t(direct));
  }
}

void Che::setAction() {
  lastAction = std::exchange(nowAction, wantedAction());
  agroot->setScale(1);
  rotx = fxrotx.at(size_t(direct));
  spaintnode->playAction(nowAction, true, 0);
}

bool Che::exMove() {
  // Restarts the animation only when the action changes; doing so on every tick would hold it at
  // its start.
  if (nowAction != wantedAction()) setAction();
  // Runs before the test for a pause, so a paused vehicle stays animated while the countdown of
  // its bubble stands still.
  spaintnode->logic(Clock::frameTime());
  if (pauseflag) return true;
  if (duihuapaovisible && --duihuapaodelay < 0) {
    duihuapaovisible = false;
    duihuapaopaintnode->node->setActive(false);
  }
  return sta > STA_WALK;
}

void Che::logic() {
  // A parked vehicle stands too, but without the flag. A trip cut short by clearpath() also counts
  // as over.
  if (!gogogoflag || sta != STA_STAND) return;
  gogogoflag = false;
  over = true;
}

// ---- for scripts

void Che::onFrame() {
  if (!luxiangyongflag) return;
  maplayer->camera.movePMapTo(node->worldPosition(), PMap::mapscale, nullptr);
  if (cellx == kLane && celly == kEndOfLane) luxiangyongflag = false;
}

void Che::dispear() {
  putOnCell(0, 0);
  clearpath();
}

void Che::clearpath() {
  movex = movey = 0;
  path.clear();
  pIndex = 0;
  // Puts the vehicle back on its current cell, which drops any part of a step already made.
  putOnCell(cellx, celly);
  sta = STA_STAND;
}

}  // namespace game
