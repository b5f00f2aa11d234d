// Fights: who fights, with what, against whom. Ids are indices into the tables.
#pragma once
#include "defs/reading/cells.h"

namespace game {

class JavaReader;
struct StaffBean;

// ---- the girls in a fight. Lists of attributes are indexed by the numbers of the fight attributes
struct StaffFightDefBean : Record {
  int Id = 0;
  std::string Name;
  int Position = 0, Place = 0, Type = 0;  // role (see `FightAttributeDef`), row, picture of her job
  float KnifeCoe = 0, SpeedCoe = 0, CharmCoe = 0;
  int WeaponLocation = 0, ActionID = 0, AttackInterval = 0, AttackDistance = 0;
  Array<std::string> Weapons, Skills;
  Array<std::string> SkillNeedLvs, SkillArticles;  // index: number of the skill, 1 to 4; entry 0 stays empty
  Array<float> attrbase = Array<float>(33), attradd = Array<float>(30), attrbstarbase;
  Array<int> skilliconids;
  int WeaponID = 0;

  float getattr(int lv, int attribute) const { return attrbase[attribute] + attradd[attribute] * float(lv); }
  RewardList getLvUpgradeMaterial(int skill, int lv) const;
};
struct StaffFightDef {
  static inline Rows<StaffFightDefBean> datas;
  static RewardList getLvUpgradeMaterial(int id, int skill, int lv) {
    return datas[id]->getLvUpgradeMaterial(skill, lv);
  }
};

struct FightStaffLvBean : Record {
  int ID = 0, Exp = 0;
};
struct FightStaffLv {
  static inline Rows<FightStaffLvBean> datas;
};

struct FightAttributeDefBean : Record {  // three rows for each role, one for each basic attribute
  int ID = 0, Position = 0, Attribute = 0;
  std::string Name;
  Array<float> attrpercent = Array<float>(30);
};
struct FightAttributeDef {
  enum FightRole { vanguard = 1, shooter, mage, boss };  // values of `Position`
  // Converts the code that tables use for an attribute to its number. -1 for the codes of the three basic attributes.
  static inline const Array<int> attrtranid = {-1, 1,  2,  5,  6, 11, 12, 3,  4,  9,  10, 29, 17, 18,
                                               19, -1, -1, -1, 8, 7,  0,  21, 22, 23, 24, 25, 25, 27};
  static constexpr int firstBasicCode = 15;
  static inline Rows<FightAttributeDefBean> datas;
  static float getattr(int first, const Array<float>& values, int attribute);
};

// ---- skills
struct FightSkillStepBean : Record {
  int Conjurebuff1 = 0, CastPremise1 = 0, CastValue1 = 0, TriggerInterval1 = 0, TriggerTimes1 = 0, EffectType1 = 0,
      BasisAttribute1 = 0, Target1 = 0, Effect1 = 0;
  float EffectValue1 = 0;
  int IgnoreType1 = 0;
  float IgnoreValue1 = 0;
  int EffectRangeType1 = 0, EffectRangeValue1 = 0, TriggerDebuff1 = 0;
  float TriggerDebuffProbb1 = 0;
  int DebuffAttribute1 = 0;
  float DebuffHurmCoe1 = 0;
  int BuffTarget1 = 0, BuffTime1 = 0;
  int skilltype = 0, duanindex = 0;  // duan: stage
  std::string LvupValue;

  static constexpr const char* columns =
      "Conjurebuff1 CastPremise1 CastValue1 TriggerInterval1 TriggerTimes1 EffectType1 BasisAttribute1 Target1 "
      "Effect1 EffectValue1 IgnoreType1 IgnoreValue1 EffectRangeType1 EffectRangeValue1 TriggerDebuff1 "
      "TriggerDebuffProbb1 DebuffAttribute1 DebuffHurmCoe1 BuffTarget1 BuffTime1";
  void read(JavaReader& in);  // reads only these columns, for scripts that read the table by hand

  // Five values grow with the level. `LvupValue` has the growth of the first stage, then that of the second.
  static constexpr int growingValues = 5;
  float getvaluebytempid(int id, int lv) const;
  float getCastValue1(int lv) const { return ownValue(1, lv); }
  float getEffectValue1(int lv) const { return ownValue(2, lv); }
  float getIgnoreValue1(int lv) const { return ownValue(3, lv); }
  float getTriggerDebuffProbb1(int lv) const { return ownValue(4, lv); }
  float getDebuffHurmCoe1(int lv) const { return ownValue(5, lv); }
  // How much defence the skill ignores.
  float getwushi(int id, int lv) const { return id == IgnoreType1 ? getIgnoreValue1(lv) : 0; }

 private:
  float ownValue(int number, int lv) const { return getvaluebytempid(number + growingValues * duanindex, lv); }
};

struct FightSkillBean : Record {
  int ID = 0;
  std::string Name, SkillName, SkillDesc, Action, LvupValue, Sound;
  int Type = 0, BulletID = 0, BulletType = 0, FlyValue = 0, SkillType = 0, StartCoolDown = 0, SecondActionInterval = 0;
  Array<Ref<FightSkillStepBean>> stepbeanarray{make<FightSkillStepBean>(), make<FightSkillStepBean>()};

