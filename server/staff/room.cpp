// A girl's own room: its furniture, and the hearts that collect in it.
#include <set>

#include "defs/numbers/statics.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "model/girls/girl_care.h"
#include "model/girls/room_favour.h"
#include "model/player/blocks/storage.h"
#include "protocol/shop.h"
#include "protocol/staff_care.h"
#include "server/answers.h"
#include "server/staff/room.h"

namespace game::server {

static int heartsWaitingFor(const Account& account, const UserStaff& girl) {
  return favourWaiting(account.data->getStaffByTemplateId(girl.id),
                       account.data->storageBlock->storageStaffRoomItemList, Clock::now());
}

static void collectRoomHearts(Account& account, X10326Request& request, X10326Response& reply) {
  const UserStaff& girl = needGirl(account, request.staffUid);
  const int waiting = heartsWaitingFor(account, girl);
  need(waiting > 0, "她房间里的爱心还在慢慢攒，晚点再来吧。");
  reply.favorabilityPoint = float(waiting);
  reply.lastTime = Clock::now();
  emptyRooms(account.data->getStaffByTemplateId(girl.id), reply.lastTime);
  addFavour(account, girl, float(waiting));
}

int bringHeartsOver(Account& account, const UserStaff& girl) {
  const int waiting = favourWaitingInRoom(girl, account.storage().storageStaffRoomItemList, Clock::now());
  addFavour(account, girl, float(waiting));
  return waiting;
}

// ---- furniture. Like clothes, it is bought for all girls with the same id

void addRoomItemFor(Account& account, const UserStaff& girl, int id, int64_t placedWith) {
  const auto item = make<StorageStaffRoomItem>(id, Statics::TYPE_STAFF_ROOM_ITEM, placedWith);
  item->sum = 1;
  item->ownerStaffId = girl.id;
  account.storage().storageStaffRoomItemList.add(item);
}

static void buyRoomItems(Account& account, X11104Request& request, X11104Response& reply) {
  const UserStaff& girl = needGirl(account, request.staffUid);
  need(!request.buyItems.empty());
  const auto& owned = account.storage().storageStaffRoomItemList;
  std::map<int, int64_t> totals;
  for (const auto& wanted : request.buyItems) {
    const RoomDefBean& row = needRow(C_RoomDef::datas, need(wanted).id);
    need(wanted->type == row.Type && wanted->sum == 1 && row.visible && !furnitureOf(girl.id, row.Id, owned));
    addRoomItemFor(account, girl, row.Id, -1);
    totals[row.CurrencyType] += row.Price;
  }
  reply.priceList = payPrices(account, totals);
}

// Waiting hearts are computed as hours times the room's present rate. So that changing the furniture neither loses
// hearts nor adds some for the past, the girl's start time is set to when the new room would have had to begin.
static void carryHeartsOver(Account& account, UserStaff& girl, int waiting) {
  const float aDay = favourADay(girl, account.storage().storageStaffRoomItemList);
  const int64_t hours = aDay > 0 ? toInt(float(waiting) * 24 / aDay) : 0;
  girl.tempStaffRoomFavorability = float(waiting);
  girl.lastGetStaffRoomFavorabilityTime = Clock::now() - hours * kHour;
}

static void furnishRoom(Account& account, X10310Request& request, X10310Response& reply) {
  UserStaff& girl = needGirl(account, request.staffUid);
  const auto& owned = account.storage().storageStaffRoomItemList;
  const int waiting = heartsWaitingFor(account, girl);
  std::set<int> filled;
  for (const auto& wanted : request.staffRoomItems) {
    const RoomDefBean& row = needRow(C_RoomDef::datas, need(wanted).id, X10310Response::ERROR_NO_TEMPLATE);
    need(furnitureOf(girl.id, row.Id, owned), X10310Response::ERROR_NO_STAFF_ROOM_ITEM);
    need(filled.insert(row.Group).second);
  }
  furnishRoom(girl, request.staffRoomItems, owned);
  const int stillElsewhere = heartsWaitingFor(account, girl) - favourWaitingInRoom(girl, owned, Clock::now());
  // This includes the hearts of another girl with the same id, if her furniture has been moved here.
  carryHeartsOver(account, girl, std::max(waiting - stillElsewhere, 0));
  reply.staffRoomList = owned;
  reply.favorabilityPoint = girl.tempStaffRoomFavorability;
  reply.lastTime = girl.lastGetStaffRoomFavorabilityTime;
}

// For prepared players: hearts have been collecting in two rooms for a day. One room has a part of every kind, the
// other a few.
static void furnishBedrooms(Account& account) {
  constexpr int kSleepyGirl = 1, kProudGirl = 5;
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  for (const auto& [id, parts] : {std::pair{kSleepyGirl, 5}, {kProudGirl, 3}}) {
    const auto girl = firstRow(account.data->staffList, [id = id](const UserStaff& one) { return one.id == id; });
    girl->lastGetStaffRoomFavorabilityTime = Clock::now() - kDay;
    for (int part = 0; part < parts; ++part) addRoomItemFor(account, *girl, part, girl->uid);
  }
}

static const Answers staffRoom = {serve(collectRoomHearts), serve(buyRoomItems), serve(furnishRoom),
                                  prepare("bedrooms", furnishBedrooms)};

}  // namespace game::server
