#include "unbuilt/staff_room.h"

#include "staff/room/wu_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

void UnwrittenRoomPage::refresh(const Ref<StaffBean>&) {
  static constexpr const char* names[] = {"", "店员信息", "店员养成", "衣柜", "服装商店", "逛街", "房间装饰", "房间"};
  WuLayer::instance->setSta(WuLayer::menu);
  showUnwritten("wupage", names[page], "icon_door");
}

void UnwrittenAlbum::onStart() {
  goBack();
  showUnwritten("wulayer", "店员相册", "icon_camera");
}

Node* RoomPages::unwritten(int page) {
  Node* made = addChild(nullptr, "Unwritten");
  made->add<UnwrittenRoomPage>()->page = page;
  return made;
}
void RoomPages::setWayBackFromInformation(int) {}
void RoomPages::forgetStoryPictures() {}

void StaffRoom::tryOnInShop(const Ref<DressDefBean>&) {}
void StaffRoom::tryOnInWardrobe(const Ref<DressDefBean>&) {}

void StaffRoom::refreshlist() {}
void StaffRoom::showInfoAgain() {}

}  // namespace game
