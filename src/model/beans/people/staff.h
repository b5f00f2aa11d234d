// What belongs to a girl: skills, training, outings, weapon.
#pragma once
#include "model/beans/counters.h"
#include "wire/pom_base_bean.h"

namespace game {

struct RewardBean;

// A girl's skill that takes effect by chance, or that she has got by awakening.
struct UserStaffSkill : PomBaseBean {
  int64_t staffUid = 0;
  int templateId = -1;
  int skillLevel = 1;
  int64_t nextCDOverTime = 0;  // when the skill can be used again

  int64_t getStaffUid() const { return staffUid; }
  void setStaffUid(int64_t value) { staffUid = value; }
  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getSkillLevel() const { return skillLevel; }
  void setSkillLevel(int value) { skillLevel = value; }
  int64_t getNextCDOverTime() const { return nextCDOverTime; }
  void setNextCDOverTime(int64_t value) { nextCDOverTime = value; }
};

// Whether a skill took effect while a dish was cooked.
struct UserStaffSkillTouch : PomBaseBean {
  int64_t staffUid = -1;
  int skillId = -1;
  bool isTouch = false;
  float touchValue = 0;

  int64_t getStaffUid() const { return staffUid; }
  void setStaffUid(int64_t value) { staffUid = value; }
  int getSkillId() const { return skillId; }
  void setSkillId(int value) { skillId = value; }
  bool istouch() const { return isTouch; }
  void settouch(bool value) { isTouch = value; }
  float getTouchValue() const { return touchValue; }
  void setTouchValue(float value) { touchValue = value; }
};

// A girl's skill for work.
struct PomStaffSkill : PomBaseBean {
  int templateId = -1;  // row in the table `Skill_workDef`
  int skillLevel = 1;
  int64_t nextCDOverTime = 0;  // when the skill can be used again

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getSkillLevel() const { return skillLevel; }
  void setSkillLevel(int value) { skillLevel = value; }
  int64_t getNextCDOverTime() const { return nextCDOverTime; }
  void setNextCDOverTime(int64_t value) { nextCDOverTime = value; }
};

// A training at a piece of training furniture.
struct UserStaffTrain : PomBaseBean {
  int64_t createTime = 0;
  int64_t staffUid = 0;
  int64_t furnitureUid = 0;
  int64_t overTime = 0;
  int eventId = 0;

  int64_t getStaffUid() const { return staffUid; }
  void setStaffUid(int64_t value) { staffUid = value; }
  int64_t getFurnitureUid() const { return furnitureUid; }
  void setFurnitureUid(int64_t value) { furnitureUid = value; }
  int64_t getOverTime() const { return overTime; }
  void setOverTime(int64_t value) { overTime = value; }
  int getEventId() const { return eventId; }
  void setEventId(int value) { eventId = value; }
};

// Training furniture that was just used, and can't be used again before `nextUseTime`. The game doesn't use this
// record.
struct UserStaffTrainCD : PomBaseBean {
  int64_t furnitureUid = 0;
  int64_t nextUseTime = 0;

  int64_t getFurnitureUid() const { return furnitureUid; }
  void setFurnitureUid(int64_t value) { furnitureUid = value; }
  int64_t getNextUseTime() const { return nextUseTime; }
  void setNextUseTime(int64_t value) { nextUseTime = value; }
};

// A girl in the album.
struct StaffCollectionInfo : PomBaseBean {
  int id = 0;
  int star = 0;
  bool special = false;
  bool isChecked = false;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getStar() const { return star; }
  void setStar(int value) { star = value; }
  bool isSpecial() const { return special; }
  void setSpecial(bool value) { special = value; }
  bool isCheckedd() const { return isChecked; }
  void setChecked(bool value) { isChecked = value; }
};

// A photo of a girl on the wall. The game doesn't use this record.
struct StaffSnapshotBean : PomBaseBean {
  float x = 0;
  float y = 0;
  float angle = 0;
  int staffId = 0;
  std::string name;
  std::string note;
  int layer = 0;

  static inline int radius = 90;

  void setData(const Array<byte>& value) { data = value; }
  bool isloaded() const { return isLoaded; }
  void setLoaded(bool value) { isLoaded = value; }
  bool isChanged() const { return changed; }
  void setChanged(bool value) { changed = value; }

 private:
  Array<byte> data = nullptr;  // the picture; null until it is loaded
  bool isLoaded = false;
  bool changed = false;
};

// How many pieces of a girl the player has. Enough of them make a new girl. The game doesn't use this record.
struct StaffPieceBean : PomBaseBean {
  int id = 0;
  int sum = 0;
};

// A girl's weapon for fights, with ten holes for attributes.
struct PomWeapon : PomBaseBean {
  int level = 0;
  // The attribute that each hole raises; -1 while the hole is closed.
  Array<int> holeId = {-1, -1, -1, -1, -1, -1, -1, -1, -1, -1};
  Array<float> holeValue = {0, 0, 0, 0, 0, 0, 0, 0, 0, 0};  // by how much each hole raises its attribute, as a fraction

  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  Array<int> getHoleId() const { return holeId; }
  void setHoleId(const Array<int>& value) { holeId = value; }
  Array<float> getHoleValue() const { return holeValue; }
  void setHoleValue(const Array<float>& value) { holeValue = value; }
};

// How often a girl has gone to one place on outings.
struct PomStaffShopping : PomBaseBean {
  int shoppingId = 0;                                     // the place, as a row in the table of outings
  int staffId = 0;                                        // the girl's table id
  Ref<PomDailyTimes> dailyTimes = make<PomDailyTimes>();  // outings to this place today; stored, no effect
  int64_t nextShoppingTime = 0;                           // from when the girl can go there again; stored, no effect
  int64_t lastShoppingTime = 0;                           // when the girl last went there; stored, no effect
  int times = 0;                                          // all outings to this place so far
  List<int> clearBranchIds;  // ids of the scenes that the player has seen; stored, no effect
  int shoppingStar = 0;      // the most stars that an outing to this place has got

