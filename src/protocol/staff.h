// The girls: work, training, skills, clothes, stories.
#pragma once
#include "model/beans/deeds/jobs.h"
#include "model/girls/user_staff.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomChangeWorkParam;
struct PomItem;
struct PomPrice;
struct PomStaffShopping;
struct PomStaffShoppingBranch;
struct PomStaffSkill;
struct PomWeapon;
struct RewardBean;
struct StaffCollectionInfo;
struct StorageCostume;
struct StorageFurniture;
struct StorageItem;
struct StorageStaffRoomItem;
struct UserStaffSkill;
struct UserStaffTrain;

// ---- the girls

// Changes the work of one or more staff members, one `PomChangeWorkParam` each.
struct X10301Request : Request {
  static constexpr int TYPE_NUMBER = 0x10301;
  List<Ref<PomChangeWorkParam>> paramList = nullptr;
  X10301Request() { msgType = TYPE_NUMBER; }
};

// The changed staff records.
struct X10301Response : Response {
  static constexpr int TYPE_NUMBER = 0x10301;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_STAFF_LOCKING = 102;
  static constexpr int ERROR_TOO_MANY_COOK = 103;
  static constexpr int ERROR_PARAM_ILLEGALITY = 104;  // invalid parameters
  List<Ref<UserStaff>> changedStaffs;
  X10301Response() { msgType = TYPE_NUMBER; }
};

// Sends a girl shopping, in the old way.
struct X10302Request : Request {
  static constexpr int TYPE_NUMBER = 0x10302;
  static constexpr int SHOPPING_TIME_LENGTH = 1800000;  // length of a shopping trip in milliseconds (30 minutes)
  int64_t staffUid = 0;
  X10302Request() { msgType = TYPE_NUMBER; }
};

// When the shopping trip ends.
struct X10302Response : Response {
  static constexpr int TYPE_NUMBER = 0x10302;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_GOING_SHOPPING = 102;
  int64_t shoppingOverTime = 0;
  X10302Response() { msgType = TYPE_NUMBER; }
};

// Ends a staff member's shopping trip.
struct X10303Request : Request {
  static constexpr int TYPE_NUMBER = 0x10303;
  int64_t staffUid = 0;
  X10303Request() { msgType = TYPE_NUMBER; }
};

// Favour points gained and the trip's end time.
struct X10303Response : Response {
  static constexpr int TYPE_NUMBER = 0x10303;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_NOT_GO_SHOPPING = 102;
  static constexpr int ERROR_GOING_SHOPPING_NOT_OVER = 103;  // the trip is not over yet
  int favorabilityPoint = 0;
  int64_t shoppingOverTime = 0;
  X10303Response() { msgType = TYPE_NUMBER; }
};

// Meets somebody while shopping.
struct X10304Request : Request {
  static constexpr int TYPE_NUMBER = 0x10304;
  int64_t staffUid = 0;
  X10304Request() { msgType = TYPE_NUMBER; }
};

// Favour points, an entrustment id and items.
struct X10304Response : Response {
  static constexpr int TYPE_NUMBER = 0x10304;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_MEET_ENTRUSTMENT = 102;
  int favorabilityPoint = 0;
  int entrustmentId = 0;
  List<Ref<StorageItem>> items;
  X10304Response() { msgType = TYPE_NUMBER; }
};

// Starts training a staff member at a training furniture piece.
struct X10305Request : Request {
  static constexpr int TYPE_NUMBER = 0x10305;
  int64_t staffUid = 0;
  int64_t furnitureUid = 0;
  X10305Request() { msgType = TYPE_NUMBER; }
};

// The player's training records.
struct X10305Response : Response {
  static constexpr int TYPE_NUMBER = 0x10305;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_FURNITURE_NOT_EXISTS = 102;
  static constexpr int ERROR_NOT_TRAIN_FURNITURE = 103;
  static constexpr int ERROR_STAFF_TRAINING = 104;
  static constexpr int ERROR_FURNITURE_IS_OCCUPY = 105;
  List<Ref<UserStaffTrain>> trains;
  X10305Response() { msgType = TYPE_NUMBER; }
};

// Asks whether a staff member's training at a furniture piece is complete.
struct X10306Request : Request {
  static constexpr int TYPE_NUMBER = 0x10306;
  int64_t staffUid = 0;
  int64_t furnitureUid = 0;
  X10306Request() { msgType = TYPE_NUMBER; }
};

