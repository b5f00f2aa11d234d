#include "family/property/shops.h"

#include <ranges>

#include "common/durations.h"
#include "defs/date.h"
#include "defs/server_time.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/price_tag.h"
#include "ui/blocks/cells/goods_card.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyShopInteface* UIHelp::showFamilyShop() { return open<FamilyShopInteface>("TavrFamily/FamilyShop"); }
FamilyPShop* UIHelp::showFamilyPShop() { return open<FamilyPShop>("TavrFamily/FamilyPShop"); }

FamilyMutiDuiDialog* UIHelp::showFamilyMutiDuiDialog(const Ref<Fm_PShopDefBean>& bean) {
  auto* dialog = open<FamilyMutiDuiDialog>("TavrFamily/FamilyMutiDuiDialog");
  if (dialog) dialog->setData(bean);
  return dialog;
}

// ---- the family's shop

static int64_t untilRenewal() { return ownFamily().building->shopNextUpdateTime - ServerTime::now(); }

void FamilyShopInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  touch(closebut.get()).click.add(this, [this](Node* button) { closeDialog(button); });
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::NEW, "勋章商店", 230, -372,
                          [this](Node* button) { onEvent_but_Click(button); });
}

void FamilyShopInteface::onStart() {
  DialogBehaviour::onStart();
  refresh();
}

void FamilyShopInteface::refresh() {
  refreshqian();
  if (untilRenewal() >= 0) return zhenrefresh();
  FamilyNetSender::send_FamilyShopReflush(ownFamily().family->id, {});
}

void FamilyScene::refreshShop() {
  if (FamilyShopInteface::instance) FamilyShopInteface::instance->zhenrefresh();
}

// Builds the cards again only if there are other offers, because the player's finger may be on one.
void FamilyShopInteface::zhenrefresh() {
  refreshqian();
  const auto& offers = ownFamily().shopList;
  const int shown = std::min(offers.size(), PomFamilyShop::SHOP_ITEM_LIMIT);
  const std::vector<FamilyShopItem*> cards = grid->node->all<FamilyShopItem>();
  const auto isCurrent = [&](int place) { return cards[size_t(place)]->shopItem == offers[place]; };
  if (std::ssize(cards) == shown && std::ranges::all_of(std::views::iota(0, shown), isCurrent)) return;
  for (Node* old : grid->node->children()) destroy(old);
  for (int i = 0; i < shown; ++i) {
    Node* card = addChild(grid->node.get(), icon.get());
    card->setActive(true);
    card->get<FamilyShopItem>()->setMysticShopDefBean(offers[i]);
  }
  grid->layout();
}

void FamilyShopInteface::refreshqian() { qianlabel->setText(std::to_string(ownMedals())); }

// Updates the number of medals, too, because the medal shop can be open above this one.
void FamilyShopInteface::onFrame() {
  DialogBehaviour::onFrame();
  timelabel->setText(untilRenewal() < 0 ? textOf(FamilyText::soonRenewed) : UIUntils::timeText(untilRenewal()));
  refreshqian();
  for (FamilyShopItem* card : grid->node->all<FamilyShopItem>()) card->showState();
}

void FamilyShopItem::onCreate() {
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), true);
  PlayerPushShowHandler::addClickShow(make<RewardBean>(Statics::TYPE_FAMILY_MEDAL, 0, 1), obj_Icon_Friend.get());
  for (Node* part : {node.get(), paintNode->node.get()})
    touch(part).click.add(this, &FamilyShopItem::onEvent_but_Click);
}

bool FamilyShopItem::isSold(const Ref<PomFamilyShop>& offer) {
  return UserBean::own()->gameData->familyBlock->shopBuyHistory.contains(offer->id);
}

void FamilyShopItem::setMysticShopDefBean(const Ref<PomFamilyShop>& offer) {
  constexpr int kPictureSize = 110, kPictureDepth = 101;
  shopItem = offer;
  shopDef = Fm_ShopDef::datas[offer->shopItemId];
  rewardBean = make<RewardBean>(shopDef->Type, shopDef->ItemId, shopDef->Number);
  label_Title->setText(rewardBean->getItemName());
  labelType->setText(rewardBean->getTypeName());
  label_Count->setText(std::to_string(shopDef->Number));
  label_Price->setText(std::to_string(shopDef->price));
  showItemIcon(paintNode, *rewardBean, kPictureSize, kPictureDepth);
  PlayerPushShowHandler::addClickShow(rewardBean, paintNode->node.get());
  showState();
}

void FamilyShopItem::showState() {
  obj_Finish->setActive(isSold(shopItem));
  ButtonState& price = ButtonState::of(label_Price->node->parent());
  if (isSold(shopItem))
    price.flat(textOf(ShelfText::soldOut));
  else if (ownMedals() < shopDef->price)
    price.flat(kLacksMedals);
  else
    price.ready();
}

void FamilyShopItem::onEvent_but_Click(Node*) {
  if (ButtonState::of(label_Price->node->parent()).refuses()) return;
  const auto bought = [card = Ptr(this)](int code) {
    if (card && code == Callback::SUCCESS) card->showState();
  };
  const auto buy = [offer = shopItem, bought] {
    FamilyNetSender::send_FamilyShop_Buy(ownFamily().family->id, offer, bought);
  };
  UIHelp::showTip_NoTitle(filled(Lan::isSpend, shopDef->price, "xz", shopDef->Number, rewardBean->getItemName()),
                          Lan::but_yes, Lan::but_no, ifConfirmed(buy));
}

