// The shops on the server: prices, limits, and what the server refuses to a manipulated game.
#include <set>

#include "defs/rows/furniture.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/rewards.h"
#include "model/player/blocks/storage.h"
#include "protocol/gifts.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "tests/unit/with_server.h"

namespace game::server {

using namespace Statics;

class ServerShops : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    userId = prepared("settled");
  }

  template <class Asked, class... Fields>
  int codeOf(std::pair<Fields Asked::*, Fields>... fields) {
    const auto request = make<Asked>();
    ((*request.*fields.first = fields.second), ...);
    return server->answerAs(userId, request)->code;
  }
  int64_t has(int type, int id = 0) {
    int64_t count = 0;
    server->change(userId, [&](Account& account) { count = held(account, type, id); });
    return count;
  }
  int buyPackage(int id, int sum) {
    return codeOf(std::pair{&X11109Request::dpId, id}, std::pair{&X11109Request::sum, sum});
  }
  int open(int pack, int choice, int count) {
    using Open = OpenGamePackageRequest;
    return codeOf(std::pair{&Open::packageId, pack}, std::pair{&Open::packageIndex, choice},
                  std::pair{&Open::num, count});
  }

  int userId = 0;
};

TEST_F(ServerShops, PackagesAreLimitedByTheirPeriod) {
  constexpr int daily = 0, onlyOnce = 5;
  const int64_t before = has(TYPE_CRYSTALS);
  for (const int sum : {0, -1}) EXPECT_EQ(buyPackage(daily, sum), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(buyPackage(daily, 4), X11109Response::ERROR_100);
  EXPECT_EQ(buyPackage(daily, 3), Response::SUCCESS);
  EXPECT_EQ(buyPackage(daily, 1), X11109Response::ERROR_100);
  EXPECT_EQ(buyPackage(onlyOnce, 1), Response::SUCCESS);
  EXPECT_EQ(before - has(TYPE_CRYSTALS), 3 * 18 + 180);

  setTime(kStart + 40 * kDay);
  EXPECT_EQ(buyPackage(daily, 1), Response::SUCCESS);
  EXPECT_EQ(buyPackage(onlyOnce, 1), X11109Response::ERROR_100);
  userId = prepared("new");
  EXPECT_EQ(buyPackage(onlyOnce, 1), Response::FAILED) << "this package needs VIP level 3";
}

TEST_F(ServerShops, APackageIsOfferedOnlyDuringItsSale) {
  struct Case {
    const char *start, *end;
    int times, vip;
    bool offered;
  };
  for (const Case& one : {Case{"-1", "-1", -1, 0, true},
                          {"202701151559", "202701151601", 1, 6, true},
                          {"202701151600", "-1", 1, 0, false},
                          {"-1", "202701151600", 1, 0, false},
                          {"-1", "-1", 0, 0, false},
                          {"-1", "-1", 1, 7, false},
                          {"-1", "-1", 1, -1, false}}) {
    const auto package = make<DiscountPackageDefBean>();
    std::tie(package->StartTime, package->FinishTime) = std::pair{one.start, one.end};
    std::tie(package->Times, package->UnlockVIPLv) = std::pair{one.times, one.vip};
    package->readSaleTimes();
    EXPECT_EQ(package->isOffered(kStart, 6), one.offered) << one.start << " " << one.end << " " << one.vip;
  }
}

TEST_F(ServerShops, AVipGiftIsSoldOnceAndOnlyUpToThePlayersLevel) {
  const auto buy = [&](int level) { return codeOf(std::pair{&GetVipRewardRequest::vipLevel, level}); };
  for (const int level : {-1, 0, 7, 99}) EXPECT_EQ(buy(level), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(buy(6), Response::SUCCESS);
  EXPECT_EQ(buy(6), GetVipRewardResponse::ERROR_REWARDED);
  server->change(userId,
                 [](Account& account) { grant(account, Item{TYPE_POTION, 8, roomFor(account, TYPE_POTION, 8)}); });
  EXPECT_EQ(buy(5), GetVipRewardResponse::ERROR_ITEM_OUT_OF_LIMIT);
  EXPECT_FALSE(server->dataOf(userId)->userData->vip_reward[5]);
}

TEST_F(ServerShops, ArticlesAreBoughtAndSoldAtTheTablesPrices) {
  const auto buy = [&](int type, int id, int count) {
    using Buy = BuyItemsRequest;
    return codeOf(std::pair{&Buy::itemType, type}, std::pair{&Buy::itemId, id}, std::pair{&Buy::num, count});
  };
  const auto sell = [&](int type, int id, int count) {
    using Sell = X11101Request;
    return codeOf(std::pair{&Sell::itemType, type}, std::pair{&Sell::itemId, id}, std::pair{&Sell::num, count});
  };
  const int64_t crystals = has(TYPE_CRYSTALS), coins = has(TYPE_COINS), cans = has(TYPE_POTION, 8);
  EXPECT_EQ(buy(TYPE_POTION, 8, 3), Response::SUCCESS);
  EXPECT_EQ(buy(TYPE_POTION, 8, -3), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(buy(TYPE_POTION, 8, INT_MAX), Response::ERROR_NO_CRYSTALS);
  EXPECT_EQ(buy(TYPE_POTION, 0, 1), Response::FAILED) << "this article is a book, not a potion";
  EXPECT_EQ(buy(TYPE_BUILDMATERIAL, 14, 1), BuyItemsResponse::ERROR_NO_PRICE);
  EXPECT_EQ(sell(TYPE_POTION, 8, 2), Response::SUCCESS);
  EXPECT_EQ(sell(TYPE_POTION, 8, -2), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(sell(TYPE_POTION, 8, int(cans) + 2), X11101Response::ERROR_NOT_ENOUGH_ITEM);
  EXPECT_EQ(sell(TYPE_CRYSTALS, 0, 1), X11101Response::ERROR_NOT_ENOUGH_ITEM);
  EXPECT_EQ(codeOf(std::pair{&GetItemRequest::type, TYPE_CRYSTALS}, std::pair{&GetItemRequest::sum, 9}),
            Response::FAILED);
  EXPECT_EQ(crystals - has(TYPE_CRYSTALS), 60);
  EXPECT_EQ(has(TYPE_COINS) - coins, 2 * 200);
  EXPECT_EQ(has(TYPE_POTION, 8), cans + 1);
}

TEST_F(ServerShops, PackagesGiveAllARandomOrAChosenItem) {
  constexpr int snacks = 6, presents = 10, wish = 4;
  const auto presentsHeld = [&] {
    int64_t count = 0;
    for (const int id : idsOf(TYPE_GIFT)) count += has(TYPE_GIFT, id);
    return count;
  };
  server->change(userId, [](Account& account) {
    for (const int pack : {snacks, presents, wish}) grant(account, Item{TYPE_GAME_PACKAGE, pack, 5});
  });
  const int64_t coins = has(TYPE_COINS), gifts = presentsHeld(), hats = has(TYPE_HEADWEAR, 0);
  EXPECT_EQ(open(snacks, 0, 2), Response::SUCCESS);
  EXPECT_EQ(open(snacks, 0, 999), Response::ERROR_NO_ENOUGH_ITEMS);
  EXPECT_EQ(open(presents, 77, 5), Response::SUCCESS);
  EXPECT_EQ(open(wish, 3, 1), Response::FAILED);
  EXPECT_EQ(open(wish, 1, 1), Response::SUCCESS);
  EXPECT_EQ(has(TYPE_COINS) - coins, 2000);
  EXPECT_EQ(presentsHeld() - gifts, 5);
  EXPECT_EQ(has(TYPE_HEADWEAR, 0) - hats, 1);
}

TEST_F(ServerShops, MysticGoodsAreSoldOnceAndUntilTheyAreRenewed) {
  const auto buy = [&](int id) { return codeOf(std::pair{&X11106Request::itemId, id}); };
  const auto list = ask<X11105Response>(userId, make<X11105Request>());
  ASSERT_EQ(list->itemList.size(), 6);
  EXPECT_EQ(list->nextRefreshTime, kStart + 4 * kHour);
  EXPECT_EQ(buy(list->itemList[0]->itemId), Response::SUCCESS);
  EXPECT_EQ(buy(list->itemList[0]->itemId), X11106Response::ERROR_NO_ITEM);
  EXPECT_TRUE(ask<X11105Response>(userId, make<X11105Request>())->itemList[0]->isSold);
  setTime(list->nextRefreshTime);
  EXPECT_EQ(buy(list->itemList[1]->itemId), X11106Response::ERROR_NO_ITEM);
  EXPECT_EQ(ask<X11105Response>(prepared("new"), make<X11105Request>())->code, Response::ERROR_NOT_AVAILABLE);

  const auto goods = make<MysticShopDefBean>();
  goods->Price = 50;
  for (const auto& [vip, price] : {std::pair{12, 50}, {13, 49}, {20, 38}}) EXPECT_EQ(goods->priceFor(vip), price);
  for (const auto& [done, price] : {std::pair{0, 10}, {3, 40}, {12, 100}})
    EXPECT_EQ(MysticShopDef::renewalPrice(done), price);
}

TEST_F(ServerShops, ThemeFurnitureIsDrawnForCrystalsOrTickets) {
  constexpr int cats = 2, ticket = 53;
  const auto draw = [&](int theme, int numType, bool useItem) {
    const auto request = make<X11108Request>();
    std::tie(request->themeType, request->numType, request->useItem) = std::tuple{theme, numType, useItem};
    return ask<X11108Response>(userId, request);
  };
  server->change(userId, [](Account& account) { pay(account, Item{TYPE_CONSUMABLE, ticket, 11}); });
  const int64_t crystals = has(TYPE_CRYSTALS);
  EXPECT_EQ(draw(4, 1, false)->code, X11108Response::ERROR_THEME_TYPE);
  EXPECT_EQ(draw(cats, 10, false)->code, Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(draw(cats, 2, true)->code, Response::ERROR_NO_ENOUGH_ITEMS) << "the player has only nine tickets";
  EXPECT_EQ(draw(cats, 1, true)->price->price, 0);
  const Ref<PomRewardList> ten = draw(cats, 2, false)->rewardList;
  EXPECT_EQ(ten->rewardList.size(), 10);
  for (const auto& piece : ten->furnitureList)
    EXPECT_EQ(GameData::getFurnitureDef(piece->type, piece->id)->zhutiid, cats);
  EXPECT_EQ(crystals - has(TYPE_CRYSTALS), 270);
  EXPECT_EQ(has(TYPE_CONSUMABLE, ticket), 8);
}

TEST_F(ServerShops, EveryThemeCanBeCompleted) {
  for (const auto& theme : ThemePoolTypeDef::datas) {
    std::set<const FurnitureDefBean*> designs;
    for (const auto& card : ThemePoolCardDef::cardsOf(theme->Id))
      designs.insert(GameData::getFurnitureDef(card->ItemType, card->ItemID).get());
    for (const auto& house : F_OutDeco::datas)
      if (house->salesType) designs.insert(house.get());
    EXPECT_EQ(std::ranges::count(designs, theme->Id, &FurnitureDefBean::zhutiid), theme->ModuleNumbers) << theme->Name;
    const auto isMachine = [](auto& piece) { return piece.type == TYPE_THEME_ROBOT; };
    EXPECT_EQ(rowsWith(server->dataOf(theme->ShopId)->storageFurnitureList, isMachine).size(), 1) << theme->Name;
  }
}

TEST_F(ServerShops, AFireworkIsUsedUpAndTheWarehouseGrowsForItsPrice) {
  const auto light = [&](const std::string& words) { return codeOf(std::pair{&X11404Request::content, words}); };
  server->change(userId, [](Account& account) { grant(account, Item{TYPE_FIREWORKS, P_Article::firework, 2}); });
  const int64_t coins = has(TYPE_COINS);
  EXPECT_EQ(light("开业大吉"), Response::SUCCESS);
  EXPECT_EQ(light(std::string(101, 'a')), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(has(TYPE_FIREWORKS, P_Article::firework), 1);

  server->change(userId, [](Account& account) { account.storage().itemStorageLevel = 4; });
  EXPECT_EQ(ask<X10804Response>(userId, make<X10804Request>())->nowLevel, 5);
  EXPECT_EQ(codeOf<X10804Request>(), Response::ERROR_OUT_OF_LIMIT);
  EXPECT_EQ(coins - has(TYPE_COINS), 40000);
}

TEST_F(ServerShops, AnAdvertPaysOnceAndFiveAreAvailable) {
  const int64_t before = has(TYPE_CRYSTALS);
  for (int seen = 0; seen < 5; ++seen) {
    EXPECT_EQ(codeOf<X11524Request>(), X11524Response::ERROR_100) << "no advert is running";
    EXPECT_EQ(codeOf<X11523Request>(), Response::SUCCESS);
    EXPECT_EQ(codeOf<X11524Request>(), Response::SUCCESS);
  }
  EXPECT_EQ(codeOf<X11523Request>(), X11523Response::ERROR_100);
  EXPECT_EQ(has(TYPE_CRYSTALS) - before, 5 * 3 + 2 * 10) << "the first and the third advert pay more";
  setTime(kStart + 31 * kMinute);
  EXPECT_EQ(codeOf<X11523Request>(), Response::SUCCESS);
}

}  // namespace game::server
