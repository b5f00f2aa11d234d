// The first page of a girl's room: the ways to her other pages and to her neighbours, and the heart.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "staff/room/wu_page.h"

namespace game {

class WuMenuNode : public WuPage {
 public:
  void refresh(const Ref<StaffBean>& staff) override;
  StaffRoom::Page kind() const override { return StaffRoom::Page::menu; }
  void labelHideButton();  // by whether she is hidden
  void setdh();
  bool youmeiyong(const Ref<StaffBean>& staff) const;   // for scripts; "has an unused" furnishing that is marked as new
  bool youmeichuan(const Ref<StaffBean>& staff) const;  // for scripts; "has an unworn" costume

  void onEvent_button(Node* button);
  void onEvent_buttonxin(Node*);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  // ---- named by the template
  Ptr<Node> huanrenbut, cangrenbut;  // change the girl; hide her
  Ptr<Node> canguibut, canguibut1;   // hide the buttons; show them again
  Ptr<Node> xxbut, ycbut;            // xinxi: information; yangcheng: nurture
  Ptr<Node> ygbut, zsbut;            // yigui: clothes; zhuangshi: furnishings
  Ptr<Node> helpbut, leftbut, rightbut, leftnode;
  Ptr<Node> shengribut, huixinbut;  // her birthday; her reply to his letter
  List<Ptr<Node>> hongdian;         // red dots
  Ptr<Sprite> xxzi, yczi;           // zi: a button's word
  Ptr<Node> dhdi;                   // a bubble of the page's own
  Ptr<Label> dhzi;
  Ptr<Node> xinnode, xinsprite;
  Ptr<Label> xinlabel;
  Ptr<Node> xgpanel;  // xiaoguo: effect. Where the heart flies to

  Ref<StaffBean> staffBean;
  Ptr<Node> titlenode;
  int xindelay = 0;  // frame of the heart's beat
  int xinnum = 0;    // hearts last collected
  int delay = 0;

 private:
  void adaptToScreen();
  void toggleButtons();
  void visitNeighbour(int step);
};

}  // namespace game
