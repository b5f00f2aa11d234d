/*
 * Checks the animation code that draws into meshes, from texture regions and drawing passes up to
 * whole players and widgets. BytesWriter produces small group and ".ani" files, the fixture's
 * helpers register them and return players, and the tests compare the vertices, colours and
 * texture coordinates with values worked out by hand. Files have y downwards while most meshes
 * have it upwards, which explains many of the changed signs. Players of one file share its data,
 * so the fixture empties the caches after each test.
 */
#include "anim/ani/pellix_nodes.h"
#include "anim/dov/dov_nodes.h"
#include "anim/groups/action_group.h"
#include "anim/mesh/geometry_drawer.h"
#include "anim/mesh/shape.h"
#include "tests/unit/animation_files.h"

namespace game {

namespace {

// Writes values one after the other as big-endian bytes.
struct BytesWriter {
  JavaReader out;
  BytesWriter() { out.initBinaryWrite(); }
  // The type of the list has to match the writer's parameter, so a number can't be written in
  // another width by mistake. Returning the writer lets a file be put together in one expression.
  template <class T>
  BytesWriter& put(void (JavaReader::*write)(T), std::initializer_list<T> values) {
    for (const T value : values) (out.*write)(value);
    return *this;
  }
  BytesWriter& u8(byte value) { return put(&JavaReader::writeByte, {value}); }
  BytesWriter& i16(std::initializer_list<int16_t> values) { return put(&JavaReader::writeShort, values); }
  BytesWriter& i32(int value) { return put(&JavaReader::writeInt, {value}); }
  BytesWriter& f32(std::initializer_list<float> values) { return put(&JavaReader::writeFloat, values); }
  BytesWriter& text(const std::string& value) { return out.writeUTF(value), *this; }
  std::string bytes() const { return std::string(out.sink().all()); }
};

// Compares by distance, since turned corners are rarely exact in floating point.
void expectAt(Vec2 point, Vec2 wanted) { EXPECT_LT((point - wanted).length(), 0.001f) << point.x << ", " << point.y; }

struct MeshesTest : AnimationFiles {
  // Without this a later test would get the group or ".ani" cached under the same name and not its
  // own file.
  ~MeshesTest() {
    DovPlayerr::clearAll();
    ActionGroup::cleartexlist();
    PellixPlayer::vPlayer().clear();
  }

  // A group with one module of 120 x 80 at (16, 8). Frame 0 shows it at (10, 20), half transparent, and has a collision
  // area. Frame 1 shows it turned. Action 0 has three steps of 50, 120 and 0 ms; action 1 has none.
  static std::string groupFile() {
    // The image is registered along with the bytes, so whoever uses this file can also draw it.
    files["spriteH/sheet.png"] = picture(256, 128);
    BytesWriter file;
    file.u8(1).text("sheet").i16({1}).u8(0).i16({16, 8, 120, 80}).u8(0).i16({2});
    for (const int16_t turn : {int16_t(0), int16_t(90)}) {
      file.i16({0, 0, 0}).f32({1, 1, 1}).i16({0, 0, 1});
      file.i16({0, 10, 20, turn, 0, 0}).f32({0.5f, 1, 1}).i16({0, 0});
      file.u8(1).i16({2, 10, -6, 30, 6});
    }
    return file.i16({2}).u8(0).i16({3, 0, 50, 1, 120, 0, 0}).u8(0).i16({0}).bytes();
  }
  static Ref<DovPlayerr> groupPlayer(const std::string& name = "group") {
    // Keeps a file that the test has registered under this name.
    files.try_emplace("spriteH/group.bin", groupFile());
    const auto player = make<DovPlayerr>();
    player->setDovPlayerr(name, false, true, false);
    return player;
  }

