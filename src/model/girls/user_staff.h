// A girl's record, as the server keeps it.
#pragma once
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/staff_property.h"
#include "model/beans/counters.h"
#include "model/beans/extra_info.h"
#include "model/beans/people/staff.h"

namespace game {

// The fields with which her record begins when it is sent, without their names. They are in a base class because only
// the fields that `UserStaff` itself declares are sent with their names.
struct StaffCore {
  int id = 0;  // row in the table of girls
  int64_t uid = 0;
  int exp = 0;  // without what she gained while resting
  int star = 1;
  float energy = 0;  // without what she recovered while resting
  int quality = 0;
  int charm = 0;  // points from training; so are `cook` and `speed`
  int cook = 0;
  int speed = 0;
  float favorability = 0;
  int workType = 0;
  int lastWorkType = 0;
  int64_t changeWorkTime = 0;
  std::string extraInfo;  // "key=value;" and so on
  std::string name;       // the name that the player gave her
  int64_t clothUid = -1;
  int64_t headwearUid = -1;
  int64_t facewearUid = -1;
  int giftSkill = 1;  // a skill that takes effect at five stars
  bool specialAvatar = false;
  int64_t furnitureUid = -1;  // uid of a cook's stove
  int64_t borrowTime = 0;
  int borrowUserId = -1;  // the player who borrowed her last
  int64_t lastSendGiftTime = 0;
  int sendGiftTimeToday = 0;
  int qualityProgress = 0;
  int trainRemain = PellixStatic::STAFF_TRAIN_REMIAN_TIMES;
  bool wakeup = false;
};

struct StaffNotes {  // never sent
  int lastRestType = 0;
  int64_t lastCookingTimeLength = 0;
  int staffScore = 0;
};

struct UserStaff : PomBaseBean, StaffCore, StaffNotes {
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
  static constexpr int ATTR_SPEED = 0;  // the order of attributes in this class; others have their own
  static constexpr int ATTR_COOK = 1;
  static constexpr int ATTR_CHARM = 2;
  static constexpr int ATTR_HPOINT = 3;
  static constexpr int GIFT_TIMES_RECOVER_TIME = 0, BASE_GIFT_TIMES = 5;  // for scripts
  static constexpr int FORM_PERSON = 0;
  static constexpr int FORM_CAT = 1;
  static constexpr int SKILL_PASSIVE = 1, SKILL_ACTIVE = 2;
  static constexpr int NO_DESIGN = -1;       // value of `id`; she looks like the first girl of the table
  static const Array<std::string> typeName;  // names of the kinds of work, for the log

  static bool isInShopWork(int work) { return work == TYPE_COOK || work == TYPE_WAITER || work == TYPE_PROMOTER; }

  int clothId = -1;  // what she wears; -1 for nothing
  int headwearId = -1;
  int facewearId = -1;
  int64_t lastTouchHeadTime = 0;
  float extraProb = 0;
  int64_t shoppingOverTime = 0;
  int entrustmentId = -1;
  List<Ref<UserStaffSkill>> skills;
  Ref<PomStaffSkill> passiveSkill = make<PomStaffSkill>();
  Ref<PomStaffSkill> activeSkill = make<PomStaffSkill>();  // a skill for work that the girl gets by awakening
  bool autoRest = false;                                   // whether the girl went to rest by herself
  Ref<PomDailyTimes> giftTimes = make<PomDailyTimes>();
  num freeCharm;  // points that the player spent on her
  num freeCook;
  num freeSpeed;
  bool showHeadWear = true;
  bool showFaceWear = true;
  bool showBodyWear = true;
  int64_t lastGetStaffRoomFavorabilityTime = 0;
  float tempStaffRoomFavorability = 0;  // favour that has gathered in her room, but isn't collected yet
  int form = FORM_PERSON;
  int buffItemId = -1;  // the potion in effect
  int64_t buffOverTime = 0;
  int wearCook = 0;
  int wearSpeed = 0;
  int wearCharm = 0;
  int instantaneousCookingTimes = 0;
  int skillBuffId = -1;  // the skill in effect
  int skillBuffLevel = 1;
  int64_t skillBuffOverTime = 0;
  int fightExp = 0;
  Array<int> fightSkillLevel = {1, 1, 1, 1, 1, 1, 1, 1, 1, 1};
  Ref<PomWeapon> weapon = make<PomWeapon>();
  bool lockFlag = false;

  bool write(JavaReader& out) override;
  void read(JavaReader& in) override;
  void takeOver(SerializableBean& news) override;
  using PomBaseBean::read;
  void load(const Ref<UserStaff>& other);  // takes over a newer record of her

