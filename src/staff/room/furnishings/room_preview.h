// The furniture shop's selection, seen apart from the room ("yulan": preview).
#pragma once
#include "anim/paint_node.h"
#include "engine/text/label.h"
#include "staff/room/wu_room_tu_layer.h"

namespace game {

class WuRoomShopNode;

// A small picture of the room. Before a purchase it also knows what must be bought.
class WuRoomYuLanNode : public Component {
 public:
  void refresh();  // copies the selection, and draws nothing

  // ---- one part in full colour among the dimmed others
  void yulan(const Ref<RoomDefBean>& dressDef);
  void settex();
  void deltex();

  // ---- the purchase
  void settexbuy();
  void delbuytex();
  void reset(const RoomParts& beanarray);  // follows a changed selection
  int getbuyqian(int currency) const;      // the price in one currency
  bool hasSomethingToBuy() const;
  void clearall() { buydefarray = {}; }

  List<Ptr<Picture>> tuarray;
  RoomParts defarray;
  RoomParts buydefarray;  // none where nothing is to be bought
  Ref<RoomDefBean> yulandef;

 private:
  const Ref<RoomDefBean>& previewed(size_t slot) const;
  void draw(const RoomDefBean& part);
  void erase(const RoomDefBean& part);
};

// One kind of part in the purchase: what is to be bought, or the kind's name. A tap takes the part out.
class WuRoomYuLanIcon : public Component {
 public:
  void refresh(WuRoomShopNode* shop, int i);
  void onEvent_button(Node*);

  void onCreate() override;

  Ptr<Label> label;
  Ptr<Node> dian;  // "dot": shown with a part
  Ptr<Node> but, havenode;
  Ptr<PaintNode> paintnode;
  int index = 0;
  Ptr<WuRoomShopNode> wuRoomShopNode;

 private:
  Ref<RoomDefBean> partToBuy() const;
};

}  // namespace game
