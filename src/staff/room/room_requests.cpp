#include "staff/room/room_requests.h"

#include "api/feedback.h"
#include "api/staff.h"
#include "defs/booking_time.h"
#include "device/sound_eventer.h"
#include "engine/core/analytics.h"
#include "engine/values/texts.h"
#include "model/beans/records.h"
#include "model/girls/outfits.h"
#include "model/girls/room_favour.h"
#include "model/player/blocks/staff.h"
#include "player/user_call_monitor.h"
#include "protocol/shop.h"
#include "protocol/staff_care.h"
#include "protocol/storage.h"
#include "requests/net_sender.h"
#include "staff/room/wu_layer.h"
#include "text/names/general.h"
#include "text/names/restaurant.h"
#include "text/names/staff.h"
#include "wire/flow.h"

namespace game::NetSender {

static void reportSpending(const std::string& onWhat, int currencyType, int price) {
  if (currencyType != Statics::TYPE_COINS && currencyType != Statics::TYPE_CRYSTALS) return;
  const char* currency = currencyType == Statics::TYPE_COINS ? "_coins" : "_diamonds";
  Analytics::event("buy_" + onWhat + currency, "sum", std::to_string(price));
}

// The request that buys something and the request that uses it are sent together, without waiting for the first reply.
// So both are done even if the player leaves the page, and later choices come after them.
// If the purchase failed, the second request fails with ERROR_NO_ENOUGH_ITEMS. The player has already been told why, so
// this error isn't shown.
static bool couldNotBuy(const Response& use) { return use.code == Response::ERROR_NO_ENOUGH_ITEMS; }

// ---- the girl's room

void sendChangeRoomItem(const List<Ref<StorageStaffRoomItem>>& staffRoomItemIds, const Ref<StaffBean>& staff,
                        callbackInt callInt) {
  auto request = make<X10310Request>();
  request->staffUid = staff->getUid();
  request->staffRoomItems = staffRoomItemIds;
  ask(request, [=](X10310Response& reply) {
    reply.wasExplained = couldNotBuy(reply) || reply.code == X10310Response::ERROR_NO_STAFF_ROOM_ITEM;
    if (!accepted(reply, {{X10310Response::ERROR_NO_TEMPLATE, textOf(RoomItemText::noSuchTemplate)}}))
      return callBack(callInt, Callback::FAILED);
    furnishRoom(*staff->bean, staffRoomItemIds, user->wardrobe.getStorageStaffRoomItemList());
    staff->bean->tempStaffRoomFavorability = reply.favorabilityPoint;
    staff->bean->lastGetStaffRoomFavorabilityTime = reply.lastTime;
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendBuyRoomItems(const List<Ref<PomItem>>& buyItems, int64_t staffuid, callbackInt callInt) {
  auto request = make<X11104Request>();
  request->staffUid = staffuid;
  request->buyItems = buyItems;
  ask(request, [=](X11104Response& reply) {
    if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
    for (const auto& price : reply.priceList) {
      user->subCurrendy(price->currencyType, price->price);
      reportSpending("staff_room_deco", price->currencyType, price->price);
    }
    List<Ref<StorageStaffRoomItem>> bought;
    for (const auto& item : buyItems) bought.add(item.as<StorageStaffRoomItem>());
    user->wardrobe.addStaffRoomItem(bought);
    if (WuLayer* room = WuLayer::getInstance()) room->showToast(textOf(GeneralText::bought));
    SoundEventer::play(SoundEventer::snd_get_item);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- the girl's clothes

void sendChangeClothes(const Ref<StaffBean>& staffBean, const List<Ref<StorageCostume>>& costumes,
                       callbackInt callInt) {
  auto request = make<X10316Request>();
  request->staffUid = staffBean->getUid();
  request->costumes = costumes;
  ask(request, [=](X10316Response& reply) {
    reply.wasExplained = couldNotBuy(reply);
    callBack(callInt, reply.code == Response::SUCCESS ? Callback::SUCCESS : Callback::FAILED);
  });
}

void sendStaffWearShow(const Ref<StaffBean>& staffBean, bool showBodyWear, bool showHeadWear, bool showFaceWear,
                       callbackInt callInt) {
  auto request = make<X10324Request>();
  request->staffUid = staffBean->getUid();
  request->showBodyWear = showBodyWear;
  request->showHeadWear = showHeadWear;
  request->showFaceWear = showFaceWear;
  ask(request, [=](X10324Response& reply) {
    const bool isAccepted = accepted(reply, {{X10324Response::ERROR_100, "找不到该店员"}});
    callBack(callInt, isAccepted ? Callback::SUCCESS : Callback::FAILED);
  });
}

static void reportPriceOf(const PomItem& piece) {
  const WearKind* kind = wearKindOf(piece.type);
  if (!kind) return;
  const Ref<DressDefBean> row = GameData::getCostumeDef(piece.type, piece.id);
  reportSpending(kind->name, row->CurrencyType, row->getActualPrice(false));
}

void sendBuyCloths(const List<Ref<PomItem>>& buyItems, int64_t staffuid, int, callbackInt callInt) {
  auto request = make<X11102Request>();
  request->staffUid = staffuid;
  request->buyItems = buyItems;
  const bool isBirthday = user->girls.getStaff(staffuid)->isbirthday();
  std::map<int, int64_t> totals;
  for (const auto& piece : buyItems) {
    const Ref<DressDefBean> row = GameData::getCostumeDef(piece->type, piece->id);
    totals[row->CurrencyType] += row->getActualPrice(isBirthday);
  }
  request->agreedPrices = pricesOf(totals);
  ask(request, [=](X11102Response& reply) {
    if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
    for (const auto& piece : buyItems) user->wardrobe.addDressToStorage(piece.as<StorageCostume>());
    for (const auto& price : reply.priceList) user->subCurrendy(price->currencyType, price->price);
    callBack(callInt, Callback::SUCCESS);
    for (const auto& piece : buyItems) reportPriceOf(*piece);
    UserCallMonitor::check_MTYPE298();
  });
}

void sendSellCostume(const List<int64_t>& uids, callbackInt callInt) {
  auto request = make<SellCostumeRequest>();
  request->costumeUidList = uids;
  ask(request, [=](SellCostumeResponse& reply) {
    if (reply.code == Response::FAILED) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    user->addCoins(reply.sellPrice);
    user->gameData->addRevenue(Revenue::R_STORAGE, reply.sellPrice);
    UIHelp::showToast(replaced(textOf(DialogText::gotCoins), "{0}", std::to_string(reply.sellPrice)));
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- dates

static void takeWhatTheDateBrought(StaffBean& girl, const PomStaffShoppingBranch& stage) {
  addReward(stage.rewards);
  girl.bean->addExp(stage.staffExp);
  girl.addFavorabilityPoint(stage.favorabilityPoint);
}

void sendShopping(const Ref<StaffBean>& staff, int whereid, callbackInt callInt,
                  std::function<void(const List<Ref<PomStaffShoppingBranch>>&)> callObj) {
  auto request = make<X12001Request>();
  request->staffUid = staff->getUid();
  request->shoppingId = whereid;
  ask(request, [=](X12001Response& reply) {
    if (!accepted(reply, {{X12001Response::ERROR_NO_SHOPPING_ITEMS, textOf(RestaurantText::needsGuide)}}))
      return callBack(callInt, Callback::FAILED);
    if (const auto& places = Staff_ShoppingDef::datas; whereid >= 0 && whereid < places.size())
      user->subItem(Statics::TYPE_CONSUMABLE, Staff_ShoppingDef::DATE_GUIDE, places[whereid]->DailyTimes);
    for (const auto& stage : reply.branchList) takeWhatTheDateBrought(*staff, *stage);
    Analytics::event("date_staff_" + std::to_string(whereid));
    callBack(callInt, Callback::SUCCESS);
    callBack(callObj, reply.branchList);
  });
}

void sendGetShoppingState(callbackInt callInt) {
  ask(make<X12002Request>(), [=](X12002Response& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    wire::updateInPlace(user->gameData->staffBlock->shoppingList, reply.shoppingList);
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
