/*
 * Checks which furniture a blueprint takes from the player's records, which blueprint pictures
 * stay in the cache and its index file, and how a layout becomes a miniature. The cache tests fill
 * the static list in BlueImgManager, then read it back directly or after a simulated restart. The
 * miniature tests build the real restaurant first and wrap a hand-made layout in a ZhuangXiu,
 * whose lists of pieces are compared as numbers.
 */
#include "model/player/blocks/blueprints.h"

#include "common/codecs.h"
#include "common/installation.h"
#include "engine/host/files.h"
#include "model/rules/layouts.h"
#include "restaurant/decoration/blueprints/thumbnails.h"
#include "restaurant/decoration/blueprints/zhuang_xiu.h"
#include "tests/unit/own_player.h"
#include "tests/unit/with_restaurant.h"

namespace game::Sample {
namespace {

using namespace Statics;

class OwnBlueprints : public WithOwnPlayer {
 protected:
  // The cached pictures are static and would otherwise still be there in the next test.
  void TearDown() override {
    BlueImgManager::clearAll();
    BlueImgManager::imgBeans.clear();
    WithOwnPlayer::TearDown();
  }

  // Keeps the order of the list, so the tests compare the order of the entries as well as their
  // ids.
  static Numbers cached() { return valuesOf(BlueImgManager::imgBeans, &BlueImgBean::blueId); }
  // Acts out a restart: what is cached afterwards has to come from the index file.
  static void startAnew() {
    BlueImgManager::clearAll();
    BlueImgManager::readBlueImgData();
  }
};

TEST_F(OwnBlueprints, ContainOneFloorWithoutPersonalFurniture) {
  constexpr byte below = StorageFurniture::USE_IN_CAFE, above = StorageFurniture::USE_IN_STAFFROOM;
  // The chair has no floor and appears in neither layout. Of the two outer walls, one belongs to
  // the upper layout, after its furniture, and none to the lower one, although the first is marked
  // as used below.
  data->storageFurnitureList = {piece(TYPE_F_OUTWALL, 0, 1, below),
                                piece(TYPE_F_OUTWALL, 1, 2),
                                piece(TYPE_VENDING, 0, 3, below),
                                piece(TYPE_MONTHCARD, 0, 4, below),
                                piece(TYPE_FUNCTION, 0, 5, above),
                                piece(TYPE_TABLE, 0, 6, below),
                                piece(TYPE_CHAIR, 0, 7),
                                piece(TYPE_DECO, 0, 8, above)};
  const auto types = [&](bool upstairs) {
    return valuesOf(Layouts::of(*data, upstairs)->furnitures, &PomSimpleFurniture::type);
  };
  EXPECT_EQ(types(false), Numbers{TYPE_TABLE});
  EXPECT_EQ(types(true), (Numbers{TYPE_DECO, TYPE_F_OUTWALL}));
}

TEST_F(OwnBlueprints, AFullCacheKeepsOnlyOwnAndCollectedPictures) {
  data->blueprintBlock->mineIdList = {7, 300};
  data->blueprintBlock->markIdList = {20};
  logIn();
  // Fills the cache to its limit, so that asking for picture 1000 below forces a cleanup.
  for (int id = 1; id <= BlueImgManager::MAX_COUNT; ++id) BlueImgManager::getBluePrintImg(id)->useTime = id;
  // Both are added as own pictures, but 8 is not in mineIdList. The cleanup goes by the lists and
  // drops 8, leaving no file for it either.
  for (const int id : {7, 8}) BlueImgManager::addMineBluePrint(id, asBytes("picture"));
  BlueImgManager::getBluePrintImg(1000);
  EXPECT_EQ(cached(), (Numbers{300, 20, 7, 1000}));
  EXPECT_EQ(Files::list(BlueImgManager::imgPath()), std::vector<std::string>{"7.png"});
}

TEST_F(OwnBlueprints, ADamagedPictureIndexLoadsAsEmpty) {
  const std::string index = BlueImgManager::imgPath() + "manager";
  for (const int id : {5, 258}) BlueImgManager::getBluePrintImg(id)->useTime = 3;
  BlueImgManager::saveBlueImgData();
  // A record takes 12 bytes, high byte first: 4 for the id, here 1 * 256 + 2 = 258, and 8 for the
  // time, here 3. Four bytes precede the first record, so the second starts at 4 + 12 = 16. The
  // length is passed because the text contains zero bytes.
  EXPECT_EQ(Files::read(index)->substr(16), std::string("\0\0\1\2\0\0\0\0\0\0\0\3", 12));
  // Cached after saving, so it must be gone after the restart.
  BlueImgManager::getBluePrintImg(9);
  startAnew();
  EXPECT_EQ(cached(), (Numbers{5, 258}));

  // 20 bytes end right after the id 258, before its time. The record for 5 is still whole, yet the
  // index must load as empty and not in part.
  Files::write(index, Files::read(index)->substr(0, 20));
  startAnew();
  EXPECT_EQ(cached(), Numbers{});
}

struct Miniatures : RestaurantTest {
  // Copies the pieces into the layout unchecked, so a test can pass types, ids and places that no
  // real room has.
  static Ref<ZhuangXiu> miniatureOf(int type, int size, std::initializer_list<PiecePlace> pieces) {
    const auto layout = make<PomBlueprint>();
    layout->type = type;
    layout->area_x = layout->area_y = size;
    for (const PiecePlace& place : pieces) {
      layout->furnitures.add(make<PomSimpleFurniture>());
      PomSimpleFurniture& line = *layout->furnitures.last();
      line.type = place.type;
      line.id = place.id;
      line.tileX = place.x;
      line.tileY = place.y;
      line.direct = place.facing;
    }
    return make<ZhuangXiu>(layout);
  }

