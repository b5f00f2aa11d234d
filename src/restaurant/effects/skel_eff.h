// A short effect over somebody's head or on a button. Its owner steps it and ends it once it is `over`.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"

namespace game {

class MapLayer;
class Role;

class SkelEff : public Component {
 public:
  void create(int id, Ptr<MapLayer> mapLayer, Node* target) { putUnder(*node, target); }
  // `kind`: 0 over a person, 1 on a button. `subKind`: the effect. `otherKind`: 1 makes one over a person red.
  void iinit(int kind, int subKind, int otherKind, Ptr<Role> role);
  void logic();
  void setdepth();  // in front of its person
  void setdepth(int depth);

  Ptr<APaintNodeSkel> xgpaintnode;  // xiaoguo: effect
  Ptr<Role> linkrole;
  bool over = false;
};

}  // namespace game
