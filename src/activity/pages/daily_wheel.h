// The wheel with twelve prizes. The player can turn it a few times a day, more often with a higher VIP level.
#pragma once
#include "defs/reading/cells.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class UIDovPlayer;
class UISwitchButton;
struct UnseenReward;

class RollRewardInteface : public DialogBehaviour {
 public:
  bool setData(const List<int>& ids);  // rows of `RollWheelData`; false unless there are twelve
  void refreshState();

  // ---- a turn
  void onEvent_butRoll(Node*);
  void startRolling(const Ref<RewardBean>& prize, float angle);
  void showFinishReward();
  void showReward(const Ref<RewardBean>& reward);

  void closeDialog(Node* obj) override;  // does nothing while the wheel turns
  void clickNullZone(Node* obj) override;
  bool handleBackKey() override;  // always closes it: the back key isn't pressed by accident
  void onCreate() override;
  void onFrame() override;

  RewardList beans;             // index: field
  Ptr<Node> rollItem, rollPan;  // "pan" means disc
  Ptr<Picture> bg0;
  Ptr<Label> label_RollTip;

  List<Ptr<Node>> lightPrefab;
  List<Ptr<UISwitchButton>> lightButtons;
  int radius = 328;
  int behavDelay = 0, liangIndex = 0;  // "liang" means lit: how far the lights have moved on

  Ref<RewardBean> showRewardBean;
  RewardList rewards;
  bool rolling = false;
  int curIndex = 0;  // the field under the pointer

 private:
  void addLights();
  void placeLights();
  void turnTo(const RewardList& granted);

  Ref<UnseenReward> unseen_;
};

class RollRewardItem : public Component {
 public:
  void setRollBean(const Ref<RewardBean>& prize, bool onArrow);
  void onCreate() override;

  Ptr<Label> label_Count;
  Ptr<UIDovPlayer> paintNode;
  Ref<RewardBean> bean;
  bool isArrow = false;
};

}  // namespace game
