#include "fight/battle/fight_xg.h"

#include "engine/draw/atlas.h"
#include "engine/draw/panel.h"
#include "engine/motion/tween.h"
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/fight_object.h"

namespace game {

enum NumberFont { ourHurtFont, criticalFont, theirHurtFont, mpFont, healFont, missFont, numberFonts };

void FightXG::create(int, FightControl* fightControl, Node* target) {
  fc = fightControl;
  putUnder(*node, target);
  if (!font.empty()) return;
  font = Array<Ref<Font>>(numberFonts);
  for (int i = 0; i < numberFonts; ++i)
    font[i] = make<PictureFont>(Atlas::load("Font/fight/FightFont" + std::to_string(i)), "");
}

// ---- numbers

// Those of quick blows would cover one another, so they fan out.
static Vec3 placeOf(int number) {
  static const Vec3 fan[] = {{0, 190}, {92, 214}, {-92, 214}, {54, 262}, {-54, 262}};
  return fan[number % std::size(fan)];
}

void FightXG::iinit(int k, int sk, int ok, FightObject* rfrom, FightObject* rto, int delayindex, int delaytotal) {
  constexpr int otherNumber = 10;
  bigkind = k;
  smallkind = sk;
  otherkind = ok;
  rolefrom = rfrom;
  roleto = rto;
  if (k != number && k != otherNumber) return;

  over = false;
  node->ensure<Panel>()->setDepth(rfrom->panel->depth() + 1);
  node->setPosition(rfrom->drawnPlace() + placeOf(rfrom->numbersShown++));
  labelgen->setPosition({});
  label()->setAlpha(1);

  const std::string value = std::to_string(delaytotal);
  if (sk == hpNumber && (ok == 1 || (ok == 0 && delaytotal < 1))) {
    write(ok == 1 ? criticalFont : rfrom->zhen == FightObject::kFoes ? theirHurtFont : ourHurtFont, value);
    return zoom();
  }
  if (sk == hpNumber && ok == 0) write(healFont, "+" + value);
  if (sk == mpNumber) write(mpFont, "+" + value);
  if (sk == missSign) write(missFont, "&");
  drift(delayindex);
}

void FightXG::write(int fontIndex, const std::string& text) {
  label()->setFont(font[fontIndex]);
  label()->setText(text);
}

void FightXG::zoom() {
  grow(0.1f, 0.2f, 0.07f);
  rise(0.5f, 0.47f);
}

void FightXG::drift(int turn) {
  const float wait = float(turn) * 0.1f + 0.07f;
  grow(1, 0.6f, wait);
  rise(0.6f, wait);
}

void FightXG::grow(float from, float seconds, float wait) {
  labelgen->setScale(from);
  tween<ScaleTween>(labelgen.get(), seconds, Vec3(1.5f, 1.5f, 1.5f))->delay = wait;
}

void FightXG::rise(float seconds, float wait) {
  auto* rising = tween<PositionTween>(labelgen.get(), seconds, Vec3(0, 100));
  rising->delay = wait;
  rising->finished.set(this, [this] { over = true; });
}

// ---- figures

void FightXG::play(Kind kind, FightObject* owner, const std::string& action, Vec3 at) {
  bigkind = kind;
  rolefrom = owner;
  actionname = action;
  xgpaintnode = (kind == lasting ? addBuffFigure : addFlyFigure)(agroot.get(), 100);
  xgpaintnode->playAction2(action, true);
  xgpaintnode->node->setScale(1.3f);
  xgpaintnode->node->setPosition(at);
}

void FightXG::iinit3buf(FightObject* rfrom, const std::string& actionname) { play(lasting, rfrom, actionname, {}); }

void FightXG::iinit4fly(FightObject* rfrom, const std::string& actionname, int high) {
  play(once, rfrom, actionname, {0, float(high)});
}

void FightXG::iinittoworld(FightObject* rfrom, const std::string& actionname) {
  node->ensure<Panel>()->setDepth(rfrom->panel->depth() + 10);
  play(once, rfrom, actionname, rfrom->place());
}

// ---- a step

void FightXG::logic(float dt) {
  constexpr int overAllFighters = 1'000'020;
  if (bigkind == once || bigkind == lasting) xgpaintnode->logic(dt);
  if (bigkind == once && xgpaintnode->isCurrEnd) over = true;
  if (bigkind != number) return;
  const float alpha = label()->alpha();
  label()->setAlpha(std::max(0.01f, alpha - (alpha > 0.75f ? 0.007f : 0.05f)));
  setdepth(overAllFighters);
}

void FightXG::setdepth(int v) {
  if (Panel* panel = node->get<Panel>()) panel->setDepth(v);
  if (paintnode) paintnode->setdepth(v + 1);
  if (xgpaintnode) xgpaintnode->setdepth(10);
  if (labelgen) label()->setDepth(rolefrom->dp + 38);
}

void FightXG::setAlpha(int v) {
  if (paintnode) paintnode->setAlpha(v);
}

void FightXG::setsmallkind(int v) {
  smallkind = v;
  if (paintnode) paintnode->setFrameSpr(smallkind, fx);
}

}  // namespace game
