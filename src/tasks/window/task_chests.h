// Finished daily tasks earn activity points, which open chests: several each day, and one after the other each week.
#pragma once
#include "engine/touch/buttons.h"
#include "tasks/goal_screens.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// One chest. It glows if it can be opened. Otherwise a tap shows the contents of all daily or of all weekly chests.
class TaskChestItem : public Component {
 public:
  void refreshState();
  void onEvent_clickItem(Node*);
  void showReward() const;

  void onCreate() override;

  Ptr<UIDovPlayer> catPlayer;
  Ptr<Node> light;
  int curActiveNum = 0;
  Ref<Task_Daily_VitalityBean> def;
  int index = 0;  // among the daily or the weekly chests

 protected:
  void showChest(const Ref<Task_Daily_VitalityBean>& chest);

 private:
  bool isWeekly() const { return def->MonitorType == Monitor::weekPoints; }
  bool isReached() const { return curActiveNum >= def->MonitorValue; }
};

class TaskDailyRewardItem : public TaskChestItem {
 public:
  void setNowActive(int value, int place);
  void setValueShow(const std::string& text) { label_Value->setText(text); }
  void setRewardBean(const Ref<Task_Daily_VitalityBean>& chest) { showChest(chest); }

  Ptr<Label> label_Value;
};

class TaskWeekRewardItem : public TaskChestItem {
 public:
  void setNowActive(int value);  // shows the first chest that is still closed
  void setRewardBean(const Ref<Task_Daily_VitalityBean>& chest, int place);
};

// Shows the points of the day or of the week, and refreshes them in every frame.
class TaskPointsPanel : public GridItem {
 public:
  virtual void refreshProgress(bool isForceUpdate) {}
  void init() { refreshProgress(false); }
  void uiUpdate() override { refreshProgress(false); }
  void onStart() override { init(); }

  int maxActive = 125, curActiveNum = 0, lastCurActiveNum = -1;

 protected:
  bool takesChange(int points, bool isForced);  // false if the points are the same as before
};

class TaskDailyReward : public TaskPointsPanel {
 public:
  static int isCouldGetReward();  // how many chests can be opened
  void refreshProgress(bool isForceUpdate) override;
  void initRewards(int points);

  void onCreate() override;

  static inline Ptr<TaskDailyReward> instance;
  Ptr<Label> label_Avtive;
  Ptr<UIProgressNormal> progress;
  Ptr<Node> dailyItem, obj_DailyRewards;
};

class TaskWeekReward : public TaskPointsPanel {
 public:
  static int isCouldGetReward();
  void refreshProgress(bool isForceUpdate) override;

  void onCreate() override;

  static inline Ptr<TaskWeekReward> instance;
  Ptr<Label> label_Tip;
  Ptr<TaskWeekRewardItem> rewardItem;
};

// ---- the dialog with the contents of all chests

class TaskRewardDialog : public DialogBehaviour {
 public:
  static constexpr int DAILY = 0, WEEKLY = 1;

  void setType(int type);
  void onCreate() override;

  Ptr<ScrollView> scrollView;
  Ptr<Grid> grid;
  Ptr<Node> obj_Item;
};

class TaskRewardDialogItem : public Component {
 public:
  void setDef(int type, const Ref<Task_Daily_VitalityBean>& defBean);

  void onCreate() override { label_Title = node->child<Label>("Label"); }
  void onStart() override;

  Ptr<Label> label_Title;
};

}  // namespace game
