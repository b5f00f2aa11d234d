#include <regex>

#include "defs/rows/draws.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "engine/values/texts.h"
#include "model/beans/tasks/activity.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/draw_kind.h"
#include "protocol/recruitment.h"
#include "tests/unit/with_server.h"

namespace game::server {

class Draws : public WithServer {
 protected:
  enum Payment { price, free, tickets };

  void SetUp() override {
    WithServer::SetUp();
    Random::seed(7);
    id = prepared("new");
    attempt(id, [](Account& account) { account.data->lastFreeCrystalsRollTime = 0; });
  }

  Ref<RecruitResponse> draw(int type, Payment payment = price) {
    const auto request = make<RecruitRequest>();
    request->type = type;
    request->isFree = payment == free;
    request->subItem = payment == tickets;
    return ask<RecruitResponse>(id, request);
  }

  // Leaves only the first five girls and no items, so that there is room for all prizes.
  void refill() {
    attempt(id, [](Account& account) {
      while (account.data->staffList.size() > 5) account.data->staffList.removeAt(5);
      grant(account, Items{coins(9000), crystals(1000)});
    });
  }
  void openEvent(int group) {
    attempt(id, [=](Account& account) {
      const auto activity = make<PomActive>();
      activity->hasExPool = true;
      activity->exPoolId = group;
      activity->activeEndTime = kStart + 100 * kDay;
      account.data->taskBlock->actives.add(activity);
    });
  }
  std::vector<int64_t> balance() {
    std::vector<int64_t> all;
    attempt(id, [&](Account& account) {
      all = {held(account, Statics::TYPE_COINS), held(account, Statics::TYPE_CRYSTALS),
             held(account, Statics::TYPE_CONSUMABLE, DrawKind::kTicket)};
    });
    return all;
  }

  // What was drawn. The reply has shards in place of a girl whom the player already has; they count as that girl.
  static std::vector<Item> prizesOf(const RecruitResponse& reply) {
    std::vector<Item> prizes;
    for (const auto& girl : reply.userStaffs) prizes.push_back({Statics::TYPE_STAFF, girl->id});
    for (const auto& item : reply.rewards) {
      const int girl = item->getPieceStaffId();
      prizes.push_back(girl >= 0 ? Item{Statics::TYPE_STAFF, girl} : Item{item->type, item->id});
    }
    return prizes;
  }
  static bool bringsSr(const RecruitResponse& reply) {
    return std::ranges::any_of(prizesOf(reply), [](const Item& prize) {
      return prize.type == Statics::TYPE_STAFF && StaffDef::getRare(prize.id) >= StaffRareDef::STAFF_RARE_SR;
    });
  }

