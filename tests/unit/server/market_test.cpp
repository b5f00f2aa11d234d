// The market on the server: who may trade what, and that trading creates and loses nothing.
#include "server/market/market.h"

#include "engine/values/numbers.h"
#include "model/player/blocks/storage.h"
#include "protocol/market.h"
#include "server/core/relations.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerMarket : public WithServer {
 protected:
  static constexpr int kIngredient = Statics::TYPE_DISH_MATERIAL, kDish = Statics::TYPE_STORAGE_DISH;
  static constexpr int kButter = 4, kPrice = 30, kTooDearForTheTown = 39;

  void SetUp() override {
    WithServer::SetUp();
    seller = prepared("rich");  // pays no tax
    buyer = prepared("settled");
    for (const int id : {seller, buyer})
      server->change(id, [](Account& account) {
        for (const auto& lot : market::lotsOf(account.id)) market::lots.remove(lot->goods->bean_id);
      });
    setTime(kStart + kMinute);
    for (const int id : {seller, buyer})
      for (const auto& order : ordersOf(id)) close(id, order->id);
  }

  static Ref<X11001Request> offer(int place = 0, int count = 10, int price = kTooDearForTheTown) {
    const auto request = make<X11001Request>();
    request->type = kIngredient;
    request->itemId = kButter;
    request->marketIndex = place;
    request->sum = count;
    request->marketPrice = price;
    return request;
  }
  int64_t list(int who, const Ref<X11001Request>& request) {
    const auto reply = ask<X11001Response>(who, request);
    const auto lot = firstRow(reply->marketItems, [&](auto& one) { return one.marketIndex == request->marketIndex; });
    return lot ? lot->bean_id : 0;
  }
  int buy(int who, int from, int64_t lot, const std::string& password = "") {
    const auto request = make<X11006Request>();
    request->targetUserId = from;
    request->marketItemId = lot;
    request->passwd = password;
    return server->answerAs(who, request)->code;
  }
  template <class Asked>
  int withLot(int who, int64_t lot) {
    const auto request = make<Asked>();
    request->marketItemId = lot;
    return server->answerAs(who, request)->code;
  }
  Ref<X11010Response> order(int who, int slot, int count, int price, bool isAnonymous = false) {
    const auto request = make<X11010Request>();
    request->buyIndex = slot;
    request->itemType = kIngredient;
    request->itemId = kButter;
    request->itemSum = count;
    request->purchasingPrice = price;
    request->isAnonymity = isAnonymous;
    return ask<X11010Response>(who, request);
  }
  int close(int who, int orderId) {
    const auto request = make<X11012Request>();
    request->id = orderId;
    return server->answerAs(who, request)->code;
  }
  List<Ref<PomMarketItem>> stallOf(int who) { return ask<X11002Response>(who, make<X11002Request>())->marketItems; }
  List<Ref<PomMarketBuy>> ordersOf(int who) { return ask<X11011Response>(who, make<X11011Request>())->buyList; }
  int64_t has(int who, int type, int id = 0) {
    int64_t count = 0;
    server->change(who, [&](Account& account) { count = held(account, type, id); });
    return count;
  }

  int seller = 0, buyer = 0;
};

TEST_F(ServerMarket, AWrongOfferIsRefusedAndTakesNothing) {
  using Reply = X11001Response;
  const auto advertised = offer(1, 5);
  advertised->isAd = true;
  ASSERT_TRUE(list(buyer, advertised));
  const std::pair<void (*)(X11001Request&), int> cases[] = {
      {[](auto& it) { it.marketIndex = 1; }, Reply::ERROR_101},
      {[](auto& it) { it.marketIndex = 5; }, Reply::ERROR_MARKET_IS_FULL},
      {[](auto& it) { it.marketIndex = -1; }, Reply::ERROR_MARKET_IS_FULL},
      {[](auto& it) { it.sum = -10; }, Reply::ERROR_102},
      {[](auto& it) { it.sum = 60; }, Reply::ERROR_NO_ENOUGH_ITEM},
      {[](auto& it) { it.marketPrice = 20; }, Response::ERROR_WRONG_PARAM},
      {[](auto& it) { it.marketPrice = 43; }, Response::ERROR_WRONG_PARAM},
      {[](auto& it) { it.type = Statics::TYPE_CRYSTALS; }, Response::ERROR_WRONG_PARAM},
      {[](auto& it) { it.type = Statics::TYPE_BUILDMATERIAL; }, Response::ERROR_WRONG_PARAM},
      {[](auto& it) { it.passwd = "12345"; }, Reply::ERROR_PASSWD},
      {[](auto& it) { it.passwd = "****"; }, Reply::ERROR_PASSWD},
      {[](auto& it) { it.isAd = true; }, Reply::ERROR_AD_CD},
  };
  const int64_t butter = has(buyer, kIngredient, kButter);
  for (const auto& wrong : cases) {
    const auto request = offer();
    wrong.first(*request);
    EXPECT_EQ(server->answerAs(buyer, request)->code, wrong.second) << "case " << &wrong - cases;
  }
  EXPECT_EQ(has(buyer, kIngredient, kButter), butter);
  EXPECT_EQ(stallOf(buyer).size(), 1);
}