  // An ".ani" with one module of 21 x 10. Frame 0 shows it at (4, 6); frame 1 half transparent, twice as wide and
  // turned by 30 degrees. Action 0 has steps of 3 ticks and 1, is moved by (100, 50) and drawn at half size. Action 1
  // has one step and is turned.
  static std::string aniFile(int16_t lastFrame = 1) {
    BytesWriter file;
    file.u8(1).text("Textures/fire.png").i32(1).i32(0).i16({0, 0, 21, 10}).i32(2);
    // Alpha and the two scales are stored in tenths: 5 is half transparent and 20 twice as wide.
    file.i16({1, 0, 4, 6, 0, 10, 10, 10}).i16({1, 15, 25, 8, 4}).i16({1, 0, 0, 0, 30, 5, 20, 10}).i16({0});
    // A step is a frame and its number of ticks. A lastFrame of 2 points past the two frames.
    file.i32(2).text("walk").i16({100, 50}).f32({0.5f, 0.5f}).i32(0).i16({2, 0, 3, lastFrame, 1});
    return file.text("lean").i16({0, 0}).f32({1, 1}).i32(90).i16({1, 0, 1}).bytes();
  }
  static Ref<PellixPlayer> aniPlayer(const std::string& name = "hero") {
    files.try_emplace("hero.ani", aniFile());
    const auto player = make<PellixPlayer>();
    player->setPlayerPath(name);
    return player;
  }
};

}  // namespace

// ---- regions and meshes

TEST_F(MeshesTest, RegionsConvertBetweenPixelsAndTextureCoordinates) {
  const auto edges = [](const Ref<TextureRegion>& r) { return Vec4{r->u, r->v, r->u2, r->v2}; };
  const auto region = make<TextureRegion>(make<Texture>(64, 32), 32, 8, 16, 8);
  EXPECT_EQ(edges(region), (Vec4{0.5f, 0.25f, 0.75f, 0.5f}));
  // Whole turns are dropped but the sign stays: u goes from 1.25 to 0.25, while v remains at
  // -0.25.
  region->scroll(0.75f, -0.5f);
  EXPECT_EQ(edges(region), (Vec4{0.25f, -0.25f, 0.5f, 0}));

  region->setRegion(32, 0, -16, 5);
  EXPECT_TRUE(region->isFlipX());
  // In a flipped region u2 is the left edge and stays where it is, at 16 / 64. The width moves u
  // to 24 / 64, which is why x is now 24.
  region->setRegionWidth(8);
  EXPECT_EQ(std::tuple(region->getRegionX(), region->u2, region->regionWidth), std::tuple(24, 0.25f, 8));

  const auto part = make<TextureRegion>();
  // The inner region counts from the outer one's corner, so it begins at (32, 16) in the texture.
  part->setRegion(make<TextureRegion>(make<Texture>(64, 32), 16, 8, 32, 16), 16, 8, 16, 8);
  EXPECT_EQ(edges(part), (Vec4{0.5f, 0.5f, 0.75f, 0.75f}));
  // Moving the left or top edge leaves the opposite one in place: the region grows from 16 to 48 -
  // 8 = 40 wide and from 8 to 24 high.
  part->setRegionX(8);
  part->setRegionY(0);
  part->flip(false, true);
  EXPECT_EQ(edges(part), (Vec4{0.125f, 0.75f, 0.75f, 0}));
  EXPECT_EQ(std::pair(part->regionWidth, part->regionHeight), std::pair(40, 24));

  const auto pixel = make<TextureRegion>(make<Texture>(100, 100), 10, 10, 1, 1);
  // A region of one pixel is narrowed by a quarter of a pixel on each side: 10.25 / 100 and 10.75
  // / 100.
  EXPECT_FLOAT_EQ(pixel->u, 0.1025f);
  EXPECT_FLOAT_EQ(pixel->v2, 0.1075f);

  // Only complete tiles count. The 4 columns and 6 rows of pixels left over are dropped.
  const auto tiles = TextureRegion::split(make<Texture>(100, 70), 32, 32);
  ASSERT_EQ(std::pair(tiles.size(), tiles[1].size()), std::pair(2, 3));
  EXPECT_EQ(std::pair(tiles[1][2]->getRegionX(), tiles[1][2]->getRegionY()), std::pair(64, 32));
  EXPECT_TRUE(region->split(8, 0).empty());
  EXPECT_THROW(make<TextureRegion>(Ref<Texture>()), Failure);
}

TEST_F(MeshesTest, ADrawingPassIsSplitWhereTheMaterialChanges) {
  Node* node = addChild(nullptr);
  const auto group = MeshGroupRender::on(node);
  const auto a = make<Look>(), b = make<Look>();
  const auto region = make<TextureRegion>(make<Texture>(128, 64), 0, 0, 64, 32);
  // Turned about its centre (5, 10), the 10 x 20 quad covers x -5 to 15 and y 5 to 15, and its
  // first corner goes from (0, 0) to (15, 5).
  group->drawModule(a, region, 0, 0, 10, 20, 90, 0.5f);
  // Doubled about the origin (5, 10), this one runs from (-5, -10) to (15, 30).
  group->drawModule(a, region, 0, 0, 5, 10, 10, 20, 2, 2, 0, 1);
  // An image is centred on its position: the first corner is (100 - 64 / 2, 100 - 32 / 2).
  group->drawImage(b, region, 100, 100, 1, 1, 0, 1);
  group->drawImage(a, region, 0, 0, 1, 1, 0, 1);
  group->drawImage(a, region, 0, 0, 1, 1, 0, 1);
  group->endDrawed();

  const MeshView& view = *node->get<MeshView>();
  ASSERT_EQ(view.mesh->vertices.size(), 20u);
  for (const auto& [corner, at] : std::map<size_t, Vec2>{{0, {15, 5}}, {4, {-5, -10}}, {6, {15, 30}}, {8, {68, 84}}})
    expectAt(view.mesh->vertices[corner], at);
  expectAt(view.mesh->places[0], {0, 0.5f});
  // Full strength is 254 and not 255, so an alpha of 0.5 gives 127.
  EXPECT_EQ(view.mesh->colours[0], (Pixel{254, 254, 254, 127}));
  // Neighbouring quads with the same material share a part. The later quads with a can't join the
  // first part, as b has to be drawn between them.
  EXPECT_EQ(view.looks.raw(), (List<Ref<Look>>{a, b, a}.raw()));
  // Two triangles over the four corners of the third quad, which start at vertex 8.
  EXPECT_EQ(view.mesh->parts[1], (std::vector{8, 11, 10, 10, 9, 8}));

  group->endDrawed();
  EXPECT_EQ(view.mesh->parts.size(), 3u) << "an empty pass keeps what the last one drew";
  group->drawImage(b, region, 0, 0, 1, 1, 0, 1);
  group->endDrawed();
  // The next pass that draws something replaces all of the old mesh and its materials.
  EXPECT_EQ(std::pair(view.mesh->vertices.size(), view.looks.size()), std::pair(size_t(4), 1));
}

TEST_F(MeshesTest, LinesKeepTheirColourAndTheLastIsDrawnTwice) {
  auto* drawer = addChild(nullptr)->add<GeometryDrawer>();
  drawer->drawLine({-400, 0}, {400, 0});
  drawer->setColor(255, 0, 0, 255);
  drawer->drawLine({0, 0}, {0, 9});
  // Two lines and the repeated last one make three quads.
  ASSERT_EQ(drawer->ml->vertices.size(), 12u);
  // The corners lie 1 unit beyond the line's end in both directions.
  expectAt(drawer->ml->vertices[1], {-401, -1});
  EXPECT_EQ(drawer->ml->colours[3], (Pixel{1, 1, 0, 1}));
  // The colour is taken when a line is drawn, so the first line keeps the default one.
  EXPECT_EQ(drawer->ml->colours[4], (Pixel{255, 0, 0, 255}));
  drawer->drawText();
  EXPECT_EQ(drawer->ml->parts[0].size(), 13u * 6);
}

TEST_F(MeshesTest, ShapesAreClosedAndReuseTheirLinesWhenMoved) {
  Shape* shape = fromPrefab<Shape>("shape");
  shape->initSolidSector({}, 10, 0, 360, 8, true, 1, 1, {});
  EXPECT_EQ(shape->node->childCount(), 10);
  shape->initSolidSector({}, 10, 0, 120, 4, false, 1, 1, {});
  // The same number of lines as before, so the four existing ones are moved and no node is added.
  shape->drawSolidSector({5, 0}, 20, 0, 120, 4, false, 1, 0.5f, {});
  ASSERT_EQ(std::pair(shape->node->childCount(), shape->linelist.size()), std::pair(4, 4));
  // The corners are 120 / 4 = 30 degrees apart, at 0, 30, 60 and 90. The last line closes the
  // shape from the corner at 90 degrees to the first; the height is halved, so it begins at 20 *
  // 0.5 = 10.
  expectAt(shape->linelist[3]->begin, {5, 10});
  expectAt(shape->linelist[3]->end, {25, 0});

  shape->drawYuan({7, 8}, 100, 1, 7);
  EXPECT_EQ(std::pair(shape->node->childCount(), shape->linelist.size()), std::pair(7, 0));
  // 360 / 7 is cut to whole degrees. The centre (7, 8) isn't part of the corner's own position.
  expectAt(shape->node->childAt(1)->position(), {62.932f, 77.7146f});  // the second of seven corners, at 51 degrees
}

// ---- groups

TEST_F(MeshesTest, AGroupIsSharedUntilItsLastAnimationPlayerIsCleared) {
  const auto first = groupPlayer(), second = groupPlayer("group.bin");
  ASSERT_EQ(first->ag, second->ag);
  const auto frame = first->getFrame(0);
  EXPECT_EQ(frame->getRectangle()->toString(), "[10,20,120,80]");
  // The shift by (10, -5) is applied to a copy, as the next line shows: the frame is shared and
  // must not change.
  EXPECT_EQ(frame->getReformedCollisionAreas(10, -5)[0]->toString(), "[20,-11,30,6]");
  EXPECT_EQ(frame->getCollisionAreas(2)[0]->toString(), "[10,-6,30,6]");
  expectAt(frame->getCollisionAreaCenter(0, 90), {0, -20});
  EXPECT_EQ(first->getAction(0)->getFrameByTime(5), first->getFrame(1)) << "250 ms are 80 ms into the second play";

  // Clearing a player twice gives up its share once. Otherwise the second player would lose its
  // frames here.
  first->clear(), first->clear();
  EXPECT_EQ(second->ag->toString(), "frames=2 action=2");
  second->clear();
  EXPECT_EQ(second->ag->toString(), "frames=null action=null");
  EXPECT_TRUE(logged.empty());
}

TEST_F(MeshesTest, AGroupPlaysByTicksOfFiftyMilliseconds) {
  const auto player = groupPlayer();
  std::string steps;
  player->setLastCallback([&](int) { steps += "L"; });
  player->setFinishCallback([&](int) { steps += "F"; });
  player->setAction(0, 2);
  while (!player->isEndd()) {
    player->playAction();
    steps += std::to_string(player->currentFrameID) + (player->isCurrEndd() ? "|" : "");
  }
  // 50 ms take one tick, 120 ms are rounded up to three, and a step of 0 ms still takes one. The
  // tick with "|" is also the first of the next play. The callbacks run inside playAction(), so
  // their letters come before the frame.
  EXPECT_EQ(steps, "0111L20|111L2F0|");
  player->playBack();
  EXPECT_EQ(std::tuple(player->isEnd, player->currentFrameID, player->playCount), std::tuple(false, 2, 1));
  // Action 1 has no steps and action 2 doesn't exist. Both end at once and leave action 0 as the
  // current one.
  for (const int absent : {1, 2}) {
    player->playAction(absent, 1);
    EXPECT_EQ(std::pair(player->isEnd, player->currActionId), std::pair(true, 0));
  }
}

TEST_F(MeshesTest, AFrameIsDrawnInPlaceOrRotatedAboutItsOrigin) {
  ResManager::halftexflag = true;
  files["spriteH/sheet_s.png"] = picture(128, 64);
  const auto player = groupPlayer();
  const MeshBody& body = *player->getMeshGroup()->getMeshBody();
  player->paint();
  // The lower left corner of the module with y upwards: -(20 + 80) = -100.
  expectAt(body.vertices[0], {10, -100});
  // Coordinates are the same although the image is stored at half size.
  expectAt(body.uvs[1], {16 / 256.f, 1 - 8 / 128.f});
  EXPECT_EQ(body.colors[0].a, 127);
  player->getFrame(1)->paint(player->getMeshGroup());
  // Turned clockwise about its centre (70, -60), the module covers x 30 to 110 and y -120 to 0,
  // and the same corner is now at the top left.
  expectAt(body.vertices[0], {30, 0});

  player->setCenterRotateMode(true);
  player->paint();
  expectAt(body.vertices[0], {10, 20});
  player->setRotate(90);
  player->paint();
  // A clockwise quarter turn about the frame's origin takes (x, y) to (y, -x).
  expectAt(body.vertices[0], {20, -10});
}

TEST_F(MeshesTest, TheWidgetFitsItsFrameAndPassesItsClippingToTheMaterial) {
  files["spriteH/group.bin"] = groupFile();
  auto* panel = addChild(nullptr)->add<Panel>();
  panel->setClipping(true);
  panel->setBaseRegion({20, 0, 400, 200});
  panel->setSoftness({0, 4});
  auto* widget = addChild(panel->node.get())->add<UIDovPlayer2>();
  widget->setText("group");
  widget->setBoxCollider(widget->node->add<Collider>());
  widget->setShowRectLimit(60);
  widget->setFrame(0);
  // There is no frame 9, nor a fourth step in action 0. The widget keeps the size it got from
  // frame 0.
  widget->setFrame(9);
  widget->setActionFrame(0, 3);
  EXPECT_EQ(widget->uiCollider->size, Vec3(120, 80, 1));
  // The longer side of 120 is fitted into the limit of 60.
  EXPECT_EQ(widget->node->scale().x, 0.5f);
  auto& parameters = widget->player->ag->material[0]->vectors;
  // Half the panel's height divided by its softness is 100 / 4 = 25. A softness of 0 can't be
  // divided by and gives 1000.
  EXPECT_EQ(parameters["_ClipArgs0"], (Vec4{1000, 25, 0, 1}));
  // The panel's centre in units of half its width: -20 / 200.
  EXPECT_FLOAT_EQ(parameters["_ClipRange0"].x, -0.1f);
}

// ---- ".ani"

TEST_F(MeshesTest, AnimationPlayersOfOneAniFileShareAllButTheirMeshes) {
  const auto first = aniPlayer(), second = aniPlayer("hero.ani");
  EXPECT_EQ(first->getModule(0), second->getModule(0));
  // The file says 90; the sign is changed when it is read.
  EXPECT_EQ(first->getAction(1)->rotate, -90);
  // The area at (15, 25) relative to the given point (10, 20).
  EXPECT_EQ(first->getFrame(0)->getRectangle(0, 10, 20), (Rect{5, 5, 8, 4}));

  const MeshBody& body = *second->getMeshGroup()->getMeshBody();
  second->setAction(0, 1);
  second->setScale(2, 2);
  // The player's scale of 2 cancels the action's half size, so the module's upper left corner is
  // at (100 + 4, 50 - 6).
  expectAt(body.vertices[1], {104, 44});
  EXPECT_TRUE(first->getMeshGroup()->getMeshBody()->vertices.empty());

  second->playFrame(1);
  expectAt(body.vertices[3] - body.vertices[0], {36.3731f, -21});  // the module is 42 wide here, and turned clockwise
  EXPECT_EQ(body.colors[0].a, 127);
  second->getFrame(0)->paint(0, 0, 1, 1, 0, true);
  expectAt((body.vertices[0] + body.vertices[2]) * 0.5f, {-11, -14});

  first->setPlayerPath("gone");
  EXPECT_EQ(aniPlayer()->getActionCount(), 2) << "a new file for one animation player doesn't replace the other's";
}

TEST_F(MeshesTest, AnAniFileStopsOnItsLastStepAndItsStateCanBeSaved) {
  const auto player = aniPlayer();
  // Both 0 and 1 less than 0 differ from a plain count: 0 plays once, and -1 repeats until the 12
  // ticks are used up, which is three plays of 3 + 1 ticks.
  for (const auto& [loop, wanted] : {std::pair{0, "0001L"}, {2, "0001L0001L"}, {-1, "0001L0001L0001L"}}) {
    std::string steps;
    player->setAction(0, loop);
    // The frame is noted before the player moves on, so the first tick of an action is recorded
    // too.
    for (int tick = 0; tick < 12 && !player->isEndd(); ++tick, player->playAction())
      steps += std::to_string(player->CurrentFrame) + (player->isLastFrame() ? "L" : "");
    EXPECT_EQ(steps, wanted);
    // A finished player stays on the half transparent last frame. The endless one has just gone
    // back to frame 0, which is opaque.
    EXPECT_EQ(player->getMeshGroup()->getMeshBody()->colors[0].a, loop < 0 ? 254 : 127);
  }

  // Most values differ, so two fields read in the wrong order would show up. Saving must give the
  // same bytes again.
  const auto state = BytesWriter().i32(1).i32(0).i32(2).i32(3).i32(4).f32({5, 6, 7}).u8(1).bytes();
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(state));
  player->LoadData(stream);
  EXPECT_EQ(std::tuple(player->FrameCtime, player->Loop, player->scaleX, player->isEnd), std::tuple(2, 4, 6, true));
  stream.initBinaryWrite();
  player->SaveData(stream);
  EXPECT_EQ(stream.sink().all(), state);
}

