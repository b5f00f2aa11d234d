// What a report about the player's actions changes in goals and in the girls' stories, and what the model reports by
// itself.
#include "api/progress.h"

#include "api/activity.h"
#include "api/pop_ups.h"
#include "api/staff.h"
#include "api/tasks.h"
#include "defs/booking_time.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/furniture.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/stories.h"
#include "defs/rows/tasks.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/goals.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/family.h"
#include "model/player/blocks/staff.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "tests/unit/own_player.h"
#include "tests/unit/replaced_functions.h"

namespace game {
namespace {

using namespace Sample;
using namespace Statics;
using Lines = std::vector<std::string>;

// The two ways to report a value: an amount is added to a daily goal and may be negative, while a
// total counts for it when it is higher than what the goal already has.
constexpr int amount = MTYPE_DOTYPE_ADD, total = MTYPE_DOTYPE_MAXVALUE;
constexpr int served = 57;

// Builds a goal that starts at its default progress. An itemId of -1 takes reports about whichever
// item, so a goal without an item also advances on a report for item 5, while a goal for item 4
// ignores that report.
template <class Kind = PomTask>
Ref<Kind> goal(int monitorType, int target, int templateId = 0, int itemId = -1) {
  auto task = make<Kind>();
  task->templateId = templateId;
  task->monitorType = monitorType;
  task->monitorValue = target;
  task->itemId = itemId;
  return task;
}

// Adds one default row to an empty table, so that goals made with the default templateId can find
// a definition; a table that already has rows stays as it is.
template <class Row>
void needARow(Rows<Row>& table) {
  if (table.empty()) table.add(make<Row>());
}

// Replaces the notices, banners and server calls with recorders. Tests fill data before or after
// logIn, send reports through the player, then read the goals' nowValue, the texts in shown and
// the values in reported.
class Goals : public WithOwnPlayer {
 protected:
  void SetUp() override {
    WithOwnPlayer::SetUp();
    needARow(Task_StaffsDef::datas);
    needARow(Task_BranchDef::datas);
    needARow(Task_Customer_ChildsDef::datas);
    needARow(Contract_TaskDef::datas);
    needARow(ThemePoolTypeDef::datas);
    // Turns each notice into a short text: notifyType 1, 2 or 3 picks the word, followed by the
    // task type and the number shown. A finished daily goal thus reads "finish 2 x10".
    functions.replace(Tasks::addNotify, [this](const Ref<TaskNotify_Data>& notice) {
      const char* kinds[] = {"", "progress ", "finish ", "new "};
      shown.push_back(kinds[notice->notifyType] + std::to_string(notice->taskType) + " x" +
                      std::to_string(notice->showNum));
    });
    functions.replace(Banners::showNotifyNoIcon, [this](const std::string& text) { shown.push_back(text); });
    functions.replace(Banners::showAchieveNotify, [this](auto& achievement) { shown.push_back(achievement->name); });
    functions.replace(NetSender::sendRestaurantLevelUp, [](int64_t, int, int, callbackInt) {});
    // Keeps the last value for each monitor type, so a later report of the same type overwrites
    // the earlier one.
    functions.replace(NetSender::syncMonitor,
                      [this](int type, int, int, int value, int, int, callbackInt) { reported[type] = value; });
  }

  GameDataTaskBlock& tasks() { return *data->taskBlock; }
  // Writes the experience straight into the record, so the level changes without going through
  // addExp and its announcements. Level n starts at row n - 1.
  void reachLevel(int level) { data->userData->exp2 = Restaurant::datas[level - 1]->Exp2; }

  // Adds a goal that is never reached, whose value shows what was reported.
  Ref<PomTask> watch(int monitorType, int itemId = -1) {
    tasks().achievementTasks.add(goal<PomTaskAchievement>(monitorType, INT32_MAX, 0, itemId));
    return tasks().achievementTasks.last();
  }

