#include "server/town/new_player.h"

#include <gtest/gtest.h>

#include "defs/rows/furniture.h"
#include "defs/rows/restaurant.h"
#include "engine/host/settings.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "server/core/ledger.h"
#include "server/town/prepared_players.h"
#include "tests/unit/empty_tables.h"

namespace game {
namespace {

using namespace Statics;

struct Spot {
  int x, y;
  bool operator==(const Spot&) const = default;
};

Spot beside(const StorageFurniture& piece, int facing) {
  constexpr Spot steps[] = {{0, -1}, {-1, 0}, {0, 1}, {1, 0}};
  return {piece.tileX + steps[facing].x, piece.tileY + steps[facing].y};
}

std::vector<Spot> footprint(const StorageFurniture& piece) {
  const FurnitureDefBean& row = *GameData::getFurnitureDef(piece.type, piece.id);
  const bool turned = piece.direct % 2 == 1;
  std::vector<Spot> cells;
  for (int x = 0; x < (turned ? row.YTile : row.XTile); ++x)
    for (int y = 0; y < (turned ? row.XTile : row.YTile); ++y) cells.push_back({piece.tileX + x, piece.tileY + y});
  if (piece.type == TYPE_KITCHEN) cells.push_back(beside(piece, piece.direct));  // the cell where the cook stands
  return cells;
}

std::string named(const StorageFurniture& piece) {
  return piece.getDescription() + " at " + std::to_string(piece.tileX) + ", " + std::to_string(piece.tileY);
}

class CreatedPlayer : public WithShippedTables {
 protected:
  List<Ref<StorageFurniture>> piecesOf(std::initializer_list<int> types) const {
    return rowsWith(data->storageFurnitureList, [&](auto& piece) {
      return piece.useType != StorageFurniture::NOT_IN_USE && std::ranges::count(types, piece.type) > 0;
    });
  }
  List<Ref<StorageFurniture>> standing() const {
    return piecesOf({TYPE_TABLE, TYPE_CHAIR, TYPE_KITCHEN, TYPE_CONTAINER, TYPE_DECO, TYPE_F_SECONDFLOOR});
  }

  // Puts all pieces on an empty grid. Fails the test if a cell is already taken, or has no floor or wall where the
  // piece needs it.
  void layOut() const {
    CellData::roomwidth = data->restaurantXTileSum;
    CellData::roomheight = data->restaurantYTileSum;
    CellData::uproomwidth = data->staffRoomXTileSum;
    CellData::uproomheight = data->staffRoomYTileSum;
    CellData::refreshup();
    PMap::resetCells();
    take(standing(), &CellData::szhi, &CellData::upzhi);
    take(piecesOf({TYPE_WALLDECO}), &CellData::qiangxzhi, &CellData::qiangupxzhi);
    take(piecesOf({TYPE_F_CARPET}), &CellData::ditanxzhi, &CellData::ditanupxzhi);
  }
  static void take(const List<Ref<StorageFurniture>>& pieces, int CellData::* below, int CellData::* above) {
    for (const auto& piece : pieces)
      for (const Spot cell : footprint(*piece)) {
        int& mark = PMap::dataArray(cell.x, cell.y).*(piece->useType == StorageFurniture::USE_IN_CAFE ? below : above);
        EXPECT_EQ(mark, 0) << named(*piece);
        mark = 10;
      }
  }

  static Ref<GameData> newPlayer(const char* lessons) {
    overrideSetting("lessons", lessons);
    return server::newPlayer(1001);
  }

