/*
 * Runs a cat that strolls, plays tricks and talks, with its name, skin and quality taken from a
 * staff bean. create comes first, then iinit, which makes the figure that most other methods use.
 * logic decides what the cat does by setting sta, rdmindex and runflag; exMove turns these into an
 * action of the figure. When a trick has played out, sta returns to STA_STAND, which ai110 takes
 * as the sign to go on. Selection and runs ordered from outside hold back the cat's own decisions
 * through selectflag and mmsta.
 */
#include "restaurant/actors/mao.h"

#include "anim/skeleton/apaint_node_skel.h"
#include "anim/skeleton/apaint_node_skel_t.h"
#include "anim/skeleton/layers.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "engine/scene/clock.h"
#include "model/girls/staff_bean.h"
#include "resources/ct_global.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/talk.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static constexpr float kCatWalks = 1, kCatRuns = 4;

namespace {
// Tricks, in the order of the figure's actions (content/figures/cats.py).
struct Trick {
  // wantedAction adds these numbers to 3, so nap becomes action 4. count stays last, as it is the
  // bound of the draw in decide.
  enum { wash, nap, stretch, play, greet, count };
};
}  // namespace

// ---- creation and appearance

void Mao::create(int id, MapLayer* mapLayer, Node* target) {
  Role::create(id, mapLayer, target);
  cellkind = cat;
  xgroot = agroot;
  if (CTGlobal::addpanel) node->ensure<Panel>();
  // Under this layer the root of the bubbles does not follow the cat's node, so setdepth copies
  // the position and onDestroy destroys the root separately.
  if (CTGlobal::paotootherpanel) putUnder(*agroot1, mapLayer->pmap->nomaltemp2layer.get());
}

APaintNodeSkelT* Mao::newFigure(Node* parent) {
  auto* figure = ResManager::getGameObject("allpre", "umod")->add<APaintNodeSkelT>();
  figure->create1(parent, "Export", "A_ModelCat", "B_ModelCat");
  return figure;
}

void Mao::iinit(int kind, int subKind, int otherKind, const Ref<StaffBean>& girl) {
  this->ppbean = girl;
  bigkind = kind;
  smallkind = subKind;
  otherkind = otherKind;
  v = kCatWalks;
  sta = STA_STAND;
  node->name = "mao" + std::to_string(otherKind);
  spaintnode = newFigure(agroot.get());
  spaintnode->playAction(STA_STAND, true, 0);
  // The colour table is indexed from 0: quality 0 or 1 takes the first colour, and one beyond the
  // table takes the last.
  const int quality = std::clamp(girl->getQuality(), 1, int(People::namecolor.size()));
  showName(girl->getDef()->Name, People::namecolor[size_t(quality - 1)]);
  nameroot->setActive(false);
  putOnCell(0, 0);
  setDirect(minusY);
  createbqnode();
  creatxgnode();
  setCloth(girl->getDef()->AnimaID);
  height = 60;
  resetbian();
  // This comes late because setAlpha uses the figure, the bubble and the shadow without testing
  // for null.
  setAlpha(maplayer->alphaOfPeople);
}

void Mao::onDestroy() {
  // An open bubble counts in People::nowdhnum, which is shared. Closing it gives the place back;
  // otherwise others could talk less often.
  if (duihuapaovisible) setduihuapao(false, 0, 0, 0);
  destroy(agroot1.get());
}

void Mao::setCloth(int skin) { spaintnode->setSkin(Layers::skinName(Layers::body, skin)); }

void Mao::xianshen(bool flag) {
  if (spaintnode) spaintnode->node->setActive(flag);
  yingzi->node->setActive(flag);
  for (const Ptr<APaintNodeSkelT>& glow : sguanglist) glow->node->setActive(flag);
  if (flag) setDirect(minusY);
}