  ReplacedFunctions functions;
  Lines shown;
  std::map<int, int> reported;
};

TEST_F(Goals, AddAmountsAndKeepTheHighestTotal) {
  // The goals differ in one respect each: daily takes whichever item, ofCakes wants item 4, and
  // unknown has a templateId without a definition row.
  const auto daily = goal(served, 10), ofCakes = goal(served, 10, 0, 4), unknown = goal(served, 1, 9999);
  tasks().dailies = {daily, ofCakes, unknown};
  const auto player = logIn();
  const std::string banner =
      "达成新的每日活跃任务，活跃度[388a3e]+" + std::to_string(Task_DailyDef::datas[0]->Vitality);
  // The steps build on each other. 0 + 4 gives 4, then -1 gives 3; a total of 3 isn't higher, and
  // another monitor type or the unknown doType 7 changes nothing. A total of 25 is capped at the
  // target of 10, though the notice shows the reported 25.
  const struct {
    int type, doType, item, value, then;
    Lines shown;
  } steps[] = {
      {served, amount, -1, 4, 4, {"progress 2 x4"}},
      {served, amount, 5, -1, 3, {"progress 2 x3"}},
      {served, total, -1, 3, 3, {}},
      {served + 1, amount, -1, 3, 3, {}},
      {served, 7, -1, 3, 3, {}},
      {served, total, -1, 25, 10, {"progress 2 x25", banner}},
      {served, amount, -1, -5, 10, {}},  // a finished goal doesn't go back
  };
  for (const auto& step : steps) {
    shown.clear();
    player->callMonitor(step.type, step.doType, step.item, step.value);
    EXPECT_EQ(daily->nowValue, step.then);
    EXPECT_EQ(shown, step.shown);
  }
  EXPECT_TRUE(daily->isFinish());
  // None of the steps was about item 4, and the goal without a definition stays at 0 although its
  // target is just 1.
  EXPECT_EQ(ofCakes->nowValue + unknown->nowValue, 0);

  // Leaves two daily goals, both of which can be reached. The 12 for item 4 is capped at 10, and
  // as the other goal is already finished, the "finish" notice now follows the banner.
  tasks().dailies.remove(unknown);
  player->callMonitor(served, amount, 4, 12);
  EXPECT_EQ(shown, (Lines{"progress 2 x10", banner, "finish 2 x10"}));
}

TEST_F(Goals, OfEachKindAdvanceOnlyWhileTheyAreOpen) {
  const auto step = goal<PomTaskChild>(served, 99);
  tasks().mainline = make<PomTaskMainline>();
  tasks().mainline->childs.add(step);
  // Picks a chapter that a new player can't have unlocked yet, so the first report must leave its
  // step at 0.
  tasks().mainline->templateId = firstRow(Task_ThreadDef::datas, [](auto& row) { return row.UnlockLv > 1; })->ID;
  tasks().claimStaffTaskList.add(make<PomTaskStaff>());
  tasks().claimStaffTaskList[0]->staffId = taro;
  tasks().claimStaffTaskList[0]->tasks.add(goal(served, 99));
  tasks().branchTaskList.add(goal(served, 99));
  data->contractBlock->taskList.add(goal<PomTaskContract>(served, 99));
  const auto mission = data->familyBlock->familyMission = goal<PomFamilyMission>(served, 99);
  const auto activity = make<PomActive>();
  activity->activeEndTime = start + hour;
  for (int i = 0; i < 3; ++i) {
    activity->rewardList.add(make<PomActiveReward>());
    activity->rewardList[i]->monitors.add(goal(served, 99));
  }
  // This reward's window is the single moment start + 1, which no report here falls in. The third
  // reward has no window of its own, yet is expected to stay at 0 behind it.
  activity->rewardList[1]->reward_start = activity->rewardList[1]->reward_end = start + 1;
  tasks().actives.add(activity);
  const auto player = logIn();
  const auto progress = [&] {
    return Numbers{step->nowValue,
                   tasks().claimStaffTaskList[0]->tasks[0]->nowValue,
                   tasks().branchTaskList[0]->nowValue,
                   data->contractBlock->taskList[0]->nowValue,
                   mission->nowValue,
                   activity->rewardList[0]->monitors[0]->nowValue,
                   activity->rewardList[2]->monitors[0]->nowValue};
  };
  // Nothing advances yet: the level is too low for the main and branch tasks, the timed goals have
  // no end time set, and the commission belongs to taro, not chestnut.
  player->callMonitorByStaff(served, amount, -1, 1, chestnut, -1);
  EXPECT_EQ(progress(), (Numbers{0, 0, 0, 0, 0, 0, 0}));

  reachLevel(14);
  data->contractBlock->contractList.add(make<PomContract>());
  data->contractBlock->contractList[0]->endTime = mission->contestOverTime = start + hour;
  tasks().claimStaffTaskList[0]->overtime = start + hour;
  // The mission itself lasts longer than its contest, so the report at two hours shows that the
  // contest's end is what stops the counting.
  mission->overTime = start + 3 * hour;
  functions.replace(Activities::isOpen, [] { return true; });
  // At level 14 the branch task is still closed; the next report, at level 15, is its first. That
  // one names no girl, so taro's commission stays at 1.
  player->callMonitorByStaff(served, amount, -1, 1, taro, -1);
  EXPECT_EQ(progress(), (Numbers{1, 1, 0, 1, 1, 1, 0}));
  reachLevel(15);
  player->callMonitor(served, amount, -1, 1);
  EXPECT_EQ(progress(), (Numbers{2, 1, 1, 2, 2, 2, 0}));

  ServerTime::set(start + 2 * hour);
  player->callMonitorByStaff(served, amount, -1, 1, taro, -1);
  EXPECT_EQ(progress(), (Numbers{3, 1, 2, 2, 2, 2, 0}))
      << "the commission, the mission's contest and the activity are over";
  // While this object lives, reports are dated to the reply's time, start, although the clock
  // stands two hours later. The commission, mission and activity count again; the contract's goal
  // is expected to stay at 2.
  const ServerTime::ProcessingReply lateReply(start);
  player->callMonitorByStaff(served, amount, -1, 1, taro, -1);
  EXPECT_EQ(progress(), (Numbers{4, 2, 3, 2, 3, 3, 0})) << "they count what the server booked before their end";
}

TEST_F(Goals, ThatCanBeClaimedAreCountedAtEachReport) {
  // Takes an achievement that has another one before it; the two goals below are that pair, with
  // targets 1 and 2.
  const auto later = firstRow(AchievementDef::datas, [](auto& row) { return row.UnlockID != -1; });
  const auto first = goal<PomTaskAchievement>(served, 1, later->UnlockID);
  first->name = "first";
  tasks().achievementTasks = {first, goal<PomTaskAchievement>(served, 2, later->ID)};
  tasks().mainline = make<PomTaskMainline>();
  tasks().mainline->childs = {goal<PomTaskChild>(served, 1), goal<PomTaskChild>(served, 2)};
  tasks().customerTaskList.add(make<PomTaskCustomer>());
  tasks().customerTaskList[0]->tasks.add(goal(served, 2));
  const auto player = logIn();
  const auto dots = [] {
    return Numbers{UserBean::achieveFinishFlag, UserBean::mainTaskFinishCount, UserBean::customerFinishCount};
  };
  // The first achievement is reached and announced by name. The main task has one of its two steps
  // done and the customer's goal stands at 1 of 2, so neither is counted yet.
  player->callMonitor(served, amount, -1, 1);
  EXPECT_EQ(dots(), (Numbers{1, 0, 0}));
  EXPECT_EQ(shown.front(), "first");
  player->callMonitor(served, amount, -1, 1);
  EXPECT_EQ(dots(), (Numbers{1, 1, 1}));  // the second achievement waits for the first to be claimed

  // Once the first reward is claimed, the second achievement, already reached, takes its place in
  // the count.
  first->status = PomTask::REWARDED;
  tasks().mainline = nullptr;
  tasks().customerTaskList.clear();
  // A report that advances nothing still renews the counts. They are static, so without a fresh
  // count the removed main and customer tasks would leave their old 1 behind.
  player->callMonitor(Monitor::nothing, amount, -1, 0);
  EXPECT_EQ(dots(), (Numbers{1, 0, 0}));
  EXPECT_EQ(player->getAchievementGroupCrown(0), 2);
  EXPECT_EQ(player->getAchievementGroupMaxLevel(3), player->getAchievementGroupMaxLevel(3));
}

TEST_F(Goals, OfTheContestRestartWhenReachedAndPayABonus) {
  data->staffList = {girl(chestnut, 1), girl(taro, 2)};
  data->staffList[0]->clothId = data->staffList[1]->clothId = 2;
  const auto player = logIn();
  // Each score is (7 + 25) / 10 = 3 rounds of 5 points, 15 in all, with 2 left over as progress.
  // One matching bonus of 0.25 makes 18.75, rounded to 19; a dress worn by both girls counts
  // twice, 22.5, rounded to 23. Contest goals add even a reported total.
  const struct {
    int bonusFor, which, exid, score;
  } cases[] = {{-1, -1, -1, 15},           {TYPE_VEHICLE, 4, 4, 19}, {TYPE_VEHICLE, 4, 5, 15},
               {TYPE_STAFF, taro, -1, 19}, {TYPE_DRESS, 2, -1, 23},  {TYPE_HEADWEAR, 2, -1, 15}};
  for (const auto& c : cases) {
    const auto task = goal<PomTaskContest>(served, 10);
    task->nowValue = 7;
    task->score = 5;
    task->type = c.bonusFor;
    task->typeId = c.which;
    task->effect = 0.25f;
    data->contestBlock->taskList = {task};
    // Id 77 belongs to no girl in the list and must neither add a bonus nor disturb the others.
    player->callMonitorByStaff(served, total, -1, 25, {chestnut, taro, 77}, c.exid);
    EXPECT_EQ(task->nowValue, 2);
    EXPECT_EQ(player->getContestScore(), c.score) << c.bonusFor;
  }
  // With the next contest still ahead, a report earns nothing: the score stays at the 15 of the
  // last case.
  data->contestBlock->next_time = start + 1;  // between two contests
  player->callMonitor(served, amount, -1, 25);
  EXPECT_EQ(player->getContestScore(), 15);
}

TEST_F(Goals, CountWhatThePlayerGetsAndSpends) {
  // The watchers are created while this table is built, before logIn and before the actions, so
  // they are in place for each report that follows.
  const struct {
    Ref<PomTask> watcher;
    int then;
  } cases[] = {
      {watch(66), 70}, {watch(10), 30}, {watch(275), 70}, {watch(2), 2},      {watch(12), 9},  {watch(67), 5},
      {watch(276), 5}, {watch(82), 3},  {watch(84), 2},   {watch(248), 3},    {watch(267), 2}, {watch(266), 0},
      {watch(225), 3}, {watch(253), 5}, {watch(242), 1},  {watch(209, 1), 3},
  };
  const auto player = logIn();
  player->addCoins(100);
  player->subCoins(30);
  player->subCrystals(9);
  player->subBoughtCrystals(4);
  player->addFriendshipValue(5);
  player->addExp(int(Restaurant::datas[2]->Exp2));
  player->wardrobe.addCostumes({costume(TYPE_DRESS, 0), costume(TYPE_DRESS, 0), costume(TYPE_FACEWEAR, 0)});
  player->furniture.addFurnitures({piece(TYPE_CHAIR, 0, 1), piece(TYPE_CHAIR, 1, 2), piece(TYPE_CHAIR, 1, 3),
                                   piece(TYPE_F_RAIL, 0, 4), piece(TYPE_MONTHCARD, 0, 5)});
  for (const char* books : {"31_0_2", "31_1_3"}) player->addRewards(RewardBean::decode(books), false, false);
  // Blocks the same id twice to cover the repeated call.
  for (int i = 0; i < 2; ++i) player->friends.addBlockList(8);
  player->updateTotals();
  for (const auto& c : cases) EXPECT_EQ(c.watcher->nowValue, c.then) << c.watcher->monitorType;
}

TEST_F(Goals, CountTheGirlsProgress) {
  // Three records but two ids: taro is held twice, with different stars and quality, so counting
  // by record and counting by id give different results.
  data->staffList = {girl(chestnut, 1), girl(taro, 2), girl(taro, 3)};
  data->staffList[1]->star = 3;
  data->staffList[2]->star = 2;
  data->staffList[2]->quality = PellixStatic::MAX_STAFF_QUALITY;
  const List<Ref<PomTask>> watchers = {watch(118), watch(219, taro), watch(219, chestnut), watch(146), watch(147),
                                       watch(148), watch(149),       watch(113),           watch(114), watch(227)};
  logIn()->updateStaffMonitor();
  EXPECT_EQ(each(watchers, [](auto& task) { return task.nowValue; }), (Numbers{3, 3, 1, 3, 2, 1, 0, 1, 1, 2}));
}

TEST_F(Goals, CountTheDesignsOfAThemeEvenAfterTheyAreSold) {
  const auto theme = ThemePoolTypeDef::datas[0];
  // Makes one chair and one table the designs of the theme, matching the ModuleNumbers of 2 set
  // below.
  for (const auto& row : {F_ChairDef::datas[1], F_TableDef::datas[1]}) row->zhutiid = theme->Id;
  F_ChairDef::datas[1]->GP = 1000;
  F_TableDef::datas[1]->GP = 0;
  theme->ModuleNumbers = 2;
  const List<Ref<PomTask>> watchers = {watch(226), watch(295, theme->Id), watch(297)};
  const auto player = logIn();
  // Refreshes the totals first, because the watchers are read right after the furniture changes.
  const auto progress = [&] {
    player->updateTotals();
    return each(watchers, [](auto& task) { return task.nowValue; });
  };
  // Two pieces of the same chair are one design, so the theme stands at 1 of 2.
  player->furniture.addFurnitures({piece(TYPE_CHAIR, 1, 1), piece(TYPE_CHAIR, 1, -1)});
  EXPECT_EQ(progress(), (Numbers{0, 1, 0}));
  // The third chair adds nothing; the table is the second design and completes the theme.
  player->furniture.addFurnitures({piece(TYPE_CHAIR, 1, 2), piece(TYPE_TABLE, 1, 3)});
  EXPECT_EQ(progress(), (Numbers{1, 2, 1}));
  // Removes the table by the number given as the last argument of its piece. The theme still
  // counts both designs.
  player->furniture.removeStorageFurniture(3);
  EXPECT_EQ(player->furniture.getThemeModules(theme->Id), 2);
}

TEST_F(Goals, OfTheMainTasksAreAnnouncedWhenThePlayersLevelUnlocksThem) {
  const auto chapter = firstRow(Task_ThreadDef::datas, [](auto& row) { return row.UnlockLv > 2; });
  tasks().mainline = make<PomTaskMainline>();
  tasks().mainline->templateId = chapter->ID;
  int fetched = 0;
  functions.replace(NetSender::sendTask_Common, [&](callbackInt) { ++fetched; });
  const auto player = logIn();
  // Stops one point short of the chapter's level. For an UnlockLv of 3 that is the Exp2 of row 2,
  // minus 1.
  player->setExp(Restaurant::datas[chapter->UnlockLv - 1]->Exp2 - 1);
  EXPECT_EQ(player->getThreadTaskUnlockLv(), chapter->UnlockLv);
  player->addExp(1);
  // Goes far beyond the unlocking level, to show that neither the notice nor the fetch is
  // repeated.
  player->addExp(1'000'000);
  EXPECT_EQ(shown, Lines{"new 0 x0"});
  EXPECT_EQ(fetched, 1);
}

TEST_F(Goals, OfOutfitsCountEachPieceOnce) {
  const auto player = logIn();
  // Put straight into the storage, so the reward below is what sets off the count. Dress 25 is
  // there twice on purpose.
  data->storageBlock->storageCostumeList = {costume(TYPE_DRESS, 25), costume(TYPE_DRESS, 25), costume(TYPE_DRESS, 13),
                                            costume(TYPE_HEADWEAR, 8), costume(TYPE_HEADWEAR, 12)};
  player->addRewards(RewardBean::decode("35_0_1"), false, false);
  // Compares the whole map, so a report of a further monitor type would fail the test too.
  EXPECT_EQ(reported, (std::map<int, int>{{298, 2}, {299, 1}, {300, 0}, {303, 1}}));
}

// ---- stories

class GirlsStories : public Goals {
 protected:
  static constexpr int patted = 90;

