#include "community/visits/gift_picker.h"

#include "api/visits.h"
#include "common/logger.h"
#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "model/rules/visit_rules.h"
#include "player/user_bean.h"
#include "restaurant/grid/cell_data.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

GiveGiftPickDialog* UIHelp::showGiveGiftPickDialog() { return open<GiveGiftPickDialog>("Visit/GiveGiftPickDialog"); }

void GiveGiftPickDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(400, 305);
}

void GiveGiftPickDialog::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  instance = nullptr;
}

// ---- tabs

void GiveGiftPickDialog::setTypeItemID(byte type, byte itemID) {
  this->type = type;
  itemType = itemID;
  initShop();
}

void GiveGiftPickDialog::initShop() {
  iconTable->clear();
  const TabList tabs = namedIcons(rowOf(GiftText::groups), *iconGroup);
  iconTable->setGridItems(
      tabs, PrefabLoader::getPrefab("Unit/IconItem"), [this](int tab) { onToggle_IconEvent(tab); }, 0);
}

void GiveGiftPickDialog::onToggle_IconEvent(int itemId) {
  itemType = 0;
  if (itemId >= 0 && itemId < std::ssize(VisitRules::giftTypes())) start(this, init_ShopTop(byte(itemId)));
}

Routine GiveGiftPickDialog::init_ShopTop(byte type) {
  constexpr int tabWidth = 122;
  this->type = type;
  co_await frameDrawn();
  topTable->clear();
  const TabList tabs = plainTabs(rowOf(GiftText::firstTabs, this->type), {.width = tabWidth});
  topTable->setGridItems(
      tabs, TopTabItem::getTopTabPrefab(topTable.get()), [this](int tab) { onToggle_LeftEvent(tab); }, 0);
  topTable->node->setPosition({-384, 0});
  topTable->resetScrollView();
}

// ---- goods

static GridAdapter::Entries giftsOfType(int type) {
  GridAdapter::Entries entries;
  const auto offer = [&](const Ref<DressDefBean>& costume, const Ref<FurnitureDefBean>& furniture) {
    if (!VisitRules::isGift(type, costume ? costume->Id : furniture->Id)) return;
    auto entry = make<GiveGiftPickItem_Data>();
    entry->isDrress = bool(costume);
    entry->dressDef = costume;
    entry->def = furniture;
    entries.add(entry);
  };
  for (const auto& costume : GameData::getCostomeDefList(type)) offer(costume, nullptr);
  for (const auto& furniture : GameData::getFurnitureDefList(type)) offer(nullptr, furniture);
  return entries;
}

void GiveGiftPickDialog::init_ShopLeftItem(byte itemType) {
  this->itemType = itemType;
  goodGrid->clear();
  const auto& departments = VisitRules::giftTypes();
  if (type >= departments.size() || itemType >= departments[type].size()) return;
  goodGrid->setListData(giftsOfType(departments[type][itemType]), goodItem.get(), GRID_TYPE_READLOAD, true);
}

void GiveGiftPickDialog::test_BuyGoods(int type, int id) { Logger::Log(filled("委托了事件===== {0}  {1}", type, id)); }

// ---- one of the goods

void GiveGiftPickItem::onCreate() {
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "加入礼包", 0, -122,
                          [this](Node* button) { onEvent_but_Click(button); })
      ->node->name = "Add";
}

void GiveGiftPickItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<GiveGiftPickItem_Data>();
  if (entry->isDrress)
    setDressBean(entry->dressDef);
  else
    setFurnitureBean(entry->def);
}

void GiveGiftPickItem::setDressBean(const Ref<DressDefBean>& dressDef) {
  this->dressDef = dressDef;
  furnDef = nullptr;
  show(dressDef->Name);
}

void GiveGiftPickItem::setFurnitureBean(const Ref<FurnitureDefBean>& def) {
  dressDef = nullptr;
  furnDef = def;
  floorSum = CellData::roomwidth * CellData::roomheight;
  wallSum = CellData::roomwidth + CellData::roomheight;
  show(def->Name);
}

Ref<RewardBean> GiveGiftPickItem::gift() const {
  if (!furnDef) return make<RewardBean>(dressDef->type, dressDef->Id, 1);
  int sum = 1;
  if (furnDef->type == Statics::TYPE_FLOOR) sum = floorSum;
  if (furnDef->type == Statics::TYPE_WALL) sum = wallSum;
  return make<RewardBean>(furnDef->type, furnDef->Id, sum);
}

void GiveGiftPickItem::show(const std::string& name) {
  const Ref<RewardBean> shown = gift();
  label_Title->setText(name);
  label_Count->setText("x" + std::to_string(shown->finalSum));
  label_Price->setText(std::to_string(shown->getPrice()));
  paintNode->setShowRectLimit(100);
  UIUntils::initPlayerNode(paintNode, shown->type, shown->id)->setDepth(8);
}

void GiveGiftPickItem::onEvent_but_Click(Node*) {
  const GiveGiftPickDialog* picker = GiveGiftPickDialog::getInstance();
  if (picker && picker->callObj && (dressDef || furnDef)) picker->callObj(gift());
}

}  // namespace game
