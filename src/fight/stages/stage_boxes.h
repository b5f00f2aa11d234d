// The chests of a chapter. Each opens with a certain number of stars.
#pragma once
#include "defs/rows/fight.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

struct StageBoxItem_Data : GridItem_Data {
  int index = 0;
  Ref<FightBoxDefBean> fbdb;
  int bigpoint = 0;  // the chapter, from 1
};

// "Ling": to claim; "gen": root, the node that holds something.
class StageBoxItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_btn(Node*);

  void onCreate() override;

  Ref<StageBoxItem_Data> mydata;
  Ptr<PellixButton> lingbut;

  // ---- set by the template
  List<Ptr<RewardItem_Count>> rewards;
  Ptr<Label> xinnumlabel;  // stars that the player has and needs
  Ptr<Node> butgen, lingnode;
};

class StageBoxInterface : public DialogBehaviour {
 public:
  static inline Ptr<StageBoxInterface> instance;

  void initlist();                                    // shows the chests of the chapter on the map
  void initC_OrderDef(Rows<FightBoxDefBean>& boxes);  // sorts the emptied ones to the end

  void onCreate() override;

  // ---- set by the template
  Ptr<GridAdapter> grid;
  Ptr<Node> obj_item;
};

}  // namespace game
