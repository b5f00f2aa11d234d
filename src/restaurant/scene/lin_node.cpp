#include "restaurant/scene/lin_node.h"

#include "anim/placing.h"
#include "anim/skeleton/apaint_node_skel_t.h"
#include "defs/rows/staff.h"
#include "engine/host/settings.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "model/girls/staff_bean.h"
#include "restaurant/actors/mao.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/uniforms.h"
#include "text/names/restaurant.h"
#include "ui/blocks/dialogs/pop.h"
#include "ui/core/staff_figure.h"
#include "ui/core/user_info.h"

namespace game {

// ---- the copy of a girl or cat

void LinNode::create(MapLayer*, Node* target, const Ref<StaffBean>& girl) {
  constexpr int dangling = 123;
  this->girl = girl;
  putUnder(*node, target);
  node->setScale({PMap::mapscale, PMap::mapscale, 1});
  yingzi = ResManager::getGameObject("allpre", "vyingzi");
  putUnder(*yingzi, node.get());
  if (girl->getUserStaff()->form != UserStaff::FORM_PERSON) {
    spaintnode = Mao::newFigure(node.get());
    spaintnode->playAction(Mao::STA_LIN, true, 0);
    setCloth(girl->getDef()->AnimaID);
    return yingzi->setScale({0.5f, 0.5f, 1});
  }
  renpaintnode = newPrefab<SPaintNode>("spaintnode");
  renpaintnode->create1(node.get());
  renpaintnode->playAction(dangling, true, 0);
  setCloth(1, girl);
  for (const auto& [layer, skin] : UIUntils::wornBy(*girl)) addCloth(layer, skin);
}

// Dresses the copy in the colour that the girl wears on the map. If she has no figure there (e.g. she is still shown as
// a cat), uses the colour of her uniform.
void LinNode::setCloth(int, const Ref<StaffBean>& girl) {
  if (!renpaintnode) return;
  const MapLayer& map = *MapLayer::own();
  if (const People* figure = map.getFuWuYuan(girl))
    renpaintnode->setSkin(figure->spaintnode->skinname[Layers::body], 0);
  else
    renpaintnode->setSkin(Uniforms::skinOf(map, *girl), 0);
}

void LinNode::addCloth(int layer, int id) {
  if (renpaintnode) renpaintnode->addSkin(layer, id);
}

void LinNode::setCloth(int skin) { spaintnode->setSkin(Layers::skinName(Layers::body, skin)); }

void LinNode::onFrame() {
  constexpr int overAll = 10000;
  TwoSided& figure = renpaintnode ? static_cast<TwoSided&>(*renpaintnode) : *spaintnode;
  figure.logic(0.03f);
  figure.setdepth(overAll);
  yingzi->get<Widget>()->setDepth(overAll - 1);
}

// ---- the warning before a cook is lifted

void LinTip::create(MapLayer* mapLayer, Node* parent) {
  this->mapLayer = mapLayer;
  putUnder(*node, parent, parent->toLocal({0, 0}));  // the middle of the screen
}

void LinTip::onStart() {
  touch(closebut.get()).click.add(this, &LinTip::close);
  touch(yes.get()).click.add(this, [this](Node* button) {
    agreed_.emplace();
    close(button);
  });
  text->setText(textOf(RestaurantText::breaksOffWork));
}

std::string LinTip::keyOfSilenced() { return "lintipoverflag " + UIUntils::ownName(); }

bool LinTip::takeYes(int64_t uid) {
  const std::optional<RequestOrigin> agreed = std::exchange(agreed_, std::nullopt);
  return agreed && uid == cookUid && !agreed->isStale();
}

void LinTip::close(Node*) {
  if (typecheck0->value()) {
    mapLayer->lifting.lintipoverflag = true;
    Preferences::set(keyOfSilenced(), 1);
    Preferences::save();
  }
  show(false);
}

void LinTip::show(bool visible) {
  if (!visible) return popOut(node.get(), [this] { node->setActive(false); });
  node->setActive(true);
  popIn(node.get(), [] {});
}

}  // namespace game
