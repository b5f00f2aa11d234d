/*
 * Fills the tables of names, icons and piece limits by type once at start-up, and answers
 * questions of place and direction for a thing on tiles. The tables are indexed by the type's
 * number, so their sizes must cover the highest type used. Directions are the numbers 0 to 3, and
 * y grows downwards. Other values of direct count as facing nowhere, and each method has its own
 * fallback for them.
 */
#include "defs/c_object.h"

#include "defs/rules/furniture_traits.h"

namespace game {

// ---- types of furniture

namespace {
constexpr size_t kTypes = 90, kFirstType = Statics::TYPE_TABLE;
using TextsByType = std::array<std::string, kTypes>;

TextsByType withoutCurrencies() {
  TextsByType texts;
  std::fill_n(texts.begin(), kFirstType, "补位0");  // "placeholder 0"
  return texts;
}

TextsByType namesByType() {
  constexpr std::pair<size_t, const char*> names[] = {
      {6, "桌子"},  {7, "椅子"},  {8, "灶台"},      {9, "橱柜"},      {10, "贩卖机"}, {11, "地板"}, {12, "墙纸"},
      {13, "装饰"}, {14, "墙饰"}, {15, "二楼室内"}, {16, "二楼室外"}, {17, "货架"},   {18, "月卡"}, {54, "外栅栏"},
      {55, "外墙"}, {56, "外门"}, {57, "外窗"},     {70, "围栏"},     {76, "地毯"}};
  TextsByType texts = withoutCurrencies();
  for (const auto& [type, name] : names) texts[type] = name;
  return texts;
}

TextsByType iconsByType() {
  TextsByType texts = withoutCurrencies();
  // The cast turns a negative type into a huge number, so the one comparison keeps out both ends.
  for (const FurnitureTraits& traits : allFurniture())
    if (size_t(traits.type) < kTypes) texts[size_t(traits.type)] = traits.icons();
  // Set after the loop, so that it wins over what the traits may give for this type.
  texts[Statics::TYPE_CATBOX] = "Icon_CatBox";
  return texts;
}

std::array<int, 60> mostPiecesByType() {
  constexpr size_t floor = 11;
  std::array<int, 60> most{};
  // The ends are exclusive: types 6 to 19 and 54 to 57 get 99, the floor then gets 200, and the
  // others stay 0.
  std::fill(&most[6], &most[20], 99);
  std::fill(&most[54], &most[58], 99);
  most[floor] = 200;
  return most;
}
}  // namespace

const std::array<std::string, 90> CObject::typeName = namesByType();
const std::array<std::string, 90> CObject::typeStr = iconsByType();
const std::array<int, 60> CObject::FURNITURE_MAX = mostPiecesByType();

// ---- a thing on tiles

CObject::Tiles CObject::tiles(int width, int rows) {
  Tiles all;
  for (int y = 0; y < rows; ++y) {
    all.add(List<int>());
    all.last().raw().assign(size_t(width), 1);
  }
  return all;
}

static bool isFacing(int direct) { return direct >= CObject::DIR_DOWN && direct <= CObject::DIR_RIGHT; }

// The extent across the direction it faces: a thing of 2 columns and 1 row has length 2 when it
// faces down and 1 when it faces left.
int CObject::getTileLength() const {
  if (!isFacing(direct)) return 1;
  return direct == DIR_DOWN || direct == DIR_UP ? tileSpace[0].size() : tileSpace.size();
}

// Turns only along a shared column or row; otherwise the old direction stays. On the very same
// tile it ends up facing up.
void CObject::faceTo(const CObject& obj) {
  if (tileX == obj.tileX)
    direct = tileY < obj.tileY ? DIR_DOWN : DIR_UP;
  else if (tileY == obj.tileY)
    direct = tileX < obj.tileX ? DIR_RIGHT : DIR_LEFT;
}

Array<int> CObject::getFaceToTile() {
  if (!isFacing(direct)) return tmpFaceToTile;
  // The comparisons count as 0 or 1: from (3, 5), facing left gives (2, 5).
  tmpFaceToTile[0] = tileX + (direct == DIR_RIGHT) - (direct == DIR_LEFT);
  tmpFaceToTile[1] = tileY + (direct == DIR_DOWN) - (direct == DIR_UP);
  return tmpFaceToTile;
}

// The directions go round in a circle, so two further is the opposite: right is 3, and (3 + 2) % 4
// is 1, left.
int CObject::getOppositeDirect() const { return isFacing(direct) ? (direct + 2) % 4 : DIR_DOWN; }
// The first column past the thing: from tileX 3 with 2 columns, this is 5.
int CObject::getBottomTileXInt() const { return tileX + tileSpace[0].size(); }
int CObject::getBottomTileYInt() const { return tileY + tileSpace.size(); }
float CObject::getDepth() const { return direct == DIR_DOWN || direct == DIR_RIGHT ? depth + 0.01f : depth; }

// True if this thing starts at or past the other's end along one axis and not before its start
// along the other; with equal ends, y decides. It reads the stored btmTileX and btmTileY, so these
// must be up to date.
bool CObject::deeper(const CObject& other) const {
  return (tileY >= other.btmTileY && tileX >= other.tileX) || (tileX >= other.btmTileX && tileY >= other.tileY) ||
         (btmTileX == other.btmTileX && btmTileY == other.btmTileY && y > other.y);
}

}  // namespace game
