// The gallery's pages of the girls seen large.
#pragma once
#include "staff/figure/layer_node_new.h"

namespace game {

// All of them, each in another mood.
class CastPage : public Component {
 public:
  void nextExpressions();
  void nextMotions();  // every girl plays another one, and so all are seen in two rounds

  void onStart() override;

  Ptr<LayerNodeNew> canvas;
  Ptr<Node> caption;

 private:
  int expression_ = 0, motion_ = 0;
};

// One of them in all that there is to wear.
class WardrobePage : public Component {
 public:
  void nextGirl();

  void onStart() override { nextGirl(); }

  Ptr<Node> row;

 private:
  int girl_ = -1;
};

}  // namespace game