  Ref<GameData> data = newPlayer("off");
};

using NewPlayer = CreatedPlayer;
using SettledPlayer = CreatedPlayer;

// All players whom the server creates, by id: the town's own, then a new one with lessons, a new one without, the
// settled and the rich.
class EveryPlayer : public CreatedPlayer, public testing::WithParamInterface<int> {
  void SetUp() override {
    const int id = GetParam();
    if (id == 1000)
      data = newPlayer("on");
    else if (id == 1002)
      data = server::settledPlayer(id);
    else if (id == 1003)
      data = server::richPlayer(id);
    else if (id != 1001)
      data = server::residentPlayer(id);
  }
};
INSTANTIATE_TEST_SUITE_P(OfEachSize, EveryPlayer,
                         testing::Values(11, 12, 13, 14, 16, 19, 20, 21, 22, 102, 1000, 1001, 1002, 1003));

TEST_P(EveryPlayer, CanWalkFromTheDoorsToEveryFreeCellAndEveryPiece) {
  layOut();
  const Spot door{CellData::uproommenx, CellData::uproommeny};
  const Reach restaurant = PathSearchInfo::reach(25, 27, -1), staffRoom = PathSearchInfo::reach(door.x, door.y, -10),
              balcony = PathSearchInfo::reach(18, 33, 10);
  EXPECT_TRUE(restaurant.has(25, 28));
  EXPECT_TRUE(staffRoom.has(door.x + 1, door.y));
  EXPECT_TRUE(staffRoom.has(17, 33));
  const auto reachedUpstairs = [&](int x, int y) { return staffRoom.has(x, y) || balcony.has(x, y); };
  for (int x = 0; x < PMap::mapWidth; ++x)
    for (int y = 0; y < PMap::mapHeight; ++y) {
      EXPECT_EQ(restaurant.has(x, y), PMap::dataArray(x, y).szhi == 0) << x << ", " << y;
      EXPECT_EQ(reachedUpstairs(x, y), PMap::dataArray(x, y).upzhi == 0) << x << ", " << y << " upstairs";
    }

  for (const auto& piece : standing()) {
    bool reached = piece->type == TYPE_DECO;  // nobody needs to reach a decoration
    for (const auto [x, y] : footprint(*piece))
      for (const auto [dx, dy] : {Spot{0, -1}, {-1, 0}, {0, 1}, {1, 0}})
        reached |= piece->useType == StorageFurniture::USE_IN_CAFE ? restaurant.has(x + dx, y + dy)
                                                                   : reachedUpstairs(x + dx, y + dy);
    EXPECT_TRUE(reached) << named(*piece);
  }
}

TEST_P(EveryPlayer, HasAChairAtEachTableAndAStoveForEachCook) {
  for (const auto& table : piecesOf({TYPE_TABLE})) {
    const auto facesIt = [&](auto& chair) { return beside(chair, chair.direct) == Spot{table->tileX, table->tileY}; };
    EXPECT_EQ(rowsWith(piecesOf({TYPE_CHAIR}), facesIt).size(), 1) << named(*table);
  }
  for (const auto& girl : data->staffList)
    if (girl->isCooker()) EXPECT_EQ(data->getStorageFurniture(girl->furnitureUid)->type, TYPE_KITCHEN);
}

TEST_P(EveryPlayer, StaysWithinTheTablesAndTheirLimits) {
  const int pieces = data->storageFurnitureList.size();
  const auto player = make<UserBean>(data);
  EXPECT_EQ(data->storageFurnitureList.size(), pieces);
  EXPECT_LE(piecesOf({TYPE_KITCHEN}).size(), data->getMaxKitchenSum());
  EXPECT_LE(piecesOf({TYPE_CONTAINER}).size(), data->getMaxContainerSum());
  EXPECT_LE(player->girls.getStaffSum({1, 2, 3}), data->getMaxWorkStaffSum());
  EXPECT_LE(player->getGp(), player->getGpLimit());
  EXPECT_LT(player->kitchen.getStorageDishOnContainerSum(), player->kitchen.getShelfCapacity());
  EXPECT_LT(player->kitchen.getStorageSheflAllCount(), player->kitchen.getShelfStoreCapacity());
  EXPECT_LT(data->storageBlock->getStorageItemSum(), data->storageBlock->getStorageItemLimitSum());
}

TEST_F(SettledPlayer, HasAPopularityOf4400) { EXPECT_EQ(server::settledPlayer(1001)->userData->gp, 4'400); }

TEST_F(NewPlayer, NeedsMoreFurnitureBeforeTheNextRoomSize) {
  EXPECT_LT(newPlayer("on")->getGpLimit(), Expand_Restaurant::datas[3]->UnlockGPLimit);
}

TEST_F(NewPlayer, HasDishesOfEveryKind) {
  const auto player = make<UserBean>(data);
  EXPECT_EQ(player->getRestaurantLevel(), 1);
  EXPECT_GT(player->kitchen.getShelfDishKind(1).size(), 10);  // more than one page of the dialog
  for (int foodType = 1; foodType <= 5; ++foodType) {
    EXPECT_GE(player->kitchen.getShelfDishKind(foodType).size(), 2) << foodType;
    EXPECT_GE(player->kitchen.getStorageDishKind(foodType)->items.size(), 2) << foodType;
  }
}

}  // namespace
}  // namespace game
