#include "anim/skeleton/apaint_node_skel_t.h"

#include "engine/core/log.h"

namespace game {

void APaintNodeSkelT::create1(Node* die, const std::string& attachname, const std::string& modelnamea,
                              const std::string& modelnameb) {
  zhengag = SActionGroup::getAGFromBuffer(attachname, modelnamea);
  beiag = SActionGroup::getAGFromBuffer(attachname, modelnameb);
  build(die, zhengag, beiag);
}

void APaintNodeSkelT::setSkin(const std::string& skinname0) {
  skinname = skinname0;
  if (!wear(skinname)) Log::write(Log::error, skinname);
}

void APaintNodeSkelT::setEmo(int id) {
  if (std::exchange(emoid, id) != id && id == -1) zhengmian->biaoqing = nullptr;
}

void APaintNodeSkelT::setGuanData(APaintNodeSkelT* zhu, int wzindex, Vec3 pos) {
  linkspaintnode = zhu;
  setSkin(linkspaintnode->skinname);
  glow(*zhu, wzindex, pos);
}

}  // namespace game