// The training records and the staff member's energy after the training.
struct X10306Response : Response {
  static constexpr int TYPE_NUMBER = 0x10306;
  static constexpr int ERROR_F_EVENT_NOT_EXISTS = 101;  // no such training
  static constexpr int ERROR_F_EVENT_NOT_OVER = 102;    // the training is not over
  List<Ref<UserStaffTrain>> trains;
  float lastEnergy = 0;
  X10306Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of a staff skill.
struct X10307Request : Request {
  static constexpr int TYPE_NUMBER = 0x10307;
  int64_t staffUid = 0;
  int skillId = 0;
  X10307Request() { msgType = TYPE_NUMBER; }
};

// The skill after the level-up.
struct X10307Response : Response {
  static constexpr int TYPE_NUMBER = 0x10307;
  static constexpr int ERROR_NO_STAFF = 101;
  static constexpr int ERROR_NO_SKILL = 102;
  static constexpr int ERROR_NOT_NORMAL_SKILL = 103;
  static constexpr int ERROR_LEVEL_MAX = 104;  // the skill is at its highest level
  static constexpr int ERROR_NO_ENOUGH_ITEM = 105;
  Ref<UserStaffSkill> skill;
  X10307Response() { msgType = TYPE_NUMBER; }
};

// Regenerates a staff skill.
struct X10308Request : Request {
  static constexpr int TYPE_NUMBER = 0x10308;
  int64_t staffUid = 0;
  int skillId = 0;
  X10308Request() { msgType = TYPE_NUMBER; }
};

// The regenerated skill.
struct X10308Response : Response {
  static constexpr int TYPE_NUMBER = 0x10308;
  static constexpr int ERROR_NO_STAFF = 101;
  static constexpr int ERROR_NO_SKILL = 102;
  static constexpr int ERROR_NOT_NORMAL_SKILL = 103;
  static constexpr int ERROR_NO_ENOUGH_ITEM = 104;
  Ref<UserStaffSkill> skill;
  X10308Response() { msgType = TYPE_NUMBER; }
};

// Uses a staff member's active skill.
struct X10309Request : Request {
  static constexpr int TYPE_NUMBER = 0x10309;
  int64_t staffUid = 0;
  int skillId = 0;
  X10309Request() { msgType = TYPE_NUMBER; }
};

// When it can be used again, and the skill's draws.
struct X10309Response : Response {
  static constexpr int TYPE_NUMBER = 0x10309;
  static constexpr int ERROR_NO_STAFF = 101;
  static constexpr int ERROR_NO_SKILL = 102;
  static constexpr int ERROR_NOT_ACTIVE_SKILL = 103;
  static constexpr int ERROR_CD_IS_NOT_OVER = 104;  // the skill is still cooling down
  int64_t nextCDOverTime = 0;
  List<float> randomList;
  X10309Response() { msgType = TYPE_NUMBER; }
};

// Places staff-room items for a staff member.
struct X10310Request : Request {
  static constexpr int TYPE_NUMBER = 0x10310;
  int64_t staffUid = 0;
  List<Ref<StorageStaffRoomItem>> staffRoomItems = nullptr;
  X10310Request() { msgType = TYPE_NUMBER; }
};

// The staff-room items, the staff member's staff-room favour and the time it was last collected.
struct X10310Response : Response {
  static constexpr int TYPE_NUMBER = 0x10310;
  static constexpr int ERROR_NO_TEMPLATE = 101;  // no such item template
  static constexpr int ERROR_NO_STAFF_ROOM_ITEM = 102;
  List<Ref<StorageStaffRoomItem>> staffRoomList = nullptr;
  float favorabilityPoint = 0;
  int64_t lastTime = 0;
  X10310Response() { msgType = TYPE_NUMBER; }
};

// Raises a staff member's level by spending the items in `costItems`.
struct X10311Request : Request {
  static constexpr int TYPE_NUMBER = 0x10311;
  int64_t staffUid = 0;
  List<Ref<PomItem>> costItems;
  X10311Request() { msgType = TYPE_NUMBER; }
};

// The cost and the staff record after the level-up.
struct X10311Response : Response {
  static constexpr int TYPE_NUMBER = 0x10311;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  int currencyType = 0;
  int price = 0;
  Ref<UserStaff> staff = make<UserStaff>();
};

// Raises a staff member's quality.
struct X10312Request : Request {
  static constexpr int TYPE_NUMBER = 0x10312;
  int64_t staffUid = 0;
  X10312Request() { msgType = TYPE_NUMBER; }
};

// The cost and the new quality.
struct X10312Response : Response {
  static constexpr int TYPE_NUMBER = 0x10312;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_NO_ENOUGH_ITEMS = 102;
  static constexpr int ERROR_NO_TEMPLATE = 103;         // no resource template
  static constexpr int ERROR_BEYOND_MAX_QUALITY = 104;  // beyond the highest quality
  int currencyType = 0;
  int price = 0;
  int nowQuality = 0;
  X10312Response() { msgType = TYPE_NUMBER; }
};

// Raises a girl's star to `nextStar`, spending `costItems`.
struct X10313Request : Request {
  static constexpr int TYPE_NUMBER = 0x10313;
  int64_t staffUid = 0;
  int nextStar = 0;
  List<Ref<PomItem>> costItems = nullptr;
  X10313Request() { msgType = TYPE_NUMBER; }
};

// The cost, the new star and the staff record afterwards.
struct X10313Response : Response {
  static constexpr int TYPE_NUMBER = 0x10313;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_BEYOND_MAX_STAR = 102;    // beyond the highest star
  static constexpr int ERROR_NO_TEMPLATE = 103;        // no resource template
  static constexpr int ERROR_NEXT_STAR = 104;          // wrong next star
  static constexpr int ERROR_MUST_KEEP_A_STAFF = 105;  // the last staff member of a look cannot be used up
  int currencyType = 0;
  int price = 0;
  int nowStar = 0;
  Ref<UserStaff> staff;
  X10313Response() { msgType = TYPE_NUMBER; }
};

// Awakens a staff member.
struct X10314Request : Request {
  static constexpr int TYPE_NUMBER = 0x10314;
  int64_t staffUid = 0;
  X10314Request() { msgType = TYPE_NUMBER; }
};

// The cost and the skill that the awakening adds.
struct X10314Response : Response {
  static constexpr int TYPE_NUMBER = 0x10314;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_STAFF_IS_WAKEUP = 102;  // already awakened
  static constexpr int ERROR_CANT_WAKEUP = 103;      // cannot be awakened
  static constexpr int ERROR_FAVOR = 104;
  int currencyType = 0;
  int price = 0;
  Ref<UserStaffSkill> skill;
  X10314Response() { msgType = TYPE_NUMBER; }
};

// Makes `num` staff members of the staff template `staffId` from collected pieces.
struct X10315Request : Request {
  static constexpr int TYPE_NUMBER = 0x10315;
  int staffId = 0;
  int num = 0;
  X10315Request() { msgType = TYPE_NUMBER; }
};

// The new staff member and the staff records to add.
struct X10315Response : Response {
  static constexpr int TYPE_NUMBER = 0x10315;
  static constexpr int ERROR_STAFF_EXISTS = 101;
  Ref<UserStaff> staff;
  List<Ref<UserStaff>> staffList = nullptr;
  X10315Response() { msgType = TYPE_NUMBER; }
};

// Changes the costumes a staff member wears.
struct X10316Request : Request {
  static constexpr int TYPE_NUMBER = 0x10316;
  int64_t staffUid = 0;
  List<Ref<StorageCostume>> costumes = nullptr;
  X10316Request() { msgType = TYPE_NUMBER; }
};

// Costume records.
struct X10316Response : Response {
  static constexpr int TYPE_NUMBER = 0x10316;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  List<Ref<StorageCostume>> storageCostumes = nullptr;
  X10316Response() { msgType = TYPE_NUMBER; }
};

// As `X12001Request`.
struct X10317Request : Request {
  static constexpr int TYPE_NUMBER = 0x10317;
  int64_t staffUid = 0;
  int shoppingId = 0;
  X10317Request() { msgType = TYPE_NUMBER; }
};

// As `X12001Response`.
struct X10317Response : Response {
  static constexpr int TYPE_NUMBER = 0x10317;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_SHOPPING_CD = 102;     // the outing is cooling down
  static constexpr int ERROR_SHOPPING_TIMES = 103;  // no outings left
  List<Ref<PomStaffShoppingBranch>> branchList;
  Ref<PomPrice> price;
  bool allClear = false;
  Ref<PomStaffShopping> shopping;
  X10317Response() { msgType = TYPE_NUMBER; }
};

// As `X12002Request`.
struct X10318Request : Request {
  static constexpr int TYPE_NUMBER = 0x10318;
  X10318Request() { msgType = TYPE_NUMBER; }
};

struct X10318Response : Response {
  static constexpr int TYPE_NUMBER = 0x10318;
  List<Ref<PomStaffShopping>> shoppingList;
  X10318Response() { msgType = TYPE_NUMBER; }
};

// Reports that a staff story was opened; `readover` is true when it was watched to the end.
struct X10319Request : Request {
  static constexpr int TYPE_NUMBER = 0x10319;
  int staffStoryId = 0;
  bool readover = false;
  X10319Request() { msgType = TYPE_NUMBER; }
};

// The rewards of a story watched to the end.
struct X10319Response : Response {
  static constexpr int TYPE_NUMBER = 0x10319;
  List<Ref<RewardBean>> rewards;
  X10319Response() { msgType = TYPE_NUMBER; }
};

// Unlocks a staff story.
struct X10320Request : Request {
  static constexpr int TYPE_NUMBER = 0x10320;
  int staffStoryId = 0;
  X10320Request() { msgType = TYPE_NUMBER; }
};

struct X10320Response : Response {
  static constexpr int TYPE_NUMBER = 0x10320;
  X10320Response() { msgType = TYPE_NUMBER; }
};

// Ends a staff member's training at a furniture piece.
struct X10321Request : Request {
  static constexpr int TYPE_NUMBER = 0x10321;
  int64_t staffUid = 0;
  int64_t furnitureUid = 0;
  X10321Request() { msgType = TYPE_NUMBER; }
};

// The training's results for cooking, speed, charm, energy and favour.
struct X10321Response : Response {
  static constexpr int TYPE_NUMBER = 0x10321;
  static constexpr int ERROR_F_EVENT_NOT_EXISTS = 101;  // no such training
  int cook = 0;
  int speed = 0;
  int charm = 0;
  int energy = 0;
  int favorabilityPoint = 0;
  X10321Response() { msgType = TYPE_NUMBER; }
};

// Assigns free attribute points to cooking, charm and speed.
struct X10322Request : Request {
  static constexpr int TYPE_NUMBER = 0x10322;
  int64_t staffUid = 0;
  int addCook = 0;
  int addCharm = 0;
  int addSpeed = 0;
  X10322Request() { msgType = TYPE_NUMBER; }
};

// The free attribute points left.
struct X10322Response : Response {
  static constexpr int TYPE_NUMBER = 0x10322;
  static constexpr int ERROR_100 = 10322100;  // staff member not found
  static constexpr int ERROR_101 = 10322101;  // not enough free attribute points
  int freeAttrPoint = 0;
};

// Resets a staff member's assigned attribute points.
struct X10323Request : Request {
  static constexpr int TYPE_NUMBER = 0x10323;
  int64_t staffUid = 0;
  X10323Request() { msgType = TYPE_NUMBER; }
};

// The free attribute points afterwards.
struct X10323Response : Response {
  static constexpr int TYPE_NUMBER = 0x10323;
  static constexpr int ERROR_100 = 10323100;  // staff member not found
  int freeAttrPoint = 0;
  X10323Response() { msgType = TYPE_NUMBER; }
};

// Sets which of a staff member's head, face and body wear is shown.
struct X10324Request : Request {
  static constexpr int TYPE_NUMBER = 0x10324;
  int64_t staffUid = 0;
  bool showHeadWear = false;
  bool showFaceWear = false;
  bool showBodyWear = false;
  X10324Request() { msgType = TYPE_NUMBER; }
};

struct X10324Response : Response {
  static constexpr int TYPE_NUMBER = 0x10324;
  static constexpr int ERROR_100 = 10324100;  // staff member not found
  X10324Response() { msgType = TYPE_NUMBER; }
};

// Sets a staff member's form.
struct X10325Request : Request {
  static constexpr int TYPE_NUMBER = 0x10325;
  int64_t staffUid = 0;
  int form = 0;
  X10325Request() { msgType = TYPE_NUMBER; }
};

struct X10325Response : Response {
  static constexpr int TYPE_NUMBER = 0x10325;
  static constexpr int ERROR_100 = 10325100;
  X10325Response() { msgType = TYPE_NUMBER; }
};

// Collects the favour a staff member has gathered in the staff room.
struct X10326Request : Request {
  static constexpr int TYPE_NUMBER = 0x10326;
  int64_t staffUid = 0;
  X10326Request() { msgType = TYPE_NUMBER; }
};

// The favour gained and the time of the collection.
struct X10326Response : Response {
  static constexpr int TYPE_NUMBER = 0x10326;
  static constexpr int ERROR_100 = 10326100;
  float favorabilityPoint = 0;
  int64_t lastTime = 0;
  X10326Response() { msgType = TYPE_NUMBER; }
};

// Uses a staff skill of the kind held as `PomStaffSkill`.
struct X10327Request : Request {
  static constexpr int TYPE_NUMBER = 0x10327;
  int64_t staffUid = 0;
  int skillId = 0;
  X10327Request() { msgType = TYPE_NUMBER; }
};

// The end of the skill's cooldown and its rewards.
struct X10327Response : Response {
  static constexpr int TYPE_NUMBER = 0x10327;
  static constexpr int ERROR_100 = 10327100;  // staff member not found
  static constexpr int ERROR_101 = 10327101;  // skill not found
  static constexpr int ERROR_102 = 10327102;  // the skill is still cooling down
  int64_t nextCDOverTime = 0;
  List<Ref<RewardBean>> rewards = nullptr;
  X10327Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of a staff skill of the kind held as `PomStaffSkill`.
struct X10328Request : Request {
  static constexpr int TYPE_NUMBER = 0x10328;
  int64_t staffUid = 0;
  int skillId = 0;
  X10328Request() { msgType = TYPE_NUMBER; }
};

// The skill after the level-up.
struct X10328Response : Response {
  static constexpr int TYPE_NUMBER = 0x10328;
  static constexpr int ERROR_NO_MATERIALS = 101;
  static constexpr int ERROR_100 = 10328100;  // staff member not found
  static constexpr int ERROR_101 = 10328101;  // skill not found
  static constexpr int ERROR_102 = 10328102;  // the staff member's quality may not be below the skill level
  static constexpr int ERROR_103 = 10328103;  // the skill is at its highest level
  Ref<PomStaffSkill> skill;
  X10328Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of the fight skill at position `skillIndex`.
struct X10329Request : Request {
  static constexpr int TYPE_NUMBER = 0x10329;
  int64_t staffUid = 0;
  int skillIndex = 0;
  X10329Request() { msgType = TYPE_NUMBER; }
};

// The skill's new level.
struct X10329Response : Response {
  static constexpr int TYPE_NUMBER = 0x10329;
  static constexpr int ERROR_100 = 10329100;  // the staff member's fight level is too low
  int skillLevel = 0;
  X10329Response() { msgType = TYPE_NUMBER; }
};

// Raises a staff member's weapon to `targetLevel`.
struct X10330Request : Request {
  static constexpr int TYPE_NUMBER = 0x10330;
  int64_t staffUid = 0;
  int targetLevel = 0;
  X10330Request() { msgType = TYPE_NUMBER; }
};

// The items spent and the weapon afterwards.
struct X10330Response : Response {
  static constexpr int TYPE_NUMBER = 0x10330;
  static constexpr int ERROR_100 = 10330100;  // the target level does not match
  List<Ref<PomItem>> costItems = nullptr;
  Ref<PomWeapon> weapon;
  X10330Response() { msgType = TYPE_NUMBER; }
};

// Re-rolls the holes of a staff member's weapon.
struct X10331Request : Request {
  static constexpr int TYPE_NUMBER = 0x10331;
  int64_t staffUid = 0;
  std::string holeLock = "0000000000";
  X10331Request() { msgType = TYPE_NUMBER; }
};

// The items spent and the weapon afterwards.
struct X10331Response : Response {
  static constexpr int TYPE_NUMBER = 0x10331;
  List<Ref<PomItem>> costItems = nullptr;
  Ref<PomWeapon> weapon;
  X10331Response() { msgType = TYPE_NUMBER; }
};

// Makes a staff member the player's favourite.
struct X10340Request : Request {
  static constexpr int TYPE_NUMBER = 0x10340;
  int64_t staffUid = 0;
  X10340Request() { msgType = TYPE_NUMBER; }
};

struct X10340Response : Response {
  static constexpr int TYPE_NUMBER = 0x10340;
  X10340Response() { msgType = TYPE_NUMBER; }
};

// Sends a staff member a birthday letter with the player's wishes.
struct X10341Request : Request {
  static constexpr int TYPE_NUMBER = 0x10341;
  int staffId = 0;
  std::string wishes;
  X10341Request() { msgType = TYPE_NUMBER; }
};

struct X10341Response : Response {
  static constexpr int TYPE_NUMBER = 0x10341;
  X10341Response() { msgType = TYPE_NUMBER; }
};

// Switches a staff member's special avatar on or off.
struct X10342Request : Request {
  static constexpr int TYPE_NUMBER = 0x10342;
  int64_t staffUid = 0;
  bool specialAvatar = false;
  X10342Request() { msgType = TYPE_NUMBER; }
};

struct X10342Response : Response {
  static constexpr int TYPE_NUMBER = 0x10342;
  X10342Response() { msgType = TYPE_NUMBER; }
};

// Raises the number of girls to the level `nextStaffLimitLevel`.
struct X10343Request : Request {
  static constexpr int TYPE_NUMBER = 0x10343;
  int nextStaffLimitLevel = 0;
  X10343Request() { msgType = TYPE_NUMBER; }
};

// The price paid.
struct X10343Response : Response {
  static constexpr int TYPE_NUMBER = 0x10343;
  static constexpr int ERROR_100 = 10343100;
  Ref<PomPrice> price;
  X10343Response() { msgType = TYPE_NUMBER; }
};

// Locks or unlocks a staff member.
struct X10344Request : Request {
  static constexpr int TYPE_NUMBER = 0x10344;
  int64_t staffUid = 0;
  bool lockFlag = false;
  X10344Request() { msgType = TYPE_NUMBER; }
};

struct X10344Response : Response {
  static constexpr int TYPE_NUMBER = 0x10344;
  X10344Response() { msgType = TYPE_NUMBER; }
};

// ---- shopping outings

// Sends a staff member on the shopping outing `shoppingId`.
struct X12001Request : Request {
  static constexpr int TYPE_NUMBER = 0x12001;
  int64_t staffUid = 0;
  int shoppingId = 0;
  X12001Request() { msgType = TYPE_NUMBER; }
};

// The outing's branches (each with favour, staff experience and rewards), the price, whether every branch is cleared,
// and the outing record.
struct X12001Response : Response {
  static constexpr int TYPE_NUMBER = 0x12001;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_SHOPPING_CD = 102;     // the outing is cooling down
  static constexpr int ERROR_SHOPPING_TIMES = 103;  // no outings left
  static constexpr int ERROR_NO_SHOPPING_ITEMS = 104;
  List<Ref<PomStaffShoppingBranch>> branchList;
  Ref<PomPrice> price;
  bool allClear = false;
  Ref<PomStaffShopping> shopping;
  X12001Response() { msgType = TYPE_NUMBER; }
};

// Asks for the staff shopping states.
struct X12002Request : Request {
  static constexpr int TYPE_NUMBER = 0x12002;
  X12002Request() { msgType = TYPE_NUMBER; }
};

struct X12002Response : Response {
  static constexpr int TYPE_NUMBER = 0x12002;
  List<Ref<PomStaffShopping>> shoppingList = nullptr;
  X12002Response() { msgType = TYPE_NUMBER; }
};

// ---- recruiting, gifts, work

// Recruits girls from the pool `type`, with a ticket when `subItem`.
struct RecruitRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_RECRUIT_STAFF;
  int type = 0;
  bool isFree = false;
  bool subItem = false;
  int itemNum = 0;
  int coins = 0;
  int crystals = 0;
  RecruitRequest() { msgType = TYPE_NUMBER; }
};

// The girls and rewards. `addStorageList` holds the places of the rewards that found room, the others come by mail.
struct RecruitResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_RECRUIT_STAFF;
  static constexpr int ERROR_DAILY_TIMES = 101;  // no draws left today
  static constexpr int ERROR_100 = 801100;
  static constexpr int ERROR_102 = 801102;
  List<Ref<UserStaff>> userStaffs;
  List<Ref<RewardBean>> rewards;
  List<int> addStorageList;
  int coins = 0;
  int boughtCrystals = 0;
  int rewardCrystals = 0;
  int friendship = 0;
  bool isFree = false;
  int coinsFreeTimes = 0;
  int64_t coinsFreeCD = 0;
  bool subItem = false;
  List<Ref<RewardBean>> hiddenRewards;
};

// Puts the costume `costumeUid` on a staff member.
struct ChangeCostumeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_COSTUME;
  int64_t staffUid = 0;
  int64_t costumeUid = 0;
  ChangeCostumeRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeCostumeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_COSTUME;
};

