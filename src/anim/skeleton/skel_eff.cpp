#include "anim/skeleton/skel_eff.h"

#include "engine/template/template.h"

namespace game {

void SkelEff::create(Node* target) {
  node->setParent(target);
  node->setScale(1);
  node->setPosition({});
}

void SkelEff::iinit(int k, int sk, int ok, bool overhead) {
  if (k != 0 && k != 1) return;
  xgpaintnode = addChild(node.get(), templateNode("Prefabs/vapaintnodeskel"))->get<APaintNodeSkel>();
  xgpaintnode->create1(node.get(), "Eff", "Eff");
  xgpaintnode->playActionForce(sk, true);
  if (k == 1) return xgpaintnode->setdepth(100);
  place(sk, overhead);
  if (ok == 1) xgpaintnode->setColor({1, 0, 0});
}

void SkelEff::place(int sk, bool overhead) {
  const auto at = [sk, overhead]() -> Vec2 {
    switch (sk) {
      case 5:
      case 6: return {0, 150};
      case 13: return {0, 260};
      case 14: return {-34, 108};
      case 34: return {-47, 63};
      case 40: return {-11, 103};
      default: return {0, sk > 13 && overhead ? 230.f : 0};
    }
  };
  xgpaintnode->node->setPosition(at());
  if (sk == 6) xgpaintnode->node->setScale({1, 0.5f, 1});
}

void SkelEff::logic() {
  if (!xgpaintnode) return;
  xgpaintnode->logic();
  over = xgpaintnode->isCurrEnd;
}

void SkelEff::setdepth(int dp) {
  if (xgpaintnode) xgpaintnode->setdepth(dp);
}

}  // namespace game
