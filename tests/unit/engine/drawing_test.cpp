/*
 * Checks drawing, from places on shared sheets and the clipping of single quads up to a whole
 * scene, largely by reading pixels back. A typical test adds nodes to the scene, runs a frame,
 * captures the screen and compares pixels at points given in world units. The backdrop tests
 * instead pass a list, a batch and the backdrop their data by hand, and compare the cached picture
 * with a full redraw. Nodes are destroyed after a test of the fixtures, but global switches such
 * as setDrawingWithoutCard stay and must be turned back by the test that sets them.
 */
#include <gtest/gtest.h>
#include <sys/resource.h>

#include <array>
#include <cstring>
#include <filesystem>
#include <forward_list>
#include <set>
#include <thread>

#include "engine/draw/backdrop.h"
#include "engine/draw/camera.h"
#include "engine/draw/decode_ahead.h"
#include "engine/draw/drawing.h"
#include "engine/draw/mesh.h"
#include "engine/draw/picture.h"
#include "engine/draw/texture_memory.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/host/resources.h"
#include "engine/scene/scene.h"
#include "engine/text/label.h"
#include "tests/unit/empty_scene.h"

namespace game {

struct DrawingTest : EmptyScene {
  static void SetUpTestSuite() {
    EmptyScene::SetUpTestSuite();
    // BackdropTest inherits this function and runs it again for its own suite, but the static
    // variable lets Drawing::start() run just once in the process.
    static const bool started = (Drawing::start(), true);
    EXPECT_TRUE(started);
    // From here on frames run without being drawn, unless a test captures the screen or turns on
    // drawing without a card.
    Drawing::setOn(false);
  }
};

// Adds a picture whose centre is at `at`, relative to the parent: a width of 100 at x = 0 covers
// -50 to 50.
static Picture* box(Node* parent, const char* name, Vec2 at, int width, int height, Colour colour, int depth) {
  auto* picture = addChild(parent, name)->add<Picture>();
  picture->setTexture(Texture::white());
  picture->setSize(width, height);
  picture->setColour(colour);
  picture->setDepth(depth);
  picture->node->setPosition(at);
  return picture;
}

static Label* write(Node* parent, Vec2 at, const std::string& text, int size, Colour colour) {
  auto* label = addChild(parent, "label")->add<Label>();
  label->setText(text);
  label->setFontSize(size);
  label->setColour(colour);
  label->setDepth(10);
  label->node->setPosition(at);
  return label;
}

// The screen has 1600 x 900 pixels, one for each world unit. World (0, 0) is the middle and
// becomes pixel (800, 450); y counts upwards.
static Pixel pixelAt(const Ref<Texture>& shot, Vec2 world) {
  return shot->block(int(world.x) + 800, int(world.y) + 450, 1, 1).data[0];
}

// Alpha isn't compared. A difference of 2 in a colour still passes for equal, one of 3 doesn't.
static bool differs(const Pixel& a, const Pixel& b) {  // by more than a rounding error
  return std::max({std::abs(a.r - b.r), std::abs(a.g - b.g), std::abs(a.b - b.b)}) > 2;
}

// ---- shared sheets

TEST(SharedSheets, ReuseFreedSpaceForPicturesOfAnyHeight) {
  const auto pictures = [](int count, int width, int height) {
    std::vector<Ref<Texture>> all;
    for (int i = 0; i < count; ++i) all.push_back(make<Texture>(Pixels(width, height, {1, 2, 3, 255})));
    return all;
  };
  const auto sheetsOf = [](const std::vector<Ref<Texture>>& all) {
    std::set<const Sheet*> sheets;
    // Asking for the region gives a texture its place on a sheet, so counting the sheets also
    // fills them.
    for (const auto& picture : all) sheets.insert(picture->region().sheet);
    return sheets.size();
  };
  std::vector<Ref<Texture>> shown = pictures(8, 500, 500);
  const size_t before = sheetsOf(shown);
  // Giving up seven of the eight pictures frees 7 x 250,000 = 1,750,000 pixels. The 24 smaller
  // ones need 24 x 37,500 = 900,000, so they have to fit into that space although their height is
  // different.
  shown.resize(1);
  for (const auto& picture : pictures(24, 250, 150)) shown.push_back(picture);
  EXPECT_LE(sheetsOf(shown), before);
}

// ---- clipping: the geometry that is left of one quad

TEST(Batch, ClipsQuadsAtWindowsAndTransparentBorders) {
  Pixels pixels(100, 100);  // only the middle 50 x 50 is opaque
  for (int y = 25; y < 75; ++y)
    for (int x = 25; x < 75; ++x) pixels.at(x, y) = {255, 255, 255, 255};
  // Its quad shrinks from 100 x 100 to the opaque 50 x 50 and keeps one pixel around that, so the
  // bounds become -26 to 26.
  const auto trimmed = make<Texture>(std::move(pixels));
  struct Case {
    const char* name;
    Ref<Texture> texture;
    Placing placing;
    ClipWindow window;
    int quads;
    Rect left;         // bounds of what is drawn
    float brightness;  // mean alpha of its corners
  };
  // Turned by 45 degrees, the square reaches 70.71 from its middle to a corner. At x = 10 its half
  // height is 70.71 - 10 = 60.71. What the window leaves is a triangle, for which one quad is
  // enough.
  const Placing turned = Placing::of({}, 45, {1, 1, 1});
  // A window is given by its lower left corner and its size, and the soft edge lies inside it. An
  // edge 100 wide covers the whole quad, so alpha rises from 0 to 1 and the corners average 0.5.
  // An edge 50 wide ends at x = 0, where the quad is split: of eight corners two have alpha 0 and
  // six have 1, which makes 0.75.
  const Case cases[] = {
      {"whole", Texture::white(), {}, ClipWindow::of({-100, -100, 200, 200}), 1, {-50, -50, 100, 100}, 1},
      {"outside", Texture::white(), {}, ClipWindow::of({60, -100, 200, 200}), 0, {}, 0},
      {"cut on two sides", Texture::white(), {}, ClipWindow::of({0, -20, 200, 200}), 1, {0, -20, 50, 70}, 1},
      {"in the soft edge only",
       Texture::white(),
       {},
       ClipWindow::of({-50, -100, 400, 200}, {100, 0}),
       1,
       {-50, -50, 100, 100},
       0.5f},
      {"across the soft edge",
       Texture::white(),
       {},
       ClipWindow::of({-50, -100, 400, 200}, {50, 0}),
       2,
       {-50, -50, 100, 100},
       0.75f},
      {"turned", Texture::white(), turned, ClipWindow::of({10, -100, 200, 200}), 1, {10, -60.71f, 60.71f, 121.42f}, 1},
      {"transparent border", trimmed, {}, ClipWindow::of({-100, -100, 200, 200}), 1, {-26, -26, 52, 52}, 1},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    Batch batch;
    batch.beginNode(one.placing, 1, one.window);
    ASSERT_TRUE(batch.setTexture(one.texture.get()));
    Geometry geometry;
    geometry.quad({-50, -50, 100, 100}, {0, 0, 1, 1}, {});
    batch.quads(geometry);
    ASSERT_EQ(batch.quadCount(), one.quads);
    // Without vertices the bounds would keep their start values of 1e9, so there is nothing to
    // compare.
    if (!one.quads) continue;
    Vec2 least{1e9f, 1e9f}, most{-1e9f, -1e9f};
    float alpha = 0;
    for (const Vertex& v : batch.vertices()) {
      least = {std::min(least.x, v.at.x), std::min(least.y, v.at.y)};
      most = {std::max(most.x, v.at.x), std::max(most.y, v.at.y)};
      alpha += float(v.colour.a) / 255 / float(batch.vertices().size());
    }
    EXPECT_NEAR(least.x, one.left.x, 0.01f);
    EXPECT_NEAR(least.y, one.left.y, 0.01f);
    EXPECT_NEAR(most.x, one.left.right(), 0.01f);
    EXPECT_NEAR(most.y, one.left.top(), 0.01f);
    EXPECT_NEAR(alpha, one.brightness, 0.01f);
  }
}

// ---- order and windows

TEST_F(DrawingTest, WidgetsAreOrderedByPanelThenDepthThenAge) {
  const Colour red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1};
  Node* top = addChild(nullptr, "top");
  top->add<Panel>()->setDepth(10);
  box(top, "a", {}, 20, 20, red, 100);
  Node* inner = addChild(top, "inner");  // a child of `top`, but drawn above it
  inner->add<Panel>()->setDepth(11);
  Picture* covering = box(inner, "b", {}, 20, 20, green, -5);
  Node* under = addChild(inner, "under");
  under->add<Panel>()->setDepth(-3);
  // A depth counts within its own panel: c has 1000 but lies lowest, as its panel has -3. It is 40
  // wide and the others 20, so at x = 15 there is only c, while at 0 the box in the highest panel
  // wins.
  box(under, "c", {}, 40, 20, blue, 1000);
  Loop::frame();
  auto shot = captureScreen();
  EXPECT_EQ(pixelAt(shot, {0, 0}), (Pixel{0, 255, 0, 255}));
  EXPECT_EQ(pixelAt(shot, {15, 0}), (Pixel{0, 0, 255, 255}));

