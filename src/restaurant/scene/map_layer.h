// The scene of a restaurant: the map, the house with its two floors, and everybody and everything in it. None of this
// is stored; it is built anew from the owner's record.
// In this order, the class has functions for the features of the game, functions that only actors, events and effects
// call, functions that only scripts call, the state that others read, and private functions. Each group names its file;
// a path means that the file is in the folder of that feature. The words in the names of actors are explained in their
// headers.
#pragma once
#include "api/callback.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/actors/people.h"
#include "restaurant/events/ct_event.h"
#include "restaurant/scene/simple_game.h"

namespace game {

class Che;
class DiaoWu;
class JJConfigNode;
class LinNode;
class LinTip;
class Mao;
class PMap;
class TeachTip;
struct BuyExpandResponse;
struct CookingSequence;
struct DishUpgradeSequence;
struct GameData;
struct PomAdjustHelp;
struct PomBlueprint;
struct PomTakeoutOrderBean;
struct Precipitation;
struct Rolepx;
struct UserBean;

// How much furniture of one theme stands in the restaurant.
struct ThemePoints {
  int theme = 0, points = 0;
};

class MapLayer : public MuLayer {
 public:
  using automovecallback = std::function<void()>;
  enum View { viewAll, viewPeople, viewFurniture };
  enum Sky { clearSky = -1, rain, snow, autumnLeaves, blossoms };
  enum ADDRESSFAM { IPv4, IPv6 };
  enum Spot { limitShop, materialShop, takeOutOffice, potionShop, mage, familyClub, mysteryVisitor, portal };
  // What is being rearranged: floors and walls, furniture, all of it seen flat, carpets.
  static constexpr int CONFIG_DIBAN = 0, CONFIG_JIAJU = 1, CONFIG_PINGMIAN = 2, CONFIG_DITAN = 3;

  // ================================================================ for features

  // ---- map_layer.cpp
  static MapLayer* own();    // the player's own restaurant; null if another one or another scene is shown
  static MapLayer* shown();  // the restaurant that is shown, whoever owns it; null in other scenes

  // ---- map_queries.cpp: furniture. Searches return the first piece that fits, or null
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
  // Whether the player is carrying the girl, or has put her down and the server hasn't replied yet. Her figure only
  // follows her record afterwards.
  bool isInHand(const StaffBean& girl) const;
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

  // ---- map_tick.cpp, map_guests.cpp, map_events.cpp
  void beginparty(int64_t endtime);  // `endtime`: the length in frames
  bool standsStill() const;
  // Stops or releases everybody. `withBubbles`: also hides or shows the bubbles.
  void setpeoplestop1(bool stopped, bool withBubbles);
  void addGKTeach(int step);
  void storeEvent();
  void clearEventByPP(Ptr<People> person, bool delflag);
  void clearEventByJJ(Ptr<JiaJu> piece, bool delflag);

  // ---- map_effects.cpp, bursts.cpp: what flies to the player's counters, and what is dropped
  void addXG(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, int delayIndex, int amount);
  static void diaoart(int collectId);  // the player has found a painting
  void maopao();                       // "bubbles come up": shows what the player can help a friend with
  void refreshChengJiuJJ(const List<Ref<StorageFurniture>>& changed) {}

  // ---- map_scenery.cpp: fashi: the mage; shenmiren: the mystery visitor
  void setfishbox(int id);  // -1 hides it
  void setfashivisible(bool shown);
  void setshenmirenvisible(bool shown);
  void hideVisitorsCall();  // hides the bubble with which the mystery visitor calls the player
  void resetche();

  // ---- map_view.cpp: which floor is shown, and what the view fades
  void settwoceng(bool upstairs, bool movemapflag);  // two ceng: the second storey
  void setshitu(int view);                           // shitu, "view": what the player looks at; the rest fades

  // ---- map_camera.cpp: the map is moved and scaled under the screen, which it always covers. suofang: zoom
  void movePMapTo(float x, float y, float scale);  // glides until this point of the map is in the middle of the screen
  void movePMapTo(Vec3 worldpos, float scale, automovecallback whenThere);
  void movescreentomid(bool tflag);  // true: to the middle of the upper floor; false: to that of the ground floor
  void movescreentowm();             // to a take-out counter
  void setscreenbyjj(Vec3 pos);
  void setsuofang(int result);

