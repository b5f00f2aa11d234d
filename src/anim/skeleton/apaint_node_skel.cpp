/*
 * Puts one animated view under a node, dresses it and plays its actions. One of the create methods
 * has to come first: it fetches the group from the cache and, in build(), makes the view and
 * listens for the end of actions. Each play method goes through start(), which clears `isCurrEnd`;
 * the owner's calls of logic() then move the figure until Complete() sets the flag again. Playing
 * and looks do nothing without a view, but the methods for clothes and addEvent() need one.
 */
#include "anim/skeleton/apaint_node_skel.h"

#include "engine/scene/clock.h"

namespace game {

// ---- set-up

void APaintNodeSkel::build(Node* parent, const Ref<SActionGroup>& group, float scale) {
  sag = group;
  putUnder(*node, parent);
  zhengmian = UISkelNode::create(node.get(), group, scale);
  zhengstate = zhengmian->state();
  // Complete() counts an end only while the view is visible, which is why start() also activates
  // it.
  zhengstate->complete.add(this, &APaintNodeSkel::Complete);
}

void APaintNodeSkel::create1(Node* parent, const std::string& atlas, const std::string& model) {
  attachname = atlas;
  modelname = model;
  // The scale depends on the model and not on the atlas: "model_A" of the atlas "Vezerid" is built
  // at full size.
  build(parent, SActionGroup::getAGFromBuffer(atlas, model), model == "Vezerid" ? 0.5f : 1);
}

void APaintNodeSkel::createft(Node* parent, const std::string& atlas, const std::string& model) {
  attachname = atlas;
  modelname = model;
  build(parent, SActionGroup::getAGFromBuffer(atlas, model), 0.5f);
}

void APaintNodeSkel::create1(Node* parent, int, int, int, int) {
  // The four numbers have no effect; model and scale are fixed here.
  build(parent, SActionGroup::getAGFromBuffer("Vezerid", "model_A"), 0.75f);
}

void APaintNodeSkel::create2(Node* parent, int, int, int, int) {
  build(parent, SActionGroup::getAGFromBuffer("Vezerid", "Vezerid"), 0.75f);
}

void APaintNodeSkel::create5(Node* parent, int, int, int, int) {
  build(parent, SActionGroup::getAGFromBuffer("Vezerid", "model_A"), 0.5f);
}

// `sag` still holds the group, so this figure can go on after it has left the cache.
void APaintNodeSkel::clear() { SActionGroup::delAGFromBuffer(attachname, modelname); }

// ---- clothes

void APaintNodeSkel::setmodscheme(int layer, int id) {
  // The name is that of a body whatever `layer` is: id 7 gives "Skin_07". It is looked up before
  // anything is worn, so an unknown id is reported and the present clothes stay on.
  const std::string name = Layers::skinName(Layers::body, id);
  if (sag->skeletonDataAsset->GetSkin(name))
    zhengmian->wear(name, "_temp");
  else
    sag->skeletonDataAsset->missSkin(name);
}

void APaintNodeSkel::addmodscheme(int layer, int id) {
  constexpr int kNoLayer = -1;  // gives a name that no skin has: the body can't be put over other clothes
  if (id != -1) zhengmian->wearOver(Layers::skinName(layer == Layers::body ? kNoLayer : layer, id));
}

void APaintNodeSkel::setSkin(const std::string& skin, int layer) {
  // The body is stored at its own number, 0. addSkin() stores at `layer - 1`, so clothes, hat and
  // glasses (2, 3, 4) take the places 1, 2 and 3.
  skinname[layer] = skin;
  if (!zhengmian->wear(skin, "_zheng")) Layers::missBody(skin, layer);
}

void APaintNodeSkel::addSkin(int layer, int skinid) {
  // A negative id only forgets the stored name. What the figure wears stays until the body is set
  // again.
  if (skinid < 0)
    skinname[layer - 1] = "";
  else
    addSkin(Layers::skinName(layer, skinid), layer);
}

void APaintNodeSkel::addSkin(const std::string& skin, int layer) {
  if (skin.empty()) return;
  skinname[layer - 1] = skin;
  zhengmian->wearOver(skin);
}

// ---- playing

void APaintNodeSkel::start(bool loop) {
  // Cleared even if the same action simply goes on, so the flag then tells of the next end.
  isCurrEnd = false;
  zhengmian->loop = loop;
  zhengmian->SetActive(true);
}

void APaintNodeSkel::playAction(int id, bool loop) {
  if (!zhengmian) return;
  nowAction = id;
  start(loop);
  zhengmian->setAnimationIndex(id);
}

// Unlike playAction(), this leaves `nowAction` as it was. The step at the end moves the figure by
// one frame's time at once, without waiting for the owner.
void APaintNodeSkel::force(int id, bool loop, int depth) {
  if (!zhengmian) return;
  isloop = loop;
  start(isloop);
  zhengmian->setAnimationIndexForce(id);
  setdepth(depth);
  logic();
}

void APaintNodeSkel::playAction2(const std::string& idname, bool loop) {
  if (!zhengmian) return;
  const int id = zhengmian->FindAnimationId(idname);
  // An unknown name is reported before anything changes, so the current action and `isloop` stay.
  if (id < 0) return sag->skeletonDataAsset->missAction(idname);
  isloop = loop;
  playAction(id, isloop);
}

void APaintNodeSkel::logic() { logic(Clock::frameTime()); }

void APaintNodeSkel::logic(float delta) {
  if (zhengmian) zhengmian->step(delta);
}

void APaintNodeSkel::addEvent(const Thing* owner, std::function<void(std::string, int, std::string)> handler) {
  zhengstate->event.add(owner, std::move(handler));
}

// ---- looks

void APaintNodeSkel::setdepth(int depth) {
  destroy(node->get<Widget>());  // the widget's alpha would make the figure transparent
  // One above the given depth: a forced play with 1000 is drawn at 1001.
  if (zhengmian) zhengmian->setDepth(depth + 1);
}

void APaintNodeSkel::setAlpha(int alpha) {
  // Kept even without a view, because setColor() combines it with its colour. This call itself
  // turns the colour back to white, so a tint has to be set after the alpha. 51 gives an opacity
  // of 0.2.
  alphavalue = float(alpha);
  if (zhengmian) zhengmian->setColour({1, 1, 1, alphavalue / 255});
}

void APaintNodeSkel::setColor(Vec3 colour) {
  if (zhengmian) zhengmian->setColour({colour.x, colour.y, colour.z, alphavalue / 255});
}

void APaintNodeSkel::setShader(const std::string& name) {
  shader = name;
  if (zhengmian) zhengmian->setShader(name);
}

}  // namespace game
