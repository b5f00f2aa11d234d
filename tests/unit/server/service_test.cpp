// The running restaurant on the server, and what the server refuses to a manipulated game.
#include "defs/rules/service.h"
#include "api/outcomes.h"
#include "defs/numbers/outcomes.h"
#include "defs/numbers/skills.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "protocol/profile.h"
#include "protocol/restaurant.h"
#include "protocol/staff.h"
#include "protocol/visits.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerService : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    userId = prepared("settled");
  }
  Ref<GameData> data() { return server->dataOf(userId); }
  int64_t balance() { return data()->userData->coinsPro; }
  bool accepts(const Ref<Request>& request) { return server->answerAs(userId, request)->code == Response::SUCCESS; }

  Ref<X11501Request> meal() {
    const auto request = make<X11501Request>();
    request->type = NetSender::mealEaten;
    request->dishId = data()->storageBlock->container[0]->id;
    request->customerId = -1;
    request->furnitureUid = firstRow(data()->storageFurnitureList, [](auto& piece) {
                              return piece.type == Statics::TYPE_TABLE && piece.useType == piece.USE_IN_CAFE;
                            })->uid;
    return request;
  }
  bool servesHelping(int helping) {
    const auto request = make<X11501Request>();
    request->type = NetSender::comboServed;
    request->combo = helping;
    return accepts(request);
  }

  int userId = 0;
};

TEST_F(ServerService, MealsAreLimitedByStockTablesAndTime) {
  const int64_t before = balance();
  for (const auto& spoil : std::vector<void (*)(X11501Request&)>{
           [](auto& lie) { lie.dishId = 9999; }, [](auto& lie) { lie.furnitureUid = -1; },
           [](auto& lie) { lie.customerId = 9999; }, [](auto& lie) { lie.type = 99; }}) {
    const auto lie = meal();
    spoil(*lie);
    EXPECT_FALSE(accepts(lie));
  }
  EXPECT_EQ(balance(), before);

  server->change(userId, [](Account& account) { account.storage().container[0]->addSum(1000); });
  int eaten = 0;
  for (const auto request = meal(); eaten < 1000 && accepts(request);) ++eaten;
  EXPECT_GT(eaten, 10);
  EXPECT_LT(eaten, 100) << "meals served at the same moment are limited";
  setTime(kStart - kHour);
  EXPECT_TRUE(accepts(meal())) << "the server's clock was set back";
  setTime(kStart + kMinute);
  EXPECT_TRUE(accepts(meal()));

  const auto last = meal();
  server->change(userId, [&](Account& account) {
    account.storage().container.clear();
    account.storage().addStorageDish(make<StorageDish>(last->dishId, 1, account.nextUid()));
  });
  const int stored = data()->storageBlock->getStorageDish(last->dishId)->sum;
  EXPECT_TRUE(accepts(last)) << "a meal is paid even if an order has emptied the cabinets meanwhile";
  const auto rest = data()->storageBlock->getStorageDish(last->dishId);
  EXPECT_EQ(rest ? rest->sum : 0, stored - 1);
}

TEST_F(ServerService, EachExtraHelpingAllowsOneMore) {
  EXPECT_FALSE(servesHelping(2)) << "nobody has eaten";
  ASSERT_TRUE(accepts(meal()));
  const int64_t before = balance();
  EXPECT_FALSE(servesHelping(6));
  for (int helping = 2; helping <= 6; ++helping) {
    EXPECT_TRUE(servesHelping(helping));
    EXPECT_FALSE(servesHelping(helping));
  }
  EXPECT_FALSE(servesHelping(7));
  EXPECT_EQ(balance() - before, 10 + 50 + 100 + 500 + 1000);
}

// The game itself decides at random who orders more and who tips, and reports what fills the party's bar. The server
// limits how often that can be.
TEST_F(ServerService, RandomGainsAreLimitedToTheirLikelyNumber) {
  constexpr int meals = 100;
  const auto tip = make<X10327Request>();
  tip->skillId = WorkSkill::servingTip;
  server->change(userId, [&](Account& account) {
    account.storage().container[0]->addSum(meals);
    UserStaff& girl = *firstRow(account.data->staffList, [](auto& one) { return one.workType == one.TYPE_WAITER; });
    girl.passiveSkill->templateId = tip->skillId;
    tip->staffUid = girl.uid;
  });
  int secondHelpings = 0, tips = 0, parties = 0;
  const auto order = meal();
  for (int turn = 0; turn < meals; ++turn) {
    setTime(kStart + turn * 10 * kSecond);
    ASSERT_TRUE(accepts(order));
    secondHelpings += servesHelping(2);
    for (int i = 0; i < 3; ++i) tips += accepts(tip);
  }
  EXPECT_NEAR(secondHelpings, 0.6 * meals + 20, 2);
  EXPECT_LT(tips, 2.5 * meals);

  const auto fever = make<X11501Request>();
  fever->type = NetSender::feverGained;
  fever->partyValue = 50;
  for (int i = 0; i < 40; ++i) accepts(fever), parties += accepts(make<ResetFeverRequest>());
  EXPECT_EQ(parties, 2) << "parties reported at the same moment are limited";
}

