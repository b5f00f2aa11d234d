#include "market/goods_pickers.h"

#include "device/sound_eventer.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- the goods of a tab. Those that the player doesn't have get an empty stack.

using GoodsEntries = List<Ref<GoodListItem_Data>>;

static GoodsEntries dishEntries(int foodType, bool inMenuOrder) {
  auto dishes = MenuDef::getMenuTypeList(foodType).copy();
  if (inMenuOrder) exchangeSort(dishes, [](auto& one, auto& other) { return one->Sequence < other->Sequence; });
  GoodsEntries entries;
  for (const auto& dish : dishes) {
    const auto entry = make<GoodListItem_Data>();
    const auto stack = UserBean::own()->kitchen.getStorageDishItem(dish->Id);
    entry->menuDef = dish;
    entry->dishBean = stack ? stack : make<StorageDish>(dish->Id, 0, 0);
    entries.add(entry);
  }
  return entries;
}

static GoodsEntries ingredientEntries() {
  GoodsEntries entries;
  for (const auto& ingredient : M_MainIngreDef::datas) {
    const auto entry = make<GoodListItem_Data>();
    const auto stack = UserBean::own()->kitchen.getStorageMaterialItem(ingredient->Id);
    entry->materialDef = ingredient;
    entry->materialBean = stack ? stack : make<StorageMaterial>(Statics::TYPE_DISH_MATERIAL, ingredient->Id, 0);
    entries.add(entry);
  }
  return entries;
}

static GoodsEntries buildingEntries() {
  GoodsEntries entries;
  for (const auto& article : P_Article::datas_build) {
    const auto entry = make<GoodListItem_Data>();
    const auto stack = UserBean::own()->getItem(article->Type, article->ID);
    entry->itemDef = article;
    entry->itemBean = stack ? stack : make<StorageItem>(article->Type, article->ID, 0);
    entries.add(entry);
  }
  return entries;
}

// ---- what both pickers share

void GoodsPicker::onCreate() {
  setShowAnim(true);
  addCloseButton(574, 339);
}

void GoodsPicker::buildTabs(callbackInt chosen) {
  constexpr int width = 150;
  topTable->clear();
  const TabList tabs = plainTabs(Lan::goodListName, {.width = width});
  topTable->setGridItems(tabs, TopTabItem::getTopTabPrefab(topTable.get()), std::move(chosen), 0);
}

static GoodsEntries entriesOfTab(int tab, bool withAll) {
  constexpr int ingredientsTab = 5;
  if (tab < ingredientsTab) return dishEntries(tab + 1, withAll);
  return tab == ingredientsTab ? ingredientEntries() : buildingEntries();
}

void GoodsPicker::fill(int tab, Offer offer) {
  const bool withAll = offer == Offer::everything;
  grid->clear();
  GridAdapter::Entries entries;
  for (const auto& entry : entriesOfTab(tab, withAll)) {
    entry->placeId = placeId;
    if (withAll || Market::stackOf(entry->materialBean, entry->dishBean, entry->itemBean)->sum > 0) entries.add(entry);
  }
  grid->setListData(entries, item.get(), GRID_TYPE_NONE, true);
}

void GoodsPicker::openRequestedTab() {
  const int tab = std::exchange(proIndex, -1);
  topTable->setShowItemIndex(tab);
}

void GoodsPicker::placeIsFilled(int place) {
  if (placeId == place)
    closeDialog(nullptr);
  else
    grid->refreshItemsData();
}

// ---- the picker for the stall

GoodListInteface* UIHelp::showGoodList(int placeId) {
  auto* picker = open<GoodListInteface>("market/GoodList");
  if (picker) picker->setPlaceId(placeId);
  return picker;
}

void Market::showGoodList(int placeId, int tab) {
  if (auto* picker = UIHelp::showGoodList(placeId)) picker->setShowTabIndex(tab);
}

void Market::placeIsFilled(int placeId) {
  if (GoodListInteface* picker = GoodListInteface::getInstance()) picker->placeIsFilled(placeId);
}

void GoodListInteface::onCreate() {
  GoodsPicker::onCreate();
  instance = this;
}

void GoodListInteface::initTopTab() {
  buildTabs([this](int tab) { onToggle_TopEvent(tab); });
  if (lasttab != -1)
    topTable->setShowItemIndex(lasttab);
  else if (proIndex != -1)
    openRequestedTab();
}

