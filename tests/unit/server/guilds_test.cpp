#include "common/codecs.h"
#include "engine/draw/pixels.h"
#include "model/beans/people/user.h"
#include "protocol/family.h"
#include "protocol/mail.h"
#include "server/family/guild.h"
#include "tests/unit/with_server.h"

namespace game::server {
namespace {

constexpr int kMayor = 22, kDeputy = 19, kTeaGrower = 18;  // members of 下午茶会, by rank
constexpr int kStranger = 21;                              // the leader of another family
constexpr int kPostman = 11, kBookseller = 14, kFarmer = 15;
constexpr int kOk = Response::SUCCESS, kWrong = Response::ERROR_WRONG_PARAM;

class Guilds : public WithServer {
 protected:
  int guildOf(int userId) { return server->dataOf(userId)->userData->familyId; }
  Ref<PomFamilyData> seenBy(int userId) { return ask<X12108Response>(userId, make<X12108Request>())->familyData; }
  int codeOf(int userId, const Ref<Request>& request) { return server->answerAs(userId, request)->code; }

  // A request about the mayor's family.
  template <class Asked>
  Ref<Asked> about(std::function<void(Asked&)> fill = [](Asked&) {}) {
    const auto request = make<Asked>();
    if constexpr (requires { request->familyId; }) request->familyId = guildOf(kMayor);
    fill(*request);
    return request;
  }
  Ref<Request> post(int userId, int roleType, const std::string& auth = "00000") {
    const auto member = make<PomFamilyMember>();
    member->userId = userId;
    member->roleType = roleType;
    member->auth = auth;
    return about<X12111Request>([&](auto& request) { request.memberList = {member}; });
  }
  Ref<Request> expulsion(int userId) {
    return about<X12112Request>([&](auto& request) { request.memberUserId = userId; });
  }
  Ref<Request> acceptance() {
    const int mail = seenBy(kMayor)->mails.first()->id;
    return about<X12109Request>([&](auto& request) { request.familyMailId = mail, request.status = 1; });
  }
  Ref<Request> founding(const std::string& name, const std::string& intro = "你好") {
    return about<X12101Request>([&](auto& request) { request.name = name, request.intro = intro; });
  }
  int mailsTitled(int userId, const std::string& title) {
    return countWith(ask<AllMailResponse>(userId, make<AllMailRequest>())->mails,
                     [&](auto& mail) { return mail.title == title; });
  }
  void change(std::function<void(const Guild&)> how) {
    server->change(kMayor, [&](Account& mayor) { how(needGuild(mayor)); });
  }
};

TEST_F(Guilds, EachActionNeedsItsRight) {
  ASSERT_EQ(codeOf(kBookseller, about<X12106Request>()), kOk);
  const std::tuple<const char*, Ref<Request>, int> actions[] = {
      {"10000", acceptance(), X12109Response::ERROR_100},
      {"01000", expulsion(kBookseller), X12112Response::ERROR_100},
      {"00100", about<X12116Request>([](auto& request) { request.intro = "新"; }), X12116Response::ERROR_100},
      {"00100", about<X12104Request>([](auto& request) { request.familyIconImg = asBytes(encodePng(Pixels(4, 4))); }),
       X12116Response::ERROR_100},
  };
  for (const auto& [right, action, refusal] : actions) {
    SCOPED_TRACE(action->msgType);
    std::string others = right;
    for (char& mark : others) mark ^= 1;
    ASSERT_EQ(codeOf(kMayor, post(kDeputy, 2, others)), kOk);
    EXPECT_EQ(codeOf(kDeputy, action), refusal);
    EXPECT_EQ(codeOf(kTeaGrower, action), refusal);
    EXPECT_EQ(codeOf(kStranger, action), Response::FAILED);
    EXPECT_EQ(codeOf(kPostman, action), Response::ERROR_NOT_IN_A_FAMILY);
    ASSERT_EQ(codeOf(kMayor, post(kDeputy, 2, right)), kOk);
    EXPECT_EQ(codeOf(kDeputy, action), kOk);
  }
}

TEST_F(Guilds, OnlyTheLeaderAssignsPostsAndDissolvesTheGuild) {
  ASSERT_EQ(codeOf(kMayor, post(kDeputy, 2, "11111")), kOk);
  EXPECT_EQ(codeOf(kDeputy, post(kTeaGrower, 2)), X12111Response::ERROR_100);
  for (const Ref<Request>& action :
       List<Ref<Request>>{about<X12141Request>(), about<X12143Request>(), about<X12150Request>()})
    EXPECT_EQ(codeOf(kDeputy, action), Response::FAILED);
  EXPECT_EQ(codeOf(kDeputy, expulsion(kMayor)), kWrong);
  for (const auto& wrong : {post(kTeaGrower, 1), post(kMayor, 3)}) EXPECT_EQ(codeOf(kMayor, wrong), kWrong);
  EXPECT_EQ(codeOf(kMayor, post(kStranger, 2)), Response::FAILED) << "a member may just have left";
  EXPECT_EQ(codeOf(kMayor, expulsion(kStranger)), X12112Response::ERROR_101);

  change([](const Guild& guild) { guild.family->level = 1; });
  EXPECT_EQ(codeOf(kMayor, post(kTeaGrower, 2)), Response::ERROR_OUT_OF_LIMIT);
  ASSERT_EQ(codeOf(kMayor, post(kDeputy, 3, "11111")), kOk);
  EXPECT_FALSE(seenBy(kDeputy)->selfMember->may(PomFamilyMember::FAMILY_AUTH_MEMBER));
}

TEST_F(Guilds, InvalidApplicationsAreRefusedWithTheReason) {
  EXPECT_EQ(codeOf(kBookseller, make<X12106Request>()), X12106Response::ERROR_100);
  EXPECT_EQ(codeOf(kPostman, about<X12106Request>()), X12106Response::ERROR_104);
  const std::string ofAnother = seenBy(kStranger)->family->name;
  EXPECT_EQ(server->answerAs(kStranger, about<X12106Request>())->codeInfo,
            "你已经是“" + ofAnother + "”的一员了，去家族里看看吧。");
  ASSERT_EQ(codeOf(kTeaGrower, make<X12107Request>()), kOk);
  setTime(kStart + kDay - 1);
  EXPECT_EQ(codeOf(kTeaGrower, about<X12106Request>()), X12106Response::ERROR_103);
  setTime(kStart + kDay);
  EXPECT_EQ(codeOf(kTeaGrower, about<X12106Request>()), kOk);
  EXPECT_EQ(codeOf(kTeaGrower, about<X12106Request>()), X12106Response::ERROR_102);
  EXPECT_EQ(seenBy(kMayor)->mails.size(), 2);
  EXPECT_TRUE(seenBy(kStranger)->mails.empty());
}

TEST_F(Guilds, TheLastPlaceGoesToOneApplicantAndEachIsAnsweredOnce) {
  change([](const Guild& guild) { guild.family->playerSum = 13; });
  ASSERT_EQ(codeOf(kBookseller, about<X12106Request>()), kOk);
  const auto first = acceptance();
  ASSERT_EQ(codeOf(kFarmer, about<X12106Request>()), kOk);
  const auto second = acceptance();
  EXPECT_EQ(codeOf(kMayor, first), kOk);
  EXPECT_EQ(codeOf(kMayor, first), X12109Response::ERROR_101);
  EXPECT_EQ(codeOf(kMayor, second), X12109Response::ERROR_102);
  EXPECT_EQ(guildOf(kBookseller), guildOf(kMayor));
  const auto mails = ask<AllMailResponse>(kBookseller, make<AllMailRequest>())->mails;
  EXPECT_TRUE(anyWith(mails, [](auto& mail) { return mail.title == "加入了家族"; }))
      << "the new member is told by mail";
  EXPECT_EQ(guildOf(kFarmer), -1);
  EXPECT_TRUE(seenBy(kBookseller)->mails.empty());  // an ordinary member doesn't see the applications
}

TEST_F(Guilds, AnApplicantToAGuildOfTheTownJoinsOnceThereIsRoom) {
  const int applicant = prepared("rich");
  const auto fill = [this](int members) { change([=](const Guild& guild) { guild.family->playerSum = members; }); };
  ASSERT_EQ(codeOf(applicant, about<X12106Request>()), kOk);
  fill(14);
  setTime(kStart + 2 * kMinute);
  seenBy(applicant);
  EXPECT_EQ(guildOf(applicant), -1) << "the guild is full";
  fill(4);
  setTime(kStart + 4 * kMinute);
  seenBy(applicant);
  EXPECT_EQ(guildOf(applicant), guildOf(kMayor));
}

TEST_F(Guilds, ApplicationsAndRefusalsAreAnnouncedByMail) {
  const int founder = prepared("rich"), secondPlayer = prepared("settled");
  ASSERT_EQ(codeOf(secondPlayer, make<X12107Request>()), kOk);
  setTime(kStart + kDay);
  ASSERT_EQ(codeOf(founder, founding("新家")), kOk);
  const auto application = about<X12106Request>([&](auto& request) { request.familyId = guildOf(founder); });
  for (const int applicant : {kBookseller, kFarmer}) ASSERT_EQ(codeOf(applicant, application), kOk);
  EXPECT_EQ(mailsTitled(founder, "有人想加入家族"), 1) << "one mail announces all neighbours";
  ASSERT_EQ(codeOf(secondPlayer, application), kOk);
  EXPECT_EQ(mailsTitled(founder, "有人想加入家族"), 2) << "a player is announced while neighbours still wait";
  for (const auto& mail : seenBy(founder)->mails) {
    const auto refusal = about<X12109Request>([&](auto& request) {
      request.familyId = guildOf(founder), request.familyMailId = mail->id;
      request.status = PomFamilyMail::FAMILY_MAIL_STATUS_REFUSED;
    });
    ASSERT_EQ(codeOf(founder, refusal), kOk);
    EXPECT_EQ(mailsTitled(mail->fromUserId, "加入申请没有通过"), 1);
  }
  for (const int applicant : {kFarmer, secondPlayer}) ASSERT_EQ(codeOf(applicant, application), kOk);
  EXPECT_EQ(mailsTitled(founder, "有人想加入家族"), 2) << "a refused applicant is announced once a day";
  ASSERT_EQ(codeOf(founder, make<X12107Request>()), kOk);
  EXPECT_EQ(mailsTitled(kFarmer, "家族解散了"), 1) << "the applicant is told that the guild was dissolved";
}

TEST_F(Guilds, AnActiveMemberReplacesAnAbsentLeader) {
  const int founder = prepared("rich"), secondPlayer = prepared("settled");
  ASSERT_EQ(codeOf(founder, founding("新家")), kOk);
  ASSERT_EQ(codeOf(secondPlayer, make<X12107Request>()), kOk);
  server->change(founder, [&](Account& leader) {
    const Guild guild = needGuild(leader);
    for (const int id : {secondPlayer, kBookseller}) guild.admit(*player(id));
    guild.addActivity(kBookseller, 100);
  });
  const auto leads = [this](int userId) { return seenBy(userId)->selfMember->leads(); };
  for (const int day : {6, 12, 18, 24, 29}) {
    setTime(kStart + day * kDay);
    EXPECT_FALSE(leads(secondPlayer)) << day;
  }
  setTime(kStart + 31 * kDay);
  EXPECT_TRUE(leads(secondPlayer)) << "an absent leader is replaced after thirty days";
  EXPECT_EQ(mailsTitled(secondPlayer, "你是族长了"), 1);
  EXPECT_EQ(mailsTitled(founder, "族长换人了"), 1);
  EXPECT_FALSE(leads(founder));
  setTime(kStart + 65 * kDay);
  server->change(secondPlayer, deletePlayer);
  EXPECT_TRUE(leads(founder)) << "an absent player leads before a character of the town who has done more";

  server->change(founder, [&](Account& leader) {
    const Guild guild = needGuild(leader);
    guild.release(leader);
    guild.admit(leader);
  });
  EXPECT_FALSE(leads(founder));
  setTime(kStart + 66 * kDay);
  EXPECT_TRUE(leads(founder)) << "a character of the town gives the family back to the first player who joins it";
}

TEST_F(Guilds, ABannedMemberLeadsOnlyIfThereIsNoOtherPlayer) {
  const int founder = prepared("rich"), banned = prepared("settled"), newcomer = prepared("new");
  ASSERT_EQ(codeOf(founder, founding("新家")), kOk);
  ASSERT_EQ(codeOf(banned, make<X12107Request>()), kOk);
  server->change(founder, [&](Account& leader) {
    const Guild guild = needGuild(leader);
    for (const int id : {banned, newcomer, kBookseller}) guild.admit(*player(id));
    guild.addActivity(banned, 100);
    guild.addActivity(kBookseller, 200);
  });
  ASSERT_EQ(codeOf(founder, make<X12141Request>()), kOk);
  ASSERT_EQ(codeOf(banned, make<X12142Request>()), kOk);
  overrideSetting("banned_" + std::to_string(banned), "刷分");
  ASSERT_EQ(codeOf(newcomer, make<X12142Request>()), kOk);
  EXPECT_TRUE(seenBy(newcomer)->selfMember->leads()) << "the members have voted for a new leader";
  for (const int leaving : {founder, newcomer}) ASSERT_EQ(codeOf(leaving, make<X12107Request>()), kOk);
  overrideSetting("banned_" + std::to_string(banned), "");
  EXPECT_TRUE(seenBy(banned)->selfMember->leads()) << "a character of the town would never give up the post";
}

TEST_F(Guilds, ApplicationsOfADeletedPlayerAreRemoved) {
  const int applicant = prepared("rich");
  ASSERT_EQ(codeOf(applicant, about<X12106Request>()), kOk);
  const auto late = acceptance();
  server->change(applicant, deletePlayer);
  EXPECT_TRUE(seenBy(kMayor)->mails.empty());
  EXPECT_EQ(codeOf(kMayor, late), X12109Response::ERROR_101);
}

TEST_F(Guilds, AGuildNeedsAValidNewNameAndEndsWithItsLastPlayer) {
  const int rich = prepared("rich");
  EXPECT_EQ(codeOf(kFarmer, founding("新家")), X12101Response::ERROR_101);
  EXPECT_EQ(codeOf(kStranger, founding("新家")), Response::FAILED) << "the player is in a guild already";
  for (const char* name : {"", "  ", "一二三四五六七八", "两\n行"})
    EXPECT_NE(codeOf(rich, founding(name)), kOk) << name;
  EXPECT_EQ(codeOf(rich, founding("新家", std::string(101, 'a'))), kWrong);

  const std::string taken = seenBy(kMayor)->family->name;
  for (const char* unseen : {"", " ", "　", "\u200B", "\uFE0F", "\u3164"})
    EXPECT_EQ(codeOf(rich, founding(taken + unseen)), X12101Response::ERROR_100) << taken << unseen << "|";
  EXPECT_EQ(codeOf(rich, founding("\u200B")), kWrong);

  ASSERT_EQ(codeOf(rich, founding("新家")), kOk);
  const auto rename = [&](const std::string& name) {
    return codeOf(rich, about<X12115Request>([&](auto& it) { it.familyId = guildOf(rich), it.name = name; }));
  };
  EXPECT_EQ(rename("新家"), X12101Response::ERROR_100);
  EXPECT_EQ(rename("新 家"), kOk);
  ASSERT_EQ(codeOf(rich, make<X12107Request>()), kOk);
  EXPECT_EQ(ask<X12102Response>(rich, make<X12102Request>())->familyList.size(), 3);
  ASSERT_EQ(codeOf(kMayor, make<X12107Request>()), kOk);
  EXPECT_TRUE(seenBy(kDeputy)->selfMember->leads());
}

TEST_F(Guilds, VotesCountOnceAndOnlyAgainstADissolution) {
  EXPECT_EQ(codeOf(kDeputy, make<X12142Request>()), Response::FAILED);
  ASSERT_EQ(codeOf(kMayor, make<X12141Request>()), kOk);
  EXPECT_EQ(codeOf(kMayor, make<X12141Request>()), Response::FAILED);
  EXPECT_FALSE(ask<X12142Response>(kDeputy, make<X12142Request>())->impeachSuccess);  // half of the votes isn't enough
  EXPECT_EQ(codeOf(kDeputy, make<X12142Request>()), kWrong);

  setTime(kStart + kWeek);
  restart();
  EXPECT_EQ(ask<X12108Response>(kTeaGrower, make<X12108Request>())->familyId, -1);
  EXPECT_EQ(guildOf(kMayor), -1);
}

TEST_F(Guilds, EachDayCostsUpkeepDropsOldActivityAndFinishesBuildings) {
  const int rich = prepared("rich");
  ASSERT_EQ(codeOf(rich, founding("新家")), kOk);
  server->change(rich, [&](Account& founder) {
    const Guild guild = needGuild(founder);
    guild.family->gold = 65;
    guild.addActivity(rich, 40);
    guild.building->upgradeType = PomFamilyBuilding::FAMILY_BUILDING_TYPE_PEOPLE;
    guild.building->upgradeOverTime = kStart + 7 * kDay;
  });
  struct Case {
    int day, funds, lastSevenDays, thisWeek, houses;
  };
  for (const Case& then : {Case{2, 45, 40, 40, 1}, {6, 5, 40, 0, 1}, {7, 0, 0, 0, 2}}) {  // day 3 is a Monday
    setTime(kStart + then.day * kDay);
    const auto data = seenBy(rich);
    EXPECT_EQ(std::tuple(data->family->gold, data->family->day7ActiveNum, data->selfMember->weekActiveNum,
                         data->family->residentLevel),
              std::tie(then.funds, then.lastSevenDays, then.thisWeek, then.houses));
  }
}

TEST_F(Guilds, TheNumberOfTheMembersChatIsShownOnlyToMembers) {
  ASSERT_EQ(codeOf(kMayor, about<X12150Request>([](auto& request) { request.qqgroup = "123456789"; })), kOk);
  const auto keySeenBy = [&](int userId) {
    const auto all = ask<X12102Response>(userId, make<X12102Request>())->familyList;
    return firstRow(all, [&](auto& family) { return family.id == guildOf(kMayor); })->qqgroup;
  };
  EXPECT_EQ(keySeenBy(kTeaGrower), "123456789");
  EXPECT_EQ(keySeenBy(kStranger), "");
  EXPECT_EQ(seenBy(kTeaGrower)->family->qqgroup, "123456789");
}

TEST_F(Guilds, SearchResultsEndWithAnEmptyPage) {
  server->change(kFarmer, [](Account& founder) {
    for (int i = 0; i < 25; ++i) foundGuild(founder, "家" + std::to_string(i), "你好");
    foundGuild(founder, "Cake House", "你好");
  });
  const std::tuple<const char*, int, int> cases[] = {{"", 0, 20},  {"", 1, 9},   {"", 2, 0},
                                                     {"家", 1, 5}, {"家", 2, 0}, {"cake h", 0, 1}};
  for (const auto& [text, page, count] : cases) {
    const auto search = make<X12102Request>();
    search->searchStr = text, search->pageNum = page;
    EXPECT_EQ(ask<X12102Response>(kFarmer, search)->familyList.size(), count) << text << page;
  }
}

}  // namespace
}  // namespace game::server
