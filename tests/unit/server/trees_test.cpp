// Trees and feeding boxes of other players on the server: limits, and what the server refuses to a manipulated game.
#include "protocol/trees.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "model/player/blocks/various.h"
#include "protocol/gifts.h"
#include "protocol/visits.h"
#include "server/core/relations.h"
#include "server/trees/trees.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerTrees : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    host = prepared("settled");
    visitor = prepared("rich");
    letFollow(visitor, host);
  }
  void letFollow(int follower, int userId) {
    server->change(follower, [&](Account& account) { follow(account, userId); });
  }
  template <class Request>
  int codeOf(int userId, std::type_identity_t<std::function<void(Request&)>> fill = [](Request&) {}) {
    const auto request = make<Request>();
    fill(*request);
    return server->answerAs(userId, request)->code;
  }
  template <class Request>
  int help(int helper, int friendId) {
    return codeOf<Request>(helper, [=](Request& request) {
      request.friendId = friendId;
      if constexpr (requires { request.sum; }) request.sum = 1;
    });
  }
  Ref<GameDataBlock> blockOf(int userId) { return server->dataOf(userId)->baseBlock; }
  int crystalsOf(int userId) { return server->dataOf(userId)->getTotalCrystals(); }

  int host = 0, visitor = 0;
};

