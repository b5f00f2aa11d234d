// The furniture shop of her room. The player selects one part of each kind, sees it in the room, and then applies the
// selection, buying what she hasn't got.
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
  void startbuy(const Ref<RoomDefBean>& dressDef, bool owned);  // the selected one goes again
  float getJiaXinNum() const;                                   // "jia xin": the hearts that it would add a day

  // ---- buying and applying
  void refreshbuy();
  void refreshtipqian();
  void setCloth() { applySelection({}); }
  void setCloth(const Ref<RoomDefBean>& dressDef) { placeOne(dressDef); }
  void setCloth(const List<Ref<StorageStaffRoomItem>>& chuanitems) { placeAmongTheRest(chuanitems, false); }

  void onEvent_button(Node* button);
  void onEvent_buttonxin(Node*);

  void onCreate() override;
  void onFrame() override;

  // ---- named by the template, as in her clothes shop and her menu
  Ptr<Node> lanbut, goroombut;
  Ptr<Node> tipnode, tipqdbut, tipqxbut;
  Ptr<Node> tipqdhuinode;        // "hui": grey, over the button that buys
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
  void applySelection(const Items& bought);  // with what is being bought, and not in his record yet
  void buySelection();
  void closeTip();
};

}  // namespace game