// Combines staff: the staff record, the experience books and the staff members used up.
struct CombineStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COMBINE_STAFF;
  Ref<UserStaff> staff = make<UserStaff>();
  List<Ref<StorageItem>> expBooks;
  List<int64_t> staffUids;
  CombineStaffRequest() { msgType = TYPE_NUMBER; }
};

// The combined staff record and the price.
struct CombineStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COMBINE_STAFF;
  Ref<UserStaff> staff = make<UserStaff>();
  int combinePrice = 0;
};

// Asks for the staff collection.
struct GetCollectionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_COLLECTION_LIST;
  GetCollectionRequest() { msgType = TYPE_NUMBER; }
};

// The collection entries.
struct GetCollectionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_COLLECTION_LIST;
  List<Ref<StaffCollectionInfo>> list;
};

// Trains a girl in one discipline.
struct TrainStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TRAIN;
  static constexpr int TRAIN_RUN = 0;     // training discipline
  static constexpr int TRAIN_KNIFE = 1;   // training discipline
  static constexpr int TRAIN_MAKEUP = 2;  // training discipline
  static constexpr int TRAIN_REN = 3;     // training discipline
  static constexpr int TRAIN_DAO = 4;     // training discipline
  static constexpr int TRAIN_MAGIC = 5;   // training discipline
  Ref<UserStaff> staff = make<UserStaff>();
  int trainType = 0;
  TrainStaffRequest() { msgType = TYPE_NUMBER; }
};

