#include "market/market_requests.h"

#include "api/pop_ups.h"
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/statics.h"
#include "defs/server_time.h"
#include "engine/core/analytics.h"
#include "engine/core/log.h"
#include "market/friend_market.h"
#include "market/market_screen.h"
#include "market/my_market.h"
#include "market/my_wants.h"
#include "model/booking/sales.h"
#include "model/player/blocks/storage.h"
#include "player/served_portions.h"
#include "protocol/market.h"
#include "requests/at_logout.h"
#include "requests/net_sender.h"
#include "text/names/trade.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/core/ui_feedback.h"
#include "wire/flow.h"

namespace game::NetSender {

using Market::ownBlock, Market::ownData;
using Statics::TYPE_DISH_MATERIAL, Statics::TYPE_STORAGE_DISH;

static void storeDishes(const PomMarketItem& lot, int shining) {
  const auto dishes = make<StorageDish>(lot.id, lot.sum, lot.bean_id);
  dishes->shinningDishSum = shining;
  user->kitchen.addStorageDish(dishes);
}

static void storeLot(const PomMarketItem& lot, int shining = 0) {
  if (lot.type == TYPE_STORAGE_DISH)
    storeDishes(lot, shining);
  else if (lot.type == TYPE_DISH_MATERIAL)
    user->kitchen.addStorageMaterial(make<StorageMaterial>(lot.type, lot.id, lot.sum));
  else
    user->addItem(lot.type, lot.id, lot.sum, false);
}

static void takeOutOfStore(int type, int id, int count) {
  if (type == TYPE_STORAGE_DISH)
    Served::changeStock(user->gameData, [&] { ownData().storageBlock->subStorageDish(id, count, true); });
  else if (type == TYPE_DISH_MATERIAL)
    ownData().storageBlock->subStorageMaterial(id, count);
  else
    user->subItem(type, id, count);
}

// ---- the player's own stall

void sendMarket_CheckSelfMarket(callbackLots callObj) {
  ask(make<X11002Request>(), signFor(callObj), [=](X11002Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(ownData().goods, reply.marketItems);
    if (callObj)
      callObj(reply.marketItems);
    else
      MyMarketInterface::refreshList();
  });
}

void sendMarket_PullOn(int itemId, int type, int sum, int marketPrice, const std::string& pwd, bool isAd, int placeId,
                       bool friendlock, callbackInt callInt) {
  using Reply = X11001Response;
  const auto request = make<X11001Request>();
  request->itemId = itemId;
  request->type = type;
  request->sum = sum;
  request->marketPrice = marketPrice;
  request->passwd = pwd;
  request->isAd = isAd;
  request->marketIndex = placeId;
  request->friendLock = friendlock;
  ask(request, [=](Reply& reply) {
    if (!accepted(reply,
                  {{Reply::ERROR_NO_ENOUGH_ITEM, textOf(MarketText::tooFewGoods)},
                   {Reply::ERROR_MARKET_IS_FULL, textOf(MarketText::stallIsFull)},
                   {Reply::ERROR_PASSWD, textOf(MarketText::malformedPassword)},
                   {Reply::ERROR_AD_CD, textOf(MarketText::advertNotReady)},
                   {Reply::ERROR_100, "为了防止您账号的物品丢失，游客账号暂时无法使用出售功能，请及时绑定账号。"},
                   {Reply::ERROR_101, "目标上架位置有其他商品"},
                   {Reply::ERROR_102, "上架数量异常"}}))
      return;
    wire::updateInPlace(ownData().goods, reply.marketItems);
    ownBlock().setNextAdTime(reply.nextAdTime);
    if (auto* stall = MyMarketInterface::getInstance()) stall->initList(reply.marketItems);
    takeOutOfStore(type, itemId, sum);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendMarket_PullOff(const Ref<PomMarketItem>& bean, callbackInt callInt) {
  using Reply = X11008Response;
  const auto request = make<X11008Request>();
  request->marketItemId = bean->bean_id;
  ask(request, [=](Reply& reply) {
    if (!accepted(reply, {{Reply::ERROR_MARKET_ITEM_NOT_FOUND, textOf(MarketText::lotNotFound)},
                          {Reply::ERROR_MARKET_ITEM_IS_SOLD, textOf(MarketText::lotIsSold)},
                          {Reply::ERROR_NOT_SELF_MARKET_ITEM, textOf(MarketText::notOwnLot)}}))
      return;
    const PomMarketItem& lot = *reply.marketItem;
    user->subCurrency(reply.price);
    storeLot(lot, Trade::kShiningTakenDown);
    ownData().removeMyMarketGoods(bean);
    callBack(callInt, Callback::SUCCESS);
  });
}

// Shows what was earned. If the player collects several lots together, one window shows them all.
static void showIncome(const RewardList& income) {
  static Ref<RewardDialogLoopDat> shown;
  if (shown && shown->isOnShow() && shown->dialogMono->stage == DialogBehaviour::Stage::open) {
    shown->rewardList.addAll(income);
    return dynamic_cast<UIRewardInteface&>(*shown->dialogMono).setRewardData(shown);
  }
  shown = make<RewardDialogLoopDat>();
  shown->rewardList = income.copy();
  DialogPool::addDialog(shown);
}

void sendMarket_GetGoodsIncome(const Ref<PomMarketItem>& bean, callbackInt callInt) {
  using Reply = X11007Response;
  const auto request = make<X11007Request>();
  request->marketItemId = bean->bean_id;
  ask(request, [=](Reply& reply) {
    if (!accepted(reply, {{Reply::ERROR_MARKET_ITEM_NOT_FOUND, textOf(MarketText::lotNotFound)},
                          {Reply::ERROR_MARKET_ITEM_NOT_SOLD, textOf(MarketText::lotIsUnsold)},
                          {Reply::ERROR_NOT_SELF_MARKET_ITEM, textOf(MarketText::notOwnLot)}}))
      return;
    addReward(reply.rewards);
    showIncome(reply.rewards);
    ownData().removeMyMarketGoods(bean);
    callBack(callInt, Callback::SUCCESS);
    countSoldLot(*user, *bean);
  });
}

void sendMarket_ExpendsMarket() {
  ask(make<X11005Request>(), [](X11005Response& reply) {
    if (!accepted(reply, {{X11005Response::ERROR_MAX, "市场容量已经达到了最高"}})) return;
    user->subCurrendy(reply.currencyType, reply.price);
    ownBlock().setMax(reply.marketLength);
    MyMarketInterface::refreshList();
  });
}

void sendMarket_Upgrade(callbackInt callInt) {
  ask(make<X11009Request>(), [=](X11009Response& reply) {
    if (!accepted(reply, {{X11009Response::ERROR_NO_NEXT_LEVEL, textOf(MarketText::highestLevel)},
                          {X11009Response::ERROR_RESTAURANT_LEVEL, textOf(MarketText::restaurantTooLow)}}))
      return;
    ownBlock().setLevel(reply.nowLevel);
    user->subCurrency(reply.price);
    UIHelp::showToast("升级成功");
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- other players' stalls

void sendMarket_CheckRandomMarket(bool isForce) {
  const int64_t now = ServerTime::now();
  if (!isForce && now - lastRandomMarketTime < PellixStatic::market_refreshTime) {
    Log::write(Log::normal, "market cd....   不刷新");
    return UIHelp::showMarketPanel();
  }
  lastRandomMarketTime = now;
  const auto request = make<X11004Request>();
  request->getCount = X11004Request::GET_COUNT_MAX;
  // An open market screen refreshes itself in this way. If the player closes it before the reply, it must not open
  // again.
  const bool isRenewal = bool(MarketInteface::getInstance());
  const bool hasStallsToLookAt = isRenewal && !MarketInteface::markets.empty();
  ask(request, hasStallsToLookAt ? inBackground : whileBooked, [isRenewal](X11004Response& reply) {
    if (!accepted(reply)) {
      if (!isRenewal) UIHelp::showMarketPanel();
      return;
    }
    for (const Ref<PomMarket>& stall : reply.markets) {
      if (stall->player_id != Statics::DEVELOPER_USER_ID) continue;
      ownBlock().setTavrMarketNextUpdateTime(stall->updateTime);
      ownBlock().setTavrMarket(stall);
    }
    if (!isRenewal || MarketInteface::getInstance())
      MarketInteface::refreshMarket(reply.markets);
    else
      wire::updateInPlace(MarketInteface::markets, reply.markets);
  });
}

void sendMarket_CheckPlayerMarket(int targetUserId) {
  const auto request = make<X11003Request>();
  request->targetUserId = targetUserId;
  ask(request, [=](X11003Response& reply) {
    if (!accepted(reply, {{X11003Response::ERROR_NO_USER, textOf(MarketText::noSuchSeller)}})) return;
    auto* stall = FriendMarketInterface::getInstance();
    if (stall && stall->playerId == targetUserId) stall->initList(reply.marketItems);
  });
}

static const AtLogout forgetWrongPasswords([] { pwdErrorTarget.clear(); });

bool isLockTargetMarket(int targetUserId) {
  constexpr int forgiven = 3;
  int wrong = 0;
  for (const int seller : pwdErrorTarget) wrong += seller == targetUserId;
  return wrong > forgiven;
}

void addErrorBuyTargetUserId(int targetUserId) {
  constexpr int remembered = 100;
  if (isLockTargetMarket(targetUserId)) return;
  pwdErrorTarget.add(targetUserId);
  if (pwdErrorTarget.size() > remembered) pwdErrorTarget.removeAt(0);
}

static const char* purchaseEventOf(int type) {
  if (type == TYPE_STORAGE_DISH) return "buy_market_dish";
  return type == TYPE_DISH_MATERIAL ? "buy_market_material" : "buy_market_ingre";
}

void sendMarket_BuyGoods(int targetUserId, int64_t marketItemId, const std::string& pwd, callbackInt callInt) {
  using Reply = X11006Response;
  if (isLockTargetMarket(targetUserId) && !pwd.empty()) return Market::toast(MarketText::lockedOut);
  const auto request = make<X11006Request>();
  request->targetUserId = targetUserId;
  request->marketItemId = marketItemId;
  request->passwd = pwd;
  ask(request, [=](Reply& reply) {
    if (reply.code == Reply::ERROR_PASSWD) addErrorBuyTargetUserId(targetUserId);
    const bool isGone =
        reply.code == Reply::ERROR_MARKET_ITEM_IS_SOLD || reply.code == Reply::ERROR_MARKET_ITEM_NOT_FOUND;
    if (isGone && FriendMarketInterface::getInstance()) sendMarket_CheckPlayerMarket(targetUserId);
    if (!accepted(reply, {{Reply::ERROR_MARKET_ITEM_NOT_FOUND, textOf(MarketText::lotNotFound)},
                          {Reply::ERROR_MARKET_ITEM_IS_SOLD, textOf(MarketText::lotIsSold)},
                          {Reply::ERROR_CANT_BUY_SELF_MARKET_ITEM, textOf(MarketText::userNotFound)},
                          {Reply::ERROR_PASSWD, textOf(MarketText::wrongPassword)},
                          {Reply::ERROR_100, "游客账号无法购买物品，请注册或绑定手机升级成正式账号吧。"},
                          {Reply::ERROR_101, textOf(MarketText::onlyForFriends)}}))
      return;
    const PomMarketItem& lot = *reply.marketItem;
    user->subCurrendy(reply.currencyType, reply.price);
    storeLot(lot);
    Analytics::event(purchaseEventOf(lot.type), "sum", std::to_string(reply.price));
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- buy orders

static void takeWants(List<Ref<PomMarketBuy>>& wants) {
  wire::updateInPlace(ownData().buyList, wants);
  if (auto* screen = MyWantInterface::getInstance()) screen->refreshListMsg();
}

void sendMarket_Want(int itemId, int type, int sum, int marketPrice, bool isAnonymous, int placeId,
                     callbackInt callInt) {
  const auto request = make<X11010Request>();
  request->buyIndex = placeId;
  request->itemType = type;
  request->itemId = itemId;
  request->itemSum = sum;
  request->purchasingPrice = marketPrice;
  request->isAnonymity = isAnonymous;
  ask(request, [=](X11010Response& reply) {
    if (!accepted(reply, {{X11010Response::ERROR_100, "没有足够的订购位置"}, {X11010Response::ERROR_101, "价格异常"}}))
      return;
    wire::updateInPlace(ownData().buyList, reply.buyList);
    if (auto* screen = MyWantInterface::getInstance()) screen->initList(reply.buyList);
    user->subCurrendy(reply.price->currencyType, reply.price->price);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendMarket_CheckWants(callbackWants callObj) {
  ask(make<X11011Request>(), signFor(callObj), [=](X11011Response& reply) {
    if (!accepted(reply)) return;
    takeWants(reply.buyList);
    callBack(callObj, reply.buyList);
  });
}

template <class Reply>
static void settleWants(Reply& reply, const callbackInt& callInt) {
  takeWants(reply.buyList);
  addAndShowRewards(reply.rewards);
  callBack(callInt, Callback::SUCCESS);
}

void sendMarket_GetWant(const Ref<PomMarketBuy>& bean, callbackInt callInt) {
  const auto request = make<X11012Request>();
  request->id = bean->id;
  ask(request, [=](X11012Response& reply) {
    if (accepted(reply, {{X11012Response::ERROR_100, "上架1分钟以内无法撤单"},
                         {X11012Response::ERROR_101, "当前订购订单正在交易中，请稍后再试"},
                         {X11012Response::ERROR_102, "找不到订购订单"}}))
      settleWants(reply, callInt);
  });
}

void sendMarket_GetWants(callbackInt callInt) {
  ask(make<X11013Request>(), [=](X11013Response& reply) {
    if (accepted(reply)) settleWants(reply, callInt);
  });
}

void sendMarket_GetWantsPrice(callbackInt callInt) {
  ask(make<X11014Request>(), [=](X11014Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(ownData().priceList, reply.priceList);
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
