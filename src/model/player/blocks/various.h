// A player's record: guests, questions, month card, wish tree, fish box, adverts.
#pragma once
#include "common/durations.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/counters.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomCustomer;

struct GameDataBlock : GameDataBaseBlock {
  List<Ref<PomCustomer>> customerList;  // the special customers the player has met
  Array<std::string> fanGroupName = {"未分组", "分组1", "分组2", "分组3", "分组4"};
  int64_t returnActiveOverTime = 0;      // end time (server ms) of the returning-player activity
  int64_t favStaffUid = -1;              // uid of the player's favourite staff member
  List<int> overStaffQuestionIdList;     // ids of staff questions already answered
  List<int> overCustomerQuestionIdList;  // ids of customer questions already answered
  Ref<PomDailyTimes> staffQuestionTimes = make<PomDailyTimes>();       // staff questions asked today
  Ref<PomDailyTimes> customerQuestionTimes = make<PomDailyTimes>();    // customer questions asked today
  Ref<PomMonthCardFriend> selfMonthCard = make<PomMonthCardFriend>();  // the player's own month-card tree
  Ref<PomWishTree> wishTree = make<PomWishTree>();
  Ref<PomDailyTimes> wishDaily = make<PomDailyTimes>();   // wishes granted to friends today
  List<int> wishDailyUserIdList;                          // ids of the friends whose wish the player granted today
  Ref<PomCatBox> catBox = make<PomCatBox>();              // the player's fish box
  Ref<PomDailyTimes> feedDaily = make<PomDailyTimes>();   // friends' fish boxes fed today
  List<int> feedUserIdList;                               // ids of the friends whose fish box the player fed today
  bool adOn = false;                                      // rewarded adverts are offered to this player
  Ref<PomChargeValue> adCharge = make<PomChargeValue>();  // recharging number of advert views available
  Ref<PomDailyTimes> adClearDailyTimes = make<PomDailyTimes>();  // rewarded advert views used today
  int lastResetCheckinMonth = -1;                                // month in which the daily check-in was last reset
  int64_t cumulativeOnlineTime = 0;                              // accumulated online time in ms
  int64_t cumulativeOfflineTime = 0;                             // accumulated offline time

  bool hasMinorsTimeLeft() const { return cumulativeOnlineTime <= kHour; }  // minors can play for an hour a day

  // For a guest whom the player hasn't met: null if `mayBeNone`, else a new, locked record that isn't stored.
  Ref<PomCustomer> getpomcustom(int customerId, bool mayBeNone) const;
  // Whether a special customer is unlocked. The button of their book is only shown then.
  bool geticonvisible() const;
  bool cquestionisover(int id) const { return overCustomerQuestionIdList.contains(id); }
  bool squestionisover(int id) const { return overStaffQuestionIdList.contains(id); }
  bool canwish(int friendid) const { return !wishDailyUserIdList.contains(friendid); }
  bool canfish(int friendid) const { return !feedUserIdList.contains(friendid); }

  List<Ref<PomCustomer>> getCustomerList() const { return customerList; }
  void setCustomerList(const List<Ref<PomCustomer>>& value) { customerList = value; }
};

}  // namespace game
