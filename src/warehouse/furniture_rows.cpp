#include "warehouse/furniture_rows.h"

#include "api/restaurant.h"
#include "api/warehouse.h"
#include "defs/numbers/item_types.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/goods_card.h"
#include "warehouse/store_screen.h"

namespace game {

void StoreItem::initWidget() {
  if (paintNode) return;
  StoreRow::initWidget();
  but_Sell = addButton("but_sell", BUTTON_COLOR::RED, Lan::sell, -kButtonAside,
                       [this](Node* button) { onEvent_buttonSell(button); });
  but_Put = addButton("but_put", BUTTON_COLOR::YELLOR, textOf(StoreText::put), kButtonAside,
                      [this](Node* button) { onEvent_buttonPut(button); });
}

void StoreItem::initItem(const Ref<GridItem_Data>& data) {
  const StoreItem_Data& entry = *data.as<StoreItem_Data>();
  setFurnitureDefBean(entry.bean, entry.listFurnBeann);
}

void StoreItem::setFurnitureDefBean(const Ref<StorageFurnitureSet>& set, const FurnitureRows& listFurnBean) {
  bean = set;
  def = listFurnBean[set->id];
  if (!icon_Theme && def->zhutiid >= 0) icon_Theme = GoodsCard::addThemeBadge(node.get(), def->zhutiid);
  showWhetherNew(*set);

  but_Sell->node->setActive(def->isBoughtBack());
  but_Put->node->setPosition({def->isBoughtBack() ? float(kButtonAside) : 0, kButtonRow});

  label_Title->setText(def->Name);
  writeNumber("Star/LabelStar", def->sellingPrice());
  showValues();
  showPicture(set->type, set->id);
}

void StoreItem::writeNumber(const char* path, int value) { node->child<Label>(path)->setText(std::to_string(value)); }
void StoreItem::uiUpdate() {
  if (bean) label_Remain->setText(std::to_string(left()));
}

void StoreItem::onEvent_buttonSell(Node*) {
  if (!maySellOrExplain()) return;
  UIHelp::showStoreSellDialog(bean, def, {});
}

void StoreItem::onEvent_buttonPut(Node*) { StoreInteface::getInstance()->buyGoods(def->type, def->Id); }

// ---- what differs between the kinds of cards

void StoreItem::showValues() { writeNumber("Smail/LabelSmail", def->GP); }

void Store_Item_Shelf::showValues() {
  StoreItem::showValues();
  writeNumber("Shelf/LabelStar", def->ContainerCapacity);
}

void Store_Item_TakeOut::showValues() {
  StoreItem::showValues();
  writeNumber("SellCoin/Label", def->ItemPrice);
}

void Store_Item_SecondEquip::showValues() {
  constexpr float first = -60, apart = -50;
  const size_t lines = GoodsCard::showDailyGains(node.get(), *def, {first, first + apart});
  node->child("Star")->setPosition({0, first + apart * float(lines)});
  if (RestaurantScene::isBeingRearranged()) ButtonState::of(but_Sell).flat(Lan::configTip);
}

}  // namespace game
