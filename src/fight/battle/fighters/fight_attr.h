// The attributes of a girl or a monster in a fight. Each read calculates them again, so they follow levels, weapon and
// buffs.
#pragma once
#include "defs/rows/fight.h"
#include "engine/core/thing.h"

namespace game {

class FightObject;

struct FightAttr : Record {
  // wu: physical, mo: magic; gong: attack, fang: defence, bao: critical, kang: resistance to it, chuan: penetration,
  // bi: as a share, shang: damage; mingzhong: hit, shanbi: dodge, huifu: recovery a second
  static constexpr int ATTR_HPMAX = 0, ATTR_WUGONG = 1, ATTR_MOGONG = 2, ATTR_WUFANG = 3, ATTR_MOFANG = 4,
                       ATTR_WUBAO = 5, ATTR_MOBAO = 6, ATTR_MOVESPEED = 7, ATTR_GONGSPEED = 8, ATTR_MINGZHONG = 9,
                       ATTR_SHANBI = 10, ATTR_WUKANG = 11, ATTR_MOKANG = 12, ATTR_WUCHUANBI = 13, ATTR_MOCHUANBI = 14,
                       ATTR_WUCHUAN = 15, ATTR_MOCHUAN = 16, ATTR_HPHUIFU = 17, ATTR_MPHUIFU = 18, ATTR_HPADD = 19,
                       ATTR_MPADD = 20, ATTR_WUSHANG = 21, ATTR_MOSHANG = 22, ATTR_EXHP = 23, ATTR_MP = 24,
                       ATTR_LOSTHP = 25, ATTR_LOSTMP = 26, ATTR_BAOADD = 27, ATTR_HP = 29;
  static constexpr int ATTRB_LI = 0, ATTRB_MIN = 1, ATTRB_ZHI = 2;  // the basic ones: strength, agility, intelligence
  static inline const Array<int> attrtranid = FightAttributeDef::attrtranid;
  static constexpr float kFullMp = 1000;

  FightAttr() = default;
  explicit FightAttr(bool test);  // for the first monster at level 0
  // For a girl, whose own levels are used, or without one for a monster. If `fighter` isn't null, its buffs count, too.
  FightAttr(const Ref<StaffBean>& girl, int enemyid, int enemylv, int weaponlv, FightObject* fighter);
  static Ref<FightAttr> keptBy(StaffBean& girl);  // for the girl to keep; holds no reference to her

  float getattrb(int attribute);
  float getattr(int attribute);
  float getattrtran(int attribute);   // `attribute` is a code of the tables
  float getzhanli(bool refreshflag);  // zhanli: combat power; without `refreshflag` the value calculated last

  Array<float> baseattr = Array<float>(3), attrs = Array<float>(30);  // the values calculated last
  float hp = 0;                                                       // health at the start of the battle
  float mp = 0, mpmax = 0;

  // ---- da: strike, ci: times, tongji: total; 1 to 3 by the kind of skill
  int daci1 = 0, daci2 = 0, daci3 = 0;
  int datongji1 = 0, datongji2 = 0, datongji3 = 0;
  float datongji = 0, zhitongji = 0, beidatongji = 0;  // dealt, healed, taken

  int zhen = 0;  // side: 0 a girl, 1 a monster
  StaffBean* sb = nullptr;
  Ref<StaffFightDefBean> sfdb;
  Ref<FightWeaponDefBean> fwdb;
  Ref<FightEnemyDefBean> fedb;
  Ptr<FightObject> fo;
  int lv = 0, weaponlv = 0;
  int position = 0, beginindex = 0;  // the role, and its first row in the table of attributes
  float zhanlitemp = 0;

 private:
  void takeRole(int role);
  float shareOf(int attribute) const;  // the share that the weapon's holes and the buffs add

  Ref<StaffBean> girl_;
};

}  // namespace game
