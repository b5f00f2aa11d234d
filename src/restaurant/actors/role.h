// Everything that lives on the restaurant's grid: people, furniture, cats, cars, effects and drops.
//
// Words of all actors: pao, a bubble over the head; xg (xiaoguo), an effect; cai, a dish; guang, the glow of what is
// selected; fx (fangxiang), a facing; pp, a person; jj, a piece of furniture; de, "of".
// As an argument, a `Ptr` may be none and may be kept; a reference must be there and is only looked at.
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

// The parts of the ground that a search for a way keeps to.
enum WalkLayer { onStreet = 1, inRestaurant = -1, onBalcony = 10, inStaffRoom = -10 };

class Role : public OnGrid {
 public:
  enum CellKind { person, furniture, effect, car, cat, drop };
  enum Style { aik_astar, aik_random, aik_closeup, aik_moveaway, aik_follow };  // only the second strolls by itself
  enum Direction { plusY = 0, plusX = 2, minusY = 4, minusX = 6 };              // the odd ones lie between
  static constexpr int STA_STAND = 0, STA_WALK = 1;
  static constexpr int forever = INT32_MAX;                 // ticks of a bubble or an expression
  static constexpr int qipaohigh = 260, jjqipaohigh = 260;  // height of bubbles over people, over furniture
  static constexpr int qipaor = 60;                         // how near a tap must be to one
  // By direction: the figure is mirrored; it is seen from behind (zheng bei: front, back); what its actions add.
  static constexpr std::array fxrotx = {1, 1, 1, 0, 0, 0, 0, 0};
  static constexpr std::array fxzb = {1, 0, 0, 0, 0, 1, 1, 1};
  static constexpr std::array fxduiying = {0, 0, 0, 0, 0, 0, 0, 0};

  // ---- role.cpp: what the kinds do in their own way
  virtual void create(int id, MapLayer* mapLayer, Node* target);
  virtual void setdepth(int depth) { dp = depth; }
  virtual void setSelect(bool selected) {}
  virtual void resetv() {}                 // for scripts
  virtual void autoMove();                 // the next step of its way, or a stroll
  virtual void setAlpha(int alpha) {}      // 0 to 255
  virtual bool exMove() { return false; }  // true: it has used this tick and doesn't walk
  virtual void aida();                     // shows or hides it for the floor that the player looks at
  virtual bool inScreen(int x, int y, int w, int h) { return false; }  // for scripts
  void destroyself();                                                  // with what it has on other panels
  void setTarget(Ptr<Role> role) { target = role; }

  // ---- role.cpp: place
  void setPosition1(Vec2 pos);  // in grid units, 60 a cell; the cell is the nearest one
  void setPosition2(Vec2 pos);  // on the map's picture; the cell stays
  void putOnCell(int cellX, int cellY);
  void resetcellxy();         // the cell from where it is drawn
  Vec3 getpos45by90() const;  // the middle of its cell on the map's picture
  void backupcell();
  Vec2 getPosition1() const { return {x90, y90}; }
  float getPositionX1() const { return x90; }
  float getPositionY1() const { return y90; }
  void setPositionX1(float x) { x90 = x; }
  void setPositionY1(float y) { y90 = y; }
  bool isAt(Vec2 cell) const { return cell == Vec2{float(cellx), float(celly)}; }
  float getDis(const Role& target) const;  // in cells, the longer of the two ways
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
  void move();  // one tick
  void setv();
  void setAIStyle(int style) { aikind = style; }
  bool isStand() const { return movex == 0 && movey == 0; }
  bool canmove(float fromX, float fromY, float toX, float toY) const { return true; }

  // ---- role.cpp: being seen
  void setActive(bool active);   // its bubbles too, if it is on the floor that is shown
  void setActive2(bool active);  // its bubbles in any case

  // ---- role_outline.cpp: bian, "edge": what a finger can hit. The points are the world's.
  void resetbian();
  bool containspoint(Vec3 worldPoint) const;   // its box
  bool containspoint1(Vec3 worldPoint) const;  // its cells
  bool containspoint2(Vec3 worldPoint) const;  // its box, even if it is hidden

  // ---- role_effects.cpp: effects that play on it, by kind, sub-kind and variant of `FightXiaoGuo`
  void addxg(int kind, int subKind, int otherKind);
  void addxg(int kind, int subKind, int otherKind, int delay, int amount);
  void addxg2(int kind, int subKind, int otherKind);  // unless the same one is playing
  void delxg2(int kind, int subKind, int otherKind);
  void xglogic();
  void xgsetdepth();
  void clearxg();

