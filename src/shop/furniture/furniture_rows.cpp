#include "shop/furniture/furniture_rows.h"

#include "api/activity.h"
#include "api/pop_ups.h"
#include "api/shop.h"
#include "api/story.h"
#include "common/installation.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/user_bean.h"
#include "shop/furniture/shop_screen.h"
#include "shop/shop_words.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"

namespace game {

// ---- the template for each type of furniture

void FurnitureCards::loadCards() {
  goodItem = PrefabLoader::getPrefab("Shop/Shop_Item_2Value");
  vendingItem = PrefabLoader::getPrefab("Shop/Shop_Item_TakeOut");
  shelfItem = PrefabLoader::getPrefab("Shop/Shop_Item_Shelf");
  secondEquipItem = PrefabLoader::getPrefab("Shop/Shop_Item_SecondEquip");
}

Node* FurnitureCards::cardFor(int type) const {
  switch (type) {
    case Statics::TYPE_F_SECONDFLOOR: return secondEquipItem.get();
    case Statics::TYPE_VENDING: return vendingItem.get();
    case Statics::TYPE_CONTAINER: return shelfItem.get();
    default: return goodItem.get();
  }
}

Ref<ShopFurnitureData> FurnitureCards::entryFor(int type) {
  if (type == Statics::TYPE_F_SECONDFLOOR) return make<Shop_Item_SecondEquipData>();
  if (type == Statics::TYPE_VENDING) return make<Shop_Item_TakeOutData>();
  return make<Shop_Item_2ValueData>();
}

// ---- filling

void ShopFurnitureRow::initWidget() {
  ShopRow::initWidget();
  label_Count = node->child<Label>("Label_Count");
  obj_More = node->child("More");
  if (const Ptr<Node> former = node->find("Label_Discount")) label_Discount = former->get<Label>();
}

void ShopFurnitureRow::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<ShopFurnitureData>();
  bean = entry->combinBeans.isNull() ? Array<Ref<FurnitureDefBean>>{entry->bean} : entry->combinBeans;
  setFurnitureDefBean(entry->bean);
}

void ShopFurnitureRow::setFurnitureDefBean(const Ref<FurnitureDefBean>& beanDef) {
  setTitle(bean[0]->Name);
  showValues();
  if (!icon_Theme && beanDef->zhutiid >= 0) icon_Theme = GoodsCard::addThemeBadge(node.get(), beanDef->zhutiid);
  if (paintNode.empty()) addPictures();
  onFrame();
}

void ShopFurnitureRow::writeNumber(const char* path, int value) {
  node->child<Label>(path)->setText(std::to_string(value));
}

UIDovPlayer* ShopFurnitureRow::addPicture() {
  UIDovPlayer* picture = PrefabLoader::addUIDovPlayer(node.get(), true);
  picture->setShowRectLimit(GoodsCard::kPictureSize);
  return picture;
}

void ShopFurnitureRow::addPictures() {
  GoodsCard::chooseStage(node.get(), bean[0]->type);
  paintNode = Array<Ptr<UIDovPlayer>>(bean.size());
  for (int i = 0; i < bean.size(); ++i) {
    UIDovPlayer* picture = addPicture();
    paintNode[i] = picture;
    UIUntils::initPlayerNode(picture, bean[i]->type, bean[i]->Id);
    picture->node->setPosition(GoodsCard::kPicturePlace);
    picture->setDepth(GoodsCard::kPictureDepth);
    touch(picture->node.get()).press.set(this, &ShopFurnitureRow::onEvent_Icon);
  }
}

void ShopFurnitureRow::uninstallTempResource() {
  for (const Ptr<UIDovPlayer>& picture : paintNode) picture->player->removeTex();
}

void ShopFurnitureRow::installTempResource() {
  for (int i = 0; i < paintNode.size(); ++i) UIUntils::initPlayerNode(paintNode[i], bean[i]->type, bean[i]->Id);
}

// ---- each frame

void ShopFurnitureRow::onFrame() {
  if (bean.empty()) return;  // no data: `--show` displays the template alone
  showWhatItCosts();
  setUnlockLv();
  const int owned = UserBean::own()->furniture.getFurnitureSumShop(bean[0]->type, bean[0]->Id);
  const bool hidesOwnedCount = Story::isTutorialRunning();  // the tutorial sells a piece that the player already owns
  label_Count->setText(isGrouped() || hidesOwnedCount ? "" : ShopTexts::owned(owned));
  obj_More->setActive(isGrouped());
  paintNodeAlpha();
}

