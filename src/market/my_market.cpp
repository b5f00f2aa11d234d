#include "market/my_market.h"

#include "api/visits.h"
#include "defs/numbers/statics.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "market/goods_pickers.h"
#include "market/market_requests.h"
#include "player/own_formulas.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static void askToSpend(MarketText question, int crystals, std::function<void()> agreed) {
  UIHelp::showTip_NoTitle(filled(textOf(question), crystals), Lan::but_yes, Lan::but_no, ifConfirmed(agreed));
}

// ---- the stall

MyMarketInterface* UIHelp::showMyMarketIntefaceNoNet() { return open<MyMarketInterface>("market/MyMarket"); }

void UIHelp::showMyMarketInteface(callbackInt callInt) {
  const Ptr stall(showMyMarketIntefaceNoNet());
  if (!stall) return;
  stall->setDialogCallInt(std::move(callInt));
  stall->setNetReadyFlag(false);
  NetSender::sendMarket_CheckSelfMarket([stall](const List<Ref<PomMarketItem>>& lots) {
    if (!stall) return;
    stall->setNetReadyFlag(true);
    stall->initList(lots);
  });
}

void Market::showOwnStall(const List<Ref<PomMarketItem>>& lots) {
  if (auto* stall = UIHelp::showMyMarketIntefaceNoNet()) stall->initList(lots);
}

void MyMarketInterface::onCreate() {
  StallScreen::onCreate();
  instance = this;
  label_Title->setText(textOf(MarketText::ownStall));
  addOwnersButtons([this](Node* button) { onEvent_but_GetAll(button); });
}

void MyMarketInterface::onFrame() {
  StallScreen::onFrame();
  showOwnPicture();
  offerToCollect(countWith(marketItems, [](auto& lot) { return lot.isSold; }));
  const int64_t left = Market::ownBlock().getNextAdTime() - ServerTime::now();
  label_Ad->setText(left < 1 ? textOf(MarketText::advertIsReady)
                             : textOf(MarketText::advertReadyIn) + UIUntils::timeText(left));
}

void MyMarketInterface::onDestroy() { GoodListInteface::lasttab = -1; }

void MyMarketInterface::initList(const List<Ref<PomMarketItem>>& lots) {
  marketItems = lots;
  Market::ownData().setMyMarketGoods(marketItems);
  if (grid->getDataList().empty()) addPlaces();
  bool isInvitationPlaced = Market::ownBlock().isInviteUnlock();
  for (const Ref<GridItem_Data>& place : grid->getDataList()) {
    auto& entry = dynamic_cast<MyMarketItemBean&>(*place);
    entry.bean = Market::lotAt(marketItems, entry.placeId);
    const bool isLocked = !entry.bean && entry.placeId >= Market::ownBlock().unlockCount();
    entry.isInvitPosition = isLocked && !isInvitationPlaced;
    isInvitationPlaced |= isLocked;
  }
  grid->refreshItemsData();
}

// The rows stay while the stall is open, because news of a sale can arrive while the player's finger is on one.
void MyMarketInterface::addPlaces() {
  GridAdapter::Entries places;
  for (int place = 0; place < Trade::kPlaces; ++place) {
    const auto entry = make<MyMarketItemBean>();
    entry->placeId = place;
    places.add(entry);
  }
  grid->setListData(places, item.get(), GRID_TYPE_NONE, true);
}

void MyMarketInterface::refreshList() {
  if (MyMarketInterface* stall = getInstance()) stall->initList(Market::ownData().getMyMarketGoods());
}

void MyMarketInterface::onEvent_but_GetAll(Node*) {
  for (const Ptr<GridItem>& row : grid->getTransList())
    if (row) row->node->get<MyMarketItem>()->excete_getReward();
}

// ---- a place of the stall

// Lessons point at the first button of a place, so the button for listing goods must be added first.
void MyMarketItem::initWidget() {
  if (but_PullOn) return;
  const auto add = [this](BUTTON_COLOR colour, const std::string& text, void (MyMarketItem::*tap)(Node*)) {
    return PellixButton::addButton(node.get(), BUTTON_SIZE::SMALL104, colour, text, 0, -92,
                                   [this, tap](Node* button) { (this->*tap)(button); });
  };
  but_PullOn = add(BUTTON_COLOR::NEW, textOf(MarketText::putOn), &MyMarketItem::onEvent_but_PullOn);
  but_PullOff = add(BUTTON_COLOR::RED, textOf(MarketText::pullOff), &MyMarketItem::onEvent_but_PullOff);
  but_Unlock = add(BUTTON_COLOR::YELLOR, Lan::but_unlock, &MyMarketItem::onEvent_but_Unlock);
  SoundEventer::add_But_ClickSound(node->child("addMenu"));
}

void MyMarketItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<MyMarketItemBean>();
  isInvitPosition = entry->isInvitPosition;
  setBean(entry->placeId, entry->bean);
}

