// Fights on the server, and what the server refuses to a manipulated game.
#include "defs/rows/fight.h"
#include "engine/scene/clock.h"
#include "model/beans/people/fight.h"
#include "model/player/blocks/fight.h"
#include "protocol/fight.h"
#include "tests/unit/with_server.h"

namespace game::server {

// The player has won the first chapter, without the last star of the stages 3 and 6.
class ServerFights : public WithServer {
 protected:
  static constexpr int kDone = Response::SUCCESS, kWrong = Response::ERROR_WRONG_PARAM;

  void SetUp() override {
    WithServer::SetUp();
    userId = prepared("settled");
    team = server->dataOf(userId)->fightBlock->fightTeamList[0]->staffUidList;
  }

  template <class Asked>
  int send(const Ref<Asked>& request) {
    return server->answerAs(userId, request)->code;
  }

  int report(int chapter, int stage, const std::function<void(X12201Request&)>& change = {}) {
    const auto request = make<X12201Request>();
    request->point = chapter;
    request->pointChild = stage;
    request->timeLength = 60;
    request->staffUidList = team.copy();
    request->mvpUid = team[0];
    if (change) change(*request);
    return send(request);
  }
  int winAtOnce(int stage, int count) {
    const auto request = make<X12205Request>();
    request->point = 1;
    request->pointChild = stage;
    request->fightCount = count;
    return send(request);
  }
  int64_t owned(int article) {
    int64_t count = 0;
    server->change(userId, [&](Account& account) { count = held(account, Statics::TYPE_CONSUMABLE, article); });
    return count;
  }

  int userId = 0;
  List<int64_t> team;
};

TEST_F(ServerFights, ImpossibleWinsAreRefused) {
  EXPECT_EQ(report(9, 1), X12201Response::ERROR_100);
  EXPECT_EQ(report(2, 2), X12201Response::ERROR_101);
  EXPECT_EQ(report(1, 1), X12201Response::ERROR_102) << "a story stage can be played only once";
  EXPECT_EQ(report(2, 1, [](auto& lie) { lie.star1 = true; }), kWrong) << "a story stage has no stars";
  const std::function<void(X12201Request&)> lies[] = {[](auto& lie) { lie.mvpUid = 999'999; },
                                                      [](auto& lie) { lie.staffUidList[1] = 999'999; },
                                                      [](auto& lie) { lie.staffUidList[1] = lie.mvpUid; },
                                                      [](auto& lie) { lie.staffUidList = nullptr; },
                                                      [](auto& lie) { lie.timeLength = -1; },
                                                      [](auto& lie) { lie.timeLength = 9999; },
                                                      [](auto& lie) { lie.timeLength = 149, lie.star3 = true; }};
  for (const auto& lie : lies) EXPECT_EQ(report(1, 3, lie), kWrong) << &lie - lies;
  EXPECT_EQ(owned(kFightTicket), 20);

  // After a lost connection, reports can arrive together. Fights of 60 seconds take at least 20.
  for (int fight = 0; fight < 6; ++fight) EXPECT_EQ(report(1, 3), kDone) << "fight " << fight;
  EXPECT_EQ(report(1, 3), Response::FAILED) << "seven fights can't have taken place in two minutes";
  EXPECT_EQ(owned(kFightTicket), 14);
  EXPECT_EQ(server->dataOf(userId)->fightBlock->getFightPointStarNum(1), 13) << "stars are never lost";

  setTime(Clock::now() - 40 * kMinute);
  EXPECT_EQ(report(1, 3), kDone) << "the clock was ahead, and the next win counts as soon as it is corrected";
  server->change(userId, [](Account& account) { pay(account, Item{Statics::TYPE_CONSUMABLE, kFightTicket, 12}); });
  EXPECT_EQ(report(1, 6), X12201Response::ERROR_102) << "a boss takes two tickets";
  userId = prepared("new");
  EXPECT_EQ(report(1, 1), X12201Response::ERROR_101) << "the player's level is too low";
}

TEST_F(ServerFights, SkippingAFightNeedsAllStarsAndBothTickets) {
  EXPECT_EQ(winAtOnce(3, 1), X12205Response::ERROR_101);
  for (const int count : {0, -1, 6, INT32_MAX}) EXPECT_NE(winAtOnce(5, count), kDone) << count;
  server->change(userId, [](Account& account) { pay(account, Item{Statics::TYPE_CONSUMABLE, kSweepingTicket, 14}); });
  EXPECT_EQ(winAtOnce(5, 5), kDone);
  EXPECT_EQ(winAtOnce(5, 5), X12205Response::ERROR_102);
  EXPECT_EQ(std::pair(owned(kFightTicket), owned(kSweepingTicket)), std::pair(15L, 1L));
}

TEST_F(ServerFights, AChestOpensOnce) {
  const std::pair<int, int> cases[] = {{0, kDone},
                                       {0, X12203Response::ERROR_100},
                                       {2, X12203Response::ERROR_101},
                                       {3, X12203Response::ERROR_101},
                                       {99, kWrong}};
  for (const auto& [chest, code] : cases) {
    const auto request = make<X12203Request>();
    request->templateId = chest;
    EXPECT_EQ(send(request), code) << chest;
  }
  EXPECT_EQ(owned(kFightTicket), 25);
}

TEST_F(ServerFights, AGirlIsInOneTeamAtMost) {
  const auto save = [&](int number, const List<int64_t>& uids) {
    const auto request = make<X12202Request>();
    request->teamNum = number;
    (request->team = make<PomFightTeam>())->staffUidList = uids;
    return send(request);
  };
  EXPECT_EQ(save(1, {team[0]}), kWrong);
  EXPECT_EQ(save(3, {}), kWrong);
  EXPECT_EQ(save(0, {team[1], team[2]}), kDone);
  EXPECT_EQ(save(1, {team[0]}), kDone);

  server->change(userId, [&](Account& account) { account.data->removeStaff(team[1]); });
  const auto data = server->dataOf(userId);
  EXPECT_EQ(std::pair(data->fightBlock->getTeamByUid(team[1]), data->fightBlock->getTeamByUid(team[2])),
            std::pair(0, 1))
      << "a girl who has left is removed from her team";
}

}  // namespace game::server
