// The scene of a restaurant: the map, the house with its two floors, and everybody and everything in it. None of this
// is stored; it is built anew from the owner's record.
// What has state of its own is a part, with a header of its own. After the parts, the class has functions for the
// features of the game, functions that only actors, events and effects call, functions that only scripts call, the
// state that others read, and private functions. Each group names its file; a path means that the file is in the folder
// of that feature. The words in the names of actors are explained in their headers.
#pragma once
#include "api/callback.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/actors/people.h"
#include "restaurant/events/ct_event.h"
#include "restaurant/scene/map_layer/map_arranging.h"
#include "restaurant/scene/map_layer/map_camera.h"
#include "restaurant/scene/map_layer/map_fingers.h"
#include "restaurant/scene/map_layer/map_guests.h"
#include "restaurant/scene/map_layer/map_lifting.h"
#include "restaurant/scene/map_layer/map_order.h"
#include "restaurant/scene/map_layer/map_scenery.h"
#include "restaurant/scene/map_layer/map_visit.h"
#include "restaurant/scene/map_layer/map_weather.h"
#include "restaurant/scene/simple_game.h"

namespace game {

class Che;
class DiaoWu;
class Mao;
class PMap;
class TeachTip;
struct CookingSequence;
struct DishUpgradeSequence;
struct GameData;
struct PomTakeoutOrderBean;
struct UserBean;

class MapLayer : public MuLayer {
 public:
  enum View { viewAll, viewPeople, viewFurniture };
  enum ADDRESSFAM { IPv4, IPv6 };

  // ================================================================ the parts

  MapArranging arranging{*this};  // the player rearranges, furnishes and enlarges the room
  MapCamera camera{*this, pmap};  // moves and scales the map
  MapFingers fingers{*this};      // drags, taps, long presses and pinches
  MapGuests guests{*this};        // who comes along the street, and when a girl has a question
  MapLifting lifting{*this};      // a girl is carried to another job
  MapOrder order{*this};          // what is drawn over what, and so what a tap hits first
  MapScenery scenery{*this};      // what stands around the house
  MapVisit visit{*this};          // what a visitor can do here
  MapWeather weather{*this};      // weather and nightfall

  // ================================================================ for features

  // ---- map_layer.cpp
  static MapLayer* own();        // the player's own restaurant; null if another one or another scene is shown
  static MapLayer* shown();      // the restaurant that is shown, whoever owns it; null in other scenes
  bool isOwnRestaurant() const;  // whether it shows the record of the player of this device

  // ---- map_queries.cpp: furniture. Searches return the first piece that fits, or null
  List<Ptr<JiaJu>> slots() const;  // all tiles, walls and take-out counters
  JiaJu* getJiaJu(int64_t beanid) const;
  int getJiaJuNum(int kind) const;
  JiaJu* getWishTree() const { return firstOfKind(JiaJu::JJK_WISHTREE); }
  JiaJu* getyizibyzhuozi(const JiaJu& table) const;
  JiaJu* getzhuozibyyizi(const JiaJu& chair) const;
  JiaJu* getfloorbycellxy(int cellx, int celly, bool upflag) const;
  JiaJu* getwallbycellxy(int cellx, int celly, bool upflag) const;

  // ---- map_queries.cpp: stoves and cabinets. xian: idle; mang: busy
  JiaJu* getChuFangXian(int need) const;
  JiaJu* getChuFangMang() const;
  JiaJu* getChuFangMaxEnergy() const;
  JiaJu* getChuFangNoChuShi1() const;  // for scripts
  List<Ptr<JiaJu>> getChuFangList() const;
  JiaJu* getHuoJia() const { return firstOfKind(JiaJu::JJK_HUOJIA); }
  JiaJu* getHuoJiaHavePath() const;
  JiaJu* getHuoJiaHavePath(const People& figure) const;  // the nearest one
  static int getchufangtempnum();                        // from the player's own record, also on a visit
  static int gethuojiatempnum();

