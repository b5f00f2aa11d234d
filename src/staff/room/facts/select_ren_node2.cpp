/*
 * Shows the album as two lists behind tabs: girls first, story pictures second. The girls are
 * filled in at the start and the pictures on the first visit to their tab, and flags keep either
 * from being filled twice. Later openings only redraw the existing cards through `refreshlist`. A
 * tap on an owned girl's card leads into her room.
 */
#include "staff/room/facts/select_ren_node2.h"

#include "defs/rows/staff.h"
#include "player/user_bean.h"
#include "staff/room/facts/fact_cards.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/lan.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- the album

void SelectRenNode2::onCreate() {
  adaptToScreen();
  WuLayer::instance->addTopTitle(this, "店员收藏", [this](int) { goBack(); });
}

void SelectRenNode2::onStart() {
  addTabs();
  if (!initover) refresh();
  initover = true;
}

void SelectRenNode2::adaptToScreen() {
  const float down = AdaptiveScreen::isFixWidth() ? 20 : 30;
  for (const auto& window : {windowOf(grid), windowOf(grid1)}) {
    pinTo(AdaptiveType::TYPE_PANELCLIP, {window});
    // The shift is relative to where the window stands after `pinTo`, so the order of these two
    // calls matters.
    window->setPosition(window->position() - Vec3(0, down));
  }
  pinTo(AdaptiveType::TYPE_TOP, {topTable->node, bg2});
  pinTo(AdaptiveType::TYPE_IMG_WIDTH, {shelf});
  pinTo(AdaptiveType::TYPE_IMG_HEIGHT, {shelf});
}

void SelectRenNode2::addTabs() {
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  topTable->clear();
  const TabList tabs = plainTabs(Lan::cgTab, {.offsetX = -7, .scale = 0.9f});
  topTable->setGridItems(tabs, TopTab.get(), [this](int itemId) { onToggle_TopEvent(itemId); }, 0);
}

void SelectRenNode2::open(int whereBack) {
  backtowhere = whereBack;
  // Cards from an earlier visit are redrawn before the album becomes visible.
  refreshlist();
  node->setActive(true);
  topTable->setShowItemIndex(0);
}

void SelectRenNode2::onToggle_TopEvent(int itemId) {
  windowOf(grid)->setActive(itemId == 0);
  windowOf(grid1)->setActive(itemId != 0);
  if (itemId == 0) return;
  // Only the first visit fills the list, but each one scrolls it back to the start.
  grid1init();
  grid1->toStart();
}

void SelectRenNode2::refreshlist() {
  grid->refreshItemsData();
  grid1->refreshItemsData();
}

void SelectRenNode2::gridinit() {
  if (gridinitflag) return;
  gridinitflag = true;
  // A copy is sorted, so the shared table keeps its own order.
  const Rows<StaffDefBean> rows = StaffDef::datas.copy();
  starOrderDesc(rows);
  GridAdapter::Entries cards;
  for (int i = 0; i < rows.size(); ++i) {
    if (!SelectRenNode::hasACard(*rows[i])) continue;
    const StaffList namesakes = UserBean::own()->girls.getStaffListById(rows[i]->Id, true);
    const auto card = make<TouCard2_Data>();
    if (namesakes.empty()) {
      card->defBean = rows[i];
      // The sign marks whether the player has the girl: row 4 gives 4 if she is owned and -5 if
      // not. The extra 1 keeps row 0 apart, as it gives 0 or -1. Rows skipped above still count,
      // so the numbers can have gaps.
      card->suchemeID = -1 - i;
    } else {
      card->bean = namesakes[0];
      card->suchemeID = i;
    }
    cards.add(card);
  }
  refill(*grid, cards, itemObject, GRID_TYPE_READLOAD);
}

void SelectRenNode2::grid1init() {
  if (grid1initflag) return;
  grid1initflag = true;
  const Rows<Staff_CGBean> pictures = Staff_CGDef::datas.copy();
  starOrderDesc2(pictures);
  refill(*grid1, CGCard::entriesOf(pictures, 0, 1), itemObject1, GRID_TYPE_READLOAD);
}

void SelectRenNode2::starOrderDesc(Rows<StaffDefBean> list) { SelectRenNode::starOrderDesc(list); }

void SelectRenNode2::starOrderDesc2(Rows<Staff_CGBean> list) {
  // A picture has no rarity of its own here, so it is looked up through the girl's row.
  const auto rarity = [](const Ref<Staff_CGBean>& picture) { return StaffDef::datas[picture->StaffID]->Rare; };
  exchangeSort(list, [&](const auto& a, const auto& b) { return rarity(a) > rarity(b); });
}

// ---- a card

void TouCard2::onCreate() {
  addClickHandler(this, &TouCard2::onEvent_button, {node});
  UIUntils::setLabelEffect(namelabel.get(), 12, 36);
}

void TouCard2::onEvent_button(Node*) {
  // A negative index means a girl the player doesn't have, so there is no room to enter.
  if (index < 0) return;
  WuLayer& room = *WuLayer::instance;
  // The chooser's list is sorted differently from the album's.
  room.selectrennode->nowindex = room.selectrennode->getindex(bean);
  room.jinwu(bean, WuLayer::information);
}

}  // namespace game
