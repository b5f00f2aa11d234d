/*
 * Tests how pictures, scripts and other resources are found and loaded, and how widgets are laid
 * out on different screens. ResourcesTest moves the package into the data folder, writes packaged
 * and downloaded files and asks PlatformTools and ResManager for them. The other tests build nodes
 * in memory and compare sizes and places. Paths, flags and the screen's shape are static, so tests
 * that change them have to put them back.
 */
#include <gtest/gtest.h>

#include "common/installation.h"
#include "engine/draw/mesh.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/motion/tween.h"
#include "engine/script/script.h"
#include "resources/res_manager.h"
#include "restaurant/scene/simple_game.h"
#include "ui/blocks/resources/adapted.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/texture_manager.h"

namespace game {

// Gives each test a package of its own.
struct ResourcesTest : testing::Test {
  void SetUp() override {
    Files::packaged = Files::data + "packaged/";
    ResManager::wwwsrcpath1.clear();
    // Replaces the real check of scripts: bytes that end in "signed" are trusted.
    setTrust([](const std::string&, const std::string& bytes) { return bytes.ends_with("signed"); });
  }
  void TearDown() override {
    Files::packaged = packaged;
    ResManager::wwwsrcpath1.clear();
    ResManager::luapool.clear();
    ResManager::halftexflag = ResManager::luaoneflag = PlatformTools::useStreamingAssets = false;
    setTrust({});
  }
  static std::string downloads() { return PlatformTools::mainResourcePath(); }
  static Array<byte> bytesOf(const std::string& text) {
    Array<byte> bytes;
    bytes.raw().assign(text.begin(), text.end());
    return bytes;
  }
  static std::string png(int width, int height) { return encodePng(Pixels(width, height, {200, 100, 50, 255})); }

  // Initialized before SetUp changes the path, so it holds the real one.
  const std::string packaged = Files::packaged;
};

TEST_F(ResourcesTest, ADownloadedFileReplacesThePackagedOneIfItIsTrusted) {
  // A null pointer means that no file is written, unlike "", an empty file. An empty download is
  // opened as it is, but as text it gives way to the packaged file. Trust matters under mylua and
  // story: "new" in def isn't signed and still wins. A path that leads out of the folder finds
  // nothing.
  const struct {
    const char *path, *downloaded, *packaged;
    const char *opened, *asText;  // what PlatformTools opens, and what ResManager returns as text
  } cases[] = {{"def/a.bin", "new", "old", "new", "new"},
               {"def/b.bin", nullptr, "old", "old", "old"},
               {"def/c.bin", "", "old", "", "old"},
               {"def/d.bin", nullptr, "", nullptr, ""},
               {"mylua/e.txt", "forged", "old", "old", "old"},
               {"story/f.lua", "forged", nullptr, nullptr, ""},
               {"mylua/g.lua", "signed", "old", "signed", "signed"},
               {"../settings.txt", "secret", nullptr, nullptr, ""}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.path);
    if (one.downloaded) Files::write(downloads() + one.path, one.downloaded);
    if (one.packaged) Files::write(Files::packaged + one.path, one.packaged);
    const auto reader = PlatformTools::getSdCardResource(one.path);
    ASSERT_EQ(bool(reader), one.opened != nullptr);
    if (reader) EXPECT_EQ(reader->source().all(), one.opened);
    EXPECT_EQ(ResManager::getLuaText(one.path), one.asText);
  }
  PlatformTools::useStreamingAssets = true;
  EXPECT_EQ(PlatformTools::getSdCardResource("def/a.bin")->source().all(), "old");
}

TEST_F(ResourcesTest, APackageOfScriptsLoadsWholeOrNotAtAll) {
  using namespace std::string_literals;
  // A count of 4 bytes, then for each script a name with a length of 2 bytes and a text with a
  // length of 4: 4 + 2 * (2 + 1 + 4 + 3) = 24 bytes. The suffix s keeps the zeros. None of the
  // lengths from 0 to 23 may leave a part of it in the pool.
  const std::string packed = "\0\0\0\2\0\1a\0\0\0\3one\0\1b\0\0\0\3two"s;
  ResManager::luaoneflag = true;
  for (size_t length = 0; length < packed.size(); ++length) {
    Files::write(Files::packaged + "luares/mylua", packed.substr(0, length));
    ResManager::readalllua();
    ASSERT_TRUE(ResManager::luapool.empty()) << length;
  }
  Files::write(Files::packaged + "luares/mylua", packed);
  // A package outside the packaged folder is ignored, even if it has a script of the same name.
  Files::write(Files::data + "luares/mylua", "\0\0\0\1\0\1b\0\0\0\6forged"s);
  ResManager::readalllua();
  EXPECT_EQ(ResManager::getLuaText("b"), "two");
}

