// A girl as the screens and the restaurant use her: her record together with her row of the table.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"

namespace game {

struct FightAttr;
struct FightSkillBean;
struct Mail;
struct StaffDefBean;
struct StaffFightDefBean;
struct StaffStoryBean;

struct StaffBean : Record {
  static constexpr int WEAR_CLOTHES = 2, WEAR_HEAD = 3, WEAR_FACE = 4;  // kinds of what she wears

  Ref<UserStaff> bean;
  Ref<StaffDefBean> def;
  Ref<StaffFightDefBean> fightdef;
  bool isNewRolledd = false;  // whether the girl was just recruited
  float lastTrainPower = 0;   // her fight power after the last training; stored, no effect
  Ref<StorageCostume> clothes, headwear, facewear;
  Ref<Mail> requestMail;      // the mail in which the girl asks a friend for work; stored, no effect
  int loginlastworktype = 0;  // her work before the present one; stored, no effect
  int Energytemp = -1, cook2 = -1, charm2 = -1, speed2 = -1;  // cached for sorting; -1 until first used
  Ref<FightAttr> attr;                                        // created by `getFightPower`
  int workTypeOnShow = 0;  // the work that screens show; the server may not have confirmed it yet

  void setUserStaff(const Ref<UserStaff>& record);
  // Replaces only the record; table rows, clothes and shown work stay.
  void setProperty(const Ref<UserStaff>& record) { bean = record; }
  Ref<UserStaff> getUserStaff() const { return bean; }
  Ref<StaffDefBean> getDef() const { return def; }
  Ref<StaffFightDefBean> getFightDef() const { return fightdef; }

  // ---- who she is
  int getId() const { return bean->getId(); }
  int64_t getUid() const { return bean->getUid(); }
  std::string getName() const;
  int getStar() const { return bean->getStar(); }
  void setStar(int star) { bean->setStar(star); }
  int getQuality() const { return bean->getQuality(); }
  int getQualityIndex() const { return getQuality() - 1; }
  int getLevel() const { return bean->getLevel(); }
  int getLevelLimit() const { return bean->getLevelLimit(); }
  int getLevelPercent() const { return bean->getLevelPercent(); }
  int getExp() const { return bean->getExp(); }
  bool isSpecialAvatar() const { return bean->isSpecialAvatar(); }
  int getGiftSkill() const { return bean->getGiftSkill(); }
  bool isNewRolled() const { return isNewRolledd; }
  void setNewRolled(bool value) { isNewRolledd = value; }

  // ---- work
  int getWorkType() const { return bean->getWorkType(); }
  int getLastWorkType() const { return bean->getLastWork(); }
  void setWorkType(int work);
  void setWorkType(int work, int64_t time);
  int getWorkTypeOnShow() const { return workTypeOnShow; }
  void setWorkTypeOnShow(int work) { workTypeOnShow = work; }

  // ---- attributes. Functions that end in 2 return the value that was calculated last.
  int getCharm(bool withPotionBuff) {
    charm2 = bean->getCharm(withPotionBuff);
    return charm2;
  }
  int getCook(bool withPotionBuff) {
    cook2 = bean->getCook(withPotionBuff);
    return cook2;
  }
  int getSpeed(bool withPotionBuff) {
    speed2 = bean->getSpeed(withPotionBuff);
    return speed2;
  }
  int getCharm2() { return charm2 != -1 ? charm2 : getCharm(true); }
  int getCook2() { return cook2 != -1 ? cook2 : getCook(true); }
  int getSpeed2() { return speed2 != -1 ? speed2 : getSpeed(true); }
  bool isEnergyCook(float value) { return value <= float(getCook(true)); }  // whether she cooks well enough

  // ---- energy
  int getEnergy() const;
  int getEnergy2() {
    if (Energytemp == -1) Energytemp = getEnergy();
    return Energytemp;
  }
  int getEnergyLimit() const { return bean->getEnergyLimit(); }
  static int getEnergyLimit(const Ref<UserStaff>& staff) { return staff->getEnergyLimit(); }
  bool isEnergyEnough(float value, bool showToast = false) const { return value <= float(getEnergy()); }
  void addEnergy(float sum) { bean->addEnergy(sum); }
  void subEnergy(float amount) { bean->subEnergy(amount); }

