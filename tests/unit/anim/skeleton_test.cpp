/*
 * Tests the figures drawn from skeletons, SPaintNode, APaintNodeSkel and APaintNodeSkelT, and the
 * SkelEff effect. Their data come from action groups that are buffered by the name of a picture.
 * The fixture supplies one small model in which most skin parts have an x of their own, so a test
 * dresses a figure, advances it with logic and reads from a list of x values which parts the front
 * view, zhengmian, draws. The back view is beimian.
 */
#include "anim/skeleton/apaint_node_skel_t.h"
#include "anim/skeleton/spaint_node.h"
#include "restaurant/effects/skel_eff.h"
#include "tests/unit/animation_files.h"

namespace game {

// A figure of three parts whose atlas the test packs itself.
struct SkeletonTest : AnimationFiles {
  // The number after "part" is its x, 0 if absent, by which the tests tell parts apart. setSkin(1,
  // 0) wears Skin_01 with 10 and 20, and addSkin(3, 7) puts on Hat_07 with 30.
  static constexpr const char* model = R"({"figure": 1,
   "bones": [["root"]],
   "slots": [["Body", "root", "body"], ["Hat", "root", "hat"], ["Expression", "root", ""], ["Dish", "root", ""],
             ["R_tool", "root", ""]],
   "skins": {"default": {"Expression": {"A_Expression00": ["part"], "A_Expression01": ["part"]}, "Dish": {"Menu00": ["part"]},
                         "R_tool": {"A_Arms_pan": ["part", 50], "A_Arms_pancake": ["part", 60]}},
             "Clo_02": {"Body": {"body": ["part", 70]}, "Hat": {"hat": ["part", 80]}},
             "Skin_01": {"Body": {"body": ["part", 10]}, "Hat": {"hat": ["part", 20]}},
             "Hat_07": {"Hat": {"hat": ["part", 30]}}, "Hat_08": {"Hat": {"hat": ["part", 40]}}},
   "actions": [{"name": "stand", "time": 1}, {"name": "walk", "time": 1}]})";

  void SetUp() override {
    // The buffered groups and the two static pointers outlive a test, so those loaded earlier are
    // dropped before this test's files are used.
    TearDown();
    files["Expro/Vezerid.atlas"] = files["Expro/Eff.atlas"] = "page 8 8\npart 0 0 8 8\n";
    files["Expro/Vezerid.png"] = files["Expro/Eff.png"] = picture(16, 16);
    for (const std::string name : {"model_A", "model_B", "Vezerid", "Eff"}) files["Expro/" + name + ".json"] = model;
  }
  void TearDown() override {
    for (const char* picture : {"Vezerid", "Eff"}) SActionGroup::delAGFromBuffer(picture);
    SPaintNode::zhengag = SPaintNode::beiag = nullptr;
  }
  static SPaintNode* girl() {
    auto* made = addChild(nullptr, "girl")->add<SPaintNode>();
    made->create1(addChild(nullptr, "holder"));
    made->setSkin(1, 0);
    return made;
  }
  // The x of all parts that the front view would draw.
  static std::vector<float> shown(auto* girl) {
    // The list follows the order of the slots: body, hat, expression, dish, tool. UpdateForce
    // comes first, as the figure may have changed since its last step.
    girl->zhengmian->UpdateForce();
    std::vector<FigureQuad> quads;
    girl->zhengmian->skeleton()->draw(quads);
    std::vector<float> places;
    for (const FigureQuad& quad : quads) places.push_back((quad.corners[0].x + quad.corners[2].x) / 2);
    return places;
  }
};

TEST_F(SkeletonTest, AddedPartsReplaceThoseOfTheBodyAndHeldItemsStay) {
  SPaintNode* one = girl();
  one->addSkin(3, 7);
  EXPECT_EQ(shown(one), (std::vector<float>{10, 30}));
  one->addSkin(3, 8);  // an added hat replaces only the one that belongs to the body, not an earlier added one
  EXPECT_EQ(shown(one), (std::vector<float>{10, 30}));
  one->addSkin(3, -1);
  one->setEmo(1);
  one->setcai(0);
  // A new skin replaces the body and the hat but leaves the expression and the dish, both at x =
  // 0.
  one->setSkin(1, 0);
  EXPECT_EQ(shown(one), (std::vector<float>{10, 20, 0, 0}));
  // The model has no dish 5, which empties the slot, just as -1 takes off the expression.
  one->setcai(5);
  one->setEmo(-1);
  EXPECT_EQ(shown(one), (std::vector<float>{10, 20}));
  one->setSkin("Skin_99", 0);
  EXPECT_EQ(shown(one), std::vector<float>{});
}

TEST_F(SkeletonTest, TheVisibleSideDecidesWhetherAnActionHasEnded) {
  SPaintNode* one = girl();
  one->playAction(0, false, 1);
  EXPECT_TRUE(one->beimian->visible());
  EXPECT_FALSE(one->zhengmian->visible());
  one->logic(1.5f);
  EXPECT_TRUE(one->isCurrEnd);
  // The end that the back view has reached must not count any more. The front view starts its own
  // second here: 0.5 s is too little, 1.1 s is enough.
  one->playAction(0, false, 0);  // the front view hasn't played this action yet
  one->logic(0.5f);
  EXPECT_FALSE(one->isCurrEnd);
  one->logic(0.6f);
  EXPECT_TRUE(one->isCurrEnd);
}

