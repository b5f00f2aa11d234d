// The contract of a season: its tasks earn experience, and each level holds rewards on three tracks.
#pragma once
#include "engine/touch/buttons.h"
#include "tasks/contract/contract_panels.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

Ref<PomContract> currentContract();  // none between two seasons

class ContractInteface : public DialogBehaviour {
 public:
  static constexpr int REWARDS = 0, TASKS = 1;  // the tabs

  static ContractInteface* getInstance() { return instance.get(); }
  static int getTipCount();  // for the button that opens it

  void setlisttype(int v);
  void refreshinfo();
  void refreshtip();

  void onEvent_Up(Node*);
  void onEvent_All(Node*);
  void onEvent_but_help(Node*);

  void onCreate() override;
  void onStart() override;

  static inline Ptr<ContractInteface> instance;
  static inline int staticlisttype = REWARDS;  // it opens again on the same tab
  static inline int rewardcount = -1;          // that can be claimed; -1: not counted yet
  int listtype = -1;
  Ref<PomContract> contract;

  Ptr<Label> namelabel, timelabel, lvlabel;
  Ptr<UIProgressNormal> jindutiao;  // "progress bar"
  Ptr<TipPoint> tip0, tip1;
  Ptr<Toggle> typecheck0, typecheck1;
  Ptr<Node> helpbut;
  Ptr<PellixButton> levelupbut, allingbut;
  Ptr<ContractPanel0> panel0;
  Ptr<ContractPanel1> panel1;

 private:
  void bindTab(const Ptr<Toggle>& toggle, int tab);
  void showPanelOf(int tab);
  void showLevel();
};

// Buying levels with crystals.
class ContractLevelup : public DialogBehaviour {
 public:
  void setData(const Ref<PomContract>& bean);
  void refreshInfo();

  void onEvent_but_addCount(Node*);
  void onEvent_but_reduceCount(Node*);
  void onEvent_but_maxCount(Node*) { choose(maxselecttCount); }
  void onEvent_but_minCount(Node*) { choose(1); }
  void onPress_but_Add(Node*, bool down) { hold(isPressAdd, down); }
  void onPress_but_Reduce(Node*, bool down) { hold(isPressReduce, down); }
  void onEvent_but_Confrim(Node* obj);
  void onEvent_but_Centle(Node* obj) { closeDialog(obj); }

  void onCreate() override;
  void onFrame() override;

  Ref<PomContract> bean;
  int selectCount = 0, maxselecttCount = 0;
  int64_t pressTime = 0;
  bool isPressAdd = false, isPressReduce = false;

  Ptr<Label> label_Name, label_Name2;  // the level before and after
  Ptr<Label> label_selectCount;
  Ptr<PellixButtonCurrency> butPrice;

 private:
  void bindCountBar(const Node* bar);
  void choose(int count);
  void hold(bool& isHeld, bool down);
  void askForCount(Node*);
  void takeTyped(const std::string& text);
};

// Tells what signing brings; its template says it all.
class ContractBuyDialog : public DialogBehaviour {};

}  // namespace game