  // With b invisible, the middle shows a from panel 10 and not c from panel -3.
  covering->setAlpha(0);
  Loop::frame();
  EXPECT_EQ(pixelAt(captureScreen(), {0, 0}), (Pixel{255, 0, 0, 255}));
  box(top, "later", {}, 20, 20, blue, 100);  // of two widgets with equal depth the younger one is drawn on top
  Loop::frame();
  EXPECT_EQ(pixelAt(captureScreen(), {0, 0}), (Pixel{0, 0, 255, 255}));
  // Unlike depth, alpha passes through nested panels. The box b belongs to the panel of `inner`,
  // but its own 0.5 is still multiplied by the 0.5 of `top`, which gives 0.25.
  top->get<Panel>()->setAlpha(0.5f);
  EXPECT_FLOAT_EQ(inner->childAt(0)->get<Widget>()->finalAlpha(), 0);
  covering->setAlpha(0.5f);
  EXPECT_FLOAT_EQ(covering->finalAlpha(), 0.25f);
}

TEST_F(DrawingTest, ACircularPictureShowsTheBackgroundAtItsCorners) {
  Node* top = addChild(nullptr, "top");
  top->add<Panel>();
  box(top, "ground", {}, 1600, 900, {1, 0, 0, 1}, 0);
  Picture* disc = box(top, "disc", {}, 200, 200, {}, 1);
  // Too large for a shared sheet, so it gets its own texture.
  disc->setTexture(make<Texture>(Pixels(600, 600, {0, 0, 255, 255})));
  disc->setShader("Prefabs/fightui/yuanmack");
  Loop::frame();
  const auto shot = captureScreen();
  EXPECT_EQ(pixelAt(shot, {0, 0}), (Pixel{0, 0, 255, 255}));
  // The circle has a radius of 100. The point (95, 95) is about 134 from the middle, so it is
  // inside the square but outside the circle.
  EXPECT_EQ(pixelAt(shot, {95, 95}), (Pixel{255, 0, 0, 255}));
}