// Called in each frame, because a sale can end while the shop is open. The shop places an unused piece of the player
// before it sells another one.
void ShopFurnitureRow::showWhatItCosts() {
  const bool isFree = hasUnusedPiece();
  button_Buy->setText(isFree ? textOf(StoreText::put) : Lan::buy);
  setPrice(bean[0]->CurrencyType, isFree ? 0 : shownPrice());
}

bool ShopFurnitureRow::hasUnusedPiece() const {
  const auto owned = UserBean::own()->furniture.getFurnitureSet(bean[0]->type, bean[0]->Id);
  return !isGrouped() && owned && owned->getAvailableSum() > 0;
}

void ShopFurnitureRow::setUnlockLv() {
  constexpr int margins = 25;
  const int level = bean[0]->UnlockLv;
  const bool isLocked = UserBean::own()->getRestaurantLevel() < level;
  if (isLocked)
    showLock(filled("{0}{1}解锁", PellixStatic::isSarftVerstion ? levelText() : "Lv.", level), margins);
  else
    hideLock();
  button_Buy->node->setActive(!isLocked);
  if (!label_Discount) return;
  label_Discount->node->setActive(!isLocked && !hasUnusedPiece() && showsFormerPrice());
  if (label_Discount->node->active()) label_Discount->setText(ShopTexts::struckInRed(bean[0]->Price));
}

void ShopFurnitureRow::paintNodeAlpha() {
  constexpr float step = 0.04f;
  const int count = paintNode.size();
  const int before = showPaintIndex + count - 1;
  if (count < 2) return;
  const float phase = std::min(showPaintSpeed, 1.0f);
  for (int i = 0; i < count; ++i) {
    float shown = 0;
    if (i == before % count) shown = 1 - phase;
    if (i == showPaintIndex) shown = phase;
    paintNode[i]->setAlpha(toInt(255 * shown));
  }
  showPaintSpeed += step;
  if (showPaintSpeed <= 2) return;
  showPaintIndex = (showPaintIndex + 1) % count;
  showPaintSpeed = 0;
}

// ---- touches

void ShopFurnitureRow::onEvent_Icon(Node* pressed, bool state) {
  if (isGrouped()) return;
  if (!state) return PlayerPushShow::closeDialog();
  UIHelp::showPlayerPushShow(make<RewardBean>(bean[0]->type, bean[0]->Id, 0), pressed, true);
}

void ShopFurnitureRow::onEvent_buttonBuy(Node*) {
  if (isGrouped())
    UIHelp::showShopFurniturePicker(bean);
  else
    ShopInteface::instance->buyGoods(bean[0]->type, bean[0]->Id);
}

// ---- the kinds of cards

void ShopTwoValueRow::showValues() {
  setSmailValue(bean[0]->GP);
  setStarValue(bean[0]->EXP);
}

bool Shop_Item_2Value::showsFormerPrice() const {
  return ShopFurnitureRow::showsFormerPrice() || ActivityUIUnits::themeActivityDiscount(bean[0]->zhutiid) > 0;
}

void Shop_Item_Shelf::showValues() {
  ShopTwoValueRow::showValues();
  writeNumber("Shelf/Label", bean[0]->ContainerCapacity);
}

void Shop_Item_SecondEquip::showValues() { GoodsCard::showDailyGains(node.get(), *bean[0], {-65, -117}); }

UIDovPlayer* Shop_Item_SecondEquip::addPicture() {
  constexpr int large = 240;
  UIDovPlayer* picture = ShopFurnitureRow::addPicture();
  picture->setShowRectLimit(large);
  return picture;
}

void Shop_Item_TakeOut::showValues() {
  setGpValue(bean[0]->GP);
  setExpValue(bean[0]->EXP);
  setSellCoins(bean[0]->ItemPrice);
}

UIDovPlayer* Shop_Item_TakeOut::addPicture() {
  UIDovPlayer* picture = ShopFurnitureRow::addPicture();
  GoodsCard::giveTouchBox(picture);
  return picture;
}

}  // namespace game
