// An actor: anything that can be on the restaurant's grid, i.e. people, furniture, cats, vehicles, effects and dropped
// things.
//
// Words in the names of all actors: pao, a bubble over the head; xg (xiaoguo), an effect; cai, a dish; guang, the glow
// of what is selected; fx (fangxiang), a facing; pp, a person; jj, a piece of furniture; de, "of".
// An argument of type `Ptr` can be null and may be stored. A reference can't be null and is only used during the call.
#pragma once
#include <array>

#include "restaurant/grid/on_grid.h"

namespace game {

class APaintNodeSkel;
class FightXiaoGuo;
class ImgNode;
class Label;
class MapLayer;
class PaintNode;
class Picture;
class tiaowendian;
class UICF;
struct Avatar;
struct StaffBean;
struct UserInfoBean;

class Role : public OnGrid {
 public:
  enum CellKind { person, furniture, effect, car, cat, drop };
  enum Style { aik_astar, aik_random, aik_closeup, aik_moveaway, aik_follow };  // only aik_random strolls by itself
  enum Direction { plusY = 0, plusX = 2, minusY = 4, minusX = 6 };  // the odd values are the directions between them
  static constexpr int STA_STAND = 0, STA_WALK = 1;
  static constexpr int forever = INT32_MAX;                 // ticks of a bubble or an expression that stays
  static constexpr int qipaohigh = 260, jjqipaohigh = 260;  // height of bubbles over people, over furniture
  static constexpr int qipaor = 60;                         // how near to a bubble a tap must be
  // Index: the direction. Values: whether the figure is mirrored, whether it is seen from behind (zheng bei: front,
  // back), and what is added to its action.
  static constexpr std::array fxrotx = {1, 1, 1, 0, 0, 0, 0, 0};
  static constexpr std::array fxzb = {1, 0, 0, 0, 0, 1, 1, 1};
  static constexpr std::array fxduiying = {0, 0, 0, 0, 0, 0, 0, 0};

  // ---- role.cpp: functions that each kind of actor can override
  virtual void create(int id, MapLayer* mapLayer, Node* target);
  virtual void setdepth(int depth) { dp = depth; }
  virtual void setSelect(bool selected) {}
  virtual void resetv() {}                 // for scripts
  virtual void autoMove();                 // begins the next step of the path, or a stroll
  virtual void setAlpha(int alpha) {}      // 0 to 255
  virtual bool exMove() { return false; }  // true if the actor has used this tick and doesn't walk
  virtual void aida();                     // shows or hides the actor for the floor that the player looks at
  virtual bool inScreen(int x, int y, int w, int h) { return false; }  // for scripts
  void destroyself();  // also destroys the actor's nodes on other panels
  void setTarget(Ptr<Role> role) { target = role; }

  // ---- role.cpp: position
  void setPosition1(Vec2 pos);  // in grid units, 60 a cell; also sets the nearest cell
  void setPosition2(Vec2 pos);  // in pixels of the map's picture; the cell stays the same
  void putOnCell(int cellX, int cellY);
  void resetcellxy();         // sets the cell from the node's position
  Vec3 getpos45by90() const;  // the middle of the actor's cell, in pixels of the map's picture
  void backupcell();
  Vec2 getPosition1() const { return {x90, y90}; }
  float getPositionX1() const { return x90; }
  float getPositionY1() const { return y90; }
  void setPositionX1(float x) { x90 = x; }
  void setPositionY1(float y) { y90 = y; }
  bool isAt(Vec2 cell) const { return cell == Vec2{float(cellx), float(celly)}; }
  float getDis(const Role& target) const;  // in cells, along x or along y, whichever is longer
  float getDis(int x, int y) const { return 0; }
  bool collideWith(const Role& other, int x, int y) const { return false; }  // for scripts
  bool closeTo(const Role& other, int distance) const { return false; }      // for scripts

