#include "restaurant/scene/teach_tip.h"

#include "engine/host/settings.h"
#include "engine/touch/touch.h"
#include "resources/res_manager.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/dialogs/pop.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

void MapLayer::showteachtip(const std::string& picture) {
  if (!teachtip) {
    teachtip = ResManager::getGameObject("allpre", "TeachTip")->get<TeachTip>();
    teachtip->create(this, picture, UIHelp::getUIRoot());
  }
  teachtip->show(true);
}

static std::string keyOfUnread() { return "unread note " + UIUntils::ownName(); }

void TeachTip::setUnread(const std::string& picture) { Preferences::set(keyOfUnread(), picture); }
std::string TeachTip::unread() { return Preferences::get(keyOfUnread(), ""); }

void TeachTip::create(MapLayer* mapLayer, const std::string& picture, Node* parent) {
  this->mapLayer = mapLayer;
  node->setParent(parent);
  node->setScale(1);
  tex->setTexture(ResManager::getTex11("bg/" + picture));
}

void TeachTip::onStart() {
  touch(closebut.get()).click.add(this, [this](Node*) {
    setUnread("");
    show(false);
  });
}

void TeachTip::show(bool visible) {
  if (!visible) return popOut(node.get(), [this] { destroy(node.get()); });
  node->setActive(true);
  popIn(node.get(), [this] { bg->setActive(true); });
}

}  // namespace game