TEST_F(DrawingTest, OnScreenIsUpToDateDirectlyAfterScrolling) {
  Node* list = addChild(nullptr, "list");
  auto* panel = list->add<Panel>();
  panel->setClipping(true);
  panel->setBaseRegion({0, 0, 100, 100});
  // The row covers y = 100 to 140, above the window, which ends at 50.
  Picture* row = box(list, "row", {0, 120}, 100, 40, {1, 1, 1, 1}, 0);
  EXPECT_FALSE(row->onScreen());
  // The list moves down by 60 and the window up by 60 within it, so on the screen the window stays
  // at -50 to 50 while the row now covers 40 to 80. onScreen() is asked before the next frame and
  // can't rely on what the last one found.
  list->setPosition({0, -60, 0});
  panel->setClipOffset({0, 60});
  EXPECT_TRUE(row->onScreen());
  Loop::frame();
  const auto shot = captureScreen();
  EXPECT_EQ(pixelAt(shot, {0, 45}).r, 255);
  EXPECT_EQ(pixelAt(shot, {0, 55}).r, 0);
}

struct SeenThrough : Widget {  // half transparent: a blue box in front of a red one
  void emit(Batch& batch) override {
    // The boxes take their alpha from the argument of the function and not from the 0.5, which
    // belongs to the figure as a whole.
    batch.asOnePicture(0.5f, [](Batch& to, float alpha) {
      for (const auto& [colour, width] :
           {std::pair(Colour{1, 0, 0, alpha}, 40.f), std::pair(Colour{0, 0, 1, alpha}, 20.f)}) {
        to.setTexture(Texture::white().get());
        const Pixel ink = to.ink(colour);
        const Vertex corners[] = {
            {{0, 0}, {0, 0}, ink}, {{width, 0}, {1, 0}, ink}, {{width, 40}, {1, 1}, ink}, {{0, 40}, {0, 1}, ink}};
        to.quad(corners);
      }
    });
  }
};

TEST_F(DrawingTest, PartsOfATransparentFigureDontShowThroughEachOther) {
  addChild(sceneRoot(), "figure")->add<SeenThrough>()->node->setPosition({100, 50});
  const auto shot = captureScreen();
  EXPECT_NEAR(pixelAt(shot, {110, 70}).b, 128, 1);
  // Blending the boxes one after the other would leave red at 64 here: 128 from the red box,
  // halved by the blue one.
  EXPECT_EQ(pixelAt(shot, {110, 70}).r, 0);
  EXPECT_NEAR(pixelAt(shot, {130, 70}).r, 128, 1);
  EXPECT_EQ(pixelAt(shot, {141, 70}).r, 0);
}

// Builds a stage 5000 units to the right, while the screen ends at 800, so that its nodes stay out
// of the screen's picture. A view 100 units high on a target 100 pixels high gives one pixel per
// unit.
static Camera* addStage() {
  Node* stage = addChild(nullptr, "stage");
  stage->setPosition({5000, 0, 0});
  auto* camera = addChild(stage, "Camera")->add<Camera>();
  camera->stage = true;
  camera->viewHeight = 100;
  return camera;
}

TEST_F(DrawingTest, AStageCameraShowsOnlyItsOwnNodes) {
  Camera* camera = addStage();
  box(camera->root(), "actor", {20, 0}, 20, 200, {1, 0, 0, 1}, 0);
  const auto target = make<Target>(200, 100);
  camera->setTarget(target);
  Loop::frame();  // this frame isn't drawn on the screen, but the target can be read
  const Pixels seen = target->read({0, 0, 200, 100});
  // The actor covers x = 10 to 30 on the stage. The camera looks at the middle of a target 200
  // wide, so this is 110 to 130 there, and pixel 100 is still empty.
  EXPECT_EQ(seen.at(120, 50), (Pixel{255, 0, 0, 255}));
  EXPECT_EQ(seen.at(100, 50), Pixel());
  EXPECT_EQ(camera->toWorld(camera->toScreen({5010, 7})).x, 5010);
}

TEST_F(DrawingTest, AStagesPictureIsShownInTheSameFrame) {
  Camera* camera = addStage();
  Picture* actor = box(camera->root(), "actor", {}, 200, 100, {}, 0);
  const auto film = make<Target>(200, 100);
  box(sceneRoot(), "screen", {}, 200, 100, {}, 0)->setTexture(film);
  for (const auto& [colour, pixel] :
       {std::pair<Colour, Pixel>{{1, 0, 0, 1}, {255, 0, 0, 255}}, {{0, 1, 0, 1}, {0, 255, 0, 255}}}) {
    actor->setColour(colour);
    camera->setTarget(film);
    // The backdrop caches the screen once nothing has changed for some frames.
    for (int frame = 0; frame < 20; ++frame) {
      // The capture comes before the frame, so the first check after a change of colour already
      // needs the new picture. In the second round the backdrop has had 20 frames to cache the old
      // colour and must notice that the film was painted again.
      ASSERT_EQ(pixelAt(captureScreen(), {}), pixel) << frame;
      Loop::frame();
    }
  }
}

// ---- the backdrop. It caches whatever doesn't move, so that this is painted only once

struct BackdropTest : DrawingTest {
  void SetUp() override { Window::ensureOpen(); }
  void TearDown() override {
    // One test narrows the view to 1200 x 900, which must not carry over to the next.
    Window::measure(1600, 900);
    DrawingTest::TearDown();
  }

  // Takes the steps of a frame in the order in which they need each other: collect the widgets,
  // write their quads into an emptied batch, upload it, then hand it to the backdrop. Nothing is
  // painted in the window yet; bothWays does that.
  void draw(int frames) {
    const Vec2 units = Window::units();
    for (; frames > 0; --frames) {
      list.collect(sceneRoot());
      picture.clear();
      list.write(picture, ClipWindow::of({-units.x / 2, -units.y / 2, units.x, units.y}));
      picture.upload();
      backdrop.renew(picture);
    }
  }
  // A braced list is evaluated from left to right, so the backdrop is painted and read before the
  // full redraw starts. Both begin a new picture, so that neither contains the other.
  std::pair<Pixels, Pixels> bothWays() {
    return {inWindow([&] { backdrop.draw(); }), inWindow([&] { picture.draw({}, Window::units()); })};
  }
  void expectLikeFullRedraw() {
    const auto [shown, redrawn] = bothWays();
    // Compares bytes, so even a difference of 1 in a colour or in alpha fails.
    EXPECT_EQ(std::memcmp(shown.data.data(), redrawn.data.data(), redrawn.data.size() * sizeof(Pixel)), 0);
  }
  static Pixels inWindow(const std::function<void()>& paint) {
    Window::beginPicture();
    paint();
    return Window::read(0, 0, Window::pixelWidth(), Window::pixelHeight());
  }

