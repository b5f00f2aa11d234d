// Pages that lead the player somewhere else, and reward what was done there.
#pragma once
#include "activity/pages/activity_page.h"

namespace game {

struct QQGroupBean;

// Shows one action and its reward, or only a button that leads to a feature or a web page.
class Mode_FristRechage : public ActivityPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void initActivePropsList();
  void refreshShow();

  void onEvent_but_rechange(Node*);  // leads to where the action is done
  void onEvent_but_getReward(Node*);
  void onEvent_but_ToGo(Node*);
  void joinQQGroup(const Ref<QQGroupBean>& group);
  // Counts the action as done after half a minute, because the game can't see what the player does outside.
  void exceteMonitor();

  void onCreate() override;
  void onFrame() override;

  Ptr<GridAdapter> havedGrid;
  Ptr<Node> rewardItem;
  Ptr<PellixButton> but_Rechange, but_getReward;
  Ptr<Node> obj_LockReward;  // the stamp "claimed"
  Ptr<Label> label_HavedTitle;
  bool isAddBut = false;
  int itemDelay = 0, itemMaxLoop = 30;

 private:
  void addButtons();
  void showStage();
  void joinAnyGroup();
};

// Links the player's account in another game, whose level earns two rewards. "bang" means bind, "ling" claim and "ma"
// code.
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
  callbackInt thenRefresh();
};

}  // namespace game
