// Widgets for goals that no screen of the game creates. They are there for scripts and templates, which name them.
#pragma once
#include "tasks/goal_screens.h"

namespace game {

struct MissionBean;

struct TaskOtherItem_Data1 : GridItem_Data {
  bool isStaffTaskLock = false;
  Ref<Task_StaffsBean> taskDef_staff;
  Ref<StaffBean> staffBean;
};

// A task that a girl can ask for later. Its template is "Task/TaskStaffRoomItem".
class TaskChild_OtherItem1 : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  bool getlock() const { return true; }
  void onEvent_but_getReward(Node*);

  void onCreate() override;

  Ptr<Label> label_Title, label_Desc, label_LockDescTitle, label_LockDesc;
  Ptr<Node> obj_Revice, locknode, unlocknode;
  List<Ptr<ItemRewardItem>> items;
  Ref<Task_StaffsBean> staffDef;
  Ref<StaffBean> staffBean;
  bool isStaffTaskLock = false;
};

// The row of a mission, which always stays empty. Its template is "Task/TaskItem".
class TaskItem : public Component {
 public:
  void setTaskBean(int index, const Ref<MissionBean>& bean) {}
  void onEvent_but_Look(Node*) {}
  void onEvent_but_IMFinish(Node*);

  void onCreate() override;
  void onStart() override;
};

class AchieveTipFlag : public Component {
 public:
  void setShowTipFlag(bool shown) { node->child("TipFlag")->setActive(shown); }
  void onCreate() override { setShowTipFlag(false); }
};

class AchieveTip : public Component {
 public:
  void setInfo();
  void adjustBoxCollider(Label* label) {}
  void onCreate() override { scrollView = node->child<ScrollView>("textbg"); }

  Ptr<ScrollView> scrollView;
};

// A ring that fills, with a dot at the end of its filled part. Its template is "Task/RollProgress".
class RollProgress : public Component {
 public:
  void setBeanDef(const Ref<MissionBean>& mission);
  Ref<MissionBean> getBean() const { return bean; }
  void setProgress(float value, float targetValue);  // in percent
  float getProgress() const { return targetProgress; }
  int getWeight() const { return 0; }

  void onCreate() override;
  void onFrame() override;

  Ptr<Node> panel_Lock;
  Ptr<Sprite> sprite_ProgressGB, sprite_Progress, pointSprite;
  Ptr<PaintNode> paintNode;
  Ref<MissionBean> bean;
  float targetProgress = 0;
  bool showProgress = false;  // whether the ring is still filling
  float startTime = 0;        // in seconds
};

}  // namespace game
