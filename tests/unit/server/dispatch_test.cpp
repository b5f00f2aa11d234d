// Take-out and exploration on the server, and what the server refuses to a game that is manipulated or repeats
// requests.
#include "defs/numbers/monitors.h"
#include "defs/numbers/skills.h"
#include "defs/rows/items.h"
#include "defs/rows/restaurant.h"
#include "defs/rules/service.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/takeout.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/dispatch_rules.h"
#include "protocol/exploration.h"
#include "protocol/restaurant.h"
#include "protocol/takeout.h"
#include "server/core/relations.h"
#include "server/dispatch/errands.h"
#include "server/dispatch/orders.h"
#include "server/mail/mail.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerDispatch : public WithServer {
 protected:
  static constexpr int ok = Response::SUCCESS, wrong = Response::ERROR_WRONG_PARAM;

  void SetUp() override {
    WithServer::SetUp();
    playerId = prepared("settled");
  }

  Ref<GameData> data() { return server->dataOf(playerId); }
  Ref<PomTakeoutOrderBean> order(int place = 0) { return data()->takeoutBlock->orders[place]; }
  int64_t girl(int place) { return data()->staffList[place]->uid; }
  int crystalsHeld() { return data()->getTotalCrystals(); }

  template <class Asked>
  int about(int64_t Asked::* field, int64_t uid) {
    const auto request = make<Asked>();
    *request.*field = uid;
    return server->answerAs(playerId, request)->code;
  }
  void hold(int userId, const PomItem& item, int count) {
    server->change(userId, [&](Account& account) {
      account.storage().addStorageLengthTimes = F_ShelfLimitDef::datas.size() - 1;
      if (const int64_t has = held(account, item.type, item.id)) pay(account, Item{item.type, item.id, has});
      if (count > 0) grant(account, Item{item.type, item.id, count}, IfFull::refuse);
    });
  }
  void stockFirstOrder() {
    for (const auto& item : order()->items) hold(playerId, *item, item->sum);
  }
  int send(int64_t staffUid, int vehicle = 0) {
    const auto request = make<X10520Request>();
    request->orderId = order()->bean_id;
    request->staffId = staffUid;
    request->rideId = vehicle;
    return server->answerAs(playerId, request)->code;
  }
  int explore(int area, std::vector<int64_t> own, std::vector<int64_t> borrowed = {}) {
    const auto request = make<X10201Request>();
    request->exploreSequence = make<ExploreSequence>();
    request->exploreSequence->placeId = area;
    for (const auto& [uids, list] : {std::pair{&own, &request->exploreSequence->staffList},
                                     {&borrowed, &request->exploreSequence->borrowedStaffList}})
      for (const int64_t uid : *uids) {
        list->add(make<UserStaff>());
        list->last()->uid = uid;
        list->last()->charm = 9999;
      }
    return server->answerAs(playerId, request)->code;
  }
  int64_t borrow() {
    server->change(playerId, [](Account& account) {
      Account& guide = *player(kGuideId);
      askToBorrow(account, guide, *guide.data->staffList.first());
    });
    return server->dataOf(kGuideId)->staffList.first()->uid;
  }

  int playerId = 0;
};

TEST_F(ServerDispatch, DeliveriesCountWhenTheyLeaveSoTheLastOneCanFinish) {
  const auto haveSent = [&](int count) {
    server->change(playerId, [=](Account& account) { account.notes["deliveries today"] = count; });
  };
  stockFirstOrder();
  haveSent(40);
  EXPECT_EQ(send(girl(0)), X10520Response::ERROR_NO_DELIVERIES_LEFT);
  haveSent(39);
  ASSERT_EQ(send(girl(0)), ok);
  setTime(kStart + kHour);
  EXPECT_EQ(about(&X10505Request::orderId, order()->bean_id), ok);
}

