/*
 * Builds a room page that, when refreshed, returns the room to its menu and names the closed
 * feature in a notice.
 */
#include "unbuilt/staff_room.h"

#include "staff/room/wu_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

void UnwrittenRoomPage::refresh(const Ref<StaffBean>&) {
  WuLayer::instance->setSta(WuLayer::menu);
  showUnwritten("wupage", page == WuLayer::nurture ? "店员养成" : "逛街", "icon_door");
}

// page must be set before refresh runs, since refresh takes its title from it.
Node* RoomPages::unwritten(int page) {
  Node* made = addChild(nullptr, "Unwritten");
  made->add<UnwrittenRoomPage>()->page = page;
  return made;
}

}  // namespace game