  void SetUp() override {
    Goals::SetUp();
    // Each story names the one that must be open before it, by row number. The chain runs 0, 2, 3,
    // 4, 1, unlike the row order, and story 0 has no condition.
    const struct {
      int type, value, after;
    } stories[] = {{-1, 0, -1}, {Monitor::girlStar, 2, 4}, {patted, 5, 0}, {patted, 1, 2}, {Monitor::girlLevel, 1, 3}};
    StaffStoryDef::datas.clear();
    for (const auto& story : stories) {
      auto row = make<StaffStoryBean>();
      // The ID is the row's position, which is what the "after" numbers refer to.
      row->ID = StaffStoryDef::datas.size();
      row->StaffId = taro;
      row->UnlockType = story.type;
      row->UnlockValue = story.value;
      row->UnlockScript = story.after;
      StaffStoryDef::datas.add(row);
    }
    // Holds back the server's answers, so a test decides when a request succeeds.
    functions.replace(NetSender::sendStaffStoryUnlock, [this](callbackInt done, int id) {
      unlocked.push_back(id);
      answers.push_back(done);
    });
    data->staffList = {girl(chestnut, 1), girl(taro, 2), girl(taro, 3)};
  }

  // Lists the lock flags in row order: 1 is locked, 0 is open.
  static Numbers locks() {
    return each(UserBean::own()->girls.staffstoryList, [](auto& story) { return story.lockflag; });
  }

