#include "api/progress.h"

#include "api/dispatch.h"
#include "api/restaurant.h"
#include "defs/rows/items.h"
#include "engine/core/log.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/takeout.h"
#include "player/timed_jobs.h"
#include "protocol/restaurant.h"
#include "protocol/tasks.h"
#include "requests/net_sender.h"

namespace game::NetSender {

void syncMonitor(int monitorType, int doType, int itemId, int monitorValue, int itemType, int staffId,
                 callbackInt callInt) {
  auto request = make<X11201Request>();
  request->type = monitorType;
  request->value = monitorValue;
  request->statisticsType = doType;
  request->itemType = itemType;
  request->itemId = itemId;
  request->staffId = staffId;
  ask(request, [=](X11201Response& reply) {
    using std::to_string;
    if (reply.code == Response::FAILED)
      Log::write(Log::normal, "同步监听失败，monitorType=" + to_string(monitorType) + " doType=" + to_string(doType) +
                                  " itemId=" + to_string(itemId) + "   monitorValue" + to_string(monitorValue) +
                                  "   itemType" + to_string(itemType));
    if (reply.code == Response::SUCCESS) callBack(callInt, Callback::SUCCESS);
  });
}

void reportAction(int action, int amount, int staffId) {
  syncMonitor(action, Statics::MTYPE_DOTYPE_ADD, -1, amount, -1, staffId, {});
}

// ---- a new level

static void takeLevelRewards(const RestaurantLevelUpResponse& reply) {
  addGoods(reply.furnitures, reply.costumes, reply.staffs);
  for (const auto& piece : reply.furnitures)
    if (piece->type == Statics::TYPE_VENDING) RestaurantScene::placeTakeoutCounter(piece);
  addReward(reply.rewards);
}

void sendRestaurantLevelUp(int64_t exp, int lastLevel, int thisLevel, callbackInt callInt) {
  Log::write(Log::normal, "=======levelUP=======" + std::to_string(lastLevel) + "     " + std::to_string(thisLevel));
  auto request = make<RestaurantLevelUpRequest>();
  request->exp = exp;
  request->lastLevel = lastLevel;
  request->thisLevel = thisLevel;
  ask(request, [=](RestaurantLevelUpResponse& reply) {
    const bool confirmed = reply.code == Response::SUCCESS;
    if (confirmed) user->gameData->lastRewardLevel = thisLevel;
    if (confirmed) takeLevelRewards(reply);
    callBack(callInt, confirmed ? Callback::SUCCESS : Callback::FAILED);
  });
}

// ---- jobs under way, and goods in stock

void initTaskEvent() {
  if (isVisiting()) return;
  for (const auto& run : user->gameData->exploreSequenceList)
    user->jobs.addEvent(addExploreTask(run, [run](int) { sendExploreIsComplete(run, {}); }));
  for (const auto& order : user->gameData->takeoutBlock->getOrders())
    if (order->isSending()) addTakeoutOrderTask(order);
}

int fill_OrderMenu(int type, int id) {
  const Ref<UserBean> own = UserBean::own();
  if (!own) return 0;
  if (type == Statics::TYPE_DISH_MATERIAL) return own->kitchen.getStorageMaterialCount(id);
  if (type != Statics::TYPE_MENU) return P_Article::isArticle(type, id) ? own->getItemSum(type, id) : 0;
  const auto onShelves = own->kitchen.getShelfDishItem(id);
  return own->kitchen.getStorageDishCount(id) + (onShelves ? onShelves->getSum() : 0);
}

}  // namespace game::NetSender