TEST_F(ServerMarket, DishesInTheCabinetsCantBeOffered) {
  server->change(seller, [](Account& account) {
    if (const auto stored = account.storage().getStorageDish(0)) account.storage().subStorageDish(0, stored->sum, true);
    account.storage().addShelfDish(make<StorageDish>(0, 50, account.nextUid()));
  });
  const auto request = offer(0, 10, 18);
  request->type = kDish;
  request->itemId = 0;
  EXPECT_EQ(server->answerAs(seller, request)->code, X11001Response::ERROR_NO_ENOUGH_ITEM);
}

TEST_F(ServerMarket, ALotIsSoldOnceAndPaidOutOnce) {
  const int64_t lot = list(seller, offer());
  const int rival = 22;
  const int64_t sellers = has(seller, Statics::TYPE_COINS), buyers = has(buyer, Statics::TYPE_COINS),
                rivals = has(rival, Statics::TYPE_COINS);
  EXPECT_EQ(buy(seller, seller, lot), X11006Response::ERROR_CANT_BUY_SELF_MARKET_ITEM);
  EXPECT_EQ(buy(buyer, rival, lot), X11006Response::ERROR_MARKET_ITEM_NOT_FOUND);
  EXPECT_EQ(withLot<X11007Request>(seller, lot), X11007Response::ERROR_MARKET_ITEM_NOT_SOLD);
  EXPECT_EQ(withLot<X11008Request>(buyer, lot), X11008Response::ERROR_NOT_SELF_MARKET_ITEM);
  EXPECT_EQ(buy(buyer, seller, lot), Response::SUCCESS);
  EXPECT_EQ(buy(rival, seller, lot), X11006Response::ERROR_MARKET_ITEM_IS_SOLD);
  EXPECT_EQ(withLot<X11008Request>(seller, lot), X11008Response::ERROR_MARKET_ITEM_IS_SOLD);
  EXPECT_EQ(withLot<X11007Request>(buyer, lot), X11007Response::ERROR_NOT_SELF_MARKET_ITEM);
  EXPECT_EQ(withLot<X11007Request>(seller, lot), Response::SUCCESS);
  EXPECT_EQ(withLot<X11007Request>(seller, lot), X11007Response::ERROR_MARKET_ITEM_NOT_FOUND);
  EXPECT_EQ(has(buyer, Statics::TYPE_COINS), buyers - 409);
  EXPECT_EQ(has(seller, Statics::TYPE_COINS), sellers + 390);
  EXPECT_EQ(has(rival, Statics::TYPE_COINS), rivals);
}

TEST_F(ServerMarket, ALockedLotNeedsFriendshipAndAPasswordThatOnlyTheSellerSees) {
  const auto request = offer(0, 10, kPrice);
  request->passwd = "0815";
  request->friendLock = true;
  const int64_t lot = list(seller, request);
  const auto look = make<X11003Request>();
  look->targetUserId = seller;
  EXPECT_EQ(ask<X11003Response>(buyer, look)->marketItems[0]->passwd, "****");
  EXPECT_EQ(order(buyer, 0, 10, kPrice)->buyObj->purchasingSum, 0);
  request->marketIndex = 1;
  list(seller, request);
  EXPECT_EQ(ordersOf(buyer)[0]->purchasingSum, 0) << "an open order must not buy a locked lot that is listed later";
  setTime(kStart + kDay / 2);
  server->change(buyer, [&](Account& account) { follow(account, seller); });
  EXPECT_EQ(buy(buyer, seller, lot, "0815"), X11006Response::ERROR_101);
  server->change(seller, [&](Account& account) { follow(account, buyer); });
  for (const char* guess : {"", "815", "****"}) EXPECT_EQ(buy(buyer, seller, lot, guess), X11006Response::ERROR_PASSWD);
  EXPECT_EQ(buy(buyer, seller, lot, "0815"), Response::SUCCESS);
  EXPECT_EQ(stallOf(seller)[0]->passwd, "0815");
}

