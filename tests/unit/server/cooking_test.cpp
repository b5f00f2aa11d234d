// Cooking on the server, and what the server refuses to a manipulated game.
#include "defs/rules/cooking.h"
#include "defs/rows/kitchen.h"
#include "engine/core/log.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "protocol/kitchen.h"
#include "server/core/relations.h"
#include "tests/unit/server_peer.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerCooking : public WithServer {
 protected:
  static constexpr int kCake = 0, kFlour = 0;

  void SetUp() override {
    WithServer::SetUp();
    userId = prepared("new");
  }
  static Ref<UserStaff> cookIn(const GameData& data) {
    return firstRow(data.staffList, [](auto& girl) { return girl.isCooker(); });
  }
  Ref<CookingResponse> begin(const std::function<void(CookingSequence&)>& lie = [](auto&) {}) {
    const auto request = make<CookingRequest>();
    const Ref<UserStaff> cook = cookIn(*server->dataOf(userId));
    request->sequence->dishId = kCake;
    request->sequence->staffUid = cook->uid;
    request->sequence->furnitureUid = cook->furnitureUid;
    lie(*request->sequence);
    return ask<CookingResponse>(userId, request);
  }
  template <class Asked>
  int codeOf(int64_t Asked::* field, int64_t batchUid) {
    const auto request = make<Asked>();
    (*request).*field = batchUid;
    return server->answerAs(userId, request)->code;
  }
  int64_t holds(int type, int id) {
    int64_t count = 0;
    server->change(userId, [&](Account& account) { count = held(account, type, id); });
    return count;
  }

  int userId = 0;
};

