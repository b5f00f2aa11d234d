// What the girls can learn.
#pragma once
#include "defs/reading/cells.h"

namespace game {

// ---- skills of the first kind, with five levels
struct Staff_SkillProperty : Record {
  List<int> skill_Post;
  float value1 = -1, value2 = -1;  // a range, or only one value

  static Ref<Staff_SkillProperty> parseProperty(const List<int>& post, const std::string& content);
};
using SkillProperties = List<Ref<Staff_SkillProperty>>;

struct Staff_SkillBean : Record {
  int ID = 0, MonitorID = 0, Group = 0;
  std::string Name, Post, Desc;
  Array<std::string> Skill_Lv;
  std::string LvUp_Article;  // ids of the materials for a step; `Lv_Number` has how many of each
  int Article_Type = 0;
  Array<std::string> Lv_Number;
  int Reborn_Article = 0, Reborn_Type = 0, Reborn_Number = 0;
  List<SkillProperties> lvup_Property;
  List<RewardList> lvup_NeedMat;
  Ref<RewardBean> resetMaterial = make<RewardBean>();

  void onRead();
  SkillProperties getLvProperty(int lv) const;
  RewardList getLvUpgradeMaterial(int lv) const;  // `lv` 0: from the first level to the second
  static float getValueF(const SkillProperties& list, int pos) { return pos < list.size() ? list[pos]->value1 : -1; }
  // for scripts
  static float getValueF2(const SkillProperties& list, int pos) { return pos < list.size() ? list[pos]->value2 : -1; }
  std::string getSkillValueDesc(int level) const;
};
struct Staff_SkillDef {
  static inline Rows<Staff_SkillBean> datas;
};

// ---- skills for work
struct Skill_EffectBean : Record {
  int ID = 0, Skill = 0, level = 0;
  std::string LvUp_Article;
  float Effect1 = 0, Effect2 = 0, Effect3 = 0;
  float PCD = 0, ACD = 0;  // minutes between two uses
};
struct Skill_EffectDef {
  static inline Rows<Skill_EffectBean> datas;
  static Rows<Skill_EffectBean> getListBySkillId(int id);
};

struct Skill_workBean : Record {
  int ID = 0;
  std::string Name, Desc;
  bool Active = false, Awaken = false;
  int Icon = 0;
  int Position = 0;  // the work it helps with; -1 for any
  int Action = 0;
  Rows<Skill_EffectBean> datas;

  void onRead() { datas = Skill_EffectDef::getListBySkillId(ID); }
  Ref<Skill_EffectBean> getLvEffectBean(int level) const;
  int getSkillValue(int level, int index) const { return int(getSkillValueF(level, index)); }
  static constexpr int minutesBetweenUses = 100;
  float getSkillValueF(int level, int index) const;  // `index`: 0 to 2 for its effects, or minutesBetweenUses
  RewardList getLvUpgradeMaterial(int level) const;
  std::string getSkillValueDesc(int level, int staffLevel) const;
};
struct Skill_workDef {
  static inline Rows<Skill_workBean> datas;
};

}  // namespace game
