// Requests that no screen sends and that this project's server never grants. Scripts can send them, and other servers
// may answer.
#include "api/shop.h"
#include "model/beans/belongings/items.h"
#include "model/beans/records.h"
#include "protocol/gifts.h"
#include "protocol/storage.h"
#include "protocol/tasks.h"
#include "staff/room/room_requests.h"
#include "tests/unit/with_login.h"

namespace game::NetSender {

// Each request takes effect through a reply that carries its msgId. The replies to sendGetItem are
// empty, so the type, id and amount that are added come from the request itself.
TEST_F(RequestsTest, RequestsOfScriptsChangeThePlayerOnceGranted) {
  logIn();
  // Gives 0 when the player has no record of the gift, instead of dereferencing null.
  const auto gifts = [](int id) { return user->gameData->getGift(id) ? user->gameData->getGift(id)->sum : 0; };

  sendGetItem(Statics::TYPE_GIFT, 3, 2);
  send(make<GetItemResponse>(), next<GetItemRequest>()->msgId);
  EXPECT_EQ(gifts(3), 2);
  sendGetItem(Statics::TYPE_CONSUMABLE, 28, 5);
  const auto request = next<GetItemRequest>();
  EXPECT_EQ(request->type, Statics::TYPE_CONSUMABLE);
  EXPECT_EQ(request->id, 28);
  EXPECT_EQ(request->sum, 5);
  send(make<GetItemResponse>(), request->msgId);
  EXPECT_EQ(user->getItemSum(Statics::TYPE_CONSUMABLE, 28), 5);

  sendOpenGiftPackage(nullptr, 4, 0);
  const auto package = next<OpenGiftPackageRequest>();
  const auto inside = make<OpenGiftPackageResponse>();
  // Gift 3 already stands at 2 from the first request, so 4 more must make 6, while gift 1 starts
  // at 0 and ends at 4. A package that overwrote the amounts would leave 4 for both.
  for (const int id : {1, 3}) {
    inside->gifts.add(make<GiftBean>());
    inside->gifts.last()->id = id;
    inside->gifts.last()->sum = 4;
  }
  send(inside, package->msgId);
  EXPECT_EQ(package->packageId, 4);
  EXPECT_EQ(gifts(1), 4);
  EXPECT_EQ(gifts(3), 6);

  // Read before the request is sent, because the request carries the old count and the grant then
  // raises it by one.
  const int itemRoom = user->gameData->itemExpandSum;
  sendExpandItemStorage();
  const auto room = next<ExpandItemStorageRequest>();
  EXPECT_EQ(room->expansionSum, itemRoom);
  send(make<ExpandItemStorageResponse>(), room->msgId);
  EXPECT_EQ(user->gameData->itemExpandSum, itemRoom + 1);
  // Discards the messages shown so far, so that the comparison at the end sees the sale's message
  // alone.
  takeMessages();

  const int coins = user->getCoins();
  sendSellCostume({11, 12}, [this](int result) { results = {result}; });
  const auto sale = next<SellCostumeRequest>();
  const auto price = make<SellCostumeResponse>();
  // The price comes from the reply: both the coins added and the amount in the message must be
  // these 70.
  price->sellPrice = 70;
  send(price, sale->msgId);
  EXPECT_EQ(sale->costumeUidList.size(), 2);
  EXPECT_EQ(user->getCoins(), coins + 70);
  EXPECT_EQ(results, std::vector<int>{Callback::SUCCESS});
  EXPECT_EQ(takeMessages(), "获得70金币|");
}

TEST_F(RequestsTest, RefusedRequestsChangeNothingAndShowTheReason) {
  logIn();
  const int crystals = user->getCrystals();
  // Answers with FAILED and a reason, then returns the messages shown since the last call, each
  // ended by "|".
  const auto refuse = [this](const Ref<Response>& reply, int msgId) {
    reply->codeInfo = "今天不行";
    send(reply, msgId, Response::FAILED);
    return takeMessages();
  };
  sendGetItem(Statics::TYPE_CRYSTALS, 0, 99);
  EXPECT_EQ(refuse(make<GetItemResponse>(), next<GetItemRequest>()->msgId), "今天不行|");
  ask(make<GetServerTimeRequest>(), [](GetServerTimeResponse&) {});
  EXPECT_EQ(refuse(make<GetServerTimeResponse>(), next<GetServerTimeRequest>()->msgId), "今天不行|");
  // The handler runs for a refusal too, and a message that it shows itself takes the place of the
  // server's reason.
  ask(make<GetServerTimeRequest>(), [](GetServerTimeResponse&) { UIHelp::showToast("晚点再来"); });
  EXPECT_EQ(refuse(make<GetServerTimeResponse>(), next<GetServerTimeRequest>()->msgId), "晚点再来|");
  ask(make<GetServerTimeRequest>(), inBackground, [](GetServerTimeResponse&) {});
  EXPECT_EQ(refuse(make<GetServerTimeResponse>(), next<GetServerTimeRequest>()->msgId), "")
      << "a background request shows no message";
  EXPECT_EQ(user->getCrystals(), crystals);
}

}  // namespace game::NetSender
