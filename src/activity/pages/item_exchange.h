// The page on which the player exchanges items for others. Each trade has a row; a tap on its reward makes the trade.
#pragma once
#include "activity/pages/reward_pages.h"

namespace game {

class PellixButton;
class RewardItem_Count;

class Mode_CovertMore : public ActivityListPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void initConvertList();
  void onCreate() override { setUpList("Activity/RewardItemMore"); }
};

struct Activity_RewardItemMore_Data : ActivityRow_Data {};

class Activity_RewardItemMore : public ActivityRow {
 public:
  static int64_t getSum(int type, int id, const Ref<PomActive>& pomActive);  // how many the player has

  void setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) override;
  void initRewardList();
  void refreshShow() override;
  void onEvent_but_Click(Node*) { claim(); }
  void onCreate() override;

  Ptr<Node> grid, obj_Arrow, obj_Finish;
  Ptr<Node> obj_Reward, obj_Add, HadLabel, obj_Light;  // templates
  Ptr<Label> label_Time;
  List<Ptr<Label>> labelCost;  // how many the player has of each cost
  List<Ptr<Node>> lights;      // behind the rewards; shown while the trade can be made

 private:
  Node* lay(const Ptr<Node>& original, int x, int y);
  bool showHoldings();  // refreshes `labelCost`; true if the player has enough
  bool isOnOffer(bool hasEnough) const;

  List<Ptr<Node>> laid_;
  Ptr<PellixButton> trade_;
};

}  // namespace game
