// A person on the map: one of the girls, a guest (guke), or the guide. While an event has her, it leads her; otherwise
// she passes the time by herself.
#pragma once
#include "anim/skeleton/spaint_node.h"
#include "engine/scene/routine.h"
#include "restaurant/actors/role.h"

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

class People : public Role {
 public:
  // ---- kinds (`bigkind`); a girl's is her work type
  static constexpr int PPK_ = 0;              // not yet at work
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
  static constexpr int STA_ZUO = 17, STA_COMBOZUO = 87;                    // sits; sits and would have more
  static constexpr int STA_ZHAOHUANQIAN = 18, STA_ZHAOHUAN = 19;           // begins to call, calls
  static constexpr int STA_DIANCAI = 21, STA_GUKEHAPPY = 22;               // orders, is glad of it
  static constexpr int STA_EAT = 23, STA_CAZUI = 25, STA_WAIMAI = 999;     // eats, wipes her mouth, buys to go
  static constexpr int STA_CHIJING = 6, STA_MOTOU = 14, STA_ZHAOHU = 91;   // is startled, is patted, greets
  static constexpr int STA_PULL = 28, STA_HEYAO = 88, STA_RDM = 89;        // opens a door, drinks a potion, fidgets
  static constexpr int STA_TOULAN = 120, STA_TOULANDA = 122;               // dozes, is caught at it
  static constexpr int STA_SKILL = 27, STA_SKILL2 = 127, STA_DIAO = 124;   // uses a skill; is put down
  static constexpr int STA_SHANMEI = 1000, STA_SHANYOU = 1001;             // vanishes, appears
  // Pastimes upstairs begin, go on and end; `JiaJu` explains those on furniture.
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
  static constexpr int STA_FENGJING0 = 94, STA_FENGJING1 = 95, STA_FENGJING2 = 96;              // the view
  static constexpr int STA_WANJI0 = 111, STA_WANJI1 = 112, STA_WANJI2 = 113, STA_WANJI3 = 106;  // phone, game
  static constexpr int STA_BIANDANG0 = 117, STA_BIANDANG1 = 118, STA_BIANDANG2 = 119;           // a lunch box

  // Expressions that the rules know; the tables of lines name the others by number.
  enum Face { ownFace = -1, cross = 1, starryEyed = 8, glad = 9, delighted = 10, impatient = 12, smitten = 19 };

  // `aista`: how she passes the time.
  enum Idle {
    released = -1,
    deciding = 0,
    willStand = 1,
    willStroll = 2,
    willPlay = 3,
    pausing = 6,
    standing = 11,
    settingOut = 21,
    strolling = 22
  };

  // ---- people.cpp: making. create, setbean for a girl, iinit
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void setbean(const Ref<StaffBean>& girl);
  void resetbean(const Ref<StaffBean>& girl);  // her name again
  void iinit(int kind, int subKind, int otherKind, int cellX, int cellY, int direction);
  bool getnametootherpanel() const { return false; }
  void onHide() override;
  void onDestroy() override;

  // ---- people_guests.cpp: who comes, and whether she comes in. A guest who has left is used again.
  static People* getguke(MapLayer* maplayer, int takeOut);  // takeOut 1: she buys there
  static void addgkbuffer(MapLayer* maplayer, int num) {}
  bool looksLikePortrait() const;  // which stands beside all that guests of her kind ask and tell
  void setgukekind(int otherwise, int takeOut);
  bool jindianma();  // "will she come in?"
  bool maima();      // "will she buy?"

  // ---- people_looks.cpp: what she wears and shows
  void setCloth(int layer, int id);  // the skin of her body
  void setCloth(int layer, const Ref<StaffBean>& girl);
  static int bodySkin(const UserStaff& girl);
  void addCloth(int layer, int id);  // over it: 2 clothes, 3 hat, 4 glasses; -1 for none
  void resetcloth();                 // all as her record says
  void resetcloth2() {}
  void setEmo(int time, int id);  // an expression for so many ticks; 0: until the next one
  void setAlpha(int alpha) override;
  void xianshen(bool flag);         // "shows herself"
  void setjielaide(bool borrowed);  // "borrowed"

