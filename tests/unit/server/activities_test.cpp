// Activities, contest and rankings on the server: their calendar, what the server refuses to a manipulated game, and
// who gets which reward.
#include "defs/rows/activities.h"
#include "activity/ranks/match_window.h"
#include "activity/ranks/rank_requests.h"
#include "defs/numbers/monitors.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "protocol/account.h"
#include "protocol/activities.h"
#include "protocol/friends.h"
#include "protocol/gifts.h"
#include "server/activities/activities.h"
#include "server/core/transaction.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerActivities : public WithServer {
 protected:
  static void setDate(int year, int month, int day, int hour = 12) {
    setTime(startOfMonth(year * 12 + month - 1) + (day - 1) * kDay + hour * kHour);
  }
  List<Ref<PomActive>> listOf(int userId) { return ask<X11701Response>(userId, make<X11701Request>())->actives; }
  Ref<PomActive> ofKind(int userId, int kind) {
    return firstRow(listOf(userId), [=](auto& one) { return one.activeType == kind; });
  }
  std::vector<int> runningKinds(int userId) {
    std::vector<int> kinds;
    for (const auto& activity : listOf(userId))
      if (isRunning(*activity)) kinds.push_back(activity->activeType);
    return kinds;
  }
  int claim(int userId, int kind, int row, int count = 1) {
    const auto activity = ofKind(userId, kind);
    const auto request = make<X11704Request>();
    request->activeUid = activity->uid;
    request->rewardUid = row < 0 ? "0" : activity->rewardList[row]->uid;
    request->sum = count;
    return server->answerAs(userId, request)->code;
  }
  void does(int userId, const Action& action) {
    server->change(userId, [&](Account& account) { account.reportAction(action); });
  }
  void logIn(int userId) {
    server->change(userId, [](Account& account) { runLoginSteps(account, *make<X10102Response>()); });
  }
  List<Ref<Mail>> mailsCalled(int userId, const std::string& title) {
    List<Ref<Mail>> found;
    server->change(userId, [&](Account&) {
      found = rowsWith(mails.list({"to", userId}), [&](auto& mail) { return mail.title == title; });
    });
    return found;
  }
};

TEST_F(ServerActivities, ActivitiesFollowTheCalendar) {
  const int player = prepared("new");
  const struct {
    int year, month, day;
    std::vector<int> kinds;
  } days[] = {
      {2027, 1, 15, {6, 1, 5, 3, 8, 4}},   // the player's first day
      {2027, 1, 16, {6, 1, 5, 3, 8, 10}},  // the month's second half
      {2027, 1, 21, {6, 1, 5, 2, 7, 10}},  // an odd week, and the last day of the activity for new players
      {2027, 1, 22, {1, 5, 2, 7, 10}},    {2027, 2, 28, {1, 5, 3, 8, 10}}, {2027, 3, 1, {1, 5, 2, 7, 4}},
      {2027, 12, 31, {1, 5, 3, 8, 10}},   {2028, 1, 1, {1, 5, 3, 8, 4}},   {2028, 2, 29, {1, 5, 2, 7, 10}},
  };
  for (const auto& day : days) {
    setDate(day.year, day.month, day.day, 23);
    EXPECT_EQ(runningKinds(player), day.kinds) << day.year << "-" << day.month << "-" << day.day;
  }
}

TEST_F(ServerActivities, EachDayOfLoginCountsOnceAndALongAbsenceIsRewarded) {
  const int player = prepared("new");
  for (const int day : {18, 18, 20}) setDate(2027, 1, day), logIn(player);
  EXPECT_EQ(claim(player, 5, 1), Response::SUCCESS);
  EXPECT_EQ(claim(player, 5, 2), X11704Response::ERROR_ACTIVE_TASK);
  setDate(2027, 2, 2), logIn(player);
  EXPECT_FALSE(ofKind(player, 11)) << "an absence of thirteen days is too short";
  setDate(2027, 2, 16), logIn(player);
  EXPECT_EQ(claim(player, 11, 0), Response::SUCCESS);
  setDate(2027, 2, 25), logIn(player);
  EXPECT_FALSE(ofKind(player, 11));
}

TEST_F(ServerActivities, BeginByTheServersClockEvenIfItsOwnGameIsLate) {
  const int player = prepared("new");
  ServerTime::set(Clock::now() - kSecond);
  setDate(2027, 1, 22, 0), logIn(player);
  EXPECT_EQ(claim(player, 5, 0), Response::SUCCESS) << "a login at midnight counts for the week that begins";
}

