// Requests to buy, open, use and sell items of the warehouse, to enlarge it, and for the rewards of advertisements.
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "api/shop.h"
#include "api/warehouse.h"
#include "defs/rows/items.h"
#include "device/sound_eventer.h"
#include "engine/core/analytics.h"
#include "model/beans/records.h"
#include "model/beans/tasks/rewards.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/various.h"
#include "protocol/gifts.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "requests/net_sender.h"
#include "shop/shelves/shelf_requests.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/core/ui_feedback.h"
#include "wire/flow.h"

namespace game::NetSender {

// ---- buying and selling

void sendBuyItems(const Ref<ItemDefBean>& bean, int sum) {
  auto request = make<BuyItemsRequest>();
  request->itemType = bean->Type;
  request->itemId = bean->Id;
  request->placeId = -1;
  request->num = sum;
  ask(request, [=](BuyItemsResponse& reply) {
    // This code is logged here in addition to the words that the player gets for it below.
    if (reply.code == Response::ERROR_CANT_UPDATE_CURRENCY) Log::write(Log::normal, "错误，无法扣除游戏币");
    if (!accepted(reply, {{reply.ERROR_NO_PRICE, "价格错误"},
                          {Response::ERROR_CANT_UPDATE_CURRENCY, textOf(GeneralText::notBought)},
                          {Response::FAILED, textOf(GeneralText::notBought)}}))
      return;
    addReward(make<RewardBean>(bean->Type, bean->Id, sum));
    user->subCurrendy(bean->CurrencyType, bean->Price);
    UIHelp::showToast(textOf(GeneralText::bought));
    SoundEventer::play(SoundEventer::snd_get_item);
  });
}

// The stock shrinks only after the server has agreed, and by the num that was asked for. The
// proceeds are taken from the reply, both currency and amount, and not calculated here.
void sendSellItem(const Ref<StorageItem>& item, int num, callbackInt callInt) {
  auto request = make<X11101Request>();
  request->itemId = item->id;
  request->itemType = item->type;
  request->num = num;
  ask(request, [=](X11101Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NOT_ENOUGH_ITEM, textOf(GeneralText::tooFewItems)}})) return;
    user->gameData->storageBlock->subItem(item->type, item->id, num);
    // Only displays the proceeds; the balance changes in the next line.
    UIHelp::showReward({make<RewardBean>(reply.currencyType, 0, reply.price)}, "");
    user->addCurrendy(reply.currencyType, reply.price);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendGetItem(int itemType, int itemId, int sum) {
  auto request = make<GetItemRequest>();
  request->type = itemType;
  request->id = itemId;
  request->sum = sum;
  ask(request, upToTenSeconds, [=](GetItemResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    // Gifts are kept outside the usual rewards and are added one by one, so a sum of 3 means three
    // calls of addGift.
    if (itemType == Statics::TYPE_GIFT)
      for (int i = 0; i < sum; ++i) user->gameData->addGift(itemId);
    else
      addReward(make<RewardBean>(itemType, itemId, sum));
  });
}

// ---- opening and using

void sendOpenGamePackage(int giftId, int packageIndex, callbackInt callInt, int openSum) {
  auto request = make<OpenGamePackageRequest>();
  request->packageId = giftId;
  request->packageIndex = packageIndex;
  request->num = openSum;
  ask(request, upToTenSeconds, [=](OpenGamePackageResponse& reply) {
    if (!accepted(reply)) return;
    // Packages are used up only now, so a refused request costs the player nothing. All openSum of
    // them go at once, since one reply covers them together.
    user->subItem(Statics::TYPE_GAME_PACKAGE, giftId, openSum);
    user->furniture.addFurnitures(reply.furnitures, true);
    // The furniture was already added in the line above, so the first list stays empty; passing it
    // here too would add it twice.
    addGoods({}, reply.costumes, reply.staffs);
    showNewGirls(reply.staffs);
    addAndShowRewards(reply.rewards);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendOpenGiftPackage(const Ref<StaffBean>&, int giftId, int) {
  auto request = make<OpenGiftPackageRequest>();
  request->packageId = giftId;
  ask(request, [](OpenGiftPackageResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    // These gifts arrive as complete beans and are added as they are, unlike in sendGetItem, which
    // knows just an id.
    for (const Ref<GiftBean>& gift : reply.gifts) user->gameData->addGift(gift);
  });
}

void sendUseItem(int type, int id, int sum, callbackInt callInt) {
  auto request = make<UseItemRequest>();
  request->type = type;
  request->id = id;
  request->sum = sum;
  ask(request, upToTenSeconds, [=](UseItemResponse& reply) {
    // The caller hears of FAILED and of SUCCESS. With another code the function ends without a
    // callback and leaves the stock as it was.
    if (reply.code == Response::FAILED) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    user->subItem(type, id, sum);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_UseFireWorks(const std::string& content, callbackInt callInt) {
  auto request = make<X11404Request>();
  request->content = content;
  ask(request, [=](X11404Response& reply) {
    if (!accepted(reply)) return;
    // One firework is used up even if the player has switched the display off; that setting
    // decides only whether it is shown here.
    user->subItem(Statics::TYPE_FIREWORKS, P_Article::firework, 1);
    if (user->gameData->fireworksOn) UIHelp::showFireWorks();
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- more room

void sendStorageItemExpand(const Ref<Item_LimitBean>& def, callbackInt callInt) {
  // The request carries no data. def serves to deduct the materials and coins on this side once
  // the server has accepted.
  ask(make<X10804Request>(), [=](X10804Response& reply) {
    if (!accepted(reply)) return;
    GameDataStorageBlock& storage = *user->gameData->storageBlock;
    useUpMaterials(def->needMaterials, storage.itemStorageRoundUp);
    user->subCoins(def->Gold);
    // The level is taken from the reply instead of being counted up, so it matches the server's.
    storage.itemStorageLevel = reply.nowLevel;
    UIHelp::showToast(textOf(StoreText::isEnlarged));
    callBack(callInt, Callback::SUCCESS);
    Analytics::event("upgrade_storage");
  });
}

void sendExpandItemStorage() {
  auto request = make<ExpandItemStorageRequest>();
  request->expansionSum = user->gameData->itemExpandSum;
  // Keeps the number that was sent, because the player's own may change before the reply. If 2 was
  // sent, the result is 3, and a second reply to the same number gives 3 again, not 4.
  ask(request, [sent = request->expansionSum](ExpandItemStorageResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    user->gameData->itemExpandSum = sent + 1;
    UIHelp::showToast(textOf(GeneralText::upgraded));
  });
}

// ---- advertisements

void sendLookAD(callbackInt callInt) {
  ask(make<X11523Request>(), upToTenSeconds, [=](X11523Response& reply) {
    // This code gets its own words, which say that no times are left.
    if (!accepted(reply, {{reply.ERROR_100, "次数不足"}})) return;
    wire::updateInPlace(user->gameData->baseBlock->adCharge, reply.adCharge);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendLookADReward(callbackInt callInt) {
  ask(make<X11524Request>(), upToTenSeconds, [=](X11524Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "次数不足"}})) return;
    // Sets the counter for rewards, which is separate from the adCharge that sendLookAD updates.
    wire::updateInPlace(user->gameData->baseBlock->adClearDailyTimes, reply.adClearDailyTimes);
    // The result has no staff, hence the empty list. Furniture and costumes are added here, the
    // remaining rewards in the next line.
    addGoods(reply.rewardResult->furnitures, reply.rewardResult->costumes, {});
    addAndShowRewards(reply.rewardResult->rewards);
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
