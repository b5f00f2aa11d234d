#include "anim/skeleton/apaint_node_skel.h"

#include "engine/scene/clock.h"

namespace game {

// ---- set-up

void APaintNodeSkel::build(Node* die, const Ref<SActionGroup>& group, float scale) {
  sag = group;
  putUnder(*node, die);
  zhengmian = UISkelNode::create(node.get(), group, scale);
  zhengstate = zhengmian->state();
  zhengstate->complete.add(this, &APaintNodeSkel::Complete);
}

void APaintNodeSkel::create1(Node* die, const std::string& attach, const std::string& model) {
  attachname = attach;
  modelname = model;
  build(die, SActionGroup::getAGFromBuffer(attach, model), model == "Vezerid" ? 0.5f : 1);
}

void APaintNodeSkel::createft(Node* die, const std::string& attach, const std::string& model) {
  attachname = attach;
  modelname = model;
  build(die, SActionGroup::getAGFromBuffer(attach, model), 0.5f);
}

void APaintNodeSkel::create1(Node* die, int, int, int, int) {
  build(die, SActionGroup::getAGFromBuffer("Vezerid", "model_A"), 0.75f);
}

void APaintNodeSkel::create2(Node* die, int, int, int, int) {
  build(die, SActionGroup::getAGFromBuffer("Vezerid", "Vezerid"), 0.75f);
}

void APaintNodeSkel::create5(Node* die, int, int, int, int) {
  build(die, SActionGroup::getAGFromBuffer("Vezerid", "model_A"), 0.5f);
}

void APaintNodeSkel::clear() { SActionGroup::delAGFromBuffer(attachname, modelname); }

// ---- what she wears

void APaintNodeSkel::setmodscheme(int zid, int id) {
  const std::string name = Layers::skinName(Layers::body, id);
  if (sag->skeletonDataAsset->GetSkin(name))
    zhengmian->wear(name, "_temp");
  else
    sag->skeletonDataAsset->missSkin(name);
}

void APaintNodeSkel::addmodscheme(int zid, int id) {
  constexpr int kNoLayer = -1;  // the body is never laid over
  if (id != -1) zhengmian->wearOver(Layers::skinName(zid == Layers::body ? kNoLayer : zid, id));
}

void APaintNodeSkel::setSkin(const std::string& skinname0, int k) {
  skinname[k] = skinname0;
  if (!zhengmian->wear(skinname0, "_zheng")) Layers::missBody(skinname0, k);
}

void APaintNodeSkel::addSkin(int k, int skinid) {
  if (skinid < 0)
    skinname[k - 1] = "";
  else
    addSkin(Layers::skinName(k, skinid), k);
}

void APaintNodeSkel::addSkin(const std::string& skinname0, int k) {
  if (skinname0.empty()) return;
  skinname[k - 1] = skinname0;
  zhengmian->wearOver(skinname0);
}

// ---- playing

void APaintNodeSkel::start(bool loop) {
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

void APaintNodeSkel::force(int id, bool loop, int depth) {
  if (!zhengmian) return;
  start(isloop = loop);
  zhengmian->setAnimationIndexForce(id);
  setdepth(depth);
  logic();
}

void APaintNodeSkel::playAction2(const std::string& idname, bool loop) {
  if (!zhengmian) return;
  const int id = zhengmian->FindAnimationId(idname);
  if (id < 0) return sag->skeletonDataAsset->missAction(idname);
  playAction(id, isloop = loop);
}

void APaintNodeSkel::logic() { logic(Clock::frameTime()); }

void APaintNodeSkel::logic(float delta) {
  if (zhengmian) zhengmian->step(delta);
}

void APaintNodeSkel::addEvent(const Thing* owner, std::function<void(std::string, int, std::string)> handler) {
  zhengstate->event.add(owner, std::move(handler));
}

// ---- looks

void APaintNodeSkel::setdepth(int v) {
  destroy(node->get<Widget>());  // its alpha would fade the figure
  if (zhengmian) zhengmian->setDepth(v + 1);
}

void APaintNodeSkel::setAlpha(int v) {
  alphavalue = float(v);
  if (zhengmian) zhengmian->setColour({1, 1, 1, alphavalue / 255});
}

void APaintNodeSkel::setColor(Vec3 v) {
  if (zhengmian) zhengmian->setColour({v.x, v.y, v.z, alphavalue / 255});
}

void APaintNodeSkel::setShader(const std::string& name) {
  shader = name;
  if (zhengmian) zhengmian->setShader(name);
}

}  // namespace game
