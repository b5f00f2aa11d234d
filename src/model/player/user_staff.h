// A girl of the restaurant, as the server knows her.
#pragma once
#include "defs/staff.h"
#include "model/beans/counters.h"
#include "model/beans/staff.h"

namespace game {

// What begins her record on the wire, without names. A base of its own: only fields that `UserStaff` itself declares
// travel with their names.
struct StaffCore {
  int id = 0;  // row in the table of girls
  int64_t uid = 0;
  int exp = 0;  // without what she gained while resting
  int star = 1;
  float energy = 0;  // without what she recovered
  int quality = 0;
  int charm = 0;  // trained points
  int cook = 0;
  int speed = 0;
  float favorability = 0;
  int workType = 0;
  int lastWorkType = 0;
  int64_t changeWorkTime = 0;
  std::string extraInfo;  // "key=value;" and so on
  std::string name;       // the player's own for her
  int64_t clothUid = -1;
  int64_t headwearUid = -1;
  int64_t facewearUid = -1;
  int giftSkill = 1;  // counts at five stars
  bool specialAvatar = false;
  int64_t furnitureUid = -1;  // a cook's stove
  int64_t borrowTime = 0;
  int borrowUserId = -1;  // who wants to borrow her
  int64_t lastSendGiftTime = 0;
  int sendGiftTimeToday = 0;
  int qualityProgress = 0;
  int trainRemain = 100;
  bool wakeup = false;

  // Stays here.
  int lastRestType = 0;
  int64_t lastCookingTimeLength = 0;
  int staffScore = 0;
};

struct UserStaff : PomBaseBean, StaffCore {
  static constexpr int TYPE_REST = 0;
  static constexpr int TYPE_COOK = 1;
  static constexpr int TYPE_WAITER = 2;
  static constexpr int TYPE_PROMOTER = 3;
  static constexpr int TYPE_EXPLORE = 6;
  static constexpr int TYPE_STAFFROOM = 7;
  static constexpr int TYPE_TRAINING = 8;
  static constexpr int TYPE_BORROWED = 9;  // lent to a friend
  static constexpr int TYPE_REQUESTING_WORK = 10;
  static constexpr int TYPE_OUTSOURCING = 11;  // at work in a friend's restaurant
  static constexpr int TYPE_TAKEOUT = 12;
  static constexpr int TYPE_FACILITY_INGRE = 13;
  static constexpr int TYPE_FACILITY_POTION = 14;
  static constexpr int TYPE_FACILITY_EXPBOOK = 15;
  static constexpr int TYPE_FACILITY_DRESS = 16;
  static constexpr int TYPE_FACILITY_TRAINING = 17;
  static constexpr int TYPE_FAMILY_COOKER = 18;
  static constexpr int TYPE_SUIPIAN = 19;  // suipian: pieces of girls; from here on only filters of lists
  static constexpr int TYPE_ALL = 104;
  static constexpr int TYPE_INCAFE_WORK = 110;
  static constexpr int TYPE_OUTCAFE_WORK = 111;
  static constexpr int TYPE_NO_N = 112;
  static constexpr int TYPE_FIGHT_ALL = 114;
  static constexpr int TYPE_FIGHT_QIAN = 115;   // qian: front
  static constexpr int TYPE_FIGHT_ZHONG = 116;  // zhong: middle
  static constexpr int TYPE_FIGHT_HOU = 117;    // hou: back
  static constexpr int FIGHT_QIAN = 1;
  static constexpr int FIGHT_ZHONG = 2;
  static constexpr int FIGHT_HOU = 3;
  static constexpr int GIFT_SPEED = 1;
  static constexpr int GIFT_COOK_JAPAN = 2;
  static constexpr int GIFT_PROMOTER = 3;
  static constexpr int GIFT_COOK_DRINK = 4;
  static constexpr int GIFT_COOK_EURO = 5;
  static constexpr int GIFT_COOK_CHINA = 6;
  static constexpr int GIFT_COOK_DESSERT = 7;
  static constexpr int GIFT_COOK_ALL_MASTER = 8;
  static constexpr int ATTR_SPEED = 0;  // this class's own order of attributes
  static constexpr int ATTR_COOK = 1;
  static constexpr int ATTR_CHARM = 2;
  static constexpr int ATTR_HPOINT = 3;
  static constexpr int GIFT_TIMES_RECOVER_TIME = 0;
  static constexpr int BASE_GIFT_TIMES = 5;
  static constexpr int FORM_PERSON = 0;
  static constexpr int FORM_CAT = 1;

