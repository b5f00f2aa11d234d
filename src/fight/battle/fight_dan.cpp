#include "fight/battle/fight_dan.h"

#include "engine/draw/panel.h"
#include "engine/values/numbers.h"
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/fight_object.h"
#include "restaurant/effects/jump_to.h"
#include "text/ct_tools.h"

namespace game {

static const Vec3 kChest{0, 100};  // offset from a fighter's feet
static constexpr int kStepsASecond = 30;

void FightDan::create(int, FightControl* fightControl, Node* target) {
  fc = fightControl;
  node->ensure<Panel>();
  putUnder(*node, target);
}

// ---- launching

void FightDan::iinit2(FightObject* from, FightObject* to, FightDan* earlier) {
  fromwho = rolefrom = from;
  roleto = to;
  fightbulletbean = FightBulletDef::datas[earlier ? parseInt(earlier->fightbulletbean->ActionBeHit) : from->danid];
  danid = fightbulletbean->ID;
  bigkind = fightbulletbean->Trajectory;
  node->name = "dan" + std::to_string(bigkind);

  fightskillbean = from->fightskillbean;
  skillbeanstepindex = from->skillbeanstepindex;
  smallkind = fightskillbean->BulletType;
  overtype = from->dantype;
  overdisortime = from->dandis;
  enemy = from->enemy;
  fdis = from->fdis;
  const bool isAstray = from->havebufferid(BuffId::confusion) || from->havebufferid(BuffId::charm);
  zhen = isAstray && fightskillbean->SkillType == SkillKind::attack ? kNeutralSide : from->zhen;

  node->setPosition(from->place() + from->danpian);
  const bool hitsAtOnce = launch(earlier);
  lastpos = bornpos = place();
  if (!over) showPicture();
  if (hitsAtOnce) fc->pengdan(this, true);  // hits a fighter who stands between the shooter and the muzzle
  playsound();
}

bool FightDan::launch(FightDan* parent) {
  quntype = bigkind == wave || bigkind == rocket || bigkind == burst || bigkind == rider || bigkind == bomb;
  switch (bigkind) {
    case strike: node->setPosition(roleto->place()); return false;
    case aimed:
    case carrier:
    case level:
    case wave:
    case rocket: launchStraight(); return bigkind != rocket;
    case lobbed:
    case thrown:
    case stray:
    case bomb: launchArc(); return bigkind == lobbed || bigkind == thrown;
    case burst:
    case rider:
    case storm: launchBurst(parent); return false;
    default: over = true; return false;
  }
}

void FightDan::launchStraight() {
  const Vec2 way = roleto->place() - rolefrom->place();
  aim(way);
  if (bigkind == level) vv = {signOf(way.x) * float(fightbulletbean->Speed) / kStepsASecond, 0};
  if (bigkind == rocket) overdisortime = toInt(std::abs(way.x));
  if (bigkind != wave && bigkind != rocket)
    daoindex = roleto->daoindex;
  else if (way.x < 0)
    agroot->setScale({-1, 1, 1});
}

void FightDan::aim(Vec2 way) {
  vvtemp = {float(fightbulletbean->Speed / kStepsASecond), 0};
  vv = way.length() > 0 ? Vec3(way * (vvtemp.x / way.length())) : vvtemp;
}

void FightDan::launchArc() {
  if (bigkind == lobbed) node->setPosition(rolefrom->place() + kChest);
  if (bigkind == bomb) rolerootscalex = toInt(rolefrom->node->scale().x);
  if (bigkind == stray || bigkind == bomb)
    if (FightObject* anybody = fc->getenemyrandom(rolefrom.get())) enemy = roleto = anybody;

  const float way = roleto->distanceTo(place());
  const bool isHigh = bigkind == lobbed || bigkind == bomb;
  const float seconds = (bigkind == thrown ? way : way * 0.6f) / (isHigh ? 400 : float(fightbulletbean->Speed));
  jt = node->add<JumpTo>();
  jt->creat(roleto->place() + kChest, isHigh ? way / 4 : 0, 1, seconds, /*lowers=*/true, /*startsSlowly=*/false);
}

void FightDan::launchBurst(FightDan* parent) {
  overtype = area;
  if (bigkind == storm) {
    const float beyond = float(overdisortime) * signOf(roleto->place().x - rolefrom->place().x);
    node->setPosition(roleto->place() + Vec3(beyond, 0));
    return agroot->setScale({rolefrom->agroot->scale().x, 1, 1});
  }
  node->setPosition(parent ? parent->place() : roleto->place() + kChest);
  if (parent && bigkind == burst) agroot->setScale({float(parent->rolerootscalex), 1, 1});
}

void FightDan::showPicture() {
  xgpaintnode = addFlyFigure(agroot.get(), 100);
  if (isBurst()) xgpaintnode->zhengstate->event.add(this, &FightDan::HandleEvent);
  if (bigkind == strike)
    xgpaintnode->playActionForce2(smallkind, true);
  else
    xgpaintnode->playAction2(fightbulletbean->Action, bigkind != burst && bigkind != rider);
}

void FightDan::playsound() {
  if (fightbulletbean->Sound != "-1" && fightbulletbean->Sound != "Fight") playBattleSound(fightbulletbean->Sound);
}

// ---- a step

void FightDan::logic(float dt) {
  if (!xgpaintnode) return;
  actionlasttime += dt;
  actiondatime -= dt;
  xgpaintnode->logic(dt);
  if (bigkind == strike) {
    if (actiondatime < 0 && !actiondaflag) {
      actiondaflag = true;
      fc->daenemybydan(this);
    }
  } else if (isBurst()) {
    lastpos = place();
    if (bigkind == rider) node->setPosition(roleto->place() + kChest);
  } else if (jt) {
    stepArc();
  } else {
    stepStraight();
  }
  if (xgpaintnode->isCurrEnd && (bigkind == strike || bigkind == wave || isBurst())) over = true;
  setdepth(roleto->drawnDepth() + 1);
}

void FightDan::stepStraight() {
  constexpr float farOutside = 1300;
  node->setPosition(place() + vv);
  if (bigkind == wave) return testHit();
  if (bigkind == rocket) {
    if (isOutOfRange()) followUp();
    return;
  }
  turnPicture();
  testHit();
  if ((overtype == ranged || overtype == piercing) && isOutOfRange()) over = true;
  if (overtype == bouncing && std::max(std::abs(place().x), std::abs(place().y)) > farOutside) over = true;
}

void FightDan::stepArc() {
  jt->logic();
  turnPicture();
  if (bigkind == bomb) {
    lastpos = place();
    if (jt->overflag) followUp();
    return;
  }
  if (bigkind != stray || jt->overflag) testHit();
  if (!jt->overflag) return;
  // Also tests the landing point. The points that are tested on such a long way all lie before it.
  if (bigkind == stray && !over) testHit();
  over = true;
}

void FightDan::testHit() {
  fc->pengdan(this, false);
  lastpos = place();
}

void FightDan::turnPicture() {
  const Vec2 way = place() - lastpos;
  xgpaintnode->node->setRotation({0, 0, CTTools::radianstodegrees(std::atan2(way.y, way.x))});
}

void FightDan::followUp() {
  over = true;
  fc->adddan2(rolefrom.get(), roleto.get(), this);
}

// Each "Hit" event of a burst hits everybody inside it again.
void FightDan::HandleEvent(std::string name, int number, std::string) {
  if (name != "Hit") return;
  dalelist.clear();
  skillbeanstepindex = number == 1 ? 1 : 0;
  rolefrom->takeReach(step().EffectRangeType1, step().EffectRangeValue1);
  fc->pengdan(this, false);
}

void FightDan::guai(FightObject* fighter) {
  roleto = fighter;
  aim(fighter->place() + rolefrom->danpian - place());
  daoindex = fighter->daoindex;
  lastpos = place();
}

void FightDan::setdepth(int depth) {
  node->get<Panel>()->setDepth(depth);
  xgpaintnode->setdepth(depth + 1);
}

// ---- whom it hits

bool FightDan::ismubiao(FightObject* target) const {
  return TargetRule::isFriendly(step().Target1) == (target->zhen == zhen);
}
bool FightDan::dalema(FightObject* fighter) const { return dalelist.contains(fighter); }
void FightDan::adddalewho(FightObject* fighter) { dalelist.add(fighter); }

}  // namespace game
