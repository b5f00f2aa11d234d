#include "shop/currency/limit_shop.h"

#include "api/shop.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/server_time.h"
#include "model/beans/counters.h"
#include "model/player/blocks/shop.h"
#include "player/user_bean.h"
#include "shop/shop_requests.h"
#include "shop/shop_words.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

void UIHelp::showLimitShop() {
  if (UserBean::own()->getRestaurantLevel() < PellixStatic::LOCK_LV_LIMITSHOP)
    return showToast(filled(textOf(DialogText::mysticShopOpensAt), PellixStatic::LOCK_LV_LIMITSHOP));
  const Ptr<LimitShopInteface> shop = open<LimitShopInteface>("LimitShop/LimitShop");
  if (!shop) return;
  shop->setNetReadyFlag(false);
  NetSender::send_LimitShop_GetList([shop](int) {  // called when the list has been filled
    if (shop) shop->setNetReadyFlag(true);
  });
}

// ---- the dialog

void LimitShopInteface::onCreate() {
  constexpr float largest = 1.15f;
  instance = this;
  setShowAnim(true);
  item = PrefabLoader::getPrefab("LimitShop/LimitItem");
  if (!AdaptiveScreen::isFixWidth()) return;
  AdaptiveUI::adjustAdapter(tex_Role->node.get(), AdaptiveType::TYPE_DOWN);
  tex_Role->node->setScale(std::min(float(AdaptiveUI::UIScreenHeight) / 900, largest));
}

void LimitShopInteface::onStart() { label_Tip->setText(textOf(MysticShopText::vipHelps)); }

void LimitShopInteface::initList() {
  PlatformTools::clearChildImmediate(grid->node.get(), true);
  for (int place = 0; place < itemList.size(); ++place) {
    Node* card = addChild(grid->node.get(), item.get());
    card->name = "Good" + std::to_string(place);
    card->setActive(true);
    card->get<LimitItem>()->setMysticShopDefBean(itemList[place]);
  }
  grid->layout();
  isRefreshList = true;
}

void LimitShopInteface::onFrame() {
  const int64_t left = nextTime - ServerTime::now();
  if (left < 0 && isRefreshList) {
    isRefreshList = false;
    NetSender::send_LimitShop_GetList({});
  }
  label_Time->setText(left < 0 ? "等待中..." : UIUntils::timeText(left));
}

void LimitShopInteface::onEvent_clickReflush(Node*) {
  const int renewals = UserBean::own()->gameData->shopBlock->mysticShopForceRefreshTimes->getTimes();
  UIHelp::showTip(filled(textOf(GeneralText::payToRenewGoods), MysticShopDef::renewalPrice(renewals)), Lan::but_yes,
                  Lan::but_no, ifConfirmed(NetSender::send_LimitShopReflush));
}

void LimitShopInteface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  instance = nullptr;
}

// ---- one of the goods

void LimitItem::onCreate() {
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), true);
  for (Node* touched : {node.get(), paintNode->node.get()})
    touch(touched).click.set(this, &LimitItem::onEvent_but_Click);
}

int LimitItem::price() const { return shopDef->priceFor(UserBean::own()->getVipLevel()); }

void LimitItem::setMysticShopDefBean(const Ref<PomMysticShopItem>& offer) {
  shopItem = offer;
  shopDef = MysticShopDef::datas[offer->itemId];
  rewardBean = make<RewardBean>(shopDef->type, shopDef->ItemID, shopDef->Number);
  label_Title->setText(rewardBean->getItemName());
  labelType->setText(rewardBean->getTypeName());
  showCurrencySign(shopDef->CurrencyType, obj_Icon_Coins.get(), obj_Icon_Crystal.get(), obj_Icon_Friend.get());
  label_Price->setText(std::to_string(price()));
  label_Count->setText(std::to_string(shopDef->Number));
  showItemIcon(paintNode, *rewardBean, 110, 101);
  PlayerPushShowHandler::addClickShow(rewardBean, paintNode->node.get());
  obj_Finish->setActive(offer->isSold);
}

void LimitItem::onEvent_but_Click(Node*) {
  if (shopItem->isSold) return UIHelp::showToast("已售完");
  const auto bought = [offer = shopItem, card = Ptr(this)](int) {
    offer->isSold = true;
    if (card) card->obj_Finish->setActive(true);
  };
  UIHelp::showTip_NoTitle(
      ShopTexts::askToBuy(shopDef->CurrencyType, price(), shopDef->Number, rewardBean->getItemName()), Lan::but_yes,
      Lan::but_no, ifConfirmed([offer = shopItem, bought] { NetSender::send_LimitShop_Buy(offer, bought); }));
}

}  // namespace game