TEST_F(ResourcesTest, DevicesWithLittleMemoryUseHalfSizePictures) {
  for (const int megabytes : {2500, 2499}) {
    overrideSetting("system_memory", std::to_string(megabytes));
    ResManager::testhalf();
    EXPECT_EQ(ResManager::halftexflag, megabytes == 2499);
  }
  overrideSetting("system_memory", "8192");
  // Each side is halved and rounded down to an even number: 26 gives 13, then 12, and 7 gives 3,
  // then 2. A side of 3 ends at 0, so no copy is made.
  const struct {
    std::string name;
    int width, height;
    int halfWidth, halfHeight;  // of the copy at half size; 0 = there is none
  } cases[] = {{"bg/a", 24, 26, 12, 12},
               {"spriteH/b", 7, 8, 2, 4},
               {"bg/c", 3, 40, 0, 0},
               {"other/d", 8, 8, 0, 0},
               {"../bg/e", 8, 8, 0, 0}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.name);
    ResManager::ScaleTextureFile(downloads() + one.name + ".png", bytesOf(png(one.width, one.height)));
    const Pixels half = decodePicture(Files::read(downloads() + one.name + "_s.png").value_or(""));
    EXPECT_EQ(std::pair(half.width, half.height), std::pair(one.halfWidth, one.halfHeight));
    if (!half.empty()) EXPECT_EQ(half.at(1, 1), (Pixel{200, 100, 50, 255}));
  }
  Files::write(Files::packaged + "bg/c.png", png(3, 40));
  EXPECT_EQ(ResManager::getTex11("bg/a_s")->width(), 12);
  EXPECT_EQ(ResManager::getTex11("bg/c_s.png")->height(), 40) << "without a half-size copy, the full size is loaded";
  EXPECT_EQ(ResManager::getTex11("bg/c_s.png")->name, "c_s");
  // getTex11111 doesn't fall back on the full size as getTex11 does above.
  EXPECT_EQ(ResManager::getTex11111("bg/c_s")->height(), 8) << "a missing picture is replaced by a small one";
}

TEST(Pictures, HalfSizePicturesAreShownAtFullSizeAlsoAfterAChange) {
  auto* picture = newTemplate("ground")->add<Picture>();
  picture->setSize(1600, 900);
  // The second 30 is a new texture of the same size. Doubling the size on view instead of the
  // texture's would give 120.
  for (const int half : {8, 30, 30}) {
    picture->setTexture(make<Texture>(half, half));
    ResManager::MakePixelPerfectHalf(picture);
    EXPECT_EQ(picture->width(), 2 * half);
  }
}

TEST(Pictures, CompressedBlocksMustFillThePicture) {
  auto* picture = newTemplate("head")->add<Picture>();
  const Array<byte> block = {0x00, 0xF8, 0x1F, 0x00, 0xE4, 0, 0, 0};
  TextureManager::loadImage(block, 4, 4, picture);
  EXPECT_EQ(picture->texture()->width(), 4);
  // One block of 8 bytes covers 4 x 4 pixels, so a width of 5 needs two. Sides of 2^30 need 2^56
  // blocks, a number that must not wrap round in 32 bits and pass as a small one.
  EXPECT_THROW(TextureManager::loadImage(block, 5, 4, picture), Failure);
  EXPECT_THROW(TextureManager::loadImage(block, 1 << 30, 1 << 30, picture), Failure);
}