  // ---- map_touch.cpp, teach_tip.cpp
  void setSelect(bool selected);  // deselects everybody and everything
  void setSelectPP(Ptr<People> person);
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

  // ---- decoration/map_arranging.cpp: config: rearranging
  void setconfig(bool on, int view);
  void resetpingnode();
  List<Ptr<JiaJu>> slots() const;  // all tiles, walls and take-out counters

  // ---- decoration/map_placing.cpp: buzhi, "furnishing"; yijian: with one tap
  void addjiajufromshop(int type, int id, int x, int y, int facing, bool movescreenflag, bool byHand);
  void addjiajufromstore(int type, int id, int x, int y, int facing, bool movescreenflag, bool byHand);
  // `where` is a `JiaJu::Source`; shoudong: by the player's hand. Returns null for a front of the house.
  JiaJu* addjiaju(const Ref<StorageFurniture>& record, int where, bool upflag, bool movescreenflag, bool byHand);
  void huanweiqiang(int id);  // huan: "changes" the theme
  void shopcarbeanreset(const List<Ref<StorageFurniture>>& tempbeanlist1);
  void yijianbuzhi(const Ref<PomBlueprint>& blueprint);
  // How much furniture of each theme there is, the most first.
  List<ThemePoints> gettheme(bool refreshflag);

  // ---- decoration/map_enlarging.cpp, decoration/map_blueprints.cpp
  void kuojian(const Ref<BuyExpandResponse>& response);
  void kuojian();
  void tuzhi();

  // ---- community/visits/map_visiting.cpp, map_feeding.cpp: in another player's restaurant
  void addshejiaoaction(Ptr<People> staff, Ptr<JiaJu> stove, int count);
  static bool canhelp(const List<Ref<PomAdjustHelp>>& adjustHelpList, int ownId, int ownerId, int64_t squid);
  void fishboxfish();
  void zhenfish();

  // ---- community/visits/map_part_time.cpp: dagong, "part-time work"; quxiao: cancels it
  static List<Ref<StaffBean>> getStaffListNoDaGong();
  void dagong(Ptr<JiaJu> counter, const Ref<StaffBean>& staff);
  void quxiaodagong(Ptr<JiaJu> counter);

  // ================================================================ for actors, events and effects

  // ---- map_layer.cpp: creation and destruction, and building the scene behind a loading screen
  // yibu, "step by step": prepares the build
  void iinityibu(MapManager* manager, const Ref<UserBean>& owner, byte loadType);
  void init2(int progress);  // runs the step for this progress, from 1 to 100
  void clear() override;
  void onCreate() override;
  void onStart() override { tempcoin = tempaixin = tempexp = 0; }
  void onDestroy() override;

  // ---- map_pools.cpp, map_house.cpp, map_scenery.cpp
  void returejjbuffer();
  void baiwaimai(const Ref<StorageFurniture>& record);  // bai: "puts up" a counter that the player has just earned
  void baiwaimai() {}
  void refreshzhaopai();  // zhaopai: the sign over the door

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

  // ---- map_guests.cpp: guests (GK) arrive
  int refreshInteval();  // ticks from one guest to the next
  void addGK();
  void addGKLoading(int num);
  void addGKMan();                           // man, "full": puts a guest on every free seat
  void addGKSK(Ptr<People> girl, int num);   // called by the girl's skill, to cells beside her
  void addGKSK2(Ptr<People> girl, int num);  // called by the girl's skill, to the street
  People* getMenTong(const People& guest);   // "doorkeeper": a girl who can give the guest a leaflet
  JiaJu* haveKongZhuo(Ptr<People> guest);    // "free table": a random free chair that the guest can reach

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

  // ---- map_queries.cpp, map_lift.cpp
  JiaJu* getMen(bool upflag) const;
  JiaJu* getLouTi() const { return firstOfKind(JiaJu::JJK_LOUTI); }
  JiaJu* getChuFangNoChuShi() const;  // for scripts
  JiaJu* getChuFangByXY(int x, int y) const;
  People* getFuWuYuanByUid(int64_t uid) const;
  Mao* getMao(int64_t uid) const;

