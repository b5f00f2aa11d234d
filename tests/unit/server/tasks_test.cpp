// Goals on the server: what counts, that each is paid once, and how they change with the calendar.
#include "model/player/blocks/tasks.h"
#include "defs/rows/restaurant.h"
#include "model/beans/lists.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/various.h"
#include "protocol/gifts.h"
#include "protocol/tasks.h"
#include "server/tasks/lines.h"
#include "tasks/goal_screens.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerTasks : public WithServer {
 protected:
  static constexpr int kDone = Response::SUCCESS;

  void SetUp() override {
    WithServer::SetUp();
    playerId = prepared("settled");
  }
  template <class Asked, class... Value>
  int codeOf(std::pair<int Asked::*, Value>... fields) {
    const auto request = make<Asked>();
    ((*request.*fields.first = fields.second), ...);
    return server->answerAs(playerId, request)->code;
  }
  template <class Asked>
  int codeOf(int Asked::* field, int value) {
    return codeOf<Asked>(std::pair{field, value});
  }
  void change(const std::function<void(Account&)>& work) { server->change(playerId, work); }
  Ref<GameData> data() { return server->dataOf(playerId); }
  Ref<GameDataTaskBlock> tasks() { return data()->taskBlock; }

  int playerId = 0;
};

TEST_F(ServerTasks, ReachedGoalsPayOnceAndOthersNever) {
  const int finishedGirl = tasks()->claimStaffTaskList[0]->staffId, busyGirl = tasks()->claimStaffTaskList[1]->staffId;
  const struct {
    std::function<int(int)> claim;
    int reached, codeWhenRepeated, unreached, codeWhenUnreached;
  } cases[] = {
      {[&](int id) { return codeOf(&X11204Request::taskId, id); }, 0, 103, 3, 101},
      {[&](int id) { return codeOf(&X11206Request::taskId, id); }, 0, 102, 5, 102},
      {[&](int id) { return codeOf(&X11210Request::achiTaskId, id); }, 2, 103, 4, 102},
      {[&](int id) { return codeOf(&X11211Request::achiGroupId, id); }, 0, 103, 99, 101},
      {[&](int id) { return codeOf(&X11215Request::staffId, id); }, finishedGirl, 101, busyGirl, 102},
      {[&](int id) { return codeOf(&X11217Request::taskId, id); }, 0, 11217100, 4, 11217100},
      {[&](int id) { return codeOf(&X11219Request::customerTaskId, id); }, 0, 11219102, 1, 11219100},
      {[&](int id) { return codeOf(&X11532Request::taskId, id); }, 6, 11532101, 0, 11532101},
      {[&](int id) { return codeOf(&X11534Request::rewardId, id); }, 11, 11534100, 20, 11534101},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(&one - cases);
    EXPECT_EQ(one.claim(one.unreached), one.codeWhenUnreached);
    EXPECT_NE(one.claim(-7), kDone);
    EXPECT_EQ(one.claim(one.reached), kDone);
    EXPECT_EQ(one.claim(one.reached), one.codeWhenRepeated);
  }
  EXPECT_EQ(codeOf(&X11210Request::achiTaskId, 1), X11210Response::ERROR_IS_LOCK);
}

TEST_F(ServerTasks, TheMainTasksCanBePlayedToTheirEnd) {
  playerId = prepared("new");
  EXPECT_EQ(codeOf(&X11209Request::taskId, 0), X11209Response::ERROR_CANT_SKIP);
  for (const auto& thread : Task_ThreadDef::datas) {
    SCOPED_TRACE(thread->Name);
    const auto doAllSteps = [](Account& account) {
      for (const auto& step : tasksOf(account).mainline->childs)
        account.reportAction({step->monitorType, step->monitorValue, step->itemId});
    };
    if (data()->getRestaurantLevel() < thread->UnlockLv) {
      change(doAllSteps);
      EXPECT_EQ(codeOf<X11203Request>(), X11203Response::ERROR_TASK_NOT_FINISH)
          << "actions don't count before the player has reached the level";
      change([&](Account& account) { account.user().exp2 = Restaurant::datas[thread->UnlockLv - 1]->Exp2; });
    }
    change(doAllSteps);
    ASSERT_EQ(codeOf<X11203Request>(), kDone);
  }
  EXPECT_EQ(codeOf<X11203Request>(), X11203Response::ERROR_IS_REWARDED);
  EXPECT_EQ(tasks()->branchTaskList.size(), 5) << "the branch tasks come with level 15";
}

