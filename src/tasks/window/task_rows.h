// The rows of the task window's lists. In every frame each row refreshes from its task.
#pragma once
#include "tasks/goal_screens.h"

namespace game {

// What all rows have: a title, a progress bar, and a mark for finished tasks.
class TaskRow : public GridItem {
 public:
  Ptr<Label> label_Title;
  Ptr<UIProgressNormal> bgBarProgress;
  Ptr<Node> obj_Finished;

 protected:
  bool bindOnce();  // finds the widgets; true only for the first call
  PellixButton* addButton(BUTTON_SIZE size, BUTTON_COLOR colour, const std::string& text, int x, int y,
                          ClickCallback click);
  PellixButtonCurrency* addBuyOffButton(int x, ClickCallback click);
};

// ---- a step of the main line

struct TaskMainItem_Data : GridItem_Data {
  Ref<PomTaskChild> taskBean;
};

class TaskChild_MainItem : public TaskRow {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override { setTaskBean(data.as<TaskMainItem_Data>()->taskBean); }
  void uiUpdate() override { setTaskBean(bean); }
  void setTaskBean(Ref<PomTaskChild> task);

  void onEvent_but_Go(Node*);
  void onEvent_but_IMFinish(Node*);
  void onEvent_but_Look(Node*);  // starts the task's guide

  Ptr<PellixButton> obj_Go, obj_Look;
  Ptr<PellixButtonCurrency> obj_ImFinish;
  Ref<PomTaskChild> bean;
  Ref<Task_Thread_ChildsBean> def;

 private:
  bool hasGuide() const { return def && def->GuideScript != "-1"; }
};

// ---- a task of the day, of a girl or of a guest

struct TaskOtherItem_Data : GridItem_Data {
  int taskType = 0;
  Ref<PomTask> taskBean;
  bool isStaffTaskLock = false;  // whether the task is locked; then only its text is shown
  Ref<Task_StaffsBean> taskDef_staff;
  int staffId = -1, customerId = -1;
  Ref<Task_Customer_ChildsBean> taskDef_Customer;
};

class TaskChild_OtherItem : public TaskRow {
 public:
  static void fillList(GridAdapter& list, Node* row, const List<Ref<PomTask>>& tasks,
                       const std::function<void(TaskOtherItem_Data&)>& describe);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override { refreshStatus(); }
  void setTaskBean(Ref<PomTask> task, int kind);
  void refreshStatus();

  void onEvent_but_Look(Node*);  // leads to the screen where the task is done
  void onEvent_but_getReward(Node*);

  Ptr<Node> obj_Active;  // shows the points of a daily task
  Ptr<Label> label_Active;
  Ptr<PellixButton> obj_Look, obj_getReward;
  List<Ptr<ItemRewardItem>> items;
  int taskType = 0;
  Ref<PomTask> bean;
  Ref<Task_DailyBean> dailyDef;
  Ref<Task_StaffsBean> staffDef;
  Ref<Task_Customer_ChildsBean> customerDef;
  bool isStaffTask_Unlock = false;  // despite its name, true if the task is locked
  Ref<TaskOtherItem_Data> item_Data;

 private:
  void leadToDaily() const;
};

// ---- a branch ("feeder")

struct TaskChild_Feeder_Data : GridItem_Data {
  Ref<PomTask> taskBean;
};

class TaskChild_Feeder : public TaskRow {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override { setTaskBean(data.as<TaskChild_Feeder_Data>()->taskBean); }
  void uiUpdate() override { setTaskBean(bean); }
  void setTaskBean(Ref<PomTask> task);

  void onEvent_but_Go(Node*);
  void onEvent_but_IMFinish(Node*);
  void onEvent_GetReward(Node*);

  Ptr<PellixButton> obj_Go, obj_getReward;
  Ptr<PellixButtonCurrency> obj_ImFinish;
  Ptr<Node> obj_Reward;
  Ref<PomTask> bean;
  Ref<Task_BranchDefBean> def;
};

}  // namespace game
