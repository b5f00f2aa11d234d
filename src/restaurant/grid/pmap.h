// The ground of the restaurant's scene: its pictures, its cells, and the layers that everything else is drawn in.
#pragma once
#include "engine/draw/picture.h"
#include "restaurant/grid/cell_data.h"

namespace game {

class MapLayer;
struct Reach;

class PMap : public Component {
 public:
  // ---- the size of the picture in pixels, and where the cells lie on it
  static constexpr int mappixwidth = 4570, mappixheight = 2590;
  static constexpr int mappixbeginx = 0, mappixbeginy = 0;  // for scripts
  static constexpr int beginpixx = -714, beginpixy = -467;
  static constexpr float twocengypian = 18;  // the upper floor is drawn this many pixels higher: its own thickness
  static constexpr int mapWidth = CellGrid::width, mapHeight = CellGrid::height;
  static inline float mapscale = 1;

  static inline CellGrid dataArray;

  void iinit();    // sets up pictures, cells and layers for a restaurant of the present size
  void kuojian();  // after the restaurant has grown: resets all cells, without furniture
  static void resetCells();
  void expectGround() const;  // starts decoding the pictures that `setbg` will need
  void setbg();               // loads and shows the pictures
  void delbg();               // releases the pictures

  // ---- converting between cells, points of the picture, and points of the plane on which a cell measures 60 by 60
  static Vec2 getpos45by90(int cellx, int celly);
  static Vec2 to90cellpos(Vec2 point);       // (-1, -1) outside the grid
  Vec2 screento90cellpos(Vec2 point) const;  // for scripts
  static Vec2 to90pos(Vec2 point);

  // ---- kong, "free": returns a random free cell from which a door can be reached, or (-1, -1) if there is none
  static Vec2 getKongCell();        // restaurant; always finds one
  static Vec2 getKongCellUp();      // staff room
  static Vec2 getKongCellUpBian();  // front edge of the balcony
  static Vec2 getKongCellUpOut();   // balcony
  static Vec2 getKongCellUpAll();   // upstairs; always finds one

  // Returns all cells of a floor that can be reached from its doors.
  static Reach reachOfFloor(bool upstairs);

  // ---- whether a cell is taken; outside the grid every cell is
  static bool haveX(const OnGrid& piece, int cellX, int cellY) { return haveX(piece.upflag, cellX, cellY); }
  static bool haveX(bool upflag, int cellX, int cellY);
  static bool havefengX(const OnGrid& piece, int cellX, int cellY) {
    return havefengX(piece.upflag, piece.fx % 2, cellX, cellY);
  }
  static bool havefengX(bool upflag, int axis, int cellX, int cellY);  // axis 0: towards x - 1, else towards y + 1
  static bool haveqiangX(const OnGrid& piece, int cellX, int cellY);
  static bool havetanX(const OnGrid& piece, int cellX, int cellY);

  Ptr<MapLayer> maplayer;
  Array<Ptr<Picture>> bgtexs = Array<Ptr<Picture>>(7);
  static inline Array<Ref<Texture>> bgteArray = Array<Ref<Texture>>(7);

  // ---- layers of the ground floor, of the upper floor, and over both
  Ptr<Node> nomalbackfloorlayer, nomalbackwallbacklayer, nomalbackwalllayer, nomallayer, nomallayer1;
  Ptr<Node> nomalfrontwalllayer, nomalfrontjjlayer, nomalditanlayer, nomaloutsidelayer;
  Ptr<Node> nomalupwalllayer, nomalupfloorlayer, nomaluplayer, nomalupfrontwalllayer, nomalupditanlayer;
  Ptr<Node> nomaltemp1layer, nomaltemp2layer, nomaltemp3layer, nomaltemp4layer, nomaltemp33layer, nomaltemp44layer;
  Ptr<Node> exlayer;  // what guests have dropped
};

}  // namespace game
