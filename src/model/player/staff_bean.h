// A girl as screens and the restaurant see her: her record together with her row of the table.
#pragma once
#include "model/beans/items.h"
#include "model/player/user_staff.h"

namespace game {

// Rows of the table of work skills that rules know by number.
namespace WorkSkill {
inline constexpr int moreExploreExp = 6, moreExploreRewards = 52, instantCooking = 14, allPerLevel = 16,
                     moreShelfRoom = 20, timedBoost = 34, moreEnergy = 38, charmPerLevel = 60;
}

struct StaffBean : Record {
  Ref<UserStaff> bean;
  Ref<StaffDefBean> def;
  Ref<StorageCostume> clothes, headwear, facewear;
  int loginlastworktype = 0;  // what she did before her present work, as her record told it on arrival
  int workTypeOnShow = 0;     // screens may show a change that the server hasn't confirmed yet
  bool isNewRolledd = false;  // just recruited

  void setUserStaff(const Ref<UserStaff>& record);
  Ref<UserStaff> getUserStaff() const { return bean; }
  Ref<StaffDefBean> getDef() const { return def; }

  // ---- who she is
  int getId() const { return bean->id; }
  int64_t getUid() const { return bean->uid; }
  std::string getName() const { return bean->name.empty() ? def->Name : bean->name; }
  int getStar() const { return bean->star; }
  int getQuality() const { return bean->quality; }
  int getLevel() const { return bean->getLevel(); }
  int getExp() const { return bean->getExp(); }
  bool isSpecialAvatar() const { return bean->specialAvatar; }
  bool isNewRolled() const { return isNewRolledd; }
  void setNewRolled(bool value) { isNewRolledd = value; }

  // ---- work
  int getWorkType() const { return bean->workType; }
  int getLastWorkType() const { return bean->lastWorkType; }
  int getWorkTypeOnShow() const { return workTypeOnShow; }
  void setWorkType(int work);
  void setWorkType(int work, int64_t time);

  // ---- what she can do
  int getCharm(bool withPotionBuff) const { return bean->getCharm(withPotionBuff); }
  int getCook(bool withPotionBuff) const { return bean->getCook(withPotionBuff); }
  int getSpeed(bool withPotionBuff) const { return bean->getSpeed(withPotionBuff); }
  int getEnergy() const;
  int getEnergyLimit() const { return bean->getEnergyLimit(); }
  bool isEnergyEnough(float value) const { return value <= float(getEnergy()); }
  void addEnergy(float sum) { bean->addEnergy(sum); }
  void subEnergy(float amount) { bean->subEnergy(amount); }

  // ---- favour; all copies of one girl share it
  int getFavorabilityHeartSum() const { return bean->getFavorabilityHeartSum(); }
  void addFavorabilityPoint(float points);

  // ---- what she wears; none takes it off. A piece that is only tried on (`test`) stays free
  void setClothes(const Ref<StorageCostume>& item, bool test) { wear(clothes, bean->clothId, item, test); }
  void setHeadWear(const Ref<StorageCostume>& item, bool test) { wear(headwear, bean->headwearId, item, test); }
  void setFaceWear(const Ref<StorageCostume>& item, bool test) { wear(facewear, bean->facewearId, item, test); }
  int getClothesAnim() const;  // the skin that shows it; -1 for nothing
  int getHeadwearAnim() const;
  int getFacewearAnim() const;

  // ---- work skills, by their row
  bool havenewskillcanuse(int skill) const;  // it would work now; for some that's a matter of luck
  bool havenewskillinuse(int skill) const;   // it was used and still lasts
  int getnewskillcanusenum(int skill, int index) const { return int(getnewskillcanusenumF(skill, index)); }
  float getnewskillcanusenumF(int skill, int index) const;  // 0 if she hasn't got it

 private:
  void wear(Ref<StorageCostume>& slot, int& wornId, const Ref<StorageCostume>& item, bool test);
  Ref<PomStaffSkill> skillIn(int slot, int skill) const;
};

}  // namespace game