// The staff record afterwards and the price.
struct TrainStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TRAIN;
  static constexpr int ERROR_NO_APS = 0;  // not enough action points
  static constexpr int ERROR_NO_MONEY = 1;
  Ref<UserStaff> staff = make<UserStaff>();
  int priceType = 0;
  int price = 0;
};

// Updates the collection entry of the staff template `staffId`.
struct UpdateCollectionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_COLLECTION;
  int staffId = 0;
  UpdateCollectionRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateCollectionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_COLLECTION;
};

// A girl served, took an order, cleared a table or handed out leaflets.
struct StaffServiceRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SERVICE;
  static constexpr int ACT_SERVICE_SERVING = 0;                          // serving a dish
  static constexpr int ACT_SERVICE_ORDER = 1;                            // taking an order
  static constexpr int ACT_SERVICE_CLEAR = 2;                            // clearing a table
  static constexpr int ACT_LEAFLET = 3;                                  // handing out leaflets
  static constexpr float actionEnergy[] = {0.04f, 0.02f, 0.04f, 0.05f};  // what each costs her
  int64_t uid = 0;
  int actionType = 0;
  StaffServiceRequest() { msgType = TYPE_NUMBER; }
};

// Whether the staff member levelled up, the staff member's experience, speed, cooking, charm and energy.
struct StaffServiceResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SERVICE;
  static constexpr int ERROR_NO_GAMEDATA = 100;  // no game data
  static constexpr int ERROR_NO_STAFF = 101;
  static constexpr int ERROR_ENERGY = 102;
  bool levelUp = false;
  int currExp = 0;
  int speed = 0;
  int cook = 0;
  int charm = 0;
  float energy = 0;
};