  // The places decide the counts of quads in the tests below. The house covers x = -400 to -200,
  // the smoke in front of it y = 60 to 120, and the tree x = 250 to 350. The car has a lower depth
  // than these three and so drives behind them.
  Node* street = addChild(nullptr, "street");
  Picture* ground = box(street, "ground", {}, 1600, 900, {0.5f, 0.8f, 0.5f, 1}, 0);
  Picture* car = box(street, "car", {-600, 0}, 100, 60, {1, 0, 0, 1}, 1);
  Picture* house = box(street, "house", {-300, 0}, 200, 200, {0.9f, 0.8f, 0.7f, 1}, 2);
  Picture* smoke = box(street, "smoke", {-300, 90}, 60, 60, {0, 0, 0, 0.4f}, 3);
  Picture* tree = box(street, "tree", {300, 0}, 100, 200, {0, 0.5f, 0, 0.9f}, 2);

  DrawList list;
  Batch picture;
  Backdrop backdrop;
  static constexpr int kUntilCached = 20;  // frames, after which everything that doesn't move is cached
};

TEST_F(BackdropTest, RedrawsOnlyMovingWidgetsAndThoseInFrontOfThem) {
  // Moves the car by one unit per frame, which keeps it out of the cache while the things at rest
  // get into it. The count returned is that of the last frame.
  const auto drive = [&](Vec2 to) {
    for (int frame = 0; frame < kUntilCached; ++frame) {
      car->node->setPosition(to + Vec2{float(frame), 0});
      draw(1);
      expectLikeFullRedraw();
    }
    return backdrop.quadsLeft();
  };
  EXPECT_EQ(drive({-600, 0}), 1);
  EXPECT_EQ(drive({-300, 0}), 2);   // the car, and the part of the house in front of it
  // At y = 50 the car reaches from 20 to 80 and touches the smoke, which begins at 60. At y = 0 it
  // ended at 30, below the smoke.
  EXPECT_EQ(drive({-300, 50}), 3);  // and also a part of the smoke
  EXPECT_EQ(drive({0, 0}), 1);
  draw(kUntilCached);
  EXPECT_EQ(backdrop.quadsLeft(), 0);
}

TEST_F(BackdropTest, PartlyRedrawnPicturesShowNoSeam) {
  Pixels leaves(100, 200);
  // Neighbouring pixels differ in colour and alpha, so a piece of the tree that is drawn again
  // would stand out if it were shifted or blended twice.
  for (int i = 0; i < int(leaves.data.size()); ++i)
    leaves.data[size_t(i)] = {uint8_t(i % 100 * 2), uint8_t(i / 100), 99, uint8_t(155 + i % 100)};
  tree->setTexture(make<Texture>(leaves));
  tree->node->setRotation({0, 0, 31});
  draw(kUntilCached);
  car->node->setPosition({290, 0});
  draw(1);
  EXPECT_GT(backdrop.quadsLeft(), 1);
  const auto [shown, redrawn] = bothWays();
  // Allows for rounding, since the corners of a piece cut from a turned picture are calculated
  // anew.
  for (size_t i = 0; i < redrawn.data.size(); ++i) ASSERT_FALSE(differs(shown.data[i], redrawn.data[i])) << i;
}

TEST_F(BackdropTest, ShowsEveryChangeInTheNextFrame) {
  const auto poster = make<Texture>(Pixels(64, 64, {0, 255, 255, 255}));
  const auto sign = make<Texture>(64, 64);
  // The changes build on one another: the poster must hang on the tree before it is loaded anew,
  // and the sign on the house before it is painted over. The house goes last, because earlier
  // changes still use it.
  const std::pair<const char*, std::function<void()>> changes[] = {
      {"moved", [&] { tree->node->setPosition({200, 30}); }},
      {"faded", [&] { house->setAlpha(0.5f); }},
      {"behind another", [&] { smoke->setDepth(1); }},
      {"grey", [&] { ground->setShader("Hidden/Unlit/Transparent Colored hui 2"); }},
      {"a picture", [&] { tree->setTexture(poster); }},
      {"another in its place", [&] { poster->load(encodePng(Pixels(64, 64, {255, 0, 255, 255}))); }},
      {"one that is painted", [&] { house->setTexture(sign); }},
      {"and painted over", [&] { sign->setBlock(0, 0, Pixels(32, 32, {255, 0, 255, 255})), sign->upload(); }},
      {"a wider view", [&] { Window::measure(1200, 900); }},
      {"gone", [&] { destroyNow(house->node.get()); }},
  };
  draw(kUntilCached);
  for (const auto& [what, change] : changes) {
    SCOPED_TRACE(what);
    change();
    // A single frame has to be enough to show the change. Another 20 put the new state into the
    // cache, which must look the same again and leave no quad to redraw.
    draw(1);
    expectLikeFullRedraw();
    draw(kUntilCached);
    expectLikeFullRedraw();
    EXPECT_EQ(backdrop.quadsLeft(), 0);
  }
}

// ---- pictures

