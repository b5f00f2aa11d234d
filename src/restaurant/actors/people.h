// A person on the map: one of the girls, a guest (guke), or the guide. An event can take control of a person and lead
// her; otherwise she passes the time by herself.
#pragma once
#include "anim/skeleton/spaint_node.h"
#include "engine/scene/routine.h"
#include "restaurant/actors/people/guest_visit.h"
#include "restaurant/actors/walker.h"

namespace game {

class AActionGroup;
class JiaJu;
class Sprite;
struct CTEvent;
struct PomCustomer;
struct PomTaskStaff;
struct RewardBean;
struct StaffChatDefBean;
struct StorageDishBean;
struct UserStaff;

class People : public Walker {
 public:
  // ---- kinds (`bigkind`). The kind of a girl is her work type
  static constexpr int PPK_ = 0;              // has no job yet
  static constexpr int PPK_CHUSHI = 1;        // cook
  static constexpr int PPK_FUWUYUAN = 2;      // waitress
  static constexpr int PPK_CHUANDANYUAN = 3;  // hands out leaflets in the street
  static constexpr int PPK_ERLOU = 7;         // rests on the upper floor
  static constexpr int PPK_GUKE = 10;         // guest
  static constexpr int PPK_ZHISHI = 11;       // guide

  // ---- states (`sta`), besides standing and walking. Most are also the number of the figure's action.
  static constexpr int STA_GETCAI = 5, STA_PUTCAI = 7, STA_ZUOCAI = 12;    // takes, serves, cooks a dish
  static constexpr int STA_HUIYING = 10, STA_JICAI = 8, STA_SHOUSHI = 9;   // answers, notes the order, clears
  static constexpr int STA_FADAN = 11, STA_JIEDAN = 15, STA_XINDONG = 16;  // gives, takes, likes a leaflet
  static constexpr int STA_ZUO = 17, STA_COMBOZUO = 87;                    // sits; sits and wants another helping
  static constexpr int STA_ZHAOHUANQIAN = 18, STA_ZHAOHUAN = 19;           // begins to call, calls
  static constexpr int STA_DIANCAI = 21, STA_GUKEHAPPY = 22;               // orders; is glad to get the dish
  static constexpr int STA_EAT = 23, STA_CAZUI = 25, STA_WAIMAI = 999;     // eats, wipes her mouth, buys to go
  static constexpr int STA_CHIJING = 6, STA_MOTOU = 14, STA_ZHAOHU = 91;   // is startled, is patted, greets
  static constexpr int STA_PULL = 28, STA_HEYAO = 88, STA_RDM = 89;        // opens a door, drinks a potion, fidgets
  static constexpr int STA_TOULAN = 120, STA_TOULANDA = 122;               // dozes, is caught at it
  static constexpr int STA_SKILL = 27, STA_SKILL2 = 127, STA_DIAO = 124;   // uses a skill; is put down
  // Pastimes upstairs: 0 begins, 1 goes on, 2 ends. The names of the furniture are explained in `JiaJu`.
  static constexpr int STA_ANYI0 = 29, STA_ANYI1 = 30, STA_ANYI2 = 31;
  static constexpr int STA_PAOJI0 = 32, STA_PAOJI1 = 33, STA_PAOJI2 = 34;
  static constexpr int STA_CAITAI0 = 35, STA_CAITAI1 = 36, STA_CAITAI2 = 37;
  static constexpr int STA_TIAOJI0 = 38, STA_TIAOJI1 = 39, STA_TIAOJI2 = 40;
  static constexpr int STA_CAFF0 = 41, STA_CAFF1 = 42, STA_CAFF2 = 43;
  static constexpr int STA_READ0 = 47, STA_READ1 = 48, STA_READ2 = 49;
  static constexpr int STA_SHAFA0 = 50, STA_SHAFA1 = 51, STA_SHAFA2 = 52;
  static constexpr int STA_TV0 = 55, STA_TV1 = 56, STA_TV2 = 57;
  static constexpr int STA_PC0 = 58, STA_PC1 = 59, STA_PC2 = 60;
  static constexpr int STA_CHUANG0 = 64, STA_CHUANG1 = 65, STA_CHUANG2 = 66;
  static constexpr int STA_JITA0 = 67, STA_JITA1 = 68, STA_JITA2 = 69;
  static constexpr int STA_JIEJI0 = 70, STA_JIEJI1 = 71, STA_JIEJI2 = 72;
  static constexpr int STA_HEGUI = 54, STA_CHIGUI = 97, STA_CHISHU = 99, STA_CHISHU2 = 101;     // chishu: eats crisps
  static constexpr int STA_FENGJING0 = 94, STA_FENGJING1 = 95, STA_FENGJING2 = 96;              // enjoys the view
  static constexpr int STA_WANJI0 = 111, STA_WANJI1 = 112, STA_WANJI2 = 113, STA_WANJI3 = 106;  // plays a game
  static constexpr int STA_BIANDANG0 = 117, STA_BIANDANG1 = 118, STA_BIANDANG2 = 119;           // eats from a lunch box

