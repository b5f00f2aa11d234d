#include "kitchen/cooking/uicf.h"

#include "anim/skeleton/flourish.h"
#include "anim/skeleton/spaint_node.h"
#include "api/kitchen.h"
#include "api/research.h"
#include "defs/numbers/skills.h"
#include "device/sound_eventer.h"
#include "engine/motion/tween.h"
#include "engine/scene/clock.h"
#include "engine/touch/touch.h"
#include "kitchen/stove.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/effects/skel_eff.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace close_up {

enum Depth {
  behindCook = 10,
  cook = 100,
  stove = 200,
  effects = 10'000,
  beforeCook = 10'100,
  bubbles = 10'200,
  actor = 11'151
};

bool isEffect(const Ptr<FightXiaoGuo>& effect, int kind, int subKind, int otherKind) {
  return effect && effect->bigkind == kind && effect->smallkind == subKind && effect->otherkind == otherKind;
}

void showFrame(PaintNode& part, int action, int frame) {
  if (part.actionid != action || part.frameid != frame) part.setFrameSpr(action, frame);
}

}  // namespace close_up

void Kitchen::addxg(const Ptr<UICF>& closeUp, int kind, int subKind, int otherKind) {
  closeUp->addxg(kind, subKind, otherKind);
}

// ---- set-up

void UICF::onCreate() {
  constexpr int countdownStyle = 20, countdownSize = 30;
  const auto bind = [](const Ptr<PaintNode>& part, const char* file, int action) {
    part->create2(part->node->parent(), file, action, 0, 0);
    part->node->setActive(false);
  };
  xgroot = agroot1;
  temprole = node->add<Role>();
  temprole->dp = close_up::actor;
  bind(shejiaopaopaintnode, Bubble::file, Bubble::tinted);
  bind(shejiaocaipaintnode, "Obj_Dish.bin", 0);
  bind(paobaopaintnode, Bubble::file, Bubble::burst);
  bind(paopaintnode, Bubble::file, Bubble::plain);
  bind(paoiconpaintnode, Bubble::file, Bubble::plain);
  bind(caipaintnode, "Icon_Dish.bin", 0);
  bind(yanpaintnode, "texiao.bin", 0);
  UIUntils::setLabelEffect(shejiaopaolabel.get(), countdownStyle, countdownSize);
  shejiaopaolabel->node->setActive(false);
  shejiaotiaowendian->node->setActive(false);
  renpaintnode->create2(agroot.get());
  touch(but.get()).click.set(this, &UICF::onEvent_but_Click);
}

void UICF::setcf(Ptr<JiaJu> stove) {
  constexpr int seenFromCooksSide = 2;  // frame of the stove; the next frame is the pot
  if (cf && cf->uicf.get() == this) cf->uicf = nullptr;
  cf = stove;
  node->setActive(bool(cf));
  if (!cf || !node->activeInScene()) return;
  cf->uicf = this;
  for (int i = 0; i < paintnodearray.size(); ++i) {
    paintnodearray[i]->create2(agroot.get(), cf->agdata, cf->smallkind, seenFromCooksSide + i, 0);
    paintnodearray[i]->paint();
  }
  clearEffects();
  showCook();
}

void UICF::showCook() {
  const Ptr<People> cook = cf->chufangdechushi;
  renpaintnode->node->setActive(bool(cook));
  if (!cook) return;
  renpaintnode->resetcloth(*cook->spaintnode);
  renpaintnode->playAction(cook->spaintnode->actionid, cook->spaintnode->loopflag, 0);
  if (cook->havenewskillinuse(WorkSkill::instantCooking)) addxg2(FightXiaoGuo::skeleton, Flourish::cooksInNoTime, 0);
  if (!cook->havenewskillinuse(WorkSkill::timedBoost)) return;
  for (const int aura : {Flourish::bestSkillSparks, Flourish::bestSkillFloor}) addxg2(FightXiaoGuo::skeleton, aura, 0);
}

// ---- each frame

void UICF::onLateFrame() {
  if (!cf) return;
  followCook();
  const Ptr<People> cook = cf->chufangdechushi;
  if (cook && cook->sta == People::STA_TOULAN)
    showDozing();
  else
    followStove();
  stackParts();
  xglogic();
}

void UICF::followCook() {
  if (!cf->chufangdechushi || !renpaintnode->node->active()) return renpaintnode->node->setActive(false);
  const SPaintNode& figure = *cf->chufangdechushi->spaintnode;
  renpaintnode->logic(Clock::frameTime());
  if (renpaintnode->actionid != figure.actionid) renpaintnode->playAction(figure.actionid, figure.loopflag, 0);
}

void UICF::showDozing() {
  shejiaopaopaintnode->node->setActive(false);
  paopaintnode->node->setActive(true);
  close_up::showFrame(*paopaintnode, Bubble::opening, 0);
  linkpaintnode(paoiconpaintnode.get(), cf->paoiconpaintnode.get());
  close_up::showFrame(*paoiconpaintnode, Bubble::icons, BubbleIcon::readyToCook);
  linkpospaintnode(caipaintnode.get(), cf->caipaintnode.get());
}

void UICF::followStove() {
  followCountdown();
  linkpaintnode(paobaopaintnode.get(), cf->paobaopaintnode.get());
  linkpaintnode2(paopaintnode.get(), cf->paopaintnode.get(), cf->paovisible);
  linkpaintnode(paoiconpaintnode.get(), cf->paoiconpaintnode.get());
  linkpospaintnode(caipaintnode.get(), cf->caipaintnode.get());
  linkpospaintnode(yanpaintnode.get(), cf->yanpaintnode.get());
  bobPot();
}

