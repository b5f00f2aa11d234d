// A restaurant as it is seen: the map, the house with its two floors, and everybody and everything in it. Nothing of
// this is stored; it is built anew from its owner's record. Each group of methods has a file of its own.
#pragma once
#include "restaurant/actors/jia_ju.h"
#include "restaurant/actors/people.h"
#include "restaurant/scene/simple_game.h"

namespace game {

class Picture;
class PMap;
struct UserBean;
struct GameData;

class MapLayer : public MuLayer {
 public:
  static MapLayer* getInstance();  // the one that is shown; none in other scenes

  // ---- map_layer.cpp: the build, led by a loading screen; then frames and ticks
  void iinityibu(MapManager* ms, const Ref<UserBean>& vb);  // yibu, "step by step": says whose restaurant it will be
  void init2(int jinduzhi2);                                // the step for this progress, 1 to 100
  void logic();                                             // one tick

  void onCreate() override;
  void onFrame() override;
  void onLateFrame() override;

  // ---- map_house.cpp: floors, walls and furniture
  JiaJu* addjiaju(int i, int j, int k, int sk, int fx, bool upflag);  // a fitting: cell, kind, design, facing
  JiaJu* addjiaju(const Ref<StorageFurniture>& f, bool upflag);
  void creatwall();
  void refreshzhaopai();  // zhaopai: the sign over the door

  // ---- map_staff.cpp: the girls, and who belongs to what. pei, "to pair"
  People* addpeople(int cx, int cy, const Ref<StaffBean>& b);
  void jiajupeidui();                                  // tables with chairs
  void jiajupeiren();                                  // stoves with cooks
  JiaJu* getyizibyzhuozi2(const JiaJu& jj0) const;     // a free chair that faces this table
  People* getchushibychufang(const JiaJu& jj0) const;  // a free cook who stands at this stove

  // ---- map_queries.cpp: the first that fits, or none
  JiaJu* getJiaJu(int64_t beanid) const;
  JiaJu* getJiaJuByPos(int x, int y) const;
  int getJiaJuNum(int kind) const;
  JiaJu* getChuFang() const { return firstOfKind(JiaJu::JJK_CHUFANG); }
  JiaJu* getHuoJia() const { return firstOfKind(JiaJu::JJK_HUOJIA); }
  People* getFuWuYuanByUid(int64_t uid) const;
  People* getFuWuYuanById(int id) const;
  int getFuWuYuanNum(int kind) const;
  static float getjiacheng(int k);  // "bonus" of the player's own furniture upstairs: energy or experience a day
  static float getshushidu();       // "comfort": the cells it covers, as a share of one floor

  // ---- map_depth.cpp: paixu, "sorting": what is drawn over what
  void paixu();             // in every frame: a layer and a depth for everybody
  void yupaixu(bool flag);  // yu, "beforehand": ranks the cells whenever furniture has moved; then banban(), if asked
  void banban();            // shares out the furniture among panels between which people can stand

  // ---- map_view.cpp: which floor is shown, and what is faded
  enum View { viewAll, viewPeople, viewFurniture };
  void settwoceng(bool f, bool movemapflag);  // two ceng: the second storey
  void setshitu(int stk);                     // shitu: view

  // ---- map_camera.cpp: the map is moved and scaled under the screen, which it always covers
  static constexpr float minPinchZoom = 0.5f, maxPinchZoom = 1.45f;
  void movePMapTo(float mx, float my, float scale);  // glides until this point of the map is in the middle
  void movescreentomid(bool tflag);                  // of the upper floor, or the ground floor

  Ptr<MapManager> mm;
  Ptr<PMap> pmap;
  Ref<UserBean> visitbean;  // the owner
  Ref<GameData> gameData;
  bool zijiflag = false;     // ziji, "oneself": it is the player's own
  bool loadingover = false;  // the build is complete
  bool pauseflag = false;    // no ticks: nothing may happen that the server can't be told
  bool configflag = false;   // the furniture is being rearranged
  bool twocengflag = true;   // the upper floor is shown
  int shitukind = viewAll;
  int weiqiangbeanindex = 0;  // theme of the house

  Ptr<JiaJu> louti;  // stairs
  Ptr<Picture> zhaopai;
  List<Ptr<Role>> rolelist;  // all that is sorted in every frame
  List<Ptr<People>> pplist;
  List<Ptr<JiaJu>> jjlist;  // furniture of both floors, doors and stairs
  List<Ptr<JiaJu>> floorlist, upfloorlist, walllist, upwalllist;
  List<Ptr<JiaJu>> waimailist;  // take-out counters
  bool automoveflag = false;    // the map glides

 private:
  void findTheme();
  void buildGrid();
  void finishBuild();
  void hideIdleButtons();

  void buildHouse();
  void addFittings();
  void addScenery();
  void addStoredFurniture(const Ref<StorageFurniture>& f);
  JiaJu* newJiaJu(int kind, bool upflag);
  static void sortWalls(const List<Ptr<JiaJu>>& walls, int firstDepth);

  void addStaff();
  void putAtPost(People& girl, int job);

  JiaJu* firstOfKind(int kind) const;

  void addPanels(bool upflag);

  void onPress(Node*, bool pressed);
  void onDrag(Node*, Vec2);
  void onWheel(Node*, float steps);
  void holdMap(Vec2 pixel);
  void shoushipanduan(Vec2 finger1, Vec2 finger2);  // "reads the gesture": a pinch
  void zoomTo(float scale, Vec2 pixel);
  void automove();
  void followZoom();
  void centreOn(Vec2 mapPoint);
  void zoomAbout(Vec2 point, float scale);
  float allowedZoom(float scale) const;
  void placeMap(Vec2 position, float scale);
  Vec2 pointAt(Vec2 pixel) const;
  Vec2 screenMiddle() const;
  static Vec2 middleOfFloor(bool upper);

  int tempjinduzhi = -1;  // the last step of the build
  int hideuidelay = 0;    // frames since the last touch
  List<Ptr<Node>> banbanpanellist;

  Vec2 automovetarget;  // on the map
  float automovescale = 1;
  bool dragflag = false;                 // one finger holds the map
  Vec2 beginposition, mapbeginposition;  // the finger and the map when it took hold
  Vec2 oldPosition1, oldPosition2;       // two fingers when they came down
  float startScale = 1;
  bool suofangflag = false;  // suofang, "zoom": the map is on its way to `targetPinchZoom`, round `zoomposition`
  float targetPinchZoom = 1;
  Vec2 zoomposition;
};

}  // namespace game
