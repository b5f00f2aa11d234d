/*
 * Shows three small layers by turns in one scene and slides side panels over it. `setSta` clears
 * the current layer, then `show` copies or restarts the wanted one. The layers' buttons call
 * `setSta` again through `info`, so OO leads to XX and XX to XO. `iinit` has to run before a
 * button is pressed, because it sets `info`.
 */
#include "devtools/trials/layers.h"

#include "common/logger.h"
#include "engine/draw/panel.h"
#include "engine/template/template.h"
#include "resources/ct_global.h"
#include "restaurant/scene/map_manager.h"
#include "restaurant/scene/simple_game.h"

namespace game {

static void hangUnder(const MuScene& scene, Node& layer) {
  layer.setParent(scene.node.get());
  layer.setPosition({});
  layer.setScale(1);
}

// ---- three layers in turn

void InfoLayer::iinit(MuScene* scene) {
  info = dynamic_cast<InfoManager*>(scene);
  hangUnder(*scene, *node);
}

void XOLayer::iinit(MuScene* scene) {
  InfoLayer::iinit(scene);
  initover = true;
}

void XXLayer::TestButton() { info->setSta(InfoManager::XO); }
void OOLayer::TestButton() { info->setSta(InfoManager::XX); }

void XOLayer::TestButton() {
  const Ptr<SimpleGame> game = SimpleGame::instance;
  if (!game) return;
  game->changeScene(game->map.get());
  if (!game->map->map) game->map->initalllayer();  // the restaurant was destroyed when the player left it
}

template <class Layer>
void InfoManager::show(Ptr<Layer>& layer, const std::string& prefab) {
  // A layer that its `clear` destroyed is copied anew; one that was only hidden is made visible
  // again.
  if (layer) {
    layer->restart();
  } else {
    layer = copy(templateNode("Prefabs/" + prefab))->get<Layer>();
    layer->iinit(this);
  }
  curlayer = layer.get();
}

void InfoManager::setSta(int state) {
  // `laststa` is -1 before the first call and after `clear`, so no layer is cleared then.
  if (laststa != -1 && curlayer) curlayer->clear();
  laststa = std::exchange(sta, state);
  if (state == XX) show(xx, "vxxlayer");
  if (state == OO) show(oo, "voolayer");
  if (state == XO) show(xo, "vxolayer");
}

void InfoManager::clear() {
  for (const InfoLayer* layer : node->all<InfoLayer>(true)) destroyNow(layer->node.get());
  node->setActive(false);
  laststa = -1;
}

// ---- panels from the sides

void ZDUILayer::iinit(MuScene* scene) {
  constexpr int overTheMap = 400000;
  mm = dynamic_cast<MapManager*>(scene);
  hangUnder(*scene, *node);
  node->get<Panel>()->setDepth(overTheMap);

  // A spare height of 121 puts the bars at 60 and -60, since the integer division drops the half.
  const int spare = CTGlobal::realHeight - CTGlobal::scrHeight;
  upgen->setPosition({0, float(spare / 2)});
  downgen->setPosition({0, float(-spare / 2)});
  Logger::Log(std::to_string(spare));

  // Positions and nodes are paired by index, so `sibiannode` needs at least as many entries as
  // `sibianbackpos`.
  for (int i = 0; i < sibianbackpos.size(); ++i) {
    auto* slide = sibiannode[i]->get<PositionTween>();
    slide->from = sibianbackpos[i];
    slide->to = {};
    slide->duration = 0.5f;
    slide->reset();
  }
  initover = true;
}

void ZDUILayer::changeSta() {
  sta = sta == 1 ? 0 : 1;
  for (const Ptr<Node>& side : sibiannode) {
    auto* slide = side->get<PositionTween>();
    if (sta == 1)
      slide->play();
    else
      slide->playBack();
  }
}

void ZDUILayer::TestButton() { Logger::Log("click"); }

// ---- the rest

HeroShuXing::HeroShuXing(Ref<ByteArray> bytes) {
  // The reads must keep the order of the stream, since each takes the next bytes. `cardid` is not
  // read and stays -1.
  id = bytes->readInt();
  name = bytes->readUTF();
  cardname = bytes->readUTF();
  totalGold = bytes->readInt();
  nowgoldback = nowgold = bytes->readInt();
  // A 3 in the stream becomes 2 in both fields.
  nowPostionback = nowPostion = bytes->readInt() - 1;
  tginitflag = bytes->readInt();
}

void LayersTrial::onStart() {
  scene->iinit();
  scene->setSta(InfoManager::OO);
  sides->iinit(scene.get());
}

}  // namespace game
