// The card of a piece of furniture, "uis/partcard". Whichever page lists it, a tap changes the selection in the shop.
#pragma once
#include "anim/paint_node.h"
#include "defs/rows/costumes.h"
#include "engine/text/label.h"
#include "ui/blocks/cells/drag_cards.h"

namespace game {

struct RoomPartItem_Data : GridItem_Data {
  Ref<RoomDefBean> def;
  bool youleflag = false;  // "youle": whether it was bought for the girl
  Ref<StaffBean> staffBean;
};

class RoomPartItem : public RoomPartCard {
 public:
  void initItem(const Ref<GridItem_Data>& data) override { setShopContent(data.as<RoomPartItem_Data>()); }
  void setShopContent(const Ref<RoomPartItem_Data>& def);
  void updatestate();
  Ref<RoomDefBean> part() const override { return dressDef; }

  void onEvent_button(Node* button);
  void onEvent_buttonTry(Node*);

  void onCreate() override;

  // ---- set by the template, as in `CrossDockItem1`
  Ptr<Label> nameValue, qianlabel, statelabel;
  Ptr<Label> xinlabel, numlabel;  // hearts a day; "owned"
  Ptr<Node> banzi, qiannode, zuanicon, qianicon, newnode, stanode;
  Ptr<Node> buybut, yongbut;  // "yong": use
  Ptr<Sprite> buyicon;

  Ptr<PaintNode> paintNode;
  Ref<RoomPartItem_Data> bean;
  Ref<RoomDefBean> dressDef;
  Ref<StaffBean> staffBean;
};

}  // namespace game
