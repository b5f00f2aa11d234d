#include "anim/skeleton/skel_eff.h"

#include "api/restaurant.h"
#include "engine/template/template.h"

namespace game {

static Vec2 placeOverPerson(int sk) {
  constexpr int kLastPlain = 13;  // the later ones have a row in the map's table of effects
  switch (sk) {
    case 5:
    case 6: return {0, 150};
    case 13: return {0, 260};
    case 14: return {-34, 108};
    case 34: return {-47, 63};
    case 40: return {-11, 103};
    default: return {0, sk > kLastPlain && MapEffects::standsOverhead(sk) ? 230.f : 0};
  }
}

void SkelEff::iinit(int k, int sk, int ok, Ptr<Role> r) {
  enum { overPerson, onButton };
  linkrole = r;
  if (k != overPerson && k != onButton) return;
  xgpaintnode = addChild(node.get(), templateNode("Prefabs/vapaintnodeskel"))->get<APaintNodeSkel>();
  xgpaintnode->create1(node.get(), "Eff", "Eff");
  if (k == onButton) {
    xgpaintnode->playActionForce2(sk, true);
    return xgpaintnode->setdepth(100);
  }
  xgpaintnode->playActionForce(sk, true);
  xgpaintnode->node->setPosition(placeOverPerson(sk));
  if (sk == 6) xgpaintnode->node->setScale({1, 0.5f, 1});
  if (ok == 1) xgpaintnode->setColor({1, 0, 0});
}

void SkelEff::logic() {
  if (!xgpaintnode) return;
  xgpaintnode->logic();
  over = xgpaintnode->isCurrEnd;
}

void SkelEff::setdepth() {
  constexpr int kInFront = 38;
  if (xgpaintnode) setdepth(MapEffects::depthOf(linkrole) + kInFront);
}

void SkelEff::setdepth(int dp) {
  if (xgpaintnode) xgpaintnode->setdepth(dp);
}

}  // namespace game
