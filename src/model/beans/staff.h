// What belongs to a girl: skills, training, outings, weapon.
#pragma once
#include "model/beans/counters.h"
#include "wire/pom_base_bean.h"

namespace game {

struct RewardBean;

// A learned skill.
struct UserStaffSkill : PomBaseBean {
  int64_t staffUid = 0;
  int templateId = -1;
  int skillLevel = 1;
  int64_t nextCDOverTime = 0;  // until then it cools down
};

// A skill that was tried while something was cooked.
struct UserStaffSkillTouch : PomBaseBean {
  int64_t staffUid = -1;
  int skillId = -1;
  bool isTouch = false;  // it took effect
  float touchValue = 0;
};

// A work skill.
struct PomStaffSkill : PomBaseBean {
  int templateId = -1;  // the skill's row in the work-skill design table `Skill_workDef`
  int skillLevel = 1;
  int64_t nextCDOverTime = 0;  // end of the skill's cool-down
};

// A training at a piece of training furniture.
struct UserStaffTrain : PomBaseBean {
  int64_t createTime = 0;
  int64_t staffUid = 0;
  int64_t furnitureUid = 0;
  int64_t overTime = 0;
  int eventId = 0;
};

// A piece of training furniture that can't be used yet.
struct UserStaffTrainCD : PomBaseBean {
  int64_t furnitureUid = 0;
  int64_t nextUseTime = 0;
};

// A girl in the collection book.
struct StaffCollectionInfo : PomBaseBean {
  int id = 0;
  int star = 0;
  bool special = false;
  bool isChecked = false;
};

// A photo of a girl on the wall.
struct StaffSnapshotBean : PomBaseBean {
  float x = 0;
  float y = 0;
  float angle = 0;
  int staffId = 0;
  std::string name;
  std::string note;
  int layer = 0;
};

// Pieces that make up a girl.
struct StaffPieceBean : PomBaseBean {
  int id = 0;
  int sum = 0;
};

// Her weapon in fights, with ten sockets.
struct PomWeapon : PomBaseBean {
  int level = 0;
  Array<int> holeId = {-1, -1, -1, -1, -1, -1, -1, -1, -1, -1};  // what sits in each; -1 for nothing
  Array<float> holeValue = {0, 0, 0, 0, 0, 0, 0, 0, 0, 0};       // its effect as a fraction
};

// Her outings to one shopping place.
struct PomStaffShopping : PomBaseBean {
  int shoppingId = 0;                                     // the shopping place
  int staffId = 0;                                        // the staff member's template id
  Ref<PomDailyTimes> dailyTimes = make<PomDailyTimes>();  // outings made today
  int64_t nextShoppingTime = 0;                           // earliest time of the next outing
  int64_t lastShoppingTime = 0;                           // time of the last outing
  int times = 0;                                          // outings made in all
  List<int> clearBranchIds;                               // ids of the story branches already seen
  int shoppingStar = 0;  // best star rating reached at this place with this staff member
};

// One story of an outing, with what it brought.
struct PomStaffShoppingBranch : PomBaseBean {
  int favorabilityPoint = 0;  // favourability the staff member gains in this branch
  int staffExp = 0;           // experience the staff member gains in this branch
  int shoppingBranchId = 0;
  List<Ref<RewardBean>> rewards;
};

// Her birthday in one year.
struct PomStaffBirthday : PomBaseBean {
  int staffId = -1;       // the staff member's template id
  int year = -1;          // the calendar year the record belongs to
  int taskSum = 0;        // commission tasks of this staff member completed during her birthday this year
  std::string wishes;     // the birthday wishes the player wrote
  bool hasReply = false;  // the birthday letter has been sent
};

// New work for one girl.
struct PomChangeWorkParam : PomBaseBean {
  int64_t staffUid = 0;    // the girl whose work type changes
  int staffWorkType = 0;   // the new work type, one of the work-type codes of `UserStaff`
  int64_t kitchenUid = 0;  // for a cook: the uid of the stove she is put at, else -1
  bool force = false;      // the change is forced
  bool isAuto = false;     // the change was made automatically, not by the player
  int staffForm = 0;       // the girl's current form
};

}  // namespace game
