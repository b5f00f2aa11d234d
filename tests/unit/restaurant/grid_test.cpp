/*
 * Checks the grid below the restaurant: which cells the walls and doors block, which way the path
 * search takes, which free cells can be drawn, and how pixels turn into cells. Room sizes and
 * cells are static and outlive a test, so a test that depends on them first lays them out, with
 * build for a real restaurant or with DrawnRoom for a room given as text. Results are turned back
 * into text where possible, so that a failure shows the whole picture.
 */
#include <gtest/gtest.h>

#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"

namespace game {

using Drawing = std::vector<std::string>;

// Draws a part of the grid as text. The first row has the highest y, as on the screen.
template <class Show>
Drawing drawn(int firstx, int lastx, int firsty, int lasty, Show show) {
  Drawing rows;
  for (int y = lasty; y >= firsty; --y) {
    rows.emplace_back();
    for (int x = firstx; x <= lastx; ++x) rows.back() += show(PMap::dataArray(x, y));
  }
  return rows;
}

// '.' is free, '#' blocked, a digit the number of a wall. 'L' and 'T' are the walls 20 and 30 beside the balcony.
static char symbol(int zhi) {
  // A single digit stands for itself. Larger values other than 10, 20 and 30 would give a
  // character beyond '9', which occurs in no drawing below and so fails the comparison.
  switch (zhi) {
    case 0: return '.';
    case 10: return '#';
    case 20: return 'L';
    case 30: return 'T';
    default: return char('0' + zhi);
  }
}
static char ground(const CellData& cell) { return symbol(cell.zhi); }
// The staff room comes before the walls: a blocked cell in it would still be drawn as 's'.
static char upstairs(const CellData& cell) { return cell.upinorout == -1 ? 's' : symbol(cell.upzhi); }

// The sizes must be set before refreshup() and resetCells(), which lay out the cells from them.
// The staff room is four cells smaller both ways, so 7 by 7 gives 3 by 3 and 10 by 9 gives 6 by 5.
static void build(int width, int height) {
  CellData::roomwidth = width;
  CellData::roomheight = height;
  CellData::uproomwidth = width - 4;
  CellData::uproomheight = height - 4;
  CellData::refreshup();
  PMap::resetCells();
}

TEST(Grid, MarksTheWallsAndDoorsOfAnEmptyRestaurant) {
  build(7, 7);
  // The floor is x 19 to 25 and y 25 to 31. The gap in the right wall at y 27 and 28 is the street
  // door.
  EXPECT_EQ(drawn(17, 27, 23, 33, ground), (Drawing{"#########..",  // y = 33
                                                    "##3333333..",  // the back walls
                                                    "#2.......4.",  //
                                                    "#2.......4.",  //
                                                    "#2.......4.",  //
                                                    "#2.........",  // the street door
                                                    "#2.........",  //
                                                    "#2.......4.",  //
                                                    "#2.......4.",  //
                                                    "..1111111..",  //
                                                    "..........."}));
  // The upper floor has the size of the lower one, but lies four cells further left and four
  // further back: x 15 to 21, y 29 to 35. The staff room takes its back left corner.
  EXPECT_EQ(drawn(13, 23, 27, 37, upstairs), (Drawing{"###########",  // y = 37
                                                      "####3TTTT##",  // the door opening, then the walls
                                                      "#2sss....1#",  //
                                                      "#2sss....1#",  //
                                                      "#2sss....1#",  //
                                                      "#L.......1#",  // the balcony
                                                      "#L.......1#",  //
                                                      "#L.......1#",  //
                                                      "#L.......1#",  //
                                                      "##4444444##",  //
                                                      "###########"}));
  // The room grows to the left and to the back. The right wall stays at x = 26, the front wall at
  // y = 24 and the door at y 27 and 28, while the left wall moves from x = 18 to 15.
  build(10, 9);
  EXPECT_EQ(drawn(14, 27, 23, 35, ground), (Drawing{"############..",  //
                                                    "##3333333333..",  //
                                                    "#2..........4.",  //
                                                    "#2..........4.",  //
                                                    "#2..........4.",  //
                                                    "#2..........4.",  //
                                                    "#2..........4.",  //
                                                    "#2............",  //
                                                    "#2............",  //
                                                    "#2..........4.",  //
                                                    "#2..........4.",  //
                                                    "..1111111111..",  //
                                                    ".............."}));
  EXPECT_EQ(drawn(10, 23, 28, 38, upstairs), (Drawing{"####3333TTTT##",  //
                                                      "#2ssssss....1#",  //
                                                      "#2ssssss....1#",  //
                                                      "#2ssssss....1#",  //
                                                      "#2ssssss....1#",  //
                                                      "#2ssssss....1#",  //
                                                      "#L..........1#",  //
                                                      "#L..........1#",  //
                                                      "#L..........1#",  //
                                                      "#L..........1#",  //
                                                      "##4444444444##"}));
  // These two cells lie outside both drawings; the blocked area ends between them.
  EXPECT_EQ(ground(PMap::dataArray(10, 20)), '#');
  EXPECT_EQ(ground(PMap::dataArray(10, 21)), '.');
}

// A room drawn as text: cells in every second column and row, and between them screens ('|' and '-'). 'S' is the start,
// 'T' the target, and 'a', 'b' ... the expected way.
struct Route {
  const char* what;
  // Given to the search as it is. A value of 10 stands for the upper floor, and set() divides it
  // by ten to get the mark of the cells.
  int layer;
  // If no way is found, the drawing has no letters, so the test also demands an empty path.
  bool found;
  Drawing room;
};

class DrawnRoom {
 public:
  DrawnRoom(const Drawing& rows, int layer) : rows_(rows) {
    PMap::dataArray = CellGrid();
    // Everything starts out blocked on both floors, and set() opens just the drawn cells. A path
    // therefore can't leave the drawing.
    for (CellData& cell : PMap::dataArray.cells) cell.zhi = cell.szhi = cell.upzhi = 10;
    for (int row = 0; row < int(rows.size()); ++row)
      for (int column = 0; column < int(rows[size_t(row)].size()); ++column) set(row, column, layer);
  }
  // Wipes the expected letters and writes the real path in their place, so that the result can be
  // compared with the drawing as a whole.
  Drawing withWay(const List<Vec2>& path) const {
    Drawing rows = rows_;
    for (std::string& row : rows)
      for (char& c : row)
        if (c >= 'a' && c <= 'z') c = '.';
    // The path leaves out the start and ends with the target, so the last step gets no letter. For
    // "S a b T" it has three cells.
    for (int i = 0; i + 1 < path.size(); ++i) at(rows, path[i]) = char('a' + i);
    if (path.size()) EXPECT_EQ(at(rows, path.last()), 'T');
    return rows;
  }
  int startx = 0, starty = 0, endx = 0, endy = 0;