  int id = 0;
};

TEST_F(Draws, EachKindCostsItsPriceAndGivesItsNumberOfPrizes) {
  struct Case {
    int type;
    Payment payment;
    int coins, crystals, tickets;
    size_t prizes;
    int scrolls;
  };
  openEvent(3);
  openEvent(4);
  attempt(id, [](Account& account) { grant(account, Item{Statics::TYPE_CONSUMABLE, DrawKind::kTicket, 11}); });
  for (const Case& one : {Case{0, free, 0, 0, 0, 1, 0},
                          {0, price, 1000, 0, 0, 1, 0},
                          {1, price, 9000, 0, 0, 10, 0},
                          {2, free, 0, 0, 0, 1, 1},
                          {2, tickets, 0, 0, 1, 1, 1},
                          {3, tickets, 0, 0, 10, 10, 10},
                          {2, price, 0, 100, 0, 1, 1},
                          {3, price, 0, 900, 0, 10, 10},
                          {4, price, 0, 120, 0, 1, 1},
                          {7, price, 0, 1000, 0, 10, 10}}) {
    SCOPED_TRACE(std::to_string(one.type) + " by " + std::to_string(one.payment));
    refill();
    const auto before = balance();
    const auto reply = draw(one.type, one.payment);
    ASSERT_EQ(reply->code, Response::SUCCESS);
    EXPECT_EQ(balance(), (std::vector{before[0] - one.coins, before[1] - one.crystals, before[2] - one.tickets}));
    EXPECT_EQ(prizesOf(*reply).size(), one.prizes);
    EXPECT_EQ(reply->hiddenRewards.empty() ? 0 : reply->hiddenRewards[0]->finalSum, one.scrolls);
  }
}

TEST_F(Draws, APrizeThatFitsOnlyPartlyGoesToTheMailAsAWhole) {
  attempt(id, [](Account& account) {
    const Item butter{Statics::TYPE_DISH_MATERIAL, 0, 3};
    grant(account, Item{butter.type, butter.id, roomFor(account, butter.type, butter.id) - 1});
    const RewardList cards = grant(account, butter, IfFull::mailWhole).rewards;
    ASSERT_EQ(cards.size(), 1);
    EXPECT_EQ(cards[0]->finalSum, 3) << "the whole reward is sent by mail";
    EXPECT_FALSE(cards[0]->addStorageSuccess) << "the whole reward is sent by mail";
  });
}

TEST_F(Draws, TheFirstFreeDrawsGiveNoGirlThatThePlayerHas) {
  constexpr int firstGirls = 5;
  for (int newcomer = 0; newcomer < 200; ++newcomer) {
    refill();
    attempt(id, [](Account& account) {
      account.data->lastFreeCrystalsRollTime = account.data->todayFreeCoinRollCD = 0;
      account.data->freeCoinRollTimes = make<PomDailyTimes>();
    });
    const Item forCrystals = prizesOf(*draw(DrawKind::CRYSTALS_1, free)).front();
    EXPECT_EQ(forCrystals.type, Statics::TYPE_STAFF) << "the first free draw for crystals always gives a new girl";
    EXPECT_GE(forCrystals.id, firstGirls) << "the first free draw for crystals always gives a new girl";
    const Item forCoins = prizesOf(*draw(DrawKind::COINS_1, free)).front();
    EXPECT_FALSE(forCoins.type == Statics::TYPE_STAFF && forCoins.id < firstGirls) << forCoins.id;
  }
}

TEST_F(Draws, RefusedDrawsCostNothing) {
  struct Case {
    int type;
    Payment payment;
    int code;
  };
  const auto before = balance();
  for (const Case& one : {Case{-1, price, 1001},
                          {8, price, 1001},
                          {3, price, 1001},
                          {4, price, 1001},
                          {1, free, 801100},
                          {3, free, 801100},
                          {0, tickets, 1001},
                          {2, tickets, 801102}})
    EXPECT_EQ(draw(one.type, one.payment)->code, one.code) << one.type << " by " << one.payment;
  EXPECT_EQ(draw(3)->coins, before[0]) << "a refused draw returns the player's coins";

  attempt(id, [](Account& account) {
    grant(account, Item{Statics::TYPE_STAFF, 0, roomFor(account, Statics::TYPE_STAFF)});
  });
  EXPECT_EQ(draw(0)->code, Response::FAILED) << "no room for a girl";
  EXPECT_EQ(balance(), before);
}

TEST_F(Draws, FreeDrawsHavePausesAndADailyLimit) {
  const auto at = [this](int64_t later, int type) {
    setTime(kStart + later);
    return draw(type, free)->code;
  };
  EXPECT_EQ(at(0, 2), Response::SUCCESS);
  EXPECT_EQ(at(0, 0), Response::SUCCESS);
  EXPECT_EQ(at(9 * kMinute, 0), RecruitResponse::ERROR_100);
  for (int i = 1; i < 5; ++i) EXPECT_EQ(at(i * 11 * kMinute, 0), Response::SUCCESS);
  EXPECT_EQ(at(2 * kHour, 0), RecruitResponse::ERROR_DAILY_TIMES);
  EXPECT_EQ(at(21 * kHour, 0), Response::SUCCESS) << "the next day has free draws again";
  EXPECT_EQ(at(21 * kHour, 2), RecruitResponse::ERROR_100);
  EXPECT_EQ(at(23 * kHour, 2), Response::SUCCESS);
}

TEST_F(Draws, TheGuaranteedRareGirlComesInTime) {
  openEvent(3);
  openEvent(4);
  // The first guaranteed draw; after that every tenth is guaranteed.
  const int soonest = GlobalDef::getValue("SERVER_FIRST_PROMISE_VALUE");
  for (int count = 1; count <= 40; ++count) {
    refill();
    const bool single = bringsSr(*draw(2)), ofEvents = bringsSr(*draw(count % 3 ? 4 : 6));
    EXPECT_TRUE(count % 10 != soonest || (single && ofEvents)) << count;
    refill();
    EXPECT_TRUE(bringsSr(*draw(3)));
  }
}

TEST_F(Draws, AGuaranteedGirlIsNewWhileThePoolHasNewOnes) {
  constexpr int firstGirls = 5;
  for (int player = 0; player < 100; ++player) {
    refill();
    attempt(id, [](Account& account) {
      account.data->crystalsGuaranteeCount[DrawKind::CRYSTALS_1] = DrawKind::kDrawsToGuarantee;
    });
    EXPECT_GE(prizesOf(*draw(DrawKind::CRYSTALS_1)).front().id, firstGirls);
  }
}

// Draws for coins have no guarantee, so they show the plain odds.
TEST_F(Draws, TheOddsShownAreTheOddsUsed) {
  constexpr int kDraws = 3000;
  std::map<std::string, int> drawn;
  for (int i = 0; i < kDraws / 10; ++i) {
    refill();
    attempt(id, [](Account& account) { account.storage().storageItemList.clear(); });
    for (const Item& prize : prizesOf(*draw(1))) ++drawn[RewardBean::getItemName(prize.type, prize.id)];
  }
  const std::string odds = PoolPrizeDef::describeOdds(1, kStart);
  const std::regex line(R"( ([\d.]+)%\[-\]  (.*))");
  int named = 0;
  for (auto found = std::sregex_iterator(odds.begin(), odds.end(), line); found != std::sregex_iterator(); ++found) {
    const auto names = split((*found)[2].str(), "、");
    const double expected = kDraws * std::stod((*found)[1]) / 100 / double(names.size());
    for (const std::string& name : names) {
      const int count = drawn[split(name, "×")[0]];
      EXPECT_NEAR(count, expected, 3.5 * std::sqrt(expected)) << name;
      named += count;
    }
  }
  EXPECT_EQ(named, kDraws) << "nothing is drawn that isn't shown";
}

TEST_F(Draws, TheGirlOfTheEventChangesEachFortnight) {
  std::vector<int> girls;
  for (int week = 0; week < 8; ++week)
    girls.push_back(PoolPrizeDef::ofPool(3).first()->prizesAt(startOfWeek(week)).first()->id);
  EXPECT_EQ(girls, (std::vector{5, 5, 9, 9, 12, 12, 5, 5}));
}

}  // namespace game::server