static Pixels painted(const std::function<bool(Vec2)>& isSeen) {
  // Two pixels at the border stay transparent. The seen ones change in colour from pixel to pixel,
  // so that a shifted or stretched picture is noticed.
  Pixels pixels(200, 160);
  for (int y = 2; y < pixels.height - 2; ++y)
    for (int x = 2; x < pixels.width - 2; ++x)
      if (isSeen({float(x), float(y)})) pixels.at(x, y) = {uint8_t(x), uint8_t(y), 99, uint8_t(155 + x % 100)};
  return pixels;
}

TEST_F(DrawingTest, APictureTrimmedToItsOutlineLooksTheSame) {
  // savesPixels tells whether the outline changes the number of quads. For the box, which fills
  // its picture up to the thin border, the number must stay the same.
  const struct {
    const char* name;
    Pixels pixels;
    bool savesPixels;
  } shapes[] = {
      {"a telescope", painted([](Vec2 at) { return std::abs(at.x - at.y) < 12; }), true},
      {"a tree", painted([](Vec2 at) { return (at - Vec2{100, 110}).length() < 48 || std::abs(at.x - 90) < 6; }), true},
      {"two dots", painted([](Vec2 at) { return at == Vec2{2, 2} || at == Vec2{150, 157}; }), true},
      {"nothing", Pixels(200, 160), true},
      {"a box", painted([](Vec2) { return true; }), false},
  };
  Picture* picture = addChild(nullptr, "picture")->add<Picture>();
  for (const auto& [name, pixels, savesPixels] : shapes)
    for (const auto& [size, turn] : {std::pair{Vec2{200, 160}, 0.f}, {{337, 251}, 31.f}, {{90, 77}, -75.f}}) {
      SCOPED_TRACE(std::string(name) + " turned by " + std::to_string(turn));
      picture->setTexture(make<Texture>(pixels, true));  // a readable texture keeps its transparent borders
      picture->setSize(int(size.x), int(size.y));
      picture->node->setRotation({0, 0, turn});
      const auto whole = captureScreen();
      const int quads = Drawing::quads();
      Loop::frame();
      // The picture was captured whole before. Texture, size and rotation stay as they are, so the
      // outline is the one thing in which the two captures differ.
      picture->setOutline(VisibleShape(pixels));
      const auto cut = captureScreen();
      EXPECT_EQ(Drawing::quads() != quads, savesPixels);
      Loop::frame();
      const Pixels before = whole->block(0, 0, 1600, 900), after = cut->block(0, 0, 1600, 900);
      EXPECT_TRUE(std::ranges::equal(before.data, after.data, std::not_fn(differs)));
    }
}

TEST(Atlas, FindsSpritesWithTheirBordersAndRefusesThoseOutsideThePage) {
  Pixels page(8, 8);
  page.at(2, 8 - 1 - 3) = {1, 2, 3, 255};  // x = 2, y = 3 from the top
  // A line holds a name, x and y from the top, width and height, and may end with four borders,
  // which `tick` leaves out. In the last check a sprite at x = 4 with a width of 8 would end at 12
  // on a page of 8, so making the atlas fails.
  const auto atlas = make<Atlas>("page 8 8\npanel 2 3 4 4 1 2 1 1\ntick 0 0 2 2\n", page);
  const auto panel = atlas->find("panel");
  ASSERT_TRUE(panel);
  EXPECT_EQ(panel->border, (Vec4{1, 2, 1, 1}));
  EXPECT_EQ(atlas->names(), (std::vector<std::string>{"panel", "tick"}));
  EXPECT_FALSE(atlas->find("cross"));
  EXPECT_THROW(make<Atlas>("page 8 8\nlarge 4 4 8 2\n", page), Failure);
}

TEST(Texture, KeepsPixelsAndReplacesDamagedFilesByAPlaceholder) {
  const auto texture = make<Texture>(4, 2);
  Pixels one(1, 1, {200, 100, 50, 128});
  texture->setBlock(3, 1, one);
  texture->setBlock(-1, 5, one);  // outside of the texture: nothing happens
  const auto back = Texture::fromFile("sample", texture->png(), true);
  EXPECT_EQ(back->block(3, 1, 1, 1).data[0], (Pixel{200, 100, 50, 128}));
  EXPECT_EQ(back->block(3, 0, 1, 1).data[0], Pixel());
  EXPECT_FLOAT_EQ(back->sample(1, 1).g, 100 / 255.0f);
  const Colour rim = back->sample(0.75f, 1);  // half way to a transparent neighbour, which must not change the colour
  EXPECT_FLOAT_EQ(rim.g, 100 / 255.0f);
  // Half way between 128 and 0 alpha is 64. Green keeps its 100 because colours are weighted by
  // alpha and the empty neighbour adds nothing.
  EXPECT_FLOAT_EQ(rim.a, 64 / 255.0f);
  const std::string png = texture->png(), jpeg = texture->jpeg();
  EXPECT_EQ(Texture::fromFile("sample", jpeg)->width(), 4);
  std::string vast = jpeg;  // a file whose header claims 20000 x 20000 pixels
  // In a JPEG the marker FF C0 is followed by two bytes of length and one of precision, then by
  // height and width, high byte first. "N " is 0x4E20, which is 20000.
  vast.replace(vast.find("\xFF\xC0") + 5, 4, "N N ");
  // An empty file, half a file and a bare signature must end like the vast one: with the
  // placeholder of 8 x 8 pixels and not with a failure.
  for (const std::string& broken : {std::string(), png.substr(0, png.size() / 2), std::string("GIF89a"), vast}) {
    const auto missing = Texture::fromFile("sample", broken);
    EXPECT_EQ(missing->width(), 8);
    EXPECT_EQ(missing->height(), 8);
  }
}

