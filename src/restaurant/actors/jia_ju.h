// jiaju, "furniture": every piece that the player has put up, and the fittings of the house itself.
#pragma once
#include "anim/paint_node.h"
#include "api/callback.h"
#include "restaurant/actors/role.h"

namespace game {

class People;
class Sprite;
class SPaintNode;
struct CellGrid;
struct CTEvent;
struct DishBean;
struct Furniture_EventBean;
struct MenuDefBean;
struct PomWork;
struct Reach;
struct StorageDishBean;
struct StorageFurniture;
struct Task;
struct UserStaffTrain;

class JiaJu : public Role {
 public:
  // ---- kinds (`bigkind`)
  static constexpr int JJK_YIZI = 0;            // chair
  static constexpr int JJK_ZHUOZI = 1;          // table
  static constexpr int JJK_CHUFANG = 2;         // stove
  static constexpr int JJK_MEN = 3;             // door
  static constexpr int JJK_HUOJIA = 4;          // cabinet of cooked dishes
  static constexpr int JJK_ZHUANGSHI = 5;       // decoration
  static constexpr int JJK_SHELF = 6;           // of goods
  static constexpr int JJK_GONGNENG = 7;        // something that the girls use upstairs
  static constexpr int JJK_MENWAI = 8;          // stands before the door
  static constexpr int JJK_QIANGSHI = 9;        // hangs on a wall
  static constexpr int JJK_DIBAN = 10;          // floor tile
  static constexpr int JJK_QIANG = 11;          // wall, one cell long
  static constexpr int JJK_QIANG1 = 12;         // outer wall
  static constexpr int JJK_QIANGSHI1 = 13;      // outer window
  static constexpr int JJK_TREE = 14;           // the month card's
  static constexpr int JJK_WAIMAI = 15;         // take-out counter
  static constexpr int JJK_NIUDAN = 16;         // capsule machine
  static constexpr int JJK_PINGFENG = 17;       // folding screen
  static constexpr int JJK_DITAN = 18;          // carpet
  static constexpr int JJK_WISHTREE = 19;       // friends grant what hangs on it
  static constexpr int JJK_LOUTI = 20;          // stairs
  static constexpr int JJK_MENKUANG = 21;       // frame of the staff room's door
  static constexpr int JJK_LANGAN = 22;         // railing
  static constexpr int JJK_WEIQIANG = 23;       // front of the house
  static constexpr int JJK_BOX = 24;            // friends put fish in it
  static constexpr int JJK_CHUGUI_FEIQI = 404;  // a cabinet for one dish, "given up"
  static constexpr int balconyDoor = 1;         // design of a door
  static constexpr int doorHigh = -1;           // its class in the order of drawing

  // ---- what the girls use upstairs (`smallkind`)
  static constexpr int JJK_SK_PAOJI = 0;    // treadmill
  static constexpr int JJK_SK_CAITAI = 1;   // practice counter
  static constexpr int JJK_SK_TIAOJI = 2;   // dance machine
  static constexpr int JJK_SK_SHUZHUO = 3;  // desk
  static constexpr int JJK_SK_CAFF = 4;     // coffee bar
  static constexpr int JJK_SK_JITA = 5;     // guitar
  static constexpr int JJK_SK_PC = 6;
  static constexpr int JJK_SK_ANYI = 7;     // massage chair
  static constexpr int JJK_SK_SHAFA = 8;    // sofa
  static constexpr int JJK_SK_TANGYI = 9;   // easy chair
  static constexpr int JJK_SK_CHUANG = 10;  // bed
  static constexpr int JJK_SK_CHIGUI = 11;  // snack cabinet
  static constexpr int JJK_SK_HEGUI = 12;   // drinks cabinet
  static constexpr int JJK_SK_TV = 13;
  static constexpr int JJK_SK_JIEJI = 14;  // arcade machine

  enum Source { fromRecord = -1, fromWarehouse = 0, fromShop = 1 };  // `wherecomefrom`