  // ---- role_walking.cpp: directions and walking. jiao, "angle": degrees from +y towards +x
  static float getJiao(float dx, float dy);
  static float getJiao(int fromX, int fromY, int toX, int toY) {
    return getJiao(float(toX - fromX), float(toY - fromY));
  }
  static int getDirectByJiao(float angle);
  void setDirect(int direction) { direct = direction; }
  void move();  // walks for one tick
  void setv();
  void setAIStyle(int style) { aikind = style; }
  bool isStand() const { return movex == 0 && movey == 0; }
  bool canmove(float fromX, float fromY, float toX, float toY) const { return true; }

  // ---- role.cpp: visibility
  void setActive(bool active);   // also its bubbles, if the actor's floor is shown
  void setActive2(bool active);  // also its bubbles, in any case

  // ---- role_outline.cpp: bian, "edge": the area in which a tap hits the actor. Points are in the world's coordinates.
  void resetbian();
  bool containspoint(Vec3 worldPoint) const;   // whether the point is in the actor's box
  bool containspoint1(Vec3 worldPoint) const;  // whether the point is on the actor's cells
  bool containspoint2(Vec3 worldPoint) const;  // like `containspoint`, but also for a hidden actor

  // ---- role_effects.cpp: effects that play on the actor, by kind, sub-kind and variant of `FightXiaoGuo`
  void addxg(int kind, int subKind, int otherKind);
  void addxg(int kind, int subKind, int otherKind, int delay, int amount);
  void addxg2(int kind, int subKind, int otherKind);  // unless the same one is playing
  void delxg2(int kind, int subKind, int otherKind);
  void xglogic();
  void xgsetdepth();
  void clearxg();

  // ---- role_bubbles.cpp: each kind of actor creates the bubbles that it needs, once
  void createbqnode();               // biaoqing: a feeling
  void creatdhnode(Node* root);      // duihua: talk
  void creatzuocaisjnode(int high);  // zuocai: cooking, with the time left
  void creatsjnode(int high);        // shejiao, "social": help that is wanted or was given
  void creatlfnode(int high);        // laifang: another player as a guest
  void creatxgnode();                // the flash in which the actor vanishes and appears
  void setbiaoqingpao(bool shown, int iconAction, int iconFrame, int maxValue);  // action and frame of the icon, ticks
  void bqpaologic();
  void setlaifangpao(bool shown, const Ref<UserInfoBean>& player);
  void settilitiao() {}  // for scripts; tili tiao, "energy bar": does nothing

  // ---- identity
  Ptr<MapLayer> maplayer;
  Ptr<Role> target;
  int id = 0;
  int cellkind = person;
  int bigkind = 0, smallkind = 0, otherkind = 0;  // kind within its class; design; variant
  Ref<StaffBean> ppbean;                          // the girl whom the actor represents, or null
  int nextbigkind = -1;                           // the job to which the girl is changing, or -1
  int caiid = -1, wantcaiid = -1, likecaiid = -1;
  int xingbie = -1;  // a guest's gender: 0 for a woman, 1 for a man
  int motounum = 0;  // motou: pats on the head since the last one that counted
  int64_t motoutime = -1;

  // ---- state
  int sta = STA_STAND, laststa = STA_STAND;
  int delay = 0;
  bool over = false;  // its owner must remove it
  bool useflag = false;
  bool pauseflag = false;
  bool visible = true;  // whether it is shown, unless the upper floor covers it

  // ---- position
  float x90 = 0, y90 = 0;      // in grid units
  float xtemp = 0, ytemp = 0;  // in pixels of the map's picture
  int lastcellx = 0, lastcelly = 0;
  int cellw = 1, cellh = 1;                // the cells that it covers along x and y
  int yuanshicellw = 1, yuanshicellh = 1;  // yuanshi, "at first": the same before it is turned
  int backcellx = 0, backcelly = 0, backcellw = 0, backcellh = 0, backfx = 0;
  int area = 0;                  // for scripts; the game itself doesn't use it
  bool upflagchangflag = false;  // the person or piece may have changed floors since the last sorting
  bool upingflag = false;        // on the stairs
  bool autoflag = false;         // on the way to or from the stairs

