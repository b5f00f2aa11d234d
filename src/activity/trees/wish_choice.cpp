#include "activity/trees/wish_choice.h"

#include "activity/trees/tree_requests.h"
#include "activity/trees/wish_tree.h"
#include "defs/rules/trees.h"
#include "model/player/blocks/various.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

WishTreeSelectInterface* UIHelp::showWishTreeSelectInterface(int index) {
  auto* dialog = open<WishTreeSelectInterface>("WishTree/WishTreeSelectInterface");
  if (dialog) dialog->wzindex = index;
  return dialog;
}

void WishTreeSelectInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(525, 311);
  topTable = node->child<IconTable>("TopTable/IconTable");
  tabScrollView = node->child<ScrollView>("TopTable");
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  iconTab = PrefabLoader::getPrefab("Unit/IconItem");
  iconTable = node->child<IconTable>("IconGroup");
  iconGroup = node->child<IconGroup>("TopIcon");
  goodGrid = node->child<GridAdapter>("Scroll View/Grid");
  goodItem = node->child("Item");
}

// ---- kinds and pages

void WishTreeSelectInterface::setTypeItemID(byte kind, byte page) {
  type = kind;
  itemType = page;
  const TabList tabs = namedIcons(rowOf(WishText::groups), *iconGroup);
  iconTable->setGridItems(tabs, iconTab.get(), [this](int itemId) { onToggle_IconEvent(itemId); }, kind);
}

void WishTreeSelectInterface::onToggle_IconEvent(int itemId) {
  itemType = 0;
  start(this, init_ShopTop(itemId));
}

Routine WishTreeSelectInterface::init_ShopTop(int kind) {
  type = kind;
  co_await frames(1);
  const TabList tabs = plainTabs(rowOf(WishText::firstTabs, kind));
  topTable->clear();
  topTable->setGridItems(tabs, TopTab.get(), [this](int itemId) { onToggle_LeftEvent(itemId); }, 0);
  topTable->node->setPosition({-384, 0});
  tabScrollView->reset();
}

void WishTreeSelectInterface::init_ShopLeftItem(int page) {
  itemType = page;
  auto wishes = rowsWith(WishTreeDef::datas, [&](auto& row) { return row.TotalPage == type + 1 && row.Page == page; });
  sort(wishes);
  const auto entries = entriesHolding(wishes, &WishTreeSelectItem_Data::def);
  refill(*goodGrid, entries, goodItem, GRID_TYPE_READLOAD);
}

void WishTreeSelectInterface::sort(Rows<WishTreeBean>& list) {
  exchangeSort(list, [](auto& one, auto& other) { return one->UnlockLv < other->UnlockLv; });
}

// ---- wishing

void WishTreeSelectInterface::choose(const WishTreeBean& wish) {
  if (wzindex != -1) {
    UIHelp::showTip(textOf(WishText::losesPoints), Lan::but_yes, Lan::but_no,
                    ifConfirmed(this, [this, id = wish.id] { wishFor(wzindex, id); }));
    return;
  }
  for (int slot = 0; slot < Trees::wishSlots; ++slot)
    if (!firstRow(ownTrees().wishTree->treeItems, [slot](auto& hanging) { return hanging.itemIndex == slot; }))
      return wishFor(slot, wish.id);
}

void WishTreeSelectInterface::wishFor(int slot, int wishId) {
  NetSender::sendWishTreeItem(slot, wishId, [dialog = Ptr(this)](int) {
    if (dialog) dialog->closeDialog(nullptr);
    WishTreeInterface::refreshIfOpen();
  });
}

void WishTreeSelectItem::initItem(const Ref<GridItem_Data>& data) {
  const WishTreeBean& wish = *data.as<WishTreeSelectItem_Data>()->def;
  const Ref<RewardBean> item = wishedItem(wish.id);
  namelabel->setText(item->getItemName());
  numlabel->setText(std::to_string(wish.Water));
  reward->setReward(item, {});
  const bool locked = WishTreeInterface::getlv() < wish.UnlockLv;
  wishbut->setActive(!locked);
  locknode->setActive(locked);
  // The tree's level, not the restaurant's.
  locknode->child<Label>("Label")->setText("许愿树" + UIUntils::levelText(wish.UnlockLv));
}

void WishTreeSelectItem::onEvent_Wish() {
  WishTreeSelectInterface::getInstance()->choose(*gridData.as<WishTreeSelectItem_Data>()->def);
}

}  // namespace game
