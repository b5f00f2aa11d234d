// A girl's own room: the hearts that gather in it.
#include "defs/monitors.h"
#include "defs/statics.h"
#include "engine/scene/clock.h"
#include "model/player/room_favour.h"
#include "protocol/staff.h"
#include "server/answers.h"

namespace game::server {

// Namesakes share their fondness, and so they share the clock: else each would bring the same hours in again.
static void collectRoomHearts(Account& account, X10326Request& request, X10326Response& reply) {
  const UserStaff& girl = need(account.data->getStaff(request.staffUid), Response::FAILED);
  const int waiting = favourWaitingInRoom(girl, account.storage().storageStaffRoomItemList, Clock::now());
  need(waiting > 0, Response::FAILED);
  reply.favorabilityPoint = float(waiting);
  reply.lastTime = Clock::now();
  for (const auto& namesake : account.data->staffList) {
    if (namesake->id != girl.id) continue;
    namesake->addFavorabilityPoint(reply.favorabilityPoint);
    namesake->tempStaffRoomFavorability = 0;
    namesake->lastGetStaffRoomFavorabilityTime = reply.lastTime;
  }
  did(account, {Monitor::girlHearts, girl.getFavorabilityHeartSum(), girl.id, girl.id});
}

// Two rooms of the prepared players have been gathering for a day: one with a part of every kind, one with a few.
static void furnishBedrooms(Account& account) {
  constexpr int kSleepyGirl = 1, kProudGirl = 5;
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  for (const auto& [id, parts] : {std::pair{kSleepyGirl, 5}, {kProudGirl, 3}}) {
    const auto girl = firstRow(account.data->staffList, [id = id](const UserStaff& one) { return one.id == id; });
    girl->lastGetStaffRoomFavorabilityTime = Clock::now() - 24 * Statics::HOUR_TO_MM;
    for (int part = 0; part < parts; ++part) {
      const auto item = make<StorageStaffRoomItem>(part, Statics::TYPE_STAFF_ROOM_ITEM, girl->uid);
      item->ownerStaffId = id;
      account.storage().storageStaffRoomItemList.add(item);
    }
  }
}

static const Answers staffRoom = {serve(collectRoomHearts), prepare("bedrooms", furnishBedrooms)};

}  // namespace game::server
