// The rows of the task window's lists. Each follows its task in every frame.
#pragma once
#include "tasks/goal_screens.h"

namespace game {

// What all of them have: words, a bar, and a mark for what is done.
class TaskRow : public GridItem {
 public:
  Ptr<Label> label_Title;
  Ptr<UIProgressNormal> bgBarProgress;
  Ptr<Node> obj_Finished;

 protected:
  bool bindOnce();  // whether this was the first time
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
  void onEvent_but_Look(Node*);  // its guide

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
  bool isStaffTaskLock = false;  // only its words are shown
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

  void onEvent_but_Look(Node*);  // to where it is done
  void onEvent_but_getReward(Node*);

  Ptr<Node> obj_Active;  // the points of a daily task
  Ptr<Label> label_Active;
  Ptr<PellixButton> obj_Look, obj_getReward;
  List<Ptr<ItemRewardItem>> items;
  int taskType = 0;
  Ref<PomTask> bean;
  Ref<Task_DailyBean> dailyDef;
  Ref<Task_StaffsBean> staffDef;
  Ref<Task_Customer_ChildsBean> customerDef;
  bool isStaffTask_Unlock = false;  // despite its name: locked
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