TEST_F(ServerService, APartyNeedsAFullBarAndPaysOneCoinPerReport) {
  const auto earns = [&](int coins) {
    const auto request = make<X11502Request>();
    request->coins = coins;
    return accepts(request);
  };
  const auto fillBar = [&](int points) {
    server->change(userId, [&](Account& account) { account.data->feverProgress = points; });
  };
  fillBar(499);
  EXPECT_FALSE(accepts(make<ResetFeverRequest>()));
  EXPECT_FALSE(earns(1));
  fillBar(500);
  EXPECT_TRUE(accepts(make<ResetFeverRequest>()));
  EXPECT_FALSE(accepts(make<ResetFeverRequest>()));
  EXPECT_FALSE(earns(100));
  EXPECT_TRUE(earns(1));

  server->change(userId, [](Account& account) { account.storage().container[0]->addSum(1000); });
  const auto partyWith = [&](int guests) {
    int earned = 0;
    fillBar(500);
    EXPECT_TRUE(accepts(make<ResetFeverRequest>()));
    for (const auto order = meal(); guests > 0; --guests) {
      setTime(Clock::now() + kMinute);
      for (int point = 0; point < 6; ++point) earned += earns(1);
      EXPECT_TRUE(accepts(order));
    }
    while (earns(1)) ++earned;
    return earned;
  };
  partyWith(0);
  EXPECT_EQ(partyWith(0), 0) << "nobody has eaten since";
  EXPECT_GE(partyWith(20), 6 * 20);
}

TEST_F(ServerService, ASkillNeedsItsGirlAndItsPauseOrChance) {
  int64_t uid = 0;
  server->change(userId, [&](Account& account) {
    UserStaff& girl = *account.data->staffList[0];
    uid = girl.uid;
    girl.passiveSkill->templateId = WorkSkill::ringsTheBell;
    girl.activeSkill->templateId = WorkSkill::refreshesCooks;
    girl.wakeup = true;
  });
  const auto use = [&](int64_t staffUid, int skill) {
    const auto request = make<X10327Request>();
    request->staffUid = staffUid;
    request->skillId = skill;
    return server->answerAs(userId, request)->code;
  };
  const int64_t before = balance();
  EXPECT_EQ(use(-1, WorkSkill::ringsTheBell), X10327Response::ERROR_100);
  EXPECT_EQ(use(uid, WorkSkill::leafletCoins), X10327Response::ERROR_101);
  server->change(userId, [&](Account& account) {
    account.data->staffList[1]->workType = UserStaff::TYPE_COOK;
    account.data->staffList[1]->energy = 1;
  });
  EXPECT_EQ(use(uid, WorkSkill::refreshesCooks), Response::SUCCESS);
  EXPECT_GT(server->dataOf(userId)->staffList[1]->energy, 40);
  EXPECT_EQ(use(uid, WorkSkill::refreshesCooks), X10327Response::ERROR_102);
  int rings = 0;
  for (int i = 0; i < 40; ++i) rings += use(uid, WorkSkill::ringsTheBell) == Response::SUCCESS;
  EXPECT_EQ(rings, 20) << "uses of the bell at the same moment are limited";
  EXPECT_EQ(balance() - before, 100 * rings);
}

TEST_F(ServerService, NamesMustBeValidAndARatingPaysOnceADay) {
  const auto rename = [&](const std::string& name, bool free) {
    const auto request = make<SetCafeNameRequest>();
    request->cafeName = name;
    request->free = free;
    return accepts(request);
  };
  EXPECT_FALSE(rename("星栗小屋", true)) << "renaming is free only in the tutorial";
  for (const char* name : {"", "  "}) EXPECT_FALSE(rename(name, false)) << "a restaurant needs a name";
  EXPECT_TRUE(rename("星栗小屋", false));

  const auto setNickname = [&](const std::string& name) {
    const auto request = make<SetNickNameRequest>();
    request->newNickName = name;
    return accepts(request);
  };
  for (const char* name :
       {"铃铃", " 铃 铃。", "铃\u200B铃", "星\n栗", "[FF0000]星栗", "星栗@zs", "星\u202E栗", " ", "已注销的店长"})
    EXPECT_FALSE(setNickname(name)) << name;
  server->change(prepared("rich"), [](Account& other) { other.user().nick_name = "小栗 R2"; });
  for (const char* name : {"小栗 R2", "小栗R2", "小栗\u3000Ｒ２", "小栗\u0301R2"})
    EXPECT_FALSE(setNickname(name)) << name << " looks like the name of another player";
  for (const char* name : {"铃铃的朋友♪", "铃铃的 朋友♪", "小栗R3"}) EXPECT_TRUE(setNickname(name)) << name;

  server->change(userId, [](Account& account) {
    pay(account, Item{Statics::TYPE_CONSUMABLE, kRenameCard, held(account, Statics::TYPE_CONSUMABLE, kRenameCard)});
  });
  const auto withCard = make<SetNickNameRequest>();
  withCard->newNickName = "小栗R4";
  withCard->agreedPrice = 0;
  EXPECT_FALSE(accepts(withCard)) << "crystals aren't taken from a player who has agreed to use a rename card";

  EXPECT_TRUE(accepts(make<CafeContestRequest>()));
  EXPECT_FALSE(accepts(make<CafeContestRequest>()));
  setTime(kStart + 24 * kHour);
  EXPECT_TRUE(accepts(make<CafeContestRequest>()));
}

}  // namespace game::server
