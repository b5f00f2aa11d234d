#include "staff/room/furnishings/room_preview.h"

#include "player/user_bean.h"
#include "staff/room/furnishings/wu_room_shop_node.h"
#include "staff/room/room_widgets.h"
#include "text/lan.h"
#include "ui/core/ui_untils.h"

namespace game {

void WuRoomYuLanNode::refresh() { defarray = WuRoomShopNode::beanarray; }

void WuRoomYuLanNode::draw(const RoomDefBean& part) {
  tuarray[WuRoomTuLayer::slotOf(part)]->setTexture(WuRoomTuLayer::getTextureFromBuffer(part.texfilename));
}

void WuRoomYuLanNode::erase(const RoomDefBean& part) {
  tuarray[WuRoomTuLayer::slotOf(part)]->setTexture(nullptr);
  WuRoomTuLayer::removeTextureFromBuffer(part.texfilename);
}

// ---- preview of one part

void WuRoomYuLanNode::yulan(const Ref<RoomDefBean>& dressDef) {
  refresh();
  yulandef = dressDef;
  settex();
}

const Ref<RoomDefBean>& WuRoomYuLanNode::previewed(size_t slot) const {
  return slot == WuRoomTuLayer::slotOf(*yulandef) ? yulandef : defarray[slot];
}

void WuRoomYuLanNode::settex() {
  constexpr Colour kPale{1, 1, 1, 0.3f};  // lets the paper of the frame show through
  for (size_t slot = 0; slot < defarray.size(); ++slot) {
    draw(*previewed(slot));
    tuarray[slot]->setColour(previewed(slot) == yulandef ? Colour() : kPale);
  }
}

void WuRoomYuLanNode::deltex() {
  for (size_t slot = 0; slot < defarray.size(); ++slot) erase(*previewed(slot));
}

// ---- preview of the purchase

void WuRoomYuLanNode::settexbuy() {
  for (const auto& part : defarray) draw(*part);
}

void WuRoomYuLanNode::delbuytex() {
  for (const auto& part : defarray) erase(*part);
}

void WuRoomYuLanNode::reset(const RoomParts& beanarray) {
  for (size_t slot = 0; slot < defarray.size(); ++slot) {
    const Ref<RoomDefBean>& part = beanarray[slot];
    if (defarray[slot] != part && node->activeInScene()) {
      erase(*defarray[slot]);
      draw(*part);
    }
    defarray[slot] = part;
    const bool missing =
        part->Id != -1 && !UserBean::own()->wardrobe.haveRoomItem(WuRoomShopNode::instance->staffBean, part);
    buydefarray[slot] = missing ? part : nullptr;
  }
}

int WuRoomYuLanNode::getbuyqian(int currency) const {
  int total = 0;
  for (const auto& part : buydefarray) total += part && part->CurrencyType == currency ? part->Price : 0;
  return total;
}

bool WuRoomYuLanNode::hasSomethingToBuy() const { return buydefarray != RoomParts(); }

// ---- icon of one kind of part

void WuRoomYuLanIcon::onCreate() {
  UIUntils::setLabelEffect(label.get(), 6, 28);
  addClickHandler(this, &WuRoomYuLanIcon::onEvent_button, {but}, nullptr);
}

Ref<RoomDefBean> WuRoomYuLanIcon::partToBuy() const {
  return wuRoomShopNode->buyyulannode->buydefarray.at(size_t(index));
}

void WuRoomYuLanIcon::refresh(WuRoomShopNode* shop, int i) {
  wuRoomShopNode = shop;
  index = i;
  const Ref<RoomDefBean> part = partToBuy();
  label->setText(Lan::yulaniconname[i]);
  label->node->setActive(!part);
  paintnode = iconOn(node.get(), "Icon_Room", 600, 0.8f);
  paintnode->node->setActive(bool(part));
  dian->setActive(bool(part));
  havenode->setActive(false);
  if (part) paintnode->setFrameSpr(0, part->AnimID);
}

void WuRoomYuLanIcon::onEvent_button(Node*) {
  const Ref<RoomDefBean> part = partToBuy();
  if (!part) return;
  wuRoomShopNode->startbuy(part, false);
  refresh(wuRoomShopNode.get(), index);
  wuRoomShopNode->refreshtipqian();
}

}  // namespace game
