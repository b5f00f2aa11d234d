// A girl's page of dates ("juqing": plot): first the town's map, then the date itself. The server decides how many
// scenes a date has. Each scene is a script, which calls this page "mission". Each group of methods names its file.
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

  // ---- date_map.cpp. A spot is the index of a row of `Staff_ShoppingDef`; jiesuo: to unlock
  void refresh(const Ref<StaffBean>& staff) override;
  void showtip(int index);
  // Called when a date with `step` scenes begins at spot `i`.
  void resetbut(int i, int step);
  void resetbutjiesuo(int i, int step);  // called when that date has ended
  void refreshbut(const Ref<PomStaffShopping>& shopping, int tempindex);
  void onEvent_button(Node* button);
  static int guidesHeld();
  static std::string gettimestringbyint(int64_t seconds);  // as "hh:mm:ss"

  StaffRoom::Page kind() const override { return StaffRoom::Page::date; }
  void onCreate() override;
  void onStart() override;

  // ---- date_scenes.cpp: plays the scenes one after the other
  void startjq(const Scenes& obj, int w);
  void nextjq();
  void loadluajq(const std::string& script);  // the same as loadlua(), but hides the map first
  void loadlua(const std::string& luafilename);
  static std::string addyiald(const std::string& text);  // the script's text with the changes that are needed to run it
  void continuescript();

  void sleep(int time);  // ms; then the script goes on
  // The same, unless a tap has made the script go on before.
  void autoSleep(int time);
  void changeBG(const std::string& name, int kind);
  void playSound(const std::string& soundfilename);
  void playMusic(const std::string& musicfilename);
  void executeScript(const std::string& script);
  void executeScriptLocal(const std::string& script);
  void endScript(const std::string& script);

  void onFrame() override;
  void onDestroy() override;

  // ---- date_dialogue.cpp. huifang: the list of earlier lines
  void showDialog(const std::string& name, int personId, int expression, int motion, int sound,
                  const std::string& content);
  void hideDialog() { labeldi->setActive(false); }
  static std::string replacestaffname(const std::string& name) { return name; }
  void Play(const std::string& fileName, bool loop, bool usePool, float volume);  // plays a voice
  void setautoflag(bool on);
  void stopauto() { setautoflag(false); }
  void sethuifang(bool on);
  void onEvent_button_auto(Node*);
  void onEvent_button_x(Node* button);
  void onEvent_button_huifang(Node*);
  void onEvent_button_duihua(Node*) { sethuifang(false); }

  // ---- date_shop.cpp. qiangmai: a purchase that a trader talks the player into
  Ref<staff_DateShopBean> getqiangmaiqiangmai() const;  // null if the girl has that costume already
  void showshop();                                      // for scripts
  void onEvent_buttonshop(Node* button);

  // ---- set by the template: the map. piao: ticket
  Ptr<Node> butroot, onegjbut, piaonode;
  Ptr<Picture> bgtex;
  Ptr<Label> piaolabel;

  // ---- template: the card of a spot. shuoming: description; juan: voucher
  Ptr<Node> itemtipnode, gobut, tipclosebut, tipclosebigbut, qianiconnode, zuaniconnode, obj_Item;
  Ptr<Label> tipnamelabel, shuominglabel, juanlabel;
  Ptr<Picture> shuomingtex;
  Ptr<RewardItem_Count> tipicon0, tipicon1;
  Ptr<GridAdapter> gridAdapter;

  // ---- template: the dialogue box. di: background; dh, duihua: dialogue
  // The box; next line; automatic; hide the box; show the box.
  Ptr<Node> labeldi, dhbut, autobut, xbut, noxbut;
  Ptr<Sprite> namedi;
  Ptr<Label> namelabel, dhlabel;
  Ptr<Node> zidongicon, shoudongicon;  // "automatic", "by hand"
  Ptr<Node> huifangbut, huifangpanel, huifangdibut, huifangitem;
  Ptr<ScrollView> huifangview;

  // ---- template: the trader's shop, with buttons to buy and to leave
  Ptr<Node> tipnode, tipqdbut, tipqkbut, crossItem;
  Ptr<GridAdapter> tipshopGrid;
  Ptr<Label> tipqdbutlabel;

  // ---- state of the map
  Ref<StaffBean> nowppbean;
  Ptr<Node> toptitle;
  // Peng: to hit, has the areas of the spots; kuang: the frame round the chosen spot.
  Ptr<PaintNode> pengag, kuangag;
  List<Ptr<Node>> gjbutgobjarray;  // the buttons of the spots
  // For each spot, the one that must have three hearts first.
  std::array<int, kSpots> jiesuoqianti = {-1, 3, 5, 4, 0, 1};
  std::array<int, kSpots> jiesuohoubian = {4, 5, 0, 1, 3, 2};  // for each spot, the one that its three hearts unlock
  int nowindex = -1;                                           // the spot whose card was opened last
  std::array<Ref<PomStaffShopping>, 4> beanarray;

  // ---- state of the date
  bool isOut = false;
  Scenes branchList;
  int where = 0, step = 0;
  int haoganduadd = 0;         // haogandu: the favour gained so far in this date
  bool dianle = false;         // "tapped": the next scene has already begun
  bool jianshangflag = false;  // jianshang: the "sly trader" has already appeared
  Ref<staff_DateShopBean> qiangmaibean;
  List<Ref<CrossDockItem1_Data>> lanItems;

  // ---- state of the scene
  enum Tap { nextLine = -1, showsMap, leaves };
  Ref<ScriptState> lua;
  bool thread = false;  // whether the script still runs; if not, the next frame closes `lua`
  std::string nowluaname;
  int dhkind = nextLine;     // what the next tap does; for scripts to set
  bool daziwanflag = false;  // whether the line is typed completely
  bool autorunflag = false;
  List<std::string> duihualist;  // each is the speaker, "&" and the line
  std::string soundPath = "Audio/";
  Ref<AudioClip> ac;

 private:
  // In ms: the pause between two scenes, and between two lines in automatic mode.
  static constexpr int kPause = 1000;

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
  Ref<UnseenReward> unseen_;  // the rewards of scenes that haven't been played yet
  std::string file_;
  // Counts how often the script went on. A timer that remembers an older number does nothing.
  int resumes_ = 0;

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