  // Expressions that the code uses. The tables of lines use the others by number.
  enum Face { ownFace = -1, cross = 1, starryEyed = 8, glad = 9, delighted = 10, impatient = 12, smitten = 19 };

  // ---- people.cpp: creation. Call `create`, then `setbean` for a girl, then `iinit`
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void setbean(const Ref<StaffBean>& girl);
  void resetbean(const Ref<StaffBean>& girl);  // shows the girl's present name
  void iinit(int kind, int subKind, int otherKind, int cellX, int cellY, int direction);
  void appearAnew(Vec2 cell);  // makes a guest who has left the next one
  bool getnametootherpanel() const { return false; }
  void onHide() override;
  void onDestroy() override;

  // ---- people_looks.cpp: clothes and expression
  void setCloth(int layer, int id);  // sets the skin of the body
  void setCloth(int layer, const Ref<StaffBean>& girl);
  static int bodySkin(const UserStaff& girl);
  // Puts on clothes (layer 2), a hat (3) or glasses (4). An id of -1 takes them off.
  void addCloth(int layer, int id);
  void resetcloth();  // dresses a girl as her record says
  void resetcloth2() {}
  // Shows an expression for `time` ticks, or for 0 until the next one is set.
  void setEmo(int time, int id);
  void setAlpha(int alpha) override;
  void xianshen(bool flag) override;
  void setjielaide(bool borrowed);  // "borrowed": marks a girl who belongs to another player

  // ---- people_looks.cpp: depth and selection. yingzi: shadow
  void setdepth(int depth) override;
  void setdepthsit(int depth);           // for scripts
  void setyingzidepth(int depth);        // no effect if she has a panel of her own
  void setyingziparent(Node* parent) {}  // for scripts
  void setSelect(bool selected) override;
  void checkrect();  // hides a person who walks under the upper floor while that is shown

  // ---- people_actions.cpp: the figure's actions. In each tick, `logic` runs for everybody before anybody moves
  bool exMove() override;
  int getNowAction();
  void setAction();
  // San, "umbrella": returns the action for walking in this weather. `temp` is the one for dry weather.
  int santest(int temp);
  void skelrepaint();  // for scripts

  // ---- people_postures.cpp: sitting, carrying, playing
  void luozuo(int cellx, int celly, int direction);  // "takes a seat": sits down on the chair at this cell
  void shangji(Ptr<JiaJu> piece, int direction);     // "gets on the machine"
  void qishen(int cellx, int celly, Ptr<JiaJu> from, Ptr<JiaJu> to);  // "gets up"
  void setDuan(int dishId, bool carries);  // duan, "carry": takes a dish into her hands, or puts it down
  void setDuanAction(Ptr<JiaJu> piece, int action, int dishId);
  void setwansta(Ptr<JiaJu> piece);  // wan, "play": begins to use a piece of furniture
  void setwanendsta(Ptr<JiaJu> piece);
  void setkuangchi(bool greedy) { visit.kuangchiflag = greedy; }

  // ---- people_idle.cpp: controlled by an event, or passing the time
  void logic();
  void ai110();  // passes the time on the ground floor
  void ai120();  // passes the time upstairs
  // `busy`: the event takes control of her. `free`: the event releases her.
  void setPPSta(int state, const Ref<CTEvent>& event, bool clearpathflag);
  bool isBusy() const { return ppsta != free; }  // whether an event controls her
  void setrun(bool runs);
  void resetv() override;  // for scripts
  void gaihang(int kind);  // "changes her trade": gets another job

