// The first page of a girl's room. Its buttons lead to the girl's other pages and to the neighbouring rooms; its heart
// collects the waiting hearts.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "staff/room/wu_page.h"

namespace game {

class WuMenuNode : public WuPage {
 public:
  void refresh(const Ref<StaffBean>& staff) override;
  StaffRoom::Page kind() const override { return StaffRoom::Page::menu; }
  void labelHideButton();  // "hide her" or "show her", whichever a tap does
  void setdh();
  // For scripts. "Has unused": whether any of the girl's furniture is marked as new.
  bool youmeiyong(const Ref<StaffBean>& staff) const;
  // For scripts. "Has unworn": whether any of the girl's costumes is marked as new.
  bool youmeichuan(const Ref<StaffBean>& staff) const;

  void onEvent_button(Node* button);
  void onEvent_buttonxin(Node*);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  // ---- set by the template
  Ptr<Node> huanrenbut, cangrenbut;  // change the girl; hide the girl
  Ptr<Node> canguibut, canguibut1;   // hide the buttons; show them again
  Ptr<Node> xxbut, ycbut;            // xinxi: information; yangcheng: nurture
  Ptr<Node> ygbut, zsbut;            // yigui: clothes; zhuangshi: furnishings
  Ptr<Node> helpbut, leftbut, rightbut, leftnode;
  // The girl's birthday; her reply to the player's letter.
  Ptr<Node> shengribut, huixinbut;
  List<Ptr<Node>> hongdian;  // red dots
  Ptr<Sprite> xxzi, yczi;    // zi: the word on a button
  Ptr<Node> dhdi;            // a speech bubble that belongs to this page
  Ptr<Label> dhzi;
  Ptr<Node> xinnode, xinsprite;
  Ptr<Label> xinlabel;
  Ptr<Node> xgpanel;  // xiaoguo: effect; the flying heart lands here

  Ref<StaffBean> staffBean;
  Ptr<Node> titlenode;
  int xindelay = 0;  // current frame of the heart's beat
  int xinnum = 0;    // how many hearts were collected last
  int delay = 0;

 private:
  void adaptToScreen();
  void toggleButtons();
  void visitNeighbour(int step);
};

}  // namespace game
