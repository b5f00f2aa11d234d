// Shows what a package contains, or what it can contain if that is drawn by lot.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/items.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class PackShowDialog : public DialogBehaviour {
 public:
  void setInfo(const Ref<P_PackDefBean>& bean);
  void onEvent_Confrim(Node* obj) { closeDialog(obj); }

  void onCreate() override;

  Ptr<Label> Label_Title;
  Ptr<Node> obj_Item, obj_ProtItem;  // templates of a cell: without and with a chance
  Ptr<Node> nameOfItem;              // template of the name below a cell
  Ptr<GridAdapter> grid;
  Ptr<PellixButton> but_AutoPick;

 private:
  void list(const GridAdapter::Entries& entries, Node* cell, int cellHeight);
  void shrinkTo(int listHeight);
  void addName(Node* cell, const RewardBean& item, int cellHeight);
};

struct PackShowProcentItem_Data : GridItem_Data {
  Ref<RewardBean> rewardBean;
  float procent = 0;  // 0 to 1
};

class PackShowProcentItem : public GridItem {
 public:
  void setRewardBean(const Ref<RewardBean>& bean);
  void setQuality(const Ref<RewardBean>& bean);
  void refreshInfo();
  void updateCountLabel(int count);  // also fits the badge to it
  void onEvent_Icon(Node* pressed, bool state);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;

  Ref<PackShowProcentItem_Data> temp;
  Ref<RewardBean> rewardBean;
  List<Ptr<Node>> bgs;  // frames; index: quality
  Ptr<Sprite> sprite_Count;
  Ptr<Label> label_Count;
  Ptr<UIDovPlayer> player;
  Ptr<UIProgressNormal> progress;

 private:
  void fitBadge();
};

}  // namespace game