TEST_F(DrawingTest, APictureIsShownWhetherOrNotItWasDecodedAhead) {
  const struct {
    const char* when;
    std::function<void(const std::string& bytes)> before, after;
  } cases[] = {
      {"drawn", {}, {}},
      {"begun before it was loaded", DecodeAhead::startDecoding, {}},
      {"begun and forgotten", [](auto& bytes) { DecodeAhead::startDecoding(bytes), DecodeAhead::forget(); }, {}},
      {"its pixels are wanted, too", {}, [](auto& bytes) { Texture::fromFile("same", bytes, true); }},
      {"another of the same bytes is gone",
       {},
       [](auto& bytes) { Texture::fromFile("same", bytes)->prepareForDrawing(); }},
  };
  Drawing::setDrawingWithoutCard(true);  // without this nothing is loaded ahead of being drawn
  uint8_t shade = 0;
  for (const auto& [when, before, after] : cases) {
    // A new shade gives each case bytes of its own, so a picture decoded for an earlier case can't
    // pass for this one. The shade also serves as depth: the pictures of earlier cases stay in the
    // scene, and the new one has to cover them.
    const Pixel colour{200, 100, shade += 10, 255};
    const std::string bytes = encodePng(Pixels(20, 20, colour));
    if (before) before(bytes);
    Picture* shown = box(sceneRoot(), "picture", {}, 20, 20, {}, int(shade));
    shown->setTexture(Texture::fromFile("sample", bytes));
    shown->texture()->prepareForDrawing();
    if (after) after(bytes);
    Loop::frame();
    EXPECT_EQ(pixelAt(captureScreen(), {}), colour) << when;
  }
  Drawing::setDrawingWithoutCard(false);
}

TEST_F(DrawingTest, AShrunkenTextureAveragesFineLinesAndKeepsItsSize) {
  // One red column comes with three blue ones: (200 + 3 x 16) / 4 = 62 for red and (10 + 3 x 200)
  // / 4 = 152 for blue. Taking every fourth column without averaging would show one of the two
  // pure colours.
  const Pixel red{200, 10, 10, 255}, mixed{62, 10, 152, 255};
  Pixels lines(162, 162);  // the left half has no lines
  for (int y = 0; y < lines.height; ++y)
    for (int x = 82; x < lines.width; ++x) lines.at(x, y) = x % 4 == 0 ? red : Pixel{16, 10, 200, 255};
  Picture* picture = box(sceneRoot(), "picture", {}, 81, 81, {}, 1);
  picture->setTexture(Texture::fromFile("sample", encodePng(lines)));
  picture->texture()->shrink(4);
  picture->texture()->prepareForDrawing();
  Loop::frame();
  const Ref<Texture> seen = captureScreen();
  EXPECT_FALSE(differs(pixelAt(seen, {20, 0}), mixed));
  EXPECT_FALSE(differs(pixelAt(seen, {36, 30}), mixed));
  // The left half is transparent, and the averaged lines must not spread into it.
  EXPECT_TRUE(differs(pixelAt(seen, {-5, 0}), mixed));
  EXPECT_EQ(picture->texture()->width(), 162);
}

TEST_F(DrawingTest, ATextureOnTheGraphicsCardGrowsWithTheBlocksSetOnIt) {
  const auto texture = Texture::onCard(4096, 64);
  Picture* picture = box(sceneRoot(), "picture", {}, 1024, 16, {}, 1);
  picture->setTexture(texture);
  // The picture shows 4096 columns on 1024 units, four to a unit, with its left edge at -512.
  // Adding 1 keeps the point away from the edge of a block: column 48 is read at -499, where
  // columns 52 to 55 are shown.
  const auto seenAt = [&](int column) { return pixelAt(captureScreen(), {float(column) / 4 - 512 + 1, 0}); };
  const Pixel red{200, 10, 10, 255}, blue{10, 10, 200, 255};
  texture->setBlock(40, 0, Pixels(20, 64, red));
  EXPECT_EQ(seenAt(48), red);
  // With columns 40 to 59 set, a sheet 1024 wide is enough for now. Reading 2000 columns from 59
  // on goes past its end, where the pixels must come back transparent.
  EXPECT_EQ(texture->region().sheet->width, 1024);
  EXPECT_EQ(texture->block(59, 0, 2000, 1).data.back(), Pixel());
  // Column 3000 lies beyond the sheet, which has to grow without losing the red block.
  texture->setBlock(3000, 0, Pixels(20, 64, blue));
  Loop::frame();
  EXPECT_EQ(seenAt(48), red);
  EXPECT_EQ(seenAt(3008), blue);
  EXPECT_EQ(texture->block(3000, 0, 1, 1).data[0], blue);
}

TEST_F(DrawingTest, UnusedTexturesLeaveAFullGraphicsCardUntilTheyAreDrawnAgain) {
  const auto fromFile = [](Pixel colour, int side) {
    return Texture::fromFile("sample", encodePng(Pixels(side, side, colour)));
  };
  const Pixel red{200, 10, 10, 255}, blue{10, 10, 200, 255};
  const Ref<Texture> closed = fromFile(red, 20), shown = fromFile(blue, 20), ofThePlace = fromFile(red, 1100);
  Picture* picture = box(sceneRoot(), "picture", {}, 20, 20, {}, 1);
  const auto draw = [&](const Ref<Texture>& texture, int frames) {
    picture->setTexture(texture);
    while (frames--) Loop::frame();
    return pixelAt(captureScreen(), {});
  };
  // A texture that gets a new place gets a new version with it. Asking for the region of a removed
  // texture brings it back, so a changed version shows that it was gone.
  const auto placeOf = [](const Ref<Texture>& texture) { return texture->region().version; };
  Drawing::setDrawingWithoutCard(true);  // without this only the last frame is drawn
  draw(ofThePlace, 1);
  draw(closed, 1);
  const auto before = std::array{placeOf(closed), placeOf(ofThePlace)};
  // After 40 frames with another picture, `closed` and `ofThePlace` count as unused.
  draw(shown, 40);
  const uint32_t stays = placeOf(shown);
  // A limit of 0 asks for everything that may go to be removed; what is on the screen has to stay
  // even so.
  TextureMemory::keepWithin(0);
  EXPECT_EQ(placeOf(shown), stays);
  EXPECT_EQ(placeOf(ofThePlace), before[1])
      << "a large texture of the current place stays, as the player sees it again when a screen closes";
  EXPECT_NE(placeOf(closed), before[0]);
  EXPECT_EQ(draw(closed, 1), red);

  draw(shown, 40);
  freeAfterLeavingPlace();
  TextureMemory::keepWithin(0);
  EXPECT_NE(placeOf(ofThePlace), before[1]) << "a large texture is removed once its place is left";
  Drawing::setDrawingWithoutCard(false);
}

