// Requests for buying, selling and using furniture, and for buying room for it.
#include "restaurant/decoration/furniture_requests.h"

#include "api/shop.h"
#include "api/teaching.h"
#include "api/warehouse.h"
#include "defs/booking_time.h"
#include "defs/rows/restaurant.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "model/rules/room_plan.h"
#include "protocol/restaurant.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "requests/net_sender.h"
#include "restaurant/scene/map_layer.h"
#include "text/names/general.h"
#include "text/names/restaurant.h"
#include "text/names/trade.h"
#include "ui/core/ui_feedback.h"

namespace game::NetSender {

namespace furniture_words {
constexpr int shopTab = 3, shopGrid = 4;  // the list of the shop that shows how many pieces the player has
}  // namespace furniture_words

// ---- buying

// The player already owns these pieces: the tutorial has only held them back.
static FurnitureList buyInTutorial(FurnitureList& heldBack, int type, int otherType) {
  const FurnitureList pieces =
      rowsWith(heldBack, [&](auto& piece) { return piece.type == type || piece.type == otherType; });
  for (const Ref<StorageFurniture>& piece : pieces) user->subCoins(PlayerFurniture::getFurnitureDefBean(piece)->Price);
  heldBack.clear();
  return pieces;
}

static std::map<int, int64_t> totalsOf(const FurnitureRows& designs, const List<int>& counts) {
  std::map<int, int64_t> totals;
  for (int i = 0; i < designs.size(); ++i)
    totals[designs[i]->CurrencyType] += int64_t(designs[i]->getActualPrice()) * counts[i];
  return totals;
}

static bool canAffordFurniture(std::map<int, int64_t> totals) {
  const bool hasCoins = user->getCoins() >= totals[Statics::TYPE_COINS];
  const bool hasCrystals = user->getCrystals() >= totals[Statics::TYPE_CRYSTALS];
  if (!hasCoins)
    UIHelp::showToast(textOf(GeneralText::tooFewCoins));
  else if (!hasCrystals)
    UIHelp::showCrystalLassTip();
  return hasCoins && hasCrystals;
}

void sendBuyFurniture(const FurnitureRows& bean, const List<int>& sum, bool isFamilyFurniture, callbackInt callInt,
                      BoughtFurniture callObj) {
  using namespace furniture_words;
  using namespace Statics;
  const auto deliver = [=](const FurnitureList& pieces) {
    callBack(callObj, pieces);
    callBack(callInt, Callback::SUCCESS);
  };
  if (Teaching::isTutorialAt(TutorialStep::buysTable))
    return deliver(buyInTutorial(Teaching::teachjjlist0, TYPE_TABLE, TYPE_CHAIR));
  if (Teaching::isTutorialAt(TutorialStep::buysOrnaments))
    return deliver(buyInTutorial(Teaching::teachjjlist1, TYPE_DECO, TYPE_WALLDECO));
  if (bean.empty() || bean.size() != sum.size()) return;
  const std::map<int, int64_t> totals = totalsOf(bean, sum);
  if (!canAffordFurniture(totals)) return callBack(callInt, Callback::FAILED);

  const auto request = make<BuyFurnitureRequest>();
  for (const Ref<FurnitureDefBean>& design : bean) {
    request->furnitureIds.add(design->Id);
    request->types.add(design->type);
  }
  request->numList = sum.copy();
  request->isFamilyFurniture = isFamilyFurniture;
  request->agreedPrices = pricesOf(totals);
  ask(request, visibleAtOnce, [=, designs = bean.copy()](BuyFurnitureResponse& reply) {
    if (reply.code == Response::ERROR_CANT_UPDATE_CURRENCY) Log::write(Log::normal, "错误，无法扣除游戏币");
    if (!accepted(reply)) {
      callBack(callInt, Callback::FAILED);
      return callBack(callObj, FurnitureList(nullptr));
    }
    for (const auto& price : request->pricesPaid(reply)) user->subCurrency(price);
    for (int i = 0; i < designs.size(); ++i) user->addExp(designs[i]->EXP * request->numList[i]);
    Shops::refreshGrid(shopTab, shopGrid);
    deliver(reply.newFurnitureList);
  });
}

// ---- a larger house

// If the player has gone on a visit meanwhile, only the record changes.
static void enlargeHouse(const Ref<BuyExpandResponse>& reply) {
  if (MapLayer* map = MapLayer::own()) return map->arranging.kuojian(reply);
  RoomPlan::enlarge(*user->gameData, reply->tileXSum > user->gameData->restaurantXTileSum);
  user->furniture.addFurnitures(reply->newAddFurnitures);
}

static void enlargeInTutorial(const Expand_RestaurantBean& size) {
  const auto reply = make<BuyExpandResponse>();
  reply->tileXSum = 8;
  reply->tileYSum = 7;
  reply->newAddFurnitures = std::exchange(Teaching::teachkuofloorwalllist, {});
  enlargeHouse(reply);
  user->subCrystals(size.Price);
}

void sendBuyExpand(const Ref<Expand_RestaurantBean>& bean, callbackInt callInt) {
  if (Teaching::isTutorialAt(TutorialStep::enlargesRoom)) {
    enlargeInTutorial(*bean);
    return callBack(callInt, Callback::SUCCESS);
  }
  const auto request = make<BuyExpandRequest>();
  request->expandId = bean->Id;
  request->shopTileXSum = user->gameData->restaurantXTileSum;
  request->shopTileYSum = user->gameData->restaurantYTileSum;
  request->staffRoomTileXSum = user->gameData->staffRoomXTileSum;
  request->staffRoomTileYSum = user->gameData->staffRoomYTileSum;
  ask(request, visibleAtOnce, [=](BuyExpandResponse& reply) {
    if (!accepted(reply, {{reply.ERROR_SKIP_LEVEL, textOf(ExpansionText::skipsAStep)},
                          {reply.ERROR_LEVEL, textOf(ExpansionText::levelTooLow)},
                          {reply.ERROR_GP, textOf(ExpansionText::popularityTooLow)},
                          {reply.ERROR_NOT_OPEN, textOf(ExpansionText::noStepLeft)},
                          {Response::ERROR_CANT_UPDATE_CURRENCY, textOf(ShopText::hasNotGrown)},
                          {Response::FAILED, textOf(ShopText::hasNotGrown)}}))
      return callBack(callInt, Callback::FAILED);
    if (bean->PriceType == Statics::TYPE_COINS) user->subCoins(bean->Price);
    if (bean->PriceType == Statics::TYPE_CRYSTALS) user->subCrystals(bean->Price);
    if (bean->PriceType == Statics::TYPE_FRIENDSHIP) user->subFriendshipValue(bean->Price);
    enlargeHouse(Ref<BuyExpandResponse>(&reply));
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- selling and using

static void setBeingSold(const List<int64_t>& uids, bool value) {
  for (const int64_t uid : uids)
    if (const auto piece = user->furniture.getStorageFurniture(uid)) piece->setBeingSold(value);
}

void sendSellFurniture(const List<int64_t>& uids, callbackInt callInt) {
  const auto request = make<SellFurnitureRequest>();
  request->furnitureUidList = uids.copy();
  setBeingSold(uids, true);
  ask(request, [=](SellFurnitureResponse& reply) {
    if (reply.code != Response::SUCCESS) {
      setBeingSold(request->furnitureUidList, false);
      Warehouse::refreshList();  // shows the card of the design again, which disappears with its last spare piece
      return Log::write(Log::normal, "出售失败 " + std::to_string(reply.code));
    }
    for (const int64_t uid : request->furnitureUidList) user->furniture.removeStorageFurniture(uid);
    user->addCoins(reply.sellPrice);
    Shops::refreshGrid(furniture_words::shopTab, furniture_words::shopGrid);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(replaced(textOf(DialogText::gotCoins), "{0}", std::to_string(reply.sellPrice)));
  });
}

void sendUseFurniture(const Ref<StorageFurniture>& furniture, const Ref<StaffBean>& staff, callbackInt callInt) {
  const auto request = make<UseFurnitureRequest>();
  request->furnitureUid = furniture->uid;
  request->staffUid = staff->getUid();
  ask(request, [=](UseFurnitureResponse& reply) {
    const bool used = reply.code == Response::SUCCESS &&
                      user->gameData->useFurniture(furniture, staff->getUserStaff(), reply.time, true);
    callBack(callInt, used ? Callback::SUCCESS : Callback::FAILED);
  });
}

void sendVendingSell(int vendingId) {
  const auto request = make<VendingSellRequest>();
  request->vendingId = vendingId;
  ask(request, [](VendingSellResponse& reply) {
    if (reply.code == Response::SUCCESS) user->addCoins(reply.coins);
  });
}

}  // namespace game::NetSender
