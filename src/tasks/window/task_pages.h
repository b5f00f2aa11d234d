// The pages of the task window that look after themselves, and the strips at the foot of a page that show its rewards.
#pragma once
#include "tasks/goal_screens.h"

namespace game {

// Five cells and the button that claims them.
class TaskRewardStrip : public Component {
 public:
  virtual void onEvent_GetReward(Node*) {}

  List<Ptr<RewardItem_Count>> obj_RewardList;
  Ptr<PellixButton> but_Reward;
  RewardList rewardList;
  int taskType = 0, taskId = 0;  // of the page's icon

 protected:
  void addCellsAndButton(int firstX, int buttonY);
  void showRewards(const RewardList& rewards);  // a none among them leaves its cell out
  void showClaimable(bool claimable);
};

// Of the main line, or of a commission.
class MainTaskRewards : public TaskRewardStrip {
 public:
  void setMissionDef(const Ref<PomTaskMainline>& line, const Ref<Task_ThreadBean>& thread);
  void setStaffTask(const Ref<PomTaskStaff>& commission, int kind, int id);
  void onEvent_GetReward(Node*) override;

  void onCreate() override;
  void onFrame() override;

  Ptr<Label> label_Favor, label_Time;
  Ref<PomTaskMainline> mainLine;
  Ref<Task_ThreadBean> def;
  Ref<PomTaskStaff> taskStaff;
  bool isRemoved = false;  // the commission has lapsed, and its icon is gone

 private:
  bool isMainLineClaimable() const { return !mainLine->isRewarded() && mainLine->isChildsFinish(); }
  void showTimeLeft();
  void claimMainLine();
};

class CustomerTaskReward : public TaskRewardStrip {
 public:
  void setMissionDef(const Ref<PomTaskCustomer>& group, const Ref<Task_CustomerBean>& row);
  void setTaskTypeId(int kind, int id);
  void onEvent_GetReward(Node*) override;

  void onCreate() override { addCellsAndButton(-260, 0); }
  void onFrame() override;

  Ref<PomTaskCustomer> customerTask;
  Ref<Task_CustomerBean> def;

 private:
  void showNextWishes(int customerId) const;
};

// A guest's wishes.
class TaskCustomer : public Component {
 public:
  void setPomTask(const Ref<PomTaskCustomer>& group, int taskType, int taskId);
  void onCreate() override;

  Ptr<GridAdapter> grid_CustomerTask;
  Ptr<CustomerTaskReward> CustomerTask_Rewards;
  Ptr<Label> label_TaskTitle;
  Ptr<Node> obj_HWL, obj_HWR, item_Other;
};

// The branches.
class TaskFeeders : public Component {
 public:
  void initList(bool isKeepPosition);
  void addItem(const List<Ref<PomTask>>& tasks);

  static inline Ptr<TaskFeeders> instance;
  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid_FeederTask;
};

}  // namespace game
