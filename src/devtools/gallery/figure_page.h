// The gallery's page of animated things: one of each kind of paint node.
#pragma once
#include "anim/dolls/a_paint_node.h"
#include "anim/skeleton/apaint_node_skel.h"
#include "anim/skeleton/spaint_node.h"

namespace game {

class FigurePage : public Component {
 public:
  void turnRound();  // the waitress and all her copies
  void changeClothes();

  void onStart() override;
  void onFrame() override;

  Ptr<SPaintNode> waitress;
  List<Ptr<SPaintNode>> copies;
  Ptr<APaintNodeSkel> girl;
  List<Ptr<APaintNode>> dolls;

 private:
  void addWaitress();
  void addDolls();
  void addSweets();
  void addIcons();

  int outfit_ = 0;
};

// A delivery car that drives to and fro, with its stars.
class GalleryCar : public Component {
 public:
  void onStart() override;
};

}  // namespace game
