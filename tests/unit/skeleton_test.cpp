#include <gtest/gtest.h>

#include <filesystem>

#include "anim/skeleton/spaint_node.h"
#include "engine/draw/batch.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"

namespace game {

// A figure of three parts that the test packs itself.
struct SkeletonTest : testing::Test {
  static constexpr const char* model = R"({"figure": 1,
   "bones": [["root"]],
   "slots": [["Body", "root", "body"], ["Hat", "root", "hat"], ["Expression", "root", ""], ["Dish", "root", ""]],
   "skins": {"default": {"Expression": {"A_Expression00": ["part"], "A_Expression01": ["part"]}, "Dish": {"Menu00": ["part"]}},
             "Skin_01": {"Body": {"body": ["part", 10]}, "Hat": {"hat": ["part", 20]}},
             "Hat_07": {"Hat": {"hat": ["part", 30]}}, "Hat_08": {"Hat": {"hat": ["part", 40]}}},
   "actions": [{"name": "stand", "time": 1}, {"name": "walk", "time": 1}]})";
  std::string before = Files::packaged;

  void SetUp() override {
    Files::packaged = std::filesystem::temp_directory_path() / ("figures" + std::to_string(getpid()) + "/");
    Files::write(Files::packaged + "Expro/Vezerid.atlas", "page 8 8\npart 0 0 8 8\n");
    Files::write(Files::packaged + "Expro/Vezerid.png", Texture(8, 8).png());
    for (const char* name : {"model_A", "model_B"}) Files::write(Files::packaged + "Expro/" + name + ".json", model);
  }
  void TearDown() override {
    for (Node* node : sceneRoot()->children()) destroyNow(node);
    SActionGroup::delAGFromBuffer("Vezerid");
    SPaintNode::zhengag = SPaintNode::beiag = nullptr;
    Files::remove(Files::packaged);
    Files::packaged = before;
  }
  static SPaintNode* girl() {
    auto* made = addChild(nullptr, "girl")->add<SPaintNode>();
    made->create1(addChild(nullptr, "holder"));
    made->setSkin(1, 0);
    return made;
  }
  // Where the front view's parts stand, as they would be drawn.
  static std::vector<float> shown(SPaintNode* girl) {
    girl->zhengmian->dress();
    std::vector<FigureQuad> quads;
    girl->zhengmian->skeleton()->draw(quads);
    std::vector<float> places;
    for (const FigureQuad& quad : quads) places.push_back((quad.corners[0].x + quad.corners[2].x) / 2);
    return places;
  }
};

TEST_F(SkeletonTest, PartsGoOverTheBodyAndItemsStay) {
  SPaintNode* one = girl();
  one->addSkin(3, 7);
  EXPECT_EQ(shown(one), (std::vector<float>{10, 30}));
  one->addSkin(3, 8);  // only the hat that came with the body makes room
  EXPECT_EQ(shown(one), (std::vector<float>{10, 30}));
  one->addSkin(3, -1);
  one->setEmo(1);
  one->setcai(0);
  one->setSkin(1, 0);
  EXPECT_EQ(shown(one), (std::vector<float>{10, 20, 0, 0}));
  one->setcai(5);
  one->setEmo(-1);
  EXPECT_EQ(shown(one), (std::vector<float>{10, 20}));
  one->setSkin("Skin_99", 0);
  EXPECT_EQ(shown(one), std::vector<float>{});
}

TEST_F(SkeletonTest, TheSeenSideTellsOfItsEnd) {
  SPaintNode* one = girl();
  one->playAction(0, false, 1);
  EXPECT_TRUE(one->beimian->visible() && !one->zhengmian->visible());
  one->logic(1.5f);
  EXPECT_TRUE(one->isCurrEnd);
  one->playAction(0, false, 0);  // the front has yet to play it
  one->logic(0.5f);
  EXPECT_FALSE(one->isCurrEnd);
  one->logic(0.6f);
  EXPECT_TRUE(one->isCurrEnd);
}

TEST_F(SkeletonTest, CopiesFollowWithoutATimeOfTheirOwn) {
  SPaintNode* one = girl();
  one->addSkin(3, 7);
  std::vector<SPaintNode*> copies = {girl(), girl(), girl()};
  copies[0]->setGuanData(one, 3, {5, 5});
  copies[1]->setLinkData(one);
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
  EXPECT_EQ(plays, 2);
  EXPECT_EQ(shown(copies[1]), shown(one));
  EXPECT_EQ(shown(copies[2]), (std::vector<float>{10, 30}));  // half copies have a face of their own
  destroyNow(one->node.get());
  copies[1]->logic(0.1f);  // goes on alone with what it had
  EXPECT_EQ(shown(copies[1]).size(), 3u);
}

}  // namespace game
