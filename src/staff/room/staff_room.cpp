// The functions that other features call about a girl's room (see api/staff_room.h).
#include "api/staff_room.h"

#include "api/story.h"
#include "player/user_bean.h"
#include "staff/room/clothes/wu_shop_node.h"
#include "staff/room/clothes/wu_yi_node.h"
#include "staff/room/dates/wu_ju_qing_node.h"
#include "staff/room/facts/fact_cards.h"
#include "staff/room/facts/wu_xin_xi_node.h"
#include "staff/room/wu_layer.h"
#include "staff/room/wu_yang_node.h"

namespace game {

void StaffRoom::startwu(Node* parent, int page, const Ref<StaffBean>& girl) { WuLayer::startwu(parent, page, girl); }

void StaffRoom::clear() {
  if (WuLayer* room = WuLayer::getInstance()) room->clear();
}

Node* StaffRoom::dialogRoot() { return WuLayer::instance ? WuLayer::instance->otherroot.get() : nullptr; }

// Returns false while a story covers the room.
bool StaffRoom::handleBackKey() {
  WuLayer* room = Story::isStoryRunning() ? nullptr : WuLayer::getInstance();
  if (room) room->handleBackKey();
  return room;
}

bool StaffRoom::isOnDate() {
  const WuLayer* room = WuLayer::getInstance();
  return room && room->wujuqingnode && room->wujuqingnode->node->get<WuJuQingNode>()->isOut;
}

bool StaffRoom::hasLoaded() { return WuLayer::instance && !WuLayer::instance->loadnode->active(); }
bool StaffRoom::letsTouchThrough() { return !WuLayer::instance || WuLayer::instance->isBackdropTouched(); }

void StaffRoom::tryOnInShop(const Ref<DressDefBean>& costume) {
  if (auto* page = WuShopNode::getInstance()) page->setCloth(costume);
}

void StaffRoom::tryOnInWardrobe(const Ref<DressDefBean>& costume) {
  if (auto* page = WuYiNode::getInstance()) page->setCloth(costume);
}

Ref<Texture> StaffRoom::storyPicture(const std::string& name) { return StoryItem::getTextureFromBuffer(name); }

void StaffRoom::refreshMenu() {
  if (const WuLayer* room = WuLayer::getInstance(); room && room->wumenunode)
    room->wumenunode->refresh(room->nowppbean);
}

// ---- called by stories

static WuXinXiNode* pageOfFacts() {
  const WuLayer* room = WuLayer::getInstance();
  return room && room->wuxinxinode && room->sta == WuLayer::information ? room->wuxinxinode->node->get<WuXinXiNode>()
                                                                        : nullptr;
}

void StaffRoom::refreshlist() {
  if (WuXinXiNode* page = pageOfFacts()) page->refreshlist();
}

void StaffRoom::showInfoAgain() {
  WuXinXiNode* page = pageOfFacts();
  if (!page) return;
  page->node->setActive(true);
  WuLayer::instance->dhnode->setActive(true);
  page->refreshlist();
}

void StaffRoom::refreshweituobut() {
  const WuLayer* room = WuLayer::getInstance();
  if (room && room->wuyangnode) room->wuyangnode->node->get<WuYangNode>()->refreshweituobut();
}

// ---- called by the title bar of the room

StaffRoom::Page StaffRoom::pageOf(const Node* screen) {
  const auto* page = screen->get<WuPage>();
  return page ? page->kind() : Page::other;
}

List<Ref<StaffBean>> StaffRoom::otherGirls() {
  const WuLayer* room = WuLayer::getInstance();
  if (!room) return {};
  List<Ref<StaffBean>> others = UserBean::own()->girls.getStaffListById(room->nowppbean->getId(), true);
  others.remove(room->nowppbean);
  return others;
}

void StaffRoom::enterRoomOf(const Ref<StaffBean>& girl) {
  if (WuLayer* room = WuLayer::getInstance()) room->jinwu(girl, room->sta);
}

}  // namespace game
