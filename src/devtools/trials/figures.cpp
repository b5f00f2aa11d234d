/*
 * Sets up figures and furniture for trying them by hand, with clicks and developer keys as the
 * only controls. Each component prepares its nodes or listeners in onStart. The first two then
 * poll keys on every frame, while the last one acts on clicks alone.
 */
#include "devtools/trials/figures.h"

#include "anim/skeleton/spaint_node.h"
#include "defs/tables.h"
#include "engine/host/resources.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "resources/res_manager.h"
#include "restaurant/actors/jia_ju.h"

namespace game {

void skeltest::onStart() {
  const auto model = make<SActionGroup>("Vezerid", "model_A");
  // The list of expressions is shared by all SPaintNodes, so it is filled only while empty.
  // onFrame takes its entry 1, which needs a list of at least two.
  if (SPaintNode::bqlist.empty()) SPaintNode::bqlist = model->bqlist;
  spaintnode2 = UISkelNode::create(p2.get(), model, 1);
  spaintnode2->node->setPosition({500, 0});
  spaintnode2->SetActive(true);
  spaintnode2->logicflag = true;
  spaintnode2->setAnimationIndex(spaintnode2->FindAnimationId("01_Walk1"));
  spaintnode2->wear("Skin_02", "");
  spaintnode2->setAnimationIndex(6);
}

void skeltest::onFrame() {
  if (Input::devKeyHeld('t')) spaintnode2->biaoqing = SPaintNode::bqlist[1];
  if (Input::devKeyHeld('c')) spaintnode2->biaoqing = nullptr;
}

void skeltest1::onStart() {
  touch(tex1.get()).click.add(this, &skeltest1::fill);
  touch(tex2.get()).click.add(this, &skeltest1::empty);
}

void skeltest1::fill(Node* button) {
  constexpr int pieces = 1000, kind = 11;
  for (int i = 0; i < pieces; ++i) {
    auto* piece = ResManager::getGameObject("allpre", "vzhuotest")->get<JiaJu>();
    piece->create(0, nullptr, tex.get());
    piece->iinit(kind, -1, 0, 0, 1, 1, 0, false);
  }
  // The pieces are destroyed within the same click that made them, so one click covers both halves
  // of the trial.
  empty(button);
}

void skeltest1::empty(Node*) {
  for (Node* piece : tex->children()) destroy(piece);
}

void skeltest1::onFrame() {
  if (Input::devKey('k')) releaseUnusedResources();
}

void layer2dcishi::onStart() {
  touch(but.get()).click.add(this, [](Node*) { LayerNodeNew::addotherroot()->setActive(true); });
  touch(but2.get()).click.add(this, [this](Node*) {
    UIPellixDrive::loadDef(false);
    layernode->addren("layer2d/model/girl1.json", 1, {}, false);
  });
}

}  // namespace game
