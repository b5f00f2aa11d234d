// New girls, from draws and from pieces.
#pragma once
#include "model/girls/user_staff.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct RewardBean;

// Makes `num` girls with the table id `staffId` from collected pieces.
struct X10315Request : Request {
  static constexpr int TYPE_NUMBER = 0x10315;
  int staffId = 0;
  int num = 0;
  X10315Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new girls.
struct X10315Response : Response {
  static constexpr int TYPE_NUMBER = 0x10315;
  static constexpr int ERROR_STAFF_EXISTS = 101;
  Ref<UserStaff> staff;
  List<Ref<UserStaff>> staffList = nullptr;
  X10315Response() { msgType = TYPE_NUMBER; }
};

// Draws girls from the pool `type`. With `subItem`, a ticket pays for it.
struct RecruitRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_RECRUIT_STAFF;
  int type = 0;
  bool isFree = false;
  bool subItem = false;
  int itemNum = 0;
  int coins = 0;
  int crystals = 0;
  int agreedPrice = -1;  // the coins or crystals that the player has agreed to pay; -1 = any
  RecruitRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
  void blankVolatileFields() override { itemNum = coins = crystals = 0; }
};

// The reply contains the girls and the other rewards drawn. `addStorageList` has the indices of the rewards that fitted
// into the warehouse; the others come by mail.
struct RecruitResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_RECRUIT_STAFF;
  static constexpr int ERROR_DAILY_TIMES = 101;  // the player can't draw from this pool again today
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

}  // namespace game