// While it exists, no block of memory this large can be allocated.
struct NoMemory {
  static constexpr size_t kLarge = 200'000;
  // Two steps are needed. The limit on the address space stops the process from getting more
  // memory from the system, and the loop takes the blocks of this size that are still free in the
  // heap. The hard limit is left as it was, because an ordinary process couldn't raise it again.
  NoMemory() {
    getrlimit(RLIMIT_AS, &usual);
    const rlimit none{1, usual.rlim_max};
    setrlimit(RLIMIT_AS, &none);
    while (void* block = std::malloc(kLarge)) taken.emplace_front(block, &std::free);
  }
  // The limit is lifted first. The blocks in `taken` are freed after this body, when the members
  // are destroyed.
  ~NoMemory() { setrlimit(RLIMIT_AS, &usual); }
  rlimit usual;
  std::forward_list<std::unique_ptr<void, decltype(&std::free)>> taken;
};

TEST_F(DrawingTest, APictureIsDrawnAfterItsFirstAllocationFailed) {
#if __has_feature(address_sanitizer)
  GTEST_SKIP() << "the sanitizer ends a program that finds no memory";
#endif
  const Pixel red{200, 10, 10, 255};
  const Ref<Texture> texture = Texture::fromFile("sample", encodePng(Pixels(500, 500, red)));
  Drawing::setDrawingWithoutCard(true);  // without this nothing is loaded ahead of being drawn
  texture->prepareForDrawing();
  // Waits until the picture is decoded: from then on only its place on a sheet needs memory.
  std::this_thread::sleep_for(std::chrono::milliseconds(200));
  {
    // Lives only in this inner block, so there is memory again when the picture is drawn below.
    const NoMemory now;
    EXPECT_THROW(texture->region(), std::bad_alloc);
  }
  TextureMemory::keepWithin(0);
  // The failed attempt must not leave the texture marked as placed: the next frame has to ask for
  // a place again and get it.
  box(sceneRoot(), "picture", {}, 20, 20, {}, 1)->setTexture(texture);
  Loop::frame();
  EXPECT_EQ(pixelAt(captureScreen(), {}), red);
  Drawing::setDrawingWithoutCard(false);
}

TEST(Pictures, FramesOfAGifAreDrawnOverTheEarlierOnes) {
  using namespace std::string_literals;
  // A GIF of 2 x 1 pixels with the colours red and blue.
  const std::string head = "GIF89a\2\0\1\0\x80\0\0\xFF\0\0\0\0\xFF"s;
  const std::string redLeft = ",\0\0\0\0\1\0\1\0\0\2\2D\1\0"s, blueRight = ",\1\0\0\0\1\0\1\0\0\2\2L\1\0"s;
  const Pixel red{255, 0, 0, 255}, blue{0, 0, 255, 255}, none;
  // `last` is the final picture, with what the frames have left on it. A second frame that is cut
  // off or lies outside leaves the red pixel of the first as it was. The vast file has "N N " for
  // its size; as a GIF stores the low byte first, both sides are 0x204E = 8270, and no picture
  // comes back at all.
  const struct {
    const char* what;
    std::string bytes;
    std::vector<Pixel> last;
  } cases[] = {{"stays", head + redLeft + blueRight + ";", {red, blue}},
               {"is cleared", head + "!\xF9\4\x08\4\0\0\0"s + redLeft + blueRight + ";", {none, blue}},
               {"transparent", head + redLeft + "!\xF9\4\1\4\0\1\0"s + blueRight + ";", {red, none}},
               {"cut off", head + redLeft + blueRight.substr(0, 12), {red, none}},
               {"outside", head + redLeft + ",N N \1\0\1\0\0\2\2L\1\0;"s, {red, none}},
               {"vast", "GIF89aN N " + head.substr(10) + redLeft + ";", {}}};
  for (const auto& one : cases) {
    const auto pictures = decodeGif(one.bytes);
    EXPECT_EQ(pictures.empty() ? std::vector<Pixel>() : pictures.back().first.data, one.last) << one.what;
  }
  // The delay of 4 in the file counts hundredths of a second and is returned as 40 milliseconds.
  EXPECT_EQ(decodeGif(cases[1].bytes).at(0).second, 40);
}

// ---- everything at once, against a stored picture

