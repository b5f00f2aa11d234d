/*
 * Dresses a two-sided figure whose front and back are separate models of one atlas, and can tie it
 * to another figure as its glowing copy. create1() must come before the clothes, which go on both
 * views.
 */
#include "anim/skeleton/apaint_node_skel_t.h"

#include "engine/core/log.h"

namespace game {

void APaintNodeSkelT::create1(Node* parent, const std::string& atlas, const std::string& frontModel,
                              const std::string& backModel) {
  zhengag = SActionGroup::getAGFromBuffer(atlas, frontModel);
  beiag = SActionGroup::getAGFromBuffer(atlas, backModel);
  build(parent, zhengag, beiag);
}

void APaintNodeSkelT::setSkin(const std::string& skinname0) {
  skinname = skinname0;
  if (!wear(skinname)) Log::write(Log::error, skinname);
}

void APaintNodeSkelT::setEmo(int id) {
  // `emoid` starts at 0, so a first call with 0 returns here.
  if (emoid == id) return;
  emoid = id;
  if (id == -1) zhengmian->biaoqing = nullptr;
}

void APaintNodeSkelT::setGuanData(APaintNodeSkelT* original, int copyIndex, Vec3 pos) {
  // Linked first, because the skin is read through the link.
  linkspaintnode = original;
  setSkin(linkspaintnode->skinname);
  glow(*original, copyIndex, pos);
}

}  // namespace game
