// The pages of the task window for guests and branches, and the strips at the bottom of the pages, which show the
// rewards.
#pragma once
#include "tasks/goal_screens.h"

namespace game {

// A strip: five cells with rewards, and the button that claims them.
class TaskRewardStrip : public Component {
 public:
  virtual void onEvent_GetReward(Node*) {}

  List<Ptr<RewardItem_Count>> obj_RewardList;
  Ptr<PellixButton> but_Reward;
  RewardList rewardList;
  int taskType = 0, taskId = 0;  // tell which icon the page belongs to

 protected:
  void addCellsAndButton(int firstX, int buttonY);
  void showRewards(const RewardList& rewards);  // null leaves a cell empty
  void showClaimable(bool claimable);
};

// The strip of the main line or of a commission.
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
  bool isRemoved = false;  // whether the commission has expired and its icon was removed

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

// The page with the wishes of a guest.
class TaskCustomer : public Component {
 public:
  void setPomTask(const Ref<PomTaskCustomer>& group, int taskType, int taskId);
  void onCreate() override;

  Ptr<GridAdapter> grid_CustomerTask;
  Ptr<CustomerTaskReward> CustomerTask_Rewards;
  Ptr<Label> label_TaskTitle;
  Ptr<Node> obj_HWL, obj_HWR, item_Other;
};

// The page of branches.
class TaskFeeders : public Component {
 public:
  void initList(bool isKeepPosition);
  void addItem(const List<Ref<PomTask>>& tasks);

  static inline Ptr<TaskFeeders> instance;
  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid_FeederTask;
};

}  // namespace game