  // ---- map_depth.cpp: paixu, "sorting": the order in which everything is drawn
  void paixu();   // gives each actor its layer and its depth; called in every frame
  void paixu1();  // called before a tap is handled: fills the lists whose names end in 1
  // Return the index at which an actor belongs in a list: `inserttotemp` sorts from front to back, `inserttotempy` by
  // the far edge.
  static int inserttotemp(const List<Ptr<Role>>& templist, const Role& actor);
  static int inserttotemp(const List<Ref<Rolepx>>& templist, const Rolepx& square);
  static int inserttotempy(const List<Ptr<Role>>& templist, const Role& actor);
  static int inserttotempy(const List<Ref<Rolepx>>& templist, const Rolepx& square);

  // ---- map_view.cpp, map_camera.cpp, map_touch.cpp, map_taps.cpp
  void repaint();
  bool inscreenbyjj(Vec3 pos) const;
  void setSelectJJ(Ptr<JiaJu> piece);
  void setSelectMM(Ptr<Mao> cat);
  bool shoushibyplayer(Ptr<JiaJu> piece);

  // ---- kitchen/map_kitchen.cpp, decoration/map_placing.cpp
  void tiaowen100100(Ptr<JiaJu> stove);
  // "Cabinets and store would overflow": whether there is too little room for the dishes of this job.
  bool chuguicangkuyaoman(const Ref<CookingSequence>& job);
  int getthemegp(int themeid) const;

  // ---- community/visits/map_part_time.cpp: part-time work. bierenjia, "another's home": at another player's
  void setwaimaipao(bool show);
  void resetdagongpao();
  void bierenjiadagongreset(const Ref<PomWork>& work);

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
  void testbutda();
  void rdmweather();
  void rengcai();           // "throws away" what the cabinets hold
  void touzhuangxiutest();  // "steals the decor" of the restaurant visited last
  void yulantu();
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
  Ptr<JiaJu> huojia, niudan, fishbox;
  Ref<StorageFurniture> weiqiangbean;
  int weiqiangbeanindex = 0;  // id of the house's theme
  int waimainum = 0;

  // ---- around the house. top ceng: what people walk behind; deng: lamps; paizi, renwupai: boards
  Ptr<PaintNode> maptopceng, maptopcenghei, maptopcengdeng, maptopcengpaizi, maptopcengrenwupai;
  Ptr<SPaintNode> fashirenpaintnode;
  Ptr<People> shenmiren, zhishi;
  std::array<Ptr<Che>, 4> chearray;  // the parked ones

  // ---- actors and events
  List<Ptr<Role>> rolelist;  // all actors that are sorted in every frame
  List<Ptr<People>> pplist;
  List<Ptr<Mao>> maolist;
  List<Ptr<Che>> chelist;   // vehicles on their way
  List<Ptr<JiaJu>> jjlist;  // furniture of both floors, doors and stairs
  List<Ptr<JiaJu>> floorlist, upfloorlist, walllist, upwalllist;
  List<Ptr<JiaJu>> waimailist;   // take-out counters
  List<Ptr<JiaJu>> otherjjlist;  // door frame and front, which keep their depths
  List<Ptr<FightXiaoGuo>> fxglist;
  List<Ptr<DiaoWu>> dlwlist;
  List<Ref<CTEvent>> eventlist, eventtemplist;
  // What a tap can hit, from back to front.
  List<Ptr<Role>> backwallbackpaintlist1, backwallpaintlist1, insidepaintlist1, outsidepaintlist1, outsidejjpaintlist1;
  List<Ptr<Role>> upbackwallpaintlist1, upinsidepaintlist1;

  // ---- business
  bool pauseflag = false;  // no events and no new guests; actors have flags of their own
  // Ticks since the last guest, and how many guests have come.
  int creatgkdelay = 0, creatwmgkindex = 0;
  int keliuliang = 0;  // guests a minute
  int wentirandomactiondelay = 0;
  // Meiyou, "there is none": no girl, and no guest, has an open question.
  bool wentimeiyouflag = true, wentimeiyouflaggk = true;
  bool partyflag = false;
  int partyqian = 0, partyexp = 0;

