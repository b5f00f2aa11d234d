// jiaju, "furniture": a piece that the player has put up, or a fitting of the house itself, such as a wall.
#pragma once
#include "anim/paint_node.h"
#include "api/callback.h"
#include "restaurant/actors/jia_ju/counter_work.h"
#include "restaurant/actors/jia_ju/footprint.h"
#include "restaurant/actors/jia_ju/pastime_piece.h"
#include "restaurant/actors/role.h"

namespace game {

class People;
class Sprite;
class SPaintNode;
struct CellGrid;
struct CTEvent;
struct DishBean;
struct MenuDefBean;
struct Reach;
struct StorageDishBean;
struct StorageFurniture;
struct Task;

class JiaJu : public Role {
 public:
  // ---- kinds (`bigkind`)
  static constexpr int JJK_YIZI = 0;            // chair
  static constexpr int JJK_ZHUOZI = 1;          // table
  static constexpr int JJK_CHUFANG = 2;         // stove
  static constexpr int JJK_MEN = 3;             // door
  static constexpr int JJK_HUOJIA = 4;          // cabinet of cooked dishes
  static constexpr int JJK_ZHUANGSHI = 5;       // decoration
  static constexpr int JJK_SHELF = 6;           // shelf of goods
  static constexpr int JJK_GONGNENG = 7;        // furniture that the girls use upstairs
  static constexpr int JJK_MENWAI = 8;          // stands before the door
  static constexpr int JJK_QIANGSHI = 9;        // hangs on a wall
  static constexpr int JJK_DIBAN = 10;          // floor tile
  static constexpr int JJK_QIANG = 11;          // wall, one cell long
  static constexpr int JJK_QIANG1 = 12;         // outer wall
  static constexpr int JJK_QIANGSHI1 = 13;      // outer window
  static constexpr int JJK_TREE = 14;           // crystal tree of the month card
  static constexpr int JJK_WAIMAI = 15;         // take-out counter
  static constexpr int JJK_NIUDAN = 16;         // capsule machine
  static constexpr int JJK_PINGFENG = 17;       // folding screen
  static constexpr int JJK_DITAN = 18;          // carpet
  static constexpr int JJK_WISHTREE = 19;       // wish tree: friends grant the wishes that hang on it
  static constexpr int JJK_LOUTI = 20;          // stairs
  static constexpr int JJK_MENKUANG = 21;       // frame of the staff room's door
  static constexpr int JJK_LANGAN = 22;         // railing
  static constexpr int JJK_WEIQIANG = 23;       // front of the house
  static constexpr int JJK_BOX = 24;            // box into which friends put fish
  static constexpr int JJK_CHUGUI_FEIQI = 404;  // feiqi, "abandoned": a cabinet for a single dish
  static constexpr int mainDoor = 0;            // `smallkind` of the doors to the street and to the stairs
  static constexpr int balconyDoor = 1;         // `smallkind` of the balcony door
  static constexpr int doorHigh = -1;           // `high` of a door: its class in the order of drawing

  enum Source { fromRecord = -1, fromWarehouse = 0, fromShop = 1 };  // values of `wherecomefrom`
  enum Use { free, inUse };                                          // values of `jjsta`

  // ---- the parts
  Footprint footprint{*this};   // the cells that it takes
  PastimePiece pastime{*this};  // furniture that the girls use upstairs
  CounterWork work{*this};      // friends' girls at a take-out counter

  // ---- jia_ju.cpp: creation
  static int bigkinddy(int type);  // dy, "belongs to": returns the kind for a type of record, or -1
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void init(const Ref<StorageFurniture>& record, int where, bool upstairs);
  // `width` and `height`: the cells that the piece covers before it is turned.
  void iinit(int kind, int design, int cellX, int cellY, int width, int height, int facing, bool upstairs);
  void initdata();
  bool isWallPiece() const;
  void setjjbean(const Ref<StorageFurniture>& record) { jjbean = record; }
  void setsmallkind(int design);                            // changes the design
  void setfangxiang(int facing);                            // turns the piece
  void createfrombuffer(MapLayer* mapLayer, Node* target);  // reuses a tile or wall of an earlier scene
  void initfrombuffer(int x, int y, int kind, int design, int facing, bool upflag);
  void onDestroy() override;

  // ---- jia_ju_stand_points.cpp: the cells from which a piece is used
  void resetstandpoint();
  void resetgongnengstandpoint();
  Vec2 getstandpoint(Vec2 from) const;  // the nearest one with a way to that cell; (-1, -1) for none
  Vec2 getkongstandpoint() const;       // any free one; (-1, -1) for none
  // Whether somebody who can walk on the cells of `ways` can get to the piece.
  bool isReachedBy(const Reach& ways) const;
  // "has a screen": whether a folding screen stands between the cell and the piece.
  bool standpointyoufeng(Vec2 cell, int layer) const;
  bool standpointyoufeng(Vec2 from, Vec2 to, int layer) const;
  // Converts grid units into pixels of the map's picture.
  static Vec2 xiuzheng(float x, float y) { return {x + y, (y - x) / 2}; }