  // ---- map_queries.cpp: take-out counters, which are identified by their row. kong: free
  JiaJu* getWaiMai() const;  // a random one at which somebody works
  JiaJu* getWaiMai(int64_t uid, int row) const;
  JiaJu* getOneWaiMai() const;
  JiaJu* getwmbycellxy(int cellx, int celly) const;
  static List<Ref<StorageFurniture>> getWaiMaiKong2();

  // ---- map_queries.cpp: girls, whatever their job, and paths to the door
  People* getFuWuYuan() const;  // a waitress who is free
  People* getFuWuYuan(int64_t uid) const { return getFuWuYuanByUid(uid); }
  People* getFuWuYuan(const Ref<StaffBean>& staff) const;
  People* getFuWuYuanById(int id) const;
  Mao* getFuWuYuanMao(int64_t uid) const { return getMao(uid); }
  static Ref<PomTaskStaff> haveweituo(const Ref<StaffBean>& staff);
  bool getpathtomen(const People& figure) const;
  bool getpathtomen(const JiaJu& furniture) const;
  bool havepath(Ptr<People> figure, const JiaJu& furniture) const { return getpathtomen(furniture); }

  // ---- map_jobs.cpp: zhuanhang, "change of job". A slot is an index in `worktypetrans`; zhen, "truly": without checks
  static constexpr std::array worktypetrans = {1, 2, 3, 7, 0};
  void zhuanhangone(const Ref<StaffBean>& staff, int slot, bool isAuto);
  void zhuanhangone(const Ref<StaffBean>& staff, int slot, bool isAuto, callbackInt done);
  void zhuanhangonezhen(const Ref<StaffBean>& staff, int slot, bool isAuto, callbackInt done);  // for scripts
  void zhuanhang(const Ref<StaffBean>& staff, int workType);  // shows the new job; called when the server has agreed
  // Shows the girl in the form and at the post that her record says.
  void followRecord(const Ref<StaffBean>& staff);
  int getworktypetransindex(int workType) const;
  void yidong(const Ref<StaffBean>& staff);                              // the player's next tap says where she goes
  void bian(const Ref<StaffBean>& staff);                                // "turns" into a cat, or back
  void paisong(const Ref<PomTakeoutOrderBean>& order, int vehicleKind);  // "delivers": a girl drives off with the order

  // ---- map_staff.cpp: pei, "to pair"
  void borrowppaddtomap(const Ref<StaffBean>& bean);
  void jiajupeidui(bool notestflag);  // pairs tables with chairs

  // ---- map_skills.cpp: zhudong jineng: the skill that the player sets off
  void zhudongjineng(const Ref<StaffBean>& staff);
  void zhudongjineng(Ptr<People> figure);
  // Sets when the skill `suppliesAnOrder` can be used again, for the girl who has it.
  static void usenewskill44(int64_t time);
  void motou(const Ref<StaffBean>& staff);

  // ---- map_tick.cpp, map_events.cpp
  void beginparty(int64_t endtime);  // `endtime`: the length in frames
  bool standsStill() const;
  void pausePeople(bool paused);  // people and cats, also those who appear later
  // Stops or releases everybody. `withBubbles`: also hides or shows the bubbles.
  void setpeoplestop1(bool stopped, bool withBubbles);
  void storeEvent();
  void clearEventByPP(Ptr<People> person, bool delflag);
  void clearEventByJJ(Ptr<JiaJu> piece, bool delflag);

  // ---- map_effects.cpp, bursts.cpp: what flies to the player's counters, and what is dropped
  void addXG(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, int delayIndex, int amount);
  static void diaoart(int collectId);  // the player has found a painting
  void maopao();                       // "bubbles come up": shows what the player can help a friend with
  void refreshChengJiuJJ(const List<Ref<StorageFurniture>>& changed) {}

