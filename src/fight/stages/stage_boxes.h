// The chests that the stars of a chapter open.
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

  // ---- named by the template
  List<Ptr<RewardItem_Count>> rewards;
  Ptr<Label> xinnumlabel;  // stars that he has, and needs
  Ptr<Node> butgen, lingnode;
};

class StageBoxInterface : public DialogBehaviour {
 public:
  static inline Ptr<StageBoxInterface> instance;

  void initlist();                                    // of the chapter that the map shows
  void initC_OrderDef(Rows<FightBoxDefBean>& boxes);  // those that he has emptied go last

  void onCreate() override;

  // ---- named by the template
  Ptr<GridAdapter> grid;
  Ptr<Node> obj_item;
};

}  // namespace game