TEST_F(SkeletonTest, CopiesFollowTheOriginalsAnimationWithoutAdvancingIt) {
  SPaintNode* one = girl();
  one->addSkin(3, 7);
  std::vector<SPaintNode*> copies = {girl(), girl(), girl()};
  copies[0]->setGuanData(one, 3, {5, 5});
  copies[1]->setLinkData(one);
  // Called on the original with the copy as its argument, the other way round than the two calls
  // above.
  one->setHalfData(copies[2]);
  EXPECT_EQ(copies[0]->node->position(), Vec3(3, 5));
  int plays = 0;
  one->zhengmian->state()->complete.add([&](std::string) { ++plays; });
  one->setEmo(1);
  one->playAction(1, true, 0);
  for (int i = 0; i < 25; ++i) {
    one->logic(0.1f);
    for (SPaintNode* copy : copies) copy->logic(0.1f);
  }
  // 25 steps of 0.1 s make 2.5 s of an action that lasts 1 s. If the three copies advanced it too,
  // it would be 10 s.
  EXPECT_EQ(plays, 2);
  EXPECT_EQ(shown(copies[1]), shown(one));
  EXPECT_EQ(shown(copies[2]), (std::vector<float>{10, 30}));  // a copy by setHalfData has a face of its own
  destroyNow(one->node.get());
  copies[1]->logic(0.1f);  // without the original, the copy goes on with the parts that it had
  EXPECT_EQ(shown(copies[1]).size(), 3u);
}

TEST_F(SkeletonTest, AFighterShowsHerWeaponsAndClearingHerKeepsTheSharedPicture) {
  auto* fighter = fromPrefab<APaintNodeSkel>("vapaintnodeskel");
  fighter->playAction(0, true);  // without a figure this does nothing
  fighter->createft(sceneRoot(), "Vezerid", "Vezerid");
  const Ref<SActionGroup> other = SActionGroup::getAGFromBuffer("Vezerid", "model_A");
  EXPECT_EQ(other->loaderbean, fighter->sag->loaderbean);
  // The whole name must match: A_Arms_pan at 50, not A_Arms_pancake at 60.
  fighter->zhengmian->youdao = fighter->sag->getdaobyname("pan");
  fighter->zhengmian->gong = fighter->sag->getdaobyname("cake");  // the model has no slot for it
  fighter->setmodscheme(0, 1);
  fighter->addSkin00("Clo_02", 2);  // only the body of this skin, without its hat
  EXPECT_EQ(shown(fighter), (std::vector<float>{70, 20, 50}));

  fighter->setmodscheme(0, 99);
  fighter->playAction2("somersault", false);
  // One message for the unknown scheme and one for the unknown action, and neither changes the
  // figure. The call before createft logged nothing.
  EXPECT_EQ(logged.size(), 2u);
  fighter->clear();
  EXPECT_EQ(shown(fighter), (std::vector<float>{70, 20, 50}));
  EXPECT_TRUE(other->loaderbean->img);
  EXPECT_NE(SActionGroup::getAGFromBuffer("Vezerid", "Vezerid"), fighter->sag);
}

TEST_F(SkeletonTest, ACatsOutlineFollowsHerAnimation) {
  APaintNodeSkelT* cats[2];
  for (auto*& cat : cats) {
    cat = addChild(nullptr, "cat")->add<APaintNodeSkelT>();
    cat->create1(sceneRoot(), "Vezerid", "model_A", "model_B");
  }
  cats[0]->setSkin("Skin_01");
  cats[1]->setGuanData(cats[0], 2, {});
  cats[0]->playAction(1, false, 1);
  // Twice 0.6 s would pass the action's end at 1 s, once doesn't.
  for (auto* cat : cats) cat->logic(0.6f);
  EXPECT_TRUE(cats[1]->beimian->visible());
  EXPECT_FALSE(cats[0]->isCurrEnd);  // both cats share one animation, whose time advances only once
  EXPECT_EQ(shown(cats[1]), shown(cats[0]));
}

TEST_F(SkeletonTest, AnEffectEndsAfterOnePlayOrAtOnceIfItsAnimationIsMissing) {
  const struct {
    int k, sk, ok, frames;
    Vec3 place;
    float green;
  } cases[] = {{0, 1, 1, 30, {}, 0}, {0, 6, 0, 1, {0, 150}, 1}, {1, 14, 1, 1, {}, 1}};
  Clock::runWithFrames(1'000'000);
  Loop::frame();
  for (const auto& one : cases) {
    SCOPED_TRACE(one.sk);
    auto* effect = fromPrefab<SkelEff>("vskeleff");
    effect->create(0, nullptr, sceneRoot());
    effect->iinit(one.k, one.sk, one.ok, nullptr);
    EXPECT_EQ(effect->xgpaintnode->node->position(), one.place);
    EXPECT_EQ(effect->xgpaintnode->zhengmian->colour().g, one.green);
    int frames = 0;
    // The action of 1 s takes about 30 calls. The limit of 99 turns an effect that never ends into
    // a failure instead of a hang.
    for (; !effect->over && frames < 99; ++frames) effect->logic();
    EXPECT_NEAR(frames, one.frames, 1);
  }
}

}  // namespace game
