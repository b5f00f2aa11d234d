#include "shop/furniture/goods_rows.h"

#include "api/decoration.h"
#include "api/shop.h"
#include "api/visits.h"
#include "defs/rows/restaurant.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "shop/furniture/shop_screen.h"
#include "shop/shop_words.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- a larger room

void Shop_Item_Expand::initItem(const Ref<GridItem_Data>& data) {
  expandData = data.as<Shop_Item_ExpandData>();
  setFurnitureDefBean(expandData->bean);
}

void Shop_Item_Expand::uiUpdate() {
  if (expandData) setFurnitureDefBean(expandData->bean);
}

static bool isOneOfTwo(const Expand_RestaurantBean& step) {
  return countWith(Expand_Restaurant::datas, [&](auto& other) { return other.Name == step.Name; }) > 1;
}

void Shop_Item_Expand::setFurnitureDefBean(const Ref<Expand_RestaurantBean>& bean) {
  constexpr int margins = 20;
  setTitle(bean->Name);
  node->child<Label>("KitLimit/LabelStar")->setText(std::to_string(bean->Kitchen));
  node->child<Label>("OneStaffLimit/LabelStar")->setText(std::to_string(bean->WorkStaff));
  node->child<Label>("TwoStaffLimit/LabelStar")->setText(std::to_string(bean->RestStaff));
  node->child("Either")->setActive(isOneOfTwo(*bean));
  setPrice(bean->PriceType, bean->Price);
  if (const std::string why = obstacle(); !why.empty()) return showLock(why, margins);
  hideLock();
}

bool Shop_Item_Expand::availableGP() const { return UserBean::own()->getGpLimit() >= expandData->bean->UnlockGPLimit; }
bool Shop_Item_Expand::availableLv() const {
  return UserBean::own()->getRestaurantLevel() >= expandData->bean->UnlockLv;
}

std::string Shop_Item_Expand::obstacle() const {
  if (availableLvGP()) return expandData->islastUnlock ? textOf(ShopText::needsStepBefore) : "";
  if (!availableLv()) return filled(textOf(ShopText::needsLevel), expandData->bean->UnlockLv);
  return filled(textOf(ShopText::needsPopularity), expandData->bean->UnlockGPLimit);
}

// Buys the step, then closes the shop, so that the player sees the larger room.
static void expand(const Ref<Expand_RestaurantBean>& step) {
  NetSender::sendBuyExpand(step, [](int code) {
    if (code != Callback::SUCCESS) return;
    UIHelp::showToast(textOf(ShopText::hasGrown));
    ShopInteface::refreshGrid(ShopInteface::expansions, 0);
    if (!ReplyScope::isStale()) UIHelp::removeNotification(ShopInteface::getInstance());
  });
}

void Shop_Item_Expand::onEvent_buttonBuy(Node*) {
  const Ref<Expand_RestaurantBean> step = expandData->bean;
  const UserBean& user = *UserBean::own();
  if (!availableLvGP()) return UIHelp::showToast(textOf(ShopText::notYet));
  if (expandData->islastUnlock) return UIHelp::showToast(textOf(ShopText::needsStepBefore));
  if (step->PriceType == Statics::TYPE_CRYSTALS && user.getCrystals() < step->Price)
    return UIHelp::showCrystalLassTip();
  if (step->PriceType == Statics::TYPE_FRIENDSHIP && user.getFriendshipValue() < step->Price)
    return UIHelp::showToast(textOf(GeneralText::tooLittleFriendship));
  Visits::atHome([step] { expand(step); });
}

// ---- cans

void Shop_Item_Props::initWidget() {
  ShopRow::initWidget();
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), true);
}

void Shop_Item_Props::initItem(const Ref<GridItem_Data>& data) {
  setFurnitureDefBean(data.as<Shop_Item_PropsData>()->bean);
}

void Shop_Item_Props::setFurnitureDefBean(const Ref<P_ArticleBean>& article) {
  bean = article;
  setTitle(bean->Name);
  setPrice(bean->CurrencyType, bean->Price);
  node->child<Label>("Desc/Label")->setText(bean->Desc);
  paintNode->setShowFullRect(GoodsCard::kItemSize);
  showItemIcon(paintNode, *make<RewardBean>(bean->Type, bean->ID, 0), GoodsCard::kPictureSize,
               GoodsCard::kPictureDepth);
  paintNode->node->setPosition(GoodsCard::kPicturePlace);
  touch(paintNode->node.get()).press.set(this, &Shop_Item_Props::onEvent_Icon);
  if (bean->Number > 1)
    node->child<Label>("Label_Count")->setText(std::to_string(bean->Number) + textOf(LabelText::inABundle));
}

void Shop_Item_Props::uninstallTempResource() { paintNode->player->removeTex(); }
void Shop_Item_Props::installTempResource() { UIUntils::initPlayerNode(paintNode, bean->Type, bean->ID); }

void Shop_Item_Props::onEvent_Icon(Node* pressed, bool state) {
  explainWhilePressed(make<RewardBean>(bean->Type, bean->ID, 0), pressed, state);
}

static void buyBundle(const P_ArticleBean& article) {
  const auto order = make<ItemDefBean>();
  order->Type = article.Type;
  order->Id = article.ID;
  order->Price = article.Price;
  order->CurrencyType = article.CurrencyType;
  NetSender::sendBuyItems(order, article.Number);
}

void Shop_Item_Props::onEvent_buttonBuy(Node*) {
  const std::string name = RewardBean::getItemName(bean->Type, bean->ID);
  UIHelp::showTip(ShopTexts::askToBuy(bean->CurrencyType, bean->Price, bean->Number, name), Lan::but_confirm,
                  Lan::but_contle, ifConfirmed([article = bean] { buyBundle(*article); }));
}

}  // namespace game