  // ---- map_view.cpp: which floor is shown, and what the view fades
  void movescreentowm();                             // moves the view to a take-out counter
  void settwoceng(bool upstairs, bool movemapflag);  // two ceng: the second storey
  void setshitu(int view);                           // shitu, "view": what the player looks at; the rest fades
  void fadePeople(int alpha);                        // people and cats, also those who appear later. 0 to 255

  // ---- map_selection.cpp, teach_tip.cpp
  void setSelect(bool selected);  // deselects everybody and everything
  void setSelectPP(Ptr<People> person);
  void resetMainScreen();  // back to the usual buttons
  void showteachtip(const std::string& picture);

  // ---- map_resuming.cpp, kitchen/map_kitchen.cpp: tiaowen, "setting the heat"
  // Shows what the stove does according to the record, and ends what was shown there before.
  void resumeStove(int64_t uid);
  void zuocai(Ptr<JiaJu> stove, const Ref<DishBean>& dish);
  void yanfa(Ptr<JiaJu> stove, const Ref<DishBean>& dish);
  void movecai(Ptr<JiaJu> stove);  // moves the dishes to the cabinets
  void movecaitochugui(Ptr<JiaJu> shelf, const Ref<StorageDishBean>& dishes) {}
  void qicai(Ptr<JiaJu> stove);      // "gives up" the cooking
  void jiasucook(Ptr<JiaJu> stove);  // "hurries" the cooking
  void tiaowen(Ptr<JiaJu> stove);
  void tiaowennewskill(Ptr<JiaJu> stove);
  void resetchufangsta();

  // ---- decoration/map_placing.cpp
  // Adds a piece, by the player's hand or otherwise. `where` is a `JiaJu::Source`. Returns null for a front of the
  // house.
  JiaJu* addjiaju(const Ref<StorageFurniture>& record, int where, bool upflag, bool movescreenflag, bool byHand);

  // ================================================================ for actors, events and effects

  // ---- map_layer.cpp: creation and destruction, and building the scene behind a loading screen
  // yibu, "step by step": prepares the build
  void iinityibu(MapManager* manager, const Ref<UserBean>& owner, byte loadType);
  void init2(int progress);  // runs the step for this progress, from 1 to 100
  void clear() override;
  void onCreate() override;
  void onStart() override { tempcoin = tempaixin = tempexp = 0; }
  void onDestroy() override;

  // ---- map_pools.cpp, map_house.cpp
  void returejjbuffer();
  void baiwaimai(const Ref<StorageFurniture>& record);  // bai: "puts up" a counter that the player has just earned
  void baiwaimai() {}
  void layShell(bool withCounters);  // adds the floors and walls that are missing
  // Give the fitting on the record's cell this record and its design.
  void setdibanbean(const Ref<StorageFurniture>& record);
  void setwallbean(const Ref<StorageFurniture>& record);

  // ---- map_staff.cpp
  People* addpeople(int kind, int subKind, int otherKind, int cellX, int cellY, int direction,
                    const Ref<StaffBean>& girl);
  void addmao(int cellX, int cellY, const Ref<StaffBean>& girl, int nextKind);
  void loadborrowstaff();
  void jiajupeiren();  // pairs stoves with cooks

  // ---- map_tick.cpp: a frame has one tick, and several during the party
  void onFrame() override;
  void onLateFrame() override;
  void logic();
  // Credits the rewards that are still flying, because the player leaves.
  void creditFlyingRewards();

  // ---- map_events.cpp. Events from `addEvent1` only begin after `storeEvent`
  Ref<CTEvent> addEvent(int id, Ptr<People> person, Ptr<JiaJu> from = nullptr, Ptr<JiaJu> to = nullptr, int dishId = -1,
                        int guestCount = -1, Ptr<People> other = nullptr);
  void addEvent1(int id, Ptr<People> person, Ptr<JiaJu> from, Ptr<JiaJu> to, int dishId, int guestCount,
                 Ptr<People> other);
  void clearmenu(Ptr<JiaJu> piece);

