// The girls: their posts, names and numbers, and what they do at work.
#pragma once
#include "model/beans/people/staff.h"
#include "model/girls/user_staff.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomPrice;
struct RewardBean;
struct StorageCostume;
struct StorageFurniture;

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

// Uses a staff member's active skill.
struct X10309Request : Request {
  static constexpr int TYPE_NUMBER = 0x10309;
  int64_t staffUid = 0;
  int skillId = 0;
  X10309Request() { msgType = TYPE_NUMBER; }
};

// The end of the skill's cooldown, and the random numbers that the skill drew.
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

// Makes a staff member the player's favourite.
struct X10340Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10340;
  int64_t staffUid = 0;
  X10340Request() { msgType = TYPE_NUMBER; }
};

struct X10340Response : Response {
  static constexpr int TYPE_NUMBER = 0x10340;
  X10340Response() { msgType = TYPE_NUMBER; }
};

// Raises the number of girls to the level `nextStaffLimitLevel`.
struct X10343Request : Request {
  static constexpr int TYPE_NUMBER = 0x10343;
  int nextStaffLimitLevel = 0;
  X10343Request() { msgType = TYPE_NUMBER; }
  void blankVolatileFields() override { nextStaffLimitLevel = 0; }
};

// The price paid.
struct X10343Response : Response {
  static constexpr int TYPE_NUMBER = 0x10343;
  static constexpr int ERROR_100 = 10343100;
  Ref<PomPrice> price;
  X10343Response() { msgType = TYPE_NUMBER; }
};

// Locks or unlocks a staff member.
struct X10344Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10344;
  int64_t staffUid = 0;
  bool lockFlag = false;
  X10344Request() { msgType = TYPE_NUMBER; }
};

struct X10344Response : Response {
  static constexpr int TYPE_NUMBER = 0x10344;
  X10344Response() { msgType = TYPE_NUMBER; }
};

// Reports that a girl served, took an order, cleared a table or handed out leaflets.
struct StaffServiceRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SERVICE;
  static constexpr int ACT_SERVICE_SERVING = 0;  // serving a dish
  static constexpr int ACT_SERVICE_ORDER = 1;    // taking an order
  static constexpr int ACT_SERVICE_CLEAR = 2;    // clearing a table
  static constexpr int ACT_LEAFLET = 3;          // handing out leaflets
  // Energy that it costs her; index: `actionType`.
  static constexpr float actionEnergy[] = {0.04f, 0.02f, 0.04f, 0.05f};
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
struct GetBorrowedStaffRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_BORROWED;
  GetBorrowedStaffRequest() { msgType = TYPE_NUMBER; }
};

// The borrowed staff.
struct GetBorrowedStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_BORROWED;
  Ref<UserBorrowedStaffs> bean = make<UserBorrowedStaffs>();
};

// Renames the staff member `uid`.
struct ChangeStaffNameRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_STAFF_NAME;
  int64_t uid = 0;
  std::string name;
  ChangeStaffNameRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeStaffNameResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_STAFF_NAME;
  static constexpr int ERROR_NO_STAFF = 101;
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

// `handleType` 1: pats her head.
struct HandleStaffRequest : BackgroundRequest {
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
struct SyncStaffWorkRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SYNC_WORK;
  SyncStaffWorkRequest() { msgType = TYPE_NUMBER; }
};

// Parallel lists: entry i of each belongs to the same staff member.
struct SyncStaffWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SYNC_WORK;
  List<int64_t> staffUids;
  List<int> workTypes;
  List<int64_t> furnitureUids;  // the cooks' stoves
  List<int> statuses;
};

// Gives a staff member an energy potion; `energy` is the staff member's current energy.
struct UsePotionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_POTION;
  int64_t staffUid = 0;
  float energy = 0;
  int potionId = 0;
  UsePotionRequest() { msgType = TYPE_NUMBER; }
  void blankVolatileFields() override { energy = 0; }
};

// The staff members concerned and their new energy, index by index.
struct UsePotionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_POTION;
  static constexpr int ERROR_ENERGY_IS_FULL = 1;
  List<int64_t> staffUids;
  List<float> staffEnergy;
};

struct ExchangeStaffRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXCHANGE_STAFF;
  int staffId = 0;
  int star = 0;
  ExchangeStaffRequest() { msgType = TYPE_NUMBER; }
};

struct ExchangeStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_EXCHANGE_STAFF;
  static constexpr int ERROR_NEED_MORE_PIECE = 1;
  Ref<UserStaff> staff = make<UserStaff>();
  Ref<StaffPieceBean> piece = make<StaffPieceBean>();
  int pieceCatSum = 0;
};

}  // namespace game