  // ---- role_bubbles.cpp: the kinds make those that they need, once
  void createbqnode();               // biaoqing: a feeling
  void creatdhnode(Node* root);      // duihua: talk
  void creatzuocaisjnode(int high);  // zuocai: cooking, with the time left
  void creatsjnode(int high);        // shejiao, "social": help that is wanted or was given
  void creatlfnode(int high);        // laifang: another player as a guest
  void creatxgnode();                // the flash in which it comes and goes
  void setbiaoqingpao(bool shown, int iconAction, int iconFrame, int maxValue);  // action and frame of the icon, ticks
  void bqpaologic();
  void setlaifangpao(bool shown, const Ref<UserInfoBean>& player);
  void settilitiao() {}  // for scripts; tili tiao, "energy bar": no actor keeps one

  // ---- what it is
  Ptr<MapLayer> maplayer;
  Ptr<Role> target;
  int id = 0;
  int cellkind = person;
  int bigkind = 0, smallkind = 0, otherkind = 0;  // within its class; which design; which variant
  Ref<StaffBean> ppbean;                          // the girl that it shows, if any
  int nextbigkind = -1;                           // the job that she is changing to
  int caiid = -1, wantcaiid = -1, likecaiid = -1;
  int xingbie = -1;  // a guest's gender
  int motounum = 0;  // motou: pats on the head, since the last that counted
  int64_t motoutime = -1;

  // ---- its state
  int sta = STA_STAND, laststa = STA_STAND;
  int delay = 0;
  bool over = false;  // its owner takes it away
  bool useflag = false;
  bool pauseflag = false;
  bool visible = true;  // unless the upper floor hides it

  // ---- where it is
  float x90 = 0, y90 = 0;      // in grid units
  float xtemp = 0, ytemp = 0;  // on the map's picture
  int lastcellx = 0, lastcelly = 0;
  int cellw = 1, cellh = 1;                // cells it covers along x and y
  int yuanshicellw = 1, yuanshicellh = 1;  // yuanshi, "at first": before it is turned
  int backcellx = 0, backcelly = 0, backcellw = 0, backcellh = 0, backfx = 0;
  int area = 0;                  // while it is being rearranged
  bool upflagchangflag = false;  // it may have changed floors since the last sorting
  bool upingflag = false;        // on the stairs
  bool autoflag = false;         // on its way to or from them

  // ---- where it goes
  int direct = plusY;
  int aikind = aik_astar;
  float v = 0, vbackup = 0;  // grid units a tick
  float vx = 0, vy = 0;
  float movex = 0, movey = 0;  // what is left of the step
  float movejiao = 0;
  int shantocellx = 0, shantocelly = 0;  // shan, "flash": where it will appear
  bool shantoupflag = false;

  // ---- how it is drawn and hit
  int dp = 0;                                 // depth
  int tempceng0 = 200000, tempceng = 300000;  // ceng, "layer": what names and bubbles add to it
  int high = 0;                               // of two things in one list the higher class is drawn later
  bool fengflag = false;                      // feng: a folding screen, which stands on the edge of its cell
  bool tanflag = false;                       // tan: a carpet
  int rotx = 0, zbvisible = 0;                // `fxrotx` and `fxzb` as last drawn
  float height = 60;                          // of its box
  float cellwhou = 1, cellhhou = 1;           // hou, "thick": its box in cells
  std::array<Vec3, 6> bianlist;
  std::array<Vec3, 4> bianlist1;

  // ---- its parts
  Ptr<Node> agroot, agroot1, nameroot, xgroot;  // of its pictures, its bubbles, its name, its effects
  List<Ptr<FightXiaoGuo>> xglist;
  Ptr<APaintNodeSkel> xgpaintnode;  // the flash
  Ptr<PaintNode> caipaintnode;
  Ptr<UICF> uicf;  // a stove in the kitchen's screens, which repeats its effects

  // ---- its bubbles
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
  Ptr<PaintNode> shejiaopaopaintnode, shejiaopaopaintnodeqian;  // qian: what lies in front
  Ptr<Picture> shejiaoicon;
  Ptr<ImgNode> shejiaoimg;
  Ptr<Label> shejiaopaolabel;
  bool shejiaopaovisible = false;
  Ptr<PaintNode> laifangpaopaintnode;
  Ptr<ImgNode> laifangimg;
  bool laifangpaovisible = false;
  Ptr<PaintNode> paobaopaintnode;  // bao: one that bursts
  Ref<Avatar> touicon;             // tou, "head": the player whom a bubble shows

 protected:
  void walkUpstairs(int cellX, int cellY);  // through the balcony door if need be
  void walkThroughDoor(Vec2 near, Vec2 far, int layer, int cellX, int cellY);
  bool isUnderUpperFloor() const;
  bool isOnShownFloor() const;
  bool areBubblesInSight() const;  // those of the street are, whichever floor is shown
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
