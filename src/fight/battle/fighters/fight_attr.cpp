#include "fight/battle/fighters/fight_attr.h"

#include "api/fight.h"
#include "defs/rows/global.h"
#include "fight/battle/fighters/fight_buff.h"
#include "fight/battle/fighters/fight_object.h"
#include "model/girls/staff_bean.h"

namespace game {

Ref<FightAttr> Fight::attributesOf(StaffBean& girl) { return FightAttr::keptBy(girl); }
float Fight::powerOf(const Ref<FightAttr>& attr, bool refresh) { return attr->getzhanli(refresh); }

// ---- creating attributes

FightAttr::FightAttr(bool)
    : zhen(1), sfdb(StaffFightDef::datas[0]), fwdb(FightWeaponDef::datas[0]), fedb(FightEnemyDef::datas[0]) {
  takeRole(fedb->Position);
}

FightAttr::FightAttr(const Ref<StaffBean>& girl, int enemyid, int enemylv, int weaponlv, FightObject* fighter)
    : mpmax(kFullMp), zhen(girl ? 0 : 1), sb(girl.get()), fo(fighter), lv(enemylv), weaponlv(weaponlv), girl_(girl) {
  if (sb) {
    sfdb = sb->getFightDef();
    fwdb = FightWeaponDef::datas[sfdb->WeaponID];
    lv = sb->getLevel();
    this->weaponlv = sb->getUserStaff()->weapon->level;
  } else {
    fedb = FightEnemyDef::datas[enemyid];
    if (fedb->WeaponID != -1) fwdb = FightWeaponDef::datas[fedb->WeaponID];
  }
  takeRole(sb ? sfdb->Position : fedb->Position);
  if (fo) hp = getattr(ATTR_HPMAX);
}

Ref<FightAttr> FightAttr::keptBy(StaffBean& girl) {
  const auto attr = make<FightAttr>(Ref<StaffBean>(&girl), -1, -1, -1, nullptr);
  attr->girl_ = nullptr;
  return attr;
}

void FightAttr::takeRole(int role) {
  position = role;
  beginindex = (role - 1) * baseattr.size();
}

// ---- calculating attributes

static float gainFromWork(StaffBean& girl, const StaffFightDefBean& row, int attribute) {
  if (attribute == FightAttr::ATTRB_LI) return row.KnifeCoe * float(girl.getCook(false));
  if (attribute == FightAttr::ATTRB_MIN) return row.SpeedCoe * float(girl.getSpeed(false));
  return row.CharmCoe * float(girl.getCharm(false));
}

static float basicOfGirl(StaffBean& girl, const StaffFightDefBean& row, int attribute) {
  return gainFromWork(girl, row, attribute) + girl.getstarattrb(attribute);
}

float FightAttr::getattrb(int attribute) {
  float value = sb ? basicOfGirl(*sb, *sfdb, attribute) : fedb->getattrb(lv, attribute);
  if (fwdb) value += fwdb->getattrb(weaponlv, attribute);
  const float share = (sb ? sb->getweaponattrb(attribute) : 0) + (fo ? FightBuff::getattrb(fo.get(), attribute) : 0);
  return baseattr[attribute] = (share + 1) * value;
}

float FightAttr::shareOf(int attribute) const {
  return (sb ? sb->getweaponattr(attribute) : 0) + (fo ? FightBuff::getattr(fo.get(), attribute) : 0);
}

float FightAttr::getattr(int attribute) {
  constexpr float freeMpRecovery = 2;
  if (attribute == -1) return 0;
  if (attribute == ATTR_WUSHANG || attribute == ATTR_MOSHANG || attribute == ATTR_BAOADD)
    return attrs[attribute] = shareOf(attribute);
  if (attribute > ATTR_MPHUIFU) return attrs[attribute];

  for (const int basic : {ATTRB_LI, ATTRB_MIN, ATTRB_ZHI}) getattrb(basic);
  float value = FightAttributeDef::getattr(beginindex, baseattr, attribute);
  if (attribute == ATTR_MPHUIFU) value += freeMpRecovery;
  value += sb ? sfdb->getattr(lv, attribute) : fedb->getattr(lv, attribute);
  if (fwdb) value += fwdb->getattr(weaponlv, attribute);
  return attrs[attribute] = (shareOf(attribute) + 1) * value;
}

float FightAttr::getattrtran(int attribute) {
  const int basic = attribute - FightAttributeDef::firstBasicCode;
  return basic >= 0 && basic < baseattr.size() ? getattrb(basic) : getattr(attrtranid[attribute]);
}

float FightAttr::getzhanli(bool refreshflag) {
  if (!refreshflag) return zhanlitemp;
  using Term = std::pair<int, const char*>;  // an attribute, and the key of its divisor
  const bool isPhysical = position == FightAttributeDef::vanguard || position == FightAttributeDef::shooter;
  const Term terms[] = {
      isPhysical ? Term{ATTR_WUGONG, "STRENGTH_AD_COE_VALUE"} : Term{ATTR_MOGONG, "STRENGTH_AP_COE_VALUE"},
      isPhysical ? Term{ATTR_WUBAO, "STRENGTH_ADCRIT_COE_VALUE"} : Term{ATTR_MOBAO, "STRENGTH_APCRIT_COE_VALUE"},
      {ATTR_WUKANG, "STRENGTH_ADRES_COE_VALUE"},
      {ATTR_MOKANG, "STRENGTH_APRES_COE_VALUE"},
      {ATTR_WUFANG, "STRENGTH_DEF_COE_VALUE"},
      {ATTR_MOFANG, "STRENGTH_MR_COE_VALUE"},
      {ATTR_MINGZHONG, "STRENGTH_HIT_COE_VALUE"},
      {ATTR_SHANBI, "STRENGTH_DOFGE_COE_VALUE"},
      {ATTR_HPHUIFU, "STRENGTH_HPUP_COE_VALUE"},
      {ATTR_MPHUIFU, "STRENGTH_ENERGYUP_COE_VALUE"},
      {ATTR_HPADD, "STRENGTH_CURE_COE_VALUE"},
      {ATTR_HPMAX, "STRENGTH_HPLIMIT_COE_VALUE"},
      {ATTR_BAOADD, "STRENGTH_CRITHURT_COE_VALUE"}};
  float sum = 0;
  for (const auto& [attribute, key] : terms) sum += getattr(attribute) / GlobalDef::getValueF(key);
  return zhanlitemp = sum * (getattr(ATTR_GONGSPEED) + 1);
}

}  // namespace game
