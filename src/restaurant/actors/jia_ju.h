// jiaju, "furniture": every piece that the player has put up, and the fittings of the house itself.
#pragma once
#include "anim/paint_node.h"
#include "restaurant/actors/role.h"

namespace game {

class People;
struct StorageFurniture;

class JiaJu : public Role {
 public:
  // ---- kinds (`bigkind`)
  static constexpr int JJK_YIZI = 0;       // chair
  static constexpr int JJK_ZHUOZI = 1;     // table
  static constexpr int JJK_CHUFANG = 2;    // stove
  static constexpr int JJK_MEN = 3;        // door
  static constexpr int JJK_HUOJIA = 4;     // cabinet of cooked dishes
  static constexpr int JJK_ZHUANGSHI = 5;  // decoration
  static constexpr int JJK_SHELF = 6;      // of goods
  static constexpr int JJK_GONGNENG = 7;   // something that the girls use upstairs
  static constexpr int JJK_QIANGSHI = 9;   // hangs on a wall
  static constexpr int JJK_DIBAN = 10;     // floor tile
  static constexpr int JJK_QIANG = 11;     // wall, one cell long
  static constexpr int JJK_TREE = 14;      // the month card's
  static constexpr int JJK_WAIMAI = 15;    // take-out counter
  static constexpr int JJK_NIUDAN = 16;    // capsule machine
  static constexpr int JJK_PINGFENG = 17;  // folding screen
  static constexpr int JJK_DITAN = 18;     // carpet
  static constexpr int JJK_WISHTREE = 19;  // friends grant what hangs on it
  static constexpr int JJK_LOUTI = 20;     // stairs
  static constexpr int JJK_MENKUANG = 21;  // frame of the staff room's door
  static constexpr int JJK_LANGAN = 22;    // railing
  static constexpr int JJK_WEIQIANG = 23;  // front of the house
  static int bigkinddy(int type);          // dy, "belongs to": the kind of a record's type; -1 for none
  static constexpr int balconyDoor = 1;    // design of a door
  static constexpr int doorHigh = -1;      // its class in the order of drawing

  // ---- making
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void init(const Ref<StorageFurniture>& f, bool uf);
  // Kind, design, first cell, cells covered before it is turned, facing, on the upper floor.
  void iinit(int k, int dj, int cx, int cy, int cw, int ch, int mx, bool uf);
  void setsmallkind(int v);  // another design

  // ---- on the grid
  void resetstandpoint();
  void huaX();                                             // "draws a cross" on the cells that it takes
  static bool indoorcell(const Role& jj, int nx, int ny);  // must stay free, since a door opens there

  // ---- pictures
  void paint();
  void setPaintVisible(bool v);
  void setdibanbian(int weiqiangbeanindex);  // bian, "edge": the balcony's planks or the staff room's sill on a tile
  void setdepth(int v) override;
  void setAlpha(int v) override;

  Ref<StorageFurniture> jjbean;  // the player's record; none for fittings
  List<Vec2> standpointarray;    // cells from which it is used
  Ptr<JiaJu> tabledechair;       // de, "of": a table's chair
  Ptr<JiaJu> chairdetable;
  Ptr<People> chufangdechushi;  // a stove's cook
  Ref<Playerr> agdata;
  List<Ptr<PaintNode>> paintnodearray;  // its layers; people are drawn between them
  Ptr<PaintNode> paintnodeex;           // a tile's edge

 private:
  // How a piece upstairs is used.
  struct Use {
    bool carriesGirl = false;  // she is drawn on it, else she stands before it
    int facingRule = 0;
    int layers = 1;
    int length = 1;  // cells
  };
  Use use() const;
  int layerCount() const;
  std::string groupName() const;
  void initpaint();
  List<Vec2> relativeStandPoints() const;
  List<Vec2> standPointsOfUse() const;
  void takeCells();
  void keepUsersCell();
};

}  // namespace game
