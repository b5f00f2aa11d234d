/*
 * Writes animation groups to memory as bytes, loads them under invented file names and checks what
 * comes out: the data read, the steps of a play, the pictures drawn and their places in the shared
 * atlas. GroupWriter builds a file from lists of images, module sizes, frames and actions, and the
 * tests put its bytes into the fixture's files before a player or widget asks for them by name.
 * Loaded groups and textures stay cached between tests, so the fixture clears them around each
 * one.
 */
#include "anim/atlas/texture_packer.h"
#include "anim/ui_dov_player.h"
#include "tests/unit/animation_files.h"

namespace game {

namespace anim_test {

// Variants of one layout. The bytes don't tell the reader which of them it has, so the test must
// load the file in the matching way: by arguments to init() or init2(), or by the file's name.
struct GroupForm {
  bool enableFreeRotate = true, smooth = false, longImageArray = false;
};

// Writes an animation group in the format of the game's files, with one module for each image.
struct GroupWriter {
  // A module as a frame shows it. Without free rotation only the module, whole-number x and y, and
  // whether the angle is zero get into the file.
  struct Placed {
    int module;
    float x = 0, y = 0, angle = 0, alpha = 1, scale = 1;
  };
  struct Step {
    int frame, time;
  };
  GroupForm form;
  std::vector<std::string> images;
  std::vector<std::pair<int, int>> sizes;  // of the modules, in pixels
  std::vector<std::vector<Placed>> frames;
  std::vector<std::vector<Step>> actions;