  // ---- the view
  bool twocengflag = true;  // the upper floor is shown
  int shitukind = viewAll;
  int hideuidelay = 0;  // frames since the player last touched the screen
  int weatherkind = clearSky, weatherlevel = 0, windlevel = 0;
  Ptr<Node> xgtx1panel, xgtx0panel;  // panels of the weather: in the air, and on the ground
  Ref<Precipitation> weather;        // its drops, flakes and petals
  bool automoveflag = false;         // the map is gliding to a new position
  Ptr<Che> nowche;                   // the vehicle that the view follows
  // The map's scale at the last press, but at most 1. Distances to bubbles are measured with it, because bubbles don't
  // shrink with the map.
  float mapscale = 1;

  // ---- what was tapped last
  Ptr<People> selectpp, nowchushi;
  Ptr<Mao> selectmm;
  Ptr<LinNode> linnode;  // the copy of `selectpp` or `selectmm` that the player carries
  Ptr<JiaJu> nowchuguiorchufang, nowchufangnochushi;
  bool yidongflag = false;
  // shouqu, "collecting": on a visit, the rest of the help is being given without further taps.
  bool autoshouqu = false;
  bool lintipoverflag = false;  // the player has switched off the warning before a cook is lifted

  // ---- rearranging the room
  bool configflag = false;
  int configkind = CONFIG_DIBAN;
  std::array<bool, 4> configcengflag{};
  Ptr<JJConfigNode> jjconfignode;
  // Ids of the theme that the player is trying out, and of the one put on last.
  int weiqiangbeanindexconfiging = 0, qiangid = -1;

  // ---- shared by all restaurants
  // Index: the facing. Value: the way from a chair to its table, and from a stove to its cook. `stdpos`: the ways to
  // all cells around one.
  static constexpr std::array<Vec2, 4> chairvstable = {{{0, -1}, {-1, 0}, {0, 1}, {1, 0}}};
  static constexpr std::array<Vec2, 8> stdpos = {
      {{-1, 0}, {1, 0}, {0, 1}, {0, -1}, {1, 1}, {1, -1}, {-1, 1}, {-1, -1}}};
  static inline std::array<Rect, 8> otherrect = {{{1625, 1732, 126, 155},
                                                  {2070, 1939, 126, 155},
                                                  {3150, 1870, 126, 155},
                                                  {3731, 1596, 126, 155},
                                                  {3527, 1403, 150, 230},
                                                  {1726, 552, 244, 298},
                                                  {2858, 714, 150, 230},
                                                  {237, 1105, 150, 230}}};
  // The weather service's codes for light, medium and heavy rain, then for snow. `darkAlpha`: how dark it is at each
  // hour.
  static std::array<std::vector<int>, 6> weatherCode;
  static inline std::array<float, 24> darkAlpha = {.5f, .5f, .5f, .5f, .5f, .5f, .5f, .3f, .2f, .1f, 0,   0,
                                                   0,   0,   0,   0,   0,   0,   .1f, .2f, .3f, .5f, .5f, .5f};
  // Amounts that are still flying: coins, hearts and experience.
  static inline int tempcoin = 0, tempaixin = 0, tempexp = 0;
  static inline bool openstageflag = false;  // the player comes home in order to fight

  // ---- shared by all restaurants, for this class and for scripts
  static constexpr float minPinchZoom = 0.5f, maxPinchZoom = 1.45f, pinchSpeed = 0.025f;
  static inline List<Ptr<JiaJu>> floorbuffer, wallbuffer;
  static inline bool pressswitch = true;                           // this frame has had no tap yet
  static inline List<Ref<StorageFurniture>> storageFurnitureList;  // see `touzhuangxiutest`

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
  // Gives the fitting on the record's cell this record and its design.
  void setdibanbean(const Ref<StorageFurniture>& record);
  void setwallbean(const Ref<StorageFurniture>& record);
  void setwmbean(const Ref<StorageFurniture>& record);
  void findTheme();
  void buildHouse();
  void addFittings();
  void layShell(bool withCounters);
  void addStoredFurniture(const Ref<StorageFurniture>& record);
  Node* layerFor(int kind, int facing, bool upflag) const;
  void file(JiaJu* piece, int kind, bool upflag);
  Ptr<JiaJu> weiqiang, weiqianghei;  // the front of the house; hei, "black": the darkness on it at night
  List<Ptr<JiaJu>> zhutilist;        // zhuti, "theme": all pieces that change with the theme