  // ---- who she is
  int getId() const { return id; }
  void setId(int value) { id = value; }
  int64_t getUid() const { return uid; }
  void setUid(int64_t value) { uid = value; }
  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
  int getStar() const { return star; }
  int getStarIndex() const { return star - 1; }
  void setStar(int value) { star = value; }
  int getQuality() const { return quality; }
  void setQuality(int value) { quality = value; }
  void addQualityProgress(int progress);  // for scripts; each time it passes 100 she gains a grade
  bool isWakeUp() const { return wakeup; }
  void setWakeUp(bool value) { wakeup = value; }
  void wakeuped() { wakeup = true; }
  bool isSpecialAvatar() const { return specialAvatar; }
  void setSpecialAvatar(bool value) { specialAvatar = value; }
  int getForm() const { return form; }
  void setForm(int value) { form = value; }
  int getStaffScore() const { return staffScore; }
  void setStaffScore(int value) { staffScore = value; }
  float getExtraProb() const { return extraProb; }
  void setExtraProb(float value) { extraProb = value; }

  // ---- notes about her, such as "userid": the other player of a loan
  std::string getExtraInfo() const { return extraInfo; }
  TextOrNone getExtraInfo(const std::string& key) const;
  void setExtraInfo(const std::string& text);                              // for scripts
  void appendExtraInfo(const std::string& key, const std::string& value);  // throws if the key exists already
  void removeExtraInfo(const std::string& key);                            // for scripts

  // ---- work
  int getWorkType() const { return workType; }
  void setWorkType(int work);  // does nothing if she does this work already: `changeWorkTime` stays, too
  void setWorkType(int work, int64_t time);
  bool couldChangeWorkType() const;  // for scripts
  bool isRest() const { return workType == TYPE_STAFFROOM; }
  bool isCooker() const { return workType == TYPE_COOK; }
  // for scripts
  bool isUsingFacility() const { return TYPE_FACILITY_INGRE <= workType && workType <= TYPE_FACILITY_TRAINING; }
  static bool isOnMap(int work);  // whether girls with this work are seen in the restaurant or upstairs
  static bool isBusying(const Ref<UserStaff>& staff);  // whether she works in the restaurant or is in training
  int getLastWork() const { return lastWorkType; }
  int getLastWorkType() const { return lastWorkType; }
  void setLastWorkType(int work) { lastWorkType = work; }
  int64_t getChangeWorkTime() const { return changeWorkTime; }
  void setChangeWorkTime(int64_t time) { changeWorkTime = time; }
  int getLastRestType() const { return lastRestType; }
  void setLastRestType(int type) { lastRestType = type; }
  int64_t getFurnitureUid() const { return furnitureUid; }
  void setFurnitureUid(int64_t value) { furnitureUid = value; }
  int64_t getLastCookingTimeLength() const { return lastCookingTimeLength; }
  void setLastCookingTimeLength(int64_t length) { lastCookingTimeLength = length; }

  // ---- away from the restaurant
  int64_t getBorrowTime() const { return borrowTime; }
  void setBorrowTime(int64_t time) { borrowTime = time; }
  int getBorrowUserId() const { return borrowUserId; }
  void setBorrowUserId(int userId) { borrowUserId = userId; }
  int64_t getShoppingOverTime() const { return shoppingOverTime; }
  void setShoppingOverTime(int64_t time) { shoppingOverTime = time; }
  int getEntrustmentId() const { return entrustmentId; }
  void setEntrustmentId(int value) { entrustmentId = value; }

  // ---- experience; resting gives some (user_staff_growth.cpp)
  int getExp() const;
  int getLevel() const;
  int getLevelLimit() const;
  int getPropLimit() const { return getLevelLimit() * 5; }
  int getLevelPercent() const;
  int getLevelPercent(int exp) const;             // the same for another amount of experience
  bool addExp(int sum, bool fromServer = false);  // returns whether she gained a level, which also gives energy
  void setExp(int value, bool fromServer);

  // ---- experience in fights (user_staff_growth.cpp)
  int getFightExp() const { return fightExp; }
  int getFightLevel() const;
  int getFightLevelLimit() const { return star * 20; }
  int getFightLevelPercent() const;
  int getFightLevelPercent(int exp) const;
  bool addFightExp(int sum, bool fromServer = false);  // returns whether she gained a level

  // ---- energy; resting gives it back (user_staff_growth.cpp)
  int getEnergyLimit() const;
  float getEnergy(int64_t time) const;  // energy now; ignores `time`
  float getEnergyWithoutRest() const;
  bool setEnergy(float value);  // returns whether her energy is full
  void addEnergy(float sum) { setEnergy(energy + sum); }
  void subEnergy(float amount);        // the energy becomes experience; if she has too little, she loses favour
  void addSubEnergy2Exp(float spent);  // for scripts; turns spent energy into experience
  // Adds what she has regained while resting, and counts anew from `time`.
  void syncRestEnergy(int64_t time);

