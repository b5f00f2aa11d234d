// Previews ("yulan") of what is selected in the furniture shop. They don't change the room itself.
#pragma once
#include "anim/paint_node.h"
#include "engine/text/label.h"
#include "staff/room/wu_room_tu_layer.h"

namespace game {

class WuRoomShopNode;

// A small picture of the room. For the dialog that buys the selection, it also knows which parts must be bought.
class WuRoomYuLanNode : public Component {
 public:
  void refresh();  // copies the shop's selection; draws nothing

  // ---- preview of one part in full colour; the others are pale
  void yulan(const Ref<RoomDefBean>& dressDef);
  void settex();
  void deltex();

  // ---- preview of the purchase
  void settexbuy();
  void delbuytex();
  void reset(const RoomParts& beanarray);  // takes over a changed selection
  int getbuyqian(int currency) const;      // the total price of what must be bought in this currency
  bool hasSomethingToBuy() const;
  void clearall() { buydefarray = {}; }  // for scripts

  List<Ptr<Picture>> tuarray;
  RoomParts defarray;
  RoomParts buydefarray;  // null where nothing must be bought
  Ref<RoomDefBean> yulandef;

 private:
  const Ref<RoomDefBean>& previewed(size_t slot) const;
  void draw(const RoomDefBean& part);
  void erase(const RoomDefBean& part);
};

// One kind of part in the dialog that buys the selection: shows the part to buy, or the name of the kind if there is
// none. A tap removes the part from the selection.
class WuRoomYuLanIcon : public Component {
 public:
  void refresh(WuRoomShopNode* shop, int i);
  void onEvent_button(Node*);

  void onCreate() override;

  Ptr<Label> label;
  Ptr<Node> dian;  // "dot": visible if there is a part to buy
  Ptr<Node> but, havenode;
  Ptr<PaintNode> paintnode;
  int index = 0;
  Ptr<WuRoomShopNode> wuRoomShopNode;

 private:
  Ref<RoomDefBean> partToBuy() const;
};

}  // namespace game
