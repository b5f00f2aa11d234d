#include <unistd.h>

#include <filesystem>

#include "common/codecs.h"
#include "common/installation.h"
#include "engine/host/files.h"
#include "model/player/layouts.h"
#include "restaurant/decoration/blueprints/thumbnails.h"
#include "tests/unit/own_player.h"

namespace game::Sample {
namespace {

using namespace Statics;

class OwnBlueprints : public WithOwnPlayer {
 protected:
  void SetUp() override {
    WithOwnPlayer::SetUp();
    PellixStatic::mainArchivePath = std::filesystem::temp_directory_path() / ("thumbnails" + std::to_string(getpid()) + "/");
  }
  void TearDown() override {
    BlueImgManager::clearAll();
    BlueImgManager::imgBeans.clear();
    Files::remove(std::exchange(PellixStatic::mainArchivePath, archive_));
    WithOwnPlayer::TearDown();
  }

  static Numbers cached() { return valuesOf(BlueImgManager::imgBeans, &BlueImgBean::blueId); }
  static void startAnew() {
    BlueImgManager::clearAll();
    BlueImgManager::readBlueImgData();
  }

 private:
  std::string archive_ = PellixStatic::mainArchivePath;
};

TEST_F(OwnBlueprints, HoldOneFloorWithoutWhatIsHisAlone) {
  constexpr byte below = StorageFurniture::USE_IN_CAFE, above = StorageFurniture::USE_IN_STAFFROOM;
  data->storageFurnitureList = {piece(TYPE_F_OUTWALL, 0, 1, below), piece(TYPE_F_OUTWALL, 1, 2),
                                piece(TYPE_VENDING, 0, 3, below),   piece(TYPE_MONTHCARD, 0, 4, below),
                                piece(TYPE_FUNCTION, 0, 5, above),  piece(TYPE_TABLE, 0, 6, below),
                                piece(TYPE_CHAIR, 0, 7),            piece(TYPE_DECO, 0, 8, above)};
  const auto types = [&](bool upstairs) {
    return valuesOf(Layouts::of(*data, upstairs)->furnitures, &PomSimpleFurniture::type);
  };
  EXPECT_EQ(types(false), Numbers{TYPE_TABLE});
  EXPECT_EQ(types(true), (Numbers{TYPE_DECO, TYPE_F_OUTWALL}));
}

TEST_F(OwnBlueprints, AFullCacheKeepsOnlyHisOwnAndCollectedPictures) {
  data->blueprintBlock->mineIdList = {7, 300};
  data->blueprintBlock->markIdList = {20};
  logIn();
  for (int id = 1; id <= BlueImgManager::MAX_COUNT; ++id) BlueImgManager::getBluePrintImg(id)->useTime = id;
  for (const int id : {7, 8}) BlueImgManager::addMineBluePrint(id, asBytes("picture"));
  BlueImgManager::getBluePrintImg(1000);
  EXPECT_EQ(cached(), (Numbers{300, 20, 7, 1000}));
  EXPECT_EQ(Files::list(BlueImgManager::imgPath()), std::vector<std::string>{"7.png"});
}

TEST_F(OwnBlueprints, TheIndexOfPicturesIsReadWholeOrNotAtAll) {
  const std::string index = BlueImgManager::imgPath() + "manager";
  for (const int id : {5, 258}) BlueImgManager::getBluePrintImg(id)->useTime = 3;
  BlueImgManager::saveBlueImgData();
  EXPECT_EQ(Files::read(index)->substr(16), std::string("\0\0\1\2\0\0\0\0\0\0\0\3", 12));
  BlueImgManager::getBluePrintImg(9);
  startAnew();
  EXPECT_EQ(cached(), (Numbers{5, 258}));

  Files::write(index, Files::read(index)->substr(0, 20));
  startAnew();
  EXPECT_EQ(cached(), Numbers{});
}

}  // namespace
}  // namespace game::Sample
