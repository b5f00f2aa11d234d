#include "anim/skeleton/apaint_node_skel.h"

#include "engine/core/log.h"
#include "engine/scene/clock.h"

namespace game {

// ---- set-up

void APaintNodeSkel::build(Node* die, const Ref<SActionGroup>& group, float scale) {
  sag = group;
  node->setParent(die);
  node->setScale(1);
  node->setPosition({});
  zhengmian = UISkelNode::create(node.get(), group, scale);
  zhengmian->state()->complete.add(this, [this](std::string) { isCurrEnd = isCurrEnd || zhengmian->visible(); });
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

void APaintNodeSkel::clear() { SActionGroup::delAGFromBuffer(attachname, modelname); }

// ---- what she wears

void APaintNodeSkel::setmodscheme(int zid, int id) {
  const std::string name = skinName("Skin_", id);
  if (sag->skeletonData->GetSkin(name))
    zhengmian->wear(name);
  else
    sag->skeletonData->missSkin(name);
}

void APaintNodeSkel::addmodscheme(int zid, int id) {
  if (id == -1) return;
  const char* prefix = zid == 2 ? "Clo_" : zid == 3 ? "Hat_" : zid == 4 ? "Face_" : "";
  zhengmian->wearOver(skinName(prefix, id));
}

void APaintNodeSkel::setSkin(const std::string& skinname0, int k) {
  skinname[k] = skinname0;
  zhengmian->wear(skinname0);
}

void APaintNodeSkel::addSkin(int k, int skinid) {
  if (skinid < 0)
    skinname[k - 1] = "";
  else
    addSkin(skinName(k == 2 ? "Clo_" : k == 3 ? "Hat_" : "Face_", skinid), k);
}

void APaintNodeSkel::addSkin(const std::string& skinname0, int k) {
  if (skinname0.empty()) return;
  skinname[k - 1] = skinname0;
  zhengmian->wearOver(skinname0);
}

// ---- playing

void APaintNodeSkel::start(bool loop) {
  isloop = loop;
  isCurrEnd = false;
  zhengmian->loop = loop;
  zhengmian->SetActive(true);
}

void APaintNodeSkel::playAction(int id, bool loop) {
  nowAction = id;
  start(loop);
  zhengmian->setAnimationIndex(id);
}

void APaintNodeSkel::playActionForce(int id, bool loop) {
  start(loop);
  zhengmian->setAnimationIndexForce(id);
  setdepth(0);
  logic();
}

void APaintNodeSkel::playActionForce2(int id, bool loop) {
  playActionForce(id, loop);
  setdepth(1000);
}

void APaintNodeSkel::playAction2(const std::string& idname, bool loop) {
  const int id = zhengmian->FindAnimationId(idname);
  if (id < 0) return Log::write(Log::error, "no action " + idname + " in " + modelname);
  playAction(id, loop);
}

void APaintNodeSkel::logic() { logic(Clock::frameTime()); }

void APaintNodeSkel::logic(float delta) {
  if (zhengmian) zhengmian->step(delta);
}

void APaintNodeSkel::addEvent(const Thing* owner, std::function<void(std::string, int, std::string)> handler) {
  zhengmian->state()->event.add(owner, std::move(handler));
}

// ---- looks

void APaintNodeSkel::setdepth(int v) {
  if (zhengmian) zhengmian->setDepth(v + 1);
}

void APaintNodeSkel::setAlpha(int v) {
  alphavalue = float(v);
  if (zhengmian) zhengmian->setColour({1, 1, 1, alphavalue / 255});
}

void APaintNodeSkel::setColor(Vec3 v) {
  if (zhengmian) zhengmian->setColour({v.x, v.y, v.z, alphavalue / 255});
}

void APaintNodeSkel::setShader(const std::string& shader) {
  if (zhengmian) zhengmian->setShader(shader);
}

}  // namespace game
