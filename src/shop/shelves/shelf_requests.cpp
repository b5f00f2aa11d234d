#include "shop/shelves/shelf_requests.h"

#include "api/feedback.h"
#include "api/teaching.h"
#include "defs/booking_time.h"
#include "engine/core/analytics.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/records.h"
#include "model/booking/sales.h"
#include "model/player/blocks/material_shop.h"
#include "player/served_portions.h"
#include "player/storage_dish_bean.h"
#include "protocol/ingredients.h"
#include "protocol/kitchen.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "requests/optimistic_update.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/scene/map_layer.h"
#include "shop/shelves/good_shelf.h"
#include "text/names/general.h"
#include "text/names/goals.h"
#include "text/names/trade.h"
#include "wire/flow.h"

namespace game::NetSender {

static GameDataStorageBlock& ownStorage() { return *user->gameData->storageBlock; }

void takeFood(GameDataStorageBlock& stores) {
  wire::updateInPlace(ownStorage().materialCategory, stores.materialCategory);
  Served::changeStock(user->gameData, [&] { wire::updateInPlace(ownStorage().dishCategories, stores.dishCategories); });
}

template <class Asked>
static Ref<Asked> aboutDishes(int dishId, int sum) {
  const auto request = make<Asked>();
  request->dishId = dishId;
  request->sum = sum;
  return request;
}

// ---- moving

static bool moveAccepted(const Response& reply) {
  return accepted(reply, {{X10903Response::ERROR_NOT_ENOUGH, textOf(ShelfText::tooFewDishes)}});
}

// Moving 0 dishes only fetches what is there.
static Busy signOfMove(int sum) { return sum > 0 ? whileBooked : inBackground; }

void sendStoreMove_Shelf(int dishId, int sum, callbackInt callInt) {
  ask(aboutDishes<X10903Request>(dishId, sum), signOfMove(sum), [=](X10903Response& reply) {
    if (!moveAccepted(reply)) return;
    Served::changeStock(user->gameData, [&] {
      if (sum > 0) ownStorage().subStorageDish(dishId, sum, false);
      wire::updateInPlace(ownStorage().container, reply.container);
    });
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendShelfMove_Store(int dishId, int sum, callbackInt callInt) {
  ask(aboutDishes<X10904Request>(dishId, sum), signOfMove(sum), [=](X10904Response& reply) {
    if (!moveAccepted(reply)) return;
    Served::changeStock(user->gameData, [&] {
      wire::updateInPlace(ownStorage().dishCategories, reply.category);
      ownStorage().subShelfDish(dishId, sum);
    });
    callBack(callInt, Callback::SUCCESS);
  });
}

// Moves the tutorial's dishes into the cabinet without a request: on the server, a new player's cabinets hold them from
// the start.
static void fillCabinetOfTutorial(const Ptr<JiaJu>& cabinet) {
  const auto dishes = std::exchange(Teaching::teachdish, nullptr);
  if (dishes) {
    for (const auto& category : ownStorage().dishCategories) category->items.remove(dishes);
    ownStorage().addShelfDish(dishes);
    const auto shown = make<StorageDishBean>();
    shown->storageBean = dishes;
    shown->dishBean = user->kitchen.getDish(dishes->id);
    cabinet->maplayer->movecaitochugui(cabinet, shown);
  }
  UIHelp::removeNotification(GoodShelfInteface::getInstance());
}

void sendMenu_MoveToShelf(Ptr<JiaJu> chugui, int dishId, int sum) {
  if (Teaching::isTutorialAt(TutorialStep::fillsCabinet)) return fillCabinetOfTutorial(chugui);
  const auto request = aboutDishes<X10902Request>(dishId, sum);
  request->furnitureUid = chugui->jjbean->getUid();
  ask(request, [=](X10902Response& reply) {
    if (!accepted(reply, {{X10902Response::ERROR_NOT_FOUND, textOf(ShelfText::noSuchCabinet)},
                          {X10902Response::ERROR_NOT_EMPTY_FURNITURE, textOf(ShelfText::cabinetIsTaken)},
                          {X10902Response::ERROR_NOT_ENOUGH, textOf(ShelfText::tooFewDishes)}}))
      return;
    const auto moved = make<StorageDish>(dishId, sum, user->gameData->getNextUID());
    moved->furnitureUid = request->furnitureUid;
    Served::changeStock(user->gameData, [&] {
      wire::updateInPlace(ownStorage().dishCategories, reply.category);
      ownStorage().addShelfDish(moved);
    });
    GoodShelfInteface::refreshIfOpen();
  });
}

// ---- throwing away

void sendDropFormShelf(int dishId, int sum, callbackInt callInt) {
  ask(aboutDishes<X10905Request>(dishId, sum), [=](X10905Response& reply) {
    if (!accepted(reply)) return;
    Served::changeStock(user->gameData, [&] { ownStorage().subShelfDish(dishId, sum); });
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendMenu_RemoveByStore(int itemId, int itemType, int subSum) {
  const auto request = make<X10803Request>();
  request->itemId = itemId;
  request->itemType = itemType;
  request->subSum = subSum;
  ask(request, [](X10803Response& reply) {
    if (!accepted(reply, {{X10803Response::ERROR_NOT_ENOUGH_DISH, textOf(TaskText::lacksDishes)},
                          {X10803Response::ERROR_NOT_ENOUGH_MATERIAL, textOf(TaskText::lacksIngredients)}}))
      return;
    takeFood(*reply.storageBlock);
    GoodShelfInteface::refreshIfOpen();
  });
}

void sendMenu_RemoveAll(Ptr<JiaJu> chugui, callbackInt callInt) {
  const auto request = make<X10901Request>();
  request->furnitureUid = chugui->jjbean->getUid();
  ask(request, [=](X10901Response& reply) {
    if (!accepted(reply, {{X10901Response::ERROR_NOT_FOUND, textOf(ShelfText::noSuchCabinet)}}))
      return callBack(callInt, Callback::FAILED);
    Served::changeStock(user->gameData, [&] { ownStorage().container.clear(); });
    if (chugui) callBack(callInt, Callback::SUCCESS);
  });
}

void sendRemoveStorageDish(Ptr<JiaJu> container, const Ref<StorageDish>& data, callbackInt callInt) {
  ask(aboutDishes<RemoveStorageDishRequest>(data->id, 0), [=](RemoveStorageDishResponse& reply) {
    const bool isGone = reply.code == Response::SUCCESS;
    if (!isGone && reply.code != Response::FAILED) return;
    if (isGone)
      Served::changeStock(user->gameData, [&] { user->kitchen.removeStorageDish(data); });
    else
      Log::write(Log::normal, "丢弃失败");
    if (container) container->wucai(0);
    callBack(callInt, isGone ? Callback::SUCCESS : Callback::FAILED);
  });
}

// ---- selling and buying

void send_AdjustMenuPrice(float percent) {
  const auto request = make<X10910Request>();
  request->percent = percent;
  askToSet(request, user->gameData, &GameData::dishPricePercent, percent);
}

void sendImmediatelySellStorageDish(Ptr<JiaJu> container, const Ref<StorageDish>& storageBean) {
  const auto request = make<ImmediatelySellStorageDishRequest>();
  request->dishUids.add(storageBean->getUid());
  ask(request, [=, portions = storageBean->getSum()](ImmediatelySellStorageDishResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    user->subCrystals(reply.sellCost);
    user->addCoins(reply.sellPrice);
    Served::changeStock(user->gameData, [&] { user->kitchen.removeStorageDish(storageBean->getUid()); });
    if (container) container->wucai(0);
    countDishSale(*user, storageBean->id, portions, reply.sellPrice);
  });
}

void sendDish_UnlockByBuy(int menuId, callbackInt callInt) {
  const auto request = make<X11103Request>();
  request->menuId = menuId;
  ask(request, [=](X11103Response& reply) {
    if (!accepted(reply)) return;
    user->subCurrency(reply.price);
    user->gameData->unlockMenu(menuId);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(GeneralText::unlocked));
  });
}

// ---- upgrades

void useUpMaterials(const RewardList& materials, bool& wereHandedIn) {
  if (std::exchange(wereHandedIn, false)) return;
  for (const Ref<RewardBean>& material : materials) user->subItem(material->type, material->id, material->finalSum);
}

void sendStorageMenuExpand(const RewardList& materials, int menuKind, callbackInt callInt) {
  const auto request = make<X10801Request>();
  request->foodType = menuKind;
  ask(request, [=](X10801Response& reply) {
    if (!accepted(reply, {{X10801Response::ERROR_NOT_FOUND, textOf(TaskText::noSuchStoreTab)}})) return;
    user->consumeCurrency(reply.currencyType, reply.price);
    useUpMaterials(materials, ownStorage().addStorageLengthRoundUp);
    Analytics::event("upgrade_container");
    ++ownStorage().addStorageLengthTimes;
    for (const auto& category : ownStorage().dishCategories) category->max = reply.max;
    UIHelp::showToast(textOf(GeneralText::upgraded));
    callBack(callInt, Callback::SUCCESS);
  });
}

template <class Asked, class Reply>
static void handInMaterials(void (*noteHandedIn)(), callbackInt callInt, int agreedCrystals) {
  const auto request = make<Asked>();
  request->agreedCrystals = agreedCrystals;
  ask(request, [=](Reply& reply) {
    if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
    user->subCurrency(reply.costPrice);
    for (const Ref<PomItem>& item : reply.costItems) user->subItem(item->type, item->id, item->getSum());
    noteHandedIn();
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendShelf_UpgradePullMat(callbackInt callInt, int agreedCrystals) {
  handInMaterials<X10805Request, X10805Response>([] { ownStorage().addStorageLengthRoundUp = true; }, callInt,
                                                 agreedCrystals);
}

void sendStore_UpgradePullMat(callbackInt callInt, int agreedCrystals) {
  handInMaterials<X10806Request, X10806Response>([] { ownStorage().itemStorageRoundUp = true; }, callInt,
                                                 agreedCrystals);
}

void sendMaterial_UpgradePullMat(callbackInt callInt, int agreedCrystals) {
  handInMaterials<X10606Request, X10606Response>([] { user->gameData->getMatshopBlock()->levelUpRoundUp = true; },
                                                 callInt, agreedCrystals);
}

}  // namespace game::NetSender

// The reply to a move contains what the cabinets or the store hold, even if 0 dishes are moved.
void game::Shelves::renewStock() {
  NetSender::sendStoreMove_Shelf(0, 0, {});
  NetSender::sendShelfMove_Store(0, 0, {});
}
