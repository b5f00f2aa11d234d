// The main screen, laid over the player's own restaurant: the player's picture and level, the currencies, and a button
// for every feature. The template binds the taps to their handlers by name.
#pragma once
#include <array>

#include "engine/motion/tween.h"
#include "engine/scene/routine.h"
#include "restaurant/hud/red_dots.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/lists/grid_item.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

class ChatInter;
class MapLayer;
class SkelEff;
class StaffThumb;
class UIDovPlayer;
class laohuji;
struct RewardBean;
struct StaffBean;

class GameUIInteface : public GridItem {
 public:
  // ---- game_ui.cpp: creation and start
  static GameUIInteface* getInstance() { return instance.get(); }
  static void LoadingFinish();  // called when the player's own restaurant has loaded
  static void TeachFinish();    // called at the end of the tutorial
  static void destoryGameUI();
  void init();
  void flushGameUI() {}  // called after a reconnection; does nothing, since every frame reads all values anew
  void onStart() override;

  // ---- game_ui_binding.cpp: the widgets and their positions
  void onCreate() override;
  void onDestroy() override;
  void onScreen_OriChange(int screenOrient);  // moves the widgets out of the notch's way

  // ---- game_ui.cpp: what is visible
  void refreshLockFation();  // shows the buttons that the player's progress has unlocked
  void refreshLockFightBut();
  void setViewMode(int index);  // `index`: one of the map's views
  void doShowNormal();
  void doHideNormal();
  void doShowFixup();  // shows the row for rearranging the room
  void doHideFixup();
  void doShowTop();  // for scripts
  void doHideTop();  // for scripts

  // ---- game_ui_refresh.cpp: what is read from the player's record in every frame
  void uiUpdate() override;
  void checkTask();  // runs the player's timed jobs
  void setLabel_Coins(int64_t value);
  void setLabel_Diamond(int value);
  void setLabel_Heart(int value);
  void setLabel_Smail(int value, int maxLimit);
  void setLabel_Flower(int count);
  void setLabel_VipLv(int vipLv);
  void setLabel_LvExp(int lv, int64_t exp);
  void setPartExp();
  void setTexture_HeadIcon();
  // While the player rearranges the room: shows the usual counters on the ground floor, and the comfort upstairs.
  void refulshKitchenCount();
  // Shows an effect on the button of the feature that a skill has helped.
  void addxg(int kind, int subKind, int otherKind, int place);
  void xglogic();

  // ---- game_ui_buttons.cpp: buttons at the top and at the sides
  void button_OpenSetting(Node*);
  void onEvent_click_Vip(Node*);
  void onEvent_Part_Click(Node*);
  void button_Task(Node*);
  void button_Active(Node*);
  void button_Match(Node*);
  void button_Contract(Node*);
  void button_Loft(Node*);
  void onEvent_ViewMode(Node*);  // calls that of the next three which belongs to the present view
  void onEvent_Node_Defalut_ViewAll(Node*);
  void onEvent_Node_Defalut_ViewStaff(Node*);
  void onEvent_Node_Defalut_ViewKitchan(Node*);

  // ---- game_ui_buttons.cpp: the usual row
  void button_Forum(Node*);
  void button_Friend(Node*);
  void button_Mail(Node*);
  void button_Market(Node*);
  void button_Fight(Node*);
  void button_Order(Node*);
  void button_Publicity(Node*);
  void button_MaterialShop(Node*);
  void button_Staff(Node*);
  void button_management(Node*);

  // ---- game_ui_buttons.cpp: the rows that the usual row opens
  void doShow_Node_Forum();
  void doShow_Node_Management();
  void doShow_Node_Staff();
  void button_back(Node*);
  void onEvent_Node_Forum_Pk(Node*);
  void onEvent_Node_Forum_Family(Node*);
  void onEvent_Node_Forum_Rank(Node*);
  void onEvent_Node_Forum_LeaveWord(Node*);
  void onEvent_BluePrintCenter(Node*);
  void onEvent_Node_Management_Help(Node*);
  void onEvent_Node_Management_Menu(Node*);
  void onEvent_Node_Management_Achieve(Node*);
  void onEvent_Node_Management_PutIt(Node*);
  void onEvent_Node_Management_Shop(Node*);
  void onEvent_Node_Management_Store(Node*);
  void onEvent_Node_Management_Customer(Node*);
  void onEvent_Node_Management_Art(Node*);
  void onEvent_Node_Staff_Setting(Node*);
  void onEvent_Node_Staff_Recruit(Node*);
  void onEvent_Node_Staff_Room(Node*);
  void onEvent_Node_Staff_Cg(Node*);
  void onEvent_Node_Staff_Word(Node*);
  void onEvent_Node_Staff_fight(Node*);
  void onEvent_Node_Staff_TakePhoto(Node*);  // for scripts

  // ---- game_ui_buttons.cpp: newly unlocked dishes. Their dialog waits until nothing else is open
  static void addMenuUnlockDialog(const List<Ref<RewardBean>>& unlockMenus);  // for scripts
  static void showMenuDialog();