  // ---- favour; all copies of one girl share it
  float getFavorablityPoint() const { return bean->getFavorabilityPoint(); }
  int getFavorabilityHeartSum() const { return bean->getFavorabilityHeartSum(); }
  float getFavorablityProgress() const { return getFavorablityProgress(getFavorablityPoint()); }
  static float getFavorablityProgress(float points) { return UserStaff::getFavorablityProgress(points); }
  void addFavorabilityPoint(float points);  // also updates the goals and stories that depend on her hearts
  int64_t getLastTouchHeadTime() const { return bean->getLastTouchHeadTime(); }
  void setLastTouchheadTime(int64_t time) { bean->setLastTouchHeadTime(time); }

  // ---- her birthday. Some girls have none.
  bool isbirthday() const;
  bool isbirthmonth() const;          // whether this is one of the thirty days that end with it
  std::string getbirthmonth() const;  // these thirty days as a text
  int getbirthlastday() const;        // whole days until they end

  // ---- what she wears. Null takes a piece off. With `test` she only tries the piece on, and others can still take it.
  void setClothes(const Ref<StorageCostume>& item, bool test) { wear(clothes, bean->clothId, item, test); }
  void setHeadWear(const Ref<StorageCostume>& item, bool test) { wear(headwear, bean->headwearId, item, test); }
  void setFaceWear(const Ref<StorageCostume>& item, bool test) { wear(facewear, bean->facewearId, item, test); }
  int getClothesId() const { return clothes ? clothes->id : -1; }
  int getHeadwearId() const { return headwear ? headwear->id : -1; }
  int getFacewearId() const { return facewear ? facewear->id : -1; }
  int getClothesId(int kind) const;
  int getClothesAnim() const;  // id of the skin that shows it; -1 if nothing is worn
  int getHeadwearAnim() const;
  int getFacewearAnim() const;
  static int getDressAnimId(int kind, int id);

  // ---- work skills. `skill` is the id of a row.
  bool havenewskillcanuse(int skill) const;  // whether it takes effect now; some skills only do so by chance
  bool havenewskillinuse(int skill) const;   // whether it was used and is still in effect
  int getnewskillcanusenum(int skill, int index) const;  // 0 if she doesn't have the skill
  float getnewskillcanusenumF(int skill, int index) const;

  // ---- in a fight (staff_bean_fight.cpp)
  int getFightExp() const { return bean->getFightExp(); }
  int getFightLv(bool isAddPotionBuf) const { return bean->getFightLevel(); }
  int getFightLevelLimit() const { return bean->getFightLevelLimit(); }
  int getFightLevelPercent() const { return bean->getFightLevelPercent(); }
  int getFightPlace() const;  // her row in the team: front, middle or back
  int getfightdis() const;    // the distance at which she can attack
  Ref<FightSkillBean> getFightSkill(int slot) const;
  int getfightskilllv(int slot) const { return bean->fightSkillLevel[slot]; }
  int getfightskilllvlimit(int slot) const;  // the highest level that her fight level allows
  int getFightPower(bool refresh);           // without `refresh`: the value that was calculated last
  void clearattr() { attr = nullptr; }
  void renewFightPower();                 // called after any change to the girl
  float getstaraddattrb(int type) const;  // what her stars add to a basic attribute for each fight level
  float getstarattrb(int type) const { return getstarattrb(type, getFightLv(false)); }
  float getstarattrb(int type, int lv) const { return getstaraddattrb(type) * float(lv); }

  // ---- the holes of her weapon; each adds a share to one attribute (staff_bean_fight.cpp)
  int getweaponattrbopennum() const;
  float getweaponattrb(int type) const;  // share that is added to a basic attribute
  float getweaponattr(int type) const;   // share that is added to any other attribute
  bool getweaponattrmax(int index) const;
  std::string getweaponattrstr(int index) const;
  std::string getweaponattrstr() const;  // one line for each open hole, and one on how to open the next

 private:
  void wear(Ref<StorageCostume>& slot, int& wornId, const Ref<StorageCostume>& item, bool test);
  Ref<PomStaffSkill> skillIn(int slot, int skill) const;
};

using StaffList = List<Ref<StaffBean>>;

// One story of a girl, and how far the player has got with it.
struct StaffStoryLockBean : Record {
  Ref<StaffStoryBean> def;
  Ref<StaffBean> sb;
  Array<int> value = Array<int>(5);  // progress towards each condition that unlocks it; stored, no effect
  bool lockflag = true;
  bool lookoverflag = false;        // whether the player has seen it
  bool lingleflag = false;          // whether the player has claimed its reward; lingle: "taken"
  bool lockbyunlockscript = false;  // whether the only thing missing is the story before it
};

}  // namespace game