void Mao::setdepth(int depth) {
  constexpr float smaller = 100;  // how much lower a cat's bubbles hang than those of people
  Role::setdepth(depth);
  if (CTGlobal::addpanel) {
    node->get<Panel>()->setDepth(depth);
    depth = 0;  // the parts are sorted within the panel
  }
  if (CTGlobal::paotootherpanel)
    agroot1->setPosition(node->position() + Vec3{0, (upflag ? PMap::twocengypian : 0) - smaller, 0});
  for (const Ptr<APaintNodeSkelT>& glow : sguanglist) glow->setdepth(depth + Step::behind);
  putAt(depth + Step::figure, spaintnode);
  putAt(depth + Step::bubble, bqpaopaintnode, bqpaoiconpaintnode);
  putAt(depth + Step::effect, xgpaintnode);
}

void Mao::setAlpha(int alpha) {
  spaintnode->setAlpha(alpha);
  bqpaopaintnode->setAlpha(alpha);
  bqpaoiconpaintnode->setAlpha(alpha);
  // The shadow takes a share of 1, not of 255: an alpha of 255 becomes 1, and 51 becomes 0.2.
  yingzi->setAlpha(float(alpha) / 255);
}

void Mao::setSelect(bool selected) {
  constexpr int sides = 4;
  // Selecting twice would otherwise add a second set of four glows.
  if (selectflag == selected) return;
  selectflag = selected;
  if (!selected) {
    for (const Ptr<APaintNodeSkelT>& glow : sguanglist) destroy(glow->node.get());
    sguanglist.clear();
    mmsta = free;
    return;
  }
  if (spaintnode)
    for (int side = 0; side < sides; ++side) {
      APaintNodeSkelT* glow = newFigure(agroot.get());
      glow->setGuanData(spaintnode.get(), side, spaintnode->node->position());
      // The glows start with the figure's present action and side, so that they match its outline.
      glow->playActionGuang(nowAction, spaintnode->zhengbei);
      sguanglist.add(glow);
    }
  clearpath();
  setAIStyle(aik_astar);
  setSta2(STA_DAZHAOHU);
}

// ---- passing the time

void Mao::logic() {
  if (!pauseflag) ai110();
}

// Washing and napping do not stop when their animation ends. ai110 ends them by counting down
// waitDelay, while exMove ends the other tricks.
bool Mao::isAtEndlessTrick() const { return sta == STA_RDM && (rdmindex == Trick::wash || rdmindex == Trick::nap); }

void Mao::decide() {
  constexpr int chanceOfTrick = 10, leastTicksBetween = 61;
  idleAs(standOrStroll());
  // The cat already stands or strolls by now, and a trick replaces that. Draws of 0 to 9 pass, but
  // only if ai110 has counted at least 61 ticks since the last trick.
  if (Random::range(0, 100) >= chanceOfTrick || randomactiondelay < leastTicksBetween) return;
  randomactiondelay = 0;
  aista = playing;
  rdmindex = Random::range(0, Trick::count);
  waitDelay = Random::range(100, 150);
  sta = STA_RDM;
}

void Mao::ai110() {
  constexpr int pause = 51;  // ticks
  const bool still = sta == STA_STAND;
  // A run is over once the cat stands. Setting mmsta free before the next test lets the cat decide
  // in this same tick; a busy cat that was not running waits until the next one.
  if (runflag && still) {
    runflag = false;
    v = kCatWalks;
    mmsta = free;
  }
  if (mmsta == busy) {
    if (still) mmsta = free;
    return;
  }
  if (selectflag) return;
  ++randomactiondelay;
  if (aista == deciding) return decide();
  if (aista != playing) return passTime(pause, pause);
  // waitDelay falls only during an endless trick: from 100 it takes 101 ticks to drop below 0. The
  // next line also catches tricks that exMove has ended.
  if (isAtEndlessTrick() && --waitDelay < 0) sta = STA_STAND;
  if (sta == STA_STAND) idleAs(pausing);
}

// ---- the cat's figure

int Mao::wantedAction() const {
  // States without a case are passed on as they are, so their values must be valid action numbers.
  // For greet, rdmindex 4 gives 3 + 4 = 7.
  enum { stand, walk, run, firstTrick };
  switch (sta) {
    case STA_SHANMEI:
    case STA_SHANYOU: return stand;
    case STA_WALK: return runflag ? run : walk;
    case STA_RDM: return firstTrick + rdmindex;
    default: return sta;
  }
}

