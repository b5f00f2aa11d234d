/*
 * Checks how girls and guests walk, pose, talk, tire and use skills in a small restaurant. A test
 * usually calls open() first, which hires the girls and builds the map, and then takes its actors
 * from girl() and guest(). Time passes mostly through direct calls of move() and logic(), so a
 * test decides who acts and for how long. What actors decide is read from their state, their
 * effect list or the map's event list, often without the events being carried out. Some counters
 * and settings are static and shared by all actors, so several tests set or restore them.
 */
#include "anim/skeleton/apaint_node_skel.h"
#include "api/teaching.h"
#include "defs/rows/furniture.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "engine/text/label.h"
#include "model/beans/people/user.h"
#include "model/girls/staff_bean.h"
#include "player/user_info_bean.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/effects/jump_to.h"
#include "tests/unit/replaced_functions.h"
#include "tests/unit/with_restaurant.h"
#include "text/lan.h"
#include "ui/blocks/cells/avatar.h"

namespace game {

// Actors stand still unless a test calls their logic.
struct PeopleTest : RestaurantTest {
  // Girls are numbered in the order in which they were hired. A girl hired before this call, like
  // the cook in the test of skills, therefore comes before those listed here.
  void open(std::initializer_list<int> jobs) {
    for (const int job : jobs) hire(job);
    build();
    map->settwoceng(false, false);
    GuestVisit::leigailv = 0;
  }
  static Vec2 place(const Role& actor) { return {float(actor.cellx), float(actor.celly)}; }
  static UserStaff& recordOf(People& girl) { return *girl.ppbean->getUserStaff(); }
  // Moves at least once before asking. Someone who has just been given a way may still be
  // standing, and a check before the first move would end the walk at once. After 5000 moves it
  // gives up, and the checks that follow then fail.
  static int ticksUntil(People& who, const std::function<bool()>& done) {
    int ticks = 0;
    do {
      who.move();
      ++ticks;
    } while (!done() && ticks < 5000);
    return ticks;
  }
  static void walkOn(People& who) {
    ticksUntil(who, [&] { return who.sta == Role::STA_STAND; });
  }
  // Gives the sub-kinds of the skeleton effects in the order of the actor's list; effects of other
  // kinds, such as rising amounts, are left out.
  static std::vector<int> effectsOn(const Role& actor) {
    std::vector<int> numbers;
    for (const Ptr<FightXiaoGuo>& effect : actor.xglist)
      if (effect->bigkind == FightXiaoGuo::skeleton) numbers.push_back(effect->smallkind);
    return numbers;
  }
  // Counts events that are in the list, whether or not they have started.
  int eventsOf(int kind) {
    int count = 0;
    for (const Ref<CTEvent>& event : map->eventlist) count += event->eid == kind;
    return count;
  }
  // Each call brings another guest as long as the earlier ones are in use, so a test must keep the
  // reference.
  People& guest() { return *GuestVisit::getguke(map.get(), 0); }
};

// ---- any actor

TEST_F(PeopleTest, AStepNeverGoesBeyondItsCell) {
  open({UserStaff::TYPE_WAITER});
  People& person = girl(0);
  // A cell is 60 wide. At speed 7 eight steps reach 56 and a ninth would reach 63, so the walk
  // ends at 56. At speed 70 the single step is cut to 60.
  for (const auto& [speed, ticks, reached] : {std::tuple{1.f, 60, 60.f}, {7.f, 8, 56.f}, {70.f, 1, 60.f}}) {
    person.putOnCell(20, 27);
    person.v = person.vbackup = speed;
    person.walkto(21, 27);
    EXPECT_EQ(ticksUntil(person, [&] { return person.isStand(); }), ticks);
    EXPECT_FLOAT_EQ(person.x90, 20 * 60 + reached);
    EXPECT_EQ(person.direct, Role::plusX);
  }
  // The middle of a cell lies at a multiple of 60 and the cell reaches 30 to each side; 30 itself
  // already belongs to the next one.
  for (const auto& [x, cell] : {std::pair{29.9f, 0}, {30.f, 1}, {-30.1f, -1}}) {
    person.setPosition1({x, 0});
    EXPECT_EQ(person.cellx, cell);
  }
}

TEST_F(PeopleTest, ATapHitsTheActorsBoxAndInALessonOnlyItsTarget) {
  open({UserStaff::TYPE_WAITER, UserStaff::TYPE_WAITER});
  // Points are given relative to the actor and converted, so the test doesn't depend on where she
  // stands.
  const auto at = [](const Role& actor, Vec2 point) { return Vec3(actor.node->toWorld(point)); };
  People &person = girl(0), &other = girl(1);
  EXPECT_TRUE(person.containspoint(at(person, {0, 185})));
  EXPECT_FALSE(person.containspoint(at(person, {50, 185})));
  EXPECT_TRUE(person.containspoint1(at(person, {0, 25})));
  EXPECT_FALSE(person.containspoint1(at(person, {0, 35})));

  Teaching::teachshitubackkind = 1;
  Teaching::nowobj = person.node;
  // A point 240 to the side is far outside the box, yet the target of the lesson accepts it. The
  // other girl refuses even a point inside her own box.
  EXPECT_TRUE(person.containspoint(at(person, {240, 0})));
  EXPECT_FALSE(other.containspoint(at(other, {0, 50})));
  // This setting is static: left on, it would also decide the checks below and later tests.
  Teaching::teachshitubackkind = 0;

  person.setActive(false);
  EXPECT_FALSE(person.containspoint(at(person, {0, 50})));
  // Unlike containspoint(), this check also accepts an actor who is switched off.
  EXPECT_TRUE(person.containspoint2(at(person, {0, 50})));

  person.fx = 1;  // a thin piece at the far edge of its cell
  person.cellwhou = 0.25f;
  person.resetbian();
  // The corner keeps a quarter of the way from (0, -30) to (-60, 0): -60 * 0.25 = -15 and -30 *
  // 0.75 = -22.5. The second list ignores the thickness and keeps the whole cell.
  EXPECT_EQ(person.bianlist[0], Vec3(-15, -22.5f, 0));
  EXPECT_EQ(person.bianlist1[0], Vec3(-60, 0, 0));
}

TEST_F(PeopleTest, ACoinHopsLowerEachTimeAndEndsOnItsTarget) {
  Node* coin = addChild(sceneRoot());
  const Ptr<JumpTo> jump = coin->add<JumpTo>();
  std::vector<Vec3> ends;
  // Records where the coin is at each call, so the check at the end proves both that there is one
  // call and that the coin is exactly on its target by then.
  jump->mycallback = [&](int) { ends.push_back(coin->position()); };
  jump->creat({300, 0, 0}, 100, 3, 3, true, false);
  float peaks[3] = {};
  // The pointer becomes empty when the jump has removed itself, so it must be tested before
  // _elapsed is read.
  for (int frame = 0; frame < 200 && jump; ++frame) {
    // Each of the three hops takes one unit of time, so the whole part of the elapsed time is the
    // number of the hop. The limit of 2 keeps the index valid when the time reaches 3.
    float& peak = peaks[std::min(toInt(jump->_elapsed), 2)];
    peak = std::max(peak, coin->position().y);
    // Something else pushes the coin during its flight. The jump must add to the current position,
    // which keeps the coin beyond 550 at frame 20, and still end at 300.
    if (frame == 10) coin->setPosition(coin->position() + Vec3{500, 0, 0});
    pass(1);
    if (frame == 20) EXPECT_GT(coin->position().x, 550);
  }
  EXPECT_NEAR(peaks[0], 100, 1);
  // The height falls by a third of 100 with each hop: 100, about 66, about 33.
  EXPECT_NEAR(peaks[1], 66, 2);
  EXPECT_NEAR(peaks[2], 33, 2);
  EXPECT_EQ(ends, std::vector{Vec3(300, 0, 0)});
  EXPECT_FALSE(jump);
}

// ---- a girl's figure

TEST_F(PeopleTest, AGirlsAnimationDependsOnHerStateJobAndWhatSheHolds) {
  open({UserStaff::TYPE_WAITER});
  enum { waitress = 2, leaflets = 3, upstairs = 7 };
  enum { dish = 1, runs = 2, crisps = 4, greedy = 8, drink = 16 };
  struct Case {
    int state, job, energy, flags, variant, action;
  };
  // Neighbouring rows mostly differ in one thing. A waitress standing with energy 10 gets 0, with
  // energy 9 she gets the tired 120, and with a dish in her hands 93. The last row gives a state
  // that has no pose of its own.
  const Case cases[] = {{0, waitress, 10, 0, 0, 0},        {0, waitress, 9, 0, 0, 120},
                        {0, waitress, 9, dish, 0, 93},     {1000, leaflets, 9, 0, 0, 121},
                        {0, leaflets, 10, 0, 0, 2},        {0, upstairs, 9, crisps, 0, 98},
                        {1, waitress, 50, dish, 0, 4},     {1, waitress, 50, dish | runs, 0, 86},
                        {1, leaflets, 50, runs, 0, 85},    {1, upstairs, 50, crisps, 0, 100},
                        {23, waitress, 50, greedy, 0, 83}, {23, waitress, 50, greedy | drink, 0, 84},
                        {51, upstairs, 50, 0, 1, 109},     {52, upstairs, 50, 0, 2, 116},
                        {89, upstairs, 50, 0, 1, 103},     {89, leaflets, 50, 0, 0, 90},
                        {113, upstairs, 50, 0, 0, 107},    {113, upstairs, 50, 0, 1, 113},
                        {120, leaflets, 50, 0, 0, 121},    {999, waitress, 50, 0, 0, 15}};
  People& person = girl(0);
  for (const Case& c : cases) {
    person.sta = c.state;
    person.bigkind = c.job;
    recordOf(person).energy = float(c.energy);
    person.duanflag = c.flags & dish;
    person.runflag = c.flags & runs;
    person.shupianflag = c.flags & crisps;
    person.visit.kuangchiflag = c.flags & greedy;
    // The dish decides between eating and drinking, so one is taken from menu type 4 for a drink
    // and from type 1 for food.
    person.caiid = MenuDef::getMenuTypeList(c.flags & drink ? 4 : 1)[0]->Id;
    person.rdmindex = c.variant;
    EXPECT_EQ(person.getNowAction(), c.action) << "state " << c.state;
  }
}

TEST_F(PeopleTest, ACancelledGreetingFreesTheGirl) {
  open({UserStaff::TYPE_WAITER});
  map->dazhaohu(&girl(0));
  map->budazhaohu(&girl(0));
  // The greeting is cancelled before the map has run, and the girl must be free once it has. Left
  // with the event or its state, she would stay occupied.
  for (int tick = 0; tick < 2; ++tick) map->logic();
  EXPECT_FALSE(girl(0).nowevent);
  EXPECT_EQ(girl(0).ppsta, 0);
}

TEST_F(PeopleTest, APoseIsFollowedByTheNextUnlessAnEventEndsIt) {
  open({UserStaff::TYPE_WAITER});
  People& person = girl(0);
  // Each pair is a pose and the one expected 200 ticks later. Equal numbers are poses that last
  // until something else ends them, and the unknown 999 falls back to standing.
  const std::pair<int, int> cases[] = {{5, 0},   {9, 9},     {15, 0},  {18, 19}, {22, 23},   {25, 17}, {29, 30},
                                       {31, 0},  {55, 56},   {57, 0},  {64, 65}, {87, 87},   {91, 0},  {94, 95},
                                       {106, 0}, {111, 112}, {119, 0}, {122, 0}, {120, 120}, {999, 0}};
  for (const auto& [from, to] : cases) {
    person.setSta(from);
    person.move();
    // The pose must survive its first tick; otherwise it would be skipped without being seen.
    EXPECT_EQ(person.sta, from);
    for (int tick = 0; tick < 200; ++tick) person.move();
    EXPECT_EQ(person.sta, to) << "from " << from;
  }
  // For the same state the animation in skillindex decides: 130 goes on, 131 ends in standing.
  for (const auto& [action, to] : {std::pair{130, People::STA_SKILL2}, {131, 0}}) {
    person.skillindex = action;
    person.setSta(People::STA_SKILL2);
    for (int tick = 0; tick < 200; ++tick) person.move();
    EXPECT_EQ(person.sta, to);
  }
  // While paused, the girl must keep the animation however many ticks pass.
  person.pauseflag = true;
  person.setSta(People::STA_GETCAI);
  for (int tick = 0; tick < 200; ++tick) person.move();
  EXPECT_EQ(person.nowAction, People::STA_GETCAI);
}

// ---- ways

TEST_F(PeopleTest, AGuestEntersByOneLaneAndLeavesByAnother) {
  open({});
  JiaJu& door = *map->getMen(false);
  for (int from = 0; from < 4; ++from) {
    People& person = guest();
    // The way out leads to the opposite end of the list: a guest from point 0 leaves by 3, one
    // from 1 by 2.
    const Vec2 home = JiaJu::chushengpointarray[size_t(from)], away = JiaJu::chushengpointarray[size_t(3 - from)];
    person.visit.bornindex = from;
    person.menrdmpoint = from % 2;
    person.putOnCell(toInt(home.x), toInt(home.y));
    person.walkto(nullptr, &door);
    walkOn(person);
    // Points 4 and 5 of the door are the two lanes for entering; menrdmpoint chooses between them.
    EXPECT_EQ(place(person), door.standpointarray[4 + from % 2]);
    person.jinmen(door, 0);
    walkOn(person);
    EXPECT_EQ(person.getneiwai(), inRestaurant);

    person.walkto(toInt(away.x), toInt(away.y));
    // The path is read before the first step. It must begin with point 2 or 3 of the door, the
    // lanes for leaving, so that guests going out don't run into those coming in.
    EXPECT_EQ(person.path[0], OnGrid::menpointarray[2 + from % 2]);
    walkOn(person);
    EXPECT_EQ(place(person), away);
  }
}

TEST_F(PeopleTest, AGirlAppearsOnTheOtherFloorEvenAboveHerOwnCell) {
  open({UserStaff::TYPE_WAITER});
  People& person = girl(0);
  person.putOnCell(20, 30);
  person.shanto(20, 30, false);
  // Neither a jump to her own cell nor the one right after it may leave her stuck in a jumping
  // state.
  person.shanto(-1, -1, false);
  EXPECT_EQ(person.sta, Role::STA_STAND);

  person.shanto(20, 30, true);
  EXPECT_FALSE(person.spaintnode->node->active());
  person.setSta(Role::STA_STAND);  // an event may change her state meanwhile
  // She must still appear although her state was overwritten, so the jump can't depend on the
  // state alone. Otherwise she would stay invisible.
  ticksUntil(person, [&] { return person.sta == People::STA_SHANYOU; });
  walkOn(person);
  EXPECT_TRUE(person.upflag);
  EXPECT_TRUE(person.spaintnode->node->active());
  EXPECT_FALSE(person.xgpaintnode->node->active());
}

// ---- guests

TEST_F(PeopleTest, AReusedGuestKeepsNothingOfHerLastVisit) {
  open({UserStaff::TYPE_PROMOTER});
  People& first = guest();
  // A guest who is still in use must not be handed out again.
  EXPECT_NE(&guest(), &first);
  first.putOnCell(24, 27);
  // From here on the first guest collects traces of a visit: a bubble, a leaflet girl, effects and
  // flags. Each must be gone when she is taken again.
  ASSERT_TRUE(first.setduihuapao(true, 0, 0, 100, ""));
  first.visit.fadanyuan = &girl(0);
  first.setbijin();
  first.visit.zhongjigailv = 50;
  first.zhaobudao = first.visit.shouguodanflag = true;
  // Both steps release her, so that the next request takes her instead of making a new guest.
  first.useflag = false;
  first.setActive2(false);

  map->weather.weatherkind = MapWeather::rain;
  map->guests.creatwmgkindex = 30;
  People& again = *GuestVisit::getguke(map.get(), 1);
  ASSERT_EQ(&again, &first);
  EXPECT_EQ(place(again), Vec2(4, 68));
  EXPECT_FALSE(again.visit.fadanyuan);
  EXPECT_FALSE(again.visit.spflag);
  EXPECT_LE(again.visit.zhongjigailv, 0);
  EXPECT_FALSE(again.zhaobudao);
  EXPECT_FALSE(again.visit.shouguodanflag);
  EXPECT_TRUE(again.node->active());
  EXPECT_TRUE(again.xglist.empty());
  EXPECT_EQ(again.emoId, People::ownFace);
  // The number of talking guests is shared. If a guest left without giving her place back, others
  // would soon be unable to talk.
  EXPECT_EQ(People::nowdhnumgk, 0);
  EXPECT_EQ(again.santest(1), 126) << "a guest without an umbrella runs";
  EXPECT_EQ(again.v, 4);
}

TEST_F(PeopleTest, FairPricesAndLeafletsBringMoreGuestsIn) {
  open({UserStaff::TYPE_PROMOTER});
  record->userData->gp = 779;  // with this popularity guests expect a price factor of 1
  People& person = guest();
  const auto percentComingIn = [&] {
    int come = 0;
    for (int i = 0; i < 4000; ++i) come += person.visit.jindianma();
    return come / 40.f;
  };
  const float fair = percentComingIn();
  // In the long run the points added and taken are equal: with a share p, 100 * p = 29.5 * (1 -
  // p), so p = 29.5 / 129.5 = 22.8 percent.
  EXPECT_NEAR(fair, 22.8, 1);  // each guest who passes by adds 29.5 points, each who comes in takes 100
  // A price away from the expected factor costs guests in both directions, even when the dishes
  // are cheaper.
  for (const float price : {2.f, 0.5f}) {
    record->dishPricePercent = price;
    EXPECT_LT(percentComingIn(), fair - 4);
  }
  record->dishPricePercent = 1;
  recordOf(girl(0)).charm = 300;
  person.visit.fadanyuan = &girl(0);
  EXPECT_GT(percentComingIn(), fair + 12);
  person.visit.spflag = true;
  // A guest with this flag comes in regardless of the points.
  EXPECT_EQ(percentComingIn(), 100);
}

TEST_F(PeopleTest, SometimesAGirlOfAnotherPlayerVisitsAndShowsHerOwnersName) {
  open({});
  ReplacedFunctions functions;
  functions.replace(Avatars::getAvatar, [](auto...) { return Ref<Avatar>(); });
  const auto profile = make<UserInfo>();
  profile->userId = 77;
  profile->nick_name = "[ff00AA]Ann";
  profile->familyId = 1;
  profile->familyName = "Blue";
  UserBean::own()->friends.recommandUsers.add(UserBean::own()->friends.takeProfile(profile));
  People& person = guest();
  int visits = 0;
  for (int i = 0; i < 1000; ++i) {
    person.visit.setgukekind(0, i % 2);
    // A gukeid of -1 marks a girl of another player.
    visits += person.visit.gukeid == -1;
    EXPECT_TRUE(person.visit.gukeid != -1 || i % 2 == 0) << "a girl of another player never comes for take-out";
  }
  // Only the 500 rounds with an even number can bring such a girl, so 10 visits are about 2
  // percent of them. From 2 to 18 are accepted.
  EXPECT_NEAR(visits, 10, 8);
  person.setlaifangpao(true, person.visit.gukelaifangbean);
  // The colour code in front of the nickname must not appear on the label.
  EXPECT_EQ(person.namelabel->text(), "Ann的zazu\n[Blue]");
}

// ---- bubbles

TEST_F(PeopleTest, AtMostThreeGirlsTalkAtOnce) {
  open({UserStaff::TYPE_WAITER, UserStaff::TYPE_WAITER, UserStaff::TYPE_WAITER, UserStaff::TYPE_WAITER,
        UserStaff::TYPE_STAFFROOM});
  const auto talks = [&](int index) { return girl(index).setduihuapao(true, 0, 0, 100, ""); };
  EXPECT_FALSE(talks(4)) << "a girl on the hidden floor doesn't talk";
  girl(3).setduihuapao(false, 0, 0, 0, "");  // has no effect on the others, because she wasn't talking
  EXPECT_TRUE(talks(0));
  EXPECT_TRUE(talks(1));
  EXPECT_TRUE(talks(2));
  EXPECT_FALSE(talks(3));
  // Her attempt fails because three others are talking. She must wait the full pause again instead
  // of trying on every tick.
  girl(3).creatdhdelay = 5;
  girl(3).dhlogic();
  EXPECT_EQ(girl(3).creatdhdelay, 1800);

  // A girl who is destroyed while talking must give her place back, or it would be lost for good.
  destroyNow(girl(0).node.get());
  EXPECT_TRUE(talks(3));
  // The bubble was requested for 100 ticks and is gone after the next one.
  EXPECT_EQ(ticksUntil(girl(3), [&] { return !girl(3).duihuapaovisible; }), 101);
  EXPECT_EQ(People::nowdhnum, 2);
  for (int i = 0; i < 40; ++i) {
    const auto line = girl(1).getdhtext();
    EXPECT_EQ(line->StaffID, 1);
    EXPECT_TRUE((std::set{1, 4, 6}.contains(int(line->State)))) << "state " << int(line->State);
  }
  // Only now is the entry of the destroyed girl removed: doing it earlier would change the numbers
  // of the others.
  map->pplist.removeAt(0);
}

TEST_F(PeopleTest, ComplaintsComeAtMostEveryTenSecondsAndGrowLarger) {
  open({UserStaff::TYPE_WAITER});
  People& person = girl(0);
  // Time and loudness are shared by all actors, so traces of other tests are cleared first.
  People::tstime = People::tsindex = 0;
  EXPECT_FALSE(person.setduihuapao2(true, 160));
  for (const int louder : {1, 2, 3, 3}) {
    // Moves the last complaint ten seconds into the past instead of waiting. The second call below
    // then comes too early.
    People::tstime -= 10000;
    EXPECT_TRUE(person.setduihuapao2(true, 160));
    EXPECT_FALSE(person.setduihuapao2(true, 160));
    person.paintpao();
    EXPECT_EQ(person.duihualabel2->text(), Lan::pptsstring[louder - 1]);
    // The bubble is enlarged to make up for a map that is zoomed out. At map scale 0.5, loudness 2
    // needs a node scale of 4, and 4 * 0.5 = 2.
    EXPECT_FLOAT_EQ(person.duihuapaopaintnode2->node->scale().x * std::min(PMap::mapscale, 1.f), float(louder));
  }
}

TEST_F(PeopleTest, OnlyOneBubbleIsShownAndTheGainsOfTrainingOnce) {
  open({UserStaff::TYPE_STAFFROOM});
  People& person = girl(0);
  person.trainzhi = {3, 0, 2, 0, 0};
  person.seterloupao(true, PastimePiece::JJK_SK_PC);
  person.setshejiaopao(true, 2, 10, nullptr, false);
  PMap::mapscale = 0.5f;
  person.paintpao();
  // Both bubbles are wanted, but the one for help wins. The other isn't forgotten and returns once
  // that one is switched off.
  EXPECT_FALSE(person.erloupaopaintnode->node->active());
  EXPECT_EQ(person.shejiaopaopaintnode->node->position().y, 325);
  person.setshejiaopao(false, 0, 0, nullptr, false);
  person.paintpao();
  EXPECT_TRUE(person.erloupaopaintnode->node->active());

  // The first call ends the pastime and shows the two gains that aren't zero, 3 and 2. Ending
  // another one must not show them again, so the list stays at 2.
  for (const bool shown : {false, true, false}) person.seterloupao(shown, 0);
  EXPECT_EQ(person.xglist.size(), 2);
}

// ---- what a girl does by herself

TEST_F(PeopleTest, TiredGirlsDozeMoreOften) {
  open({UserStaff::TYPE_WAITER});
  People& person = girl(0);
  for (const auto& [energy, percent] : {std::pair{0, 30}, {20, 11}, {60, 2}, {61, 0}}) {
    recordOf(person).energy = float(energy);
    map->eventlist.clear();
    for (int i = 0; i < 2000; ++i) {
      // Sets the delay just past its pause, so that the next call is a real try.
      person.toulanrandomactiondelay = 1801;
      person.toulantest(true);
      person.toulantest(true);  // too early for another try
    }
    // With 2000 tries, the number of events divided by 20 is the percentage. At energy 61 the
    // tolerance is 0: not one event is allowed.
    EXPECT_NEAR(eventsOf(CTEvent::EID_TOULAN) / 20.f, percent, percent * 0.2 + (percent ? 0.6 : 0));
  }
  map->eventlist.clear();
}

TEST_F(PeopleTest, AnExhaustedGirlGoesUpstairsAndARestedOneBackToWork) {
  open({UserStaff::TYPE_WAITER, UserStaff::TYPE_STAFFROOM});
  People &tired = girl(0), &rested = girl(1);
  recordOf(tired).energy = 0;
  recordOf(rested).energy = float(rested.ppbean->getEnergyLimit());
  // The job to which she returns when she has rested.
  rested.lastbigkind = People::PPK_FUWUYUAN;
  const Vec2 stood = place(tired);
  for (int tick = 0; tick < 600; ++tick) {
    tired.logic(), tired.move();
    if (rested.shangxialouflag) rested.logic();
  }
  // The events are only put in the list and not carried out, so the girl hasn't left her place.
  // Each may be there just once, although the reason for it lasted through many ticks.
  EXPECT_EQ(place(tired), stood);
  EXPECT_EQ(eventsOf(CTEvent::EID_SHANGLOU), 1);
  EXPECT_EQ(eventsOf(CTEvent::EID_UPCHUMEN), 1);
  map->eventlist.clear();
}

// ---- skills

TEST_F(PeopleTest, ASkillHasItsEffectAndShowsItOnce) {
  hire(UserStaff::TYPE_COOK, put(F_KitchenDef::type, 0, 22, 30, 2));
  open({UserStaff::TYPE_WAITER});
  People &cook = girl(0), &person = girl(1);
  const auto use = [&](int skill) {
    // Earlier effects are removed first, so the result shows only what this skill adds.
    person.clearxg();
    recordOf(person).activeSkill->templateId = skill;
    person.usenewskill(skill);
    return effectsOn(person);
  };
  // This skill acts on guests who are eating, so there must be a meal in the list for it to
  // change.
  const Ref<CTEvent> meal = map->addEvent(CTEvent::EID_CHI, nullptr, nullptr, nullptr, 0, 0, nullptr);
  EXPECT_EQ(use(4), std::vector{16});
  EXPECT_TRUE(meal->lijicomboflag);
  EXPECT_EQ(person.skillindex, 128);
  // Used again while its effect is still there, the skill must not add a second one.
  person.usenewskill(4);
  EXPECT_EQ(effectsOn(person), std::vector{16});

  EXPECT_EQ(use(67), std::vector{19});
  // This skill shows one effect on the girl who uses it and another on the cook.
  EXPECT_EQ(effectsOn(cook), std::vector{20});

  People &coming = guest(), &leaving = guest();
  for (People* one : {&coming, &leaving}) {
    const Ref<CTEvent> walk = map->addEvent(CTEvent::EID_JINMEN, one, nullptr, nullptr, 0, 0, nullptr);
    walk->sta = CTEvent::STA_RUNNING;
    // Both events are running, but at different stages: 0 for the guest on her way in, 2 for the
    // other. Only the first may be charmed.
    walk->runsta = one == &coming ? 0 : 2;
  }
  EXPECT_EQ(use(41), std::vector{44});
  EXPECT_TRUE(coming.visit.zhongjiflag);
  EXPECT_EQ(coming.emoId, People::smitten);
  EXPECT_FALSE(leaving.visit.zhongjiflag);
  map->eventlist.clear();

  EXPECT_EQ(use(34), (std::vector{37, 38, 39}));
  // One frame and one round of effect logic are enough for the two accompanying effects to notice
  // that no boost is running.
  person.onFrame();
  person.xglogic();
  EXPECT_EQ(effectsOn(person), std::vector{37}) << "the others end with the boost";
}

}  // namespace game
