#include "shop/shop_requests.h"

#include "api/feedback.h"
#include "api/pop_ups.h"
#include "api/recruitment.h"
#include "api/shop.h"
#include "api/warehouse.h"
#include "common/tool.h"
#include "defs/booking_time.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/items.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/core/analytics.h"
#include "model/beans/counters.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/beans/tasks/rewards.h"
#include "model/player/blocks/shop.h"
#include "protocol/gifts.h"
#include "protocol/shop.h"
#include "requests/net_sender.h"
#include "shop/currency/limit_shop.h"
#include "shop/shop_words.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "wire/flow.h"

namespace game::NetSender {

static void countSum(const std::string& event, int sum) { Analytics::event(event, "sum", std::to_string(sum)); }

// ---- coins

static std::string orderNumberFor(const CurrencyBean& pack) {
  constexpr int digits = 5;
  std::string number = "orderNo=" + std::to_string(ServerTime::now());
  for (int i = 0; i < digits; ++i) number += std::to_string(Tool::getRandom(10));
  return number + ";userId=" + std::to_string(pack.Id);
}

void sendBuyCurrency(const Ref<CurrencyBean>& bean) {
  auto request = make<BuyCurrencyRequest>();
  request->currencyId = bean->Id;
  request->orderId = orderNumberFor(*bean);
  ask(request, visibleAtOnce, [=](BuyCurrencyResponse& reply) {
    if (bean->CurrencyType != Statics::TYPE_CRYSTALS) return;
    if (!accepted(reply)) return;
    user->subCrystals(toInt(bean->Price));
    user->addCoins(reply.sum);
    UIHelp::showToast(textOf(VisitorText::bought));
    SoundEventer::play(SoundEventer::snd_casher);
  });
}

// ---- packages

static void openAtOnce(const Ref<RewardBean>& package) {
  const auto opened = [](int) { Warehouse::refreshPackages(); };
  if (P_PackDef::datas[package->id]->ObtainType == P_PackDefBean::TYPE_SELECT)
    return UIHelp::openGift(make<StorageItem>(package->type, package->id, 1), opened, 1);
  sendOpenGamePackage(package->id, 0, opened, package->getSum());
}

static void offerToOpen(const RewardList& rewards) {
  for (const Ref<RewardBean>& reward : rewards)
    if (reward->type == Statics::TYPE_GAME_PACKAGE)
      UIHelp::showTip_NoTitle(Lan::openGift, Lan::but_yes, Lan::but_no, ifConfirmed([reward] { openAtOnce(reward); }));
}

void sendBuy_PlayerPackage(const Ref<DiscountPackageDefBean>& bean, int sum, callbackInt callInt) {
  auto request = make<X11109Request>();
  request->dpId = bean->ID;
  request->sum = sum;
  ask(request, visibleAtOnce, [=](X11109Response& reply) {
    if (!accepted(reply, {{reply.ERROR_101, "无法使用货币购买"}, {reply.ERROR_100, "购买次数不足"}})) return;
    const PomRewardList& goods = *reply.rewardList;
    user->subCurrency(reply.price);
    addGoods(goods.furnitureList, {}, goods.staffList);
    showNewGirls(goods.staffList);
    addReward(goods.rewardList);
    UIHelp::showReward(goods.rewardList, [rewards = goods.rewardList](int) { offerToOpen(rewards); }, "");
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendGetVipReward(int vipLevel, callbackInt callInt) {
  auto request = make<GetVipRewardRequest>();
  request->vipLevel = vipLevel;
  ask(request, upToTenSeconds, [=](GetVipRewardResponse& reply) {
    if (!accepted(reply, {{reply.ERROR_FURNITURE_OUT_OF_LIMIT, "家具超出仓库上限，请卖出部分家具"},
                          {reply.ERROR_ITEM_OUT_OF_LIMIT, "道具超出仓库上限，请卖出部分道具"},
                          {reply.ERROR_STAFF_OUT_OF_LIMIT, "店员超出上限，请合体部分店员"},
                          {reply.ERROR_REWARDED, "该奖励已经领取"}}))
      return;
    user->getUserData()->vip_reward[vipLevel] = true;
    addGoods(reply.furnitures, reply.costumes, reply.staffs);
    showNewGirls(reply.staffs);
    addAndShowRewards(reply.rewards);
    user->subCurrency(reply.price);
    UIHelp::showToast("获取VIP奖励成功");
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- themes

static void receiveDraw(const PomRewardList& prizes) {
  List<Ref<Record>> shown;
  for (const Ref<RewardBean>& prize : prizes.rewardList) shown.add(prize);
  UIHelp::addRecuritDates(shown, true);
  user->furniture.addFurnitures(prizes.furnitureList, true);
  user->girls.addStaffs(prizes.staffList, true);
  showNewGirls(prizes.staffList);
}

static void countDraw(int tickets, bool useItem, const PomPrice& price) {
  if (useItem) return countSum("summon_deco_coupon", tickets);
  if (price.currencyType == Statics::TYPE_FRIENDSHIP) return countSum("summon_deco_friendship", tickets);
  countSum("summon_deco_diamond", tickets);
  countSum("summon_deco_diamons_sum", price.price);
}

void sendRollFurniture(const Ref<ThemePoolTypeBean>& typeBean, int themeType, int numType, bool useItem) {
  Recruitment::expectGirlWithoutDraw();
  auto request = make<X11108Request>();
  request->themeType = themeType;
  request->numType = numType;
  request->useItem = useItem;
  request->agreedPrice = useItem ? 0 : ThemePoolTypeDef::getActualPrice(themeType, numType == ROLL_FURNITURE_TEN);
  ask(request, [=](X11108Response& reply) {
    if (!accepted(reply, {{reply.ERROR_THEME_TYPE, "主题类型不合法"}})) return;
    const int draws = numType == ROLL_FURNITURE_TEN ? 10 : 1;
    const int tickets = draws * typeBean->ThemeCard;
    // Goals count payments, and a draw with tickets isn't one.
    if (reply.price->price > 0) user->subCurrency(reply.price);
    receiveDraw(*reply.rewardList);
    if (useItem) user->subItem(PellixStatic::TYPE_RECURIT, PellixStatic::ID_RECURIT_THEME, tickets);
    countDraw(tickets, useItem, *reply.price);
  });
}

// ---- the mystic shop

static void showMysticGoods(List<Ref<PomMysticShopItem>>& goods) {
  wire::updateInPlace(LimitShopInteface::itemList, goods);
  if (auto* shop = LimitShopInteface::getInstance()) shop->initList();
}

void send_LimitShop_GetList(callbackInt callInt) {
  ask(make<X11105Request>(), signFor(callInt), [=](X11105Response& reply) {
    if (!accepted(reply)) return;
    LimitShopInteface::nextTime = reply.nextRefreshTime;
    showMysticGoods(reply.itemList);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_LimitShopReflush() {
  ask(make<X11107Request>(), [](X11107Response& reply) {
    if (!accepted(reply)) return;
    user->subCurrency(reply.price);
    user->gameData->shopBlock->mysticShopForceRefreshTimes->addOneTime();
    showMysticGoods(reply.itemList);
    UIHelp::showToast("刷新成功");
  });
}

void send_LimitShop_Buy(const Ref<PomMysticShopItem>& item, callbackInt callInt) {
  auto request = make<X11106Request>();
  request->itemId = item->itemId;
  ask(request, [=](X11106Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_ITEM, "神秘商店已刷新过了"}})) return;
    const PomPrice& paid = *reply.price;
    user->subCurrency(reply.price);
    if (paid.currencyType == Statics::TYPE_COINS) countSum("mysticshopspendcoins", paid.price);
    if (paid.currencyType == Statics::TYPE_CRYSTALS) countSum("mysticshopspenddiamonds", paid.price);
    const MysticShopDefBean& row = *MysticShopDef::datas[item->itemId];
    const auto goods = make<RewardBean>(row.type, row.ItemID, row.Number);
    addReward(goods);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(filled(textOf(GeneralText::received), goods->getItemName()));
  });
}

}  // namespace game::NetSender