void MyMarketItem::setBean(int place, const Ref<PomMarketItem>& lot) {
  placeId = place;
  bean = lot;
  const bool isLocked = !bean && placeId >= Market::ownBlock().unlockCount();
  const bool isFree = !bean && !isLocked;
  const bool isSold = bean && bean->isSold;
  const bool isOnSale = bean && !isSold;
  Market::showLot(node.get(), bean, bean && bean->isAd);
  for (Node* part : {node->child("show_Lock"), but_Unlock->node.get()}) part->setActive(isLocked);
  ButtonState::of(but_Unlock).readyIf(!isInvitPosition, "通过好友系统中的邀请好友解锁");
  for (Node* part : {node->child("addMenu"), but_PullOn->node.get()}) part->setActive(isFree);
  for (Node* part : {node->child("Food/Label_Count"), but_PullOff->node.get()}) part->setActive(isOnSale);
  node->child("Currency_Coins")->setActive(isSold);
  node->child<Label>("show_Lock/Sprite/Label")
      ->setText(textOf(isInvitPosition ? LabelText::opensByInvitation : LabelText::opensForCrystals));
  if (!bean) return;
  Market::liftIcon(node->child("Food"), bean->type);
  node->child<Label>("Currency_Coins/Label_Price")->setText(std::to_string(int64_t(bean->marketPrice) * bean->sum));
  if (isOnSale) setGoodsPrice();
}

void MyMarketItem::setGoodsPrice() {
  const int difference = bean->marketPrice - Trade::basePrice(bean->type, bean->id);
  const bool isTold =
      Trade::isTraded(bean->type, bean->id) && (difference != 0 || bean->type == Statics::TYPE_STORAGE_DISH);
  Market::showCount(node->child<Label>("Food/Label_Count"), bean->sum,
                    isTold ? Market::differenceText(difference) : "");
}

static void collectLot(const Ref<PomMarketItem>& lot) {
  NetSender::sendMarket_GetGoodsIncome(lot, [](int) { MyMarketInterface::refreshList(); });
}

void MyMarketItem::excete_getReward() {
  if (bean && bean->isSold) collectLot(bean);
}

void MyMarketItem::onEvent_but_PullOn(Node*) { UIHelp::showGoodList(placeId); }

void MyMarketItem::onEvent_but_PullOff(Node*) {
  if (!bean->passwd.empty()) {
    UIHelp::showMyMarketTip(bean);
    return;
  }
  askToSpend(MarketText::reallyPullOff, Trade::kPullOffFee,
             [lot = bean] { NetSender::sendMarket_PullOff(lot, [](int) { MyMarketInterface::refreshList(); }); });
}

void MyMarketItem::onEvent_but_Unlock(Node*) {
  if (ButtonState::of(but_Unlock).refuses()) return;
  const int price = FormulaHandle::getUnlockPositionPrice();
  if (UserBean::own()->getCrystals() < price) return UIHelp::showToast(Lan::crystalLass);
  askToSpend(MarketText::reallyUnlock, price, [] { NetSender::sendMarket_ExpendsMarket(); });
}

void MyMarketItem::onEvent_but_ClickItem(Node*) {
  if (bean && bean->isSold) UIHelp::showMarketSellDialog(bean, this, node.get());
}

// ---- taking a locked lot down

MyMarketTip* UIHelp::showMyMarketTip(const Ref<PomMarketItem>& bean) {
  auto* tip = open<MyMarketTip>("market/MyMarketTip");
  if (tip) tip->setdata(bean);
  return tip;
}

void MyMarketTip::onStart() { CTUTools::tofan(node.get()); }

void MyMarketTip::setdata(const Ref<PomMarketItem>& lot) {
  bean = lot;
  const std::string question = filled("[4b1717]是否花费[388a3e]@zsx{0}[4b1717]下架该商品？", Trade::kPullOffFee);
  node->child<UIEmojiLabel>("textbg/textLabel")->setText(question, /*emojiEnable=*/false, /*currencyEnable=*/true);
  mimalabel->setText(bean->passwd);
}

void MyMarketTip::onEvent_but_PullOff(Node*) {
  NetSender::sendMarket_PullOff(bean, closeAfterSuccess(this, MyMarketInterface::refreshList));
}

// ---- a sold lot

MarketSelledDialog* UIHelp::showMarketSellDialog(const Ref<PomMarketItem>& marketItem, MyMarketItem* myMarketItem,
                                                 Node* showObj) {
  auto* dialog = open<MarketSelledDialog>("market/MarketSelled");
  if (dialog) dialog->setMarketInfos(marketItem, myMarketItem, showObj);
  return dialog;
}

void MarketSelledDialog::setMarketInfos(const Ref<PomMarketItem>& lot, MyMarketItem* row, Node* showObj) {
  marketItem = lot;
  myMarketItem = row;
  node->setWorldPosition(showObj->worldPosition());
  if (lot->passwd.empty() && UserBean::own()->friends.isBlockUser(lot->purchaserUserId)) {
    lot->purchaserUserId = Statics::DEVELOPER_USER_ID;
    lot->purchaserNickname = Trade::kSomebody;
  }
  node->child<Label>("Info")->setText(lot->purchaserNickname + textOf(LabelText::hasBoughtYourGoods));
  const bool isNameless =
      lot->purchaserUserId == Statics::DEVELOPER_USER_ID && lot->purchaserNickname == Trade::kSomebody;
  node->child("Visit")->setActive(!isNameless);
  if (isNameless) node->child("getCoins")->setPosition({0, node->child("getCoins")->position().y});
}

void MarketSelledDialog::onEvent_Visit(Node* button) {
  const int buyer = marketItem->purchaserUserId;
  closeDialog(button);
  NetSender::sendVisit(buyer, NetSender::VISIT_FOLLOW, 0, {}, false);
}

void MarketSelledDialog::onEvent_GetCoins(Node* button) {
  if (marketItem->isSold) {
    SoundEventer::play_reward_get();
    collectLot(marketItem);
  }
  closeDialog(button);
}

}  // namespace game