// Changes the work of staff members: parallel lists of staff uids and work kinds, whether to record the last work, the
// kitchen furniture, and the force and automatic flags.
struct ChangeWorkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGEWORK;
  List<int64_t> staffUid;
  List<int> staffWork;
  bool recLastWork = false;
  int64_t kitchenUid = 0;
  bool force = false;
  bool isAuto = false;
  ChangeWorkRequest() { msgType = TYPE_NUMBER; }
};

// The changed staff records.
struct ChangeWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGEWORK;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 1;
  static constexpr int ERROR_STAFF_LOCKING = 2;
  static constexpr int ERROR_TOO_MANY_COOK = 3;
  List<Ref<UserStaff>> changedStaffs;
};

// Sends one whole staff record.
struct UpdateStaffInfoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_SINGLE_STAFFINFO;
  Ref<UserStaff> staff = make<UserStaff>();
  UpdateStaffInfoRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateStaffInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_SINGLE_STAFFINFO;
};

// Asks for the staff members the player has borrowed.
struct GetBorrowedStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_BORROWED;
  GetBorrowedStaffRequest() { msgType = TYPE_NUMBER; }
};

// The borrowed staff.
struct GetBorrowedStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_BORROWED;
  Ref<UserBorrowedStaffs> bean = make<UserBorrowedStaffs>();
};