TEST_F(ServerDispatch, AnOrderNeedsGoodsGirlAndVehicleAndPaysOnce) {
  using Sent = X10520Response;
  stockFirstOrder();
  const auto last = order()->items.last();
  hold(playerId, *last, last->sum - 1);
  EXPECT_EQ(send(girl(11)), Sent::ERROR_NOT_ALL_IN_READINESS);
  hold(playerId, *last, last->sum);
  server->change(playerId, [](Account& account) {
    account.data->staffList[0]->energy = 0;
    takeOutOf(account).getRides(1)->rentTime = kStart - 1;
  });
  EXPECT_EQ(send(12345), Response::FAILED);
  EXPECT_EQ(send(girl(11), 3), Sent::ERROR_VEHICLE_NOT_FOUND);
  EXPECT_EQ(send(girl(11), 1), Sent::ERROR_VEHICLE_IS_OVERDUE);
  EXPECT_EQ(send(girl(0)), Sent::ERROR_STAFF_NO_ENERGY);
  ASSERT_EQ(send(girl(11)), ok) << "refused deliveries take nothing";

  stockFirstOrder();
  const int64_t uid = order()->bean_id, coinsBefore = data()->userData->coinsPro, pay = order()->rewards[0]->finalSum;
  EXPECT_EQ(send(girl(10)), Sent::ERROR_ORDER_NOT_FOUND);
  EXPECT_EQ(about(&X10506Request::orderId, uid), X10506Response::ERROR_ORDER_NOT_FOUND);
  EXPECT_EQ(about(&X10505Request::orderId, uid), X10505Response::ERROR_ORDER_NOT_COMPLETE);
  EXPECT_EQ(explore(0, {girl(11)}), Response::FAILED) << "the girl is out with a delivery";
  restart();
  setTime(kStart + 16 * kMinute);
  EXPECT_EQ(about(&X10505Request::orderId, uid), ok);
  EXPECT_EQ(about(&X10505Request::orderId, uid), X10505Response::ERROR_ORDER_NOT_FOUND);
  EXPECT_EQ(data()->userData->coinsPro, coinsBefore + pay);
  EXPECT_NE(data()->staffList[11]->workType, UserStaff::TYPE_TAKEOUT);
}

TEST_F(ServerDispatch, ItemsBoughtForAnOrderAreLostWhenItIsCancelled) {
  const auto item = order()->items.first();
  hold(playerId, *item, 0);
  restart();  // an item keeps its id over restarts
  restart();
  const int before = crystalsHeld();
  const auto fromStock = make<X10516Request>();
  fromStock->orderItemId = item->bean_id;
  fromStock->onlyFromStock = true;
  EXPECT_NE(server->answerAs(playerId, fromStock)->code, ok) << "the stock was sold after the screen had shown it";
  EXPECT_EQ(crystalsHeld(), before);
  EXPECT_EQ(about(&X10516Request::orderItemId, item->bean_id), ok);
  EXPECT_EQ(about(&X10516Request::orderItemId, item->bean_id), X10516Response::ERROR_IS_CLEAR);
  EXPECT_EQ(crystalsHeld(), before - 5);
  EXPECT_EQ(about(&X10518Request::orderUid, order()->bean_id), X10518Response::ERROR_ORDER_NOT_CANCEL);
  EXPECT_EQ(about(&X10506Request::orderId, order()->bean_id), ok);
  EXPECT_EQ(about(&X10506Request::orderId, order()->bean_id), X10506Response::ERROR_ORDER_NOT_FOUND);
  server->change(playerId, [&](Account& account) { EXPECT_EQ(held(account, item->type, item->id), 0); });
}

TEST_F(ServerDispatch, TheSkillSuppliesOneItemAndThenPauses) {
  const auto items = order()->items;
  for (const auto& item : items) hold(playerId, *item, 0);
  server->change(playerId, [](Account& account) {
    UserStaff& skilled = *account.data->staffList[5];
    skilled.activeSkill->templateId = WorkSkill::suppliesAnOrder;
    skilled.activeSkill->skillLevel = 1;
  });
  EXPECT_EQ(about(&X10519Request::orderItemId, items[0]->bean_id), ok);
  EXPECT_EQ(about(&X10519Request::orderItemId, items[1]->bean_id), X10519Response::ERROR_101);
}