  // ---- jia_ju_pictures.cpp: the pictures that each kind is made of
  void initpaint();
  void paint();
  void setPaintVisible(bool shown);
  void skelrepaint();  // for scripts

  // ---- jia_ju_looks.cpp: the depths of its parts, fading, and the glow of a selected piece
  void setdepth(int depth) override;
  void setAlpha(int alpha) override;
  void setSelect(bool selected) override;
  void setGuang(bool glows);  // for scripts
  void settan();              // tan: makes the piece bounce
  void settwoceng();          // hides the piece if it lies under the upper floor and that is shown

  // ---- jia_ju_theme.cpp: the theme of the house
  void resetpaint(int theme);
  void resetpaint(int theme, CellGrid& dataArray);
  void resetweiqiang();
  static int frameOfFront(int width, int height);
  // bian, "edge": adds the balcony's planks or the staff room's sill to a tile.
  void setdibanbian(CellGrid& dataArray, int theme);
  void painttotex(Node* target, Vec2 middle);  // adds a still copy to `target`, for the picture of a blueprint

  // ---- jia_ju_tick.cpp: what happens in each tick
  bool exMove() override;
  void logic();
  void kaimen();      // opens the staff room's door
  void guanmen();     // shuts it
  void menlogic() {}  // for scripts
  void setskillxg(int skill, int amount);

  // ---- jia_ju_bubbles.cpp: the bubbles over a piece
  void setcaipao(bool flag, int dishId);    // the dish that the guest has ordered
  void setcombopao(int count, bool shown);  // the guest on this chair wants another helping
  void setcombopaotime(float waittime);
  void setshejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool iconvisible);
  void setgantanhaovisible(bool shown);  // "exclamation mark": nobody can reach the piece
  void paobao(int id);
  void paintpao();
  void onFrame() override;

