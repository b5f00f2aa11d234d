#include "market/market_screen.h"

#include "api/main_screen.h"
#include "common/installation.h"
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/statics.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/values/numbers.h"
#include "market/market_requests.h"
#include "player/own_formulas.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- the screen

void UIHelp::showMarketPanel() {
  if (UserBean::own()->getRestaurantLevel() < PellixStatic::LOCK_LV_MARKET)
    return showToast(filled(textOf(DialogText::marketOpensAt), PellixStatic::LOCK_LV_MARKET));
  open<MarketInteface>("market/Market");
}

void Market::clearStalls() { MarketInteface::markets = List<Ref<PomMarket>>(); }

void MarketInteface::refreshMarket(const List<Ref<PomMarket>>& list) {
  markets = list;
  if (MarketInteface* screen = getInstance())
    screen->initList();
  else
    UIHelp::showMarketPanel();
}

void MarketInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(575, 375);
}

void MarketInteface::initList() {
  grid->clear();
  const auto entries = entriesHolding(markets, &MarketItem_Data::pomMarket);
  grid->setListData(entries, item.get(), GRID_TYPE_NONE, true);
}

static std::string marketLevelText(int level) {
  if (level < PellixStatic::MAXLevel_Market) return UIUntils::levelText(level);
  return PellixStatic::isSarftVerstion ? "等级已满" : UIUntils::levelText(level) + " (Max)";
}

void MarketInteface::onFrame() {
  DialogBehaviour::onFrame();
  if (stage != Stage::open) return;
  const int64_t left = NetSender::lastRandomMarketTime + PellixStatic::market_refreshTime - ServerTime::now();
  if (left < 0) NetSender::sendMarket_CheckRandomMarket(false);
  label_Refresh->setText(UIUntils::timeText(std::max<int64_t>(left, 0)));
  label_Lv->setText(marketLevelText(Market::ownBlock().getLevel()));
  tipPoint->setCount(MainScreen::soldGoods());
  wanttipPoint->setCount(MainScreen::endedOrders());
}

void MarketInteface::onEvent_but_MyMarket(Node* button) {
  closeDialog(button);
  UIHelp::showMyMarketInteface({});
}

void MarketInteface::onEvent_but_MyWant(Node* button) {
  closeDialog(button);
  UIHelp::showMyWantIntefaceNoNet();
}

void MarketInteface::onEvent_but_Upgrade(Node*) {
  const int level = Market::ownBlock().getLevel();
  if (level >= PellixStatic::MAXLevel_Market) return Market::toast(MarketText::fullyGrown);
  const int needed = MarketLvDef::datas[level - 1]->RestaurantLv;
  if (UserBean::own()->getRestaurantLevel() < needed)
    return UIHelp::showToast(filled(textOf(MarketText::needsRestaurantLevel), needed));
  UIHelp::showMarketUpgrade();
}

// ---- a stall's sign

void MarketItem::onCreate() { SoundEventer::add_But_ClickSound(node.get()); }

void MarketItem::setMarketBean(const Ref<PomMarket>& stall) {
  constexpr int roomForCount = 88;
  pomMarket = stall;
  Market::showGoods(node->child("Food"), stall->icon_type, stall->icon_id, Market::kIconOnStall);
  node->child<Label>("Title/Label_Title")->setText(RewardBean::getItemName(stall->icon_type, stall->icon_id));
  auto* count = node->child<Label>("Food/Label_Count");
  count->setText("x" + std::to_string(stall->item_sum));
  Market::squeeze(count, roomForCount);
  const int price = FormulaHandle::getMarketBuyPrice(stall->player_id, int(stall->market_price), int(stall->item_sum));
  node->child<Label>("Price/Label_Price")->setText(std::to_string(price));
  PlayerHead::in(*imgNode).show(stall->player_id, 0, Avatar::SIZE_SMALL);
  label_RefreshTime->node->setActive(stall->player_id == Statics::DEVELOPER_USER_ID);
}

void MarketItem::uiUpdate() {
  if (!pomMarket || pomMarket->player_id != Statics::DEVELOPER_USER_ID) return;
  const int64_t left = Market::ownBlock().getTavrMarketNextUpdateTime() - ServerTime::now();
  label_RefreshTime->setText(UIUntils::timeText(left));
  if (left < 1 && MarketInteface::getInstance() && !isRefreshed) {
    isRefreshed = true;
    NetSender::sendMarket_CheckRandomMarket(true);
  }
}

void MarketItem::onEvent_but_ClickItem(Node* row) {
  const Ref<PomMarket> stall = pomMarket;
  if (MarketInteface* screen = MarketInteface::getInstance()) screen->closeDialog(row);
  UIHelp::showFriendMarketInteface(stall->player_id, stall->nickname, MarketInteface::markets,
                                   [](int) { UIHelp::showMarketPanel(); });
}

// ---- the next level

MarketUpgrade* UIHelp::showMarketUpgrade() {
  auto* dialog = open<MarketUpgrade>("market/MarketUpgrade");
  if (dialog) dialog->setUpgradeInfo();
  return dialog;
}

void MarketUpgrade::onCreate() {
  constexpr int x = 110, y = -122;
  setShowAnim(true);
  Market::addBigButton(node.get(), BUTTON_COLOR::PAPER, Lan::but_contle, -x, y, [this](Node* at) { closeDialog(at); });
  Market::addBigButton(node.get(), BUTTON_COLOR::YELLOR, Lan::but_confirm, x, y,
                       [this](Node* button) { onEvent_but_Confirm(button); });
}

void MarketUpgrade::setUpgradeInfo() {
  const int level = Market::ownBlock().getLevel();
  def = MarketLvDef::datas[level - 1];
  const Node* price = node->child("Upgrade/Currency_Coins");
  price->child("Icon_Gold")->setActive(def->CurrencyType == Statics::TYPE_COINS);
  price->child("Icon_Crystal")->setActive(def->CurrencyType == Statics::TYPE_CRYSTALS);
  price->child<Label>("Label_Price")->setText(std::to_string(def->Price));
  node->child<Label>("Effect/CurLv")->setText(UIUntils::levelText(level));
  node->child<Label>("Effect/NextLv")->setText(UIUntils::levelText(level + 1));
  const int ceilingPercent = toInt(MarketLvDef::datas[level]->Multiple * 1000) / 10;
  node->child<Label>("Effect/PriceAdd")->setText(std::to_string(ceilingPercent) + "%");
}

void MarketUpgrade::onEvent_but_Confirm(Node* button) {
  const UserBean& user = *UserBean::own();
  if (def->CurrencyType == Statics::TYPE_COINS && user.getCoins() < def->Price)
    return UIHelp::showToast(filled(Lan::coinsLass2, def->Price, user.getCoins()));
  if (def->CurrencyType == Statics::TYPE_CRYSTALS && user.getCrystals() < def->Price)
    return UIHelp::showToast(Lan::crystalLass);
  NetSender::sendMarket_Upgrade({});
  closeDialog(button);
}

}  // namespace game