TEST_F(ServerTasks, AStepOfTheMainTasksCountsEarlierActions) {
  constexpr int strawberryCake = 0;
  const auto countIn = [&](int thread, int monitor) {
    change([=](Account& account) {
      account.user().exp2 = Restaurant::datas.last()->Exp2;
      beginThread(account, *Task_ThreadDef::datas[thread]);
      updateTotals(account);
    });
    return firstRow(tasks()->mainline->childs, [=](auto& step) { return step.monitorType == monitor; })->nowValue;
  };
  overrideSetting("lessons", "on");
  playerId = prepared("new");
  change([](Account& account) {
    account.reportAction({Monitor::batchesBegun, 1, strawberryCake});
    account.reportAction({Monitor::guests, 40, strawberryCake});
  });
  EXPECT_EQ(countIn(1, Monitor::batchesBegun), 2) << "the cake of the tutorial counts, too";
  EXPECT_EQ(countIn(7, Monitor::guests), 41);
  EXPECT_EQ(countIn(19, Monitor::guests), 0) << "the last task counts only later guests";

  change([](Account& account) {
    std::erase_if(account.notes, [](auto& note) { return note.first.starts_with("did "); });
  });
  restart();
  EXPECT_EQ(countIn(7, Monitor::guests), 40) << "what wasn't noted is taken from the achievements";
}

TEST_F(ServerTasks, ACommissionCountsOnlyForItsGirlAndExpires) {
  const auto running = [&] { return tasks()->claimStaffTaskList[1]; };
  const int girl = running()->staffId, monitor = running()->tasks.last()->monitorType;
  change([&](Account& account) { account.reportAction({monitor, 99, -1, girl + 1}); });
  EXPECT_EQ(running()->tasks.last()->nowValue, 0);
  change([&](Account& account) { account.reportAction({monitor, 99, -1, girl}); });
  EXPECT_TRUE(running()->tasks.last()->isFinish());
  setTime(kStart + kDay);
  EXPECT_EQ(tasks()->claimStaffTaskList.size(), 1) << "a finished commission doesn't expire";

  const auto firstOffer = [&] { return tasks()->staffTaskPool.first()->staffId; };
  EXPECT_EQ(codeOf(&X11213Request::staffId, firstOffer()), X11213Response::ERROR_NO_TASK)
      << "the girl hasn't offered this commission yet";
  for (int free = 4; free > 0; --free) {
    EXPECT_EQ(codeOf(&X11212Request::staffId, firstOffer()), kDone);
    EXPECT_EQ(codeOf(&X11213Request::staffId, firstOffer()), kDone);
  }
  EXPECT_EQ(codeOf(&X11212Request::staffId, firstOffer()), X11212Response::ERROR_CANT_GET_MORE);

  const int gone = tasks()->claimStaffTaskList[0]->staffId;
  change([=](Account& account) {
    removeAllWith(account.data->staffList, [=](auto& one) { return one.id == gone; });
    renewCommissions(account);
  });
  EXPECT_EQ(codeOf(&X11215Request::staffId, gone), kDone) << "a finished commission pays even after the girl has left";
}

TEST_F(ServerTasks, OnlyGirlsWhoCanBeReachedOfferCommissions) {
  constexpr int common[] = {0, 4, 7};  // girls without a room of their own
  change([&](Account& account) {
    renewCommissions(account);
    for (int place = 0; place < 3; ++place) {
      tasksOf(account).staffTaskPool[place]->staffId = common[place];
      account.data->getStaffById(common[place])->workType = UserStaff::TYPE_REST;
    }
    account.data->getStaffById(common[2])->workType = UserStaff::TYPE_WAITER;
    renewCommissions(account);
  });
  const auto asking = rowsWith(tasks()->staffTaskPool, [&](auto& one) { return one.staffId != common[2]; });
  ASSERT_EQ(asking.size(), 2) << "of the three common girls, only the one with a post can offer a commission";
  for (const auto& one : asking) {
    EXPECT_TRUE(!std::ranges::count(common, one->staffId)) << one->staffId;
    EXPECT_EQ(codeOf(&X11212Request::staffId, one->staffId), kDone);
  }
}

TEST_F(ServerTasks, AGuestsTasksAreUnlockedByHerFavouriteDish) {
  EXPECT_EQ(codeOf(&X11218Request::customerId, 2), X11218Response::ERROR_100);
  change([](Account& account) {
    auto& guests = account.data->baseBlock->customerList;
    removeAllWith(guests, [](auto& guest) { return guest.resId == 2; });
    guests.add(make<PomCustomer>());
    guests.last()->resId = 2;
    guests.last()->likeSweetTimes = 9;
  });
  EXPECT_EQ(codeOf(&X11218Request::customerId, 2), kDone);
  EXPECT_EQ(codeOf(&X11218Request::customerId, 2), X11218Response::ERROR_101);
  EXPECT_EQ(tasks()->getCustomerTask(2)->resId, 2);
}