TEST_F(ServerTrees, AWishNeedsItsLevelAndIsPaidOnceWhenFulfilled) {
  const auto wish = [&](int slot, int row) {
    return codeOf<X11512Request>(host, [=](auto& request) { request.treeIndex = slot, request.resId = row; });
  };
  EXPECT_EQ(wish(2, 0), X11512Response::ERROR_100);
  EXPECT_EQ(wish(1, 5), X11512Response::ERROR_100);
  for (const auto& [slot, row] : {std::pair{-1, 0}, {5, 0}, {1, 999}})
    EXPECT_EQ(wish(slot, row), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(codeOf<X11516Request>(host), X11516Response::ERROR_100);
  EXPECT_EQ(codeOf<X11515Request>(host), Response::SUCCESS);
  const auto refills = ask<X11515Response>(host, make<X11515Request>());
  EXPECT_EQ(refills->code, Response::SUCCESS) << "filling a full wish costs nothing";
  EXPECT_TRUE(refills->costItems.empty()) << "filling a full wish costs nothing";
  EXPECT_EQ(codeOf<X11516Request>(host), Response::SUCCESS);
  EXPECT_EQ(codeOf<X11516Request>(host), X11516Response::ERROR_101);
  EXPECT_EQ(help<X11513Request>(visitor, host), X11513Response::ERROR_103);
}

TEST_F(ServerTrees, FriendsBlessAWishOnceADayAndFulfilItWithBoughtCrystals) {
  EXPECT_EQ(help<X11513Request>(host, visitor), X11513Response::ERROR_100);
  EXPECT_EQ(help<X11513Request>(visitor, visitor), X11513Response::ERROR_100);
  EXPECT_EQ(help<X11513Request>(visitor, host), Response::SUCCESS);
  EXPECT_EQ(help<X11513Request>(visitor, host), X11513Response::ERROR_104);
  EXPECT_EQ(blockOf(host)->wishTree->treeItems[0]->nowWish, 15);

  EXPECT_EQ(help<X11514Request>(visitor, host), X11514Response::ERROR_100) << "the host doesn't follow the visitor";
  letFollow(host, visitor);
  server->change(visitor, [](Account& account) { account.user().bought_crystals = 29; });
  EXPECT_EQ(help<X11514Request>(visitor, host), X11514Response::ERROR_102);
  server->change(visitor, [](Account& account) { account.user().bought_crystals = 100; });
  EXPECT_EQ(help<X11514Request>(visitor, host), Response::SUCCESS);
  EXPECT_EQ(help<X11514Request>(visitor, host), X11514Response::ERROR_101);
  EXPECT_EQ(server->dataOf(visitor)->getBoughtCrystals(), 70);
  EXPECT_EQ(ask<X11517Response>(host, make<X11517Request>())->wishTreeLog[0]->type, PomWishTreeLog::TYPE_USE_CRYSTAL);
}

TEST_F(ServerTrees, StrangersDontUseUpTheBlessingsOfFriends) {
  server->change(host, [](Account& account) { account.data->baseBlock->wishTree->treeItems[0]->needWish = 999; });
  int last = Response::SUCCESS;
  for (int neighbour = 11; last == Response::SUCCESS && neighbour <= 22; ++neighbour) {
    letFollow(neighbour, host);
    last = help<X11513Request>(neighbour, host);
  }
  EXPECT_EQ(last, X11513Response::ERROR_101);
  EXPECT_EQ(help<X11513Request>(visitor, host), X11513Response::ERROR_101);
  letFollow(host, visitor);
  EXPECT_EQ(help<X11513Request>(visitor, host), Response::SUCCESS);
}

TEST_F(ServerTrees, AFriendPaysOnlyForTheWishShownWhichIsThenKept) {
  letFollow(host, visitor);
  server->change(visitor, [](Account& account) { account.user().bought_crystals = 1000; });
  const auto wishFor = [&](int row) { return send<X11512Request>(host, [=](auto& wish) { wish.resId = row; }); };
  const auto pay = [&](int row) {
    return send<X11514Request>(visitor, [&](auto& gift) { gift.friendId = host, gift.resId = row; });
  };
  ASSERT_EQ(wishFor(1)->code, Response::SUCCESS);
  const auto late = pay(0);
  EXPECT_EQ(late->code, X11514Response::ERROR_101);
  EXPECT_EQ(late.as<X11514Response>()->friendTree->treeItems.last()->resId, 1) << "the reply shows the changed wish";
  EXPECT_EQ(server->dataOf(visitor)->getBoughtCrystals(), 1000);

  ASSERT_EQ(pay(1)->code, Response::SUCCESS);
  const auto refused = wishFor(0);
  EXPECT_EQ(refused->code, X11512Response::ERROR_101);
  EXPECT_EQ(refused.as<X11512Response>()->wishTree->treeItems.last()->nowWish,
            blockOf(host)->wishTree->treeItems.last()->needWish);
  EXPECT_EQ(codeOf<X11516Request>(host), Response::SUCCESS);
}

TEST_F(ServerTrees, TheDiamondTreeGivesEachPlayerOneHarvestADay) {
  const int before = crystalsOf(host) + crystalsOf(visitor), points = blockOf(host)->selfMonthCard->heapReapTimes;
  for (const int wanted : {Response::SUCCESS, Response::FAILED}) {
    EXPECT_EQ(codeOf<GetMonthCardRewardRequest>(host), wanted);
    EXPECT_EQ(help<GetFriendMonthCardRewardRequest>(visitor, host), wanted);
  }
  EXPECT_EQ(crystalsOf(host) + crystalsOf(visitor), before + 11);
  EXPECT_EQ(blockOf(host)->selfMonthCard->heapReapTimes, points + 5);
  EXPECT_EQ(codeOf<X11510Request>(host), X11510Response::ERROR_100);
  EXPECT_EQ(codeOf<GetMonthCardRewardRequest>(prepared("new")), Response::FAILED);

  const auto visit = make<VisitResponse>();
  server->change(visitor, [&](Account& account) { fillInDiamondTree(account, *player(host), *visit); });
  EXPECT_FALSE(visit->canReapMonthCard);
  setTime(visit->nextReapMonthCardTimeUser);
  EXPECT_EQ(ask<X11509Response>(host, make<X11509Request>())->reapUserInfoList.last()->userId, visitor);
  EXPECT_EQ(help<GetFriendMonthCardRewardRequest>(visitor, host), Response::SUCCESS);
}

// The guide is everybody's friend. A neighbour whom the visitor doesn't follow isn't a friend.
TEST_F(ServerTrees, ADiamondIsShownOnlyToThoseWhoMayPickIt) {
  const int stranger = prepared("rich");
  for (const auto& [owner, isFriend] : {std::pair(kGuideId, true), {stranger, false}}) {
    const auto visit = make<VisitResponse>();
    server->change(visitor, [&](Account& account) { fillInDiamondTree(account, *player(owner), *visit); });
    EXPECT_EQ(visit->canReapMonthCard, isFriend);
    EXPECT_EQ(help<GetFriendMonthCardRewardRequest>(visitor, owner) == Response::SUCCESS, isFriend);
  }
}

TEST_F(ServerTrees, ACatBoxTakesOneFishFromEachPlayerAndMayReturnOne) {
  const auto place = [&](int article) {
    return codeOf<X11519Request>(visitor, [=](auto& request) { request.resId = article; });
  };
  EXPECT_EQ(place(0), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(place(18), Response::SUCCESS);
  EXPECT_EQ(place(19), X11519Response::ERROR_100);
  EXPECT_EQ(codeOf<X11535Request>(host, [](auto& request) { request.autoRefish = true; }), X11535Response::ERROR_100);
  server->change(host, [](Account& account) { account.user().autoRefish = true; });

  EXPECT_EQ(codeOf<X11521Request>(visitor, [&](auto& request) { request.friendId = host, request.sum = 9; }),
            Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(help<X11521Request>(visitor, host), Response::SUCCESS);
  EXPECT_EQ(help<X11521Request>(visitor, host), X11521Response::ERROR_102);
  const auto box = ask<X11520Response>(host, make<X11520Request>());
  EXPECT_EQ(std::tuple(box->catBox->putSum, box->storageFish, box->logs[0]->beReturn), std::tuple(6, 19, true));
  EXPECT_EQ(blockOf(visitor)->catBox->putSum, 1);

  EXPECT_EQ(codeOf<X11522Request>(host), Response::SUCCESS);
  EXPECT_EQ(codeOf<X11522Request>(host), X11522Response::ERROR_100);
  setTime(kStart + kDay);
  EXPECT_EQ(help<X11521Request>(visitor, host), X11521Response::ERROR_101);
}

}  // namespace game::server
