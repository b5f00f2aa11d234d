// Lasting effects on a fighter: buffs, which are objects of their own, and spells such as a stun, which are states of
// the fighter.
#include "device/sound_player.h"
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_xg.h"
#include "fight/battle/fighters/fight_buff.h"
#include "fight/battle/fighters/fight_object.h"
#include "restaurant/actors/prefabs.h"

namespace game {

// ---- adding a buff

void FightObject::addbuff(int id, int subKind, int duration, FightObject* fightObject,
                          const Ref<FightSkillStepBean>& stepbean) {
  constexpr int dispellable = 1;
  // A fallen fighter takes no more buffs. die() sets this flag before it clears the list.
  if (sile) return;
  const FightBuffBean& row = *FightBuffDef::datas[id];
  // Removes the buffs whose rows name this id as their end, before the new effect starts. This
  // happens even for a dispel, which adds no buff of its own.
  clearbuffbyid(id);

  const bool isAttacking = fightskillbean && fightskillbean->SkillType == SkillKind::attack;
  const bool changesTarget = id == BuffId::confusion || id == BuffId::charm || id == BuffId::taunt;
  // Confusion, charm and taunt break off any action. Other buffs do so just when they forbid
  // attacks and the current skill is a normal attack. From recovering the fighter goes on to
  // choose a new turn and looks for its enemy again.
  if (changesTarget || (isAttacking && !row.Attack)) {
    if (fosta == FO_FIGHT) stopSkillSound();
    fightsmallsta = recovering;
    endState();
  }
  if (id == BuffId::taunt) enemyback = fightObject;

  switch (row.ActionType) {
    case BuffAction::controls: return control(row, duration, fightObject, stepbean);
    case BuffAction::dispels:
      return removeIf(bufflist, [](FightBuff& buff) { return buff.buffbean->DebuffType == dispellable; });
    case BuffAction::renews:
      // Renewing puts lasttime back to 0 on the buff already held and ignores the new duration,
      // giver and step. Without such a buff the case falls through and adds one.
      if (FightBuff* same = getbufferbyid(id)) {
        same->lasttime = 0;
        return;
      }
      [[fallthrough]];
    case BuffAction::stacks:
    case BuffAction::raises:
    case BuffAction::lowers:
      // This has to stay the last case: a label after it would jump past the initialisation of the
      // variable, which doesn't compile.
      auto* buff = newPrefab<FightBuff>("vfb");
      buff->create(0, nullptr, agroot1.get());
      buff->iinit(id, subKind, duration, fightObject, this, {}, 0, 0, stepbean);
      bufflist.add(buff);
  }
}

void FightObject::control(const FightBuffBean& row, int milliseconds, FightObject* giver,
                          const Ref<FightSkillStepBean>& step) {
  const float time = float(milliseconds) / 1000;
  const auto holdStill = [&](int state, float& timer) {
    setSta(state);
    timer = time;
    addactxg(row.Action);
  };
  // Has to run before the switch, because the states set there replace FO_FIGHT and the test would
  // then fail. Knockback and freeze leave the sound playing.
  if (fosta == FO_FIGHT && row.ID != BuffId::knockback && row.ID != BuffId::freeze) stopSkillSound();
  switch (row.ID) {
    // After these two the fighter goes on with its turn. After the others it begins a new one.
    case BuffId::stun: return holdStill(FO_YUN, yunstopdelaytime);
    case BuffId::hold: return holdStill(FO_FU, fustopdelaytime);

    case BuffId::sleep: holdStill(FO_SHUI, shuistopdelaytime); break;
    case BuffId::knockback: setSta(FO_TUI); break;
    case BuffId::stiffness:
      setSta(FO_JIANG);
      // Stored negated, unlike the other timers here: 1500 milliseconds become -1.5.
      jiangstopendtime = -time;
      break;
    case BuffId::freeze: setdong(true, time, 0); break;
    case BuffId::transformation: setmao(true, time); break;
    case BuffId::deepFreeze:
      setdong(true, time, 1);
      // Deep ice brings two buffs of the same length. While the ice armour lasts, aida() turns
      // away blows and damaging ticks.
      for (const int gift : {BuffId::iceArmour, BuffId::iceCure}) addbuff(gift, 0, milliseconds, giver, step);
      break;
    default: return;
  }
  // Comes last, because the nested addbuff() may have set recovering. ftlogic() returns early
  // while the fighter is spellbound, so the new turn is chosen after that.
  fightsmallsta = choosing;
}

void FightObject::stopSkillSound() {
  if (const auto sounds = SoundPlayer::getInstance(); sounds && fightskillbean) sounds->Stop(fightskillbean->Sound);
}

void FightObject::setdong(bool on, float time, int kind) {
  dongflag = on;
  buffxgpaintnode->node->setActive(on);
  endState();
  if (!on) return;
  dongstopdelaytime = time;
  delactxg();
  buffxgpaintnode->playAction2(kind != 0 ? "Buff_22" : "Buff_20", true);
}

void FightObject::setmao(bool on, float time) {
  // Ice wins over transformation: a frozen fighter isn't transformed, while a transformed one can
  // still be frozen. Switching off passes in either case.
  if (dongflag && on) return;
  maoflag = on;
  if (on) {
    delactxg();
    maostopdelaytime = time;
  }
  if (on && !expaintnode) {
    expaintnode = addBuffFigure(agroot.get(), 2);
    expaintnode->playAction2("Buff_21", true);
  }
  showOtherBody(on);
  puff();
  endState();
}

// ---- finding buffs

template <class Fits>
static FightBuff* firstBuff(const FightObject& holder, Fits fits) {
  // Buffs marked as over can still be in the list until its next update. They are skipped, so they
  // no longer forbid attacks or skills and can't be renewed.
  for (const Ptr<FightBuff>& buff : holder.bufflist)
    if (!buff->over && fits(*buff->buffbean)) return buff.get();
  return nullptr;
}

FightBuff* FightObject::getbufferbyid(int type) const {
  return firstBuff(*this, [=](auto& row) { return row.ID == type; });
}
bool FightObject::havebuffertype(int type) const {
  return firstBuff(*this, [=](auto& row) { return row.EffectType == type; });
}
bool FightObject::havebuffernoattack() const {
  return firstBuff(*this, [](auto& row) { return !row.Attack; });
}
bool FightObject::havebuffernoskill() const {
  return firstBuff(*this, [](auto& row) { return !row.Skill; });
}

// ---- removing buffs

void FightObject::clearbuffbyid(int id) {
  removeIf(bufflist, [=](FightBuff& buff) {
    // The row of the buff already held names the ids that end it. The text "null" stands for none
    // and has to be ruled out before the numbers are read.
    const std::string& endedBy = buff.buffbean->InterruptTpye;
    return endedBy != "null" && wholeNumbers(endedBy).contains(id);
  });
}

// Buffs are only marked as over here, because one of them may be in the middle of its own update.
void FightObject::delallbuffandxg() {
  // Passive buffs survive the walk to the next wave but not a fall, which is why die() sets sile
  // before it calls this.
  for (const Ptr<FightBuff>& buff : bufflist)
    if (sile || !buff->isPassive()) buff->over = true;
  removeAll(xglist);
}

void FightObject::dropAllBuffs() { removeAll(bufflist); }

void FightObject::bufflogic(float dt) { updateAndRemove(bufflist, dt); }

}  // namespace game