  // ---- people_ways.cpp: walking somewhere. If there is no path, `zhaobudao` is set.
  void walkto(int cellX, int cellY);  // on her floor, and through its doors
  void walkto(int cellX, int cellY, int where) { walkto(cellX, cellY); }
  void walkto(const People& person);
  void walkto(Ptr<JiaJu> from, Ptr<JiaJu> to);  // `from`: the piece that she leaves, or null
  void walkto(const JiaJu& stairs, bool up);    // over the stairs, up or down
  void jinmen(const JiaJu& door, int index);    // "in by the door"
  void runto(int cellX, int cellY);             // only stores the cell, for `shanto`
  void clearpath() override;
  void setluxiangyongflag(int stage);  // for scripts; "for filming": a walk that the camera follows

  // ---- people_ways.cpp: where a person is, and in which direction she looks
  Vec2 getstandpoint(Vec2 from) const;  // the nearest free cell beside her
  bool onRoad() const;
  bool inlastpathpoint();     // for scripts
  bool gezizhongxin() const;  // "in the middle of a cell": whether the person stands there
  bool canyidong() const;     // yidong, "move": whether the player's tap can send her somewhere
  void setDirectByJiaJu(const JiaJu& piece);
  void setDirectByJiaJu2(const JiaJu& piece);  // for a piece that is further away
  void setDirectByPeople(const People& person);

  // ---- people_bubbles.cpp: bubbles, of which only one shows at a time
  void setpao(bool shown, int id, int maxValue);  // what she wants; `id` is the icon
  void testtilipao();
  // What she has trained upstairs. When the bubble is hidden, it shows how much she has gained.
  void seterloupao(bool shown, int id);
  void seterlouiconpao(int skillId);
  // Shows the bubble with the commission (weituo) that the girl offers to the player.
  void setweituopao(bool shown, const Ref<PomTaskStaff>& commission, int ticks);
  void setshejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool iconvisible);
  void paobao(int id);
  void paobao(std::function<void()> whenOver);
  void paintpao();
  bool hasName() const;
  void onFrame() override;

  // ---- people_talk.cpp: talk now and then. The second bubble is the complaint that a cabinet can't be reached
  // If `text` is empty, she says one of her own lines.
  bool setduihuapao(bool shown, int iconAction, int iconFrame, int maxValue, const std::string& text);
  bool setduihuapao2(bool shown, int maxValue);
  void creatdhnode2(Node* root);
  void dhlogic();
  Ref<StaffChatDefBean> getdhtext() const;

  // ---- people_skills.cpp: skills that work by chance, and "new" ones, which have a cooldown
  bool haveskillcanuse(int skill);
  int getskillcanusenum(int skill);
  void setskillxg(int skill);
  bool havenewskillcanuse(int skill);
  bool havenewskillinuse(int skill);
  int getnewskillcanusenum(int skill, int index);
  float getnewskillcanusenumF(int skill, int index);
  void usenewskill(int skill);
  Routine addxgyibu(int skill);  // for scripts
  void setbijin();               // for scripts; "is sure to come in"
  // "Drops money": lets a reward pop out of her, for any `FightXiaoGuo::Counter`.
  void diaoqian(int counter, int amount);
  bool toulantest(bool isCook);  // by chance begins to doze; returns whether she does
  // "Rings the bell": uses a skill by herself if she can. Returns whether she does.
  bool yaolingtest(bool isCook);
  bool havetrainnum() const;
  bool isEnergyEnough(float energyCost, bool showToast);
  float getshoutime();  // ticks that she needs to clear a table
  // Canying: the afterimages behind her when she runs.
  void addXG(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, int delayIndex, int amount);
  void delcanying();

  // ---- what all people share
  static const std::array<Colour, 10> namecolor;   // index: a girl's quality - 1
  static inline int nowdhnum = 0, nowdhnumgk = 0;  // how many girls and how many guests are talking
  static inline int64_t tstime = 0;                // when somebody last complained, in epoch ms
  static inline int tsindex = 0;                   // how many complaints there were
  static inline Ref<AActionGroup> allpeopleagdata;
  // Index: the direction. Value: the way to the cell in front of her.
  static constexpr std::array<Vec2, 8> standpointarray = {{{0, 1}, {}, {1, 0}, {}, {0, -1}, {}, {-1, 0}, {}}};

