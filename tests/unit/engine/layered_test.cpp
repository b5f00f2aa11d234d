/*
 * Checks layered figures at two levels. The Puppet tests read small models and motions from JSON
 * text, set or play their parameters and look at the resulting boxes and visibility, without a
 * scene. The LargeFigure tests log a player in, put a girl's figure on a canvas node and follow it
 * through costumes, motions and leaving the stage. They share the fixture's canvas and the
 * system_memory setting, which TearDown puts back.
 */
#include <filesystem>

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "staff/figure/layer_node.h"
#include "staff/figure/layer_node_new.h"
#include "tests/unit/own_player.h"

namespace game {

// A hand on an arm. Parameter A turns the arm by 90 degrees. Parameter B moves the second point of the hand and fades
// the hand out.
static const std::string kArm = R"({"canvas": [200, 100], "params": {"A": [0, 1, 0], "B": [0, 2, 0]},
  "joints": [{"id": "arm", "at": [100, 50], "moves": {"A": [[0, 0, 0, 0, 1, 1], [1, 90, 0, 0, 1, 1]]}},
             {"id": "wrist", "parent": "arm", "at": [30, 0]}],
  "parts": [{"id": "hand", "joint": "wrist", "mesh": [0, 0, 0, 0, 10, 0, 1, 1], "quads": [0, 1, 1, 0],
             "bends": {"B": [[0, 0, 0, 0, 0], [2, 0, 0, 20, 0]]}, "fades": {"B": [[1, 1], [2, 0]]}}]})";

TEST(Puppet, AppliesBendsBeforeJoints) {
  const auto puppet = make<Puppet>(LayeredData::read(kArm));
  // The middle of the canvas is the origin, and 100 canvas pixels make one unit here. At rest the
  // hand ends at x = 100 + 30 + 10 = 140, which gives (140 - 100) / 100 = 0.4.
  EXPECT_NEAR(puppet->boxOf("hand")->right(), 0.4, 1e-5);
  puppet->setParam("A", 7);
  // B = 1 lies halfway between the keys 0 and 2, so the hand's second point moves by 10 and is 20
  // away from the wrist. The hand then covers 30 to 50 pixels along the arm, which the turn makes
  // y = -0.3 down to -0.5. With the bend added after the turn, the point would move sideways and
  // the lower edge would stay at -0.4.
  puppet->setParam("B", 1);
  puppet->update();
  EXPECT_NEAR(puppet->boxOf("hand")->y, -0.5, 1e-5)
      << "the arm turns down, no further than the parameter's range allows";
  EXPECT_NEAR(puppet->boxOf("hand")->top(), -0.3, 1e-5);
  EXPECT_TRUE(puppet->shows("hand"));
  // The value 2 weighted by 0.5 adds 1, so B reaches 2, the key where the hand's fade is 0.
  puppet->addToParam("B", 2, 0.5f);
  puppet->update();
  EXPECT_FALSE(puppet->shows("hand"));
}

TEST(Puppet, RefusesInvalidModels) {
  // Each pair swaps one piece of kArm for a broken one, such as a corner index beyond the two mesh
  // points, a joint that is its own parent, or fade keys in falling order. The first text has to
  // stand in kArm exactly, because replace throws by itself when find returns npos.
  const std::pair<const char*, const char*> damages[] = {{"[0, 1, 1, 0]", "[0, 1, 2, 0]"},
                                                         {"[0, 1, 1, 0]", "[0, 1, 1]"},
                                                         {"[2, 0, 0, 20, 0]", "[2, 0, 0]"},
                                                         {"\"parent\": \"arm\"", "\"parent\": \"wrist\""},
                                                         {"\"fades\": {\"B\"", "\"fades\": {\"C\""},
                                                         {"[[1, 1], [2, 0]]", "[]"},
                                                         {"[[1, 1], [2, 0]]", "[[2, 1], [1, 0]]"},
                                                         {"\"quads\"", "\"sheet\": 10, \"quads\""},
                                                         {"[0, 2, 0]", "[2, 0, 0]"},
                                                         {"[200, 100]", "[0, 0]"},
                                                         {"[30, 0]", "[1e30, 0]"}};
  for (const auto& [good, bad] : damages) {
    std::string text = kArm;
    EXPECT_ANY_THROW(LayeredData::read(text.replace(text.find(good), strlen(good), bad))) << bad;
  }
}

