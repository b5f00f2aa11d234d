#include "anim/skeleton/spaint_node.h"

#include "anim/sources.h"

namespace game {

// ---- set-up

void SPaintNode::getagall() {
  if (zhengag && beiag) return;
  zhengag = SActionGroup::getAGFromBuffer("Vezerid", "model_A");
  beiag = SActionGroup::getAGFromBuffer("Vezerid", "model_B");
  fightag = SActionGroup::getAGFromBuffer("Vezerid", "Vezerid");
  bqlist = zhengag->bqlist;
}

void SPaintNode::expectPicture() {
  if (!zhengag) AnimationSources::expectSmallPicture("Expro/Vezerid");
}

void SPaintNode::create1(Node* die) {
  getagall();
  build(die, zhengag, beiag);
  hearEvents();
}

void SPaintNode::create2(Node*) {
  getagall();
  take(zhengag, beiag);
  hearEvents();
}

void SPaintNode::hearEvents() {
  zhengstate->event.add(this, &TwoSided::zhengHandleEvent);
  beistate->event.add(this, &TwoSided::beiHandleEvent);
}

// ---- what she wears

void SPaintNode::setSkin(const std::string& skinname0, int k) {
  skinname[k] = skinname0;
  if (!wear(skinname0)) Layers::missBody(skinname0, k);
}

void SPaintNode::addSkin(const std::string& skinname0, int k) {
  if (skinname0.empty()) return;
  skinname[k - 1] = skinname0;
  zhengmian->wearOver(skinname0);
  beimian->wearOver(skinname0);
}

void SPaintNode::addSkin(int k, int skinid) {
  if (skinid < 0)
    skinname[k - 1] = "";
  else
    addSkin(Layers::skinName(k, skinid), k);
}

void SPaintNode::addSkin00(const std::string& skinname0, int k) {
  zhengmian->wearCopies(skinname0, k, "_zheng");
  beimian->wearCopies(skinname0, k, "_bei");
}

void SPaintNode::resetcloth(const SPaintNode& zhu) {
  setSkin(zhu.skinname[0], 0);
  for (int k = Layers::clothes; k <= Layers::glasses; ++k) addSkin(zhu.skinname[k - 1], k);
}

// ---- what she shows

template <class T>
static Ref<T> entry(const List<Ref<T>>& list, int id) {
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
  zhengmian->cai = entry(zhengag->cailist, id);
  beimian->cai = entry(beiag->cailist, id);
}

void SPaintNode::playAction(int id, bool loop, int zb) {
  TwoSided::playAction(id, loop, zb);
  const bool atDesk = (id >= 41 && id <= 43) || (id >= 58 && id <= 60);
  if (!halfspaintnode || !atDesk) return;
  for (const auto& view : {halfspaintnode->zhengmian, halfspaintnode->beimian}) {
    view->loop = loop;
    view->setAnimationIndex(id + 3);
  }
}

// ---- copies

void SPaintNode::follow() {
  if (halfflag) return;
  TwoSided::follow();
  emoid = linkspaintnode->emoid;  // so that its owner can put another face on it after each step
}

void SPaintNode::setGuanData(SPaintNode* zhu, int wzindex, Vec3 pos) {
  linkspaintnode = zhu;
  resetcloth(*linkspaintnode);
  glow(*zhu, wzindex, pos);
}

void SPaintNode::setLinkData(SPaintNode* zhu) {
  if (!zhu) {
    if (linkspaintnode) linkspaintnode->zuolinkspaintnode = nullptr;
    linkspaintnode = nullptr;
    return;
  }
  linkspaintnode = zhu;
  zhu->zuolinkspaintnode = this;
  resetcloth(*zhu);
  mirror(*zhu);
  zhengmian->SetActive(zhu->zhengmian->visible());
  beimian->SetActive(zhu->beimian->visible());
}

void SPaintNode::setHalfData(SPaintNode* half) {
  if (!half) {
    if (halfspaintnode) halfspaintnode->linkspaintnode = nullptr;
    halfspaintnode = nullptr;
    return;
  }
  halfspaintnode = half;
  half->linkspaintnode = this;
  half->halfflag = true;
  half->resetcloth(*this);
}

}  // namespace game