void UICF::followCountdown() {
  linkpaintnode2(shejiaopaopaintnode.get(), cf->zuocaishejiaopaopaintnode.get(), cf->zuocaishejiaopaovisible);
  linkpospaintnode(shejiaocaipaintnode.get(), cf->zuocaishejiaocaipaintnode.get());
  const tiaowendian& dots = *cf->zuocaishejiaotiaowendian;
  shejiaotiaowendian->node->setActive(dots.node->active());
  shejiaotiaowendian->node->setPosition(dots.node->position());
  shejiaotiaowendian->node->setScale(dots.node->scale());
  shejiaotiaowendian->setdian(dots.now, dots.total);
  const Label& time = *cf->zuocaishejiaopaolabel;
  Label& copy = *shejiaopaolabel;
  copy.node->setActive(time.node->active());
  copy.node->setPosition(time.node->position());
  copy.setFontSize(time.fontSize());
  copy.setText(time.text());
  copy.setColour(time.colour());
  copy.setEffect(time.effect());
  copy.setEffectColour(time.effectColour());
  copy.setEffectDistance(time.effectDistance());
}

void UICF::bobPot() {
  Node* pot = paintnodearray[1]->node.get();
  ScaleTween* bobbing = pot->get<ScaleTween>();
  if (yanpaintnode->node->active() == bool(bobbing)) return;
  destroyNow(bobbing);
  pot->setScale(1);
  if (!bobbing) tween<ScaleTween>(pot, 0.33f, Vec3{1, 0.95f, 1})->repeat = Repeat::pingPong;
}

// Runs in each frame, because a hidden picture doesn't accept a depth.
void UICF::stackParts() {
  constexpr int step = 20;
  renpaintnode->setdepth(close_up::cook);
  int depth = close_up::stove;
  for (const Ptr<PaintNode>& part : {paintnodearray[0], paintnodearray[1], yanpaintnode}) {
    depth += step;
    part->setdepth(depth);
  }
  depth = close_up::bubbles;
  for (const Ptr<PaintNode>& part :
       {shejiaopaopaintnode, shejiaocaipaintnode, paopaintnode, paoiconpaintnode, caipaintnode, paobaopaintnode}) {
    depth += step;
    part->setdepth(depth);
  }
  shejiaotiaowendian->setdepth(depth + step);
  shejiaopaolabel->setDepth(depth + 2 * step);
}

void UICF::linkpaintnode2(PaintNode* copy, PaintNode* original, bool visibleflag) {
  copy->node->setActive(visibleflag || original->node->active());
  if (copy->node->active()) close_up::showFrame(*copy, original->actionid, original->frameid);
}

void UICF::linkpospaintnode(PaintNode* copy, PaintNode* original) {
  linkpaintnode(copy, original);
  copy->node->setPosition(original->node->position());
  copy->node->setScale(original->node->scale());
}

// ---- effects

FightXiaoGuo& UICF::startEffect(Node* root, int kind, int subKind, int otherKind) {
  FightXiaoGuo* effect = newPrefab<FightXiaoGuo>("vxiaoguo");
  effect->create(0, MapLayer::own(), root);
  effect->iinit(kind, subKind, otherKind, temprole, nullptr, false, 0, 0);
  xglist.add(effect);
  return *effect;
}

void UICF::addxg(int kind, int subKind, int otherKind) {
  if (!node->activeInScene() || (kind != FightXiaoGuo::dishCount && kind != FightXiaoGuo::skeleton)) return;
  startEffect(xgroot.get(), kind, subKind, otherKind).setdepth(close_up::effects);
}

void UICF::addxg2(int kind, int subKind, int otherKind) {
  if (!node->activeInScene() || kind != FightXiaoGuo::skeleton) return;
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (close_up::isEffect(playing, kind, subKind, otherKind)) return;
  const FightXiaoGuo& effect = startEffect(renpaintnode->node->parent(), kind, subKind, otherKind);
  const auto row = size_t(subKind - FightXiaoGuo::firstSkillEffect);
  if (row >= FightXiaoGuo::newfxgproarray.size()) return;
  using enum FightXiaoGuo::SkillEffect::Place;
  const auto place = FightXiaoGuo::newfxgproarray[row].place;
  effect.fxgpaintnode->setdepth(place == front || place == overhead ? close_up::beforeCook : close_up::behindCook);
}

void UICF::delxg2(int kind, int subKind, int otherKind) {
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (close_up::isEffect(playing, kind, subKind, otherKind)) playing->over = true;
}

void UICF::xglogic() {
  for (const Ptr<FightXiaoGuo>& playing : xglist.copy()) {
    playing->logic();
    if (!playing->over) continue;
    xglist.remove(playing);
    destroy(playing->node.get());
  }
}

void UICF::clearEffects() {
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing) destroy(playing->node.get());
  xglist.clear();
}

// ---- a tap

void UICF::onEvent_but_Click(Node*) {
  if (!cf) return;
  MapLayer& map = *cf->maplayer;
  const bool isRunning = cf->isInUse() && askStoveEvent(cf, &CTEvent::isJobRunning);
  if (Bubble::isShown(cf->zuocaishejiaopaopaintnode) || cf->zuocaishejiaopaovisible) {
    if (!isRunning) return;
    if (cf->nowevent->eid == CTEvent::EID_ZUOCAI2) {
      UIHelp::showMenuUpgradingDialog(cf.get());
      return;
    }
    map.nowchuguiorchufang = cf;
    map.nowchushi = cf->chufangdechushi;
    UIHelp::showTakeTempeDialog(cf.get());
  } else if (Bubble::isShown(cf->paopaintnode) || cf->paovisible) {
    SoundEventer::play("pop_break");
    if (isRunning) return map.tiaowen(cf);
    callStoveEvent(cf, &CTEvent::takeTap);
  }
}

}  // namespace game
