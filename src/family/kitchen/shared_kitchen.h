// The family's kitchen. All members can use its four workbenches at the same time: on the screen each member sees only
// their own batches. The parts of a workbench are named like those of a stove (restaurant/actors/role.h); zuo: cook;
// ling: collect; ren: girl.
#pragma once
#include "anim/skeleton/spaint_node.h"
#include "family/kitchen/workbench.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

class FamilyWorkSpaceItem : public Component {
 public:
  void setindex(int position) { index = position; }

  // ---- showing
  void refresh(int);
  void refreshren();
  void refreshseq();
  void zuocai(bool flag);  // the steam, and the bobbing of what stands on the workbench
  void setPersonAnim(const Ref<StaffBean>& bean);

  // ---- taps
  void selectren();
  void onEvent_but_Click(Node*);
  void onEvent_button(Node* button);

  void onCreate() override;
  void onFrame() override;

  int index = 0, type = -1;
  Ref<PomFamilyCookingSequence> seq;
  // The chosen girl. Until she cooks, she is only remembered while the window is open.
  Ref<StaffBean> selectstaffbean;
  bool zuocaiflag = false;

  Ptr<Node> butgen, but, agroot, agroot1, renroot;
  Ptr<Label> namelabel, shejiaopaolabel;
  Ptr<PellixButton> zuobut, lingbut;
  Ptr<UIDovPlayer> shejiaopaopaintnode, shejiaocaipaintnode;  // the bubble with the time, and its dish
  Ptr<UIDovPlayer> paopaintnode, paoiconpaintnode;            // the bubble that asks for a tap, and its icon
  Ptr<UIDovPlayer> caipaintnode, yanpaintnode;
  Array<Ptr<UIDovPlayer>> paintnodearray;
  Ptr<SPaintNode> renpaintnode;

 private:
  void findBatch();
  void followBatch();
  void collect();
};

class FamilyWorkSpaceInteface : public DialogBehaviour {
 public:
  static inline Ptr<FamilyWorkSpaceInteface> instance;

  void refresh();
  void onCreate() override;
  void onFrame() override;

  Ptr<Node> butgen, closebut;
  Array<Ptr<FamilyWorkSpaceItem>> items;
};

}  // namespace game
