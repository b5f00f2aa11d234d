/*
 * Fills one costume card and decides which marks, price and buttons it shows in its list.
 * initItem() keeps the entry and hands its fields to one of two setters; both end in updataUI(),
 * which resets what the kinds of list share and then runs the branch for this kind. When only the
 * outfit has changed, updatestate() redoes the worn mark without refilling the card. Taps go on to
 * the shop or wardrobe page, which must exist by then.
 */
#include "staff/room/clothes/cross_dock_item.h"

#include "engine/core/log.h"
#include "staff/room/clothes/wu_shop_node.h"
#include "staff/room/clothes/wu_yi_node.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/names/staff.h"
#include "ui/core/ui_untils.h"

namespace game {

void CrossDockItem1::onCreate() {
  addClickHandler(this, &CrossDockItem1::onEvent_button, {buybut, delbut});
  addClickHandler(this, &CrossDockItem1::onEvent_buttonTry, {node}, SoundEventer::add_Item_SelectSound);
  UIUntils::setLabelEffect(statelabel.get(), 17, 35);
  paintNode = iconOn(banzi.get(), "Icon_Dress", 100);
}

// ---- filling the card

void CrossDockItem1::initItem(const Ref<GridItem_Data>& data) {
  // Comes first, because both setters read crossType from it.
  mydata = data.as<CrossDockItem1_Data>();
  if (mydata->crossType == TYPE_STORE)
    setStoreContent(mydata->dressDef, mydata->staffBean, mydata->costumeBean, mydata->listType);
  else
    setShopContent(mydata->dressDef, mydata->staffBean, mydata->listType, mydata->num);
}

void CrossDockItem1::setShopContent(const Ref<DressDefBean>& row, const Ref<StaffBean>& girl, int type, int count) {
  dressDef = row;
  staffBean = girl;
  num = count;
  updataUI(mydata->crossType, type);
}

void CrossDockItem1::setStoreContent(const Ref<DressDefBean>& row, const Ref<StaffBean>& girl,
                                     const Ref<StorageCostumeSet>& copies, int type) {
  dressDef = row;
  staffBean = girl;
  costumeBean = copies;
  updataUI(mydata->crossType, type);
}

bool CrossDockItem1::isOwned() const { return CostumePage::owns(*staffBean, *dressDef); }

bool CrossDockItem1::isSelectedInShop() const {
  // The range check has to come first: for another type slotOf() would give an index outside
  // selectDef.
  return CostumePage::isListType(listType) &&
         WuShopNode::instance->selectDef[CostumePage::slotOf(listType)] == dressDef;
}

// ---- showing

void CrossDockItem1::updataUI(CROSSTYPE kind, int type) {
  crossType = kind;
  listType = type;
  nameValue->setText(dressDef->Name);
  captionOf(shuxingnode0)->setText(std::to_string(dressDef->Cooking));
  captionOf(shuxingnode1)->setText(std::to_string(dressDef->Service));
  captionOf(shuxingnode2)->setText(std::to_string(dressDef->Charm));
  // showOffers() can only switch this mark on, so without the reset a refilled card could keep an
  // old one.
  newnode->setActive(false);
  buybut->setActive(false);
  delbut->setActive(kind == TYPE_LAN);
  numlabel->setText("");
  numlabel->node->setActive(kind != TYPE_BUY);
  if (kind == TYPE_BUY)
    showInShop();
  else if (kind == TYPE_STORE)
    showInWardrobe();
  else
    showInBasket();
  // Has to follow the branches, since it overwrites the price from showPrice() and the mark from
  // showInShop().
  showOffers();
  // Face wear is 1 and head wear 2 here, while the slots count them the other way round, so
  // slotOf() can't replace this.
  int action = 0;
  if (dressDef->type == Statics::TYPE_FACEWEAR) action = 1;
  if (dressDef->type == Statics::TYPE_HEADWEAR) action = 2;
  paintNode->setFrameSpr(action, dressDef->Id);
}

void CrossDockItem1::showInShop() {
  const bool owned = isOwned();
  qiannode->setActive(!owned);
  if (owned) {
    yongyoulabel->node->setActive(true);
    newnode->setActive(WuLayer::instance->getcundang(dressDef->type, dressDef->Id));
  } else {
    showPrice();
  }
  showAsWorn(isSelectedInShop());
}

void CrossDockItem1::showInWardrobe() {
  qiannode->setActive(false);
  // Reads the girl's record, whereas a shop card is compared with the page's selection.
  showAsWorn(CostumePage::isListType(listType) && staffBean->getClothesId(listType) == costumeBean->getId());
}

void CrossDockItem1::showInBasket() {
  qiannode->setActive(crossType == TYPE_LAN);
  showPrice();
  statelabel->setText(textOf(RoomText::triedOn));
  stanode->setActive(false);
}

void CrossDockItem1::showPrice() {
  yongyoulabel->node->setActive(false);
  qianlabel->setText(std::to_string(dressDef->getActualPrice(false)));
  showCurrency(dressDef->CurrencyType, *qianicon, *zuanicon);
}

void CrossDockItem1::showOffers() {
  const bool birthday = staffBean->isbirthday();
  if (!birthday && !dressDef->isInActivityTime()) return;
  newnode->setActive(true);
  // Without a birthday this is the same amount that showPrice() wrote, since both calls then pass
  // false; only the tag in front is new.
  qianlabel->setText("[cbe59a]" + std::to_string(dressDef->getActualPrice(birthday)));
}

void CrossDockItem1::showAsWorn(bool worn) {
  // Written each time, because showInBasket() puts another caption into the same label.
  statelabel->setText(textOf(RoomText::worn));
  statelabel->node->setActive(worn);
  stanode->setActive(worn);
}

void CrossDockItem1::updatestate() {
  if (crossType == TYPE_BUY) showAsWorn(isSelectedInShop());
  if (crossType != TYPE_STORE) return;
  Log::write(Log::normal, std::to_string(staffBean->getClothesAnim()));
  showInWardrobe();
}

// ---- taps

void CrossDockItem1::onEvent_button(Node* button) {
  Log::write(Log::normal, button->name);
  WuShopNode& shop = *WuShopNode::instance;
  if (button == buybut.get()) return shop.addtolan(dressDef);
  // Only buybut and delbut are registered for this handler, so this is delbut. The basket's list
  // is rebuilt afterwards, when the row is gone from lanItems.
  shop.delCloth(dressDef, true);
  shop.initlanlist();
}

void CrossDockItem1::onEvent_buttonTry(Node*) {
  Log::write(Log::normal, "换装...." + dressDef->Name + "   " + std::to_string(dressDef->Id));
  if (crossType == TYPE_STORE) return WuYiNode::instance->setCloth(dressDef);
  if (crossType != TYPE_BUY) return;
  WuShopNode::instance->setCloth(dressDef);
  if (isOwned()) WuLayer::instance->setchundang(dressDef->type, dressDef->Id);
}

}  // namespace game
