// Trials of figures, small and large.
#pragma once
#include "anim/skeleton/ui_skel_node.h"
#include "staff/figure/layer_node_new.h"

namespace game {

// A girl who is read directly from her files. Holding T changes her expression, holding C changes it back.
class skeltest : public Component {
 public:
  void onStart() override;
  void onFrame() override;

  Ptr<Node> p2;
  Ptr<UISkelNode> spaintnode2;
};

// Creates a thousand pieces of furniture and destroys them, to compare the memory before and after. K releases
// resources that nobody uses.
class skeltest1 : public Component {
 public:
  void onStart() override;
  void onFrame() override;

  Ptr<Node> tex, tex1, tex2;  // the parent of the pieces, and the buttons that fill and empty it

 private:
  void fill(Node*);
  void empty(Node*);
};

// cishi: trial.
class layer2dcishi : public Component {
 public:
  void onStart() override;

  Ptr<Node> but, but2;  // buttons that add another stage, and a girl
  Ptr<LayerNodeNew> layernode;
};

}  // namespace game
