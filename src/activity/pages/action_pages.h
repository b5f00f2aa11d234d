// Pages that send the player somewhere else, and pay for what he did there.
#pragma once
#include "activity/pages/activity_page.h"

namespace game {

struct QQGroupBean;

// One deed and its reward, or only the way to a feature or a web page.
class Mode_FristRechage : public ActivityPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void initActivePropsList();
  void refreshShow();

  void onEvent_but_rechange(Node*);  // begins the deed
  void onEvent_but_getReward(Node*);
  void onEvent_but_ToGo(Node*);
  void joinQQGroup(const Ref<QQGroupBean>& group);
  void exceteMonitor();  // nobody sees what he does outside: it counts as done after half a minute

  void onCreate() override;
  void onFrame() override;

  Ptr<GridAdapter> havedGrid;
  Ptr<Node> rewardItem;
  Ptr<PellixButton> but_Rechange, but_getReward;
  Ptr<Node> obj_LockReward;  // the stamp
  Ptr<Label> label_HavedTitle;
  bool isAddBut = false;
  int itemDelay = 0, itemMaxLoop = 30;

 private:
  void addButtons();
  void showStage();
  void joinAnyGroup();
};

// His account in another game, whose level earns two rewards. "bang": to bind, "ling": to claim, "ma": the code.
class Mode_Link : public ActivityPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void onclickgo(Node*);
  void onclickbang(Node*);
  void onclickling0(Node*) { claim(0); }
  void onclickling1(Node*) { claim(1); }
  void onStart() override;

  Ptr<Node> gobut, bangbut, banglenode;
  Ptr<PellixButton> lingbut0, lingbut1;
  Ptr<Label> lvlabel, malabel, label_Time;

 private:
  void showLink(bool isLinked, const std::string& name, const std::string& level);
  void showClaim(PellixButton& button, int row);
  void bind(const std::string& code);
  void claim(int row);
  callbackInt refresher();
};

}  // namespace game