TEST_F(ServerMarket, AnOrderBuysLotsThatAreCheapEnoughAndRefundsTheRest) {
  list(seller, offer(0, 5, 21));
  list(seller, offer(1, 5, 29));   // above the bid
  list(seller, offer(2, 30, 21));  // more pieces than the order wants
  const int64_t balance = has(buyer, Statics::TYPE_COINS), butter = has(buyer, kIngredient, kButter);
  EXPECT_EQ(order(buyer, 2, 20, 28)->code, X11010Response::ERROR_100);
  EXPECT_EQ(order(buyer, 0, 20, 61)->code, X11010Response::ERROR_101);
  const int id = order(buyer, 0, 20, 28, true)->buyObj->id;
  EXPECT_EQ(order(buyer, 0, 20, 28)->code, X11010Response::ERROR_100);
  list(seller, offer(3, 10, 25));
  EXPECT_EQ(ordersOf(buyer)[0]->purchasingSum, 15);
  EXPECT_EQ(stallOf(seller)[3]->purchaserUserId, kGuideId);

  EXPECT_EQ(close(buyer, id), X11012Response::ERROR_100);
  EXPECT_EQ(ask<X11013Response>(buyer, make<X11013Request>())->buyList.size(), 1);
  setTime(kStart + 2 * kMinute);
  EXPECT_EQ(close(seller, id), X11012Response::ERROR_102);
  EXPECT_EQ(close(buyer, id), Response::SUCCESS);
  EXPECT_EQ(close(buyer, id), X11012Response::ERROR_102);
  EXPECT_EQ(has(buyer, Statics::TYPE_COINS), balance - 110 - 262);
  EXPECT_EQ(has(buyer, kIngredient, kButter), butter + 15);
}

TEST_F(ServerMarket, NeighboursTradeWithinHalfAnHourAtFairPrices) {
  list(buyer, offer(0, 5, kPrice));
  list(buyer, offer(1, 5, kPrice + 1));
  order(buyer, 0, 10, kPrice);
  order(buyer, 1, 10, kPrice - 1);
  EXPECT_FALSE(stallOf(buyer)[0]->isSold);
  setTime(kStart + 31 * kMinute);
  EXPECT_TRUE(stallOf(buyer)[0]->isSold);
  EXPECT_FALSE(stallOf(buyer)[1]->isSold);
  EXPECT_EQ(ordersOf(buyer)[0]->purchasingSum, 10);
  EXPECT_EQ(ordersOf(buyer)[1]->purchasingSum, 0);

  setTime(kStart + 2 * kDay);
  list(seller, offer(0, 5, kPrice - 1));
  EXPECT_EQ(ordersOf(buyer)[1]->purchasingSum, 0) << "the order has expired";
}

TEST_F(ServerMarket, AnOrderIsFilledOnceIfTheBuyerWasAwayWhileNeighboursDelivered) {
  order(buyer, 0, 10, kPrice);
  setTime(kStart + 40 * kMinute);
  list(seller, offer(0, 10, kPrice - 5));
  EXPECT_FALSE(stallOf(seller)[0]->isSold);
  EXPECT_EQ(ordersOf(buyer)[0]->purchasingSum, 10);
}

TEST_F(ServerMarket, AnOrderNeedsOnlyReadableSellersOfFittingLots) {
  list(seller, offer(0, 30, 21));  // more pieces than the order wants
  restart();
  EXPECT_EQ(order(buyer, 0, 20, 28)->code, Response::SUCCESS);
  EXPECT_FALSE(server->store.isInMemory(seller)) << "with hundreds of lots, fetching all sellers takes a second";

  list(seller, offer(1, 10, 21));
  setTime(kStart + 2 * kMinute);
  close(buyer, ordersOf(buyer)[0]->id);
  restart();
  server->store.file.run("UPDATE account SET record = 'x' WHERE id = ?", seller);
  EXPECT_EQ(order(buyer, 0, 20, 28)->code, Response::SUCCESS)
      << "a damaged record of a seller doesn't concern the buyer";
}

