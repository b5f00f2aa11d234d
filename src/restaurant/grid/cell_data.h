// One cell of the restaurant's ground, with the values of both floors: who may walk there, and what may stand or hang
// there.
#pragma once
#include "restaurant/grid/on_grid.h"

namespace game {

class RoomPlan;

struct CellData {
  static constexpr int CELLW = 60, CELLH = 60;  // grid units

  // ---- the zone into which the room can grow. The room's front corner never moves
  static constexpr int ROOMBEGINX = 8, ROOMBEGINY = 25, ROOMENDX = 25, ROOMENDY = 42;
  // ---- the streets, where people stroll. The last row of each rectangle is not part of it
  static constexpr int DOWNBEGINX = 8, DOWNBEGINY = 20, DOWNENDX = 29, DOWNENDY = 42;  // all but the last for scripts
  static constexpr int ROADBEGINX = 26, ROADBEGINY = 21, ROADENDX = 29, ROADENDY = 43;
  static constexpr int ROADBEGINX1 = 8, ROADBEGINY1 = 21, ROADENDX1 = 25, ROADENDY1 = 24;
  static bool isRoad(int x, int y);
  static constexpr int ppbornx = 0, ppborny = 0;  // new girls start here, out of sight

  // ---- sizes in cells, set by the scene. `refreshup` computes the bounds; "end" is the last cell inside
  static inline int roomwidth = 7, roomheight = 7;
  static inline int roomnowbeginx = -1, roomnowendx = ROOMENDX;
  static inline int roomnowbeginy = ROOMBEGINY, roomnowendy = -1;
  // The street door is two cells wide. This is the first cell inside; the other is at y + 1.
  static constexpr int roommenx = 25, roommeny = 27;
  static inline int uproomwidth = 10, uproomheight = 10;
  static inline int uproomnowbeginx = -1, uproomnowendx = -1;  // the staff room: its first and last column
  static inline int uproomnowbeginy = -1, uproomnowendy = -1;
  // The staff room and the balcony together: their last column and first row.
  static inline int uproomnowendxex = -1, uproomnowbeginyex = -1;
  static inline int uproommenx = -1, uproommeny = -1;
  static inline int uproomyangtaimenx = 0, uproomyangtaimeny = 0;  // the staff room's corner cell, at the balcony door
  static void refreshup();
  static RoomPlan plan();  // the present sizes of both floors

  // What stands on a cell. On the upper floor `frontWall` and `sideWall` are swapped.
  enum Mark { free = 0, frontWall, leftWall, rightWall, sideWall, blocked = 10, leftRailing = 20, rightRailing = 30 };

  // ---- ground floor. zhi, "value": the cell's `Mark`
  int xindex = 0, yindex = 0;
  int zhi = 0;
  int szhi = 0;       // the same for people inside the room, to whom the street is blocked
  int qiangxzhi = 0;  // qiang, "wall": 0 where something can be hung up, else 1
  // 1 if the edge towards x - 1 is taken: the first by a piece of furniture that covers both cells, the second by a
  // wall or a folding screen.
  int fengxzhi0 = 0, fengxzhi00 = 0;
  int fengxzhi1 = 0, fengxzhi11 = 0;  // the same for the edge towards y + 1
  int ditanxzhi = 0;                  // 1 under a carpet
  int inorout = 0;                    // `inRestaurant` also where the room can still grow; else `onStreet`
  bool behindwallflag = false;
  int waimaizhi = 0;  // 1 where a take-out counter stands

  // ---- upper floor
  bool upflag = false;  // whether the values below are set
  int upzhi = 0;
  int qiangupxzhi = 0;
  int fengupxzhi0 = 0, fengupxzhi00 = 0;
  int fengupxzhi1 = 0, fengupxzhi11 = 0;
  int ditanupxzhi = 0;
  int upinorout = 0;                                        // -1 staff room, 1 balcony, 0 neither
  int upperLayer() const { return upinorout * onBalcony; }  // `inStaffRoom`, `onBalcony`, or 0 for neither
  // bian, "edge": which wall of the staff room a balcony cell lies along, as a `Mark`; -1 for none.
  int upbianfx = -1;

  int depth = -1, updepth = -1;  // index in the order of drawing, set by the scene

  void resetdata(int x, int y);  // sets the values of the cell without furniture

  // ---- setting and removing the marks of a piece of furniture, on the floor that it stands on
  void setX(const OnGrid& piece);
  void setNoX(const OnGrid& piece);
  void setQiangX(const OnGrid& piece, int mark);
  void setFengX(const OnGrid& piece, int mark);
  void setTanX(const OnGrid& piece, int mark);
  // Marks the edge between a piece's own cell (nowx, nowy) and the cell of its user (x, y), so that no folding screen
  // can be put between them. Screens can stand around the two cells.
  static void setzhongfengX(const OnGrid& piece, int nowx, int nowy, int x, int y);

 private:
  void resetStreet();
  void resetRoomZone();
  void resetUpperFloor();
  int upperWall() const;
};

// A rectangle of cells that is drawn as one object.
struct Rolepx : Record {
  int cellx = 0, celly = 0, cellw = 0, cellh = 0;
  float ytemp = 0;  // decides the order of two objects that would otherwise be equal
};

// All cells, by x and y. Outside the grid every cell is blocked, and changes to it are lost.
struct CellGrid {
  static constexpr int width = 40, height = 70;
  static bool has(int x, int y) { return x >= 0 && x < width && y >= 0 && y < height; }
  CellData& operator()(int x, int y) { return has(x, y) ? cells[size_t(x * height + y)] : outside(); }

  std::array<CellData, width * height> cells;

 private:
  static CellData& outside();
};

}  // namespace game
