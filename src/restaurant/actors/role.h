// Everything that lives on the restaurant's grid: where it is, where it looks, how it walks, whether it is seen.
#pragma once
#include <array>

#include "restaurant/grid/on_grid.h"

namespace game {

class MapLayer;

// The parts of the ground that a search for a way keeps to.
enum WalkLayer { onStreet = 1, inRestaurant = -1, onBalcony = 10, inStaffRoom = -10 };

class Role : public OnGrid {
 public:
  enum CellKind { person, furniture };
  enum Style { aik_astar, aik_random };  // follows only the way it is given; strolls when that is used up
  enum Direction { plusY = 0, plusX = 2, minusY = 4, minusX = 6 };  // the odd ones lie between
  static constexpr int STA_STAND = 0, STA_WALK = 1;
  // By direction: the figure is mirrored; it is seen from behind (zheng bei: front, back).
  static constexpr std::array fxrotx = {1, 1, 1, 0, 0, 0, 0, 0};
  static constexpr std::array fxzb = {1, 0, 0, 0, 0, 1, 1, 1};

  // ---- what the kinds do in their own way
  virtual void create(int id, MapLayer* mapLayer, Node* target);
  virtual void setdepth(int v) { dp = v; }
  virtual void setAlpha(int v) = 0;        // 0 to 255
  virtual bool exMove() { return false; }  // true: it has used this tick and doesn't walk

  // ---- place
  void setPosition1(Vec2 pos);  // in grid units, 60 a cell; the cell is the nearest one
  void putOnCell(int cx, int cy);
  bool isAt(Vec2 cell) const { return cell == Vec2{float(cellx), float(celly)}; }

  // ---- directions. jiao, "angle": degrees from +y towards +x
  static float getJiao(float mx, float my);
  static int getDirectByJiao(float j);
  void setDirect(int d) { direct = d; }

  // ---- walking
  void move();  // one tick
  void setAIStyle(int aik) { aikind = aik; }
  bool isStand() const { return movex == 0 && movey == 0; }

  // ---- being seen
  void aida();  // shows or hides it for the floor that the player looks at

  Ptr<MapLayer> maplayer;
  Ptr<Node> agroot;  // of its pictures
  int id = 0;
  int cellkind = person;
  int bigkind = 0, smallkind = 0;  // what it is within its class, and which design
  int cellw = 1, cellh = 1;        // cells it covers along x and y
  int high = 0;                    // of two things in one list the higher class is drawn later
  bool fengflag = false;           // feng: a folding screen, which stands on the edge of its cell
  int dp = 0;                      // depth
  int tempceng = 0;                // ceng: layer; lifts it above that for a while
  bool visible = true;             // unless the upper floor hides it
  int sta = STA_STAND;
  int direct = plusY;
  int aikind = aik_astar;
  float v = 0;                 // grid units a tick
  float x90 = 0, y90 = 0;      // in grid units
  float ytemp = 0;             // on the map's picture
  float movex = 0, movey = 0;  // what is left of the step

 protected:
  void walkUpstairs(int cx, int cy);  // through the balcony door if need be
  void walkThroughDoor(Vec2 inner, Vec2 outer, int layer, int cx, int cy);
  bool isUnderUpperFloor() const;

 private:
  void autoMove();
  void strollUpstairs();
  void strollOnStreet();
  void strollInRestaurant();
};

}  // namespace game
