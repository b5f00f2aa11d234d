#include "staff/room/furnishings/wu_room_node.h"

#include "model/beans/belongings/storage_furniture.h"
#include "player/user_bean.h"
#include "staff/room/furnishings/room_part_item.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"

namespace game {

void WuRoomNode::onCreate() {
  instance = this;
  WuLayer::instance->addTopTitle(this, "房间", [](int) { WuLayer::instance->setSta(WuLayer::menu); });
  styleCaption(typecheck0->node, 3);
  styleCaption(goshopbut, 4, 30);
  styleCaption(huishoubut, 12);
  addClickHandler(this, &WuRoomNode::onEvent_button, {goshopbut});
  prepare();
}

void WuRoomNode::refresh(const Ref<StaffBean>& staff) {
  staffBean = staff;
  captionHideButton(cangrenbut, *WuLayer::instance->npcfacelayer->node);
  roomyulannode->refresh();
  initBuyList();
}

void WuRoomNode::initBuyList() {
  GridAdapter::Entries cards;
  for (const auto& copies : UserBean::own()->wardrobe.roomitem) {
    if (copies->getAvailableSum(staffBean->getId()) <= 0) continue;
    const auto card = make<RoomPartItem_Data>();
    card->def = C_RoomDef::datas[copies->getId()];
    cards.add(card);
  }
  refill(*shopGrid, cards, crossItem, GRID_TYPE_READLOAD);
}

void WuRoomNode::startbuy(const Ref<RoomDefBean>&) { WuLayer::instance->showToast("添加成功"); }

void WuRoomNode::onEvent_button(Node* button) {
  if (button == goshopbut.get())
    WuLayer::instance->setSta(WuLayer::furnitureShop);
  else
    onSharedButton(button);
}

}  // namespace game