TEST_F(MeshesTest, ADamagedFileIsLoggedOnceAndDrawsNothing) {
  files["spriteH/short.bin"] = groupFile().substr(0, 60);
  files["short.ani"] = aniFile().substr(0, 60);
  // The bytes are complete, but the last step names a frame that doesn't exist.
  files["astray.ani"] = aniFile(2);
  for (const std::string name : {"short", "missing"}) {
    logged.clear();
    auto* sprite = addChild(nullptr)->add<SpriteDovPlayer>();
    sprite->setText(name);
    // Repeats without end, so the sprite still tries to play in onFrame(). That must not add
    // another line to the log.
    sprite->setAction(0, -1);
    sprite->onFrame();
    EXPECT_EQ(logged.size(), 1u) << name;
    EXPECT_FALSE(sprite->node->get<MeshView>()->mesh);
  }
  for (const std::string name : {"short", "astray", "missing"}) {
    logged.clear();
    auto* widget = addChild(nullptr)->add<UIPellixPlayerNode>();
    widget->setText(name);
    widget->onStart();
    widget->onLateFrame();
    EXPECT_EQ(logged.size(), 1u) << name;
    EXPECT_FALSE(widget->material());
  }
  files["short.ani"] = aniFile();
  EXPECT_EQ(aniPlayer("short")->getFrameCount(), 2) << "a damaged file isn't cached";
}

}  // namespace game
