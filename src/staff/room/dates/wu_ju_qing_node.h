// Her page of dates ("juqing": plot): the town's map, and then the date itself. The server decides how many scenes it
// has; each is a script, which knows this page as `mission`. Each group of methods names its file.
#pragma once
#include "anim/paint_node.h"
#include "defs/rows/stories.h"
#include "engine/script/script.h"
#include "engine/sound/audio.h"
#include "engine/touch/scroll_view.h"
#include "model/beans/people/staff.h"
#include "staff/room/clothes/cross_dock_item.h"
#include "staff/room/wu_page.h"
#include "ui/blocks/cells/reward_item_count.h"

namespace game {

struct UnseenReward;

class WuJuQingNode : public WuPage {
 public:
  static constexpr int kSpots = 6, kMostHearts = 3;
  using Scenes = List<Ref<PomStaffShoppingBranch>>;

  // ---- date_map.cpp. A spot is a row of `Staff_ShoppingDef`; jiesuo: to unlock
  void refresh(const Ref<StaffBean>& staff) override;
  void showtip(int index);
  void resetbut(int i, int step);        // a date of so many scenes begins ...
  void resetbutjiesuo(int i, int step);  // ... and ends
  void refreshbut(const Ref<PomStaffShopping>& shopping, int tempindex);
  void onEvent_button(Node* button);
  static int guidesHeld();
  static std::string gettimestringbyint(int64_t seconds);  // of seconds

  StaffRoom::Page kind() const override { return StaffRoom::Page::date; }
  void onCreate() override;
  void onStart() override;

  // ---- date_scenes.cpp: one scene after the other
  void startjq(const Scenes& obj, int w);
  void nextjq();
  void loadluajq(const std::string& script);  // and the map makes way
  void loadlua(const std::string& luafilename);
  static std::string addyiald(const std::string& text);  // the text as it is run
  void continuescript();

  void sleep(int time);      // ms
  void autoSleep(int time);  // unless a tap has let the script go on by then
  void changeBG(const std::string& name, int kind);
  void playSound(const std::string& soundfilename);
  void playMusic(const std::string& musicfilename);
  void executeScript(const std::string& script);
  void executeScriptLocal(const std::string& script);
  void endScript(const std::string& script);

  void onFrame() override;
  void onDestroy() override;

  // ---- date_dialogue.cpp. ren: person; huifang: the lines so far
  void showDialog(const std::string& name, int personId, int expression, int motion, int sound,
                  const std::string& content);
  void hideDialog() { labeldi->setActive(false); }
  static std::string replacestaffname(const std::string& name) { return name; }
  void Play(const std::string& fileName, bool loop, bool usePool, float volume);  // a voice
  void setautoflag(bool on);
  void stopauto() { setautoflag(false); }
  void sethuifang(bool on);
  void onEvent_button_auto(Node*);
  void onEvent_button_x(Node* button);
  void onEvent_button_huifang(Node*);
  void onEvent_button_duihua(Node*) { sethuifang(false); }

  // ---- date_shop.cpp. qiangmai: a purchase that one is talked into
  Ref<staff_DateShopBean> getqiangmaiqiangmai() const;  // none if it is a costume that she has
  void showshop();                                      // for scripts
  void onEvent_buttonshop(Node* button);

  // ---- named by the template: the map. piao: ticket
  Ptr<Node> butroot, onegjbut, piaonode;
  Ptr<Picture> bgtex;
  Ptr<Label> piaolabel;

  // ---- a spot's card. shuoming: description; juan: voucher
  Ptr<Node> itemtipnode, gobut, tipclosebut, tipclosebigbut, qianiconnode, zuaniconnode, obj_Item;
  Ptr<Label> tipnamelabel, shuominglabel, juanlabel;
  Ptr<Picture> shuomingtex;
  Ptr<RewardItem_Count> tipicon0, tipicon1;
  Ptr<GridAdapter> gridAdapter;

  // ---- the dialogue box. di: the ground of something; dh, duihua: dialogue
  Ptr<Node> labeldi, dhbut, autobut, xbut, noxbut;  // the box, next line, by itself, box away, box back
  Ptr<Sprite> namedi;
  Ptr<Label> namelabel, dhlabel;
  Ptr<Node> zidongicon, shoudongicon;  // "automatic", "by hand"
  Ptr<Node> huifangbut, huifangpanel, huifangdibut, huifangitem;
  Ptr<ScrollView> huifangview;

  // ---- the shop: buy, leave
  Ptr<Node> tipnode, tipqdbut, tipqkbut, crossItem;
  Ptr<GridAdapter> tipshopGrid;
  Ptr<Label> tipqdbutlabel;

  // ---- the map's state
  Ref<StaffBean> nowppbean;
  Ptr<Node> toptitle;
  Ptr<PaintNode> pengag, kuangag;  // peng: to hit, the spots' areas; kuang: the frame round the chosen one
  List<Ptr<Node>> gjbutgobjarray;  // the spots' buttons
  std::array<int, kSpots> jiesuoqianti = {-1, 3, 5, 4, 0, 1};  // the spot that must have three hearts before
  std::array<int, kSpots> jiesuohoubian = {4, 5, 0, 1, 3, 2};  // the one that its three hearts open
  int nowindex = -1;                                           // whose card was opened last
  std::array<Ref<PomStaffShopping>, 4> beanarray;

  // ---- the date's
  bool isOut = false;
  Scenes branchList;
  int where = 0, step = 0;
  int haoganduadd = 0;         // haogandu: the favour gained so far
  bool dianle = false;         // "has been tapped": the next scene has begun
  bool jianshangflag = false;  // jianshang: the "sly trader" has had his turn
  Ref<staff_DateShopBean> qiangmaibean;
  List<Ref<CrossDockItem1_Data>> lanItems;

  // ---- the scene's
  enum Tap { nextLine = -1, showsMap, leaves };
  Ref<ScriptState> lua;
  bool thread = false;  // it hasn't ended; else the next frame closes `lua`
  std::string nowluaname;
  int dhkind = nextLine;     // what the next tap does; for scripts to set
  bool daziwanflag = false;  // "typing is over"
  bool autorunflag = false;
  List<std::string> duihualist;  // speaker "&" line
  std::string soundPath = "Audio/";
  Ref<AudioClip> ac;

 private:
  static constexpr int kBreath = 1000;  // ms between two scenes, and two lines that go on by themselves

  // ---- the map
  void drawMap();
  void addSpot(const CollisionArea& area);
  void fitScreen();
  int heartsAt(int spot) const;
  bool isOpen(int spot) const;
  void showHearts(int spot);
  void tapSpot(int spot);
  void showPrizes(const Staff_ShoppingDefBean& spot);
  void askToGo();
  void go();
  void allowGoing(bool allowed);

  // ---- the scenes
  void showMap(bool shown);
  std::string scriptOf(const std::string& ending) const;
  void playScene();
  bool meetTrader();
  void endDate();
  void giveUp(const std::string& reason);
  void closeState();
  Ref<UnseenReward> unseen_;  // by the scenes that are yet to come
  std::string file_;
  int resumes_ = 0;  // only ever rises: a timer knows by it that it is stale

  // ---- the dialogue box
  void wireDialogue();
  void lineTyped();
  void tapLine(Node*);

  // ---- the shop
  void askToBuy();
  void buy(const Ref<StorageCostume>& piece);
  void putOn(const Ref<StorageCostume>& piece);
  void leaveShop();
};

}  // namespace game
