// A girl in fights: her skills, her power, and the holes of her weapon.
#include "defs/rows/fight.h"
#include "defs/rows/global.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/girls/staff_bean.h"
#include "text/names/general.h"

namespace game {

// ---- skills and power

int StaffBean::getFightPlace() const { return fightdef->Place; }
int StaffBean::getfightdis() const { return fightdef->AttackDistance; }

Ref<FightSkillBean> StaffBean::getFightSkill(int slot) const {
  return FightSkillDef::datas[wholeNumbers(fightdef->Skills[slot]).first()];
}

int StaffBean::getfightskilllvlimit(int slot) const {
  constexpr int highest = 10;
  const List<int> needed = wholeNumbers(fightdef->SkillNeedLvs[slot]);
  const int reached = getFightLv(false);
  for (int i = 0; i < needed.size(); ++i)
    if (needed[i] > reached) return i + 1;
  return highest;
}

float StaffBean::getstaraddattrb(int type) const {
  const int ofStars = GlobalDef::getValue("FIGHT_ATTRIBUTECOE_STAR" + std::to_string(getStar()) + "_VALUE");
  return fightdef->attrbstarbase[type] * float(ofStars);
}

// ---- the holes of her weapon

static constexpr int closedHole = -1;

int StaffBean::getweaponattrbopennum() const {
  const Array<int>& holes = bean->weapon->holeId;
  return holes.size() - int(std::ranges::count(holes.raw(), closedHole));
}

float StaffBean::getweaponattrb(int type) const {
  const int hole = bean->weapon->holeId.indexOf(FightAttributeDef::firstBasicCode + type);
  return hole < 0 ? 0 : bean->weapon->holeValue[hole];
}

float StaffBean::getweaponattr(int type) const {
  const PomWeapon& weapon = *bean->weapon;
  float sum = 0;
  for (int i = 0; i < weapon.holeId.size(); ++i)
    if (weapon.holeId[i] != closedHole && FightAttributeDef::attrtranid[weapon.holeId[i]] == type)
      sum += weapon.holeValue[i];
  return sum;
}

static float mostOfHole(int holeId) {
  return float(parseFloat(split(FightWeaponHoleDef::datas[holeId]->EffectSpace, "|").back()));
}

bool StaffBean::getweaponattrmax(int index) const {
  const PomWeapon& weapon = *bean->weapon;
  return weapon.holeId[index] != closedHole && mostOfHole(weapon.holeId[index]) <= weapon.holeValue[index];
}

static std::string shareAsText(float share) { return general(share * 100) + "%"; }

static std::string openHoleText(const StaffBean& girl, int index) {
  const PomWeapon& weapon = *girl.bean->weapon;
  const std::string& name = FightWeaponHoleDef::datas[weapon.holeId[index]]->Name;
  return (girl.getweaponattrmax(index) ? "[d3772e]" : "[c97988]") +
         replaced(name, "[#1%]", shareAsText(weapon.holeValue[index]));
}

static std::string closedHoleText(const StaffBean& girl, int index) {
  const std::vector<std::string> levels = split(FightWeaponDef::datas[girl.fightdef->WeaponID]->HoleUnlockLv, "|");
  return "[000000]" + textOf(LabelText::weaponLevel) + levels.at(size_t(index)) + "解锁";
}

std::string StaffBean::getweaponattrstr(int index) const {
  const int holeId = bean->weapon->holeId[index];
  if (holeId == closedHole) return closedHoleText(*this, index);
  return openHoleText(*this, index) + "(" + (getweaponattrmax(index) ? "MAX" : shareAsText(mostOfHole(holeId))) + ")";
}

std::string StaffBean::getweaponattrstr() const {
  const Array<int>& holes = bean->weapon->holeId;
  std::string text;
  int next = 0;
  for (int i = 0; i < holes.size(); ++i) {
    if (holes[i] == closedHole) continue;
    text += openHoleText(*this, i) + "\n";
    next = i + 1;
  }
  return next < holes.size() ? text + closedHoleText(*this, next) : text;
}

}  // namespace game
