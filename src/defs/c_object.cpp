#include "defs/c_object.h"

#include "api/avatars.h"

namespace game {

// ---- types of furniture

namespace {
struct NamedType {
  size_t type;
  const char *name, *icons;
};
constexpr NamedType kNamedTypes[] = {{6, "桌子", "Icon_Table"},
                                     {7, "椅子", "Icon_Chair"},
                                     {8, "灶台", "Icon_Kitchen"},
                                     {9, "橱柜", "Icon_DishContainer"},
                                     {10, "贩卖机", "Icon_Vending"},
                                     {11, "地板", "Icon_Floor"},
                                     {12, "墙纸", "Icon_Wall"},
                                     {13, "装饰", "Icon_Deco"},
                                     {14, "墙饰", "Icon_WallDeco"},
                                     {15, "二楼室内", "Icon_SecondFloor"},
                                     {16, "二楼室外", ""},
                                     {17, "货架", "Icon_Shelf"},
                                     {18, "月卡", "Icon_MonthCard"},
                                     {54, "外栅栏", ""},
                                     {55, "外墙", "Icon_OutDeco"},
                                     {56, "外门", ""},
                                     {57, "外窗", ""},
                                     {70, "围栏", "Icon_Rail"},
                                     {76, "地毯", "Icon_Carpet"},
                                     {83, "", "Icon_function"},
                                     {84, "", "Icon_CatBox"}};

std::array<std::string, 90> textsByType(const char* NamedType::*column) {
  std::array<std::string, 90> texts;
  std::fill_n(texts.begin(), kNamedTypes[0].type, "补位0");  // "fills the place" of currencies
  for (const NamedType& row : kNamedTypes) texts[row.type] = row.*column;
  return texts;
}

std::array<int, 60> mostPiecesByType() {
  constexpr size_t floor = 11;
  std::array<int, 60> most{};
  std::fill(&most[6], &most[20], 99);
  std::fill(&most[54], &most[58], 99);
  most[floor] = 200;
  return most;
}
}  // namespace

const std::array<std::string, 90> CObject::typeName = textsByType(&NamedType::name);
const std::array<std::string, 90> CObject::typeStr = textsByType(&NamedType::icons);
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

int CObject::getTileLength() const {
  if (!isFacing(direct)) return 1;
  return direct == DIR_DOWN || direct == DIR_UP ? tileSpace[0].size() : tileSpace.size();
}

void CObject::faceTo(const CObject& obj) {
  if (tileX == obj.tileX)
    direct = tileY < obj.tileY ? DIR_DOWN : DIR_UP;
  else if (tileY == obj.tileY)
    direct = tileX < obj.tileX ? DIR_RIGHT : DIR_LEFT;
}

Array<int> CObject::getFaceToTile() {
  if (!isFacing(direct)) return tmpFaceToTile;
  tmpFaceToTile[0] = tileX + (direct == DIR_RIGHT) - (direct == DIR_LEFT);
  tmpFaceToTile[1] = tileY + (direct == DIR_DOWN) - (direct == DIR_UP);
  return tmpFaceToTile;
}

int CObject::getOppositeDirect() const { return isFacing(direct) ? (direct + 2) % 4 : DIR_DOWN; }
int CObject::getBottomTileXInt() const { return tileX + tileSpace[0].size(); }
int CObject::getBottomTileYInt() const { return tileY + tileSpace.size(); }
float CObject::getDepth() const { return direct == DIR_DOWN || direct == DIR_RIGHT ? depth + 0.01f : depth; }

bool CObject::deeper(const CObject& n) const {
  return (tileY >= n.btmTileY && tileX >= n.tileX) || (tileX >= n.btmTileX && tileY >= n.tileY) ||
         (btmTileX == n.btmTileX && btmTileY == n.btmTileY && y > n.y);
}

void CObject::clear() {
  cleared = true;
  if (avatar) Avatars::clear(avatar);
  avatar = nullptr;
}

}  // namespace game
