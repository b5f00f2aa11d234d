// The parts that were bought for a girl and stand in no room. The page is opened from the furniture shop and uses its
// selection.
#pragma once
#include "staff/room/furnishings/furnishing_page.h"

namespace game {

class WuRoomNode : public FurnishingPage {
 public:
  static WuRoomNode* getInstance() { return instance.get(); }

  void refresh(const Ref<StaffBean>& staff) override;
  void initBuyList() override;
  void setCloth(const Ref<RoomDefBean>& dressDef) { placeOne(dressDef); }
  void startbuy(const Ref<RoomDefBean>& dressDef);

  void onEvent_button(Node* button);

  void onCreate() override;

  Ptr<Node> goshopbut;

  static inline Ptr<WuRoomNode> instance;

 private:
  void roomChanged() override { initBuyList(); }
};

}  // namespace game
