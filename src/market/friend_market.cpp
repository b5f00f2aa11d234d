#include "market/friend_market.h"

#include "api/friends.h"
#include "engine/touch/taps.h"
#include "engine/values/numbers.h"
#include "market/market_requests.h"
#include "player/own_formulas.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

static std::string buyersPriceOf(const PomMarketItem& lot) {
  return std::to_string(FormulaHandle::getMarketBuyPrice(lot.player_id, lot.marketPrice, lot.sum));
}

static void showLotBought(const callbackInt& callInt) {
  UIHelp::showToast(textOf(GeneralText::bought));
  if (callInt) callInt(Callback::SUCCESS);
}

// ---- the stall

FriendMarketInterface* UIHelp::showFriendMarketInteface(int playerId, const std::string& name,
                                                        const List<Ref<PomMarket>>& markets, callbackInt callInt) {
  auto* stall = open<FriendMarketInterface>("market/FriendMarket");
  if (!stall) return nullptr;
  stall->setShowPlayerId(playerId, name);
  stall->setMarkets(markets);
  stall->setDialogCallInt(std::move(callInt));
  return stall;
}

void FriendMarketInterface::onCreate() {
  StallScreen::onCreate();
  instance = this;
  addCloseButton(572, 317);
}

void FriendMarketInterface::setShowPlayerId(int id, const std::string& name) {
  marketItems = {};
  // The last seller's goods must not be for sale under the new seller's name while the reply is pending.
  grid->clear();
  setNetReadyFlag(false);
  playerId = id;
  nickName = name;
  PlayerHead::in(*imgNode).show(playerId, 0, Avatar::SIZE_SMALL);
  NetSender::sendMarket_CheckPlayerMarket(playerId);
  label_Title->setText(filled(textOf(MarketText::stallOf), nickName));
  MarketBuyDialog::pwdbackup.clear();
}

void FriendMarketInterface::setMarkets(const List<Ref<PomMarket>>& list) {
  markets = list;
  obj_Left->setActive(!markets.isNull());
  obj_Right->setActive(!markets.isNull());
}

void FriendMarketInterface::initList(const List<Ref<PomMarketItem>>& lots) {
  marketItems = lots;
  grid->clear();
  setNetReadyFlag(true);
  GridAdapter::Entries entries;
  for (int place = 0; place < Trade::kPlaces; ++place) {
    const auto entry = make<FriendMarketItem_Data>();
    entry->pomMarketItem = Market::lotAt(marketItems, place);
    if (entry->pomMarketItem) {
      entry->isShowPosition = entry->pomMarketItem->isAd;
      entry->isDevelperAccount = PlayerFriends::isDeveloperAccount(playerId);
    }
    entries.add(entry);
  }
  grid->setListData(entries, item.get(), GRID_TYPE_NONE, true);
  // The stall is filled again when a lot is gone, and the seller can have replaced others, too.
  Taps::countAsNew(grid->node.get(), Taps::toSee);
}

void FriendMarketInterface::refreshList() {
  if (FriendMarketInterface* stall = getInstance()) stall->initList(stall->marketItems);
}

void FriendMarketInterface::walkOn(int stalls) {
  const auto shown = firstRow(markets, [&](auto& stall) { return stall.player_id == playerId; });
  if (!shown) return;
  const Ref<PomMarket> next = markets[(markets.indexOf(shown) + stalls + markets.size()) % markets.size()];
  setShowPlayerId(next->player_id, next->nickname);
}

void FriendMarketInterface::onEvent_Head(Node*) { UIHelp::showPlayerInfo(playerId); }

// ---- a place of the stall

void FriendMarketItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<FriendMarketItem_Data>();
  setBean(entry->pomMarketItem, entry->isShowPosition, entry->isDevelperAccount);
}