  // ---- people_looks.cpp: depth and selection. yingzi: shadow
  void setdepth(int depth) override;
  void setdepthsit(int depth);           // for scripts
  void setyingzidepth(int depth);        // only where she has no panel of her own
  void setyingziparent(Node* parent) {}  // for scripts
  void setSelect(bool selected) override;
  void checkrect();  // while the upper floor is shown, it hides who walks under it

  // ---- people_actions.cpp: her figure's actions. In a tick first everybody thinks, then everybody moves.
  bool exMove() override;
  int getNowAction();
  void setAction();
  int santest(int temp);                                           // san, "umbrella": how she walks in this weather
  void skelrepaint();                                              // for scripts
  void shanto(int cellX, int cellY, bool upstairs);                // vanishes here, appears there
  void shanto1(int cellX, int cellY) { putOnCell(cellX, cellY); }  // is there at once
  void shanto2(int cellX, int cellY);                              // and appears in a flash
  bool land();                                                     // appears now; false if she hasn't vanished

  // ---- people_postures.cpp: sitting, carrying, playing
  void luozuo(int cellx, int celly, int direction);                   // "takes a seat"
  void shangji(Ptr<JiaJu> piece, int direction);                      // "gets on the machine"
  void qishen(int cellx, int celly, Ptr<JiaJu> from, Ptr<JiaJu> to);  // "gets up"
  void setDuan(int dishId, bool carries);                             // duan: carries a dish
  void setDuanAction(Ptr<JiaJu> piece, int action, int dishId);
  void setwansta(Ptr<JiaJu> piece);  // wan: plays
  void setwanendsta(Ptr<JiaJu> piece);
  void setkuangchi(bool greedy) { kuangchiflag = greedy; }

  // ---- people_idle.cpp: busy or free
  void logic();
  void ai110();  // free on the ground floor
  void ai120();  // and upstairs
  void setSta(int state) { sta = state; }
  void setPPSta(int state, const Ref<CTEvent>& event, bool clearpathflag);  // 1: the event takes her; 0: lets her go
  void setrun(bool runs);
  void resetv() override;  // for scripts
  void gaihang(int kind);  // "changes her trade"

  // ---- people_ways.cpp: being sent somewhere. Without a way she gets `zhaobudao`.
  void walkto(int cellX, int cellY);  // on her floor, through its doors
  void walkto(int cellX, int cellY, int where) { walkto(cellX, cellY); }
  void walkto(const People& person);
  void walkto(Ptr<JiaJu> from, Ptr<JiaJu> to);  // from a piece or none, to a piece
  void walkto(const JiaJu& stairs, bool up);    // over the stairs; shang: up
  void jinmen(const JiaJu& door, int index);    // "in by the door"
  void runto(int cellX, int cellY);             // only notes the cell
  void clearpath();
  void setluxiangyongflag(int stage);  // for scripts; "for filming": a walk that the camera follows

  // ---- people_ways.cpp: where she is and looks
  Vec2 getstandpoint(Vec2 from) const;  // the free cell beside her that is nearest
  bool onRoad() const;
  bool inlastpathpoint();     // for scripts
  bool gezizhongxin() const;  // "in the middle of a cell"
  int getneiwai() const;      // nei wai, "inside, outside": `inRestaurant` or `onStreet`
  bool canyidong() const;     // yidong: be moved by a tap
  void setDirectByJiaJu(const JiaJu& piece);
  void setDirectByJiaJu2(const JiaJu& piece);  // from afar
  void setDirectByPeople(const People& person);

