#include "staff/room/furnishings/furnishing_page.h"

#include "engine/touch/collider.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "staff/room/furnishings/room_part_item.h"
#include "staff/room/furnishings/wu_room_shop_node.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"

namespace game {

// ---- the page

// The list is a strip along the lower edge. At the side it would hide the wardrobe and the bed that it sells.
void FurnishingPage::prepare() {
  styleCaption(cangrenbut, 38, 30);
  whenSwitchedOn(this, typecheck0, [this] { setlisttype(0); });
  addClickHandler(this, &FurnishingPage::onSharedButton, {cangrenbut, huishoubut});
  addClickHandler(this, &FurnishingPage::onSharedButton, {yulanxbut}, SoundEventer::add_But_ClickClose);
  addClickHandler(this, &FurnishingPage::onSharedButton, {yulanbgbut}, nullptr);
  pinTo(AdaptiveType::TYPE_BL, {leftnode});
  pinTo(AdaptiveType::TYPE_BR, {rightnode});
  widenStrip();
}

// On a wide screen the strip extends further to the left, up to the girl's speech bubble. Its right end stays.
void FurnishingPage::widenStrip() {
  constexpr int besideBubble = 60;
  const int more = AdaptiveUI::pixel_OffsetX - besideBubble;
  if (more <= 0) return;
  auto* ground = rightnode->child<Sprite>("Ground");
  ground->setWidth(ground->width() + more);
  ground->node->get<Collider>()->size.x += float(more);
  auto* window = shopGrid->getScrollPanel()->get<Panel>();
  const Vec2 seen = window->viewSize();
  window->setBaseRegion({0, 0, seen.x + float(more), seen.y});

  const auto shift = [half = float(more) / 2](Node* part, int way) {
    part->setPosition(part->position() + Vec3{half * float(way), 0});
  };
  shift(rightnode.get(), -1);
  shift(typecheck0->node.get(), -1);
  if (const Ptr<Node> decorate = rightnode->find("Decorate")) shift(decorate.get(), 1);
}

void FurnishingPage::onSharedButton(Node* button) {
  if (button == cangrenbut.get()) return toggleGirl(cangrenbut, *WuLayer::instance->npcfacelayer->node);
  if (button == huishoubut.get()) return clearCloth();
  yulannode->setActive(false);
  roomyulannode->deltex();
}

void FurnishingPage::startyulan(Node*, const Ref<RoomDefBean>& dressDef) {
  roomyulannode->yulan(dressDef);
  yulannode->setActive(true);
}

void FurnishingPage::refreshCards() {
  for (RoomPartItem* card : shopGrid->node->all<RoomPartItem>(true)) card->updatestate();
}

// ---- placing

void FurnishingPage::clearCloth() {
  place({}, [] { WuLayer::instance->wuroomtunode->resetTex(); });
}

void FurnishingPage::placeOne(const Ref<RoomDefBean>& part) {
  if (WuRoomTuLayer::beanarray[WuRoomTuLayer::slotOf(*part)]->Id == part->Id) return;
  if (const auto item = UserBean::own()->wardrobe.getRoomItem(part->Id, staffBean->getId())) placeAmongTheRest({item});
}

void FurnishingPage::placeAmongTheRest(const Items& items) {
  const auto groupOf = [](const StorageStaffRoomItem& item) { return C_RoomDef::datas[item.id]->Group; };
  Items all = items.copy();
  for (const auto& item : UserBean::own()->wardrobe.getStorageStaffRoomItemList()) {
    if (item->staffUid != staffBean->getUid() || item->ownerStaffId != staffBean->getId()) continue;
    const bool isReplaced = anyWith(items, [&](const auto& other) { return groupOf(other) == groupOf(*item); });
    if (!isReplaced) all.add(item);
  }
  place(all, [items] {
    for (const auto& item : items) WuLayer::instance->wuroomtunode->changeTex(C_RoomDef::datas[item->id]);
  });
}

void FurnishingPage::place(const Items& items, std::function<void()> show) {
  static int lastPlacing = 0;
  const int placing = ++lastPlacing;
  const bool isShop = dynamic_cast<WuRoomShopNode*>(this);
  const RoomParts sent = isShop ? WuRoomShopNode::beanarray : WuRoomTuLayer::beanarray;
  NetSender::sendChangeRoomItem(items, staffBean, [=, page = Ptr(this), girl = staffBean](int code) {
    // False if the player has left this girl's room, or if a newer request is pending. The reply to that one will show
    // what is selected now.
    const bool isShown = page && WuLayer::instance && WuLayer::instance->nowppbean == girl && placing == lastPlacing;
    if (code != Callback::SUCCESS) {
      // After a failure the shop keeps the selection, so that the player can try again. The page of bought furniture
      // marks selected parts as placed, so it has to show what is saved.
      if (isShown && WuLayer::instance->sta == WuLayer::furnishings) page->showWhatIsSaved();
      return;
    }
    if (!isShown) return;
    const RoomParts chosen = WuRoomShopNode::beanarray;
    show();
    page->showWhatIsSaved();
    if (WuRoomShopNode* shop = WuRoomShopNode::getInstance()) shop->selectAgain(chosen, sent);
    page->roomChanged();
  });
}

// The room's picture may differ from what is saved: all parts were removed, or the player went on trying things while
// the request was pending.
void FurnishingPage::showWhatIsSaved() {
  WuLayer::instance->wuroomtunode->refresh(staffBean);
  if (WuRoomShopNode* shop = WuRoomShopNode::getInstance()) shop->selectWhatIsApplied();
  for (FurnishingPage* other : WuLayer::instance->otherroot->all<FurnishingPage>()) other->refreshCards();
}

}  // namespace game
