/*
 * Checks the arranging of furniture, from single placements to random series of changes. A test
 * first puts records into the player's data and calls begin(), which builds the scene from them
 * and opens the arranging mode. Changes then go through the hand, which holds one piece in nowjj:
 * bring() or take() fills it, dragTo() moves the piece, gou() confirms it, del() removes it and
 * clearall() cancels the whole arrangement. The outcome is read from three places that have to
 * agree: the storage records, the actors on the map and the static cells of PMap.
 */
#include "defs/rows/furniture.h"
#include "defs/rows/shops.h"
#include "model/rules/room_plan.h"
#include "protocol/restaurant.h"
#include "requests/net_sender.h"
#include "restaurant/decoration/furniture_requests.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/actor_lists.h"
#include "tests/unit/with_restaurant.h"

namespace game {

// The restaurant has the cells x 19 to 25, y 25 to 31, the staff room x 15 to 17, y 33 to 35.
struct DecorationTest : RestaurantTest {
  static constexpr int table = F_TableDef::type, chair = F_ChairDef::type, stove = F_KitchenDef::type,
                       cabinet = F_ContainerDef::type, deco = F_DecoDef::type, ornament = F_WallDecoDef::type,
                       screen = F_RailDef::type, carpet = F_CarpetDef::type, pastime = F_SecondFloor::type,
                       tile = F_FloorDef::type, wall = F_WallDef::type, counter = F_VendingDef::type;
  static constexpr byte stored = StorageFurniture::NOT_IN_USE;

  // Pieces must be put before this call, since build() makes the scene from the records. The user
  // of NetSender is set to the own player so that requests and scene work on the same data.
  void begin() {
    build();
    NetSender::user = UserBean::own();
    map->arranging.setconfig(true, MapArranging::CONFIG_JIAJU);
  }
  // The user and the remembered pieces outlive a test. Without this, the next one would begin with
  // another player's unsaved changes.
  void TearDown() override {
    RestaurantTest::TearDown();
    NetSender::user = make<UserBean>(make<GameData>());
    NetSender::pre_furniture.clear();
  }
  JJConfigNode& hand() { return *map->arranging.jjconfignode; }
  // Selects the floor first, because the call that adds the piece takes no floor. The returned
  // piece is the one in the hand; a later bring() replaces it if it wasn't confirmed.
  JiaJu& bring(int type, int id, int x, int y, int facing = 0, bool up = false) {
    map->settwoceng(up, false);
    map->arranging.addjiajufromshop(type, id, x, y, facing, false, false);
    return *hand().nowjj;
  }
  // A failed ASSERT leaves only this function, not the test that called it, and it requires the
  // return type void.
  void place(int type, int id, int x, int y, int facing = 0) {
    bring(type, id, x, y, facing);
    ASSERT_TRUE(hand().gou(true));
  }
  void take(JiaJu* piece) { hand().setJJ(piece, false, false, true); }
  // Takes and returns places in cells, while the hand works in map units of CELLW per cell. The
  // result can differ from the request, because checkborder() keeps the piece within its area.
  Vec2 dragTo(float x, float y) {
    hand().checkborder(Vec2{x, y} * CellData::CELLW);
    return hand().nowjj->getPosition1() * (1.f / CellData::CELLW);
  }
  void move(JiaJu* piece, int x, int y) {
    take(piece);
    dragTo(float(x), float(y));
    ASSERT_TRUE(hand().gou(true));
  }
  // A piece that was placed but not paid for has a negative uid in the records.
  int unpaid() {
    return countWith(record->storageFurnitureList, [](auto& piece) { return piece.uid < 0; });
  }