  // ---- events/event_serving.cpp, map_effects.cpp
  Ref<StorageDishBean> getChuGuiCai(int dishId);  // this dish from the cabinets, or any other one if there is none
  void addDW(int kind, int subKind, int otherKind, Ptr<Role> from);

  // ---- map_jobs.cpp: removing a girl from the map
  void delppformmap(const Ref<StaffBean>& staff);
  void delppformmapbyuid(int64_t uid);
  void delmmformmap(const Ref<StaffBean>& staff);
  void removePPByUid(int64_t uid);
  void changerolenamecolor(const Ref<StaffBean>& staff);

  // ---- map_skills.cpp: what happens to a girl
  void useppskill(Ptr<People> figure, int skillId);
  void usenewskill(Ptr<People> figure, int skillId, const List<Ref<RewardBean>>& rewards);
  void alleventuseskill(int skill);
  void heyao(const List<int64_t>& staffUids, int amount);
  void dazhaohu(Ptr<People> figure);    // lets the girl greet the player
  void budazhaohu(Ptr<People> figure);  // ends the greeting
  void gotowan(const Ref<StaffBean>& staff, int group);

  // ---- map_queries.cpp
  JiaJu* getMen(bool upflag) const;
  JiaJu* getLouTi() const { return firstOfKind(JiaJu::JJK_LOUTI); }
  JiaJu* getChuFangNoChuShi() const;  // for scripts
  People* getFuWuYuanByUid(int64_t uid) const;
  Mao* getMao(int64_t uid) const;

  // ---- map_view.cpp, map_selection.cpp, map_taps.cpp
  void repaint();
  void setSelectJJ(Ptr<JiaJu> piece);
  void setSelectMM(Ptr<Mao> cat);
  bool shoushibyplayer(Ptr<JiaJu> piece);

  // ---- kitchen/map_kitchen.cpp
  void tiaowen100100(Ptr<JiaJu> stove);
  // "Cabinets and store would overflow": whether there is too little room for the dishes of this job.
  bool chuguicangkuyaoman(const Ref<CookingSequence>& job);

  // ---- script/map_lessons.cpp: stories and lessons
  void runscript();
  // The lesson about a new level is due. Level 0 stands for the player's present one.
  void loadeduscript(int level = 0);
  void loadeduscript2(int level = 0);  // the same for the lesson about what the level has unlocked

  // ================================================================ for scripts, which also reach all that is private

  // ---- map_queries.cpp, for scripts
  JiaJu* getJiaJuByPos(int x, int y) const;
  JiaJu* getGongNeng(int subKind) const;
  JiaJu* getChuFang() const { return firstOfKind(JiaJu::JJK_CHUFANG); }
  JiaJu* getChuGui(int dishId, bool orEmpty, Ptr<People> girl, bool orOther) const;
  JiaJu* getKongChuGui() const;
  JiaJu* getWaiMai2(int64_t uid, int row) const;  // null on a visit
  List<Ptr<JiaJu>> getWaiMaiKong() const;
  int getFuWuYuanNum(int kind) const;
  People* getChuShi() const;

  // ---- map_queries.cpp, for scripts: how good a rest upstairs is. The game's own formulas use `Rest` instead
  static Ref<Furniture_EventBean> geteventdefbyid(int id);
  static float getjiacheng(int effect);  // "bonus" of the player's own furniture upstairs: energy or experience a day
  static float getshushidu();            // "comfort": the cells that furniture covers there, as a share of one floor

  // ---- map_tools.cpp, for scripts and developers
  void xishuashua();  // "scrubs": sets every picture anew
  void resetpp();
  void addzhishi();
  List<Ref<StaffBean>> getmapppbeanlist() const;
  bool getwaimaibuxian(int cellx, int celly) const;
  void readag();
  static std::string GetIP(ADDRESSFAM version);
  void MyMethod();
  void test();
  void gameDatainit1();
  void savetosdcard() {}

