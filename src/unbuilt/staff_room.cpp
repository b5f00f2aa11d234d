#include "api/staff_room.h"

#include "unbuilt/unwritten.h"

namespace game {

void StaffRoom::startwu(Node*, int startsta, const Ref<StaffBean>&) {
  if (startsta == CHOOSE_ALBUM)
    showUnwritten("wulayer", "店员相册", "icon_camera");
  else
    showUnwritten("wulayer", "店员房间", "icon_door");
}
Node* StaffRoom::dialogRoot() { return nullptr; }
bool StaffRoom::letsTouchThrough() { return true; }
StaffRoom::Page StaffRoom::pageOf(const Node*) { return Page::other; }
List<Ref<StaffBean>> StaffRoom::otherGirls() { return {}; }
void StaffRoom::enterRoomOf(const Ref<StaffBean>&) {}
void StaffRoom::tryOnInShop(const Ref<DressDefBean>&) {}
void StaffRoom::tryOnInWardrobe(const Ref<DressDefBean>&) {}
void StaffRoom::clear() {}

bool StaffRoom::hasLoaded() { return false; }
void StaffRoom::refreshlist() {}
void StaffRoom::showInfoAgain() {}

}  // namespace game
