// A short effect over somebody's head or on a button. Its owner steps it and ends it once it is `over`.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"

namespace game {

class SkelEff : public Component {
 public:
  void create(Node* target);
  // k 0 over a person, 1 on a button; sk: which effect; ok 1 tints it red; `overhead`: one of those that stand above
  // their person.
  void iinit(int k, int sk, int ok, bool overhead = false);
  void logic();
  void setdepth(int dp);

  Ptr<APaintNodeSkel> xgpaintnode;  // xiaoguo: effect
  bool over = false;

 private:
  void place(int sk, bool overhead);
};

}  // namespace game
