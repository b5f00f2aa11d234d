#include "staff/room/furnishings/wu_room_shop_node.h"

#include "api/feedback.h"
#include "engine/touch/collider.h"
#include "engine/values/numbers.h"
#include "player/user_bean.h"
#include "staff/room/furnishings/room_part_item.h"
#include "staff/room/room_hearts.h"
#include "staff/room/room_requests.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "ui/blocks/lists/entries.h"

namespace game {

// ---- the page

void WuRoomShopNode::onCreate() {
  instance = this;
  WuLayer::instance->addTopTitle(this, "家具店", [](int) {
    WuLayer::instance->wuroomtunode->backTex();
    WuLayer::instance->setSta(WuLayer::menu);
  });
  styleCaption(goroombut, 30, 30);
  addClickHandler(this, &WuRoomShopNode::onEvent_button, {tipqdbut, goroombut, lanbut});
  addClickHandler(this, &WuRoomShopNode::onEvent_button, {tipqxbut}, SoundEventer::add_But_ClickClose);
  addClickHandler(this, &WuRoomShopNode::onEvent_buttonxin, {xinnode});
  prepare();
  pinTo(AdaptiveType::TYPE_TL, {xinnode, jiaxinnode});
  if (AdaptiveScreen::isFixWidth()) WuLayer::instance->growOnCarpet(xgpanel.get());
}

void WuRoomShopNode::refresh(const Ref<StaffBean>& staff) {
  staffBean = staff;
  // Show what is saved. Until now the picture may contain a part that was only tried on the page of bought furniture,
  // or another girl's room, because the door is still closed.
  WuLayer::instance->wuroomtunode->refresh(staffBean);
  captionHideButton(cangrenbut, *WuLayer::instance->npcfacelayer->node);
  selectWhatIsApplied();
  initBuyList();
  roomyulannode->refresh();
  for (int i = 0; i < buyicon.size(); ++i) buyicon[i]->refresh(this, i);
  showHearts();
}

void WuRoomShopNode::onEvent_button(Node* button) {
  if (button == tipqxbut.get()) return closeTip();
  if (button == tipqdbut.get()) return buySelection();
  if (button == lanbut.get()) return decorate();
  if (button == goroombut.get()) return WuLayer::instance->setSta(WuLayer::furnishings);
  onSharedButton(button);
}

// ---- selecting

void WuRoomShopNode::initBuyList() {
  Rows<RoomDefBean> parts = rowsWith(C_RoomDef::datas, [](const RoomDefBean& part) { return part.visible; });
  exchangeSort(parts, [](const auto& a, const auto& b) { return a->Order < b->Order; });
  const auto cards = entriesFor<RoomPartItem_Data>(parts, [&](auto& card, const auto& part) {
    card.def = part;
    card.staffBean = staffBean;
    card.youleflag = UserBean::own()->wardrobe.haveRoomItem(staffBean, part);
  });
  refill(*shopGrid, cards, crossItem, GRID_TYPE_READLOAD);
}

void WuRoomShopNode::selectWhatIsApplied() {
  beanarray = WuRoomTuLayer::beanarray;
  buyyulannode->reset(beanarray);
}

void WuRoomShopNode::startbuy(const Ref<RoomDefBean>& dressDef, bool) {
  const size_t slot = WuRoomTuLayer::slotOf(*dressDef);
  beanarray[slot] = beanarray[slot]->Id == dressDef->Id ? WuRoomTuLayer::defaultroomitem[slot] : dressDef;
  buyyulannode->reset(beanarray);
  WuLayer::instance->wuroomtunode->changeTexYuLan(beanarray[slot]);
  for (FurnishingPage* page : WuLayer::instance->otherroot->all<FurnishingPage>()) page->refreshCards();
}

void WuRoomShopNode::selectAgain(const RoomParts& chosen, const RoomParts& sent) {
  for (size_t slot = 0; slot < chosen.size(); ++slot)
    if (chosen[slot] != sent[slot] && chosen[slot] != beanarray[slot]) startbuy(chosen[slot], false);
}

// ---- buying and applying

void WuRoomShopNode::decorate() {
  if (!buyyulannode->hasSomethingToBuy()) return setCloth();
  tipnode->setActive(true);
  refreshbuy();
  WuLayer::instance->addtan(tipnode.get(), true);
}

void WuRoomShopNode::refreshbuy() {
  buyyulannode->refresh();
  buyyulannode->settexbuy();
  for (int i = 0; i < buyicon.size(); ++i) buyicon[i]->refresh(this, i);
  refreshtipqian();
}

void WuRoomShopNode::refreshtipqian() {
  const bool live = buyyulannode->hasSomethingToBuy();
  tipqian->setText(std::to_string(buyyulannode->getbuyqian(Statics::TYPE_CRYSTALS)));
  tipqian1->setText(std::to_string(buyyulannode->getbuyqian(Statics::TYPE_COINS)));
  tipqdhuinode->setActive(!live);
  tipqdbut->get<Collider>()->setEnabled(live);
  styleCaption(tipqdbut, live ? 12 : 22, 29);
}

void WuRoomShopNode::closeTip() {
  buyyulannode->delbuytex();
  WuLayer::instance->addtan(tipnode.get(), false);
}

void WuRoomShopNode::buySelection() {
  List<Ref<PomItem>> items;
  Items bought;
  for (const auto& part : buyyulannode->buydefarray) {
    if (!part) continue;
    const auto item = make<StorageStaffRoomItem>(part->Id, part->Type, -1);
    item->sum = 1;
    item->ownerStaffId = staffBean->getId();
    items.add(item);
    bought.add(item);
  }
  if (items.empty()) return;
  tipqdbut->get<Collider>()->setEnabled(false);
  NetSender::sendBuyRoomItems(items, staffBean->getUid(), [items, girl = staffBean](int code) {
    // Looked up only now: the player may have left the room and entered its shop again.
    WuRoomShopNode* page = getInstance();
    if (!page || !WuLayer::instance) return;
    page->tipqdbut->get<Collider>()->setEnabled(true);
    if (code != Callback::SUCCESS || page->staffBean != girl) return;
    WuRoomYuLanNode& selection = *page->buyyulannode;
    selection.reset(beanarray);  // the player may have selected more while the purchase was pending
    if (!selection.hasSomethingToBuy())
      page->closeTip();
    else if (page->tipnode->active())
      page->refreshbuy();
    for (const auto& item : items) WuLayer::instance->setchundang(Statics::TYPE_STAFF_ROOM_ITEM, item->id);
  });
  applySelection(bought);
}

void WuRoomShopNode::applySelection(const Items& bought) {
  Items items = bought.copy();
  for (const auto& part : beanarray)
    if (const auto item = UserBean::own()->wardrobe.getRoomItem(part->Id, staffBean->getId())) items.add(item);
  place(items, [] {
    WuLayer& room = *WuLayer::instance;
    room.wuroomtunode->resetTex();
    UIHelp::showToast("装修完成");
    if (room.nowdhkind == WuLayer::idle) room.setrandomdh(WuLayer::furnished);
  });
}

// ---- hearts

float WuRoomShopNode::getJiaXinNum() const {
  float aDay = 0;
  for (const auto& part : beanarray) aDay += part->Favor;
  return aDay;
}

void WuRoomShopNode::showHearts() {
  jiaxinlabel->setText(general(getJiaXinNum()) + "/天");
  showWaitingHearts(staffBean, *xinsprite, *xinlabel);
}

void WuRoomShopNode::onFrame() {
  showHearts();
  beatHeart(*xinnode, xindelay);
}

void WuRoomShopNode::onEvent_buttonxin(Node*) {
  const int waiting = collectHearts(staffBean, this, [this] {
    sendHeartFlying(*xinnode, xgpanel, staffBean, xinnum, [] {
      if (WuLayer::instance->nowdhkind == WuLayer::idle) WuLayer::instance->setrandomdh(WuLayer::pleased);
    });
  });
  if (waiting > 0) xinnum = waiting;
}

}  // namespace game
