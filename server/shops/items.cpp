// Selling and using items from the warehouse, and enlarging it.
#include "defs/rows/items.h"

#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "protocol/pushes.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "server/answers.h"
#include "server/core/chance.h"
#include "server/core/names.h"
#include "server/core/new_accounts.h"
#include "server/supplies/upgrades.h"

namespace game::server {

static void sellItems(Account& account, X11101Request& request, X11101Response& reply) {
  const Ref<StorageItem> stack = account.storage().getItem(request.itemType, request.itemId);
  need(stack && stack->sum >= request.num, reply.ERROR_NOT_ENOUGH_ITEM);
  const int price = sellingPriceOf(request.itemType, request.itemId);
  need(price > 0, Response::ERROR_NOT_AVAILABLE);
  pay(account, Item{request.itemType, request.itemId, request.num});
  const int64_t proceeds = int64_t(price) * request.num;
  grant(account, coins(proceeds));
  reply.currencyType = Statics::TYPE_COINS;
  reply.price = int(proceeds);
}

// ---- packages

static Items contentsOf(const P_PackDefBean& pack, int choice) {
  if (pack.ObtainType == P_PackDefBean::TYPE_OBTAINALL) return drawn(pack.rewards);
  if (pack.ObtainType == P_PackDefBean::TYPE_RANDOM) {
    List<int> weights = pack.rewardsWeight.copy();
    while (weights.size() < pack.rewards.size()) weights.add(1);  // the table may leave the weights out
    choice = indexByWeight(weights);
  }
  needRow(pack.rewards, choice, Response::FAILED);
  return drawn({pack.rewards[choice]});
}

static void openPackages(Account& account, OpenGamePackageRequest& request, OpenGamePackageResponse& reply) {
  const P_PackDefBean& pack = needRow(P_PackDef::datas, request.packageId, Response::FAILED);
  pay(account, Item{Statics::TYPE_GAME_PACKAGE, pack.ID, request.num});
  Items contents;
  for (int i = 0; i < request.num; ++i) addUp(contents, contentsOf(pack, request.packageIndex));
  fillIn(reply, grant(account, contents));
  reply.rewardLength = reply.rewards.size();
}

// ---- using

static void useItems(Account& account, UseItemRequest& request, UseItemResponse&) {
  const Ref<StorageItem> stack = account.storage().getItem(request.type, request.id);
  need(stack && request.sum >= 1 && stack->sum >= request.sum, "这件道具已经用完了。");
  pay(account, Item{request.type, request.id, request.sum});
}

// Shows the player's text to the whole town.
static void lightFirework(Account& account, X11404Request& request, X11404Response&) {
  constexpr int longestGreeting = 100;
  needPlayingTime(account);
  need(length16(request.content) <= longestGreeting);
  needGoodName(request.content);
  pay(account, Item{Statics::TYPE_FIREWORKS, P_Article::firework});
  const auto news = make<ServerBroadcastFireworksResponse>();
  news->notice = account.user().nick_name + "放了一场烟花" + (request.content.empty() ? "！" : "：" + request.content);
  news->cycleTime = 1;
  sendPushToAll(news);
}

static void enlargeItemStore(Account& account, X10804Request&, X10804Response& reply) {
  GameDataStorageBlock& storage = account.storage();
  const Item_LimitBean& step = needStep(Item_LimitDef::datas, storage.itemStorageLevel);
  need(account.level() >= step.UnlockLv, Response::ERROR_NOT_AVAILABLE);
  useUpMaterials(account, step.needMaterials, storage.itemStorageRoundUp);
  payPrice(account, Statics::TYPE_COINS, step.Gold);
  reply.nowLevel = ++storage.itemStorageLevel;
}

// These requests would give things for nothing, or take crystals for room that no table has.
template <class Asked, class Reply, int code>
static void neverGranted(Account&, Asked&, Reply&) {
  refuse({code, "这件东西不能这样领取。"});
}

static const Answers itemsInStore = {
    serve(sellItems),
    serve(openPackages),
    serve(useItems),
    serve(lightFirework),
    serve(enlargeItemStore),
    serve(neverGranted<GetItemRequest, GetItemResponse, Response::FAILED>),
    serve(neverGranted<OpenGiftPackageRequest, OpenGiftPackageResponse, Response::FAILED>),
    serve(neverGranted<ExpandItemStorageRequest, ExpandItemStorageResponse, Response::ERROR_WRONG_PARAM>),
};

}  // namespace game::server
