#include "warehouse/good_shelf.h"

#include "engine/touch/touch.h"
#include "text/lan.h"
#include "ui/blocks/prefab_loader.h"
#include "ui/blocks/top_tab_item.h"

namespace game {

static constexpr int kDishKinds = 5;
static constexpr int kPlacesSeen = 10;  // there is always something to fill
static Ptr<GoodShelfInteface> openShelf;

GoodShelfInteface* GoodShelfInteface::getInstance() { return openShelf.get(); }

GoodShelfInteface* UIHelp::showGoodShelf() {
  auto* dialog = open<GoodShelfInteface>("Shelf/GoodShelf");
  dialog->init();
  return dialog;
}

// ---- the dialog

void GoodShelfInteface::onCreate() {
  openShelf = this;
  setShowAnim(true);
  touch(node->child("close")).click.add(this, [this](Node* clicked) { closeDialog(clicked); });
  switch_Shelf = node->child<UISwitchButton>("swit_Shelf");
  switch_Store = node->child<UISwitchButton>("swit_Store");
  switch_Shelf->onSelectedChange.add(this, [this](Node*, bool) { setType(TYPE_SHELF); });
  switch_Store->onSelectedChange.add(this, [this](Node*, bool) { setType(TYPE_STORE); });
  grid = node->child<GridAdapter>("Center/Menu/Scroll View/Content");
  menuItem = node->child("Center/Menu/MenuItem");
  label_Expand = node->child<Label>("Bottom/Capacity/Count");
  capacityBar = node->child<UIProgressNormal>("Bottom/Capacity");
  tabs = node->child<IconTable>("Bottom/IconGroup");
  addTabs();
}

void GoodShelfInteface::addTabs() {
  const auto* pictures = node->child<IconGroup>("Bottom/TopIcon");
  List<Ref<IconBaseItem_Data>> items;
  for (int i = 0; i < kDishKinds; ++i) {
    auto item = make<TopIconItem_Data>();
    item->itemId = i;
    item->itemTitle = Lan::menuTypeName[i];
    item->icon = pictures->mSprite[i];
    items.add(item);
  }
  tabs->setGridItems(
      items, PrefabLoader::getPrefab("Unit/IconItem"), [this](int tab) { setSelected(tab); }, 0);
}

void GoodShelfInteface::init() { setType(TYPE_SHELF); }
void GoodShelfInteface::showStore() { setType(TYPE_STORE); }
void GoodShelfInteface::refresh() { setSelected(selected); }

void GoodShelfInteface::setType(int side) {
  type = side;
  switch_Shelf->setSelectedState(type == TYPE_SHELF);
  switch_Store->setSelectedState(type == TYPE_STORE);
  refresh();
}

void GoodShelfInteface::setSelected(int tab) {
  selected = tab;
  menuKind = tab + 1;
  showDishes();
  refreshCapacity();
}

void GoodShelfInteface::closeDialog(Node* obj) {
  openShelf = nullptr;
  DialogBehaviour::closeDialog(obj);
}

// ---- what it shows

void GoodShelfInteface::showDishes() {
  List<Ref<StorageDish>> stacks;
  if (stock.dishes)
    for (const Ref<StorageDish>& dish : stock.dishes(type, menuKind))
      if (dish->sum >= 1) stacks.add(dish);
  exchangeSort(stacks, [](const Ref<StorageDish>& a, const Ref<StorageDish>& b) { return a->id < b->id; });

  grid->clear();
  rows_ = {};
  for (int i = 0; i < std::max(stacks.size(), kPlacesSeen); ++i) {
    auto row = make<ShelfMenu_Data>();
    row->type = type;
    if (i < stacks.size()) {
      row->dishBean = stacks[i];
      row->def = MenuDef::datas[stacks[i]->id];
    }
    rows_.add(row);
  }
  grid->setListData(rows_, menuItem.get(), GRID_TYPE_READLOAD, true);
}

void GoodShelfInteface::refreshCapacity() {
  const int count = stock.count ? stock.count(type) : 0, capacity = stock.capacity ? stock.capacity(type) : 0;
  label_Expand->setText(Lan::shelfInfo[type == TYPE_SHELF ? 14 : 5] + "：" + std::to_string(count) + "/" +
                        std::to_string(capacity));
  capacityBar->setValue(capacity > 0 ? float(count) / float(capacity) : 0);
}

// ---- one stack

void Item_ShelfMenu::initWidget() {
  filled = node->child("Dish");
  empty = node->child("Empty");
  ground = filled->child<Sprite>("BG");
  badge = filled->child<Sprite>("Rare");
  icon = filled->child<Sprite>("Icon");
  label_Title = filled->child<Label>("Title/Label_Title");
  label_Count = filled->child<Label>("Count/Label_Count");
}

void Item_ShelfMenu::initItem(const Ref<GridItem_Data>& data) {
  row = data.as<ShelfMenu_Data>();
  filled->setActive(row->def != nullptr);
  empty->setActive(!row->def);
  if (!row->def) return;
  static const char* const rarities[] = {"n", "r", "sr", "ssr", "ur"};
  const std::string rarity = rarities[std::clamp(row->def->Rare, 1, 5) - 1];
  ground->setSprite("cell_" + rarity);
  badge->setSprite("rare_" + rarity);
  badge->pixelPerfect();
  static const char* const icons[] = {"icon_cake", "icon_donut", "icon_pudding", "icon_latte", "icon_party_cake"};
  icon->setSprite(icons[std::clamp(row->def->FoodType, 1, 5) - 1]);
  label_Title->setText(row->def->Name);
  writeCount();
}

void Item_ShelfMenu::writeCount() { label_Count->setText("×" + std::to_string(row->dishBean->sum)); }

void Item_ShelfMenu::uiUpdate() {
  itemDelay = itemDelay > 10 ? 0 : itemDelay + 1;
  if (itemDelay == 0 && row && row->dishBean) writeCount();
}

}  // namespace game
