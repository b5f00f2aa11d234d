/*
 * Builds small restaurants and checks where people and furniture end up, what is drawn over what,
 * how the girls walk and how the camera answers fingers and wheel. The tests of rooms fill the
 * record with put and hire, then build makes the map from it, and pass or map->logic lets ticks go
 * by. The id from put finds its piece again through map->getJiaJu. A test that moves someone by
 * hand calls map->order.paixu before it compares the drawing order, so that the depths belong to
 * the new places.
 */
#include <set>

#include "defs/rows/furniture.h"
#include "engine/draw/panel.h"
#include "engine/touch/input.h"
#include "model/beans/tasks/takeout.h"
#include "restaurant/actors/che.h"
#include "tests/unit/with_restaurant.h"

namespace game {

using Cells = std::set<std::pair<int, int>>;
static Vec2 cellOf(const Role& actor) { return {float(actor.cellx), float(actor.celly)}; }

// ---- the build

TEST_F(RestaurantTest, GirlsGoToTheirPosts) {
  const int64_t table = put(F_TableDef::type, 0, 21, 26);
  put(F_ChairDef::type, 0, 22, 26, 3);  // a chair with its back to the table, which isn't a seat
  const int64_t chair = put(F_ChairDef::type, 0, 20, 26, 3);
  hire(UserStaff::TYPE_COOK, put(F_KitchenDef::type, 0, 22, 30, 2));
  hire(UserStaff::TYPE_COOK, table);
  hire(UserStaff::TYPE_PROMOTER);
  hire(UserStaff::TYPE_STAFFROOM);
  hire(UserStaff::TYPE_EXPLORE);
  build();

  // Five are hired but four figures appear, in the order of hiring: the one with TYPE_EXPLORE gets
  // none. So girl(1) is the cook whose workplace is a table, and girl(3) is the one upstairs.
  ASSERT_EQ(map->pplist.size(), 4);
  EXPECT_EQ(map->getJiaJu(table)->tabledechair, map->getJiaJu(chair));
  EXPECT_EQ(girl(1).bigkind, People::PPK_FUWUYUAN) << "a cook without a stove waits at tables";
  EXPECT_EQ(girl(1).getneiwai(), inRestaurant);
  EXPECT_EQ(girl(2).cellx, 26);
  EXPECT_TRUE(girl(3).upflag);
  // Gives the cook time to walk to her stove. It is at (22, 30), so from (22, 31) she must look
  // towards lower y.
  pass(400);
  EXPECT_EQ(cellOf(girl(0)), (Vec2{22, 31}));
  EXPECT_EQ(girl(0).direct, Role::minusY);
  EXPECT_EQ(girl(0).chushidechufang, map->getChuFang());
}

TEST_F(RestaurantTest, AnInvalidPieceIsLoggedOnceAndLeftOut) {
  struct Case {
    const char* name;
    int type, id, x, facing;
  };
  const Case cases[] = {
      {"unknown design", F_TableDef::type, 999, 22, 0}, {"unknown type", 200, 0, 22, 0},
      {"type without a table", 57, 0, 22, 0},           {"unknown floor", F_FloorDef::type, 999, 22, 0},
      {"unknown theme", F_OutDeco::type, 99, 22, 0},    {"fifth facing", F_KitchenDef::type, 0, 22, 4},
      {"off the grid", F_TableDef::type, 0, 200, 0}};
  for (const Case& c : cases) {
    SCOPED_TRACE(c.name);
    plan(7, 7);
    const int64_t damaged = put(c.type, c.id, c.x, 28, c.facing);
    const int64_t sound = put(F_TableDef::type, 1, 21, 26);
    hire(UserStaff::TYPE_WAITER);
    build();
    // A complaint repeated in each tick would raise the count above 1.
    pass(2);
    EXPECT_EQ(std::exchange(complaints, {}).size(), 1u);
    EXPECT_FALSE(map->getJiaJu(damaged));
    EXPECT_TRUE(map->getJiaJu(sound));
    EXPECT_EQ(map->pplist.size(), 1);
  }
}

TEST_F(RestaurantTest, TheHouseHasTheSizeOfTheRecord) {
  struct Case {
    int wanted, deep, wide;
  };
  // The width follows the record between 7 and 17; 0 and 1'000'000 end at these limits. A wanted 8
  // gives 8 by 7, so the depth doesn't simply copy the width.
  for (const Case c : {Case{7, 7, 7}, {8, 7, 8}, {17, 17, 17}, {0, 7, 7}, {1'000'000, 17, 17}}) {
    SCOPED_TRACE(c.wanted);
    plan(c.wide, c.deep);
    record->restaurantXTileSum = c.wanted;
    build();
    EXPECT_EQ(map->floorlist.size(), c.wide * c.deep);
    EXPECT_EQ(map->upfloorlist.size(), c.wide * c.deep);
    // Walls stand on two sides only: 8 wide and 7 deep makes 15 pieces.
    EXPECT_EQ(map->walllist.size(), c.wide + c.deep);
    EXPECT_EQ(std::exchange(complaints, {}).size(), size_t(c.wanted != c.wide));
  }
}

// ---- depth

static bool isDrawnAfter(const Role& one, const Role& other) {
  // dp orders actors only within one panel, where the larger one comes later. Equal depths give
  // false both ways, so a pair that needs an order then fails.
  const Panel *panel = Panel::of(one.node.get()), *otherPanel = Panel::of(other.node.get());
  return panel == otherPanel ? one.dp > other.dp : panel->isAbove(*otherPanel);
}

// Whether `one` stands in front of `other`. The player looks from high x and low y. Both must share a column of the
// screen, and `one` must be nearer.
static bool hides(const Role& one, const Role& other) {
  // Cells with the same x + y lie above each other on the screen. A single cell at (20, 30) covers
  // 50 up to 52: it shares a column with (21, 30), at 51, but not with (21, 31), at 52.
  const int left = one.cellx + one.celly, otherLeft = other.cellx + other.celly;
  if (left >= otherLeft + other.cellw + other.cellh || otherLeft >= left + one.cellw + one.cellh) return false;
  // Nearer means wholly past the other in x or wholly before it in y: (21, 30) hides (20, 30)
  // because 21 >= 20 + 1.
  return one.cellx >= other.cellx + other.cellw || one.celly + one.cellh <= other.celly;
}

TEST_F(RestaurantTest, NearerActorsAreDrawnOverFartherOnesInRandomRooms) {
  static constexpr int bed = 10;
  struct Shape {
    int type, id, facing, width, depth;
  };
  const Shape shapes[] = {{F_DecoDef::type, plant, 0, 1, 1},
                          {F_DecoDef::type, longCounter, 0, 1, 2},
                          {F_DecoDef::type, longCounter, 1, 2, 1},
                          {F_SecondFloor::type, bed, 0, 2, 2}};
  for (int round = 0; round < 60; ++round) {
    SCOPED_TRACE(round);
    const bool up = round % 3 == 0;
    const int firstx = up ? 13 : 17, firsty = up ? 29 : 25;
    plan(9, 9);
    Cells taken = {{25, 27}, {25, 28}, {13, 37}, {17, 33}};  // doors
    for (int i = 0; i < 30; ++i) {
      const Shape& shape = shapes[Random::range(0, int(std::size(shapes)))];
      // The upper end of the range is excluded, so a piece 2 wide starts at 0 to 7 and ends at 8
      // at most, inside the 9 by 9 cells.
      const int x = firstx + Random::range(0, 10 - shape.width), y = firsty + Random::range(0, 10 - shape.depth);
      // The corners are all the cells of a piece only while no side is longer than 2. The set
      // drops corners that coincide.
      const Cells cells = {
          {x, y}, {x + shape.width - 1, y}, {x, y + shape.depth - 1}, {x + shape.width - 1, y + shape.depth - 1}};
      if (std::ranges::any_of(cells, [&](const auto& cell) { return taken.contains(cell); })) continue;
      taken.insert(cells.begin(), cells.end());
      put(shape.type, shape.id, x, y, shape.facing, up ? upstairs : downstairs);
    }
    hire(up ? UserStaff::TYPE_STAFFROOM : UserStaff::TYPE_WAITER);
    build();

    std::vector<const Role*> all = {&girl(0)};
    for (const Ptr<JiaJu>& piece : map->jjlist)
      if (piece->jjbean) all.push_back(piece.get());
    for (int cell = 0; cell < 81; ++cell) {
      girl(0).shanto1(firstx + cell / 9, firsty + cell % 9);
      if (PMap::haveX(up, girl(0).cellx, girl(0).celly)) continue;
      // She was just moved by hand, so without sorting again the old order would be compared.
      map->order.paixu();
      for (const Role* one : all)
        for (const Role* other : all)
          ASSERT_TRUE(!hides(*one, *other) || isDrawnAfter(*one, *other))
              << one->node->name << " and " << other->node->name << ", girl at " << girl(0).cellx << ","
              << girl(0).celly;
    }
  }
}

TEST_F(RestaurantTest, AGirlIsDrawnBetweenTheThingsBehindAndInFrontOfHer) {
  const int64_t carpet = put(F_CarpetDef::type, 0, 21, 27), window = put(F_WallDecoDef::type, 0, 18, 27, 1);
  const int64_t screen = put(F_RailDef::type, 0, 22, 28), beyondScreen = put(F_DecoDef::type, plant, 23, 28);
  hire(UserStaff::TYPE_WAITER);
  hire(UserStaff::TYPE_WAITER);
  build();
  // 60 units make a cell, so girl(1) stands at (1430, 1500), ten short of 24 cells in x. Less x is
  // farther from the player, so girl(0) on (24, 25) must cover her.
  girl(1).setPosition1({24 * 60 - 10, 25 * 60});
  struct Case {
    const char* name;
    Vec2 cell;
    const Role* other;
    bool over;
  };
  // Two cases share the cell (22, 28): there she must come after the screen and before the plant,
  // which fixes her place between them.
  const Case cases[] = {{"on the back of a carpet", {21, 29}, map->getJiaJu(carpet), true},
                        {"at a window", {19, 27}, map->getJiaJu(window), true},
                        {"before a screen", {22, 28}, map->getJiaJu(screen), true},
                        {"behind a screen", {21, 28}, map->getJiaJu(screen), false},
                        {"between screen and plant", {22, 28}, map->getJiaJu(beyondScreen), false},
                        {"just before another girl", {24, 25}, &girl(1), true},
                        {"in the back corner", {19, 31}, map->walllist.last().get(), true},
                        {"in the lane behind the house", {6, 40}, map->walllist.first().get(), false},
                        {"in the street", {26, 27}, &girl(1), true}};
  for (const Case& c : cases) {
    girl(0).shanto1(toInt(c.cell.x), toInt(c.cell.y));
    map->order.paixu();
    EXPECT_EQ(isDrawnAfter(girl(0), *c.other), c.over) << c.name;
  }
}

TEST_F(RestaurantTest, VehiclesAreDrawnBetweenCountersAndStairs) {
  put(F_VendingDef::type, 0, 3, 24);
  hire(UserStaff::TYPE_WAITER);
  build();
  const auto order = make<PomTakeoutOrderBean>();
  order->staff = record->staffList[0];
  map->paisong(order, 0);
  Che& truck = *map->chelist[0];
  // Only y changes between the two checks: at 38 the truck is behind the stairs, at 24 in front of
  // the counter.
  truck.putOnCell(truck.cellx, 38);
  map->order.paixu();
  EXPECT_TRUE(isDrawnAfter(*map->getLouTi(), truck));
  truck.putOnCell(truck.cellx, 24);
  map->order.paixu();
  EXPECT_TRUE(isDrawnAfter(truck, *map->waimailist[0]));
}

// ---- walking

TEST_F(RestaurantTest, GirlsWalkRoundTheFurnitureAndFaceTheirWay) {
  for (const int x : {20, 22, 24}) put(F_DecoDef::type, longCounter, x, x == 22 ? 26 : 29);
  put(F_KitchenDef::type, 0, 22, 30, 2);
  put(F_DecoDef::type, longCounter, 19, 31, 1, upstairs);
  for (const int work : {UserStaff::TYPE_WAITER, UserStaff::TYPE_PROMOTER, UserStaff::TYPE_STAFFROOM}) hire(work);
  build();

  std::set<int> views[3], zones[3];
  Cells cells[3];
  for (int tick = 0; tick < 20'000; ++tick) {
    // The checks after the tick need the state before it: a step is the difference of two
    // positions.
    const Vec2 before[] = {girl(0).node->position(), girl(1).node->position(), girl(2).node->position()};
    const int faced[] = {girl(0).direct, girl(1).direct, girl(2).direct};
    const bool wasBusy[] = {girl(0).ppsta == 1, girl(1).ppsta == 1, girl(2).ppsta == 1};
    map->logic();
    for (int i = 0; i < 3; ++i) {
      const People& person = girl(i);
      const CellData& cell = PMap::dataArray(person.cellx, person.celly);
      ASSERT_FALSE(PMap::haveX(person.upflag, person.cellx, person.celly))
          << i << " at " << person.cellx << "," << person.celly;
      cells[i].insert({person.cellx, person.celly});
      zones[i].insert(person.upflag ? cell.upinorout : cell.inorout);

      // Looks at the state before the tick and the event after it, so a tick in which a pastime
      // starts or ends isn't judged as walking.
      if (wasBusy[i] || person.nowevent) continue;  // she is busy with a pastime
      const Vec2 step = Vec2(person.node->position()) - before[i];
      ASSERT_LT(step.length(), 2 * person.v);
      if (step == Vec2{} || person.direct != faced[i]) continue;  // her figure turns one tick after she does
      const bool fromBehind = person.spaintnode->beimian->visible();
      ASSERT_EQ(fromBehind, step.y > 0) << "the girl walks backwards";
      ASSERT_EQ(person.agroot->scale().x < 0, step.x > 0) << "the girl looks the other way";
      views[i].insert(fromBehind);
    }
  }
  // Keeps the loop from passing with idle girls: each must have shown both front and back and
  // visited more than 25 cells.
  for (int i = 0; i < 3; ++i) {
    EXPECT_EQ(views[i].size(), 2u);
    EXPECT_GT(cells[i].size(), 25u);
  }
  EXPECT_EQ(zones[0], std::set<int>{inRestaurant});
  EXPECT_EQ(zones[1], std::set<int>{onStreet});
  EXPECT_EQ(zones[2].size(), 2u) << "upstairs are the staff room and the balcony";
}

TEST_F(RestaurantTest, RoutesLeadThroughTheDoorOrAreRefused) {
  put(F_TableDef::type, 0, 21, 26);
  hire(UserStaff::TYPE_WAITER);
  build();
  struct Case {
    Vec2 from, to;
    bool found;
  };
  const Case cases[] = {{{19, 25}, {19, 23}, true},
                        {{28, 35}, {25, 31}, true},
                        {{19, 25}, {21, 26}, false},
                        {{19, 25}, {-1, -1}, false},
                        {{28, 35}, {21, 26}, false}};
  for (const Case& c : cases) {
    People& person = girl(0);
    person.shanto1(toInt(c.from.x), toInt(c.from.y));
    person.walkto(toInt(c.to.x), toInt(c.to.y));
    EXPECT_EQ(person.zhaobudao, !c.found);
    // One tick runs even if the route was refused, and she must then still be on the cell where
    // she began.
    do {
      map->logic();
      ASSERT_FALSE(PMap::haveX(false, person.cellx, person.celly));
    } while (person.sta == Role::STA_WALK);
    EXPECT_EQ(cellOf(person), c.found ? c.to : c.from);
  }
}

// ---- floors

TEST_F(RestaurantTest, TheUpperFloorHidesWhatItCovers) {
  const int64_t covered = put(F_TableDef::type, 0, 21, 29), beside = put(F_TableDef::type, 0, 22, 29);
  const int64_t halfCovered = put(F_CarpetDef::type, 0, 20, 29),
                above = put(F_DecoDef::type, plant, 21, 29, 0, upstairs);
  hire(UserStaff::TYPE_WAITER);
  build();
  girl(0).shanto1(20, 30);
  // Gives a mark for each piece in the order of the list and a last one for the girl: x if shown,
  // a dot if hidden. So ".xxx." hides the covered table and the girl.
  const auto seen = [&] {
    std::string marks;
    for (const int64_t uid : {covered, beside, halfCovered, above})
      marks += ".x"[map->getJiaJu(uid)->node->activeInScene()];
    return marks + ".x"[girl(0).node->activeInScene()];
  };
  EXPECT_EQ(seen(), "xxx.x");
  map->settwoceng(true, false);
  EXPECT_EQ(seen(), ".xxx.");
  girl(0).walkto(20, 27);
  while (girl(0).celly > 28) pass(1);
  EXPECT_EQ(seen(), ".xxxx") << "the girl has come out from under the upper floor";
  map->settwoceng(false, false);
  EXPECT_EQ(seen(), "xxx.x");
}

// ---- the camera; the screen has 1600 x 900 pixels

struct CameraTest : RestaurantTest {
  void SetUp() override {
    RestaurantTest::SetUp();
    build();
  }
  Vec2 mapPointAt(Vec2 pixel) const { return map->pmap->node->toLocal(pixel - Vec2{800, 450}); }
  // Both touches come before the same tick with no touchMove between them, so the whole way has to
  // count on release.
  static void drag(Vec2 from, Vec2 to) {
    Input::touchDown(0, from);
    Input::touchUp(0, to);
    pass(1);
  }
};

// A macro lets a failure name the line of the test. A Vec2 in braces needs parentheses around it,
// or its comma splits the argument.
#define EXPECT_SAME_POINT(a, b) EXPECT_LT(((a) - (b)).length(), 0.5f)

TEST_F(CameraTest, TheMapFollowsTheFingerAndNeverLeavesTheScreen) {
  const Vec2 held = mapPointAt({500, 300});
  map->camera.movescreentomid(true);
  drag({500, 300}, {700, 250});
  pass(30);
  EXPECT_SAME_POINT(mapPointAt({700, 250}), held) << "a drag stops the automatic move";

  for (const float steps : {0.f, -20.f, 20.f}) {
    Input::wheel({1500, 800}, steps);
    pass(30);
    // Six drags of 1580 by 880 pixels push the map well against its corner, where it has to stop.
    for (int i = 0; i < 6; ++i) drag({10, 10}, {1590, 890});
    EXPECT_SAME_POINT(mapPointAt({0, 0}), (Vec2{0, 0}));
    for (int i = 0; i < 6; ++i) drag({1590, 890}, {10, 10});
    EXPECT_SAME_POINT(mapPointAt({1600, 900}), (Vec2{PMap::mappixwidth, PMap::mappixheight}));
  }
}

TEST_F(CameraTest, TheWheelZoomsAboutThePointerWithinLimits) {
  const Vec2 pointer{1000, 300}, under = mapPointAt(pointer);
  // Each round goes on from the scale of the last, and 1.45 and 0.5 are the limits. `under` is
  // read once, so drift would add up and show.
  for (const auto& [steps, scale] : {std::pair{1.f, 1.12f}, {50.f, 1.45f}, {-50.f, 0.5f}}) {
    Input::wheel(pointer, steps);
    pass(20);
    EXPECT_FLOAT_EQ(PMap::mapscale, scale);
    EXPECT_SAME_POINT(mapPointAt(pointer), under);
  }
}

TEST_F(CameraTest, TwoFingersZoomAboutTheirMiddleAndTheLastOneMovesNothing) {
  const Vec2 middle{600, 500}, under = mapPointAt(middle);
  Input::touchDown(1, {500, 500});
  Input::touchDown(2, {700, 500});
  // The gap grows from 200 to 260 pixels, hence the scale 1.3. Both fingers move 30 outwards, so
  // their middle stays.
  Input::touchMove(1, {470, 500});
  Input::touchMove(2, {730, 500});
  pass(20);
  EXPECT_FLOAT_EQ(PMap::mapscale, 1.3f);
  Input::touchUp(1, {470, 500});
  pass(1);
  // The last finger is lifted far from its place; if that counted as a drag, the map would move.
  Input::touchUp(2, {900, 100});
  pass(1);
  EXPECT_SAME_POINT(mapPointAt(middle), under);
}

TEST_F(CameraTest, AnAutomaticMoveEndsAtItsTargetOrAtTheEdge) {
  map->camera.movePMapTo(3000, 1500, 0.8f);
  pass(70);
  EXPECT_FALSE(map->camera.automoveflag);
  EXPECT_LT((mapPointAt({800, 450}) - Vec2{3000, 1500}).length(), 2);
  // A point on the edge can't reach the middle of the screen, yet the move has to end, with x = 0
  // at the left border.
  map->camera.movePMapTo(0, 1000, 0.8f);
  pass(70);
  EXPECT_FALSE(map->camera.automoveflag);
  EXPECT_NEAR(mapPointAt({0, 450}).x, 0, 0.5);
}

}  // namespace game
