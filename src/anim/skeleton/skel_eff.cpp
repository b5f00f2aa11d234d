/*
 * Shows one action of the model "Eff" over a person or on a button. iinit() builds and starts it;
 * the owner then calls logic(), which steps it and copies its end to `over`. With any other `k`
 * nothing is built, and the remaining methods do nothing.
 */
#include "anim/skeleton/skel_eff.h"

#include "anim/skeleton/flourish.h"
#include "api/restaurant.h"
#include "engine/template/template.h"

namespace game {

static Vec2 placeOverPerson(int sk) {
  switch (sk) {
    case Flourish::smitten:
    case Flourish::call: return {0, 150};
    case Flourish::heatIsRight: return {0, 260};
    case Flourish::luckyBell: return {-34, 108};
    case Flourish::dishFromNowhere: return {-47, 63};
    case Flourish::find: return {-11, 103};
    default: return {0, MapEffects::standsOverhead(sk) ? 230.f : 0};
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
    // The forced play has just set the depth to 1000, so this lower one must come after it.
    return xgpaintnode->setdepth(100);
  }
  xgpaintnode->playActionForce(sk, true);
  xgpaintnode->node->setPosition(placeOverPerson(sk));
  if (sk == Flourish::call) xgpaintnode->node->setScale({1, 0.5f, 1});
  if (ok == 1) xgpaintnode->setColor({1, 0, 0});
}

void SkelEff::logic() {
  if (!xgpaintnode) return;
  xgpaintnode->logic();
  // The action loops, so this turns true at the end of the first round and stays true.
  over = xgpaintnode->isCurrEnd;
}

void SkelEff::setdepth() {
  if (xgpaintnode) setdepth(MapEffects::depthOver(linkrole));
}

void SkelEff::setdepth(int dp) {
  if (xgpaintnode) xgpaintnode->setdepth(dp);
}

}  // namespace game
