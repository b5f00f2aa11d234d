/*
 * Builds a paper doll file in memory, reads it into a group and checks what a doll made from it
 * shows. castFile() writes the bytes, cast() decodes them and doll() joins the group, a player and
 * a node in the scene. The tests then change the scheme, step the player or damage the bytes, and
 * look at the pictures or the player's state. A group has to be decoded before a player can be set
 * up with it.
 */
#include "anim/atlas/texture_packer.h"
#include "anim/dolls/a_paint_node.h"
#include "resources/ct_global.h"
#include "tests/unit/animation_files.h"

namespace game {

// Writes a file of paper dolls: 47 slots with two variants each. It has one frame, with slot 0, slot 1 nearly opaque
// and slot 46 invisible. The first scheme has the first variant everywhere, the second only the second variant of slot
// 0. The first action has one frame, the second three frames with 2, 1 and 1 steps, the third none.
static std::string castFile(int variantOfSlot0 = 1) {
  JavaReader out;
  out.initBinaryWrite();
  const auto ints = [&](std::initializer_list<int> values) {
    for (int value : values) out.writeInt(value);
  };
  const auto floats = [&](std::initializer_list<float> values) {
    for (float value : values) out.writeFloat(value);
  };
  const auto action = [&](std::initializer_list<int> times) {
    out.writeUTF("action"), out.writeShort(int16_t(times.size()));
    for (int time : times) out.writeShort(0), out.writeShort(int16_t(time));
  };
  constexpr int slots = 47;
  out.writeUTF("cast");
  ints({2});
  out.writeUTF("unknown kind");
  ints({9});
  out.writeUTF("binary");
  ints({5, 4, 0});
  ints({1}), out.writeUTF("another name");
  ints({slots});
  for (int slot = 0; slot < slots; ++slot) {
    // The last number is the count of variants that follow. The first variant is the region (10,
    // 20) of 30 x 40 pixels with its pivot at (5, 6), the second the region (50, 0) of 8 x 8.
    // Their widths, 30 and 8, tell the variants apart in the tests.
    ints({0, 0, 0, 0, 0, 0, 0, 0, 2});
    ints({10, 20, 30, 40, 5, 6, 0, 0});
    ints({50, 0, 8, 8, 0, 0, 0, 0});
  }
  ints({1});
  out.writeUTF("frame");
  floats({0, 1, 1, 1});
  ints({3});
  for (const auto& [slot, alpha] : {std::pair{0, 1.0f}, {1, 0.99f}, {46, 0.0f}}) {
    ints({slot});
    floats({7, 9});
    ints({0});
    floats({30, alpha, 2, 3});
  }
  ints({1, 0, 1, 2, 3, 4});
  ints({3});
  action({1});
  action({2, 1, 1});
  action({});
  ints({2});
  for (const bool body : {true, false}) {
    out.writeUTF("scheme");
    // The second scheme names its variant for all slots but marks only slot 0 as visible.
    for (int slot = 0; slot < slots; ++slot) ints({body ? 0 : variantOfSlot0}), out.writeBoolean(body || slot == 0);
  }
  ints({1});
  out.writeUTF("group");
  ints({2, 0, 1});
  return std::string(out.sink().all());
}

struct DollsTest : AnimationFiles {
  static Ref<AActionGroup> cast(const std::string& bytes = castFile()) {
    files["models0_0.png"] = picture(100, 200);
    const auto read = make<AActionGroup>();
    // A group that fails to decode is dropped, so callers get either a complete group or null.
    return AnimationSources::decode("cast", bytes, [&](JavaReader& din) { read->read1(din); }) ? read : nullptr;
  }
  static APaintNode* doll(const Ref<AActionGroup>& group = cast()) {
    const auto player = make<APlayer>();
    player->init(group, 0, 0, 20);
    auto* made = fromPrefab<APaintNode>("vapaintnode");
    made->create1(sceneRoot(), player, 0);
    return made;
  }
  // Draws the first frame again before it looks, so a change of scheme made just before is seen.
  // Pictures that are fully transparent are left out.
  static std::vector<int> widthsShown(APaintNode* one) {
    one->setFrameSpr(0, 0);
    std::vector<int> widths;
    for (const auto& picture : one->texlist)
      if (picture->finalAlpha() > 0) widths.push_back(picture->width());
    return widths;
  }
};

TEST_F(DollsTest, TheSchemeSelectsTheVariantThatAFrameShows) {
  APaintNode* one = doll();
  EXPECT_EQ(widthsShown(one), std::vector{30});
  const Picture& part = *one->texlist[0];
  // In the 100 x 200 image, v is counted from the bottom: 1 - (20 + 40) / 200 = 0.7.
  EXPECT_EQ(part.uv(), (Rect{0.1f, 0.7f, 0.3f, 0.2f}));
  // The centre of the part relative to its pivot, with y upwards: 15 - 5 = 10 and -(20 - 6) = -14.
  // Place and angle in the frame belong to the parent node.
  EXPECT_EQ(part.node->position(), Vec3(10, -14));
  EXPECT_EQ(part.node->parent()->position(), Vec3(7, -9));
  EXPECT_EQ(part.node->parent()->rotation().z, -30);

  one->agdata->currSchemeVisible[46] = 1;
  one->agdata->addmodscheme(0, 1);
  // Adding a scheme changes only the slots it shows: slot 0 becomes 8 wide and slot 1 stays at 30.
  EXPECT_EQ(widthsShown(one), (std::vector{8, 30}));
  // Setting a scheme replaces the whole selection, so slot 1 disappears.
  one->agdata->setmodscheme(0, 1);
  EXPECT_EQ(widthsShown(one), std::vector{8});
}

TEST_F(DollsTest, ADollPackedIntoTheAtlasShowsTheSamePixels) {
  const auto atlas = make<TexturePacker>();
  TexturePacker::ofScene()->clearall();
  // Needed only while the doll is made; the frame is drawn from the atlas although the flag is off
  // again by then.
  CTGlobal::renhetuflag = true;
  APaintNode* one = doll();
  CTGlobal::renhetuflag = false;
  one->setFrameSpr(0, 0);
  // The image lies 2 pixels from the atlas's left and bottom edges: 2 + 10 = 12 and 2 + (200 - 20
  // - 40) = 142.
  EXPECT_EQ(one->texlist[0]->uv(), (Rect{12 / 4096.f, 142 / 2048.f, 30 / 4096.f, 40 / 2048.f}));
}

TEST_F(DollsTest, PlayingAdvancesThroughTheFramesOfAnAction) {
  const struct {
    int action, plays, speed;
    std::string steps;  // after each call: the frame, then "." if one play is over, "#" if the last play is over
  } cases[] = {
      {1, 1, 1, "0 0 1 2 2.# 2.# "},
      {1, 2, 1, "0 0 1 2 0. 0 1 2 2.# "},
      {1, 0, 1, "0 0 1 2 0. 0 1 2 0. "},
      {1, 1, 3, "1 2.# 2.# "},
      {2, 1, 1, "0.# "},
      {3, 1, 1, "0.# "},
  };
  // At speed 3 one call takes three steps, so the first call passes both steps of frame 0 and
  // shows frame 1. After the last play the doll stays on its last frame.
  for (const auto& one : cases) {
    const Ref<APlayer> player = doll()->agdata;
    player->setPlaySpeed(one.speed);
    std::string seen;
    while (seen.size() < one.steps.size()) {
      player->playAction(one.action, one.plays);
      seen += std::to_string(player->currFrameId) + (player->isCurrEnd ? "." : "") + (player->isEnd ? "# " : " ");
    }
    EXPECT_EQ(seen, one.steps);
    // The end of the last play sets the speed back to 1, as the case with speed 3 shows.
    EXPECT_EQ(player->playSpeed, 1);
  }
}

TEST_F(DollsTest, ADamagedFileIsRefusedAndAnEmptyOneDrawsNothing) {
  const std::string whole = castFile();
  for (size_t length = 0; length < whole.size(); length += 97) EXPECT_FALSE(cast(whole.substr(0, length))) << length;
  // Complete, but its second scheme asks for a third variant where each slot has two.
  EXPECT_FALSE(cast(castFile(2)));

  logged.clear();
  // A group without any content is valid: it can be stepped and drawn, and nothing is logged.
  APaintNode* nobody = doll(make<AActionGroup>());
  nobody->logic();
  EXPECT_TRUE(widthsShown(nobody).empty());
  EXPECT_TRUE(logged.empty());
}

}  // namespace game
