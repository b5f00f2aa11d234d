// A player's record: guests, questions, diamond tree, wish tree, feeding box, advertisements.
#pragma once
#include "common/durations.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/counters.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomCustomer;

struct GameDataBlock : GameDataBaseBlock {
  List<Ref<PomCustomer>> customerList;  // special guests whom the player has met
  Array<std::string> fanGroupName = {"未分组", "分组1", "分组2", "分组3", "分组4"};
  int64_t returnActiveOverTime = 0;      // until when the activity for players who come back runs
  int64_t favStaffUid = -1;              // the girl who is the player's favourite
  List<int> overStaffQuestionIdList;     // questions of girls that were answered
  List<int> overCustomerQuestionIdList;  // questions of guests that were answered
  Ref<PomDailyTimes> staffQuestionTimes = make<PomDailyTimes>();     // questions that girls have asked today
  Ref<PomDailyTimes> customerQuestionTimes = make<PomDailyTimes>();  // questions that guests have asked today
  // The player's diamond tree, which comes with the month card.
  Ref<PomMonthCardFriend> selfMonthCard = make<PomMonthCardFriend>();
  Ref<PomWishTree> wishTree = make<PomWishTree>();
  Ref<PomDailyTimes> wishDaily = make<PomDailyTimes>();  // friends' wishes fulfilled today; stored, no effect
  List<int> wishDailyUserIdList;                         // friends whose wishes were fulfilled today
  Ref<PomCatBox> catBox = make<PomCatBox>();             // the player's feeding box
  Ref<PomDailyTimes> feedDaily = make<PomDailyTimes>();  // friends' boxes filled today; stored, no effect
  List<int> feedUserIdList;                              // the friends whose boxes were filled today
  bool adOn = false;                                     // whether the player is offered advertisements for rewards
  // How many advertisements the player can watch; they come back one by one.
  Ref<PomChargeValue> adCharge = make<PomChargeValue>();
  Ref<PomDailyTimes> adClearDailyTimes = make<PomDailyTimes>();  // how many advertisements the player has watched today
  int lastResetCheckinMonth = -1;    // the month for which `checkin_status` counts; stored, no effect
  int64_t cumulativeOnlineTime = 0;  // for minors: how long they have played today, in ms
  int64_t cumulativeOfflineTime = 0;

  bool hasMinorsTimeLeft() const { return cumulativeOnlineTime <= kHour; }  // minors can play for an hour a day

  // For a guest whom the player hasn't met: null if `mayBeNone`, else a new, locked record that isn't stored.
  Ref<PomCustomer> getpomcustom(int customerId, bool mayBeNone) const;
  // Whether the player has a special guest as a friend. Only then the button of the guest book is shown.
  bool geticonvisible() const;
  bool cquestionisover(int id) const { return overCustomerQuestionIdList.contains(id); }
  bool squestionisover(int id) const { return overStaffQuestionIdList.contains(id); }
  bool canwish(int friendid) const { return !wishDailyUserIdList.contains(friendid); }
  bool canfish(int friendid) const { return !feedUserIdList.contains(friendid); }

  List<Ref<PomCustomer>> getCustomerList() const { return customerList; }
  void setCustomerList(const List<Ref<PomCustomer>>& value) { customerList = value; }
};

}  // namespace game