  // ---- jia_ju_stove.cpp: zuocai, "cooking"; yanfa, "research"
  void zuocai(bool flag, bool isResearch);
  void setzuocaipao(bool shown, int id);
  void setzuocaishejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool iconvisible);

  // ---- jia_ju_dishes.cpp: the dishes on stoves, cabinets and tables (zz)
  int getcainum() const;
  void addcai(int num, int dishId);                       // for scripts
  void addcainum(int num, int dishId) { cainum += num; }  // for scripts
  void addcaivnum(int num, int dishId);
  // Takes a helping from the cabinet. A guest's further helpings (`combo` > 0) are only reported to the server, and
  // `earned` gets their coins.
  void refreshcai(int combo, int dishId, callbackInt earned = {});
  void youcai(int dishId);   // "has a dish": shows it
  void wucai(int index);     // "has none": removes the dish
  void shengcai();           // "leftovers": leaves an empty plate
  float gethaoping() const;  // chance that the guest praises the meal, in percent
  void shoushi(bool flag);   // whether the table is being cleared
  void zzwucai();
  void zzreset();             // frees the table and its chair for the next guest
  void jiancai() {}           // for scripts
  void jiacai(bool shown) {}  // for scripts
  void wuren() {}             // for scripts

  // ---- jia_ju_seats.cpp: a piece draws the person who sits on it
  void luozuo(Ptr<People> person);
  void setzuopp(bool seated, Ptr<People> person);
  // Must be called whenever tables and chairs have been paired: `zzreset` finds a table's chair by these copies.
  void backuplinkjj() {
    chairdetableconfigqian = chairdetable;
    tabledechairconfigqian = tabledechair;
  }

  // ---- jia_ju_placing.cpp: while the room is rearranged, and when it grows
  void standOn(int cellX, int cellY);  // puts the piece on a cell, shows it, and marks its cells as taken
  void noteInRecord() const;           // writes the position into the player's record
  void setpingmode(bool flat);         // ping, "flat": shows only the marks on its cells
  void backupsk();
  void kuojian(bool alongX);  // "enlarging": moves the piece with the back wall, along x or else along y
  void setCellXY(int cellX, int cellY, int width, int height, int direction) {}  // for scripts

  // ---- what all furniture shares
  // chusheng, "birth": the cells where guests appear and leave. The first two lie far beyond the streets; guests walk
  // straight from index 0 to 4 and from 1 to 5, or back. Take-out guests walk from 7 to 6.
  static constexpr std::array<Vec2, 8> chushengpointarray = {
      {{6, 0}, {7, 0}, {27, 68}, {28, 68}, {6, 22}, {7, 23}, {4, 2}, {4, 68}}};
  static constexpr const char* doorGroup = "Obj_Out_Door.bin";  // also holds the marks of cells, and the sills
  // Index: the facing of a chair. Value: the direction in which the guest (ren, "person") on it looks. The second is
  // for scripts.
  static constexpr std::array renzuofx = {4, 6, 0, 2}, renzuofx1 = {0, 6, 0, 6};
  static inline bool choseoneflag = false;        // one cabinet has been chosen to show the bubble for all
  static inline bool yizishejiaopaoflag = false;  // a guest wants to talk to the player; only one does at a time

  // ---- identity
  Ref<StorageFurniture> jjbean;  // the player's record; null for fittings
  int wherecomefrom = fromRecord, creatinwhere = fromRecord;
  bool initover = false;  // the pictures have been created
  bool selectflag = false, guangflag = false;
  bool huojichoseoneflag = false;
  List<Vec2> standpointarray;    // its stand points: the cells from which it is used
  List<Vec2> xdstandpointarray;  // xd, "relative": the stand points, counted from the first cell of the piece
  int standpointarraylenght = 0;

  // ---- who uses it
  bool isInUse() const { return jjsta != free; }  // whether an event uses it
  int jjsta = free;
  Ref<CTEvent> nowevent;
  Ptr<People> pp;
  Ptr<People> fuwuyuan;                     // the waitress who served at this table
  Ptr<People> chufangdechushi, tempchushi;  // a stove's cook; the second for scripts
  Ptr<JiaJu> tabledechair, chairdetable;    // the chair of a table, the table of a chair

  // ---- dishes and work
  Ref<DishBean> caibean;
  Ref<StorageDishBean> storageDishBean;
  int cainum = 0;
  bool haopingflag = false;
  Ref<Task> task;  // the job of a stove

  // ---- the values from before (qian) the room was rearranged
  Ptr<JiaJu> linkjiaju;  // the piece that this copy stands for
  Ptr<JiaJu> tabledechairconfigqian, chairdetableconfigqian;
  int skbackup = 0;
  Ref<StorageFurniture> jjbeanbackup;
  byte usetypebackup = 0;

  // ---- pictures
  Ref<Playerr> agdata;
  int paintnodeceng = 1;
  List<Ptr<PaintNode>> paintnodearray;  // layers of the piece; people are drawn between them
  Ptr<PaintNode> paintnodeex;           // the edge of a tile, the second mat of a door, the bulb of a wall
  List<Ptr<PaintNode>> guanglist;
  List<Ptr<SPaintNode>> sguanglist;
  Ptr<PaintNode> yanpaintnode;
  Ptr<APaintNodeSkel> yanspaintnode;
  Ptr<SPaintNode> renpaintnode;
  int renpaintnoderot = 1;
  Ptr<Label> namelabel;
  Ptr<Sprite> nameicon;

  // ---- bubbles
  Ptr<PaintNode> paopaintnode, paoiconpaintnode;
  bool paovisible = false;
  Ptr<PaintNode> gantanhaopaintnode;
  Ptr<Node> combopao;
  Ptr<Sprite> comboloading, combonum, combodi, comboguang;  // ring, number, background, glow

 private:
  enum FrameAction { frameAtRest = 4, frameOpening, frameShutting };

  // ---- creation
  std::string groupName(int theme) const;
  static std::string themeGroup(int theme);
  bool hasOverheadRoot() const;
  bool isInOwnRestaurant() const;
  void turnCells(int facing);

  // ---- cells
  List<Vec2> relativeStandPoints() const;
  void placeStandPoints(const List<Vec2>& relative);
  bool movesWithWall(bool alongX) const;

  // ---- pictures
  void createLayers(int theme);
  void createFigure(Ptr<SPaintNode>& figure, Vec2 at);
  void createChairParts();
  void createTableParts();
  void createStoveParts();
  void createDoorParts();
  void createPastimeParts();
  void createCounterParts();
  void createStateBubble(int action, int icon);
  void createExclamation();
  void layEdge(const std::string& group, int action, int frame, int depth);
  void placeOverheadRoot();
  void setLayerDepths(int depth);
  void setBubbleDepths(int depth);
  void addLayerGlow(int action, int frame);
  void addFigureGlow();
  void dropFigureGlow();

  // ---- a tick
  void stepChair();
  void repeatGuestsTalk();
  void stepStove();
  void showIdleStove();
  void showCookingJob();
  void showResearchJob();
  void showCountdown(int64_t left, Colour colour, float y);
  void hideCountdown();
  void stepOwnTree();
  void stepFriendsTree();
  void stepWishTree();
  void styleCountdown(Label& label) const;
  void showDish(int dishId, int heap);
  static Ref<MenuDefBean> dishRow(int dishId);  // null for a dish that this version of the game doesn't know
};

}  // namespace game
