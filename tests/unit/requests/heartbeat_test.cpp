#include "activity/ranks/rank_requests.h"
#include "api/activity.h"
#include "api/chat.h"
#include "api/dispatch.h"
#include "api/family.h"
#include "api/friends.h"
#include "api/mail.h"
#include "api/market.h"
#include "api/tasks.h"
#include "common/durations.h"
#include "defs/calendar.h"
#include "dispatch/explore/areas.h"
#include "model/beans/counters.h"
#include "model/beans/messages/mail.h"
#include "player/timed_jobs.h"
#include "protocol/exploration.h"
#include "requests/pushes.h"
#include "tests/unit/with_login.h"
#include "ui/core/time_events.h"

namespace game::NetSender {

using Heartbeat = RequestsTest;

TEST_F(Heartbeat, ANewDayBeginsOnlyWhenTheServersDayNumberRises) {
  Clock::jump(kWeek);  // day 0 stands for a day that isn't known yet
  logIn();
  watch(sendTask_CommonDailyTask, "tasks");
  watch(renewContractTasks, "contract");
  functions.replace(send_Activity_GetActivity, [&](callbackInt) { calls += "activities|"; });
  functions.replace(sendMailList, [] {});
  functions.replace(syncMessage, [] {});
  functions.replace(sendGetChatRec, [](int, int, int, int, int64_t, int64_t, bool, bool, bool) {});
  functions.replace(sendGetFamilyChatRecord, [](int, int, int, int64_t, int64_t) {});
  functions.replace(sendGetPrivateChatMessage, [](int) {});
  functions.replace(updateFollowStateList, [] {});
  startThread();
  for (const auto& [ahead, rollsLeft] : {std::pair(kMinute, 1), {kMinute, 1}, {kMinute + kDay, 0}}) {
    user->gameData->rollTime = 1;
    const int beat = next<GetServerTimeRequest>()->msgId;
    const auto reply = make<GetServerTimeResponse>();
    reply->serverTime = Clock::now() + ahead;
    reply->dayNum = dayOf(reply->serverTime);
    send(reply, beat);
    EXPECT_EQ(user->gameData->rollTime, rollsLeft) << ahead;
    EXPECT_EQ(called(), rollsLeft ? "" : "activities|contract|tasks 1|");
    EXPECT_NEAR(double(ServerTime::now() - Clock::now()), double(ahead), 200);
    pass(29);
    EXPECT_EQ(asked.empty(), rollsLeft == 1) << "only a jump of the clock is looked into before the next heartbeat";
  }
}

TEST_F(Heartbeat, ASilentServerEndsTheLoginOnlyInTheBackground) {
  logIn();
  startThread();
  ServerTime::set(Clock::now() + 16 * 60'000);
  pass(2);
  EXPECT_TRUE(isOnlogin);
  setPaused(true);
  pass(2);
  EXPECT_FALSE(isOnlogin);
}

TEST_F(Heartbeat, TheDevicesSleepDoesntCountAsSilenceOfTheServer) {
  logIn();
  startThread();
  setPaused(true);
  pass(2);
  Clock::runWithFrames(Clock::now() + kHour);
  pass(2);
  EXPECT_TRUE(isOnlogin);
}

TEST_F(Heartbeat, AReplyFromBeforeTheDevicesSleepDoesntSetTheClockBack) {
  logIn();
  startThread();
  const int beat = next<GetServerTimeRequest>()->msgId;
  const auto reply = make<GetServerTimeResponse>();
  reply->serverTime = Clock::now();
  Clock::runWithFrames(Clock::now() + kHour);
  send(reply, beat);
  EXPECT_NEAR(double(ServerTime::now() - Clock::now()), 0, 200);
}

TEST_F(Heartbeat, TheLoginCorrectsTheTimeOfASlowDeviceClock) {
  constexpr int64_t late = 16 * 60'000;
  const auto reply = make<X10102Response>();
  reply->bean = server::newPlayer(1001);
  reply->bean->loginTime = Clock::now() + late;
  beginLogin();
  answerLogin(Response::SUCCESS, reply);
  EXPECT_NEAR(double(ServerTime::now() - Clock::now()), double(late), 3000);
  EXPECT_GT(kickTime, ServerTime::now());
}

TEST_F(Heartbeat, JobsStartAndEndByTheServersTime) {
  logIn();
  const auto run = make<ExploreSequence>();
  run->startTime = ServerTime::now();
  sendExplore(run, {});
  const auto begun = make<X10201Response>();
  begun->sequenceUid = 7;
  begun->cms = run->startTime + 60'000;
  send(begun, next<X10201Request>()->msgId);
  EXPECT_EQ(run->startTime, begun->cms) << "a repeated request returns the start time that the server has stored";
  EXPECT_GE(ServerTime::now(), begun->cms) << "a reply can't come from the future, so the game's clock is late";

  ServerTime::set(Clock::now() + 5 * kHour);
  sendExploreIsComplete(run, {});
  const auto notYet = make<X10202Response>();
  notYet->cms = Clock::now();
  notYet->timeDifference = 20 * kMinute;
  send(notYet, next<X10202Request>()->msgId, X10202Response::ERROR_EXPLORE_UNDONE);
  EXPECT_EQ(user->jobs.getExploreTask(run)->finishTime, notYet->cms + notYet->timeDifference);
  EXPECT_EQ(run->getFinishTime(), notYet->cms + notYet->timeDifference);
  const auto clock = next<GetServerTimeRequest>();
  ASSERT_TRUE(clock) << "the game's clock is wrong, so it requests the time";

  const auto usesToday = make<PomDailyTimes>();
  sendHeartBeat([&](int) { usesToday->addOneTime(); });
  const auto late = make<GetServerTimeResponse>();
  late->serverTime = Clock::now();
  late->cms = startOfDay(dayOf(Clock::now())) - 1;
  ServerTime::set(Clock::now());
  usesToday->getTimes();
  send(late, next<GetServerTimeRequest>()->msgId);
  EXPECT_EQ(usesToday->totalTimes, 1) << "the use counts for yesterday, when the server booked it";
  EXPECT_EQ(usesToday->getTimes(), 0) << "the use counts for yesterday, when the server booked it";
}

TEST_F(Heartbeat, SpreadsItsPollsOverTheTicks) {
  logIn();
  functions.replace(sendGetChatRec, [&](int channel, int sub, int type, int, int64_t, int64_t, bool, bool, bool) {
    calls += "chat " + std::to_string(channel) + "." + std::to_string(sub) + "|";
  });
  functions.replace(sendGetFamilyChatRecord, [&](int, int, int, int64_t, int64_t) { calls += "family|"; });
  watch(sendGetPrivateChatMessage, "private");
  watch(sendMailList, "mail");
  watch(updateFollowStateList, "follows");
  watch(syncMessage, "board");
  user->gameData->developerChannel = 4;
  const auto during = [&](double time) { return pass(time), called(); };
  const std::string round = "private -1|chat 0.4|family|";

  startThread();
  const std::string first40 = round + "mail|" + round + round + round + "board|follows|";
  EXPECT_EQ(during(43).substr(0, first40.size()), first40);

  BeanInstance::getInstance()->isVisiting = true;
  functions.replace(Chat::isDialogVisible, [] { return true; });
  functions.replace(Chat::selectedChannel, [] { return 7; });
  functions.replace(Chat::fixedPublicChannel, [] { return 5; });
  const std::string openChat = "chat 0.5|private -1|chat 3.7|family|";
  const std::string minute = during(60);
  // These calls repeat every third tick. A tick lasts 31 or 32 frames, because of rounding.
  EXPECT_NEAR(double(minute.size()) / double(openChat.size()), 19.5, 1);
  EXPECT_EQ(minute.substr(0, openChat.size()), openChat);
  EXPECT_EQ(minute.find("board"), std::string::npos);
  BeanInstance::getInstance()->isVisiting = false;

  setPaused(true);
  EXPECT_EQ(during(10), "");
}

TEST_F(Heartbeat, RaisesOnlyTheLargestOfMonthDayAndHourEvents) {
  constexpr int64_t hour = 3'600'000, february = 1'801'411'200'000;  // 2027-02-01 00:00 in the player's time zone
  logIn();
  watch(UIUntils::monthEvent, "month");
  watch(UIUntils::dayEvent, "day");
  watch(UIUntils::hourEvent, "hour");
  startThread();
  for (const auto& [midnight, events] :
       {std::pair(february, "month|"), {february + 24 * hour, "day|"}, {february + 29 * hour, "hour 5|"}}) {
    ServerTime::set(midnight - 100'000);
    pass(31);
    called();
    pass(110);
    EXPECT_EQ(called(), events);
  }
}

TEST_F(Heartbeat, RankingsAreOutdatedAfterMidnight) {
  logIn();
  const int64_t monday = startOfWeek(200);
  ServerTime::set(monday - 10 * 60'000);
  const auto list = make<RankListBean>(kHour);
  list->setUserInfos({});
  EXPECT_FALSE(list->needRefresh());
  ServerTime::set(monday + 1);
  EXPECT_TRUE(list->needRefresh());
}

TEST_F(Heartbeat, OnlyNewMessagesOfTheBoardAreShownAndCounted) {
  logIn();
  const auto board = make<UserMessageBean>();
  functions.replace(sendGetMessage, [&](int, bool, const List<std::string>& known, auto callObj) {
    calls += "except " + std::to_string(known.size()) + "|";
    callObj(board);
  });
  watch(MainScreen::refresh_Tip_LeaveWord, "dot");
  watch(Chat::addBullet, "bullet");
  for (const char* expected : {"except 0|dot 1 1|bullet|", "except 1|dot 1 1|bullet|"}) {
    board->add(make<Message>());
    const auto news = make<X11309Response>();
    news->type = 14;
    send(news);
    EXPECT_EQ(called(), expected);
  }
}

// ---- pushes that concern other features. What the player sees of the others is tested in tests/play

TEST_F(Heartbeat, ManyPushesCauseOneRequestOfEachKind) {
  logIn();
  watch(sendMailList, "mail");
  watch(sendGetInviteList, "invitations");
  watch(sendFriend_InvitList, "slots");
  watch(sendGetNewFollow, "followers");
  watch(sendMarket_CheckSelfMarket, "stall");
  watch(sendMarket_CheckWants, "wants");
  watch(FamilyNetSender::send_Family_getMails, "family mail");
  const std::pair<int, const char*> burst[] = {{4, ""}, {3, ""}, {7, "id=35;"}, {1, ""},       {7, "id=x;"}, {13, ""},
                                               {1, ""}, {7, ""}, {2, ""},       {7, "id=36;"}, {4, ""}};
  for (const auto& [type, content] : burst) {
    const auto news = make<X11309Response>();
    news->type = type;
    news->excontent = content;
    send(news);
  }
  EXPECT_EQ(called(), "");
  startThread();
  pass(6);
  EXPECT_EQ(called(), "family mail 35|family mail 36|mail|invitations 0|slots|followers|stall|wants|");
}

TEST_F(Heartbeat, BroadcastsRepeatAsOftenAsThePushSays) {
  logIn();
  functions.replace(Broadcasts::addNotice, [&](const Ref<ServerBroadcastResponse>& push) {
    calls += push->notice + " " + std::to_string(push->cycleTime) + "|";
  });
  const auto plain = make<ServerBroadcastResponse>();
  plain->notice = "plain";
  plain->cycleTime = 3;
  send(plain);
  for (const int times : {0, 1, 4}) {
    const auto news = make<X11309Response>();
    news->type = 5;
    news->excontent = "news";
    news->actionId = times;
    send(news);
  }
  for (const bool wanted : {false, true}) {
    user->gameData->fireworksOn = wanted;
    const auto fireworks = make<ServerBroadcastFireworksResponse>();
    fireworks->notice = wanted ? "wanted" : "unwanted";
    fireworks->cycleTime = 2;
    send(fireworks);
  }
  EXPECT_EQ(called(), "plain 3|news 1|news 1|news 4|wanted 2|");
}

}  // namespace game::NetSender
