/*
 * Runs one step of a fighter: timers and recovery first, then the body, the turn, the place of its
 * picture, its effects and its buffs. `fosta` links these parts: `setSta` or a plain assignment
 * changes it, the next step starts the matching action, and most states end when that action or
 * their timer does. Health, magic and the test for enemies are here as well, for the code that
 * deals blows and chooses targets.
 */
#include "fight/battle/fighters/fight_object.h"

#include "common/logger.h"
#include "engine/draw/panel.h"
#include "engine/values/numbers.h"
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fight_xg.h"
#include "fight/battle/fighters/fight_buff.h"
#include "resources/ct_global.h"
#include "restaurant/effects/jump_to.h"

namespace game {

static const Vec3 kOwnColours{1, 1, 1};
static constexpr int kPuff = 4;  // number of this action in the effects' models

// ---- creating and removing

void FightObject::create(int, FightControl* fightControl, Node* target) {
  fc = fightControl;
  panel = node->ensure<Panel>();
  putUnder(*node, target);
}

void FightObject::init(int, int, int) {
  attr = make<FightAttr>(true);
  xgpaintnode = addBattleFigure(agroot.get(), "Eff", "Eff", 10);
  buffxgpaintnode = addBuffFigure(agroot.get(), 10);
  for (const auto& effect : {xgpaintnode, buffxgpaintnode}) {
    effect->playAction(kPuff, true);
    effect->node->setActive(false);
  }
}

void FightObject::dismiss() {
  removeAll(xgzilist);  // its numbers aren't children of its node
  destroyNow(node.get());
}

// ---- a step

void FightObject::logic(float dt) {
  // After `setheidelay(3)`, two calls return here and the third restores the colours and acts.
  // Timers and buffs stand still meanwhile, too.
  const int greyed = heidelay--;
  if (greyed > 1) return;
  if (greyed == 1) spaintnode->setColor(kOwnColours);
  actlogic(dt);
  ftlogic();
  // Follows `ftlogic`, which may move the fighter, and precedes the depth, which is calculated
  // from the drawn place.
  placePicture();
  panel->setDepth(drawnDepth());
  spaintnode->setdepth(2);
  xgsetdepth();
  xglogic(dt);
  bufflogic(dt);
}

void FightObject::actlogic(float dt) {
  if (getNowAction2() != nowActionStr) setAction2();
  countDown(dt);
  regenerate();
  if (hongdelay-- == 1) spaintnode->setColor(kOwnColours);

  // While the fighter is frozen, its body isn't stepped and keeps its pose. The timers run on
  // above, or it would never thaw.
  if (dongflag) {
    if (dongstopdelaytime < 0) setdong(false, 5, 0);
  } else if (maoflag) {
    expaintnode->logic(dt);
    if (maostopdelaytime < 0) setmao(false, 2);
  } else {
    stepBody(dt);
    if (!spaintnode->isCurrEnd) return;
    // These states outlast their action. Others, such as being hit or pushed back, end with it.
    const bool lasts = fosta == FO_WIN || fosta == FO_RUN || fosta == FO_MAO || isHeld();
    if (fosta == FO_DEAD)
      fadeAway();
    else if (!lasts)
      fosta = FO_STAND;
  }
}

void FightObject::countDown(float dt) {
  actionlasttime += dt;
  for (float* timer : {&tuistopdelaytime, &maostopdelaytime, &dongstopdelaytime, &jiangstopdelaytime, &yunstopdelaytime,
                       &shuistopdelaytime, &fustopdelaytime, &skill1cdtime, &huifudelaytime})
    *timer -= dt;
}

void FightObject::regenerate() {
  // The timer keeps falling while the fighter walks on, so recovery comes at once when that phase
  // ends.
  if (huifudelaytime >= 0 || !isAlive() || fightsta == walkingOn) return;
  addmp(attr->getattr(FightAttr::ATTR_MPHUIFU), false);
  addhp(toInt(attr->getattr(FightAttr::ATTR_HPHUIFU)), /*critical=*/false, /*showsNumber=*/false);
  huifudelaytime = 1;
}

void FightObject::stepBody(float dt) {
  const auto stayHeld = [&](float timeLeft) {
    spaintnode->logic(dt);
    if (timeLeft < 0) endState();
  };
  switch (fosta) {
    case FO_TUI: return stepKnockback(dt);
    case FO_MAO:
      expaintnode->logic(dt);
      if (maostopdelaytime >= 0) return;
      fosta = FO_STAND;
      showOtherBody(false);
      return puff();
    case FO_JIANG:
      // After `setSta`, the body moves for 0.2 s, stands still while the timer falls from 0 to -5,
      // and then finishes its action, which ends the state.
      if (jiangstopdelaytime >= jiangstopendtime && jiangstopdelaytime < 0) return Logger::Log("nologic");
      return spaintnode->logic(dt);
    case FO_YUN: return stayHeld(yunstopdelaytime);
    case FO_SHUI: return stayHeld(shuistopdelaytime);
    case FO_FU: return stayHeld(fustopdelaytime);
    case FO_RUN: return spaintnode->logic(dt * 1.5f);
    default: return spaintnode->logic(dt);
  }
}

void FightObject::stepKnockback(float dt) {
  constexpr float dazedUntil = -2;
  jt->logic();
  // The body plays for 0.1 s, then holds its pose until the timer is below -2 and the jump is
  // over.
  if (tuistopdelaytime >= 0 || (tuistopdelaytime < dazedUntil && jt->overflag)) spaintnode->logic(dt);
  const auto edge = float(CTGlobal::realWidth / 2);
  node->setPosition({std::clamp(place().x, -edge, edge), place().y});
}

void FightObject::fadeAway() {
  // The bar's alpha also serves as the counter of the fade: about 25 slow steps down to 0.75, then
  // about 15 fast ones.
  float alpha = xuetiao->alpha();
  alpha -= alpha > 0.75f ? 0.01f : 0.05f;
  if (alpha <= 0) {
    node->setActive(false);
    alpha = 0.01f;
  }
  xuetiao->setAlpha(alpha);
  spaintnode->setAlpha(toInt(alpha * 255));
}

// ---- states

void FightObject::setSta(int state) {
  if (state == fosta) return;
  endState();
  fosta = state;
  actionlasttime = 0;
  // Stun, sleep and hold have no case here, so their timers must be set by the caller; `stepBody`
  // ends them as soon as the timer is below 0.
  switch (state) {
    case FO_DEAD: return showOtherBody(false);
    case FO_TUI:
      tuistopdelaytime = 0.1f;
      jt = node->ensure<JumpTo>();
      return jt->creat(place() - Vec3(facing() * 100, 0), 0, 1, 0.6f, /*lowers=*/true, /*startsSlowly=*/false);
    case FO_MAO:
      maostopdelaytime = 2;
      if (!expaintnode) {
        expaintnode = addBattleFigure(agroot.get(), "Export", "A_ModelCat", 2);
        expaintnode->playActionForce(0, true);
        expaintnode->setdepth(2);
        expaintnode->setSkin(index, 0);
      }
      showOtherBody(true);
      return puff();
    case FO_JIANG: jiangstopdelaytime = 0.2f; jiangstopendtime = -5;
  }
}

// Ends the present state. If it was a stun, a sleep or a hold, its sign disappears, too.
void FightObject::endState() {
  // Must come first, because `isHeld` reads the state that is reset below.
  if (isHeld()) delactxg();
  fosta = FO_STAND;
}

// Relies on the states from `FO_TUI` to `FO_FU` having consecutive numbers.
bool FightObject::isSpellbound() const { return dongflag || maoflag || (fosta >= FO_TUI && fosta <= FO_FU); }

void FightObject::showOtherBody(bool other) {
  spaintnode->node->setActive(!other);
  if (expaintnode) expaintnode->node->setActive(other);
}

void FightObject::puff() {
  xgpaintnode->node->setActive(true);
  xgpaintnode->playActionForce(kPuff, false);
}

void FightObject::setheidelay(int ticks) {
  heidelay = ticks;
  spaintnode->setColor({0.5f, 0.5f, 0.5f});
}

void FightObject::playsound() {
  if (fosta != FO_FIGHT || !fightskillbean) return;
  constexpr int doubleSpeed = 2;
  playBattleSound(FightControl::jiasulevel == doubleSpeed ? "Fight" : fightskillbean->Sound);
}

// ---- health

void FightObject::addhp(int amount, bool critical, bool showsNumber) {
  const bool isCritical = critical && amount < 0;
  if (FightBuff* shield = getbufferbyid(BuffId::shield); shield && amount < 0) {
    // Damage is negative. A shield of 100 turns -30 into 0 and keeps 70; it turns -130 into -30
    // and is over. At exactly 0 it still stands.
    shield->exhp += amount;
    shield->over = shield->exhp < 0;
    amount = std::min(shield->exhp, 0);
  }
  // The maximum may have dropped since the last call, so this can lower `hp` even without damage.
  hp = std::min(hp + amount, toInt(gethpmax()));
  if (amount != 0 && showsNumber) addxgpiaozi(FightXG::number, FightXG::hpNumber, isCritical, amount);
  showHp();
}

void FightObject::showHp() { xuetiao->setAmount(float(hp) / std::max(gethpmax(), 1.f)); }

void FightObject::addmp(float amount, bool showsNumber) {
  attr->mp = std::min(attr->mpmax, attr->mp + amount);
  if (showsNumber) addxgpiaozi(FightXG::number, FightXG::mpNumber, 0, toInt(amount));
}

// ---- where it stands

// Moves only the picture, so no blow depends on this. The last two slots share the lanes of two others, so fighters
// with the same reach would stop at the same place. Fighters with a long reach stop at the very edge of the screen,
// where half of the picture would be hidden. It is drawn further in, and this distance shrinks while they walk on.
void FightObject::placePicture() {
  constexpr Vec2 steps[kSlots] = {{}, {}, {}, {45, -45}, {45, 40}};
  const Vec2 step = steps[wzindex % kSlots];
  const float side = zhen == kStaff ? -1.f : 1.f;
  // With a half width of 90, slot 3 gets 45 + 90 - 50 = 85. At the stop the picture is thus drawn
  // 40 further in (45 - 85); after another 170 of walking only the 45 outwards remain.
  const float hidden = step.x + halfWidth() - float(kStopsBeforeEdge);
  const float walkedOn = std::max(0.f, float(CTGlobal::realWidth / 2 - kStopsBeforeEdge) - side * place().x);
  agroot->parent()->setPosition({side * (step.x - std::max(0.f, hidden - walkedOn / 2)), step.y});
}

Vec3 FightObject::drawnPlace() const { return place() + agroot1->parent()->position() + agroot1->position(); }
// Whoever stands lower is drawn in front: y = -100 gives 1100, y = -55 gives 1055.
int FightObject::drawnDepth() const { return 1000 - toInt(drawnPlace().y); }
float FightObject::getdis(FightObject* enemy) const { return std::abs(enemy->place().x - place().x); }
float FightObject::distanceTo(Vec3 point) const { return Vec2(point - place()).length(); }
float FightObject::facing() const { return -signOf(agroot->scale().x); }
bool FightObject::faces(const FightObject& other) const { return signOf(other.place().x - place().x) == facing(); }

bool FightObject::isEnemy(FightObject* fightObject, bool withBuffs, bool exceptSelf) const {
  if (!fightObject->isAlive() || fightObject->sile || (exceptSelf && fightObject == this)) return false;
  // Charm is tested before confusion, so a fighter with both attacks only its own side, itself
  // included unless `exceptSelf` is set.
  if (withBuffs && havebufferid(BuffId::charm)) return fightObject->zhen == zhen;
  if (withBuffs && havebufferid(BuffId::confusion)) return true;
  return fightObject->zhen != zhen;
}

}  // namespace game
