#include "defs/rows/furniture.h"
#include "defs/rows/restaurant.h"
#include "defs/rules/formulas.h"
#include "model/beans/people/user.h"
#include "model/girls/user_staff.h"
#include "model/rules/room_plan.h"
#include "protocol/restaurant.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "server/testing/possessions.h"
#include "tests/unit/with_server.h"

namespace game::server {

using namespace Statics;

struct ServerFurnitureTest : WithServer {
  using Pieces = List<Ref<StorageFurniture>>;

  Ref<GameData> data() { return server->dataOf(id); }
  Ref<StorageFurniture> placed(int type) {
    return firstRow(data()->storageFurnitureList,
                    [&](auto& piece) { return piece.type == type && piece.useType == 1; });
  }
  Ref<StorageFurniture> gift(int type, int design = 0) {
    Ref<StorageFurniture> piece;
    server->change(id, [&](Account& account) { piece = grant(account, Item{type, design}).furnitures[0]->copy(); });
    return piece;
  }
  static Ref<StorageFurniture> at(const Ref<StorageFurniture>& piece, int floor, int x, int y, int facing = 0) {
    return make<StorageFurniture>(piece->id, piece->uid, piece->type, byte(floor), byte(x), byte(y), byte(facing));
  }
  int save(const Pieces& pieces) {
    const auto request = make<UpdateFurnituresRequest>();
    request->list = pieces;
    return ask<Response>(id, request)->code;
  }
  Ref<BuyFurnitureResponse> buy(const List<int>& types, const List<int>& ids, const List<int>& counts) {
    const auto request = make<BuyFurnitureRequest>();
    request->types = types;
    request->furnitureIds = ids;
    request->numList = counts;
    return ask<BuyFurnitureResponse>(id, request);
  }
  int enlarge(int size) {
    const auto request = make<BuyExpandRequest>();
    request->expandId = size;
    request->shopTileXSum = data()->restaurantXTileSum;
    request->shopTileYSum = data()->restaurantYTileSum;
    return ask<Response>(id, request)->code;
  }