void Mao::setAction() {
  lastAction = std::exchange(nowAction, wantedAction());
  rotx = fxrotx.at(size_t(direct));
  zbvisible = fxzb.at(size_t(direct));
  // Mirroring the root turns the glows along with the figure, since they hang under it too.
  agroot->setScale({rotx ? -1.f : 1.f, 1, 1});
  spaintnode->playAction(nowAction, nowAction != STA_DIAO, zbvisible);
}

bool Mao::exMove() {
  if (pauseflag) return true;
  // The action is started anew only when it or the facing has changed; otherwise the animation
  // would begin again in each tick.
  if (nowAction != wantedAction() || rotx != fxrotx.at(size_t(direct)) || zbvisible != fxzb.at(size_t(direct)))
    setAction();
  stepTeleport();
  spaintnode->logic(Clock::frameTime());
  for (const Ptr<APaintNodeSkelT>& glow : sguanglist) glow->logic(Clock::frameTime());
  bqpaologic();
  if (sta == STA_STAND || sta == STA_WALK) return false;
  // Standing and walking have returned above, so the end of their animation does not change sta.
  if (spaintnode->isCurrEnd && !isAtEndlessTrick()) sta = STA_STAND;
  return true;
}

bool Mao::land() {
  if (!Walker::land()) return false;
  // Landing on cell (0, 0) means that the cat leaves the map.
  if (isAt({0, 0})) maplayer->delmmformmap(ppbean);
  return true;
}

// ---- walking

void Mao::runto(int cellX, int cellY) {
  shantocellx = cellX;
  shantocelly = cellY;
  // walkto must follow in the same call: it sets STA_WALK, and a cat found standing with runflag
  // set would lose its speed in ai110.
  mmsta = busy;
  runflag = true;
  v = kCatRuns;
  walkto(cellX, cellY);
}

void Mao::walkto(int cellX, int cellY) {
  clearpath();
  if (upflag)
    walkUpstairs(cellX, cellY);
  else
    walkOnGround(cellX, cellY);
  sta = STA_WALK;
}

// ---- talk

void Mao::dhlogic() {
  // Closing is handled before the floor is checked, so an open bubble runs out even when its floor
  // is not shown.
  if (duihuapaovisible && --duihuapaodelay < 0) setduihuapao(false, 0, 0, 0);
  if (!isOnShownFloor() && bigkind != People::PPK_CHUANDANYUAN) return;
  // A refused attempt leaves the counter below 0, so it is repeated in the next tick, unless the
  // refusal or the line below sets a new wait.
  if (--creatdhdelay < 0 && setduihuapao(true, 0, 0, talk::lineTicks)) creatdhdelay = talk::longWait();
  if (People::nowdhnum >= talk::mostTalkers) creatdhdelay = std::max(creatdhdelay, talk::shortWait);
}

bool Mao::setduihuapao(bool shown, int, int, int maxValue) {
  if (shown && (People::nowdhnum >= talk::mostTalkers || !isOnShownFloor())) return false;
  if (shown && (zuocaishejiaopaovisible || bqpaovisible)) {
    creatdhdelay = talk::longWait();
    return false;
  }
  // Only a change is counted, so writing a new line into an open bubble does not take a second
  // place.
  if (shown != duihuapaovisible) People::nowdhnum = std::max(People::nowdhnum + (shown ? 1 : -1), 0);
  if (shown && !duihuapaopaintnode) creatdhnode(agroot1.get());
  if (duihuapaopaintnode) duihuapaopaintnode->node->setActive(shown);
  duihuapaovisible = shown;
  duihuapaodelay = maxValue;
  if (!shown) return true;
  const Ref<StaffChatDefBean> line = getdhtext();
  Bubble::write(*duihuapaopaintnode, *duihualabel, line ? line->Lines : talk::nothingToSay);
  return true;
}

Ref<StaffChatDefBean> Mao::getdhtext() const { return talk::lineOfGirl(*this); }

}  // namespace game
