// The furniture shop of a girl's room. The player selects one part of each kind, sees it in the room, and then applies
// the selection. This buys the parts that the girl doesn't have.
#pragma once
#include "staff/room/furnishings/furnishing_page.h"

namespace game {

class WuRoomShopNode : public FurnishingPage {
 public:
  static WuRoomShopNode* getInstance() { return instance.get(); }

  // ---- selecting
  void refresh(const Ref<StaffBean>& staff) override;
  void initBuyList() override;
  void selectWhatIsApplied();
  // Selects the part, or removes it if it is selected already.
  void startbuy(const Ref<RoomDefBean>& dressDef, bool owned);
  // Called after a request that sent the selection `sent`. Selects again what the player has `chosen` since.
  void selectAgain(const RoomParts& chosen, const RoomParts& sent);
  float getJiaXinNum() const;  // "jia xin": how many hearts a day the selection brings

  // ---- buying and applying
  void refreshbuy();
  void refreshtipqian();
  void setCloth() { applySelection({}); }
  void setCloth(const Ref<RoomDefBean>& dressDef) { placeOne(dressDef); }
  void setCloth(const List<Ref<StorageStaffRoomItem>>& chuanitems) { placeAmongTheRest(chuanitems); }

  void onEvent_button(Node* button);
  void onEvent_buttonxin(Node*);

  void onCreate() override;
  void onFrame() override;

  // ---- set by the template, as in `WuShopNode` and `WuMenuNode`
  Ptr<Node> lanbut, goroombut;
  Ptr<Node> tipnode, tipqdbut, tipqxbut;
  Ptr<Node> tipqdhuinode;        // "hui": grey; covers the button that buys
  Ptr<Label> tipqian, tipqian1;  // crystals; coins
  List<Ptr<WuRoomYuLanIcon>> buyicon;
  Ptr<WuRoomYuLanNode> buyyulannode;
  Ptr<Node> xinnode, xinsprite, jiaxinnode, xgpanel;
  Ptr<Label> xinlabel, jiaxinlabel;

  int xindelay = 0, xinnum = 0;

  static inline RoomParts beanarray;  // the selection
  static inline Ptr<WuRoomShopNode> instance;

 private:
  void roomChanged() override { refreshCards(); }
  void showHearts();
  void decorate();
  // `bought`: parts whose purchase is pending, so that the player's record doesn't have them yet.
  void applySelection(const Items& bought);
  void buySelection();
  void closeTip();
};

}  // namespace game
