// The bubble that explains an icon while it is held down. At most one is open.
#pragma once
#include "ui/blocks/dialogs/hint_bubble.h"

namespace game {

struct RewardBean;
struct StaffBean;

class PlayerPushShow : public HintBubble {
 public:
  static inline Ptr<PlayerPushShow> instance;
  static PlayerPushShow* getInstance() { return instance.get(); }

  // ---- contents; `icon` is what the bubble points at
  void setShowBean(const Ref<RewardBean>& bean, Node* icon, bool useImg);
  // `id`: a row of `Type_IconDef`.
  void setShowOtherBean(int id, Node* icon, bool useImg, const Ref<StaffBean>& staffBean);
  void setShowTheme(int id, Node* icon);

  // ---- closing
  using DialogBehaviour::closeDialog;
  static void closeDialog();  // called when the finger leaves the icon
  void closeDilaogEvent() override;

  void correctPotition();  // moves it above the icon, or below an icon near the top

  void onCreate() override;
  void onFrame() override;

  Ptr<Node> obj;
  bool isUseImg = false;

 private:
  void showBesideIcon();
  void appear();
};

// Lets an icon explain itself while it is held down. This replaces all other handlers for presses on it.
struct PlayerPushShowHandler : Record {
  static void addClickShow(const Ref<RewardBean>& bean, Node* obj);
  static Ref<PlayerPushShowHandler> addClickShow(int id, Node* obj, const Ref<StaffBean>& staffBean);
  static Ref<PlayerPushShowHandler> addClickShowTheme(int themeId, Node* obj);

  void setStaffBean(const Ref<StaffBean>& staffbean) { staffBean = staffbean; }

  int id = 0;  // a row of `Type_IconDef`, or a theme
  Ref<RewardBean> bean;
  Ptr<Node> obj;
  Ref<StaffBean> staffBean;  // the girl whose favour is shown
};

}  // namespace game