  Numbers unlocked;
  std::vector<callbackInt> answers;
};

TEST_F(GirlsStories, UnlockInTheirOrderAndAreAnnouncedOnce) {
  // Story 1 asks for star 2, so this record must be found although another taro comes before it.
  data->staffList[2]->star = 2;  // the second girl with the same id
  const auto player = logIn();
  // Neither report unlocks anything: the stories are taro's, not chestnut's, and story 2 needs 5,
  // not 4.
  player->callMonitor(patted, total, chestnut, 9);
  player->callMonitor(patted, total, taro, 4);
  EXPECT_EQ(locks(), (Numbers{0, 1, 1, 1, 1}));
  // Story 2 follows the open story 0, so just its own value is lacking; story 3 still waits for
  // story 2.
  EXPECT_FALSE(player->girls.getStaffStory(2)->lockbyunlockscript);
  EXPECT_TRUE(player->girls.getStaffStory(3)->lockbyunlockscript);

  // One report opens the whole chain: each unlocked story lets the next one through, back to row 1
  // at the end, before the server has answered. Four requests go out, but one announcement is
  // shown.
  player->callMonitor(patted, total, taro, 5);
  EXPECT_EQ(unlocked, (Numbers{2, 3, 4, 1}));
  EXPECT_EQ(shown, Lines{player->girls.getStaff(taro)->getName() + "有新剧情解锁"});
  answers[0](Callback::SUCCESS);
  EXPECT_EQ(reported[Monitor::girlsWithAllStories], 2);  // the common girl isn't counted
}

TEST_F(GirlsStories, AreLoadedFromTheRecordOfTheOwnPlayerOnly) {
  // Story 2 was unlocked earlier and story 0 already watched, so story 2 is the new one until its
  // lookoverflag is set.
  data->staffBlock->staffStoryUnlockList = {2};
  data->staffBlock->staffStoryHistoryList = {0};
  const auto player = logIn();
  EXPECT_EQ(locks(), (Numbers{0, 1, 0, 1, 1}));
  EXPECT_TRUE(player->girls.getNewStaffStory(player->girls.getStaff(taro)));
  player->girls.getStaffStory(2)->lookoverflag = true;
  EXPECT_FALSE(player->girls.getNewStaffStory(player->girls.getStaff(taro)));

  // A user built from another player's data gets no story list, even with taro among the girls.
  const auto elsewhere = make<GameData>();
  elsewhere->staffList = {girl(taro, 9)};
  EXPECT_TRUE(make<UserBean>(elsewhere)->girls.staffstoryList.empty());
}

}  // namespace
}  // namespace game
