// An activity whose points are earned day by day and spent in a shop of its own.
#pragma once
#include "activity/pages/activity_page.h"

namespace game {

class UIDovPlayer;

class Mode_Convert : public ActivityPage {
 public:
  void setData(const Ref<PomActive>& pomActive) override;
  void onEvent_Covert(Node*);
  void onCreate() override;
  void onFrame() override;

  Array<Ptr<Label>> labelInfo;  // today's points, by their source
  Ptr<UIDovPlayer> playerScore;
  Ptr<Label> label_Score;
  Ptr<PellixButton> button;

 private:
  void showScore();
};

// The shop.
class Activity_CovertDialog : public DialogBehaviour {
 public:
  void setData(const Ref<PomActive>& pomActive);
  void onCreate() override;
  void onFrame() override;

  Ptr<GridAdapter> gridAdapter;
  Ptr<Node> obj_RewardConvertItem;
  Ptr<UIDovPlayer> icon;
  Ptr<Label> label_Score;
  Ref<PomActive> pomActive;

 private:
  void showHoldings();
};

struct ConvertItem_Data : ActivityRow_Data {};

// One of its offers.
class ConvertItem : public ActivityRow {
 public:
  void setBean(const Ref<PomActive>& pomActive, const Ref<PomActiveReward>& activeReward) override;
  void refreshShow() override;
  void updateCountLabel(int count) { labelCount->setText("x" + std::to_string(count)); }
  void onEvent_but_click(Node*);
  void onCreate() override;

  Ptr<Label> label_Title, label_Cond0, label_Cond1, label_Cond2, labelCount, label_Button;
  Ptr<Sprite> studybutbg;
  Ptr<UIDovPlayer> player, scorePlayer;
};

// How many times he takes it.
class MutiDuiDialog : public DialogBehaviour {
 public:
  void setData(const Ref<PomActive>& pomActive, const Ref<PomActiveReward>& activeReward);
  void refreshInfo();

  void onEvent_but_addCount(Node*);
  void onEvent_but_reduceCount(Node*);
  void onEvent_but_maxCount(Node*);
  void onPress_but_Add(Node*, bool pressed);
  void onPress_but_Reduce(Node*, bool pressed);
  void onEvent_but_Centle(Node* obj) { closeDialog(obj); }
  void onEvent_but_Confrim(Node* obj);
  void onCreate() override;
  void onFrame() override;

  Ptr<Label> label_Name, label_selectCount, label_Button;
  Ptr<UIDovPlayer> player, scorePlayer;
  int selectCount = 0;
  int maxselecttCount = 0;  // what he can afford, of what is left
  int maxCount = 0;         // what is left
  Ref<PomActive> pomActive;
  Ref<PomActiveReward> activeReward;
  int64_t pressTime = 0;
  bool isPressAdd = false, isPressReduce = false;

 private:
  void askForCount();
  void takeTyped(const std::string& text);
  void choose(int count);
};

}  // namespace game