  int getShoppingId() const { return shoppingId; }
  void setShoppingId(int value) { shoppingId = value; }
  int getStaffId() const { return staffId; }
  void setStaffId(int value) { staffId = value; }
  int64_t getNextShoppingTime() const { return nextShoppingTime; }
  void setNextShoppingTime(int64_t value) { nextShoppingTime = value; }
  int64_t getLastShoppingTime() const { return lastShoppingTime; }
  void setLastShoppingTime(int64_t value) { lastShoppingTime = value; }
  int getTimes() const { return times; }
  void setTimes(int value) { times = value; }
};

// One scene of an outing, and what it has brought.
struct PomStaffShoppingBranch : PomBaseBean {
  int favorabilityPoint = 0;  // favour that the girl gains in this scene
  int staffExp = 0;           // experience that the girl gains in this scene
  int shoppingBranchId = 0;
  List<Ref<RewardBean>> rewards;

  std::string toString() const;

  int getFavorabilityPoint() const { return favorabilityPoint; }
  void setFavorabilityPoint(int value) { favorabilityPoint = value; }
  int getStaffExp() const { return staffExp; }
  void setStaffExp(int value) { staffExp = value; }
  int getShoppingBranchId() const { return shoppingBranchId; }
  void setShoppingBranchId(int value) { shoppingBranchId = value; }
  List<Ref<RewardBean>> getRewards() const { return rewards; }
  void setRewards(const List<Ref<RewardBean>>& value) { rewards = value; }
};

// How often a girl has gone to one place on outings. The game doesn't use this record.
struct PomStaffShoppingHistory : Record {
  int shoppingId = 0;
  int64_t nextShoppingTime = 0;
  int64_t lastShoppingTime = 0;
  int times = 0;
  int todayTimes = 0;

  int getShoppingId() const { return shoppingId; }
  void setShoppingId(int value) { shoppingId = value; }
  int64_t getNextShoppingTime() const { return nextShoppingTime; }
  void setNextShoppingTime(int64_t value) { nextShoppingTime = value; }
  int64_t getLastShoppingTime() const { return lastShoppingTime; }
  void setLastShoppingTime(int64_t value) { lastShoppingTime = value; }
  int getTimes() const { return times; }
  void setTimes(int value) { times = value; }
  int getTodayTimes() const { return todayTimes; }
  void setTodayTimes(int value) { todayTimes = value; }
};

// What the player has done for a girl's birthday in one year.
struct PomStaffBirthday : PomBaseBean {
  int staffId = -1;  // the girl's table id
  int year = -1;
  int taskSum = 0;        // commissions for the birthday that the player has completed
  std::string wishes;     // the player's wishes for the girl; stored, no effect
  bool hasReply = false;  // whether the player has sent wishes, to which the girl replies

  int getStaffId() const { return staffId; }
  void setStaffId(int value) { staffId = value; }
  int getYear() const { return year; }
  void setYear(int value) { year = value; }
  int getTaskSum() const { return taskSum; }
  void setTaskSum(int value) { taskSum = value; }
  std::string getWishes() const { return wishes; }
  void setWishes(const std::string& value) { wishes = value; }
};

// The new work of one girl.
struct PomChangeWorkParam : PomBaseBean {
  int64_t staffUid = 0;    // the girl who gets new work
  int staffWorkType = 0;   // the girl's new work, one of the `TYPE_` constants of `UserStaff`
  int64_t kitchenUid = 0;  // for a cook: the stove; else -1
  bool force = false;
  bool isAuto = false;  // whether the game has chosen the work, not the player
  int staffForm = 0;    // whether the girl is a cat at present; stored, no effect

  PomChangeWorkParam() = default;
  PomChangeWorkParam(int64_t staffUid, int staffWorkType, int64_t kitchenUid, bool force, bool isAuto, int staffForm)
      : staffUid(staffUid),
        staffWorkType(staffWorkType),
        kitchenUid(kitchenUid),
        force(force),
        isAuto(isAuto),
        staffForm(staffForm) {}

  int64_t getStaffUid() const { return staffUid; }
  void setStaffUid(int64_t value) { staffUid = value; }
  int getStaffWorkType() const { return staffWorkType; }
  void setStaffWorkType(int value) { staffWorkType = value; }
  int64_t getKitchenUid() const { return kitchenUid; }
  void setKitchenUid(int64_t value) { kitchenUid = value; }
  bool isForce() const { return force; }
  void setForce(bool value) { force = value; }
  void setAuto(bool value) { isAuto = value; }
  int getStaffForm() const { return staffForm; }
  void setStaffForm(int value) { staffForm = value; }
};

}  // namespace game
