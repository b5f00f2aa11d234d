// Achievements: a tab for each group, its goals, and above them the next of the group's three crowns.
#pragma once
#include "tasks/goal_screens.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class AchieveInteface : public DialogBehaviour {
 public:
  static AchieveInteface* getInstance() { return instance.get(); }
  static void refreshContent();  // refreshes the rows if the window is open

  void refulshGrid();
  void initKindGrid();
  void InitGrid(int group);
  void refreshTipFlag();
  void refreshReward();  // refreshes the line about the next crown

  void onToggle_TopEvent(int itemId);
  void onEvent_but_reward(Node*);

  void onCreate() override;
  void onStart() override { refulshGrid(); }
  void closeDialog(Node* obj) override;

  static inline Ptr<AchieveInteface> instance;
  int groupId = -1;
  List<Ref<PomTaskAchievement>> achievements;  // of the chosen group, in the order shown

  Ptr<IconTable> kindGrid;
  Ptr<GridAdapter> achieveGrid;
  Ptr<Node> obj_TopReward;
  Ptr<Label> label_Index;
  Ptr<UIDovPlayer> rewardIcon;
  Ptr<PellixButton> but_Reward;
};

struct AchieveItem_Data : GridItem_Data {
  Ref<PomTaskAchievement> bean;
  Ref<AchievementDefBean> def;
};

class AchieveItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setAchieveBean(const Ref<PomTaskAchievement>& goal, const Ref<AchievementDefBean>& row);
  void refreshInfo();
  void onEvent_ReviceReward(Node*);

  void onCreate() override;
  void uiUpdate() override { refreshInfo(); }

  Ptr<Label> label_Tile, label_Tile2;
  Ptr<UIProgressNormal> uiSlider;
  Ptr<RewardItem_Count> rewardItem;
  Ptr<PellixButton> rewardButton;
  Ptr<Node> finishIcon;
  Ptr<UIDovPlayer> player;
  Ref<PomTaskAchievement> bean;
  Ref<AchievementDefBean> def;
};

}  // namespace game