// Renames the staff member `uid`.
struct ChangeStaffNameRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_STAFF_NAME;
  int64_t uid = 0;
  std::string name;
  ChangeStaffNameRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeStaffNameResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_STAFF_NAME;
  static constexpr int ERROR_NO_STAFF = 101;
};

// Takes the clothing `clothesUid` off a staff member.
struct TakeoffClothesRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TAKEOFF_COSTUME;
  int64_t staffUid = 0;
  int64_t clothesUid = 0;
  TakeoffClothesRequest() { msgType = TYPE_NUMBER; }
};

struct TakeoffClothesResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TAKEOFF_COSTUME;
};

// Unlocks the special customer `customerId` at the star level `star`.
struct UnlockSPCustomerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UNLOCK_SP_CUSTOMER;
  int customerId = 0;
  int star = 0;
  UnlockSPCustomerRequest() { msgType = TYPE_NUMBER; }
};

struct UnlockSPCustomerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UNLOCK_SP_CUSTOMER;
  static constexpr int UNLOCKED = 1;
  static constexpr int NEED_FAVOR = 2;  // more favour needed
  Ref<UserStaff> staff = make<UserStaff>();
};

// Gives a gift to a guest or a girl.
struct SendGiftRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_GIFT;
  static constexpr int TYPE_CUSTOMER = 0;  // the receiver is a customer
  static constexpr int TYPE_STAFF = 1;     // the receiver is a staff member
  int giftId = 0;
  int64_t personId = 0;
  int type = 0;
  int extraEffect = 0;
  SendGiftRequest() { msgType = TYPE_NUMBER; }
};

