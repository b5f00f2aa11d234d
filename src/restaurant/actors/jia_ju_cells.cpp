// Furniture on the grid: the cells from which it is used, and those that it takes.
#include "engine/values/numbers.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/grid/pmap.h"

namespace game {

// ---- stand points

List<Vec2> JiaJu::relativeStandPoints() const {
  const bool turned = fx % 2;
  switch (bigkind) {
    case JJK_YIZI:  // its sides first
      if (turned) return {{0, -1}, {0, 1}, {-1, 0}, {1, 0}};
      return {{-1, 0}, {1, 0}, {0, -1}, {0, 1}};
    case JJK_ZHUOZI:
    case JJK_CHUFANG: return {{0, -1}, {-1, 0}, {0, 1}, {1, 0}};
    case JJK_MEN:  // two inside, two outside; guests head for the street door's last two
      if (!upflag) return {{0, 0}, {0, 1}, {1, 0}, {1, 1}, {3, 0}, {2, 1}};
      if (smallkind == balconyDoor) return {{0, 0}, {0, 1}, {1, 0}, {1, 1}};
      return {{0, 0}, {1, 0}, {0, 1}, {1, 1}};
    case JJK_HUOJIA:
      if (turned) return {{-1, 0}, {2, 0}, {0, -1}, {0, 1}, {1, -1}, {1, 1}};
      return {{0, -1}, {0, 2}, {-1, 0}, {1, 0}, {-1, 1}, {1, 1}};
    case JJK_GONGNENG: return standPointsOfUse();
    case JJK_WAIMAI: return {{1, 0}, {1, 1}};
    case JJK_LOUTI:  // from the top down to the street
      return {{-4, 4}, {-3, 4}, {6, 0}, {float(CellData::ROADBEGINX - cellx), 0}};
  }
  return {};
}

// Of a piece of one cell there is one for each facing; the last one of a longer piece is its seat.
List<Vec2> JiaJu::standPointsOfUse() const {
  if (gongnnengcellh != 2) {
    if (gongnengmiankind != 1) return {{0, -1}, {1, 0}, {0, 1}, {-1, 0}};
    if (gongnengjiarenflag) return {{1, 0}, {0, -1}, {1, 0}, {0, -1}};
    return {{-1, 0}, {0, 1}, {-1, 0}, {0, 1}};
  }
  if (smallkind == JJK_SK_CHUANG) {
    if (fx % 2) return {{1, -1}, {2, 0}, {2, 1}, {1, 0}, {1, 2}, {1, 1}};
    return {{-1, 0}, {0, -1}, {1, -1}, {0, 0}, {2, 0}, {0, 0}};
  }
  if (gongnengmiankind == 0 && fx == 1) return {{0, -1}, {-1, 0}, {0, 1}, {0, 0}};
  if (gongnengmiankind == 0 && fx == 2) return {{-1, 1}, {0, 2}, {1, 1}, {0, 1}};
  if (fx % 2) return {{1, -1}, {2, 0}, {1, 1}, {1, 0}};
  return {{-1, 0}, {0, -1}, {1, 0}, {0, 0}};
}

void JiaJu::resetstandpoint() {
  xdstandpointarray = relativeStandPoints();
  standpointarraylenght = xdstandpointarray.size();
  standpointarray = xdstandpointarray.copy();
  for (Vec2& point : standpointarray) point = point + Vec2{float(cellx), float(celly)};
  if (bigkind != JJK_MEN) return;
  const Array<Vec2>& door = !upflag ? menpointarray : smallkind == balconyDoor ? upytmenpointarray : upmenpointarray;
  for (int i = 0; i < door.size(); ++i) door[i] = standpointarray[i];
}

bool JiaJu::indoorcell(const Role& jj, int nx, int ny) {
  const Vec2 cell{float(nx), float(ny)};
  const Array<Vec2>& door = jj.upflag ? upmenpointarray : menpointarray;
  return cell == door[0] || cell == door[1] || (jj.upflag && cell == upytmenpointarray[2]);
}

// ---- marks

template <class Mark>
static void markCellsOf(const JiaJu& piece, Mark mark) {
  for (int x = piece.cellx; x < piece.cellx + piece.cellw; ++x)
    for (int y = piece.celly; y < piece.celly + piece.cellh; ++y) mark(PMap::dataArray(x, y));
}

void JiaJu::huaX() {
  if (bigkind == JJK_MEN || bigkind == JJK_DIBAN || bigkind == JJK_QIANG || bigkind >= JJK_LOUTI) return;
  if (bigkind == JJK_QIANGSHI) return markCellsOf(*this, [&](CellData& cell) { cell.setQiangX(*this, 1); });
  if (bigkind == JJK_PINGFENG) return markCellsOf(*this, [&](CellData& cell) { cell.setFengX(*this, 1); });
  if (bigkind == JJK_DITAN) return markCellsOf(*this, [&](CellData& cell) { cell.setTanX(*this, 1); });
  takeCells();
  if (bigkind == JJK_CHUFANG || (gongnengmiankind == 1 && !gongnengjiarenflag)) keepUsersCell();
}

// A screen may stand along its outer edges, but not across it.
void JiaJu::takeCells() {
  markCellsOf(*this, [&](CellData& cell) {
    cell.setX(*this);
    if (cell.xindex == cellx) (upflag ? cell.fengupxzhi0 : cell.fengxzhi0) = 0;
    if (cell.yindex == celly + cellh - 1) (upflag ? cell.fengupxzhi1 : cell.fengxzhi1) = 0;
  });
}

void JiaJu::keepUsersCell() {
  const int x = toInt(standpointarray[fx].x), y = toInt(standpointarray[fx].y);
  PMap::dataArray(x, y).setX(*this);
  CellData::setzhongfengX(*this, cellx, celly, x, y);
}

}  // namespace game
