// The bubble that explains an icon while a finger rests on it. There is one at most.
#pragma once
#include "ui/blocks/dialogs/hint_bubble.h"

namespace game {

struct RewardBean;
struct StaffBean;

class PlayerPushShow : public HintBubble {
 public:
  static inline Ptr<PlayerPushShow> instance;
  static PlayerPushShow* getInstance() { return instance.get(); }

  // ---- what it explains; `icon` is the one that it points at
  void setShowBean(const Ref<RewardBean>& bean, Node* icon, bool useImg);
  void setShowOtherBean(int id, Node* icon, bool useImg, const Ref<StaffBean>& staffBean);  // a row of `Type_IconDef`
  void setShowTheme(int id, Node* icon);

  // ---- its end
  using DialogBehaviour::closeDialog;
  static void closeDialog();  // the finger has left the icon
  void closeDilaogEvent() override;

  void correctPotition();  // above the icon, or below one that stands high

  void onCreate() override;
  void onFrame() override;

  Ptr<Node> obj;
  bool isUseImg = false;

 private:
  void showBesideIcon();
  void appear();
};

// Makes an icon explain itself. It takes the place of whatever else listened to presses there.
struct PlayerPushShowHandler : Record {
  static void addClickShow(const Ref<RewardBean>& bean, Node* obj);
  static Ref<PlayerPushShowHandler> addClickShow(int id, Node* obj, const Ref<StaffBean>& staffBean);
  static Ref<PlayerPushShowHandler> addClickShowTheme(int themeId, Node* obj);

  void setStaffBean(const Ref<StaffBean>& staffbean) { staffBean = staffbean; }

  int id = 0;  // a row of `Type_IconDef`, or a theme
  Ref<RewardBean> bean;
  Ptr<Node> obj;
  Ref<StaffBean> staffBean;  // whose favour it tells
};

}  // namespace game
