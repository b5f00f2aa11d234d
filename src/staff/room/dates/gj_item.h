// One spot for a date ("gj", guangjie: outing) as a cell with its name and price. For pages that list spots instead of
// showing the map.
#pragma once
#include "staff/room/dates/wu_ju_qing_node.h"

namespace game {

class GJItem : public Component {
 public:
  void refresh(const Ref<PomStaffShopping>& record, int i, WuJuQingNode* page);
  void refresh();
  void onEvent_button(Node* button);
  void gogogo();
  static std::string gettimestringbyint(int64_t seconds) { return WuJuQingNode::gettimestringbyint(seconds); }

  void onStart() override;

  // ---- set by its template. qian: coins; zuan: crystals
  Ptr<Label> titlelabel, qianlabel, butlabel, butfreelabel;
  Ptr<Node> gobut, gobutfreenode, qianiconnode, zuaniconnode, pn0node, pn1node;

  Ptr<PaintNode> paintNode0, paintNode1;
  Ref<PomStaffShopping> bean;
  int index = 0;  // index of the spot
  Ptr<WuJuQingNode> wjqnode;
};

}  // namespace game
