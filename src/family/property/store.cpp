#include "family/property/store.h"

#include "family/property/property_requests.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/cells/goods_card.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

FamilyStoreInteface* UIHelp::showFamilyStore() { return open<FamilyStoreInteface>("TavrFamily/FamilyStore"); }

void UIHelp::showFamilyStoreSellDialog(const Ref<PomFamilyStorageItem>& storageItem, callbackInt callInt) {
  if (auto* dialog = open<FamilyStoreSellDialog>("TavrFamily/FamilyStoreSellDialog"))
    dialog->setArticleBean(storageItem, std::move(callInt));
}

static Ref<RewardBean> itemIn(const PomFamilyStorageItem& stack) {
  return make<RewardBean>(stack.itemType, stack.itemId, 0);
}

// ---- the store

void FamilyStoreInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(618, 337);
  label_Title->setText(Lan::familyBuilds[PomFamilyBuilding::FAMILY_BUILDING_TYPE_STORE]);
  initShop();
  initStore(false);
  uiUpdate();
}

void FamilyStoreInteface::initShop() {
  const TabList tabs = plainTabs(Lan::familyStore);
  topTable->setGridItems(tabs, TopTabItem::getTopTabPrefab(topTable.get()), [](int) {}, 0);
}

void FamilyStoreInteface::initStore(bool isKeepPosition) {
  GridAdapter::Entries entries;
  for (const auto& stack : ownFamily().storage) {
    if (stack->itemSum <= 0) continue;
    const auto entry = make<FamilyStoreItem_Data>();
    entry->storageItem = stack;
    entries.add(entry);
  }
  grid->clear(isKeepPosition);
  grid->setListData(entries, obj_Item.get(), GRID_TYPE_READLOAD, true);
}

void FamilyStoreInteface::uiUpdate() {
  const int limit = Fm_Store::getFm_StoreBeanByLv(ownFamily().building->storeLevel)->Limit;
  label_Limit->setText(textOf(FamilyText::capacity) +
                       filled("{0}/{1}", TavrFamilyData::getInstance()->getFamilyStorageSpace(), limit));
}

void FamilyScene::refreshStore() {
  FamilyStoreInteface* store = FamilyStoreInteface::getInstance();
  if (!store) return;
  store->initStore(true);
  store->uiUpdate();
}

// ---- a card

void FamilyStoreItem::initWidget() {
  if (paintNode) return;
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), true);
  touch(paintNode->node.get()).press.set(this, &FamilyStoreItem::onEvent_Icon);
  if (!mayBuild()) return;
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::RED, Lan::sell, 0, -222, [this](Node* button) {
    onEvent_buttonSell(button);
  })->node->name = "Sell";
}

void FamilyStoreItem::initItem(const Ref<GridItem_Data>& data) {
  storageItem = data.as<FamilyStoreItem_Data>()->storageItem;
  refreshInfo();
}

void FamilyStoreItem::refreshInfo() {
  const Ref<RewardBean> item = itemIn(*storageItem);
  label_Title->setText(item->getItemName());
  label_Desc->setText(item->getItemDesc());
  paintNode->setShowFullRect(GoodsCard::kItemSize);
  showItemIcon(paintNode, *item, GoodsCard::kPictureSize, GoodsCard::kPictureDepth);
  paintNode->node->setPosition(GoodsCard::kPicturePlace);
  GoodsCard::giveTouchBox(paintNode.get());
  uiUpdate();
}

void FamilyStoreItem::uiUpdate() {
  if (!storageItem) return;
  const int held = TavrFamilyData::getInstance()->getFamilyStorageItemSum(storageItem->itemType, storageItem->itemId);
  label_Remain->setText(Lan::had + ":" + std::to_string(held));
}

void FamilyStoreItem::onEvent_Icon(Node* pressed, bool state) {
  explainWhilePressed(itemIn(*storageItem), pressed, state);
}

// ---- selling

void FamilyStoreSellDialog::onCreate() {
  instance = this;
  addParts(Lan::but_confirm);
}

void FamilyStoreSellDialog::setArticleBean(const Ref<PomFamilyStorageItem>& stack, callbackInt done) {
  storageItem = stack;
  callInt = std::move(done);
  show(stack->itemType, stack->itemId, itemIn(*stack)->getItemName(), stack->itemSum, std::max(stack->itemSum, 1));
}

void FamilyStoreSellDialog::refreshInfo() {
  label_selectPrice->setText(
      std::to_string(FamilyRules::fundsFromSale(storageItem->itemType, storageItem->itemId, selectCount)));
}

void FamilyStoreSellDialog::onEvent_but_Confrim(Node* button) {
  if (selectCount > 0) FamilyNetSender::send_Family_SellItem(storageItem->itemType, storageItem->itemId, selectCount);
  closeDialog(button);
}

}  // namespace game