  // ---- for scripts, in the files of their kind
  static MapLayer* getInstance();  // the game itself calls `own` or `shown`
  void loadover() {}
  Vec2 getRandomPosInDoor() const;
  void rengcai();  // "throws away" what the cabinets hold
  int getscritestep(const std::string& script) const;
  void keydownk();

  // ================================================================ state that others read

  // ---- the owner
  Ptr<MapManager> mm;
  Ref<UserBean> visitbean;  // the owner of the restaurant
  Ref<GameData> gameData;
  bool zijiflag = false;     // ziji, "oneself": it is the player's own restaurant
  bool loadingover = false;  // the scene is completely built

  // ---- from the template
  Ptr<PMap> pmap;
  Ptr<Node> xgpanel, xg1panel;  // over the screen: effects are positioned in the first, and drawn in the second
  Ptr<Node> waimaipanel;        // the panel of the vehicles

  // ---- the house
  Ptr<JiaJu> men, upmen, upytmen, upmenkuang, louti;  // the three doors, the frame upstairs, the stairs
  Ptr<JiaJu> weiqiang, weiqianghei;  // the front of the house; hei, "black": the darkness on it at night
  Ptr<JiaJu> huojia, niudan;
  List<Ptr<JiaJu>> zhutilist;  // zhuti, "theme": all pieces that change with the theme
  Ref<StorageFurniture> weiqiangbean;
  int weiqiangbeanindex = 0;  // id of the house's theme
  int waimainum = 0;

  // ---- actors and events
  List<Ptr<Role>> rolelist;  // all actors that are sorted in every frame
  List<Ptr<People>> pplist;
  Ptr<People> zhishi;
  List<Ptr<Mao>> maolist;
  List<Ptr<Che>> chelist;   // vehicles on their way
  List<Ptr<JiaJu>> jjlist;  // furniture of both floors, doors and stairs
  List<Ptr<JiaJu>> floorlist, upfloorlist, walllist, upwalllist;
  List<Ptr<JiaJu>> waimailist;   // take-out counters
  List<Ptr<JiaJu>> otherjjlist;  // door frame and front, which keep their depths
  List<Ptr<FightXiaoGuo>> fxglist;
  List<Ptr<DiaoWu>> dlwlist;
  List<Ref<CTEvent>> eventlist, eventtemplist;

  // ---- business
  bool pauseflag = false;  // no events and no new guests; actors have flags of their own
  bool partyflag = false;
  int partyqian = 0, partyexp = 0;

  // ---- the view
  bool twocengflag = true;  // the upper floor is shown
  int shitukind = viewAll;
  int alphaOfPeople = 255;
  int hideuidelay = 0;  // frames since the player last touched the screen

  // ---- what was tapped last
  Ptr<People> selectpp, nowchushi;
  Ptr<Mao> selectmm;
  Ptr<JiaJu> nowchuguiorchufang, nowchufangnochushi;
  bool yidongflag = false;

  // ---- shared by all restaurants
  // Index: the facing. Value: the way from a chair to its table, and from a stove to its cook. `stdpos`: the ways to
  // all cells around one.
  static constexpr std::array<Vec2, 4> chairvstable = {{{0, -1}, {-1, 0}, {0, 1}, {1, 0}}};
  static constexpr std::array<Vec2, 8> stdpos = {
      {{-1, 0}, {1, 0}, {0, 1}, {0, -1}, {1, 1}, {1, -1}, {-1, 1}, {-1, -1}}};
  // Amounts that are still flying: coins, hearts and experience.
  static inline int tempcoin = 0, tempaixin = 0, tempexp = 0;
  static inline bool openstageflag = false;  // the player comes home in order to fight

  // ---- shared by all restaurants, for this class and for scripts
  static inline List<Ptr<JiaJu>> floorbuffer, wallbuffer;

