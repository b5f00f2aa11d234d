#include "fight/battle/fighters/fight_shou.h"

#include "defs/rows/global.h"
#include "engine/values/numbers.h"
#include "fight/battle/fighters/weapons.h"

namespace game {

void FightShou::init(int id, int side, int slot) {
  FightObject::init(id, side, slot);
  enemydefbean = FightEnemyDef::datas[id];
  const FightEnemyDefBean& row = *enemydefbean;
  buildBody(row.Pic, row.Resource, row.ModelCoe * kBodyScale);
  spaintnode->setSkin(row.Skin, 0);
  takeStartValues(id, side, slot);
  fdis = float(row.AttackDistance);
  dongzuozuindex = row.ActionID;
  fttime = stepsOf(float(row.AttackInterval));
  takeSkills(row.Skills);
  takePassiveSkill();
  setdao2();
}

static float sizeOf(int rank) {
  switch (rank) {
    case FightShou::elite: return 1.2f;
    case FightShou::boss: return 1.3f;
    case FightShou::giant: return 2;
    default: return 1;
  }
}

void FightShou::setLevel(int rank, int id, int lv) {
  const float size = sizeOf(rank);
  if (size != 1) {
    constexpr float giantsMiddle = 65;  // giants are drawn further back, so that they hide nobody
    float middle = 0;
    if (rank == giant) middle = zhen == kFoes ? giantsMiddle : -giantsMiddle;
    Node& bar = *xuetiao->node;
    bar.setPosition({middle, bar.position().y * (size / enemyscale)});  // keeps the health bar above the head
    agroot1->setPosition({middle, 0});
    agroot1->setScale((1 + size) / 2);  // grows less than the body; otherwise effects would hide it
    enemyscale = size;
  }
  for (const auto& figure : {spaintnode, buffxgpaintnode}) figure->node->setScale(size * kBodyScale);
  const int weaponLevel = toInt(GlobalDef::getValueF("FIGHT_ENEMY_WEAPON_VALUE") * float(lv));
  attr = make<FightAttr>(nullptr, id, lv, weaponLevel, this);
  hp = toInt(attr->hp);
}

void FightShou::setdao2() { mountWeapons(*spaintnode, enemydefbean->WeaponLocation, enemydefbean->Weapons[0]); }

void FightShou::reset() {
  hp = 100;
  restartAt(pianyiwidth, -100);
}

std::string FightShou::getNowAction2() {
  return fosta == FO_WIN ? "1003_Hit" + std::to_string(dongzuozuindex) : FightFigure::getNowAction2();
}

void FightShou::HandleEvent(std::string name, int number, std::string text) {
  takeCommonEvent(name, text);
  if (name == "Fly") shoot(text, enemyscale);
  if (name == "Cast") hit(true);
  if (name != "Hit") return;
  skillbeanstepindex = number == 1 ? 1 : 0;
  takeReach(step().EffectRangeType1, fightskillbean->stepbeanarray[0]->EffectRangeValue1);
  hit(false);
}

}  // namespace game