TEST_F(ServerActivities, InvalidClaimsAreRefusedAndChangeNothing) {
  using Reply = X11704Response;
  const int player = prepared("settled");
  const struct {
    int kind, row, count, code;
  } claims[] = {
      {1, 0, 2, Reply::ERROR_CANT_GET},
      {1, 1, 1, Reply::ERROR_ACTIVE_TASK},
      {1, -1, 1, Reply::ERROR_CANT_GET},
      {3, 0, 1, Reply::ERROR_CANT_GET},
      {2, 0, 2, Reply::ERROR_CANT_GET},
      {4, 6, -5, Reply::ERROR_CANT_GET},
      {4, 6, 13, 1018},
      {4, 4, 11, Reply::ERROR_NO_REWARD_TIMES},
      {4, 6, INT_MAX, 1018},
      {10, 5, 9999, 1018},
  };
  const int64_t coins = server->dataOf(player)->userData->coinsPro;
  for (const auto& one : claims)
    EXPECT_EQ(claim(player, one.kind, one.row, one.count), one.code) << one.kind << one.row;
  EXPECT_EQ(server->dataOf(player)->userData->coinsPro, coins);
  EXPECT_EQ(claim(player, 4, 6, 12), Response::SUCCESS);
  EXPECT_EQ(claim(player, 1, 0), Response::SUCCESS);
  EXPECT_EQ(claim(player, 1, 0), Reply::ERROR_CANT_GET);
  EXPECT_EQ(server->dataOf(player)->userData->coinsPro, coins + 12 * 800 + 450);
  EXPECT_EQ(ofKind(player, 2)->score, 120) << "each activity has its own points";
}

TEST_F(ServerActivities, PointsAreLimitedPerDayAndCountOnlyFromTheStart) {
  const int player = prepared("new");
  setDate(2027, 1, 17);
  does(player, {Monitor::guests, 500});
  EXPECT_EQ(claim(player, 2, 0), X11704Response::ERROR_NOT_FOUND) << "the activity is only announced";
  for (const int day : {18, 18, 19}) setDate(2027, 1, day), does(player, {Monitor::guests, 30});
  EXPECT_EQ(ofKind(player, 2)->score, 40 + 30);
  EXPECT_EQ(claim(player, 2, 0), X11704Response::ERROR_LEVEL);
}

TEST_F(ServerActivities, OnlyTheWeeksThemeIsCheaper) {
  const int player = prepared("new"), theme = ofKind(player, 8)->discountThemeId;
  const auto factorOf = [&](int id) {
    double factor = 0;
    server->change(player, [&](Account& account) { factor = themeDiscountFor(account, id); });
    return factor;
  };
  EXPECT_NEAR(factorOf(theme), 0.8, 1e-6);
  EXPECT_LT(factorOf((theme + 1) % 4), 0);
  setDate(2027, 1, 18);
  EXPECT_LT(factorOf(theme), 0);
}

TEST_F(ServerActivities, TheWheelTurnsAsOftenADayAsTheVipLevelAllows) {
  const int player = prepared("new");
  const auto turn = [&] { return server->answerAs(player, make<RollWheelRequest>())->code; };
  EXPECT_EQ(turn(), Response::SUCCESS);
  EXPECT_EQ(turn(), Response::FAILED);
  setDate(2027, 1, 16);
  EXPECT_EQ(turn(), Response::SUCCESS);
}

TEST_F(ServerActivities, ABannedPlayerTakesUpNoPlaceInARankingAndWinsNothing) {
  const int player = prepared("settled"), banned = prepared("rich");
  for (const auto& [id, amount] : {std::pair(player, 20'000), {banned, 90'000}}) {
    does(id, {Monitor::portionsCooked, amount});
    server->change(id, [&](Account& account) { account.user().flower += amount; });
  }
  overrideSetting("banned_" + std::to_string(banned), "刷分");
  EXPECT_EQ(ask<X11803Response>(player, make<X11803Request>())->rankList.first()->user_id, player);
  setDate(2027, 3, 2);
  for (const std::string title : {"甜品之星的奖励", "餐厅比赛的奖励", "鲜花榜的奖励"}) {
    ASSERT_EQ(mailsCalled(player, title).size(), 1) << title;
    EXPECT_NE(mailsCalled(player, title).first()->content.find("第1名"), std::string::npos) << title;
    EXPECT_TRUE(mailsCalled(banned, title).empty()) << title;
  }
  overrideSetting("banned_" + std::to_string(banned), "");
}

TEST_F(ServerActivities, RankingRewardsComeOnceByMailAlsoAfterALongAbsence) {
  const int player = prepared("settled"), idler = prepared("new"), best = prepared("rich");
  for (const auto& [id, portions, flowers] : {std::tuple{player, 20'000, 99}, std::tuple{best, 90'000, 999}}) {
    does(id, {Monitor::portionsCooked, portions});
    server->change(id, [&](Account& account) { account.user().flower += flowers; });
  }
  EXPECT_EQ(ask<X10116Response>(best, make<X10116Request>())->code, Response::SUCCESS)
      << "the best player deletes the account";
  setDate(2027, 3, 2);
  restart();
  for (const std::string title : {"甜品之星的奖励", "餐厅比赛的奖励", "鲜花榜的奖励"}) {
    ASSERT_EQ(mailsCalled(player, title).size(), 1) << title;
    EXPECT_NE(mailsCalled(player, title).first()->content.find("第1名"), std::string::npos) << title;
    EXPECT_TRUE(mailsCalled(idler, title).empty());
  }
  EXPECT_EQ(ask<X11803Response>(player, make<X11803Request>())->countFirst, 1);
  const auto request = make<RankRequest>();
  request->type = 1;
  EXPECT_EQ(ask<RankResponse>(player, request)->flower_score, 0) << "a new week begins without points";
  request->type = 12;
  EXPECT_EQ(server->answerAs(player, request)->code, Response::ERROR_WRONG_PARAM);
}