TEST(Puppet, ResetsTheParametersOfAnInterruptedMotion) {
  const auto puppet = make<Puppet>(LayeredData::read(kArm));
  const auto raise = LayeredMotion::read(R"({"time": 5, "curves": {"A": [[0, 1]]}})");
  const auto bend = LayeredMotion::read(R"({"time": 2, "curves": {"B": [[0, 1]]}})");
  // Half a second of fading lets the interrupted motion be caught halfway out.
  raise->fadeOut = bend->fadeOut = 0.5f;
  MotionQueue queue;
  queue.start(raise, MotionQueue::normal);
  queue.advance(*puppet, 1);
  // A second motion of the same priority can't get in while one plays; a forced one can.
  EXPECT_FALSE(queue.reserve(MotionQueue::normal));
  ASSERT_TRUE(queue.reserve(MotionQueue::force));
  queue.start(bend, MotionQueue::force);
  queue.advance(*puppet, 0.25f);
  // After 0.25 of the 0.5 seconds of fading, the raised arm counts for half: 1 * 0.5.
  EXPECT_FLOAT_EQ(puppet->param("A"), 0.5f);
  queue.advance(*puppet, 1);
  // At 1.25 seconds the first motion has faded out and A is back at its default. The second one, 2
  // seconds long, starts to fade only at 1.5, so B still has its full value.
  EXPECT_EQ(puppet->param("A"), 0);
  EXPECT_EQ(puppet->param("B"), 1);
  queue.advance(*puppet, 1);
  EXPECT_EQ(puppet->param("B"), 0);
  EXPECT_TRUE(queue.finished());
  // With nothing left playing, even the idle priority gets its turn.
  EXPECT_TRUE(queue.reserve(MotionQueue::idle));
}

struct LargeFigure : Sample::WithOwnPlayer {
  using Names = std::vector<std::string>;

  void SetUp() override {
    WithOwnPlayer::SetUp();
    data->addUserStaff(Sample::girl(Sample::taro, 1));
    girl = logIn()->girls.getStaff(Sample::taro);
    canvas = addChild(nullptr, "canvas")->add<LayerNodeNew>();
  }
  // The canvas goes before the player's data that its figures were made from. The memory setting
  // is put back so that a low value from one test doesn't reach the next.
  void TearDown() override {
    destroyNow(canvas->node.get());
    overrideSetting("system_memory", "8192");
    WithOwnPlayer::TearDown();
  }
  LayerModelProxy* enter() { return canvas->addren(LayerNodeNew::modelPath(girl), girl); }
  // File names without folder and extension, in slot order. A slot without a file gives an empty
  // name.
  static Names sheets(LayerModelProxy* figure) {
    Names names;
    for (int slot = 0; slot < LayerModel::slotCount; ++slot)
      names.push_back(std::filesystem::path(figure->model->getTexFileName(slot)).stem());
    return names;
  }

  Ref<StaffBean> girl;
  LayerNodeNew* canvas = nullptr;
};

TEST_F(LargeFigure, CostumesReplaceTheGirlsOwnClothes) {
  girl->clothes = Sample::costume(Statics::TYPE_DRESS, 1);
  girl->headwear = Sample::costume(Statics::TYPE_HEADWEAR, 0);
  LayerModelProxy* figure = enter();
  // While a costume is set, the girl's own clothes aren't loaded on entering, so those slots stay
  // empty until resetclothbyppbean fills them.
  EXPECT_EQ(sheets(figure), (Names{"girl1_face", "", "girl1_head_01", "", ""}));
  figure->resetclothbyppbean(girl);
  // The sheet numbers are one higher than the costume numbers: dress 1 gives c_dress2, headwear 0
  // gives c_head1. Headwear also swaps the head for girl1_head_02.
  EXPECT_EQ(sheets(figure), (Names{"girl1_face", "c_dress2_01", "girl1_head_02", "c_dress2_02", "c_head1"}));

  const Ref<Texture> dress = figure->model->getTex1(LayerModel::body);
  // Hiding the headwear brings back the plain head and her own hat but leaves the dress on.
  girl->bean->showHeadWear = false;
  figure->resetclothbyppbean(girl);
  EXPECT_EQ(sheets(figure), (Names{"girl1_face", "c_dress2_01", "girl1_head_01", "c_dress2_02", "girl1_hat"}));
  EXPECT_EQ(figure->model->getTex1(LayerModel::body), dress) << "the dress isn't loaded a second time";
}

