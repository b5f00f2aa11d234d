// Pages of the gallery: the large figures of the girls.
#pragma once
#include "staff/figure/layer_node_new.h"

namespace game {

// All girls, each with another expression.
class CastPage : public Component {
 public:
  void nextExpressions();
  void nextMotions();  // each girl plays another motion, so that two calls show all of them

  void onStart() override;

  Ptr<LayerNodeNew> canvas;
  Ptr<Node> caption;

 private:
  int expression_ = 0, motion_ = 0;
};

// One girl in everything that she can wear.
class WardrobePage : public Component {
 public:
  void nextGirl();

  void onStart() override { nextGirl(); }

  Ptr<Node> row;

 private:
  int girl_ = -1;
};

}  // namespace game