TEST_F(ServerDispatch, OneFriendCanSupplyARequestedItem) {
  const int helper = prepared("rich");
  const auto item = order()->items.last(), unasked = order()->items.first();
  const auto help = [&](const PomTakeoutOrderItemBean& with) {
    const auto request = make<X10514Request>();
    request->targetUserId = playerId;
    request->orderItemId = with.bean_id;
    return server->answerAs(helper, request)->code;
  };
  const auto seesMine = [&] {
    const auto request = make<X10513Request>();
    request->pageNum = 1;
    request->pageCount = 100;
    return bool(firstRow(ask<X10513Response>(helper, request)->friendOrderItems,
                         [&](auto& asked) { return asked.userId == playerId && asked.bean_id == item->bean_id; }));
  };
  EXPECT_EQ(about(&X10511Request::orderItemId, item->bean_id), X10511Response::ERROR_HAS_ENOUGH_ITEM);
  hold(playerId, *item, 0);
  EXPECT_EQ(about(&X10511Request::orderItemId, item->bean_id), ok);
  EXPECT_EQ(about(&X10511Request::orderItemId, item->bean_id), X10511Response::ERROR_ALREADY_SEEK_HELP);
  EXPECT_FALSE(seesMine());
  EXPECT_EQ(help(*item), X10514Response::ERROR_ORDER_ITEM_NOT_FOUND) << "a stranger can't help";

  server->change(helper, [&](Account& account) { follow(account, playerId); });
  EXPECT_TRUE(seesMine());
  EXPECT_EQ(help(*unasked), X10514Response::ERROR_ORDER_ITEM_NOT_FOUND);
  hold(helper, *item, item->sum - 1);
  EXPECT_EQ(help(*item), X10514Response::ERROR_NO_ENOUGH_ITEMS);
  hold(helper, *item, 2 * item->sum);
  EXPECT_EQ(help(*item), ok);
  EXPECT_EQ(help(*item), X10514Response::ERROR_ORDER_ITEM_NOT_FOUND);
  EXPECT_EQ(order()->items.last()->assistUserId, helper);

  const auto older = make<GetFriendsTakeoutOrdersRequest>();
  older->friendId = playerId;
  EXPECT_EQ(ask<GetFriendsTakeoutOrdersResponse>(helper, older)->orders.first()->status.last(),
            TakeoutOrderBean::STATUS_FILLED);
}

TEST_F(ServerDispatch, AVehicleIsRentedOnceAndAWonOneExtendsTheRent) {
  const auto rent = [&](int vehicle, bool useItem) {
    const auto request = make<X10510Request>();
    request->rideTemplateId = vehicle;
    request->useItem = useItem;
    return server->answerAs(playerId, request)->code;
  };
  EXPECT_EQ(rent(4, false), X10510Response::ERROR_NOT_FOUND);
  EXPECT_EQ(rent(1, false), X10510Response::ERROR_HAS_THIS);
  EXPECT_NE(rent(2, true), ok) << "the player hasn't won this vehicle";
  server->change(playerId, [](Account& account) { grant(account, Item{Statics::TYPE_VEHICLE, 1}); });
  EXPECT_EQ(rent(1, true), ok);
  EXPECT_NE(rent(1, true), ok);
  EXPECT_EQ(data()->takeoutBlock->getRides(1)->rentTime, kStart + 60 * kDay);
}

TEST_F(ServerDispatch, AnExplorationNeedsAnUnlockedAreaAndAValidTeamAndPaysOnce) {
  using Started = X10201Response;
  server->change(playerId, [](Account& account) {
    account.data->staffList[0]->energy = 0;
    account.data->exploreMapExp[2]->mapExp = 1000;
  });
  const int64_t berry = girl(5), honey = girl(8), guest = borrow();
  struct Case {
    int area;
    std::vector<int64_t> own, borrowed;
    int code;
  };
  for (const Case& one : std::vector<Case>{{4, {berry}, {}, Started::ERROR_EXPLORE_UNLOCK},
                                           {5, {berry}, {}, Started::ERROR_EXPLORE_UNLOCK},
                                           {1, {berry}, {}, Started::ERROR_HAS_SAME_EXPLORE},
                                           {0, {berry, girl(0)}, {}, Started::ERROR_NOT_ENOUGH_ENERGY},
                                           {3, {girl(7)}, {}, Started::ERROR_NOT_ENOUGH_LOVE},
                                           {3, {berry, honey}, {}, wrong},
                                           {3, {berry}, {guest}, wrong},
                                           {0, {}, {}, wrong},
                                           {0, {berry, berry}, {}, wrong},
                                           {0, {berry}, {honey}, Response::FAILED},
                                           {0, {berry, honey}, {guest}, ok}})
    EXPECT_EQ(explore(one.area, one.own, one.borrowed), one.code) << one.area << " with " << one.own.size();
  stockFirstOrder();
  EXPECT_EQ(send(guest), Response::FAILED) << "a borrowed girl can't go out a second time";

  const int64_t run = data()->exploreSequenceList.last()->uid;
  const int before = crystalsHeld();
  EXPECT_EQ(about(&X10202Request::exploreSequenceUid, run), X10202Response::ERROR_EXPLORE_UNDONE);
  EXPECT_EQ(about(&X10203Request::exploreSequenceUid, run), X10203Response::ERROR_NOT_COMPLETE);
  for (int twice = 0; twice < 2; ++twice) about(&X10204Request::exploreSequenceUid, run);
  EXPECT_EQ(crystalsHeld(), before - 6);
  EXPECT_EQ(about(&X10203Request::exploreSequenceUid, run), ok);
  EXPECT_EQ(about(&X10203Request::exploreSequenceUid, run), X10203Response::ERROR_NOT_EXIST);
}

