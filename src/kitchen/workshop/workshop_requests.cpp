#include "kitchen/workshop/workshop_requests.h"

#include "defs/rows/items.h"
#include "defs/rules/workshop.h"
#include "model/player/blocks/shop.h"
#include "protocol/kitchen.h"
#include "requests/net_sender.h"

namespace game::NetSender {

static bool alchemyAccepted(const Response& reply) {
  return accepted(reply, {{X10401Response::ERROR_100, "正在熔炼..."},
                          {X10401Response::ERROR_101, "配方使用次数已达到上限"},
                          {X10402Response::ERROR_100, "没有炼金记录"},
                          {X10404Response::ERROR_100, "没有炼金记录"},
                          {X10402Response::ERROR_101, "正在熔炼还没有结束"},
                          {X10404Response::ERROR_101, "正在熔炼还没有结束"},
                          {X10403Response::ERROR_100, "投入道具数量错误"},
                          {X10403Response::ERROR_101, "投入道具类型错误"},
                          {X10403Response::ERROR_102, "投入道具稀有度错误"}});
}

static void useUpItems(const List<Ref<PomItem>>& items) {
  for (const Ref<PomItem>& item : items) user->subItem(item->type, item->id, item->getSum());
}

// `book` changes what the reply doesn't contain.
template <class Reply>
static void askForProduct(const Ref<Request>& request, std::function<void()> book, const callbackInt& callInt,
                          const callbackRewards& callObj) {
  ask(request, visibleAtOnceUpToTenSeconds, [=](Reply& reply) {
    if (!alchemyAccepted(reply)) return;
    if constexpr (requires { reply.costPrice; }) user->subCurrency(reply.costPrice);
    book();
    addReward(reply.rewards);
    callBack(callInt, Callback::SUCCESS);
    callBack(callObj, reply.rewards);
  });
}

void sendMgic_Melting(int recipeId, int selectCount, callbackInt callInt) {
  auto request = make<X10401Request>();
  request->recipeId = recipeId;
  request->num = selectCount;
  ask(request, visibleAtOnceUpToTenSeconds, [=](X10401Response& reply) {
    if (!alchemyAccepted(reply)) return;
    user->gameData->shopBlock->beginSmelt(recipeId, selectCount, reply.recipeOverTime);
    useUpItems(reply.costItems);
    callBack(callInt, Callback::SUCCESS);
  });
}

static void endSmelt() { user->gameData->shopBlock->endSmelt(); }

void sendMgic_MeltingGet(callbackInt callInt, callbackRewards callObj) {
  askForProduct<X10402Response>(make<X10402Request>(), endSmelt, callInt, callObj);
}

void sendMgic_MeltingImGet(callbackInt callInt, callbackRewards callObj) {
  askForProduct<X10404Response>(make<X10404Request>(), endSmelt, callInt, callObj);
}

void sendMgic_Combine(const List<Ref<PomItem>>& costItems, callbackInt callInt, callbackRewards callObj) {
  auto request = make<X10403Request>();
  request->costItems = costItems;
  List<Ref<PomItem>> spent = costItems.copy();
  const int quality = P_Chip::datas[costItems.first()->id]->Quality;
  spent.add(make<PomItem>(Statics::TYPE_COINS, -1, combiningPrice(quality)));
  askForProduct<X10403Response>(request, [=] { useUpItems(spent); }, callInt, callObj);
}

}  // namespace game::NetSender