  int id = 0;
};

TEST_F(ServerFurnitureTest, ACartIsBoughtCompletelyOrNotAtAll) {
  id = prepared("new");
  const Ref<GameData> before = data();
  constexpr int arcadeMachine = 14;
  EXPECT_EQ(buy({TYPE_TABLE, TYPE_KITCHEN}, {0, 0}, {1, 5000})->code, Response::ERROR_NO_COINS);
  EXPECT_EQ(buy({TYPE_F_SECONDFLOOR}, {arcadeMachine}, {1})->code, Response::FAILED);
  EXPECT_EQ(buy({TYPE_MONTHCARD}, {0}, {1})->code, Response::FAILED);
  for (const auto& reply :
       {buy({TYPE_TABLE}, {0}, {-1}), buy({TYPE_TABLE}, {0}, {0}), buy({TYPE_TABLE}, {999}, {1}),
        buy({TYPE_COINS}, {0}, {1}), buy({TYPE_TABLE}, {0, 0}, {1}), buy({TYPE_FLOOR}, {0}, {INT_MAX}),
        buy({TYPE_F_OUTWALL}, {0}, {1})})  // the outer wall that the player already has
    EXPECT_NE(reply->code, Response::SUCCESS);
  EXPECT_EQ(differences(*before, *data()), std::vector<std::string>());

  EXPECT_EQ(buy({TYPE_TABLE, TYPE_FLOOR}, {0, 0}, {2, 3})->newFurnitureList.size(), 5);
  EXPECT_EQ(data()->userData->coinsPro, before->userData->coinsPro - 2 * 200 - 3 * 20);
  EXPECT_EQ(data()->userData->exp2, before->userData->exp2 + 2 * 10 + 3 * 1);
}

TEST_F(ServerFurnitureTest, ALayoutNeedsOwnPiecesThatFitTheRoom) {
  id = prepared("settled");
  const CellArea room = RoomPlan(*data()).room(1);
  const int aisle = room.left + 1;
  const auto table = gift(TYPE_TABLE), picture = gift(TYPE_WALLDECO), stove = gift(TYPE_KITCHEN),
             own = placed(TYPE_TABLE);
  const auto stranger = make<StorageFurniture>(0, 7, byte(TYPE_TABLE), 1, byte(aisle), 26, 0),
             finer = at(table, 1, aisle, 26);
  finer->id = 3;
  const std::pair<const char*, Pieces> wrong[] = {
      {"not the player's", {stranger}},
      {"another design", {finer}},
      {"in the street", {at(table, 1, room.right + 1, 26)}},
      {"on a floor that isn't there", {at(table, 3, aisle, 26)}},
      {"upstairs", {at(table, 2, 16, 34)}},
      {"facing nowhere", {at(table, 1, aisle, 26, 4)}},
      {"on another", {at(table, 1, own->tileX, own->tileY)}},
      {"twice", {at(table, 1, aisle, 26), at(table, 1, aisle, 27)}},
      {"a picture in the air", {at(table, 1, aisle, 26), at(picture, 1, aisle, 27, 1)}},
      {"a second front", {at(gift(TYPE_F_OUTWALL), 1, 0, 0)}},
      {"a counter less", {at(placed(TYPE_VENDING), 0, 0, 0)}},
  };
  const Ref<GameData> before = data();
  for (const auto& [what, pieces] : wrong) EXPECT_EQ(save(pieces), Response::FAILED) << what;
  EXPECT_EQ(save({at(stove, 1, aisle, 26), at(gift(TYPE_KITCHEN), 1, aisle, 28)}),
            UpdateFurnituresResponse::ERROR_KITCHEN_OUT_OF_LIMIT);
  EXPECT_EQ(differences(*before, *data()).size(), 1u);  // only the last gift

  const Pieces exchange = {at(table, 1, own->tileX, own->tileY, 2), at(own, 0, 0, 0)};
  for (int sent = 0; sent < 2; ++sent) EXPECT_EQ(save(exchange), Response::SUCCESS);
  EXPECT_TRUE(data()->getStorageFurniture(table->uid)->sameAs(exchange[0]));
  EXPECT_EQ(data()->getStorageFurniture(own->uid)->useType, 0);
}

TEST_F(ServerFurnitureTest, OnlyStoredPiecesAreSoldAndOnlyOnce) {
  id = prepared("new");
  const auto sell = [&](const List<int64_t>& uids) {
    const auto request = make<SellFurnitureRequest>();
    request->furnitureUidList = uids;
    return ask<Response>(id, request)->code;
  };
  const int64_t table = gift(TYPE_TABLE)->uid, balance = data()->userData->coinsPro;
  for (const int64_t other : {table, placed(TYPE_TABLE)->uid, gift(TYPE_MONTHCARD)->uid})
    EXPECT_EQ(sell({table, other}), Response::FAILED);
  EXPECT_EQ(sell({table}), Response::SUCCESS);
  EXPECT_EQ(sell({table}), Response::FAILED);
  EXPECT_EQ(data()->userData->coinsPro, balance + FormulaHandle::getItemSellPrice(TYPE_COINS, 200));
}

TEST_F(ServerFurnitureTest, TheRestaurantGrowsOneSizeAtATime) {
  using Reply = BuyExpandResponse;
  id = prepared("settled");
  const int now = data()->getCurrExpandRestaurantBean()->Id;
  EXPECT_EQ(enlarge(now), Reply::ERROR_SKIP_LEVEL);
  EXPECT_EQ(enlarge(now + 4), Reply::ERROR_SKIP_LEVEL);
  EXPECT_EQ(enlarge(99), Reply::ERROR_NOT_OPEN);
  EXPECT_EQ(enlarge(now + 2), Reply::ERROR_LEVEL);
  server->change(id, [](Account& account) { account.user().exp2 = Restaurant::datas[30]->Exp2; });
  int& popularityAsked = Expand_Restaurant::datas[now + 2]->UnlockGPLimit;
  popularityAsked = data()->getGpLimit() + 1;
  EXPECT_EQ(enlarge(now + 2), Reply::ERROR_GP);
  --popularityAsked;
  const int crystalsBefore = data()->getTotalCrystals();
  EXPECT_EQ(enlarge(now + 2), Response::SUCCESS);
  EXPECT_EQ(data()->getTotalCrystals(), crystalsBefore - Expand_Restaurant::datas[now + 2]->Price);
  EXPECT_EQ(enlarge(now + 3), Reply::ERROR_SKIP_LEVEL)
      << "this row sells the size that the player already has for another currency";
}

TEST_F(ServerFurnitureTest, ALargerRoomKeepsItsWallpaper) {
  id = prepared("new");
  const auto wallpapers = [this](int floor) {
    std::set<int> designs;
    for (const auto& piece : data()->storageFurnitureList)
      if (piece->type == TYPE_WALL && piece->useType == floor) designs.insert(piece->id);
    return designs;
  };
  const auto below = wallpapers(1), above = wallpapers(2);
  EXPECT_EQ(enlarge(data()->getCurrExpandRestaurantBean()->Id + 1), Response::SUCCESS);
  EXPECT_EQ(wallpapers(1), below);
  EXPECT_EQ(wallpapers(2), above);
}

TEST_F(ServerFurnitureTest, NothingIsEarnedAtAnEmptyCounterOrAStoredPiece) {
  id = prepared("new");
  const auto sale = make<VendingSellRequest>();
  EXPECT_EQ(ask<Response>(id, sale)->code, Response::FAILED);
  const auto use = make<UseFurnitureRequest>();
  use->staffUid = data()->staffList[0]->uid;
  use->furnitureUid = gift(TYPE_F_SECONDFLOOR)->uid;
  EXPECT_EQ(ask<Response>(id, use)->code, Response::FAILED);
  use->furnitureUid = placed(TYPE_KITCHEN)->uid;
  EXPECT_EQ(ask<UseFurnitureResponse>(id, use)->time, kStart);
}

}  // namespace game::server