  // ---- movement
  int direct = plusY;
  int aikind = aik_astar;
  float v = 0, vbackup = 0;  // speed in grid units a tick
  float vx = 0, vy = 0;
  float movex = 0, movey = 0;  // what is left of the present step, in grid units
  float movejiao = 0;

  // ---- drawing and hitting
  int dp = 0;  // depth
  // ceng, "layer": what is added to the depth of its name and of its bubbles
  int tempceng0 = 200000, tempceng = 300000;
  // Class in the order of drawing: of two actors in one list, the one with the higher class is drawn later.
  int high = 0;
  bool fengflag = false;             // feng: a folding screen, which stands on the edge of its cell
  bool tanflag = false;              // tan: a carpet
  int rotx = 0, zbvisible = 0;       // `fxrotx` and `fxzb` as last drawn
  float height = 60;                 // height of its box
  float cellwhou = 1, cellhhou = 1;  // hou, "thick": the size of its box in cells
  std::array<Vec3, 6> bianlist;
  std::array<Vec3, 4> bianlist1;

  // ---- parts
  // The roots of its pictures, its bubbles, its name and its effects.
  Ptr<Node> agroot, agroot1, nameroot, xgroot;
  List<Ptr<FightXiaoGuo>> xglist;
  Ptr<APaintNodeSkel> xgpaintnode;  // the flash in which it vanishes and appears
  Ptr<PaintNode> caipaintnode;
  // The same stove on the kitchen's screens, which shows the same effects.
  Ptr<UICF> uicf;

  // ---- bubbles
  Ptr<PaintNode> bqpaopaintnode, bqpaoiconpaintnode;
  bool bqpaovisible = false, biaoqingflag = false;
  int bqpaodelay = 0;
  Ptr<PaintNode> duihuapaopaintnode;
  Ptr<Label> duihualabel;
  bool duihuapaovisible = false;
  int duihuapaodelay = 0;
  Ptr<PaintNode> zuocaishejiaopaopaintnode, zuocaishejiaocaipaintnode;
  Ptr<Label> zuocaishejiaopaolabel;
  Ptr<tiaowendian> zuocaishejiaotiaowendian;
  bool zuocaishejiaopaovisible = false;
  Ptr<PaintNode> shejiaopaopaintnode, shejiaopaopaintnodeqian;  // qian, "front": the picture in the bubble
  Ptr<Picture> shejiaoicon;
  Ptr<ImgNode> shejiaoimg;
  Ptr<Label> shejiaopaolabel;
  bool shejiaopaovisible = false;
  Ptr<PaintNode> laifangpaopaintnode;
  Ptr<ImgNode> laifangimg;
  bool laifangpaovisible = false;
  Ptr<PaintNode> paobaopaintnode;  // bao, "burst": the bubble that bursts
  Ref<Avatar> touicon;             // tou, "head": the picture of the player whom a bubble shows

 protected:
  void findNoWay();                         // ends a search without a path
  void walkUpstairs(int cellX, int cellY);  // also through the balcony door
  void walkThroughDoor(Vec2 near, Vec2 far, int layer, int cellX, int cellY);
  bool isUnderUpperFloor() const;
  bool isOnShownFloor() const;
  // People on the street are always in sight, whichever floor is shown.
  bool areBubblesInSight() const;
  void showName(const std::string& name, Colour outline);
  static Label* addTalkText(PaintNode& bubble);

 private:
  void startEffect(Node* root, int kind, int subKind, int otherKind, int delay, int amount);
  void createBurst(int high);
  void strollUpstairs();
  void strollOnStreet();
  void strollInRestaurant();
};

}  // namespace game