TEST_F(LargeFigure, AMissingCostumeLeavesTheGirlInHerOwnClothes) {
  girl->clothes = Sample::costume(Statics::TYPE_DRESS, 999);
  LayerModelProxy* figure = enter();
  figure->resetclothbyppbean(girl);
  EXPECT_EQ(sheets(figure)[LayerModel::limbs], "girl1_limbs");
  // A sheet that can't be found leaves the present one in its slot.
  figure->changecloth(LayerModel::body, "layer2d/clothes/lost_01.png");
  EXPECT_EQ(sheets(figure)[LayerModel::body], "girl1_body");
}

TEST_F(LargeFigure, EveryMotionMovesExistingPartsShowsTwoHandsAndEnds) {
  const Ref<LayerModel> model = enter()->GetModel();
  const Puppet& puppet = *model->getPuppet();
  Loop::frame();
  for (int no = 0; no < int(model->modelSetting->motions[LayerModel::kMotions].size()); ++no) {
    model->StartMotion(LayerModel::kMotions, no, MotionQueue::force);
    // A curve whose target the model doesn't know would move nothing, so each name has to be
    // found.
    for (const LayeredCurve& curve : model->motions.at("tap_body_" + std::to_string(no))->curves)
      EXPECT_GE(puppet.data().findParam(curve.target), 0) << curve.target;
    // The flag belongs to the class, not to one model, so it has to be cleared before each motion
    // or the loop would end at once.
    LayerModel::actionendflag = false;
    for (int frame = 0; !LayerModel::actionendflag; ++frame) {
      // Ends the test if a motion doesn't finish, where the loop would otherwise run on.
      ASSERT_LT(frame, 300) << no;
      model->update();
      const auto shown = [&](std::initializer_list<const char*> parts) {
        return std::ranges::count_if(parts, [&](const char* part) { return puppet.shows(part); });
      };
      ASSERT_EQ(shown({"loose_L", "open_L", "fist_L", "point_L", "peace_L"}), 1) << no;
      ASSERT_EQ(shown({"loose_R", "open_R", "fist_R", "point_R", "peace_R"}), 1) << no;
      // An open and a closed eye may both show, so this asks for at least one, while the hands
      // above have to be exactly one a side.
      ASSERT_GE(shown({"iris_R", "eye_shut_R", "eye_laughing_R"}), 1) << no;
    }
  }
}

TEST_F(LargeFigure, AGirlWhoLeavesTheStageIsReusedUnlessMemoryIsLow) {
  const auto onStage = [&](float x) { return canvas->addren(LayerNodeNew::modelPath(girl), 1, {x, 0}, false); };
  // 2001 is just above the limit for low memory, and 2000 below is just on it.
  overrideSetting("system_memory", "2001");
  const Ptr<LayerModelProxy> first = onStage(0);
  EXPECT_EQ(first->node->scale().x, 56);
  canvas->delren(first->node.get(), false);
  EXPECT_FALSE(first->shown());
  // The hidden figure is found again by its model path: the same object returns, moved to the new
  // place.
  EXPECT_EQ(onStage(320), first.get());
  EXPECT_TRUE(first->shown());
  EXPECT_EQ(first->node->position().x, 320);

  overrideSetting("system_memory", "2000");
  canvas->delren(first->node.get(), true);
  // The figure is gone only after a frame has run. The Ptr doesn't keep it alive and turns empty
  // with it.
  Loop::frame();
  EXPECT_FALSE(first);
  EXPECT_TRUE(canvas->models.empty());
}

TEST_F(LargeFigure, TheWaiterBowsOnceAndThenIdles) {
  auto* waiter = addChild(canvas->node.get(), "waiter")->add<LayerNode>();
  Loop::frame();
  EXPECT_EQ(waiter->actionid, 1);
  for (int frame = 0; frame < 100; ++frame) Loop::frame();
  EXPECT_EQ(waiter->actionid, 0);
  EXPECT_TRUE(waiter->loopflag);
}

}  // namespace game
