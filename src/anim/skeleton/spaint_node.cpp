/*
 * Runs a girl with a front and a back view: her clothes, expression, dish and actions, and the
 * figures that copy her. getagall() fetches the shared models, and a create method must run before
 * she is dressed or played. Clothes go on both views and are remembered in `skinname`, from which
 * resetcloth() dresses a copy. Links between figures are stored on both sides by setLinkData() and
 * setHalfData(), and follow() then takes over the state of the linked figure, except in a half.
 */
#include "anim/skeleton/spaint_node.h"

#include "anim/sources.h"

namespace game {

// ---- set-up

void SPaintNode::getagall() {
  if (zhengag && beiag) return;
  zhengag = SActionGroup::getAGFromBuffer("Vezerid", "model_A");
  beiag = SActionGroup::getAGFromBuffer("Vezerid", "model_B");
  fightag = SActionGroup::getAGFromBuffer("Vezerid", "Vezerid");
  // Expressions come from the front model alone; setEmo() never touches the back view.
  bqlist = zhengag->bqlist;
}

void SPaintNode::decodePictureAhead() {
  // Once the groups are there, the picture has been read and there is nothing to prepare.
  if (!zhengag) AnimationSources::decodeSmallPictureAhead("Expro/Vezerid");
}

void SPaintNode::create1(Node* parent) {
  getagall();
  build(parent, zhengag, beiag);
  addEventHandlers();
}

void SPaintNode::create2(Node*) {
  getagall();
  // Uses the views that this node already has, where create1() builds new ones under a parent.
  setModels(zhengag, beiag);
  addEventHandlers();
}

void SPaintNode::addEventHandlers() {
  zhengstate->event.add(this, &TwoSided::zhengHandleEvent);
  beistate->event.add(this, &TwoSided::beiHandleEvent);
}

// ---- clothes

void SPaintNode::setSkin(const std::string& skin, int layer) {
  skinname[layer] = skin;
  if (!wear(skin)) Layers::missBody(skin, layer);
}

void SPaintNode::addSkin(const std::string& skin, int layer) {
  if (skin.empty()) return;
  // One place lower than the layer's number, as there is no layer 1: glasses (4) are stored at 3.
  skinname[layer - 1] = skin;
  zhengmian->wearOver(skin);
  beimian->wearOver(skin);
}

void SPaintNode::addSkin(int layer, int skinid) {
  if (skinid < 0)
    skinname[layer - 1] = "";
  else
    addSkin(Layers::skinName(layer, skinid), layer);
}

void SPaintNode::addSkin00(const std::string& skin, int layer) {
  zhengmian->wearCopies(skin, layer, "_zheng");
  beimian->wearCopies(skin, layer, "_bei");
}

void SPaintNode::resetcloth(const SPaintNode& original) {
  // The body goes first because it takes off everything else. The layers 2 to 4 are then read from
  // the places 1 to 3, and addSkin() skips empty names.
  setSkin(original.skinname[0], 0);
  for (int k = Layers::clothes; k <= Layers::glasses; ++k) addSkin(original.skinname[k - 1], k);
}

// ---- expression, dish and action

template <class T>
static Ref<T> entry(const List<Ref<T>>& list, int id) {
  // A number outside the list, such as -1, gives null, which takes the expression or dish away.
  return id >= 0 && id < list.size() ? list[id] : nullptr;
}

void SPaintNode::setEmo(int id) {
  if (id == emoid) return;
  emoid = id;
  zhengmian->biaoqing = entry(bqlist, id);
}

void SPaintNode::setLinkEmo() {
  if (linkspaintnode) setEmo(linkspaintnode->emoid);
}

void SPaintNode::setcai(int id) {
  // Each view takes the dish from its own model, so the same number must mean the same dish in
  // both lists.
  zhengmian->cai = entry(zhengag->cailist, id);
  beimian->cai = entry(beiag->cailist, id);
}

void SPaintNode::playAction(int id, bool loop, int back) {
  TwoSided::playAction(id, loop, back);
  // For these six actions the half plays the one three further on: 41 goes with 44, and 60 with
  // 63. Other actions leave the half as it is.
  const bool atDesk = (id >= 41 && id <= 43) || (id >= 58 && id <= 60);
  if (!halfspaintnode || !atDesk) return;
  for (const auto& view : {halfspaintnode->zhengmian, halfspaintnode->beimian}) {
    view->loop = loop;
    view->setAnimationIndex(id + 3);
  }
}

// ---- copies

void SPaintNode::follow() {
  // A half has its own actions from playAction(), which following would overwrite.
  if (halfflag) return;
  TwoSided::follow();
  emoid = linkspaintnode->emoid;  // the expression now shown, so that the owner can set another one after each step
}

void SPaintNode::setGuanData(SPaintNode* original, int copyIndex, Vec3 pos) {
  linkspaintnode = original;
  resetcloth(*linkspaintnode);
  glow(*original, copyIndex, pos);
}

void SPaintNode::setLinkData(SPaintNode* original) {
  if (!original) {
    // The other side is cleared first, while the link to it still exists.
    if (linkspaintnode) linkspaintnode->zuolinkspaintnode = nullptr;
    linkspaintnode = nullptr;
    return;
  }
  linkspaintnode = original;
  original->zuolinkspaintnode = this;
  resetcloth(*original);
  mirror(*original);
  // Shows the same side as the original at once, without waiting for a step.
  zhengmian->SetActive(original->zhengmian->visible());
  beimian->SetActive(original->beimian->visible());
}

void SPaintNode::setHalfData(SPaintNode* half) {
  if (!half) {
    if (halfspaintnode) halfspaintnode->linkspaintnode = nullptr;
    halfspaintnode = nullptr;
    return;
  }
  halfspaintnode = half;
  half->linkspaintnode = this;
  // Stops follow() in the half. The clothes are copied just this once, so later changes need
  // another resetcloth().
  half->halfflag = true;
  half->resetcloth(*this);
}

}  // namespace game