TEST_F(ServerMarket, BoughtLotsOfNeighboursStayAvailableToOtherPlayers) {
  const auto unsold = [&](int customer) {
    std::vector<std::pair<int, int64_t>> lots;
    for (const int neighbour : neighbourIds()) {
      const auto look = make<X11003Request>();
      look->targetUserId = neighbour;
      for (const auto& lot : ask<X11003Response>(customer, look)->marketItems)
        if (!lot->isSold) lots.emplace_back(neighbour, lot->bean_id);
    }
    return lots;
  };
  const auto listed = [&](int customer) {
    const auto request = make<X11004Request>();
    request->getCount = 1000;
    return ask<X11004Response>(customer, request)->markets.size();
  };
  const auto all = unsold(seller);
  const int stalls = listed(seller);
  server->change(buyer, [](Account& account) { grant(account, coins(10'000'000)); });
  for (const auto& [neighbour, lot] : all) {
    server->change(buyer, [](Account& account) {  // makes room in the buyer's storage
      for (const auto& category : account.storage().dishCategories) category->items.clear();
    });
    EXPECT_EQ(buy(buyer, neighbour, lot), Response::SUCCESS);
  }
  EXPECT_EQ(buy(buyer, all[0].first, all[0].second), X11006Response::ERROR_MARKET_ITEM_IS_SOLD);
  EXPECT_TRUE(unsold(buyer).empty());
  EXPECT_EQ(unsold(seller), all);
  EXPECT_EQ(listed(seller), stalls);
}

TEST_F(ServerMarket, TheListStartsWithTheTownAndAdvertsAndOmitsThePlayer) {
  const auto advertised = offer();
  advertised->isAd = true;
  list(seller, advertised);
  list(buyer, offer());
  const auto request = make<X11004Request>();
  request->getCount = 1000;
  const auto stalls = ask<X11004Response>(buyer, request)->markets;
  ASSERT_EQ(stalls.size(), 10);
  EXPECT_EQ(stalls[0]->player_id, kGuideId);
  EXPECT_EQ(stalls[0]->updateTime, kStart + 4 * kHour);
  EXPECT_EQ(stalls[1]->player_id, seller);
  EXPECT_FALSE(anyWith(stalls, [&](auto& stall) { return stall.player_id == buyer; }));
}

// All trades happen within ten minutes, so that no neighbour takes part.
TEST_F(ServerMarket, RandomTradesAndRestartsLoseOnlyTheTax) {
  const auto total = [&](int type, int id) { return has(seller, type, id) + has(buyer, type, id); };
  const int64_t coinsBefore = total(Statics::TYPE_COINS, 0), butterBefore = total(kIngredient, kButter);
  int64_t turnover = 0, sales = 0;
  const auto clear = [&](int who, const PomMarketItem& lot) {
    if (!lot.isSold) {
      withLot<X11008Request>(who, lot.bean_id);
      return;
    }
    turnover += lot.marketPrice * lot.sum;
    sales += withLot<X11007Request>(who, lot.bean_id) == Response::SUCCESS;
  };
  for (int step = 0; step < 160; ++step) {
    setTime(kStart + kMinute + step * kSecond);
    const int who = step % 2 ? seller : buyer, other = step % 2 ? buyer : seller;
    const auto own = stallOf(who), others = stallOf(other);
    switch (Random::range(0, 6)) {
      case 0: order(who, Random::range(0, 2), 10, Random::range(21, 40)); break;
      case 1:
        if (!others.empty()) buy(who, other, randomRow(others)->bean_id);
        break;
      case 2:
        if (!own.empty()) clear(who, *randomRow(own));
        break;
      case 3:
        for (const auto& wish : ordersOf(who)) close(who, wish->id);
        break;
      default: list(who, offer(Random::range(0, 5), 5, Random::range(21, 40)));
    }
    if (step % 50 == 49) restart();
  }
  setTime(kStart + 5 * kMinute);
  for (const int who : {seller, buyer}) {
    for (const auto& lot : stallOf(who)) clear(who, *lot);
    for (const auto& wish : ordersOf(who)) close(who, wish->id);
  }
  EXPECT_GT(sales, 3);
  EXPECT_EQ(total(kIngredient, kButter), butterBefore);
  const int64_t lost = coinsBefore - total(Statics::TYPE_COINS, 0);
  EXPECT_GE(lost, 0);
  EXPECT_LE(lost, turnover / 20);
}

}  // namespace game::server
