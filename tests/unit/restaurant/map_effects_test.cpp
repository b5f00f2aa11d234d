// Effects on the map: things that fly, drop and burst, cats, and a girl's skill.
#include "api/feedback.h"
#include "api/outcomes.h"
#include "defs/booking_time.h"
#include "defs/numbers/skills.h"
#include "defs/rows/furniture.h"
#include "defs/rows/stories.h"
#include "defs/server_time.h"
#include "model/girls/staff_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/mao.h"
#include "restaurant/effects/diao_wu.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/bursts.h"
#include "tests/unit/replaced_functions.h"
#include "tests/unit/with_restaurant.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/dialogs/notify_message.h"

namespace game {

// Every test starts on the ground floor with one stove and one waiter, reached as
// map->getChuFang() and girl(0).
struct MapEffectsTest : RestaurantTest {
  using F = FightXiaoGuo;

  void SetUp() override {
    RestaurantTest::SetUp();
    put(F_KitchenDef::type, 0, 22, 30, 2);
    hire(UserStaff::TYPE_WAITER);
    build();
    map->settwoceng(false, false);
    pass(1);
  }
  // The condition is checked before each step, so a state already reached gives 0. The step that
  // brings the change is counted. A result of 1000 means that the limit was hit and the change
  // never came.
  static int stepsUntil(const std::function<bool()>& done, const std::function<void()>& step) {
    int steps = 0;
    for (; !done() && steps < 1000; ++steps) step();
    return steps;
  }
  // Relies on addmao() appending the new cat at the end of maolist.
  Mao& newCat(int x, int y) {
    map->addmao(x, y, girl(0).ppbean, -1);
    return *map->maolist[map->maolist.size() - 1];
  }
};

TEST_F(MapEffectsTest, EarnedCoinsCountWhenTheyLandAtOnceFromUpstairsAndNeverOnAVisit) {
  const auto fly = [&] { map->addXG(F::reward, F::coins, 0, &girl(0), nullptr, 1, 30); };
  const UserBean& player = *UserBean::own();
  const ServerTime::ProcessingReply isBooked(1);
  fly();
  EXPECT_EQ(MapLayer::tempcoin, 30);
  const int frames = stepsUntil([&] { return player.getCoins() != 0; }, [] { pass(1); });
  // The four parts add up to 5 + 37.2 + 11 + 55.8 = 109 frames, so 106 to 112 are accepted. The
  // coins are credited only at the end of this time; until then tempcoin holds them.
  EXPECT_NEAR(frames, 5 + 1.2 * 31 + 11 + 1.8 * 31, 3) << "the coins wait, hop, lie still and fly";
  EXPECT_EQ(MapLayer::tempcoin, 0);
  pass(20);
  EXPECT_TRUE(map->fxglist.empty());

  // The flag is off only while the effect is requested, which stands for a visit to another
  // restaurant. The three requests from here on may add just 30 together: the 30 that landed
  // before plus 30 make the 60 expected below.
  map->zijiflag = false;
  fly();
  map->zijiflag = true;
  map->settwoceng(true, false);
  fly();
  map->addXG(F::reward, F::coins, 1, &girl(0), nullptr, 1, 30);
  // Checked before another frame passes, so even an effect that ended quickly would be noticed
  // here.
  EXPECT_TRUE(map->fxglist.empty());
  pass(1);
  EXPECT_EQ(player.getCoins(), 60);
}

TEST_F(MapEffectsTest, EachEffectLastsItsTime) {
  // The 1000 for sub-kind 21 is the limit of stepsUntil: this effect doesn't end by itself. The
  // dish needs 28 steps in one case and half of them, 14, with turn set to 1.
  const struct {
    int kind, subKind, turn, steps;
  } cases[] = {{F::skeleton, 31, 0, 47},   {F::skeleton, 25, 0, 32},  {F::skeleton, 21, 0, 1000},
               {F::flyingDish, 0, 0, 28},  {F::flyingDish, 0, 1, 14}, {F::afterimage, 0, 0, 16},
               {F::risingAmount, 4, 0, 31}};
  for (const auto& c : cases) {
    F* effect = newPrefab<F>("vxiaoguo");
    effect->create(0, map.get(), map->xg1panel.get());
    effect->iinit(c.kind, c.subKind, 0, &girl(0), map->getChuFang(), false, c.turn, 0);
    // The effect is stepped by calling its logic() directly, so its own steps are counted. The
    // dish must match exactly, the others may differ by one step.
    EXPECT_NEAR(stepsUntil([&] { return effect->over; }, [&] { effect->logic(); }), c.steps,
                c.kind == F::flyingDish ? 0 : 1)
        << c.kind << " " << c.subKind;
  }
}

TEST_F(MapEffectsTest, AGiftIsCollectedAfterTenSecondsAndAtOnceFromUpstairs) {
  // Takes the first kind of guest that can drop something. The search has no upper bound, so the
  // table must contain one.
  int giver = 0;
  while (!Staff_CustomerDef::datas[giver]->dropItem) ++giver;
  const auto leaveGift = [&] { map->addDW(DiaoWu::gift, 9, giver, &girl(0)); };
  leaveGift();
  DiaoWu& drop = *map->dlwlist.first();
  drop.piao(DiaoWu::floating);
  // Counts the steps until the drop leaves the given stage, and gives 0 if it isn't in that stage.
  // The two checks below therefore also prove the order: popping out comes first, then lying.
  const auto stepsAs = [&](int stage) { return stepsUntil([&] { return drop.sta != stage; }, [&] { drop.logic(); }); };
  EXPECT_NEAR(stepsAs(DiaoWu::poppingOut), 0.8 * 31, 2);
  // The step that ends the stage is counted too: the gift lies through 300 steps and leaves on the
  // next one.
  EXPECT_EQ(stepsAs(DiaoWu::lying), 301);
  pass(25);
  EXPECT_TRUE(map->dlwlist.empty());
  EXPECT_EQ(NotifyMessage::datas.size(), 1) << "the player is told of the gift";
  leaveGift();
  map->settwoceng(true, false);
  leaveGift();
  EXPECT_TRUE(map->dlwlist.empty());
  // One message is left from the first gift. The second gift was still on the map when the floor
  // changed and the third was left afterwards; both are announced without waiting, which makes 3.
  EXPECT_EQ(NotifyMessage::datas.size(), 3) << "while the upper floor is shown, gifts are announced at once";
  map->settwoceng(false, false);
  // The messages are static and would otherwise still be there for the next test.
  NotifyMessage::clearNotifyMessage();
}

TEST_F(MapEffectsTest, HelpAtAStoveShowsItsBubbleUnlessRefused) {
  ReplacedFunctions functions;
  functions.replace(Avatars::getAvatar, [](auto...) { return Ref<Avatar>(); });
  JiaJu& stove = *map->getChuFang();
  stove.setshejiaopao(true, Bubble::opening, BubbleIcon::stoveWantsHelp, nullptr, false);
  // The reply handler is called directly with an outcome, so no request is needed. A failure must
  // leave the bubble as it was, so that the player can ask again.
  Bursts::afterHelpWithHeat (&stove)(Callback::FAILED);
  EXPECT_TRUE(Bubble::isShown(stove.shejiaopaopaintnode));
  Bursts::afterHelpWithHeat (&stove)(Callback::SUCCESS);
  EXPECT_FALSE(Bubble::isShown(stove.shejiaopaopaintnode));
  // Success hides the request at once, and the same bubble comes back within these frames with
  // another icon.
  pass(40);
  EXPECT_TRUE(Bubble::isShown(stove.shejiaopaopaintnode));
  EXPECT_EQ(stove.shejiaopaopaintnodeqian->frameid, BubbleIcon::heatSet);
  EXPECT_FALSE(Bubble::isShown(stove.paobaopaintnode));
}

TEST_F(MapEffectsTest, ACatStaysInItsRoomRunsThroughTheDoorAndDisappears) {
  const Ptr<Mao> cat = &newCat(21, 28);
  const auto tick = [&] { cat->logic(), cat->move(); };
  pass(1);
  std::set<int> actions;
  // Actions are chosen at random, so the run must be long enough for each to turn up. The room is
  // checked on every tick, because one step outside would be missed by a check at the end.
  for (int i = 0; i < 60'000; ++i) {
    tick();
    actions.insert(cat->nowAction);
    ASSERT_EQ(cat->getneiwai(), inRestaurant);
  }
  EXPECT_EQ(actions, (std::set{0, 1, 3, 4, 5, 6, 7})) << "a cat sits, walks and does five tricks";

  cat->setSelect(true);
  // Selecting a selected cat again must not add its lights twice: 4 stay 4.
  cat->setSelect(true);
  EXPECT_EQ(cat->sguanglist.size(), 4);
  cat->setSelect(false);
  cat->runto(28, 30);
  stepsUntil([&] { return !cat->runflag; }, tick);
  EXPECT_TRUE(cat->isAt({28, 30}));

  cat->shanto(0, 0, false);
  pass(30);
  EXPECT_TRUE(map->maolist.empty());
}

TEST_F(MapEffectsTest, ABellIsRungAsOftenAsTheSkillsCardSays) {
  int tries = 0, rung = 0, rungByHand = 0;
  ReplacedFunctions functions;
  functions.replace(NetSender::sendUseNewSkill,
                    [&](int64_t, int, bool byHand, const NetSender::SkillRewards&) { ++rung, rungByHand += byHand; });
  const auto skill = make<PomStaffSkill>();
  skill->templateId = WorkSkill::ringsTheBell;
  skill->skillLevel = 1;
  girl(0).ppbean->getUserStaff()->passiveSkill = skill;
  // The delay is set past its pause before each call, so every call is a real try. With 5000 tries
  // the standard deviation of the share is at most 0.007, which keeps random failures within 0.02
  // rare.
  for (; tries < 5000; ++tries) {
    girl(0).yaolingactiondelay = 901;
    girl(0).yaolingtest(false);
  }
  EXPECT_NEAR(double(rung) / tries, girl(0).getnewskillcanusenumF(WorkSkill::ringsTheBell, 0), 0.02);
  EXPECT_EQ(rungByHand, 0);
}

TEST_F(MapEffectsTest, ASkillNeedsTheRightJobAndItsPause) {
  constexpr int forCooks = 17, forAnybody = 18;
  std::vector<std::string> toasts;
  ReplacedFunctions functions;
  functions.replace(static_cast<void (*)(const std::string&)>(UIHelp::showToast),
                    [&](auto& text) { toasts.push_back(text); });
  const auto skill = make<PomStaffSkill>();
  girl(0).ppbean->getUserStaff()->activeSkill = skill;
  girl(0).ppbean->getUserStaff()->wakeup = true;
  // The pause is still running for both skills. The cooks' skill is nevertheless refused because
  // of the job, so the job is checked before the pause.
  skill->nextCDOverTime = ServerTime::now() + 1;
  for (const int id : {forCooks, forAnybody}) {
    skill->templateId = id;
    map->zhudongjineng(girl(0).ppbean);
  }
  EXPECT_EQ(toasts, (std::vector<std::string>{"技能职位不符", "技能冷却中"}));
}

}  // namespace game
