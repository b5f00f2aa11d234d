// The main screen of a visit, "Visit/GameUI_Friend". It stays when the player goes on to the next restaurant.
#pragma once
#include "community/visits/visit_bars.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

class ChatInter;

class VisitUIInteface : public Component {
 public:
  static inline Ptr<VisitUIInteface> instance;
  static VisitUIInteface* getInstance() { return instance.get(); }
  static void destoryGameUI();

  // ---- what it shows
  void init();  // for the current host
  void refreshRate();
  void refreshFollowState();
  void refreshHeadInfo();
  void refreshBulletPrivate();
  void refreshBulletLabel(bool bullet_Show);
  int getNextUserID() const;

  // ---- bullet comments
  void onEvent_bullet_showLevelWord(Node*);
  void onEvent_bullet_show(Node*);
  void onEvent_bullet_set(Node*);
  void onEvent_bullet_private(Node*);
  void onEvent_bullet_send(Node*);
  void onEvent_input_click(Node*);

  // ---- buttons for the host. "za" is a like, "cai" a dislike.
  void onEvent_right_Order(Node*);
  void onEvent_right_Gift(Node*);
  void onEvent_right_Work(Node*);
  void onEvent_right_Flower(Node*);
  void onEvent_right_Borrow(Node*);
  void onEvent_but_Market(Node*);
  void onEvent_but_Za(Node*) { rate(true); }
  void onEvent_but_Cai(Node*) { rate(false); }
  void onEvent_but_Pk(Node*);

  // ---- buttons that lead elsewhere
  void onEvent_but_loft(Node*);
  void onEvent_but_Active(Node*);
  void onEvent_but_Task(Node*);
  void onEvent_but_Friend(Node*);
  void onEvent_but_Rank(Node*);
  void onEvent_but_NextUser(Node*);
  void onEvent_but_BackHome(Node*);

  void onScreen_OriChange(int orientation);
  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  static inline bool bullet_Show = true, bullet_Private = false;
  bool isThemeShop = false, isDevelopShop = false;
  int runDealy = 0;
  // The host for whom the text in the input was written. It is removed for the next host.
  int writtenFor = 0;
  Vec3 oldPosition_Left, oldPosition_Right, oldPosition_Loft;
  Ptr<ChatInter> iconInter;

  // ---- set by the template
  Ptr<VisitUI_Head> visitHead;
  Ptr<VisitUI_ThemeBar> themeBar;
  Ptr<VisitUIHongBao> hongbaoui;
  Ptr<Node> visitTopBar;
  Ptr<Label> label_Adjust, label_ZaRemainCount, label_PkRemainCount, label_BorrowCount, label_WorkCount;
  Ptr<Node> but_za, but_cai, but_pk;
  Ptr<Label> label_ZaCount;
  Ptr<Node> leftFaction, right_Order, but_market;
  Ptr<TipPoint> tip_Activity, tip_Task;
  Ptr<Node> object_Right, right_Flower, right_Gift, but_Work, but_obj_Lock;
  Ptr<Node> transLoft, upFloor, downFloor;
  Ptr<Node> bulletBottom, input_bullet, obj_bulletShow, obj_IconPrivate, obj_IconPublic;
  Ptr<Label> inputlabel, hint;  // `hint` is shown while the input is empty
  Ptr<Node> but_Friend, but_Rank, obj_Visit, obj_Rand;
  Ptr<ImgNode> nextNode;
  Ptr<Label> label_Next;

 private:
  void fitScreen();
  void fitSides(bool notchIsLeft, bool notchIsRight);
  void fetchBullets();
  void showWhatTheHostOffers();
  void refreshAllowances();
  void refreshButtons();
  void write(const std::string& comment);
  void rate(bool like);

  // Id of a player who couldn't be visited; the search for the next one starts there. 0 if there is none.
  int unreachableUser_ = 0;
};

}  // namespace game
