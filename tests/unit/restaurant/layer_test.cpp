// The restaurant's scene: how it is built from its owner's record, which guests and events it creates, and how it finds
// furniture.
#include "api/staff_work.h"
#include "api/teaching.h"
#include "common/installation.h"
#include "defs/rows/furniture.h"
#include "defs/server_time.h"
#include "engine/host/files.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/contest.h"
#include "player/borrowed_staffs.h"
#include "player/dish_bean.h"
#include "player/timed_jobs.h"
#include "restaurant/actors/mao.h"
#include "tests/unit/own_player.h"
#include "tests/unit/replaced_functions.h"
#include "tests/unit/with_restaurant.h"

namespace game {

struct LayerTest : RestaurantTest {
  void TearDown() override {
    // These flags are static and would otherwise carry the tutorial over into the next test.
    Teaching::teachflag = PellixStatic::isScrollViewStop = false;
    RestaurantTest::TearDown();
  }
  static int64_t now() { return ServerTime::now(); }
  int eventsOf(int kind) const {
    int count = 0;
    for (const Ref<CTEvent>& event : map->eventlist) count += event->eid == kind;
    return count;
  }
  // Puts a table and a chair that faces it; returns the chair's uid.
  int64_t putSeat(int x, int y) {
    put(F_TableDef::type, 0, x, y - 1);
    return put(F_ChairDef::type, 0, x, y);
  }
  // Closes off the six cells x 19 to 20, y 29 to 31 between the plants and the back and left
  // walls. (21, 28) can stay free, because it touches them only at a corner.
  void fenceOffBackCorner() {
    for (int y = 29; y <= 31; ++y) put(F_DecoDef::type, plant, 21, y);
    for (int x = 19; x <= 20; ++x) put(F_DecoDef::type, plant, x, 28);
  }
};

// ---- guests

TEST_F(LayerTest, PopularityShortensTheWaitForTheNextGuest) {
  build();
  struct Case {
    int gp, ticks, aMinute;
  };
  // 7994 and 7995 both give 64 ticks, but 29 and 30 guests a minute, so the second number can't be
  // derived from the rounded first. From 7995 on both stay at their limit.
  for (const Case c :
       {Case{0, 193, 10}, {500, 166, 11}, {2000, 122, 15}, {7994, 64, 29}, {7995, 64, 30}, {90'000, 64, 30}}) {
    record->userData->gp = c.gp;
    EXPECT_EQ(map->guests.refreshInteval(), c.ticks) << c.gp;
    EXPECT_EQ(map->guests.keliuliang, c.aMinute) << c.gp;
  }
}

TEST_F(LayerTest, ATakeOutGuestComesWithEverySixthGuestAndNobodyDuringTheTutorial) {
  build();
  map->guests.creatgkdelay = 0;
  // Stops one tick before the twelfth guest. By then eleven have come at intervals of 193 ticks,
  // and one take-out guest together with the sixth.
  for (int tick = 0; tick < 12 * 193 - 1; ++tick) map->guests.addGK();
  EXPECT_EQ(eventsOf(CTEvent::EID_JINMEN), 11);
  EXPECT_EQ(eventsOf(CTEvent::EID_WMJINMEN), 1);
  Teaching::teachflag = true;
  // This would be the tick of the twelfth guest, but the tutorial lets nobody in. The arrival
  // isn't lost: the next call brings this guest and the second take-out guest, so 12 becomes 14.
  map->guests.addGK();
  EXPECT_EQ(map->pplist.size(), 12);
  Teaching::teachflag = false;
  map->guests.addGK();
  EXPECT_EQ(map->pplist.size(), 14);
}

TEST_F(LayerTest, FillingTheRestaurantUsesOnlyChairsThatCanBeReached) {
  const int64_t open = putSeat(23, 26), taken = putSeat(23, 31), walledIn = putSeat(19, 31);
  put(F_ChairDef::type, 0, 21, 25);  // a chair without a table
  fenceOffBackCorner();
  build();
  // Marks the chair as occupied, so that it can't be chosen although it can be reached.
  map->getJiaJu(taken)->jjsta = 1;
  map->guests.addGKMan();
  // Of the four chairs one is occupied, one is walled in and one has no table, which leaves a
  // single guest.
  ASSERT_EQ(map->eventlist.size(), 1);
  EXPECT_EQ(map->eventlist[0]->jjto, map->getJiaJu(open));
  EXPECT_EQ(map->getJiaJu(walledIn)->jjsta, 0);
}

TEST_F(LayerTest, GuestsWhoHaveLeftAreReused) {
  build();
  map->guests.addGKLoading(3);
  map->setpeoplestop1(true, false);
  const Ptr<People> first = map->pplist[0], third = map->pplist[2];
  // Both leave while everybody is paused. They are out of pplist when the pause ends, so their own
  // flag has to be cleared when they are used again.
  first->over = map->pplist[1]->over = true;
  map->logic();
  EXPECT_EQ(map->pplist.raw(), std::vector{third});
  EXPECT_FALSE(map->rolelist.contains(first));
  EXPECT_FALSE(first->node->active());
  map->setpeoplestop1(false, false);
  map->guests.addGKLoading(2);
  // The list of guests has not grown: the two new ones are the two who left.
  EXPECT_EQ(GuestVisit::gukelist.size(), 3);
  EXPECT_TRUE(first->node->active());
  EXPECT_FALSE(first->pauseflag) << "a reused guest isn't paused any more";
}

// ---- ticks

TEST_F(LayerTest, APartyRunsFiveTicksAFrameUntilItEndsAndAPauseNone) {
  build();
  // creatgkdelay serves as a tick counter. It goes up by one a tick and isn't reset when a guest
  // arrives, so the difference holds over thousands of ticks.
  const auto ticksIn = [&](int frames) {
    const int before = map->guests.creatgkdelay;
    pass(frames);
    return map->guests.creatgkdelay - before;
  };
  // The view is upstairs at first; beginparty() has to bring it back down.
  map->settwoceng(true, false);
  map->beginparty(960);
  EXPECT_FALSE(map->twocengflag);
  // 961 * 5 = 4805: the frame after the 960th still runs five ticks and ends the party.
  EXPECT_EQ(ticksIn(961), 4805);
  EXPECT_FALSE(map->partyflag);
  EXPECT_EQ(ticksIn(2), 2);
  map->pauseflag = true;
  EXPECT_EQ(ticksIn(2), 0);
}

TEST_F(LayerTest, AFailingEventDoesntStopTheOthers) {
  build();
  const Ref<CTEvent> idle = map->addEvent(CTEvent::EID_DASAO, nullptr, nullptr, nullptr, 0, 0, nullptr);
  map->addEvent(CTEvent::EID_CHI, nullptr, nullptr, nullptr, 0, 0, nullptr);  // a meal without a guest
  // These two lie behind the failing meal, so they are removed only if the tick goes on after it.
  for (int i = 0; i < 2; ++i)
    map->addEvent(CTEvent::EID_DASAO, nullptr, nullptr, nullptr, 0, 0, nullptr)->sta = CTEvent::STA_END;
  // Unlike addEvent(), this keeps the event aside until storeEvent() moves it into the list.
  map->addEvent1(CTEvent::EID_DASAO, nullptr, nullptr, nullptr, 0, 0, nullptr);
  map->logic();
  // The failure of the meal is expected, so its complaint is dropped.
  complaints.clear();
  // Only the idle event counts here: the two ended ones are gone, and the one from addEvent1() is
  // still waiting.
  EXPECT_EQ(eventsOf(CTEvent::EID_DASAO), 1);
  map->storeEvent();
  EXPECT_EQ(eventsOf(CTEvent::EID_DASAO), 2);
  map->eventlist.clear();
}

// ---- the build

TEST_F(LayerTest, FloorTilesAreReusedForTheNextRestaurantEvenIfSomeWereDestroyed) {
  put(F_FloorDef::type, 1, 19, 31);
  build();
  const Ptr<JiaJu> tile = map->getfloorbycellxy(19, 31, false);
  EXPECT_EQ(tile->smallkind, 1);
  // Leaves an entry in the list whose node is gone; the next build has to cope with it.
  destroyNow(map->floorlist.last()->node.get());
  plan(17, 17);
  build();
  // The tile may be used again on either floor, so both lists are searched.
  EXPECT_TRUE(map->floorlist.contains(tile) || map->upfloorlist.contains(tile));
  // The new plan has no floor row for the tile, so what the old restaurant had set must be reset,
  // its kind included.
  EXPECT_FALSE(tile->jjbean);
  EXPECT_EQ(tile->smallkind, 0);
  // One tile for each cell on two floors, 578 in all, with the destroyed one replaced.
  EXPECT_EQ(map->floorlist.size() + map->upfloorlist.size(), 2 * 17 * 17);
}

TEST_F(LayerTest, TheTutorialHidesWhatItsStepsWillGive) {
  record->finishedTutor.clear();
  record->restaurantXTileSum = 8;
  record->userData->coinsPro = 777;
  const int64_t chair = put(F_ChairDef::type, 0, 20, 27), stove = put(F_KitchenDef::type, 0, 21, 30, 2);
  const int64_t lastTile = put(F_FloorDef::type, 1, 25, 27), flowers = put(F_DecoDef::type, plant, 18, 25);
  hire(UserStaff::TYPE_COOK, stove);
  hire(UserStaff::TYPE_PROMOTER);
  build(99);  // step 100 would start the tutorial's script

  EXPECT_TRUE(Teaching::teachflag);
  // The record says 8, but the tutorial starts with the small room, because enlarging it is one of
  // the steps. The player's real coins are kept in a backup for the same reason.
  EXPECT_EQ(CellData::roomwidth, 7);
  EXPECT_EQ(UserBean::own()->getCoins(), 730);
  EXPECT_EQ(Teaching::teachqianbackup, 777);
  const auto uids = [](const FurnitureList& pieces) { return Sample::valuesOf(pieces, &StorageFurniture::uid); };
  // Only the stove stays in the record. What the steps will hand out is moved to separate lists:
  // the chair, the flowers, and the tile that belongs to the added column.
  EXPECT_EQ(uids(record->storageFurnitureList), std::vector{stove});
  EXPECT_EQ(uids(Teaching::teachjjlist0), std::vector{chair});
  EXPECT_EQ(uids(Teaching::teachjjlist1), std::vector{flowers});
  EXPECT_EQ(uids(Teaching::teachkuofloorwalllist), std::vector{lastTile});
  // The room is one column narrower, so the remaining pieces move one cell to the right: the chair
  // from 20 to 21 and the stove from 21 to 22.
  EXPECT_EQ(Teaching::teachjjlist0[0]->tileX, 21);
  EXPECT_EQ(map->getJiaJu(stove)->cellx, 22);
  EXPECT_TRUE(map->pplist.empty());
  EXPECT_EQ(UserBean::own()->girls.getStaffList().size(), 1) << "the girl with leaflets is still to be recruited";
  EXPECT_EQ(Teaching::teachppbackuplist0[0]->workType, UserStaff::TYPE_COOK);
  EXPECT_EQ(Teaching::teachppbackuplist1[0]->uid, Teaching::teachpplist[0]->uid);
}

TEST_F(LayerTest, JobsContinueAtTheirStovesAfterALogin) {
  static constexpr int cooking = CTEvent::EID_ZUOCAI, research = CTEvent::EID_ZUOCAI2, none = -1;
  // none serves twice: as a batch status it means that there is no batch, and as an event that
  // none is created.
  struct Case {
    const char* name;
    bool hasCook;
    int batch;  // status of the batch
    bool researches;
    int event;
  };
  // An unfinished batch needs its cook, but a finished dish still gets an event after she has
  // left, so that it can be collected. If a stove has both jobs, cooking wins.
  const Case cases[] = {{"on the fire", true, CookingSequence::DISH_UNDONE, false, cooking},
                        {"the cook has left", false, CookingSequence::DISH_UNDONE, false, none},
                        {"done, and she has left", false, CookingSequence::DISH_DONE, false, cooking},
                        {"research", true, none, true, research},
                        {"both", true, CookingSequence::DISH_UNDONE, true, cooking}};
  for (const Case& c : cases) {
    SCOPED_TRACE(c.name);
    plan(7, 7);
    record->menuList.add(make<Menu>());
    record->menuList[0]->star = 1;
    const int64_t stove = put(F_KitchenDef::type, 0, 22, 30, 2);
    if (c.hasCook) hire(UserStaff::TYPE_COOK, stove);
    auto batch = make<CookingSequence>();
    auto study = make<DishUpgradeSequence>();
    batch->furnitureUid = study->kitchenUid = stove;
    batch->startTime = study->startTime = now();
    batch->status = c.batch;
    // The batch and the study are always made, but enter the record only if the case asks for
    // them.
    if (c.batch != none) record->cookSequenceList.add(batch);
    if (c.researches) record->dishUpgradeSequenceList.add(study);
    build();

    const Ref<Task> job = map->getJiaJu(stove)->task;
    ASSERT_EQ(map->eventlist.size(), int(c.event != none));
    ASSERT_EQ(bool(job), c.event != none);
    if (!job) continue;
    EXPECT_EQ(map->eventlist[0]->eid, c.event);
    EXPECT_EQ(map->eventlist[0]->jjfrom, map->getJiaJu(stove));
    // A finished batch lies in the past; a batch in progress or research ends in the future.
    EXPECT_EQ(job->finishTime > now(), c.batch != CookingSequence::DISH_DONE);
    // False in the last case as well: the study is in the record, but the stove is busy with the
    // batch.
    EXPECT_EQ(UserBean::own()->kitchen.getDish(0)->isResearching(), c.event == research);
  }
}

TEST_F(LayerTest, BuildingTheSceneAgainSetsNoTimerTwice) {
  hire(UserStaff::TYPE_OUTSOURCING);
  auto work = make<PomWork>();
  work->staff_uid = record->staffList[0]->uid;
  work->agree = true;
  // The work was agreed on an hour ago and its timer is expected in another hour, two hours after
  // the agreement.
  work->agree_time = now() - Sample::hour;
  GameDataContestBlock& contest = *record->contestBlock;
  contest.createTime = now() - Sample::day;
  // The contest is already over, so its timer must wait for next_time and not for the end.
  contest.end_time = now() - Sample::minute;
  contest.next_time = now() + Sample::day;
  build();
  const Ref<UserBean> player = UserBean::own();
  player->help.addWorkRequestBean(work);
  // Runs the last steps of the build again. Each timer must be found and not added a second time.
  for (const int progress : {90, 91, 90}) map->init2(progress);
  ASSERT_EQ(player->jobs.getEvent().size(), 2);
  EXPECT_EQ(player->jobs.getBiSaiTask()->finishTime, contest.next_time);
  EXPECT_EQ(player->jobs.getDaGongTask(work)->finishTime, now() + Sample::hour);

  ReplacedFunctions functions;
  int64_t calledHome = 0;
  // Keeps the request from going out and never calls the callback, so it stays unanswered. The job
  // must then put itself off by a minute instead of staying due.
  functions.replace(NetSender::send_doWork_FinishStaff, [&](int64_t uid, callbackInt) { calledHome = uid; });
  player->jobs.getDaGongTask(work)->doAction();
  EXPECT_EQ(calledHome, work->staff_uid);
  EXPECT_EQ(player->jobs.getDaGongTask(work)->finishTime, now() + Sample::minute) << "she isn't called once more";
}

TEST_F(LayerTest, ACounterListsAgreedWorkFirstAndDropsOldApplications) {
  put(F_VendingDef::type, 0, 3, 26);
  build();
  const auto workAt = [&](int row, bool agreed, int64_t ago) {
    auto work = make<PomWork>();
    // The ids follow the order of adding, from 0 to 3, which makes the expected lists below easy
    // to read.
    work->id = UserBean::own()->help.getWorkBeans().size();
    work->furniture_y = row;
    work->agree = agreed;
    work->createTime = work->agree_time = now() - ago;
    UserBean::own()->help.addWorkBean(work);
  };
  workAt(26, false, Sample::hour);
  workAt(26, false, Sample::day + 1);
  workAt(26, true, Sample::day);
  workAt(24, true, 0);  // there is no counter at this place
  map->init2(90);
  // Application 1 is a millisecond older than a day and is dropped. Work 2 was added last for this
  // counter but comes first, because it is agreed, and its age of a whole day doesn't matter.
  EXPECT_EQ(Sample::valuesOf(map->getWaiMai(0, 26)->work.dagongbean, &PomWork::id), (std::vector{2, 0}));
  EXPECT_TRUE(map->getwmbycellxy(3, 24)->work.dagongbean.empty());
}

TEST_F(LayerTest, BorrowedGirlsStayForAnHourAndADamagedFileIsEmptied) {
  build();
  auto borrowed = make<BorrowedStaffs>();
  // One girl on either side of the limit; the minutes also serve as her uid.
  for (const int64_t minutes : {59, 61}) {
    borrowed->staffs.add(Sample::girl(Sample::taro, minutes, UserStaff::TYPE_REST));
    borrowed->staffs.last()->changeWorkTime = now() - minutes * Sample::minute;
  }
  borrowed->store();
  map->loadborrowstaff();
  ASSERT_EQ(map->pplist.size(), 1);
  EXPECT_TRUE(girl(0).jielaideflag);
  EXPECT_EQ(girl(0).bigkind, People::PPK_FUWUYUAN);
  // Her time counts from when she was borrowed, not from when she was loaded.
  EXPECT_EQ(girl(0).jietime, now() - 59 * Sample::minute);
  // Reads the file again: the girl whose hour is over is gone from it too, not just from the
  // scene.
  EXPECT_EQ(BorrowedStaffs::load()->staffs.size(), 1);

  const std::string file = BorrowedStaffs::getBorrowPath() + "waiter";
  // Cuts the file off in the middle, so that it can't be read any more.
  Files::write(file, Files::read(file)->substr(0, 30));
  map->loadborrowstaff();
  // Taking the complaints out checks that the damage was reported and leaves the list empty again.
  EXPECT_FALSE(std::exchange(complaints, {}).empty());
  EXPECT_TRUE(BorrowedStaffs::load()->staffs.empty());
}

TEST_F(LayerTest, AGirlInCatFormAppearsAsACatOnHerFloor) {
  for (const int job : {UserStaff::TYPE_WAITER, UserStaff::TYPE_STAFFROOM}) {
    hire(job);
    record->staffList.last()->form = UserStaff::FORM_CAT;
  }
  build();
  // Cats are not in pplist, so they have to be looked up by the girl's uid. The waitress's cat is
  // on the ground floor and the other one in the layer upstairs.
  EXPECT_TRUE(map->pplist.empty());
  EXPECT_FALSE(map->getMao(record->staffList[0]->uid)->upflag);
  EXPECT_EQ(map->getMao(record->staffList[1]->uid)->node->parent(), map->pmap->nomaluplayer.get());
}

// ---- finding furniture

TEST_F(LayerTest, AWaitressGoesToTheNearestCabinetThatSheCanReach) {
  // Placed first but inside the fence, so it must be passed over although it is a cabinet like the
  // others.
  put(F_ContainerDef::type, 0, 19, 30);
  const int64_t far = put(F_ContainerDef::type, 0, 23, 25), near = put(F_ContainerDef::type, 0, 24, 30);
  fenceOffBackCorner();
  hire(UserStaff::TYPE_WAITER);
  build();
  EXPECT_EQ(map->huojia, map->getJiaJu(far));
  // From (22, 31) the cabinet at (24, 30) is three cells away and the one at (23, 25) seven. The
  // choice depends on where she stands and can differ from map->huojia.
  girl(0).shanto1(22, 31);
  EXPECT_EQ(map->getHuoJiaHavePath(girl(0)), map->getJiaJu(near));
  EXPECT_EQ(map->getFuWuYuan(), &girl(0));
  girl(0).shanto1(20, 29);
  EXPECT_FALSE(map->getFuWuYuan()) << "a waitress who is walled in isn't chosen";
}

TEST_F(LayerTest, ActorsAreSortedFromBackToFront) {
  const int64_t front = put(F_TableDef::type, 0, 23, 26), back = put(F_TableDef::type, 0, 20, 30);
  hire(UserStaff::TYPE_WAITER);
  hire(UserStaff::TYPE_PROMOTER);
  build();
  girl(0).shanto1(22, 28);
  // Sorts again, because the girl was moved after the build.
  map->order.paixu1();
  const auto place = [&](Role* actor) { return map->order.insidepaintlist1.indexOf(actor); };
  // A smaller index is further back. The table at y = 30 comes first, then the girl at 28, then
  // the table at 26.
  EXPECT_LT(place(map->getJiaJu(back)), place(&girl(0)));
  EXPECT_LT(place(&girl(0)), place(map->getJiaJu(front)));
  // The girl with leaflets stands outside, so she is sorted in a list of her own side of the wall.
  EXPECT_EQ(map->order.outsidepaintlist1.first(), &girl(1));
  EXPECT_EQ(map->order.backwallbackpaintlist1.size(), map->waimailist.size());
}

}  // namespace game