TEST_F(ServerDispatch, AnExplorationCountsForTheCommissionsOfBothGirls) {
  const auto isDone = [&](int place) {
    return data()->taskBlock->getClaimStaffTaskbyId(data()->staffList[place]->id)->isFinish();
  };
  server->change(playerId, [](Account& account) {
    account.data->taskBlock->claimStaffTaskList.clear();  // one of the girls may have a commission already
    for (const int place : {5, 8}) {
      const auto commission = make<PomTaskStaff>();
      commission->staffId = account.data->staffList[place]->id;
      commission->overtime = kStart + kDay;
      commission->tasks.add(make<PomTask>());
      commission->tasks.last()->templateId = 0;
      commission->tasks.last()->monitorType = Monitor::explorationsOfArea[0];
      commission->tasks.last()->monitorValue = 1;
      account.data->taskBlock->claimStaffTaskList.add(commission);
    }
  });
  ASSERT_EQ(explore(0, {girl(5), girl(8)}), ok);
  EXPECT_TRUE(isDone(5));
  EXPECT_TRUE(isDone(8));
}

TEST_F(ServerDispatch, LevelTenBringsASecondCounter) {
  playerId = prepared("new");
  server->change(playerId, [](Account& account) { account.user().exp2 = Restaurant::datas[9]->Exp2; });
  const auto request = make<RestaurantLevelUpRequest>();
  request->lastLevel = 9;
  request->thisLevel = 10;
  const auto counters = rowsWith(ask<RestaurantLevelUpResponse>(playerId, request)->furnitures,
                                 [](auto& piece) { return piece.type == Statics::TYPE_VENDING; });
  ASSERT_EQ(counters.size(), 1);
  EXPECT_EQ(std::tuple(counters[0]->useType, counters[0]->tileX, counters[0]->tileY),
            std::tuple(StorageFurniture::USE_IN_CAFE, 3, 26));
}

TEST_F(ServerDispatch, ABonusShortensDeliveriesAndRaisesRewards) {
  EXPECT_EQ(TakeOutRules::deliveryTime(0), 15 * kMinute);
  EXPECT_EQ(TakeOutRules::deliveryTime(0.2f), 12 * kMinute);
  EXPECT_EQ(TakeOutRules::withBonus(101, 0.5f), 151);
}

TEST_F(ServerDispatch, AnOrderOnItsWayFinishesInsteadOfExpiring) {
  const auto original = make<TakeoutOrderBean>(), copy = make<TakeoutOrderBean>();
  original->expire_time = original->finish_time = 10;
  original->items = {make<RewardBean>(), make<RewardBean>()};
  original->status = {TakeoutOrderBean::STATUS_FILLED, TakeoutOrderBean::STATUS_NEED_HELP};
  EXPECT_FALSE(original->isExpired(10));
  EXPECT_TRUE(original->isExpired(11));
  EXPECT_FALSE(original->isFinished(11));
  EXPECT_FALSE(original->isAllPrepared());
  original->total_status = TakeoutOrderBean::STATUS_TOTAL_SENDING;
  copy->setStartTime(7);
  copy->copyFrom(original);
  original->status[1] = TakeoutOrderBean::STATUS_FILLED;
  EXPECT_FALSE(copy->isExpired(11));
  EXPECT_TRUE(copy->isFinished(11));
  EXPECT_TRUE(copy->isAllPrepared());
  EXPECT_EQ(copy->getStartTime(), 7);
}

}  // namespace game::server