  int clothId = -1;  // what she wears; -1 for nothing
  int headwearId = -1;
  int facewearId = -1;
  int64_t lastTouchHeadTime = 0;
  float extraProb = 0;
  int64_t shoppingOverTime = 0;
  int entrustmentId = -1;
  List<Ref<UserStaffSkill>> skills;
  Ref<PomStaffSkill> passiveSkill = make<PomStaffSkill>();
  Ref<PomStaffSkill> activeSkill = make<PomStaffSkill>();  // once she's awake
  bool autoRest = false;                                   // she went to rest by herself
  Ref<PomDailyTimes> giftTimes = make<PomDailyTimes>();
  num freeCharm;  // points the player gave
  num freeCook;
  num freeSpeed;
  bool showHeadWear = true;
  bool showFaceWear = true;
  bool showBodyWear = true;
  int64_t lastGetStaffRoomFavorabilityTime = 0;
  float tempStaffRoomFavorability = 0;  // gathered in her room, not yet collected
  int form = FORM_PERSON;
  int buffItemId = -1;  // the potion at work
  int64_t buffOverTime = 0;
  int wearCook = 0;
  int wearSpeed = 0;
  int wearCharm = 0;
  int instantaneousCookingTimes = 0;
  int skillBuffId = -1;  // the skill at work
  int skillBuffLevel = 1;
  int64_t skillBuffOverTime = 0;
  int fightExp = 0;
  Array<int> fightSkillLevel = {1, 1, 1, 1, 1, 1, 1, 1, 1, 1};
  Ref<PomWeapon> weapon = make<PomWeapon>();
  bool lockFlag = false;

  bool write(JavaReader& out) override;
  void read(JavaReader& in) override;
  using PomBaseBean::read;

  int getId() const { return id; }
  int64_t getUid() const { return uid; }
  int getStar() const { return star; }
  int getStarIndex() const { return star - 1; }
  int getQuality() const { return quality; }
  int getWorkType() const { return workType; }
  bool isWakeUp() const { return wakeup; }
  bool isSpecialAvatar() const { return specialAvatar; }
  std::string getName() const { return name; }
  int getGiftSkill() const { return star == 5 ? giftSkill : 0; }
  std::string getExtraInfo(const std::string& key) const;  // empty if she has none of that name
  void load(const Ref<UserStaff>& other);                  // from a newer copy of her

  // ---- work
  int getLastWorkType() const { return lastWorkType; }
  int64_t getChangeWorkTime() const { return changeWorkTime; }
  void setWorkType(int work);  // the same work again changes nothing, not even the time
  void setWorkType(int work, int64_t time);
  bool couldChangeWorkType() const;
  bool isRest() const { return workType == TYPE_STAFFROOM; }
  bool isCooker() const { return workType == TYPE_COOK; }

  // ---- experience; resting gives some
  int getExp() const;
  int getLevel() const;
  int getLevelLimit() const;
  int getLevelPercent() const;
  bool addExp(int sum);  // whether she gained a level, which also gives energy
  void setExp(int value, bool fromServer);

  // ---- energy; resting gives it back
  int getEnergyLimit() const;
  float getEnergy(int64_t time) const;
  float getEnergyWithoutRest() const;
  bool setEnergy(float value);  // whether she is full
  void addEnergy(float sum) { setEnergy(energy + sum); }
  void subEnergy(float amount);       // turns into experience; what she lacks costs favour
  void syncRestEnergy(int64_t time);  // keeps what she has regained, and counts anew from then

  // ---- favour
  float getFavorabilityPoint() const { return favorability; }
  void addFavorabilityPoint(float points) { favorability += points; }
  void subFavorabilityPoint(float points) { favorability = std::max(favorability - points, 0.f); }
  int getFavorabilityHeartSum() const { return getFavorabilityHeartSum(favorability); }
  static int getFavorabilityHeartSum(float points);
  static float getFavorablityProgress(float points);  // each heart is a fifth

  // ---- what she can do
  int getCharm(bool withPotionBuff) const { return getProperty(STAFF_PROPERTYPE::charm, withPotionBuff); }
  int getCook(bool withPotionBuff) const { return getProperty(STAFF_PROPERTYPE::cook, withPotionBuff); }
  int getSpeed(bool withPotionBuff) const { return getProperty(STAFF_PROPERTYPE::speed, withPotionBuff); }
  int getClothsValue(STAFF_PROPERTYPE kind) const;
  static constexpr int SKILL_PASSIVE = 1, SKILL_ACTIVE = 2;
  Ref<PomStaffSkill> getSkillsNew(int type) const;  // none if she hasn't got it, or not yet

 private:
  int getProperty(STAFF_PROPERTYPE kind, bool withPotionBuff) const;
  int powerAdd(STAFF_PROPERTYPE kind) const;  // of the potion and the skill at work
  Ref<UserStaff> self() const { return Ref<UserStaff>(const_cast<UserStaff*>(this)); }
};

// Girls borrowed from friends.
struct UserBorrowedStaffs : PomBaseBean {
  List<Ref<UserStaff>> staffs;

  void add(const Ref<UserStaff>& staff) { staffs.add(staff); }
  bool remove(int64_t uid);
  bool contains(int64_t uid) const { return bool(getStaff(uid)); }
  Ref<UserStaff> getStaff(int64_t uid) const;
};

}  // namespace game
