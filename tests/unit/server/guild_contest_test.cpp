#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "model/girls/user_staff.h"
#include "server/family/contest.h"
#include "tests/unit/with_server.h"

namespace game::server {

// The player "settled" is an ordinary member of a family in the third league. The mayor leads it.
struct GuildContest : WithServer {
  static constexpr int mayor = 22, stranger = 21;

  void SetUp() override {
    WithServer::SetUp();
    member = prepared("settled");
    guild = server->dataOf(member)->userData->familyId;
  }
  Ref<X12140Response> sync() {
    const auto request = make<X12140Request>();
    request->familyId = guild;
    return ask<X12140Response>(member, request);
  }
  template <class Asked>
  int codeFor(int player, int noticeId) {
    const auto request = make<Asked>();
    request->familyId = guild;
    request->missionId = noticeId;
    return ask<Response>(player, request)->code;
  }
  int notice(int place) { return sync()->missionNoticeList[place]->id; }
  void doWhatItAsks() {
    const auto mission = sync()->mission;
    attempt(member, [&](Account& account) { account.reportAction({mission->monitorType, mission->monitorValue}); });
  }

  int member = 0, guild = 0;
};

TEST_F(GuildContest, BoxesProgressAndLeaguesFollowThePoints) {
  const auto league = make<Fm_RangeBean>();
  league->Score = "100|200|300|400|500|600|800";
  const struct {
    int open, score, boxes;
    float sevenths;
  } points[] = {{3, 50, 0, 0.5f}, {3, 100, 1, 1}, {3, 550, 3, 5.5f}, {7, 700, 6, 6.5f}, {7, 900, 7, 7}};
  for (const auto& one : points) {
    league->RewardNumber = one.open;
    EXPECT_EQ(league->boxesReached(one.score), one.boxes) << one.score;
    EXPECT_FLOAT_EQ(league->progress(one.score), one.sevenths / 7) << one.score;
  }
  for (const auto [place, of, dan, step] :
       {std::array{1, 6, 0, 1}, {1, 6, 4, 0}, {3, 6, 2, 0}, {4, 6, 2, -1}, {0, 5, 2, 1}, {1, 5, 2, 0}, {4, 5, 2, 0}})
    EXPECT_EQ(FamilyRules::leagueStep(place, of, dan), step) << place << " of " << of;
  EXPECT_EQ(FamilyRules::portionsOfBatch(2, 36, 64, 29), 43 + 12 + 2);
  EXPECT_EQ(FamilyRules::portionsOfBatch(0, 36, 4, 9), 36);
}

TEST_F(GuildContest, AMissionIsTakenByOneMemberAndCanBeReserved) {
  const int first = notice(0), second = notice(1);
  EXPECT_NE(codeFor<X12133Request>(stranger, first), Response::SUCCESS);
  EXPECT_EQ(codeFor<X12131Request>(mayor, first), Response::SUCCESS);
  EXPECT_EQ(codeFor<X12131Request>(member, first), X12131Response::ERROR_100);
  EXPECT_EQ(codeFor<X12132Request>(member, first), X12132Response::ERROR_100);
  EXPECT_EQ(codeFor<X12133Request>(member, first), X12133Response::ERROR_101);
  EXPECT_EQ(codeFor<X12134Request>(member, first), X12134Response::ERROR_100);
  EXPECT_EQ(codeFor<X12131Request>(member, second), Response::SUCCESS);
  EXPECT_EQ(codeFor<X12134Request>(mayor, second), Response::SUCCESS) << "the leader may end a member's reservation";
  EXPECT_EQ(codeFor<X12134Request>(member, second), X12134Response::ERROR_101);
  EXPECT_EQ(codeFor<X12133Request>(member, notice(1)), X12133Response::ERROR_102) << "the next mission is still hidden";
  setTime(kStart + kHour);
  EXPECT_EQ(codeFor<X12133Request>(member, first), Response::SUCCESS) << "the reservation has expired";
  EXPECT_EQ(codeFor<X12133Request>(mayor, first), X12133Response::ERROR_101);
}

TEST_F(GuildContest, AMissionPaysOnceIfDoneInTimeAndUpToAQuota) {
  ASSERT_EQ(codeFor<X12133Request>(member, notice(0)), Response::SUCCESS);
  EXPECT_EQ(codeFor<X12133Request>(member, notice(1)), Response::FAILED);
  EXPECT_EQ(codeFor<X12135Request>(member, -1), Response::FAILED);
  doWhatItAsks();
  EXPECT_EQ(codeFor<X12135Request>(member, -1), Response::SUCCESS);
  const auto own = ask<X12108Response>(member, make<X12108Request>())->familyData;
  EXPECT_GT(own->contestRank->score, 0) << "the guild's record is complete before its window requests more";
  EXPECT_EQ(own->missionNoticeList.size(), sync()->missionNoticeList.size());
  EXPECT_EQ(own->contestRecList.size(), own->memberList.size());
  EXPECT_EQ(codeFor<X12135Request>(member, -1), Response::FAILED);

  ASSERT_EQ(codeFor<X12133Request>(member, notice(1)), Response::SUCCESS);
  setTime(kStart + kDay + kMinute);
  EXPECT_EQ(sync()->mission->templateId, -1) << "the mission has expired";
  for (int place = 0; place < 8; ++place) {
    EXPECT_EQ(codeFor<X12133Request>(member, notice(place)), Response::SUCCESS);
    ask<Response>(member, make<X12137Request>());
  }
  setTime(kStart + kDay + kHour);
  EXPECT_EQ(codeFor<X12133Request>(member, notice(0)), X12133Response::ERROR_100);
}

TEST_F(GuildContest, AWeekEndsOnceAndRewardsThoseWhoTookPart) {
  const auto prizes = [&] {
    int count = 0;
    attempt(member, [&](Account&) {
      count = countWith(mails.list({"to", member}), [](auto& mail) { return mail.title == "家族比赛奖励"; });
    });
    return count;
  };
  const int old = notice(1);
  codeFor<X12133Request>(member, notice(0));
  doWhatItAsks();
  codeFor<X12135Request>(member, -1);
  setTime(kStart + kWeek);
  const auto next = sync();
  EXPECT_EQ(next->family->lastDanLevel, 2);
  EXPECT_EQ(next->family->danLevel, 3);
  EXPECT_EQ(next->analysis->dan_2_1, 1);
  EXPECT_EQ(codeFor<X12133Request>(member, old), X12133Response::ERROR_101) << "the new week has new missions";
  EXPECT_EQ(prizes(), 1);
  setTime(kStart + 2 * kWeek);
  EXPECT_EQ(sync()->family->danLevel, 3) << "members from the town alone don't promote the guild";
  EXPECT_EQ(prizes(), 1);
}

TEST_F(GuildContest, AFinishedMissionCountsInItsWeekEvenIfNotClaimed) {
  const auto letters = [&](const std::string& about) {
    int count = 0;
    attempt(member, [&](Account&) {
      count = countWith(mails.list({"to", member}), [&](auto& mail) { return mail.content.starts_with(about); });
    });
    return count;
  };
  for (int week = 1; const int first : {mayor, member}) {
    ASSERT_EQ(codeFor<X12133Request>(member, notice(0)), Response::SUCCESS);
    doWhatItAsks();
    attempt(member, [](Account& account) { needGuild(account).family->gold = 0; });
    setTime(kStart + week * kWeek);
    restart();
    attempt(first, [](Account& account) {
      EXPECT_GT(needGuild(account).family->gold, 0) << "the guild gets the funds of the mission";
    });
    const auto next = sync();
    EXPECT_EQ(next->mission->templateId, -1);
    EXPECT_EQ(next->family->danLevel, 2 + week) << "the member's points promote the guild";
    EXPECT_EQ(letters(next->family->name), week) << "the member gets the reward of the contest";
    EXPECT_EQ(letters("家族任务结束了"), week) << "the member gets the medals of the mission";
    ++week;
  }
  ASSERT_EQ(codeFor<X12133Request>(member, notice(0)), Response::SUCCESS);
  doWhatItAsks();
  ask<Response>(member, make<X12107Request>());
  EXPECT_EQ(letters("家族任务结束了"), 3) << "a member who leaves gets the medals, too";
}

// The group has six families, three of players and three of the town. The last two are relegated.
TEST_F(GuildContest, TheLastTwoOfAFullGroupAreRelegated) {
  attempt(member, [](Account& account) { needGuild(account).release(account); });
  const int founders[] = {prepared("rich"), member, prepared("new")};
  for (const int founder : founders)
    attempt(founder, [](Account& account) {
      foundGuild(account, "家族" + std::to_string(account.id), "").family->danLevel = 1;
    });
  attempt(founders[0],
          [](Account& account) { needGuild(account), scoreInContest(account, runningContest()->id, 9000); });
  for (const int founder : founders) attempt(founder, [](Account& account) { needGuild(account); });
  setTime(kStart + kWeek);
  for (const int founder : founders)
    attempt(founder,
            [&](Account& account) { EXPECT_EQ(needGuild(account).family->danLevel, founder == founders[0] ? 2 : 0); });
}

TEST_F(GuildContest, TheKitchenCooksOneBatchPerBenchAndDeliversItOnce) {
  const auto girls = server->dataOf(member)->staffList;
  const auto cook = [&](int girl, int bench, int type, int dish) {
    const auto request = make<X12127Request>();
    request->staffUid = girls[girl]->uid;
    request->kitchenIndex = bench;
    request->kitchenType = type;
    request->menuId = dish;
    return ask<X12127Response>(member, request);
  };
  EXPECT_EQ(cook(0, 1, 2, 0)->code, X12127Response::ERROR_100);
  EXPECT_EQ(cook(0, 3, -1, 0)->code, X12127Response::ERROR_100) << "this bench isn't unlocked";
  EXPECT_EQ(cook(0, 1, 1, 1)->code, Response::ERROR_WRONG_PARAM) << "this bench is for cakes, not for puddings";
  attempt(member, [](Account& account) { account.data->staffList[0]->energy = 0; });
  EXPECT_EQ(cook(0, 1, 1, 0)->code, Response::ERROR_NO_AP) << "the player is told that the girl is tired";
  attempt(member, [](Account& account) { account.data->staffList[0]->energy = 50; });
  const auto begun = cook(0, 1, 1, 0);
  ASSERT_EQ(begun->code, Response::SUCCESS);
  EXPECT_EQ(cook(1, 1, 1, 0)->code, X12127Response::ERROR_101);
  EXPECT_EQ(cook(0, 2, 4, 16)->code, Response::FAILED) << "the girl is busy";

  const auto collect = make<X12128Request>();
  collect->seqUid = begun->seq->uid;
  EXPECT_EQ(ask<Response>(member, collect)->code, Response::FAILED);
  attempt(member, [](Account& account) { needGuild(account).release(account); });
  setTime(kStart + kHour);
  EXPECT_EQ(ask<Response>(member, collect)->code, Response::SUCCESS)
      << "a player who has left the guild still gets the batch";
  EXPECT_EQ(ask<Response>(member, collect)->code, Response::FAILED);
}

TEST_F(GuildContest, OfficersRebuildOnlyOneBenchAtATimeAndIntoAFreeType) {
  const auto rebuild = [&](int player, int bench, int type, bool buysMissing = false) {
    const auto request = make<X12125Request>();
    request->kitchenIndex = bench;
    request->kitchenType = type;
    request->autoRoundUp = buysMissing;
    return ask<Response>(player, request)->code;
  };
  EXPECT_EQ(rebuild(member, 1, 2), Response::FAILED);
  EXPECT_EQ(rebuild(mayor, 1, 4), Response::FAILED);
  EXPECT_EQ(rebuild(mayor, 3, 2), Response::FAILED);
  EXPECT_EQ(rebuild(mayor, 1, 2), Response::SUCCESS);
  EXPECT_EQ(rebuild(mayor, 2, 3), Response::FAILED);
  setTime(kStart + kHour);
  attempt(mayor, [](Account& account) { pay(account, Item{74, 58, held(account, 74, 58)}); });
  EXPECT_EQ(rebuild(mayor, 2, 1), Response::ERROR_NO_ENOUGH_FAMILY_ITEM);
  EXPECT_EQ(rebuild(mayor, 2, 1, true), Response::SUCCESS) << "the first bench is finished, and its old type is free";
}

}  // namespace game::server