TEST_F(ServerActivities, RankingsLeaveOutAccountsThatNobodyHasPlayed) {
  const int player = prepared("settled"), unused = prepared("new");
  server->change(unused, [](Account& account) { account.user().last_login_time = 0; });
  const auto isRanked = [&](int id) {
    return anyWith(ask<RankResponse>(player, make<RankRequest>())->rankData,
                   [=](auto& line) { return line.userId == id; });
  };
  EXPECT_TRUE(isRanked(player));
  EXPECT_FALSE(isRanked(unused));

  server->transact([&] {  // as if the lists had been made by other rules
    Database& file = Transaction::current().file;
    file.run("INSERT INTO listing SELECT kind, list, ?, rank FROM listing WHERE list GLOB 'by/*' AND key = ?",
             Key(unused).text, Key(player).text);
    file.run("DELETE FROM counter WHERE key GLOB 'profiles listed*'");
  });
  EXPECT_TRUE(isRanked(unused));
  restart();
  EXPECT_FALSE(isRanked(unused));
}

TEST_F(ServerActivities, UnclaimedRewardsComeByMailWhenAnActivityEnds) {
  const int player = prepared("settled"), neverLooked = prepared("rich");
  const std::string title = ofKind(player, PomActive::ACTIVE_TYPE_1)->activeTitle;
  setDate(2027, 3, 2);
  const auto paid = rowsWith(mailsCalled(player, "还没领的奖励"),
                             [&](auto& mail) { return mail.content.find("「" + title + "」") != std::string::npos; });
  ASSERT_EQ(paid.size(), 1);
  EXPECT_TRUE(holdsItems(*paid.first()));

  const auto forTheLevel = [](auto& mail) {
    return mail.content.find("「新店开张」") != std::string::npos &&
           anyWith(mail.attachment->reward, [](auto& one) { return one.type == Statics::TYPE_CRYSTALS; });
  };
  EXPECT_TRUE(anyWith(mailsCalled(neverLooked, "还没领的奖励"), forTheLevel))
      << "a goal that only the record shows as reached is rewarded, too";
}

TEST_F(ServerActivities, TheContestCountsOnlyWhileItRuns) {
  const int player = prepared("settled");
  const auto cooking = [&] { return ask<X11802Response>(player, make<X11802Request>())->taskList.first(); };
  does(player, {Monitor::batchesBegun, 1, 0, cooking()->typeId});
  EXPECT_EQ(cooking()->total_score, 6) << "the girl of the week adds half as many points";
  setDate(2027, 1, 18, 5);
  does(player, {Monitor::batchesBegun});
  EXPECT_EQ(cooking()->total_score, 6);
  setDate(2027, 1, 18, 6);
  does(player, {Monitor::batchesBegun});
  EXPECT_EQ(cooking()->total_score, 4);
  EXPECT_TRUE(ask<X11802Response>(prepared("new"), make<X11802Request>())->taskList.empty());
}

TEST(Rankings, OfTheContestShowTheBestPlayersAndTheNearestRivals) {
  const struct {
    int players, own, shown, afterTheBest;
  } cases[] = {{30, 21, 22, 16}, {12, 4, 11, 0}, {30, 12, 17, 12}, {20, 20, 17, 15}, {5, 0, 5, 0}};
  for (const auto& one : cases) {
    ContestRanks all;
    for (int place = one.players; place >= 1; --place)
      all.add(make<PomContestRank>(0, 0, place, 0, 900 - place, "", 0, 0));
    const ContestRanks shown = MatchInteface::shownOf(all, one.own);
    EXPECT_EQ(shown.size(), one.shown);
    EXPECT_EQ(shown.size() > 11 ? shown[11]->rank : 0, one.afterTheBest);
  }
  for (const auto [rank, score, tier] :
       {std::array{1, 499, -1}, {1, 500, 0}, {11, 500, 1}, {12, 500, 2}, {31, 500, 2}, {32, 500, 3}})
    EXPECT_EQ(Contest::tierOf(rank, score), tier);
}

TEST(Rankings, ListThePlayerOnceAndBeforeEqualScores) {
  const auto line = [](int id, int likes, int rank) {
    const auto made = make<UserInfo>();
    made->userId = id;
    made->like_sum = likes;
    made->rank_count = rank;
    return made;
  };
  for (const auto [likes, place, rank] : {std::array{40, 0, 1}, {30, 0, 1}, {10, 1, 77}, {5, 2, 77}}) {
    const List<Ref<UserInfo>> list = {line(1, 30, 1), line(7, 20, 2), line(2, 10, 3)};
    const auto own = line(7, likes, 77);
    const auto reply = make<RankResponse>();
    reply->rankData = list;
    placeInRanking(*reply, own, &UserInfo::like_sum);
    EXPECT_EQ(list.size(), 3);
    EXPECT_EQ(list.indexOf(own), place);
    EXPECT_EQ(own->rank_count, rank);
  }
}

}  // namespace game::server