TEST_F(DrawingTest, ASceneLooksLikeItsStoredPicture) {
  Node* root = addChild(nullptr, "root");
  root->add<Panel>();
  box(root, "wall", {0, 0}, 1600, 900, {0.96f, 0.90f, 0.82f, 1}, 0);

  // A list that scrolls between soft edges.
  Node* list = addChild(root, "list");
  list->setPosition(Vec3(-500, 0));
  auto* panel = list->add<Panel>();
  panel->setDepth(5);
  panel->setClipping(true);
  panel->setBaseRegion({0, 0, 420, 500});
  panel->setSoftness({0, 60});
  // The window shows y = -250 to 250, so of the ten rows the second to the seventh are seen. The
  // outer ones of these reach into the soft edges, which are 60 high.
  for (int i = 0; i < 10; ++i) {
    Node* row = addChild(list, "row");
    row->setPosition(Vec3(0, 300.0f - 90.0f * float(i)));
    box(row, "back", {}, 400, 80, {0.6f, 0.75f, 0.9f, 1}, 1);
    write(row, {}, "甜品 " + std::to_string(i) + " 号", 30, {0.2f, 0.2f, 0.3f, 1});
  }

  // A person between a table and the back of a chair. The depths of panels decide who covers whom.
  const auto standing = [&](const char* name, int depth, Vec2 at, int w, int h, Colour colour) {
    Node* node = addChild(root, name);
    node->add<Panel>()->setDepth(depth);
    box(node, name, at, w, h, colour, 0);
  };
  // Made in another order than they are drawn: the table has the lowest panel, then come the
  // person and the chair.
  standing("person", 20, {0, 40}, 80, 220, {0.9f, 0.5f, 0.6f, 1});
  standing("chair", 21, {30, -20}, 120, 90, {0.55f, 0.35f, 0.2f, 1});
  standing("table", 19, {-60, 0}, 160, 90, {0.75f, 0.55f, 0.35f, 1});

  const Colour brown{0.36f, 0.23f, 0.18f, 1};
  Label* title = write(root, {350, 300}, "绒铃纪事 Hello 123", 48, {1, 1, 1, 1});
  title->setEffect(LabelEffect::outline);
  title->setEffectDistance({3, 3});
  title->setEffectColour(brown);
  title->setGradient(true);
  title->setGradientBottom({1, 0.8f, 0.5f, 1});
  write(root, {350, 200}, "[8b4a3a]蛋糕🍰 x 3 [i]斜体[/i] [u]下划线[/u] [s]删除[/s] [5a6c88]店铺等级", 26, brown);
  Label* wrapped = write(root, {150, 140}, "", 24, brown);
  wrapped->setFit(LabelFit::growHeight);
  wrapped->setPivot(Pivot::topLeft);
  wrapped->setWidth(400);
  wrapped->setText("欢迎来到这家小小的甜品店，今天的推荐是草莓奶油蛋糕。请在柜台前排队，我们马上就来！");
  Label* shadowed = write(root, {350, -160}, "影子 Shadow", 40, {0.95f, 0.45f, 0.5f, 1});
  shadowed->setEffect(LabelEffect::shadow);
  shadowed->setEffectDistance({3, 3});
  shadowed->setEffectColour({0, 0, 0, 0.4f});
  write(root, {350, -260}, "转动的字", 40, {0.2f, 0.5f, 0.4f, 1})->node->setRotation({0, 0, 15});
  write(root, {350, -360}, "12:30 - 1,234", 24, brown);

  Pixels frame(12, 12, {139, 74, 58, 255});  // a dark border round a light middle
  for (int y = 3; y < 9; ++y)
    for (int x = 3; x < 9; ++x) frame.at(x, y) = {255, 220, uint8_t(100 + 20 * y), 255};
  // The borders of 4 take in the three dark pixels and a light one, so a sliced sprite keeps its
  // corners while the inner 4 x 4 pixels are stretched.
  const auto atlas = make<Atlas>("frame 0 0 12 12 4 4 4 4\n", frame);
  // Sprites of 110 x 70 are placed 120 apart across and 90 upwards, so that they don't touch.
  const auto sprite = [&](Vec2 at, SpriteType type, FillWay way, float amount, const char* shader) {
    auto* made = addChild(root, "sprite")->add<Sprite>();
    made->setAtlas(atlas);
    made->setSprite("frame");
    made->setSize(110, 70);
    made->setType(type);
    made->setWay(way);
    made->setAmount(amount);
    made->setShader(shader);
    made->node->setPosition(at);
    made->setDepth(3);
  };
  sprite({-150, -350}, SpriteType::simple, FillWay::horizontal, 1, "");
  sprite({-30, -350}, SpriteType::sliced, FillWay::horizontal, 1, "Hidden/Unlit/Transparent Colored hui 2");
  sprite({90, -350}, SpriteType::filled, FillWay::horizontal, 0.8f, "");
  sprite({-150, -260}, SpriteType::filled, FillWay::vertical, 0.6f, "");
  sprite({-30, -260}, SpriteType::filled, FillWay::round, 0.7f, "");
  sprite({90, -260}, SpriteType::sliced, FillWay::horizontal, 1, "myshader/yellow");

  Loop::frame();
  const auto shot = captureScreen();
  const std::string folder = Files::packaged + "../../tests/pictures/";
  // If the file can't be read, the empty bytes give the 8 x 8 placeholder. Its size doesn't match,
  // the difference stays at 1e9, and the test fails after storing the current picture.
  const auto stored = Texture::fromFile("sample", Files::read(folder + "scene.png").value_or(""), true);
  double difference = 1e9;
  if (stored->width() == shot->width() && stored->height() == shot->height()) {
    difference = 0;
    const Pixels a = stored->block(0, 0, shot->width(), shot->height());
    const Pixels b = shot->block(0, 0, shot->width(), shot->height());
    for (size_t i = 0; i < a.data.size(); ++i)
      difference += std::abs(a.data[i].r - b.data[i].r) + std::abs(a.data[i].g - b.data[i].g) +
                    std::abs(a.data[i].b - b.data[i].b);
    // The mean over red, green and blue of the whole screen. With 1600 x 900 x 3 = 4,320,000
    // values, 0.02 allows a sum of 86,400, about as much as 112 pixels that turn from black to
    // white.
    difference /= double(a.data.size()) * 3;
  }
  // Another version of Mesa rounds differently, which changes less than a missing letter does.
  if (difference > 0.02) Files::write("scene.now.png", shot->png());
  EXPECT_LE(difference, 0.02) << "see scene.now.png; if it is right, store it as " << folder << "scene.png";
}

}  // namespace game
