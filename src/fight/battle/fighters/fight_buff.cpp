/*
 * Carries one lasting effect from its giver to its holder. Set-up copies the data of the buff;
 * each step then moves two clocks, one that ends the buff and one that releases a tick, which
 * reaches the holder through `aida`. Apart from this, the static functions go through the holder's
 * whole `bufflist` to find the share by which an attribute changes.
 */
#include "fight/battle/fighters/fight_buff.h"

#include "engine/draw/panel.h"
#include "engine/values/numbers.h"
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/fight_object.h"

namespace game {

void FightBuff::create(int, FightControl* fightControl, Node* target) {
  fc = fightControl;
  putUnder(*node, target);
  node->setScale(1.3f);
}

void FightBuff::iinit(int id, int subKind, int duration, FightObject* from, FightObject* to, Vec3, int, int,
                      const Ref<FightSkillStepBean>& step) {
  bigkind = id;
  smallkind = subKind;
  otherkind = duration;
  fromwho = rolefrom = from;
  roleto = to;
  stepbean = step;
  buffbean = FightBuffDef::datas[id];
  lasttime = 0;
  // Needs `buffbean`. It starts with a full interval, so nothing ticks at the moment when the buff
  // is given.
  lasttimexg = interval();
  Duration = float(duration != 0 ? duration : buffbean->Duration);
  if (id == BuffId::shield) exhp = getvalue();
  node->name = "buff" + std::to_string(id);
  if (buffbean->Action == "null" || isPassive()) return;
  xgpaintnode = addBuffFigure(agroot.get(), 100);
  xgpaintnode->playAction2(buffbean->Action, true);
}

void FightBuff::logic(float dt) {
  lasttime += dt;
  lasttimexg -= dt;
  if (xgpaintnode) xgpaintnode->logic(dt);
  // `Duration` is in milliseconds, `lasttime` in seconds. A passive buff whose time is up gives no
  // more ticks, but this doesn't make it `over`.
  if (lasttime <= Duration / 1000)
    for (const int tick : {BuffTick::damage, BuffTick::heal, BuffTick::mp}) exeeffect(tick);
  else if (!isPassive())
    over = true;
}

void FightBuff::exeeffect(int type) {
  if (over || type != buffbean->EffectType || lasttimexg >= 0) return;
  // With an interval of 1 s and steps of 0.4 s, the wait goes 0.6, 0.2, -0.2: the ticks come after
  // 1.2 s and 2.4 s, because the overshoot isn't carried over.
  lasttimexg = interval();
  roleto->aida(rolefrom.get(), nullptr, this);
}

int FightBuff::getvalue() {
  const int tick = buffbean->EffectType;
  const bool ticks =
      tick == BuffTick::onHit || tick == BuffTick::damage || tick == BuffTick::heal || tick == BuffTick::mp;
  // Without a giver, or for a kind that neither ticks nor shields, the strength is 0.
  if (!rolefrom || (!ticks && bigkind != BuffId::shield)) return 0;
  return toInt(rolefrom->attr->getattrtran(stepbean->DebuffAttribute1) * stepbean->DebuffHurmCoe1);
}

void FightBuff::setdepth(int depth) {
  if (Panel* panel = node->get<Panel>()) panel->setDepth(depth);
  if (xgpaintnode) xgpaintnode->setdepth(depth + 1);
}

// ---- attributes

template <class ActsOn>
static float shareOfBuffs(const FightObject& holder, ActsOn actsOn) {
  // Both start at 0, so the share is 0 if no buff matches.
  float raised = 0, lowered = 0;
  for (const Ptr<FightBuff>& buff : holder.bufflist) {
    const int action = buff->buffbean->ActionType;
    if (buff->over || (action != BuffAction::raises && action != BuffAction::lowers)) continue;
    if (!actsOn(buff->buffbean->Attribute)) continue;
    const FightSkillStepBean& step = *buff->stepbean;
    float& strongest = action == BuffAction::raises ? raised : lowered;
    if (step.getDebuffHurmCoe1(buff->rolefrom ? buff->rolefrom->levelOf(step) : 0) > strongest)
      strongest = step.DebuffHurmCoe1;
  }
  return raised - lowered;
}

float FightBuff::getattrb(FightObject* fighter, int type) {
  return shareOfBuffs(*fighter, [=](int code) { return code == FightAttributeDef::firstBasicCode + type; });
}

float FightBuff::getattr(FightObject* fighter, int type) {
  return shareOfBuffs(*fighter, [=](int code) { return FightAttr::attrtranid[code] == type; });
}

}  // namespace game