  static Numbers placesOf(const List<Ptr<JiaJu>>& pieces) {  // each as xxyyf, where f is the direction
    return each(pieces, [](const JiaJu& piece) { return piece.cellx * 1000 + piece.celly * 10 + piece.fx; });
  }
};

TEST_F(Miniatures, OfTheStaffRoomShowTheHouseAroundIt) {
  build();
  const auto miniature = miniatureOf(PomBlueprint::BLUEPRINT_TYPE_STAFFROOM, 3, {});
  EXPECT_EQ(miniature->upfloorlist1.size(), 49);
  // The digit separators follow the xxyyf form: 19'32'0 is 19320, cell (19, 32) with direction 0.
  EXPECT_EQ(placesOf(miniature->jjlist1), Numbers{19'32'0});
  EXPECT_EQ(placesOf(miniature->otherjjlist1), (Numbers{15'35'0, 25'25'0}));
  // The layout is empty, so these walls come from the surroundings. They leave out y 33 to 35 at x
  // 14 and x 15 to 17 at y 36, the stretches along the staff room's own 3 by 3 cells.
  EXPECT_EQ(placesOf(miniature->upwalllist1),
            (Numbers{14'29'1, 14'30'1, 14'31'1, 14'32'1, 18'36'2, 19'36'2, 20'36'2, 21'36'2}));
}

TEST_F(Miniatures, CorrectTheDirectionOfWallsAndOmitInvalidFurniture) {
  build();
  const auto miniature = miniatureOf(PomBlueprint::BLUEPRINT_TYPE_CAFE, 7,
                                     {{TYPE_WALL, 0, 18, 26, 2},
                                      {TYPE_WALL, 0, 20, 32, 1},
                                      {TYPE_CONTAINER, 0, 20, 26, 0},
                                      {TYPE_TABLE, 999, 21, 30, 0},
                                      {200, 0, 22, 30, 0},
                                      {TYPE_TABLE, 0, 5000, 30, 0},
                                      {TYPE_VENDING, 0, 3, 24, 0},
                                      {TYPE_F_OUTWALL, 0, 0, 0, 0}});
  // The side of the room decides the direction, not the layout: at x 18 a 2 becomes 1, and at y 32
  // a 1 becomes 2.
  EXPECT_EQ(placesOf(miniature->walllist1), (Numbers{18'26'1, 20'32'2}));
  EXPECT_EQ(placesOf(miniature->jjlist1), Numbers{20'26'0});
  // The real room uses the same static cells and the same static flag, so building a miniature
  // must leave both untouched.
  EXPECT_EQ(PMap::dataArray(20, 26).zhi, 0) << "the real cell stays free";
  EXPECT_FALSE(JiaJu::choseoneflag) << "the next real cabinet gets the bubble";
}

}  // namespace
}  // namespace game::Sample
