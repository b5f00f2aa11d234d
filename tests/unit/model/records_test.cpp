// The rules in the records that the server sends.
#include <gtest/gtest.h>

#include "api/activity.h"
#include "api/avatars.h"
#include "api/family.h"
#include "api/progress.h"
#include "api/story.h"
#include "defs/rows/costumes.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/tasks.h"
#include "model/beans/family/family.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/manager_settings.h"
#include "model/beans/people/statistics.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_block_status.h"
#include "model/beans/records.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/jobs.h"
#include "model/beans/tasks/takeout.h"
#include "model/beans/tasks/task.h"
#include "model/player/blocks/storage.h"
#include "player/user_info_bean.h"
#include "tests/unit/log_lines.h"
#include "tests/unit/own_player.h"
#include "tests/unit/replaced_functions.h"
#include "wire/data_base.h"

namespace game {
namespace {

using namespace Statics;
using namespace Sample;
using Words = std::vector<std::string>;

class Beans : public WithOwnPlayer {
 protected:
  void SetUp() override {
    WithOwnPlayer::SetUp();
    data->userData->userId = 7;
    logIn();
  }

  ReplacedFunctions functions;
};

Ref<PomTask> goal(int nowValue, int monitorValue) {
  auto task = make<PomTask>();
  task->nowValue = nowValue;
  task->monitorValue = monitorValue;
  return task;
}

// ---- books and logs

TEST_F(Beans, KeepIncomeByDaysOfThePlayersTimeZoneForAYear) {
  const int64_t midnight = start + 8 * hour;  // it is 08:00 UTC, and the player's time zone is eight hours ahead
  auto book = make<RevenueRecBean>();
  book->addRevenue(start, 8, Revenue::R_DISH, 100);
  book->addRevenue(midnight - 1, 8, Revenue::R_EXCHANGE, 20);
  book->addRevenue(midnight - 1, 8, 10, 999);
  book->addRevenue(midnight, 8, Revenue::R_DISH, 3);
  ASSERT_EQ(valuesOf(book->revenues, &Revenue::day), (Numbers{20'833, 20'834}));
  EXPECT_EQ(book->revenues[0]->getTotalRevenue(), 120);
  EXPECT_EQ(book->revenues[0]->getOtherRevenue(), 20);

  for (int later = 0; later < 400; ++later) book->addRevenue(start + later * day, 8, Revenue::R_DISH, 1);
  EXPECT_EQ(book->revenues.size(), 366);
  EXPECT_EQ(valuesOf(book->getRevenues(20'866, 20'868), &Revenue::day), (Numbers{20'867, 20'868}));
}

TEST_F(Beans, LimitSocialActionsUntilOldOnesAreRemoved) {
  constexpr int borrowing = SocialActivityRecord::ACT_BORROW_FRIENDS_STAFF;
  auto log = make<SocialActivityRecord>();
  for (int i = 0; i < 10; ++i) EXPECT_TRUE(log->add(borrowing));
  EXPECT_FALSE(log->add(borrowing));
  EXPECT_FALSE(log->add(6));

  ServerTime::set(start + day);
  EXPECT_TRUE(log->add(SocialActivityRecord::ACT_REQUEST_WORK));
  EXPECT_FALSE(log->cutByDay(1));
  EXPECT_TRUE(log->cutByDay(0));
  EXPECT_EQ(log->activity.raw(), Numbers{SocialActivityRecord::ACT_REQUEST_WORK});
  EXPECT_EQ(log->time.size(), 1);
}

TEST_F(Beans, DropEachKindOfHelpAfterItsTime) {
  const struct {
    int kind;
    int64_t age;
    bool keptHere, keptByServer;
  } cases[] = {
      {HandleAction::HANDLE_KITCHEN, 16 * hour, true, true},  // since midnight in the player's time zone
      {HandleAction::HANDLE_KITCHEN_RESEARCH, 16 * hour + 1, false, true},
      {HandleAction::HANDLE_STAFF, 32 * hour, false, true},  // since the beginning of yesterday in UTC
      {HandleAction::HANDLE_STAFF, 32 * hour + 1, false, false},
      {HandleAction::HANDLE_BORROW, 22 * hour, true, true},
      {HandleAction::HANDLE_BORROW, 22 * hour + 1, false, false},
      {HandleAction::HANDLE_REQUEST, day, true, true},
      {HandleAction::HANDLE_REQUEST, day + 1, false, false},
      {7, 0, false, false},
  };
  for (const auto& each : cases)
    for (const bool byServer : {false, true}) {
      auto help = make<HandleAction>();
      help->type = each.kind;
      help->time = start - each.age;
      auto set = make<HandleActionSet>();
      set->addRec(help);
      if (byServer)
        set->cutRecFromServer(start);
      else
        set->cutRec(start, 8);
      const int kept = set->kitchenActions.size() + set->staffActions.size() + set->borrowActions.size() +
                       set->requestActions.size();
      EXPECT_EQ(kept, byServer ? each.keptByServer : each.keptHere) << each.kind << " " << each.age << " " << byServer;
    }
}

TEST_F(Beans, DropHelpOfTheBusiestHelperFromAFullList) {
  auto set = make<HandleActionSet>();
  for (int helper : {9, 4, 9, 2, 5}) {
    auto help = make<HandleAction>();
    help->actionUserId = helper;
    set->addBeHandledAction(help, 5, 0);
  }
  EXPECT_EQ(valuesOf(set->kitchenActions, &HandleAction::actionUserId), (Numbers{2, 4, 5, 9}));
}

TEST_F(Beans, KeepTheNewestLinesOfALog) {
  auto log = make<UserLogBean>();
  log->addLog(7, "");
  for (int line = 0; line <= 10'001; ++line) log->addLog(7, std::to_string(line));
  log->trim();
  EXPECT_EQ(std::tuple(log->logContent.size(), log->logTime.size(), log->logContent[0]),
            std::tuple(10'000, 10'000, "2"));
}

TEST_F(Beans, CountASpecialGuestsGiftsByTheDay) {
  auto guest = make<SpCustomerRecord>();
  Numbers counted;
  for (int64_t time : {start, start + 1, start + day, start + 2 * day}) {
    guest->sendGift(time);
    counted.push_back(guest->sendGiftTimeToday);
  }
  EXPECT_EQ(counted, (Numbers{1, 2, 1, 1}));

  guest->unlockStar[2] = true;
  EXPECT_TRUE(guest->isUnlocked());
  EXPECT_FALSE(guest->isAllUnlocked());
}

// ---- jobs and counters

TEST_F(Beans, EndAJobOnceExactlyAtItsFinishTime) {
  auto batch = make<CookingSequence>(0, 1, 2, 2, start, 0, 0.f, 0.f, 0.f, false);
  auto job = make<Task>();
  job->startTime = start;
  job->finishTime = batch->getFinishTime();
  EXPECT_NEAR(job->finishTime - start, MenuDef::datas[0]->Time[1] * 60'000, 1);
  int calls = 0;
  job->setFinishCallback([&](int code) {
    calls += code == Callback::SUCCESS;
    fail("a failing callback must not be called again");
  });

  EXPECT_EQ(job->getPercent(), 100);
  ServerTime::set(job->finishTime - 1);
  job->step();
  EXPECT_EQ(calls, 0);
  ServerTime::set(job->finishTime);
  EXPECT_EQ(job->tostring(), "【0:00:00】");
  EXPECT_FALSE(batch->isFinished(job->finishTime));
  job->step();
  job->step();
  EXPECT_EQ(calls, 1);
  ServerTime::set(job->finishTime - 25 * hour - 5000);
  EXPECT_EQ(job->tostring(), "【25:00:05】");
}

TEST_F(Beans, RegainAChargeByWholeCycles) {
  const struct {
    int value, cycle;
    int64_t elapsed;
    int synced;
    const char* next;
  } cases[] = {
      {2, 60'000, 150'000, 4, "00分30秒"},
      {2, 60'000, 1'000, 2, "00分59秒"},
      {9, 90'000, 0, 5, "01分30秒"},
      {0, 60'000, 30 * day, 5, "01分00秒"},  // more milliseconds than 32 bits hold
      {1, 0, hour, 1, "00:00"},
  };
  for (const auto& each : cases) {
    auto charge = make<PomChargeValue>(5, each.cycle);
    charge->value = each.value;
    charge->lastTime = start - each.elapsed;
    EXPECT_EQ(charge->getNextTime(), each.next);
    EXPECT_EQ(charge->getTime(), each.synced) << each.next;
    EXPECT_TRUE(charge->subOne());
    EXPECT_EQ(charge->value, each.synced - 1) << each.next;
    EXPECT_EQ(charge->lastTime, each.synced == each.value ? start - each.elapsed : start) << each.next;
  }
}

TEST_F(Beans, ResetADailyCounterOnlyToANewStartValue) {
  auto counter = make<PomDailyTimes>();
  counter->times = 3;
  counter->resetTimes(0);
  EXPECT_EQ(counter->times, 3);
  counter->resetTimes(5);
  EXPECT_EQ(counter->times, 5);
}

TEST_F(Beans, RecogniseAGirlWhoUsesAFamilyFacility) {
  Numbers works;
  for (int work = 0; work <= 20; ++work)
    if (girl(chestnut, 1, work)->isUsingFacility()) works.push_back(work);
  EXPECT_EQ(works, (Numbers{13, 14, 15, 16, 17}));
}

TEST_F(Beans, SendBorrowedGirlsHomeAfterADay) {
  auto borrowed = make<UserBorrowedStaffs>();
  for (int64_t uid : {1, 2, 3}) borrowed->add(girl(chestnut, uid));
  borrowed->getStaff(3)->changeWorkTime = start + 1;
  ServerTime::set(start + day);
  borrowed->removeExpiredStaffs();
  ASSERT_EQ(borrowed->staffs.size(), 1);
  EXPECT_TRUE(borrowed->contains(3));
  borrowed->remove(3);
  EXPECT_FALSE(borrowed->contains(3));
}

// ---- players

TEST_F(Beans, ReadTheValidPartsOfAnotherPlayersLooks) {
  const std::pair<const char*, const char*> managers[] = {
      {"ha=1;c=2;f=3;d=4;fw=5;hw=6", "ha=1;c=2;f=3;d=4;fw=5;hw=6"},
      {"headWear=2;hair=7;shoes=1", "ha=7;c=0;f=0;d=-1;fw=-1;hw=2"},
      {"d=x;c=1=2;;f=99999999999", "ha=0;c=0;f=0;d=-1;fw=-1;hw=-1"},
  };
  auto manager = make<ManagerSettings>();
  for (const auto& [text, read] : managers) {
    manager->parse(text);
    EXPECT_EQ(manager->getSettingStr(), read);
  }
  EXPECT_FALSE(manager->inited);

  const auto visited = UserBean::own()->friends.takeProfile(make<UserInfo>());
  visited->getUserInfo()->managerStr = "ha=3";
  EXPECT_EQ(visited->initManagerSettings()->hair, 3);
  EXPECT_EQ(visited->initManagerSettings(), visited->initManagerSettings());

  const auto girlOf = [](const char* text) {
    const auto player = UserBean::own()->friends.takeProfile(make<UserInfo>());
    player->getUserInfo()->favStaffStr = text;
    return player->getFavUserStaff();
  };
  const auto girl = girlOf("id=5;sp=1;d=2;f=3;h=4;s=9;q=-2;n=小林;x=y");
  EXPECT_EQ(
      (Numbers{girl->id, girl->wakeup, girl->clothId, girl->facewearId, girl->headwearId, girl->star, girl->quality}),
      (Numbers{5, 1, 2, 3, 4, 5, 0}));
  EXPECT_EQ(girl->name, "小林");
  EXPECT_FALSE(girlOf("id=5;s=many"));
  EXPECT_FALSE(girlOf(""));
}

TEST_F(Beans, InitialiseTheDataOfANewPlayer) {
  auto mine = make<UserData>();
  mine->coinsPro = mine->avatar = 5;
  mine->cafe_name = "old";
  mine->vip_reward[2] = true;
  EXPECT_EQ(mine->init(9), mine);
  EXPECT_EQ(std::tuple(mine->userId, mine->coinsPro, mine->avatar, mine->cafe_name), std::tuple(9, 0, 0, ""));
  EXPECT_EQ(mine->checkin_status, std::string(31, '0'));
  EXPECT_EQ(mine->getVipRewardStr(), "00100000000000000000");
}

TEST_F(Beans, CacheWhetherAPlayerIsAFriendUntilReset) {
  const auto player = [](int id) {
    const auto info = make<UserInfo>();
    info->userId = id;
    return UserBean::own()->friends.takeProfile(info);
  };
  const auto other = player(12);
  UserBean::own()->friends.follow.add(other);
  UserBean::own()->friends.fans.add(player(13));
  EXPECT_TRUE(other->isMyFolloww());
  EXPECT_FALSE(other->isMyFanss());
  EXPECT_FALSE(other->isFriend());
  UserBean::own()->friends.fans.add(other);
  EXPECT_FALSE(other->isFriend());
  other->resetStatus();
  EXPECT_TRUE(other->isMyFanss());
  EXPECT_TRUE(other->isFriend());
}

// Setters and getters that aren't named after their field.
TEST_F(Beans, HaveSettersThatAreNamedUnlikeTheirField) {
  auto friendsRecord = make<PomInvite>();
  friendsRecord->setExp(9);
  EXPECT_EQ(friendsRecord->getExp(), 9);
  data->setStaffExpandId(1);
  data->setItemExpandId(2);
  data->setFurnitureExpandId(3);
  data->setFriendshipValue(4);
  EXPECT_EQ((Numbers{data->getStaffExpandId(), data->getItemExpandId(), data->getFurnitureExpandId(),
                     data->getFriendshipValue()}),
            (Numbers{1, 2, 3, 4}));
  data->setLevelRewardGetted(3);
  EXPECT_TRUE(data->isLevelRewardGetted(3));
  EXPECT_FALSE(data->isLevelRewardGetted(2));
  const auto dressed = girl(chestnut, 1);
  dressed->setDressId(4);
  EXPECT_EQ(dressed->clothId, 4);
  auto season = make<PomContract>();
  season->setContractRewardedList({2});
  EXPECT_EQ(season->getContractRewardedList().raw(), Numbers{2});
  auto active = make<PomActive>();
  for (const bool is : {false, true}) {
    active->isNew = active->activeEndTime = is;
    EXPECT_EQ(std::pair(active->isNewActive(), active->isLimitTimeActive()), std::pair(is, is));
  }
}

TEST_F(Beans, ReleaseEachProfilePictureOnce) {
  int held = 0;
  functions.replace(Avatars::getAvatar, [&](int, int, int64_t, int, int, bool) {
    ++held;
    Ref<Avatar> picture;
    static_cast<AnyRef&>(picture) = make<Record>();
    return picture;
  });
  functions.replace(Avatars::clear, [&](const Ref<Avatar>&) { --held; });
  const auto player = UserBean::own()->friends.takeProfile(make<UserInfo>());
  player->setUserInfo(make<UserInfo>());
  EXPECT_EQ(held, 1);
  player->clear();
  player->clear();
  EXPECT_EQ(held, 0);
}

TEST_F(Beans, BlockAPlayersFeaturesUntilATime) {
  auto bar = make<UserBlockStatusBean>();
  bar->active_time = start + 1;
  const auto barred = [&] {
    return Numbers{bar->isLoginBlocked(),   bar->isPublicChatBlocked(),  bar->isVisitBlocked(),
                   bar->isMessageBlocked(), bar->isPrivateChatBlocked(), bar->isSendFlowerBlocked(),
                   bar->isRateBlocked(),    bar->isRankBlocked()};
  };
  for (size_t mark = 0; mark < barred().size(); ++mark) {
    bar->type = std::string(mark, '0') + "1";
    Numbers expected(barred().size());
    expected[mark] = 1;
    if (mark == UserBlockStatusBean::TYPE_LOGIN) expected[UserBlockStatusBean::TYPE_RANK] = 1;
    EXPECT_EQ(barred(), expected) << mark;
  }
  bar->active_time = start;
  EXPECT_FALSE(bar->isRankBlocked());
}

TEST_F(Beans, DressTheManagerInOneSlotAtATime) {
  const std::pair<int, const char*> slots[] = {
      {TYPE_DRESS_HAIR, "ha=5;c=0;f=0;d=-1;fw=-1;hw=-1"}, {TYPE_DRESS_COLOR, "ha=0;c=5;f=0;d=-1;fw=-1;hw=-1"},
      {TYPE_DRESS_FACE, "ha=0;c=0;f=5;d=-1;fw=-1;hw=-1"}, {TYPE_DRESS, "ha=0;c=0;f=0;d=5;fw=-1;hw=-1"},
      {TYPE_FACEWEAR, "ha=0;c=0;f=0;d=-1;fw=5;hw=-1"},    {TYPE_HEADWEAR, "ha=0;c=0;f=0;d=-1;fw=-1;hw=5"},
      {TYPE_COINS, "ha=0;c=0;f=0;d=-1;fw=-1;hw=-1"},
  };
  auto row = make<DressDefBean>();
  row->Id = 5;
  for (const auto& [type, text] : slots) {
    auto manager = make<ManagerSettings>();
    manager->changeAvatar(row->type = type, row->Id);
    EXPECT_EQ(manager->getSettingStr(), text);
    EXPECT_EQ(manager->isUsing(row), type != TYPE_COINS) << text;
  }
  auto manager = make<ManagerSettings>();
  EXPECT_EQ(manager->getClothesAnim(), -1);
  manager->parse("d=1;hw=2;fw=3");
  EXPECT_EQ((Numbers{manager->getClothesAnim(), manager->getHeadwearAnim(), manager->getFacewearAnim()}),
            (Numbers{C_DressDef::datas[1]->MonitorID, C_HeadwearDef::datas[2]->MonitorID,
                     C_FacewearDef::datas[3]->MonitorID}));
}

TEST_F(Beans, MaskAWinnersName) {
  const std::pair<const char*, const char*> names[] = {
      {"", "***"}, {"王", "王***"}, {"王小二", "王***"}, {"🍰糕", "🍰***"}};
  auto winner = make<PomFortuneCatRec>();
  for (const auto& [name, masked] : names) {
    winner->nickName = name;
    EXPECT_EQ(winner->getXXXName(), masked);
  }
}

TEST_F(Beans, ScrollEachMessageOnceEvenAfterARestart) {
  const std::string file = PellixStatic::mainArchivePath + "7/userMsg";
  const auto unseen = [](const Words& uuids) {
    List<Ref<Message>> messages;
    for (const std::string& uuid : uuids) {
      messages.add(make<Message>());
      messages.last()->uuid = uuid;
    }
    return valuesOf(make<UserMessageBean>()->checkCouldScrollMessage(messages), &Message::uuid);
  };
  EXPECT_EQ(unseen({"a", "b", "a"}), (Words{"a", "b"}));
  const std::string stored = *Files::read(file);
  EXPECT_EQ(stored, std::string("\0\0\0\2\0\1a\0\1b"
                                "\xf1\x78\xb6\x6e\x2d\x77\xf9\xe5\xfd\xd5\x02\xff\xfa\x8a\xda\x96",
                                26));
  EXPECT_EQ(unseen({"b", "c"}), Words{"c"});

  Files::write(file, stored.substr(0, 9));  // the file ends inside the second id
  LogLines log;
  EXPECT_EQ(unseen({"a", "b"}), Words{"b"});
  EXPECT_EQ(log.take().size(), 2u);  // one line about the damaged file, and one about the new one

  Words many;
  for (int i = 0; i < 199; ++i) many.push_back(std::to_string(i));
  unseen(many);
  EXPECT_EQ(unseen({"a", "b"}), Words{"a"});  // the file keeps 200 ids, so the oldest was dropped
}

TEST_F(Beans, RemoveOneMessageOrAllPrivateOnes) {
  auto board = make<UserMessageBean>();
  const auto message = [](const char* uuid, bool isPrivate) {
    auto made = make<Message>();
    made->uuid = uuid;
    made->isPrivate = isPrivate;
    return made;
  };
  for (const auto& [uuid, isPrivate] : {std::pair{"a", false}, {"b", true}, {"a", false}, {"c", true}})
    board->add(message(uuid, isPrivate));
  EXPECT_TRUE(board->remove(message("a", true)));
  EXPECT_FALSE(board->remove(message("d", false)));
  EXPECT_EQ(valuesOf(board->messageList, &Message::uuid), (Words{"b", "a", "c"}));
  board->removePrivateMessage();
  EXPECT_EQ(valuesOf(board->messageList, &Message::uuid), Words{"a"});
}

// ---- goals and activities

TEST_F(Beans, SumTheRewardsOfACommissionWithoutChangingTheTable) {
  auto commission = make<PomTaskStaff>();
  for (const char* rewards : {"1_0_100|42_3_1", "1_0_100|63_21_2"}) {
    auto row = make<Task_StaffsBean>();
    row->rewardList = RewardBean::decodeList(rewards);
    row->Favor = 6;
    commission->tasks.add(make<PomTask>());
    commission->tasks.last()->templateId = Task_StaffsDef::datas.size();
    Task_StaffsDef::datas.add(row);
  }
  commission->getAllRewards();
  Words codes;
  for (const auto& reward : commission->getAllRewards()) codes.push_back(reward->getCode());
  EXPECT_EQ(codes, (Words{"1_0_200", "42_3_1", "63_21_2", "63_21_1"}));
  EXPECT_EQ(commission->getFavor(), 12);
}

TEST_F(Beans, LimitTheContractsLevel) {
  int expPerLevel = 100;
  functions.replace(GlobalDef::getValue, [&](std::string_view key) {
    if (key == "CONTRACT_EXP_PELV_VALUE") return expPerLevel;
    return key == "CONTRACT_LV_LIMIT_VALUE" ? 99 : 0;
  });
  auto season = make<PomContract>();
  for (const auto& [exp, level] : {std::pair{0, 0}, {199, 1}, {20'000, 99}}) {
    season->exp = exp;
    EXPECT_EQ(season->getLevel(), level);
  }
  expPerLevel = 0;
  EXPECT_EQ(season->getLevel(), 0);
}

TEST_F(Beans, KeepTheContractsThreeRewardTracksApart) {
  auto season = make<PomContract>();
  season->setNormalRewardedList({1});
  season->setContractRewardedList({2});
  season->contractRewarded2List = {3};
  for (int row : {1, 2, 3})
    EXPECT_EQ(
        (Numbers{season->getNormalRewarded(row), season->getContractRewarded(row), season->getContractRewarded2(row)}),
        (Numbers{row == 1, row == 2, row == 3}));
}

TEST_F(Beans, DetermineAnActivitysPhaseByItsTimes) {
  auto active = make<PomActive>();
  active->activeAppearTime = start + 10;
  active->activeStartTime = start + 20;
  active->activeEndTime = start + 30;
  const struct {
    int64_t disappears;
    int at;
    Numbers announcedRunningClaimableListed;
  } cases[] = {
      {start + 40, 10, {0, 0, 0, 0}}, {start + 40, 11, {1, 0, 0, 1}}, {start + 40, 20, {0, 0, 0, 1}},
      {start + 40, 21, {0, 1, 1, 1}}, {start + 40, 30, {0, 0, 1, 1}}, {start + 40, 40, {0, 0, 1, 0}},
      {-1, 11, {1, 0, 0, 0}},         {-1, 21, {0, 1, 1, 1}},         {-1, 30, {0, 0, 1, 0}},
  };
  for (const auto& each : cases) {
    active->activeDisappearTime = each.disappears;
    ServerTime::set(start + each.at);
    EXPECT_EQ((Numbers{active->isInPreShowTime(), active->isInActiveTime(), active->isInCouldGetRewardTime(),
                       active->isInShowTime()}),
              each.announcedRunningClaimableListed)
        << each.at;
  }
}

TEST_F(Beans, HaveSeparateTimesForReachingAndClaimingAReward) {
  const struct {
    int64_t from, end;
    bool counts, claimable;
  } cases[] = {
      {0, 0, true, true},
      {-1, -1, true, true},
      {start, start, true, true},
      {start + 1, start + 2, false, false},
      {start - 2, start - 1, false, false},
      {start + 1, 0, false, true},
      {start, -1, false, true},
      {start + 1, -1, false, false},
      {-1, start, true, true},
      {-1, start - 1, false, false},
      {0, start - 1, false, true},
  };
  for (const auto& each : cases) {
    auto row = make<PomActiveReward>();
    row->reward_start = each.from;
    row->reward_end = each.end;
    EXPECT_EQ(row->isInActiveTime(), each.counts) << each.from << " " << each.end;
    EXPECT_EQ(row->isCouldGetReward(make<PomActive>()), each.claimable) << each.from << " " << each.end;
  }
}

TEST_F(Beans, GrantARewardForGoalsOnce) {
  auto active = make<PomActive>();
  auto row = make<PomActiveReward>();
  active->rewardList.add(row);
  row->monitors = {goal(3, 5), goal(5, 5)};
  EXPECT_EQ(row->getRewardUseValue(active), "(3/5) (5/5) ");
  EXPECT_EQ(std::pair(row->getRewardUseInfosNum(active), row->getMonitorDefalutValue()), std::pair(5, 5));
  EXPECT_FALSE(active->isHaveReward());
  row->monitors[0]->nowValue = 5;
  EXPECT_TRUE(active->isHaveReward());
  row->doGetActiveReward(active);
  EXPECT_FALSE(active->isHaveReward());
  EXPECT_TRUE(active->isRewarded());
}

TEST_F(Beans, ExchangeItemsAndScoreWhileClaimsAreLeft) {
  auto active = make<PomActive>();
  auto row = make<PomActiveReward>();
  row->reward_type = PomActiveReward::REWARD_TYPE_COST_ITEM;
  row->reward_type_cost_items.add(make<PomItem>(TYPE_EXP_BOOK, 0, 3));
  const std::string book = RewardBean::getItemName(TYPE_EXP_BOOK, 0);
  const auto texts = [&] {
    return Words{row->getRewardUseInfos(active)[0], row->getRewardUseInfo(active), row->getRewardHadeInfo(active),
                 row->getRewardUseValue(active)};
  };
  data->storageBlock->addItem(make<StorageItem>(TYPE_EXP_BOOK, 0, 2));
  EXPECT_EQ(texts(), (Words{book + "3个 ", "消耗道具" + book + "3个 ", "拥有道具" + book + "2个 ", "2/3 "}));
  EXPECT_EQ(row->getRewardUseInfosNum(active), 3);
  EXPECT_FALSE(row->isCouldGetReward(active));
  data->storageBlock->addItem(make<StorageItem>(TYPE_EXP_BOOK, 0, 1));
  row->doGetActiveReward(active);
  EXPECT_TRUE(row->isCouldGetReward(active));  // this reward has no limit

  row->reward_type = PomActiveReward::REWARD_TYPE_COST_SCORE;
  row->reward_type_cost_score = 20;
  row->reward_type_cost_times = row->residue_cost_times = 2;
  active->score = 30;
  EXPECT_EQ(row->getRewardUseInfosNum(active), 20);
  EXPECT_EQ(texts(), (Words{"消耗积分20个", "每次消耗20个", "拥有积分30个", "20/"}));
  row->doGetActiveReward(active);
  EXPECT_EQ(active->score, 10);
  EXPECT_FALSE(row->isCouldGetReward(active));
  EXPECT_FALSE(row->isReward());
  row->doGetActiveReward(active);
  EXPECT_EQ(active->score, 0);
  EXPECT_TRUE(row->isReward());
}

TEST_F(Beans, ReloadAnActivitysPicturesAfterTheyWereDestroyed) {
  int loads = 0;
  functions.replace(ActiveImages::create, [&](const PomActive&) {
    ++loads;
    Ref<ActiveImage> holder;
    static_cast<AnyRef&>(holder) = make<Record>();
    return holder;
  });
  functions.replace(ActiveImages::tryGetImage, [](const Ref<ActiveImage>&) {});
  functions.replace(ActiveImages::OnDestroy, [](const Ref<ActiveImage>&) {});
  auto active = make<PomActive>();
  active->getActiveImage();
  active->getActiveImage();
  EXPECT_EQ(loads, 1);
  active->destoryActiveImage();
  active->getActiveImage();
  EXPECT_EQ(loads, 2);
}

// ---- the family

TEST_F(Beans, UpgradeTheFamilysKitchenPlacesOneAfterTheOther) {
  const char* levels[] = {"00000000000000", "01233333333444", "00001233333344",
                          "00000001233333", "00000000003333", "00000000000000"};
  auto building = make<PomFamilyBuilding>();
  for (int place = 0; place <= 5; ++place) {
    std::string found;
    for (building->kitchenLevel = 0; building->kitchenLevel <= 13; ++building->kitchenLevel)
      found += std::to_string(building->getKitchenLevel(place));
    EXPECT_EQ(found, levels[place]) << place;
  }
  building->kitchen1Type = 2;
  building->kitchen3Type = 1;
  EXPECT_EQ(building->getselectkitchenbuildtype(), 3);
}

TEST_F(Beans, AnnounceUpgradedFamilyBuildingsExceptDuringTheLesson) {
  std::vector<Numbers> notices;
  bool lessonDue = true;
  functions.replace(Story::isFamilyLessonDue, [&] { return lessonDue; });
  functions.replace(UIHelp::showFamilyBuildUpgrade, [&](int type, int from, int to, bool, FamilyBuildItem*) {
    notices.push_back({type, from, to});
    return nullptr;
  });
  auto home = make<PomFamilyData>();
  auto grown = make<PomFamily>();
  auto built = make<PomFamilyBuilding>();
  grown->level = 2;
  built->wishLevel = built->kitchenLevel = 1;
  built->shopLevel = 0;

  home->setBuilding(built);
  home->setFamily(grown);
  EXPECT_NE(home->building, built);
  lessonDue = false;
  home->setBuilding(built);
  EXPECT_EQ(home->building, built);
  EXPECT_EQ(notices, (std::vector<Numbers>{{1, 1, 2}, {5, 0, 1}, {6, 0, 1}}));
}

TEST_F(Beans, ReturnAMembersRoleAndRights) {
  auto member = make<PomFamilyMember>();
  member->auth = "01x00";
  for (int right : {-1, 2, 3, 5}) member->setPermission(right, true);
  member->setPermission(1, false);
  EXPECT_EQ(member->auth, "00x10");
  Words roles;
  for (int role = 0; role <= 4; ++role) roles.push_back(PomFamilyMember::getRoleType(role));
  EXPECT_EQ(roles, (Words{"???", "族长", "副族长", "成员", "???"}));
}

// ---- take-out

TEST_F(Beans, DetermineAnOrdersStateByItsTimes) {
  const struct {
    int64_t sent, arrives, coolsUntil;
    Numbers coolingSendingFinishedOpen;
  } cases[] = {
      {0, 0, start + 1, {1, 0, 0, 0}}, {0, 0, start, {0, 0, 0, 1}},     {1, start + 1, 0, {0, 1, 0, 0}},
      {1, start, 0, {0, 0, 0, 1}},     {1, start - 1, 0, {0, 0, 1, 0}}, {1, 0, 0, {0, 0, 0, 1}},
  };
  for (const auto& each : cases) {
    auto order = make<PomTakeoutOrderBean>();
    order->send_time = each.sent;
    order->send_over = each.arrives;
    order->next_cd_over_time = each.coolsUntil;
    EXPECT_EQ((Numbers{order->isCding(), order->isSending(), order->isFinish(), order->isOrdertaking()}),
              each.coolingSendingFinishedOpen);
  }
}

TEST_F(Beans, AllowSendingAnOrderWhenAllMissingItemsAreInStock) {
  functions.replace(NetSender::fill_OrderMenu, [](int type, int id) { return 5; });
  auto order = make<PomTakeoutOrderBean>();
  for (int wanted : {5, 6}) {
    order->items.add(make<PomTakeoutOrderItemBean>());
    order->items.last()->bean_id = order->items.last()->sum = wanted;
  }
  EXPECT_FALSE(order->isDisPatch());
  order->setItemClear(6, true);
  EXPECT_TRUE(order->isDisPatch());
}

}  // namespace
}  // namespace game