  // ---- map_pools.cpp: tiles and walls are reused by the next scene
  void getjjbuffer();
  void addjiajufrombuffer(int x, int y, int kind, int design, int facing, bool upflag);

  // ---- map_scenery.cpp: around the house. chuansongmen: the portal
  void setcuansongmenvisible(bool shown);
  void shenmirenlogic();
  void addche();
  void chelogic();
  void addScenery();
  void addSign();
  void addTopLayers();
  void addFishBox();
  void addMage();
  void addPortal();
  void addVisitor();
  void stepFishBox();
  void stepVisitor();
  bool hasTownFigures() const;
  bool mayFeedFish() const;
  bool leadsToFights() const;
  static constexpr const char* portalModel = "Adventure";
  Ptr<Picture> zhaopai;
  Ptr<APaintNodeSkel> chuansongmen;

  // ---- map_staff.cpp: the girls' posts, and pairs of furniture and people
  JiaJu* getyizibyzhuozi2(const JiaJu& table) const;     // a free chair that faces this table
  People* getchushibychufang(const JiaJu& stove) const;  // the cook whose record names this stove
  void addStaff();
  void addAtPost(const Ref<StaffBean>& record);
  static void putBeforeDoor(People& girl);

  // ---- map_tick.cpp
  void xglogic();
  void repaintskel();
  void testweituo();  // lets a girl ask for a favour
  Ref<PomTaskStaff> getnewstafftaskfrompool();
  void runTicks();
  void driveCars();
  void runWhileIdle();  // what only happens while the player just watches
  void hideIdleButtons();
  void beginContestLesson();
  int64_t partyendtime = 0;  // frames that are left
  int partybei = 5;          // ticks in each frame of a party
  // jiaoxue, "lesson": the lesson about the contest waits until that opens.
  bool dagongjiaoxueflag = false;
  bool areButtonsHidden = false;  // the buttons have slid away, because the player only watched

  // ---- map_guests.cpp: guests arrive, and girls ask questions
  void addQuestion();
  People* getDianYuan();  // "staff": a random girl who could ask a question
  bool isOpenForBusiness() const;
  People* newGuest(int kind);
  void sendToDoor(People* guest, int event);
  bool isQuestionDue();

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

  // ---- map_depth.cpp
  // yu, "beforehand": ranks the cells whenever furniture has moved. `flag`: also calls `banban`.
  void yupaixu(bool flag);
  // Divides the furniture into panels, so that people can be drawn between them.
  void banban();
  static int inserttotemp1(const List<Ptr<Role>>& templist, const Role& actor);
  static int inserttotemp1up(const List<Ptr<Role>>& templist, const Role& actor);
  static void sortWalls(const List<Ptr<JiaJu>>& walls, int firstDepth);
  void addPanels(bool upflag);
  List<Ptr<Node>> banbanpanellist;

  // ---- map_camera.cpp
  void automove();
  void shoushipanduan();  // "reads the gesture" of two fingers: a pinch
  void zoom(float initialDistance, float distance);
  static int isEnlarge(Vec2 oldFirst, Vec2 oldSecond, Vec2 newFirst, Vec2 newSecond);
  void onDrag(Node*, Vec2);
  void onWheel(Node*, float steps);
  void holdMap(Vec2 pixel);
  void zoomTo(float scale, Vec2 pixel);
  void followZoom();
  void centreOn(Vec2 mapPoint);
  void zoomAbout(Vec2 point, float scale);
  float allowedZoom(float scale) const;
  Vec2 allowedPlace(Vec2 position, float scale) const;
  void placeMap(Vec2 position, float scale);
  Vec2 pointAt(Vec2 pixel) const;
  Vec2 screenMiddle() const;
  static Vec2 middleOfFloor(bool upper);
  float automovex = 0, automovey = 0, automovescale = 1;
  automovecallback mautomovecallback;
  bool suofangflag = false;  // the scale is still changing towards `targetPinchZoom`
  float targetPinchZoom = 1;
  Vec2 zoomposition;  // the point of the screen that stays in place while zooming