 private:
  // ================================================================ private functions

  // ---- map_layer.cpp, map_tools.cpp: building the scene
  void putUpScreen();
  void loadShared();
  void buildGrid();
  void addHelpers();
  void showGroundFloor();
  void warmUp();
  void finishBuild();
  void open();
  void beginStories();
  void addSampleRoom(int firstx, int firsty);
  void addSamplePiece(int type, int id, int x, int y, int facing);
  int tempjinduzhi = -1;      // progress of the last step
  double buildTime = 0;       // ms since the build began
  Ref<Texture> trialTexture;  // the texture of `MyMethod`

  // ---- map_tutorial.cpp: teach: the first tutorial, which has a small restaurant of its own
  void getteachstate();
  void redoteachstep();
  void shrinkForTutorial();
  void setSmallestRooms();

  // ---- map_resuming.cpp: jobs of the owner's record go on at their stoves
  void resumeCooking(const Ref<CookingSequence>& batch);
  void resumeResearch(const Ref<DishUpgradeSequence>& research);
  void resumeStoves();
  void resumeDealings();

  // ---- map_house.cpp: floors, walls and furniture
  // Adds a fitting.
  JiaJu* addjiaju(int x, int y, int kind, int design, int facing, bool upflag);
  void creatwall(bool withCounter);
  void setwmbean(const Ref<StorageFurniture>& record);
  void findTheme();
  void buildHouse();
  void addFittings();
  void addStoredFurniture(const Ref<StorageFurniture>& record);
  Node* layerFor(int kind, int facing, bool upflag) const;
  void file(JiaJu* piece, int kind, bool upflag);

  // ---- map_pools.cpp: tiles and walls are reused by the next scene
  void getjjbuffer();
  void addjiajufrombuffer(int x, int y, int kind, int design, int facing, bool upflag);

  // ---- map_staff.cpp: the girls' posts, and pairs of furniture and people
  JiaJu* getyizibyzhuozi2(const JiaJu& table) const;     // a free chair that faces this table
  People* getchushibychufang(const JiaJu& stove) const;  // the cook whose record names this stove
  void addStaff();
  void addAtPost(const Ref<StaffBean>& record);
  static void putBeforeDoor(People& girl);

  // ---- map_tick.cpp
  void xglogic();
  void repaintskel();
  void testweituo();  // lets a girl offer a commission
  Ref<PomTaskStaff> getnewstafftaskfrompool();
  void runTicks();
  void driveCars();
  void runWhileIdle();  // what only happens while the player just watches
  void hideIdleButtons();
  void beginContestLesson();
  int64_t partyendtime = 0;  // frames that are left
  int partybei = 5;          // ticks in each frame of a party
  // Jiaoxue, "lesson": the lesson about the contest waits until that opens.
  bool dagongjiaoxueflag = false;
  bool areButtonsHidden = false;  // the buttons have slid away, because the player only watched

  // ---- map_events.cpp, map_jobs.cpp, map_skills.cpp
  void clearEventByJJcf(Ptr<JiaJu> piece, bool delflag);
  void stepEvents();
  Vec2 getkongdibypp(const People& figure) const;  // kongdi: a free cell near the girl
  static void askForForm(const Ref<StaffBean>& staff, int form, const std::function<void()>& then);
  void becomeCat(People& girl);
  void xunlian(Ptr<JiaJu> furniture, int64_t uid);

  // ---- map_queries.cpp
  JiaJu* getGongNengByType(int group) const;
  JiaJu* getChuFangEnergyEnough(float need) const;
  JiaJu* firstOfKind(int kind) const;

  // ---- teach_tip.cpp, script/map_lessons.cpp
  Ptr<TeachTip> teachtip;
  void beginDueLesson();  // begins the next lesson that is due
  void jianxian();        // "fades in": brings up the scene from black
};

}  // namespace game
