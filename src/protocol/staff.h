// The girls: their posts and names, how many the player can have, and what they do at work.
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

// Gives one or more girls other work, with one `PomChangeWorkParam` for each.
struct X10301Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10301;
  List<Ref<PomChangeWorkParam>> paramList = nullptr;
  X10301Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the changed records of the girls.
struct X10301Response : Response {
  static constexpr int TYPE_NUMBER = 0x10301;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_STAFF_LOCKING = 102;
  static constexpr int ERROR_TOO_MANY_COOK = 103;
  static constexpr int ERROR_PARAM_ILLEGALITY = 104;
  List<Ref<UserStaff>> changedStaffs;
  X10301Response() { msgType = TYPE_NUMBER; }
};

// Uses the skill that a girl has got by awakening.
struct X10309Request : Request {
  static constexpr int TYPE_NUMBER = 0x10309;
  int64_t staffUid = 0;
  int skillId = 0;
  X10309Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the time from which the skill can be used again, and the random numbers that decide its effect.
struct X10309Response : Response {
  static constexpr int TYPE_NUMBER = 0x10309;
  static constexpr int ERROR_NO_STAFF = 101;
  static constexpr int ERROR_NO_SKILL = 102;
  static constexpr int ERROR_NOT_ACTIVE_SKILL = 103;
  static constexpr int ERROR_CD_IS_NOT_OVER = 104;  // the skill can't be used again yet
  int64_t nextCDOverTime = 0;
  List<float> randomList;
  X10309Response() { msgType = TYPE_NUMBER; }
};

// Uses one of a girl's skills for work (`PomStaffSkill`).
struct X10327Request : Request {
  static constexpr int TYPE_NUMBER = 0x10327;
  int64_t staffUid = 0;
  int skillId = 0;
  X10327Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the time from which the skill can be used again, and the rewards that it brings.
struct X10327Response : Response {
  static constexpr int TYPE_NUMBER = 0x10327;
  static constexpr int ERROR_100 = 10327100;  // the girl was not found
  static constexpr int ERROR_101 = 10327101;  // the skill was not found
  static constexpr int ERROR_102 = 10327102;  // the skill can't be used again yet
  int64_t nextCDOverTime = 0;
  List<Ref<RewardBean>> rewards = nullptr;
  X10327Response() { msgType = TYPE_NUMBER; }
};

// Makes a girl the player's favourite, who is also the receptionist.
struct X10340Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10340;
  int64_t staffUid = 0;
  X10340Request() { msgType = TYPE_NUMBER; }
};

struct X10340Response : Response {
  static constexpr int TYPE_NUMBER = 0x10340;
  X10340Response() { msgType = TYPE_NUMBER; }
};

// Raises the limit on how many girls the player can have. `nextStaffLimitLevel` is the new level of this limit.
struct X10343Request : Request {
  static constexpr int TYPE_NUMBER = 0x10343;
  int nextStaffLimitLevel = 0;
  X10343Request() { msgType = TYPE_NUMBER; }
  void blankVolatileFields() override { nextStaffLimitLevel = 0; }
};

// The reply contains the price paid for the higher limit.
struct X10343Response : Response {
  static constexpr int TYPE_NUMBER = 0x10343;
  static constexpr int ERROR_100 = 10343100;
  Ref<PomPrice> price;
  X10343Response() { msgType = TYPE_NUMBER; }
};

// Locks a girl, so that she can't be given away, or unlocks her.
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
  static constexpr int ACT_SERVICE_SERVING = 0;
  static constexpr int ACT_SERVICE_ORDER = 1;
  static constexpr int ACT_SERVICE_CLEAR = 2;
  static constexpr int ACT_LEAFLET = 3;
  // Energy that an action costs the girl, indexed by `actionType`.
  static constexpr float actionEnergy[] = {0.04f, 0.02f, 0.04f, 0.05f};
  int64_t uid = 0;
  int actionType = 0;
  StaffServiceRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the girl's experience, attributes and energy, and tells whether she has reached a new level.
struct StaffServiceResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SERVICE;
  static constexpr int ERROR_NO_GAMEDATA = 100;  // the server has no record of the player
  static constexpr int ERROR_NO_STAFF = 101;
  static constexpr int ERROR_ENERGY = 102;
  bool levelUp = false;
  int currExp = 0;
  int speed = 0;
  int cook = 0;
  int charm = 0;
  float energy = 0;
};

// Gives several girls other work. `staffUid` and `staffWork` have the same order.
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

// The reply contains the changed records of the girls.
struct ChangeWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGEWORK;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 1;
  static constexpr int ERROR_STAFF_LOCKING = 2;
  static constexpr int ERROR_TOO_MANY_COOK = 3;
  List<Ref<UserStaff>> changedStaffs;
};

// Sends the whole record of a girl.
struct UpdateStaffInfoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_SINGLE_STAFFINFO;
  Ref<UserStaff> staff = make<UserStaff>();
  UpdateStaffInfoRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateStaffInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_SINGLE_STAFFINFO;
};

// Asks for the girls whom the player has borrowed.
struct GetBorrowedStaffRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_BORROWED;
  GetBorrowedStaffRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the girls whom the player has borrowed.
struct GetBorrowedStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_BORROWED;
  Ref<UserBorrowedStaffs> bean = make<UserBorrowedStaffs>();
};

// Renames the girl `uid`.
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

// Gives a borrowed girl work.
struct SendStaffToWorkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_TO_WORK;
  static constexpr int TYPE_WAITER = 0;
  static constexpr int TYPE_MINE = 1;
  int64_t uid = 0;
  int type = 0;
  SendStaffToWorkRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards of the girl's work, including furniture, costumes and girls.
struct SendStaffToWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_TO_WORK;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;  // the warehouse has no room for the furniture
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;       // the warehouse has no room for the items
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;      // the player can't have more girls
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

// Touches a girl. The only kind of touch is a pat on the head, `TOUCH_HEAD`.
struct HandleStaffRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_HANDLE;
  static constexpr int TOUCH_HEAD = 1;
  int64_t staffUid = 0;
  int handleType = 0;
  HandleStaffRequest() { msgType = TYPE_NUMBER; }
};

// Tells whether the touch had an effect.
struct HandleStaffResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_HANDLE;
  bool success = false;
};

// Asks what work all girls do.
struct SyncStaffWorkRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SYNC_WORK;
  SyncStaffWorkRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the uids of all girls, and lists in the same order with what each girl does.
struct SyncStaffWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SYNC_WORK;
  List<int64_t> staffUids;
  List<int> workTypes;
  List<int64_t> furnitureUids;  // the stoves of the cooks
  List<int> statuses;
};

// Gives a girl a potion for energy. `energy` is her present energy.
struct UsePotionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STORAGE_USE_POTION;
  int64_t staffUid = 0;
  float energy = 0;
  int potionId = 0;
  UsePotionRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
  void blankVolatileFields() override { energy = 0; }
};

// The reply contains the girls' uids, and in the same order their new energy.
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