// ---- the medal shop

static int purchasesLeft(const Fm_PShopDefBean& goods) {
  if (goods.Times < 1) return INT_MAX;
  return std::max(goods.Times - UserBean::own()->gameData->familyBlock->getFamilyPShopBuyTime(goods.ID), 0);
}

void FamilyPShop::onCreate() {
  setShowAnim(true);
  addCloseButton(594, 335);
  init();
}

void FamilyPShop::init() {
  auto goods = rowsWith(Fm_PShopDef::datas, [](auto& row) { return row.isOnSale(ServerTime::now()); });
  exchangeSort(
      goods, [](auto& a, auto& b) { return std::tie(a->UnlockRange, a->Order) < std::tie(b->UnlockRange, b->Order); });
  const auto entries = entriesHolding(goods, &FamilyPShopItemDate::defBean);
  refill(*grid, entries, obj_Item);
}

void FamilyPShop::onFrame() {
  DialogBehaviour::onFrame();
  label_Score->setText("[27323A]" + std::to_string(ownMedals()));
}

void FamilyPShopItem::initItem(const Ref<GridItem_Data>& data) {
  bean = data.as<FamilyPShopItemDate>()->defBean;
  setInfo();
}

void FamilyPShopItem::setInfo() {
  const auto item = make<RewardBean>(bean->ItemType, bean->ItemID, bean->ItemNumber);
  label_Title->setText(bean->Name);
  label_Desc->setText(item->getItemDesc());
  label_ShowPrice->setText("x" + std::to_string(bean->ItemNumber));
  player->setShowFullRect(GoodsCard::kItemSize);
  showItemIcon(player, *item, GoodsCard::kPictureSize, GoodsCard::kPictureDepth);
  showPeriod();
  locknode->setActive(isLocked());
  if (isLocked()) label_lock->setText(Fm_Range::datas[bean->UnlockRange]->Name + textOf(FamilyText::unlocks));
  if (!butPrice)
    butPrice = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::PURCHES, BUTTON_CURRENCY::FamilyXZ, Lan::buy, 0,
                                               -234, [this](Node* button) { onEvent_Buy(button); });
  butPrice->node->name = "Buy";
  butPrice->setPrice(bean->Price);
  PriceTag::of(butPrice.get()).setTooDear(bean->Price > float(ownMedals()));
  ButtonState::of(butPrice).readyIf(!isLocked(), label_lock->text());
  uiUpdate();
}

void FamilyPShopItem::showPeriod() {
  static const std::map<int, std::string> kPeriods = {{Fm_PShopDefBean::daily, "每天重置"},
                                                      {Fm_PShopDefBean::weekly, "每周重置"},
                                                      {Fm_PShopDefBean::monthly, "每月重置"},
                                                      {Fm_PShopDefBean::once, "特惠礼包"}};
  if (kPeriods.contains(bean->UnlockType)) label_ResetType->setText(kPeriods.at(bean->UnlockType));
  label_ResetType->node->setActive(bean->UnlockType != Fm_PShopDefBean::once);
  const int64_t left = bean->FinishTime == "-1" ? 0 : Date::parseDate(bean->FinishTime, true) - ServerTime::now();
  label_Time->setText(left > 0 ? filled("剩余时间:{0}天", left / (kDay)) : "");
}

void FamilyPShopItem::uiUpdate() {
  if (!bean) return;
  label_RemainBuyTimes->setText(
      bean->Times < 1 ? "" : textOf(FamilyText::mayBeBought) + filled("{0}/{1}", purchasesLeft(*bean), bean->Times));
}

void FamilyPShopItem::onEvent_Buy(Node*) {
  if (ButtonState::of(butPrice).refuses()) return;
  if (purchasesLeft(*bean) < 1) return UIHelp::showToast("可购买机会已经用完了~");
  if (bean->Price > float(ownMedals())) return UIHelp::showToast(kLacksMedals);
  UIHelp::showFamilyMutiDuiDialog(bean);
}

// ---- choosing how many to buy

void FamilyMutiDuiDialog::onCreate() {
  addParts();
  butPrice = PellixButtonCurrency::addButton(node->child("Button"), BUTTON_TYPE::PURCHES, BUTTON_CURRENCY::FamilyXZ,
                                             Lan::buy, 0, 0, [this](Node* button) { onEvent_but_Confrim(button); });
  butPrice->node->name = "Confirm";
}

void FamilyMutiDuiDialog::setData(const Ref<Fm_PShopDefBean>& goods) {
  bean = goods;
  maxCount = purchasesLeft(*bean);
  const int affordable = bean->Price > 0 ? int(float(ownMedals()) / bean->Price) : maxCount;
  show(bean->ItemType, bean->ItemID, RewardBean::getItemName(bean->ItemType, bean->ItemID),
       std::min(maxCount, affordable), 1);
}

void FamilyMutiDuiDialog::refreshInfo() {
  stepper->label->setText(maxCount == INT_MAX ? std::to_string(selectCount) : filled("{0}/{1}", selectCount, maxCount));
  butPrice->setPrice(float(selectCount) * std::trunc(bean->Price));
}

void FamilyMutiDuiDialog::onEvent_but_Confrim(Node* button) {
  if (selectCount > 0) FamilyNetSender::send_FamilyPShop_Buy(bean->ID, selectCount, {});
  closeDialog(button);
}

}  // namespace game
