#include "model/girls/room_favour.h"

#include "common/durations.h"
#include "defs/numbers/statics.h"
#include "engine/values/numbers.h"
#include "model/beans/lists.h"

namespace game {

Rows<RoomDefBean> furnishingsOf(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned) {
  Rows<RoomDefBean> parts;
  for (const auto& item : owned) {
    const bool isInHerRoom = item->staffUid == girl.uid && item->ownerStaffId == girl.id;
    const bool isKnown = item->id >= 0 && item->id < C_RoomDef::datas.size();
    if (isInHerRoom && isKnown) parts.add(C_RoomDef::datas[item->id]);
  }
  return parts;
}

Ref<StorageStaffRoomItem> furnitureOf(int staffId, int id, const List<Ref<StorageStaffRoomItem>>& owned) {
  return firstRow(owned, [=](auto& piece) { return piece.id == id && piece.ownerStaffId == staffId; });
}

void furnishRoom(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& pieces,
                 const List<Ref<StorageStaffRoomItem>>& owned) {
  for (const auto& piece : owned)
    if (piece->staffUid == girl.uid) piece->staffUid = -1;
  for (const auto& piece : pieces) furnitureOf(girl.id, piece->id, owned)->staffUid = girl.uid;
}

float favourADay(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned) {
  float sum = 0;
  for (const auto& part : furnishingsOf(girl, owned)) sum += part->Favor;
  return sum;
}

int favourWaiting(const List<Ref<UserStaff>>& namesakes, const List<Ref<StorageStaffRoomItem>>& owned, int64_t now) {
  int sum = 0;
  for (const auto& girl : namesakes) sum += favourWaitingInRoom(*girl, owned, now);
  return sum;
}

int favourWaitingInRoom(const UserStaff& girl, const List<Ref<StorageStaffRoomItem>>& owned, int64_t now) {
  constexpr float kMost = 99, kHoursADay = 24;
  const int64_t hours = (now - girl.lastGetStaffRoomFavorabilityTime) / kHour;
  const float aDay = favourADay(girl, owned);
  const float waiting = hours > 0 && aDay > 0 ? aDay * float(hours) / kHoursADay : girl.tempStaffRoomFavorability;
  return toInt(std::ceil(std::min(waiting, kMost)));
}

void emptyRooms(const List<Ref<UserStaff>>& namesakes, int64_t now) {
  for (const auto& girl : namesakes) {
    girl->tempStaffRoomFavorability = 0;
    girl->lastGetStaffRoomFavorabilityTime = now;
  }
}

}  // namespace game
