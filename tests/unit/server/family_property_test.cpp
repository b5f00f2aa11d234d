#include "model/beans/belongings/items.h"
#include "model/beans/people/user.h"
#include "protocol/family.h"
#include "server/family/guild.h"
#include "tests/unit/with_server.h"

namespace game::server {

// The player "settled" is an ordinary member of a family of level 5, with 600 medals.
struct GuildProperty : WithServer {
  void SetUp() override {
    WithServer::SetUp();
    member = prepared("settled");
    attempt(member, [&](Account& account) {
      guild = account.user().familyId;
      leader = needGuild(account).family->patriarchUserId;
    });
  }
  template <class Asked>
  int codeOf(int player, std::function<void(Asked&)> fill) {
    const auto request = make<Asked>();
    fill(*request);
    return ask<Response>(player, request)->code;
  }
  int donate(Item gift) {
    return codeOf<X12113Request>(member, [&](auto& request) {
      request.familyId = guild;
      request.itemList = {make<StorageItem>(gift.type, gift.id, int(gift.count))};
    });
  }
  int upgrade(int player, int type, int kitchenType = -1) {
    return codeOf<X12118Request>(player,
                                 [&](auto& request) { request.type = type, request.kitchenType = kitchenType; });
  }

  int member = 0, leader = 0, guild = 0;
};

TEST_F(GuildProperty, DonationsAreLimitedAndPossibleOnceADay) {
  for (const Item wrong : {coins(999), coins(-5000), Item{66, 14, 3}, Item{63, 21, 1}})
    EXPECT_EQ(donate(wrong), Response::ERROR_WRONG_PARAM) << wrong.type << " " << wrong.count;
  EXPECT_EQ(donate(coins(18001)), Response::FAILED) << "only a deputy may give that much";
  EXPECT_EQ(donate(coins(18000)), Response::SUCCESS);
  EXPECT_EQ(donate(coins(1000)), Response::FAILED);
  setTime(startOfDay(dayOf(kStart) + 1));
  EXPECT_EQ(donate(coins(1000)), Response::SUCCESS);

  attempt(member, [](Account& account) { grant(account, Item{Statics::TYPE_FAMILY_ITEM, 57, 700}); });
  EXPECT_EQ(donate({66, 14, 2}), X12113Response::ERROR_101) << "the store is full";
}

TEST_F(GuildProperty, LeadersOfTheTownSpendDonationsOnBuildings) {
  const auto levels = [this] {
    int sum = 0;
    attempt(leader, [&](Account& account) {
      for (const int type : FamilyRules::buildingTypes) sum += needGuild(account).levelOf(type);
    });
    return sum;
  };
  const int before = levels();
  attempt(member, [](Account& account) {
    for (const int material : {14, 15, 16}) grant(account, Item{Statics::TYPE_BUILDMATERIAL, material, 100});
  });
  for (int day = 1; day <= 30; ++day) {
    for (const Item gift : {Item{66, 14, 2}, Item{66, 15, 2}, Item{66, 16, 1}})
      ASSERT_EQ(donate(gift), Response::SUCCESS) << "on day " << day;
    setTime(startOfDay(dayOf(kStart) + day));
  }
  EXPECT_GT(levels(), before + 3);
}

TEST_F(GuildProperty, OnlyOneBuildingIsUpgradedAtATimeAndNoneBeyondTheHall) {
  enum { bank = 2, shop = 3, kitchen = 5, builders = 7 };
  attempt(leader, [](Account& account) {
    PomFamilyBuilding& building = *needGuild(account).building;
    building.kitchenLevel = 0, building.kitchen1Type = building.kitchen2Type = -1;
  });
  EXPECT_EQ(upgrade(member, shop), X12118Response::ERROR_100);
  EXPECT_EQ(upgrade(leader, bank), X12118Response::ERROR_104);
  EXPECT_EQ(upgrade(leader, builders), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(upgrade(leader, kitchen), Response::ERROR_WRONG_PARAM) << "the request names no workbench";
  EXPECT_EQ(upgrade(leader, kitchen, 2), Response::SUCCESS);
  attempt(leader, [](Account& account) {
    EXPECT_LT(needGuild(account).building->kitchen1Type, 1) << "the workbench isn't finished yet";
  });
  EXPECT_EQ(upgrade(leader, shop), Response::FAILED) << "another upgrade is running";
  EXPECT_EQ(codeOf<X12123Request>(member, [](auto&) {}), X12123Response::ERROR_101);
  setTime(kStart + kDay);
  EXPECT_EQ(codeOf<X12123Request>(leader, [](auto&) {}), X12123Response::ERROR_100)
      << "the building has finished by itself";
  attempt(leader, [](Account& account) { EXPECT_EQ(needGuild(account).building->kitchen1Type, 2); });
}

TEST_F(GuildProperty, AnUpgradeCostsOnlyThePriceShown) {
  constexpr int shop = 3;
  const auto building = [this] {
    const auto request = make<X12124Request>();
    request->familyId = guild;
    return ask<X12124Response>(leader, request)->building;
  };
  const auto raiseFrom = [this](int level) {
    return codeOf<X12118Request>(leader, [=](auto& request) {
      request.type = shop;
      request.autoRoundUp = true;
      request.agreedLevel = level;
    });
  };
  const auto finish = [this](int64_t overTime) {
    return codeOf<X12123Request>(leader, [=](auto& request) { request.agreedOverTime = overTime; });
  };
  const int level = building()->shopLevel;
  EXPECT_EQ(raiseFrom(level - 1), Response::FAILED);
  ASSERT_EQ(raiseFrom(level), Response::SUCCESS);
  const int64_t overTime = building()->upgradeOverTime;
  EXPECT_EQ(finish(overTime - kHour), Response::FAILED) << "the price was shown for an earlier upgrade";
  EXPECT_EQ(finish(overTime), Response::SUCCESS);
  EXPECT_EQ(raiseFrom(-1), Response::SUCCESS) << "some games don't send which price they have shown";
  EXPECT_EQ(finish(-1), Response::SUCCESS);
  EXPECT_EQ(building()->shopLevel, level + 2);

  constexpr int timber = 57, stones = 58;
  attempt(leader, [](Account& account) {
    for (const int id : {timber, stones})
      if (const int64_t stock = held(account, Statics::TYPE_FAMILY_ITEM, id); stock > 0)
        pay(account, Item{Statics::TYPE_FAMILY_ITEM, id, stock});
    grant(account, {Item{Statics::TYPE_FAMILY_ITEM, timber, 10}, Item{Statics::TYPE_FAMILY_Funds, 0, 10000}});
  });
  const auto rebuildAskedWith = [this](int timberInStore) {
    const auto stock = [=](int, int id) { return id == timber ? timberInStore : 0; };
    return codeOf<X12125Request>(leader, [=](auto& request) {
      request.kitchenType = PomFamilyBuilding::FAMILY_KITCHEN_TYPE_BREAD;
      request.autoRoundUp = true;
      request.agreedFunds = *FamilyRules::rebuildingOfBench()->fundsForWhatIsMissing(stock);
    });
  };
  EXPECT_EQ(rebuildAskedWith(20), Response::FAILED) << "half of the timber was sold after the price was shown";
  EXPECT_EQ(rebuildAskedWith(10), Response::SUCCESS);
}

TEST_F(GuildProperty, TheShopsLimitEachOffer) {
  const auto offers = make<X12122Request>();
  offers->familyId = guild;
  const auto buy = [&](int offer) {
    return codeOf<X12121Request>(member, [&](auto& request) { request.familyId = guild, request.dataId = offer; });
  };
  const auto first = ask<X12122Response>(member, offers)->shopList;
  ASSERT_EQ(first.size(), 8);
  EXPECT_EQ(buy(first[0]->id), Response::SUCCESS);
  ask<X12122Response>(member, offers);
  EXPECT_EQ(buy(first[0]->id), Response::FAILED) << "requesting the offers again doesn't reset what was bought";
  setTime(kStart + kDay);
  ask<X12122Response>(member, offers);
  EXPECT_EQ(buy(first[1]->id), X12121Response::ERROR_100);

  enum { coinBag, can, highestLeague = 11 };
  const std::tuple<int, int, bool> exchanges[] = {
      {can, 4, false},           {can, 3, true},    {can, 1, false}, {can, -1, false}, {coinBag, 1 << 30, false},
      {highestLeague, 1, false}, {coinBag, 5, true}};
  for (const auto& [goods, count, granted] : exchanges) {
    const int code = codeOf<X12145Request>(
        member, [goods = goods, count = count](auto& request) { request.resId = goods, request.sum = count; });
    EXPECT_EQ(code == Response::SUCCESS, granted) << goods << " x " << count;
  }
}

}  // namespace game::server