  // ---- favour (user_staff_growth.cpp)
  float getFavorabilityPoint() const { return favorability; }
  void setFavorabilityPoint(float points) { favorability = points; }
  void addFavorabilityPoint(float points) { favorability += points; }
  void subFavorabilityPoint(float points) { favorability = std::max(favorability - points, 0.f); }
  int getFavorabilityHeartSum() const { return getFavorabilityHeartSum(favorability); }
  static int getFavorabilityHeartSum(float points);
  static float getFavorablityProgress(float points);  // from 0 to 1; each heart is a fifth
  void sendGift(int64_t time);                        // counts the gifts of a day in UTC
  int getSendGiftTimeToday() const { return sendGiftTimeToday; }
  int64_t getLastTouchHeadTime() const { return lastTouchHeadTime; }
  void setLastTouchHeadTime(int64_t time) { lastTouchHeadTime = time; }

  // ---- what she can do (user_staff_talents.cpp)
  int getCharm(bool withPotionBuff) const;
  int getCook(bool withPotionBuff) const;
  int getSpeed(bool withPotionBuff) const;
  // What the potion and the skill in effect add.
  int powerAddCharm() const { return powerAdd(STAFF_PROPERTYPE::charm); }
  int powerAddCook() const { return powerAdd(STAFF_PROPERTYPE::cook); }
  int powerAddSpeed() const { return powerAdd(STAFF_PROPERTYPE::speed); }
  int getClothsValue(STAFF_PROPERTYPE kind) const;  // what her clothes add to this attribute
  int getClothsValueMax() const;                    // for scripts; the largest of the three

  // ---- points from training, and points that the player spent on her
  bool couldTrain() const { return trainRemain > 0; }
  void subTrainTime() { --trainRemain; }
  int getTrainCharm() const { return charm; }
  void setTrainCharm(int points) { charm = points; }
  void addTrainCharm(int points) { charm += points; }
  int getTrainCook() const { return cook; }
  void setTrainCook(int points) { cook = points; }
  void addTrainCook(int points) { cook += points; }
  int getTrainSpeed() const { return speed; }
  void setTrainSpeed(int points) { speed = points; }
  void addTrainSpeed(int points) { speed += points; }
  int getFreeCharm() const { return freeCharm; }
  void setFreeCharm(int points) { freeCharm = points; }
  int getFreeCook() const { return freeCook; }
  void setFreeCook(int points) { freeCook = points; }
  int getFreeSpeed() const { return freeSpeed; }
  void setFreeSpeed(int points) { freeSpeed = points; }
  int getFreUserd() const { return getFreeCharm() + getFreeCook() + getFreeSpeed(); }

  // ---- skills (user_staff_talents.cpp); the "new" ones are her two skills for work
  List<Ref<UserStaffSkill>> getSkills(bool sorted) const;  // returns her own list; `sorted` changes its order for good
  Ref<UserStaffSkill> getSkills(int group) const;
  void setSkills(const List<Ref<UserStaffSkill>>& list) { skills = list; }
  List<Ref<PomStaffSkill>> getSkillsNew(bool sorted) const { return {passiveSkill, activeSkill}; }
  Ref<PomStaffSkill> getSkillsNew(int type) const;  // null if she doesn't have it yet
  int getGiftSkill() const { return star == 5 ? giftSkill : 0; }
  void setGiftSkill(int skill) { giftSkill = skill; }

  // ---- what she wears
  int getClothId() const { return clothId; }
  int getHeadwearId() const { return headwearId; }
  int getFacewearId() const { return facewearId; }
  void setDressId(int value) { clothId = value; }
  void setHeadwearId(int value) { headwearId = value; }
  void setFacewearId(int value) { facewearId = value; }
  void setClothUid(int64_t value) { clothUid = value; }
  void setHeadwearUid(int64_t value) { headwearUid = value; }
  void setFacewearUid(int64_t value) { facewearUid = value; }

 private:
  mutable ExtraInfos extraInfos;  // the pairs last read from `extraInfo`

  void parseExtraInfo() const;
  int powerAdd(STAFF_PROPERTYPE kind) const;
  Ref<UserStaff> self() const { return Ref<UserStaff>(const_cast<UserStaff*>(this)); }
};

// Girls borrowed from friends.
struct UserBorrowedStaffs : PomBaseBean {
  List<Ref<UserStaff>> staffs;

  void add(const Ref<UserStaff>& staff) { staffs.add(staff); }
  bool remove(int64_t uid);
  bool contains(int64_t uid) const { return bool(getStaff(uid)); }
  Ref<UserStaff> getStaff(int64_t uid) const;
  void removeExpiredStaffs();  // a loan ends a day after her work began
};

}  // namespace game