  // ---- game_ui_girl.cpp: the row for the girl whom the player has tapped
  void doShow_Node_StaffInfo(const Ref<StaffBean>& bean);
  void refreshTrans(const Ref<StaffBean>& bean);
  void refreshSkillicon(const Ref<StaffBean>& bean);
  void onEvent_Node_StaffInfo_Job(Node*);
  void onEvent_Node_StaffInfo_Power(Node*);
  void onEvent_Node_StaffInfo_Train(Node*);
  void onEvent_Node_StaffInfo_Cloth(Node*);
  void onEvent_Node_StaffInfo_Gift(Node*);
  void onEvent_Node_StaffInfo_MT(Node*);     // pats the girl on the head
  void onEvent_Node_StaffInfo_TRAN(Node*);   // turns the girl into a cat, or back
  void onEvent_Node_StaffInfo_xinai(Node*);  // "beloved": lets the girl receive the player's visitors
  void onEvent_Node_StaffInfo_Move(Node*);
  void onEvent_Node_StaffInfo_skill(Node*);

  // ---- game_ui_fixup.cpp: the row for rearranging the room
  void setModeIndex(int index);
  void onEvent_FixUp_butMode(Node*);
  void onEvent_FixUp_butBack(Node*);
  void onEvent_FixUp_butShopCar(Node*);
  void onEvent_FixUp_butStore(Node*);
  void onEvent_FixUp_butShop(Node*);
  void onEvent_FixUp_butAllClear(Node*);
  void onEvent_FixUp_butReName(Node*);
  void onEvent_FixUp_CreateBluePrint(Node*);

  // ---- values that remain when the main screen is destroyed
  static inline Ptr<GameUIInteface> instance;
  static inline bool loadFinished = false;  // a restaurant has loaded since the title screen
  static inline List<List<Ref<RewardBean>>> unlockMneusDialog;

  RedDots dots;  // on the buttons

  // ---- the player's picture, level and currencies
  Ptr<PositionTween> HeadIcon_Tween, Currency_Tween;  // they play from shown to hidden
  Ptr<HeadIcon> texture_HeadIcon;
  Ptr<Label> label_HeadLv, label_HeadFlower, label_HeadVip;
  Ptr<UIProgressNormal> expProgress;
  Ptr<UIProgress> partProgress;         // the gauge of party points
  Ptr<Sprite> panel_Part, sprite_Part;  // the second one twinkles when the gauge is full
  Ptr<Label> label_Coins, label_Diamond;
  Ptr<Label> label_Heart;  // friendship points
  Ptr<Label> label_Smail;  // popularity
  Ptr<Node> obj_Proterty, obj_capacity;
  Ptr<UIProgressNormal> progress_Capacity;

  // ---- the sides of the screen
  Ptr<Node> obj_Task, obj_TaskTipPoint, obj_Match, obj_Active, obj_Contract;
  Ptr<ChatInter> iconInter;
  Ptr<Node> obj_Loft, upFloor, downFloor, obj_ViewMode;
  List<Ptr<Node>> viewButList;  // index: the map's view, e.g. `MapLayer::viewAll`

  // ---- the rows of buttons
  Ptr<Node> objIcon_Normal, objIcon_Forum, objIcon_Manager, objIcon_Staff, objIcon_Fixup, objIcon_StaffInfo;
  Ptr<Node> objIcon_Container;
  Ptr<Node> transMarket, transFight, transOrdert, tranPublicity, mertialShop;
  Ptr<Node> obj_mang_Customer, obj_mang_Art, obj_staff_fight;
  List<Ptr<SkelEff>> xglist;

  // ---- the row for a girl
  Ref<StaffBean> showStaff_Bean;
  Ptr<StaffThumb> staffInfoThumb;
  Ptr<Node> obj_Tran, obj_Tran_Normal, obj_Tran_IconCat, obj_Tran_IconPerson, obj_Tran_lock;
  Ptr<Node> obj_xinai, obj_xinai_Iconshi, obj_xinai_Iconfou;  // shi, fou: yes, no
  Ptr<Label> label_Tran, label_xinai;
  Ptr<Node> obj_skill;

  // ---- rearranging the room
  int modeIndex = 0;
  Ptr<Node> fixMode;
  List<Ptr<Node>> modeButList;  // index: what is being rearranged
  Ptr<Label> label_KitchenLimit, label_ShelfLimit;
  Ptr<Node> obj_Comf, obj_comfProgress;
  Ptr<Label> label_comfLabel, label_comfExp, label_comfPower;
  std::array<Ptr<UIDovPlayer>, 3> fixThemeIcons;

 private:
  // Shows what was sold while the player was away, and the daily check-in. Waits until the player has read the note
  // that the tutorial leaves behind.
  Routine greet();

  // ---- game_ui_binding.cpp
  void bindHead(Node* head);
  void bindCurrencies(Node* bar);
  void bindLeftSide(const Node* side);
  void bindRightSide(const Node* side);
  void bindUsualRow();
  void bindMenuRows();
  void bindFixupRow();
  void bindGirlRow();
  Node* atEdge(Node* widget, AdaptiveType corner);

  void refreshPlayer();
  void refreshShelfBar();
  void refreshFloorSwitch();
  void refreshSides(bool isRearranging);
  void refreshLimits(const MapLayer& map);
  void refreshComfort();
  void refreshThemes(MapLayer& map);
  void refreshGirlRow();
  void showActiveSkill(const Ref<StaffBean>& bean);
  void changeJob(int slot);

  struct EdgeWidget {
    Ptr<Node> node;
    Vec3 oldPos;  // the position in the template
    AdaptiveType corner;
  };
  std::vector<EdgeWidget> edgeWidgets_;
  std::pair<bool, bool> rowIsFor_;  // whether the girl was a cook, and a cat, when her row was filled
  Ptr<laohuji> contestScore_;
};

}  // namespace game