  // Returns the whole state of the room as text: records, actors and cells.
  std::string room() {
    std::string all;
    // Every number ends with a comma, so that neighbours such as 1, 23 and 12, 3 can't produce the
    // same text.
    const auto note = [&](std::initializer_list<int64_t> numbers) {
      for (const int64_t number : numbers) all += std::to_string(number) + ",";
    };
    for (const auto& one : record->storageFurnitureList)
      note({one->uid, one->useType, one->tileX, one->tileY, one->direct});
    // The order of the lists counts too: an undo that restores the pieces in another order gives a
    // different text. A piece without a record is noted as 0.
    for (const auto& pieces : {map->jjlist, map->slots()})
      for (const auto& one : pieces)
        note({one->cellx, one->celly, one->fx, one->smallkind, one->visible, one->jjbean ? one->jjbean->uid : 0});
    return all + cells();
  }
  // Writes ten characters for each cell: six marks, then the screens on two axes for both floors.
  // The fixed length ties a difference in the text to one cell.
  static std::string cells() {
    std::string all;
    for (int x = 0; x < PMap::mapWidth; ++x)
      for (int y = 0; y < PMap::mapHeight; ++y) {
        const CellData& cell = PMap::dataArray(x, y);
        for (const int mark :
             {cell.zhi, cell.upzhi, cell.qiangxzhi, cell.qiangupxzhi, cell.ditanxzhi, cell.ditanupxzhi})
          all += char('0' + mark);
        for (const int axis : {0, 1})
          for (const bool up : {false, true}) all += char('0' + PMap::havefengX(up, axis, x, y));
      }
    return all;
  }
};

TEST_F(DecorationTest, APieceFitsOnlyWhereItBlocksNothing) {
  put(deco, plant, 21, 27);
  put(screen, 0, 23, 29, 1);  // between (23, 29) and (23, 30)
  put(carpet, 0, 19, 25);
  put(ornament, 0, 18, 27, 1);
  put(deco, plant, 19, 31, 0, upstairs);
  begin();
  // The long counter covers two cells: (23, 29) and (23, 30) with facing 0, which the screen
  // divides, but (23, 29) and (24, 29) with facing 1. A stove needs the cell where its cook
  // stands, y - 1 for facing 0 and y + 1 for facing 2, so the one at (21, 28) fails because of the
  // plant at (21, 27). JJK_SK_CAFF needs the cell at x - 1: from (20, 31) that is the plant's (19,
  // 31), from (18, 34) it is (17, 34) inside the staff room.
  const struct {
    const char* what;
    int type, id, x, y, facing;
    bool up, fits;
  } cases[] = {
      {"free cell", table, 0, 22, 27, 0, false, true},
      {"taken cell", table, 0, 21, 27, 0, false, false},
      {"on a carpet", table, 0, 19, 25, 0, false, true},
      {"inside the door", table, 0, 25, 28, 0, false, false},
      {"across a screen", deco, longCounter, 23, 29, 0, false, false},
      {"along a screen", deco, longCounter, 23, 29, 1, false, true},
      {"no room for the cook", stove, 0, 21, 28, 0, false, false},
      {"cook behind a screen", stove, 0, 23, 29, 2, false, false},
      {"cook before it", stove, 0, 23, 29, 0, false, true},
      {"same edge", screen, 0, 23, 29, 3, false, false},
      {"other edge", screen, 0, 23, 29, 0, false, true},
      {"carpet on carpet", carpet, 0, 20, 25, 0, false, false},
      {"over another ornament", ornament, 2, 18, 26, 1, false, false},
      {"beside it", ornament, 2, 18, 28, 1, false, true},
      {"wallpaper in the air", wall, 1, 22, 28, 1, false, false},
      {"wallpaper on a railing", wall, 1, 14, 30, 1, true, false},
      {"half on the balcony", deco, longCounter, 16, 32, 0, true, false},
      {"carpet half on it", carpet, 0, 16, 32, 0, true, false},
      {"before the balcony door", deco, plant, 18, 33, 0, true, false},
      {"her cell is taken", pastime, PastimePiece::JJK_SK_CAFF, 20, 31, 0, true, false},
      {"her cell is indoors", pastime, PastimePiece::JJK_SK_CAFF, 18, 34, 0, true, false},
      {"her cell is free", pastime, PastimePiece::JJK_SK_CAFF, 20, 32, 0, true, true},
  };
  const std::string before = room();
  for (const auto& one : cases) {
    bring(one.type, one.id, one.x, one.y, one.facing, one.up);
    EXPECT_EQ(hand().candrop(), one.fits) << one.what;
    // Removes the trial piece, so that the next case meets the same room. The comparison after the
    // loop shows whether any trial left a mark.
    hand().del();
  }
  EXPECT_EQ(room(), before);
}

TEST_F(DecorationTest, StovesAreLimitedButMayBeMoved) {
  const int64_t first = put(stove, 0, 20, 30);
  begin();
  place(stove, 0, 22, 30);
  // One stove was put and one placed, so this is the third. It can be held, but confirming it must
  // fail.
  bring(stove, 0, 23, 30);
  EXPECT_FALSE(hand().gou(true));
  bring(table, 0, 21, 26);  // replaces the stove in the hand, which must not stay in the room
  EXPECT_EQ(map->getJiaJuNum(JiaJu::JJK_CHUFANG), 2);
  // With the limit of two reached, picking up a stove and setting it down again must not count as
  // adding one.
  move(map->getJiaJu(first), 24, 30);
}

TEST_F(DecorationTest, EachKindStaysInItsAreaWhenDragged) {
  put(counter, 0, 3, 24);
  put(counter, 0, 3, 26);
  begin();
  // Each case starts at from, is pulled to pulled, mostly far outside its area, and must stop at
  // ends. The long counter with facing 0 stops at y 30, as its second cell then fills the last
  // row, 31. A wall piece pulled past a corner moves on to the adjoining wall and turns: from
  // facing 2 at y 32 to facing 1 at x 18.
  const struct {
    int type, id, facing;
    bool up;
    Vec2 from, pulled, ends;
    int turnsTo;
  } cases[] = {
      {deco, longCounter, 0, false, {22, 27}, {40, 40}, {25, 30}, 0},
      {deco, longCounter, 1, false, {22, 27}, {40, 10}, {24, 25}, 1},
      {deco, longCounter, 0, true, {19, 30}, {40, 10}, {21, 29}, 0},
      {tile, 1, 1, true, {16, 34}, {40, 10}, {17, 33}, 1},
      {counter, 1, 0, false, {3, 24}, {9, 40}, {3, 27}, 0},
      {pastime, PastimePiece::JJK_SK_CAFF, 0, true, {19, 30}, {0, 30}, {16, 30}, 0},
      {ornament, 0, 2, false, {22, 32}, {30, 20}, {25, 32}, 2},
      {ornament, 0, 2, false, {22, 32}, {10, 32}, {18, 31.5f}, 1},
      {ornament, 0, 1, false, {18, 27}, {18, 40}, {19, 32}, 2},
      {wall, 1, 2, false, {22, 32}, {10, 32}, {18, 31.4f}, 1},
      {pastime, PastimePiece::JJK_SK_TV, 0, true, {17, 34}, {30, 20}, {17, 34}, 0},
      {pastime, PastimePiece::JJK_SK_TV, 0, true, {17, 34}, {0, 34}, {14, 36}, 1},
  };
  for (const auto& one : cases) {
    map->settwoceng(one.up, false);
    map->arranging.addjiajufromshop(one.type, one.id, int(one.from.x), int(one.from.y), one.facing, false, true);
    // Set before dragging, since the cases at the corners expect the piece to turn by itself.
    hand().autofxflag = true;
    const Vec2 reached = dragTo(one.pulled.x, one.pulled.y);
    // Compared with a tolerance because the place was converted to map units and back in floating
    // point.
    EXPECT_LT((reached - one.ends).length(), 0.01f) << one.type << " ends at " << reached.x << ", " << reached.y;
    if (one.turnsTo != one.facing) dragTo(one.pulled.x, one.pulled.y);  // a second drag doesn't turn the piece back
    EXPECT_EQ(hand().fx, one.turnsTo) << one.type;
    hand().del();
  }
}

TEST_F(DecorationTest, TheNextPieceIsOfferedAlongRowsAndWalls) {
  begin();
  // The third number of here and next is the facing. Tiles advance along x, then go to the next y,
  // and stay put at the last cell (25, 31). Pieces of two cells advance by two: an ornament goes
  // from y 25 to 27, but from y 30 it would leave the wall and continues on the other one. After
  // the last place of the second wall, wallpaper starts again at (18, 25). In the staff room it
  // enters the second wall at x 17, not at the low end.
  const struct {
    int type, id;
    bool up;
    Vec3 here, next;
  } cases[] = {
      {tile, 1, false, {24, 26, 0}, {25, 26, 0}},           {tile, 1, false, {25, 26, 0}, {25, 27, 0}},
      {tile, 1, false, {25, 31, 0}, {25, 31, 0}},           {wall, 1, false, {18, 31, 1}, {19, 32, 2}},
      {wall, 1, false, {25, 32, 2}, {18, 25, 1}},           {wall, 1, true, {14, 35, 1}, {17, 36, 2}},
      {ornament, 2, false, {18, 25, 1}, {18, 27, 1}},       {ornament, 2, false, {18, 30, 1}, {19, 32, 2}},
      {deco, longCounter, false, {22, 29, 1}, {24, 29, 1}}, {deco, longCounter, false, {23, 30, 1}, {23, 31, 1}},
  };
  for (const auto& one : cases) {
    bring(one.type, one.id, int(one.here.x), int(one.here.y), int(one.here.z), one.up);
    hand().addnext();
    const JiaJu& next = *hand().nowjj;
    EXPECT_EQ(Vec3(float(next.cellx), float(next.celly), float(next.fx)), one.next) << one.type << " at " << one.here.x;
    hand().del();
  }
}

TEST_F(DecorationTest, OwnedAndInvisiblePiecesAreNotBought) {
  const int64_t ownChair = put(chair, 1, 20, 26), ownTile = put(tile, 1, 19, 25),
                spareTile = put(tile, 1, 0, 0, 0, stored);
  begin();
  // Nothing in the warehouse matches this chair yet, so it is placed as unpaid.
  place(chair, 1, 23, 30, 3);
  take(map->getJiaJu(ownChair));
  // Taking the own chair out of the room frees it, and it replaces the unpaid one of the same
  // kind. Its record therefore moves to (23, 30) with facing 3, and nothing is left to buy.
  hand().del();
  EXPECT_EQ(unpaid(), 0);
  EXPECT_TRUE(
      record->getStorageFurniture(ownChair)->sameAs(make<StorageFurniture>(1, ownChair, chair, downstairs, 23, 30, 3)));

  place(tile, 0, 21, 25);  // the same as the bare floor, so it costs nothing
  // The warehouse holds one tile of this kind, which is used before a new one is bought.
  place(tile, 1, 22, 25);
  EXPECT_EQ(map->getfloorbycellxy(22, 25, false)->jjbean->uid, spareTile);
  place(tile, 3, 23, 25);
  // The spare tile is in use by now, so this one is unpaid. The covered tile 3 drops out of the
  // cart, hence one unpaid piece and not two.
  place(tile, 1, 23, 25);  // replaces the tile that was placed last
  EXPECT_EQ(unpaid(), 1);
  move(map->getfloorbycellxy(23, 25, false), 24, 26);
  // Removing the own tile lets it stand in for the unpaid one, which was moved to (24, 26) before.
  // Its record must follow to that cell, and both cells that were given up show the bare floor.
  take(map->getfloorbycellxy(19, 25, false));
  hand().del();
  EXPECT_EQ(unpaid(), 0);
  EXPECT_EQ(map->getfloorbycellxy(24, 26, false)->jjbean->uid, ownTile);
  EXPECT_EQ(record->getStorageFurniture(ownTile)->tileX, 24);
  for (const int x : {19, 23}) EXPECT_EQ(map->getfloorbycellxy(x, 25, false)->smallkind, 0);
}

TEST_F(DecorationTest, RemovingACounterFromTheCartRestoresThePreviousOne) {
  const int64_t own = put(counter, 0, 3, 24);
  begin();
  place(counter, 2, 3, 24);
  // The counter that was replaced has to return with its own uid, and then nothing differs from
  // the saved arrangement.
  hand().removefromche(counter, 2);
  EXPECT_EQ(map->getwmbycellxy(3, 24)->jjbean->uid, own);
  EXPECT_FALSE(NetSender::needUpdateArrangement());
}

// The player has paid for the cart, but the save has failed, and the player cancels.
TEST_F(DecorationTest, PaidPiecesReturnToTheWarehouseWhenTheArrangementIsCancelled) {
  begin();
  // This kind has no place to choose: it is applied at once, switches the view to the upper floor
  // and leaves the hand empty.
  map->arranging.addjiajufromshop(F_OutDeco::type, 0, -1, -1, 0, true, true);
  EXPECT_TRUE(map->twocengflag);
  EXPECT_FALSE(hand().nowjj);
  place(table, 0, 22, 27);
  // Stands for the payment: the cart holds what has been placed up to now.
  hand().chejiajulist = hand().jjlist.copy();
  const FurnitureList bought = {make<StorageFurniture>(0, 901, F_OutDeco::type, stored, 0, 0, 0),
                                make<StorageFurniture>(0, 902, table, stored, 0, 0, 0)};
  // Follows the order after a purchase: the player owns the pieces first, then the paid records
  // take over from the unpaid ones. The table's record thus gets x 22, although it arrived without
  // a place.
  UserBean::own()->furniture.addFurnitures(bought);
  map->arranging.shopcarbeanreset(bought);
  EXPECT_EQ(unpaid(), 0);
  EXPECT_EQ(bought[0]->useType, downstairs);
  EXPECT_EQ(bought[1]->tileX, 22);
  // Cancelling empties the room but must not lose what was paid for, so both pieces count as
  // stored.
  hand().clearall();
  EXPECT_EQ(UserBean::own()->furniture.getStorageFurnitureSum(), 2);
}

// Any sequence of changes can be undone, or leaves the room as it would be built at the next start.
TEST_F(DecorationTest, RandomRearrangingIsUndoneOrKeptCompletely) {
  constexpr int types[] = {table, chair, stove, cabinet, deco, ornament, screen, carpet, tile, wall, pastime};
  for (int round = 0; round < 12; ++round) {
    // One cell more each way than the usual 7 by 7: the floor spans x 18 to 25 and y 25 to 32, so
    // the walls are at x 17 and y 33.
    plan(8, 8);
    for (const int y : {26, 29}) {
      put(table, 0, 20, y);
      put(chair, 0, 21, y, 1);
      put(tile, 1, 22, y);
      put(wall, 1, 17, y, 1);
    }
    put(stove, 0, 23, 31);
    put(cabinet, 0, 18, 30);
    put(ornament, 2, 19, 33, 2);
    put(screen, 0, 23, 26);
    put(carpet, 0, 19, 27);
    put(pastime, PastimePiece::JJK_SK_CAFF, 19, 31, 0, upstairs);
    // Stored pieces let the random steps draw on the warehouse as well as buy.
    put(deco, 1, 0, 0, 0, stored);
    put(tile, 1, 0, 0, 0, stored);
    begin();
    const std::string before = room();
    for (int step = 0; step < 40; ++step) {
      // Leaves out hidden pieces, pieces without a record and the one already in the hand.
      const auto isInReach = [&](const JiaJu& one) { return one.jjbean && one.visible && hand().nowjj != &one; };
      hand().putDownOrReturn();
      const int choice = Random::range(0, 20);
      if (choice == 0) hand().delall();
      JiaJu* piece = anyActor(choice % 3 ? map->jjlist : map->slots(), isInReach);
      // Takes an existing piece for a choice below 12, if one is in reach. Otherwise a new piece
      // comes from the shop, which also keeps the series going when the room is empty.
      if (choice < 12 && piece)
        take(piece);
      else
        map->arranging.addjiajufromshop(types[Random::range(0, int(std::size(types)))], Random::range(0, 2), -1, -1, 0,
                                        true, true);
      // The range reaches beyond both rooms, so many drags end at a border or on a taken cell.
      dragTo(float(Random::range(14, 26)), float(Random::range(25, 37)));
      hand().presstest(false);
      if (choice % 4 == 1) hand().del();
    }
    // The last step may leave a piece in the hand, so both endings have to deal with it too. Odd
    // rounds cancel and must match the first state exactly; even rounds keep the changes.
    if (round % 2) {
      hand().clearall();
      map->arranging.setconfig(false, 0);
      EXPECT_EQ(room(), before) << "round " << round;
      continue;
    }
    map->arranging.setconfig(false, 0);
    const std::string kept = cells();
    const int pieces = map->jjlist.size();
    // RoomPlan judges the records without the scene, so this finds places that the hand accepted
    // but the rules forbid.
    for (const auto& one : record->storageFurnitureList)
      EXPECT_TRUE(one->useType == stored || RoomPlan(*record).hasPlaceFor(PiecePlace::of(*one), one->useType))
          << int(one->type) << " at " << int(one->tileX) << ", " << int(one->tileY);
    // Builds the room again from the records alone. A difference in the cells means that scene and
    // records had drifted apart.
    demolish();
    build();
    EXPECT_EQ(map->jjlist.size(), pieces) << "round " << round;
    EXPECT_TRUE(cells() == kept) << "round " << round;
  }
}

TEST_F(DecorationTest, EnlargingTheRoomKeepsUnsavedChanges) {
  const int64_t moved = put(table, 0, 20, 26), untouched = put(deco, plant, 22, 30),
                outside = put(deco, plant, 19, 30, 0, upstairs);
  put(tile, 1, 21, 28);
  begin();
  move(map->getJiaJu(moved), 23, 26);
  place(tile, 3, 21, 28);
  const auto reply = make<BuyExpandResponse>();
  // The room grows from 7 to 8 cells along x, on the low side: x 19 to 25 becomes 18 to 25.
  reply->tileXSum = 8;
  reply->tileYSum = 7;
  reply->newAddFurnitures = {make<StorageFurniture>(1, 900, tile, downstairs, 25, 25, 0)};
  map->arranging.kuojian(reply);
  const auto columnOf = [&](int64_t uid) { return int(record->getStorageFurniture(uid)->tileX); };
  // Pieces in the restaurant shift by one with the wall, the table from its unsaved 23 to 22 and
  // the plant from 22 to 21. The one outside on the upper floor stays at 19.
  EXPECT_EQ(std::tuple(columnOf(moved), columnOf(untouched), columnOf(outside)), std::tuple(22, 21, 19));
  EXPECT_EQ(NetSender::piecesBeforeTheirChange().size(), 2);  // the table, and the tile that the new one has replaced
  EXPECT_TRUE(PMap::haveX(false, 22, 26));
  EXPECT_FALSE(PMap::haveX(false, 19, 26));

  hand().clearall();
  EXPECT_FALSE(NetSender::needUpdateArrangement());
  // Cancelling returns to the saved place in the enlarged room: 20 - 1 = 19, not the 20 from
  // before. The old tile likewise reappears at 21 - 1 = 20.
  EXPECT_EQ(columnOf(moved), 19);
  EXPECT_EQ(map->getfloorbycellxy(20, 28, false)->smallkind, 1);
  // The new tile arrived with the reply in the new coordinates, so it isn't shifted, and
  // cancelling doesn't remove it.
  EXPECT_EQ(map->getfloorbycellxy(25, 25, false)->jjbean->uid, 900);
  EXPECT_EQ(map->floorlist.size(), 8 * 7);
}

TEST_F(DecorationTest, ThemePointsCountOnlyFurnitureInTheRestaurant) {
  // Two empty themes stand in for the real ones, so that the theme numbers 0 and 1 set below are
  // valid indices.
  const auto themes = std::exchange(ThemePoolTypeDef::datas, {make<ThemePoolTypeBean>(), make<ThemePoolTypeBean>()});
  FurnitureDefBean &small = *F_DecoDef::datas[plant], &large = *F_TableDef::datas[0];
  const int ofSmall = std::exchange(small.zhutiid, 0), ofLarge = std::exchange(large.zhutiid, 1);
  put(deco, plant, 19, 30, 0, upstairs);
  put(deco, plant, 0, 0, 0, stored);
  begin();
  EXPECT_TRUE(map->arranging.gettheme(false).empty());
  place(deco, plant, 20, 30);
  for (const int x : {20, 21, 22}) place(table, 0, x, 26);
  const List<ThemePoints> points = map->arranging.gettheme(false);
  // Three tables give theme 1 its points. Theme 0 gets those of a single plant, as the one
  // upstairs and the stored one don't count.
  EXPECT_EQ(std::tuple(points.size(), points[0].theme, points[0].points), std::tuple(2, 1, 3 * large.GP));
  EXPECT_EQ(map->arranging.getthemegp(0), small.GP);
  // The definitions are static and shared with other tests, so the borrowed values are put back.
  small.zhutiid = ofSmall;
  large.zhutiid = ofLarge;
  ThemePoolTypeDef::datas = themes;
}

}  // namespace game