// The receiver's favour afterwards.
struct SendGiftResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_GIFT;
  static constexpr int PERSON_NOT_EXIST =
      1;  // the receiver is not one of the player's own (a borrowed staff member cannot receive gifts)
  static constexpr int ERROR_NO_TIMES = 102;  // no gifts left
  float favorability = 0;
};

// A special customer eats the dish `dishId`.
struct SPCustomerEatRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SP_CUSTOEMR_EAT;
  int dishId = 0;
  int customerId = 0;
  SPCustomerEatRequest() { msgType = TYPE_NUMBER; }
};

// The special customer's favour afterwards. The key is `favorablity`, not `favorability`.
struct SPCustomerEatResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SP_CUSTOEMR_EAT;
  static constexpr int PERSON_NOT_EXIST = 1;  // the customer does not exist
  float favorablity = 0;
};

// Sends a girl to work.
struct SendStaffToWorkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_TO_WORK;
  static constexpr int TYPE_WAITER = 0;  // work as a waiter
  static constexpr int TYPE_MINE = 1;    // work in the mine
  int64_t uid = 0;
  int type = 0;
  SendStaffToWorkRequest() { msgType = TYPE_NUMBER; }
};

// The rewards, furniture, costumes and staff gained.
struct SendStaffToWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_TO_WORK;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;  // furniture storage is full
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;       // item storage is full
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;      // the staff limit is reached
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

