// The parts that were bought for her and stand in no room. It is reached from the shop, whose selection it shares.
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
