#include "staff/room/furnishings/room_part_item.h"

#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "player/user_bean.h"
#include "staff/room/furnishings/wu_room_node.h"
#include "staff/room/furnishings/wu_room_shop_node.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/names/staff.h"
#include "ui/core/ui_untils.h"

namespace game {

void RoomPartItem::onCreate() {
  addClickHandler(this, &RoomPartItem::onEvent_button, {buybut, yulanbut, yongbut});
  addClickHandler(this, &RoomPartItem::onEvent_buttonTry, {node}, nullptr);
  UIUntils::setLabelEffect(statelabel.get(), 17, 26);
  styleCaption(yongbut, 12, 26);
  paintNode = iconOn(banzi.get(), "Icon_Room", 100);
}

void RoomPartItem::setShopContent(const Ref<RoomPartItem_Data>& def) {
  bean = def;
  dressDef = def->def;
  staffBean = def->staffBean;
  numlabel->setText("已拥有");
  nameValue->setText(dressDef->Name);
  qianlabel->setText(std::to_string(dressDef->Price));
  xinlabel->setText(general(dressDef->Favor) + "/天");
  showCurrency(dressDef->CurrencyType, *qianicon, *zuanicon);
  updatestate();
  paintNode->setFrameSpr(0, dressDef->AnimID);
  newnode->setActive(bean->youleflag && WuLayer::instance->getcundang(Statics::TYPE_STAFF_ROOM_ITEM, dressDef->Id));
}

void RoomPartItem::updatestate() {
  const bool owned = UserBean::own()->wardrobe.haveRoomItem(WuRoomShopNode::instance->staffBean, dressDef);
  bean->youleflag = owned;
  buybut->setActive(false);
  yongbut->setActive(false);
  node->get<MyDragDropItem2>()->setEnabled(false);
  numlabel->node->setActive(owned);
  qiannode->setActive(!owned);
  stanode->setActive(WuRoomShopNode::beanarray[WuRoomTuLayer::slotOf(*dressDef)]->Id == dressDef->Id);
  statelabel->setText(textOf(owned ? RoomText::inUse : RoomText::inPreview));
  buyicon->pixelPerfect();
}

void RoomPartItem::onEvent_button(Node* button) {
  Log::write(Log::normal, button->name);
  WuRoomShopNode& shop = *WuRoomShopNode::instance;
  if (button == buybut.get()) shop.startbuy(dressDef, bean->youleflag);
  if (button == yongbut.get()) shop.setCloth(dressDef);
  if (button != yulanbut.get()) return;
  // The shop's own preview is hidden together with the shop, so this page has another.
  if (WuLayer::instance->sta == WuLayer::furnishings) return WuRoomNode::instance->startyulan(node.get(), dressDef);
  shop.startyulan(node.get(), dressDef);
}

// The page of the girl's own things has no button that saves: a tap there puts the part into her room at once, and
// another one takes it out again.
void RoomPartItem::onEvent_buttonTry(Node*) {
  WuRoomShopNode::instance->startbuy(dressDef, bean->youleflag);
  if (WuLayer::instance->sta == WuLayer::furnishings) WuRoomShopNode::instance->setCloth();
  if (bean->youleflag) WuLayer::instance->setchundang(Statics::TYPE_STAFF_ROOM_ITEM, dressDef->Id);
  newnode->setActive(false);
}

}  // namespace game