void FriendMarketItem::setBean(const Ref<PomMarketItem>& lot, bool isAdvertised, bool isTheTowns) {
  pomMarketItem = lot;
  isShowPosition = isAdvertised;
  isDeveloperAccount = isTheTowns;
  Market::showLot(node.get(), lot, isAdvertised);
  bg_Normal->child("Sprite")->setActive(bool(lot));
  if (!lot) return;
  label_Price->node->parent()->setActive(true);
  label_Price->setText(buyersPriceOf(*lot));
  const bool isCompared =
      Trade::isTraded(lot->type, lot->id) && !(isTheTowns && lot->type == Statics::TYPE_BUILDMATERIAL);
  const int difference = isCompared ? lot->marketPrice - Trade::basePrice(lot->type, lot->id) : 0;
  Market::showCount(label_Count.get(), lot->sum, difference == 0 ? "" : Market::differenceText(difference));
}

void FriendMarketItem::onEvent_but_Buy(Node*) {
  if (!pomMarketItem) return;
  if (pomMarketItem->isSold) return Market::toast(MarketText::soldAlready);
  UIHelp::showMarketBuyDialog(pomMarketItem, [row = Ptr(this), lot = pomMarketItem](int) {
    lot->setSold(true);
    if (row) row->setBean(lot, row->isShowPosition, row->isDeveloperAccount);
  });
}

// ---- buying

MarketBuyDialog* UIHelp::showMarketBuyDialog(const Ref<PomMarketItem>& pomMarketItem, callbackInt callInt) {
  if (pomMarketItem->passwd.empty()) {
    NetSender::sendMarket_BuyGoods(pomMarketItem->player_id, pomMarketItem->bean_id, "",
                                   [callInt](int) { showLotBought(callInt); });
    return nullptr;
  }
  auto* dialog = open<MarketBuyDialog>("market/MarketBuyDialog");
  if (dialog) dialog->setMarketBean(pomMarketItem, std::move(callInt));
  return dialog;
}

void MarketBuyDialog::onCreate() {
  constexpr int x = 100, y = -221;
  instance = this;
  setShowAnim(true);
  Market::addBigButton(node.get(), BUTTON_COLOR::PAPER, Lan::but_contle, -x, y, [this](Node* at) { closeDialog(at); });
  Market::addBigButton(node.get(), BUTTON_COLOR::YELLOR, Lan::but_confirm, x, y,
                       [this](Node* button) { onEvent_but_Contrim(button); });
  pwd = pwdbackup;
  label_Pwd->setText(pwd);
  pwdInput->setCallInt([this](int key) {
    pwdInput->typeInto(pwd, key);
    pwdbackup = pwd;
    label_Pwd->setText(pwdbackup);
  });
}

void MarketBuyDialog::setMarketBean(const Ref<PomMarketItem>& lot, callbackInt call) {
  pomMarketItem = lot;
  callInt = std::move(call);
  const std::string name = RewardBean::getItemName(lot->type, lot->id);
  const std::string tax = general(FormulaHandle::getShowShui(lot->player_id) * 100);
  node->child<Label>("Label_Tip")->setText("是否购买" + name + "(税率" + tax + "%)？");
  node->child<Label>("Item/Label_Title")->setText(name);
  node->child<Label>("Item/Food/Label_Count")->setText(std::to_string(lot->sum));
  node->child<Label>("Item/Currency_Coins/Label_Price")->setText(buyersPriceOf(*lot));
  Market::showGoods(node->child("Item/Food"), lot->type, lot->id, Market::kIconOnStall);
  Market::showLock(node->child("Item/Lock"), *lot);
  node->child("Bar_Pwd")->setActive(!lot->passwd.empty());
}

void MarketBuyDialog::onEvent_PwdZone(Node*) {
  pwd = "";
  label_Pwd->setText(pwd);
  pwdInput->node->setActive(true);
}

void MarketBuyDialog::onEvent_but_Contrim(Node*) {
  hideKeypad();
  if (pomMarketItem->passwd.empty()) return sendBuy("");
  if (label_Pwd->text().empty()) return Market::toast(MarketText::enterPassword);
  sendBuy(label_Pwd->text());
}

void MarketBuyDialog::sendBuy(const std::string& password) {
  const callbackInt bought = closeAfterSuccess(this, [opener = callInt] { showLotBought(opener); });
  NetSender::sendMarket_BuyGoods(pomMarketItem->player_id, pomMarketItem->bean_id, password, bought);
}

}  // namespace game