TEST_F(ServerCooking, FinishingEarlyCostsAnHourglassForEachStartedFiveMinutes) {
  const std::pair<int64_t, int> cases[] = {{1, 1}, {300'000, 1}, {600'000, 2}, {600'001, 3}, {kDay, 99}};
  for (const auto& [left, hourglasses] : cases) EXPECT_EQ(hourglassesFor(left), hourglasses) << left;
  EXPECT_EQ(int(10 * savedShareOf(0.8f)), 2);
}

// For example, the operator goes back to the tables of yesterday, and later to those of today.
TEST_F(ServerCooking, ADishMissingInTheTablesIsKeptUntilTheyHaveItAgain) {
  constexpr int64_t kSoldStove = 1;
  const Ref<MenuDefBean> row = MenuDef::datas.last();
  const auto shelfDish = [&] { return server->dataOf(userId)->storageBlock->getShelfDish(row->Id); };
  server->change(userId, [&](Account& account) {
    account.data->getMenu(row->Id)->star = 3;
    account.storage().container = {make<StorageDish>(row->Id, 5, account.nextUid())};
    const Ref<UserStaff> cook = cookIn(*account.data);
    account.data->addCookSequence(
        make<CookingSequence>(row->Id, cook->uid, cook->furnitureUid, 3, kStart, 0, 0, 1, 0, false));
    account.data->cookSequenceList.last()->uid = account.nextUid();
    const auto research = make<DishUpgradeSequence>();
    research->dishId = row->Id;
    research->staffUid = cook->uid;
    research->kitchenUid = kSoldStove;
    account.data->dishUpgradeSequenceList.add(research);
  });

  restart();
  MenuDef::datas.removeAt(row->Id);
  setTime(kStart + kDay);
  const bool plays = guarded("the day without it", [&] {
    EXPECT_EQ(Peer(*server).codeFor(Peer::login("new.player")), Response::SUCCESS);
    EXPECT_FALSE(shelfDish());
  });
  restart();
  MenuDef::datas.add(row);
  EXPECT_TRUE(plays);
  ASSERT_TRUE(shelfDish());
  EXPECT_EQ(shelfDish()->getSum(), 5);
  EXPECT_EQ(server->dataOf(userId)->getMenu(row->Id)->star, 3);
  EXPECT_EQ(server->dataOf(userId)->cookSequenceList.size(), 1);
  EXPECT_TRUE(server->dataOf(userId)->dishUpgradeSequenceList.empty()) << "the stove was sold meanwhile";
}

TEST_F(ServerCooking, ABatchIsCheckedAndUsesTheServersNumbers) {
  using Reply = CookingResponse;
  constexpr int catCake = 26;
  const int64_t waitress = server->dataOf(userId)->staffList[0]->uid,
                flour = holds(Statics::TYPE_DISH_MATERIAL, kFlour);
  EXPECT_EQ(begin([](auto& wish) { wish.dishId = catCake; })->code, Reply::ERROR_MENU_LOCK);
  EXPECT_EQ(begin([](auto& wish) { wish.staffUid = -1; })->code, Reply::ERROR_NO_STAFF);
  EXPECT_EQ(begin([&](auto& wish) { wish.staffUid = waitress; })->code, Reply::ERROR_NOT_COOK);
  EXPECT_EQ(begin([](auto& wish) { wish.furnitureUid = -1; })->code, Reply::ERROR_NOT_COOK);
  server->change(userId, [&](Account& account) {
    account.data->unlockMenu(catCake);
    cookIn(*account.data)->energy = 2;
    pay(account, Item{Statics::TYPE_DISH_MATERIAL, kFlour, flour - 1});
  });
  EXPECT_EQ(begin([](auto& wish) { wish.dishId = catCake, wish.cook = 999; })->code, Reply::ERROR_LOW_COOK_ATTR);
  EXPECT_EQ(begin()->code, Reply::ERROR_NO_AP);
  server->change(userId, [](Account& account) { cookIn(*account.data)->energy = 3; });
  EXPECT_EQ(begin()->code, Reply::ERROR_NO_MATERIAL);
  server->change(userId, [](Account& account) { grant(account, Item{Statics::TYPE_DISH_MATERIAL, kFlour}); });

  const auto batch = begin([](auto& wish) {
                       wish.star = 10;
                       wish.cook = 999;
                       wish.addDish = 99;
                       wish.startTime = 1;
                     })->sequence;
  EXPECT_EQ(std::tuple(batch->star, batch->addDish, batch->startTime), std::tuple(1, 0, kStart));
  EXPECT_LT(batch->cook, 100);
  EXPECT_GE(batch->randomSum, 5);
  EXPECT_LE(batch->randomSum, 8);
  EXPECT_EQ(holds(Statics::TYPE_DISH_MATERIAL, kFlour), 0);
  EXPECT_EQ(begin()->code, Reply::ERROR_108);
}

TEST_F(ServerCooking, AStrangersHelpWithTheHeatDoesntKeepOutAFriend) {
  const int64_t batch = begin()->sequence->uid;
  const int stranger = 11, aFriend = prepared("rich"), late = prepared("settled");
  server->change(userId, [&](Account& account) { follow(account, aFriend), follow(account, late); });
  const auto help = [&](int helper) {
    const auto request = make<X10909Request>();
    request->friendUserId = userId;
    request->seqUid = batch;
    return server->answerAs(helper, request)->code;
  };
  EXPECT_EQ(help(stranger), Response::SUCCESS);
  EXPECT_EQ(help(aFriend), Response::SUCCESS);
  EXPECT_EQ(help(late), X10909Response::ERROR_100);
}

TEST_F(ServerCooking, ABatchCanBeHeatedAndCollectedOnlyAtTheRightTimeAndOnce) {
  const int64_t uid = begin()->uid, cakes = holds(Statics::TYPE_STORAGE_DISH, kCake);
  const auto heat = [&] { return codeOf(&X10906Request::seqUid, uid); };
  const auto collect = [&] { return codeOf(&X10908Request::seqUid, uid); };
  EXPECT_EQ(heat(), Response::SUCCESS);
  EXPECT_EQ(heat(), X10906Response::ERROR_102);
  setTime(kStart + 12 * kSecond);
  EXPECT_EQ(heat(), Response::SUCCESS);
  setTime(kStart + 4 * kMinute - kSecond);
  EXPECT_EQ(heat(), X10906Response::ERROR_102) << "a dish with one star can be heated only twice";
  EXPECT_EQ(codeOf(&X10907Request::seqUid, uid), X10907Response::ERROR_101);
  EXPECT_EQ(collect(), X10907Response::ERROR_101);

  setTime(kStart + 4 * kMinute);
  EXPECT_EQ(heat(), X10906Response::ERROR_101);
  EXPECT_EQ(codeOf(&ImmediatelyCompleteCookingRequest::sequenceUid, uid), Response::FAILED);
  const auto cram = [&](int more) {
    server->change(userId, [&](Account& account) {
      account.storage().container.last()->addSum(more);
      account.storage().getMaterial(kFlour)->addSum(more);
    });
  };
  cram(9999);
  EXPECT_EQ(collect(), Response::ERROR_NO_STORAGE_SPACE);
  cram(-9999);
  const int drawn = server->dataOf(userId)->cookSequenceList[0]->randomSum;
  EXPECT_EQ(collect(), Response::SUCCESS);
  EXPECT_EQ(collect(), X10907Response::ERROR_100);
  EXPECT_EQ(holds(Statics::TYPE_STORAGE_DISH, kCake), cakes + drawn + 8);
}

TEST_F(ServerCooking, ABatchGetsHelpOnceAndAPlayerHelpsAFriendOnceADay) {
  constexpr int neighbour = 14;
  const auto help = [&](int helper) {
    const auto request = make<X10909Request>();
    request->friendUserId = neighbour;
    request->seqUid = server->dataOf(neighbour)->cookSequenceList[0]->uid;
    return server->answerAs(helper, request)->code;
  };
  const int64_t before = holds(Statics::TYPE_FRIENDSHIP, 0);
  EXPECT_EQ(help(neighbour), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(help(userId), Response::SUCCESS);
  EXPECT_EQ(help(neighbour + 1), X10909Response::ERROR_100);
  EXPECT_EQ(server->dataOf(neighbour)->cookSequenceList[0]->addDish, 1);
  setTime(kStart + kHour);
  EXPECT_EQ(help(userId), X10909Response::ERROR_101);
  setTime(kStart + kDay);
  EXPECT_EQ(help(userId), Response::SUCCESS);
  EXPECT_EQ(holds(Statics::TYPE_FRIENDSHIP, 0), before + 4);
}

}  // namespace game::server