  // ---- people_bubbles.cpp: one shows at a time
  void setpao(bool shown, int id, int maxValue);  // a wish, by its icon
  void testtilipao();
  void seterloupao(bool shown, int id);  // what she has trained at upstairs; its gains are paid when it goes
  void seterlouiconpao(int skillId);
  void setweituopao(bool shown, const Ref<PomTaskStaff>& commission, int ticks);  // weituo: a favour that she asks
  void setshejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool iconvisible);
  void paobao(int id);
  void paobao(std::function<void()> whenOver);
  void paintpao();
  bool hasName() const;
  void onFrame() override;

  // ---- people_talk.cpp: a line now and then. The second bubble complains of a cabinet out of reach.
  // no text: one of her own
  bool setduihuapao(bool shown, int iconAction, int iconFrame, int maxValue, const std::string& text);
  bool setduihuapao2(bool shown, int maxValue);
  void creatdhnode2(Node* root);
  void dhlogic();
  Ref<StaffChatDefBean> getdhtext() const;

  // ---- people_skills.cpp: skills by chance, and "new" ones, which cool down
  bool haveskillcanuse(int skill);
  int getskillcanusenum(int skill);
  void setskillxg(int skill);
  bool havenewskillcanuse(int skill);
  bool havenewskillinuse(int skill);
  int getnewskillcanusenum(int skill, int index);
  float getnewskillcanusenumF(int skill, int index);
  void usenewskill(int skill);
  Routine addxgyibu(int skill);            // for scripts
  void setbijin();                         // for scripts; "is sure to come in"
  void diaoqian(int counter, int amount);  // "drops money", or another `FightXiaoGuo::Counter`
  bool toulantest(bool isCook);            // may begin to doze
  bool yaolingtest(bool isCook);           // "rings the bell": may use a skill by herself
  bool havetrainnum() const;
  bool isEnergyEnough(float energyCost, bool showToast);
  float getshoutime();  // ticks to clear a table
  // her afterimages (canying)
  void addXG(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, int delayIndex, int amount);
  void delcanying();

  // ---- of all people
  static const std::array<Colour, 10> namecolor;  // by quality, from 1
  static inline List<Ptr<People>> gukelist;       // all guests made in this scene
  static inline float leigailv = 0;               // lei gailv, "gathered chance": of the next one coming in
  static inline int laifangindex = -1;
  static inline int nowdhnum = 0, nowdhnumgk = 0;  // girls and guests who are talking
  static inline int64_t tstime = 0;                // the last complaint
  static inline int tsindex = 0;                   // and how many there were
  static inline Ref<AActionGroup> allpeopleagdata;
  // The cell before her, by direction.
  static constexpr std::array<Vec2, 8> standpointarray = {{{0, 1}, {}, {1, 0}, {}, {0, -1}, {}, {-1, 0}, {}}};

  // ---- what she is doing
  int ppsta = 0;  // 1: `nowevent` has her
  Ref<CTEvent> nowevent;
  int aista = released;
  int waitDelay = 0;  // ticks in that state
  int randomactiondelay = 0, yaolingactiondelay = 0, toulanrandomactiondelay = 0;
  bool selectflag = false, sitflag = false, duanflag = false, runflag = false;
  bool shupianflag = false;                                              // has a bag of crisps
  bool shanmeiflag = false, shanyouflag = false, teshushanflag = false;  // teshu: by a skill's special flash
  bool luxiangyongflag = false;
  int menrdmpoint = 0;  // which of a door's two lanes she takes
  Ptr<JiaJu> jjwalkto;
  Ref<StorageDishBean> storageDishBean;  // what she is serving

  // ---- a girl
  Ptr<JiaJu> chushidechufang;   // a cook's stove
  int lastbigkind = -1;         // her job before she went upstairs by herself, to which she returns
  bool shangxialouflag = true;  // may take the stairs
  bool jielaideflag = false;
  int64_t jietime = 0;  // since when
  Ref<PomTaskStaff> mts;
  int wankind = -1;
  Ptr<JiaJu> wanjj, jiarenjiaju;  // what she plays at; what draws her meanwhile
  Ptr<JiaJu> gaihangtoxunlianjj;  // where she will train (xunlian) once she is upstairs
  std::array<int, 5> trainzhi{};  // gained there, to be shown: cooking, speed, charm, favour, energy

  // ---- a guest
  int gukeid = 0;     // her row; -1: she stands for another player
  int gukeresid = 0;  // the skin of her kind, and who she is in Staff_Chat
  Ref<PomCustomer> pomcustomer;
  Ref<UserInfoBean> gukelaifangbean;
  List<Ref<RewardBean>> customrewards;
  int bornindex = 0;  // in `JiaJu::chushengpointarray`
  Ptr<JiaJu> gukedeyizi;
  Ptr<People> fadanyuan;                     // who gave her a leaflet
  bool shouguodanflag = false;               // "has had one"
  bool spflag = false, zhongjiflag = false;  // comes in for sure; zhongji: "hit by a skill"
  float zhongjigailv = 0;
  bool manyiflag = true;                              // content
  bool kuangchiflag = false, haopingchiflag = false;  // eats greedily; eats with praise
  bool piaoxinflag = false;                           // hearts will float up
  bool shenmirenflag = false;                         // the mystery visitor
  int sankind = -1;                                   // 0: rain, and she has no umbrella
  int dhci = 0;                                       // times she has talked

  // ---- her figure
  Ptr<SPaintNode> spaintnode;
  List<Ptr<SPaintNode>> sguanglist;
  List<Ptr<FightXiaoGuo>> fxglist;
  Ptr<PaintNode> sanpaintnode;
  Ptr<Widget> yingzi;
  Ptr<Label> namelabel;
  Ptr<Widget> nameplate;
  Ptr<Sprite> jieicon;
  int nowAction = -1, lastAction = 0;
  int rdmindex = 0, skillindex = 0;  // which of several poses
  int emoTime = 0, emoId = -1;

  // ---- her bubbles
  Ptr<PaintNode> paopaintnode, paoiconpaintnode;
  Ptr<PaintNode> erloupaopaintnode, erloupaoiconpaintnode;
  Ptr<PaintNode> weituopaopaintnode, weituopaoiconpaintnode;
  Ptr<PaintNode> duihuapaopaintnode2;
  Ptr<Label> duihualabel2;
  bool paovisible = false, erloupaovisible = false, weituopaovisible = false, duihuapaovisible2 = false;
  int weituodelay = 0, duihuapaodelay2 = 0;
  int creatdhdelay = 0;  // ticks until she talks

 private:
  static constexpr int faded = 80;     // her alpha while the player looks at the furniture
  static constexpr int umbrellas = 7;  // their action among the effects: five from the front, the same from behind

  // ---- making and drawing
  void createGuestParts();
  void createGirlParts();
  void beginVisit();
  void dressAsAnotherPlayer();
  void placeBubbles();
  void setFigureDepths(int depth);
  void setBubbleDepths(int depth);
  void greetPlayer();

  // ---- a tick
  int standingAction() const;
  int walkingAction();
  void flash(int action);
  void stepTeleport();
  void stepPose();
  void stepBubbles();
  RoutineRef pickingUp;  // the dish is in her hand when it ends

  // ---- passing the time
  void passTime(int standTicks, int pauseTicks);
  void idleAs(Idle next);
  void decideAtWork();
  void decideUpstairs();
  void goToRest();
  void goHome();
  bool usesDoorSkill();
  void putOffDozing();

  // ---- ways
  static constexpr Vec2 filmStart{12, 29}, filmEnd{25, 29};
  void halt();
  void findNoWay();
  void searchWayTo(Vec2 cell);
  void walkOnGround(int cellX, int cellY);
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
  bool isTalker = false;  // she is among `nowdhnum` or `nowdhnumgk`
};

}  // namespace game