  // ---- map_weather.cpp: tianhei, "nightfall", by the device's clock; and what falls from the sky
  void tianheitest();  // updates darkness and weather; called in every frame
  void settianhei(float darkAlpha0);
  Routine getweather();
  void initweather();
  void initRain(int wind, int level);
  void renderRain();
  void releaseRain();
  void initSnow(int wind, int level);
  void renderSnow();
  void releaseSnow();
  void initSakura(int kind, int level);
  void drawSakura();
  void releaseSakura();

  // ---- map_touch.cpp: presses. Points are in the world's coordinates, pixels in those of the screen.
  void onPress(Node*, bool pressed);
  static std::vector<Vec2> fingersOnScreen();
  bool isOwnRestaurant() const;
  bool isWhereItCameDown(Vec2 point) const;
  void pressWithTwo(bool pressed);
  void fingerDown(Vec2 pixel);
  void fingerUp(Vec2 pixel);
  void tap(Vec3 world);
  void resetMainScreen();
  static constexpr float tapTolerance = 30;
  bool dragflag = false;              // a finger holds the map
  Vec2 beginposition, endposition;    // where the finger came down and went up, in the layer's coordinates
  Vec2 beginposition1, endposition1;  // `beginposition` and `endposition` in pixels of the screen
  Vec2 touchmidposback;               // where the finger came down, in the world's coordinates
  Vec2 mapbeginposition;              // the position of the map at that moment
  Vec2 oldPosition1, oldPosition2;    // where two fingers came down
  float startScale = 1;
  float pressdelay = 0;  // seconds for which the finger has been held down
  // chang'an, "long press": the finger was held down for long enough. linflag: the player carries somebody.
  bool changanflag = false, linflag = false;
  bool pinchflag = false;           // a second finger has joined the first
  bool isForHiddenButtons = false;  // the finger came down where the hidden buttons were

  // ---- map_taps.cpp, community/visits/map_visiting.cpp: return true if something was hit
  bool onPressInOwn(Vec3 position1);
  bool onPressInTeach(Vec3 position1);
  void onPressWhenParty(Vec3 position1);
  bool onPressInOther(Vec3 position1);
  bool onPressInOtherAuto();
  void autoshouinother();  // after the player has helped once, gives the rest of the help
  void askForHeat();
  int autodiandelay = 0;
  Ptr<TeachTip> teachtip;

  // ---- map_lift.cpp: lin, "to lift": a girl is held, carried and put down (luo) at another job
  void lintest();
  bool onPressInOwnLin(Vec3 position1, Vec3 position);
  void creatlinnode(const Ref<StaffBean>& girl, Vec3 position);
  void showlintip();
  void linovertest(Vec3 position1);
  void linluo(int ring, int dx, int dy, int cellX, int cellY, int worktype);
  bool lift(Role& girl, Vec3 position);
  void putLiftedBack();
  Ptr<LinTip> lintip;

  // ---- decoration/map_arranging.cpp, decoration/map_placing.cpp
  void setconfigforce(bool on, int view);
  void setpeoplestop(bool stopped);
  void onPressWhenConfig(Vec3 position1);
  void beginArranging();
  void endArranging();
  void zhenbuzhi(const Ref<PomBlueprint>& blueprint);
  bool youzuocai() const;
  void tryFront(const Ref<StorageFurniture>& front, int where);
  List<ThemePoints> lst = nullptr;  // the result of `gettheme`; null before its first call

  // ---- decoration/map_enlarging.cpp
  void kuojianwall(bool alongX);
  static bool getnojj(int x, int y, const List<Ptr<JiaJu>>& list);
  void growShell(bool alongX);
  void dressFloorsAndWalls(const List<Ref<StorageFurniture>>& records);
  void moveFurnitureWithWall(bool alongX);
  void moveChangeSetWithWall(bool alongX);

  // ---- decoration/map_blueprints.cpp: tuzhi: blueprint; suoluetu: its small picture; yulantu: a preview
  Routine suoluetu();
  void getyulantu(const Ref<PomBlueprint>& blueprint, const Ref<Texture>& tex);

  // ---- community/visits/map_part_time.cpp, map_feeding.cpp; script/map_lessons.cpp
  void qudagong(Ptr<JiaJu> counter, const Ref<StaffBean>& staff);
  void zhenfish0();
  void beginDueLesson();  // begins the next lesson that is due
  void jianxian();        // "fades in": brings up the scene from black
};

}  // namespace game
