#include "market/my_wants.h"

#include "api/main_screen.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "market/market_requests.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static Ref<PomMarketBuy> wantAt(const List<Ref<PomMarketBuy>>& wants, int slot) {
  return firstRow(wants, [=](auto& want) { return want.buyIndex == slot; });
}

static int64_t timeLeftOf(const PomMarketBuy& want) {
  return want.createTime + Trade::orderLifetime() - ServerTime::now();
}
static bool isFilled(const PomMarketBuy& want) { return want.purchasingSum >= want.itemSum; }
static bool isRunning(const PomMarketBuy& want) { return !isFilled(want) && timeLeftOf(want) >= 0; }

static std::string averagePriceOf(const PomMarketBuy& want) {
  if (want.purchasingSum == 0) return "0";
  const float deposit = (1 + Trade::taxRate()) * float(int64_t(want.itemSum) * want.purchasingPrice);
  return upTo((deposit - float(want.purchasingBalance)) / float(want.purchasingSum), 1);
}

static int vipLevelFor(int slot) {
  return VIP::datas.indexOf(firstRow(VIP::datas, [=](auto& level) { return level.MarketPlace > slot; }));
}

// ---- the screen

MyWantInterface* UIHelp::showMyWantIntefaceNoNet() {
  const Ptr screen(open<MyWantInterface>("market/MyWant"));
  if (!screen) return nullptr;
  screen->setNetReadyFlag(false);
  NetSender::sendMarket_CheckWants([screen](const List<Ref<PomMarketBuy>>& wants) {
    if (!screen) return;
    screen->setNetReadyFlag(true);
    screen->initList(wants);
  });
  return screen.get();
}

void MyWantInterface::onCreate() {
  StallScreen::onCreate();
  instance = this;
  addOwnersButtons([this](Node* button) { onEvent_but_GetAll(button); });
}

void MyWantInterface::onFrame() {
  constexpr float secondsBetweenUpdates = 5;
  StallScreen::onFrame();
  showOwnPicture();
  offerToCollect(MainScreen::endedOrders());
  refreshtime += Clock::frameTime();
  if (refreshtime <= secondsBetweenUpdates) return;
  refreshtime = 0;
  NetSender::sendMarket_CheckWants({});
}

int MyWantInterface::getUnlockCount() const { return Trade::orderSlots(UserBean::own()->getVipLevel()); }

void MyWantInterface::initList(const List<Ref<PomMarketBuy>>& wants) {
  marketItems = wants;
  Market::ownData().setMyMarketWants(marketItems);
  grid->clear();
  mlistItems.clear();
  GridAdapter::Entries entries;
  for (int slot = 0; slot < VIP::datas.last()->MarketPlace; ++slot) {
    const auto entry = make<MyWantItemBean>();
    entry->placeId = slot;
    entry->isInvitPosition = slot >= getUnlockCount();
    if (!entry->isInvitPosition) entry->bean = wantAt(marketItems, slot);
    mlistItems.add(entry);
    entries.add(entry);
  }
  grid->setListData(entries, item.get(), GRID_TYPE_NONE, false);
}

void MyWantInterface::refreshListMsg() {
  marketItems = Market::ownData().getMyMarketWants();
  for (const Ref<MyWantItemBean>& entry : mlistItems) {
    if (entry->isInvitPosition) continue;
    entry->bean = wantAt(marketItems, entry->placeId);
    entry->item->setBean(entry->placeId, entry->bean);
  }
}

void MyWantInterface::refreshList() {
  if (MyWantInterface* screen = getInstance()) screen->initList(screen->marketItems);
}

void MyWantInterface::onEvent_but_GetAll(Node*) {
  if (MainScreen::endedOrders() < 1) return UIHelp::showToast("没有可收取的订单");
  NetSender::sendMarket_GetWants({});
}

// ---- a slot

void MyWantItem::initWidget() {
  if (but_Order) return;
  const auto add = [this](BUTTON_COLOR colour, const std::string& text, ClickCallback click) {
    return PellixButton::addButton(node.get(), BUTTON_SIZE::SMALL104, colour, text, 0, -228, std::move(click));
  };
  const auto settle = [this](Node* button) { onEvent_but_Settle(button); };
  but_Collect = add(BUTTON_COLOR::YELLOR, Lan::but_getReward, settle);
  ButtonState::of(but_Collect).claim();
  but_Order = add(BUTTON_COLOR::NEW, textOf(MarketText::orderIt), [this](Node* button) { onEvent_but_Order(button); });
  but_Cancel = add(BUTTON_COLOR::RED, textOf(MarketText::withdraw), settle);
  SoundEventer::add_But_ClickSound(node->child("show/addMenu"));
}

void MyWantItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<MyWantItemBean>();
  lockflag = entry->isInvitPosition;
  setBean(entry->placeId, entry->bean);
  entry->item = this;
}

void MyWantItem::setBean(int slot, const Ref<PomMarketBuy>& want) {
  placeId = slot;
  bean = want;
  const bool isFree = !lockflag && !bean;
  const bool isTaken = !lockflag && bean;
  const bool runs = isTaken && isRunning(*bean);
  node->child("show_Lock")->setActive(lockflag);
  node->child("show")->setActive(!lockflag);
  for (Node* part : {node->child("show/addMenu"), but_Order->node.get()}) part->setActive(isFree);
  for (Node* part : {obj_Time.get(), but_Cancel->node.get()}) part->setActive(runs);
  for (Node* part : {obj_Order->child("show_Selled"), but_Collect->node.get()}) part->setActive(isTaken && !runs);
  obj_Order->setActive(isTaken);
  if (isTaken) showOrder();
  if (lockflag)
    node->child<Label>("show_Lock/Sprite/Label")->setText(filled(textOf(MarketText::opensAtVip), vipLevelFor(placeId)));
}

void MyWantItem::showOrder() {
  const auto write = [this](const char* path, const std::string& text) {
    obj_Order->child<Label>(path)->setText(text);
  };
  const std::string bought = std::to_string(bean->purchasingSum);
  const std::string wanted = "/" + std::to_string(bean->itemSum);
  Market::showGoods(obj_Order->child("Food"), bean->itemType, bean->itemId, Market::kIconOnStall);
  Market::liftIcon(obj_Order->child("Food"), bean->itemType);
  write("Label_Title", "[51926e]" + RewardBean::getItemName(bean->itemType, bean->itemId));
  write("show_Selled/Label", textOf(isFilled(*bean) ? MarketText::orderIsFilled : MarketText::orderHasExpired));
  std::string count = "[ff5757]" + bought + "[4B1717]" + wanted;
  if (isRunning(*bean)) count = "[4B1717]" + bought + wanted;
  if (isFilled(*bean)) count = "[0A9D14]" + bought + wanted;
  write("Food/Label_Count", count);
  write("Currency_Coins/Label_Price", std::to_string(bean->purchasingPrice));
  write("Currency_Coins (1)/Label_Price", averagePriceOf(*bean));
  write("Currency_Coins (2)/Label_Price", std::to_string(bean->purchasingBalance));
}

void MyWantItem::uiUpdate() {
  if (!bean || !obj_Time->active()) return;
  label_Time->setText(UIUntils::timeText(timeLeftOf(*bean)));
  if (!isRunning(*bean)) setBean(placeId, bean);
}

void MyWantItem::onEvent_but_Order(Node*) {
  NetSender::sendMarket_GetWantsPrice([slot = placeId](int) { UIHelp::showWantGoodList(slot); });
}

void MyWantItem::onEvent_but_Settle(Node*) { NetSender::sendMarket_GetWant(bean, {}); }

}  // namespace game
