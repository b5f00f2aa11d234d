// The two tabs of the contract window, and their rows.
#pragma once
#include "tasks/window/task_rows.h"

namespace game {

// ---- rewards

struct ContractLevelItem_Data : GridItem_Data {
  Ref<Contract_RewardBean> bean;
};

// The row of one level. Its three lists have the track as their index.
class ContractLevelItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void refreshui();
  void GetReward(int track);

  void onStart() override;

  Array<Ptr<RewardItem_Count>> icons;
  Array<Ptr<Node>> lings;  // "ling" means claim: marks rewards that can be claimed
  Array<Ptr<Node>> gous;   // "gou" means tick: marks claimed rewards
  Ptr<Label> lvlabel;
  Ref<Contract_RewardBean> bean;
  Ref<PomContract> contract;
  bool staticflag = false;  // whether this is the preview beside the list
};

class ContractPanel0 : public Component {
 public:
  void refreshlist();
  void refresh();  // scrolls to the first level that has something to claim
  void correctScrollView_Item(int showIndex);
  void setnext5item();  // previews the next level beyond the visible ones that is a multiple of 5

  void onStart() override { refresh(); }
  void onFrame() override { setnext5item(); }

  Ptr<GridAdapter> grid;
  Ptr<Panel> scrollPanel;
  Ptr<Node> itemObject;
  Ptr<ContractLevelItem> gooditem;
  Ref<PomContract> contract;
  Rows<Contract_RewardBean> datas;
  int next5index = -1;
};

// ---- tasks

inline const std::string kWeekIsFull = "本周经验已满";

struct ContractTaskItem_Data : GridItem_Data {
  Ref<PomTaskContract> taskBean;
};

class ContractTaskItem : public TaskRow {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override { setTaskBean(data.as<ContractTaskItem_Data>()->taskBean); }
  void setTaskBean(const Ref<PomTaskContract>& task);

  void onEvent_but_Go(Node*);
  void onEvent_but_Look(Node*);  // claims the reward

  Ptr<Label> label_exp;
  Ptr<PellixButton> obj_Go, obj_Look;
  Ref<PomTaskContract> bean;
  Ref<Contract_TaskBean> def;
};

class ContractPanel1 : public Component {
 public:
  void refreshlist();

  Ptr<GridAdapter> grid, grid1;  // weekly tasks; daily tasks
  Ptr<Node> itemObject;
  Ptr<Label> explabel;
  Ref<PomContract> contract;
};

}  // namespace game