  // Counts come before their items and nothing is labelled, so a field left out or written in the
  // wrong width shifts everything after it.
  std::string bytes() const {
    JavaReader out;
    out.initBinaryWrite();
    // Without the smooth form the fraction is cut off, so 7.5 would be stored as 7.
    const auto number = [&](float value) {
      if (form.smooth)
        out.writeFloat(value);
      else
        out.writeShort(int16_t(value));
    };
    // The number of images and each module's image index share this width. Both have to change
    // together.
    const auto image = [&](int value) {
      if (form.longImageArray)
        out.writeInt(value);
      else
        out.writeByte(byte(value));
    };
    const auto shorts = [&](std::initializer_list<int> values) {
      for (int value : values) out.writeShort(int16_t(value));
    };
    image(int(images.size()));
    for (const std::string& name : images) out.writeUTF(name);
    shorts({int(sizes.size())});
    for (int i = 0; i < int(sizes.size()); ++i) {
      out.writeByte(0);
      shorts({0, 0, sizes[size_t(i)].first, sizes[size_t(i)].second});
      image(i);
    }
    shorts({int(frames.size())});
    for (const auto& frame : frames) {
      // The tests don't look at the values of this frame header, but it must be here for the
      // module count after it to be read from the right place.
      if (form.enableFreeRotate) {
        shorts({5, 6, 7});
        for (float value : {0.5f, 1.f, 1.f}) out.writeFloat(value);
        shorts({8, 9});
      }
      shorts({int(frame.size())});
      for (const Placed& placed : frame) {
        shorts({placed.module});
        if (!form.enableFreeRotate) {
          shorts({int(placed.x), int(placed.y)});
          // A turn is only a flag here: an angle of 90 becomes 4, and the module is read back
          // lying on its side with a free angle of 0.
          out.writeByte(placed.angle ? 4 : 0);
          continue;
        }
        for (float value : {placed.x, placed.y, placed.angle, 0.f, 0.f}) number(value);
        for (float value : {placed.alpha, placed.scale, placed.scale}) out.writeFloat(value);
        for (float value : {1.f, 2.f}) number(value);
      }
      // Every frame gets one hurt area. An action therefore has one as soon as it has a step.
      out.writeByte(1);
      shorts({CollisionArea::HURT, -3, -4, 30, 40});
    }
    shorts({int(actions.size())});
    for (const auto& action : actions) {
      out.writeByte(0);
      shorts({int(action.size())});
      for (const Step& step : action) shorts({step.frame, step.time});
    }
    return std::string(out.sink().all());
  }
};

static Ref<Playerr> player(const std::string& name) {
  auto made = make<Playerr>();
  made->init(name);
  return made;
}

}  // namespace anim_test

using namespace anim_test;

struct AnimTest : AnimationFiles {
  // Also clears before a test, in case tests of another fixture have left groups or textures
  // behind.
  void SetUp() override { TearDown(); }
  void TearDown() override {
    // The tests use names such as "sheet" again with other contents, and a cached entry would hide
    // the new file.
    Playerr::clearAll();
    ActionGroup::cleartexlist();
  }
};

// ---- files

TEST_F(AnimTest, AGroupIsReadFromEachFileFormat) {
  GroupWriter file;
  file.images = {"sheet", "more"};
  file.sizes = {{20, 10}, {6, 8}};
  file.frames = {{{0, -10, -5, 90, 0.5f, 2}, {1, 4, 7}}, {}};
  file.actions = {{{1, 100}, {0, 50}}, {}};
  struct Case {
    const char* name;
    GroupForm form;
    float angle, alpha, scale;  // how the first module is drawn
    // The 20 x 10 module at (-10, -5) is turned to 10 x 20 and covers x -10 to 0 and y -5 to 15.
    // The 6 x 8 one at (4, 7) reaches x 10 and y 15. Together that is 20 x 20, so the scale of 2
    // isn't counted.
    const char* bounds;
  };
  const Case cases[] = {
      // Without free rotation there is no angle, but the module still lies on its side.
      {"plain", {false, false, false}, 0, 1, 1, "[-10,-5,20,20]"},
      {"free", {true, false, false}, 90, 0.5f, 2, "[-10,-5,20,20]"},
      {"smooth", {true, true, false}, 90, 0.5f, 2, "[-10,-5,20,20]"},
      // The name "Obj_Chair" alone makes the reader expect 4-byte image numbers.
      {"Obj_Chair", {true, false, true}, 90, 0.5f, 2, "[-10,-5,20,20]"},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    file.form = one.form;
    files["spriteH/" + std::string(one.name) + ".bin"] = file.bytes();
    auto playing = make<Playerr>();
    if (one.form.smooth)
      playing->init2(one.name, true, false, false, true);
    else
      playing->init(one.name, one.form.enableFreeRotate);
    ASSERT_EQ(playing->getActionSum(), 2);
    // The last step of action 0 shows frame 0, the one with two modules.
    const Ref<Frame> frame = playing->getAction(0)->getLastFrame();
    ASSERT_EQ(frame->modules.size(), 2);
    EXPECT_EQ(frame->modules[1]->imgIndex, 1);
    EXPECT_EQ(frame->moduleFreeRotate[0], one.angle);
    EXPECT_EQ(frame->moduleTransparency[0], one.alpha);
    EXPECT_EQ(frame->moduleScaleY[0], one.scale);
    EXPECT_EQ(frame->locy[1], 7);
    EXPECT_EQ(frame->getRectangle()->toString(), one.bounds);
    EXPECT_EQ(frame->getCollisionAreas(CollisionArea::HURT).first()->height, 40);
    EXPECT_TRUE(playing->withHurtBlock(0));
    // The second action has no steps and so no frame with an area.
    EXPECT_FALSE(playing->withHurtBlock(1));
  }
}

TEST_F(AnimTest, ATruncatedFileLoadsAsAnEmptyGroupAndIsLoggedOnce) {
  GroupWriter file;
  file.images = {"sheet"};
  file.sizes = {{20, 10}};
  file.frames = {{{0}}};
  file.actions = {{{0, 100}}};
  const std::string whole = file.bytes();
  // Each shorter beginning is tried, the empty file included. Even when the cut comes after
  // complete modules or frames, none of them may be kept.
  for (size_t length = 0; length < whole.size(); ++length) {
    SCOPED_TRACE(length);
    const std::string name = "cut" + std::to_string(length);
    files["spriteH/" + name + ".bin"] = whole.substr(0, length);
    logged.clear();
    // Loads the name a first time. The second player below must get the same empty group without
    // another line in the log.
    player(name);
    const auto playing = player(name);
    EXPECT_EQ(logged.size(), 1u);
    EXPECT_EQ(playing->getFrameSum() + playing->getActionSum() + playing->ag->modules.size(), 0);
    // An empty group ends at once, so code that waits for the end of an animation doesn't hang.
    playing->playAction(0, 1);
    EXPECT_TRUE(playing->isEnd);
  }

  files["spriteH/good.bin"] = whole;
  const auto playing = player("good");
  files["spriteH/good.bin"] = whole.substr(0, 30);
  playing->reload();
  EXPECT_EQ(playing->getFrameSum(), 1);  // the damaged file isn't loaded, so the old group stays
}

// ---- playing

TEST_F(AnimTest, PlayingAdvancesThroughTheFramesOfAnAction) {
  GroupWriter file;
  file.frames = {{}, {}, {}};
  file.actions = {{{0, 60}, {1, 30}, {2, 90}}, {{1, 60}}, {{0, 0}, {1, 0}}};
  files["spriteH/steps.bin"] = file.bytes();
  struct Case {
    const char* name;
    int action, plays;
    bool hold;  // call playBack() after each step that ends a play
    // What each step gives: the frame, then "!" if it is the last frame, "." if one play is over, "#" if the last play
    // is over.
    std::string steps;
  };
  // A call is worth 30 here: times of 60, 30 and 90 take two, one and three calls. The seventh
  // call of "twice" begins the second play, so it shows frame 0 with "." and is also that play's
  // first step. Calls after "#" go on playing.
  const Case cases[] = {
      {"twice", 0, 2, false, "0 0 1 2! 2 2 0. 0 1 2! 2 2 0.# 0 1 2! 2 2 0. "},
      {"for ever", 0, 0, false, "0 0 1 2! 2 2 0. 0 1 2! 2 2 0. "},
      {"holds the last", 0, 1, true, "0 0 1 2! 2 2 2 2 2 "},
      {"one frame", 1, 1, false, "0 0 0.# 0 0. 0 "},
      {"no time", 2, 0, false, "1! 0. 1! 0. "},
      {"no such action", 7, 1, false, "0.# 0.# "},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    const auto playing = player("steps");
    std::string seen;
    bool reached = false;
    playing->setLastCallback([&](int) { reached = true; });
    playing->setAction(one.action, one.plays);
    // Each expected step ends with a space, so the spaces give the number of calls.
    for (long left = std::ranges::count(one.steps, ' '); left > 0; --left) {
      reached = false;
      // The 0 doesn't replace the number of plays given to setAction(): "twice" still ends after
      // two.
      playing->playAction(playing->currActionId, 0);
      // Both flags are read before playBack(), which puts the player back on its last frame.
      const bool over = playing->isCurrEnd, last = playing->isEnd;
      if (one.hold && over) playing->playBack();
      seen += std::to_string(playing->currFrameId) + (reached ? "!" : "");
      if (!one.hold) seen += std::string(over ? "." : "") + (last ? "#" : "");
      seen += " ";
    }
    EXPECT_EQ(seen, one.steps);
  }
}

// ---- drawing

TEST_F(AnimTest, ModulesAreDrawnWhereTheFramePlacesThem) {
  GroupWriter file;
  file.images = {"sheet", "more"};
  file.sizes = {{20, 10}, {7, 8}};
  // The second module of frame 0 has alpha 0. It still gets a picture and still counts for the
  // size of the frame.
  file.frames = {{{0, -10, -5}, {1, 4, 7, 30, 0, 1}}, {{1, 0, 0, 0, 0.5f, 1}}};
  file.actions = {{{0, 30}, {1, 30}}};
  files["spriteH/sheet.png"] = picture(40, 40, {});
  files["spriteH/more.png"] = picture(7, 8, {});
  files["spriteH/placed.bin"] = file.bytes();

  auto* icon = addChild(nullptr, templateNode("NUIPrefab/UIDovPlayer"))->get<UIDovPlayer>();
  icon->setText("placed");
  icon->setDepth(10);
  icon->setShowRectLimit(12);
  icon->setActionFrame(0, 0);
  // The frame spans x -10 to 11 and y -5 to 15. The longer side, 21, is fitted into the limit of
  // 12.
  EXPECT_FLOAT_EQ(icon->node->scale().x, 12 / 21.f);
  ASSERT_EQ(icon->texlist.size(), 2);
  const Picture& first = *icon->texlist[0];
  EXPECT_EQ(first.node->position(), Vec3(0, 0));
  // 20 x 10 pixels of a 40 x 40 image, with v counted from the bottom: 1 - 10 / 40 = 0.75.
  EXPECT_EQ(first.uv(), (Rect{0, 0.75f, 0.5f, 0.25f}));
  // Pictures are placed by their centres with y upwards: 4 + 7 / 2 = 7.5 and -(7 + 8 / 2) = -11.
  // The angle changes its sign for the same reason.
  EXPECT_EQ(icon->texlist[1]->node->position(), Vec3(7.5f, -11));
  EXPECT_EQ(icon->texlist[1]->node->rotation().z, -30);
  EXPECT_EQ(icon->texlist[1]->depth(), 11);
  icon->setAlpha(0.5f);
  EXPECT_FLOAT_EQ(first.alpha(), 127 / 255.f);
  EXPECT_EQ(icon->texlist[1]->alpha(), 0);  // invisible in this frame

  icon->setActionFrame(0, 1);
  EXPECT_EQ(icon->texlist[0]->width(), 7);
  // Frame 1 has one module. The spare picture is switched off and kept for the next frame that
  // needs two.
  EXPECT_FALSE(icon->texlist[1]->node->active());
  icon->setActionFrame(0, 0);
  EXPECT_TRUE(icon->texlist[1]->node->active());

  // The copy has its own play position and pictures. It moves on to frame 1 while the original
  // still draws frame 0, 20 wide.
  auto* twin = copy(icon->node.get())->get<UIDovPlayer>();
  twin->setAction(0, 0);
  twin->player->setFps(10);
  for (int i = 0; i < 2; ++i) twin->onFrame();
  EXPECT_EQ(twin->texlist[0]->width(), 7);
  icon->paintforce();
  EXPECT_EQ(icon->texlist[0]->width(), 20);
}

TEST_F(AnimTest, HalfSizePicturesShowTheSameRegionAndAnIconFollowsItsFileName) {
  GroupWriter file;
  file.sizes = {{20, 10}};
  file.frames = {{{0}}};
  file.actions = {{{0, 30}}};
  ResManager::halftexflag = true;
  files["spriteH/halved_s.png"] = picture(20, 20);
  auto* icon = addChild(nullptr, templateNode("NUIPrefab/UIDovPlayer"))->get<UIDovPlayer>();
  // Only "halved" has a "_s" file, which is preferred to the full one. "whole" falls back to its
  // 40 pixel image.
  for (const auto& [image, width] : {std::pair{"halved", 20}, {"whole", 40}}) {
    file.images = {image};
    files["spriteH/" + file.images[0] + ".png"] = picture(40, 40);
    files["spriteH/" + file.images[0] + ".bin"] = file.bytes();
    icon->setText(image);
    icon->setAction(0, 0);  // the second image has the same action and frame numbers
    EXPECT_EQ(icon->texlist[0]->texture()->width(), width);
    // The region is the same share of the image at either size, because module sizes refer to the
    // full image.
    EXPECT_EQ(icon->texlist[0]->uv(), (Rect{0, 0.75f, 0.5f, 0.25f}));
  }
}

// Each image is filled with a colour of its own and is as large as a sixteenth of the atlas.
TEST_F(AnimTest, AFullAtlasIsRepackedWithThePicturesStillShown) {
  const auto ifNoneIsLeft = make<TexturePacker>();
  TexturePacker* atlas = TexturePacker::ofScene();
  atlas->clearall();
  // Later counts are compared with this one, as the atlas may have been emptied before.
  const int emptied = atlas->timesEmptied();
  constexpr int pictures = 24;
  GroupWriter file;
  file.form.longImageArray = true;
  for (int i = 0; i < pictures; ++i) {
    file.images.push_back("Obj_Table/" + std::to_string(i));
    file.sizes.push_back({1020, 508});
    file.frames.push_back({{i}});
    file.actions.push_back({{i, 30}});
    files["sprite/" + file.images.back() + ".png"] = picture(1020, 508, {uint8_t(10 * i), 0, 0, 255});
  }
  // Pictures 0 to 14 leave one of the sixteen places free. Picture 15 takes it and 16 no longer
  // fits.
  file.frames.push_back({{15}, {16}, {17}});  // the atlas gets full while this frame is drawn
  file.actions.push_back({{pictures, 30}});
  files["sprite/Obj_Table.bin"] = file.bytes();

  std::map<int, Ptr<PaintNode>> pieces;
  const auto add = [&](int action) {
    auto* piece = addChild(nullptr, templateNode("Prefabs/vpaintnode"))->get<PaintNode>();
    piece->create(sceneRoot(), "Obj_Table", action, 0, 1);
    piece->paint();
    pieces[action] = piece;
  };
  // Reads the atlas at the centre of what a picture shows. The red value 10 * i tells which image
  // lies there; the largest, 230, still fits into a byte.
  const auto red = [&](const Picture& shown) {
    const Vec2 at = shown.uv().centre();
    return atlas->dTexture->block(int(at.x * 4096), int(at.y * 2048), 1, 1).at(0, 0).r;
  };

  add(0);
  const Module& first = *pieces[0]->agdata->ag->modules[0];
  EXPECT_EQ(first.x, 2);
  // The module's position is now one in the 4096 x 2048 atlas, with y counted from the top. Each
  // image has a margin of 2 pixels, which makes its place 1024 x 512.
  EXPECT_EQ(first.y, 2048 - 2 - 508);
  for (int i = 1; i < 15; ++i) add(i);
  EXPECT_EQ(atlas->timesEmptied(), emptied);
  // Leaves only pictures 0 to 2 on show. With the three new ones they need six places, so emptying
  // the atlas once is enough.
  for (int i = 3; i < 15; ++i) destroyNow(pieces[i]->node.get());
  add(pictures);
  EXPECT_EQ(atlas->timesEmptied(), emptied + 1);

  atlas->apply();
  // The pictures that were already shown must follow their images to the new places, and the new
  // ones must not lose picture 15, packed just before the atlas was emptied.
  for (int i = 0; i < 3; ++i) EXPECT_EQ(red(*pieces[i]->texlist[0]), 10 * i);
  for (int i = 0; i < 3; ++i) EXPECT_EQ(red(*pieces[pictures]->texlist[i]), 10 * (15 + i));
}

}  // namespace game
