// One cell of the restaurant's ground, on both floors: who may walk there, what may stand or hang there.
#pragma once
#include "restaurant/grid/on_grid.h"

namespace game {

class RoomPlan;

struct CellData {
  static constexpr int CELLW = 60, CELLH = 60;  // grid units

  // ---- the zone in which the room can grow; its front corner stays where it is
  static constexpr int ROOMBEGINX = 8, ROOMBEGINY = 25, ROOMENDX = 25, ROOMENDY = 42;
  // ---- where people stroll: rectangles whose last row is no longer part of them
  static constexpr int DOWNBEGINX = 8, DOWNBEGINY = 20, DOWNENDX = 29, DOWNENDY = 42;  // all but the last for scripts
  static constexpr int ROADBEGINX = 26, ROADBEGINY = 21, ROADENDX = 29, ROADENDY = 43;
  static constexpr int ROADBEGINX1 = 8, ROADBEGINY1 = 21, ROADENDX1 = 25, ROADENDY1 = 24;
  static bool isRoad(int x, int y);
  static constexpr int ppbornx = 0, ppborny = 0;  // new girls start here, out of sight

  // ---- sizes, set by the scene; `refreshup` works out the bounds, last cells included
  static inline int roomwidth = 7, roomheight = 7;
  static inline int roomnowbeginx = -1, roomnowendx = ROOMENDX;
  static inline int roomnowbeginy = ROOMBEGINY, roomnowendy = -1;
  static constexpr int roommenx = 25, roommeny = 27;  // street door: two cells, in front of this one and the next
  static inline int uproomwidth = 10, uproomheight = 10;
  static inline int uproomnowbeginx = -1, uproomnowendx = -1;  // staff room
  static inline int uproomnowbeginy = -1, uproomnowendy = -1;
  static inline int uproomnowendxex = -1, uproomnowbeginyex = -1;  // with the balcony
  static inline int uproommenx = -1, uproommeny = -1;
  static inline int uproomyangtaimenx = 0, uproomyangtaimeny = 0;  // corner of the balcony door
  static void refreshup();
  static RoomPlan plan();  // of both floors, as they stand in the scene

  // What stands on a cell. On the upper floor the two walls at the front are swapped.
  enum Mark { free = 0, frontWall, leftWall, rightWall, sideWall, blocked = 10, leftRailing = 20, rightRailing = 30 };

  // ---- ground floor. zhi, "value": its mark
  int xindex = 0, yindex = 0;
  int zhi = 0;
  int szhi = 0;                       // the same as seen from inside the room
  int qiangxzhi = 0;                  // qiang, "wall": 0 where something can be hung up, else 1
  int fengxzhi0 = 0, fengxzhi00 = 0;  // partition towards x - 1: by furniture, by walls and screens
  int fengxzhi1 = 0, fengxzhi11 = 0;  // and towards y + 1
  int ditanxzhi = 0;                  // 1 under a carpet
  int inorout = 0;                    // -1 room zone, 1 street
  bool behindwallflag = false;
  int waimaizhi = 0;  // 1 on a take-out counter's place

  // ---- upper floor
  bool upflag = false;  // the values are set
  int upzhi = 0;
  int qiangupxzhi = 0;
  int fengupxzhi0 = 0, fengupxzhi00 = 0;
  int fengupxzhi1 = 0, fengupxzhi11 = 0;
  int ditanupxzhi = 0;
  int upinorout = 0;  // -1 staff room, 1 balcony, 0 neither
  int upbianfx = -1;  // bian, "edge": on the balcony, the wall of the staff room that it lies along

  int depth = -1, updepth = -1;  // rank in the order of drawing, written by the scene

  void resetdata(int x, int y);  // as the cell is without furniture

  // ---- marks of furniture, on its own floor
  void setX(const OnGrid& piece);
  void setNoX(const OnGrid& piece);
  void setQiangX(const OnGrid& piece, int mark);
  void setFengX(const OnGrid& piece, int mark);
  void setTanX(const OnGrid& piece, int mark);
  // No partition between furniture's own cell and the next one that it covers, but round both.
  static void setzhongfengX(const OnGrid& piece, int nowx, int nowy, int x, int y);

 private:
  void resetStreet();
  void resetRoomZone();
  void resetUpperFloor();
  int upperWall() const;
};

// A rectangle of cells that is drawn as one.
struct Rolepx : Record {
  int cellx = 0, celly = 0, cellw = 0, cellh = 0;
  float ytemp = 0;  // settles ties
};

// All cells, by x and y. Off the grid everything is blocked, and what is written there is lost.
struct CellGrid {
  static constexpr int width = 40, height = 70;
  static bool has(int x, int y) { return x >= 0 && x < width && y >= 0 && y < height; }
  CellData& operator()(int x, int y) { return has(x, y) ? cells[size_t(x * height + y)] : outside(); }

  std::vector<CellData> cells = std::vector<CellData>(width * height);

 private:
  static CellData& outside();
};

}  // namespace game
