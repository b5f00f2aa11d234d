// The player's VIP level, what each level grants, and its gift, which can be bought once.
#pragma once
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class VipDialog : public DialogBehaviour {
 public:
  void init();          // turns to the player's own level
  void refreshState();  // fills the whole dialog anew
  void refreshShow();   // refreshes whether the gift can be bought

  void onEvent_but_ArrowLeft(Node*) { turnTo(showVipLevel - 1); }
  void onEvent_but_ArrowRight(Node*) { turnTo(showVipLevel + 1); }
  void onEvent_but_getReward(Node*);
  void onEvent_but_Close(Node* obj) { closeDialog(obj); }

  void onCreate() override;
  void onStart() override { init(); }
  void uiUpdate() override { refreshShow(); }

  int showVipLevel = 1;

  // ---- the player's card
  Ptr<HeadIcon> imgNode;
  Ptr<Node> sex_girl, sex_boy;
  Ptr<Label> label_Name, label_VipLv, label_VipContent;
  Ptr<UIProgressNormal> sprite_Pro;

  // ---- the level's page
  Ptr<Label> label_VipTitle, label_RewardContent, label_vipReward, label_ShowPrice;
  Ptr<GridAdapter> rewardGrid;
  Ptr<Node> rewardItem;  // template
  Ptr<PellixButtonCurrency> but_getReward;
  Ptr<Node> obj_Finish;

 private:
  void turnTo(int level);
  void showPlayer();
  void showProgress();
};

}  // namespace game
