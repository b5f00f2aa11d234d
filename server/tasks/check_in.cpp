// The monthly check-ins. `checkin_status` has a place for each day of the month. But the rewards go by number: the nth
// check-in of a month gets the nth reward, on whatever day.
#include "defs/numbers/pellix_static.h"
#include "defs/rows/shops.h"
#include "model/beans/people/user.h"
#include "protocol/gifts.h"
#include "server/tasks/goals.h"

namespace game::server {

// Marks the day, and returns the next reward of the month.
static Items stampDay(Account& account, size_t day) {
  const int slot = account.data->getCheckInDaySum();
  account.user().checkin_status.at(day) = '1';
  const MonthRewardBean& sheet = needRow(MonthReward::datas, dateOf(today()).month - 1, Response::ERROR_RES);
  return times(drawn({sheet.Reward[slot]}), account.data->getVipDef()->MonthRewardMulti[slot]);
}

static size_t todaysPlace() { return size_t(dateOf(today()).day - 1); }

static void checkIn(Account& account, CheckInRequest&, CheckInResponse& reply) {
  need(account.user().checkin_status.at(todaysPlace()) != '1', Response::FAILED);
  Items due = stampDay(account, todaysPlace());
  if (const VIPBean& vip = *account.data->getVipDef(); vip.ID > 0) {
    due.push_back(coins(vip.EverydayGold));
    for (const Item& extra : drawn(rewardPieces(vip.EverydayItem))) due.push_back(extra);
  }
  fillIn(reply, grant(account, due));
  reply.checkinStatus = account.user().checkin_status;
}

static void payForMakeUp(Account& account, int way, ReCheckInResponse& reply) {
  if (way == ReCheckInRequest::TYPE_CAT) {
    reply.subCatSum = 1;
    const Item card{Statics::TYPE_CONSUMABLE, PellixStatic::ID_CARD_CHECKUP, reply.subCatSum};
    need(held(account, card.type, card.id) >= card.count, ReCheckInResponse::ERROR_NO_TIME_CAT);
    return pay(account, card);
  }
  need(way == ReCheckInRequest::TYPE_CRYSTALS);
  reply.subCrystals = GoalRules::makeUpPrice(account.user());
  need(held(account, Statics::TYPE_CRYSTALS) >= reply.subCrystals, ReCheckInResponse::ERROR_NO_CRYSTALST);
  pay(account, crystals(reply.subCrystals));
  ++account.user().recheck_time;
}

static void makeUpDay(Account& account, ReCheckInRequest& request, ReCheckInResponse& reply) {
  const size_t missed = account.user().checkin_status.find('0');
  need(missed < todaysPlace(), ReCheckInResponse::ERROR_NO_DAY_TO_RECHECK);
  payForMakeUp(account, request.type, reply);
  fillIn(reply, grant(account, stampDay(account, missed)));
  reply.checkinStatus = account.user().checkin_status;
}

static const Answers checkIns = {serve(checkIn), serve(makeUpDay)};

}  // namespace game::server
