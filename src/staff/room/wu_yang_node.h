// A girl's page of care ("yang", yangcheng: nurture). It shows how fond she is of the player, and leads to dates, her
// commission and presents.
#pragma once
#include "engine/text/label.h"
#include "staff/room/wu_page.h"

namespace game {

class WuYangNode : public WuPage {
 public:
  void refresh(const Ref<StaffBean>& staff) override;
  void refreshxin(const Ref<StaffBean>& staff) { setFavor(staff); }  // xin: heart
  void setFavor(const Ref<StaffBean>& bean);
  void refreshweituobut();  // weituo: commission
  void onEvent_button(Node* button);
  static std::string gettimestringbyint(int64_t seconds);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  // ---- set by the template. gj, guangjie: a date; wt: commission; sl, songli: presents; huanren: another girl
  Ptr<Node> gjbut, wtbut, slbut, huanrenbut, helpbut;
  Ptr<Node> wtdisablenode;  // covers the commission's button while there is none
  Ptr<Label> weituotishilabel;
  Ptr<Node> heart1;
  Ptr<Label> label_HeartValue;
  Ptr<Node> rightnode;
  float goalXLove = 0, goalYLove = -50;

  Ref<StaffBean> nowppbean;

 private:
  void openDates();
  void openPresents();
};

}  // namespace game