TEST_F(ServerTasks, DailyPointsAddUpForTheWeekAndEndWithIt) {
  change([](Account& account) { tasksOf(account).activeNum = 170; });
  for (const int chest : {0, 3}) EXPECT_EQ(codeOf(&X11204Request::taskId, chest), kDone);
  setTime(kStart + kDay);  // Saturday
  EXPECT_EQ(tasks()->activeNum, 200);
  EXPECT_EQ(tasks()->clearActiveTaskIds.raw(), std::vector{3});
  change([](Account& account) { finishGoal(*tasksOf(account).dailies[0]); });
  setTime(kStart + 4 * kDay);  // Tuesday, after an absence
  EXPECT_EQ(GoalRules::pointsOfTheWeek(*tasks()), 0);
  EXPECT_TRUE(tasks()->clearActiveTaskIds.empty());
}

TEST_F(ServerTasks, UnclaimedRewardsComeByMail) {
  const auto crystalsInMails = [&] {
    int64_t sum = 0;
    change([&](Account& account) {
      for (const auto& mail : mails.list({"to", account.id}))
        if (mail->title == "还没领的奖励" &&
            !mail->content.starts_with("「"))  // a mail about an activity begins with this
          for (const auto& reward : mail->attachment->reward)
            sum += reward->type == Statics::TYPE_CRYSTALS ? reward->finalSum : 0;
    });
    return sum;
  };
  change([](Account& account) {
    for (const auto& task : tasksOf(account).dailies) finishGoal(*task);
    tasksOf(account).activeNum = 0;
  });
  ASSERT_GE(GoalRules::pointsOfTheDay(*tasks()), 100);
  EXPECT_EQ(codeOf(&X11204Request::taskId, 2), kDone);
  setTime(kStart + kDay);
  EXPECT_EQ(crystalsInMails(), 10) << "the second chest comes by mail; the third was claimed";
  setTime(kStart + 2 * kDay);
  EXPECT_EQ(crystalsInMails(), 10);

  const auto& contract = *data()->contractBlock->contractList.first();
  int64_t due = 0;
  for (const auto& level : GoalRules::levelsOf(contract))
    for (int track = 0; track < GoalRules::kTracks; ++track)
      if (GoalRules::isClaimable(contract, *level, track))
        if (const auto reward = GoalRules::rewardOnTrack(*level, track); reward->type == Statics::TYPE_CRYSTALS)
          due += reward->finalSum;
  ASSERT_GT(due, 0);
  setTime(contract.endTime);
  EXPECT_EQ(crystalsInMails(), 10 + due) << "the unclaimed rewards of the season come by mail";
}

TEST_F(ServerTasks, TasksOfTheContractCountForTheWeekAndSeasonInWhichTheyWereDone) {
  const auto finishAll = [&](int usedOfTheWeek) {
    change([=](Account& account) {
      for (const auto& task : account.data->contractBlock->taskList) finishGoal(*task);
      account.data->contractBlock->expWeekLimit->times = usedOfTheWeek;
    });
  };
  const auto season = [&] { return data()->contractBlock->contractList.first(); };
  const int expBefore = season()->exp;
  finishAll(900);
  setTime(startOfWeek(weekOf(today()) + 1));
  EXPECT_EQ(season()->exp, expBefore + 100) << "the tasks count up to the old week's limit";
  EXPECT_EQ(data()->contractBlock->expWeekLimit->times, 0);

  EXPECT_EQ(codeOf(&X11534Request::rewardId, -1), kDone) << "all rewards so far are claimed";
  finishAll(0);
  setTime(season()->endTime + 3 * kDay);
  EXPECT_EQ(season()->exp, 0) << "no experience goes to the new season";
  const auto isOfTheSeason = [](auto& mail) { return mail.content.starts_with("上一季契约"); };
  change([&](Account& account) {
    EXPECT_TRUE(anyWith(mails.list({"to", account.id}), isOfTheSeason))
        << "levels reached by the last tasks are rewarded by mail";
  });
}

