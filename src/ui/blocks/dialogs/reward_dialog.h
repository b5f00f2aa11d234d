// Shows what the player has just received, in one row.
#pragma once
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/dialog_pool.h"

namespace game {

class GridAdapter;
class PellixButton;

struct RewardDialogLoopDat : BasePoolDat {
  List<Ref<RewardBean>> rewardList;
  callbackInt callInt;   // called when the dialog is closed
  std::string title;     // empty: the usual title
  bool isGreat = false;  // celebrated with confetti

  void open() override;
};

// Rewards that e.g. a wheel or a battle is just revealing.
struct UnseenReward : RewardDialogLoopDat {
  Ptr<Component> show;
  bool isBeingRevealed() const override { return bool(show); }
};

class UIRewardInteface : public DialogBehaviour {
 public:
  void setRewardData(const Ref<RewardDialogLoopDat>& waiting);
  void setTitle(const std::string& text);
  void setJustShow();  // for a list that is only looked at, without celebrating

  void closeDialog(Node* obj) override;
  void clickNullZone(Node* obj) override { closeDialog(obj); }

  void onCreate() override;

  Ref<RewardDialogLoopDat> loopDat;
  Ptr<GridAdapter> grid;
  Ptr<Node> itemReward;
  Ptr<Label> label_title;
  Ptr<Node> obj_Light, obj_Decro;
  Ptr<PellixButton> button;
  List<Ref<RewardBean>> reward;  // equal items are added up

 private:
  bool bringsMonthCardLesson() const;
};

}  // namespace game
