// The contract of a season. Its tasks earn experience, and each level has rewards on three tracks.
#pragma once
#include "engine/touch/buttons.h"
#include "tasks/contract/contract_panels.h"
#include "ui/blocks/dialogs/counting_dialog.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

Ref<PomContract> currentContract();  // null between two seasons

class ContractInteface : public DialogBehaviour {
 public:
  static constexpr int REWARDS = 0, TASKS = 1;  // the tabs

  static ContractInteface* getInstance() { return instance.get(); }
  static int getTipCount();  // number in the red dot of the button that opens the window

  void setlisttype(int type);
  void refreshinfo();
  void refreshtip();

  void onEvent_Up(Node*);
  void onEvent_All(Node*);
  void onEvent_but_help(Node*);

  void onCreate() override;
  void onStart() override;

  static inline Ptr<ContractInteface> instance;
  static inline int staticlisttype = REWARDS;  // the last tab, on which the window opens again
  static inline int rewardcount = -1;          // how many can be claimed; -1 if they haven't been counted
  int listtype = -1;
  Ref<PomContract> contract;

  Ptr<Label> namelabel, timelabel, lvlabel;
  Ptr<UIProgressNormal> jindutiao;  // "jindutiao" means progress bar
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

// The dialog for buying levels with crystals.
class ContractLevelup : public CountingDialog {
 public:
  ContractLevelup() : CountingDialog(0, 1) {}
  void setData(const Ref<PomContract>& contract);
  void refreshInfo() override;

  void onEvent_but_minCount(Node*) { choose(1); }
  void onEvent_but_Confrim(Node* obj);

  void onCreate() override;

  Ref<PomContract> bean;
  Ptr<Label> label_Name, label_Name2;  // the level before and after
  Ptr<PellixButtonCurrency> butPrice;

 private:
  int shownLevel_ = 0;
};

// Tells what signing the contract brings. All of its text is in the template.
class ContractBuyDialog : public DialogBehaviour {
 public:
  void openShop(Node*);
};

}  // namespace game