 private:
  // Text rows count from the top and y from the bottom. In a drawing of five rows, cell (3, 1) is
  // row 5 - 1 - 2 = 2, column 6.
  char& at(Drawing& rows, Vec2 cell) const { return rows[rows.size() - 1 - size_t(cell.y) * 2][size_t(cell.x) * 2]; }
  void set(int row, int column, int layer) {
    const char c = rows_[size_t(row)][size_t(column)];
    // The divisions round down, so a '-' belongs to the cell below it, as its upper edge, and a
    // '|' to the cell on its left. The latter is stored as the left edge of the next cell, hence x
    // + 1.
    const int x = column / 2, y = (int(rows_.size()) - 1 - row) / 2;
    if (c == '|') PMap::dataArray(x + 1, y).fengxzhi0 = PMap::dataArray(x + 1, y).fengupxzhi00 = 1;
    if (c == '-') PMap::dataArray(x, y).fengxzhi11 = PMap::dataArray(x, y).fengupxzhi1 = 1;
    // Stops at the gaps between cells, which hold screens or spaces, and at '#', which stays
    // blocked. Cell rows are counted from the bottom, so their parity depends on the height of the
    // drawing.
    if (row % 2 != (int(rows_.size()) - 1) % 2 || column % 2 || c == '#') return;
    CellData& cell = PMap::dataArray(x, y);
    cell.zhi = cell.szhi = cell.upzhi = 0;
    cell.inorout = cell.upinorout = std::abs(layer) == 10 ? layer / 10 : layer;
    if (c == 'S') startx = x, starty = y;
    if (c == 'T') endx = x, endy = y;
  }
  Drawing rows_;
};

TEST(Grid, FindsRoutesRoundObstacles) {
  // The way below takes five steps. Above, a screen also shuts the target's upper edge, so the
  // detour would go round through the last column and take seven.
  const Drawing screens = {". . . . .",  //
                           "  - - -  ",  //
                           "S|. . T .",  //
                           "  - -    ",  //
                           "a b c d ."};
  // The exact way is expected, not just a shortest one. In "x before y" two ways are equally long,
  // and in the niche the ways past the top and past the bottom both take nine steps.
  const Route routes[] = {
      {"straight on", -1, true, {"S a b T"}},
      {"x before y", -1, true, {"S a b", "     ", ". . T"}},
      {"round screens", -1, true, screens},
      {"the same upstairs", 10, true, screens},
      {"screens don't count on the street", 1, true, {"S|a b T"}},
      {"nor without a layer", 0, true, {"S|a b T"}},
      {"shut in", -1, false, {"S .|.", "   - ", ". .|T"}},
      {"into a niche and out again",
       -1,
       true,
       {". . . e f g",  //
        "           ",  //
        ". . . d # h",  //
        "           ",  //
        "S a b c # T",  //
        "           ",  //
        ". . . # # .",  //
        "           ",  //
        ". . . . . ."}},
  };
  for (const Route& route : routes) {
    SCOPED_TRACE(route.what);
    DrawnRoom room(route.room, route.layer);
    OnGrid walker;
    walker.cellx = room.startx;
    walker.celly = room.starty;
    // The search reads the shared grid, so the room must be drawn first. It leaves its result in
    // the walker: the path, or zhaobudao if there is none.
    PathSearchInfo::AStar(walker, room.endx, room.endy, route.layer);
    EXPECT_EQ(walker.zhaobudao, !route.found);
    EXPECT_EQ(room.withWay(walker.path), route.room);
  }
}

TEST(Grid, DrawsOnlyFreeCellsThatCanBeReached) {
  build(8, 7);
  // No doors are created here, so their cells are given by hand. The search for reachable cells
  // starts from them.
  OnGrid::menpointarray = {{25, 27}, {25, 28}, {26, 27}, {26, 28}};
  OnGrid::upmenpointarray = {{14, 35}, {15, 35}, {14, 36}, {15, 36}};
  OnGrid::upytmenpointarray = {{17, 33}, {17, 34}, {18, 33}, {18, 34}};
  OnGrid screen;
  // A screen divides the room into two parts.
  for (int y = 25; y <= 31; ++y) PMap::dataArray(22, y).setFengX(screen, 1);
  // The street door is on the right, so the screen at x = 22 cuts off the columns before it. The
  // cells are drawn at random, hence the many rounds.
  for (int i = 0; i < 100; ++i) {
    EXPECT_GE(PMap::getKongCell().x, 22);
    // x and y come from two separate draws. That is enough, because the staff room is a rectangle.
    EXPECT_EQ(PMap::dataArray(int(PMap::getKongCellUp().x), int(PMap::getKongCellUp().y)).upinorout, -1);
    // y = 29 is the front row of the upper floor.
    EXPECT_EQ(PMap::getKongCellUpBian().y, 29);
  }
  OnGrid table;
  // Set before setX(), because the cell has to be blocked upstairs and not on the ground floor.
  table.upflag = true;
  PMap::dataArray(14, 35).setX(table);  // the staff room's door is blocked
  EXPECT_EQ(PMap::getKongCellUp(), Vec2(-1, -1));
}

TEST(Grid, ConvertsBetweenPixelsAndCells) {
  EXPECT_EQ(PMap::getpos45by90(39, 69), Vec2(5766, 1633));
  for (int x = 0; x < PMap::mapWidth; ++x)
    for (int y = 0; y < PMap::mapHeight; ++y) {
      const Vec2 cell{float(x), float(y)};
      // The point is moved a little away from the cell's own position, since a tap rarely hits it
      // exactly. An assertion ends the test at the first wrong cell instead of reporting
      // thousands.
      ASSERT_EQ(PMap::to90cellpos(PMap::getpos45by90(x, y) + Vec2{20, -10}), cell);
    }
  // A point outside the map gives (-1, -1).
  EXPECT_EQ(PMap::to90cellpos({-800, 733}), Vec2(-1, -1));
  EXPECT_TRUE(PMap::haveX(false, 40, 3));
  EXPECT_TRUE(PMap::havefengX(true, 1, 5, -1));
}

}  // namespace game
