// The family's kitchen. Its four workbenches are everybody's at once: each member sees only his own batches on them.
// The parts of a bench are named like those of a stove (restaurant/actors/role.h); zuo: cook; ling: collect; ren: girl.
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
  void zuocai(bool flag);  // steam, and the bobbing of what stands on it
  void setPersonAnim(const Ref<StaffBean>& bean);

  // ---- taps
  void selectren();
  void onEvent_but_Click(Node*);
  void onEvent_button(Node* button);

  void onCreate() override;
  void onFrame() override;

  int index = 0, type = -1;
  Ref<PomFamilyCookingSequence> seq;
  Ref<StaffBean> selectstaffbean;  // only the open window knows of her, until she cooks
  bool zuocaiflag = false;

  Ptr<Node> butgen, but, agroot, agroot1, renroot;
  Ptr<Label> namelabel, shejiaopaolabel;
  Ptr<PellixButton> zuobut, lingbut;
  Ptr<UIDovPlayer> shejiaopaopaintnode, shejiaocaipaintnode;  // the bubble with the time, and its dish
  Ptr<UIDovPlayer> paopaintnode, paoiconpaintnode;            // the one that asks for a tap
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
