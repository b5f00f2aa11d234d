// A girl's own room ("wu"), over the restaurant: she stands in it, speaks ("dh", duihua: a line) and answers touches.
// Its pages, choosers, viewers and doors lie on a stage of their own, `otherroot`.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "api/callback.h"
#include "defs/rows/stories.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "staff/cards/picture_viewers.h"
#include "staff/figure/layer_node_new.h"
#include "staff/room/facts/select_ren_node2.h"
#include "staff/room/select_ren_node.h"
#include "staff/room/wu_room_tu_layer.h"

namespace game {

class WuLayer : public Component {
 public:
  enum Sta { menu, information, nurture, wardrobe, clothesShop, dating, furnitureShop, furnishings, pageCount };
  enum Lines { idle, greeting, hairTouched, faceTouched, bodyTouched, dressed, furnished, pleased };

  // ---- coming and going (wu_layer.cpp)
  static void startwu(Node* parent, int page, const Ref<StaffBean>& girl);  // a page, or a chooser of `StaffRoom`
  static WuLayer* getInstance() { return instance.get(); }
  void init(int page, const Ref<StaffBean>& girl);
  void clear();

  // ---- pages and what they ask for
  void setSta(int state);
  void jumpto(int state);  // for scripts; without a door
  void showChooser(int backtowhere);
  void takeBackKey();
  void setButtonsHidden(bool hidden);
  void showcg(const Ref<Staff_CGBean>& picture);
  void showlihui(const Ref<StaffBean>& staff, bool wakeupflag);  // "lihui": her still picture
  void initlihui(const std::string& path);                       // in place of her figure
  Node* addTopTitle(Component* page, const std::string& title, callbackInt closeInt);
  void addtan(Node* obj, bool open);  // "tan": pop
  void showToast(const std::string& text);
  void scaleandto(Node* obj, int toLeft);            // for a narrow screen
  void growOnCarpet(Node* part);                     // the same for what belongs to her figure
  int getxinnum(const Ref<StaffBean>& staff) const;  // "xin": the hearts that wait in her room
  void setchundang(int type, int id) {}              // "record": nothing is ever marked as new
  bool getcundang(int type, int id) const { return false; }
  static Array<float> ConvertByteToFloat(const Array<byte>& bytes);  // for scripts

  // ---- doors (wu_layer_doors.cpp)
  void jinwu(const Ref<StaffBean>& bean, int state);  // "enter the room", at that page
  // along the corridor; side 1: to the left door, -1: right
  void jinwuani(const Ref<StaffBean>& bean, int state, int side);

  // ---- her figure, "ren" (wu_layer_girl.cpp); k is a `LayerModelProxy::Wear`
  void initlayer2d2();
  void setCloth(int wear, const Ref<StorageCostume>& costume, const Ref<StaffBean>& staff);
  void setCloth(int wear, const Ref<DressDefBean>& row, const Ref<StaffBean>& staff);
  void resetRen(bool all);
  void dressAs(const Ref<StaffBean>& staff);  // in what her record says
  void sethudong(bool interactive);
  void setnowreninscript(bool inScript);  // where stories put her, or back
  void clearren();                        // for scripts; lets go of her sheets ...
  void jiaren();                          // for scripts; ... and fetches them again

  // ---- her lines
  void setrandomdh(int kind);  // the next one of these `Lines`
  void setdh(const Ref<Staff_DialogBean>& line);
  void setdh(int kind, int index);  // by its place, in a table of twenty lines a girl
  void Play(const std::string& name, bool loop, bool usePool, float volume);  // one voice at a time

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;
  void OnPress(Node*, bool pressed);
  bool isBackdropTouched() const;

  // ---- named by the template
  Ptr<Picture> bg;  // of a date
  Ptr<Node> rennode, npclihuilayer;
  Ptr<LayerNodeNew> npcfacelayer;
  Ptr<WuRoomTuLayer> wuroomtunode;
  Ptr<SelectRenNode> selectrennode;
  Ptr<SelectRenNode2> selectrennode2;
  Ptr<WuCGNode> cgnode;
  Ptr<WuLHNode> lhnode;
  Ptr<Node> dhnode;
  Ptr<Label> dhlabel;
  Ptr<Node> loadnode;  // the doors; it takes all touches while it shows

  // ---- made here
  Ptr<Node> otherroot;
  Ptr<WuPage> wumenunode, wuxinxinode, wuyangnode, wuyinode, wushopnode, wujuqingnode, wuroomshopnode, wuroomnode;
  std::array<Ptr<APaintNodeSkel>, 3> loadag;
  Ptr<LayerModelProxy> nowren;

  Ref<StaffBean> nowppbean;  // none while only a chooser has been seen
  StaffList ppbeanlist;      // she and her namesakes
  int ppbeanindex = 0;
  int sta = menu;
  bool canguiflag = false;  // cang: hide. The menu's buttons are hidden, and so is her bubble
  bool layer2dinitover = false;
  std::string lihuipath;

  int delay = 0;  // frames that the bubble has left
  std::array<int, 6> dhstartindex = {0, 19, 0, 25, 28, 31};
  std::string soundPath = "Audio/";
  Ref<AudioClip> ac;
  float nowvoicelenght = -1;  // seconds that the voice has left
  int nototal = 0;            // lines spoken, from a random start
  int nowdhkind = idle;
  int nowdhkindplaytime = 0;  // idle lines in a row

  static inline Ptr<WuLayer> instance;
  static inline bool diankongdiflag = false;  // "empty ground is pressed"

 private:
  void leadOn(int page, Ref<StaffBean> girl);
  void enter(const Ref<StaffBean>& girl, int page);
  void letChoose(int page);
  void furnishStage();
  void putOnStage(Node* part, int depth);  // hidden
  void choose(const Ref<StaffBean>& girl);
  void dropStillPicture();
  bool hasWindowOpen() const;
  void placeBubble();

  void addDoors();
  void stopDoors();
  Routine openDoor();
  Routine walkToNextDoor(Ref<StaffBean> bean, int state, int side);

  void loadHerFigure();
  void greet();
  void perform(const Staff_DialogBean& line, bool withBubble, float volume);
  void startMotion(int no);
  void watchBubble();
  void chatter();
  void answerTouches();

  RoutineRef doors_;
  int64_t pressedInFrame_ = -1;
  int pauseFrames_ = 0;  // in place of a motion that couldn't be played
};

}  // namespace game