  // ---- what she is doing at the moment
  int ppsta = free;           // `busy` while `nowevent` controls her
  bool wasJustFreed = false;  // whether an event has ended in this tick that controlled her
  Ref<CTEvent> nowevent;
  int yaolingactiondelay = 0, toulanrandomactiondelay = 0;
  bool sitflag = false, duanflag = false;
  bool shupianflag = false;  // has a bag of crisps
  bool luxiangyongflag = false;
  Ptr<JiaJu> jjwalkto;
  Ref<StorageDishBean> storageDishBean;  // the dish that she is serving

  // ---- of a girl
  Ptr<JiaJu> chushidechufang;   // a cook's stove
  int lastbigkind = -1;         // her job before she went upstairs by herself, to which she returns
  bool shangxialouflag = true;  // she may take the stairs
  bool jielaideflag = false;
  int64_t jietime = 0;  // since when she has been borrowed, in epoch ms
  Ref<PomTaskStaff> mts;
  int wankind = -1;
  // The piece that she uses, and the piece that draws her meanwhile.
  Ptr<JiaJu> wanjj, jiarenjiaju;
  // Where she will train (xunlian) when she has come upstairs.
  Ptr<JiaJu> gaihangtoxunlianjj;
  // What she has gained there, as long as it hasn't been shown: cooking, speed, charm, favour, energy.
  std::array<int, 5> trainzhi{};

  GuestVisit visit{*this};  // what only a guest has
  // Design of her umbrella, from 1. 0: it rains, and she has none. -1: it doesn't rain.
  int sankind = -1;
  int dhci = 0;  // how often she has talked on this visit

  // ---- the figure
  Ptr<SPaintNode> spaintnode;
  List<Ptr<SPaintNode>> sguanglist;
  List<Ptr<FightXiaoGuo>> fxglist;
  Ptr<PaintNode> sanpaintnode;
  Ptr<Label> namelabel;
  Ptr<Widget> nameplate;
  Ptr<Sprite> jieicon;
  int skillindex = 0;  // the action of a skill
  int emoTime = 0, emoId = -1;

  // ---- the bubbles
  Ptr<PaintNode> paopaintnode, paoiconpaintnode;
  Ptr<PaintNode> erloupaopaintnode, erloupaoiconpaintnode;
  Ptr<PaintNode> weituopaopaintnode, weituopaoiconpaintnode;
  Ptr<PaintNode> duihuapaopaintnode2;
  Ptr<Label> duihualabel2;
  bool paovisible = false, erloupaovisible = false, weituopaovisible = false, duihuapaovisible2 = false;
  int weituodelay = 0, duihuapaodelay2 = 0;

 private:
  // The action of the umbrellas' pictures: five from the front, then the same five from behind.
  static constexpr int umbrellas = 7;

  // ---- creation and drawing
  void createGuestParts();
  void createGirlParts();
  void placeBubbles();
  void setFigureDepths(int depth);
  void setBubbleDepths(int depth);
  void greetPlayer();

  // ---- each tick
  int standingAction() const;
  int walkingAction();
  int stateAfterLanding() const override;
  void stepPose();
  void stepBubbles();
  RoutineRef pickingUp;  // runs while she reaches for a dish; at its end the dish is in her hand

  // ---- passing the time
  void decideAtWork();
  void decideUpstairs();
  void goToRest();
  void goHome();
  bool usesDoorSkill();
  void putOffDozing();

  // ---- walking
  static constexpr Vec2 filmStart{12, 29}, filmEnd{25, 29};
  void searchWayTo(Vec2 cell);
  void hurryTo(Vec2 cell);
  void walkToStreetDoor(const JiaJu* from, const JiaJu& door);
  void walkBeside(const JiaJu& piece);
  void walkToPlaceAt(const JiaJu& piece);
  bool findsWayTo(Vec2 cell, const JiaJu& piece);

  // ---- talk
  bool mayGuestTalk();
  bool mayGirlTalk();
  bool isOutOfEarshot() const;
  bool showsOtherBubble() const;
  void countAsTalker(bool talks);
  void waitForNextLine();
  bool isTalker = false;  // whether she is counted in `nowdhnum` or `nowdhnumgk`
};

}  // namespace game
