#include "warehouse/props_row.h"

#include "api/shop.h"
#include "api/warehouse.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/staff.h"
#include "engine/touch/touch.h"
#include "player/user_bean.h"
#include "staff/cards/small_cards.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/goods_card.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "warehouse/store_screen.h"

namespace game {

using namespace Statics;

template <class Row>
static Ref<Row> rowOrNone(const Rows<Row>& table, int place) {
  return place >= 0 && place < table.size() ? table[place] : nullptr;
}

Ref<StorePropsItem_Data> StorePropsItem_Data::of(const Ref<StorageItem>& item) {
  const auto entry = make<StorePropsItem_Data>();
  entry->bean = item;
  switch (item->type) {
    case TYPE_DRESS: entry->dressDef = rowOrNone(C_DressDef::datas, item->id); break;
    case TYPE_HEADWEAR: entry->dressDef = rowOrNone(C_HeadwearDef::datas, item->id); break;
    case TYPE_FACEWEAR: entry->dressDef = rowOrNone(C_FacewearDef::datas, item->id); break;
    case TYPE_STAFF_ROOM_ITEM: entry->roomDef = rowOrNone(C_RoomDef::datas, item->id); break;
    case TYPE_STAFF_PIECE: entry->def = rowOrNone(P_Chip::datas, item->id); break;
    case TYPE_GAME_PACKAGE: entry->def = rowOrNone(P_PackDef::datas, item->id); break;
    default: entry->def = rowOrNone(P_Article::datas, item->id);
  }
  return entry;
}

// ---- showing

void StorePropsItem::initWidget() {
  if (paintNode) return;
  StoreRow::initWidget();
  obj_DescRect = node->child("DescRect");
  label_Desc = obj_DescRect->child<Label>("Label");
  obj_Details = node->child("Details");
  touch(obj_Details.get()).click.add(this, &StorePropsItem::onEvent_ClickDetails);
  const auto use = [this](Node* button) { onEvent_buttonUse(button); };
  const auto sell = [this](Node* button) { onEvent_buttonSell(button); };
  normalUse = addButton("Use", BUTTON_COLOR::YELLOR, Lan::use, kButtonAside, use);
  normalSell = addButton("Sell", BUTTON_COLOR::RED, Lan::sell, -kButtonAside, sell);
  BigUse = addButton("Use", BUTTON_COLOR::YELLOR, Lan::use, 0, use);
  BigSell = addButton("Sell", BUTTON_COLOR::RED, Lan::sell, 0, sell);
}

void StorePropsItem::initItem(const Ref<GridItem_Data>& data) {
  itemData = data.as<StorePropsItem_Data>();
  setFurnitureDefBean(itemData->bean);
  chooseButtons();
  if (itemData->dressDef) showCostumeValues(*itemData->dressDef);
}

void StorePropsItem::chooseButtons() {
  constexpr int notSoldHere[] = {TYPE_GAME_PACKAGE, TYPE_DRESS, TYPE_HEADWEAR, TYPE_FACEWEAR, TYPE_STAFF_ROOM_ITEM};
  const bool onlySold = bean->type == TYPE_FLOWER || bean->type == TYPE_BUILDMATERIAL;
  const bool isFeather = bean->type == TYPE_CONSUMABLE && bean->id >= 33 && bean->id <= 37;  // for awakening girls
  const bool isSold =
      !isFeather && std::ranges::count(notSoldHere, bean->type) == 0 && sellingPriceOf(bean->type, bean->id) > 0;
  const bool onlyUsed = !onlySold && !isSold;
  BigSell->node->setActive(onlySold);
  BigUse->node->setActive(onlyUsed);
  for (const Ptr<PellixButton>& button : {normalUse, normalSell}) button->node->setActive(!onlySold && !onlyUsed);
}

void StorePropsItem::showCostumeValues(const DressDefBean& costume) {
  obj_DescRect->setActive(false);
  PrefabLoader::add<Cloth_Property>(node.get(), "Store/Cloth_Property", -134, 0)
      ->setProPerty(costume.Cooking, costume.Service, costume.Charm);
}

void StorePropsItem::setFurnitureDefBean(const Ref<StorageItem>& item) {
  bean = item;
  showWhetherNew(*item);
  paintNode->setShowFullRect(GoodsCard::kItemSize);
  showPicture(item->type, item->id);
  if (item->type == TYPE_STAFF_PIECE) showUseOfShards();
  refreshState();
  obj_Details->setActive(bool(packageWithKnownContents()));
}

void StorePropsItem::showUseOfShards() {
  const bool hasGirl = bool(UserBean::own()->girls.getStaff(bean->id));
  const auto girl = rowOrNone(StaffDef::datas, bean->id);
  const bool areEnough = !hasGirl && girl && bean->getSum() >= girl->ComposePiece;
  ButtonState& use = ButtonState::of(normalUse);
  if (hasGirl || !girl)
    use.ready();
  else
    use.lack("icon_staff", bean->getSum(), girl->ComposePiece);
  normalUse->setText(areEnough ? Lan::hecheng : Lan::use);
}

void StorePropsItem::refreshState() {
  label_Title->setText(RewardBean::getItemName(bean->type, bean->id));
  label_Remain->setText(Lan::had + ":" + std::to_string(bean->getSum()));
  label_Desc->setText(RewardBean::getItemDesc(bean->type, bean->id));
}

void StorePropsItem::uiUpdate() {
  if (bean) refreshState();
}

// ---- showing a package's contents, and selling

Ref<P_PackDefBean> StorePropsItem::packageWithKnownContents() const {
  const Ref<P_PackDefBean> package = bean->type == TYPE_GAME_PACKAGE ? P_PackDef::getIdBean(bean->id) : nullptr;
  return package && package->showPro > 0 ? package : nullptr;
}

void StorePropsItem::onEvent_ClickDetails(Node*) {
  if (const Ref<P_PackDefBean> package = packageWithKnownContents()) UIHelp::showPackShowDialog(package);
}

void StorePropsItem::onEvent_buttonSell(Node*) {
  if (!maySellOrExplain() || (!itemData->def && !itemData->dressDef && !itemData->roomDef)) return;
  UIHelp::showStoreSellDialog(bean, itemData->def, itemData->dressDef, itemData->roomDef, {});
}

}  // namespace game
