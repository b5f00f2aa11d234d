#include "anim/skeleton/apaint_node_skel.h"
#include "api/teaching.h"
#include "defs/rows/furniture.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "engine/text/label.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info_bean.h"
#include "model/girls/staff_bean.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/effects/jump_to.h"
#include "tests/unit/stand_ins.h"
#include "tests/unit/with_restaurant.h"
#include "text/lan.h"
#include "ui/blocks/cells/avatar.h"

namespace game {

// Actors stand still unless a test calls their logic.
struct PeopleTest : RestaurantTest {
  void open(std::initializer_list<int> jobs) {
    for (const int job : jobs) hire(job);
    build();
    map->settwoceng(false, false);
    People::leigailv = 0;
  }
  static Vec2 place(const Role& actor) { return {float(actor.cellx), float(actor.celly)}; }
  static UserStaff& recordOf(People& girl) { return *girl.ppbean->getUserStaff(); }
  static int ticksUntil(People& who, const std::function<bool()>& done) {
    int ticks = 0;
    do who.move();
    while (!done() && ++ticks < 5000);
    return ticks + 1;
  }
  static void walkOn(People& who) {
    ticksUntil(who, [&] { return who.sta == Role::STA_STAND; });
  }
  static std::vector<int> effectsOn(const Role& actor) {
    std::vector<int> numbers;
    for (const Ptr<FightXiaoGuo>& effect : actor.xglist)
      if (effect->bigkind == FightXiaoGuo::skeleton) numbers.push_back(effect->smallkind);
    return numbers;
  }
  int eventsOf(int kind) {
    int count = 0;
    for (const Ref<CTEvent>& event : map->eventlist) count += event->eid == kind;
    return count;
  }
  People& guest() { return *People::getguke(map.get(), 0); }
};

// ---- any actor

TEST_F(PeopleTest, AStepEndsShortOfItsCellUnlessItIsVeryFast) {
  open({UserStaff::TYPE_WAITER});
  People& she = girl(0);
  for (const auto& [speed, ticks, reached] : {std::tuple{1.f, 60, 60.f}, {7.f, 8, 56.f}, {70.f, 1, 60.f}}) {
    she.putOnCell(20, 27);
    she.v = she.vbackup = speed;
    she.walkto(21, 27);
    EXPECT_EQ(ticksUntil(she, [&] { return she.isStand(); }), ticks);
    EXPECT_FLOAT_EQ(she.x90, 20 * 60 + reached);
    EXPECT_EQ(she.direct, Role::plusX);
  }
  for (const auto& [x, cell] : {std::pair{29.9f, 0}, {30.f, 1}, {-30.1f, -1}}) {
    she.setPosition1({x, 0});
    EXPECT_EQ(she.cellx, cell);
  }
}

TEST_F(PeopleTest, AFingerHitsTheBoxAndInALessonOnlyWhatIsPointedAt) {
  open({UserStaff::TYPE_WAITER, UserStaff::TYPE_WAITER});
  const auto at = [](const Role& actor, Vec2 point) { return Vec3(actor.node->toWorld(point)); };
  People &she = girl(0), &other = girl(1);
  EXPECT_TRUE(she.containspoint(at(she, {0, 185})));
  EXPECT_FALSE(she.containspoint(at(she, {50, 185})));
  EXPECT_TRUE(she.containspoint1(at(she, {0, 25})));
  EXPECT_FALSE(she.containspoint1(at(she, {0, 35})));

  Teaching::teachshitubackkind = 1;
  Teaching::nowobj = she.node;
  EXPECT_TRUE(she.containspoint(at(she, {240, 0})));
  EXPECT_FALSE(other.containspoint(at(other, {0, 50})));
  Teaching::teachshitubackkind = 0;

  she.setActive(false);
  EXPECT_FALSE(she.containspoint(at(she, {0, 50})));
  EXPECT_TRUE(she.containspoint2(at(she, {0, 50})));

  she.fx = 1;  // a thin piece at the far edge of its cell
  she.cellwhou = 0.25f;
  she.resetbian();
  EXPECT_EQ(she.bianlist[0], Vec3(-15, -22.5f, 0));
  EXPECT_EQ(she.bianlist1[0], Vec3(-60, 0, 0));
}

TEST_F(PeopleTest, HopsGetLowerAndEndOnTheTargetThoughTheNodeWasMoved) {
  Node* coin = addChild(sceneRoot());
  const Ptr<JumpTo> jump = coin->add<JumpTo>();
  std::vector<Vec3> ends;
  jump->mycallback = [&](int) { ends.push_back(coin->position()); };
  jump->creat({300, 0, 0}, 100, 3, 3, true, false);
  float peaks[3] = {};
  for (int frame = 0; frame < 200 && jump; ++frame) {
    float& peak = peaks[std::min(toInt(jump->_elapsed), 2)];
    peak = std::max(peak, coin->position().y);
    if (frame == 10) coin->setPosition(coin->position() + Vec3{500, 0, 0});
    pass(1);
    if (frame == 20) EXPECT_GT(coin->position().x, 550);
  }
  EXPECT_NEAR(peaks[0], 100, 1);
  EXPECT_NEAR(peaks[1], 66, 2);
  EXPECT_NEAR(peaks[2], 33, 2);
  EXPECT_EQ(ends, std::vector{Vec3(300, 0, 0)});
  EXPECT_FALSE(jump);
}

// ---- a girl's figure

TEST_F(PeopleTest, HerActionFollowsStateJobAndWhatSheHolds) {
  open({UserStaff::TYPE_WAITER});
  enum { waitress = 2, leaflets = 3, upstairs = 7 };
  enum { dish = 1, runs = 2, crisps = 4, greedy = 8, drink = 16 };
  struct Case {
    int state, job, energy, flags, variant, action;
  };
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
  People& she = girl(0);
  for (const Case& c : cases) {
    she.sta = c.state;
    she.bigkind = c.job;
    recordOf(she).energy = float(c.energy);
    she.duanflag = c.flags & dish;
    she.runflag = c.flags & runs;
    she.shupianflag = c.flags & crisps;
    she.kuangchiflag = c.flags & greedy;
    she.caiid = MenuDef::getMenuTypeList(c.flags & drink ? 4 : 1)[0]->Id;
    she.rdmindex = c.variant;
    EXPECT_EQ(she.getNowAction(), c.action) << "state " << c.state;
  }
}

TEST_F(PeopleTest, AGreetingThatEndsBeforeItBeginsLetsHerGo) {
  open({UserStaff::TYPE_WAITER});
  map->dazhaohu(&girl(0));
  map->budazhaohu(&girl(0));
  for (int tick = 0; tick < 2; ++tick) map->logic();
  EXPECT_TRUE(!girl(0).nowevent && girl(0).ppsta == 0);
}

TEST_F(PeopleTest, APoseLeadsToTheNextAndOnlyThoseLastThatAnEventEnds) {
  open({UserStaff::TYPE_WAITER});
  People& she = girl(0);
  const std::pair<int, int> cases[] = {{5, 0},   {9, 9},     {15, 0},  {18, 19}, {22, 23},   {25, 17}, {29, 30},
                                       {31, 0},  {55, 56},   {57, 0},  {64, 65}, {87, 87},   {91, 0},  {94, 95},
                                       {106, 0}, {111, 112}, {119, 0}, {122, 0}, {120, 120}, {999, 0}};
  for (const auto& [from, to] : cases) {
    she.setSta(from);
    she.move();
    EXPECT_EQ(she.sta, from);
    for (int tick = 0; tick < 200; ++tick) she.move();
    EXPECT_EQ(she.sta, to) << "from " << from;
  }
  for (const auto& [action, to] : {std::pair{130, People::STA_SKILL2}, {131, 0}}) {
    she.skillindex = action;
    she.setSta(People::STA_SKILL2);
    for (int tick = 0; tick < 200; ++tick) she.move();
    EXPECT_EQ(she.sta, to);
  }
  she.pauseflag = true;
  she.setSta(People::STA_GETCAI);
  for (int tick = 0; tick < 200; ++tick) she.move();
  EXPECT_EQ(she.nowAction, People::STA_GETCAI);
}

// ---- ways

TEST_F(PeopleTest, AGuestComesByHerLaneAndLeavesToAnyPlace) {
  open({});
  JiaJu& door = *map->getMen(false);
  for (int from = 0; from < 4; ++from) {
    People& she = guest();
    const Vec2 home = JiaJu::chushengpointarray[size_t(from)], away = JiaJu::chushengpointarray[size_t(3 - from)];
    she.bornindex = from;
    she.menrdmpoint = from % 2;
    she.putOnCell(toInt(home.x), toInt(home.y));
    she.walkto(nullptr, &door);
    walkOn(she);
    EXPECT_EQ(place(she), door.standpointarray[4 + from % 2]);
    she.jinmen(door, 0);
    walkOn(she);
    EXPECT_EQ(she.getneiwai(), inRestaurant);

    she.walkto(toInt(away.x), toInt(away.y));
    EXPECT_EQ(she.path[0], OnGrid::menpointarray[2 + from % 2]);
    walkOn(she);
    EXPECT_EQ(place(she), away);
  }
}

TEST_F(PeopleTest, SheAppearsOnTheOtherFloorEvenOverHerOwnCell) {
  open({UserStaff::TYPE_WAITER});
  People& she = girl(0);
  she.putOnCell(20, 30);
  she.shanto(20, 30, false);
  she.shanto(-1, -1, false);
  EXPECT_EQ(she.sta, Role::STA_STAND);

  she.shanto(20, 30, true);
  EXPECT_FALSE(she.spaintnode->node->active());
  she.setSta(Role::STA_STAND);  // an event may change her state meanwhile
  ticksUntil(she, [&] { return she.sta == People::STA_SHANYOU; });
  walkOn(she);
  EXPECT_TRUE(she.upflag && she.spaintnode->node->active() && !she.xgpaintnode->node->active());
}

// ---- guests

TEST_F(PeopleTest, AGuestWhoComesAgainBringsNothingOfHerLastVisit) {
  open({UserStaff::TYPE_PROMOTER});
  People& first = guest();
  EXPECT_NE(&guest(), &first);
  first.putOnCell(24, 27);
  ASSERT_TRUE(first.setduihuapao(true, 0, 0, 100, ""));
  first.fadanyuan = &girl(0);
  first.setbijin();
  first.zhongjigailv = 50;
  first.zhaobudao = first.shouguodanflag = true;
  first.useflag = false;
  first.setActive2(false);

  map->weatherkind = MapLayer::rain;
  map->creatwmgkindex = 30;
  People& again = *People::getguke(map.get(), 1);
  ASSERT_EQ(&again, &first);
  EXPECT_EQ(place(again), Vec2(4, 68));
  EXPECT_FALSE(again.fadanyuan || again.spflag || again.zhongjigailv > 0 || again.zhaobudao || again.shouguodanflag);
  EXPECT_TRUE(again.node->active() && again.xglist.empty() && again.emoId == People::ownFace);
  EXPECT_EQ(People::nowdhnumgk, 0);
  EXPECT_EQ(again.santest(1), 126) << "without an umbrella she runs";
  EXPECT_EQ(again.v, 4);
}

TEST_F(PeopleTest, FairPricesAndLeafletsBringMoreGuestsIn) {
  open({UserStaff::TYPE_PROMOTER});
  record->userData->gp = 779;  // with this popularity guests expect a price factor of 1
  People& she = guest();
  const auto percentComingIn = [&] {
    int come = 0;
    for (int i = 0; i < 4000; ++i) come += she.jindianma();
    return come / 40.f;
  };
  const float fair = percentComingIn();
  EXPECT_NEAR(fair, 22.8, 1);  // each guest who passes by adds 29.5 points, each who comes in takes 100
  for (const float price : {2.f, 0.5f}) {
    record->dishPricePercent = price;
    EXPECT_LT(percentComingIn(), fair - 4);
  }
  record->dishPricePercent = 1;
  recordOf(girl(0)).charm = 300;
  she.fadanyuan = &girl(0);
  EXPECT_GT(percentComingIn(), fair + 12);
  she.spflag = true;
  EXPECT_EQ(percentComingIn(), 100);
}

TEST_F(PeopleTest, NowAndThenAStrangersGirlComesAndShowsWhoseSheIs) {
  open({});
  StandIns standIns;
  standIns.put(Avatars::getAvatar, [](auto...) { return Ref<Avatar>(); });
  const auto profile = make<UserInfo>();
  profile->userId = 77;
  profile->nick_name = "[ff00AA]Ann";
  profile->familyId = 1;
  profile->familyName = "Blue";
  UserBean::own()->recommandUsers.add(make<UserInfoBean>());
  UserBean::own()->recommandUsers[0]->setUserInfo(profile);
  People& she = guest();
  int visits = 0;
  for (int i = 0; i < 1000; ++i) {
    she.setgukekind(0, i % 2);
    visits += she.gukeid == -1;
    EXPECT_TRUE(she.gukeid != -1 || i % 2 == 0) << "never for take-out";
  }
  EXPECT_NEAR(visits, 10, 8);
  she.setlaifangpao(true, she.gukelaifangbean);
  EXPECT_EQ(she.namelabel->text(), "Ann的zazu\n[Blue]");
}

// ---- bubbles

TEST_F(PeopleTest, ThreeGirlsTalkAtOnceAndOneWhoGoesMakesRoom) {
  open({UserStaff::TYPE_WAITER, UserStaff::TYPE_WAITER, UserStaff::TYPE_WAITER, UserStaff::TYPE_WAITER,
        UserStaff::TYPE_STAFFROOM});
  const auto talks = [&](int index) { return girl(index).setduihuapao(true, 0, 0, 100, ""); };
  EXPECT_FALSE(talks(4)) << "her floor isn't shown";
  girl(3).setduihuapao(false, 0, 0, 0, "");  // has no effect on the others, because she wasn't talking
  EXPECT_TRUE(talks(0) && talks(1) && talks(2));
  EXPECT_FALSE(talks(3));
  girl(3).creatdhdelay = 5;
  girl(3).dhlogic();
  EXPECT_EQ(girl(3).creatdhdelay, 1800);

  destroyNow(girl(0).node.get());
  EXPECT_TRUE(talks(3));
  EXPECT_EQ(ticksUntil(girl(3), [&] { return !girl(3).duihuapaovisible; }), 101);
  EXPECT_EQ(People::nowdhnum, 2);
  for (int i = 0; i < 40; ++i) {
    const auto line = girl(1).getdhtext();
    EXPECT_TRUE(line->StaffID == 1 && (line->State == 1 || line->State == 4 || line->State == 6));
  }
  map->pplist.removeAt(0);
}

TEST_F(PeopleTest, ComplaintsKeepTenSecondsApartAndGetLouder) {
  open({UserStaff::TYPE_WAITER});
  People& she = girl(0);
  People::tstime = People::tsindex = 0;
  EXPECT_FALSE(she.setduihuapao2(true, 160));
  for (const int louder : {1, 2, 3, 3}) {
    People::tstime -= 10000;
    EXPECT_TRUE(she.setduihuapao2(true, 160));
    EXPECT_FALSE(she.setduihuapao2(true, 160));
    she.paintpao();
    EXPECT_EQ(she.duihualabel2->text(), Lan::pptsstring[louder - 1]);
    EXPECT_FLOAT_EQ(she.duihuapaopaintnode2->node->scale().x * std::min(PMap::mapscale, 1.f), float(louder));
  }
}

TEST_F(PeopleTest, OneBubbleShowsAndTheGainsOfTrainingAreShownOnce) {
  open({UserStaff::TYPE_STAFFROOM});
  People& she = girl(0);
  she.trainzhi = {3, 0, 2, 0, 0};
  she.seterloupao(true, JiaJu::JJK_SK_PC);
  she.setshejiaopao(true, 2, 10, nullptr, false);
  PMap::mapscale = 0.5f;
  she.paintpao();
  EXPECT_FALSE(she.erloupaopaintnode->node->active());
  EXPECT_EQ(she.shejiaopaopaintnode->node->position().y, 325);
  she.setshejiaopao(false, 0, 0, nullptr, false);
  she.paintpao();
  EXPECT_TRUE(she.erloupaopaintnode->node->active());

  for (const bool shown : {false, true, false}) she.seterloupao(shown, 0);
  EXPECT_EQ(she.xglist.size(), 2);
}

// ---- what a girl does by herself

TEST_F(PeopleTest, TheMoreTiredSheIsTheMoreOftenSheDozes) {
  open({UserStaff::TYPE_WAITER});
  People& she = girl(0);
  for (const auto& [energy, percent] : {std::pair{0, 30}, {20, 11}, {60, 2}, {61, 0}}) {
    recordOf(she).energy = float(energy);
    map->eventlist.clear();
    for (int i = 0; i < 2000; ++i) {
      she.toulanrandomactiondelay = 1801;
      she.toulantest(true);
      she.toulantest(true);  // too early for another try
    }
    EXPECT_NEAR(eventsOf(CTEvent::EID_TOULAN) / 20.f, percent, percent * 0.2 + (percent ? 0.6 : 0));
  }
  map->eventlist.clear();
}

TEST_F(PeopleTest, ExhaustedSheAsksForTheStairsOnceAndRestedForHerJob) {
  open({UserStaff::TYPE_WAITER, UserStaff::TYPE_STAFFROOM});
  People &tired = girl(0), &rested = girl(1);
  recordOf(tired).energy = 0;
  recordOf(rested).energy = float(rested.ppbean->getEnergyLimit());
  rested.lastbigkind = People::PPK_FUWUYUAN;
  const Vec2 stood = place(tired);
  for (int tick = 0; tick < 600; ++tick) {
    tired.logic(), tired.move();
    if (rested.shangxialouflag) rested.logic();
  }
  EXPECT_EQ(place(tired), stood);
  EXPECT_EQ(eventsOf(CTEvent::EID_SHANGLOU), 1);
  EXPECT_EQ(eventsOf(CTEvent::EID_UPCHUMEN), 1);
  map->eventlist.clear();
}

// ---- skills

TEST_F(PeopleTest, ASkillShowsItsEffectsOnceAndDoesItsDeed) {
  hire(UserStaff::TYPE_COOK, put(F_KitchenDef::type, 0, 22, 30, 2));
  open({UserStaff::TYPE_WAITER});
  People &cook = girl(0), &she = girl(1);
  const auto use = [&](int skill) {
    she.clearxg();
    recordOf(she).activeSkill->templateId = skill;
    she.usenewskill(skill);
    return effectsOn(she);
  };
  const Ref<CTEvent> meal = map->addEvent(CTEvent::EID_CHI, nullptr, nullptr, nullptr, 0, 0, nullptr);
  EXPECT_EQ(use(4), std::vector{16});
  EXPECT_TRUE(meal->lijicomboflag && she.skillindex == 128);
  she.usenewskill(4);
  EXPECT_EQ(effectsOn(she), std::vector{16});

  recordOf(cook).energy = 1;
  EXPECT_EQ(use(67), std::vector{19});
  EXPECT_EQ(cook.ppbean->getEnergy(), cook.ppbean->getEnergyLimit());

  People &coming = guest(), &leaving = guest();
  for (People* one : {&coming, &leaving}) {
    const Ref<CTEvent> walk = map->addEvent(CTEvent::EID_JINMEN, one, nullptr, nullptr, 0, 0, nullptr);
    walk->sta = CTEvent::STA_RUNNING;
    walk->runsta = one == &coming ? 0 : 2;
  }
  EXPECT_EQ(use(41), std::vector{44});
  EXPECT_TRUE(coming.zhongjiflag && coming.emoId == People::smitten && !leaving.zhongjiflag);
  map->eventlist.clear();

  EXPECT_EQ(use(34), (std::vector{37, 38, 39}));
  EXPECT_EQ(recordOf(she).skillBuffId, 34);
  recordOf(she).skillBuffOverTime = 0;
  she.onFrame();
  she.xglogic();
  EXPECT_EQ(effectsOn(she), std::vector{37});
}

}  // namespace game
