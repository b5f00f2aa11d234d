#include "restaurant/grid/pmap.h"

#include "anim/sources.h"
#include "engine/draw/decode_ahead.h"
#include "engine/values/numbers.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/scene/depths.h"
#include "text/chance.h"

namespace game {

// ---- the ground

void PMap::iinit() {
  setbg();
  CellData::refreshup();
  resetCells();
  node->setScale({mapscale, mapscale, 1});
  nomaloutsidelayer->ensure<Panel>()->setDepth(MapDepth::street);
  nomaltemp2layer->ensure<Panel>()->setDepth(MapDepth::bubbles);
  nomaltemp1layer->ensure<Panel>()->setDepth(MapDepth::names);
  nomaltemp1layer->ensure<Panel>()->tianqiflag = true;
}

void PMap::kuojian() { resetCells(); }

void PMap::resetCells() {
  for (int x = 0; x < mapWidth; ++x)
    for (int y = 0; y < mapHeight; ++y) dataArray(x, y).resetdata(x, y);
}

static std::string groundFile(int number, const std::string& size = "") {
  constexpr int seeThrough = 7;
  return "bg/map" + std::to_string(number) + size + (number == seeThrough ? ".png" : ".jpg");
}

// Returns the bytes of a ground picture, or none if it is missing. Like the furniture's pictures, it is read at half
// size if the device has little memory.
static std::optional<std::string> groundPicture(int number) {
  auto bytes = ResManager::halftexflag ? AnimationSources::read(groundFile(number, "_s")) : std::nullopt;
  return bytes ? bytes : AnimationSources::read(groundFile(number));
}

void PMap::expectGround() const {
  for (int i = 0; i < bgtexs.size(); ++i)
    if (auto bytes = bgteArray[i] ? std::nullopt : groundPicture(i + 1)) DecodeAhead::startDecoding(*bytes);
}

void PMap::setbg() {
  expectGround();
  for (int i = 0; i < bgtexs.size(); ++i) {
    if (const auto bytes = bgteArray[i] ? std::nullopt : groundPicture(i + 1))
      bgteArray[i] = Texture::fromFile(groundFile(i + 1), *bytes);
    if (bgtexs[i]) bgtexs[i]->setTexture(bgteArray[i]);
  }
}

void PMap::delbg() {
  for (int i = 0; i < bgtexs.size(); ++i) {
    bgteArray[i] = nullptr;
    if (bgtexs[i]) bgtexs[i]->setTexture(nullptr);
  }
}

// ---- converting between cells and points

static constexpr int halfWidth = PMap::mapWidth * CellData::CELLW / 2;

Vec2 PMap::getpos45by90(int cellx, int celly) {
  const int x = cellx * CellData::CELLW, y = celly * CellData::CELLH;
  return {float(beginpixx + x + y), float(beginpixy + halfWidth - (x - y) / 2)};
}

Vec2 PMap::to90pos(Vec2 point) {
  const float along = (point.x - beginpixx) * 0.5f;
  const float up = point.y - beginpixy - halfWidth;
  return {along - up, along + up};
}

Vec2 PMap::to90cellpos(Vec2 point) {
  const Vec2 plane = to90pos(point);
  const int x = toInt(std::floor((plane.x + 30) / CellData::CELLW));
  const int y = toInt(std::floor((plane.y + 30) / CellData::CELLH));
  return CellGrid::has(x, y) ? Vec2{float(x), float(y)} : Vec2{-1, -1};
}

Vec2 PMap::screento90cellpos(Vec2 point) const { return to90cellpos(node->toLocal(point)); }

// ---- free cells

namespace free_cells {

constexpr Vec2 none{-1, -1};

struct Range {
  int first, last;
};

// Returns the first cell that passes `test`. Begins `a` columns and `b` rows after the first ones, and wraps around
// after `width` and `height`.
template <class Test>
Vec2 firstFrom(int a, int b, Range columns, Range rows, int width, int height, Test test) {
  for (int i = columns.first; i <= columns.last; ++i)
    for (int j = rows.first; j <= rows.last; ++j) {
      const int x = columns.first + (a + i) % width, y = rows.first + (b + j) % height;
      if (test(x, y)) return {float(x), float(y)};
    }
  return none;
}

Reach fromDoor(Vec2 door, int layer) { return PathSearchInfo::reach(toInt(door.x), toInt(door.y), layer); }

bool isAt(Vec2 door, int x, int y) { return toInt(door.x) == x && toInt(door.y) == y; }

// The whole upper floor, staff room and balcony.
Range upperColumns() { return {CellData::uproomnowbeginx, CellData::uproomnowendxex}; }
Range upperRowsOut() { return {CellData::uproomnowbeginyex, CellData::uproomnowendy}; }
Range staffRows() { return {CellData::uproomnowbeginy, CellData::uproomnowendy}; }

template <class Test>
Vec2 anyUpstairs(Range columns, Range rows, Test test) {
  const int width = CellData::uproomwidth, height = CellData::uproomheight;
  // Declared in this order, since compilers may evaluate a call's arguments in any order.
  const int a = CTTools::rd.Next(width), b = CTTools::rd.Next(height);
  return firstFrom(a, b, columns, rows, width, height, test);
}

}  // namespace free_cells

Vec2 PMap::getKongCell() {
  using namespace free_cells;
  using C = CellData;
  const Vec2 door0 = OnGrid::menpointarray[0], door1 = OnGrid::menpointarray[1];
  const auto search = [](auto test) {
    const int a = CTTools::rd.Next(C::roomwidth), b = CTTools::rd.Next(C::roomheight);
    return firstFrom(a, b, {C::roomnowbeginx, C::roomnowendx}, {C::roomnowbeginy, C::roomnowendy}, C::roomwidth,
                     C::roomheight, test);
  };
  const Reach reached0 = fromDoor(door0, inRestaurant);
  const Reach reached1 = fromDoor(door1, inRestaurant);
  const Vec2 good = search([&](int x, int y) { return reached0.has(x, y) || reached1.has(x, y); });
  if (good != none) return good;
  const Vec2 cutOff = search(
      [&](int x, int y) { return dataArray(x, y).szhi == CellData::free && !isAt(door0, x, y) && !isAt(door1, x, y); });
  return cutOff != none ? cutOff : door1;
}

Vec2 PMap::getKongCellUp() {
  using namespace free_cells;
  const Reach reached = fromDoor(OnGrid::upmenpointarray[0], inStaffRoom);
  return anyUpstairs({CellData::uproomnowbeginx, CellData::uproomnowendx}, staffRows(),
                     [&](int x, int y) { return reached.has(x, y); });
}

Vec2 PMap::getKongCellUpBian() {
  using namespace free_cells;
  const Reach reached = fromDoor(OnGrid::upytmenpointarray[2], onBalcony);
  return anyUpstairs(upperColumns(), upperRowsOut(), [&](int x, int y) {
    return (x == CellData::uproomnowendxex || y == CellData::uproomnowbeginyex) && reached.has(x, y);
  });
}

Vec2 PMap::getKongCellUpOut() {
  using namespace free_cells;
  const Reach reached = fromDoor(OnGrid::upytmenpointarray[2], onBalcony);
  return anyUpstairs(upperColumns(), upperRowsOut(), [&](int x, int y) { return reached.has(x, y); });
}

Vec2 PMap::getKongCellUpAll() {
  using namespace free_cells;
  using C = CellData;
  const int a = CTTools::rd.Next(C::uproomwidth);
  const int b = CTTools::rd.Next(C::uproomheight);
  const Reach inside = fromDoor(OnGrid::upmenpointarray[0], inStaffRoom);
  const Reach outside = fromDoor(OnGrid::upytmenpointarray[2], onBalcony);
  const Vec2 good = firstFrom(a, b, upperColumns(), staffRows(), C::uproomwidth, C::uproomheight,
                              [&](int x, int y) { return inside.has(x, y) || outside.has(x, y); });
  if (good != none) return good;
  const Vec2 cutOff = firstFrom(a, b, upperColumns(), staffRows(), C::roomwidth, C::roomheight,
                                [](int x, int y) { return dataArray(x, y).upzhi == CellData::free; });
  return cutOff != none ? cutOff : OnGrid::upmenpointarray[0];
}

Reach PMap::reachOfFloor(bool upstairs) {
  using namespace free_cells;
  Reach ways, others;
  if (upstairs) {
    ways = fromDoor(OnGrid::upmenpointarray[0], inStaffRoom);
    others = fromDoor(OnGrid::upytmenpointarray[2], onBalcony);
  } else {
    ways = fromDoor(OnGrid::menpointarray[0], inRestaurant);
    others = fromDoor(OnGrid::menpointarray[1], inRestaurant);
  }
  ways.cells |= others.cells;
  return ways;
}

// ---- whether cells are taken

bool PMap::haveX(bool upflag, int cellX, int cellY) {
  const CellData& cell = dataArray(cellX, cellY);
  return (upflag ? cell.upzhi : cell.zhi) != 0;
}

bool PMap::havefengX(bool upflag, int axis, int cellX, int cellY) {
  const int layer = upflag ? onBalcony : inRestaurant;
  return axis == 0 ? PathSearchInfo::AStarHaveFeng(cellX, cellY, cellX - 1, cellY, layer)
                   : PathSearchInfo::AStarHaveFeng(cellX, cellY, cellX, cellY + 1, layer);
}

bool PMap::haveqiangX(const OnGrid& piece, int cellX, int cellY) {
  const CellData& cell = dataArray(cellX, cellY);
  return (piece.upflag ? cell.qiangupxzhi : cell.qiangxzhi) != 0;
}

bool PMap::havetanX(const OnGrid& piece, int cellX, int cellY) {
  const CellData& cell = dataArray(cellX, cellY);
  return (piece.upflag ? cell.ditanupxzhi : cell.ditanxzhi) != 0;
}

}  // namespace game