// Asks whether the collection picture `picId` of the staff template `staffId`, whose checksum is `md5`, is the latest.
struct CheckCollectionPictureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COLLECTION_PIC_NEED_UPDATE;
  int staffId = 0;
  int picId = 0;
  std::string md5;
  CheckCollectionPictureRequest() { msgType = TYPE_NUMBER; }
};

// Whether the picture is the latest, and the picture's bytes.
struct CheckCollectionPictureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COLLECTION_PIC_NEED_UPDATE;
  bool isLatest = false;
  Array<byte> bytes = {0};
};

// `handleType` 1: pats her head.
struct HandleStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_HANDLE;
  static constexpr int TOUCH_HEAD = 1;
  int64_t staffUid = 0;
  int handleType = 0;
  HandleStaffRequest() { msgType = TYPE_NUMBER; }
};

// Whether the action took effect.
struct HandleStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_HANDLE;
  bool success = false;
};

// Asks for the work of every staff member.
struct SyncStaffWorkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SYNC_WORK;
  SyncStaffWorkRequest() { msgType = TYPE_NUMBER; }
};

// Parallel lists: entry i of each belongs to the same staff member.
struct SyncStaffWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SYNC_WORK;
  List<int64_t> staffUids;
  List<int> workTypes;
  List<int> statuses;
};

// ---- training in its second form

// Awakens a staff member, spending `items`.
struct DTWakeupStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_WAKEUP;
  List<Ref<StorageItem>> items;
  int64_t staffUid = 0;
  DTWakeupStaffRequest() { msgType = TYPE_NUMBER; }
};

// The staff record afterwards and the price.
struct DTWakeupStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_WAKEUP;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 0;
  Ref<UserStaff> staff = make<UserStaff>();
  int priceType = 0;
  int price = 0;
};

// Trains a girl in one discipline.
struct DTTrainStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_TRAIN;
  static constexpr int TRAIN_RUN = 0;     // as TrainStaffRequest
  static constexpr int TRAIN_KNIFE = 1;   // as TrainStaffRequest
  static constexpr int TRAIN_MAKEUP = 2;  // as TrainStaffRequest
  static constexpr int TRAIN_REN = 3;     // as TrainStaffRequest
  static constexpr int TRAIN_DAO = 4;     // as TrainStaffRequest
  static constexpr int TRAIN_MAGIC = 5;   // as TrainStaffRequest
  int64_t staffUid = 0;
  int trainType = 0;
  DTTrainStaffRequest() { msgType = TYPE_NUMBER; }
};

// The training run and the price.
struct DTTrainStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_TRAIN;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 0;
  static constexpr int ERROR_NO_TRAIN_TIME = 1;  // no training time left
  Ref<TrainingSequence> sq = make<TrainingSequence>();
  int currencyType = 0;
  int price = 0;
};

// Raises a staff member's quality, spending `items`.
struct DTAddStaffQualityRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_ADD_QUALITY;
  List<Ref<StorageItem>> items;
  int64_t staffUid = 0;
  DTAddStaffQualityRequest() { msgType = TYPE_NUMBER; }
};

// The staff record afterwards and the price.
struct DTAddStaffQualityResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_ADD_QUALITY;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 0;
  Ref<UserStaff> staff = make<UserStaff>();
  int currencyType = 0;
  int price = 0;
};

}  // namespace game
