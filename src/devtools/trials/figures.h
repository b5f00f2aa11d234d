// Trials of figures, small and large.
#pragma once
#include "anim/skeleton/ui_skel_node.h"
#include "staff/figure/layer_node_new.h"

namespace game {

// A girl read straight from her files. While T is held she changes her face; C takes that back.
class skeltest : public Component {
 public:
  void onStart() override;
  void onFrame() override;

  Ptr<Node> p2;
  Ptr<UISkelNode> spaintnode2;
};

// Makes a thousand pieces and ends them, to compare the memory before and after. K frees what nobody holds.
class skeltest1 : public Component {
 public:
  void onStart() override;
  void onFrame() override;

  Ptr<Node> tex, tex1, tex2;  // their holder; the buttons that fill and empty it

 private:
  void fill(Node*);
  void empty(Node*);
};

// cishi: trial.
class layer2dcishi : public Component {
 public:
  void onStart() override;

  Ptr<Node> but, but2;  // another stage; a girl
  Ptr<LayerNodeNew> layernode;
};

}  // namespace game