  void onRead();
  // `staffBean` has no effect. In the description the values replace "[2]" or "[2%]".
  float getvaluebytempid(const Ref<StaffBean>& staffBean, int id, int lv) const;
  std::string getDesc(const Ref<StaffBean>& staffBean, int lv) const;   // values in red
  std::string getDesc2(const Ref<StaffBean>& staffBean, int lv) const;  // without colours

 private:
  std::string describe(const Ref<StaffBean>& staffBean, int lv, const std::string& before,
                       const std::string& after) const;
};
struct FightSkillDef {
  static inline Rows<FightSkillBean> datas;
};

struct FightBuffBean : Record {
  int ID = 0;
  std::string Name, Action, InterruptTpye;
  int ActionType = 0, BuffChange = 0, Attribute = 0, DebuffType = 0, ForTarget = 0, FightTarget = 0, EffectType = 0,
      EffectInterval = 0, Duration = 0;
  bool Attack = false, Skill = false, Interrupt = false;
};
struct FightBuffDef {
  static inline Rows<FightBuffBean> datas;
};

struct FightBulletBean : Record {
  int ID = 0, Trajectory = 0, Speed = 0;
  std::string Name, Action, ActionBeHit, Sound;
};
struct FightBulletDef {
  static inline Rows<FightBulletBean> datas;
};

// ---- weapons
struct FightWeaponDefBean : Record {
  int ID = 0, WeaponIcon = 0;
  std::string Name, StrArticle0, RefreshArticle, HoleUnlockLv;
  Array<int> attrb, attrs = Array<int>(30);
  Array<std::string> HoleTpyes;

  float getattrb(int lv, int attribute) const { return float(attrb[attribute]); }
  float getattr(int lv, int attribute) const;
};
struct FightWeaponDef {
  static inline Rows<FightWeaponDefBean> datas;
  static RewardList getLvUpgradeMaterial(int staffId, int nextlv);
  // `locks` has a "1" for each locked hole.
  static RewardList getRefreshMaterial(int staffId, const std::string& locks);
  static int crystalsToRefine(int lockedHoles);
  static int coinsToRefine(int lockedHoles);
};

struct FightWeaponLvDefBean : Record {
  int ID = 0, CostGold = 0, StrArticleNumber = 0, ShowStr = 0;
  std::string Name, StrArticle1, StrArticle2;
  float StrEffect = 0;
};
struct FightWeaponLvDef {
  static inline Rows<FightWeaponLvDefBean> datas;
};

struct FightWeaponHoleDefBean : Record {
  int ID = 0, Type = 0;
  std::string Name, EffectSpace, Weight;
};
struct FightWeaponHoleDef {
  static inline Rows<FightWeaponHoleDefBean> datas;
};

// ---- the campaign
inline constexpr int kFightTicket = 102, kSweepingTicket = 103;  // articles: for a battle; for a win without one
inline constexpr int kFightTeams = 3, kGirlsInATeam = 5, kStarsOfAStage = 3;

struct FightPointDefBean : Record {
  int ID = 0, Point = 0, PointChild = 0, UnlockID = 0, DailyTimes = 0, TimeLimit = 0, SuccessCondition = 0,
      SuccessValue = 0, Chapter = 0, Difficulty = 0, FightEXP = 0;
  std::string Name, Spend, FirstReward, NomalReward, Desc, StarsCondition, StarsDesc, StarsValue, Coordinate,
      RestaurantEXP, Gold, ClearReward, ClearCost, ShowReward, Pic, place, Script, Head;
  bool Repeat = false;
  Array<std::string> EnemyType;  // one for each wave
};
struct FightPointDef {
  static inline Rows<FightPointDefBean> datas;
  static Rows<FightPointDefBean> getdatabyChapter(int chapter);  // from 1
};

struct FightEnemyDefBean : Record {
  int ID = 0;
  std::string Name, Resource, Pic, Skin;
  int WeaponLocation = 0, ActionID = 0, AttackInterval = 0, AttackDistance = 0, Position = 0, WeaponID = 0,
      HeadActionType = 0, HeadActionID = 0;
  Array<std::string> Weapons, Skills;
  Array<float> attrbase = Array<float>(30), attradd = Array<float>(30), attrbadd;
  float ModelCoe = 0;

  float getattr(int lv, int attribute) const { return attrbase[attribute] + attradd[attribute] * float(lv); }
  float getattrb(int lv, int attribute) const { return attrbadd[attribute] * float(lv); }
};
struct FightEnemyDef {
  static inline Rows<FightEnemyDefBean> datas;
};

struct FightBoxDefBean : Record {
  int ID = 0, PointID = 0, PreStars = 0;
  std::string Name, Reward;
};
struct FightBoxDef {
  static inline Rows<FightBoxDefBean> datas;
  static Rows<FightBoxDefBean> getboxlist(int chapterIndex);  // from 0
};

}  // namespace game