TEST_F(ServerTasks, OnlyMissedDaysCanBeCheckedInLaterAtARisingPrice) {
  setTime(startOfMonth(monthOf(today()) + 1) + 2 * kDay);  // the 3rd of February
  const int before = data()->getTotalCrystals();
  for (const int code : {kDone, kDone, ReCheckInResponse::ERROR_NO_DAY_TO_RECHECK})
    EXPECT_EQ(codeOf(&ReCheckInRequest::type, ReCheckInRequest::TYPE_CRYSTALS), code);
  EXPECT_EQ(data()->getTotalCrystals(), before - 20 - 40);
  for (const int code : {kDone, Response::FAILED}) EXPECT_EQ(codeOf<CheckInRequest>(), code);
  EXPECT_EQ(data()->userData->checkin_status, "111" + std::string(25, '0'));
  setTime(Clock::now() + 26 * kDay);
  EXPECT_EQ(data()->userData->recheck_time, 0);
  EXPECT_EQ(codeOf<CheckInRequest>(), kDone);
}

TEST_F(ServerTasks, TheContractKeepsItsLimits) {
  const auto contract = [&] { return data()->contractBlock->contractList.first(); };
  for (const int levels : {0, -1, 89, INT32_MAX}) EXPECT_NE(codeOf(&X11533Request::levelCount, levels), kDone);
  change([](Account& account) { account.data->contractBlock->expWeekLimit->times = 995; });
  for (const int code : {kDone, Response::ERROR_OUT_OF_LIMIT}) EXPECT_EQ(codeOf(&X11532Request::taskId, -1), code);
  EXPECT_EQ(contract()->exp, 1245);

  change([](Account& account) { grant(account, Item{Statics::TYPE_MIC, 140}); });
  const int64_t coinsBefore = data()->userData->coinsPro;
  EXPECT_EQ(codeOf(&X11534Request::rewardId, 0), kDone);
  EXPECT_EQ(data()->userData->coinsPro, coinsBefore + 2 * 500) << "a signed contract pays double";

  setTime(contract()->endTime);
  EXPECT_EQ(std::pair(contract()->phase, contract()->exp), std::pair(2, 0));
  EXPECT_EQ(codeOf(&X11534Request::rewardId, 1), Response::FAILED) << "this level was reached in the old season";
}

TEST_F(ServerTasks, OnlyTheCurrentOrderOfTheSecretVisitorCanBeServed) {
  EXPECT_EQ(server->dataOf(prepared("new"))->taskBlock->secretOrder->resId, -1);
  EXPECT_EQ(codeOf(&X11222Request::resId, tasks()->secretOrder->resId), X11222Response::ERROR_101);
  ASSERT_EQ(codeOf<X11220Request>(), kDone);
  EXPECT_EQ(codeOf<X11223Request>(), X11223Response::ERROR_100);
  change([](Account& account) {
    tasksOf(account).secretOrder->resId = 0;
    pay(account, Item{Statics::TYPE_STORAGE_DISH, 0, held(account, Statics::TYPE_STORAGE_DISH, 0)});
  });
  EXPECT_EQ(codeOf(&X11222Request::resId, 1), X11222Response::ERROR_100);
  EXPECT_EQ(codeOf(&X11222Request::resId, 0), Response::ERROR_NO_ENOUGH_ITEMS);
  setTime(kStart + 8 * kHour);
  EXPECT_EQ(codeOf(&X11222Request::resId, 0), X11222Response::ERROR_100);
}

TEST(GoalOrder, ListsTheNearlyReachedFirstAndTheDoneLast) {
  const struct {
    std::vector<std::array<int, 3>> goals;  // value, target, status
    std::vector<int> order;
  } cases[] = {
      {{{0, 5, 0}, {3, 5, 0}, {5, 5, 1}, {1, 2, 0}}, {1, 3, 0, 2}},
      {{{1, 2, 0}, {5, 5, 2}}, {1, 0}},
      {{{5, 5, 1}, {0, 0, 0}, {0, 5, 0}}, {2, 1, 0}},  // a goal of 0 keeps its place
  };
  for (const auto& one : cases) {
    List<Ref<PomTask>> goals;
    for (const auto [value, target, status] : one.goals) {
      goals.add(make<PomTask>());
      goals.last()->templateId = goals.size() - 1;
      goals.last()->nowValue = value;
      goals.last()->monitorValue = target;
      goals.last()->status = status;
    }
    GoalScreens::sortByProgress(goals, PomTask::FINISHED);
    std::vector<int> order;
    for (const auto& goal : goals) order.push_back(goal->templateId);
    EXPECT_EQ(order, one.order);
  }
}

}  // namespace game::server
