// An activity whose points are earned day by day and spent in a shop of its own.
#pragma once
#include "activity/pages/activity_page.h"
#include "ui/blocks/dialogs/counting_dialog.h"

namespace game {

class UIDovPlayer;

class Mode_Convert : public ActivityPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void onEvent_Covert(Node*);
  void onCreate() override;
  void onFrame() override;

  Array<Ptr<Label>> labelInfo;  // today's points from each source
  Ptr<UIDovPlayer> playerScore;
  Ptr<Label> label_Score;
  Ptr<PellixButton> button;

 private:
  void showScore();
};

// The activity's shop.
class Activity_CovertDialog : public DialogBehaviour {
 public:
  void setData(const Ref<PomActive>& activity);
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

// An offer of the shop.
class ConvertItem : public ActivityRow {
 public:
  void setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) override;
  void refreshShow() override;
  void updateCountLabel(int count) { labelCount->setText("x" + std::to_string(count)); }
  void onEvent_but_click(Node*);
  void onCreate() override;

  Ptr<Label> label_Title, label_Cond0, label_Cond1, label_Cond2, labelCount, label_Button;
  Ptr<Sprite> studybutbg;
  Ptr<UIDovPlayer> player, scorePlayer;
};

// Asks how many times the player wants an offer.
class MutiDuiDialog : public CountingDialog {
 public:
  MutiDuiDialog() : CountingDialog(1, 0) {}
  void setData(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward);
  void refreshInfo() override;

  void onEvent_but_Confrim(Node* obj);
  void onCreate() override;

  Ptr<Label> label_Name, label_Button;
  Ptr<UIDovPlayer> player, scorePlayer;
  int maxCount = 0;  // how many are left; `maxselecttCount` is how many of them the player can afford
  Ref<PomActive> pomActive;
  Ref<PomActiveReward> activeReward;
};

}  // namespace game