void GoodListInteface::onToggle_TopEvent(int tab) {
  shownTab_ = tab;
  initList(tab);
}

// ---- the picker for a buy order

WantGoodListInterface* UIHelp::showWantGoodList(int placeId) {
  auto* picker = open<WantGoodListInterface>("market/WantGoodList");
  if (picker) picker->setPlaceId(placeId);
  return picker;
}

void WantGoodListInterface::onCreate() {
  GoodsPicker::onCreate();
  instance = this;
  setHideType(true);
}

void WantGoodListInterface::onStart() {
  buildTabs([this](int tab) { onToggle_TopEvent(tab); });
}

// Fills the list anew: the screen was only hidden, and stocks and prices can have changed since.
void WantGoodListInterface::setPlaceId(int place) {
  placeId = place;
  if (!topTable->GetChildList().empty()) initList(topTable->nowindex);
}

void WantGoodListInterface::onToggle_TopEvent(int tab) {
  if (proIndex == -1)
    initList(tab);
  else
    openRequestedTab();
}

// ---- rows

void GoodsRow::onCreate() { SoundEventer::add_But_ClickSound(node.get()); }

void GoodsRow::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<GoodListItem_Data>();
  placeId = entry->placeId;
  if (entry->menuDef && entry->dishBean)
    setMenuBean(entry->menuDef, entry->dishBean);
  else if (entry->materialDef && entry->materialBean)
    setMaterialBean(entry->materialDef, entry->materialBean);
  else if (entry->itemDef && entry->itemBean)
    setItemBean(entry->itemDef, entry->itemBean);
}

void GoodsRow::setMenuBean(const Ref<MenuDefBean>& def, const Ref<StorageDish>& dish) {
  menuDef = def;
  dishBean = dish;
  show(def->Name);
}

void GoodsRow::setMaterialBean(const Ref<ItemDefBean>& def, const Ref<StorageMaterial>& ingredient) {
  materialDef = def;
  materialBean = ingredient;
  show(def->Name);
}

void GoodsRow::setItemBean(const Ref<P_ArticleBean>& def, const Ref<StorageItem>& article) {
  itemDef = def;
  itemBean = article;
  show(def->Name);
  Market::showFrame(node->child("Food"), RewardBean::getItemQuality(article->type, article->id));
}

const PomItem* GoodsRow::stack() const { return Market::stackOf(materialBean, dishBean, itemBean); }

int GoodsRow::kind() const {
  if (materialBean) return Statics::TYPE_DISH_MATERIAL;
  return dishBean ? Statics::TYPE_STORAGE_DISH : itemBean->type;
}

void GoodsRow::show(const std::string& name) {
  node->child<Label>("Title/Label_Title")->setText(name);
  Market::showIcon(node->child("Food"), kind(), stack()->id, Market::kIconInPicker);
  uiUpdate();
}

void GoodListItem::uiUpdate() {
  if (stack()) label_Remain->setText(Lan::remain + "：" + std::to_string(stack()->sum));
}

void GoodListItem::onEvent_but_ClickItem(Node*) {
  if (!stack() || !GoodListInteface::getInstance()) return;
  UIHelp::showMarketSelectDialog(kind(), materialBean, dishBean, itemBean, placeId, [place = placeId](int code) {
    if (code == Callback::SUCCESS) Market::placeIsFilled(place);
  });
}

void WantGoodListItem::initItem(const Ref<GridItem_Data>& data) {
  GoodsRow::initItem(data);
  if (stack()) chajialabel->setText(Market::trendText(kind(), stack()->id));
}

void WantGoodListItem::uiUpdate() {
  if (stack()) label_Remain->setText(textOf(LabelText::owned) + std::to_string(stack()->sum));
}

void WantGoodListItem::onEvent_but_ClickItem(Node*) {
  const WantGoodListInterface* picker = WantGoodListInterface::getInstance();
  if (!stack() || !picker) return;
  const auto answered = [place = picker->placeId](int code) {
    WantGoodListInterface* open = WantGoodListInterface::getInstance();
    if (code == Callback::SUCCESS && open) open->placeIsFilled(place);
  };
  UIHelp::showWantSelectDialog(kind(), materialBean, dishBean, itemBean, picker->placeId, answered);
}

}  // namespace game
