// The main screen, laid over the player's own restaurant: who he is, what he has, and a button for every feature.
// The template binds the taps to their handlers by name.
//   game_ui.cpp          set-up, locks, views, rows of buttons
//   game_ui_refresh.cpp   what is read from the player in every frame
//   game_ui_buttons.cpp   taps
#pragma once
#include "engine/motion/tween.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

class GameUIInteface : public GridItem {
 public:
  // ---- life
  static GameUIInteface* getInstance() { return instance.get(); }
  static void LoadingFinish();  // the own restaurant stands
  static void destoryGameUI();
  void init();

  void onCreate() override;
  void onStart() override { refreshLockFation(); }

  // ---- what shows
  void refreshLockFation();     // buttons that come with the restaurant's growth
  void setViewMode(int index);  // one of the map's views
  void doShowNormal();
  void doHideNormal();
  void doShowTop();
  void doHideTop();

  // ---- the player's numbers
  void uiUpdate() override;
  void checkTask();  // steps his timed jobs
  void setLabel_Coins(int64_t value);
  void setLabel_Diamond(int value);
  void setLabel_Heart(int value);
  void setLabel_Smail(int value, int maxLimit);
  void setLabel_Flower(int count);
  void setLabel_LvExp(int lv, int64_t exp);
  void setPartExp();
  void setTexture_HeadIcon();

  // ---- taps: top and sides
  void button_OpenSetting(Node*);
  void onEvent_click_Vip(Node*);
  void onEvent_Part_Click(Node*);
  void button_Recharge(Node*);
  void button_Shelf(Node*);
  void button_Task(Node*);
  void button_Active(Node*);
  void button_Match(Node*);
  void button_Contract(Node*);
  void button_Chat(Node*);
  void button_Loft(Node*);
  void onEvent_Node_Defalut_ViewAll(Node*);
  void onEvent_Node_Defalut_ViewStaff(Node*);
  void onEvent_Node_Defalut_ViewKitchan(Node*);

  // ---- the usual row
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

  // ---- the rows behind it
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

  static inline Ptr<GameUIInteface> instance;
  static inline bool loadFinished = false;  // until the game is back at its cover

  Ptr<PositionTween> HeadIcon_Tween, Currency_Tween;  // from shown to hidden
  Ptr<HeadIcon> texture_HeadIcon;
  Ptr<Label> label_Name, label_HeadLv, label_HeadFlower;
  Ptr<UIProgressNormal> expProgress;
  Ptr<UIProgress> partProgress;  // the party's gauge
  Ptr<Label> label_Part;
  Ptr<Sprite> sprite_Part;  // twinkles when it is full
  Ptr<Label> label_Coins, label_Diamond;
  Ptr<Label> label_Heart;  // friendship points
  Ptr<Label> label_Smail;  // popularity
  Ptr<UIProgressNormal> progress_Capacity;
  Ptr<Node> obj_Match, obj_Contract;
  Ptr<Node> upFloor, downFloor;
  List<Ptr<Node>> viewButList;  // by view
  Ptr<Node> transMarket, transOrdert, tranPublicity, obj_mang_Customer, obj_mang_Art;

 private:
  void bindHead(Node* head);
  void bindCurrencies(Node* bar);
  void bindSides();
  void bindRows(Node* bottom);
  void refreshPlayer();
  void refreshShelfBar();
  void refreshFloorSwitch();
};

}  // namespace game