  // ---- jia_ju.cpp: making
  static int bigkinddy(int type);  // dy, "belongs to": the kind of a record's type; -1 beyond the last
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void init(const Ref<StorageFurniture>& record, int where, bool upstairs);
  // Kind, design, first cell, cells covered before it is turned, facing, on the upper floor.
  void iinit(int kind, int design, int cellX, int cellY, int width, int height, int facing, bool upstairs);
  void initdata();
  void getgongnengkind(int smallkind);
  static Ref<Furniture_EventBean> geteventbean(byte type, int id);
  void setjjbean(const Ref<StorageFurniture>& record) { jjbean = record; }
  void setsmallkind(int design);                            // another design
  void setfangxiang(int facing);                            // another facing
  void createfrombuffer(MapLayer* mapLayer, Node* target);  // a tile or wall of an earlier scene
  void initfrombuffer(int x, int y, int kind, int design, int facing, bool upflag);
  void onDestroy() override;

  // ---- jia_ju_cells.cpp: the cells that it takes, and those from which it is used
  void huaX();  // "draws a cross" on them
  bool keepsUsersCell() const { return bigkind == JJK_CHUFANG || (gongnengmiankind == 1 && !gongnengjiarenflag); }
  bool standsAtWall() const { return gongnengmiankind == 2; }       // of the staff room
  static bool indoorcell(const Role& actor, int cellX, int cellY);  // must stay free, since a door opens there
  void resetstandpoint();
  void resetgongnengstandpoint();
  Vec2 getstandpoint(Vec2 from) const;                 // the nearest with a way to that cell; (-1, -1) for none
  Vec2 getkongstandpoint() const;                      // any free one
  bool isReachedBy(const Reach& ways) const;           // who walks there gets to it
  bool standpointyoufeng(Vec2 cell, int layer) const;  // "has a screen" between it and the piece
  bool standpointyoufeng(Vec2 from, Vec2 to, int layer) const;
  void kuojian(bool alongX);  // "enlarging": moves with the back wall, along x or else y
  static Vec2 xiuzheng(float x, float y) { return {x + y, (y - x) / 2}; }  // from grid units to the picture's

  // ---- jia_ju_pictures.cpp: what each kind is made of
  void initpaint();
  void paint();
  void setPaintVisible(bool shown);
  void skelrepaint();  // for scripts

  // ---- jia_ju_looks.cpp: what is drawn over what, fading, and its glow when it is selected
  void setdepth(int depth) override;
  void setAlpha(int alpha) override;
  void setSelect(bool selected) override;
  void setGuang(bool glows);  // for scripts
  void settan();              // tan: it bounces
  void settwoceng();          // hidden under the upper floor, or not

  // ---- jia_ju_theme.cpp: the house's theme
  void resetpaint(int theme);
  void resetpaint(int theme, CellGrid& dataArray);
  void resetweiqiang();
  static int frameOfFront(int width, int height);
  // bian, "edge": the balcony's planks or the staff room's sill on a tile
  void setdibanbian(CellGrid& dataArray, int theme);
  void painttotex(Node* target, Vec2 middle);  // a still copy, for a blueprint's picture

  // ---- jia_ju_tick.cpp: what moves
  bool exMove() override;
  void logic();
  void setdou(bool shakes);         // shakes
  void setyanvisible(bool shown);   // yan: smoke, or what else plays on it
  void setjitavisible(bool shown);  // the guitar on its stand
  void setshubiao(bool shown);      // the computer's mouse
  void kaimen();                    // opens the door
  void guanmen();                   // shuts it
  void menlogic() {}                // for scripts
  void setskillxg(int skill, int amount);

  // ---- jia_ju_bubbles.cpp
  void setcaipao(bool flag, int dishId);    // what the guest has ordered
  void setcombopao(int count, bool shown);  // she would have more
  void setcombopaotime(float waittime);
  void setshejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool iconvisible);
  void setgantanhaovisible(bool shown);  // "exclamation mark": nobody can get at it
  void paobao(int id);
  void paintpao();
  void onFrame() override;

