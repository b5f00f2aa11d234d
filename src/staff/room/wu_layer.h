// A girl's own room ("wu"), which covers the restaurant. The girl stands in it, speaks ("dh", duihua: a line) and
// reacts to touches. The pages, choosers, picture viewers and doors are under a root of their own, `otherroot`.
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

  // ---- entering and leaving (wu_layer.cpp)
  // `page` is a `Sta`, or a chooser of `StaffRoom`.
  static void startwu(Node* parent, int page, const Ref<StaffBean>& girl);
  static WuLayer* getInstance() { return instance.get(); }
  void init(int page, const Ref<StaffBean>& girl);
  void clear();

  // ---- pages, and helpers for them
  void setSta(int state);
  void jumpto(int state);  // for scripts; shows the page without the animated door
  void showChooser(int backtowhere);
  void handleBackKey();
  void setButtonsHidden(bool hidden);
  void showcg(const Ref<Staff_CGBean>& picture);
  // Opens the viewer with the girl's still picture ("lihui").
  void showlihui(const Ref<StaffBean>& staff, bool wakeupflag);
  void initlihui(const std::string& path);  // shows this still picture instead of the moving figure
  Node* addTopTitle(Component* page, const std::string& title, callbackInt closeInt);
  void addtan(Node* obj, bool open);  // "tan": pop. Opens or closes a dialog of a page
  void showToast(const std::string& text);
  void scaleandto(Node* obj, int toLeft);  // enlarges a part for a narrow screen
  void growOnCarpet(Node* part);           // enlarges a part that belongs to the girl's figure in the same way
  int getxinnum(const Ref<StaffBean>& staff) const;  // "xin": hearts that wait in the girl's room
  // "Cundang": record. These two do nothing, so no costume or furniture is ever marked as new.
  void setchundang(int type, int id) {}
  bool getcundang(int type, int id) const { return false; }
  static Array<float> ConvertByteToFloat(const Array<byte>& bytes);  // for scripts

  // ---- doors (wu_layer_doors.cpp)
  void jinwu(const Ref<StaffBean>& bean, int state);  // "enter the room": opens the door, then this page
  // The same after a walk along the corridor; `side` is 1 for the left door, -1 for the right one.
  void jinwuani(const Ref<StaffBean>& bean, int state, int side);

  // ---- the girl's figure, "ren" (wu_layer_girl.cpp); `wear` is a `LayerModelProxy::Wear`
  void initlayer2d2();
  void setCloth(int wear, const Ref<StorageCostume>& costume, const Ref<StaffBean>& staff);
  void setCloth(int wear, const Ref<DressDefBean>& row, const Ref<StaffBean>& staff);
  void resetRen(bool all);
  void dressAs(const Ref<StaffBean>& staff);  // dresses the figure in what `staff` wears
  void sethudong(bool interactive);
  void setnowreninscript(bool inScript);  // places her for a story, or back in her room
  void clearren();                        // for scripts; releases the textures of her figure
  void jiaren();                          // for scripts; loads them again

  // ---- the girl's lines
  void setrandomdh(int kind);  // says the next line of this kind, one of `Lines`
  void setdh(const Ref<Staff_DialogBean>& line);
  // By index, for a table that has twenty lines for each girl.
  void setdh(int kind, int index);
  // Plays a voice, unless another one is still playing.
  void Play(const std::string& name, bool loop, bool usePool, float volume);

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;
  void OnPress(Node*, bool pressed);
  bool isBackdropTouched() const;

  // ---- set by the template
  Ptr<Picture> bg;  // background of a date
  Ptr<Node> rennode, npclihuilayer;
  Ptr<LayerNodeNew> npcfacelayer;
  Ptr<WuRoomTuLayer> wuroomtunode;
  Ptr<SelectRenNode> selectrennode;
  Ptr<SelectRenNode2> selectrennode2;
  Ptr<WuCGNode> cgnode;
  Ptr<WuLHNode> lhnode;
  Ptr<Node> dhnode;
  Ptr<Label> dhlabel;
  Ptr<Node> loadnode;  // the doors; while visible they take all touches

  // ---- created by this class
  Ptr<Node> otherroot;
  Ptr<WuPage> wumenunode, wuxinxinode, wuyangnode, wuyinode, wushopnode, wujuqingnode, wuroomshopnode, wuroomnode;
  std::array<Ptr<APaintNodeSkel>, 3> loadag;
  Ptr<LayerModelProxy> nowren;

  Ref<StaffBean> nowppbean;  // the girl whose room it is; null until one has been chosen
  StaffList ppbeanlist;      // the girl and her namesakes
  int ppbeanindex = 0;
  int sta = menu;
  // Cang: hide. Whether the menu's buttons are hidden; then the speech bubble is, too.
  bool canguiflag = false;
  bool layer2dinitover = false;
  std::string lihuipath;

  int delay = 0;  // frames until the speech bubble closes
  std::array<int, 6> dhstartindex = {0, 19, 0, 25, 28, 31};
  std::string soundPath = "Audio/";
  Ref<AudioClip> ac;
  float nowvoicelenght = -1;  // seconds until the voice ends
  int nototal = 0;            // counts the lines, beginning at a random number
  int nowdhkind = idle;
  int nowdhkindplaytime = 0;  // how many idle lines came one after the other

  static inline Ptr<WuLayer> instance;
  static inline bool diankongdiflag = false;  // "empty ground": whether the background is being touched

 private:
  void switchRoom(int page, Ref<StaffBean> girl);
  void enter(const Ref<StaffBean>& girl, int page);
  void openChooser(int page);
  void furnishStage();
  void putOnStage(Node* part, int depth);  // adds the part, hidden
  void choose(const Ref<StaffBean>& girl);
  void dropStillPicture();
  bool hasWindowOpen() const;
  void placeBubble();

  void addDoors();
  void stopDoors();
  Routine openDoor();
  Routine walkToNextDoor(Ref<StaffBean> bean, int state, int side);

  void loadFigure();
  void greet();
  void perform(const Staff_DialogBean& line, bool withBubble, float volume);
  void startMotion(int no);
  void watchBubble();
  void chatter();
  void answerTouches();

  RoutineRef doors_;
  int64_t pressedInFrame_ = -1;
  // Frames until the next line, if no motion could be played. Normally the end of the motion starts that line.
  int pauseFrames_ = 0;
};

}  // namespace game
