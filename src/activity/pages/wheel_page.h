// The page with sixteen prizes in a ring. The server draws one. Then a light runs round twice and stops on this prize.
#pragma once
#include "activity/pages/activity_page.h"

namespace game {

class RewardItem_Count;
class UIDovPlayer;
struct UnseenReward;

class Mode_RollWheel : public ActivityPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void onEvent_but_Start(Node*);

  // ---- the spin
  void startRoll(int index);
  void runRoll();
  void showSelectRect(int index);
  void showRewardFinish();

  void onCreate() override;
  void onFrame() override;

  Ptr<Node> obj_Rewards, rect, but_Consume;
  Ptr<Label> label_But, label_Price, label_TotleTip;
  Ptr<UIDovPlayer> player;  // shows what a draw costs
  Ptr<Sprite> sprite_Totle;
  List<Ptr<RewardItem_Count>> rewardObjects;
  Ptr<PellixButton> but_Free;

  bool isRolling = false;
  Ref<RewardBean> rewardBean;
  int rewardIndex = -1;
  float speed = 0;                  // counts down to the next step
  int curIndex = 0, stepIndex = 0;  // steps taken; steps in all

 private:
  void showPrice(const Ref<PomActiveReward>& row);
  void spinTo(const RewardList& granted);

  Ref<UnseenReward> unseen_;
};

}  // namespace game