  // ---- jia_ju_stove.cpp: zuocai, "cooking"; yanfa, "research"
  void zuocai(bool flag, bool isResearch);
  void setzuocaipao(bool shown, int id);
  void setzuocaishejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool iconvisible);

  // ---- jia_ju_dishes.cpp: on stoves, cabinets and tables (zz)
  int getcainum() const;
  void addcai(int num, int dishId);                       // for scripts
  void addcainum(int num, int dishId) { cainum += num; }  // for scripts
  void addcaivnum(int num, int dishId);
  // A helping leaves the cabinet. From the second on it is only reported, and `earned` gets its coins.
  void refreshcai(int combo, int dishId, callbackInt earned = {});
  void youcai(int dishId);   // "has a dish"
  void wucai(int index);     // "has none"
  void shengcai();           // "leftovers"
  float gethaoping() const;  // chance of praise, in percent
  void shoushi(bool flag);   // is being cleared
  void zzwucai();
  void zzreset();             // free for the next guest, and so is its chair
  void jiancai() {}           // for scripts
  void jiacai(bool shown) {}  // for scripts
  void wuren() {}             // for scripts

  // ---- jia_ju_seats.cpp: it draws whoever sits on it
  void luozuo(Ptr<People> person);
  void shangji(Ptr<People> person);
  void setzuopp(bool seated, Ptr<People> person);
  void sethalfpp(bool shown, Ptr<SPaintNode> figure, Ptr<People> person);
  // After every pairing: a table lets go of its chair by these.
  void backuplinkjj() { chairdetableconfigqian = chairdetable, tabledechairconfigqian = tabledechair; }

  // ---- jia_ju_counter.cpp: dagong, "part-time work" of a friend's girl at a take-out counter
  void setdagongpao(bool shown, int state, const Ref<Avatar>& avatar, bool iconvisible);
  void setdagongren(const Ref<PomWork>& work);
  void nextdagongbean();
  void removedagongbean(const Ref<PomWork>& pomWork);
  void stepWork();  // the counter's share of `logic`

  // ---- jia_ju_placing.cpp: while the room is rearranged
  bool nowposhaveX() const;              // it may not stand here
  std::vector<Vec2> takenCells() const;  // by something else, of those that it needs here
  void qingX();                          // "wipes its cross" off the cells
  void standOn(int cellX, int cellY);    // shown, with its cells and stand points
  void noteInRecord() const;             // where it stands
  void setpingmode(bool flat);           // ping: seen flat, as its cells
  void backupsk();
  void setCellXY(int cellX, int cellY, int width, int height, int direction) {}  // for scripts

  // ---- of all furniture
  // chusheng, "birth": where guests come from and go to. 0 and 1 pass through 4 and 5; take-out goes from 7 to 6.
  static constexpr std::array<Vec2, 8> chushengpointarray = {
      {{6, 0}, {7, 0}, {27, 68}, {28, 68}, {6, 22}, {7, 23}, {4, 2}, {4, 68}}};
  static constexpr const char* doorGroup = "Obj_Out_Door.bin";  // also holds the marks of cells, and the sills
  static constexpr int usersMark = 6;
  // By kind, the mark on its cells in the flat view.
  static constexpr std::array coloractionid = {11, 10, 8,  -1, 9,  13, 7,  12, -1, -1,
                                               15, -1, -1, -1, 14, 14, 14, 14, 14, 14};
  // By facing, where somebody (ren) on it looks: a guest, for scripts, and girls by the way it is used.
  static constexpr std::array renzuofx = {4, 6, 0, 2}, renzuofx1 = {0, 6, 0, 6}, renzuofx2 = {2, 4, 2, 4};
  static constexpr std::array<std::array<int, 4>, 5> renzuofx3 = {
      {{0, 2, 4, 6}, {2, 4, 2, 4}, {0, 6, 0, 6}, {4, 2, 0, 6}, {4, 2, 4, 2}}};
  static inline bool choseoneflag = false;        // one cabinet has been chosen for the bubble
  static inline bool yizishejiaopaoflag = false;  // a guest wants to talk: one at a time

  // ---- what it is
  Ref<StorageFurniture> jjbean;  // the player's record; none for fittings
  int wherecomefrom = fromRecord, creatinwhere = fromRecord;
  bool initover = false;  // its pictures are made
  bool selectflag = false, guangflag = false;
  bool huojichoseoneflag = false;
  List<Vec2> standpointarray;    // cells from which it is used
  List<Vec2> xdstandpointarray;  // xd, "relative": the same from its first cell
  int standpointarraylenght = 0;

  // ---- how it is used upstairs
  bool gongnengjiarenflag = false;  // she is drawn on it, else she stands before it
  int gongnengmiankind = 0;         // mian: the rule by which she faces
  int gongnengpaintceng = 0;        // layers
  int gongnnengcellh = 0;           // length, in cells
  Ref<Furniture_EventBean> eventbean;
  Ref<UserStaffTrain> xltask;
  bool douflag = false;
  int doudelay = 0;
  float douoffx = 2;

  // ---- who has it
  int jjsta = 0;  // 1: an event
  Ref<CTEvent> nowevent;
  Ptr<People> pp, halfpp;
  Ptr<People> fuwuyuan;                     // who served at this table
  Ptr<People> chufangdechushi, tempchushi;  // a stove's cook; the second for scripts
  Ptr<People> pplaixunlian;                 // "comes to train"
  Ptr<JiaJu> tabledechair, chairdetable;    // a table's chair, a chair's table

  // ---- what is on it
  Ref<DishBean> caibean;
  Ref<StorageDishBean> storageDishBean;
  int cainum = 0;
  bool haopingflag = false;
  Ref<Task> task;  // a stove's
  List<Ref<PomWork>> dagongbean;
  int dagongsta = 0;  // -1 hidden, 0 free, 1 applied for, 2 at work, 3 done

  // ---- as it was before (qian) the room was rearranged
  Ptr<JiaJu> linkjiaju;  // the piece that this copy stands for
  Ptr<JiaJu> tabledechairconfigqian, chairdetableconfigqian;
  int skbackup = 0;
  Ref<StorageFurniture> jjbeanbackup;
  byte usetypebackup = 0;

  // ---- its pictures
  Ref<Playerr> agdata;
  int paintnodeceng = 1;
  List<Ptr<PaintNode>> paintnodearray;  // its layers; people are drawn between them
  Ptr<PaintNode> paintnodeex;           // a tile's edge, a door's leaf
  List<Ptr<PaintNode>> xgezilist;       // gezi, "cell": its marks in the flat view
  List<Ptr<PaintNode>> guanglist;
  List<Ptr<SPaintNode>> sguanglist;
  Ptr<PaintNode> yanpaintnode;
  Ptr<APaintNodeSkel> yanspaintnode;
  Ptr<SPaintNode> renpaintnode, halfrenpaintnode;
  int renpaintnoderot = 1;
  Ptr<Label> namelabel;
  Ptr<Sprite> nameicon;

  // ---- its bubbles
  Ptr<PaintNode> paopaintnode, paoiconpaintnode;
  bool paovisible = false;
  Ptr<PaintNode> gantanhaopaintnode;
  Ptr<Node> combopao;
  Ptr<Sprite> comboloading, combonum, combodi, comboguang;  // ring, number, ground, glow
  Ptr<PaintNode> dagongpaopaintnode, dagongpaopaintnodeqian;
  Ptr<Picture> dagongicon;
  Ptr<ImgNode> dagongimg;
  Ptr<Label> dagonglabel;

 private:
  enum FrameAction { frameAtRest = 4, frameOpening, frameShutting };

  // ---- making
  std::string groupName(int theme) const;
  static std::string themeGroup(int theme);
  bool hasOverheadRoot() const;
  bool isWallPiece() const;
  bool isInOwnRestaurant() const;
  void turnCells(int facing);

  // ---- cells
  List<Vec2> relativeStandPoints() const;
  List<Vec2> standPointsOfUse() const;
  void placeStandPoints(const List<Vec2>& relative);
  Vec2 seatCell() const;
  void takeCells();
  void keepUsersCell();
  void addMarker(Vec2 relative, int action, int depth);
  void dropMarkers();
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
  void seatFigure();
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
  void stepPastime();
  void shiftParts(float dx);
  void styleCountdown(Label& label) const;
  void showDish(int dishId, int heap);
  static Ref<MenuDefBean> dishRow(int dishId);  // none for a dish that this game doesn't know
};

}  // namespace game
