#include "restaurant/effects/skel_eff.h"

#include "anim/skeleton/flourish.h"
#include "api/restaurant.h"
#include "engine/template/template.h"

namespace game {

static Vec2 placeOverPerson(int flourish) {
  switch (flourish) {
    case Flourish::smitten:
    case Flourish::call: return {0, 150};
    case Flourish::heatIsRight: return {0, 260};
    case Flourish::luckyBell: return {-34, 108};
    case Flourish::dishFromNowhere: return {-47, 63};
    case Flourish::find: return {-11, 103};
    default: return {0, MapEffects::standsOverhead(flourish) ? 230.f : 0};
  }
}

void SkelEff::iinit(int kind, int subKind, int otherKind, Ptr<Role> role) {
  enum { overPerson, onButton };
  constexpr int inRed = 1;
  linkrole = role;
  if (kind != overPerson && kind != onButton) return;
  xgpaintnode = addChild(node.get(), templateNode("Prefabs/vapaintnodeskel"))->get<APaintNodeSkel>();
  xgpaintnode->create1(node.get(), "Eff", "Eff");
  if (kind == onButton) {
    xgpaintnode->playActionForce2(subKind, true);
    return xgpaintnode->setdepth(100);
  }
  xgpaintnode->playActionForce(subKind, true);
  xgpaintnode->node->setPosition(placeOverPerson(subKind));
  if (subKind == Flourish::call) xgpaintnode->node->setScale({1, 0.5f, 1});
  if (otherKind == inRed) xgpaintnode->setColor({1, 0, 0});
}

void SkelEff::logic() {
  if (!xgpaintnode) return;
  xgpaintnode->logic();
  over = xgpaintnode->isCurrEnd;
}

void SkelEff::setdepth() {
  if (xgpaintnode) setdepth(MapEffects::depthOver(linkrole));
}

void SkelEff::setdepth(int depth) {
  if (xgpaintnode) xgpaintnode->setdepth(depth);
}

}  // namespace game