TEST(PlatformTools, CombinedMeshesStayInPlace) {
  Node* root = newTemplate("root");
  root->setPosition({500, 0});
  for (const float x : {10.0f, 20.0f}) {
    auto* part = addChild(root, "part")->add<MeshView>();
    part->node->setPosition({x, 0});
    part->mesh = make<Mesh>();
    part->mesh->vertices = {{0, 0}, {1, 0}, {0, 1}};
    part->mesh->parts = {{0, 1, 2}};
  }
  PlatformTools::combineMesh(root->add<Panel>());
  const Mesh& whole = *root->get<MeshView>()->mesh;
  // The second vertex of the second part: 1 + 20. The root's own 500 isn't added, as the combined
  // mesh hangs on the root. The second part's indices go up by the 3 vertices before it.
  EXPECT_EQ(whole.vertices.at(4), (Vec2{21, 0}));
  EXPECT_EQ(whole.parts.at(1), (std::vector{3, 4, 5}));
  EXPECT_EQ(root->all<MeshView>().size(), 1u);
}

TEST(Screens, DesignsAreCentredOnScreensOfOtherShapes) {
  // A corner is half the difference between the design of 1600 x 900 and the units, plus 88 across
  // for the notch: (1600 - 1800) / 2 + 88 = -12, and (900 - 1200) / 2 = -150.
  const struct {
    int width, height;
    Vec2 units, corner;  // where the lower left corner of a design is drawn, clear of the notch
  } cases[] = {{2160, 1080, {1800, 900}, {-12, 0}},
               {2048, 1536, {1600, 1200}, {88, -150}},
               {1280, 800, {1600, 1000}, {88, -50}},
               {1920, 1080, {1600, 900}, {88, 0}}};
  AdaptiveScreen::setFringe(true);
  for (const auto& one : cases) {
    AdaptiveScreen::caleScreenShadow(one.width, one.height);
    SimpleGame::measureScreen(one.width, one.height);
    Node* node = newTemplate("widget");
    const Widget* widget = node->add<Widget>();
    const PositionTween* tween = node->add<PositionTween>();
    AdaptiveUI::adjustAdapter(node, AdaptiveType::TYPE_BG);
    AdaptiveUI::adjustAdapter(node, AdaptiveType::TYPE_BL, nullptr, true);
    EXPECT_EQ((Vec2{float(widget->width()), float(widget->height())}), one.units) << one.width;
    EXPECT_EQ((Vec2{float(CTGlobal::realWidth), float(CTGlobal::realHeight)}), one.units) << one.width;
    EXPECT_EQ(Vec2(node->position()), one.corner) << one.width;
    // The tween must end at the same corner, or it would carry the widget away from it.
    EXPECT_EQ(Vec2(tween->to), one.corner) << one.width;
  }
  AdaptiveScreen::setFringe(false);
}

static std::string laidOut(AdaptiveType as, Vec2 first, Vec2 then) {
  const auto shape = [](Vec2 screen) { AdaptiveScreen::caleScreenShadow(int(screen.x), int(screen.y)); };
  Node* node = newTemplate("widget");
  node->setPosition({300, 200});
  Widget* widget = node->add<Widget>();
  widget->setSize(800, 600);
  Panel* panel = node->add<Panel>();
  panel->setBaseRegion({0, 0, 700, 500});
  shape(first);
  AdaptiveUI::adjustAdapter(node, as, node);
  shape(then);
  // adjustAdapter has added the Adapted, which lays the node out again for the current shape.
  node->get<Adapted>()->follow();
  const Vec3 at = node->position(), scale = node->scale();
  const Vec2 view = panel->viewSize();
  char text[200];
  // Rounded to a few decimals, so that tiny differences between the two ways don't count.
  std::snprintf(text, sizeof text, "at %.2f %.2f, scale %.3f %.3f, %d x %d, shows %.1f x %.1f", at.x, at.y, scale.x,
                scale.y, widget->width(), widget->height(), view.x, view.y);
  return text;
}

// Passing the same shape twice gives what a new widget would get; a widget opened at another shape
// must arrive at the same.
TEST(Screens, AnOpenWidgetFollowsANewScreenShapeLikeANewWidget) {
  const Vec2 shapes[] = {{1600, 900}, {2160, 1080}, {2048, 1536}};
  for (int as = 0; as <= int(AdaptiveType::TYPE_IMG_HEIGHT_1z4); ++as)
    for (const Vec2 before : shapes)
      for (const Vec2 now : shapes)
        EXPECT_EQ(laidOut(AdaptiveType(as), before, now), laidOut(AdaptiveType(as), now, now)) << as << " " << now.x;
  AdaptiveScreen::caleScreenShadow(1600, 900);
}

}  // namespace game
