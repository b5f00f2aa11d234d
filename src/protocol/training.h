// What makes a girl better: levels, quality, stars, skills, weapons.
#pragma once
#include "model/beans/tasks/jobs.h"
#include "model/girls/user_staff.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomItem;
struct PomStaffSkill;
struct PomWeapon;
struct StorageItem;
struct UserStaffSkill;
struct UserStaffTrain;

// Starts a girl's training at a piece of furniture.
struct X10305Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10305;
  int64_t staffUid = 0;
  int64_t furnitureUid = 0;
  X10305Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the records of all girls in training.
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

// Asks whether a girl's training at a piece of furniture is complete.
struct X10306Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10306;
  int64_t staffUid = 0;
  int64_t furnitureUid = 0;
  X10306Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the records of all girls in training, and the energy of the girl asked about.
struct X10306Response : Response {
  static constexpr int TYPE_NUMBER = 0x10306;
  static constexpr int ERROR_F_EVENT_NOT_EXISTS = 101;  // no such training
  static constexpr int ERROR_F_EVENT_NOT_OVER = 102;    // the training is not over
  List<Ref<UserStaffTrain>> trains;
  float lastEnergy = 0;
  X10306Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of a girl's skill that takes effect by chance (`UserStaffSkill`).
struct X10307Request : Request {
  static constexpr int TYPE_NUMBER = 0x10307;
  int64_t staffUid = 0;
  int skillId = 0;
  X10307Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the skill with its new level.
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

// Replaces a girl's skill by a random one of the same group.
struct X10308Request : Request {
  static constexpr int TYPE_NUMBER = 0x10308;
  int64_t staffUid = 0;
  int skillId = 0;
  X10308Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new skill.
struct X10308Response : Response {
  static constexpr int TYPE_NUMBER = 0x10308;
  static constexpr int ERROR_NO_STAFF = 101;
  static constexpr int ERROR_NO_SKILL = 102;
  static constexpr int ERROR_NOT_NORMAL_SKILL = 103;
  static constexpr int ERROR_NO_ENOUGH_ITEM = 104;
  Ref<UserStaffSkill> skill;
  X10308Response() { msgType = TYPE_NUMBER; }
};

// Raises a girl's level with the items in `costItems`.
struct X10311Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x10311;
  int64_t staffUid = 0;
  List<Ref<PomItem>> costItems;
  X10311Request() { msgType = TYPE_NUMBER; }
  int64_t formOwner() const override { return staffUid; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the price paid, and the girl's record with her new level.
struct X10311Response : Response {
  static constexpr int TYPE_NUMBER = 0x10311;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  int currencyType = 0;
  int price = 0;
  Ref<UserStaff> staff = make<UserStaff>();
};

// Raises a girl's quality.
struct X10312Request : Request {
  static constexpr int TYPE_NUMBER = 0x10312;
  int64_t staffUid = 0;
  X10312Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the price paid, and the girl's new quality.
struct X10312Response : Response {
  static constexpr int TYPE_NUMBER = 0x10312;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_NO_ENOUGH_ITEMS = 102;
  static constexpr int ERROR_NO_TEMPLATE = 103;         // the tables have no such quality
  static constexpr int ERROR_BEYOND_MAX_QUALITY = 104;  // the girl already has the highest quality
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

// The reply contains the price paid, and the girl's record with her new star.
struct X10313Response : Response {
  static constexpr int TYPE_NUMBER = 0x10313;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_BEYOND_MAX_STAR = 102;    // the girl already has the highest star
  static constexpr int ERROR_NO_TEMPLATE = 103;        // the tables have no such star
  static constexpr int ERROR_NEXT_STAR = 104;          // `nextStar` isn't the next star of the girl
  static constexpr int ERROR_MUST_KEEP_A_STAFF = 105;  // the player must keep at least one girl with this id
  int currencyType = 0;
  int price = 0;
  int nowStar = 0;
  Ref<UserStaff> staff;
  // Favour that had gathered in the rooms of the girls used up; other girls with the same id get it.
  List<Ref<PomItem>> roomHearts;
  X10313Response() { msgType = TYPE_NUMBER; }
};

// Awakens a girl.
struct X10314Request : Request {
  static constexpr int TYPE_NUMBER = 0x10314;
  int64_t staffUid = 0;
  X10314Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid, and the skill that the girl gets by awakening.
struct X10314Response : Response {
  static constexpr int TYPE_NUMBER = 0x10314;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_STAFF_IS_WAKEUP = 102;
  static constexpr int ERROR_CANT_WAKEUP = 103;
  static constexpr int ERROR_FAVOR = 104;
  int currencyType = 0;
  int price = 0;
  Ref<UserStaffSkill> skill;
  X10314Response() { msgType = TYPE_NUMBER; }
};

// Ends a girl's training at a piece of furniture.
struct X10321Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10321;
  int64_t staffUid = 0;
  int64_t furnitureUid = 0;
  X10321Request() { msgType = TYPE_NUMBER; }
};

// The reply contains what the girl has gained by the training: cooking, speed, charm, energy and favour.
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

// Spends a girl's free points on her cooking, charm and speed.
struct X10322Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x10322;
  int64_t staffUid = 0;
  int addCook = 0;
  int addCharm = 0;
  int addSpeed = 0;
  X10322Request() { msgType = TYPE_NUMBER; }
  int64_t formOwner() const override { return staffUid; }
};

// The reply contains the girl's free points that are left.
struct X10322Response : Response {
  static constexpr int TYPE_NUMBER = 0x10322;
  static constexpr int ERROR_100 = 10322100;  // the girl was not found
  static constexpr int ERROR_101 = 10322101;  // not enough free points
  int freeAttrPoint = 0;
};

// Takes back all points that were spent on a girl's attributes.
struct X10323Request : Request {
  static constexpr int TYPE_NUMBER = 0x10323;
  int64_t staffUid = 0;
  X10323Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the girl's free points afterwards.
struct X10323Response : Response {
  static constexpr int TYPE_NUMBER = 0x10323;
  static constexpr int ERROR_100 = 10323100;  // the girl was not found
  int freeAttrPoint = 0;
  X10323Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of a girl's skill for work (`PomStaffSkill`).
struct X10328Request : Request {
  static constexpr int TYPE_NUMBER = 0x10328;
  int64_t staffUid = 0;
  int skillId = 0;
  X10328Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the skill with its new level.
struct X10328Response : Response {
  static constexpr int TYPE_NUMBER = 0x10328;
  static constexpr int ERROR_NO_MATERIALS = 101;
  static constexpr int ERROR_100 = 10328100;  // the girl was not found
  static constexpr int ERROR_101 = 10328101;  // the skill was not found
  static constexpr int ERROR_102 = 10328102;  // the skill's level can't be above the girl's quality
  static constexpr int ERROR_103 = 10328103;  // the skill is at its highest level
  Ref<PomStaffSkill> skill;
  X10328Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of a girl's skill for fights. `skillIndex` is its index among her skills.
struct X10329Request : Request {
  static constexpr int TYPE_NUMBER = 0x10329;
  int64_t staffUid = 0;
  int skillIndex = 0;
  X10329Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the new level of the skill.
struct X10329Response : Response {
  static constexpr int TYPE_NUMBER = 0x10329;
  static constexpr int ERROR_100 = 10329100;  // the girl's level in fights is too low
  int skillLevel = 0;
  X10329Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of a girl's weapon to `targetLevel`.
struct X10330Request : Request {
  static constexpr int TYPE_NUMBER = 0x10330;
  int64_t staffUid = 0;
  int targetLevel = 0;
  X10330Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the items used, and the weapon with its new level.
struct X10330Response : Response {
  static constexpr int TYPE_NUMBER = 0x10330;
  static constexpr int ERROR_100 = 10330100;  // `targetLevel` isn't the next level
  List<Ref<PomItem>> costItems = nullptr;
  Ref<PomWeapon> weapon;
  X10330Response() { msgType = TYPE_NUMBER; }
};

// Draws new attributes for the holes of a girl's weapon.
struct X10331Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x10331;
  int64_t staffUid = 0;
  std::string holeLock = "0000000000";
  X10331Request() { msgType = TYPE_NUMBER; }
  int64_t formOwner() const override { return staffUid; }
};

// The reply contains the items used, and the weapon with its new attributes.
struct X10331Response : Response {
  static constexpr int TYPE_NUMBER = 0x10331;
  List<Ref<PomItem>> costItems = nullptr;
  Ref<PomWeapon> weapon;
  X10331Response() { msgType = TYPE_NUMBER; }
};

// Combines girls: `staff` stays, the girls in `staffUids` are used up, and `expBooks` add experience.
struct CombineStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COMBINE_STAFF;
  Ref<UserStaff> staff = make<UserStaff>();
  List<Ref<StorageItem>> expBooks;
  List<int64_t> staffUids;
  CombineStaffRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the new record of the girl who stays, and the price paid.
struct CombineStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COMBINE_STAFF;
  Ref<UserStaff> staff = make<UserStaff>();
  int combinePrice = 0;
};

// Trains a girl in one discipline.
struct TrainStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TRAIN;
  static constexpr int TRAIN_RUN = 0;  // values of `trainType`
  static constexpr int TRAIN_KNIFE = 1;
  static constexpr int TRAIN_MAKEUP = 2;
  static constexpr int TRAIN_REN = 3;
  static constexpr int TRAIN_DAO = 4;
  static constexpr int TRAIN_MAGIC = 5;
  Ref<UserStaff> staff = make<UserStaff>();
  int trainType = 0;
  TrainStaffRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the girl's new record and the price paid.
struct TrainStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TRAIN;
  static constexpr int ERROR_NO_APS = 0;  // the girl doesn't have enough energy
  static constexpr int ERROR_NO_MONEY = 1;
  Ref<UserStaff> staff = make<UserStaff>();
  int priceType = 0;
  int price = 0;
};

// Awakens a girl with the items in `items`.
struct DTWakeupStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_WAKEUP;
  List<Ref<StorageItem>> items;
  int64_t staffUid = 0;
  DTWakeupStaffRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the girl's new record and the price paid.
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
  static constexpr int TRAIN_RUN = 0;  // values of `trainType`
  static constexpr int TRAIN_KNIFE = 1;
  static constexpr int TRAIN_MAKEUP = 2;
  static constexpr int TRAIN_REN = 3;
  static constexpr int TRAIN_DAO = 4;
  static constexpr int TRAIN_MAGIC = 5;
  int64_t staffUid = 0;
  int trainType = 0;
  DTTrainStaffRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the training, the girl's new record and the price paid.
struct DTTrainStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_TRAIN;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 0;
  static constexpr int ERROR_NO_TRAIN_TIME = 1;  // no training time left
  Ref<TrainingSequence> sq = make<TrainingSequence>();
  Ref<UserStaff> staff = make<UserStaff>();
  int currencyType = 0;
  int price = 0;
};

// Raises a girl's quality with the items in `items`.
struct DTAddStaffQualityRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_ADD_QUALITY;
  List<Ref<StorageItem>> items;
  int64_t staffUid = 0;
  DTAddStaffQualityRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the girl's new record and the price paid.
struct DTAddStaffQualityResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::DT_STAFF_ADD_QUALITY;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 0;
  Ref<UserStaff> staff = make<UserStaff>();
  int currencyType = 0;
  int price = 0;
};

struct UseExpBookRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_EXP_BOOK;
  int type = 0;
  int id = 0;
  int sum = 0;
  int64_t staffUid = 0;
  UseExpBookRequest() { msgType = TYPE_NUMBER; }
};

struct UseExpBookResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_EXP_BOOK;
  static constexpr int ERROR_ENERGY_IS_FULL = 1;
  int exp = 0;
  int speed = 0;
  int cook = 0;
  int charm = 0;
};

}  // namespace game
