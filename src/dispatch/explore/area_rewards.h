// The rewards that a run can bring. Counts and chances depend on the area's level and on the girls in the dialog's
// slots.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/reward_bean.h"
#include "ui/blocks/cells/progress.h"

namespace game {

struct StaffBean;

// What the three kinds share: a picture that explains the reward while it is pressed.
class AreaReward : public Component {
 public:
  void setRewardBean(const Ref<RewardBean>& reward);  // null hides it

  Ptr<UIDovPlayer> player;
  Ref<RewardBean> bean;

 protected:
  virtual void show() = 0;
  void takeIcon(UIDovPlayer* icon);
};

// A reward that is always found.
class PublicityRewardItem : public AreaReward {
 public:
  void onCreate() override;
  void onFrame() override;

  List<Ptr<Node>> bgs;  // frames; index: quality
  Ptr<Label> label_Count;
  Ptr<Sprite> badge;  // the background of the count

 protected:
  void show() override;
  void showInFrame(int depth);
  virtual void showYield(int level, const Array<Ref<StaffBean>>& team);
};

// A reward that is found with some luck. It shows its chance.
class PublicityRewardItem_Procent : public PublicityRewardItem {
 public:
  void onCreate() override;

  Ptr<UIProgressNormal> progress;

 protected:
  void show() override;
  void showYield(int level, const Array<Ref<StaffBean>>& team) override;
};

// The area's own treasure.
class PublicityRewardItem_SP : public AreaReward {
 public:
  void onCreate() override;

  Ptr<Label> label_Name;

 protected:
  void show() override;
};

}  // namespace game
