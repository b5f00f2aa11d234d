// The trader who may offer one costume at the end of a date. The girl puts it on at once.
#include "engine/values/texts.h"
#include "model/girls/girl_care.h"
#include "model/girls/outfits.h"
#include "player/user_bean.h"
#include "requests/net_sender.h"
#include "staff/room/dates/wu_ju_qing_node.h"
#include "staff/room/room_requests.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"

namespace game {

static void showBusySign() {
  NetSender::showConnectDialog(Busy::WAITING, 0, 10000, /*couldCancel=*/true, /*notAllowClose=*/false);
}

Ref<staff_DateShopBean> WuJuQingNode::getqiangmaiqiangmai() const {
  const Ref<staff_DateShopBean> ware = staff_DateShop::getrdm(where);
  if (!wearKindOf(ware->type)) return ware;
  if (!hasWardrobe(*nowppbean)) return nullptr;  // without a wardrobe the player could never take it off again
  const Ref<StorageCostumeSet> copies = UserBean::own()->wardrobe.getCostumeSet(ware->type, ware->ItemID);
  return copies && copies->getSumByStaffid(nowppbean->getId()) > 0 ? nullptr : ware;
}

static int priceFor(const StaffBean& girl, const DressDefBean& costume) {
  return costume.getActualPrice(girl.isbirthday());
}

void WuJuQingNode::showshop() {
  GridAdapter::Entries cards;
  int crystals = 0;
  lanItems.clear();
  if (qiangmaibean && wearKindOf(qiangmaibean->type)) {
    const auto card = make<CrossDockItem1_Data>();
    card->dressDef = GameData::getCostumeDef(qiangmaibean->type, qiangmaibean->ItemID);
    card->staffBean = nowppbean;
    card->crossType = TYPE_LAN2;
    card->num = 1;
    card->listType = StaffBean::WEAR_CLOTHES + qiangmaibean->type - Statics::TYPE_DRESS;
    lanItems.add(card);
    cards.add(card);
    if (card->dressDef->CurrencyType == Statics::TYPE_CRYSTALS) crystals = priceFor(*nowppbean, *card->dressDef);
  }
  tipnode->setActive(true);
  WuLayer::instance->addtan(tipnode.get(), true);
  refill(*tipshopGrid, cards, crossItem);
  tipqdbutlabel->setText(std::to_string(crystals));
  for (const auto& button : {tipqdbut, tipqkbut}) button->get<Collider>()->setEnabled(true);
}

void WuJuQingNode::onEvent_buttonshop(Node* button) {
  if (button == tipqdbut.get() && !lanItems.empty())
    askToBuy();
  else
    leaveShop();
}

// The buttons are disabled while the shop closes: a second tap would skip a line of the date.
void WuJuQingNode::leaveShop() {
  for (const auto& button : {tipqdbut, tipqkbut}) button->get<Collider>()->setEnabled(false);
  WuLayer::instance->addtan(tipnode.get(), false);
  continuescript();
}

// ---- buying

void WuJuQingNode::askToBuy() {
  const DressDefBean& row = *lanItems[0]->dressDef;
  const auto piece = make<StorageCostume>(row.Id, row.type, -1);
  piece->ownerStaffId = nowppbean->getId();
  piece->sum = 1;
  const auto& words = rowOf(RestaurantText::askToBuy);
  const int price = priceFor(*nowppbean, row);
  const auto buyForThat = [this, piece, price] {
    // Ask again if the price has changed, because the girl's birthday has ended.
    if (price == priceFor(*nowppbean, *lanItems[0]->dressDef))
      buy(piece);
    else
      askToBuy();
  };
  UIHelp::showTip(replaced(replaced(words[0], "{0}", std::to_string(price)), "{1}", row.Name), words[1], words[2],
                  ifConfirmed(this, buyForThat));
}

void WuJuQingNode::buy(const Ref<StorageCostume>& piece) {
  showBusySign();
  NetSender::sendBuyCloths({piece}, nowppbean->getUid(), nowppbean->getId(), [page = Ptr(this)](int code) {
    if (page && code == Callback::SUCCESS) page->lanItems.clear();
  });
  putOn(piece);
}

// Once the costume is bought, the date goes on, even if putting it on fails.
void WuJuQingNode::putOn(const Ref<StorageCostume>& piece) {
  List<Ref<StorageCostume>> outfit = {piece};
  for (const auto& worn : {nowppbean->clothes, nowppbean->facewear, nowppbean->headwear})
    if (worn && worn->type != piece->type) outfit.add(worn);
  NetSender::sendChangeClothes(nowppbean, outfit, [page = Ptr(this), girl = nowppbean, outfit](int code) {
    if (code == Callback::SUCCESS) dressIn(girl, outfit);
    const bool isAtStall = page && page->tipnode->active();
    if (!isAtStall || !page->lanItems.empty()) return;
    page->tipnode->setActive(false);
    if (code == Callback::SUCCESS) {
      WuLayer::instance->showToast("购买成功");
      WuLayer::instance->dressAs(girl);
    }
    page->leaveShop();
  });
}

}  // namespace game
